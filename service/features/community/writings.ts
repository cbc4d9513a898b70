import { link, picture, time } from '../../kit';
import type { Member } from './members';
import type { Comment, Group, Photo, Post } from './state';
import { DELIVERY, HARBOUR } from './videoHost';

/** Numbers that look like chance and are the same each time. */
function dice() {
  let state = 7;
  return (sides: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}
type Dice = ReturnType<typeof dice>;
const from = <Item>(items: readonly Item[], roll: Dice) => items[roll(items.length)]!;

const places = {
  en: ['Yangon', 'Mandalay', 'Bago', 'Pyay', 'Taunggyi', 'Mawlamyine', 'Hpa-An', 'Pathein', 'Monywa', 'Meiktila'],
  my: ['ရန်ကုန်', 'မန္တလေး', 'ပဲခူး', 'ပြည်', 'တောင်ကြီး', 'မော်လမြိုင်', 'ဘားအံ', 'ပုသိမ်', 'မုံရွာ', 'မိတ္ထီလာ'],
  zh: ['仰光', '曼德勒', '勃固', '卑谬', '东枝', '毛淡棉', '帕安', '勃生', '蒙育瓦', '密铁拉'],
};

type Text = (place: string) => string;

const texts: Record<keyof typeof places, Text[]> = {
  en: [
    (place) => `No queue at the station on the road to ${place} this morning. Full tank in five minutes.`,
    (place) => `Does anybody drive from ${place} to Yangon on Friday? I have twelve boxes of tea to send.`,
    (place) => `The bridge before ${place} is open again, one lane only. Plan half an hour more.`,
    (place) => `First rain of the year in ${place}. The whole street smells of earth.`,
    (place) => `Looking for a good mechanic in ${place} who knows old diesel engines. Whom do you trust?`,
    (place) => `We opened our second shop in ${place} today. Thank you, everybody who came!`,
    (place) => `Ordered 400 liters to our door in ${place}, and it came two hours early.`,
    (place) => `Sunrise over ${place}. Worth getting up for.`,
    (place) => `Our generator in ${place} runs on half the diesel since we cleaned the filters. Do it every month.`,
    (place) => `Mohinga in ${place} is better than at home. There, I have said it.`,
    (place) => `Prices from the market in ${place}: onions 2,400, garlic 6,800, potatoes 1,900 a viss.`,
    (place) => `Road works near ${place} until the end of the month: https://roads.example/news`,
    () => `Ten years on the road, and today my daughter drove for the first time. I was more afraid than she was.`,
    () =>
      `Three things I learned about buying fuel for a small fleet. First: order before the weekend, prices move on Mondays. Second: keep every slip, a photo is enough. Third: share a delivery with your neighbours. Four of us on our street order together now, and each saves about 30,000 kyat a month. It takes one message in the evening and somebody who is at home when the truck comes. If you want to try it in your street, write to me, I am glad to tell you how we began.`,
  ],
  my: [
    (place) => `ဒီမနက် ${place} လမ်းက ဆီဆိုင်မှာ လူမရှိပါ။ ငါးမိနစ်အတွင်း ဆီဖြည့်ပြီးပါပြီ။`,
    (place) => `${place} မှာ မိုးတွေ သည်းနေပါတယ်။ ကားမောင်းသူများ သတိထားကြပါ။`,
    (place) => `သောကြာနေ့ ${place} ကို သွားမယ့် ကားရှိပါသလား။ ပစ္စည်း အနည်းငယ် ပေးချင်လို့ပါ။`,
    (place) => `${place} ဈေးမှာ ကြက်သွန်နီ တစ်ပိဿာ ၂,၄၀၀ ကျပ် ဖြစ်နေပါပြီ။`,
    (place) => `${place} မှာ ဆိုင်ခွဲအသစ် ဖွင့်လိုက်ပါပြီ။ လာရောက်အားပေးကြသူ အားလုံးကို ကျေးဇူးတင်ပါတယ်။`,
    (place) => `${place} ရဲ့ မနက်ခင်းက လှလိုက်တာ။`,
    (place) => `${place} တံတား ပြန်ဖွင့်ပါပြီ။ တစ်လမ်းသွားသာ ဖြစ်လို့ အချိန်ပိုယူထားပါ။`,
    () => `အိမ်အရောက် ဆီမှာတာ နှစ်နာရီ စောရောက်လာပါတယ်။ ဝန်ဆောင်မှု ကောင်းပါတယ်။`,
    () => `ဒီနေ့ သမီးလေး မူလတန်း စတက်ပါပြီ။ အချိန်တွေ ကုန်တာ မြန်လိုက်တာ။`,
    () => `မီးစက်ဆီစစ်ကို လစဉ် သန့်ရှင်းပေးပါ။ ဆီစားသက်သာပါတယ်။`,
    () => `ဒီနှစ် စပါးအထွက် ကောင်းပါတယ်။ လယ်သမားအားလုံး အဆင်ပြေကြပါစေ။`,
  ],
  zh: [
    (place) => `今天早上${place}的加油站不用排队，五分钟就加满了。`,
    (place) => `有人周五从${place}去仰光吗？我有几箱茶叶要带。`,
    (place) => `${place}下雨了，开车的朋友请小心。`,
    () => `新店开张，感谢各位朋友的支持！`,
    () => `柴油送货上门，比预定时间早到了两个小时，服务很好。`,
  ],
};

const answers = [
  'Thank you, good to know!',
  'ကျေးဇူးတင်ပါတယ်။',
  'Same here since Monday.',
  'Beautiful!',
  'ဘယ်နားမှာလဲ။',
  'I can take them, call me in the evening.',
  '谢谢分享！',
  'ဂုဏ်ယူပါတယ်။',
  'How much did you pay?',
  'ဟုတ်ပါတယ်။ ကျွန်တော်လည်း ဒီနေ့ တွေ့ခဲ့ပါတယ်။',
  'Is it still open after eight?',
  'Take care on the road.',
  'ကောင်းလိုက်တာ။',
  'We should order together next time.',
];

const scenes = ['station', 'delivery', 'harbour', 'market'];
const photo = (id: number, name: string): Photo => ({ kind: 'photo', id, address: picture(name) });
const photos = (id: number, count: number, ...names: string[]) =>
  Array.from({ length: count }, (_, index) => photo(id * 20 + index, names[index % names.length]!));
const video = (id: number, uri: string) => ({ kind: 'video' as const, id: id * 20 + 15, uri });
const clip = (id: number) => ({ kind: 'clip' as const, id: id * 20 + 19, address: link('media/rain.m4a') });

/** Every kind of post once, the latest first; by the writer's place in the list of everybody. */
const first: ((id: number) => Partial<Post> & { writer: number; text: string })[] = [
  (id) => ({
    writer: 0,
    text: 'Diesel at Baho Road: 2,385 kyat, and nobody in front of me.',
    media: photos(id, 1, 'station'),
  }),
  (id) => ({
    writer: 1,
    text: 'မန္တလေးက ဆိုင်ခွဲအသစ် ဒီနေ့ ဖွင့်ပါပြီ။ လာရောက်လည်ပတ်ကြပါ။',
    media: photos(id, 3, 'market', 'Mandalay', 'delivery'),
  }),
  (id) => ({ writer: 2, text: 'Our new truck, on its first way to a customer.', media: [video(id, DELIVERY)] }),
  (id) => ({
    writer: 41,
    text: 'From Monday we deliver to Hpa-An and Dawei as well. Prices and times: https://tovalin.example/delivery',
    category: '1',
    media: photos(id, 1, 'delivery'),
  }),
  (id) => ({ writer: 5, text: 'Listen to the rain on my roof', media: [clip(id)] }),
  (id) => ({
    writer: 12,
    text: 'A day at the harbour',
    media: [video(id, HARBOUR), ...photos(id, 6, 'harbour', 'Thilawa', 'Ship', 'Sunset', 'Crane', 'Tea')],
  }),
  () => ({ writer: 0, text: texts.en.at(-1)!('') }),
  (id) => ({ writer: 23, text: '仰光唐人街今晚很热闹，大家一起来吧！', media: photos(id, 2, 'Chinatown', 'Lanterns') }),
  () => ({ writer: 2, text: 'Only for friends: I am selling my old van, 85 lakh.', privacy: 'friends' }),
  (id) => ({ writer: 7, text: '', media: photos(id, 4, 'Inle', 'Boats', 'Market day', 'Evening') }),
  (id) => ({
    writer: 9,
    text: 'Both sides of the river',
    media: [video(id, HARBOUR), { ...video(id, DELIVERY), id: id * 20 + 16 }],
  }),
];

/** What people have written, by people who could: in a group only its members. The latest first. */
export function writePosts(everybody: Member[], groups: Group[], count = 360): Post[] {
  const roll = dice();
  const some = (most: number) => new Set(Array.from({ length: roll(most) }, () => from(everybody, roll)));

  const write = (id: number, minutesAgo: number): Post => {
    const language = from(['en', 'en', 'my', 'my', 'my', 'zh'] as const, roll);
    const group = roll(4) === 0 ? from(groups, roll) : undefined;
    const members = [...(group?.roles ?? [])].filter(([, role]) => role !== 'pending' && role !== 'invited');
    const by = group ? from(members, roll)[0] : everybody[roll(5) === 0 ? roll(3) : roll(everybody.length)]!;
    const pictures = from([0, 0, 1, 1, 1, 2, 3, 5, 9], roll);
    const place = from(places.en, roll);
    return {
      id,
      by,
      group,
      text: from(texts[language], roll)(from(places[language], roll)),
      at: time(minutesAgo),
      privacy: roll(12) === 0 ? 'friends' : 'public',
      category: by.profile?.is_admin ? String(1 + roll(3)) : undefined,
      media: [
        ...(roll(20) === 0 ? [video(id, from([DELIVERY, HARBOUR], roll))] : []),
        ...photos(id, pictures, from(scenes, roll), place, `${place} ${id}`, 'Tea', `Road ${id}`),
        ...(pictures === 0 && roll(8) === 0 ? [clip(id)] : []),
      ],
      likers: some(30),
      savers: new Set(roll(9) === 0 ? everybody.slice(0, 3) : []),
      comments: [],
    };
  };

  return Array.from({ length: count }, (_, index): Post => {
    const id = index + 1;
    const minutesAgo = 12 + index * 95;
    const post = write(id, minutesAgo);
    const { writer, ...own } = first[index]?.(id) ?? {};
    if (writer !== undefined)
      Object.assign(post, { group: undefined, category: undefined, privacy: 'public', media: [] }, own, {
        by: everybody[writer],
      });
    if (index === 0) post.likers.add(everybody[1]!);
    for (let number = roll(index < first.length ? 14 : 6); number > 0; number -= 1) {
      const answered =
        roll(3) === 0
          ? from(
              post.comments.filter(({ answers }) => !answers),
              roll,
            )
          : undefined;
      post.comments.push({
        id: id * 100 + post.comments.length,
        by: from(everybody, roll),
        text: from(answers, roll),
        at: time(Math.floor((minutesAgo * number) / 15)),
        likers: some(5),
        answers: answered,
      } satisfies Comment);
    }
    return post;
  });
}
