import { act } from '@testing-library/react-native';

import { pushPage } from '@/core/navigation/navigation';
import { writeSecurePref, type PreferenceKey } from '@/core/storage/preferences';
import type { Service } from '../../../service';
import { communityOf } from '../../../service/features/community/state';
import { openApp, press, restartApp, see, seePage, type } from '../../../test/app';

/** Restarts the app with another person signed in. */
async function hand({ people }: Service, place: number) {
  const signIns = people.storedSignIns(people.all[place]!, ['customer']);
  for (const [key, value] of Object.entries(signIns)) writeSecurePref(key as PreferenceKey, value);
  await restartApp();
}
const open = (page: 'CommunityHomePage' | 'CommunityNotificationsPage') => act(async () => void pushPage(page));

/** Opens a notification and the page that it leads to. */
async function follow(notice: string) {
  await open('CommunityNotificationsPage');
  await press(notice);
  await press('CONTINUE');
}

test('somebody comments on a post, and the notification leads its writer to it', async () => {
  const { service } = await openApp({ page: ['PostComposerPage'] });
  await type('What would you like to share?', 'Who shares a delivery on Friday?');
  await press('Upload');
  await see('Your post is published.');

  await hand(service, 1);
  await open('CommunityHomePage');
  await press('Who shares a delivery on Friday?');
  await seePage('PostDetailPage');
  await press('Comment');
  await type('Write a comment', 'I take 200 liters');
  await press('Send');
  await see('I take 200 liters');

  await hand(service, 0);
  await follow('Khin Mar Lar commented on your post');
  await see('Who shares a delivery on Friday?');
  await see('I take 200 liters');
});

test('the answers to a request for a group and for a friendship come as notifications, which lead there', async () => {
  const { service } = await openApp({
    given({ service: { people } }) {
      const { roles } = communityOf(people).groups[0]!;
      for (const [member, role] of roles) if (role === 'pending' && member !== people.all[2]) roles.delete(member);
    },
  });
  await follow('Zaw Lin Htet wants to join your group');
  await press('Confirm');
  await follow('Khin Mar Lar wants to be your friend');
  await press('Accept');
  await see('Unfriend');

  await hand(service, 2);
  await follow('Aung Min Thu let you into the group');
  await see('Leave');

  await hand(service, 1);
  await follow('Aung Min Thu is now your friend');
  await see('Unfriend');
});
