import { StyleSheet, View } from 'react-native';

import { useTexts } from '../i18n/texts';
import { Button } from '../ui/Button';
import { ProgressRing } from '../ui/loading/ProgressRing';
import { Text } from '../ui/Text';
import { spacing } from '../ui/theme';
import type { useDocument } from './useDocument';

/** Saves a document; once it is saved, says so and hands the latest one to other apps. A ring takes its place meanwhile. */
export function DocumentButton({
  document: { saved, busy, fraction, save, share },
}: {
  document: ReturnType<typeof useDocument>;
}) {
  const t = useTexts();
  if (busy)
    return (
      <View style={styles.ring}>
        <ProgressRing fraction={fraction} size={72} />
      </View>
    );
  return (
    <View style={styles.buttons}>
      {saved && (
        <Text kind="note" color="success" center aria-live="polite">
          {t('saved')}
        </Text>
      )}
      {share ? (
        <Button label={t('share')} icon="share" look="outlined" onPress={share} />
      ) : (
        <Button label={t('download')} icon="download" look="outlined" onPress={save} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: 'center' }, buttons: { gap: spacing.tiny } });
