import { ComingSoon } from '@/core/ui/page/ComingSoon';

export default function FriendsPage() {
  return <ComingSoon />;
}
