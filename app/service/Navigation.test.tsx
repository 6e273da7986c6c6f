/*
 * Runs `Navigation` against a real React Navigation stack whose screens are empty and whose
 * "HomePage" holds three tabs. `open` mounts the stack and hands it to `Navigation.rootNavigator`,
 * `go` carries out the moves one by one, and the checks then read the routes back through
 * `Navigation`. No loading mask is ever supplied, so moves that would wait for it run at once.
 * `Navigation` keeps its state in static fields, which the tests share.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { Navigation } from './Navigation';
import type { Navigator } from './navigation/rootStack';
import type { RouteName, RouteParams } from './navigation/RouteParams';
import type { TabParams } from './navigation/TabsType';

const Tab = createBottomTabNavigator<TabParams>();
const Stack = createStackNavigator<RouteParams>();

const Nothing = () => null;

const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Nothing} />
    <Tab.Screen name="Restaurants" component={Nothing} />
    <Tab.Screen name="Account" component={Nothing} />
  </Tab.Navigator>
);

/**
 * Besides "HomePage", these are the routes a test can open: the stack ignores a push to a name it
 * doesn't have.
 */
const pages = [
  'Welcome',
  'ForceUpdateCommon',
  'Login',
  'Checkout',
  'ShopCart',
  'OrderStatus',
  'OrderProcessing',
  'Modal',
  'ModalV2',
  'ModalV3',
  'TransparentModal',
  'ModalFromTop',
] as const;

const open = (first: RouteName = 'HomePage') =>
  render(
    <NavigationContainer ref={(navigator: Navigator | null) => void (Navigation.rootNavigator = navigator)}>
      <Stack.Navigator initialRouteName={first} screenOptions={{ headerShown: false }}>
        <Stack.Screen name="HomePage" component={Tabs} />
        {pages.map((name) => (
          <Stack.Screen key={name} name={name} component={Nothing} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );

const names = () => Navigation.routes.map((route) => route.name);
/**
 * Each step gets an `act` of its own, so its renders are done before the next step reads the
 * routes. `replace`, `close` and the hop-ups all decide by what is in the stack at that moment.
 */
const go = (...steps: (() => void)[]) => steps.forEach((step) => act(step));
const push =
  (...pages: RouteName[]) =>
  () =>
    pages.forEach((page) => Navigation.push(page));

// The flag is static and would outlive its test; `changeStack` would then ignore every move of the
// tests that follow.
afterEach(() => {
  Navigation.isForceUpgrade = false;
});

describe('moving between pages', () => {
  // A row holds its title, the pages pushed above "HomePage", the move, and the names expected
  // above "HomePage" afterwards. With the anchor "Login" below "ShopCart" and "Modal", `replace`
  // first returns to "Login", which closes the other two, and then puts "Checkout" in its place.
  // If the anchor isn't open, it acts as `switch`. A tab lies inside "HomePage", so reaching one
  // leaves nothing above it.
  test.each<[string, RouteName[], () => void, string[]]>([
    [
      'returns to a page deeper in the stack',
      ['ShopCart', 'Login', 'Modal'],
      () => Navigation.switch('ShopCart'),
      ['ShopCart'],
    ],
    ['opens a new page', ['ShopCart'], () => Navigation.switch('Login'), ['ShopCart', 'Login']],
    [
      'returns at once',
      ['ShopCart', 'Login'],
      () => Navigation.switchWithoutWaiting('ShopCart'),
      ['ShopCart'],
    ],
    ['pushes a second copy', ['ShopCart', 'Login'], push('ShopCart'), ['ShopCart', 'Login', 'ShopCart']],
    [
      'replaces the top page',
      ['ShopCart', 'Login'],
      () => Navigation.replace('Checkout'),
      ['ShopCart', 'Checkout'],
    ],
    [
      'returns instead of replacing',
      ['ShopCart', 'Login'],
      () => Navigation.replace('ShopCart'),
      ['ShopCart'],
    ],
    [
      'closes one page, and nothing above it',
      ['ShopCart', 'Login', 'Modal'],
      () => Navigation.close(({ name }) => name === 'Login'),
      ['ShopCart', 'Modal'],
    ],
    [
      'replaces one page, and nothing above it',
      ['ShopCart', 'Login', 'Modal'],
      () => Navigation.replaceRoute(Navigation.routes.at(-2)?.key, 'Checkout'),
      ['ShopCart', 'Checkout', 'Modal'],
    ],
    [
      'replaces an anchor',
      ['Login', 'ShopCart', 'Modal'],
      () => Navigation.replace('Checkout', {}, 'Login'),
      ['Checkout'],
    ],
    [
      'misses the anchor',
      ['ShopCart'],
      () => Navigation.replace('Checkout', {}, 'Login'),
      ['ShopCart', 'Checkout'],
    ],
    ['reaches a tab', ['ShopCart', 'ModalV2'], () => Navigation.switch('Restaurants'), []],
  ])('%s', (_, before, move, above) => {
    open();
    go(push(...before), move);
    expect(names()).toEqual(['HomePage', ...above]);
  });

  test('keeps, merges or replaces the parameters', () => {
    open();
    const params = () => Navigation.currentRoute?.params;
    // "OrderStatus" still lies under "Login", so the second `switch` returns to it and merges:
    // `orderId` becomes 7 and `source` stays.
    go(
      () => Navigation.switch('OrderStatus', { orderId: '6', source: 'Home' }),
      push('Login'),
      () => Navigation.switch('OrderStatus', { orderId: '7' }),
    );
    expect(params()).toEqual({ orderId: '7', source: 'Home' });
    // Without merging, the new parameters replace the old ones, and `source` is gone.
    go(() => Navigation.switchV2({ name: 'OrderStatus', params: { orderId: '8' }, merge: false }));
    expect(params()).toEqual({ orderId: '8' });
  });

  test('a reset leaves one page, from which nothing goes back', () => {
    open();
    // `goBack` needs a route below the one it closes; after the reset there is none, so it does
    // nothing.
    go(push('Login', 'Checkout'), () => Navigation.resetRoute('Welcome'), Navigation.goBack);
    expect(names()).toEqual(['Welcome']);
  });
});

describe('the tabs', () => {
  test('the home route returns to the tab last shown', () => {
    open();
    // The last step names no tab, so it closes "Login" and leaves the tabs as they were, on
    // "Account" and not on the "Restaurants" asked for earlier.
    go(
      () => Navigation.switchToHomepage({ routeName: 'Restaurants', params: { pageSource: 'Deeplink' } }),
      () => Navigation.switch('Account'),
      push('Login'),
      () => Navigation.switchToHomepage(),
    );
    expect([names(), Navigation.getCurrentTab()?.name]).toEqual([['HomePage'], 'Account']);
    // The current route is the innermost one in focus, hence the tab and not "HomePage".
    expect(Navigation.currentRoute?.name).toBe('Account');
  });

  test('a tab that is not shown leads to the home route, and the callback runs', () => {
    open();
    const callback = jest.fn();
    // The name isn't among the tabs' `routeNames`, so the move goes to "HomePage" and the tab
    // shown stays the first one.
    go(push('Login'), () => Navigation.switchToHomepage({ routeName: 'Yarrowby', callback }));
    expect([names(), Navigation.getCurrentTab()?.name]).toEqual([['HomePage'], 'Home']);
    expect(callback).toHaveBeenCalledTimes(1);
  });

  test('there is no current tab while "Welcome" lies below, until the stack is reset', () => {
    open('Welcome');
    go(push('HomePage'));
    // `getTabsData` looks at the lowest route only, and that is "Welcome" here, though the tabs
    // are open above it.
    expect(Navigation.getCurrentTab()).toBeUndefined();
    go(() => Navigation.switchToHomepage({ routeName: 'Restaurants', isResetRoute: true }));
    expect(names()).toEqual(['HomePage']);
    // A reset can't go to a tab directly; the tab's name travels as `initialRouteName` in the
    // parameters of "HomePage".
    expect(Navigation.routes[0]?.params).toEqual({ initialRouteName: 'Restaurants' });
  });
});

describe('hop-ups', () => {
  const hopUp = (modalKey: string) => () =>
    Navigation.modal(Nothing, {}, { modalParams: { modalKey, noShowTheSameModal: true } });

  // `isFromTop` wins over `transparent`, and `modalV3` opens "ModalV2" whatever the traits say.
  test.each<[string, () => void]>([
    ['ModalFromTop', () => Navigation.modal(Nothing, { isFromTop: true, transparent: true })],
    ['TransparentModal', () => Navigation.modalV2(Nothing, { transparent: true })],
    ['Modal', () => Navigation.modalV2(Nothing, {})],
    ['ModalV2', () => Navigation.modalV3(Nothing, { transparent: true })],
    ['ModalV3', () => Navigation.modalWithoutAnimated(Nothing, {})],
  ])('"%s" opens, and goBack closes it above a page that nobody returns to', (name, openHopUp) => {
    open();
    go(push('OrderProcessing'), openHopUp);
    expect(names()).toEqual(['HomePage', 'OrderProcessing', name]);
    go(Navigation.goBack);
    expect(names()).toEqual(['HomePage', 'OrderProcessing']);
    // "OrderProcessing" is a page that going back never returns to. A hop-up above it may close,
    // as before, but an ordinary page such as "OrderStatus" stays.
    go(push('OrderStatus'), Navigation.goBack);
    expect(names()).toEqual(['HomePage', 'OrderProcessing', 'OrderStatus']);
  });

  test('the same hop-up opens once, and again after it was closed by whatever road', () => {
    open();
    go(hopUp('filter'), hopUp('filter'));
    expect(names()).toEqual(['HomePage', 'Modal']);
    // This closes the hop-up without going through `Navigation`. The key may be used again all the
    // same, because `modalKey` is read from the top route each time and not remembered.
    go(() => Navigation.rootNavigator?.goBack(), hopUp('filter'));
    expect(names()).toEqual(['HomePage', 'Modal']);
    // Only the same key is held back. "filter" stays open below, since it was opened without
    // `dismissModal`.
    go(hopUp('sort'));
    expect(names()).toEqual(['HomePage', 'Modal', 'Modal']);
  });

  test('the next hop-up closes those on top that allow it', () => {
    open();
    const temporary = () => Navigation.modalV2(Nothing, {}, { dismissModal: true });
    // "keep" closes the first temporary hop-up. The next two pile up, because `modalV2` closes
    // nothing. "next" then closes both and stops at "keep", which lacks `dismissModal`.
    go(temporary, hopUp('keep'), temporary, temporary, hopUp('next'));
    expect(Navigation.routes.slice(1).map((route) => route.params)).toMatchObject([
      { modalParams: { modalKey: 'keep' } },
      { modalParams: { modalKey: 'next' } },
    ]);
  });
});

test('after a forced upgrade the stack stays as it is', () => {
  open();
  // The reset has to come before the flag is set, or it would be ignored like the moves below.
  go(() => Navigation.resetRoute('ForceUpdateCommon', { url: 'https://store.test' }));
  Navigation.isForceUpgrade = true;
  const callback = jest.fn();
  go(
    () => Navigation.switch('Login'),
    () => Navigation.switchWithoutWaiting('Login'),
    () => Navigation.replace('Login'),
    push('Login'),
    () => Navigation.resetRoute('Login'),
    () => Navigation.modal(Nothing, {}),
    () => Navigation.switchToHomepage({ isResetRoute: true, callback }),
    () => Navigation.showNetworkError(0, 'RDP', callback),
  );
  expect(names()).toEqual(['ForceUpdateCommon']);
  // `switchToHomepage` runs its callback even when the stack refuses to move. `showNetworkError`
  // only passes its own on as the parameter `refresh`, so the count is one and not two.
  expect(callback).toHaveBeenCalledTimes(1);
});
