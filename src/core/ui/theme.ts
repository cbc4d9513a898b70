import { DarkTheme, DefaultTheme, type Theme as NavigationTheme } from '@react-navigation/native';
import { useColorScheme } from 'react-native';
import { configureFonts, MD3DarkTheme, MD3LightTheme, type MD3Theme } from 'react-native-paper';
import { create } from 'zustand';

import { useLanguage } from '../i18n/language';
import { settings } from '../settings';
import { readThemePref, writeThemePref } from '../storage/preferences';
import { myanmarFont } from './font';

const brand = '#009688';

const light = {
  brand,
  /** What stands on the brand's colour. */
  onBrand: '#ffffff',
  background: '#ffffff',
  /** Cards and other raised surfaces. */
  card: '#eeeeee',
  /** Strips, placeholders and other quiet surfaces. */
  soft: '#e0e0e0',
  line: '#e0e0e0',
  text: '#000000',
  /** Labels and hints. */
  quiet: '#757575',
  success: brand,
  warning: '#ffab40',
  danger: '#f44336',
  info: '#2196f3',
  /** Icons of bars, and the titles in them. */
  bar: brand,
};

export type Colors = typeof light;
export type ColorName = keyof Colors;

const dark: Colors = {
  ...light,
  background: '#141d26',
  card: '#243447',
  soft: '#1e272e',
  line: '#34465a',
  text: '#ffffff',
  quiet: '#a4b0be',
  bar: '#ffffff',
};

export const spacing = { tiny: 4, small: 8, medium: 12, large: 16, huge: 24 };
export const radius = { button: 5, card: 10 };

export type ThemeMode = 'system' | 'light' | 'dark';

const storedMode = (): ThemeMode => {
  const stored = readThemePref();
  return stored === undefined || stored === 'light' ? 'light' : stored === 'dark' ? 'dark' : 'system';
};

export const useThemeMode = create<{ mode: ThemeMode }>(() => ({ mode: 'light' }));
export const loadThemeMode = () => useThemeMode.setState({ mode: storedMode() });
export function setThemeMode(mode: ThemeMode) {
  writeThemePref(mode);
  useThemeMode.setState({ mode });
}

export function useIsDark() {
  const system = useColorScheme();
  const mode = useThemeMode((state) => state.mode);
  return mode === 'system' ? system === 'dark' : mode === 'dark';
}

/** The colours of the theme in use: const { card } = useColors(). */
export const useColors = (): Colors => (useIsDark() ? dark : light);

export const useFontFamily = () => useLanguage(({ code }) => (code === 'mm' && settings.zawgyiFont) || myanmarFont);

/** The same colours and font for the controls of the two libraries that draw some of their own. */
export function useLibraryThemes(): { paper: MD3Theme; navigation: NavigationTheme } {
  const isDark = useIsDark();
  const colors = useColors();
  const fontFamily = useFontFamily();
  const base = isDark ? MD3DarkTheme : MD3LightTheme;
  const navigation = isDark ? DarkTheme : DefaultTheme;
  return {
    paper: {
      ...base,
      roundness: 2,
      fonts: configureFonts({ config: { fontFamily } }),
      colors: {
        ...base.colors,
        primary: colors.brand,
        onPrimary: colors.onBrand,
        primaryContainer: isDark ? '#004d43' : '#b2dfdb',
        secondaryContainer: isDark ? '#004d43' : '#b2dfdb',
        background: colors.background,
        surface: colors.background,
        surfaceVariant: colors.card,
        onSurface: colors.text,
        onSurfaceVariant: colors.quiet,
        outline: colors.quiet,
        outlineVariant: colors.line,
        error: colors.danger,
        elevation: { ...base.colors.elevation, level2: colors.background, level3: colors.background },
      },
    },
    navigation: { ...navigation, colors: { ...navigation.colors, primary: colors.brand, background: colors.background, card: colors.background, text: colors.text, border: colors.line } },
  };
}
