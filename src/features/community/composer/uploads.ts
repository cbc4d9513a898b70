import { create } from 'zustand';

type Uploads = {
  /** How much of the post on its way has been sent, from 0 to 1; nothing when none is. */
  progress?: number;
  /** How many new posts have got there since the app began. */
  done: number;
};

/** Stands alone, so that home can show it without loading anything else of the community. */
export const useUploads = create<Uploads>(() => ({ done: 0 }));
