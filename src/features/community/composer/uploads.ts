import { create } from 'zustand';

type Uploads = {
  /** How much of the post on its way has been sent, from 0 to 1; nothing when none is. */
  progress?: number;
  /** How many posts have got there since the app began: lists of posts ask again when it goes up. */
  done: number;
};

/** Stands alone, so that home can show it without loading anything else of the community. */
export const useUploads = create<Uploads>(() => ({ done: 0 }));
