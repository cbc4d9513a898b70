import { useEffect } from 'react';

import { clients } from '../api/client';
import { path } from '../api/path';
import { answer, record, text } from '../api/record';
import type { ResultState, Sender } from '../api/result';
import { useResult } from '../api/useResult';
import { sessionExpired } from '../session/login';
import { loadProfile, useProfileState } from '../session/profile';
import { isSignedIn } from '../session/session';
import { handleResponseTarget } from '../session/targets';

const Named = answer(record({ uuid: text, slug: text }));
const guarded = { wallet: path`gift/profile`, agent: path`agent-portal/profile` };
const nobody: ResultState<unknown> = { state: 'data', data: undefined };

/**
 * The id by which the site knows a signed-in person: a uuid, for an agent a slug. Asking for it checks the sign-in,
 * and leads whoever must do something first to where that is done.
 */
export function usePerson(sender: Sender | undefined): {
  id: string;
  result: ResultState<unknown>;
  reload: () => void;
} {
  const customer = useProfileState();
  const { result: answered, reload } = useResult(
    clients[sender ?? 'customer'],
    sender && sender !== 'customer' ? guarded[sender] : undefined,
    Named,
  );
  const isCustomer = sender === 'customer';
  // a known customer's profile that cannot be brought up to date must not take away a web page that is being filled in
  const isKnown = customer.result.state === 'error' && customer.profile !== undefined;
  const result = isCustomer ? (isKnown ? nobody : customer.result) : sender ? answered : nobody;

  useEffect(() => {
    if (isCustomer) void loadProfile();
  }, [isCustomer]);
  useEffect(() => {
    if (result.state === 'refused') handleResponseTarget(result);
    // the profile's store may still say what it told a guest, who has logged in since
    else if (result.state === 'error' && result.error === 'no_login' && !(isCustomer && isSignedIn()))
      void sessionExpired(result.sender);
  }, [result, isCustomer]);

  const person = isCustomer ? customer.profile : answered.state === 'data' ? answered.data.data : undefined;
  return {
    id: person?.uuid ?? (person && 'slug' in person ? person.slug : undefined) ?? '',
    result,
    reload: isCustomer ? loadProfile : reload,
  };
}
