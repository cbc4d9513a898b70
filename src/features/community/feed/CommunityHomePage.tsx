import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { /** Opens over the feed. */ postId?: string };
export default function CommunityHomePage(_: Props) {
  return <ComingSoon />;
}
