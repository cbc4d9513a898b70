import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Touchable } from './Touchable';

test('a card fades under a finger that rests on it, not under one that begins to scroll', () => {
  render(<Touchable accessibilityLabel="Card" />);
  const card = screen.getByLabelText('Card');
  const touch = { persist: () => undefined, currentTarget: { measure: () => undefined }, nativeEvent: {} };
  const opacityAfter = (milliseconds: number) => {
    fireEvent(card, 'responderGrant', touch);
    act(() => void jest.advanceTimersByTime(milliseconds));
    fireEvent(card, 'responderTerminate', touch);
    return (screen.getByLabelText('Card').props.style as object[]).flat();
  };
  expect(opacityAfter(60)).not.toContainEqual({ opacity: 0.6 });
  expect(opacityAfter(150)).toContainEqual({ opacity: 0.6 });
});
