import { answer, listOf, optional, record, text, textForm, valuesOf, type RecordOf } from '@/core/api/record';

export const MarketPriceRow = record({ name: text, price: text, unit: text });
export const MarketPriceDay = record({ date: text, market_prices: listOf(MarketPriceRow) });
export type MarketPriceDay = RecordOf<typeof MarketPriceDay>;
export const MarketPriceResponse = answer(optional(MarketPriceDay));

/** The service lays this table out: `head` names the columns, by keys that nobody reads. */
export const PriceComparisonResponse = answer(record({ head: valuesOf(textForm), body: listOf(listOf(textForm)) }));
