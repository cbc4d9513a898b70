import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { Page } from '@/core/page/Page';
import { MethodList } from '@/features/wallet/MethodList';

/** How money leaves the counter. */
export default function AgentCashOutPage() {
  const t = useTexts();
  return (
    <Page title={t('cash_out')}>
      <MethodList methods={[{ label: 'bank', icon: 'bank', open: () => pushPage('AgentBankCashOutPage') }]} />
    </Page>
  );
}
