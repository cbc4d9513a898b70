import { answer, integer, listOf, optional, record, textForm, type RecordOf } from '@/core/api/record';

const Repayment = record({
  /** The number of the instalment, or its date. */
  no: textForm,
  principal: integer,
  interest: integer,
  payment: integer,
});
export type Repayment = RecordOf<typeof Repayment>;

/** The same repayments, by year, by month and by day. */
const Schedules = record({
  year: listOf(Repayment),
  month: listOf(Repayment),
  day: listOf(Repayment),
  yearcount: integer,
});

/** What a loan costs, in kyat. */
const Calculation = record({
  borrowamount: integer,
  interestrate: integer,
  /** In the unit that was asked for. */
  borrowperiod: integer,
  /** The instalment: daily if the period is in days, otherwise monthly. */
  monthlyamount: integer,
  totalamount: integer,
  /** The interest in kyat, not a rate. */
  totalinterestrate: integer,
  schedulelist: optional(Schedules),
});
export type Calculation = RecordOf<typeof Calculation>;
export const CalculationResponse = answer(Calculation);
