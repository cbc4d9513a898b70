import { PlainAnswer } from '@/core/api/record';
import { CustomerProfileResponse } from '@/core/session/records';
import { fieldErrors, ok, picture, takes, words, type Feature } from '../kit';
import { countUnread } from '../notices';

const genders: Record<string, ReturnType<typeof words>> = {
  1: words('Male', 'ကျား', '男'),
  2: words('Female', 'မ', '女'),
};

export const usualBio = words(
  'Runs a small fleet of delivery vans.',
  'ကုန်ပို့ယာဉ်ငယ်များ မောင်းနှင်ပါသည်။',
  '经营小型货运车队。',
);

export const profile: Feature = ({ get, post, keep, people }) => {
  get('customer/profile', CustomerProfileResponse, ({ signedIn }) => {
    const person = signedIn();
    return ok({
      id: person.id,
      unread_notification: countUnread(people, person, 'customer'),
      unread_notification_community: countUnread(people, person, 'community'),
      uuid: person.uuid,
      approve: '1',
      wholesalepanel_approve: '0',
      wholesalepanel_link: '',
      warning_message: '',
      name: person.name,
      nickname: person.name.split(' ')[0],
      email: person.email,
      phone: person.phone,
      nrc_no: person.nrc,
      city: person.city,
      city_id: person.cityId,
      address: person.address,
      gender: genders[1],
      gender_no: 1,
      dob: '1988-04-17',
      bio: usualBio,
      point: person.points,
      profile: picture(person.name),
      type: words('Company', 'ကုမ္ပဏီ', '公司'),
      type_no: 2,
      company_name: person.company,
      company_email: person.companyEmail,
      cd_limitation: { type: 'amount', amount: 5_000_000 },
      credit_limitation: { type: 'amount', amount: 2_000_000 },
      extra_make: '',
      extra_charges: 0,
      report_logo: picture('Shwe Pyi Thar'),
      contact_phone: '0198765432',
      contact_email: person.companyEmail,
      company_address: 'Strand Road, Botahtaung, Yangon',
      petrolstationretailgroup: [{ type: 'discount', name: 'Silver', description: '10 kyat less per liter' }],
      wholesalegroup: [{ type: 'discount', name: 'Wholesale A', description: '15 kyat less per liter' }],
      doortodoorgroup: [{ type: 'discount', amount: 10 }],
      petrolstationretailcreditterm: [{ name: '7 days', duration: 7, type: 'day' }],
      wholesalecreditterm: [{ name: '14 days', duration: 14, type: 'day' }],
      doortodoorcreditterm: [{ name: '7 days' }],
      show_petrolstationretail: 1,
      show_petrolstationwholesale: 1,
      show_doortodoor: 1,
      show_wholesaler: 1,
      show_terminalwholesale: 1,
      deposit: person.deposit,
      borrow: person.borrow,
      hashValue: person.uuid,
      is_microfinance: true,
      is_staff: true,
      // shown to users who may not borrow
      microfinance_notallowed_msg: words(
        'You cannot borrow yet. Go back and ask us for this service: we will call you.',
        'သင် ချေးငွေ မယူနိုင်သေးပါ။ နောက်သို့ပြန်၍ ဤဝန်ဆောင်မှုကို တောင်းဆိုပါ။ ဖုန်းဆက်ပါမည်။',
        '您暂时不能借款。请返回并申请此服务，我们会致电。',
      ),
      wallet_balance: person.deposit,
      wallet_account_number: person.walletAccount,
      importer_do_requistion_approve: 1,
      is_birthday: 0,
      birthday_wish: words(
        `Happy birthday, ${person.name}!`,
        `${person.name} မွေးနေ့မှာ ပျော်ရွှင်ပါစေ။`,
        `${person.name}，生日快乐！`,
      ),
      is_importer: 1,
      is_community_post: true,
      is_community_comment: true,
      is_community_group: true,
      is_admin: false,
      is_post_category_admin: false,
      ...person.profile,
    });
  });

  post('customer/profile-photo/update', PlainAnswer, ({ signedIn, fields, files }) => {
    const person = signedIn();
    takes(fields, ['dob', 'bio?', 'gender?', 'nickname?']);
    const [photo, logo] = [files.profile?.[0], files.report_logo?.[0]];
    if (logo && logo.size > 5_000_000)
      return fieldErrors({
        report_logo: words('The logo must be smaller than 5 MB.', 'လိုဂိုသည် 5 MB ထက် ငယ်ရပါမည်။', '标志必须小于 5 MB。'),
      });
    const { gender, ...texts } = fields;
    person.profile = {
      ...person.profile,
      ...texts,
      ...(gender && { gender_no: gender, gender: genders[gender] }),
      ...(photo && { profile: keep(photo) }),
      ...(logo && { report_logo: keep(logo) }),
    };
    return ok();
  });

  for (const [path, as] of [
    ['customer/password/update', 'customer'],
    ['agent-portal/password/update', 'agent'],
  ] as const) {
    post(path, PlainAnswer, ({ signedIn, fields }) => {
      const person = signedIn(as);
      takes(fields, ['old_password', 'new_password']);
      if (fields.old_password !== person.password)
        return fieldErrors({
          old_password: words('This is not your present password.', 'လက်ရှိ စကားဝှက် မဟုတ်ပါ။', '这不是您当前的密码。'),
        });
      if ((fields.new_password ?? '').length < 6)
        return fieldErrors({
          new_password: words('At least 6 characters, please.', 'အနည်းဆုံး 6 လုံး ဖြစ်ရပါမည်။', '至少 6 个字符。'),
        });
      person.password = fields.new_password!;
      people.signOut(person, as);
      return ok();
    });
  }

  get('logout', PlainAnswer, ({ person, as }) => {
    if (person) people.signOut(person, as);
    return ok();
  });
};
