import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';

// Stands in for what moves pictures under a finger: no test has one, and the libraries are 500 files. A journey leafs in earnest.
export { View as GestureHandlerRootView };
export default { View };
export const useSharedValue = () => ({ set: () => undefined });
export const useAnimatedStyle = () => undefined;

type GalleryProps<One> = { data: One[]; renderItem: (one: One, index: number) => ReactNode };
export const Gallery = <One,>({ data, renderItem }: GalleryProps<One>) =>
  data.map((one, index) => <Fragment key={index}>{renderItem(one, index)}</Fragment>);
export const fitContainer = (_shape: number, room: object) => room;
