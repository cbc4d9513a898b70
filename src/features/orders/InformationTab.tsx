import { EmptySlipView } from '@/core/ui/loading/statusViews';
import type { TabProps } from './orderKinds';

export function InformationTab(_: TabProps) {
  return <EmptySlipView />;
}
