import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import { guarded } from '@/shared/PreventDoublePress';
import { SwipeRow } from './SwipeRow';
import { SwipeRows } from './SwipeRows';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** A touch event as the toolkit sends it, of one finger that has moved from `before` to `x`. */
function touchEvent(x: number, before: number) {
  const time = Date.now();
  const touch = {
    touchActive: true,
    startPageX: before,
    startPageY: 0,
    startTimeStamp: time,
    currentPageX: x,
    currentPageY: 0,
    currentTimeStamp: time,
    previousPageX: before,
    previousPageY: 0,
    previousTimeStamp: time,
  };
  return {
    nativeEvent: { touches: [{ pageX: x, pageY: 0 }], changedTouches: [] },
    touchHistory: {
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
      touchBank: [touch],
    },
  };
}

test('a double tap on an open row closes it, and does not choose it', () => {
  const choose = jest.fn();
  render(
    <SwipeRow rows={new SwipeRows()} actionsWidth={120} actions={<Text>Delete</Text>}>
      <Pressable role="button" onPress={guarded(choose)}>
        <Text>Home</Text>
      </Pressable>
    </SwipeRow>,
  );
  /** The sliding frame, the row in it, and while the row is open what covers it. */
  const touched = () =>
    screen.root.findAll(
      ({ type, props }) => typeof type === 'string' && props.onResponderGrant !== undefined,
    );
  const [sliding, row] = touched();
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  act(() => void sliding!.props.onResponderGrant(touchEvent(300, 300)));
  pass(20);
  act(() => void sliding!.props.onResponderMove(touchEvent(150, 300)));
  act(() => void sliding!.props.onResponderRelease(touchEvent(150, 300)));
  pass(1000);
  expect(touched()).toHaveLength(3);
  fireEvent.press(touched()[2]!);
  pass(300);
  expect(screen.queryByText('Delete')).toBeNull();
  fireEvent.press(row!);
  expect(choose).not.toHaveBeenCalled();
});
