import { circle, colour, icon, path, rect } from '../scripts/pictures/draw';
import { drawSnapshot } from './snapshots';

const image = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

const hills = (back: string, front: string) =>
  path('M0 250Q170 130 350 235T800 170V400H0Z', back) + path('M0 300Q240 220 470 290T800 250V400H0Z', front);
const road =
  rect(0, 330, 800, 70, 0, '#546E7A') +
  [40, 200, 360, 520, 680].map((x) => rect(x, 362, 80, 6, 3, colour.amber)).join('');
const water =
  rect(0, 290, 800, 110, 0, '#4FC3F7') +
  path('M0 320Q50 305 100 320T200 320T300 320T400 320T500 320T600 320T700 320T800 320V400H0Z', '#0288D1');

/** Pictures for the sliders, twice as wide as high. */
const slides: Record<string, string> = {
  station:
    rect(0, 0, 800, 400, 0, '#B3E5FC') +
    circle(660, 90, 46, '#FFD54F') +
    hills('#A5D6A7', '#66BB6A') +
    road +
    rect(150, 110, 330, 34, 8, colour.teal) +
    rect(150, 138, 330, 8, 0, colour.amber) +
    rect(180, 146, 16, 186, 0, '#CFD8DC') +
    rect(434, 146, 16, 186, 0, '#CFD8DC') +
    icon('fuel-pump', 230, 210, 124) +
    icon('automobile', 500, 215, 165) +
    icon('motor-scooter', 355, 240, 100),
  delivery:
    rect(0, 0, 800, 400, 0, '#FFE0B2') +
    circle(140, 100, 52, '#FF8A65') +
    hills('#FFCC80', '#AED581') +
    road +
    icon('house-with-garden', 540, 125, 210) +
    icon('palm-tree', 30, 180, 150) +
    icon('delivery-truck', 230, 175, 205) +
    icon('oil-drum', 455, 245, 85),
  harbour:
    rect(0, 0, 800, 400, 0, '#B2EBF2') +
    icon('sun-behind-small-cloud', 590, 30, 120) +
    path('M0 240Q200 190 420 250T800 220V300H0Z', '#80CBC4') +
    water +
    icon('ship', 250, 90, 260) +
    icon('passenger-ship', 560, 190, 140) +
    icon('oil-drum', 60, 215, 90) +
    icon('oil-drum', 130, 225, 90),
  market:
    rect(0, 0, 800, 400, 0, '#E1F5FE') +
    hills('#C5E1A5', '#9CCC65') +
    rect(0, 325, 800, 75, 0, '#D7CCC8') +
    icon('convenience-store', 90, 110, 240) +
    icon('sheaf-of-rice', 360, 190, 140) +
    icon('shopping-cart', 490, 180, 160) +
    icon('fish', 650, 235, 100),
  harvest:
    rect(0, 0, 800, 400, 0, '#FFF3C4') +
    circle(400, 130, 70, '#FFD54F') +
    hills('#C5E1A5', '#8BC34A') +
    icon('tractor', 60, 160, 190) +
    icon('mango', 290, 240, 110) +
    icon('tomato', 400, 250, 100) +
    icon('ear-of-corn', 510, 215, 130) +
    icon('watermelon', 640, 240, 115),
  fashion:
    rect(0, 0, 800, 400, 0, '#F8BBD0') +
    circle(650, 60, 150, colour.white, 'opacity=".25"') +
    circle(120, 340, 190, colour.white, 'opacity=".2"') +
    icon('dress', 90, 90, 220) +
    icon('handbag', 310, 170, 140) +
    icon('t-shirt', 450, 90, 170) +
    icon('running-shoe', 630, 220, 120),
  wallet:
    rect(0, 0, 800, 400, 0, colour.teal) +
    circle(400, 200, 230, colour.white, 'opacity=".08"') +
    circle(400, 200, 160, colour.white, 'opacity=".1"') +
    icon('mobile-phone', 290, 85, 230) +
    icon('money-bag', 130, 165, 130) +
    icon('coin', 540, 190, 90) +
    icon('wrapped-gift', 610, 120, 120),
};

/** A product before a plain background, like a seller's photo; on a wide "cover-" picture it is shown twice. */
function drawProduct(name: string): string | undefined {
  const [, kind, thing, digits] = /^(product|cover)-([a-z0-9-]+?)-(\d+)$/.exec(name) ?? [];
  if (!thing) return undefined;
  const number = Number(digits);
  const [ground, table] = grounds[number % grounds.length]!;
  const size = 250 + (number % 3) * 20;
  const [width, places] = kind === 'cover' ? [800, [250, 550]] : [400, [200]];
  const things = places.map(
    (x) =>
      `<ellipse cx="${x}" cy="322" rx="${size * 0.42}" ry="16" opacity=".12"/>` +
      icon(thing, x - size / 2, 325 - size, size, [0, -8, 6][number % 3]),
  );
  return image(width, 400, rect(0, 0, width, 400, 0, ground) + rect(0, 290, width, 110, 0, table) + things.join(''));
}
const grounds = [
  ['#E8F5E9', '#C8E6C9'],
  ['#FFF8E1', '#FFE9B0'],
  ['#E3F2FD', '#C3DFF5'],
  ['#FCE4EC', '#F5C6D6'],
  ['#F1F3F4', '#DADFE2'],
  ['#F3E5F5', '#DFC7E6'],
] as const;

const symbols = {
  book: ['open-book', 'seedling', 'laptop', 'stethoscope', 'tractor'],
  law: ['scroll', 'classical-building'],
  case: ['balance-scale', 'classical-building'],
};
const cloths = ['#00695C', '#283593', '#6A1B9A', '#AD1457', '#BF360C', '#37474F', '#2E7D32'];

/** The cover of a book, such as "law-12". */
function cover(name: string) {
  const [kind = '', number] = name.split('-');
  const count = Number(number);
  const choice = symbols[kind as keyof typeof symbols];
  return (
    rect(0, 0, 300, 420, 0, cloths[count % cloths.length]!) +
    rect(18, 18, 264, 384, 8, 'none', `stroke="${colour.amber}" stroke-width="3"`) +
    circle(150, 175, 82, colour.white, 'opacity=".14"') +
    icon(choice[count % choice.length]!, 95, 120, 110) +
    rect(70, 300, 160, 10, 5, colour.white, 'opacity=".9"') +
    rect(100, 324, 100, 8, 4, colour.white, 'opacity=".6"')
  );
}

/** Draws a picture from icons. For other names it returns undefined, and `drawPicture` draws their initials. */
export function drawScene(name: string): string | undefined {
  const slide = slides[name];
  if (slide) return image(800, 400, slide);
  if (name.startsWith('icon-')) return image(100, 100, icon(name.slice(5), 0, 0, 100));
  const photo = drawSnapshot(name) ?? drawProduct(name);
  if (photo) return photo;
  return /^(book|law|case)-\d+$/.test(name) ? image(300, 420, cover(name)) : undefined;
}
