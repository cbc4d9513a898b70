import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { spacing } from '../ui/theme';
import { documentKinds, type DocumentKind } from './documentRules';
import { DownloadButton } from './DownloadButton';
import { PdfView } from './PdfView';

type Props = { kind: DocumentKind; address: string; title: string };

/** A document that fills its tab, to be read and kept. */
export function DocumentTab({ kind, address, title }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.tab, { paddingBottom: bottom + spacing.small }]}>
      <PdfView address={address} title={title} person={documentKinds[kind].person} />
      <DownloadButton kind={kind} address={address} />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, gap: spacing.small, paddingHorizontal: spacing.large },
});
