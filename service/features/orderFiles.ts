import type { OrderKindName } from '@/features/orders/orderKinds';
import { day, ledger, picture, time, words, type Later } from '../kit';
import type { People, Person } from '../people';
import { catalog } from './fuel/catalog';
import { buyerOf, demandSales } from './fuel/demands';
import { placedOrders } from './fuel/orders';

/** How far an order has come. */
export const stages = {
  cancelled: { number: 0, color: '9e9e9e', text: words('Cancelled', 'ပယ်ဖျက်ပြီး', '已取消') },
  placed: { number: 1, color: 'f0a202', text: words('Order placed', 'အော်ဒါတင်ပြီး', '已下单') },
  paid: { number: 3, color: '2196f3', text: words('Ready to collect', 'ထုတ်ယူနိုင်ပါပြီ', '可提货') },
  issued: { number: 5, color: '009688', text: words('Being issued', 'ထုတ်ပေးနေသည်', '提货中') },
  closed: { number: 6, color: '616161', text: words('Completed', 'ပြီးဆုံး', '已完成') },
} as const;
type Stage = keyof typeof stages;

/** Fuel has been handed out. */
export const isIssued = ({ stage }: { stage: Stage }) => stage === 'issued' || stage === 'closed';

export type Requisition = { number: string; at: string; liters: string; truck: string; issued: boolean };

type Party = { name: Later | string; phone: string; email: string; city: Later | string; address: Later | string };

/** All that belongs to an order after it was placed, for every kind of order. */
export type OrderFile = {
  number: string;
  kind: OrderKindName;
  owner: Person;
  stage: Stage;
  at: string;
  total: number;
  paid: number;
  lines: { product: Later; liters: number; kyat: number }[];
  customer: Party & { company: string; nrc: string };
  seller: Party;
  method: Later;
  onCredit: boolean;
  destination?: { city: string; address: string };
  /** When the customer wants to collect it. */
  pickUp: string;
  remark: string;
  paySlips: { number: string; picture: Later; at: string }[];
  requisitions: Requisition[];
};

const files = ledger<OrderFile>();

const transfer = words('Bank transfer', 'ဘဏ်ငွေလွှဲ', '银行转账');

/** How the numbers of orders begin, by kind. */
const letters: Record<OrderKindName, string> = {
  retail: 'R',
  doorToDoor: 'D',
  terminal: 'T',
  market: 'W',
  demand: 'FT',
  purchaseDemand: 'S',
};

const newFile = { stage: 'placed', paid: 0, pickUp: '', remark: '', paySlips: [], requisitions: [] } as const;

/** In a purchase demand, the user of the app sells, and another company is the customer. */
const soldBy = (seller: Person, demand = { buyer: 'Pyay Brick Works', cityId: 1 }) => ({
  seller,
  customer: buyerOf(demand),
});

/** What the first customer had ordered before this service began: 23 orders of each kind, the oldest completed. */
function earlier(people: People): OrderFile[] {
  const [owner] = people.all;
  return Object.entries(letters).flatMap(([kind, letter]) => {
    const [seller] = catalog[kind as keyof typeof catalog] ?? catalog.market;
    return Array.from({ length: 23 }, (_, index): OrderFile => {
      const offer = seller!.offers[index % seller!.offers.length]!;
      const liters = 1800 + index * 200;
      const daysAgo = 2 + index * 9;
      const stage = (['placed', 'paid', 'issued', 'cancelled'] as const)[index] ?? 'closed';
      const onCredit = index % 3 === 0;
      const total = liters * offer[onCredit ? 'credit' : 'cash'];
      const number = `${letter}-${day(daysAgo).slice(2).replaceAll('-', '')}-${String(40 + index).padStart(4, '0')}`;
      const at = time(daysAgo * 24 * 60 + index * 7);
      const handedOut = { number: `${number}-1`, at, liters: String(liters), truck: 'YGN 5K-4821', issued: true };
      return {
        ...newFile,
        number,
        kind: kind as OrderKindName,
        owner: owner!,
        stage,
        at,
        total,
        paid: stage === 'placed' ? 0 : total,
        lines: [{ product: offer.product, liters, kyat: total }],
        ...(kind === 'purchaseDemand' ? soldBy(owner!) : { customer: owner!, seller: seller! }),
        method: transfer,
        onCredit,
        destination: kind === 'doorToDoor' ? owner : undefined,
        paySlips:
          stage === 'placed' ? [] : [{ number: 'PS-1', picture: picture('Pay slip'), at: time(daysAgo * 1440 - 90) }],
        requisitions: isIssued({ stage }) ? [handedOut] : [],
      };
    });
  });
}

/** Every order's file, the latest first. Tests may change what they like: fileOf(people, number).stage = 'closed' */
export function orderFiles(people: People): OrderFile[] {
  const known = files(people);
  if (known.length === 0) known.push(...earlier(people));
  const bought = placedOrders(people).map((order): OrderFile => ({
    ...newFile,
    number: order.number,
    kind: order.channel,
    owner: order.buyer,
    at: order.placedAt,
    total: order.total,
    // an order from balances is paid at once; without any, it waits for a bank transfer
    paid: order.paid.deposit + order.paid.borrow + order.paid.points > 0 ? order.total : 0,
    lines: order.lines.map(({ offer, liters, kyat }) => ({ product: offer.product, liters, kyat })),
    customer: order.buyer,
    seller: order.seller,
    method: order.method,
    onCredit: order.payType === '2',
    destination: order.fields.destination_address
      ? { city: order.fields.custom_city || order.buyer.city, address: order.fields.destination_address }
      : undefined,
    pickUp: order.fields.estimate_issue_time ?? '',
    remark: order.fields.remark ?? '',
    paySlips: [],
    requisitions: [],
  }));
  const sold = demandSales(people).map((sale): OrderFile => ({
    ...newFile,
    number: sale.number,
    kind: 'purchaseDemand',
    owner: sale.seller,
    at: sale.soldAt,
    total: sale.total,
    lines: [{ product: sale.demand.product, liters: sale.liters, kyat: sale.total }],
    ...soldBy(sale.seller, sale.demand),
    method: sale.demand.method,
    onCredit: false,
    remark: sale.fields.remark ?? '',
    paySlips: [],
    requisitions: [],
  }));
  const unknown = [...bought, ...sold].filter(({ number }) => !known.some((file) => file.number === number));
  known.unshift(...unknown);
  return known.sort((one, other) => other.at.localeCompare(one.at));
}

export const fileOf = (people: People, number: string) => orderFiles(people).find((file) => file.number === number);

export const isOver = ({ stage }: OrderFile) => stage === 'closed' || stage === 'cancelled';
