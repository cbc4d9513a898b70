import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { Page } from '@/core/page/Page';
import type { CashOutFund } from '@/core/session/funds';
import { MethodList } from './MethodList';

export default function CashOutPage({ from }: { from: CashOutFund }) {
  const t = useTexts();
  return (
    <Page title={t('cash_out')} event="CashOut">
      <MethodList
        methods={[
          { label: 'agent', icon: 'agent', open: () => pushPage('CashOutFormPage', { from }) },
          { label: 'bank', icon: 'bank', open: () => pushPage('BankCashOutPage') },
        ]}
      />
    </Page>
  );
}
