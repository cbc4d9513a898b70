import { link, words, type Later } from '../../kit';
import { cities } from '../../places';
import { categories, type Category, type Choice, type Name, type Shelf } from './catalogue';

export type Store = {
  uuid: string;
  name: Name;
  phone: string;
  city: Later;
  verified: boolean;
};

const brands: Name[] = [
  ['Thazin', 'သဇင်', '达金'],
  ['Moe Sakar', 'မိုးစကား', '莫萨加'],
  ['Golden Paddy', 'ရွှေစပါး', '金穗'],
  ['Inya Corner', 'အင်းလျားထောင့်', '茵雅角'],
  ['Nwe Kabar', 'နွေကမ္ဘာ', '暖世界'],
  ['River Bend', 'မြစ်ကွေ့', '河湾'],
  ['Hninsi', 'နှင်းဆီ', '玫瑰'],
  ['Blue Lotus', 'ကြာပြာ', '蓝莲'],
  ['Pyi Oo', 'ပြည်ဦး', '彪乌'],
  ['Sein Pan', 'စိန်ပန်း', '凤凰花'],
  ['Hill Station', 'တောင်ပေါ်မြို့', '山城'],
  ['Padauk House', 'ပိတောက်အိမ်', '紫檀屋'],
];

export const stores = brands.map((name, index): Store => ({
  uuid: `store-${index + 1}`,
  name,
  phone: `0979${String(4_100_230 + index * 7_919)}`,
  city: cities[index % cities.length]!.city_name,
  // the last two are no official stores
  verified: index < 10,
}));

/** A variant of a product. `price` is a factor; `fields` are the answer's fields that describe the variant. */
type Variant = { name: Name; price: number; fields?: object };
const sized = (size: string, price: number): Variant => ({
  name: [`Size ${size}`, `အရွယ် ${size}`, `${size}号`],
  price,
  fields: { sizes: [{ id: size, title: size }] },
});
const weighing = (weight: number): Variant => {
  const name: Name = [`${weight} kg`, `${weight} ကီလို`, `${weight} 公斤`];
  return { name, price: weight, fields: { weight, weight_str: words(...name) } };
};
const coloured = (...name: Name): Variant => ({ name, price: 1, fields: { color: words(...name) } });
const variants: Record<Choice, Variant[]> = {
  weight: [weighing(1), weighing(2), weighing(5)],
  size: [sized('S', 0.9), sized('M', 1), sized('L', 1.15)],
  colour: [coloured('Blue', 'အပြာ', '蓝色'), coloured('Red', 'အနီ', '红色'), coloured('Green', 'အစိမ်း', '绿色')],
  none: [{ name: ['Standard', 'ပုံမှန်', '标准'], price: 1 }],
};

export type Product = {
  number: number;
  slug: string;
  name: Name;
  icon: string;
  price: number;
  /** In percent. */
  discount: number;
  store: Store;
  category: Category;
  shelf: Shelf;
  isNew: boolean;
  isTaxFree: boolean;
  isSoldOut: boolean;
  deliveredFree: boolean;
};

const joined = ([english, myanmar, chinese]: Name, [what, myanmarWhat, chineseWhat]: Name): Name => [
  `${english} ${what}`,
  `${myanmar} ${myanmarWhat}`,
  chinese + chineseWhat,
];

/** The number of stores that sell the same thing. */
const OFFERS = 4;

/** All products: each thing of the catalogue, once for each store that sells it. */
export const products: Product[] = categories.flatMap((category, place) =>
  category.shelves.flatMap((shelf, shelfPlace) =>
    Array.from({ length: OFFERS }, (_, offer) =>
      shelf.things.map((thing, index): Product => {
        const number = place * 100 + shelfPlace * OFFERS * 4 + offer * 4 + index + 1;
        const store = stores[(place + offer * 3) % stores.length]!;
        return {
          number,
          slug: `${thing.icon}-${number}`,
          name: joined(store.name, thing.name),
          icon: thing.icon,
          price: Math.round((thing.price * (1 + offer * 0.06)) / 50) * 50,
          discount: number % 3 === 1 ? 10 + (number % 4) * 5 : 0,
          store,
          category,
          shelf,
          isNew: number % 9 === 2,
          isTaxFree: number % 7 === 0,
          isSoldOut: number % 11 === 5,
          deliveredFree: number % 5 === 3,
        };
      }),
    ).flat(),
  ),
);

const kyat = (amount: number) => {
  const written = (Math.round(amount / 50) * 50).toLocaleString('en-US');
  return words(`${written} Ks`, `${written} ကျပ်`, `${written} 缅元`);
};

const photo = (icon: string, number: number) => link(`media/product-${icon}-${number}.svg`);
const skuOf = ({ number }: Product, variant: number) => `TV-${1000 + number}-${variant + 1}`;

/** The price of one variant, with and without the discount. */
const priced = ({ price, discount, shelf }: Product, variant: number) => {
  const full = price * variants[shelf.choice][variant]!.price;
  return {
    selling_price_str: kyat(full),
    show_discount_price: discount > 0 ? 1 : 0,
    discount_price_str: discount > 0 ? kyat((full * (100 - discount)) / 100) : '',
  };
};

/** A product in a list. */
export const productRow = (product: Product) => ({
  id: String(product.number),
  offer_uuid: `offer-${product.number}`,
  slug: product.slug,
  sku: skuOf(product, 0),
  thumbnail: photo(product.icon, product.number),
  title: words(...product.name),
  category: words(...product.shelf.name),
  is_new_product: product.isNew ? 1 : 0,
  ...priced(product, 0),
});

const about = (product: Product) => {
  const [english, myanmar, chinese] = product.name;
  return words(
    `<p><strong>${english}</strong>, checked and packed by hand.</p><ul><li>Fresh stock every week</li><li>Keep in a dry place</li></ul><p>More at <a href="https://tovalin.example/market">our web page</a>.</p>`,
    `<p><strong>${myanmar}</strong> ကို လက်ဖြင့် စစ်ဆေးထုပ်ပိုးထားပါသည်။</p><ul><li>အပတ်စဉ် အသစ်ရောက်ပါသည်</li><li>ခြောက်သွေ့သောနေရာတွင် ထားပါ</li></ul><p><a href="https://tovalin.example/market">ဝဘ်စာမျက်နှာ</a>တွင် ပိုမိုဖတ်ရှုပါ။</p>`,
    `<p><strong>${chinese}</strong>，手工检验包装。</p><ul><li>每周新货</li><li>请存放在干燥处</li></ul><p>详情见<a href="https://tovalin.example/market">我们的网页</a>。</p>`,
  );
};

/** All details of the variant with this sku. */
export function offerOf(product: Product, sku: string) {
  const choices = variants[product.shelf.choice];
  const variant = choices.findIndex((_, index) => skuOf(product, index) === sku);
  const chosen = choices[variant];
  if (!chosen) return undefined;
  const { number, store, category, shelf, icon } = product;
  return {
    sale_product_offer_data: {
      offer_id: number,
      slug: product.slug,
      sku,
      title: words(...product.name),
      // of some products only the last variant is sold out
      has_stock: !product.isSoldOut && !(number % 3 === 0 && variant === 2),
      ...priced(product, variant),
      seller_uuid: store.uuid,
      seller_name: words(...store.name),
      seller_image: link(`media/${store.name[0]}.svg`),
      verified_shop: store.verified ? 1 : 0,
      color: '',
      weight: 0,
      weight_str: '',
      ...chosen.fields,
      quality: number % 2 ? words('First choice', 'အဆင့်မြင့်', '一级') : '',
      other_options: number % 8 === 0 ? [{ other_option: words('Gift wrapping', 'လက်ဆောင်ထုပ်', '礼品包装') }] : null,
      category: words(...category.name),
      sub_category: category.plain ? '' : words(...shelf.name),
      images: [0, 1, 2].map((view) => photo(icon, number + view + variant)),
      description: about(product),
      free_delivery: product.deliveredFree
        ? cities.slice(0, 3 + (number % 4)).map(({ city_id, city_name }) => ({ id: city_id, title: city_name }))
        : null,
    },
    sale_product_variant_offer:
      choices.length > 1
        ? choices.map(({ name }, index) => ({
            variant_thumbnail: photo(icon, number + index),
            variant_infos: words(...name),
            link: `super-market/sale-product/${product.slug}/${skuOf(product, index)}`,
          }))
        : [],
    related_sale_product_offers: relatedTo(product).slice(0, 8).map(productRow),
    related_sale_product_view_all: `super-market/sale-product/${product.slug}/related`,
  };
}

/** The other products of the category, those on the same shelf first. */
export const relatedTo = (product: Product) => {
  const others = products.filter((other) => other !== product && other.category === product.category);
  return [
    ...others.filter(({ shelf }) => shelf === product.shelf),
    ...others.filter(({ shelf }) => shelf !== product.shelf),
  ];
};
