import { PostCategoryResponse, PrivacyOptionResponse } from '@/features/community/records';
import { ok, words, type Feature, type Later } from '../../kit';
import type { Privacy } from './state';

export const postCategories: Record<string, Later> = {
  1: words('#News', '#သတင်း', '#新闻'),
  2: words('#Prices', '#ဈေးနှုန်း', '#价格'),
  3: words('#Safety', '#ဘေးကင်းရေး', '#安全'),
};

export const groupCategories: Record<string, Later> = {
  1: words('Neighbourhood', 'ရပ်ကွက်', '社区'),
  2: words('Trade', 'ကုန်သွယ်ရေး', '贸易'),
  3: words('Transport', 'သယ်ယူပို့ဆောင်ရေး', '运输'),
  4: words('Farming and energy', 'စိုက်ပျိုးရေးနှင့် စွမ်းအင်', '农业与能源'),
  5: words('Sports', 'အားကစား', '体育'),
};

const privacies: Record<Privacy, { label: Later; description: Later }> = {
  public: {
    label: words('Public', 'အများမြင်နိုင်သည်', '公开'),
    description: words('Everybody can see the post', 'လူတိုင်း ပို့စ်ကို မြင်နိုင်သည်', '所有人可见'),
  },
  friends: {
    label: words('Friends', 'သူငယ်ချင်းများ', '好友'),
    description: words('Only your friends can see the post', 'သင့်သူငယ်ချင်းများသာ မြင်နိုင်သည်', '仅好友可见'),
  },
  private: {
    label: words('Only me', 'ကျွန်ုပ်သာ', '仅自己'),
    description: words('Nobody else can see the post', 'အခြားသူများ မမြင်နိုင်ပါ', '其他人不可见'),
  },
};
export const isPrivacy = (text = ''): text is Privacy => text in privacies;

export const listed = (categories: Record<string, Later>) =>
  Object.entries(categories).map(([category_id, category_name]) => ({ category_id, category_name }));

/** The categories and the privacy options from which the writer of a post can choose. */
export const postOptions: Feature = ({ get }) => {
  get('community-post/post-category-list', PostCategoryResponse, ({ signedIn }) => {
    signedIn();
    return ok(listed(postCategories));
  });
  get('community-post/privacy-lists', PrivacyOptionResponse, ({ signedIn }) => {
    signedIn();
    return ok(Object.entries(privacies).map(([value, texts]) => ({ value, ...texts })));
  });
};
