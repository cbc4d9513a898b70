import { answer, integer, listOf, optional, record, text, textForm, type RecordOf } from './record';

/** An account that the customer pays into. */
export const BankAccount = record({
  bank_name: textForm,
  bank_logo: textForm,
  bank_account_name: textForm,
  bank_account_number: textForm,
});
export type BankAccount = RecordOf<typeof BankAccount>;

/** A way to pay an order, and the amounts that the form then asks for. */
export const PaymentMethod = record({
  id: textForm,
  name: textForm,
  /** 1 opens the field for this part of the sum. */
  open_deposit_input: integer,
  open_borrow_input: integer,
  open_point_input: integer,
  /** "1" for paying in points. */
  is_point: textForm,
  /** A note that shows when this method is chosen. */
  text: textForm,
});
export type PaymentMethod = RecordOf<typeof PaymentMethod>;

/** An exchange rate: this number of points is worth this number of kyat. */
export const PointAmount = record({ point: textForm, mmk: textForm });
export type PointAmount = RecordOf<typeof PointAmount>;

/** A head row over one row of values. */
export const StockBalanceTable = record({ thead: listOf(textForm), tbody: listOf(textForm) });
export type StockBalanceTable = RecordOf<typeof StockBalanceTable>;

export const City = record({ city_id: textForm, city_name: textForm });
export type City = RecordOf<typeof City>;
export const CityListResponse = answer(listOf(City));

/** Pictures that take turns at the top of a page. */
export const SliderResponse = answer(listOf(record({ title: text, description: text, image: text })));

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
