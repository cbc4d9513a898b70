import { answer, listOf, optional, record, text, textForm, valuesOf } from '@/core/api/record';

const MarketPriceRow = record({ name: text, price: text, unit: text });
export const MarketPriceResponse = answer(optional(record({ date: text, market_prices: listOf(MarketPriceRow) })));

/** The service lays this table out: the values of `head` name the columns, in their order. Its keys mean nothing. */
export const PriceComparisonResponse = answer(record({ head: valuesOf(textForm), body: listOf(listOf(textForm)) }));
