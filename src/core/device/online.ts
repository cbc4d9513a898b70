import * as Network from 'expo-network';
import { AppState } from 'react-native';
import { create } from 'zustand';

import { settings } from '../settings';
import { timeLimit, PATIENCE } from '../timeLimit';

/** Whether the service can be reached. Until the first answer the app counts as online. */
const useConnection = create<{ online: boolean }>(() => ({ online: true }));

export const useOnline = () => useConnection((state) => state.online);
export const isOnline = () => useConnection.getState().online;

/** Milliseconds between two tries. */
const AGAIN_AFTER = 10_000;
let again: ReturnType<typeof setTimeout> | undefined;
let latest: ReturnType<typeof timeLimit> | undefined;

/** Asks the service itself: a network without internet behind it does not count. Any answer will do. */
async function checkConnection() {
  clearTimeout(again);
  const limit = timeLimit(PATIENCE);
  latest = limit;
  const online = await fetch(settings.serviceUrl, { method: 'HEAD', mode: 'no-cors', signal: limit.signal }).then(
    () => true,
    () => false,
  );
  limit.end();
  // the network may have changed since, or another request been answered
  if (limit !== latest) return;
  useConnection.setState({ online });
  if (!online && AppState.currentState === 'active') again = setTimeout(checkConnection, AGAIN_AFTER);
}

/** Called with every answer of the service: whatever it says, the connection is there. */
export function connectionProved() {
  clearTimeout(again);
  latest = undefined;
  if (!isOnline()) useConnection.setState({ online: true });
}

/** Follows the phone's network for as long as the app runs. */
export function watchConnection() {
  void checkConnection();
  Network.addNetworkStateListener(({ isConnected }) => {
    if (isConnected === false) useConnection.setState({ online: false });
    else void checkConnection();
  });
  AppState.addEventListener('change', (state) => {
    if (state === 'active' && !isOnline()) void checkConnection();
  });
}
