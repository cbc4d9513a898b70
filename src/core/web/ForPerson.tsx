import { useState, type ReactNode } from 'react';

import { failed, type Sender } from '../api/result';
import { ApiStateView, ErrorStateView } from '../page/ApiStateView';
import { useProfile } from '../page/useProfile';
import { idOf } from '../session/profile';
import { useToken } from '../session/session';

/** Draws a page of the site for whoever is signed in, by their id. */
export function ForPerson({ sender, children }: { sender: Sender; children: (id: string) => ReactNode }) {
  const { result, reload } = useProfile(sender);
  // the site is told who asks when the page opens; one that is open stays when the sign-in ends
  const token = useToken(sender);
  const [opens, setOpens] = useState(token !== undefined);
  if (token && !opens) setOpens(true);
  if (!opens) return <ErrorStateView failed={failed(sender, 'no_login')} />;
  return (
    <ApiStateView result={result} retry={reload}>
      {(profile) => children(idOf(profile))}
    </ApiStateView>
  );
}
