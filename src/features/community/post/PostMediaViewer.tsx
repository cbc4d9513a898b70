import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Page } from '@/core/page/Page';
import { PictureViewer } from '@/core/ui/pictures/showPicture';
import { spacing } from '@/core/ui/theme';
import { SoundPlayer } from '../media/SoundPlayer';
import { VideoPlayer } from '../media/VideoPlayer';
import { PersonName } from '../people/PersonName';
import type { CommunityPost, PostMediaFile } from '../records';
import { playedIn } from './PostPlayer';

type Props = { post: CommunityPost; /** The index of the file to begin with. */ index: number };

/** All photos, videos and clips of a post, one at a time. */
export default function PostMediaViewer({ post, index }: Props) {
  const { files, customer_name: name, customer_profile: profile, is_admin: isAdmin } = post;
  const [shown, setShown] = useState(index);
  const slideOf = (file: PostMediaFile) => {
    const played = playedIn(post, file);
    const play =
      played &&
      (() =>
        played.sound ? (
          <SoundPlayer address={played.sound} begins />
        ) : (
          <VideoPlayer videoId={played.video ?? ''} begins />
        ));
    return { address: file.thumbnail, play };
  };
  return (
    <Page
      title={`${shown + 1} / ${files.length}`}
      picture={profile ?? ''}
      top={
        <View style={styles.author}>
          <PersonName name={name} isAdmin={isAdmin} />
        </View>
      }
      scroll={false}
      padded={false}
    >
      <PictureViewer slides={files.map(slideOf)} first={index} onShown={setShown} />
    </Page>
  );
}

const styles = StyleSheet.create({
  author: { alignItems: 'center', paddingHorizontal: spacing.large, paddingBottom: spacing.small },
});
