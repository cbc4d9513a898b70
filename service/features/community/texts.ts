/*
 * Supplies the sentences from which made-up posts and comments are composed. For a rolled post,
 * writings.ts picks a pair from the writer's language, calls its function with a town of the same
 * language and uses its subject for the photos. Comments come from one mixed list, whatever the
 * language of the post. Since picks depend on the length of a list, adding or removing a sentence
 * changes which ones other posts get, but not how many photos or likes they have.
 */
import type { Subject } from '../../snapshots';

/** Towns that are named in posts. */
export const places = {
  en: ['Yangon', 'Mandalay', 'Bago', 'Pyay', 'Taunggyi', 'Mawlamyine', 'Hpa-An', 'Pathein', 'Monywa', 'Meiktila'],
  my: ['ရန်ကုန်', 'မန္တလေး', 'ပဲခူး', 'ပြည်', 'တောင်ကြီး', 'မော်လမြိုင်', 'ဘားအံ', 'ပုသိမ်', 'မုံရွာ', 'မိတ္ထီလာ'],
  zh: ['仰光', '曼德勒', '勃固', '卑谬', '东枝', '毛淡棉', '帕安', '勃生', '蒙育瓦', '密铁拉'],
};

/**
 * Follows from the keys of `places`, so a language added there makes the compiler ask for a list
 * in `texts` as well. No rolled post uses it until languageOf in writings.ts returns it for
 * somebody.
 */
export type Language = keyof typeof places;

/** A post that is too long to be shown whole in the feed. */
export const long = `Three things I learned about buying fuel for a small fleet.

First: order before the weekend, prices move on Mondays. Second: keep every slip, a photo is enough. Third: share a delivery with your neighbours. Four of us in our street order together now, and each saves about 30,000 kyat a month. It takes one message in the evening and somebody who is at home when the truck comes.

If you want to try it in your street, write to me. I am glad to tell you how we began.`;

/**
 * A function lets the town stand wherever the grammar wants it: at the end of an English clause,
 * at the start of a Burmese one. Entries that name no town simply take no parameter, which
 * TypeScript accepts here. The caller rolls a town for them all the same, so swapping such an
 * entry for one with a town does not shift the random numbers that follow.
 */
type Text = (place: string) => string;

/** The texts of posts, each with the subject of its photos. */
export const texts: Record<Language, [Subject, Text][]> = {
  en: [
    ['work', (place) => `No queue at the station on the road to ${place} this morning. Full tank in five minutes.`],
    ['road', (place) => `Does anybody drive from ${place} to Yangon on Friday? I have twelve boxes of tea to send.`],
    ['water', (place) => `The bridge before ${place} is open again, one lane only. Plan half an hour more.`],
    ['country', (place) => `First rain of the year in ${place}. The whole street smells of earth.`],
    ['road', (place) => `Looking for a good mechanic in ${place} who knows old diesel engines. Whom do you trust?`],
    ['work', (place) => `We opened our second shop in ${place} today. Thank you, everybody who came!`],
    ['work', (place) => `Ordered 400 liters to our door in ${place}, and it came two hours early.`],
    ['country', (place) => `Sunrise near ${place}. Worth getting up for.`],
    ['work', (place) => `Our generator in ${place} needs half the diesel since we clean the filters every month.`],
    ['food', (place) => `Mohinga in ${place} is better than at home. There, I have said it.`],
    ['market', (place) => `Market in ${place} today: onions 2,400, garlic 6,800, potatoes 1,900 a viss.`],
    ['road', (place) => `Road works near ${place} until the end of the month: https://roads.example/news`],
    ['home', () => `Guess who waits for me every evening.`],
    [
      'road',
      () => `Ten years on the road, and today my daughter drove for the first time. I was more afraid than she was.`,
    ],
    ['work', () => long],
  ],
  my: [
    ['work', (place) => `ဒီမနက် ${place} လမ်းက ဆီဆိုင်မှာ လူမရှိပါ။ ငါးမိနစ်အတွင်း ဆီဖြည့်ပြီးပါပြီ။`],
    ['road', (place) => `${place} မှာ မိုးတွေ သည်းနေပါတယ်။ ကားမောင်းသူများ သတိထားကြပါ။`],
    ['road', (place) => `သောကြာနေ့ ${place} ကို သွားမယ့် ကားရှိပါသလား။ ပစ္စည်း အနည်းငယ် ပေးချင်လို့ပါ။`],
    ['market', (place) => `${place} ဈေးမှာ ကြက်သွန်နီ တစ်ပိဿာ ၂,၄၀၀ ကျပ် ဖြစ်နေပါပြီ။`],
    ['work', (place) => `${place} မှာ ဆိုင်ခွဲအသစ် ဖွင့်လိုက်ပါပြီ။ လာရောက်အားပေးကြသူ အားလုံးကို ကျေးဇူးတင်ပါတယ်။`],
    ['country', (place) => `${place} ရဲ့ မနက်ခင်းက လှလိုက်တာ။`],
    ['water', (place) => `${place} တံတား ပြန်ဖွင့်ပါပြီ။ တစ်လမ်းသွားသာ ဖြစ်လို့ အချိန်ပိုယူထားပါ။`],
    ['food', (place) => `${place} မုန့်ဟင်းခါးက တကယ်ကောင်းတယ်။`],
    ['work', () => `အိမ်အရောက် ဆီမှာတာ နှစ်နာရီ စောရောက်လာပါတယ်။ ဝန်ဆောင်မှု ကောင်းပါတယ်။`],
    ['home', () => `ဒီနေ့ သမီးလေး မူလတန်း စတက်ပါပြီ။ အချိန်တွေ ကုန်တာ မြန်လိုက်တာ။`],
    ['work', () => `မီးစက်ဆီစစ်ကို လစဉ် သန့်ရှင်းပေးပါ။ ဆီစားသက်သာပါတယ်။`],
    ['country', () => `ဒီနှစ် စပါးအထွက် ကောင်းပါတယ်။ လယ်သမားအားလုံး အဆင်ပြေကြပါစေ။`],
  ],
  zh: [
    ['work', (place) => `今天早上${place}的加油站不用排队，五分钟就加满了。`],
    ['road', (place) => `有人周五从${place}去仰光吗？我有几箱茶叶要带。`],
    ['country', (place) => `${place}下雨了，开车的朋友请小心。`],
    ['market', () => `新店开张，感谢各位朋友的支持！`],
    ['work', () => `柴油送货上门，比预定时间早到了两个小时，服务很好。`],
  ],
};

/**
 * No text is used twice under one post, so this list has to be longer than the longest discussion
 * before its last comment. That is 13 comments, from roll(14), so at least 13 different texts are
 * needed. With fewer, the choice would be made from an empty list and the comment's text would be
 * undefined.
 */
export const commentTexts = [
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
