import { StyleSheet } from 'react-native';

import { readable } from './contrast';
import { Text } from './Text';
import { radius, serverColor, spacing } from './theme';

const white = '#ffffff';

/** Where something stands, such as "Paid", in the colour that the service gives it. */
export const Badge = ({ text, color }: { text: string; color: string }) => (
  <Text kind="label" color={white} style={[styles.badge, { backgroundColor: readable(serverColor(color), white) }]}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  badge: { borderRadius: radius.button, overflow: 'hidden', paddingHorizontal: spacing.small, flexShrink: 1 },
});
