import { useTexts } from '../i18n/texts';
import { resetToPage } from '../navigation/navigation';
import { ComingSoon } from './ComingSoon';
import { Page } from './Page';

/** Opens in place of pages that the business does not offer yet. */
export default function ComingSoonPage() {
  const t = useTexts();
  return (
    <Page
      title="Coming Soon"
      event="ComingSoon"
      actions={[{ icon: 'home', label: t('home'), onPress: () => resetToPage('KelmFuelPage') }]}
    >
      <ComingSoon />
    </Page>
  );
}
