import { act, renderHook } from '@testing-library/react-native';
import * as Network from 'expo-network';

import { passTime, startService } from '../../../test/app';
import { customer } from '../api/client';
import { path } from '../api/path';
import { anything } from '../api/record';
import { isOnline, useOnline, watchConnection } from './online';

test.each([
  ['online if its service answers after six seconds', { delay: 6_000 }, 10, true],
  ['offline if its service never answers', { never: true }, 40, false],
])('the app is %s', async (_, oddity, seconds, online) => {
  startService().answer('HEAD *', oddity);
  const { result } = renderHook(useOnline);
  watchConnection();
  await passTime(seconds);
  expect(result.current).toBe(online);
});

test('any answer to an ordinary request proves the connection', async () => {
  const service = startService();
  service.answer('HEAD *', { offline: true });
  service.answer('city', { status: 500 });
  const { result } = renderHook(useOnline);
  watchConnection();
  await passTime(1);
  expect(result.current).toBe(false);
  await act(async () => void (await customer.get(path`city`, anything)));
  expect(result.current).toBe(true);
});

test('the app notices that the connection is back, though its last check still waits for an answer', async () => {
  const service = startService();
  service.answer('HEAD *', { never: true, times: 1 });
  service.answer('HEAD *', { offline: true, times: 1 });
  watchConnection();
  await passTime(1);
  expect(isOnline()).toBe(false);
  await passTime(20);
  expect(isOnline()).toBe(true);
});

test('a load that got no answer since the connection had ended is sent again when it is back', async () => {
  const service = startService();
  const reconnect = service.answer('*', { offline: true });
  expect(await customer.get(path`city`, anything)).toMatchObject({ error: 'no_internet' });
  await passTime(1);
  expect(isOnline()).toBe(false);
  reconnect();
  service.answer('city', { never: true, times: 1 });
  const answer = customer.get(path`city`, anything);
  await passTime(30);
  expect(await answer).toMatchObject({ state: 'data' });
});

test('the app checks the connection when the network changes, not when only its signal does', async () => {
  startService();
  const asked = jest.spyOn(global, 'fetch');
  const followed = jest.spyOn(Network, 'addNetworkStateListener');
  watchConnection();
  const [[tell]] = followed.mock.calls as [[Parameters<typeof Network.addNetworkStateListener>[0]]];
  const signal = async (type: 'WIFI' | 'CELLULAR') => {
    tell({ type: Network.NetworkStateType[type], isConnected: true, isInternetReachable: true });
    await passTime(1);
  };
  await signal('WIFI');
  asked.mockClear();
  for (let change = 0; change < 5; change += 1) await signal('WIFI');
  expect(asked).not.toHaveBeenCalled();
  await signal('CELLULAR');
  expect(asked).toHaveBeenCalledTimes(1);
});
