import { createContext, useContext, useEffect, useEffectEvent, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import { spacing } from './theme';

/** Brings a refused field into sight. */
export const ShowRefused = createContext<(field: View) => void>(() => undefined);

/** For a page that scrolls: whoever presses the button at its end sees the first field that needs a change. */
export function useRefusedFields() {
  const view = useRef<KeyboardAwareScrollViewRef>(null);
  const offset = useRef(0);
  const shown = useRef(false);
  const show = (field: View) => {
    // all refused fields tell at once, from top to bottom
    if (shown.current) return;
    shown.current = true;
    setTimeout(() => { shown.current = false; });
    field.measureInWindow((_x, top) => view.current?.getNativeScrollRef()?.measureInWindow((_viewX, start) => {
      if (top < start) view.current?.scrollTo({ y: offset.current + top - start - spacing.small });
    }));
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => { offset.current = nativeEvent.contentOffset.y; };
  return { show, scrolling: { ref: view, onScroll, scrollEventThrottle: 16 } };
}

/** For the field itself; each refusal gives it a new error. */
export function useShownWhenRefused(error: string | string[] | undefined) {
  const field = useRef<View>(null);
  const show = useContext(ShowRefused);
  const tell = useEffectEvent(() => { if (error?.length && field.current) show(field.current); });
  useEffect(() => tell(), [error]);
  return field;
}
