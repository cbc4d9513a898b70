/*
 * Makes up the posts that a community begins with: eleven written by hand as the newest, then
 * rolled ones down to the oldest. All choices in a call come from one sequence of random numbers,
 * so the same people and groups give the same authors, texts, likes and comments. The order of the
 * rolls is therefore part of the result: one more roll anywhere shifts everything after it.
 */
import { link, picture, time } from '../../kit';
import type { Member } from '../../people';
import type { Subject } from '../../snapshots';
import type { Group, Photo, Post } from './state';
import { commentTexts, long, places, texts, type Language } from './texts';
import { DELIVERY, HARBOUR } from './videoHost';

/** Random numbers that are the same in each run. */
function dice() {
  // Must not be 0, since 0 would stay 0 forever. The modulus is a prime, so no later state becomes
  // 0 either, and the products stay far below the largest exact integer.
  let state = 7;
  const roll = (sides: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
  return { roll, oneOf: <Item>(items: readonly Item[]) => items[roll(items.length)]! };
}

/** `count` different photos of one subject. */
const photos = (post: number, count: number, subject: Subject): Photo[] =>
  Array.from({ length: count }, (_, index) => {
    // Each post has 20 media ids of its own. Post 3 has photos from 60 on, its video is 75, a
    // second video 76 and its clip 79, so more than 15 photos would run into the video.
    const id = post * 20 + index;
    return { kind: 'photo', id, address: picture(`photo-${subject}-${id}`) };
  });
const video = (id: number, uri: string) => ({ kind: 'video' as const, id: id * 20 + 15, uri });
const clip = (id: number) => ({ kind: 'clip' as const, id: id * 20 + 19, address: link('media/rain.m4a') });

/** The latest posts, with every kind of post. `writer` is an index in the list of everybody. */
const first: ((id: number) => Partial<Post> & { writer: number; text: string })[] = [
  (id) => ({
    writer: 0,
    text: 'Diesel at Baho Road: 2,385 kyat, and nobody in front of me.',
    media: [{ kind: 'photo', id: id * 20, address: picture('station') }],
  }),
  (id) => ({
    writer: 1,
    text: 'မန္တလေးက ဆိုင်ခွဲအသစ် ဒီနေ့ ဖွင့်ပါပြီ။ လာရောက်လည်ပတ်ကြပါ။',
    media: photos(id, 3, 'market'),
  }),
  (id) => ({ writer: 2, text: 'Our new truck, on its first way to a customer.', media: [video(id, DELIVERY)] }),
  (id) => ({
    writer: 41,
    text: 'From Monday we deliver to Hpa-An and Dawei as well. Prices and times: https://tovalin.example/delivery',
    category: '1',
    media: [{ kind: 'photo', id: id * 20, address: picture('delivery') }],
  }),
  (id) => ({ writer: 5, text: 'Listen to the rain on my roof', media: [clip(id)] }),
  (id) => ({
    writer: 12,
    text: 'A day at the harbour',
    media: [video(id, HARBOUR), ...photos(id, 6, 'water')],
  }),
  () => ({ writer: 0, text: long }),
  (id) => ({ writer: 23, text: '仰光唐人街今晚很热闹，大家一起来吧！', media: photos(id, 2, 'food') }),
  () => ({ writer: 2, text: 'Only for friends: I am selling my old van, 85 lakh.', privacy: 'friends' }),
  (id) => ({ writer: 7, text: '', media: photos(id, 4, 'country') }),
  (id) => ({
    writer: 9,
    text: 'Both sides of the river',
    media: [video(id, HARBOUR), { ...video(id, DELIVERY), id: id * 20 + 16 }],
  }),
];

const languageOf = ({ id, name }: Member): Language => {
  // The space matters: "Li Na" matches, "Lin Na" does not. For others an odd id means English and
  // an even one Burmese, so a person keeps to one language.
  if (/^(Li|Chen) /.test(name)) return 'zh';
  return id % 2 ? 'en' : 'my';
};

/** Makes up `count` posts with likes and comments, the latest first. */
export function writePosts(everybody: Member[], groups: Group[], count = 360): Post[] {
  const { roll, oneOf } = dice();
  // Picks up to `most` - 1 people. The set merges repeated picks, so it can be smaller than the
  // number rolled.
  const some = (most: number) => new Set(Array.from({ length: roll(most) }, () => oneOf(everybody)));

  const write = (id: number): Pick<Post, 'by' | 'text'> & Partial<Post> => {
    const group = roll(4) === 0 ? oneOf(groups) : undefined;
    // Those who have only asked or been invited cannot write in the group. At least one joined
    // member has to remain, or the choice below fails.
    const members = group && [...group.roles].filter(([, role]) => role !== 'pending' && role !== 'invited');
    // the registered people write more than others: their own pages are looked at most
    const by = members ? oneOf(members)[0] : oneOf(roll(5) === 0 ? everybody.slice(0, 3) : everybody);
    const language = languageOf(by);
    const [subject, text] = oneOf(texts[language]);
    // Repeated entries are weights: no photo in two of nine cases, one photo in three of nine.
    const pictures = oneOf([0, 0, 1, 1, 1, 2, 3, 5, 9]);
    return {
      by,
      group,
      text: text(oneOf(places[language])),
      privacy: roll(12) === 0 ? 'friends' : 'public',
      category: by.profile?.is_admin ? String(1 + roll(3)) : undefined,
      media: [
        ...(roll(20) === 0 ? [video(id, oneOf([DELIVERY, HARBOUR]))] : []),
        ...photos(id, pictures, subject),
        ...(pictures === 0 && roll(8) === 0 ? [clip(id)] : []),
      ],
    };
  };

  /** Comments and replies, spread over the time since the post, the latest last. */
  const discuss = (id: number, minutesAgo: number, length: number) => {
    const comments: Post['comments'] = [];
    for (let number = 0; number < length; number += 1) {
      // Only comments that answer nothing can be answered, so replies are one level deep.
      // commentRow counts on this, as it gives replies no replies of their own.
      const open = comments.filter((comment) => !comment.answers);
      // Three comments on a post from 12 minutes ago come 9, 6 and 3 minutes ago. The ids stay
      // below those of nextId, which start after 1,000,000, as long as there are fewer than 10,000
      // posts.
      comments.push({
        id: id * 100 + number,
        by: oneOf(everybody),
        text: oneOf(commentTexts.filter((one) => comments.every(({ text }) => text !== one))),
        at: time(Math.floor((minutesAgo * (length - number)) / (length + 1))),
        likers: some(5),
        answers: open.length > 0 && roll(3) === 0 ? oneOf(open) : undefined,
      });
    }
    return comments;
  };

  return Array.from({ length: count }, (_, index) => {
    const id = index + 1;
    const minutesAgo = 12 + index * 95;
    // From the twelfth post on there is no entry, so `writer` is undefined and the post is rolled.
    // The highest index used is 41, so `everybody` needs at least 42 people.
    const { writer, ...known } = first[index]?.(id) ?? {};
    const likers = some(30);
    // the first person has a notification of this like
    if (index === 0) likers.add(everybody[1]!);
    // The last spread replaces the defaults above it, so a post written by hand states only what
    // differs from them.
    return {
      id,
      text: '',
      at: time(minutesAgo),
      privacy: 'public',
      media: [],
      likers,
      savers: new Set(roll(9) === 0 ? everybody.slice(0, 3) : []),
      comments: discuss(id, minutesAgo, roll(writer === undefined ? 6 : 14)),
      ...(writer === undefined ? write(id) : { by: everybody[writer]!, ...known }),
    };
  });
}
