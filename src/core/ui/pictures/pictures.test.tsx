import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { AccessibilityInfo } from 'react-native';

import { Carousel } from './Carousel';
import { Picture } from './Picture';
import { UserAvatar } from './UserAvatar';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useIsFocused: () => true,
}));

const shown = () => screen.UNSAFE_queryByType(Image)?.props.source as unknown;
const fail = () => fireEvent(screen.UNSAFE_getByType(Image), 'error', { error: 'not found' });
const stock: number = require('../../../../assets/images/user.png');

test('a person without a picture, or with a broken one, has the stock picture', () => {
  render(<UserAvatar address="null" size={40} />);
  expect(shown()).toBe(stock);
  screen.rerender(<UserAvatar address="https://tovalin.example/1.png" size={40} />);
  fail();
  expect(shown()).toBe(stock);
});

test('a broken picture is replaced by a sign until it gets another address', () => {
  render(<Picture address="https://tovalin.example/1.png" missing={stock} />);
  fail();
  expect(shown()).toBeUndefined();
  screen.rerender(<Picture address="https://tovalin.example/2.png" missing={stock} />);
  expect(shown()).toBe('https://tovalin.example/2.png');
});

test.each([
  ['https://tovalin.example/1.png', 'memory-disk'],
  ['file:///cache/ImagePicker/id-card.jpg', 'memory'],
])('%s is cached: %s', (address, place) => {
  render(<Picture address={address} />);
  expect(screen.UNSAFE_getByType(Image).props.cachePolicy).toBe(place);
});

test.each([
  [false, 'Second'],
  [true, 'First'],
])('pictures take turns, unless a screen reader is on: %s', async (isOn, title) => {
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValueOnce(isOn);
  const slides = ['First', 'Second'].map((title) => ({ title, image: `https://tovalin.example/${title}.png` }));
  render(<Carousel slides={slides} height={100} onPress={() => undefined} />);
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width: 360 } } });
  screen.getByRole('imagebutton', { name: 'First' });
  await act(() => jest.advanceTimersByTimeAsync(5000));
  screen.getByRole('imagebutton', { name: title });
});
