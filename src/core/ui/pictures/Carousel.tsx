import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { isReadAloud } from '../../device/announce';
import { Pager } from '../scroll/Pager';
import { radius, spacing } from '../theme';
import { Picture } from './Picture';

type Slide = { image: string | undefined; title?: string };

type Props<Item> = {
  slides: Item[];
  height: number;
  /** Milliseconds until the next picture shows; with 0, only the user changes it. */
  interval?: number;
  fit?: 'cover' | 'contain';
  onPress: (slide: Item, place: number) => void;
};

/** Pictures that take turns, with a dot for each. */
export function Carousel<Item extends Slide>({ slides, height, interval = 4500, fit, onPress }: Props<Item>) {
  const focused = useIsFocused();
  const [shown, setShown] = useState(0);
  const [held, setHeld] = useState(false);
  useEffect(() => {
    if (!interval || !focused || held || slides.length < 2) return;
    const timer = setTimeout(async () => {
      // a screen reader would lose its place on the picture that it is reading
      if (!(await isReadAloud())) setShown((shown + 1) % slides.length);
    }, interval);
    return () => clearTimeout(timer);
  }, [shown, slides.length, interval, focused, held]);
  return (
    <View style={{ height }}>
      <Pager shown={Math.min(shown, slides.length - 1)} onShown={setShown} onHold={setHeld}>
        {slides.map((slide, index) => (
          <Pressable
            key={index}
            accessibilityRole="imagebutton"
            accessibilityLabel={slide.title}
            onPress={() => onPress(slide, index)}
            style={[styles.slide, { height }]}
          >
            <Picture address={slide.image} fit={fit} style={styles.picture} />
          </Pressable>
        ))}
      </Pager>
      {slides.length > 1 && (
        <View style={styles.dots}>
          {slides.map((_, index) => (
            <View key={index} style={[styles.dot, index === shown && styles.present]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { paddingHorizontal: spacing.tiny },
  picture: { height: '100%', borderRadius: radius.card },
  dots: {
    position: 'absolute',
    bottom: spacing.small,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
    pointerEvents: 'none',
    padding: 5,
    borderRadius: radius.card,
    backgroundColor: '#00000059',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#ffffff8c' },
  present: { width: 16, backgroundColor: '#ffffff' },
});
