import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { groupId: string };
export default function GroupPage(_: Props) {
  return <ComingSoon />;
}
