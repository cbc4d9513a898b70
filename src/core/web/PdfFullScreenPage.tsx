import { useTexts } from '../i18n/texts';
import { goHome } from '../navigation/navigation';
import { Page } from '../ui/page/Page';
import { PdfView } from './PdfView';

export default function PdfFullScreenPage({ address, title }: { address: string; title: string }) {
  const t = useTexts();
  return (
    <Page title={title} actions={[{ icon: 'home', label: t('home'), onPress: goHome }]} scroll={false} padded={false}>
      <PdfView address={address} />
    </Page>
  );
}
