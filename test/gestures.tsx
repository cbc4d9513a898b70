import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';

// Replaces the libraries for gestures and animations: they have 500 files, and only journeys move pictures.
export { View as GestureHandlerRootView };
export default { View };
export const useSharedValue = () => ({ set: () => undefined });
export const useAnimatedStyle = () => undefined;

type GalleryProps<One> = { data: One[]; renderItem: (one: One, index: number) => ReactNode };
export const Gallery = <One,>({ data, renderItem }: GalleryProps<One>) =>
  data.map((one, index) => <Fragment key={index}>{renderItem(one, index)}</Fragment>);
export const fitContainer = (_shape: number, room: object) => room;
