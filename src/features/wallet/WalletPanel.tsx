import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { spacing, useColors } from '@/core/ui/theme';

const OVERLAP = 36;

/** The coloured head of a wallet or an agent's counter. The buttons below overlap it. */
export const WalletPanel = ({ children }: { children: ReactNode }) => (
  <View style={[styles.panel, { backgroundColor: useColors().brand }]}>{children}</View>
);

const styles = StyleSheet.create({
  panel: { padding: spacing.large, paddingBottom: OVERLAP + spacing.large, marginBottom: -OVERLAP },
});
