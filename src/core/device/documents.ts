import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

import { timeLimit } from '../timeLimit';
import { documentName, documentPlace, mayDownload, PATIENCE, type DocumentKind } from './documentRules';
import { reportError } from './reports';

export type { DocumentKind } from './documentRules';

/** Is told which part has come, from 0 to 1; not called while the whole size is not known. */
export type Progress = (fraction: number) => void;

const PDF = { mimeType: 'application/pdf', UTI: 'com.adobe.pdf' };
const copies = () => new Directory(Paths.cache, 'documents');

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

/** A document to be shown, as a data address. A hidden copy is kept of it until somebody signs out. */
export async function readDocument(address: string, { afresh, onProgress, signal }: Reading = {}): Promise<string> {
  if (!mayDownload(address)) throw new Error('A document from an address that is not allowed');
  // by the whole address: many documents have the same last piece
  const copy = new File(copies(), await digestStringAsync(CryptoDigestAlgorithm.SHA256, address));
  if (afresh || !copy.exists) await download(address, copy, onProgress, signal);
  return `data:${PDF.mimeType};base64,${await copy.base64()}`;
}

/** The next user of this phone must not find them. */
export function forgetDocuments() {
  try {
    if (copies().exists) copies().delete();
  } catch (error) {
    reportError(error);
  }
}

export type SavedDocument = {
  place: string;
  /** It was there before and has not been fetched again. */
  wasThere: boolean;
  /** Hands it to another app. */
  share?: () => void;
};

/** Saves a document for the user. Nothing when it could not be saved. */
export async function saveFile(
  kind: DocumentKind,
  address: string,
  onProgress?: Progress,
): Promise<SavedDocument | undefined> {
  const name = documentName(address);
  if (!name || !mayDownload(address)) return undefined;
  const place = documentPlace(kind, name);
  const file = new File(Paths.document, place);
  const wasThere = file.exists;
  try {
    if (!wasThere) await download(address, file, onProgress);
  } catch (error) {
    reportError(error);
    return undefined;
  }
  return { place, wasThere, share: () => shareAsync(file.uri, PDF).catch(reportError) };
}
