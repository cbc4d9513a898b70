import { path } from '@/core/api/path';

export const orderList = path`shipment-information/order`;
export const orderAddress = (orderNumber: string) => path`${orderList}/${orderNumber}`;

/**
 * What an importer can ask for after a booking. The order's fields tell whether that is still allowed, whether it has
 * been done, and with which remark.
 */
export const changeRequests = [
  {
    name: 'edit',
    title: 'edit_request',
    color: 'brand',
    allowed: 'edit_request_btn_show',
    done: 'edit_request_show',
    remark: 'edit_request_remark',
    // English in every language
    mark: '(Edit Request)',
  },
  {
    name: 'cancel',
    title: 'cancel_request',
    color: 'danger',
    allowed: 'cancel_request_btn_show',
    done: 'cancel_request_show',
    remark: 'cancel_request_remark',
    mark: '(Cancel Request)',
  },
] as const;
export type ChangeRequest = (typeof changeRequests)[number];

export const requestAddress = (orderNumber: string, request: ChangeRequest['name']) =>
  path`${orderAddress(orderNumber)}/${request}-request`;
