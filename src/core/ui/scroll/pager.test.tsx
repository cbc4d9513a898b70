import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';

import { Pager } from './Pager';

test('only the page at which a swipe ends counts as shown, not a stop that Android reports between two pages', () => {
  const onShown = jest.fn();
  render(
    <Pager shown={0} onShown={onShown}>
      {['First', 'Second', 'Third'].map((text) => (
        <Text key={text}>{text}</Text>
      ))}
    </Pager>,
  );
  const view = screen.UNSAFE_getByType(ScrollView);
  fireEvent(view, 'layout', { nativeEvent: { layout: { width: 411.4 } } });
  for (const x of [0.9 * 411.4, 822.9])
    fireEvent(view, 'momentumScrollEnd', { nativeEvent: { contentOffset: { x, y: 0 } } });
  expect(onShown.mock.calls).toEqual([[2]]);
});
