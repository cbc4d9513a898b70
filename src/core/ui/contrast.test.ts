import { readable } from './contrast';

test.each([
  ['stays where it can be read', '#1976d2', '#ffffff', '#1976d2'],
  ['is darkened beside white', '#f0a202', '#ffffff', '#9c6901'],
  ['is brightened on a dark card', '#d62246', '#243447', '#e67a90'],
  ['without brightness of its own becomes grey there', '#000000', '#243447', '#a6a6a6'],
])('a colour of the service %s', (_, color, beside, expected) => expect(readable(color, beside)).toBe(expected));
