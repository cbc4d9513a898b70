import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { postId: string };
export default function PostCommentsPage(_: Props) {
  return <ComingSoon />;
}
