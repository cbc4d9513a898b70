/** What an importer enters for the products of a shipment, each by its id. */
export type Booking = {
  /** In the order in which they were ticked. */
  ticked: readonly string[];
  amounts: Readonly<Record<string, string>>;
  /** The amounts that the service is told of. It goes on hearing of a product that has been unticked. */
  told: Readonly<Record<string, string>>;
};

export const nothingBooked: Booking = { ticked: [], amounts: {}, told: {} };

/** Whoever types an amount wants the product, also after it was unticked. */
export function enterAmount({ ticked, amounts, told }: Booking, id: string, amount: string): Booking {
  const isWanted = ticked.includes(id) || amount !== '';
  return {
    ticked: isWanted && !ticked.includes(id) ? [...ticked, id] : ticked,
    amounts: { ...amounts, [id]: amount },
    told: isWanted ? { ...told, [id]: amount } : told,
  };
}

export const tick = ({ ticked, amounts, told }: Booking, id: string): Booking => ({
  ticked: ticked.includes(id) ? ticked.filter((one) => one !== id) : [...ticked, id],
  amounts,
  told: { ...told, [id]: amounts[id] ?? '' },
});

/** The service's name for the amount of a product. */
export const amountField = (id: string) => `quota_taken_amount_${id}`;

export const bookingFields = ({ ticked, told }: Booking) => ({
  ...Object.fromEntries(Object.entries(told).map(([id, amount]) => [amountField(id), amount])),
  shipment_product_id: ticked.join(','),
});
