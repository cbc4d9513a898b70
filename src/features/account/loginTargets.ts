import { translate } from '@/core/i18n/texts';
import { goBack, goHome, replacePage, resetToPage } from '@/core/navigation/navigation';
import { showSuccessDialog } from '@/core/ui/dialogs/messageDialog';

/** Where somebody was heading who had to sign in or register first. */
export type Heading = {
  /** Names what opens afterwards. After a registration it ends with "_regis". */
  target?: string;
  /** The shop, seller or post that opens there. */
  pendingItem?: string;
};

type Move = (item?: string) => unknown;
type Moves = Record<string, Move>;

// without the shop or the seller that was meant, its list opens
const openDoorToDoor: Move = (shopId) =>
  shopId ? replacePage('D2dCheckToBuyPage', { shopId }) : replacePage('D2dPriceListPage');
const openSeller: Move = (shopId) =>
  shopId ? replacePage('WsoSellerDetailPage', { shopId }) : replacePage('WsoPriceListPage');

const loginTargets: Moves = {
  profile: () => resetToPage('ProfilePage'),
  fuel_wholesaler: () => replacePage('WholesalerMarketPage'),
  door_to_door: openDoorToDoor,
  wholesale: () => replacePage('WholesaleShopListPage'),
  retail_sale: () => replacePage('RetailShopListPage'),
  terminal_wholesale: () => replacePage('WsoPriceListPage'),
  terminal_wholesale_detail: openSeller,
  gift: () => replacePage('WalletHomePage'),
  agent: () => resetToPage('AgentHomePage'),
  home: () => replacePage('KelmFuelPage'),
  borrow: () => replacePage('MicrofinanceOverviewPage'),
  gift_borrow: () => replacePage('GiftBorrowOverviewPage'),
  petrol_station_retail: (shopId) =>
    shopId ? resetToPage('RetailShopDetailPage', { shopId }) : resetToPage('RetailShopListPage'),
  ScanQrDoPrePage: () => resetToPage('DoQrScanPage'),
  shipment: () => resetToPage('ShipmentInformationList'),
  community: () => resetToPage('CommunityHomePage'),
  'community-detail-page': (postId) => resetToPage('CommunityHomePage', { postId }),
  supermarket: () => resetToPage('SupermarketHomePage'),
};

const registrationTargets: Moves = {
  fuel_wholesaler_regis: () => replacePage('WholesalerMarketPage'),
  door_to_door_regis: openDoorToDoor,
  wholesale_regis: () => replacePage('WholesaleShopListPage'),
  terminal_wholesale_regis: () => replacePage('WsoPriceListPage'),
  terminal_wholesale_detail_regis: openSeller,
  profile_regis: () => replacePage('ProfilePage'),
  home_regis: goHome,
  gift_regis: () => replacePage('WalletHomePage'),
  agent_regis: () => resetToPage('AgentHomePage'),
  borrow_regis: () => replacePage('MicrofinanceOverviewPage'),
  gift_borrow_regis: () => replacePage('GiftBorrowOverviewPage'),
  petrol_station_retail_regis: () => {
    // the shop from which the guest went to register does not know the new customer
    goBack();
    return replacePage('RetailShopListPage');
  },
  shipment_regis: () => resetToPage('ShipmentInformationList'),
  community_regis: () => replacePage('KelmFuelPage'),
  'community-detail-page_regis': () => replacePage('KelmFuelPage'),
};

async function openLoginTarget({ target = '', pendingItem }: Heading) {
  await showSuccessDialog(translate('login_success'), { dismissable: false });
  (loginTargets[target] ?? goHome)(pendingItem);
}

async function openRegistrationTarget(message: string, { target = '', pendingItem }: Heading) {
  if (await showSuccessDialog(message)) registrationTargets[target]?.(pendingItem);
}

/** Tells the user that the sign-in or the registration is complete, and opens what they were heading for. */
export const handleLoginResult = (message: string, heading: Heading) =>
  heading.target !== undefined && heading.target in registrationTargets
    ? openRegistrationTarget(message, heading)
    : openLoginTarget(heading);
