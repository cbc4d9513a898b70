import { pagesIn } from '@/core/navigation/pages';

export const communityPages = pagesIn(
  () => import('./part'),
  [
    'CommunityHomePage',
    'CommunityPageScreen',
    'CommunitySearchPage',
    'PostDetailPage',
    'PostMediaViewer',
    'PostComposerPage',
    'PostCommentsPage',
    'CommentRepliesPage',
    'CommentEditPage',
    'FriendListPage',
    'UserProfilePage',
    'GroupsPage',
    'YourGroupsPage',
    'JoinedGroupsPage',
    'PendingInvitedGroupsPage',
    'CommunityGroupDetailPage',
    'GroupDetailPage',
    'GroupEditPage',
    'GroupMembersPage',
    'InviteMembersPage',
  ],
);
