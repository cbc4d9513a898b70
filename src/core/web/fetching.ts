import { isOnline } from '../device/online';
import { timeNow } from '../timeNow';

/** Somebody who waits for a document. */
export type Reader = {
  /** Is told which part has come, from 0 to 1; not called while the whole size is not known. */
  onProgress?: (fraction: number) => void;
  signal?: AbortSignal;
};

export type Reading = Reader & {
  /** Fetches it whatever the phone has, if there is a connection. */
  afresh?: boolean;
};

/** Milliseconds in which a document stays the latest: it is read, enlarged, saved and shared in one go. */
const STAYS = 5 * 60_000;
const cameAt = new Map<string, number>();

/** Whether what the phone has will do, if it has something. */
export const isLatest = (key: string, { lasts, afresh }: { lasts?: boolean; afresh?: boolean }) =>
  !isOnline() || (!afresh && (lasts || timeNow() - (cameAt.get(key) ?? 0) < STAYS));

/** Lets all who ask for the same thing at the same time wait for one fetch, which is given up when nobody waits any more. */
export function fetchesTogether<Result>() {
  type Fetch = { readers: Set<Reader>; stop: AbortController; result: Promise<Result> };
  const running = new Map<string, Fetch>();

  function begin(fetch: (reader: Required<Reader>) => Promise<Result>): Fetch {
    const readers = new Set<Reader>();
    const stop = new AbortController();
    const onProgress = (fraction: number) => readers.forEach((reader) => reader.onProgress?.(fraction));
    return { readers, stop, result: fetch({ onProgress, signal: stop.signal }) };
  }

  return async (key: string, reader: Reader, fetch: (reader: Required<Reader>) => Promise<Result>): Promise<Result> => {
    const joined = running.get(key) ?? begin(fetch);
    running.set(key, joined);
    joined.readers.add(reader);
    const end = () => {
      if (running.get(key) === joined) running.delete(key);
    };
    const leave = () => {
      joined.readers.delete(reader);
      if (joined.readers.size > 0) return;
      end();
      joined.stop.abort();
    };
    if (reader.signal?.aborted) leave();
    reader.signal?.addEventListener('abort', leave);
    try {
      const result = await joined.result;
      cameAt.set(key, timeNow());
      return result;
    } finally {
      end();
      reader.signal?.removeEventListener('abort', leave);
    }
  };
}
