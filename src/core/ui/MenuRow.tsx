import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from './Icon';
import type { IconName } from './icons';
import { Text } from './Text';
import { spacing, type ColorName } from './theme';
import { Touchable } from './Touchable';
import { useAfterRender } from './useAfterRender';

type Props = {
  icon: IconName;
  label: string;
  /** A second, quiet line. */
  note?: string;
  color?: ColorName;
  /** Shown in place of the arrow, such as the version of the app. */
  end?: ReactNode;
  onPress?: () => void;
};

/** One line of a menu or of the settings. */
export function MenuRow({ icon, label, note, color, end, onPress }: Props) {
  const press = useAfterRender(() => onPress?.());
  return (
    <Touchable onPress={onPress && press} style={styles.row}>
      <Icon name={icon} color={color ?? 'brand'} />
      <View style={styles.texts}>
        <Text color={color}>{label}</Text>
        {note !== undefined && <Text kind="note">{note}</Text>}
      </View>
      {end ?? (onPress && <Icon name="chevron" color="quiet" />)}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    paddingVertical: spacing.tiny,
  },
  texts: { flex: 1 },
});
