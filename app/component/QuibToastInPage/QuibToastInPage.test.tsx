/*
 * Sends messages over the device events that the component listens to, and checks what is on
 * screen and what the senders hear. Every message made by `message` writes its `onShow` and
 * `onClose` calls into `calls`, so a test can compare their order across messages. Fake timers
 * make the closing times exact to the millisecond.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { AddQuibToastRoutePage, QuibToastInPageType, type QuibMessage } from './messages';
import { QuibToastInPage } from './QuibToastInPage';

const { CART, IDP } = AddQuibToastRoutePage;

let calls: string[];

/**
 * The id doubles as the text. The type is `Null` because any icon would put an indent before the
 * text, and `shown` would no longer equal the id.
 */
const message = (id: string, more?: Partial<QuibMessage>): QuibMessage => ({
  id,
  text: id,
  type: QuibToastInPageType.Null,
  onShow: (hasBeenShown) => calls.push(`${id} shown${hasBeenShown ? ' again' : ''}`),
  onClose: (byItself) => calls.push(`${id} closed${byItself ? ' itself' : ''}`),
  ...more,
});

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * All messages go out within one `act`, so they arrive one after the other before the test looks
 * at the screen.
 */
const add = (...messages: QuibMessage[]) =>
  act(() => messages.forEach((one) => DeviceEvents.emit(CART, one)));
const clear = (ids?: string[]) => act(() => DeviceEvents.emit(`${CART}_CLEAR`, ids));
const shown = () => screen.queryByTestId('text')?.props.children ?? null;

beforeEach(() => {
  jest.useFakeTimers();
  calls = [];
  render(<QuibToastInPage routeName={CART} />);
});

afterEach(() => jest.useRealTimers());

test('a message closes itself after its time', () => {
  add(message('stock'));
  pass(2999);
  expect(shown()).toBe('stock');
  pass(1);
  expect([shown(), calls]).toEqual([null, ['stock shown', 'stock closed itself']]);
});

test('a message without a time stays until the customer closes it', () => {
  add(message('stock', { duration: 0 }));
  pass(60_000);
  fireEvent.press(screen.getByTestId('close_button'));
  expect([shown(), calls]).toEqual([null, ['stock shown', 'stock closed']]);
});

test('the highest is shown, then the one beneath with its whole time', () => {
  add(message('stock'));
  pass(2000);
  // The changed "stock" stays beneath, yet it restarts the time of "promo" and calls its `onShow`
  // once more. That is the "promo shown again" in the list below.
  add(message('promo', { zIndex: 1, duration: 1000 }), message('stock', { text: 'changed' }));
  expect(shown()).toBe('promo');
  pass(1000);
  expect(shown()).toBe('changed');
  // "stock" had used up 2000 ms before it was covered, but gets all 3000 again.
  pass(2999);
  expect(shown()).toBe('changed');
  pass(1);
  expect(shown()).toBeNull();
  expect(calls).toEqual([
    'stock shown',
    'promo shown',
    'promo shown again',
    'promo closed itself',
    'stock shown again',
    'stock closed itself',
  ]);
});

test('of equals the later is on top, also when both come at once', () => {
  add(message('first'), message('second'));
  expect(shown()).toBe('second');
  fireEvent.press(screen.getByTestId('close_button'));
  expect(shown()).toBe('first');
});

test.each<[string[] | undefined, string | null]>([
  [['second'], 'first'],
  [[], 'second'],
  [undefined, null],
])('clearing %j leaves %s, and no closing is reported', (ids, left) => {
  add(message('first'), message('second'));
  // An empty list removes nothing, while no list at all removes everything.
  clear(ids);
  expect(shown()).toBe(left);
  expect(calls.filter((line) => line.includes('closed'))).toEqual([]);
});

test('another channel takes the place of the first; a closed page still reports the end', () => {
  screen.rerender(<QuibToastInPage routeName={IDP} />);
  // Sent on the old channel, which nobody listens to after the switch.
  add(message('lost'));
  expect(shown()).toBeNull();
  act(() => DeviceEvents.emit(IDP, message('stock')));
  expect(shown()).toBe('stock');
  screen.unmount();
  // The timer outlives the page: the sender is told, but nothing is drawn any more.
  pass(3000);
  expect(calls).toEqual(['stock shown', 'stock closed itself']);
});
