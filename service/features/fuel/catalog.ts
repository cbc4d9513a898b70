import { picture, words, type Later } from '../../kit';

/** One product of a seller; money and points for each litre. */
export type Offer = { id: number; product: string | Later; color: string; terminal: string | Later; open: number; cash: number; credit: number; points: number };

/** Who sells fuel: a shop, or a seller without one. */
export type Seller = { id: number; name: string; phone: string; email: string; city: string | Later; address: string | Later; cashDown: boolean; credit: boolean; offers: Offer[] };

const products = [
  { product: words('Diesel', 'ဒီဇယ်', '柴油'), color: 'f0a202', open: 2385 },
  { product: words('92 Ron', '၉၂ ရွန်း', '92号汽油'), color: '009688', open: 2450 },
  { product: words('95 Ron', '၉၅ ရွန်း', '95号汽油'), color: 'd62246', open: 2590 },
  { product: words('Premium diesel', 'ပရီမီယံ ဒီဇယ်', '优质柴油'), color: '4b1d3f', open: 2495 },
];
const terminals = [words('Thilawa terminal', 'သီလဝါ ဆိပ်ကမ်း', '迪拉瓦油库'), words('Myan Aung terminal', 'မြန်အောင် ဆိပ်ကမ်း', '缅昂油库')];
const places = [
  { name: 'Baho Road', phone: '012345601', city: words('Yangon', 'ရန်ကုန်', '仰光'), address: words('No. 112, Baho Road, Sanchaung', 'အမှတ် ၁၁၂၊ ဗဟိုလမ်း၊ စမ်းချောင်း', '三昌，巴霍路112号') },
  { name: 'Insein Road', phone: '012345602', city: words('Yangon', 'ရန်ကုန်', '仰光'), address: words('Insein Road, Hlaing', 'အင်းစိန်လမ်း၊ လှိုင်', '莱镇，永盛路') },
  { name: 'Chan Aye Tharzan', phone: '024060123', city: words('Mandalay', 'မန္တလေး', '曼德勒'), address: words('78th Street, between 30th and 31st', '၇၈ လမ်း၊ ၃၀ နှင့် ၃၁ လမ်းကြား', '78街，30街与31街之间') },
  { name: 'Oakthar', phone: '0522201234', city: words('Bago', 'ပဲခူး', '勃固'), address: words('Yangon-Mandalay Road, Oakthar', 'ရန်ကုန်-မန္တလေး လမ်းမကြီး၊ ဥဿာ', '仰光—曼德勒公路') },
  { name: 'Pyay Centre', phone: '0532025678', city: words('Pyay', 'ပြည်', '卑谬'), address: words('Bogyoke Road, Pyay', 'ဗိုလ်ချုပ်လမ်း၊ ပြည်', '昂山将军路') },
];

/** The same places in each channel; ids differ, and what is bought in larger amounts costs less. */
const sellers = (first: number, less: number, name: (place: string) => string): Seller[] =>
  places.map((place, index) => ({
    ...place,
    id: first + index,
    name: name(place.name),
    email: `${place.name.toLowerCase().replaceAll(' ', '')}@example.com`,
    cashDown: true,
    credit: index !== 1,
    offers: products.slice(0, 4 - (index % 2)).map((offered, number) => ({
      ...offered,
      id: (first + index) * 10 + number,
      terminal: terminals[index % 2]!,
      cash: offered.open - less,
      credit: offered.open - less + 25,
      points: number === 3 ? 3 : 2,
    })),
  }));

/** What is sold in each channel: for the price lists and the orders alike. */
export const catalog = {
  retail: sellers(1, 0, (place) => `${place} Station`),
  wholesale: sellers(21, 15, (place) => `${place} Station`),
  doorToDoor: sellers(41, 10, (place) => `${place} Depot`),
  terminal: sellers(61, 40, (place) => `${place} Fuel Trading`),
  market: sellers(81, 35, (place) => `${place} Wholesale`),
};

/** Where customers pay into, whoever sells. */
export const bankAccounts = [
  { bank_name: 'Ayar Bank', bank_logo: picture('Ayar Bank'), bank_account_name: 'Shwe Pyi Fuel Co., Ltd.', bank_account_number: '0045 1012 2003 7781' },
  { bank_name: 'Mingalar Bank', bank_logo: picture('Mingalar Bank'), bank_account_name: 'Shwe Pyi Fuel Co., Ltd.', bank_account_number: '9992 0130 5561' },
];
