import { SliderResponse } from '@/core/api/sharedRecords';
import { ok, picture, words, type Feature } from '../kit';

const slides = {
  station: words('Fuel at the fair price', 'ဈေးမှန်ကန်သော ဆီ', '公道油价'),
  delivery: words('Diesel to your door', 'အိမ်အရောက် ဒီဇယ်', '柴油送上门'),
  market: words('The supermarket in your pocket', 'လက်ထဲက စူပါမားကတ်', '口袋里的超市'),
  wallet: words('Pay, send and collect points', 'ငွေပေး၊ ငွေလွှဲ၊ အမှတ်စု', '支付、转账、积分'),
  harbour: words('Shipments of this month', 'ယခုလ သင်္ဘောကုန်များ', '本月船货'),
};

const slider = (...names: (keyof typeof slides)[]) =>
  ok(names.map((name) => ({ title: slides[name], description: slides[name], image: picture(name) })));

export const home: Feature = ({ get }) => {
  get('home-slider', SliderResponse, () => slider('station', 'delivery', 'market', 'wallet'));
  get('oil-slider', SliderResponse, () => slider('delivery', 'harbour', 'station'));
};
