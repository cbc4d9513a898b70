import { StyleSheet, useWindowDimensions } from 'react-native';

import { customer } from '../api/client';
import type { Path } from '../api/path';
import { SliderResponse } from '../api/sharedRecords';
import { useTexts } from '../i18n/texts';
import { Moving } from '../ui/animation';
import { Button } from '../ui/Button';
import { Carousel } from '../ui/pictures/Carousel';
import { showPicture } from '../ui/pictures/showPicture';
import { radius, spacing, useColors } from '../ui/theme';
import { useResult } from './useResult';

/** The pictures that the service wants shown at the top of a page, half as high as the screen is wide. */
export function PictureSlider({ from, interval }: { from: Path; interval?: number }) {
  const t = useTexts();
  const { soft } = useColors();
  const height = useWindowDimensions().width / 2;
  const { result, reload } = useResult(customer, from, SliderResponse);
  switch (result.state) {
    case 'data':
      return (
        result.data.data.length > 0 && (
          <Carousel
            slides={result.data.data}
            height={height}
            interval={interval}
            onPress={({ image }) => {
              if (image) void showPicture(image);
            }}
          />
        )
      );
    case 'refused':
    case 'error':
      return <Button label={t('try_again')} icon="reload" look="plain" onPress={() => reload()} />;
    default:
      return <Moving movement="glow" style={[styles.coming, { height, backgroundColor: soft }]} />;
  }
}

const styles = StyleSheet.create({
  // has the place and the shape of the first picture
  coming: { marginHorizontal: spacing.tiny, borderRadius: radius.card },
});
