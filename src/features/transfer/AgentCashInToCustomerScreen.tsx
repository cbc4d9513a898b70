import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { ForPayer } from './ForPayer';
import { TransferForm } from './TransferForm';

/** An agent takes cash and pays it into a customer's wallet. */
export default function AgentCashInToCustomerScreen() {
  const t = useTexts();
  return (
    <Page title={t('cashin_to_cus')}>
      <ForPayer as="agent">{(payer) => <TransferForm name="agentCashIn" payer={payer} />}</ForPayer>
    </Page>
  );
}
