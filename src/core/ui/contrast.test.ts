import { readable } from './contrast';
import { themes } from './theme';

test.each([
  ['stays where it can be read', '#1976d2', '#ffffff', '#1976d2'],
  ['is darkened beside white', '#f0a202', '#ffffff', '#9c6901'],
  ['is brightened on a dark card', '#d62246', '#243447', '#e67a90'],
  ['that is black becomes grey on a dark card', '#000000', '#243447', '#a6a6a6'],
])('a colour of the service %s', (_, color, beside, expected) => expect(readable(color, beside)).toBe(expected));

const written = ['text', 'quiet', 'brand', 'bar', 'success', 'warning', 'danger', 'info', 'income'] as const;
const surfaces = ['background', 'raised', 'card', 'soft', 'tint', 'official', 'highlight'] as const;

test.each(['light', 'dark'] as const)('in the %s theme every text can be read on every surface', (name) => {
  const { areas, inks } = themes[name];
  const unreadable = written.flatMap((ink) =>
    surfaces
      .filter((surface) => readable(inks[ink], areas[surface]) !== inks[ink])
      .map((surface) => `${ink} on ${surface}`),
  );
  expect(unreadable).toEqual([]);
});
