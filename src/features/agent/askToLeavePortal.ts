import { leavePortal } from '@/core/session/login';
import { askToLogOut } from '@/core/session/logout';

export async function askToLeavePortal() {
  if (await askToLogOut('agent')) leavePortal();
}
