import { countPoints, useTexts } from '@/core/i18n/texts';
import { useIsGuest } from '@/core/session/session';
import { isBlank } from '@/core/text';
import { PriceTable } from '@/core/ui/PriceTable';
import { priceKinds, priceText, type KindsOf, type PriceKind } from './prices';
import type { FuelPrice } from './records';

/** A row for each product, and a column for each kind of price that any of them has. */
export function FuelPriceTable({ prices, kindsOf }: { prices: FuelPrice[]; kindsOf: KindsOf }) {
  const t = useTexts();
  const isGuest = useIsGuest();
  const rows = prices.map((price) => ({ price, kinds: kindsOf(price, isGuest) }));
  const columns = (Object.keys(priceKinds) as PriceKind[]).filter((kind) =>
    rows.some(({ kinds }) => kinds.includes(kind)),
  );
  if (rows.length === 0) return null;
  const cell = (price: FuelPrice, kind: PriceKind) => {
    const { price: field, point } = priceKinds[kind];
    const points = point && price[point];
    return { text: priceText(price[field]), note: isBlank(points) ? undefined : countPoints(t, points, 'point_liter') };
  };
  return (
    <PriceTable
      head={{
        name: { text: t('type'), note: t('kyat_liter') },
        prices: columns.map((kind) => ({ text: t(priceKinds[kind].label) })),
      }}
      rows={rows.map(({ price, kinds }) => ({
        name: { text: price.product },
        prices: columns.map((kind) => (kinds.includes(kind) ? cell(price, kind) : { text: '-' })),
      }))}
    />
  );
}
