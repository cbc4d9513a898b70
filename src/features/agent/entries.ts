import { phrase } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { openAllowed } from '@/core/session/openAllowed';
import type { AgentProfile } from '@/core/session/records';
import type { Entry } from '@/features/wallet/EntryMenu';

const checked = (open: () => unknown) => () => openAllowed('agent', open);

/** What is done with a customer at the counter. */
export const atTheCounter: Entry[] = [
  { label: 'scan_pay', icon: 'scan', open: checked(() => pushPage('AgentScanPayPage')) },
  { label: 'receive', icon: 'code', open: checked(() => pushPage('AgentReceiveQrPage')) },
  { label: 'cash_in', icon: 'cashIn', open: checked(() => pushPage('AgentCashInPage')) },
  { label: 'cash_out', icon: 'cashOut', open: checked(() => pushPage('AgentCashOutPage')) },
];

/** For agents who sell in the supermarket, or may. */
type Selling = Entry & {
  shownWith:
    'show_supermarket_sales' | 'show_supermarket_contact_to_sell' | 'show_supermarket_seller_agreement_contract';
};

const selling: Selling[] = [
  {
    label: (t) => phrase(t('market'), t('sale')),
    icon: 'shop',
    open: checked(() => pushPage('SupermarketSaleWebPage')),
    shownWith: 'show_supermarket_sales',
  },
  {
    label: (t) => phrase(t('market'), t('contact_to_sell')),
    icon: 'info',
    open: checked(() => pushPage('SupermarketContactToSellWebPage')),
    shownWith: 'show_supermarket_contact_to_sell',
  },
  {
    label: (t) => phrase(t('market'), t('agreement_contract')),
    icon: 'terms',
    open: checked(() => pushPage('SellerAgreementContractWebPage')),
    shownWith: 'show_supermarket_seller_agreement_contract',
  },
];

const menu: Entry[][] = [
  [
    { label: 'cashin_to_cus', icon: 'cashIn', open: checked(() => pushPage('AgentCashInToCustomerScreen')) },
    { label: 'transfer_money', icon: 'transfer', open: checked(() => pushPage('AgentTransferMoneyPage')) },
    { label: 'cashbook_transfer', icon: 'transfer', open: checked(() => pushPage('CashbookTransferPaySlipWebView')) },
    { label: 'cash_trans_from_shop', icon: 'cashOut', open: checked(() => pushPage('ShopCashTransferListPage')) },
  ],
  [
    { label: 'deposit_transaction', icon: 'history', open: checked(() => pushPage('DepositTransactionPage')) },
    {
      // English in every language
      label: (t) => phrase('Cashbook', t('transaction')),
      icon: 'history',
      open: checked(() => pushPage('AgentCashbookPage')),
    },
  ],
];
const own: Entry[] = [{ label: 'profile', icon: 'person', open: checked(() => pushPage('AgentProfilePage')) }];

/** Everything else that this agent may do, in groups that belong together. */
export const menuOf = (profile: AgentProfile): Entry[][] =>
  [...menu, selling.filter(({ shownWith }) => profile[shownWith] === '1'), own].filter((group) => group.length > 0);
