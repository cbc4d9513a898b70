import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { Page } from '@/core/page/Page';
import type { CashOutFund } from '@/core/session/funds';
import { ForPayer } from './ForPayer';
import { TransferForm } from './TransferForm';
import type { TransferName } from './transfers';

const cashOuts = { deposit: 'cashOutOfDeposit', borrow: 'cashOutOfBorrowed' } satisfies Record<
  CashOutFund,
  TransferName
>;

/** An agent is paid and hands out cash. */
export default function CashOutFormPage({ from }: { from: CashOutFund }) {
  const t = useTexts();
  return (
    <Page
      title={t('cash_out_agent')}
      actions={[{ icon: 'question', label: t('how_cash_out'), onPress: () => pushPage('HowToCashOutPage') }]}
    >
      <ForPayer as="wallet">{(payer) => <TransferForm name={cashOuts[from]} payer={payer} />}</ForPayer>
    </Page>
  );
}
