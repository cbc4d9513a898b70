import { fireEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { fonts } from '@/core/ui/theme';
import { goBack, holdBack, miss, openApp, press, screen, see, seePage, waitFor } from '../../../../test/app';
import { linkedPath } from '../linkedPath';

const rice = { slug: 'cooked-rice-13', sku: 'TV-1013-1' };
const riceAs = (sku: string) => `super-market/sale-product/${rice.slug}/${sku}`;

const answered = (offer: object, beside?: object) => ({
  result: 1,
  data: {
    sale_product_offer_data: { title: 'Rice', has_stock: true, selling_price_str: '5,000 Ks', images: [], ...offer },
    ...beside,
  },
});

const openRice = (body?: object) =>
  openApp({
    as: 'guest',
    page: ['SupermarketProductDetailPage', rice],
    given: ({ service }) => body && service.answer(riceAs(rice.sku), { body }),
  });

test('after quick taps on two variants the last one shows, with its own price, stock, colour and category', async () => {
  const { service } = await openRice();
  await see('In stock');
  const answerFirst = holdBack(service, riceAs('TV-1013-2'));
  const last = { has_stock: false, color: 'Red', category: 'Last sacks', selling_price_str: '9,000 Ks' };
  service.answer(riceAs('TV-1013-3'), {
    body: answered({ ...last, show_discount_price: 0, discount_price_str: '1 Ks' }),
  });
  await press('2 kg');
  await press('5 kg');
  for (const text of ['9,000 Ks', 'Out of stock', 'Red', 'Last sacks']) await see(text);
  await miss('1 Ks');
  await answerFirst();
  await see('9,000 Ks');

  // if a variant cannot be loaded, the one before it stays
  service.answer(riceAs('TV-1013-1'), { body: { result: 0, message: 'No longer for sale' } });
  await press('1 kg');
  await see('No longer for sale');
  await see('9,000 Ks');
});

test('the title bar shows the name of the variant once the name on the page has scrolled away', async () => {
  const { service } = await openRice();
  service.answer(riceAs('TV-1013-2'), { body: answered({ title: 'Rice in a large sack' }) });
  const name = await waitFor(() => screen.getByRole('header', { name: 'Sein Pan Paw San rice' }));
  fireEvent(name.parent!, 'layout', { nativeEvent: { layout: { y: 300, height: 100 } } });
  fireEvent.scroll(name, { nativeEvent: { contentOffset: { y: 500 } } });
  await press('2 kg');
  await waitFor(() => expect(screen.getAllByText('Rice in a large sack')).toHaveLength(2));
});

test.each([
  ['a discount', { show_discount_price: 1, discount_price_str: '4,000 Ks' }, true],
  ['a discount that is switched off', { show_discount_price: '0', discount_price_str: '4,000 Ks' }, false],
  ['no discount', {}, false],
])('only a reduced price is struck through: %s', async (_, discount, isReduced) => {
  await openRice(answered(discount));
  await see('5,000 Ks');
  expect(screen.getByText('5,000 Ks')).toHaveStyle({ textDecorationLine: isReduced ? 'line-through' : undefined });
  if (isReduced) expect(screen.getByText('4,000 Ks')).not.toHaveStyle({ textDecorationLine: 'line-through' });
  else await miss('4,000 Ks');
});

test.each([
  ['super-market/sale-product/mango/MG-1', 'super-market/sale-product/mango/MG-1'],
  ['super-market/related/a%20b?kind=x%26y&page=2', 'super-market/related/a%20b?kind=x%26y&page=2'],
  ['super-market/../customer/logout', undefined],
  ['super-market/%2e%2e/customer/logout', undefined],
  ['super-market/a%2F..%2F..%2Flogout', undefined],
  ['super-market/%', undefined],
  ['super-market', undefined],
  ['customer/logout', undefined],
  ['https://elsewhere.example/super-market/mango', undefined],
  [undefined, undefined],
])('the link %s leads to %s', (link, address) => {
  const { refused, address: found } = linkedPath(link);
  expect(refused ? undefined : found).toBe(address);
});

const hostile = `
  <h2 onclick="steal()">သနပ်ခါး</h2><script>steal('token')</script><style>* { display: none }</style>
  <p style="position:fixed">Good <b>for <i>the skin</b></i> &lt;script&gt;<br><br><br><br>and cheap
  <table><tr><th>Size<th>Price</table>
  <ol><li>Grind<li>Mix<ul><li>with water</ul></ol>
  <a href="https://shop.example/?a=1&amp;b=2">Shop</a> <a href="java&#10;script:steal()">Prize</a>
  <a href="intent://pay">Pay</a> <a href=" data:text/html,<script>steal()</script>">Data</a>
  <img src="https://shop.example/soap.jpg" alt="Soap" onerror="steal()" width="200" height="100">
  <img alt="Soap" src="x" onerror="steal()"><img alt="Soap" src="javascript:steal()"><img alt="Soap" src="file:///a.png">
  <iframe src="https://evil.example">frame</iframe><svg><script>steal()</script><text>drawn</text></svg>
  <form action="https://evil.example"><input name="password"><button>Log in</button></form>
  <p>&nbsp;</p><p>The end</p><!-- steal() --></div></p><a href="https://shop.example`;

test("a seller's description shows texts, lists and pictures, and its scripts do not run", async () => {
  await openRice(answered({ description: hostile }));
  await see('The end');
  const shown = screen.getAllByText(/\S/).map((text) => String(text.props.children));
  for (const text of ['the skin', 'Grind', '1.', '2.', 'with water', ' Price']) expect(shown.join('|')).toContain(text);
  expect(shown.join('|')).not.toMatch(/steal|display|frame|drawn|Log in|\n\n\n/);
  // only pictures with an https address are shown
  expect(screen.getAllByRole('imagebutton', { name: 'Soap' })).toHaveLength(1);
  expect(screen.getByText(/^သ.*ခါး$/)).toHaveStyle({ fontFamily: fonts.uni });

  expect(screen.getAllByRole('link')).toHaveLength(1);
  for (const text of [/Prize/, /Pay/, /Data/, 'Shop']) await press(text);
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([['https://shop.example/?a=1&b=2']]);
});

test.each([
  ['thousands of nested tags', '<b>'.repeat(30_000)],
  ['thousands of paragraphs', '<p>more'.repeat(10_000)],
])('only the beginning of a huge description is shown: %s', async (_, rest) => {
  await openRice(answered({ description: `<p>The beginning</p>${rest}<p>The end</p>` }));
  await see('The beginning');
  expect(screen.queryByText('The end')).toBeNull();
});

test('a product leads to related products, and to the products of its seller by category', async () => {
  const { service } = await openRice();
  await press('All');
  await seePage('ProductListPage', { title: 'Related products', path: { address: riceAs('related') } });
  await goBack();

  await press('Sein Pan');
  await see('All products');
  await press('Groceries');
  const asked = () => service.received('super-market/shop/store-10/category/sale-product').map(({ query }) => query);
  await waitFor(() => expect(asked()).toContainEqual({ category: 'groceries' }));
  expect(asked()[0]).toEqual({});
  await press('Profile');
  await see('sein.pan@tovalin.example');
});
