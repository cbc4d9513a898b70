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
      // the tile has a play sign also without a picture
      () => undefined,
    );
  }, [address]);
  return picture && <Picture address={picture} style={StyleSheet.absoluteFill} />;
}
