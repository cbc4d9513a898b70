/*
 * Answers the `terms-conditions` call with a fixed set of texts, written in English, Myanmar and
 * Chinese. The set is built once, when the module loads, as sections keyed by topic; a section
 * carries a title, a sub-title and a list, and that list may hold further sections. A request
 * chooses nothing: the handler passes the whole set to `ok`, and no language is picked at this
 * point.
 */
import { TermsResponse } from '@/features/account/records';
import { ok, words, type Feature } from '../kit';

/**
 * Builds one section. `list` is `unknown[]`, so the compiler accepts both texts and sections made
 * by this same function, and will not notice a mixture of the two. A section without a sub-title
 * still has the `sub-title` key, with an empty string, so the shape stays the same for its reader.
 */
const part = (title: unknown, list: unknown[], subTitle: unknown = '') => ({ title, 'sub-title': subTitle, list });

/**
 * The keys go out as they stand, so renaming one renames it in the answer. Nesting is one level
 * deep at most: the entries for the payment service and for agents list sections, while the others
 * list their texts directly. Moving an entry from one form to the other changes the shape of the
 * answer, so compare it with `TermsResponse` first.
 */
const catalogue = {
  'wholesale-terms-conditions': part(words('Wholesale', 'လက်ကား', '批发'), [
    words(
      'Wholesale prices hold for the day on which they are shown.',
      'လက်ကားဈေးနှုန်းများသည် ဖော်ပြထားသော နေ့အတွက်သာ ဖြစ်သည်။',
      '批发价仅在显示当日有效。',
    ),
    words(
      'An order is binding once it has been confirmed.',
      'အတည်ပြုပြီးသော အော်ဒါကို ပယ်ဖျက်၍ မရပါ။',
      '订单一经确认即具约束力。',
    ),
  ]),
  'application-visitor-terms-conditions': part(words('Visitors', 'ဧည့်သည်များ', '访客'), [
    words(
      'Everybody may look at prices and news without an account.',
      'အကောင့်မရှိဘဲ ဈေးနှုန်းနှင့် သတင်းများကို ကြည့်ရှုနိုင်ပါသည်။',
      '无需账户即可查看价格和资讯。',
    ),
  ]),
  'registration-terms-conditions': part(words('Registration', 'အကောင့်ဖွင့်ခြင်း', '注册'), [
    words(
      'Register with your own name and your own phone number.',
      'မိမိ၏ အမည်ရင်းနှင့် ဖုန်းနံပါတ်ဖြင့်သာ အကောင့်ဖွင့်ပါ။',
      '请使用本人姓名和本人手机号注册。',
    ),
    words('One phone number has one account.', 'ဖုန်းနံပါတ်တစ်ခုလျှင် အကောင့်တစ်ခုသာ ဖွင့်နိုင်ပါသည်။', '一个手机号只能注册一个账户。'),
  ]),
  'account-terms-conditions': part(words('Your account', 'သင့်အကောင့်', '您的账户'), [
    words(
      'Keep your password to yourself. We never ask for it.',
      'စကားဝှက်ကို မည်သူ့ကိုမျှ မပြောပါနှင့်။ ကျွန်ုပ်တို့က မည်သည့်အခါမျှ မမေးပါ။',
      '请勿将密码告诉他人。我们绝不会向您索要密码。',
    ),
    words(
      'Tell us at once when your phone is lost.',
      'ဖုန်းပျောက်ဆုံးပါက ချက်ချင်း အကြောင်းကြားပါ။',
      '手机丢失时请立即通知我们。',
    ),
  ]),
  'point-terms-conditions': part(words('Points', 'ပွိုင့်များ', '积分'), [
    words(
      'You collect points with every liter. They stay valid for a year.',
      'တစ်လီတာတိုင်းအတွက် ပွိုင့် ရပါသည်။ ပွိုင့်များသည် တစ်နှစ် သက်တမ်းရှိပါသည်။',
      '每购买一升即可获得积分，积分一年内有效。',
    ),
  ]),
  'payment-terms-conditions': part(words('Payment', 'ငွေပေးချေမှု', '付款'), [
    words(
      'Pay into the accounts that the order shows, and upload the pay slip.',
      'အော်ဒါတွင် ဖော်ပြထားသော ဘဏ်အကောင့်သို့ ပေးသွင်းပြီး ငွေလွှဲပြေစာကို တင်ပါ။',
      '请汇入订单所示账户，并上传付款凭证。',
    ),
  ]),
  'deposit-terms-conditions': part(words('Deposit', 'အပ်ငွေ', '预存款'), [
    words(
      'Your deposit earns no interest and is paid back on request within three working days.',
      'အပ်ငွေအတွက် အတိုးမရပါ။ တောင်းဆိုပါက ရုံးဖွင့်ရက် သုံးရက်အတွင်း ပြန်အမ်းပါမည်။',
      '预存款不计利息，申请后三个工作日内退还。',
    ),
  ]),
  'payment-service-terms-conditions': part(
    words('Payment service', 'ငွေပေးချေမှု ဝန်ဆောင်မှု', '支付服务'),
    [
      part(words('Transfers', 'ငွေလွှဲခြင်း', '转账'), [
        words(
          'Check name and number before you confirm: a transfer cannot be taken back.',
          'အတည်မပြုမီ အမည်နှင့် နံပါတ်ကို စစ်ဆေးပါ။ လွှဲပြီးသောငွေကို ပြန်ယူ၍ မရပါ။',
          '确认前请核对姓名和号码，转账后无法撤回。',
        ),
      ]),
      part(words('Fees', 'ဝန်ဆောင်ခ', '手续费'), [
        words('The fee is shown before each transfer.', 'ဝန်ဆောင်ခကို ငွေမလွှဲမီ ဖော်ပြပါမည်။', '每次转账前会显示手续费。'),
      ]),
    ],
    words('For wallets and agents', 'ပိုက်ဆံအိတ်နှင့် ကိုယ်စားလှယ်များအတွက်', '适用于钱包和代理商'),
  ),
  'agent-terms-conditions': part(
    words('Agents', 'ကိုယ်စားလှယ်များ', '代理商'),
    [
      part(words('Becoming an agent', 'ကိုယ်စားလှယ်ဖြစ်ခြင်း', '成为代理商'), [
        words(
          'You need a valid NRC card and a shop or an office.',
          'သက်တမ်းရှိ မှတ်ပုံတင်နှင့် ဆိုင်ခန်း သို့မဟုတ် ရုံးခန်း ရှိရပါမည်။',
          '您需要有效的身份证以及店铺或办公室。',
        ),
        words(
          'We look at each application within two working days.',
          'လျှောက်လွှာတိုင်းကို ရုံးဖွင့်ရက် နှစ်ရက်အတွင်း စစ်ဆေးပါမည်။',
          '我们会在两个工作日内审核每份申请。',
        ),
      ]),
      part(words('Serving customers', 'ဝန်ဆောင်မှုပေးခြင်း', '服务客户'), [
        words(
          'Take no more than the fee that the app shows.',
          'အက်ပ်တွင် ဖော်ပြထားသော ဝန်ဆောင်ခထက် ပိုမယူရပါ။',
          '收费不得高于应用显示的手续费。',
        ),
      ]),
    ],
    words('Portal and cash desk', 'ပေါ်တယ်နှင့် ငွေကောင်တာ', '门户与现金柜台'),
  ),
};

/**
 * The handler takes no argument: it reads no query and does not ask for a sign-in itself. The same
 * `catalogue` object is used for each request, so code that wrote to it would change later answers
 * too.
 */
export const terms: Feature = ({ get }) => get('terms-conditions', TermsResponse, () => ok(catalogue));
