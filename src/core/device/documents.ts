import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

import { timeLimit } from '../timeLimit';
import { documentKinds, documentName, mayDownload, numberedName, PATIENCE, type DocumentKind } from './documentRules';
import { reportError } from './reports';

export type { DocumentKind } from './documentRules';

/** Is told which part has come, from 0 to 1; not called while the whole size is not known. */
export type Progress = (fraction: number) => void;

const PDF = { mimeType: 'application/pdf', UTI: 'com.adobe.pdf' };
const copies = () => new Directory(Paths.cache, 'documents');
const digest = (text: string) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text);

/** Puts a document in its place once it is whole; a download that breaks off leaves nothing. */
async function download(address: string, target: File, onProgress?: Progress, signal?: AbortSignal) {
  const part = new File(Paths.cache, `${randomUUID()}.part`);
  const limit = timeLimit(PATIENCE, signal);
  try {
    await File.downloadFileAsync(address, part, {
      signal: limit.signal,
      onProgress: ({ bytesWritten, totalBytes }) => {
        limit.renew();
        if (totalBytes > 0) onProgress?.(bytesWritten / totalBytes);
      },
    });
    target.parentDirectory.create({ intermediates: true, idempotent: true });
    await part.move(target, { overwrite: true });
  } catch (error) {
    if (part.exists) part.delete();
    throw error;
  } finally {
    limit.end();
  }
}

export type Reading = {
  /** Fetches the document again, though there is a copy. */
  afresh?: boolean;
  onProgress?: Progress;
  signal?: AbortSignal;
};

let signOuts = 0;

/** The hidden copy of a document, which is kept until somebody signs out. */
async function copyOf(address: string, { afresh, onProgress, signal }: Reading): Promise<File> {
  if (!mayDownload(address)) throw new Error('A document from an address that is not allowed');
  const before = signOuts;
  // by the whole address: many documents have the same last piece
  const copy = new File(copies(), await digest(address));
  if (afresh || !copy.exists) await download(address, copy, onProgress, signal);
  if (signOuts === before) return copy;
  forgetDocuments();
  throw new Error('Whom the document was meant for has signed out');
}

/** A document to be shown, as a data address. */
export async function readDocument(address: string, how: Reading = {}): Promise<string> {
  return `data:${PDF.mimeType};base64,${await (await copyOf(address, how)).base64()}`;
}

/** The next user of this phone must not find them. */
export function forgetDocuments() {
  signOuts += 1;
  try {
    if (copies().exists) copies().delete();
  } catch (error) {
    reportError(error);
  }
}

/** Photos that were chosen before the app ended: the system hands over copies, of ID cards among others, and keeps them. */
export function forgetChosenPhotos() {
  try {
    const chosen = new Directory(Paths.cache, 'ImagePicker');
    if (chosen.exists) chosen.delete();
  } catch (error) {
    reportError(error);
  }
}

/** What somebody can keep on this phone. */
export type KeepableDocument = {
  kind: DocumentKind;
  address: string;
  /** Who is signed in. The next one who uses this phone does not find it. */
  owner: string;
};

export type SavedDocument = {
  /** Hands it to another app. */
  share?: () => void;
};

const saved = (file: File): SavedDocument => ({ share: () => void shareAsync(file.uri, PDF).catch(reportError) });

/** Tells where the document lies that was saved from this address by this person. */
const noteOf = async ({ address, owner }: KeepableDocument) =>
  new File(Paths.document, 'saved', await digest(`${owner} ${address}`));

/** The document, if it has been saved before. */
export async function findSaved(document: KeepableDocument): Promise<SavedDocument | undefined> {
  const note = await noteOf(document);
  const file = note.exists ? new File(Paths.document, await note.text()) : undefined;
  return file?.exists ? saved(file) : undefined;
}

/** Copies a document to a place of its own, under a numbered name where another one has its name. */
function keep(copy: File, folder: string, name: string): { file: File; place: string } {
  for (let number = 1; ; number += 1) {
    const place = `TovalinPDF/${folder}/${numberedName(name, number)}`;
    const file = new File(Paths.document, place);
    if (file.exists) continue;
    file.parentDirectory.create({ intermediates: true, idempotent: true });
    // at once, since another download may be looking for a name, too
    copy.copySync(file);
    return { file, place };
  }
}

/** Saves a document for the user. Nothing when it could not be saved. */
export async function saveDocument(
  document: KeepableDocument,
  onProgress?: Progress,
): Promise<SavedDocument | undefined> {
  const { kind, address } = document;
  const name = documentName(address);
  if (!name) return undefined;
  try {
    const earlier = await findSaved(document);
    if (earlier) return earlier;
    const copy = await copyOf(address, { onProgress });
    const note = await noteOf(document);
    const { file, place } = keep(copy, documentKinds[kind].folder, name);
    note.create({ intermediates: true, overwrite: true });
    note.writeSync(place);
    return saved(file);
  } catch (error) {
    reportError(error);
    return undefined;
  }
}
