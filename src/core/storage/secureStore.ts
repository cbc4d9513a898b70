import * as SecureStore from 'expo-secure-store';

const read = (key: string) => SecureStore.getItemAsync(key);
/** Reads twice if need be: Android's key store may fail for a moment, and that must not sign anybody out. */
export const readSecret = (key: string) => read(key).catch(() => read(key));
export const writeSecret = (key: string, value: string | undefined) =>
  value === undefined ? SecureStore.deleteItemAsync(key) : SecureStore.setItemAsync(key, value);
