import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { spacing } from './theme';

/** A part of a page, under its heading. */
export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text kind="brandTitle" accessibilityRole="header">
      {title}
    </Text>
    <View>{children}</View>
  </View>
);

const styles = StyleSheet.create({ section: { gap: spacing.small } });
