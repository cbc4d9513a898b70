import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useResult } from '@/core/api/useResult';
import { useTexts } from '@/core/i18n/texts';
import { closePage, pushPage } from '@/core/navigation/navigation';
import { usePageKey } from '@/core/navigation/usePageKey';
import { ApiStateView } from '@/core/ui/loading/statusViews';
import { Page } from '@/core/ui/page/Page';
import { Picture } from '@/core/ui/pictures/Picture';
import { radius, spacing } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import { PostDetailResponse, type CommunityPost } from '../records';
import { posts } from '../store';
import { PostFoot } from './PostFoot';
import { PostHeader } from './PostHeader';
import { PHOTO } from './PostMediaGrid';
import { playedIn, PostPlayer } from './PostPlayer';
import { PostText } from './PostText';

const detailOf = (id: string) => path`community-post/detail/${id}`;

type Props = { postId: string; /** Opened by a link or a notification: without a menu. */ fromLink?: boolean };

export default function PostDetailPage({ postId, fromLink = false }: Props) {
  const t = useTexts();
  const page = usePageKey();
  const { result, reload } = useResult(customer, detailOf(postId), PostDetailResponse, {
    keepFresh: true,
    onAnswer: ({ data }, askedAt) => posts.keep([data], askedAt),
  });
  const known = posts.useKnown(postId);
  const isGone = posts.useIsGone(postId);
  // such as by a notification that is older
  const [wasGone] = useState(isGone);
  const isMissing = result.state === 'error' && result.error === 'not_found';
  useEffect(() => {
    // somebody else has deleted it
    if (isMissing && known) posts.drop(known);
  }, [isMissing, known]);
  const isDeleted = isGone && !wasGone && !isMissing;
  useEffect(() => {
    if (isDeleted) closePage(page);
  }, [isDeleted, page]);
  // a list has told most of it already
  const isKnown = known && !isGone && (result.state === 'loading' || result.state === 'error');
  return (
    <Page title={t('post_detail')} onRefresh={reload}>
      <ApiStateView<{ data: CommunityPost }>
        result={isKnown ? { state: 'data', data: { data: known } } : result}
        retry={reload}
      >
        {({ data }) => <WholePost post={data} hasMenu={!fromLink} />}
      </ApiStateView>
    </Page>
  );
}

function WholePost({ post: given, hasMenu }: { post: CommunityPost; hasMenu: boolean }) {
  const t = useTexts();
  const post = posts.useNewest(given);
  return (
    <View style={styles.post}>
      <PostHeader post={post} hasMenu={hasMenu} />
      <PostText post={post} />
      {post.files.map((file, index) => {
        const played = playedIn(post, file);
        return played ? (
          <View key={index} style={styles.file}>
            <PostPlayer played={played} file={file} />
          </View>
        ) : (
          <Touchable
            key={index}
            accessibilityRole="imagebutton"
            accessibilityLabel={`${t('photo')} ${index + 1}`}
            onPress={() => pushPage('PostMediaViewer', { post, index })}
            style={styles.file}
          >
            <Picture address={file.thumbnail} style={styles.photo} />
          </Touchable>
        );
      })}
      <PostFoot post={post} isWhole />
    </View>
  );
}

const styles = StyleSheet.create({
  post: { gap: spacing.medium },
  file: { borderRadius: radius.card, overflow: 'hidden' },
  photo: { aspectRatio: PHOTO },
});
