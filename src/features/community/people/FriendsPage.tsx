import FriendListPage from './FriendListPage';

/** Everybody in the community, with links to the user's friends and requests. */
export default function FriendsPage() {
  return <FriendListPage type="1" />;
}
