import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { type: '2' | '3' | '4' | '5' };
export default function FriendListPage(_: Props) {
  return <ComingSoon />;
}
