import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

import { secrets } from '../../../test/phone';
import { decryptQrPayload, encryptQrPayload } from './cipher';
import { loadPreferences, readSecurePref, readThemePref, writeSecurePref, writeThemePref } from './preferences';

const stored = async () => JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));

beforeEach(async () => {
  secrets.clear();
  await AsyncStorage.clear();
  await loadPreferences();
});

test('tokens lie in the secure store, the rest enciphered beside the theme', async () => {
  writeSecurePref('token', 'Bearer secret');
  writeSecurePref('email', 'aung@example.com');
  writeThemePref('dark');
  expect([...secrets]).toEqual([['token', 'Bearer secret']]);
  const plain = await stored();
  expect(plain).toContain('["theme","dark"]');
  for (const readable of ['secret', 'email', 'aung']) expect(plain).not.toContain(readable);

  await loadPreferences();
  expect([readSecurePref('token'), readSecurePref('email'), readThemePref()]).toEqual([
    'Bearer secret',
    'aung@example.com',
    'dark',
  ]);
});

test('a cleared entry, the word "null" of earlier versions and an unreadable one count as nothing', async () => {
  writeSecurePref('profile', '{}');
  writeSecurePref('profile', undefined);
  secrets.set('agent_token', 'null');
  await AsyncStorage.setItem(encryptQrPayload('version'), 'damaged');
  await loadPreferences();
  expect([readSecurePref('profile'), readSecurePref('agent_token'), readSecurePref('version')]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test.each([
  ['for a moment is there', 1, 'Bearer customer'],
  ['is missing alone', 2, undefined],
])('a token that the phone cannot read %s', async (_, failures, token) => {
  jest.spyOn(console, 'warn').mockImplementation();
  writeSecurePref('token', 'Bearer customer');
  writeSecurePref('agent_token', 'agent');
  writeSecurePref('langauge', 'zh');
  let left = failures;
  jest.spyOn(SecureStore, 'getItemAsync').mockImplementation(async (key) => {
    if (key === 'token' && (left -= 1) >= 0) throw new Error('No key');
    return secrets.get(key) ?? null;
  });
  await loadPreferences();
  expect([readSecurePref('token'), readSecurePref('agent_token'), readSecurePref('langauge')]).toEqual([
    token,
    'agent',
    'zh',
  ]);
});

test('a new installation does not take over the tokens of a deleted one', async () => {
  secrets.set('token', 'Bearer old');
  await loadPreferences();
  expect([readSecurePref('token'), secrets.size]).toEqual([undefined, 0]);
});

test('an enciphered text opens again, also in Myanmar; another one does not', () => {
  const text = '{"name":"ဦးအောင်","amount":"5,000"}';
  expect(decryptQrPayload(encryptQrPayload(text))).toBe(text);
  expect(decryptQrPayload('https://example.com')).toBeUndefined();
});
