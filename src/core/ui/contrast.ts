/** Red, green and blue, from 0 to 255. */
type Rgb = number[];

const read = (color: string): Rgb => {
  const value = Number.parseInt(color.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
};
const write = (rgb: Rgb) => `#${rgb.map((part) => part.toString(16).padStart(2, '0')).join('')}`;

/** How bright a colour looks, from 0 to 1. */
function luminance(rgb: Rgb) {
  const [red = 0, green = 0, blue = 0] = rgb.map((part) =>
    part <= 10 ? part / 3294 : ((part / 255 + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

const TEXT = 4.5;
const STEPS = 20;

/**
 * Makes a colour of the service readable beside another colour: darker beside a bright one, brighter beside a dark one,
 * and changed no more than necessary. Both are written with six hex digits.
 */
export function readable(color: string, beside: string): string {
  const rgb = read(color);
  const other = luminance(read(beside));
  const end = other > 0.18 ? 0 : 255;
  for (let step = 0; step < STEPS; step += 1) {
    const mixed = rgb.map((part) => Math.round(part + ((end - part) * step) / STEPS));
    const [dark = 0, bright = 0] = [luminance(mixed), other].sort((one, two) => one - two);
    if ((bright + 0.05) / (dark + 0.05) >= TEXT) return write(mixed);
  }
  return write([end, end, end]);
}
