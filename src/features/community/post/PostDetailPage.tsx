import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { postId: string; /** Opened by a link or a notification: without a menu. */ fromLink?: boolean };
export default function PostDetailPage(_: Props) {
  return <ComingSoon />;
}
