import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingIndicator } from '../loading/LoadingIndicator';
import { showDialog } from '../dialogs/overlay';

const PictureViewer = lazy(() => import('./PictureViewer'));

/** Shows a picture large over the page; it can be enlarged with two fingers or a double tap. */
export const showPicture = (address: string) =>
  showDialog(
    (close) => (
      <Suspense
        fallback={
          <View style={styles.waiting}>
            <LoadingIndicator />
          </View>
        }
      >
        <PictureViewer address={address} close={close} />
      </Suspense>
    ),
    { placement: 'full' },
  );

const styles = StyleSheet.create({ waiting: { flex: 1, justifyContent: 'center', pointerEvents: 'none' } });
