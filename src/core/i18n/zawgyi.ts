import { settings } from '../settings';
import { storedLanguage } from './language';

// What only stands in Zawgyi: its own letters, the killer before anything but a consonant,
// and a vowel or medial sign before its consonant instead of after it.
const onlyInZawgyi = /[\u1033\u1034\u105a\u1060-\u1097]|\u1039(?![\u1000-\u1021])|(?:^|[^\u1000-\u1021\u1025\u1029\u103b-\u103e\u105e-\u1060\u1075-\u1081])[\u1031\u103b]/;

const looksZawgyi = (text: string) => onlyInZawgyi.test(text);

function converted(value: unknown, toUnicode: (text: string) => string): unknown {
  if (typeof value === 'string') return looksZawgyi(value) ? toUnicode(value) : value;
  if (Array.isArray(value)) return value.map((one) => converted(one, toUnicode));
  if (typeof value === 'object' && value !== null) return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, converted(one, toUnicode)]));
  return value;
}

/** Users of Myanmar (Zawgyi) get answers in that coding; without a font for it they are shown in Unicode. */
export async function readableAnswer(answer: unknown): Promise<unknown> {
  if (storedLanguage() !== 'mm' || settings.zawgyiFont) return answer;
  const { zg2uni } = await import('rabbit-node');
  return converted(answer, zg2uni);
}
