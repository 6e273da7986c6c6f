/*
 * Drives the real tabs inside the root router, with the app's own store, and reads the outcome
 * from `Navigation`, the emitted events and the dispatched actions. Every test begins with fake
 * timers, empty storage, fresh module states and a new rendering, in that order, since the tabs
 * read storage and state as they mount. Tests then change a module through `store` or press a tab
 * by its accessibility label. Time passes only when a test advances it, so sheets, slides and
 * intervals need explicit steps.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AccountPageSource, PageSources } from '@/analytics/PageSources';
import { getRootState } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { storage } from '@/platform/storage';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';
import { UserService } from '@/service/UserService';
import { hearActions } from '@test/operations';
import { press } from '@test/press';
import { initialMainState } from '../main/MainState';
import '../modules';
import { RootRouter } from '../stack/RootRouter';
import { createRefreshTrigger } from './createRefreshTrigger';

/**
 * Taken while the file loads, before a test has changed anything.
 */
const initialStates = getRootState().app;

/**
 * Starts from the initial state, not the current one: fields set by an earlier call for the same
 * module are gone unless given again.
 */
const store = (module: 'main' | 'ykRdp' | 'ykSSRdp', fields: object) =>
  act(() => void app.store.dispatch(setStateAction(module, { ...initialStates[module], ...fields }, 'test')));

const currentTab = () => Navigation.getCurrentTab()?.name;
const pressTab = (label: string) => fireEvent.press(screen.getByLabelText(label));
const pressButton = (text: string) => {
  press(text);
  // Lets the timers that follow a press on a sheet's button run; with fake timers they would stand
  // still.
  act(() => jest.advanceTimersByTime(200));
};

beforeEach(() => {
  jest.useFakeTimers();
  // Otherwise a meal-kit tab remembered from one test would be there at the start of the next.
  storage.clearAll();
  UserService.router = 'HomePage';
  store('main', { ...initialMainState, currentLocation: '12 Harbor St' });
  store('ykRdp', {});
  // An empty object means no edited weeks, so `keepWeekEdits` lets tab presses through.
  store('ykSSRdp', { modifiedPeriodDetail: {} });
  render(
    <Provider store={app.store}>
      <RootRouter />
    </Provider>,
  );
});

afterEach(() => jest.useRealTimers());

test('the meal-kit tab comes with the cycles, and a link that waited for it opens it', () => {
  expect(Navigation.getTabsData()?.routeNames).toEqual(['Home', 'Restaurants', 'Account']);
  // Unhandled, the link is still waiting when the tabs start anew below.
  hearActions('ykRdp/handleDeepLink');
  const waiting = { deepLinkParams: { deepLinkKey: 'yk_landing_page' }, isHandledDeepLink: false };
  // A link alone opens nothing: without cycles the meal kits aren't offered yet, and Home stays.
  store('ykRdp', { ...waiting, ykCycleData: null });
  expect(currentTab()).toBe('Home');
  store('ykRdp', { ...waiting, ykCycleData: { cycles: [{}] } });
  expect(Navigation.getTabsData()?.routeNames).toEqual(['Home', 'Restaurants', 'Yarrowby', 'Account']);
  expect(Navigation.currentRoute).toMatchObject({ name: 'Yarrowby', params: { pageSource: 'Deeplink' } });

  // Resetting the route mounts new tabs. The link counts as unhandled, so their effect must open
  // the meal-kit tab once more.
  act(() => Navigation.resetRoute('HomePage'));
  expect(Navigation.currentRoute).toMatchObject({ name: 'Yarrowby', params: { pageSource: 'Deeplink' } });
});

test('at the next start the meal-kit tab is there at once, until the backend says otherwise', () => {
  const tabs = () => Navigation.getTabsData()?.routeNames;
  store('ykRdp', { ykCycleData: { cycles: [{}] } });
  // Null stands for cycles that aren't known yet and leaves the remembered tab in place. The empty
  // list further down is an answer, and removes it.
  store('ykRdp', { ykCycleData: null });
  act(() => Navigation.resetRoute('HomePage'));
  expect(tabs()).toEqual(['Home', 'Restaurants', 'Yarrowby', 'Account']);
  store('ykRdp', { ykCycleData: { cycles: [] } });
  expect(tabs()).toEqual(['Home', 'Restaurants', 'Account']);
});

test('a press opens a tab, and on the tab that is shown scrolls it to its top', () => {
  const scrolled: string[] = [];
  for (const name of ['HOME_LIST_SCROLL_TO_TOP', 'RLP_SCROLL_TO_TOP', 'YKRDP_SCROLL_TO_TOP']) {
    DeviceEvents.addListener(name, () => scrolled.push(name));
  }
  store('ykRdp', { ykCycleData: { cycles: [{}] } });
  // Going through Restaurants first gives the meal-kit tab its page source, 'Restaurants RLP'.
  pressTab('order_on_home_page');
  pressTab('yk_on_home_page');
  expect(Navigation.currentRoute?.params).toMatchObject({ pageSource: 'Restaurants RLP' });
  expect(scrolled).toEqual([]);
  // The first press on a tab only opened it; this one finds it already shown and scrolls. The same
  // goes for Home below, where the first of two presses is the switch.
  pressTab('yk_on_home_page');
  pressTab('home_on_home_page');
  pressTab('home_on_home_page');
  expect([currentTab(), scrolled]).toEqual(['Home', ['YKRDP_SCROLL_TO_TOP', 'HOME_LIST_SCROLL_TO_TOP']]);
});

test('each press of the account tab is reported, with the page on which the customer was', () => {
  // Set by hand, as the pages that would set it aren't visited here. Both presses must report it,
  // the second one on the account tab itself included.
  PageSources.accountPageSource = AccountPageSource.HOME;
  pressTab('account_on_home_page');
  pressTab('account_on_home_page');
  const views = mParticleStandIn.events.filter(({ name }) => name === 'Account_Tab_Viewed');
  expect(views.map(({ attributes }) => attributes.Page_Source)).toEqual(['Home', 'Home']);
});

test('unsaved weeks keep the customer on the meal-kit tab until they are discarded', () => {
  store('ykRdp', { ykCycleData: { cycles: [{}] } });
  // One key is enough to count as an edited week; its content isn't looked at.
  store('ykSSRdp', { modifiedPeriodDetail: { week: {} } });
  pressTab('yk_on_home_page');
  pressTab('account_on_home_page');
  pressButton('Continue editing');
  // A single route means that the sheet is closed again and nothing was put on top of the tabs.
  expect([Navigation.routes.length, currentTab()]).toEqual([1, 'Yarrowby']);
  pressTab('account_on_home_page');
  pressButton('Discard changes');
  expect([Navigation.routes.length, currentTab()]).toEqual([1, 'Account']);
});

test('messages are pulled for the tabs that are up, also after others have slid away, and for no other page', () => {
  const dispatched = jest.spyOn(app.store, 'dispatch');
  const pullsOn = (page: RouteName) => {
    act(() => Navigation.resetRoute(page));
    // Gives the old page time to slide away and unmount. What was dispatched until then is
    // cleared, so only the five seconds that follow are counted.
    act(() => jest.advanceTimersByTime(1000));
    dispatched.mockClear();
    act(() => jest.advanceTimersByTime(5000));
    return dispatched.mock.calls.filter(([{ type }]) => type.endsWith('getNotificationMessage')).length;
  };
  // The second HomePage is the telling case: tabs that unmount late must not stop the pulling that
  // newer tabs have started.
  expect([pullsOn('HomePage'), pullsOn('Settings'), pullsOn('HomePage')]).toEqual([1, 0, 1]);
  dispatched.mockRestore();
});

test('a burst of triggers ends in one more refresh', () => {
  const refresh = jest.fn();
  const { trigger } = createRefreshTrigger(refresh);
  const refreshesAfter = (ms: number) => {
    act(() => {
      jest.advanceTimersByTime(ms);
    });
    return refresh.mock.calls.length;
  };
  // With the clock at 0 the first trigger has no predecessor and refreshes without delay. The one
  // at 1000 plans a refresh for 3000; the one at 1900 replaces it with 3900. So at 3890 there is
  // still one refresh, and at 3900 there are two.
  trigger();
  expect(refreshesAfter(1000)).toBe(1);
  trigger();
  expect(refreshesAfter(900)).toBe(1);
  trigger();
  expect(refreshesAfter(1990)).toBe(1);
  expect(refreshesAfter(10)).toBe(2);
});

test("new tabs that are to open on the meal-kit tab open on Home when that tab isn't shown", () => {
  // No cycles are stored, so the requested tab isn't among the names and the navigator falls back
  // to its first.
  act(() => Navigation.switchToHomepage({ routeName: 'Yarrowby', isResetRoute: true }));
  expect(currentTab()).toBe('Home');
});
