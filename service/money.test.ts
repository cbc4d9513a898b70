import { words } from './kit';
import { balanceOf, historyOf, move, type Fund } from './money';
import { People, type Person } from './people';

const kind = words('Transfer', 'ငွေလွှဲ');
const funds: Fund[] = ['deposit', 'borrow', 'points', 'agentDeposit', 'cashbook', 'shopCashbook'];

test('a payment takes from one what it gives to the other, and both histories list it', () => {
  const people = new People();
  const [sender, agent] = people.all as [Person, Person];
  const held = () =>
    people.all.flatMap((person) => funds.map((fund) => person[fund])).reduce((sum, balance) => sum + balance, 0);
  const start = held();

  const paid = move(people, {
    kind,
    from: [sender, 'deposit'],
    to: [agent, 'agentDeposit'],
    amount: 50_000,
    fee: 150,
    text: 'Rent',
  });
  expect(held()).toBe(start - 150);
  move(people, { kind, from: 'lender', to: [sender, 'borrow'], amount: 20_000 });
  const outside = (['lender', 'fees'] as const).map((account) => balanceOf(people, account));
  expect(outside).toEqual([-20_000, 150]);
  expect(held()).toBe(start - 150 + 20_000);

  const line = { id: paid, text: 'Rent' };
  expect(historyOf(people, [sender, 'deposit'])).toEqual([
    expect.objectContaining({ ...line, other: [agent, 'agentDeposit'], amount: -50_000, fee: 150, balance: 1_199_850 }),
  ]);
  expect(historyOf(people, [agent, 'agentDeposit'])).toEqual([
    expect.objectContaining({ ...line, other: [sender, 'deposit'], amount: 50_000, fee: 0, balance: 2_450_000 }),
  ]);
});

test.each<[string, { amount: number; fee?: number; fund?: Fund }]>([
  ['more than there is', { amount: 1_250_001 }],
  ['more than there is with its fee', { amount: 1_250_000, fee: 1 }],
  ['half a kyat', { amount: 0.5 }],
  ['less than nothing', { amount: -5 }],
  ['points as kyat', { amount: 10, fund: 'points' }],
])('%s does not move, and nothing has changed', (_, { fund = 'deposit', ...movement }) => {
  const people = new People();
  const [from, to] = people.all as [Person, Person];
  const before = structuredClone(people.all);
  expect(() => move(people, { kind, from: [from, fund], to: [to, 'deposit'], ...movement })).toThrow();
  expect(people.all).toEqual(before);
  expect(historyOf(people, [from, fund])).toEqual([]);
});
