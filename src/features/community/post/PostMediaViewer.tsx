import { ComingSoon } from '@/core/ui/page/ComingSoon';
import type { CommunityPost } from '../records';

type Props = { post: CommunityPost; /** Of the file that shows first. */ index: number };
export default function PostMediaViewer(_: Props) {
  return <ComingSoon />;
}
