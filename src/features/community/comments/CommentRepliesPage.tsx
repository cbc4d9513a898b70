import { StyleSheet } from 'react-native';

import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { PagedList } from '@/core/page/PagedList';
import { useKnownProfile } from '@/core/session/profile';
import { known } from '@/core/text';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { CommentReplyPage, type AnyComment } from '../records';
import { comments } from '../store';
import { useCommunityList } from '../useCommunityList';
import { CommentField } from './CommentField';
import { CommentFoot } from './CommentFoot';
import { CommentTile } from './CommentTile';

const repliesTo = (id = '') => path`community-post/comment/${id}/replies`;

/** A comment with all that was answered. */
export default function CommentRepliesPage({ comment: given }: { comment: AnyComment }) {
  const t = useTexts();
  const mayWrite = useKnownProfile('customer')?.is_community_comment === true;
  const comment = comments.useNewest(given);
  const { id, community_post_id: postId } = comment;
  const list = useCommunityList(comments, repliesTo(id), CommentReplyPage, { keepFresh: true });
  return (
    <Page
      title={t('reply')}
      scroll={false}
      padded={false}
      foot={mayWrite && <CommentField postId={known(postId)} answers={id} label={t('write_reply')} list={list} />}
    >
      <PagedList
        list={list}
        header={
          <CommentTile comment={comment} isHead>
            <CommentFoot comment={comment} />
          </CommentTile>
        }
        renderItem={(reply) => <Reply reply={reply} />}
      />
    </Page>
  );
}

function Reply({ reply: given }: { reply: AnyComment }) {
  const reply = comments.useNewest(given);
  return (
    <CommentTile comment={reply} isReply>
      <Text kind="note" style={styles.age}>
        {known(reply.human_date)}
      </Text>
    </CommentTile>
  );
}

const styles = StyleSheet.create({ age: { paddingLeft: spacing.medium, paddingTop: spacing.tiny } });
