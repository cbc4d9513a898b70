import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { choose } from '@/core/ui/dialogs/choose';
import { Icon } from '@/core/ui/Icon';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import { usePlaysAlone } from './playing';
import type { Rendition } from './renditions';

/** Good enough only where there is nothing else. */
const POOREST = '240p';

const SECONDS_AHEAD = 50;
const SECONDS_TO_BEGIN = 2.5;
const setUp = (player: VideoPlayer) => {
  player.bufferOptions = { preferredForwardBufferDuration: SECONDS_AHEAD, minBufferForPlayback: SECONDS_TO_BEGIN };
};

/** A player knows no place in a video before it has begun to load it. */
function startFrom(time: number, player: VideoPlayer) {
  const loading = player.addListener('statusChange', ({ status }) => {
    if (status !== 'readyToPlay') return;
    loading.remove();
    player.currentTime = time;
  });
}

type Props = { /** The best last. */ renditions: Rendition[]; begins: boolean };

/** The picture of a video, with the phone's own controls under it, and the choice of its quality. */
export function VideoScreen({ renditions, begins }: Props) {
  const t = useTexts();
  const [shown, setShown] = useState(renditions.at(-1)!);
  const player = useVideoPlayer(shown.url, setUp);
  const [isPlaying, setIsPlaying] = useState(false);
  const [fillsScreen, setFillsScreen] = useState(false);
  const view = usePlaysAlone(isPlaying, () => player.pause(), fillsScreen);

  /** Where the video goes on in another quality. */
  const place = useRef({ time: 0, isPlaying: begins });
  const goOn = useEffectEvent(() => {
    const { time, isPlaying: goesOn } = place.current;
    if (time) startFrom(time, player);
    if (goesOn) player.play();
  });
  useEffect(() => {
    const following = player.addListener('playingChange', (change) => setIsPlaying(change.isPlaying));
    goOn();
    return () => following.remove();
  }, [player]);

  const choices = renditions.filter(({ quality }) => quality !== POOREST);
  const chooseQuality = async () => {
    const chosen = await choose({
      title: t('quality'),
      items: choices,
      label: ({ quality }) => quality,
      chosen: shown,
    });
    if (!chosen || chosen.url === shown.url) return;
    place.current = { time: player.currentTime, isPlaying: player.playing };
    setShown(chosen);
  };
  return (
    <View ref={view} style={styles.screen}>
      <VideoView
        player={player}
        contentFit="contain"
        fullscreenOptions={{ enable: true }}
        onFullscreenEnter={() => setFillsScreen(true)}
        onFullscreenExit={() => setFillsScreen(false)}
        style={styles.picture}
      />
      {choices.length > 1 && (
        <Touchable
          accessibilityLabel={`${t('quality')}: ${shown.quality}`}
          onPress={chooseQuality}
          style={styles.quality}
        >
          <Icon name="settings" size={16} color="onBrand" />
          <Text kind="label" color="onBrand">
            {shown.quality}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  picture: { flex: 1, width: '100%' },
  quality: {
    position: 'absolute',
    top: 0,
    right: 0,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.tiny,
    paddingHorizontal: spacing.medium,
    backgroundColor: '#00000080',
  },
});
