import { ComingSoon } from '@/core/ui/page/ComingSoon';

export default function SupermarketHomePage() {
  return <ComingSoon />;
}
