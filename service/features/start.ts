import { PlainAnswer } from '@/core/api/record';
import { VersionCheckResponse } from '@/core/api/sharedRecords';
import { link, ok, takes, words, type Feature } from '../kit';

/** The calls that the app makes when it starts. */
export const start: Feature = ({ get, post }) => {
  get('check-for-update', VersionCheckResponse, ({ query }) => {
    takes(query, [
      'app_current_version_ios',
      'app_current_version_android',
      'operating_system',
      'gen_ios',
      'gen_android',
    ]);
    return ok({
      up_to_date: 1,
      operating_system: query.operating_system,
      app_current_version: query.app_current_version_android,
      app_latest_version: '2.1.2',
      app_latest_link: link('webview/latest-version'),
      highlight_message: words(
        "Fuel prices change at midnight. Order today at today's price.",
        'ဆီဈေးများ ညသန်းခေါင်တွင် ပြောင်းလဲပါမည်။ ယနေ့ဈေးဖြင့် ယနေ့ မှာယူပါ။',
        '油价将于午夜调整，今天下单享今日价格。',
      ),
      kelm_hotel_app_open: '0',
      kelm_hotel_link: link('webview/hotel'),
      harlo_resort_app_open: '0',
      harlo_resort_link: link('webview/resort'),
      community_max_photo_size: 5,
      community_max_video_size: 50,
      community_max_video: 2,
      community_max_photo: 10,
      community_message: words('Please be kind to each other.', 'အချင်းချင်း ယဉ်ကျေးစွာ ဆက်ဆံပါ။', '请友善交流。'),
      community_max_audio_duration: 180,
      community_friend_group_privacy: [
        {
          label: words('Public', 'အများမြင်နိုင်သည်', '公开'),
          value: 1,
          description: words('Everybody sees the group and its posts', 'လူတိုင်း အဖွဲ့နှင့် ပို့စ်များကို မြင်နိုင်သည်', '所有人可见'),
        },
        {
          label: words('Private', 'အဖွဲ့ဝင်များသာ', '私密'),
          value: 2,
          description: words('Only members see the posts', 'အဖွဲ့ဝင်များသာ ပို့စ်များကို မြင်နိုင်သည်', '仅成员可见'),
        },
      ],
    });
  });

  for (const call of ['subscribe', 'unsubscribe'] as const) {
    post(`notification-service/${call}`, PlainAnswer, ({ fields }) => {
      takes(fields, ['token']);
      return ok();
    });
  }
};
