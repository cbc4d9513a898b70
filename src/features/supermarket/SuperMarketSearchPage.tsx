import { ComingSoon } from '@/core/ui/page/ComingSoon';

export default function SuperMarketSearchPage() {
  return <ComingSoon />;
}
