import { join, keysOf } from './pagedRows';

type Row = { id?: string; says: string };
const byId = ({ id }: Row) => id;
const byAllItSays = () => undefined;

const row = (id: string | undefined, says: string): Row => ({ id, says });
const transfer = row('T1', '-1000');
const fee = row('T1', '-5');

test.each([
  {
    what: 'a row that has moved to the next page is shown once, in its latest state',
    id: byId,
    pages: [[row('1', 'unread'), row('2', 'unread')], [row('2', 'read')]],
    shown: [row('1', 'unread'), row('2', 'read')],
  },
  {
    what: 'rows of one page are all shown, also those with the same id',
    id: byId,
    pages: [[transfer, fee, row('-', 'a'), row('-', 'b'), row('', 'c'), row(undefined, 'd'), row('-', 'a')]],
    shown: [transfer, fee, row('-', 'a'), row('-', 'b'), row('', 'c'), row(undefined, 'd'), row('-', 'a')],
  },
  {
    what: 'rows without an id are not taken for the same one on another page',
    id: byId,
    pages: [[row('-', 'a')], [row('-', 'b'), row('null', 'c')], [row('null', 'c'), row('-', 'd')]],
    shown: [row('-', 'a'), row('-', 'b'), row('null', 'c'), row('-', 'd')],
  },
  {
    what: 'of two rows with the same id, only the one that has moved to the next page is joined',
    id: byId,
    pages: [[transfer, fee], [fee]],
    shown: [transfer, fee],
  },
  {
    what: 'a page ends between a transfer and its fee, which share an id, and both have moved by one row',
    id: byAllItSays,
    pages: [[transfer], [transfer, fee]],
    shown: [transfer, fee],
  },
  {
    what: 'a page ends between a transfer and its fee, which share an id',
    id: byAllItSays,
    pages: [[transfer], [fee]],
    shown: [transfer, fee],
  },
])('$what', ({ id, pages, shown }) => {
  const rows = pages.reduce<Row[]>((before, page) => join(before, page, id), []);
  expect(rows).toEqual(shown);
  expect(new Set(keysOf(rows, id)).size).toBe(shown.length);
});
