import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { useTexts } from '../../i18n/texts';
import { resetToPage } from '../../navigation/navigation';
import { Text } from '../Text';
import { spacing } from '../theme';
import { Page } from './Page';

/** Stands in for what is not open yet. */
export default function ComingSoonPage() {
  const t = useTexts();
  return (
    <Page
      title="Coming Soon"
      event="ComingSoon"
      actions={[{ icon: 'home', label: t('home'), onPress: () => resetToPage('KelmFuelPage') }]}
    >
      <Image
        source={require('../../../../assets/images/coming_soon.png')}
        style={styles.picture}
        contentFit="contain"
      />
      <Text kind="heading" color="brand" center>
        Coming Soon!
      </Text>
      <Text center>We are working on something awesome.</Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  picture: { width: '80%', aspectRatio: 1, alignSelf: 'center', marginVertical: spacing.huge },
});
