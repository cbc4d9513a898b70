import GroupListPage from './GroupListPage';

/** All groups, and the ways to one's own. */
export default function GroupsPage() {
  return <GroupListPage type="1" />;
}
