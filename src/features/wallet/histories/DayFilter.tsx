import { StyleSheet } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { chooseDate, listedDays } from '@/core/ui/forms/DateField';
import { Icon } from '@/core/ui/Icon';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { histories, type HistoryName } from './histories';

type Props = {
  of: HistoryName;
  /** Empty for all days. */
  day: string;
  onDay: (day: string) => void;
};

/** The day that a history shows. */
export function DayFilter({ of, day, onDay }: Props) {
  const t = useTexts();
  const title = t(histories[of].byDate);
  const choose = async () => {
    const chosen = await chooseDate({ title, value: day, ...listedDays });
    if (chosen) onDay(chosen);
  };
  return (
    <SharedCard onPress={choose} style={styles.card}>
      <Text kind="value" style={styles.title}>
        {title}
      </Text>
      <Text kind="strong" color="brand">
        {day || 'All'}
      </Text>
      <Icon name="date" size={20} color="brand" />
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  title: { flex: 1 },
});
