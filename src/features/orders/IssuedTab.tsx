import { EmptySlipView } from '@/core/ui/loading/statusViews';
import type { IssuedRecord } from './records';

export function IssuedTab(_: { records: IssuedRecord[] }) {
  return <EmptySlipView />;
}
