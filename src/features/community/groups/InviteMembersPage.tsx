import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { groupId: string };
export default function InviteMembersPage(_: Props) {
  return <ComingSoon />;
}
