import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/ui/Page';
import { Text } from '@/core/ui/Text';

export default function HomePage() {
  const t = useTexts();
  return <Page title="Tovalin"><Text kind="heading">{t('login_or_register')}</Text></Page>;
}
