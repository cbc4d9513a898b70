import { MarketPriceResponse, PriceComparisonResponse } from '@/features/prices/records';
import { day, ok, refuse, takes, words, type Feature } from '../kit';

const liter = words('1 liter', '1 လီတာ', '1 升');
const bag = words('108-lb bag', '108 ပေါင် အိတ်', '108 磅袋');
const basket = words('100 viss', 'ပိဿာ 100', '100 缅斤');
const tical = words('1 kyattha', '1 ကျပ်သား', '1 缅钱');
const kyat = words('kyat', 'ကျပ်', '缅元');

/** Each price stays near `around` and changes in steps of `step`. */
const goods = [
  { name: words('Octane 92', 'အောက်တိန်း 92', '92 号汽油'), unit: liter, around: 2615, step: 5 },
  { name: words('Octane 95', 'အောက်တိန်း 95', '95 号汽油'), unit: liter, around: 2745, step: 5 },
  { name: words('Diesel', 'ဒီဇယ်', '柴油'), unit: liter, around: 2385, step: 5 },
  { name: words('Premium diesel', 'ပရီမီယံ ဒီဇယ်', '优质柴油'), unit: liter, around: 2440, step: 5 },
  { name: words('Rice, Paw San', 'ပေါ်ဆန်းမွှေး ဆန်', '香米 Paw San'), unit: bag, around: 165_000, step: 500 },
  { name: words('Rice, Emata', 'ဧည့်မထ ဆန်', 'Emata 大米'), unit: bag, around: 88_000, step: 500 },
  { name: words('Black gram', 'မတ်ပဲ', '黑绿豆'), unit: basket, around: 462_000, step: 1000 },
  { name: words('Green gram', 'ပဲတီစိမ်း', '绿豆'), unit: basket, around: 398_000, step: 1000 },
  { name: words('Gold', 'ရွှေ', '黄金'), unit: tical, around: 6_480_000, step: 5000 },
  { name: words('US dollar', 'အမေရိကန် ဒေါ်လာ', '美元'), unit: kyat, around: 4420, step: 5 },
  { name: words('Thai baht', 'ထိုင်း ဘတ်', '泰铢'), unit: kyat, around: 136, step: 1 },
  { name: words('Chinese yuan', 'တရုတ် ယွမ်', '人民币'), unit: kyat, around: 617, step: 1 },
];

const WEEKS = 12;
const isListed = (date: string) => date <= day() && date > day(WEEKS * 7);

/** A made-up price that drifts over the weeks. The same day always has the same price. */
function priceOn(date: string, index: number) {
  const { around, step } = goods[index]!;
  const days = Date.parse(date) / 86_400_000;
  const drift = Math.sin(days / 11 + index) * 0.03 + Math.sin(days / 2.3 + index * 5) * 0.006;
  return (Math.round((around * (1 + drift)) / step) * step).toLocaleString('en-US');
}

export const prices: Feature = ({ get }) => {
  get('market-price/search', MarketPriceResponse, ({ query }) => {
    takes(query, ['date']);
    const date = query.date!;
    return ok({
      date,
      market_prices: isListed(date)
        ? goods.map(({ name, unit }, index) => ({ name, unit, price: priceOn(date, index) }))
        : [],
    });
  });

  get('market-price/compare', PriceComparisonResponse, ({ query }) => {
    takes(query, ['datelist']);
    const dates = query.datelist!.split(',').filter(isListed);
    if (!dates.length) return refuse(words('Data not found', 'အချက်အလက် မတွေ့ပါ။', '未找到数据'));
    return ok({
      head: {
        particular: words('Particular', 'အမည်', '品名'),
        unit: words('Unit', 'ယူနစ်', '单位'),
        ...Object.fromEntries(dates.map((date) => [date, date])),
      },
      body: goods.map(({ name, unit }, index) => [name, unit, ...dates.map((date) => priceOn(date, index))]),
    });
  });
};
