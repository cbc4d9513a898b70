import { phrase } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import type { PlainPage } from '@/core/navigation/pages';
import { openAllowed } from '@/core/session/openAllowed';
import type { AgentProfile } from '@/core/session/records';
import type { Entry } from '@/features/wallet/EntryMenu';

type Row = Omit<Entry, 'open'> & {
  page: PlainPage;
  /** The entry shows only if this field of the profile is "1". */
  shownWith?:
    'show_supermarket_sales' | 'show_supermarket_contact_to_sell' | 'show_supermarket_seller_agreement_contract';
};

const entry = ({ label, icon, page }: Row): Entry => ({
  label,
  icon,
  open: () => openAllowed('agent', () => pushPage(page)),
});

const counter: Row[] = [
  { label: 'scan_pay', icon: 'scan', page: 'AgentScanPayPage' },
  { label: 'receive', icon: 'code', page: 'AgentReceiveQrPage' },
  { label: 'cash_in', icon: 'cashIn', page: 'AgentCashInPage' },
  { label: 'cash_out', icon: 'cashOut', page: 'AgentCashOutPage' },
];

/** What is done with a customer at the counter. */
export const atTheCounter = counter.map(entry);

const menu: Row[][] = [
  [
    { label: 'cashin_to_cus', icon: 'cashIn', page: 'AgentCashInToCustomerScreen' },
    { label: 'transfer_money', icon: 'transfer', page: 'AgentTransferMoneyPage' },
    { label: 'cashbook_transfer', icon: 'transfer', page: 'CashbookTransferPaySlipWebView' },
    { label: 'cash_trans_from_shop', icon: 'cashOut', page: 'ShopCashTransferListPage' },
  ],
  [
    { label: 'deposit_transaction', icon: 'history', page: 'DepositTransactionPage' },
    // English in every language
    { label: (t) => phrase('Cashbook', t('transaction')), icon: 'history', page: 'AgentCashbookPage' },
  ],
  [
    {
      label: (t) => phrase(t('market'), t('sale')),
      icon: 'shop',
      page: 'SupermarketSaleWebPage',
      shownWith: 'show_supermarket_sales',
    },
    {
      label: (t) => phrase(t('market'), t('contact_to_sell')),
      icon: 'info',
      page: 'SupermarketContactToSellWebPage',
      shownWith: 'show_supermarket_contact_to_sell',
    },
    {
      label: (t) => phrase(t('market'), t('agreement_contract')),
      icon: 'terms',
      page: 'SellerAgreementContractWebPage',
      shownWith: 'show_supermarket_seller_agreement_contract',
    },
  ],
  [{ label: 'profile', icon: 'person', page: 'AgentProfilePage' }],
];

/** All other actions that this agent may use, in groups. */
export const menuOf = (profile: AgentProfile): Entry[][] =>
  menu
    .map((group) => group.filter(({ shownWith }) => !shownWith || profile[shownWith] === '1').map(entry))
    .filter((group) => group.length > 0);
