import type { ScrollViewProps } from 'react-native';

const REST = 120;
let timer: ReturnType<typeof setTimeout>;

/** A browser only tells that a view scrolls: it rests when it has been silent. */
export const whenAtRest = (tell: (x: number) => void): ScrollViewProps => ({
  scrollEventThrottle: 16,
  onScroll: ({ nativeEvent: { contentOffset } }) => {
    const { x } = contentOffset;
    clearTimeout(timer);
    timer = setTimeout(() => tell(x), REST);
  },
});
