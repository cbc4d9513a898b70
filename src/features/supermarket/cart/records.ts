import { answer, integer, listOf, optional, record, text, textForm, type RecordOf } from '@/core/api/record';
import { PaymentMethod, PointAmount } from '@/core/api/sharedRecords';

const CartItem = record({
  seller_id: integer,
  offer_id: integer,
  slug: textForm,
  sku: textForm,
  title: text,
  image: text,
  sale_price: textForm,
  /** The same price in points. */
  sale_point: integer,
  has_stock: integer,
  available_stock: integer,
  qty: integer,
  /** A percentage, which may have decimals. */
  commercial_tax: textForm,
});

/** The items of one seller, and the price of their delivery. */
const SellerItems = record({
  seller_id: integer,
  delivery_price: textForm,
  /** Days until delivery. */
  shipping_day: textForm,
  /** 1 when this seller cannot deliver; the message says why. */
  show_delivery_error_msg: integer,
  delivery_error_msg: text,
  items_list: listOf(
    record({
      /** 1 when this item can be bought; otherwise the message says why not. */
      item_result: integer,
      item_message: text,
      item_data: optional(CartItem),
    }),
  ),
});

/** The service's answer before a cart is ordered: buyer, prices and ways to pay. */
export const CartCheckout = record({
  seller_id: textForm,
  seller_name: textForm,
  seller_email: textForm,
  seller_phone: textForm,
  seller_city: textForm,
  seller_address: textForm,
  buyer_id: textForm,
  buyer_name: textForm,
  buyer_email: textForm,
  buyer_phone: textForm,
  buyer_nrc_no: textForm,
  buyer_city: textForm,
  buyer_address: textForm,
  // the delivery address of the last order
  last_destination_city_id: textForm,
  last_destination_city_name: textForm,
  last_destination_address: textForm,
  cities: listOf(record({ city_id: integer, city_name: text, selected: integer })),
  payment_methods: listOf(PaymentMethod),
  customer_current_deposits: textForm,
  customer_current_points: textForm,
  customer_current_borrow_amounts: textForm,
  point_exchange_rate: optional(PointAmount),
  items: listOf(SellerItems),
  show_commercial_tax: textForm,
  commercial_tax: optional(record({ tax_name: text, total_commercial_tax: integer })),
  total_delivery_price: textForm,
  item_total_price: textForm,
});
export type CartCheckout = RecordOf<typeof CartCheckout>;
export const CartCheckoutResponse = answer(optional(CartCheckout));

/** The delivery prices for another city. */
export const DeliveryPriceResponse = answer(
  optional(
    record({
      total_delivery_price: integer,
      delivery_info: listOf(record({ seller_id: integer, delivery_price: integer, shipping_day: integer })),
    }),
  ),
);
