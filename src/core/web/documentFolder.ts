import type { File } from 'expo-file-system';

export type Saved = {
  /** The folder, as the phone's own files app names it; nothing where that cannot be known. */
  place?: string;
};

/** Saves a document under this name. Nothing when its reader thinks better of it. */
export type SaveCopy = (name: string, fetchCopy: () => Promise<File>) => Promise<Saved | undefined>;

/** An iPhone offers its folders where a document is shared. */
export const saveCopy: SaveCopy | undefined = undefined;
