const BREAK = '\u200b';
const NO_BREAK = '\u200c';

/** A letter that begins a syllable, and what belongs to it: signs, letters under it, and letters without a vowel. */
const syllables = /[က-ဪဿ၎](?:[ါ-ှ]|[က-အ](?=့?[်္])|(?<=္)[က-အ])*/g;
/** A letter without a vowel, which ends a syllable. */
const ending = /(?<=.)[က-အ](?=့?်)/g;
const STACKED = '္';

/**
 * Myanmar has no blanks between words. Phones and browsers find them with a dictionary; what it doesn't hold, or is longer
 * than the line, they break anywhere, even before the last letter of a syllable. This puts in marks that nobody sees:
 * lines then break between syllables.
 */
export function markSyllables(text: string): string {
  let last = '';
  return text.replace(syllables, (syllable, place: number) => {
    const before = /[က-ှ]/.test(text[place - 1] ?? '') ? last : '';
    last = syllable;
    // stacked letters would fall apart, so a word that has them is left to the dictionary
    if (before.includes(STACKED)) return syllable;
    // a letter alone belongs to what follows it
    const mark = before && (before.length === 1 ? NO_BREAK : BREAK);
    return mark + (syllable.includes(STACKED) ? syllable : syllable.replace(ending, `${NO_BREAK}$&`));
  });
}
