import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { groupId: string; initialTab?: number };
export default function GroupMembersPage(_: Props) {
  return <ComingSoon />;
}
