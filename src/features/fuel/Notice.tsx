import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { isBlank } from '@/core/text';
import { Icon } from '@/core/ui/Icon';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing, useColors } from '@/core/ui/theme';

/** What the service wants the customer to know before ordering; nothing when it has nothing to say. */
export function Notice({ text, style }: { text: string | undefined; style?: StyleProp<ViewStyle> }) {
  const { info } = useColors();
  if (isBlank(text)) return null;
  return (
    <SharedCard flush color={`${info}22`} style={[styles.notice, style]}>
      <Icon name="info" size={20} color="info" />
      <Text kind="value" style={styles.text}>
        {text}
      </Text>
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  text: { flex: 1 },
});
