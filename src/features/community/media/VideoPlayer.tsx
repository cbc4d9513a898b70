import { Text } from '@/core/ui/Text';

/** Plays a video of the video host. */
export function VideoPlayer({ videoId }: { videoId: string }) {
  return <Text>{videoId}</Text>;
}
