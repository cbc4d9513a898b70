import { phrase, translate, type TextKey } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import type { Fund, CashOutFund } from '@/core/session/funds';
import { choose } from '@/core/ui/dialogs/choose';
import type { IconName } from '@/core/ui/icons';
import type { Entry } from './EntryMenu';
import { openChecked } from './openChecked';
import { openLoans } from './openLoans';

const checked = (open: () => unknown) => () => openChecked(open);

const choices = {
  deposit: { label: 'deposit', icon: 'deposit' },
  point: { label: 'points', icon: 'point' },
  borrow: { label: 'bor', icon: 'borrow' },
} satisfies Record<Fund, { label: TextKey; icon: IconName }>;

const chooseFund = <Offered extends Fund>(title: TextKey, items: Offered[]) =>
  choose({
    title: translate(title),
    items,
    label: (fund) => translate(choices[fund].label),
    icon: (fund) => choices[fund].icon,
  });

const scanners = {
  deposit: 'DepositQrScanPage',
  point: 'PointQrScanPage',
  borrow: 'BorrowQrScanPage',
} as const satisfies Record<Fund, string>;

async function scanToPay() {
  const fund = await chooseFund<Fund>('scan_pay', ['deposit', 'point', 'borrow']);
  if (fund) await pushPage(scanners[fund]);
}

async function cashOut() {
  const from = await chooseFund<CashOutFund>('cash_out', ['deposit', 'borrow']);
  if (from) await pushPage('CashOutPage', { from });
}

/** What a holder does at a counter or a stall. */
export const atTheCounter: Entry[] = [
  { label: 'scan_pay', icon: 'scan', open: checked(scanToPay) },
  { label: 'receive', icon: 'code', open: checked(() => pushPage('GenerateQRPage')) },
  { label: 'cash_in', icon: 'cashIn', open: checked(() => pushPage('CashInMethodPage')) },
  { label: 'cash_out', icon: 'cashOut', open: checked(cashOut) },
];

/** All other actions of the wallet, in groups. */
export const menu: Entry[][] = [
  [
    { label: 'dt', icon: 'transfer', open: checked(() => pushPage('DepositTransferPage')) },
    { label: 'pt', icon: 'transfer', open: checked(() => pushPage('PointTransferPage')) },
    { label: 'borrow_transfer', icon: 'transfer', open: checked(() => pushPage('BorrowTransferPage')) },
  ],
  [
    { label: 'deposit_transaction', icon: 'history', open: checked(() => pushPage('GiftTransactionPage')) },
    { label: 'pts', icon: 'history', open: checked(() => pushPage('PointTransactionPage')) },
    { label: 'borrow_transaction', icon: 'history', open: checked(() => pushPage('BorrowTransactionPage')) },
  ],
  [
    {
      label: (t) => phrase(t('nearby'), t('agent')),
      icon: 'agent',
      open: checked(() => pushPage('AgentDirectoryPage')),
    },
    { label: 'borrow', icon: 'borrow', open: openLoans },
    { label: 'profile', icon: 'person', open: checked(() => pushPage('WalletProfilePage')) },
  ],
];
