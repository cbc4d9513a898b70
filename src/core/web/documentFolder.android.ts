import { Directory, type File } from 'expo-file-system';

import { readSecurePref, writeSecurePref } from '../storage/preferences';
import type { SaveCopy } from './documentFolder';

const STORAGE = 'content://com.android.externalstorage.documents';
/** The folder picker opens here: Android does not let an app use the "Download" folder itself. */
const DOCUMENTS = `${STORAGE}/document/primary%3ADocuments`;

/** Such as "Documents/Papers". Only the addresses of folders in the phone's own storage contain names. */
const placeOf = ({ uri }: Directory) =>
  uri.startsWith(STORAGE) ? /:([^:/][^:]*?)\/?$/.exec(decodeURIComponent(uri))?.[1] : undefined;

/** The folder that the phone's owner has chosen. The picker opens again if it is deleted or the app has lost access. */
async function ownersFolder(): Promise<Directory | undefined> {
  const known = readSecurePref('document_folder');
  const before = known === undefined ? undefined : new Directory(known);
  if (before?.exists) return before;
  // a release build cannot tell cancelling from other errors, and others are unlikely here
  const folder = await Directory.pickDirectoryAsync(DOCUMENTS).catch(() => undefined);
  if (folder) writeSecurePref('document_folder', folder.uri);
  return folder;
}

export const saveCopy: SaveCopy = async (name, fetchCopy) => {
  const folder = await ownersFolder();
  if (!folder) return undefined;
  const content = await (await fetchCopy()).bytes();
  let file: File | undefined;
  try {
    // if the name is taken, Android adds a number
    file = folder.createFile(name, 'application/pdf');
    await file.write(content);
    return { place: placeOf(folder) };
  } catch (error) {
    // the folder may be full or read-only: the next download asks for another one
    writeSecurePref('document_folder', undefined);
    if (file?.exists) file.delete();
    throw error;
  }
};
