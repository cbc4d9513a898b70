import { ComingSoon } from '@/core/ui/page/ComingSoon';

export default function CommunityPage() {
  return <ComingSoon />;
}
