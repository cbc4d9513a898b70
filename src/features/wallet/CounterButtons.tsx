import { StyleSheet, View } from 'react-native';

import { textOf, useTexts } from '@/core/i18n/texts';
import { Icon } from '@/core/ui/Icon';
import { Text } from '@/core/ui/Text';
import { radius, spacing, useColors } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import type { Entry } from './EntryMenu';

/** The actions that are used most. */
export function CounterButtons({ entries }: { entries: Entry[] }) {
  const t = useTexts();
  const { raised, line } = useColors();
  return (
    <View style={[styles.buttons, { backgroundColor: raised, borderColor: line }]}>
      {entries.map((entry) => (
        <Touchable key={entry.icon} onPress={entry.open} style={styles.button}>
          <Icon name={entry.icon} size={30} color="brand" />
          <Text kind="note" color="text" center>
            {textOf(t, entry.label)}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    marginHorizontal: spacing.large,
    paddingVertical: spacing.small,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.card,
    boxShadow: '0 2px 8px #00000026',
  },
  button: { flex: 1, alignItems: 'center', gap: spacing.tiny, padding: spacing.tiny },
});
