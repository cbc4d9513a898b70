import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTexts } from '../../i18n/texts';
import { fetched } from '../../lazyPart';
import { showDialog } from '../dialogs/overlay';
import { IconButton } from '../Icon';
import { LoadingIndicator } from '../loading/LoadingIndicator';

export type Slide = {
  address: string | undefined;
  /** Never written to the phone's storage. */
  isPrivate?: boolean;
  /** Renders the player that replaces the picture when the user presses it. */
  play?: () => ReactElement;
};
export type PictureViewerProps = {
  slides: Slide[];
  /** The index of the slide that shows first. */
  first?: number;
  onShown?: (index: number) => void;
};

const styles = StyleSheet.create({
  waiting: { flex: 1, justifyContent: 'center', pointerEvents: 'none' },
  close: { position: 'absolute', end: 10 },
});

/** Pictures side by side, each to be enlarged with two fingers or a double tap, turned and saved. */
export const PictureViewer = fetched<PictureViewerProps>(
  async () => (await import('./PictureViewer')).default,
  <View style={styles.waiting}>
    <LoadingIndicator />
  </View>,
);

function PicturesOverPage({ close, ...pictures }: PictureViewerProps & { close: () => void }) {
  const t = useTexts();
  const { top } = useSafeAreaInsets();
  return (
    <>
      <PictureViewer {...pictures} />
      <View style={[styles.close, { top: top + 10 }]}>
        <IconButton name="close" color="onBrand" label={t('close')} onPress={close} />
      </View>
    </>
  );
}

const showSlides = (slides: Slide[], first = 0) =>
  showDialog('pictures', (close) => <PicturesOverPage slides={slides} first={first} close={close} />, {
    placement: 'full',
  });

/** Shows pictures over the whole page, beginning with the one at index `first`. */
export const showPictures = (addresses: (string | undefined)[], first?: number) =>
  showSlides(
    addresses.map((address) => ({ address })),
    first,
  );
export const showPicture = (address: string, { isPrivate }: Pick<Slide, 'isPrivate'> = {}) =>
  showSlides([{ address, isPrivate }]);
