import { ComingSoon } from '@/core/ui/page/ComingSoon';
import type { CommunityGroup, CommunityPost } from '../records';

type Props = {
  /** The one that is changed; a new one is written without it. */ post?: CommunityPost;
  group?: CommunityGroup;
};
export default function PostComposerPage(_: Props) {
  return <ComingSoon />;
}
