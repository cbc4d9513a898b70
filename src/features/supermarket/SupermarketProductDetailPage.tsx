import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { slug: string; sku: string };
export default function SupermarketProductDetailPage(_: Props) {
  return <ComingSoon />;
}
