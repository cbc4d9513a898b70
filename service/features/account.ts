import { PlainAnswer } from '@/core/api/record';
import { BusinessTypeResponse, CodeResponse, LoginResponse } from '@/features/account/records';
import { fieldErrors, inEnglish, ok, refuse, takes, words, type Feature, type Later, type Received } from '../kit';
import type { People } from '../people';
import { cities } from '../places';
import { webPage } from '../site';

const businesses = [
  [1, 'Grocery shop', 'ကုန်စုံဆိုင်', '杂货店'],
  [2, 'Phone shop', 'ဖုန်းဆိုင်', '手机店'],
  [3, 'Pharmacy', 'ဆေးဆိုင်', '药店'],
  [4, 'Tea shop', 'လက်ဖက်ရည်ဆိုင်', '茶馆'],
  [0, 'Other', 'အခြား', '其他'],
] as const;

const needed = words('Please fill in this field.', 'ဤအကွက်ကို ဖြည့်ပါ။', '请填写此项。');
const agreement = words(
  'Please agree to the terms and conditions.',
  'စည်းကမ်းချက်များကို သဘောတူရန် လိုအပ်ပါသည်။',
  '请同意条款与条件。',
);
const takenNumber = words(
  'This phone number is registered already. Please log in.',
  'ဤဖုန်းနံပါတ်ဖြင့် အကောင့်ဖွင့်ပြီးပါပြီ။ အကောင့်ဝင်ပါ။',
  '该手机号已注册，请登录。',
);
const unknownNumber = words('This phone number is not registered.', 'ဤဖုန်းနံပါတ်ဖြင့် အကောင့် မရှိသေးပါ။', '该手机号未注册。');
const oddNumber = words('Please check the phone number.', 'ဖုန်းနံပါတ်ကို စစ်ဆေးပါ။', '请检查手机号。');
const shortPassword = words('At least 6 characters, please.', 'စကားဝှက်ကို အနည်းဆုံး 6 လုံး ထည့်ပါ။', '至少 6 个字符。');
const wrongPassword = words(
  'The phone number or the password is wrong.',
  'ဖုန်းနံပါတ် သို့မဟုတ် စကားဝှက် မှားနေပါသည်။',
  '手机号或密码错误。',
);
export const wrongCode = words(
  'This code is wrong. Please check the SMS.',
  'ကုဒ်မှားနေပါသည်။ SMS ကို ပြန်စစ်ပါ။',
  '验证码错误，请查看短信。',
);
const lateSignIn = words(
  'This code is too old. Please log in again to get a new one.',
  'ကုဒ် သက်တမ်းကုန်သွားပါပြီ။ ကုဒ်အသစ်ရရန် အကောင့်ပြန်ဝင်ပါ။',
  '验证码已过期，请重新登录以获取新的验证码。',
);
const lateCode = words(
  'This code is too old. Please go back and ask for a new one.',
  'ကုဒ် သက်တမ်းကုန်သွားပါပြီ။ နောက်သို့ပြန်ပြီး ကုဒ်အသစ် တောင်းပါ။',
  '验证码已过期，请返回重新获取。',
);

/** Uses up a one-time code, or returns why it is refused: `late` is the text for an expired one. */
export const codeRefusal = (people: People, phone: string, code: string, late: Later) =>
  people.takeCode(phone, code) ? undefined : people.codeFor(phone) === code ? late : wrongCode;

/** Registering, signing in and new passwords. Every registered person can also sign in as wallet holder and agent. */
export const account: Feature = ({ get, post, site, people }) => {
  const withPassword = (fields: Received['fields']) => {
    takes(fields, ['phone', 'password']);
    return people.all.find(({ phone, password }) => phone === fields.phone && password === fields.password);
  };

  for (const [as, login] of [
    ['customer', 'login'],
    ['agent', 'agent-portal/login'],
  ] as const) {
    post(login, LoginResponse, ({ fields }) => {
      const person = withPassword(fields);
      if (!person) return refuse(wrongPassword);
      people.sendCode(person.phone);
      return ok();
    });
    post(`${login}/twostep`, CodeResponse, ({ fields }) => {
      takes(fields, ['phone', 'otp_code']);
      const { phone = '', otp_code = '' } = fields;
      if (otp_code.length < 6)
        return fieldErrors({
          otp_code: words('The code has six digits.', 'ကုဒ်တွင် ဂဏန်း 6 လုံး ပါပါသည်။', '验证码为六位数字。'),
        });
      const refusal = codeRefusal(people, phone, otp_code, lateSignIn);
      if (refusal) return refuse(refusal);
      const { access, guard } = people.signIn(people.withPhone(phone)!, as);
      return ok(
        { access_token: access, agent_guard_token: guard },
        { message: words('Welcome to Tovalin!', 'Tovalin မှ ကြိုဆိုပါသည်။', '欢迎使用 Tovalin！') },
      );
    });
  }
  post('gift/login', LoginResponse, ({ fields }) => {
    const person = withPassword(fields);
    if (!person) return refuse(wrongPassword);
    const { access, guard } = people.signIn(person, 'wallet');
    return ok(undefined, { access_token: access, guard_token: guard });
  });

  /** What is wrong with a registration, field by field. */
  const mistakes = ({ phone = '', password = '', ...others }: Received['fields'], required: string[]) => ({
    ...Object.fromEntries(required.filter((name) => !others[name]).map((name) => [name, needed])),
    ...(people.withPhone(phone) ? { phone: takenNumber } : !/^09\d{7,9}$/.test(phone) && { phone: oddNumber }),
    ...(password.length < 6 && { password: shortPassword }),
    ...(!others.term_conditions && { term_conditions: agreement }),
  });

  post('register', PlainAnswer, ({ fields }) => {
    takes(fields, ['name', 'phone', 'password', 'term_conditions']);
    const wrong = mistakes(fields, ['name']);
    if (Object.keys(wrong).length > 0) return fieldErrors(wrong);
    const { name = '', phone = '', password = '' } = fields;
    people.register({ name, phone, password });
    people.sendCode(phone);
    return ok();
  });
  post('agent-portal/register', PlainAnswer, ({ fields, files }) => {
    takes(fields, [
      'name',
      'name_mm',
      'phone?',
      'email',
      'nrc_no',
      'address',
      'password',
      'cpassword',
      'term_conditions',
      'category_id?',
      'custom_business_type?',
      'city_id?',
    ]);
    const wrong = {
      ...mistakes(fields, [
        'name',
        'email',
        'nrc_no',
        'city_id',
        'address',
        ...(fields.category_id === '0' ? ['custom_business_type'] : []),
      ]),
      ...(!files.nrc_front && { nrc_front: needed }),
      ...(!files.nrc_back && { nrc_back: needed }),
    };
    if (Object.keys(wrong).length > 0) return fieldErrors(wrong);
    const { name = '', phone = '', password = '', email, address, nrc_no: nrc, city_id } = fields;
    const city = cities.find((one) => String(one.city_id) === city_id)!;
    people.register({
      name,
      phone,
      password,
      email,
      address,
      nrc,
      cityId: city.city_id,
      city: inEnglish(city.city_name),
    });
    people.sendCode(phone);
    return ok();
  });

  post('send-otp', PlainAnswer, ({ fields }) => {
    takes(fields, ['phone']);
    const { phone = '' } = fields;
    if (!people.withPhone(phone)) return refuse(unknownNumber);
    people.sendCode(phone);
    return ok();
  });
  post('forgot-password', CodeResponse, ({ fields }) => {
    takes(fields, ['phone', 'otp', 'password']);
    const { phone = '', otp = '', password = '' } = fields;
    if (password.length < 6) return fieldErrors({ password: shortPassword });
    const refusal = codeRefusal(people, phone, otp, lateCode);
    if (refusal) return fieldErrors({ otp: refusal });
    const person = people.withPhone(phone)!;
    person.password = password;
    return ok({ access_token: people.signIn(person, 'customer').access });
  });

  get('business-type', BusinessTypeResponse, () =>
    ok(businesses.map(([id, english, myanmar, chinese]) => ({ id, name: words(english, myanmar, chinese) }))),
  );

  // for developers who want to see what the app does after a sign-in has expired
  site('expire', () => {
    people.all.forEach((person) => people.signOut(person));
    return webPage('All sign-ins have expired', {});
  });
};
