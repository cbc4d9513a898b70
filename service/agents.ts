import { picture, words, type Later } from './kit';
import type { People } from './people';
import { cities } from './places';

/** The middle of each city, in the order of the list of cities. */
const middles = [
  [16.8409, 96.1735],
  [21.9588, 96.0891],
  [17.3221, 96.4663],
  [19.7633, 96.0785],
  [16.4905, 97.6283],
  [16.7792, 94.7321],
  [20.7892, 97.0378],
  [22.1086, 95.1358],
  [18.8246, 95.2222],
  [20.1496, 94.9325],
  [20.8778, 95.8584],
  [16.8906, 97.6333],
  [22.9359, 97.7498],
  [14.0823, 98.1915],
] as const;

const shops: [name: string, city: number, phone: string, address: Later][] = [
  ['Golden Lotus Store', 1, '09420511873', words('Insein Road, Hlaing', 'အင်းစိန်လမ်း၊ လှိုင်', '莱区永盛路')],
  ['Ko Phyo Mobile', 1, '09795220461', words('Pyay Road, Kamayut', 'ပြည်လမ်း၊ ကမာရွတ်', '卡马育区卑谬路')],
  ['Daw Nyunt Rice and Oil', 2, '09250714388', words('35th Street, Maha Aungmye', '၃၅ လမ်း၊ မဟာအောင်မြေ', '35街')],
  ['Mingalar Pharmacy', 2, '09691148205', words('62nd Street, Chan Mya Tharsi', '၆၂ လမ်း၊ ချမ်းမြသာစည်', '62街')],
  ['Hintha Tea House', 3, '09784430916', words('Main Road, Bago', 'ပင်မလမ်း၊ ပဲခူး', '勃固主路')],
  ['Yaza Grocery', 4, '09458870132', words('Thabyegone Market', 'သပြေကုန်းဈေး', '达别贡市场')],
  ['Strand Corner Shop', 5, '09255361047', words('Strand Road', 'ကမ်းနားလမ်း', '河滨路')],
  ['Delta Phone Service', 6, '09422795618', words('Merchant Street', 'ကုန်သည်လမ်း', '商人街')],
  ['Inle View Store', 7, '09781506294', words('Bogyoke Road', 'ဗိုလ်ချုပ်လမ်း', '昂山路')],
  ['Chindwin Trading', 8, '09693382750', words('Station Road', 'ဘူတာလမ်း', '车站路')],
];

/** Everybody who takes and hands out cash: all registered people, and shops that cannot sign in. */
export function agentsOf(people: People) {
  const place = (cityId: number, number: number) => {
    const [latitude, longitude] = middles[cityId - 1]!;
    // agents of one city lie a few streets apart
    return { latitude: latitude + (number % 5) / 400, longitude: String(longitude - (number % 3) / 300) };
  };
  return [
    ...people.all.map(({ id, name, email, phone, cityId, address, profile }) => ({
      name,
      email,
      phone,
      cityId,
      address,
      profile: profile?.profile ?? picture(name),
      ...place(cityId, id),
    })),
    ...shops.map(([name, cityId, phone, address], index) => ({
      name,
      email: '',
      phone,
      cityId,
      address,
      profile: picture(name),
      ...place(cityId, index + 5),
    })),
  ].map((agent) => ({ ...agent, city: cities[agent.cityId - 1]!.city_name }));
}
