import type { BankAccount } from '@/core/api/sharedRecords';
import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { BankAccounts } from './BankAccounts';

/** The bank accounts into which the customer of an order pays. */
export default function SellerBankInfoPage({ accounts }: { accounts: BankAccount[] }) {
  const t = useTexts();
  return (
    <Page title={t('seller_bank_info')}>
      <BankAccounts accounts={accounts} />
    </Page>
  );
}
