import FriendListPage from './FriendListPage';

/** Everybody in the community, and the ways to the reader's friends and requests. */
export default function FriendsPage() {
  return <FriendListPage type="1" />;
}
