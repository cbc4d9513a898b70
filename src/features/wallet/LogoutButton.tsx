import type { ComponentProps } from 'react';

import { useTexts } from '@/core/i18n/texts';
import { Button } from '@/core/ui/Button';

/** Ends the use of the wallet or of the agent's counter. */
export function LogoutButton(props: Pick<ComponentProps<typeof Button>, 'onPress' | 'style'>) {
  const t = useTexts();
  return <Button label={t('logout')} icon="logout" look="outlined" color="danger" {...props} />;
}
