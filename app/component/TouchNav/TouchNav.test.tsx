/*
 * Checks the tab bar by feeding it layout events by hand, since the test renderer measures
 * nothing. The scroll tests report widths and positions through the helpers, let the bar's timer
 * run out and then look at the calls that reached the ScrollView.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { TouchNav, type TouchNavProps, type CategoryTab } from './TouchNav';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const list = ['Starters', 'Mains', 'Sides', 'Drinks'].map((title) => ({ title, key: title }));
const scrollTo = jest.fn();

const bar = (props: Partial<TouchNavProps<CategoryTab>>) => (
  <TouchNav list={list} scrollTo={scrollTo} renderTab={({ title }) => title} {...props} />
);

const place = (testID: string, layout: object) =>
  fireEvent(screen.getByTestId(testID), 'layout', { nativeEvent: { layout } });

/** Lays out tabs that are 200 wide in a row that is `hidden` wider than the window. */
function layOut(hidden: number) {
  // With 450 hidden the bar's scroll limit becomes 450; with -100 the row is narrower than the
  // window and the limit stays 0.
  place('category_bar_on_rdp', { width: CommonStyles.width + hidden });
  list.forEach(({ title }, index) => place(`${title}_category_button`, { x: index * 200 }));
  act(() => jest.advanceTimersByTime(50));
  return screen.UNSAFE_getByType(ScrollView).instance.scrollTo;
}

// Tabs start at 0, 200, 400 and 600, less scale(23) each. Starters therefore falls below 0 and is
// held there, while Drinks passes 450 and is held at that limit.
test.each([
  ['Starters', 450, false, 0],
  ['Mains', 450, false, 200 - scale(23)],
  ['Mains', 450, true, 200 - scale(23) + scale(30)],
  ['Drinks', 450, false, 450],
  ['Drinks', -100, false, 0],
])(
  '%s in a bar that hides %d units (marketplace: %s) scrolls it to %d',
  (active, hidden, isMarketPlace, x) => {
    render(bar({ navActive: 'Sides', isMarketPlace }));
    // Forgets the scrolls made for Sides, so that only those after the change of tab count.
    layOut(hidden).mockClear();
    screen.rerender(bar({ navActive: active, isMarketPlace }));
    expect(layOut(hidden)).toHaveBeenLastCalledWith({ x });
  },
);

test('the bar stays where it is while another page hides it', () => {
  render(bar({ navActive: 'Drinks' }));
  const moves = layOut(450);
  moves.mockClear();
  // A width of 0 must leave the known limit and positions alone; taken as real, it would pull the
  // bar back to 0.
  place('category_bar_on_rdp', { width: 0 });
  place('Drinks_category_button', { x: 0, width: 0 });
  act(() => jest.advanceTimersByTime(50));
  expect(moves).not.toHaveBeenCalled();
});

test('a tap asks the owner to scroll its menu', () => {
  render(bar({ navActive: 'Mains' }));
  fireEvent.press(screen.getByText('Drinks'));
  expect(scrollTo.mock.calls).toEqual([['Drinks']]);
});

test.each([
  [{ list: [], navActive: 'Mains' }, false],
  [{ navActive: '' }, false],
  [{ navActive: '', isMarketPlace: true }, true],
])('%j is shown: %s', (props, isShown) => {
  render(bar(props));
  expect(screen.toJSON() !== null).toBe(isShown);
});
