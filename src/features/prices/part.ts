import MarketPricePage from './MarketPricePage';
import PriceComparePage from './PriceComparePage';
import sitePages from './sitePages';

export default {
  MarketPricePage,
  PriceComparePage,
  ...sitePages,
};
