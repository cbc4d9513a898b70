import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { Page } from '@/core/page/Page';
import { MethodList } from './MethodList';

export default function CashInMethodPage() {
  const t = useTexts();
  return (
    <Page title={t('cash_in')} event="CashIn">
      <MethodList
        methods={[
          { label: 'agent', icon: 'agent', open: () => pushPage('CashInAmountPage') },
          { label: 'bank', icon: 'bank', open: () => pushPage('BankDepositWebPage') },
          { label: 'payslip_s', icon: 'terms', open: () => pushPage('DepositPayslipWebPage') },
        ]}
      />
    </Page>
  );
}
