import { translate } from '@/core/i18n/texts';
import { resetToPage } from '@/core/navigation/navigation';
import { stopAgentPush } from '@/core/session/login';
import { signOut } from '@/core/session/session';
import { confirmLeaving } from '@/core/ui/dialogs/messageDialog';

/** Leaves nothing of the agent on this phone, and leads to the portal's login. */
export function leavePortal() {
  stopAgentPush();
  signOut('agent');
  void resetToPage('AgentLoginPage', { target: 'agent' });
}

export async function askToLeavePortal() {
  if (await confirmLeaving(translate('rysuerloutacc'))) leavePortal();
}
