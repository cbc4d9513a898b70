import GroupListPage from './GroupListPage';

/** All groups, with links to the user's own. */
export default function GroupsPage() {
  return <GroupListPage type="1" />;
}
