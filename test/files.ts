import type { Directory } from 'expo-file-system';

type Files = typeof import('expo-file-system');

/** The folder that the user chooses in the phone's folder picker. */
export const DOCUMENTS = 'content://com.android.externalstorage.documents/tree/primary%3ADocuments';

const isOwners = ({ uri }: { uri: string }) => uri.startsWith('content://');

/** Makes the file system of the tests behave as on Android: it refuses the same calls, and has a folder picker. */
export function asOnAndroid(files: Files): Files {
  const { File, Directory } = files;
  const { create: createFolder, createFile } = Directory.prototype;
  const { create, writeSync } = File.prototype;

  File.prototype.validatePath = function () {
    if (/[[\]|]/.test(this.uri)) throw new Error(`Illegal character in path: ${this.uri}`);
  };
  File.prototype.create = function (options) {
    if (isOwners(this)) throw new Error('File.create does not work with content:// addresses');
    create.call(this, options);
  };
  File.prototype.writeSync = function (...content) {
    if (!this.exists) this.create();
    writeSync.apply(this, content);
  };
  Directory.prototype.create = function (options) {
    if (isOwners(this)) throw new Error('Directory.create does not work with content:// addresses');
    createFolder.call(this, options);
  };
  Directory.prototype.createFile = function (name, type) {
    if (!isOwners(this)) return createFile.call(this, name, type);
    const taken = this.list().map((entry) => entry.name);
    let free = name;
    for (let number = 1; taken.includes(free); number += 1) free = name.replace(/(\.[^.]*)?$/, ` (${number})$1`);
    return createFile.call(this, encodeURIComponent(free), type);
  };
  Directory.pickDirectoryAsync = jest.fn(async () => {
    const folder: Directory = new Directory(DOCUMENTS);
    createFolder.call(folder, { idempotent: true, intermediates: true });
    return folder;
  });
  return files;
}
