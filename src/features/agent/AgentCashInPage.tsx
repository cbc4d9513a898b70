import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { Page } from '@/core/page/Page';
import { MethodList } from '@/features/wallet/MethodList';

/** How money comes into the counter. */
export default function AgentCashInPage() {
  const t = useTexts();
  return (
    <Page title={t('cash_in')}>
      <MethodList
        methods={[
          { label: 'payslip_s', icon: 'terms', open: () => pushPage('AgentDepositPaySlipWebView') },
          { label: 'bank', icon: 'bank', open: () => pushPage('AgentBankDepositWebView') },
        ]}
      />
    </Page>
  );
}
