import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { useColors } from './theme';

/** The mark with two arcs turning round it. */
export function LoadingIndicator({ size = 40 }: { size?: number }) {
  const { brand } = useColors();
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.loop(Animated.timing(turn, { toValue: 1, duration: 1200, easing: Easing.linear, useNativeDriver: false }));
    turning.start();
    return () => turning.stop();
  }, [turn]);
  const circle = { width: size, height: size, borderRadius: size };
  return (
    <View style={styles.place} accessibilityRole="progressbar" accessibilityLabel="Loading">
      <Image source={require('../../../assets/icons/loading.png')} style={circle} />
      <Animated.View
        style={[styles.ring, circle, { borderTopColor: brand, borderBottomColor: brand, transform: [{ rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { padding: 8, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', borderWidth: 2, borderColor: 'transparent' },
});
