import { ComingSoon } from '@/core/ui/page/ComingSoon';

export default function GroupsPage() {
  return <ComingSoon />;
}
