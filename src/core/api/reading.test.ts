import { furtherPage, path } from './path';
import {
  anything,
  answer,
  count,
  id,
  integer,
  listOf,
  optional,
  pageOf,
  read,
  record,
  text,
  textForm,
  truth,
} from './record';

test('a path encodes the texts that are put in, and joins other paths unchanged', () => {
  const orders = path`my-order/${'d2d'}`;
  expect(path`${orders}/${'A 1?&'}`.address).toBe('my-order/d2d/A%201%3F%26');
  expect(path`city?type=${''}&q=${'../a b'}`).toMatchObject({ address: 'city?type=&q=..%2Fa%20b', refused: false });
  expect(path`${path`shop/${'..'}`}/prices`.refused).toBe(true);
});

test.each([
  ['https://elsewhere.example/api/v1/customer/logout?page=2&q=a%20b', 'friends?page=2&q=a+b&type=1'],
  ['../../logout?type=3', 'friends?type=3'],
])('of a link to the next page only the query is used, the path stays that of the list: %s', (link, address) => {
  expect(furtherPage(path`friends?type=1`, link)).toEqual({ address, refused: false, call: 'friends' });
});
test.each([undefined, '', 'null', 'https://elsewhere.example/'])('%j links to no further page', (link) =>
  expect(furtherPage(path`friends`, link)).toBeUndefined(),
);

test.each([
  ['text', text, 'a', 'a'],
  ['text', text, null, undefined],
  ['text', text, 5, '5'],
  ['text', text, { a: 'b' }, undefined],
  ['text', text, 'a'.repeat(2_000_000), 'a'.repeat(100_000)],
  ['integer', integer, 5, 5],
  ['integer', integer, 5.5, 'misfit'],
  ['integer', integer, '5', 'misfit'],
  ['count', count, '5', 5],
  ['count', count, 'many', undefined],
  ['id', id, 1234, '1234'],
  ['id', id, { a: 'b' }, 'misfit'],
  ['truth', truth, '1', true],
  ['truth', truth, 0, false],
  ['truth', truth, 'perhaps', undefined],
  ['textForm', textForm, 1500, '1500'],
  ['textForm', textForm, false, 'false'],
  ['textForm', textForm, null, ''],
  ['listOf', listOf(text), null, []],
  ['listOf', listOf(integer), [5, 'a'], 'misfit'],
  ['listOf', listOf(text), {}, 'misfit'],
  ['optional', optional(record({ a: text })), {}, undefined],
  ['optional', optional(record({ a: text })), [], undefined],
  ['optional', optional(record({ a: text })), { a: 'b' }, { a: 'b' }],
  ['optional', optional(record({ a: text })), 5, 'misfit'],
  ['anything', anything, [5], [5]],
])('%s, case %#', (_, kind, value, expected) => {
  const found = read(record({ field: kind }), { field: value });
  expect(found ? found.field : 'misfit').toEqual(expected);
});

test('fields may be missing in a record, but not the data of an answer', () => {
  expect(read(record({ a: text, b: textForm, c: listOf(text), d: count }), {})).toEqual({ b: '', c: [] });
  expect(read(answer(record({ a: text })), { result: 1 })).toBeUndefined();
  expect(read(pageOf(record({ a: text }), { total: textForm }), { result: 1, total: 5, data: [{}] })).toMatchObject({
    total: '5',
    data: [{}],
  });
});
