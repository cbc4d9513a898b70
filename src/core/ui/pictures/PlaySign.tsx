import { StyleSheet, View } from 'react-native';

import { Icon } from '../Icon';

/** Tells that a picture plays when it is pressed. */
export const PlaySign = ({ size }: { size: number }) => (
  <View style={[styles.sign, { width: size, height: size, borderRadius: size }]}>
    <Icon name="play" size={size * 0.6} color="onBrand" />
  </View>
);

const styles = StyleSheet.create({
  sign: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#009688d9' },
});
