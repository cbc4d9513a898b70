import { create } from 'zustand';

import { addLine } from './cartFile';

/** Where it lies: each item on a line of its own, in JSON. */
const CART_FILE = 'addtocard.db';

type Item = Record<string, unknown>;

type Cart = {
  /** What a page would show; none does yet. */
  items: Item[];
  /** Keeps an item on this phone. It ends when the item is written, and fails when it cannot be. */
  add: (item: Item) => Promise<void>;
};

/** The shopping cart. It touches nothing of the phone until something is added. */
export const useCart = create<Cart>(() => ({
  items: [],
  add: async (item) => addLine(CART_FILE, JSON.stringify(item)),
}));
