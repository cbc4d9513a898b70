import { readFileSync } from 'node:fs';

/** One picture: drawn in a `box` of its own units, rendered `width` pixels wide. */
export type Picture = {
  box: [width: number, height: number];
  width: number;
  /** SVG content, one entry per frame; everything but a GIF has a single frame. */
  frames: string[];
  /** The colour behind the picture in formats without transparency. */
  background?: string;
};

export type Pictures = Record<string, Picture>;

const vectorIcons = '@expo/vector-icons/build/vendor/react-native-vector-icons';
export const glyphFont = require.resolve(`${vectorIcons}/Fonts/MaterialCommunityIcons.ttf`);

const readJson = (module: string) => JSON.parse(readFileSync(require.resolve(module), 'utf8'));
export const glyphs: Record<string, number> = readJson(`${vectorIcons}/glyphmaps/MaterialCommunityIcons.json`);
const colourIcons: Record<string, { body: string }> = readJson('@iconify-json/fluent-emoji-flat/icons.json').icons;

export const colour = {
  teal: '#009688',
  deepTeal: '#00695C',
  mint: '#B2DFDB',
  amber: '#F9C23C',
  orange: '#F4511E',
  red: '#F8312F',
  green: '#00B85C',
  ink: '#433B6B',
  grey: '#90A4AE',
  paper: '#F3EEF8',
  white: '#FFFFFF',
};

export function picture(box: [number, number], width: number, body: string, background?: string): Picture {
  return { box, width, frames: [body], background };
}

function place(x: number, y: number, scale: number, body: string, turn = 0, centre = 0): string {
  return `<g transform="translate(${x} ${y}) scale(${scale}) rotate(${turn} ${centre} ${centre})">${body}</g>`;
}

/** A full-colour icon in a square of `size` whose top left corner is at x, y. */
export function icon(name: string, x: number, y: number, size: number, turn = 0): string {
  const found = colourIcons[name];
  if (!found) throw new Error(`No colour icon is called "${name}"`);
  return place(x, y, size / 32, found.body, turn, 16);
}

/** A one-colour line icon in a square of `size` whose top left corner is at x, y. */
export function glyph(name: string, x: number, y: number, size: number, fill = colour.teal): string {
  const code = glyphs[name];
  if (!code) throw new Error(`No line icon is called "${name}"`);
  // The base line of this font is at 7/8 of the height of its icons.
  return place(
    x,
    y,
    size / 24,
    `<text font-family="Material Design Icons" font-size="24" y="21" fill="${fill}">&#${code};</text>`,
  );
}

/** Content drawn in a square of 100, put into a square of `size` at x, y. */
export const inset = (x: number, y: number, size: number, body: string, turn = 0) =>
  place(x, y, size / 100, body, turn, 50);

export const rect = (x: number, y: number, w: number, h: number, r: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}" ${more}/>`;

export const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;

export const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;

export const stroke = (d: string, line: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${line}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** A filled disc with a tick, the mark of something checked. */
export const tick = (x: number, y: number, r: number) =>
  circle(x, y, r, colour.green) +
  stroke(
    `M${x - r * 0.42} ${y + r * 0.04}L${x - r * 0.1} ${y + r * 0.36}L${x + r * 0.44} ${y - r * 0.3}`,
    colour.white,
    r * 0.24,
  );
