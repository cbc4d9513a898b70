import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTexts } from '../../i18n/texts';
import { IconButton } from '../Icon';
import { Picture } from './Picture';

const LARGEST = 5;
const LARGE = 2.5;

/** Loaded with the first picture that is looked at. */
export default function PictureViewer({ address, close }: { address: string; close: () => void }) {
  const t = useTexts();
  const { top } = useSafeAreaInsets();
  const { width, height: screen } = useWindowDimensions();
  const height = screen / 2.5;
  const scale = useSharedValue(1);
  const before = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);

  const settle = () => {
    'worklet';
    // no further than the picture's edge
    const [acrossLimit, downLimit] = [((scale.get() - 1) * width) / 2, ((scale.get() - 1) * height) / 2];
    x.set(withTiming(Math.min(acrossLimit, Math.max(-acrossLimit, x.get()))));
    y.set(withTiming(Math.min(downLimit, Math.max(-downLimit, y.get()))));
  };
  const pinch = Gesture.Pinch()
    .onStart(() => {
      before.set(scale.get());
    })
    .onUpdate((event) => {
      scale.set(Math.min(LARGEST, Math.max(1, before.get() * event.scale)));
    })
    .onEnd(settle);
  const pan = Gesture.Pan()
    .onChange(({ changeX, changeY }) => {
      if (scale.get() === 1) return;
      x.set(x.get() + changeX);
      y.set(y.get() + changeY);
    })
    .onEnd(settle);
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => {
      scale.set(withTiming(scale.get() > 1 ? 1 : LARGE));
      x.set(withTiming(0));
      y.set(withTiming(0));
    });
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  return (
    // here and not round the whole app: gestures are a fourth of the code that it would start with
    <GestureHandlerRootView style={[StyleSheet.absoluteFill, styles.view]}>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
        <Animated.View style={[{ width, height }, moved]}>
          <Picture address={address} fit="contain" style={StyleSheet.absoluteFill} />
        </Animated.View>
      </GestureDetector>
      <View style={[styles.close, { top: top + 10 }]}>
        <IconButton name="close" color="onBrand" label={t('close')} onPress={close} />
      </View>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  close: { position: 'absolute', end: 10 },
});
