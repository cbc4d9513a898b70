import { act, fireEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { pages } from '@/shell/pages';
import { goBack, miss, openApp, openPages, press, screen, see } from '../../../test/app';
import { closePage, pageOnTop, pushPage, pushPageAbove, replacePage, replaceWay, resetToPage } from './navigation';
import { page, type Close } from './pages';
import { useGoBack } from './usePageKey';

let broken = false;

function Choose({ kind, close }: { kind: string; close: Close<string> }) {
  const [chosen, setChosen] = useState('');
  const goBack = useGoBack();
  if (broken) throw new Error('This page cannot be drawn');
  return (
    <>
      <Text>{`Choose ${kind}${chosen}`}</Text>
      <Text onPress={() => close('Bago')}>Bago</Text>
      <Text onPress={goBack}>Back</Text>
      <Text
        onPress={() => {
          void open('ChoosePage', { kind: 'street' }).then((street) => setChosen(`: ${String(street)}`));
        }}
      >
        Street
      </Text>
    </>
  );
}

Object.assign(pages, {
  HomePage: page(async () => ({ default: () => <Text>Home</Text> })),
  ChoosePage: page(async () => ({ default: Choose })),
});

// these pages are not in the app's own table, so the compiler does not know them
const untyped = (open: unknown) => open as (name: string, parameters?: object) => Promise<unknown>;
const open = untyped(pushPage);
const openCity = async (how = open) => {
  let answer: Promise<unknown> = Promise.resolve();
  await act(async () => {
    answer = how('ChoosePage', { kind: 'city' });
  });
  return { answer };
};

test('`pushPage` resolves with the answer of the page, and with nothing after back', async () => {
  await openApp();
  const first = await openCity();
  await press('Street');
  await see('Choose street');
  await press('Bago');
  await see('Choose city: Bago');
  await goBack();
  expect(await first.answer).toBeUndefined();
  await see('Home');
});

test('a second press while a page opens is ignored, a later one is not', async () => {
  await openApp();
  let answers: Promise<unknown>[] = [];
  await act(async () => {
    answers = [open('ChoosePage', { kind: 'city' }), open('ChoosePage', { kind: 'city' })];
  });
  await press('Bago');
  expect(await Promise.all(answers)).toEqual(['Bago', 'Bago']);
  await see('Home');
  await openCity();
  await see('Choose city');
});

test('two pages of one kind open at once if their parameters differ, and a page that has just closed opens again', async () => {
  await openApp();
  await act(async () => {
    void open('ChoosePage', { kind: 'city' });
    void open('ChoosePage', { kind: 'street' });
  });
  expect(openPages()).toMatchObject([{}, { parameters: { kind: 'city' } }, { parameters: { kind: 'street' } }]);
  await act(async () => {
    closePage(pageOnTop()!);
    void open('ChoosePage', { kind: 'house' });
    closePage(pageOnTop()!);
    void open('ChoosePage', { kind: 'house' });
  });
  await see('Choose house');
});

test('two presses on "back" that a slow phone reports at once close only one page', async () => {
  await openApp();
  await openCity();
  await press('Street');
  const back = screen.getByText('Back');
  await act(async () => {
    fireEvent.press(back);
    fireEvent.press(back);
  });
  await see(/^Choose city/);
});

test('home stays below a page that replaces all others', async () => {
  await openApp();
  const first = await openCity();
  await openCity(untyped(resetToPage));
  expect(await first.answer).toBeUndefined();
  await goBack();
  await see('Home');
  await miss('Choose city');
});

test('a page can be replaced, or get another one above it, though a notification has opened on top meanwhile', async () => {
  await openApp();
  const kinds = () => openPages().map(({ parameters }) => parameters.kind);
  const waiting: Record<string, boolean> = {};
  const push = async (kind: string) => {
    await act(async () => void open('ChoosePage', { kind }).finally(() => (waiting[kind] = false)));
    waiting[kind] = true;
    return pageOnTop()!;
  };
  const replaceBy = (how: unknown, from: string, kind: string) =>
    act(async () => void (how as (...page: unknown[]) => unknown)(from, 'ChoosePage', { kind }));

  const city = await push('city');
  const street = await push('street');
  await push('notification');
  await replaceBy(replacePage, street, 'house');
  expect(kinds()).toEqual([undefined, 'city', 'house', 'notification']);
  await goBack();
  // the promise of the replaced page resolves when the page in its place closes
  expect(waiting).toEqual({ city: true, street: true, notification: false });
  await press('Bago');
  expect(waiting.street).toBe(false);

  const shop = await push('shop');
  await push('notification');
  await replaceBy(pushPageAbove, shop, 'form');
  expect(kinds()).toEqual([undefined, 'city', 'shop', 'form', 'notification']);
  await goBack();
  const form = pageOnTop()!;
  await push('notification');
  await replaceBy(replaceWay, form, 'order');
  expect(kinds()).toEqual([undefined, 'order', 'notification']);
  // if the page to be replaced has closed already, the new one opens on top
  await replaceBy(replacePage, city, 'login');
  expect(kinds()).toEqual([undefined, 'order', 'notification', 'login']);
});

test('a page closes only itself, not the page that has opened above it', async () => {
  await openApp();
  const below = await openCity();
  const [closeBelow] = [screen.getByText('Bago').props.onPress as () => void];
  await press('Street');
  await see('Choose street');
  await act(async () => closeBelow());
  expect(await below.answer).toBe('Bago');
  await see('Choose street');
  await goBack();
  await see('Home');
});

test('a page that fails to render offers to try again or go back', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  await openApp();
  broken = true;
  await openCity();
  await see('Try again');
  broken = false;
  await press('Try again');
  await see('Choose city');
  await press('Bago');
  await see('Home');
});
