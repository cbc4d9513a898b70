import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';

/** The white edge, in fields. Scanners need twice as much; the white card behind the code gives the rest. */
const EDGE = 2;

/** One path for all dark fields: neighbours in a row are one rectangle, a little too high so that no gap shows below it. */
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
