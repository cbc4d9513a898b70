import { answer, integer, listOf, record, text, textForm, type RecordOf } from './record';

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
  /** A note for whoever chooses this method. */
  text: textForm,
});
export type PaymentMethod = RecordOf<typeof PaymentMethod>;

/** So many points are worth so many kyat. */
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
