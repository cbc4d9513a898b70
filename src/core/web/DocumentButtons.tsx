import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { announce } from '../device/announce';
import { useTexts } from '../i18n/texts';
import { Button } from '../ui/Button';
import { ProgressRing } from '../ui/loading/ProgressRing';
import { Text } from '../ui/Text';
import { spacing } from '../ui/theme';
import type { useDocument } from './useDocument';

/** Buttons to save and share a document. During a download a progress ring replaces them. */
export function DocumentButtons({
  document: { saved, busy, fraction, save, share },
}: {
  document: ReturnType<typeof useDocument>;
}) {
  const t = useTexts();
  const notice = saved && [t('saved'), saved.place].filter(Boolean).join(': ');
  useEffect(() => {
    if (notice) announce(notice);
  }, [notice]);
  if (busy)
    return (
      <View style={styles.ring}>
        <ProgressRing fraction={fraction} size={72} />
      </View>
    );
  return (
    <View style={styles.all}>
      {notice && (
        <Text kind="note" color="success" center aria-live="polite">
          {notice}
        </Text>
      )}
      <View style={styles.buttons}>
        {save && !saved && (
          <Button label={t('download')} icon="download" look="outlined" onPress={save} style={styles.button} />
        )}
        {share && <Button label={t('share')} icon="share" look="outlined" onPress={share} style={styles.button} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center' },
  all: { gap: spacing.tiny },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.small },
  button: { flexGrow: 1 },
});
