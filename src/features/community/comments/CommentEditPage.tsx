import { ComingSoon } from '@/core/ui/page/ComingSoon';
import type { CommunityComment } from '../records';

type Props = { comment: CommunityComment };
export default function CommentEditPage(_: Props) {
  return <ComingSoon />;
}
