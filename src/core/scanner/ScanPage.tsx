import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { useTexts } from '../i18n/texts';
import { Page } from '../page/Page';
import { Button } from '../ui/Button';
import { SharedCard } from '../ui/SharedCard';
import { Text } from '../ui/Text';
import { spacing } from '../ui/theme';

type Props = { title: string; text: string; event?: string; onPress: () => void };

/** A page that tells the user what to scan, with the button that opens the scanner. */
export function ScanPage({ title, text, event, onPress }: Props) {
  const t = useTexts();
  return (
    <Page title={title} event={event}>
      <SharedCard flush style={styles.card}>
        <Image source={require('../../../assets/icons/qr_code.png')} style={styles.picture} contentFit="contain" />
        <Text center>{text}</Text>
        <Button label={t('scan')} icon="scan" onPress={onPress} style={styles.button} />
      </SharedCard>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.large, padding: spacing.large },
  picture: { width: '60%', aspectRatio: 1 },
  button: { alignSelf: 'stretch' },
});
