import { circle, colour, glyph, icon, path, picture, rect, stroke, tick, type Pictures } from './draw';

/** Line icons of menus, fields and buttons. The app often gives them another tint, so they have one colour. */
const lineIcons: Record<string, string> = {
  admin_credit_registration: 'account-credit-card-outline',
  admin_my_order: 'clipboard-list-outline',
  admin_panel: 'monitor-dashboard',
  importer_do: 'file-import-outline',
  logout: 'logout',
  transaction: 'barrel-outline',
};

const line = (body: string, width = 102) => picture([24, 24], width, body);
const tinted = (d: string) => line(stroke(d, colour.teal, 1.7), 150);

/** Full-colour icons of the service tiles, drawn in a square of 32. */
const tile = (body: string, width = 150) => picture([32, 32], width, body);

const station =
  icon('fuel-pump', 8.5, 11.5, 17) +
  rect(4, 9, 2.6, 19, 0, '#B4ACBC') +
  rect(25.4, 9, 2.6, 19, 0, '#B4ACBC') +
  rect(1, 3, 30, 8, 2.5, colour.teal) +
  rect(1, 7.6, 30, 1.6, 0, colour.amber) +
  rect(1, 27.5, 30, 2.5, 1.25, '#998EA4');

export const icons: Pictures = {
  ...Object.fromEntries(
    Object.entries(lineIcons).map(([file, name]) => [`assets/icon/${file}.png`, line(glyph(name, 0, 0, 24))]),
  ),
  'assets/images/filter.png': line(glyph('filter-variant', 0, 0, 24)),

  'assets/icon/supermarket.png': line(glyph('storefront-outline', 1, 1, 22), 150),
  'assets/icon/rice.png': tinted(
    'M3 12.5H21C21 16.5 18.5 20 15 20H9C5.5 20 3 16.5 3 12.500ZM5.5 12.500C5.5 8 8.5 5.5 12 5.500S18.5 8 18.5 12.500M9.5 9.700L10.3 9M13.4 8.600L14.3 9.200M12 11.300L11.6 10.600M15.6 11.200L16 10.6',
  ),
  'assets/icon/bean.png': tinted(
    'M4 7.500C3.5 4.5 6 3 8.2 3.500C10.5 4 10.2 6 11.5 7C13 8.1 13.4 10.3 11.6 11.500C8.8 13.2 4.6 11.2 4 7.500ZM14.2 12.500C15.8 10 18.8 10.2 20 12C21.2 13.9 19.6 15.1 19.6 16.700C19.6 18.6 18.2 20.4 16.2 20C13.1 19.3 12.3 15.5 14.2 12.500ZM4.3 16.300C5 14.6 7.2 14.4 8.2 15.500C9.2 16.6 8.6 17.6 9 18.600C9.4 19.8 8.5 21 7.2 20.800C5 20.5 3.5 18.3 4.3 16.300Z',
  ),
  'assets/icon/crab.png': tinted(
    'M6.5 14.500C6.5 11.8 8.9 10.5 12 10.500S17.5 11.8 17.5 14.500S15 18.5 12 18.500S6.5 17.2 6.5 14.500ZM10 10.500V8.500M14 10.500V8.500M7.3 12C5.5 11.5 4.5 10.5 4.3 9M16.7 12C18.5 11.5 19.5 10.5 19.7 9M4.3 9C2.3 8 2.2 5.3 4.3 4L4.8 6L6.8 5.200C7.2 7.3 6.3 8.8 4.3 9ZM19.7 9C21.7 8 21.8 5.3 19.7 4L19.2 6L17.2 5.200C16.8 7.3 17.7 8.8 19.7 9ZM6.5 15L3.5 14.700M7 16.800L4.3 18M8.6 18L7 20.300M17.5 15L20.5 14.700M17 16.800L19.7 18M15.4 18L17 20.3',
  ),

  'assets/icon/fish_and_prawn.png': tile(icon('fish', 0, -1, 21) + icon('shrimp', 12, 12, 20)),
  'assets/icon/fuel_traders.png': tile(icon('oil-drum', -1, 0, 27) + icon('coin', 15, 15, 17)),
  'assets/icon/gas.png': tile(icon('fuel-pump', 0, 0, 32)),
  'assets/icon/general_info.png': tile(icon('books', 0, 0, 32)),
  'assets/icon/market_price.png': tile(icon('chart-increasing', 0, 0, 32)),
  'assets/icon/report.png': tile(icon('bar-chart', 0, 0, 32)),
  'assets/icon/travel_and_tour.png': tile(icon('luggage', 13, 11, 21) + icon('airplane', -1, -1, 22)),
  'assets/icons/account.png': tile(icon('identification-card', 0, 0, 32)),
  'assets/icons/doortodoor.png': tile(icon('house', -1, -2, 21) + icon('delivery-truck', 8, 9, 24)),
  'assets/icons/gear.png': tile(icon('gear', 0, 0, 32)),
  'assets/icons/noti.png': tile(icon('bell', 0, 0, 32)),
  'assets/icons/oil.png': tile(
    path('M15 1.500C17.5 8 25 12.5 25 19.500A10 10 0 0 1 5 19.500C5 12.5 12.5 8 15 1.500Z', colour.amber) +
      stroke('M9 19.500A6 6 0 0 0 13 25', colour.white, 1.8, 'opacity=".8"') +
      tick(23.5, 23.5, 7),
  ),
  'assets/icons/retail.png': tile(station),
  'assets/icons/ship.png': tile(icon('ship', 0, 0, 32)),
  'assets/images/user.png': tile(
    rect(0, 0, 32, 32, 0, '#80CBC4') +
      circle(16, 12.5, 5.8, colour.white) +
      path('M4.5 32C4.5 23.5 9.5 20.5 16 20.500S27.5 23.5 27.5 32Z', colour.white),
    240,
  ),
};
