import { pushPage } from '@/core/navigation/navigation';
import { useKnownProfile } from '@/core/session/profile';
import { Ways, type Way } from '../Ways';

const ways: Way[] = [
  { label: 'create_group', open: () => pushPage('GroupEditPage') },
  { label: 'your_group', open: () => pushPage('YourGroupsPage') },
  { label: 'joined_group', open: () => pushPage('JoinedGroupsPage') },
  { label: 'pending_invited', open: () => pushPage('PendingInvitedGroupsPage') },
];

/** Links to the form for a new group and to the user's own groups. */
export function GroupWays() {
  const mayCreate = useKnownProfile('customer')?.is_community_group === true;
  return <Ways ways={ways.filter(({ label }) => mayCreate || label !== 'create_group')} />;
}
