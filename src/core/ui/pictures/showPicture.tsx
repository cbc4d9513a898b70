import { StyleSheet, View } from 'react-native';

import { fetched } from '../../code';
import { showDialog } from '../dialogs/overlay';
import { LoadingIndicator } from '../loading/LoadingIndicator';

const styles = StyleSheet.create({ waiting: { flex: 1, justifyContent: 'center', pointerEvents: 'none' } });

const PictureViewer = fetched(
  async () => (await import('./PictureViewer')).default,
  <View style={styles.waiting}>
    <LoadingIndicator />
  </View>,
);

/** Shows a picture large over the page; it can be enlarged with two fingers or a double tap. */
export const showPicture = (address: string) =>
  showDialog((close) => <PictureViewer address={address} close={close} />, { placement: 'full' });
