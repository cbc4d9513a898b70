import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { PagedList } from '@/core/page/PagedList';
import { useKnownProfile } from '@/core/session/profile';
import { CommunityCommentPage } from '../records';
import { comments } from '../store';
import { useCommunityList } from '../useCommunityList';
import { CommentField } from './CommentField';
import { CommentRow } from './CommentRow';

const commentsOn = (postId: string) => path`community-post/${postId}/comments`;

/** What people say about a post, the latest first. */
export default function PostCommentsPage({ postId }: { postId: string }) {
  const t = useTexts();
  const mayWrite = useKnownProfile('customer')?.is_community_comment === true;
  const list = useCommunityList(comments, commentsOn(postId), CommunityCommentPage, { keepFresh: true });
  return (
    <Page
      title={t('comment')}
      scroll={false}
      padded={false}
      foot={mayWrite && <CommentField postId={postId} label={t('write_comment')} list={list} />}
    >
      <PagedList list={list} renderItem={(comment) => <CommentRow comment={comment} />} />
    </Page>
  );
}
