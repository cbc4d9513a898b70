import { held, passTime, startService, waitFor } from '../../../test/app';
import { writeSecurePref } from '../storage/preferences';
import { customer, wallet } from './client';
import { http } from './http';
import { path } from './path';
import { answer, anything, id, integer, listOf, PlainAnswer, record, text } from './record';

const Shop = answer(record({ name: text, points: integer }));

test.each([
  ['no sign-in', { status: 401 }, 'no_login'],
  ['nothing there', { status: 404 }, 'not_found'],
  ['asked the wrong way', { status: 405 }, 'not_supported'],
  ['too slow for the service', { status: 408 }, 'too_many_request'],
  ['asked too often', { status: 429 }, 'too_many_request'],
  ['a fault of the service', { status: 500 }, 'server_error'],
  ['a status nobody knows', { status: 418 }, 'unknown_err'],
  ['no connection', { offline: true }, 'no_internet'],
  ['a text that is no JSON', { body: '<h1>Sorry</h1>' }, 'unknown_err'],
  ['neither success nor refusal', { body: { result: 2, data: { name: 'Baho Road' } } }, 'unknown_err'],
  ['no result at all', { body: { data: { name: 'Baho Road' } } }, 'unknown_err'],
  ['an empty list in the place of a record', { body: { result: 1, data: [] } }, 'not_found'],
  ['nothing in the place of a record', { body: { result: 1, data: null } }, 'not_found'],
  ['a record without fields', { body: { result: 1, data: {} } }, 'not_found'],
  ['a field of the wrong kind', { body: { result: 1, data: { name: 'Baho Road', points: 'many' } } }, 'unknown_err'],
])('%s', async (_, oddity, error) => {
  jest.spyOn(console, 'warn').mockImplementation();
  startService().answer('GET shop/5', oddity);
  expect(await customer.get(path`shop/${5}`, Shop)).toMatchObject({ state: 'error', error, outcomeUnknown: false });
});

test('the report of an answer that does not fit its record names the call, the field and the kind, but no personal data', async () => {
  const reported = jest.spyOn(console, 'warn').mockImplementation();
  startService().answer('person/*', {
    body: { result: 1, data: { name: '09420012345', friends: [{ id: ['secret'] }] } },
  });
  const Person = answer(record({ name: text, friends: listOf(record({ id })) }));
  await customer.get(path`person/${'3f1c-77'}/friends?key=${'secret'}`, Person);
  expect(reported.mock.calls).toEqual([
    [
      "Error: The answer to customer's get person/…/friends does not fit: data.friends.0.id: (string | number) expected, list came",
    ],
  ]);
});

test('a success is read, and a refusal says what to do first', async () => {
  const service = startService();
  service.answer('shop/5', { body: { result: '1', data: { name: 'Baho Road', unknown: true } } });
  expect(await customer.get(path`shop/${5}`, Shop)).toMatchObject({
    state: 'data',
    data: { data: { name: 'Baho Road' } },
  });
  service.answer('shop/5', { body: { result: 0, message: 'Please log in', target: 'customer_login' } });
  expect(await customer.get(path`shop/${5}`, Shop)).toMatchObject({
    error: 'no_login',
    message: 'Please log in',
  });
  service.answer('shop/5', { body: { result: 0, message: 'Please fill in your profile', target: 'profile' } });
  expect(await customer.get(path`shop/${5}`, Shop)).toMatchObject({
    state: 'refused',
    message: 'Please fill in your profile',
    target: 'profile',
  });
});

test('the messages about refused fields are found by the names of the fields', async () => {
  startService().answer('POST register', {
    status: 422,
    body: { errors: { phone: ['Taken', 'Too short'], name: 'Missing' } },
  });
  expect(await customer.post(path`register`, { phone: '09' })).toMatchObject({
    error: 'validate_err',
    fields: { phone: ['Taken', 'Too short'], name: ['Missing'] },
  });
});

test('each sender sends its own tokens, and a guest sends "null"', async () => {
  const service = startService();
  await customer.get(path`city`, PlainAnswer);
  expect(service.last('city').headers).toMatchObject({
    authorization: 'null',
    'guard-token': 'null',
    language: 'en',
    'version-android': '2.1.2',
    'operating-system': 'android',
  });
  writeSecurePref('token', 'Bearer mine');
  writeSecurePref('customer_access_token', 'Bearer wallet');
  writeSecurePref('gift_token', 'guard');
  writeSecurePref('langauge', 'mm');
  await wallet.get(path`city`, PlainAnswer);
  expect(service.last('city').headers).toMatchObject({
    authorization: 'Bearer wallet',
    'guard-token': 'guard',
    language: 'mm_zg',
  });
});

test.each(['', '.', '..', '../logout', 'a/b', 'a\\b', 'a\nb', 'a\ud83d'])(
  'an id that would change the path, or that cannot be encoded, is never sent: %j',
  async (id) => {
    const service = startService();
    expect(await customer.get(path`shop/${id}/prices`, Shop)).toMatchObject({ error: 'not_found' });
    expect(service.received()).toEqual([]);
  },
);

test('a search for half an emoji sends nothing, one for a whole emoji does', async () => {
  const service = startService();
  expect(await customer.get(path`shop?q=${'\ud83d'}`, Shop)).toMatchObject({ error: 'not_found' });
  expect(await customer.get(path`shop`, Shop, { q: '\ude00' })).toMatchObject({ error: 'not_found' });
  expect(service.received()).toEqual([]);
  await customer.get(path`shop`, Shop, { q: '\ud83d\ude00' });
  expect(service.last('shop').query).toEqual({ q: '😀' });
});

test('a form sends only fields that have a value, and is sent as multipart if it has a file', async () => {
  const service = startService();
  await customer.post(path`store`, { amount: 5, remark: undefined, name: 'ဦးအောင်' });
  expect(service.last('store')).toMatchObject({
    fields: { amount: '5', name: 'ဦးအောင်' },
    headers: { 'content-type': expect.stringContaining('urlencoded') },
  });

  const photo = { uri: 'file:///photo.jpg', name: 'photo.jpg', type: 'image/jpeg' };
  const progress: number[] = [];
  await customer.post(
    path`store`,
    { 'photos[]': [photo, photo], 'videos[]': ['a'], remark: 'Two' },
    { onProgress: (part) => progress.push(part) },
  );
  expect(service.last('store')).toMatchObject({
    fields: { remark: 'Two' },
    lists: { 'videos[]': ['a'] },
    files: { 'photos[]': [{ name: 'photo.jpg', type: 'image/jpeg' }, { name: 'photo.jpg' }] },
    headers: { 'content-type': expect.stringContaining('multipart') },
  });
  expect(progress.at(-1)).toBe(1);
});

test.each([
  ['a load', () => customer.get(path`slow`, Shop), 30, false],
  ['a submit', () => customer.post(path`slow`, {}), 60, true],
])('%s whose answer never comes ends at its time limit', async (_, ask, seconds, outcomeUnknown) => {
  startService().answer('slow', { never: true });
  const ended = jest.fn();
  const outcome = ask().then((result) => {
    ended();
    return result;
  });
  await passTime(seconds - 0.001);
  expect(ended).not.toHaveBeenCalled();
  await passTime(0.001);
  expect(await outcome).toMatchObject({ error: 'connection_timeout', outcomeUnknown });
});

test('a long answer may take minutes on a slow network, as long as parts of it arrive', async () => {
  startService();
  http.defaults.adapter = async (config) => {
    for (let loaded = 1; loaded < 6; loaded += 1) {
      await new Promise((resolve) => setTimeout(resolve, 20_000));
      config.onDownloadProgress?.({ loaded, bytes: 1, lengthComputable: false });
    }
    return { status: 200, statusText: '', headers: {}, config, data: { result: 1 } };
  };
  const outcome = customer.get(path`slow`, anything);
  await passTime(100);
  expect(await outcome).toMatchObject({ state: 'data' });
});

test('a submit is not aborted if its answer has come while the phone had paused the app', async () => {
  const service = startService();
  const { until, release } = held();
  service.answer('store', { until, body: { result: 1 } });
  const outcome = customer.post(path`store`, {});
  await waitFor(() => service.last('store'));
  jest.setSystemTime(Date.now() + 10 * 60_000);
  await passTime();
  await release();
  expect(await outcome).toMatchObject({ state: 'data' });
});

test.each([
  ['lost its answer', { lost: true }, 'no_internet', true],
  ['met a fault of the service', { status: 500 }, 'server_error', true],
  ['was answered with no JSON', { body: '<h1>Bad gateway</h1>' }, 'unknown_err', true],
  ['was answered neither with success nor with a refusal', { body: { result: 2 } }, 'unknown_err', true],
  ['was asked too often', { status: 429 }, 'too_many_request', false],
  ['could not be sent', { offline: true }, 'no_internet', false],
])('a submit that %s', async (_, oddity, error, outcomeUnknown) => {
  jest.spyOn(console, 'warn').mockImplementation();
  startService().answer('store', oddity);
  expect(await customer.post(path`store`, {})).toMatchObject({ error, outcomeUnknown });
});

test('a 401 for an earlier sign-in opens no login: a load is sent again with the new token, a submit is not', async () => {
  const service = startService();
  service.answer('shop/*', { body: { result: 1, data: { name: 'Baho Road' } } });
  const { until, release } = held();
  service.answer('shop/*', { status: 401, until, times: 2 });
  writeSecurePref('token', 'Bearer old');
  const outcomes = [customer.get(path`shop/${5}`, Shop), customer.post(path`shop/store`, { name: 'Strand Road' })];
  writeSecurePref('token', 'Bearer new');
  await release();
  expect(await Promise.all(outcomes)).toMatchObject([
    { data: { data: { name: 'Baho Road' } } },
    { error: 'unknown_err' },
  ]);
  expect(service.received('shop/store')).toHaveLength(1);
});

test('answers in Zawgyi are shown in Unicode', async () => {
  const service = startService();
  const [person] = service.people.all;
  for (const [key, value] of Object.entries({ ...service.people.storedSignIns(person!, ['customer']), langauge: 'mm' }))
    writeSecurePref(key as 'token', value);
  const { request } = service;
  const sent = await (await request('/api/v1/home-slider', { headers: { language: 'mm_zg' } })).text();
  expect(sent).not.toContain('အိမ်အရောက်');
  expect(await customer.get(path`home-slider`, answer(listOf(record({ title: text }))))).toMatchObject({
    data: { data: expect.arrayContaining([{ title: 'အိမ်အရောက် ဒီဇယ်' }]) as unknown },
  });
  // alone, the first two names could be Unicode as well: the whole answer decides
  expect(await customer.get(path`general-information-book`, answer(listOf(record({ name: text }))))).toMatchObject({
    data: { data: [{ name: 'စာအုပ်များ' }, { name: 'ဥပဒေများ' }, { name: 'စီရင်ထုံးများ' }] },
  });
  // customers may have typed Unicode
  const names = ['ျမန္မာ', 'မန္တလေးသို့ ရောက်ပြီ', 'ဖြူဖြူ'];
  service.answer('people', { body: JSON.stringify({ result: 1, data: names.map((name) => ({ name })) }) });
  expect(await customer.get(path`people`, answer(listOf(record({ name: text }))))).toMatchObject({
    data: { data: [{ name: 'မြန်မာ' }, { name: names[1] }, { name: names[2] }] },
  });
  const newcomer = { name: '', phone: '09770001122', password: 'secret1', term_conditions: 1 };
  expect(await customer.post(path`register`, newcomer)).toMatchObject({
    fields: { name: ['ဤအကွက်ကို ဖြည့်ပါ။'] },
  });
});

test('a request that was aborted before it began is not sent', async () => {
  const service = startService();
  const outcome = await customer.post(path`shop/store`, { name: 'Baho Road' }, { signal: AbortSignal.abort() });
  expect(outcome).toMatchObject({ state: 'error', outcomeUnknown: false });
  expect(service.received()).toEqual([]);
});
