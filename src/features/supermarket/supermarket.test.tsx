import type { Service } from '../../../service';
import { goBack, miss, openApp, openPages, press, screen, see, seePage, type, waitFor } from '../../../test/app';
import type { SupermarketProduct } from './records';

const product = (title: string, more: Partial<Record<keyof SupermarketProduct, unknown>> = {}) => ({
  id: 'rice',
  offer_uuid: title,
  slug: 'rice',
  sku: 'R-1',
  title,
  selling_price_str: '4,200 Ks',
  show_discount_price: 0,
  ...more,
});

/** The queries of the first page of each list. */
const firstPages = (service: Service, call: string) =>
  service
    .received(call)
    .map(({ query }) => query)
    .filter(({ page }) => !page);

test('the home page leaves out empty sections, and can be loaded again after an error', async () => {
  const odd = { sku: 1234, thumbnail: false, category: [], is_new_product: 'yes' };
  const { service } = await openApp({
    as: 'guest',
    page: ['SupermarketHomePage'],
    given: ({ service: before }) => {
      before.answer('super-market', {
        body: {
          result: 1,
          data: {
            promotion_product_posts: [product('Rice')],
            featured_product_list: [],
            home_category_product_list: [
              { category_slug: 'tea', category_name: 'Tea', product_list: [] },
              { category_slug: 'oil', category_name: 'Oil', product_list: [product('Peanut oil', odd)] },
            ],
          },
        },
      });
      before.answer('super-market', { times: 1, body: { result: 0, message: 'Closed today' } });
      before.answer('super-market-slider', { times: 1, body: { result: 0, message: 'Closed today' } });
    },
  });
  await press('Try Again');
  await see('Promotions');
  await see('Oil');
  for (const title of ['Official stores', 'Featured products', 'Free delivery', 'Tea', 'Choose a category'])
    expect(screen.queryByText(title)).toBeNull();
  expect(service.received('super-market')).toHaveLength(2);
  expect(service.received('super-market-slider')).toHaveLength(1);
  await press('Try again');
  await waitFor(() => expect(service.received('super-market-slider')).toHaveLength(2));
  await press('Peanut oil');
  await seePage('SupermarketProductDetailPage', { slug: 'rice', sku: '1234' });
});

test('a price is struck through only if there is a discount price', async () => {
  await openApp({
    page: ['CategorySaleProductListPage', { slug: 'rice', title: 'Rice' }],
    given: ({ service }) =>
      service.answer('super-market/sale-product', {
        body: {
          result: 1,
          data: [
            product('Reduced', { show_discount_price: 1, discount_price_str: '1 Ks', selling_price_str: '2 Ks' }),
            product('Not reduced', { discount_price_str: '3 Ks', selling_price_str: '4 Ks' }),
            product('Without a flag', { show_discount_price: undefined, selling_price_str: '5 Ks' }),
            product('Without a text', { show_discount_price: 1, discount_price_str: '', selling_price_str: '6 Ks' }),
          ],
        },
      }),
  });
  await see('Reduced');
  const prices = screen.getAllByText(/ Ks$/);
  const isStruck = ({ props }: (typeof prices)[number]) => JSON.stringify(props.style).includes('line-through');
  expect(prices.map((price) => [price.props.children, isStruck(price)])).toEqual([
    ['1 Ks', false],
    ['2 Ks', true],
    ['4 Ks', false],
    ['5 Ks', false],
    ['6 Ks', false],
  ]);
});

test('products are found through the categories; showing them as a grid does not reload them', async () => {
  const { service } = await openApp({ as: 'guest', page: ['ProductCategoryPage'] });
  const lists = () => firstPages(service, 'super-market/sale-product');
  // a category without sub-categories opens its products at once
  await press('Drinks');
  await see('Golden Paddy ground coffee');
  expect(lists()[0]).toEqual({ category: 'drinks', sub_category: '' });
  await goBack();
  await see('This category has no sub-categories');
  await press('Fresh food');
  expect(openPages()).toHaveLength(2);
  await press('Fruit');
  await see('Moe Sakar mangoes');
  expect(lists()[1]).toEqual({ category: '', sub_category: 'fruit' });
  await press('Show as grid');
  await see('Show as list');
  await see('Moe Sakar mangoes');
  expect(lists()).toHaveLength(2);
});

test('a search begins with the press on its button, and sends the text as it was typed', async () => {
  const { service } = await openApp({ as: 'guest', page: ['SuperMarketSearchPage'] });
  const searches = () => firstPages(service, 'super-market/search');
  await type('Enter Product Name', ' honey ');
  expect(searches()).toEqual([]);
  await press('Search the list');
  await see('Thazin forest honey');
  expect(searches()).toEqual([{ q: ' honey ' }]);
  await type('Enter Product Name', '');
  await miss('Thazin forest honey');
  await press('Search the list');
  await see('Thazin Paw San rice');
  await press('Search the list');
  await waitFor(() => expect(searches()).toEqual([{ q: ' honey ' }, { q: '' }, { q: '' }]));
});

test.each([
  ['guest', 'Official stores', 'OfficialStoreListPage'],
  ['guest', 'Tax-free products', 'ProductListPage'],
  ['guest', 'Seller inquiry', 'ContactToSellWebView'],
  ['guest', 'Track my order', 'ComingSoonPage'],
  ['customer', 'Profile', 'ProfilePage'],
] as const)('the menu leads a %s to: %s', async (as, entry, page) => {
  await openApp({
    as,
    page: ['SupermarketHomePage'],
    // the home page never loads, so only the menu has these texts
    given: ({ service: before }) => before.answer('super-market', { never: true }),
  });
  await press('Menu');
  await see('Tovalin home');
  if (as === 'guest') expect(screen.queryByText('Profile')).toBeNull();
  await press(entry);
  await seePage(page);
});

test('the menu has a login for guests, which leads back to the supermarket', async () => {
  await openApp({ as: 'guest', page: ['SupermarketHomePage'] });
  await see('Official stores');
  await press('Menu');
  await press('Login');
  await see('Confirm!');
  await press('Login');
  await seePage('CustomerLoginPage', { target: 'supermarket' });
});
