import { translate } from '@/core/i18n/texts';
import { leavePortal } from '@/core/session/login';
import { confirmLeaving } from '@/core/ui/dialogs/messageDialog';

export async function askToLeavePortal() {
  if (await confirmLeaving(translate('rysuerloutacc'))) leavePortal();
}
