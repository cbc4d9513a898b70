import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TimePicker } from 'react-native-paper-dates';

import { useTexts } from '@/core/i18n/texts';
import { Button } from '@/core/ui/Button';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Lets the user choose a time of the day, from now on the clock: "14:30:00". Loaded when one is first chosen. */
export default function TimeDialog({ title, close }: { title: string; close: (time?: string) => void }) {
  const t = useTexts();
  const [time, setTime] = useState(() => ({ hours: new Date().getHours(), minutes: new Date().getMinutes() }));
  const [focused, setFocused] = useState<'hours' | 'minutes'>('hours');
  return (
    <View>
      <Text kind="brandTitle">{title}</Text>
      <View style={styles.clock}>
        <TimePicker
          locale="en"
          use24HourClock
          inputType="picker"
          focused={focused}
          onFocusInput={setFocused}
          hours={time.hours}
          minutes={time.minutes}
          onChange={({ hours, minutes, focused: next }) => {
            setTime({ hours, minutes });
            if (next) setFocused(next);
          }}
        />
      </View>
      <View style={styles.choices}>
        <Button label={t('cancel')} look="plain" onPress={() => close()} />
        <Button label={t('ok')} onPress={() => close(`${twoDigits(time.hours)}:${twoDigits(time.minutes)}:00`)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  clock: { alignItems: 'center', paddingVertical: spacing.medium },
  choices: { flexDirection: 'row', justifyContent: 'flex-end', gap: spacing.small },
});
