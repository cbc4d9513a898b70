import type { ReactNode } from 'react';

import type { Refused } from '@/core/api/result';
import { useTexts } from '@/core/i18n/texts';
import { stepAskedFor } from '@/core/session/tellFailure';
import { Button } from '@/core/ui/Button';
import { StatusView } from '@/core/ui/loading/statusViews';

type Props = { refused: Refused; retry: () => void; children?: ReactNode };

/** Why somebody sees no balance, and what to do about it. */
export function Refusal({ refused: { message, target }, retry, children }: Props) {
  const t = useTexts();
  const step = stepAskedFor(target);
  return (
    <StatusView icon="error" text={message || t('something_wrong')}>
      <Button label={t('try_again')} look={step ? 'outlined' : 'filled'} onPress={retry} />
      {step && <Button {...step} />}
      {children}
    </StatusView>
  );
}
