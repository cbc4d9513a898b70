import type { Close } from '@/core/navigation/pages';
import { ComingSoon } from '@/core/ui/page/ComingSoon';
import type { CommunityGroup } from '../records';

type Props = { group?: CommunityGroup; close: Close<true> };
export default function GroupEditPage(_: Props) {
  return <ComingSoon />;
}
