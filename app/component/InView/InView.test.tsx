/*
 * Runs `InView` inside a real stack navigator with a faked position and fake timers. A test
 * changes `place`, lets time pass and compares `seen`, the list of all reports so far. Both are
 * reset before each test.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { View } from 'react-native';
import { InView } from './InView';

type Rectangle = readonly [left: number, top: number, width: number, height: number];

// The window of these tests is 750 by 1334.
const inSight: Rectangle = [0, 100, 750, 200];
/**
 * Its bottom edge is at 1300 + 200 = 1500, below the window's 1334.
 */
const below: Rectangle = [0, 1300, 750, 200];

const navigation = createNavigationContainerRef<{ Menu: undefined; Cart: undefined }>();
const Stack = createStackNavigator<{ Menu: undefined; Cart: undefined }>();

let place: Rectangle;
let seen: boolean[];

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * Takes two checks of 50 ms each: the first only measures the new place, the second judges by that
 * measurement and reports.
 */
const move = (to: Rectangle) => {
  place = to;
  pass(100);
};

function showMenu(onlyTriggerViewedOnce: boolean) {
  const Menu = () => (
    <InView
      onVisibleChange={(isVisible) => seen.push(isVisible)}
      onlyTriggerViewedOnce={onlyTriggerViewedOnce}
    />
  );
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Menu" component={Menu} />
        <Stack.Screen name="Cart" component={View} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  seen = [];
  place = below;
  // Answers 5 ms late, as the real call is asynchronous too, with the place that held when it was
  // asked.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((callback) => {
    const measured = place;
    setTimeout(() => callback(...measured), 5);
  });
});

afterEach(() => jest.useRealTimers());

// Each case breaks one limit, save the first two: 10 + 750 passes the right edge at 750, while
// -300 + 750 = 450 is still within it.
test.each<[string, Rectangle, boolean]>([
  ['in sight', inSight, true],
  ['cut off on the left', [-300, 100, 750, 200], true],
  ['cut off on the right', [10, 100, 750, 200], false],
  ['cut off above', [0, -1, 750, 200], false],
  ['cut off below', [0, 1200, 750, 200], false],
  ['taller than the window', [0, 0, 750, 1335], false],
])('a view %s', (_, rectangle, isVisible) => {
  showMenu(false);
  pass(60);
  // The first check comes before any measurement, and an empty rectangle counts as not visible.
  expect(seen).toEqual([false]);
  move(rectangle);
  expect(seen).toEqual(isVisible ? [false, true] : [false]);
});

test.each([
  [true, [false, true]],
  [false, [false, true, false, true]],
])('scrolled away and back, reported once only: %s', (once, reported) => {
  showMenu(once);
  pass(60);
  [inSight, below, inSight].forEach(move);
  expect(seen).toEqual(reported);
});

test('nothing is reported while another page lies above, nor when it leaves without a change', () => {
  showMenu(false);
  move(inSight);
  act(() => navigation.navigate('Cart'));
  // No checks run while the cart has the focus, so this trip out of sight and back goes unnoticed.
  [below, inSight].forEach(move);
  act(() => navigation.goBack());
  pass(200);
  expect(seen).toEqual([false, true]);
  move(below);
  expect(seen).toEqual([false, true, false]);
});
