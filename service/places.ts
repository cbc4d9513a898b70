import { words } from './kit';

/** The cities that the business knows, the same in every list. Customers live in the first three. */
export const cities = [
  words('Yangon', 'ရန်ကုန်', '仰光'),
  words('Mandalay', 'မန္တလေး', '曼德勒'),
  words('Bago', 'ပဲခူး', '勃固'),
  words('Naypyitaw', 'နေပြည်တော်', '内比都'),
  words('Mawlamyine', 'မော်လမြိုင်', '毛淡棉'),
  words('Pathein', 'ပုသိမ်', '勃生'),
  words('Taunggyi', 'တောင်ကြီး', '东枝'),
  words('Monywa', 'မုံရွာ', '蒙育瓦'),
  words('Pyay', 'ပြည်', '卑谬'),
  words('Magway', 'မကွေး', '马圭'),
  words('Meiktila', 'မိတ္ထီလာ', '密铁拉'),
  words('Hpa-An', 'ဘားအံ', '帕安'),
  words('Lashio', 'လားရှိုး', '腊戌'),
  words('Dawei', 'ထားဝယ်', '土瓦'),
].map((city_name, index) => ({ city_id: index + 1, city_name }));

export const products = [
  { product_name: words('Diesel', 'ဒီဇယ်', '柴油'), product_color: 'f0a202' },
  { product_name: words('Premium diesel', 'ပရီမီယံ ဒီဇယ်', '优质柴油'), product_color: '8e5bd0' },
  { product_name: words('Octane 92', 'အောက်တိန်း 92', '92号汽油'), product_color: '009688' },
  { product_name: words('Octane 95', 'အောက်တိန်း 95', '95号汽油'), product_color: 'd62246' },
].map((product, index) => ({ product_id: index + 1, ...product }));

export const terminals = [
  words('Thilawa', 'သီလဝါ', '迪拉瓦'),
  words('Thanlyin', 'သန်လျင်', '丹林'),
  words('Myingyan', 'မြင်းခြံ', '敏建'),
].map((terminal_name, index) => ({ terminal_id: index + 1, terminal_name }));
