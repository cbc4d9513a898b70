import { ComingSoon } from '@/core/ui/page/ComingSoon';

type Props = { customerId: string; customerType: string };
export default function UserProfilePage(_: Props) {
  return <ComingSoon />;
}
