import { CityListResponse } from '@/core/api/sharedRecords';
import { serviceNumbers } from '@/core/session/services';
import type { Channel } from '@/features/fuel/channels';
import { LookupResponse, PriceTabsResponse, ShopListResponse, ShopResponse } from '@/features/fuel/records';
import { contact, notFound, ok, takes, words, type Feature } from '../../kit';
import type { Person } from '../../people';
import { cities, products, terminals } from '../../places';
import { bankAccounts, catalog, savedAhead, type Offer } from './catalog';

const closed = {
  warning_message: words('This channel is not open to you yet.', 'ဤဝန်ဆောင်မှုကို သင့်အတွက် မဖွင့်ရသေးပါ။', '此渠道尚未对您开放。'),
  warning_message_target: 'service-request',
};
const loginFirst = {
  warning_message: words('Log in to see the wholesale prices.', 'လက်ကားဈေးများ ကြည့်ရန် အကောင့်ဝင်ပါ။', '登录后查看批发价。'),
  warning_message_target: 'login',
};
/** Guests see the prices of the wholesaler market, and must log in only to trade. */
export const loginToTrade = {
  warning_message: words('Log in to buy and sell.', 'ဝယ်ရန်နှင့် ရောင်းရန် အကောင့်ဝင်ပါ။', '登录后买卖。'),
  warning_message_target: 'login',
};
const heading = words('Price', 'ဈေးနှုန်း', '价格');
const creditTerms = words('7 days', '7 ရက်', '7 天');

/** A price as a customer of the channel sees it; everybody else sees only the open one. */
const priceFor = (customer: Person | undefined, { product, color, terminal, open, cash, credit, liters }: Offer) => ({
  product,
  product_color: color,
  display_price: open,
  show_display_price: customer ? 0 : 1,
  cashdown_price: customer ? cash : null,
  credit_price: customer ? credit : null,
  credit_name: creditTerms,
  cashdown_result: customer ? 1 : 0,
  credit_result: customer ? 1 : 0,
  price_header_name: heading,
  terminal_name: terminal,
  offer_amount: liters,
  close_time: '17:00',
});

const shops = {
  who: 'shop',
  photo: 'shop_profile',
  listed: 'shop_prices',
  prices: 'shop_prices',
  filters: ['product_id', 'city_id'],
} as const;
/** What differs between the sales channels. `show`: the profile field that closes the channel to a customer when it is 0. */
const channels = [
  {
    ...shops,
    channel: 'retail',
    list: 'retail-shop-price',
    shop: 'retail-shop',
    priceId: 'shop_price_id',
    show: 'show_petrolstationretail',
  },
  {
    ...shops,
    channel: 'wholesale',
    list: 'wholesale-shop-price',
    shop: 'wholesale-shop',
    priceId: 'shop_price_id',
    show: 'show_petrolstationwholesale',
  },
  {
    ...shops,
    channel: 'doorToDoor',
    list: 'd2d-shop-price',
    shop: 'd2d-shop',
    priceId: 'price_id',
    show: 'show_doortodoor',
  },
  {
    who: 'seller',
    photo: 'seller_photo',
    listed: 'wso_prices',
    prices: 'wholesale_prices',
    filters: ['product_id', 'city_id', 'terminal_id'],
    channel: 'terminal',
    list: 'wso-price',
    shop: 'wso-price/seller',
    priceId: 'offer_id',
    show: 'show_terminalwholesale',
  },
] as const;

const mayUse = (person: Person | undefined, show: string) => (person?.profile?.[show] === 0 ? undefined : person);

export const fuelPrices: Feature = ({ get }) => {
  for (const { channel, list, shop, who, photo, listed, prices, priceId, show, filters } of channels) {
    const pricesFor = (customer: Person | undefined, offers: Offer[]) =>
      offers.map((offer) => ({
        [priceId]: offer.id,
        ...priceFor(customer, offer),
        ...(channel === 'retail' && { cashdown_point: offer.points, credit_point: 1 }),
      }));

    get(list, ShopListResponse, ({ query, person }) => {
      // a search sends all filters, also empty ones; a request for the whole list sends none
      if (Object.keys(query).length > 0) takes(query, filters);
      if (channel === 'wholesale' && !person) return ok([], loginFirst);
      const customer = mayUse(person, show);
      const isWanted = (wanted: string | undefined, id: number) => !wanted || wanted === String(id);
      const found = catalog[channel]
        .filter(({ cityId }) => isWanted(query.city_id, cityId))
        .map((seller) => ({
          ...seller,
          offers: seller.offers.filter(
            ({ productId, terminalId }) =>
              isWanted(query.product_id, productId) && isWanted(query.terminal_id, terminalId),
          ),
        }))
        .filter(({ offers }) => offers.length > 0);
      return ok(
        found.map((seller) => ({
          ...contact(who, seller),
          [`${who}_photo`]: seller.photo,
          city_name: seller.city,
          show_choose_product_btn: person && !customer ? 0 : 1,
          [listed]: pricesFor(customer, seller.offers),
        })),
        person && !customer ? closed : {},
      );
    });

    get(`${shop}/:id`, ShopResponse, ({ params, person }) => {
      const customer = mayUse(person, show);
      const seller = catalog[channel].find(({ id }) => String(id) === params.id);
      if (!seller) return notFound;
      return ok({
        ...contact(who, seller),
        [photo]: seller.photo,
        cashdown_permission: customer && seller.cashDown ? 1 : 0,
        credit_permission: customer && seller.credit ? 1 : 0,
        bank_accounts: bankAccounts,
        [prices]: pricesFor(customer, seller.offers),
      });
    });
  }

  // what wholesalers have in stock, and what can be ordered a week ahead
  get('wso-price2', PriceTabsResponse, ({ query, person }) => {
    takes(query, ['stock_type']);
    const customer = mayUse(person, 'show_wholesaler');
    const ahead = query.stock_type === '2';
    const rows = catalog.market.flatMap((seller) => seller.offers.map((offer) => ({ seller, offer })));
    return ok(
      products.map(({ product_id, product_name, product_color }) => ({
        product_name,
        product_color,
        tab_group: terminals.map(({ terminal_id, terminal_name }) => ({
          title: terminal_name,
          price_title: heading,
          price_group: rows
            .filter(({ offer }) => offer.productId === product_id && offer.terminalId === terminal_id)
            .map(({ seller, offer }) => ({
              available_liter: offer.liters.toLocaleString('en-US'),
              price_info: {
                price: (offer.cash - (ahead ? savedAhead : 0)).toLocaleString('en-US'),
                button_show: customer ? 1 : 0,
                button_action_parameters: {
                  seller_id: String(seller.id),
                  price_id: String(offer.id),
                  pay_type: 1,
                  duration: ahead ? '7' : '',
                  stock_type: ahead ? 2 : 1,
                },
              },
            })),
        })),
      })),
      { show_to_buy_col: customer ? 1 : 0, ...(!person ? loginToTrade : !customer ? closed : {}) },
    );
  });

  // without a type, the answer has the cities of all channels, and those where customers live
  get('city', CityListResponse, ({ query: { type } }) => {
    const channel = (Object.keys(catalog) as Channel[]).find((name) => serviceNumbers[name] === type);
    return ok(
      channel ? cities.filter(({ city_id }) => catalog[channel].some(({ cityId }) => cityId === city_id)) : cities,
    );
  });
  get('product', LookupResponse, () => ok(products));
  get('terminal', LookupResponse, () => ok(terminals));
};
