import type { Query } from '@/core/api/http';
import type { Path } from '@/core/api/path';
import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { /** What it lists. */ title: string; path: Path; query?: Query };
export default function ProductListPage(_: Props) {
  return <ComingSoon />;
}
