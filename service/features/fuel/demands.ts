import { answer } from '@/core/api/record';
import { OrderStored, PurchaseDemandBoardResponse, PurchaseDemandCheckResponse } from '@/features/fuel/records';
import {
  contact,
  day,
  fieldErrors,
  ledger,
  notFound,
  ok,
  refuse,
  takes,
  time,
  words,
  type Feature,
  type Later,
} from '../../kit';
import type { Person } from '../../people';
import { cities, products, terminals } from '../../places';
import { confirmationPage } from '../../site';
import { numberOrder } from './orders';
import { loginToTrade } from './prices';

/** What a buyer asks wholesalers for. */
type Demand = {
  id: string;
  productId: number;
  product: Later;
  ahead: boolean;
  price: number;
  liters: number;
  method: Later;
  buyer: string;
  cityId: number;
};

type DemandSale = {
  number: string;
  demand: Demand;
  seller: Person;
  liters: number;
  total: number;
  soldAt: string;
  fields: Record<string, string>;
};

/** All sales against the demands of one service, the latest first. */
export const demandSales = ledger<DemandSale>();

const companies = ['Shwe Taung Transport', 'Golden Delta Rice Mill', 'Irrawaddy River Lines', 'Pyay Brick Works'];
const methods = [
  words('Cash down', 'လက်ငင်း', '现款'),
  words('Credit (7 days after delivery)', 'အကြွေး (ပို့ဆောင်ပြီး 7 ရက်)', '赊购 (交货后 7 天)'),
];

/** Made anew for each service, since sales use the demands up. */
const demanded = (): Demand[] =>
  products.flatMap(({ product_id: productId, product_name: product }, index) =>
    [0, 1, 2].map((number) => ({
      id: `${productId}0${number + 1}`,
      productId,
      product,
      ahead: number === 2,
      price: 2330 + index * 95 + number * 15,
      liters: 9000 * (number + 1),
      method: methods[number % 2]!,
      buyer: companies[(index + number) % 4]!,
      cityId: 1 + ((index + number) % 9),
    })),
  );

/** The buyer of a demand, as sellers see them. */
export const buyerOf = ({ buyer, cityId }: Pick<Demand, 'buyer' | 'cityId'>) => ({
  name: buyer,
  email: 'buying@example.com',
  phone: '0945020777',
  nrc: '',
  company: buyer,
  city: cities[cityId - 1]!.city_name,
  address: 'Strand Road',
});

const stock = { now: words('Stock in hand', 'လက်ဝယ်ရှိ', '现货'), ahead: words('Pre-order', 'ကြိုတင်မှာယူ', '预订') };

/** Buyers ask for fuel, and wholesalers sell it to them. */
export const purchaseDemands: Feature = ({ get, post, site, people }) => {
  const demands = demanded();
  const sales = demandSales(people);
  const find = (id: string | undefined) => demands.find((demand) => demand.id === id && demand.liters > 0);

  get('wholesale2/purchase-demand', PurchaseDemandBoardResponse, ({ person }) =>
    ok(
      products.map(({ product_id, product_name, product_color }) => ({
        product_name,
        product_color,
        tab_group: [false, true].map((ahead) => ({
          title: ahead ? stock.ahead : stock.now,
          price_group: demands
            .filter((demand) => demand.productId === product_id && demand.ahead === ahead && demand.liters > 0)
            .map(({ id, method, price, liters }) => ({
              price_type: method,
              price,
              available_amount: liters.toLocaleString('en'),
              pay_method: method,
              button_show: person ? 1 : 0,
              button_text: words('Sell', 'ရောင်းမည်', '出售'),
              button_action_parameters: { demand_id: id },
            })),
        })),
      })),
      { show_to_sell_col: person ? '1' : '0', ...(!person && loginToTrade) },
    ),
  );

  get('wholesale2/purchase-demand/check-tosell', PurchaseDemandCheckResponse, ({ signedIn, query }) => {
    signedIn();
    takes(query, ['demand_id']);
    const demand = find(query.demand_id);
    if (!demand)
      return refuse(words('This demand has been met already.', 'ဤဝယ်လိုအားကို ရောင်းချပြီးပါပြီ။', '该需求已满足。'));
    return ok({
      ...contact('buyer', buyerOf(demand)),
      buyer_nrc_no: '',
      product_name: demand.product,
      stock_type: demand.ahead ? stock.ahead : stock.now,
      date_time: time(90),
      available_amount: demand.liters.toLocaleString('en'),
      price_type: words('Price (kyat/liter)', 'ဈေးနှုန်း (ကျပ်/လီတာ)', '价格（缅元/升）'),
      price: String(demand.price),
      due_date: day(-7),
      pay_method: demand.method,
      show_terminal: demand.ahead ? 0 : 1,
      terminals,
      show_do_requistion_approve: 1,
      show_do_you_collect_due_fine: demand.ahead ? '1' : '0',
    });
  });

  post('wholesale2/purchase-demand/store', answer(OrderStored), ({ signedIn, fields }) => {
    const seller = signedIn();
    takes(fields, [
      'demand_id',
      'amount',
      'terminal_id?',
      'term_conditions',
      'remark',
      'do_requistion_approve',
      'do_you_collect_due_fine',
    ]);
    const demand = find(fields.demand_id);
    if (!demand) return notFound;
    const liters = Number(fields.amount);
    if (!/^\d+$/.test(fields.amount ?? '') || liters === 0)
      return fieldErrors({ amount: words('Please enter an amount.', 'ပမာဏ ထည့်ပါ။', '请输入数量。') });
    if (liters > demand.liters)
      return fieldErrors({
        amount: words('The buyer does not ask for so much.', 'ဝယ်သူ ဤမျှ မလိုအပ်ပါ။', '超过买家需求量。'),
      });
    if (!demand.ahead && !fields.terminal_id)
      return fieldErrors({ terminal_id: words('Please choose a terminal.', 'တာမီနယ် ရွေးပါ။', '请选择油库。') });
    demand.liters -= liters;
    const number = numberOrder('S', sales);
    sales.unshift({ number, demand, seller, liters, total: liters * demand.price, soldAt: time(), fields });
    return ok({ order_number: number });
  });

  site('wholesale2/demand-order/:order', ({ order: number = '' }) =>
    confirmationPage(
      number,
      sales.some((sale) => sale.number === number),
    ),
  );
};
