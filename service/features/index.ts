import type { Feature } from '../kit';
import { account } from './account';
import { agent } from './agent';
import { calculator } from './calculator';
import { comments } from './community/comments';
import { composing } from './community/composing';
import { feeds } from './community/feeds';
import { friends } from './community/friends';
import { groupMembers } from './community/groupMembers';
import { groups } from './community/groups';
import { postOptions } from './community/options';
import { videoHost } from './community/videoHost';
import { contact } from './contact';
import { purchaseDemands } from './fuel/demands';
import { fuelOrders } from './fuel/orders';
import { fuelPrices } from './fuel/prices';
import { ledgers } from './histories';
import { holders } from './holders';
import { home } from './home';
import { generalInformation } from './library';
import { borrowing } from './loans';
import { notifications } from './notifications';
import { orders } from './orders';
import { prices } from './prices';
import { profile } from './profile';
import { requisitions } from './requisitions';
import { shipment } from './shipment';
import { start } from './start';
import { supermarket } from './supermarket';
import { terms } from './terms';
import { transfers } from './transfers';
import { wallet } from './wallet';
import { webPages } from './webPages';

export const features: Feature[] = [
  start,
  account,
  terms,
  profile,
  home,
  generalInformation,
  prices,
  contact,
  fuelPrices,
  fuelOrders,
  purchaseDemands,
  orders,
  requisitions,
  shipment,
  holders,
  ledgers,
  notifications,
  transfers,
  wallet,
  agent,
  borrowing,
  calculator,
  feeds,
  composing,
  postOptions,
  comments,
  friends,
  groups,
  groupMembers,
  videoHost,
  supermarket,
  webPages,
];
