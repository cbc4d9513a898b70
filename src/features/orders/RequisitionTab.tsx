import { EmptySlipView } from '@/core/ui/loading/statusViews';
import type { TabProps } from './orderKinds';

export function RequisitionTab(_: TabProps) {
  return <EmptySlipView />;
}
