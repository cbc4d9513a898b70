import { picture, words, type Later } from '../../kit';
import { cities, products, terminals } from '../../places';

/** One product of a seller; money and points for each litre. */
export type Offer = {
  id: number;
  productId: number;
  product: Later;
  color: string;
  terminalId: number;
  terminal: Later;
  /** The price for everybody, for members who pay at once, and for those who pay later. */
  open: number;
  cash: number;
  credit: number;
  points: number;
  liters: number;
};

/** Who sells fuel: a shop, or a seller without one. */
export type Seller = {
  id: number;
  name: Later;
  photo: Later;
  phone: string;
  email: string;
  cityId: number;
  city: Later;
  address: Later;
  cashDown: boolean;
  credit: boolean;
  offers: Offer[];
};

/** What a litre of each product costs, and the points that it earns. */
const worth = [
  { open: 2385, points: 1 },
  { open: 2440, points: 2 },
  { open: 2615, points: 2 },
  { open: 2745, points: 3 },
];
const fuels = products.map((product, index) => ({ ...product, ...worth[index]! }));

/** The farther from the ports, the more a litre costs. */
const stations = (
  [
    [1, 0, 'Baho Road', 'ဗဟိုလမ်း', 'No. 112, Baho Road, Sanchaung', 'အမှတ် 112၊ ဗဟိုလမ်း၊ စမ်းချောင်း'],
    [1, 0, 'Insein Road', 'အင်းစိန်လမ်း', 'Insein Road, Hlaing', 'အင်းစိန်လမ်း၊ လှိုင်'],
    [2, 45, 'Chan Aye Tharzan', 'ချမ်းအေးသာစံ', '78th Street, between 30th and 31st', '78 လမ်း၊ 30 နှင့် 31 လမ်းကြား'],
    [3, 10, 'Oakthar', 'ဥဿာ', 'Yangon-Mandalay Road, Oakthar', 'ရန်ကုန်-မန္တလေး လမ်းမကြီး၊ ဥဿာ'],
    [9, 25, 'Pyay Centre', 'ပြည်မြို့လယ်', 'Bogyoke Road, Pyay', 'ဗိုလ်ချုပ်လမ်း၊ ပြည်'],
    [4, 30, 'Pyinmana', 'ပျဉ်းမနား', 'Bogyoke Road, Pyinmana', 'ဗိုလ်ချုပ်လမ်း၊ ပျဉ်းမနား'],
    [5, 35, 'Mawlamyine Strand', 'မော်လမြိုင် ကမ်းနား', 'Strand Road, Mawlamyine', 'ကမ်းနားလမ်း၊ မော်လမြိုင်'],
    [7, 70, 'Ayetharyar', 'အေးသာယာ', 'Taunggyi-Meiktila Road, Ayetharyar', 'တောင်ကြီး-မိတ္ထီလာ လမ်း၊ အေးသာယာ'],
    [8, 55, 'Monywa Chindwin', 'မုံရွာ ချင်းတွင်း', 'Bogyoke Road, Monywa', 'ဗိုလ်ချုပ်လမ်း၊ မုံရွာ'],
    [13, 95, 'Lashio', 'လားရှိုး', 'Mandalay-Lashio Road', 'မန္တလေး-လားရှိုး လမ်း'],
  ] as const
).map(([cityId, freight, name, myanmar, address, addressMyanmar]) => ({
  cityId,
  freight,
  name,
  myanmar,
  city: cities.find(({ city_id }) => city_id === cityId)!.city_name,
  address: words(address, addressMyanmar),
}));

/** The sellers of one channel. Each has the same places, but other ids (from `first` on), and prices lower by `less`. */
const sellers = (first: number, less: number, kind: string, kindMyanmar: string): Seller[] =>
  stations.map(({ freight, name, myanmar, ...place }, index) => ({
    ...place,
    id: first + index,
    name: words(`${name} ${kind}`, `${myanmar} ${kindMyanmar}`),
    photo: picture(name),
    phone: `0945010${1000 + first + index}`,
    email: `${name.toLowerCase().replaceAll(' ', '')}@example.com`,
    cashDown: true,
    credit: index !== 1,
    offers: fuels
      .slice(index % 2)
      .map(({ product_id: productId, product_name: product, product_color: color, open, points }, number) => {
        const { terminal_id: terminalId, terminal_name: terminal } = terminals[index % terminals.length]!;
        const price = open + freight - less;
        return {
          id: (first + index) * 10 + productId,
          productId,
          product,
          color,
          terminalId,
          terminal,
          points,
          open: price,
          cash: price - 10,
          credit: price + 15,
          liters: 4000 * (1 + ((index + number) % 5)),
        };
      }),
  }));

/** What is sold in each channel: for the price lists and the orders alike. */
export const catalog = {
  retail: sellers(1, 0, 'Station', 'ဆီဆိုင်'),
  wholesale: sellers(21, 25, 'Station', 'ဆီဆိုင်'),
  // the trucks do not go up into the hills
  doorToDoor: sellers(41, -35, 'Depot', 'ဆီသိုလှောင်ရုံ').slice(0, 7),
  terminal: sellers(61, 60, 'Fuel Trading', 'လောင်စာဆီ'),
  market: sellers(81, 45, 'Wholesale', 'လက်ကား'),
};

/** How much less a litre costs in the market when it is ordered a week ahead. */
export const savedAhead = 20;

/** The accounts that customers pay into, the same for all sellers. */
export const bankAccounts = [
  {
    bank_name: 'Ayar Bank',
    bank_logo: picture('Ayar Bank'),
    bank_account_name: 'Shwe Pyi Fuel Co., Ltd.',
    bank_account_number: '0045 1012 2003 7781',
  },
  {
    bank_name: 'Mingalar Bank',
    bank_logo: picture('Mingalar Bank'),
    bank_account_name: 'Shwe Pyi Fuel Co., Ltd.',
    bank_account_number: '9992 0130 5561',
  },
];
