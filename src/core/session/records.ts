import { answer, integer, listOf, optional, record, text, textForm, truth, type RecordOf } from '../api/record';

const ChannelAmount = record({ type: text, amount: textForm });
const ChannelGroup = record({ type: text, name: text, description: text });
const CreditTerm = record({ name: text, duration: textForm, type: text });

/** What the service tells of a customer as such, and as the holder of a wallet. */
export const customerFields = {
  id: integer,
  uuid: text,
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
  unread_notification: integer,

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
  unread_notification_community: integer,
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
