import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTexts } from '../i18n/texts';
import { goHome } from '../navigation/navigation';
import { Page } from '../page/Page';
import type { DocumentSource } from './documents';
import { PdfView } from './PdfView';

export default function PdfFullScreenPage({ title, ...source }: DocumentSource & { title: string }) {
  const t = useTexts();
  const { bottom } = useSafeAreaInsets();
  return (
    <Page title={title} actions={[{ icon: 'home', label: t('home'), onPress: goHome }]} scroll={false} padded={false}>
      <View style={{ flex: 1, marginBottom: bottom }}>
        <PdfView {...source} />
      </View>
    </Page>
  );
}
