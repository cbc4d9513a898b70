import { isFound } from './text';

test.each([
  ['Mandalay', ' manda ', true],
  ['Mandalay', 'Yangon', false],
  ['1990', '၁၉၉၀', true],
  ['ပွင့်ဖြူ', 'ပွင\u103a\u1037', true],
  ['ပွင့်ဖြူ', 'ပွ\u200cင့်\u200bဖြူ', true],
])('in %s, a search for "%s" finds it: %s', (text, wanted, found) => {
  expect(isFound(text, wanted)).toBe(found);
});
