import { readable } from './contrast';
import { themes } from './theme';

test.each([
  ['stays where it can be read', '#1976d2', '#ffffff', '#1976d2'],
  ['is darkened beside white', '#f0a202', '#ffffff', '#9c6901'],
  ['is brightened on a dark card', '#d62246', '#243447', '#e67a90'],
  ['without brightness of its own becomes grey there', '#000000', '#243447', '#a6a6a6'],
])('a colour of the service %s', (_, color, beside, expected) => expect(readable(color, beside)).toBe(expected));

/** How a colour looks that lies on another one and lets it shine through, as its last two digits tell. */
const laid = (color: string, under: string) =>
  `#${[1, 3, 5]
    .map((at) => {
      const [over = 0, below = 0] = [color, under].map((one) => Number.parseInt(one.slice(at, at + 2), 16));
      const strength = Number.parseInt(color.slice(7) || 'ff', 16) / 255;
      return Math.round(over * strength + below * (1 - strength))
        .toString(16)
        .padStart(2, '0');
    })
    .join('')}`;

const written = ['text', 'quiet', 'brand', 'bar', 'success', 'warning', 'danger', 'info', 'income'] as const;
const surfaces = ['background', 'raised', 'card', 'soft', 'tint', 'official', 'highlight'] as const;

test.each(['light', 'dark'] as const)('in the %s theme every text can be read on every surface', (name) => {
  const { areas, inks } = themes[name];
  const unreadable = written.flatMap((ink) =>
    surfaces
      .filter((surface) => readable(inks[ink], laid(areas[surface], areas.background)) !== inks[ink])
      .map((surface) => `${ink} on ${surface}`),
  );
  expect(unreadable).toEqual([]);
});
