import { StyleSheet, View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { isBlank } from '@/core/text';
import { UserAvatar } from '@/core/ui/pictures/UserAvatar';
import { Text } from '@/core/ui/Text';
import { spacing, useColors } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import { CommentBubble } from '../comments/CommentBubble';
import type { CommunityComment } from '../records';
import { comments } from '../store';

type Props = { comment: CommunityComment; hasMore: boolean; onPress: () => void };

/** The latest comment below a post. A press opens all comments. */
export function LatestComment({ comment: given, hasMore, onPress }: Props) {
  const t = useTexts();
  const { line } = useColors();
  const comment = comments.useNewest(given);
  if (comments.useIsGone(comments.id(given))) return null;
  return (
    <Touchable onPress={onPress} style={[styles.row, { borderColor: line }]}>
      <UserAvatar address={comment.customer_profile} size={40} />
      <View style={styles.texts}>
        <CommentBubble comment={comment} />
        {!isBlank(comment.human_date) && <Text kind="note">{comment.human_date}</Text>}
        {hasMore && (
          <Text kind="strong" color="info">
            {t('view_more_cmt')}
          </Text>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.small,
    paddingTop: spacing.medium,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: spacing.tiny },
});
