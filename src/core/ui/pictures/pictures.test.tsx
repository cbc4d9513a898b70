import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { Picture } from './Picture';
import { UserAvatar } from './UserAvatar';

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
