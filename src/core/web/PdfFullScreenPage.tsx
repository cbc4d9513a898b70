import type { Sender } from '../api/result';
import { useTexts } from '../i18n/texts';
import { goHome } from '../navigation/navigation';
import { Page } from '../page/Page';
import { PdfView } from './PdfView';

type Props = {
  address: string;
  title: string;
  person?: Sender;
  lasts?: boolean;
};

export default function PdfFullScreenPage({ address, title, person, lasts }: Props) {
  const t = useTexts();
  return (
    <Page title={title} actions={[{ icon: 'home', label: t('home'), onPress: goHome }]} scroll={false} padded={false}>
      <PdfView address={address} person={person} lasts={lasts} />
    </Page>
  );
}
