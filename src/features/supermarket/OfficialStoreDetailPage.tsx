import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { shopId: string };
export default function OfficialStoreDetailPage(_: Props) {
  return <ComingSoon />;
}
