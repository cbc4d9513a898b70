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

test('tokens are in the secure store; other preferences are enciphered in the ordinary one, except for the theme', async () => {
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

test('entries that are cleared, unreadable, or "null" as in earlier versions count as missing', async () => {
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
  ['at the first attempt is read at the second', 1, 'Bearer customer'],
  ['at all is missing, but nothing else is', 2, undefined],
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

test('an enciphered text can be deciphered, also in Myanmar; any other text gives nothing', () => {
  const text = '{"name":"ဦးအောင်","amount":"5,000"}';
  expect(decryptQrPayload(encryptQrPayload(text))).toBe(text);
  expect(decryptQrPayload('https://example.com')).toBeUndefined();
});
