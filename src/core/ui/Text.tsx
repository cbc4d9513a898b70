import { Text as NativeText, type TextProps } from 'react-native';

import { useLanguage } from '../i18n/language';
import { useFontFamily, useInk, type AnyColor, type ColorName } from './theme';

type Kind = { size: number; bold?: true; color: ColorName };

/** The steps of the text scale, by what they are for. */
const kinds = {
  brandHeading: { size: 21, bold: true, color: 'brand' },
  heading: { size: 21, bold: true, color: 'text' },
  subheading: { size: 19, bold: true, color: 'text' },
  brandTitle: { size: 17, bold: true, color: 'brand' },
  title: { size: 17, bold: true, color: 'text' },
  menu: { size: 16, bold: true, color: 'text' },
  strong: { size: 15, bold: true, color: 'text' },
  message: { size: 15, color: 'text' },
  value: { size: 14, color: 'text' },
  label: { size: 13, bold: true, color: 'quiet' },
  note: { size: 12, color: 'quiet' },
} satisfies Record<string, Kind>;

export type TextKind = keyof typeof kinds;

type Props = TextProps & {
  kind?: TextKind;
  color?: AnyColor;
  center?: boolean;
};

/**
 * Every text of the app: the scale's sizes, the language's font, and room for the taller Myanmar lines.
 * An amount is never given `numberOfLines`, since one without its last digits is another amount: give it room to wrap.
 */
export function Text({ kind = 'message', color, center, style, ...rest }: Props) {
  const ink = useInk();
  const fontFamily = useFontFamily();
  const tall = useLanguage(({ code }) => code === 'uni' || code === 'mm');
  const { size, color: own, bold }: Kind = kinds[kind];
  return (
    <NativeText
      {...rest}
      style={[
        {
          fontFamily,
          fontSize: size,
          fontWeight: bold ? '700' : '400',
          lineHeight: Math.round(size * (tall ? 1.75 : 1.5)),
          color: ink(color ?? own),
        },
        center && { textAlign: 'center' },
        style,
      ]}
    />
  );
}
