import { StyleSheet, View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { useColors } from '@/core/ui/theme';
import { useUploads } from './uploads';

/** The progress of the post that is being uploaded; nothing without one. */
export function UploadBar() {
  const t = useTexts();
  const { brand, line } = useColors();
  const progress = useUploads((uploads) => uploads.progress);
  if (progress === undefined) return null;
  const percent = Math.round(progress * 100);
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={t('post_uploading')}
      accessibilityValue={{ now: percent, min: 0, max: 100 }}
      style={[styles.bar, { backgroundColor: line }]}
    >
      <View style={[styles.done, { backgroundColor: brand, width: `${percent}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', height: 4, borderRadius: 2, overflow: 'hidden' },
  done: { height: 4 },
});
