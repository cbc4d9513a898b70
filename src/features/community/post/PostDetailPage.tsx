import { StyleSheet, View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import type { Close } from '@/core/navigation/pages';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { Picture } from '@/core/ui/pictures/Picture';
import { radius, spacing } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import { storedPosts } from '../changing';
import type { CommunityPost } from '../records';
import { useStored } from '../useStored';
import { PostFoot } from './PostFoot';
import { PostHeader } from './PostHeader';
import { PHOTO } from './PostMediaGrid';
import { playedIn, PostPlayer } from './PostPlayer';
import { PostText } from './PostText';

type Props = {
  postId: string;
  /** True if a link or a notification has opened the page. Then it has no menu. */
  fromLink?: boolean;
  close: Close;
};

export default function PostDetailPage({ postId, fromLink = false, close }: Props) {
  const t = useTexts();
  const { result, reload } = useStored(storedPosts, postId, close);
  return (
    <Page title={t('post_detail')} onRefresh={reload}>
      <ApiStateView result={result} retry={reload}>
        {({ data }) => <WholePost post={data} hasMenu={!fromLink} />}
      </ApiStateView>
    </Page>
  );
}

function WholePost({ post, hasMenu }: { post: CommunityPost; hasMenu: boolean }) {
  const t = useTexts();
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
      <View>
        <PostFoot post={post} isWhole />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  post: { gap: spacing.medium },
  file: { borderRadius: radius.card, overflow: 'hidden' },
  photo: { aspectRatio: PHOTO },
});
