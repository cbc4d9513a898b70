/*
 * Serves calls around the wallet that move no money. Handlers that act for a person begin with
 * `signedIn`, name the fields they accept through `takes`, and answer with `ok` or with an error
 * tied to a field; the list of agents and the manual ask for no sign-in themselves. The chosen
 * city is the one thing written here, directly onto the person, from whom the transfers read it
 * for their answers.
 */
import { PlainAnswer } from '@/core/api/record';
import { AgentPageResponse, UserManualResponse } from '@/features/wallet/records';
import { agentsOf } from '../agents';
import { fieldErrors, inEnglish, ok, picture, takes, words, type Feature } from '../kit';
import { cities } from '../places';

const step = (img: string, desc1: ReturnType<typeof words>, desc2: ReturnType<typeof words>) => ({
  img: picture(img),
  desc1,
  desc2,
});

/**
 * Built once at load and returned whole. The steps carry no number, so their order in `content` is
 * what tells the person what to do first.
 */
const manual = {
  cashin_with_agent: {
    title: words('Turn cash into deposit', 'ငွေသားမှ အပ်ငွေသို့', '把现金存入预存款'),
    content: [
      step(
        'icon-convenience-store',
        words('Go to an agent near you.', 'အနီးရှိ ကိုယ်စားလှယ်ထံ သွားပါ။', '前往附近的代理商。'),
        words(
          'The list under "Nearby agent" shows them all.',
          '"အနီးရှိ ကိုယ်စားလှယ်" စာရင်းတွင် ကြည့်နိုင်ပါသည်။',
          '在“附近的代理商”中查看。',
        ),
      ),
      step(
        'icon-mobile-phone',
        words('Choose the amount and show your QR code.', 'ပမာဏ ရွေးပြီး QR ကုဒ်ကို ပြပါ။', '选择金额并出示二维码。'),
        words('The agent scans it.', 'ကိုယ်စားလှယ်က စကင်ဖတ်ပါမည်။', '代理商会扫描它。'),
      ),
      step(
        'icon-dollar-banknote',
        words('Hand over the cash.', 'ငွေသား ပေးပါ။', '交付现金。'),
        words(
          'Your deposit grows at once. Look at it before you leave.',
          'သင့်အပ်ငွေ ချက်ချင်း တိုးပါမည်။ မပြန်မီ စစ်ဆေးပါ။',
          '预存款立即增加，离开前请核对。',
        ),
      ),
    ],
  },
  cashout_with_agent: {
    title: words('Turn deposit into cash', 'အပ်ငွေမှ ငွေသားသို့', '把预存款取成现金'),
    content: [
      step(
        'icon-convenience-store',
        words('Ask the agent for the phone number.', 'ကိုယ်စားလှယ်၏ ဖုန်းနံပါတ်ကို မေးပါ။', '询问代理商的手机号。'),
        words('Check the name that the app shows.', 'အက်ပ်တွင် ပြသည့် အမည်ကို စစ်ဆေးပါ။', '核对应用显示的姓名。'),
      ),
      step(
        'icon-envelope-with-arrow',
        words('Enter the amount, and the code from the SMS.', 'ပမာဏနှင့် SMS ကုဒ်ကို ထည့်ပါ။', '输入金额和短信验证码。'),
        words('Never tell anybody this code.', 'ဤကုဒ်ကို မည်သူ့ကိုမျှ မပြောပါနှင့်။', '切勿告诉任何人此验证码。'),
      ),
      step(
        'icon-dollar-banknote',
        words('Take your cash and count it.', 'ငွေသားကို ယူပြီး ရေတွက်ပါ။', '收取现金并清点。'),
        words('The fee is shown before you pay.', 'ဝန်ဆောင်ခကို ငွေမပေးမီ ပြပါမည်။', '付款前会显示手续费。'),
      ),
    ],
  },
};

/** The wallet's other calls: the holder's city, higher levels, the list of agents, the manual. */
export const wallet: Feature = ({ get, post, people }) => {
  post('gift/add-your-city', PlainAnswer, ({ signedIn, fields }) => {
    const person = signedIn('wallet');
    takes(fields, ['city_id']);
    // Compared as text, because form fields arrive as text, and compared exactly: `07` does not
    // find a city with the id 7. An unknown id leaves the person unchanged.
    const city = cities.find(({ city_id }) => String(city_id) === fields.city_id);
    if (!city) return fieldErrors({ city_id: words('Please choose a city.', 'မြို့ကို ရွေးချယ်ပါ။', '请选择城市。') });
    // Id and name must change together, or the person would show one city and be counted in
    // another. The name is kept in English, whatever language the person reads.
    person.cityId = city.city_id;
    person.city = inEnglish(city.city_name);
    return ok();
  });

  for (const [path, as] of [
    // "serivce" is how the business's service spells it
    ['gift/payment-serivce-upgrade-request', 'customer'],
    ['agent-portal/agent-upgrade-request', 'agent'],
  ] as const)
    post(path, PlainAnswer, ({ signedIn, fields }) => {
      signedIn(as);
      // `description` is optional for `takes` and demanded just below, so that an empty one is
      // answered with a text at its field.
      takes(fields, ['daily_transfer_amount?', 'daily_withdraw_amount?', 'description?']);
      if (!fields.description)
        return fieldErrors({
          description: words('Please tell us why.', 'အကြောင်းပြချက်ကို ရေးပါ။', '请说明原因。'),
        });
      return ok(undefined, {
        message: words('We will look at your request.', 'သင့်တောင်းဆိုချက်ကို စစ်ဆေးပေးပါမည်။', '我们会审核您的申请。'),
      });
    });

  get('gift/fai-agent', AgentPageResponse, ({ query, page }) => {
    takes(query, ['city_id?', 'search?', 'page?']);
    const { city_id: city = '', search = '' } = query;
    // An empty filter lets everybody through, as an empty text is contained in every text; with
    // both given, both must fit. Name and number are joined, so one search serves for either.
    // `page` gets the matches, so the filter must come before the division into pages.
    const found = agentsOf(people).filter(
      ({ name, phone, cityId }) =>
        (!city || String(cityId) === city) && `${name} ${phone}`.toLowerCase().includes(search.toLowerCase()),
    );
    return page(found);
  });

  get('gift/user-manual', UserManualResponse, () => ok(manual));
};
