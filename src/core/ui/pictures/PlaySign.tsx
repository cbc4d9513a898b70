import { StyleSheet, View } from 'react-native';

import { Icon } from '../Icon';
import { useColors } from '../theme';

/** Tells that a picture plays when it is pressed. */
export const PlaySign = ({ size }: { size: number }) => (
  <View style={[styles.sign, { width: size, height: size, borderRadius: size, backgroundColor: useColors().brand }]}>
    <Icon name="play" size={size * 0.6} color="onBrand" />
  </View>
);

const styles = StyleSheet.create({
  sign: { alignItems: 'center', justifyContent: 'center' },
});
