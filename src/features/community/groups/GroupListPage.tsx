import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { type: '2' | '3' | '6' };
export default function GroupListPage(_: Props) {
  return <ComingSoon />;
}
