import { act, fireEvent, screen } from '@testing-library/react-native';

import { pushPage } from '@/core/navigation/navigation';
import { knownProfile } from '@/core/session/profile';
import {
  goBack,
  held,
  holdBack,
  miss,
  openApp,
  openPages,
  passTime,
  press,
  restartApp,
  see,
  seePage,
  type,
  waitFor,
} from '../../../test/app';

const openList = (options: Parameters<typeof openApp<'ShopCashTransferListPage'>>[0] = {}) =>
  openApp({ page: ['ShopCashTransferListPage'], as: 'agent', ...options });

const CREATE = 'New cash transfer from the shop cashbook';
const LIST = 'agent-portal/transfer/supplier';
const STORE = `${LIST}/store`;
const DELETE = `${LIST}/delete/*`;
const SURE_TO_DELETE = 'Are you sure you want to delete this?';
const SURE = /^Are you sure, you want to transfer/;

async function handOver(amount: string, remark = '') {
  await type('Amount', amount);
  await type('Remark', remark);
  await press('CONFIRM');
  await see(SURE);
  await press('OK');
}

test('cash goes to the supplier only after a question', async () => {
  const { service, user } = await openList();
  const before = user.shopCashbook;
  await press(CREATE);
  await see(`(Available Transfer Amount ${before} kyat)`);
  await type('Amount', '25000');
  await press('CONFIRM');
  await see(SURE);
  await goBack();
  await miss(SURE);
  expect(service.received(STORE)).toEqual([]);

  // meanwhile somebody else has taken cash from the shop
  user.shopCashbook = before - 40_000;
  await handOver(String(before));
  await see('Your shop cashbook does not hold so much.');
  await see(`(Available Transfer Amount ${before - 40_000} kyat)`);
  await handOver('25000', ' Onions ');
  await seePage('ShopCashTransferListPage');
  await see('25,000 kyat');
  await see('Onions');
  expect(user.shopCashbook).toBe(before - 65_000);
  expect(service.received(LIST)).toHaveLength(2);
});

test('a wrong entry is deleted only after a question; then the filters are cleared and the whole list shows', async () => {
  const { service, user } = await openList();
  const before = user.shopCashbook;
  await type('Search', 'Rice');
  await press('Date: All Date');
  await press('OK');
  const chosen = await see(/^Date: \d{4}/);
  const date = (chosen.props.accessibilityLabel as string).slice(6);
  await waitFor(() => expect(service.last(LIST).query).toEqual({ date, search: 'Rice' }));
  await press('Clear');
  await waitFor(() => expect(service.last(LIST).query).toEqual({ search: 'Rice' }));

  // only one entry can be deleted, since the others have been approved
  await press('Delete');
  await press('Cancel');
  await miss(SURE_TO_DELETE);
  expect(service.received(DELETE)).toEqual([]);
  const remove = async () => {
    await press('Delete');
    await see(SURE_TO_DELETE);
    await act(async () => void fireEvent.press(screen.getByText('Delete')));
  };
  service.answer(DELETE, { body: { result: 0, message: 'Somebody is looking at it now.' }, times: 1 });
  await remove();
  await see('Somebody is looking at it now.');
  expect(screen.getByLabelText('Search').props.value).toBe('Rice');

  await remove();
  await miss('Delete');
  expect(user.shopCashbook).toBe(before + 70_000);
  expect(service.received(DELETE)).toHaveLength(2);
  expect(service.last(LIST).query).toEqual({});
  expect(screen.getByLabelText('Search').props.value).toBe('');
});

test('an unanswered transfer is not sent again before the agent has looked at the list', async () => {
  const { service, user } = await openList();
  const before = user.shopCashbook;
  await press(CREATE);
  service.answer(STORE, { lost: true, times: 1 });
  await handOver('25000', 'Onions');
  await press('Take a look');
  await seePage('ShopCashTransferListPage');
  await see('Onions');
  expect(user.shopCashbook).toBe(before - 25_000);
  expect(openPages()).toHaveLength(2);
  // for another amount there is no question
  await press(CREATE);
  await handOver('1000', 'Salt');
  await see('Salt');
  expect(service.received(STORE)).toHaveLength(2);
});

test('a transfer without an answer asks before it is sent again, though the list does not show it yet', async () => {
  const { service } = await openList();
  await press(CREATE);
  const { until, release } = held();
  service.answer(STORE, { until, times: 1 });
  await handOver('25000', 'Onions');
  await restartApp();
  await act(async () => void pushPage('ShopCashTransferListPage'));
  await see('Pending');
  await miss('Onions');
  await press(CREATE);
  await handOver('25000.0', 'Onions');
  await press('Take a look');
  await release();
  expect(service.received(STORE)).toHaveLength(1);
});

test('an agent without a shop cashbook hands over nothing', async () => {
  await openList({
    given: ({ user }) => {
      user.agent = { is_shopcashbook: 0 };
    },
  });
  await see('Date: All Date');
  await miss(CREATE);
});

test('"Take a look" after an unanswered transfer shows the list, also if a notification has opened a page meanwhile', async () => {
  const { service } = await openList();
  await press(CREATE);
  const { until, release } = held();
  service.answer(STORE, { lost: true, until, times: 1 });
  await handOver('25000', 'Onions');
  await act(async () => void pushPage('AgentDepositTransactionDetailPage', { id: '1' }));
  await release();
  await press('Take a look');
  await seePage('ShopCashTransferListPage');
  await see('Onions');
});

test('after a deletion without an answer the list reloads and shows whether it was stored', async () => {
  const { service } = await openList();
  service.answer(DELETE, { lost: true, times: 1 });
  await press('Delete');
  await see(SURE_TO_DELETE);
  await act(async () => void fireEvent.press(screen.getByText('Delete')));
  await see(/^No Internet/);
  await miss('Delete');
});

test('a late profile from before a transfer does not bring back the old amount that can be handed over', async () => {
  const { service, user } = await openList();
  const before = user.shopCashbook;
  await see(CREATE);
  const old = { ...knownProfile('agent'), availableamount: String(before) };
  const answer = holdBack(service, 'agent-portal/profile', { result: 1, data: old });
  await passTime();
  await press(CREATE);
  await handOver('25000', 'Onions');
  await see('Onions');
  await press(CREATE);
  await answer();
  await see(`(Available Transfer Amount ${before - 25_000} kyat)`);
});
