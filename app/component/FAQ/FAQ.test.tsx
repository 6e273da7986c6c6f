/*
 * Checks the loading phase of the article list and what each press reports to the owner.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { scale } from '@/shared/scale';
import { FAQ } from './FAQ';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const articles = [{ title: 'Orders', body: '<p>Press Help.</p>' }, { title: 'Offices' }];

test('waits for articles, then opens one at a time and asks the owner to scroll', () => {
  // Titles and scroll positions share one array, so their order is checked too.
  const calls: unknown[] = [];
  const list = (shown: typeof articles) => (
    <FAQ
      articles={shown}
      topHeight={100}
      delay={500}
      onOpen={(title) => calls.push(title)}
      onScroll={(y) => calls.push(y)}
    />
  );
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const isLoading = () => screen.queryByTestId('loading symbol') !== null;

  render(list([]));
  // However long the wait, an empty list starts no timer.
  wait(5000);
  expect(isLoading()).toBe(true);
  screen.rerender(list(articles));
  // The 500 ms count from the articles' arrival: still loading at 499, done at 500.
  wait(499);
  expect(isLoading()).toBe(true);
  wait(1);
  expect(isLoading()).toBe(false);

  const listTop = 100 + scale(76);
  const presses = ['Orders', 'Offices', 'Offices'].map((title) => {
    calls.length = 0;
    fireEvent.press(screen.getByText(title));
    wait(1000);
    return [...calls];
  });
  // The third press closes the open article, which calls neither handler.
  expect(presses).toEqual([['Orders', listTop], ['Offices', listTop], []]);
});
