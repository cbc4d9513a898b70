import { isOnline } from '../device/online';
import { reportError } from '../device/reports';
import { timeLimit, PATIENCE } from '../timeLimit';
import { documentName, mayDownload } from './documentRules';
import type { KeepableDocument, Progress, Reading, SavedDocument } from './documents';

export type { DocumentKind, KeepableDocument, Progress, SavedDocument } from './documents';

async function download(
  address: string,
  { lasts, afresh, onProgress, signal }: Omit<Reading, 'person'>,
): Promise<Blob> {
  const cache = afresh ? 'reload' : !lasts && isOnline() ? 'no-cache' : 'force-cache';
  const limit = timeLimit(PATIENCE, signal);
  try {
    const answer = await fetch(address, { signal: limit.signal, cache });
    if (!answer.ok || !answer.body) throw new Error(`A document came with status ${answer.status}`);
    const size = Number(answer.headers.get('content-length'));
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let received = 0;
    for (const reader = answer.body.getReader(); ;) {
      const { done, value } = await reader.read();
      if (done) return new Blob(parts, { type: 'application/pdf' });
      limit.renew();
      parts.push(value);
      received += value.length;
      if (size) onProgress?.(received / size);
    }
  } finally {
    limit.end();
  }
}

/** A browser keeps its own copies. */
export async function readDocument(address: string, how: Reading): Promise<string> {
  if (!mayDownload(address)) throw new Error('A document from an address that is not allowed');
  const document = await download(address, how);
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error ?? new Error('A document could not be read'));
    reader.readAsDataURL(document);
  });
}

export const forgetDocuments = () => undefined;

/** A browser does not tell what it has saved. */
export const findSaved = async (_: KeepableDocument): Promise<SavedDocument | undefined> => undefined;

/** An ordinary download: the browser decides where it lies. */
export async function saveDocument(
  { address }: KeepableDocument,
  onProgress?: Progress,
): Promise<SavedDocument | undefined> {
  const name = documentName(address);
  if (!name || !mayDownload(address)) return undefined;
  try {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(await download(address, { onProgress }));
    link.download = name;
    link.click();
    setTimeout(() => URL.revokeObjectURL(link.href), PATIENCE);
    return {};
  } catch (error) {
    reportError(error);
    return undefined;
  }
}
