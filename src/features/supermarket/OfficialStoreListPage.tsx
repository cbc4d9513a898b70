import { ComingSoon } from '@/core/ui/page/ComingSoon';

export default function OfficialStoreListPage() {
  return <ComingSoon />;
}
