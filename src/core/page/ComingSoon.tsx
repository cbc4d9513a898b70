import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { Text } from '../ui/Text';
import { spacing } from '../ui/theme';

/** Says that something is not offered yet. */
export const ComingSoon = () => (
  <>
    <Image source={require('../../../assets/images/coming_soon.png')} style={styles.picture} contentFit="contain" />
    <Text kind="heading" color="brand" center>
      Coming Soon!
    </Text>
    <Text center>We are working on something awesome.</Text>
  </>
);

const styles = StyleSheet.create({
  picture: { width: '80%', aspectRatio: 1, alignSelf: 'center', marginVertical: spacing.huge },
});
