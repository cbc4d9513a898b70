import { EmptySlipView } from '@/core/ui/loading/statusViews';
import type { TabProps } from './orderKinds';

export function PaySlipTab(_: TabProps) {
  return <EmptySlipView />;
}
