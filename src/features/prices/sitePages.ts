import { path } from '@/core/api/path';
import { sitePage } from '@/core/web/sitePage';

export default {
  MarketPriceChartWebView: sitePage({
    title: 'price_graph',
    address: ({ theme }) => path`market-price/chart?theme=${theme}`,
    reload: 'none',
  }),
  HourlyMopsWebView: sitePage({
    title: 'hourly_mops',
    address: ({ lang, theme }) => path`mops?lang=${lang}&theme=${theme}`,
    event: 'HourlyMopsGraphWebView',
  }),
};
