import { getThumbnailAsync } from 'expo-video-thumbnails';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Picture } from '@/core/ui/pictures/Picture';

/** The first picture of a video on this phone. */
export function VideoPicture({ address }: { address: string }) {
  const [picture, setPicture] = useState<string>();
  useEffect(() => {
    getThumbnailAsync(address, { time: 0, quality: 0.5 }).then(
      ({ uri }) => setPicture(uri),
      // a plain tile shows that there is a video
      () => undefined,
    );
  }, [address]);
  return picture && <Picture address={picture} style={StyleSheet.absoluteFill} />;
}
