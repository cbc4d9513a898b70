import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTexts } from '@/core/i18n/texts';
import { InfoRow } from '@/core/ui/InfoRow';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { SharedCard } from '@/core/ui/SharedCard';
import { spacing } from '@/core/ui/theme';
import type { IssuedRecord } from './records';

/** The fuel that was handed out against an order. */
export function IssuedTab({ records }: { records: IssuedRecord[] }) {
  const t = useTexts();
  const { bottom } = useSafeAreaInsets();
  if (records.length === 0) return <EmptySlipView />;
  return (
    <ScrollView contentContainerStyle={[styles.tab, { paddingBottom: bottom + spacing.large }]}>
      {records.map((record, index) => (
        <SharedCard key={index} flush>
          <InfoRow label={t('issued_date')} value={record.issued_date} />
          <InfoRow label={t('type')} value={record.product} />
          <InfoRow label={`${t('issued_amount')} (${t('l')})`} value={record.issued_amount} />
          <InfoRow label={t('do_number')} value={record.dorequistion_number} />
        </SharedCard>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ tab: { padding: spacing.large, gap: spacing.medium } });
