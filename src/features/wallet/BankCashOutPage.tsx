import { useTexts } from '@/core/i18n/texts';
import { ComingSoon } from '@/core/ui/page/ComingSoon';
import { Page } from '@/core/ui/page/Page';

export default function BankCashOutPage() {
  const t = useTexts();
  return (
    <Page title={`${t('cash_out')} (${t('bank')})`} event="CashoutFromBankAccount">
      <ComingSoon />
    </Page>
  );
}
