import { webLanguage } from '@/core/i18n/language';
import { phrase, translate, type TextKey } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { askToLogin, type LoginTarget } from '@/core/session/login';
import { isSignedIn } from '@/core/session/session';
import { settings } from '@/core/settings';
import { UploadBar } from '../community/composer/UploadBar';
import type { Service } from './service';
import { showServices } from './ServiceSheet';
import { showSisterApps } from './sisterApps';

/** Only for customers: a guest gets the login page, which leads on to the target. */
const withLogin = (target: LoginTarget, open: () => unknown) => () =>
  isSignedIn() ? open() : pushPage('CustomerLoginPage', { target });

const retail: Service = {
  label: 'psr',
  picture: require('../../../assets/icons/retail.png'),
  event: 'Petrol_Station_Retail_Sales',
  open: () => pushPage('RetailShopListPage'),
};
const doorToDoor: Service = {
  label: 'dtod',
  picture: require('../../../assets/icons/doortodoor.png'),
  event: 'Door_to_Door_Services',
  open: () => pushPage('D2dPriceListPage'),
};
const prices: Service = {
  label: 'mp_price',
  picture: require('../../../assets/icon/market_price.png'),
  event: 'Market_Price_Information',
  open: () => pushPage('MarketPricePage'),
};

/** The services that customers need at a petrol station. */
export const atTheStation = [retail, prices, doorToDoor];

const fuel: Service[] = [
  {
    label: 'terminal',
    picture: require('../../../assets/icons/kelm_logo.png'),
    event: 'Kelm_Terminal_Wholesale',
    open: () => pushPage('WsoPriceListPage'),
  },
  doorToDoor,
  retail,
  {
    label: 'shipment',
    picture: require('../../../assets/icons/ship.png'),
    event: 'Shipment Information',
    open: withLogin('shipment', () => pushPage('ShipmentInformationList')),
  },
  prices,
  {
    label: 'hourly_mops',
    picture: require('../../../assets/icon/market_price.png'),
    event: 'Hourly_Mops_Graph',
    open: () => pushPage('HourlyMopsWebView'),
  },
  {
    label: 'fuq',
    picture: require('../../../assets/icons/oil.png'),
    event: 'Kelm_Fuel_Quality_Information',
    open: () => pushPage('FuelQualityBlogPage'),
  },
];

const laterTrade = (label: TextKey, picture: number): Service => ({
  label: (t) => phrase(t(label), t('trading')),
  picture,
  open: () => pushPage('ComingSoonPage'),
});

const trades: Service[] = [
  {
    label: 'ws_price',
    picture: require('../../../assets/icon/fuel_traders.png'),
    event: 'Fuel_Traders',
    open: () => pushPage('WholesalerMarketPage'),
  },
  laterTrade('super_market', require('../../../assets/icon/supermarket.png')),
  laterTrade('rice', require('../../../assets/icon/rice.png')),
  laterTrade('bean', require('../../../assets/icon/bean.png')),
  laterTrade('seafood', require('../../../assets/icon/crab.png')),
];

export const petroleum: Service = {
  label: 'petroleum_m',
  picture: require('../../../assets/icons/kelm_logo.png'),
  open: () => showServices('petroleum_m', fuel),
};

export const mainServices: Service[] = [
  {
    label: 'business_news',
    picture: require('../../../assets/images/social_logo.png'),
    event: 'Business News',
    Below: UploadBar,
    open: () => pushPage('CommunityHomePage'),
  },
  {
    label: 'pharmacy_health',
    picture: require('../../../assets/icon/phar.jpeg'),
    event: 'Pharmacy & Health',
    open: () =>
      pushPage('CategorySaleProductListPage', { slug: settings.pharmacyCategory, title: translate('pharmacy_health') }),
  },
  {
    label: 'trading',
    picture: require('../../../assets/icons/tovalin_small_logo.png'),
    open: () => showServices('trading', trades),
  },
  {
    label: 'super_market',
    picture: require('../../../assets/images/spm.png'),
    event: 'Super_Market',
    open: () => pushPage('SupermarketHomePage'),
  },
];

export const otherServices: Service[] = [
  {
    label: 'payment_service',
    picture: require('../../../assets/icons/gift_logo.png'),
    event: 'Payment_Service',
    open: () => pushPage('WalletHomePage'),
  },
  {
    label: 'gen_info',
    picture: require('../../../assets/icon/general_info.png'),
    event: 'General_Information',
    open: () => pushPage('GeneralInfoLibraryPage'),
  },
  {
    label: 'fuel_wholesales',
    picture: require('../../../assets/icons/kelm_logo.png'),
    event: 'Kelm_Company_Group_Services',
    open: () => pushPage('KelmFuelPage'),
  },
  {
    label: 'fandp_market',
    picture: require('../../../assets/icon/fish_and_prawn.png'),
    event: 'Fish_and_Prawn_Market',
    open: () => pushPage('AdminPanelWebView', { url: settings.seafoodMarketUrl, title: translate('fandp_market') }),
  },
  {
    label: 'tandt_service',
    picture: require('../../../assets/icon/travel_and_tour.png'),
    event: 'Travel_and_Tours_Services',
    open: showSisterApps,
  },
  {
    label: (t) => `${t('agent')} Portal`,
    picture: require('../../../assets/images/agent.png'),
    event: 'Agent_Portal',
    open: () => (isSignedIn('agent') ? pushPage('AgentHomePage') : pushPage('AgentLoginPage', { target: 'agent' })),
  },
  {
    label: 'microfinance',
    picture: require('../../../assets/icons/microfinance.png'),
    event: 'Borrowing_Microfinance',
    open: () =>
      isSignedIn() ? pushPage('MicrofinanceOverviewPage') : askToLogin({ registerBrand: 'kelm', target: 'borrow' }),
  },
  {
    label: 'do_qr',
    picture: require('../../../assets/icons/qr_icon.png'),
    event: 'Profile',
    open: withLogin('ScanQrDoPrePage', () => pushPage('DoQrScanPage')),
  },
  {
    label: 'report',
    picture: require('../../../assets/icon/report.png'),
    event: 'Report',
    open: () =>
      pushPage('AdminPanelWebView', {
        url: `${settings.webUrl}/webview/admin`,
        title: translate('report'),
        lang: webLanguage(),
      }),
  },
];
