import { path } from '@/core/api/path';

/** The service's number for orders of shipments, among all that a customer orders. */
export const SHIPMENT_ORDERS = 6;

export const orderList = path`shipment-information/order`;
export const orderAddress = (orderNumber: string) => path`${orderList}/${orderNumber}`;
export const requestAddress = (orderNumber: string, request: 'edit' | 'cancel') =>
  path`${orderAddress(orderNumber)}/${request}-request`;
