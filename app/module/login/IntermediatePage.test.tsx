/*
 * Tests the page shown between a login and the home page: how long it stays, what it loads
 * meanwhile and what can hold it back. `logIn` opens it over the home page, and fake time then
 * carries it through its cycle.
 */
import { act } from '@testing-library/react-native';
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { openPage } from '@test/openPage';
import { hearActions } from '@test/operations';
import '@/shell/modules';

const preloads = hearActions('rlp/getDataByOnEnter');
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const page = () => Navigation.routes.at(-1)?.name;
/**
 * `void` drops the result of `dispatch`, so `act` gets a synchronous callback and needs no await.
 */
const deliverTo = (place: string | null) =>
  act(() => void dispatch(actionsOf('main').setCurrentLocation(place, null)));

async function logIn(): Promise<void> {
  openPage('HomePage', {});
  act(() => Navigation.resetRoute('IntermediatePage'));
  await pass(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  deliverTo(null);
  preloads.length = 0;
});
afterEach(() => jest.useRealTimers());

test.each([
  [null, []],
  ['Home', [['rlp/getDataByOnEnter', true]]],
])('goes home after one cycle; with the address %s it loads %j', async (place, loads) => {
  deliverTo(place);
  await logIn();
  expect(preloads).toEqual(loads);
  // Brackets the length of a cycle: the page is still there after 4.2 seconds and gone after 4.3.
  await pass(4_200);
  expect(page()).toBe('IntermediatePage');
  await pass(100);
  expect(page()).toBe('HomePage');
});

test.each([
  ['the next cycle', () => pass(4_300)],
  ['another address', async () => deliverTo('Work')],
])('from under a hop-up it goes home with %s', async (_, goOn) => {
  await logIn();
  act(() => Navigation.modal(ActionSheet, { title: 'Welcome' }));
  // Longer than one cycle, so the page would have gone home by now without the hop-up. Closing the
  // hop-up doesn't make up for that at once; it takes a further cycle or a change of address.
  await pass(5_000);
  expect(page()).toBe('Modal');
  act(() => Navigation.goBack());
  await pass(1_000);
  expect(page()).toBe('IntermediatePage');
  await goOn();
  expect(page()).toBe('HomePage');
});
