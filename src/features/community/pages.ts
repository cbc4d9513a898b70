import { comingSoon } from '@/core/ui/page/pages';

export const communityPages = {
  CommunityHomePage: comingSoon<{ postId?: string }>(),
  PostDetailPage: comingSoon<{ postId: string }>(),
  UserProfilePage: comingSoon<{ customerId: string; customerType: string }>(),
  GroupMembersPage: comingSoon<{ groupId: string; initialTab: number }>(),
  CommunityGroupDetailPage: comingSoon<{ groupId: string }>(),
};
