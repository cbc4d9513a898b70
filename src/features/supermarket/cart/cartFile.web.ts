/** A browser keeps the same lines in its own store. */
const CART_FILE = 'addtocard.db';

export const addLine = (line: string) =>
  localStorage.setItem(CART_FILE, `${localStorage.getItem(CART_FILE) ?? ''}${line}\n`);
