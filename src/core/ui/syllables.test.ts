import { markSyllables } from './syllables';

test.each([
  ['between syllables, not before their last letter', 'ဈေးကွက် အကောင့်', 'ဈေး|ကွ+က် အ|ကော+င့်'],
  ['not where letters are stacked, nor in the syllable behind them', 'ကုမ္ပဏီများ အင်္ဂလိပ်', 'ကုမ္ပဏီ|များ အင်္ဂလိပ်'],
  ['not behind a number or a foreign word', '၅လီတာ SMSဖြင့်', '၅လီ|တာ SMSဖြ+င့်'],
])('a line breaks %s', (_, text, marked) => {
  expect(markSyllables(text).replaceAll('\u200b', '|').replaceAll('\u200c', '+')).toBe(marked);
});
