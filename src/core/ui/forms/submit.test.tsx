import { act } from '@testing-library/react-native';

import { pages } from '@/shell/pages';
import { goBack, miss, openApp, press, see, type, waitFor } from '../../../../test/app';
import { customer } from '../../api/client';
import { path } from '../../api/path';
import { goHome, pushPage } from '../../navigation/navigation';
import { page } from '../../navigation/pages';
import { FormField } from './FormField';
import { confirm, showBusyDialog } from '../dialogs/messageDialog';
import { showDialog } from '../dialogs/overlay';
import { RequestButton } from './RequestButton';
import { showColoredSnackBar } from '../dialogs/snackBar';
import { useFields } from './useFields';

const looked = jest.fn();
const led = jest.fn();
beforeEach(() => [looked, led].forEach((mock) => mock.mockReset()));

function Transfer() {
  const form = useFields({ amount: '' });
  return (
    <>
      <FormField label="Amount" {...form.field('amount')} />
      <RequestButton
        label="Send"
        send={() => (form.values.amount ? customer.post(path`store`, form.values) : undefined)}
        onSuccess={({ message }) => {
          led();
          showColoredSnackBar(message);
        }}
        {...form.refusals}
        whereToLook={looked}
      />
    </>
  );
}
Object.assign(pages, {
  HomePage: page(async () => ({ default: Transfer })),
  LikePage: page(async () => ({
    default: () => <RequestButton label="Like" send={() => customer.post(path`like`, {})} onSuccess={led} />,
  })),
});

const stored = { body: { result: 1, message: 'It is stored' } };

test('a press counts once until its answer is there, and an empty form sends nothing', async () => {
  const { service } = await openApp();
  await press('Send');
  let answer = () => undefined as void;
  service.answer('store', {
    ...stored,
    until: new Promise<void>((resolve) => {
      answer = resolve;
    }),
  });
  await type('Amount', '500');
  await press('Send');
  await press('Send');
  await see('Loading');
  await goBack();
  await see('Loading');
  await act(async () => answer());
  await see('It is stored');
  await miss('Loading');
  expect(service.received('store')).toHaveLength(1);
});

test('a submit whose answer is lost leads to where it can be seen, and is sent again only when the user wants that', async () => {
  const { service } = await openApp();
  await type('Amount', '500');
  service.answer('store', { lost: true, times: 1 });
  await press('Send');
  await press('Take a look');
  expect(looked).toHaveBeenCalledTimes(1);

  service.answer('store', stored);
  await press('Send');
  await see('This may have been stored already. Send it again?');
  await press('Cancel');
  expect(service.received('store')).toHaveLength(1);
  await press('Send');
  await press('Send again');
  await see('It is stored');
  // that one was answered: the next is a new one
  await press('Send');
  await waitFor(() => expect(service.received('store')).toHaveLength(3));
});

test('a fault of the app after a submit frees the page, and the next press asks first', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { service } = await openApp();
  service.answer('store', stored);
  led.mockImplementationOnce(() => {
    throw new Error('This cannot be shown');
  });
  await type('Amount', '500');
  await press('Send');
  await see('Unknown Error');
  await press('Send');
  await press('Send again');
  await see('It is stored');
});

test('whoever leaves a page is not led anywhere by its late answer', async () => {
  const { service } = await openApp();
  let answer = () => undefined as void;
  service.answer('like', {
    ...stored,
    until: new Promise<void>((resolve) => {
      answer = resolve;
    }),
  });
  await act(async () => void pushPage('LikePage' as never));
  await press('Like');
  await goBack();
  await miss('Like');
  await act(async () => answer());
  await waitFor(() => expect(service.received('like')).toHaveLength(1));
  expect(led).not.toHaveBeenCalled();
});

test.each([
  ['the field that it is about', { status: 422, body: { errors: { amount: ['Too much'] } } }, 'Too much'],
  ['a notice, when no field shows it', { status: 422, body: { errors: { remark: ['Too long'] } } }, 'Too long'],
  ['a notice, when nothing could be sent', { offline: true }, 'No Internet connection! '],
  [
    "a notice with the service's words",
    { body: { result: 0, message: 'Your balance is too low' } },
    'Your balance is too low',
  ],
  ['a button that leads on', { body: { result: 0, message: 'Complete your profile', target: 'profile' } }, 'Profile'],
  [
    'the way to a new sign-in',
    { body: { result: 0, message: 'Please log in again', target: 'customer_login' } },
    'Please log in again',
  ],
])('a refusal is told by %s', async (_, oddity, told) => {
  const { service } = await openApp();
  service.answer('store', oddity);
  await type('Amount', '500');
  await press('Send');
  await see(told);
  expect(looked).not.toHaveBeenCalled();
});

test('a dialog closes only itself', async () => {
  await openApp();
  let answer: Promise<boolean> = Promise.resolve(false);
  let closeBusy = () => undefined as void;
  await act(async () => {
    closeBusy = showBusyDialog().close;
  });
  await act(async () => {
    answer = confirm('Shall it go on?');
  });
  await act(async () => {
    closeBusy();
    closeBusy();
  });
  await miss('Loading');
  await press('OK');
  expect(await answer).toBe(true);
  await act(async () => {
    answer = confirm('And now?');
  });
  await goBack();
  expect(await answer).toBe(false);
  await miss('And now?');
});

test('a dialog goes when another page opens; one that must be answered goes with its own page', async () => {
  await openApp();
  await act(async () => void pushPage('LikePage' as never));
  let answer: Promise<unknown> = Promise.resolve();
  await act(async () => {
    answer = confirm('Shall it go on?');
  });
  await act(async () => {
    showBusyDialog();
  });
  await act(async () => void pushPage('ComingSoonPage'));
  expect(await answer).toBe(false);
  await see('Loading');
  await act(async () => goHome());
  await miss('Loading');
});

test('a dialog that cannot be drawn leaves the page usable', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  await openApp();
  await act(
    async () =>
      void showDialog(() => {
        throw new Error('This cannot be drawn');
      }),
  );
  await see('Something went wrong');
  await press('Send');
  await miss('Something went wrong');
});
