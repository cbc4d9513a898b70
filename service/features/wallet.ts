import { PlainAnswer } from '@/core/api/record';
import { fieldErrors, ok, takes, words, type Feature } from '../kit';
import { cities } from '../places';

/** What a holder tells and asks beside moving money. */
export const wallet: Feature = ({ post }) => {
  post('gift/add-your-city', PlainAnswer, ({ signedIn, fields }) => {
    const person = signedIn('wallet');
    takes(fields, ['city_id']);
    const city = cities.find(({ city_id }) => String(city_id) === fields.city_id);
    if (!city) return fieldErrors({ city_id: words('Please choose a city.', 'မြို့ကို ရွေးချယ်ပါ။', '请选择城市。') });
    person.cityId = city.city_id;
    person.city = city.city_name.text({ language: 'en', origin: '' });
    return ok();
  });
};
