import { TermsResponse } from '@/features/account/records';
import { ok, words, type Feature } from '../kit';

const part = (title: unknown, list: unknown[], subTitle: unknown = '') => ({ title, 'sub-title': subTitle, list });

const catalogue = {
  'wholesale-terms-conditions': part(words('Wholesale', 'လက်ကား'), [
    words('Wholesale prices hold for the day on which they are shown.', 'လက်ကားဈေးနှုန်းများသည် ဖော်ပြထားသော နေ့အတွက်သာ ဖြစ်သည်။'),
    words('An order is binding once it has been confirmed.', 'အတည်ပြုပြီးသော အော်ဒါကို ပယ်ဖျက်၍ မရပါ။'),
  ]),
  'application-visitor-terms-conditions': part(words('Visitors', 'ဧည့်သည်များ'), [
    words('Everybody may look at prices and news without an account.', 'အကောင့်မရှိဘဲ ဈေးနှုန်းနှင့် သတင်းများကို ကြည့်ရှုနိုင်ပါသည်။'),
  ]),
  'registration-terms-conditions': part(words('Registration', 'အကောင့်ဖွင့်ခြင်း'), [
    words('Register with your own name and your own phone number.', 'မိမိ၏ အမည်ရင်းနှင့် ဖုန်းနံပါတ်ဖြင့်သာ အကောင့်ဖွင့်ပါ။'),
    words('One phone number has one account.', 'ဖုန်းနံပါတ်တစ်ခုလျှင် အကောင့်တစ်ခုသာ ဖွင့်နိုင်ပါသည်။'),
  ]),
  'account-terms-conditions': part(words('Your account', 'သင့်အကောင့်'), [
    words('Keep your password to yourself. We never ask for it.', 'စကားဝှက်ကို မည်သူ့ကိုမျှ မပြောပါနှင့်။ ကျွန်ုပ်တို့က မည်သည့်အခါမျှ မမေးပါ။'),
    words('Tell us at once when your phone is lost.', 'ဖုန်းပျောက်ဆုံးပါက ချက်ချင်း အကြောင်းကြားပါ။'),
  ]),
  'point-terms-conditions': part(words('Points', 'အမှတ်များ'), [
    words('You collect points with every litre. They stay valid for a year.', 'တစ်လီတာတိုင်းအတွက် အမှတ်ရပါသည်။ အမှတ်များသည် တစ်နှစ် သက်တမ်းရှိပါသည်။'),
  ]),
  'payment-terms-conditions': part(words('Payment', 'ငွေပေးချေမှု'), [
    words('Pay into the accounts that the order shows, and upload the pay slip.', 'အော်ဒါတွင် ဖော်ပြထားသော ဘဏ်အကောင့်သို့ ပေးသွင်းပြီး ငွေလွှဲဖြတ်ပိုင်းကို တင်ပါ။'),
  ]),
  'deposit-terms-conditions': part(words('Deposit', 'စပေါ်ငွေ'), [
    words('Your deposit earns no interest and is paid back on request within three working days.', 'စပေါ်ငွေအတွက် အတိုးမရပါ။ တောင်းဆိုပါက ရုံးဖွင့်ရက် သုံးရက်အတွင်း ပြန်အမ်းပါမည်။'),
  ]),
  'payment-service-terms-conditions': part(words('Payment service', 'ငွေပေးချေမှု ဝန်ဆောင်မှု'), [
    part(words('Transfers', 'ငွေလွှဲခြင်း'), [words('Check name and number before you confirm: a transfer cannot be taken back.', 'အတည်မပြုမီ အမည်နှင့် နံပါတ်ကို စစ်ဆေးပါ။ လွှဲပြီးသောငွေကို ပြန်ယူ၍ မရပါ။')]),
    part(words('Fees', 'ဝန်ဆောင်ခ'), [words('The fee is shown before each transfer.', 'ဝန်ဆောင်ခကို ငွေမလွှဲမီ ဖော်ပြပါမည်။')]),
  ], words('For wallets and agents', 'ပိုက်ဆံအိတ်နှင့် ကိုယ်စားလှယ်များအတွက်')),
  'agent-terms-conditions': part(words('Agents', 'ကိုယ်စားလှယ်များ'), [
    part(words('Becoming an agent', 'ကိုယ်စားလှယ်ဖြစ်ခြင်း'), [
      words('You need a valid NRC card and a shop or an office.', 'သက်တမ်းရှိ မှတ်ပုံတင်နှင့် ဆိုင်ခန်း သို့မဟုတ် ရုံးခန်း ရှိရပါမည်။'),
      words('We look at each application within two working days.', 'လျှောက်လွှာတိုင်းကို ရုံးဖွင့်ရက် နှစ်ရက်အတွင်း စစ်ဆေးပါမည်။'),
    ]),
    part(words('Serving customers', 'ဝန်ဆောင်မှုပေးခြင်း'), [words('Take no more than the fee that the app shows.', 'အက်ပ်တွင် ဖော်ပြထားသော ဝန်ဆောင်ခထက် ပိုမယူရပါ။')]),
  ], words('Portal and cash desk', 'ပေါ်တယ်နှင့် ငွေကောင်တာ')),
};

export const terms: Feature = ({ get }) => get('terms-conditions', TermsResponse, () => ok(catalogue));
