import { Pressable, StyleSheet } from 'react-native';

import { changeLanguage, useLanguage, type LanguageCode } from '@/core/i18n/language';
import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { settings } from '@/core/settings';
import { myanmarFont } from '@/core/ui/font';
import { Icon } from '@/core/ui/Icon';
import { Text } from '@/core/ui/Text';
import { spacing, useColors } from '@/core/ui/theme';

/** Each language under its own name, whatever the app's language is. */
const languages: { code: LanguageCode; name: string; fontFamily?: string }[] = [
  { code: 'en', name: 'English' },
  { code: 'uni', name: 'မြန်မာ(unicode)', fontFamily: myanmarFont },
  // in Zawgyi's own coding only where there is a font for it
  settings.zawgyiFont
    ? { code: 'mm', name: 'ျမန္မာ(zawgyi)', fontFamily: settings.zawgyiFont }
    : { code: 'mm', name: 'မြန်မာ(zawgyi)', fontFamily: myanmarFont },
  { code: 'zh', name: '中文' },
];

export default function SettingsLanguagePage() {
  const t = useTexts();
  const { line } = useColors();
  const chosen = useLanguage(({ code }) => code);
  return (
    <Page title={t('language')}>
      {languages.map(({ code, name, fontFamily }) => (
        <Pressable
          key={code}
          accessibilityRole="radio"
          accessibilityLabel={name}
          aria-checked={code === chosen}
          onPress={() => changeLanguage(code)}
          style={[styles.row, { borderColor: line }]}
        >
          <Icon name={code === chosen ? 'chosen' : 'unchosen'} color={code === chosen ? 'brand' : 'quiet'} />
          <Text style={fontFamily ? { fontFamily } : undefined}>{name}</Text>
        </Pressable>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
});
