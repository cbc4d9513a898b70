import { EmptySlipView } from '@/core/ui/loading/statusViews';
import type { TabProps } from './orderKinds';

export type Paper = 'invoice' | 'receipt' | 'fineInvoice' | 'cancellation';

export function PaperTab(_: TabProps & { paper: Paper }) {
  return <EmptySlipView />;
}
