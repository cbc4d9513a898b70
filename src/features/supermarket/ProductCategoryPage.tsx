import { ComingSoon } from '@/core/ui/page/ComingSoon';

export default function ProductCategoryPage() {
  return <ComingSoon />;
}
