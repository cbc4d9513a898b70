import { path, type Path } from '@/core/api/path';
import type { TextKey, Translate } from '@/core/i18n/texts';
import type { Balance } from './balances';

/** What the service is told of a payment. */
export type Field = 'to_account' | 'amount' | 'point' | 'remark' | 'qr_type' | 'guard_token';

/** How the receiver was found decides what is sent. */
export type Way = {
  /** What "encrypt" repeats, in the order in which the service reads it; the guard token follows. */
  encrypted: Field[];
  /** Sent though "encrypt" does not repeat it. */
  besides?: Field;
  /** The form stays beneath the confirmation, to be changed. */
  keepsForm?: true;
};

export type Transfer = {
  sender: 'wallet';
  balance: Balance;
  to: 'customer' | 'agent';
  receiverMissing: TextKey;
  /** Below which its three steps stand: "confirm", "otp-verification" and "store". */
  path: Path;
  /** For a receiver whose number was entered, and for one whose code was read to pay. */
  typed: Way;
  scanned?: Way & {
    /** How the usage reports call that form. */
    event: string;
  };
  /** Amounts to choose from. */
  presets?: string[];
  /** What moves: kyat, or points. */
  quantity: 'amount' | 'point';
  /** What the service reckons beside it, for the confirmation. */
  reckoned?: 'transaction_fee' | 'amount';
  /** What is told once more with the code. */
  stored: Field[];
  /** The balance that pays, as the confirmation names it. */
  method: { label: TextKey; value: TextKey };
  /** Where the balance's payments are listed, and where a single one is shown. */
  history: 'GiftTransactionPage' | 'BorrowTransactionPage' | 'PointTransactionPage';
  detail: 'WalletDepositTransactionDetailPage' | 'WalletBorrowTransactionDetailPage' | 'PointTransactionDetailPage';
  /** How the usage reports call the confirmation and the page for the code. */
  events: { confirm?: string; code: string };
};

const money = {
  sender: 'wallet',
  receiverMissing: 'to_acc_required',
  quantity: 'amount',
  reckoned: 'transaction_fee',
  stored: ['to_account', 'amount', 'remark', 'qr_type'],
} satisfies Partial<Transfer>;

const deposit = {
  ...money,
  balance: 'deposit',
  method: { label: 'transfer_method', value: 'transfer_from_deposit' },
  history: 'GiftTransactionPage',
  detail: 'WalletDepositTransactionDetailPage',
} satisfies Partial<Transfer>;

const borrowed = {
  ...money,
  balance: 'borrow',
  method: { label: 'transfer_method', value: 'transfer_from_borrow' },
  history: 'BorrowTransactionPage',
  detail: 'WalletBorrowTransactionDetailPage',
} satisfies Partial<Transfer>;

const cashOut = {
  to: 'agent',
  receiverMissing: 'agent_ph_required',
  typed: { encrypted: ['to_account', 'amount', 'remark'], besides: 'guard_token' },
  stored: ['to_account', 'amount', 'remark'],
  presets: ['10000', '20000', '30000', '50000', '100000', '300000'],
  events: { code: 'CashOutOtpPage' },
} satisfies Partial<Transfer>;

const points = {
  sender: 'wallet',
  balance: 'point',
  receiverMissing: 'to_acc_point_required',
  typed: { encrypted: ['to_account', 'point', 'remark'] },
  quantity: 'point',
  stored: ['to_account', 'point', 'remark', 'qr_type'],
  method: { label: 'transfer_method', value: 'transfer_from_point' },
  history: 'PointTransactionPage',
  detail: 'PointTransactionDetailPage',
} satisfies Partial<Transfer>;

/** Every kind of payment. What tells them apart stands here and nowhere else. */
export const transfers = {
  depositToCustomer: {
    ...deposit,
    to: 'customer',
    path: path`gift/transfer`,
    typed: { encrypted: ['to_account', 'amount', 'remark'], besides: 'qr_type' },
    scanned: {
      encrypted: ['to_account', 'amount', 'remark', 'qr_type'],
      event: 'DepositQrTransferPage',
      keepsForm: true,
    },
    events: { confirm: 'TransferConfirmPage', code: 'ToUserTranferOtpPage' },
  },
  depositToAgent: {
    ...deposit,
    to: 'agent',
    path: path`gift/transfer/agent`,
    typed: { encrypted: ['to_account', 'amount', 'remark'] },
    scanned: {
      encrypted: ['to_account', 'amount', 'remark', 'qr_type'],
      event: 'DepositToAgentScanQrTransferPage',
      keepsForm: true,
    },
    events: { confirm: 'ToAgentTransferMoneyConfirmPage', code: 'ToAgentTranferOtp' },
  },
  borrowedToCustomer: {
    ...borrowed,
    to: 'customer',
    path: path`gift/borrow-transfer`,
    typed: { encrypted: ['to_account', 'amount', 'qr_type', 'remark'] },
    scanned: {
      encrypted: ['to_account', 'amount', 'qr_type', 'remark'],
      event: 'BorrowToUserQrTransferPage',
    },
    events: { confirm: 'BorrowToUserConfirmPage', code: 'BorrowToUserOtpConfirmPage' },
  },
  borrowedToAgent: {
    ...borrowed,
    to: 'agent',
    path: path`gift/borrow-transfer/agent`,
    typed: { encrypted: ['to_account', 'qr_type', 'amount', 'remark'] },
    scanned: {
      encrypted: ['to_account', 'amount', 'qr_type', 'remark'],
      event: 'BorrowToAgentQrTransferPage',
    },
    events: { confirm: 'BorrowToAgentConfirmPage', code: 'BorrowToAgentOtpConfirmPage' },
  },
  pointsToCustomer: {
    ...points,
    to: 'customer',
    path: path`gift/point-transfer`,
    scanned: {
      encrypted: ['to_account', 'point', 'qr_type', 'remark'],
      event: 'PointQrTransferPage',
      keepsForm: true,
    },
    events: { confirm: 'PointToCustomerTransferConfirmPage', code: 'PointTranferOtpPage' },
  },
  pointsToAgent: {
    ...points,
    to: 'agent',
    path: path`gift/point-transfer/agent`,
    reckoned: 'amount',
    scanned: {
      encrypted: ['to_account', 'point', 'qr_type', 'remark'],
      event: 'ToAgentPointQrTransferPage',
      keepsForm: true,
    },
    events: { confirm: 'ToAgentPointTransferConfirmPage', code: 'ToAgentPointTranferOtpPage' },
  },
  cashOutOfDeposit: {
    ...deposit,
    ...cashOut,
    path: path`gift/cash-out/agent`,
    method: { label: 'cash_out_method', value: 'out_deposit' },
  },
  cashOutOfBorrowed: {
    ...borrowed,
    ...cashOut,
    path: path`gift/cash-out/borrow/agent`,
    method: { label: 'cash_out_method', value: 'out_borrow' },
  },
} satisfies Record<string, Transfer>;

export type TransferName = keyof typeof transfers;

export const receiverTitle = (t: Translate, { to }: Transfer) =>
  to === 'agent' ? `${t('to_account')} (${t('agent')})` : t('to_account');
