/*
 * Checks a collapsible area by its visible height, its reports and whether its content can be
 * found. Layout events are sent by hand, and fake timers step through the closing animation. The
 * two mocks are shared by the tests, so a count of their calls can include those of an earlier
 * test unless they are cleared.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { press, tapAgain } from '@test/press';
import { Text } from '../Text/Text';
import { Collapse, type CollapseHandle, type CollapseProps } from './Collapse';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const onChange = jest.fn();
const onAnimationEnd = jest.fn();

const collapse = (props: CollapseProps) => (
  <Collapse {...props} label={<Text>Nutrition</Text>} onChange={onChange} onAnimationEnd={onAnimationEnd}>
    <Text>520 calories</Text>
  </Collapse>
);

/**
 * Hidden elements are included because the content has to be found while the area is closed, too.
 */
const content = () => screen.getByText('520 calories', { includeHiddenElements: true });
const grow = (height: number) => fireEvent(content(), 'layout', { nativeEvent: { layout: { height } } });
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * Climbs from the content to the nearest element that clips its overflow and takes that element's
 * height as the visible one.
 */
function shownHeight() {
  let area = content();
  while (area.parent && StyleSheet.flatten(area.props.style)?.overflow !== 'hidden') {
    area = area.parent;
  }
  return StyleSheet.flatten(area.props.style).height;
}

test('a tap closes it and is reported, its end 250 ms later', () => {
  render(collapse({ defaultOpen: true }));
  // A measured height of 80.4 is expected to show as a whole number, 80.
  grow(80.4);
  expect(shownHeight()).toBe(80);
  grow(120);
  expect(shownHeight()).toBe(120);

  fireEvent.press(screen.getByText('Nutrition'));
  pass(249);
  expect([onChange.mock.calls, onAnimationEnd.mock.calls]).toEqual([[[false]], []]);
  pass(20);
  expect([shownHeight(), onAnimationEnd.mock.calls]).toEqual([0, [[false]]]);
});

test('led by its owner, a tap only reports; its handle opens it without a report', () => {
  onChange.mockClear();
  const ref = createRef<CollapseHandle>();
  // Leaves hidden elements out, unlike content(), so null here means closed.
  const isOpen = () => screen.queryByText('520 calories') !== null;
  render(collapse({ open: false, ref }));
  grow(80);

  // The tap asks for true, yet the content stays hidden until the owner renders again with open
  // set to true.
  fireEvent.press(screen.getByText('Nutrition'));
  expect([onChange.mock.calls, isOpen()]).toEqual([[[true]], false]);
  screen.rerender(collapse({ open: true, ref }));
  expect(isOpen()).toBe(true);
  act(() => ref.current?.setVisible(false));
  expect([onChange.mock.calls.length, isOpen()]).toEqual([1, false]);
});

test('a double tap on the header presses nothing that moves into its place', () => {
  const onPress = jest.fn();
  render(
    <>
      <Text onPress={onPress}>above</Text>
      {collapse({ defaultOpen: true })}
    </>,
  );
  press('Nutrition');
  // The second tap lands on a different element, whose handler has to stay silent.
  tapAgain('above');
  expect(onPress).not.toHaveBeenCalled();
});
