import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { changeAppState } from '@/platform/native/appState.web';
import { call, delay, Interval, Module, register } from '../index';
import { dispatch } from '../modules';

interface PageParams {
  readonly id: number;
  readonly source?: string;
}

let events: string[] = [];

class PageModule extends Module<'page', { id: number | null; answer: string | null }> {
  override *onEnter(params?: PageParams) {
    events.push(`enter ${params?.id} ${params?.source ?? ''}`.trim());
    this.setState({ id: params?.id ?? null });
    yield* this.load();
  }

  override *onDestroy() {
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
    const visit = this.visits.current;
    const answer = `answer for ${this.state.id}`;
    yield delay(100);
    if (visit.isOver) {
      return;
    }
    this.setState({ answer });
  }

  *search(text: string, ms: number) {
    const search = this.visits.newest('search');
    const found = yield* call(async () => {
      await new Promise((resolve) => setTimeout(resolve, ms));
      return `found ${text}`;
    });
    if (!search.isOver) {
      this.setState({ answer: found });
    }
  }
}

const module = new PageModule('page', { id: null, answer: null });
const proxy = register(module);
const Blank = () => null;
const OwnPage = proxy.attachLifecycle(Blank, { newVisitOn: ['id'] });
const SharedPage = proxy.attachLifecycle(Blank);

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

/** Does the step, lets the time pass, and gives what the module ran. */
async function after(ms: number, step: () => void = () => {}): Promise<string[]> {
  events = [];
  await act(async () => step());
  for (let passed = 0; passed < ms; passed += 10) {
    await act(() => jest.advanceTimersByTimeAsync(10));
  }
  return events;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a screen runs its module from mount to unmount', async () => {
  open();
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
  expect(await after(0, () => navigation.dispatch(StackActions.push('Home')))).toEqual(['blur']);
  expect(await after(0, () => navigation.goBack())).toEqual(['focus']);
  expect(await after(1_000, () => navigation.goBack())).toEqual(['blur', 'destroy 1']);
});

test('returning with another id starts a new visit with the merged parameters', async () => {
  open();
  await after(50, () => navigation.navigate('Own', { id: 1, source: 'tab' }));
  await after(0, () => navigation.dispatch(StackActions.push('Home')));
  const back = (params: object) => () =>
    navigation.dispatch({ type: 'NAVIGATE', payload: { name: 'Own', params, merge: true, pop: true } });
  expect(await after(0, back({ id: 2 }))).toEqual(['destroy 1', 'enter 2 tab', 'tick', 'focus']);
  await after(70);
  expect(module.state.answer).toBeNull();
  await after(50);
  expect(module.state.answer).toBe('answer for 2');
  expect(await after(0, back({ id: 2, source: 'link' }))).toEqual([]);
});

test.each(['Own', 'Shared'] as const)('a replaced page (%s) leaves the new one alone', async (name) => {
  open();
  await after(1_000, () => navigation.navigate(name, { id: 1 }));
  const replaced = await after(1_000, () => navigation.dispatch(StackActions.replace(name, { id: 2 })));
  expect(replaced.slice(replaced.indexOf('enter 2'))).not.toContain('destroy 2');
  expect(module.state).toEqual({ id: 2, answer: 'answer for 2' });
});

test('a page that was covered by one of its kind enters again when it is returned to', async () => {
  open();
  await after(1_000, () => navigation.navigate('Own', { id: 1 }));
  expect(await after(1_000, () => navigation.dispatch(StackActions.push('Own', { id: 2 })))).toEqual([
    'destroy 1',
    'enter 2',
    'tick',
    'focus',
  ]);
  expect(await after(5_000)).toEqual(['tick']);
  await after(1_000, () => navigation.goBack());
  expect(module.state).toEqual({ id: 1, answer: 'answer for 1' });
});

test('only the newest search counts, and none after the page was left', async () => {
  open();
  await after(1_000, () => navigation.navigate('Own', { id: 1 }));
  const { search } = proxy.getActions();
  await after(100, () => {
    dispatch(search('old', 50));
    dispatch(search('new', 10));
  });
  expect(module.state.answer).toBe('found new');
  await after(1_000, () => {
    dispatch(search('late', 900));
    navigation.goBack();
  });
  expect(module.state.answer).toBeNull();
});
