import { answer, integer, record, text, textForm, type RecordOf } from '@/core/api/record';

export const AgentProfile = record({
  /** The name by which the site knows the agent. */
  slug: text,
  name: text,
  phone: text,
  email: text,
  nrc_no: text,
  nrc_front: text,
  nrc_back: text,
  city: text,
  address: text,
  latitude: text,
  longitude: text,
  profile: text,
  wallet_account_number: text,
  wallet_balance: integer,
  level: text,
  max_wallet_amount: integer,
  max_transfer_amount: integer,
  max_withdraw_amount: integer,
  max_withdraw_amount_per_customer: integer,
  business_type: text,
  custom_business_type: textForm,
  daily_income: textForm,
  daily_expense: textForm,
  /** What the agent's receive code holds. */
  hashValue: text,
  cashbook_balance: integer,
  shop_transfer_cashbook_approve: textForm,
  shop_transfer_cashbook_balance: textForm,
  max_shoptransfer_cashbook_amount: textForm,
  unread_notification: textForm,
  unread_agentshoptransfernotification: textForm,
  shop: textForm,
  supplier: textForm,
  /** "1" for an agent with a shop cashbook; the flags below read the same. */
  is_shopcashbook: textForm,
  availableamount: textForm,
  show_supermarket_sales: textForm,
  show_supermarket_contact_to_sell: textForm,
  redirect_supermarket_seller_agreement_form: textForm,
  show_supermarket_seller_agreement_contract: textForm,
  show_supermarket_sales_warning: textForm,
  show_supermarket_sales_warning_message: text,
});
export type AgentProfile = RecordOf<typeof AgentProfile>;
export const AgentProfileResponse = answer(AgentProfile);
