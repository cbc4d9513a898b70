import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { readDate, writeDate } from '../../date';
import { useTexts, type TextKey } from '../../i18n/texts';
import { Button } from '../Button';
import { choose } from '../dialogs/choose';
import { ScrollView } from '../scroll/ScrollView';
import { Text } from '../Text';
import { spacing } from '../theme';
import { Calendar, nearest } from './Calendar';
import { ChoiceField } from './ChoiceField';
import type { DateQuestion } from './DateField';

const FIRST = new Date(1900, 0, 1);
const LAST = new Date(2100, 11, 31);

type Frame = { title: string; onCancel: () => void; onChoose: () => void; children: ReactNode };

function PickerFrame({ title, onCancel, onChoose, children }: Frame) {
  const t = useTexts();
  return (
    <View style={styles.dialog}>
      <Text kind="brandTitle">{title}</Text>
      <ScrollView style={styles.picker}>{children}</ScrollView>
      <View style={styles.choices}>
        <Button label={t('cancel')} look="plain" onPress={onCancel} />
        <Button label={t('ok')} onPress={onChoose} />
      </View>
    </View>
  );
}

type Asked = DateQuestion & { close: (date?: string) => void };

export function CalendarDialog({ title, value, min, max, opensOn, close }: Asked) {
  const days = { first: readDate(min) ?? FIRST, last: readDate(max) ?? LAST };
  const [date, setDate] = useState(() => nearest(readDate(value) ?? readDate(opensOn) ?? new Date(), days));
  return (
    <PickerFrame title={title} onCancel={() => close()} onChoose={() => close(writeDate(date))}>
      <Calendar {...days} date={date} onChange={setDate} />
    </PickerFrame>
  );
}

/** "00", "01" and so on. */
const numbers = (count: number) => Array.from({ length: count }, (_, number) => String(number).padStart(2, '0'));
const parts = { hour: numbers(24), minute: numbers(60) } satisfies Partial<Record<TextKey, string[]>>;

export function TimeDialog({ title, close }: { title: string; close: (time?: string) => void }) {
  const t = useTexts();
  const [time, setTime] = useState(() => {
    const now = new Date();
    return { hour: parts.hour[now.getHours()]!, minute: parts.minute[now.getMinutes()]! };
  });
  const ask = async (part: keyof typeof parts) => {
    const chosen = await choose({ title: t(part), items: parts[part], label: String, chosen: time[part] });
    if (chosen) setTime((before) => ({ ...before, [part]: chosen }));
  };
  return (
    <PickerFrame title={title} onCancel={() => close()} onChoose={() => close(`${time.hour}:${time.minute}:00`)}>
      <View style={styles.time}>
        {(['hour', 'minute'] as const).map((part) => (
          <View key={part} style={styles.part}>
            <ChoiceField label={t(part)} value={time[part]} onPress={() => ask(part)} />
          </View>
        ))}
      </View>
    </PickerFrame>
  );
}

const styles = StyleSheet.create({
  dialog: { flexShrink: 1, gap: spacing.small },
  picker: { flexGrow: 0 },
  time: { flexDirection: 'row', gap: spacing.medium },
  part: { flex: 1 },
  choices: { flexDirection: 'row', justifyContent: 'flex-end', gap: spacing.small },
});
