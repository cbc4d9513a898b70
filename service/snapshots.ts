import { circle, icon, path, rect } from '../scripts/pictures/draw';

/** The icons in the made-up photos, by subject. */
const subjects = {
  road: ['delivery-truck', 'bus', 'motorcycle', 'automobile', 'bicycle', 'tractor'],
  market: ['onion', 'garlic', 'mango', 'banana', 'watermelon', 'red-apple', 'fish'],
  food: ['steaming-bowl', 'curry-rice', 'teapot', 'hot-beverage', 'pot-of-food', 'coconut'],
  water: ['sailboat', 'canoe', 'ferry', 'duck'],
  country: ['elephant', 'ox', 'sunflower', 'palm-tree', 'deciduous-tree', 'sheaf-of-rice'],
  home: ['house-with-garden', 'potted-plant', 'cat', 'dog', 'hibiscus', 'balloon'],
  work: ['fuel-pump', 'oil-drum', 'convenience-store'],
};
export type Subject = keyof typeof subjects;

/** Colours for different times of the day: upper sky, lower sky, hills, ground, sun. */
const hours = [
  ['#FFD9B0', '#FFF1DC', '#C9A9A6', '#8DA27E', '#FF8A65'],
  ['#8FD3F4', '#E3F6FF', '#9CCFA8', '#6DAF6B', '#FFF3C4'],
  ['#5DA9E9', '#CBE8FA', '#7FB7A2', '#C7B27A', '#FFFFFF'],
  ['#F6A6B2', '#FFDCA8', '#A987A8', '#6F6A8E', '#FFE082'],
  ['#243B6B', '#5C6FA8', '#32466F', '#3E4F5E', '#FFF8E1'],
  ['#B8C6CF', '#E4EAED', '#93A7A5', '#7C8F77', '#F5F7F8'],
] as const;
const trees = ['deciduous-tree', 'palm-tree', 'evergreen-tree'];
const tables = ['#D7B899', '#C8D8D2', '#E8C7B0', '#B9CDE0'];
const shapes = [
  [800, 600],
  [600, 800],
  [700, 700],
  [960, 540],
] as const;

/** A made-up photo. A name such as "photo-road-12" always gives the same one. */
export function drawSnapshot(name: string): string | undefined {
  const [, subject = '', digits = ''] = /^photo-([a-z]+)-(\d+)$/.exec(name) ?? [];
  if (!(subject in subjects)) return undefined;
  const things = subjects[subject as Subject];
  const number = Number(digits);
  // the lists advance at different steps, so that their entries are combined in many ways
  const choose = <Item>(items: readonly Item[], step: number) => items[Math.floor(number / step) % items.length]!;
  const [width, height] = choose(shapes, 1);
  const [above, below, hills, ground, sun] = choose(hours, 2);
  const thing = choose(things, 1);
  const size = Math.min(width, height) * (0.5 + (number % 5) * 0.04);
  const horizon = height * (0.5 + (number % 4) * 0.05);
  const left = (width - size) * (0.2 + ((number * 7) % 10) * 0.06);

  const table =
    rect(0, 0, width, height, 0, choose(tables, 3)) + rect(0, 0, width, height * 0.3, 0, below, 'opacity=".55"');
  const rows = [0, 1, 2, 3, 4, 5].map((place) =>
    icon(thing, (width / 3) * (place % 3) + width * 0.03, height * (place < 3 ? 0.2 : 0.56), size * 0.58, place * 25),
  );
  const outdoors =
    rect(0, 0, width, height, 0, 'url(#sky)') +
    circle(width * (0.15 + (number % 7) * 0.11), horizon * 0.4, height * 0.07, sun) +
    path(
      `M0 ${horizon}Q${width / 4} ${horizon - height * 0.22} ${width / 2} ${horizon - 20}T${width} ${horizon - height / 10}V${height}H0Z`,
      hills,
    ) +
    rect(0, horizon, width, height - horizon, 0, subject === 'water' ? '#4A90B8' : ground) +
    icon(choose(trees, 2), width * 0.02, horizon - size * 0.41, size * 0.44) +
    icon(thing, left, horizon - size * 0.45, size);
  const scenes: Partial<Record<string, string>> = {
    market: table + rows.join(''),
    food: table + icon(thing, (width - size * 1.4) / 2, (height - size * 1.3) / 2, size * 1.4),
  };
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${above}"/><stop offset=".7" stop-color="${below}"/></linearGradient></defs>${scenes[subject] ?? outdoors}</svg>`;
}
