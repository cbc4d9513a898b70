import { StyleSheet, View } from 'react-native';

import { useTexts, type TextKey } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';

/** These headings are English in every language. */
const chapters: [heading: string, text: TextKey][] = [
  ['OUR VISION', 'our_vision'],
  ['OUR MISSION', 'our_mission'],
  ['OUR GOLDS', 'our_gold'],
  ['OUR COMMITMENT', 'our_commit'],
  ['OUR PEOPLE', 'our_people'],
  ['OUR SERVICE', 'our_service'],
];

export default function AboutUsPage() {
  const t = useTexts();
  return (
    <Page title={t('about_us')} event="AboutUsPage" padded={false}>
      <SharedCard style={styles.card}>
        <Chapter heading={t('about_us')} text={t('ab_intro')} />
        {chapters.map(([heading, text]) => (
          <Chapter key={heading} heading={heading} text={t(text)} />
        ))}
        <View>
          <Text kind="brandTitle">OUR BUSINESS</Text>
          <Text kind="strong">Main Business</Text>
          <Text color="quiet">{t('main_bsn')}</Text>
          <Text kind="strong">Secondary Business</Text>
          <Text color="quiet">{t('sec_bsn')}</Text>
        </View>
      </SharedCard>
    </Page>
  );
}

const Chapter = ({ heading, text }: { heading: string; text: string }) => (
  <View>
    <Text kind="brandTitle">{heading}</Text>
    <Text color="quiet">{text}</Text>
  </View>
);

const styles = StyleSheet.create({ card: { gap: spacing.large } });
