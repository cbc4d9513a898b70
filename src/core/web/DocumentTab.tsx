import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { spacing } from '../ui/theme';
import { KeepDocument } from './KeepDocument';
import { PdfView } from './PdfView';

/** A customer's document that fills its tab, to be read and kept. */
export function DocumentTab({ address, title }: { address: string; title: string }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.tab, { paddingBottom: bottom + spacing.small }]}>
      <PdfView address={address} title={title} />
      <KeepDocument address={address} />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, gap: spacing.small, paddingHorizontal: spacing.large },
});
