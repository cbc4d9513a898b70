import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { PurchaseDemandCheckResponse } from './records';

/** Asks whether the customer may sell against a buyer's demand. The answer holds what the form of the sale shows. */
export const askToSell = (demandId: string) =>
  customer.get(path`wholesale2/purchase-demand/check-tosell`, PurchaseDemandCheckResponse, { demand_id: demandId });
