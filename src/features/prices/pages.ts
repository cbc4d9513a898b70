import { page } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/pages';

export const pricePages = {
  MarketPricePage: page(() => import('./MarketPricePage')),
  PriceComparePage: page(() => import('./PriceComparePage')),
  MarketPriceChartWebView: comingSoon(),
  HourlyMopsWebView: comingSoon(),
};
