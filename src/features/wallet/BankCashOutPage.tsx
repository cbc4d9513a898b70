import { textOf, useTexts, type Wording } from '@/core/i18n/texts';
import { ComingSoon } from '@/core/page/ComingSoon';
import { Page } from '@/core/page/Page';

export default function BankCashOutPage({ title, event }: { title: Wording; event?: string }) {
  const t = useTexts();
  return (
    <Page title={textOf(t, title)} event={event}>
      <ComingSoon />
    </Page>
  );
}
