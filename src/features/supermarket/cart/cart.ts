import { create } from 'zustand';

import { addLine } from './cartFile';

/** The file of the cart. Each line is one item in JSON. */
const CART_FILE = 'addtocard.db';

type Item = Record<string, unknown>;

type Cart = {
  /** For a page that shows the cart. There is none yet. */
  items: Item[];
  /** Stores an item on this phone. The promise rejects if it cannot be written. */
  add: (item: Item) => Promise<void>;
};

/** The shopping cart. It creates no file until something is added. */
export const useCart = create<Cart>(() => ({
  items: [],
  add: async (item) => addLine(CART_FILE, JSON.stringify(item)),
}));
