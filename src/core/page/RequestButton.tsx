import type { ComponentProps } from 'react';

import type { PlainAnswer } from '../api/record';
import { Button } from '../ui/Button';
import { useSubmit, type Send, type SubmitOptions } from './useSubmit';

type Props<Answer> = SubmitOptions<Answer> &
  Omit<ComponentProps<typeof Button>, 'onPress' | 'busy'> & { send: Send<Answer> };

/** The button that sends a form: <RequestButton label={t('login')} send={() => customer.post(path`login`, fields)} onSuccess={…} /> */
export function RequestButton<Answer = PlainAnswer>({
  send,
  onSuccess,
  onFailure,
  onFieldErrors,
  fieldsShown,
  blocking,
  whenUnsure,
  once,
  ...button
}: Props<Answer>) {
  const { busy, submit } = useSubmit({ onSuccess, onFailure, onFieldErrors, fieldsShown, blocking, whenUnsure, once });
  return <Button {...button} busy={busy} onPress={() => submit(send)} />;
}
