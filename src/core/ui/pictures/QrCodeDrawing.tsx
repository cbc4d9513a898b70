import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';

/** Scanners look for twice as much: the rest is the white on which the code lies. */
const EDGE = 2;

/** One path for all dark fields: in each row a piece for those side by side, a little higher so that no gap shows below. */
const darkFields = (rows: boolean[][]) =>
  rows
    .flatMap((row, y) =>
      row.map((dark, x) => {
        if (!dark || row[x - 1]) return '';
        const end = row.indexOf(false, x);
        return `M${x} ${y}h${(end < 0 ? row.length : end) - x}v1.03H${x}z`;
      }),
    )
    .join('');

/** Loaded with the first code that is shown. */
export default function QrCodeDrawing({ text }: { text: string }) {
  const { data, size } = encode(text, { border: EDGE });
  return (
    <Svg viewBox={`0 0 ${size} ${size}`} style={StyleSheet.absoluteFill}>
      <Path d={darkFields(data)} fill="#000000" />
    </Svg>
  );
}
