import type { Sender } from '../api/result';
import { useToken } from '../session/session';
import { useWhenChanged } from './useWhenChanged';

/** Runs each time that somebody has signed in, wherever that was: what the service has told a guest is not for them. */
export function useWhenSignedIn(sender: Sender, run: () => void) {
  const token = useToken(sender);
  useWhenChanged(token, () => {
    if (token) run();
  });
}
