import { DeviceEventEmitter } from 'react-native';

// Uses React Native's own XMLHttpRequest, with the events that an Android phone sends to it.

const mockSend = jest.fn();
jest.mock('react-native/Libraries/Network/NativeNetworkingAndroid', () => ({
  __esModule: true,
  default: {
    sendRequest: (...asked: unknown[]) => mockSend(...asked),
    abortRequest: () => undefined,
    addListener: () => undefined,
    removeListeners: () => undefined,
  },
}));
global.XMLHttpRequest = jest.requireActual<{ default: typeof XMLHttpRequest }>(
  'react-native/Libraries/Network/XMLHttpRequest',
).default;
// loaded only now, since axios looks for XMLHttpRequest when it is loaded
const { customer } = jest.requireActual<typeof import('./client')>('./client');
const { path } = jest.requireActual<typeof import('./path')>('./path');

const half = ['didSendNetworkData', 5, 10] as const;
const whole = ['didSendNetworkData', 10, 10] as const;

test.each([
  ['that finds no connection', [], ['No route to host', false], 'no_internet', false],
  ['that breaks off while it is sent', [half], ['Connection reset', false], 'no_internet', false],
  ['that breaks off before its answer', [half, whole], ['Connection reset', false], 'no_internet', true],
  ["that reaches the phone's own time limit", [], ['The request timed out.', true], 'connection_timeout', true],
])('a submit %s', async (_, events, end, error, outcomeUnknown) => {
  const outcome = customer.post(path`store`, { amount: 5 });
  await new Promise(setImmediate);
  const [method, url, request, , body] = mockSend.mock.lastCall as [string, string, number, unknown, object];
  expect([method, url, body]).toEqual([
    'POST',
    expect.stringMatching(/\/api\/v1\/store$/),
    expect.objectContaining({ string: 'amount=5' }),
  ]);
  const withCookies = mockSend.mock.lastCall!.at(-1) as boolean;
  expect(withCookies).toBe(false);
  for (const [event, ...sent] of events) DeviceEventEmitter.emit(event, [request, ...sent]);
  DeviceEventEmitter.emit('didCompleteNetworkResponse', [request, ...end]);
  expect(await outcome).toMatchObject({ error, outcomeUnknown });
});
