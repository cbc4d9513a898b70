import { answer, integer, listOf, optional, record, text, textForm, truth, type RecordOf } from '../api/record';

export const CashDownLimit = record({ type: text, amount: textForm });
export const CreditLimit = record({ type: text, amount: textForm });
export const ChannelAmountEntry = record({ type: text, amount: textForm });
/** A group of the customer in petrol-station retail or wholesale. */
export const ChannelGroup = record({ type: text, name: text, description: text });
export const CreditTerm = record({ name: text, duration: textForm, type: text });
export const ChannelGroupName = record({ name: text });

export const CustomerProfile = record({
  id: integer,
  unread_notification: integer,
  unread_notification_community: integer,
  uuid: text,
  approve: textForm,
  wholesalepanel_approve: textForm,
  wholesalepanel_link: textForm,
  warning_message: textForm,
  name: text,
  nickname: text,
  email: text,
  phone: text,
  nrc_no: text,
  city: text,
  city_id: textForm,
  address: textForm,
  gender: text,
  gender_no: textForm,
  dob: text,
  bio: textForm,
  point: textForm,
  profile: textForm,
  type: text,
  type_no: textForm,
  company_name: text,
  company_email: text,
  cd_limitation: optional(CashDownLimit),
  credit_limitation: optional(CreditLimit),
  extra_make: text,
  extra_charges: textForm,
  report_logo: textForm,
  contact_phone: textForm,
  contact_email: textForm,
  company_address: textForm,
  petrolstationretailgroup: listOf(ChannelGroup),
  wholesalegroup: listOf(ChannelGroup),
  doortodoorgroup: listOf(ChannelAmountEntry),
  petrolstationretailcreditterm: listOf(CreditTerm),
  wholesalecreditterm: listOf(CreditTerm),
  doortodoorcreditterm: listOf(ChannelGroupName),
  show_petrolstationretail: textForm,
  show_petrolstationwholesale: textForm,
  show_doortodoor: textForm,
  show_wholesaler: textForm,
  show_terminalwholesale: textForm,
  deposit: textForm,
  borrow: textForm,
  hashValue: textForm,
  is_microfinance: textForm,
  is_staff: textForm,
  microfinance_notallowed_msg: textForm,
  wallet_balance: textForm,
  wallet_account_number: textForm,
  importer_do_requistion_approve: textForm,
  is_birthday: textForm,
  birthday_wish: textForm,
  is_importer: textForm,
  is_community_post: truth,
  is_community_comment: truth,
  is_community_group: truth,
  is_admin: truth,
  is_post_category_admin: truth,
});
export type CustomerProfile = RecordOf<typeof CustomerProfile>;
export const CustomerProfileResponse = answer(CustomerProfile);

const RemotePrivacyOption = record({ label: text, value: integer, description: text });

/** What the service controls without a new release. */
export const AppRemoteSettings = record({
  up_to_date: integer,
  operating_system: text,
  app_current_version: text,
  app_latest_version: text,
  app_latest_link: text,
  highlight_message: text,
  kelm_hotel_app_open: textForm,
  kelm_hotel_link: textForm,
  harlo_resort_app_open: textForm,
  harlo_resort_link: textForm,
  /** Megabytes. */
  community_max_photo_size: integer,
  community_max_video_size: integer,
  community_max_video: integer,
  community_max_photo: integer,
  community_message: text,
  community_max_audio_duration: integer,
  community_friend_group_privacy: optional(listOf(RemotePrivacyOption)),
});
export type AppRemoteSettings = RecordOf<typeof AppRemoteSettings>;
export const VersionCheckResponse = record({ result: integer, message: text, data: optional(AppRemoteSettings) });
