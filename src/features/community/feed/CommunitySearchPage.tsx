import { ComingSoon } from '@/core/ui/page/ComingSoon';

export default function CommunitySearchPage() {
  return <ComingSoon />;
}
