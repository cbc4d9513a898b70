import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { configureFonts, MD3DarkTheme, MD3LightTheme, ThemeProvider } from 'react-native-paper';
import { Calendar, en, registerTranslation, TimePicker, zh } from 'react-native-paper-dates';

import { readDate, writeDate } from '../../date';
import { useLanguage, type LanguageCode } from '../../i18n/language';
import { useTexts } from '../../i18n/texts';
import { Button } from '../Button';
import type { DateQuestion } from './DateField';
import { Text } from '../Text';
import { spacing, useColors, useFontFamily, useIsDark } from '../theme';

// Both dialogs stand in this one file, which is loaded when the first of them opens: their libraries are no part of the start.

// month and day names come from the phone; Myanmar ones with the digits that the rest of the app uses
const locales = { en: 'en', zh: 'zh', uni: 'my-u-nu-latn', mm: 'my-u-nu-latn' } satisfies Record<LanguageCode, string>;
registerTranslation(locales.en, en);
registerTranslation(locales.zh, zh);
registerTranslation(locales.uni, { ...en, previous: 'ယခင်လ', next: 'နောက်လ' });

const FIRST = new Date(1900, 0, 1);
const LAST = new Date(2100, 11, 31);

/** Our colours and font for what the libraries draw. */
function useLibraryTheme() {
  const colors = useColors();
  const isDark = useIsDark();
  const base = isDark ? MD3DarkTheme : MD3LightTheme;
  const tint = isDark ? '#004d43' : '#b2dfdb';
  return {
    ...base,
    fonts: configureFonts({ config: { fontFamily: useFontFamily() } }),
    colors: {
      ...base.colors,
      primary: colors.brand,
      onPrimary: colors.onBrand,
      primaryContainer: tint,
      onPrimaryContainer: colors.text,
      secondaryContainer: tint,
      surface: colors.raised,
      surfaceVariant: colors.card,
      onSurface: colors.text,
      onSurfaceVariant: colors.quiet,
      outline: colors.quiet,
      outlineVariant: colors.line,
      elevation: { ...base.colors.elevation, level1: colors.raised, level2: colors.raised, level3: colors.raised },
    },
  };
}

function PickerFrame({
  title,
  onCancel,
  onChoose,
  children,
}: {
  title: string;
  onCancel: () => void;
  onChoose: () => void;
  children: ReactNode;
}) {
  const t = useTexts();
  return (
    <View>
      <Text kind="brandTitle">{title}</Text>
      <ThemeProvider theme={useLibraryTheme()}>{children}</ThemeProvider>
      <View style={styles.choices}>
        <Button label={t('cancel')} look="plain" onPress={onCancel} />
        <Button label={t('ok')} onPress={onChoose} />
      </View>
    </View>
  );
}

export function CalendarDialog({
  title,
  value,
  min,
  max,
  opensOn,
  close,
}: DateQuestion & { close: (date?: string) => void }) {
  const locale = useLanguage(({ code }) => locales[code]);
  const first = readDate(min) ?? FIRST;
  const last = readDate(max) ?? LAST;
  const [date, setDate] = useState(() => {
    const start = readDate(value) ?? readDate(opensOn) ?? new Date();
    return start < first ? first : start > last ? last : start;
  });
  return (
    <PickerFrame title={title} onCancel={() => close()} onChoose={() => close(writeDate(date))}>
      <View style={styles.calendar}>
        <Calendar
          mode="single"
          locale={locale}
          date={date}
          onChange={({ date: chosen }) => {
            if (chosen) setDate(chosen);
          }}
          validRange={{ startDate: first, endDate: last }}
          startYear={first.getFullYear()}
          endYear={last.getFullYear()}
        />
      </View>
    </PickerFrame>
  );
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

export function TimeDialog({ title, close }: { title: string; close: (time?: string) => void }) {
  const [time, setTime] = useState(() => ({ hours: new Date().getHours(), minutes: new Date().getMinutes() }));
  const [focused, setFocused] = useState<'hours' | 'minutes'>('hours');
  return (
    <PickerFrame
      title={title}
      onCancel={() => close()}
      onChoose={() => close(`${twoDigits(time.hours)}:${twoDigits(time.minutes)}:00`)}
    >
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
    </PickerFrame>
  );
}

const styles = StyleSheet.create({
  calendar: { height: 436, marginHorizontal: -spacing.small },
  clock: { alignItems: 'center', paddingVertical: spacing.medium },
  choices: { flexDirection: 'row', justifyContent: 'flex-end', gap: spacing.small },
});
