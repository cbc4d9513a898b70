import { member } from '@/core/navigation/pages';
import CommentEditPage from './comments/CommentEditPage';
import CommentRepliesPage from './comments/CommentRepliesPage';
import PostCommentsPage from './comments/PostCommentsPage';
import PostComposerPage from './composer/PostComposerPage';
import CommunityHomePage from './feed/CommunityHomePage';
import CommunityPage from './feed/CommunityPage';
import CommunitySearchPage from './feed/CommunitySearchPage';
import GroupAboutPage from './groups/GroupAboutPage';
import GroupEditPage from './groups/GroupEditPage';
import GroupListPage from './groups/GroupListPage';
import GroupMembersPage from './groups/GroupMembersPage';
import GroupPage from './groups/GroupPage';
import GroupsPage from './groups/GroupsPage';
import InviteMembersPage from './groups/InviteMembersPage';
import FriendListPage from './people/FriendListPage';
import UserProfilePage from './people/UserProfilePage';
import PostDetailPage from './post/PostDetailPage';
import PostMediaViewer from './post/PostMediaViewer';

export default {
  CommunityHomePage,
  CommunityPageScreen: CommunityPage,
  CommunitySearchPage,

  PostDetailPage,
  PostMediaViewer,
  PostComposerPage,

  PostCommentsPage,
  CommentRepliesPage,
  CommentEditPage,

  FriendListPage,
  UserProfilePage,

  GroupsPage,
  YourGroupsPage: member(GroupListPage, { type: '3' }),
  JoinedGroupsPage: member(GroupListPage, { type: '2' }),
  PendingInvitedGroupsPage: member(GroupListPage, { type: '6' }),
  CommunityGroupDetailPage: GroupPage,
  GroupDetailPage: GroupAboutPage,
  GroupEditPage,
  GroupMembersPage,
  InviteMembersPage,
};
