import { EmptySlipView } from '@/core/ui/loading/statusViews';
import type { OrderKindName } from './orderKinds';

/** The customer's orders of one kind, with a search. */
export function OrderList(_: { kind: OrderKindName }) {
  return <EmptySlipView />;
}
