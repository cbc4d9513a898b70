import { page, pagesIn } from '@/core/navigation/pages';

export const pricePages = {
  MarketPricePage: page(() => import('./MarketPricePage')),
  PriceComparePage: page(() => import('./PriceComparePage')),
  ...pagesIn(() => import('./sitePages'), ['MarketPriceChartWebView', 'HourlyMopsWebView']),
};
