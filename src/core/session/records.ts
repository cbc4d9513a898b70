import {
  answer,
  count,
  id,
  integer,
  listOf,
  optional,
  record,
  text,
  textForm,
  truth,
  type RecordOf,
} from '../api/record';
import { PointAmount } from '../api/sharedRecords';

const ChannelAmount = record({ type: text, amount: textForm });
const ChannelGroup = record({ type: text, name: text, description: text });
const CreditTerm = record({ name: text, duration: textForm, type: text });

/** The fields that a customer's profile shares with the profile of a wallet's holder. */
const customerFields = {
  id: integer,
  uuid: id,
  name: text,
  email: text,
  phone: text,
  nrc_no: text,
  city: text,
  city_id: textForm,
  address: textForm,
  gender: text,
  dob: text,
  bio: textForm,
  type: text,
  type_no: textForm,
  approve: textForm,
  wholesalepanel_approve: textForm,
  warning_message: textForm,
  unread_notification: count,

  point: textForm,
  deposit: textForm,
  wallet_balance: textForm,
  wallet_account_number: textForm,
  is_microfinance: textForm,

  company_name: text,
  company_email: text,
  company_address: textForm,
  contact_phone: textForm,
  contact_email: textForm,
  report_logo: textForm,

  /** "1" for the channels in which the customer may buy, and the groups and terms there. */
  show_petrolstationretail: textForm,
  show_petrolstationwholesale: textForm,
  show_doortodoor: textForm,
  show_wholesaler: textForm,
  show_terminalwholesale: textForm,
  cd_limitation: optional(ChannelAmount),
  credit_limitation: optional(ChannelAmount),
  extra_make: text,
  extra_charges: textForm,
  petrolstationretailgroup: listOf(ChannelGroup),
  wholesalegroup: listOf(ChannelGroup),
  doortodoorgroup: listOf(ChannelAmount),
  petrolstationretailcreditterm: listOf(CreditTerm),
  wholesalecreditterm: listOf(CreditTerm),
  doortodoorcreditterm: listOf(record({ name: text })),
};

export const CustomerProfile = record({
  ...customerFields,
  nickname: text,
  gender_no: textForm,
  profile: textForm,
  borrow: textForm,
  hashValue: textForm,
  microfinance_notallowed_msg: textForm,
  wholesalepanel_link: textForm,
  importer_do_requistion_approve: textForm,
  is_importer: textForm,
  is_staff: textForm,
  is_birthday: textForm,
  birthday_wish: textForm,
  unread_notification_community: count,
  is_community_post: truth,
  is_community_comment: truth,
  is_community_group: truth,
  is_admin: truth,
  is_post_category_admin: truth,
});
export type CustomerProfile = RecordOf<typeof CustomerProfile>;
export const CustomerProfileResponse = answer(CustomerProfile);

/** The customer as a wallet's holder, with the limits of their level. */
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

/** An agent runs a money counter. */
export const AgentProfile = record({
  /** The name by which the site knows the agent. */
  slug: id,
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
