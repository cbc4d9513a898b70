import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Client } from './client';
import type { Query } from './http';
import type { Path } from './path';
import type { Reader } from './record';
import { loading, type ResultState } from './result';

/** `quietly` keeps what is shown until the new answer is there. */
type Reload = (how?: { quietly?: boolean }) => Promise<void>;

/**
 * Loads one thing, again whenever its path or query changes, and keeps the latest state.
 * Answers that are out of date, or come after the page has gone, are dropped. Without a path it waits.
 */
export function useResult<T>(
  client: Client,
  path: Path | undefined,
  reader: Reader<T>,
  query?: Query,
): { result: ResultState<T>; reload: Reload } {
  const key = path && `${client.sender} ${path.address} ${JSON.stringify(query)}`;
  const [held, setHeld] = useState<{ key?: string; result: ResultState<T> }>({ result: loading });
  const running = useRef<AbortController>(undefined);

  const load = async (quietly?: boolean) => {
    running.current?.abort();
    if (!path) return;
    const run = new AbortController();
    running.current = run;
    if (!quietly) setHeld({ key, result: loading });
    const result = await client.get(path, reader, query, run.signal);
    if (!run.signal.aborted) setHeld({ key, result });
  };
  const begin = useEffectEvent(load);
  useEffect(() => {
    void begin(true);
    return () => running.current?.abort();
  }, [key]);

  return { result: held.key === key ? held.result : loading, reload: (how) => load(how?.quietly) };
}
