import { act, render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { LineBone } from './LineBone';

const opacity = () => {
  const { style } = screen.UNSAFE_getByType(Animated.View).findByType(View).props;
  return StyleSheet.flatten<{ opacity: number }>(style).opacity;
};

const bars = () =>
  screen
    .UNSAFE_getAllByType(View)
    .map(({ props }) => StyleSheet.flatten(props.style))
    .filter(({ backgroundColor }) => backgroundColor === CommonStyles.color.boneColor);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the bones fade to half and back, again and again', () => {
  render(<LineBone line={2} />);
  expect(bars()).toMatchObject([{ height: scale(18) }, { height: scale(13), marginTop: scale(8) }]);

  const seen = [1000, 1000, 1000, 1000].map((ms) => {
    act(() => jest.advanceTimersByTime(ms));
    return Math.round(opacity() * 10) / 10;
  });
  expect(seen).toEqual([0.5, 1, 0.5, 1]);

  screen.unmount();
  // A pulse that went on would never let the timers run out.
  expect(() => jest.runAllTimers()).not.toThrow();
});
