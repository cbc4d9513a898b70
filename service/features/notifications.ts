import { PlainAnswer } from '@/core/api/record';
import { PortalNotificationPage } from '@/features/notifications/records';
import { notFound, ok, time, words, type Feature } from '../kit';

const kinds = [
  {
    typeable: 'retail_order',
    title: words('Order accepted', 'အော်ဒါ လက်ခံပြီး', '订单已接受'),
    description: words(
      'Your order is ready at Baho Road station.',
      'သင့်အော်ဒါကို ဗဟိုလမ်းဆိုင်တွင် ရယူနိုင်ပါပြီ။',
      '您的订单可在巴霍路油站提取。',
    ),
  },
  {
    typeable: 'deposit',
    title: words('Money received', 'ငွေလက်ခံရရှိ', '收到款项'),
    description: words(
      '50,000 kyat came into your deposit.',
      'သင့်စာရင်းသို့ 50,000 ကျပ် ဝင်ပါပြီ။',
      '您的账户收到 50,000 缅元。',
    ),
  },
  {
    typeable: 'news',
    title: words('New fuel prices', 'ဆီဈေးနှုန်းအသစ်', '新油价'),
    description: words(
      'Diesel costs 2,385 kyat a liter from tomorrow.',
      'မနက်ဖြန်မှစ၍ ဒီဇယ် တစ်လီတာ 2,385 ကျပ်။',
      '明日起柴油每升 2,385 缅元。',
    ),
  },
];

export const notifications: Feature = ({ get }) => {
  let list = Array.from({ length: 34 }, (_, index) => ({
    id: 134 - index,
    ...kinds[index % kinds.length]!,
    typeable_id: 1000 + index,
    link: '',
    read_at: index < 3 ? null : time(index * 300 - 60),
    created_at: time(index * 300),
    ago:
      index === 0
        ? words('just now', 'ယခုလေးတင်', '刚刚')
        : words(`${index * 5} hours ago`, `လွန်ခဲ့သော ${index * 5} နာရီ`, `${index * 5} 小时前`),
  }));

  get('notification', PortalNotificationPage, ({ signedIn, page }) => {
    signedIn();
    return page(list);
  });
  get('notification/:id/mask-as-read', PlainAnswer, ({ signedIn, params }) => {
    signedIn();
    const found = list.find(({ id }) => String(id) === params.id);
    if (!found) return notFound;
    found.read_at = time();
    return ok();
  });
  get('notification/:id/delete', PlainAnswer, ({ signedIn, params }) => {
    signedIn();
    list = list.filter(({ id }) => String(id) !== params.id);
    return ok();
  });
};
