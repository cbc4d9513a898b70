import { StyleSheet, View } from 'react-native';

import { useTexts } from '../i18n/texts';
import { Button } from '../ui/Button';
import { LoadingIndicator } from '../ui/loading/LoadingIndicator';
import { Text } from '../ui/Text';
import { spacing, useColors } from '../ui/theme';

/** While a page's code is fetched. */
export const LoadingPage = () => (
  <View style={[styles.page, { backgroundColor: useColors().background }]}>
    <LoadingIndicator />
  </View>
);

/** Stands in for a page, or for the whole app, after an error while it was rendered. */
export function BrokenPage({ retry, back }: { retry: () => void; back?: () => void }) {
  const t = useTexts();
  return (
    <View style={[styles.page, { backgroundColor: useColors().background }]}>
      <Text kind="brandTitle">{t('something_wrong')}</Text>
      <Button label={t('try_again')} onPress={retry} />
      {back && <Button label={t('back')} onPress={back} look="plain" />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.medium },
});
