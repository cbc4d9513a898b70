// A browser has no secure store. The app runs there only in development and in tests.
const name = (key: string) => `secret.${key}`;

export const readSecret = async (key: string) => localStorage.getItem(name(key));
export async function writeSecret(key: string, value: string | undefined) {
  if (value === undefined) localStorage.removeItem(name(key));
  else localStorage.setItem(name(key), value);
}
