/*
 * Checks that pressing the mark twice in a row opens a single explanation.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Navigation } from '@/service/Navigation';
import { RootRouter } from '@/shell/stack/RootRouter';
import { Rating } from './Rating';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('a double tap on the mark explains dish ratings once', () => {
  // The router is rendered beside the rating so that the modal opened through `Navigation` has a
  // place to appear.
  render(
    <>
      <RootRouter />
      <Rating rating={{ taste_rating: 8.65, collected_days: 30 }} />
    </>,
  );
  expect(screen.getByText('/10 in last 30 days')).toBeOnTheScreen();

  const mark = screen.getByLabelText('About dish ratings');
  fireEvent.press(mark);
  // No time passes between the two presses, so the second falls within the guard.
  fireEvent.press(mark);
  act(() => jest.advanceTimersByTime(1000));

  expect(Navigation.routes.filter(({ name }) => name === 'Modal')).toHaveLength(1);
  expect(screen.getByText('Dish Rating')).toBeOnTheScreen();
});
