import type { Ref } from 'react';
import { ScrollView as NativeScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';

/** For everything that scrolls: otherwise the first tap on a button in it would only close the keyboard. */
export const takesTaps = { keyboardShouldPersistTaps: 'handled' } as const;

export const ScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) => (
  // without a throttle, a browser only reports where scrolling begins and ends
  <NativeScrollView scrollEventThrottle={16} {...takesTaps} {...props} />
);
