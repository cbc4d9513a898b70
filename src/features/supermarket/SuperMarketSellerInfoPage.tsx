import { ComingSoon } from '@/core/ui/page/ComingSoon';
import type { MarketShop } from './records';

type Props = { shop: MarketShop };
export default function SuperMarketSellerInfoPage(_: Props) {
  return <ComingSoon />;
}
