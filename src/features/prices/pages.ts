import { pagesIn } from '@/core/navigation/pages';

export const pricePages = pagesIn(
  () => import('./part'),
  ['MarketPricePage', 'PriceComparePage', 'MarketPriceChartWebView', 'HourlyMopsWebView'],
);
