import * as SecureStore from 'expo-secure-store';

export const readSecret = (key: string) => SecureStore.getItemAsync(key);
export const writeSecret = (key: string, value: string | undefined) =>
  value === undefined ? SecureStore.deleteItemAsync(key) : SecureStore.setItemAsync(key, value);
