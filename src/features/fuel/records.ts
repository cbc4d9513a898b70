import { answer, listOf, optional, record, textForm, truth, type RecordOf } from '@/core/api/record';
import { BankAccount, PaymentMethod, PointAmount, StockBalanceTable } from '@/core/api/sharedRecords';

// The channels use the same names, but send a value sometimes as a number and sometimes as a text. So most fields are
// read in text form, and one record serves all channels. A field that a channel does not send is the empty text.

/** A price list may bring a notice: why the channel is closed to the customer, and where its button leads. */
const board = { result: textForm, message: textForm, warning_message: textForm, warning_message_target: textForm };

/** What one litre of a product costs in a channel. */
export const FuelPrice = record({
  /** The id of the price: each channel has its own name for it. */
  shop_price_id: textForm,
  price_id: textForm,
  offer_id: textForm,
  product: textForm,
  product_color: textForm,
  /** The price for guests. With "1" in `show_display_price` customers see only this one, too. */
  display_price: textForm,
  show_display_price: textForm,
  cashdown_price: textForm,
  credit_price: textForm,
  /** The credit terms. */
  credit_name: textForm,
  /** "1" where the customer may pay this way, "0" where not. */
  cashdown_result: textForm,
  credit_result: textForm,
  /** Reward points for each litre. */
  cashdown_point: textForm,
  credit_point: textForm,
  price_header_name: textForm,
  terminal_name: textForm,
  terminal_city: textForm,
  /** Litres on offer. */
  offer_amount: textForm,
  close_time: textForm,
});
export type FuelPrice = RecordOf<typeof FuelPrice>;

const shop = {
  shop_id: textForm,
  shop_name: textForm,
  shop_phone: textForm,
  shop_city: textForm,
  shop_address: textForm,
};
const seller = {
  seller_id: textForm,
  seller_name: textForm,
  seller_email: textForm,
  seller_phone: textForm,
  seller_city: textForm,
  seller_address: textForm,
};

/**
 * A card of a price list. Terminal wholesale has sellers in place of shops: their fields begin with `seller_`, and their
 * prices are `wso_prices`.
 */
export const ShopListItem = record({
  shop_id: textForm,
  shop_name: textForm,
  shop_photo: textForm,
  city_name: textForm,
  seller_id: textForm,
  seller_name: textForm,
  seller_photo: textForm,
  show_choose_product_btn: truth,
  shop_prices: listOf(FuelPrice),
  wso_prices: listOf(FuelPrice),
});
export type ShopListItem = RecordOf<typeof ShopListItem>;
export const ShopListResponse = record({ ...board, data: listOf(ShopListItem) });

/** One shop with its prices; or a seller of terminal wholesale, with `seller_` fields and `wholesale_prices`. */
export const Shop = record({
  ...shop,
  shop_profile: textForm,
  ...seller,
  seller_photo: textForm,
  /** Whether it sells for payment at once, or on credit. */
  cashdown_permission: truth,
  credit_permission: truth,
  bank_accounts: listOf(BankAccount),
  shop_prices: listOf(FuelPrice),
  wholesale_prices: listOf(FuelPrice),
});
export type Shop = RecordOf<typeof Shop>;
export const ShopResponse = answer(Shop);

/** A city that the order can be delivered to. */
const RouteDestination = record({
  route_map_id: textForm,
  destination_city_id: textForm,
  destination_city_name: textForm,
  ron_price: textForm,
  diesel_price: textForm,
});

/** A chosen price, as the service sells it to this customer. */
export const OrderItem = record({
  /** Terminal wholesale names it `offer_id`. */
  price_id: textForm,
  offer_id: textForm,
  product: textForm,
  terminal: textForm,
  /** Kyat and points for each litre. */
  sale_price: textForm,
  sale_point: textForm,
  available_liter: textForm,
  /** A notice on this item. */
  available: textForm,
  duration: textForm,
  preorder_text: textForm,
});
export type OrderItem = RecordOf<typeof OrderItem>;

/** The answer to "may I buy this?" in every channel. It holds what the order form shows. */
export const OrderForm = record({
  ...seller,
  ...shop,
  bank_accounts: listOf(BankAccount),
  buyer_id: textForm,
  buyer_name: textForm,
  buyer_email: textForm,
  buyer_phone: textForm,
  buyer_nrc_no: textForm,
  buyer_city: textForm,
  buyer_address: textForm,
  /** A notice on the whole offer. */
  available: textForm,
  last_destination_city_id: textForm,
  last_destination_city_name: textForm,
  last_destination_address: textForm,
  cities: listOf(RouteDestination),
  payment_methods: listOf(PaymentMethod),
  customer_current_deposits: textForm,
  customer_current_points: textForm,
  customer_current_borrow_amounts: textForm,
  point_exchange_rate: optional(PointAmount),
  items: listOf(OrderItem),
  stock_balance: optional(StockBalanceTable),
});
export type OrderForm = RecordOf<typeof OrderForm>;
export const OrderFormResponse = answer(optional(OrderForm));

/** An order, or a sale against a demand, that the service has just stored. */
export const OrderStored = record({ order_number: textForm });

/** What the button of a price sends back to the service, unchanged. */
const PriceButtonAction = record({
  seller_id: textForm,
  price_id: textForm,
  pay_type: textForm,
  duration: textForm,
  stock_type: textForm,
});
const PriceCell = record({
  price: textForm,
  button_show: truth,
  button_action_parameters: optional(PriceButtonAction),
});
const PriceTabEntry = record({ available_liter: textForm, price_info: optional(PriceCell) });
const PriceTabSection = record({ title: textForm, price_title: textForm, price_group: listOf(PriceTabEntry) });
const PriceTabGroup = record({ product_name: textForm, product_color: textForm, tab_group: listOf(PriceTabSection) });
/** What wholesalers sell: a group for each product, in it a section for each kind of price. */
export const PriceTabsResponse = record({ ...board, show_to_buy_col: textForm, data: listOf(PriceTabGroup) });

const PurchaseDemandPrice = record({
  price_type: textForm,
  price: textForm,
  available_amount: textForm,
  pay_method: textForm,
  button_show: truth,
  button_text: textForm,
  button_action_parameters: optional(record({ demand_id: textForm })),
});
const PriceGroup = record({ title: textForm, price_group: listOf(PurchaseDemandPrice) });
const PurchaseDemandTabGroup = record({
  product_name: textForm,
  product_color: textForm,
  tab_group: listOf(PriceGroup),
});
/** What buyers ask for. */
export const PurchaseDemandBoardResponse = record({
  ...board,
  show_to_sell_col: textForm,
  data: listOf(PurchaseDemandTabGroup),
});

export const TerminalChoice = record({ terminal_id: textForm, terminal_name: textForm });
export type TerminalChoice = RecordOf<typeof TerminalChoice>;

/** The answer to "may I sell against this demand?" It holds what the form of the sale shows. */
export const PurchaseDemandCheckData = record({
  buyer_name: textForm,
  buyer_email: textForm,
  buyer_phone: textForm,
  buyer_city: textForm,
  buyer_address: textForm,
  product_name: textForm,
  stock_type: textForm,
  date_time: textForm,
  available_amount: textForm,
  price_type: textForm,
  price: textForm,
  due_date: textForm,
  pay_method: textForm,
  /** "1" in a field that begins with `show_`: the form asks for what it names. */
  show_terminal: textForm,
  terminals: listOf(TerminalChoice),
  show_do_requistion_approve: textForm,
  show_do_you_collect_due_fine: textForm,
});
export type PurchaseDemandCheckData = RecordOf<typeof PurchaseDemandCheckData>;
export const PurchaseDemandCheckResponse = answer(optional(PurchaseDemandCheckData));

/** A product, a city or a terminal to filter by. Each list fills only the id and the name of its own kind. */
const LookupItem = record({
  product_id: textForm,
  product_name: textForm,
  city_id: textForm,
  city_name: textForm,
  terminal_id: textForm,
  terminal_name: textForm,
});
export const LookupResponse = answer(listOf(LookupItem));
