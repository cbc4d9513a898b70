import { act } from '@testing-library/react-native';

import { pushPage } from '@/core/navigation/navigation';
import { enter, miss, openApp, press, see, type } from '../../../test/app';

test.each([
  ['PaymentServiceUpgradePage', 'gift/payment-serivce-upgrade-request'],
  ['AgentUpgradeRequestPage', 'agent-portal/agent-upgrade-request'],
] as const)('%s requests a higher level, and shows at its field what is missing', async (page, call) => {
  const { service, answer } = await openApp({ page: [page], as: ['customer', 'wallet', 'agent'] });
  await type('Daily transfer amount', '2000000');
  await press('Confirm');
  await see('Please tell us why.');
  expect(service.last(call).fields).toEqual({ daily_transfer_amount: '2000000' });
  await type('Description', 'My shop pays its suppliers.');
  await miss('Please tell us why.');
  service.answer(call, { lost: true, times: 1 });
  await press('Confirm');
  await see(/^We couldn't tell whether your request arrived/);
  await press('Close');
  await press('Confirm');
  await see('We will look at your request.');
  expect(await answer).toBe(true);
});

test('the form of one agent is empty for the next', async () => {
  const { service } = await openApp({ page: ['AgentUpgradeRequestPage'], as: 'agent' });
  await type('Description', 'My shop pays its suppliers.');
  await enter(service.people.all[1]!, 'agent');
  await act(async () => void pushPage('AgentUpgradeRequestPage'));
  expect((await see('Description')).props).toMatchObject({ value: '' });
});

test('the owner of the wallet is recognised though the customer profile has the phone number in another format', async () => {
  await openApp({
    page: ['PaymentServiceUpgradePage'],
    as: ['customer', 'wallet'],
    given: ({ service: { people } }) => void (people.all[0]!.profile = { phone: '+95 9 420 012 345' }),
  });
  await see('Daily transfer amount');
});

const stored = {};
test.each([
  ['nobody', undefined, 'You need to log in as a customer'],
  ['somebody else', 1, 'Please log in as the owner of this wallet'],
])('if %s is signed in as customer, the page first asks for the login of the owner', async (_, other, said) => {
  const { service } = await openApp({
    page: ['PaymentServiceUpgradePage'],
    as: 'wallet',
    given: ({ service: { people } }) => {
      if (other) Object.assign(stored, people.storedSignIns(people.all[other]!, ['customer']));
    },
    stored,
  });
  await see(said);
  await press('Login');
  await type('Phone', '420012345');
  await type('Password', 'mingalar');
  await press('Login');
  await type('Please enter the 6-digit code', service.people.codeFor('09420012345')!);
  await press('Confirm');
  await press('OK');
  // signing in as another person closes all pages
  if (other) await act(async () => void pushPage('PaymentServiceUpgradePage'));
  await see('Daily transfer amount');
});
