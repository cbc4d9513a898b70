import type { ReactNode } from 'react';

import type { Refused } from '@/core/api/result';
import { useTexts } from '@/core/i18n/texts';
import { stepAskedFor } from '@/core/session/tellFailure';
import { Button } from '@/core/ui/Button';
import { StatusView } from '@/core/ui/loading/statusViews';

type Props = { refused: Refused; retry: () => void; children?: ReactNode };

/** Stands in place of the balances when the service refuses them: its reason, and what the user can do. */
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
