import { StyleSheet, View } from 'react-native';

import type { DocumentKind } from '../device/documents';
import { useTexts } from '../i18n/texts';
import { Button } from '../ui/Button';
import { ProgressRing } from '../ui/loading/ProgressRing';
import { useDownload } from './useDownload';

/** Saves the document at an address. A ring takes the button's place until that has ended. */
export function DownloadButton({ kind, address }: { kind: DocumentKind; address: string }) {
  const t = useTexts();
  const { downloading, fraction, download } = useDownload(kind);
  if (downloading)
    return (
      <View style={styles.ring}>
        <ProgressRing fraction={fraction} size={72} />
      </View>
    );
  return <Button label={t('download')} icon="download" look="outlined" onPress={() => download(address)} />;
}

const styles = StyleSheet.create({ ring: { alignItems: 'center' } });
