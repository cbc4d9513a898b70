import type { ScrollViewProps } from 'react-native';

/** The props that tell where a scrolled view has come to rest. */
export const whenAtRest = (tell: (x: number) => void): ScrollViewProps => ({
  onMomentumScrollEnd: ({ nativeEvent: { contentOffset } }) => tell(contentOffset.x),
});
