/*
 * Runs two modules through a stack navigator under fake time and checks the order of their
 * lifecycle operations, the end of each visit and the subscriptions left over. The operations
 * write to the shared `events` array, which `after` renews before it performs a step and advances
 * the clock, so a result holds only what that step caused. Both modules are registered once and
 * serve every test, with a delayed response or subscription in each to expose work that outlives
 * its page.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { changeAppState } from '@/platform/native/appState.web';
import type { Subscription } from '@/platform/Subscription';
import { call, delay, Interval, Module, register } from '../index';
import { dispatch } from '../modules';

interface PageParams {
  readonly id: number;
  readonly source?: string;
}

let events: string[] = [];

/** The names of the subscriptions that haven't been removed, oldest first. */
const listening = new Set<{ name: string }>();
const listeners = () => [...listening].map(({ name }) => name);

function subscribe(name: string): Subscription {
  // A fresh object for each call, so two subscriptions with the same name count as two and
  // removing one leaves the other.
  const listener = { name };
  listening.add(listener);
  return { remove: () => void listening.delete(listener) };
}

class PageModule extends Module<'page', { id: number | null; response: string | null }> {
  override *onEnter(params?: PageParams) {
    events.push(`enter ${params?.id} ${params?.source ?? ''}`.trim());
    this.setState({ id: params?.id ?? null });
    this.subscriptions.keep('refresh', subscribe(`page ${params?.id}`));
    yield* this.load();
  }

  override *onDestroy() {
    // Records the id before the reset below. A destroy that runs too late therefore shows up under
    // the id of the page that has entered since.
    events.push(`destroy ${this.state.id}`);
    this.setState(this.initialState);
  }

  @Interval(5)
  override *onTick() {
    events.push('tick');
  }

  override *onFocus() {
    events.push('focus');
  }

  override *onBlur() {
    events.push('blur');
  }

  override *onAppActive() {
    events.push('active');
  }

  override *onAppInactive() {
    events.push('inactive');
  }

  *load() {
    // Must be read before the delay: afterwards `current` could already be the visit of the next
    // page, and the outdated response would be stored.
    const visit = this.visits.current;
    const response = `response for ${this.state.id}`;
    yield delay(100);
    if (visit.isOver) {
      return;
    }
    this.setState({ response });
  }

  *search(text: string, ms: number) {
    const search = this.visits.newest('search');
    const found = yield* call(async () => {
      await new Promise((resolve) => setTimeout(resolve, ms));
      return `found ${text}`;
    });
    if (!search.isOver) {
      this.setState({ response: found });
    }
  }
}

const module = new PageModule('page', { id: null, response: null });
const proxy = register(module);
const Blank = () => null;
/**
 * A changed `id` makes this another page with a state of its own, while other parameters don't.
 * `SharedPage` below names no parameter, so a new `id` alone wouldn't make it enter again.
 */
const OwnPage = proxy.attachLifecycle(Blank, { newVisitOn: ['id'] });
const SharedPage = proxy.attachLifecycle(Blank);

class BarModule extends Module<'bar', object> {
  override *onEnter() {
    events.push('enter');
    this.subscriptions.keep('refresh', subscribe('refresh'));
    // Leaves 100 ms in which the component can unmount before the second subscription is made.
    yield delay(100);
    this.subscriptions.keep('late', subscribe('late'));
  }

  override *onDestroy() {
    events.push('destroy');
  }
}

const barModule = new BarModule('bar', {});
const Bar = register(barModule).attachLifecycle(Blank);
const Bars = ({ keys }: { keys: string[] }) => keys.map((key) => <Bar key={key} />);

interface Routes extends Record<string, object | undefined> {
  Home: undefined;
  Own: PageParams;
  Shared: PageParams;
}

const Stack = createStackNavigator<Routes>();
let navigation = createNavigationContainerRef<Routes>();

function open() {
  navigation = createNavigationContainerRef<Routes>();
  return render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Blank} />
        <Stack.Screen name="Own" component={OwnPage} />
        <Stack.Screen name="Shared" component={SharedPage} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

/** Does the step, lets the time pass, and returns what the module ran. */
async function after(ms: number, step: () => void = () => {}): Promise<string[]> {
  // A new array instead of an emptied one, so that a result returned earlier isn't changed by
  // later steps.
  events = [];
  await act(async () => step());
  // Each 10 ms has its own `act`, so that React applies updates and runs effects between timers.
  // With 0 only the step runs; 70 gives seven rounds.
  for (let passed = 0; passed < ms; passed += 10) {
    await act(() => jest.advanceTimersByTimeAsync(10));
  }
  return events;
}

beforeEach(() => {
  jest.useFakeTimers();
  listening.clear();
});
afterEach(() => jest.useRealTimers());

test('a screen runs its module from mount to unmount', async () => {
  open();
  // Ticks fall at 0, 5 and 10 seconds, so 11 seconds hold three. The first comes before `focus`
  // because entering the page already starts them.
  expect(await after(11_000, () => navigation.navigate('Shared', { id: 1, source: 'tab' }))).toEqual([
    'enter 1 tab',
    'tick',
    'focus',
    'tick',
    'tick',
  ]);
  expect(await after(0, () => changeAppState('inactive'))).toEqual(['inactive']);
  expect(await after(0, () => changeAppState('background'))).toEqual([]);
  expect(await after(0, () => changeAppState('active'))).toEqual(['active']);
  // The covered page stays mounted, so it is blurred but not destroyed, and returning to it gives
  // a focus without another enter.
  expect(await after(0, () => navigation.dispatch(StackActions.push('Home')))).toEqual(['blur']);
  expect(await after(0, () => navigation.goBack())).toEqual(['focus']);
  expect(await after(1_000, () => navigation.goBack())).toEqual(['blur', 'destroy 1']);
});

test('a visit is over as soon as its page is left, however long the page stays mounted', async () => {
  open();
  await after(1_000, () => navigation.navigate('Own', { id: 1 }));
  const visit = module.visits.current;
  // Both checks are made inside the step, before the page can slide out and unmount. A covered
  // route is still in the stack, so its visit goes on; `pop(2)` takes out Home and Own, which ends
  // it at once.
  await after(0, () => {
    navigation.dispatch(StackActions.push('Home'));
    expect(visit.isOver).toBe(false);
    navigation.dispatch(StackActions.pop(2));
    expect(visit.isOver).toBe(true);
  });
});

test('returning with another id starts a new visit with the merged parameters', async () => {
  open();
  await after(50, () => navigation.navigate('Own', { id: 1, source: 'tab' }));
  await after(0, () => navigation.dispatch(StackActions.push('Home')));
  const back = (params: object) => () =>
    navigation.dispatch({ type: 'NAVIGATE', payload: { name: 'Own', params, merge: true, pop: true } });
  // The cleanup for id 1 runs before the effect for id 2, hence destroy before enter. `tab` comes
  // from the merged older parameters.
  expect(await after(0, back({ id: 2 }))).toEqual(['destroy 1', 'enter 2 tab', 'tick', 'focus']);
  // The load for id 1 began 50 ms before the one for id 2. Now 120 ms have passed for the first,
  // whose response was discarded, and 70 ms for the second, which is still waiting.
  await after(70);
  expect(module.state.response).toBeNull();
  await after(50);
  expect(module.state.response).toBe('response for 2');
  // The id is the same and the page already has the focus, so a new `source` runs nothing.
  expect(await after(0, back({ id: 2, source: 'link' }))).toEqual([]);
});

test.each(['Own', 'Shared'] as const)('a replaced page (%s) leaves the new one alone', async (name) => {
  open();
  await after(1_000, () => navigation.navigate(name, { id: 1 }));
  const replaced = await after(1_000, () => navigation.dispatch(StackActions.replace(name, { id: 2 })));
  // The old page unmounts after the new one has set its id, so a wrong reset by it would be
  // recorded as `destroy 2`. Whatever comes before `enter 2` is not compared.
  expect(replaced.slice(replaced.indexOf('enter 2'))).not.toContain('destroy 2');
  expect(module.state).toEqual({ id: 2, response: 'response for 2' });
});

test('a page that was covered by one of its kind enters again when it is returned to', async () => {
  open();
  await after(1_000, () => navigation.navigate('Own', { id: 1 }));
  // No `blur` for page 1: it has given way by then, and an overtaken page no longer notifies the
  // module.
  expect(await after(1_000, () => navigation.dispatch(StackActions.push('Own', { id: 2 })))).toEqual([
    'destroy 1',
    'enter 2',
    'tick',
    'focus',
  ]);
  // Just one tick, from page 2. The ticks of page 1 were cancelled when it gave way, though it is
  // still mounted.
  expect(await after(5_000)).toEqual(['tick']);
  await after(1_000, () => navigation.goBack());
  expect(module.state).toEqual({ id: 1, response: 'response for 1' });
});

test('only the newest search counts, and none after the page was left', async () => {
  open();
  await after(1_000, () => navigation.navigate('Own', { id: 1 }));
  const { search } = proxy.getActions();
  // `new` is stored after 10 ms; `old` arrives at 50 ms, finds that a newer search has begun and
  // is dropped.
  await after(100, () => {
    dispatch(search('old', 50));
    dispatch(search('new', 10));
  });
  expect(module.state.response).toBe('found new');
  await after(1_000, () => {
    // Its result comes at 900 ms, after the page was left, and must not fill the state that
    // `onDestroy` has reset.
    dispatch(search('late', 900));
    navigation.goBack();
  });
  expect(module.state.response).toBeNull();
});

test.each(['first', 'second'])(
  'two parts share one visit until both have left (the %s last)',
  async (last) => {
    const { rerender } = render(<Bars keys={['first']} />);
    const show = (keys: string[]) => after(200, () => rerender(<Bars keys={keys} />));
    const visit = barModule.visits.current;

    // Only the second part's enter, since the first entered before `after` renewed the array. Its
    // subscriptions replace those with the same keys, which is why two remain and not four.
    expect(await show(['first', 'second'])).toEqual(['enter']);
    expect(listeners()).toEqual(['refresh', 'late']);
    expect(await show([last])).toEqual([]);
    expect(visit.isOver).toBe(false);
    expect(listeners()).toEqual(['refresh', 'late']);

    expect(await show([])).toEqual(['destroy']);
    expect(visit.isOver).toBe(true);
    expect(listeners()).toEqual([]);
  },
);

test("a part that comes and goes leaves the screen's visit and subscription running", async () => {
  open();
  await after(50, () => navigation.navigate('Shared', { id: 1 }));
  const visit = module.visits.current;
  // Rendered outside the navigator, so it has no route and its `onEnter` gets no parameters.
  const part = render(<SharedPage />);
  expect(await after(0, part.unmount)).toEqual([]);
  expect(visit.isOver).toBe(false);
  // Only the number is checked: the part's `onEnter` put a subscription named `page undefined` in
  // place of the screen's under the same key.
  expect(listeners()).toHaveLength(1);
});

test.each(['Own', 'Shared'] as const)(
  'a replaced page (%s) leaves only the new subscription',
  async (name) => {
    open();
    await after(1_000, () => navigation.navigate(name, { id: 1 }));
    await after(1_000, () => navigation.dispatch(StackActions.replace(name, { id: 2 })));
    // Both pages use the key `refresh`, so entering page 2 removed the subscription of page 1, and
    // the later unmount of page 1 closes nothing while page 2 is mounted.
    expect(listeners()).toEqual(['page 2']);
    await after(1_000, () => navigation.goBack());
    expect(listeners()).toEqual([]);
  },
);

test('an onEnter that subscribes after the last unmount leaves no subscription', async () => {
  const { unmount } = render(<Bar />);
  // Unmounts before the 100 ms are over, so `late` is offered to subscriptions that are already
  // closed. Mounting again below opens them, and both are kept.
  await after(200, unmount);
  expect(listeners()).toEqual([]);

  render(<Bar />);
  await after(200);
  expect(listeners()).toEqual(['refresh', 'late']);
});
