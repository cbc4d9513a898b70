import { act, fireEvent } from '@testing-library/react-native';
import { ScreenStackItem } from 'react-native-screens';

import { pushPage } from '@/core/navigation/navigation';
import { TapShield } from '@/core/ui/dialogs/TapShield';
import { openApp, passTime, screen, see } from '../../test/app';

// the other tests do without it, and press at once
jest.unmock('@/core/ui/dialogs/TapShield');

const isShielded = () => screen.UNSAFE_getAllByType(TapShield).some(({ children }) => children.length > 0);

test('a page takes touches at once after a swipe back, but not the second tap on the arrow of the page above', async () => {
  await openApp({ as: 'guest' });
  const openAbove = async () => {
    await act(async () => void pushPage('AboutUsPage'));
    await see('Back');
    await passTime(1);
    expect(isShielded()).toBe(false);
  };
  await openAbove();
  const [, above] = screen.UNSAFE_getAllByType(ScreenStackItem);
  fireEvent(above!, 'dismissed', { nativeEvent: { dismissCount: 1 } });
  expect(screen.queryByLabelText('Back')).toBeNull();
  expect(isShielded()).toBe(false);
  await openAbove();
  fireEvent.press(screen.getByLabelText('Back'));
  expect(screen.queryByLabelText('Back')).toBeNull();
  expect(isShielded()).toBe(true);
});
