import type { Sender } from '../api/result';
import { useToken } from '../session/session';
import { useWhenChanged } from './useWhenChanged';

/** Runs each time that somebody has signed in, on any page: what was loaded for a guest is stale then. */
export function useWhenSignedIn(sender: Sender, run: () => void) {
  const token = useToken(sender);
  useWhenChanged(token, () => {
    if (token) run();
  });
}
