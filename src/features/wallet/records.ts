import { answer, integer, optional, record, text, textForm, type RecordOf } from '@/core/api/record';
import { PointAmount } from '@/core/api/sharedRecords';
import { customerFields } from '@/core/session/records';

/** The customer as the wallet knows them: with what their level allows. */
export const WalletCustomerProfile = record({
  ...customerFields,
  profile: text,
  unread_notification_gift: textForm,
  borrow_balance: textForm,
  point_exchange_rate: optional(PointAmount),
  level: text,
  max_wallet_amount: integer,
  max_transfer_amount: integer,
  max_withdraw_amount: integer,
  /** What the customer's receive code holds. */
  hashValue: text,
  microfinance_notallowed_msg: text,
});
export type WalletCustomerProfile = RecordOf<typeof WalletCustomerProfile>;
export const WalletProfileResponse = answer(WalletCustomerProfile);
