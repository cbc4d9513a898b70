import { ComingSoon } from '@/core/ui/page/ComingSoon';
import type { CommunityGroup } from '../records';

type Props = { group: CommunityGroup };
export default function GroupAboutPage(_: Props) {
  return <ComingSoon />;
}
