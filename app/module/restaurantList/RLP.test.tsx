import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { changeAppState } from '@/platform/native/appState.web';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { addressesOwnedBy, homeOfMaya } from '@backend/world/address/savedAddresses';
import { orderTo, press, requestsTo, setUpApp, settle, signInAs } from '@test/app';
import { openLoadedTab, openRestaurantsTab } from '@test/restaurantsTab';
import { restaurantActions, rlpActions } from '.';
import { initialRestaurantState } from './delivery/RestaurantState';

const backend = setUpApp();
const HOUR = 3_600_000;

const parentsOfMaya = addressesOwnedBy('user-maya', backend)[2] ?? homeOfMaya;

const listState = () => app.store.getState().app.restaurant;
const shownNames = () => listState().availableRestaurants.map(({ name }) => name);
const listRequests = () => requestsTo('/restaurant');

beforeEach(() => signInAs('maya', { at: homeOfMaya }));

/** The list as an earlier run of the app has left it, with one restaurant that opens later. */
async function leaveCache(change: object = {}): Promise<void> {
  dispatch(restaurantActions.getRestaurants({ isPreload: true }));
  await waitFor(() => expect(listState().timeStamp).not.toBeNull());
  const [card] = listState().openingSoonList;
  const known = {
    ...card,
    restaurant_name_view: { ...card?.restaurant_name_view, brand_name: 'Known Before' },
  };
  storage.setObject(StorageKey.RESTAURANT_CACHE, {
    ...storage.getObject(StorageKey.RESTAURANT_CACHE),
    availableRestaurants: [],
    pausedForOrdersRestaurants: [],
    openingSoonList: [known],
    closedForTonightList: [],
    comingSoonRestaurants: [],
    ...change,
  });
  dispatch(setStateAction('restaurant', initialRestaurantState, 'test'));
  backend.requests.length = 0;
}

test('the list is there from the cache at once, with its times, and afresh a moment later', async () => {
  await leaveCache();
  openRestaurantsTab();
  await screen.findByText('Known Before');
  expect(listState().timeStamp).toBeNull();
  expect(listState().openingSoonList[0]?.opening_time).toBeInstanceOf(Date);

  await waitFor(() => expect(screen.queryAllByText('Known Before').length).toBe(0));
  expect(shownNames().length).toBeGreaterThan(9);
});

test.each([
  ['another version', () => leaveCache({ jsVersion: '0.9.0' })],
  ['another address', () => leaveCache().then(() => orderTo(parentsOfMaya))],
  ['another order', () => leaveCache().then(() => dispatch(rlpActions.sortRestaurantList('PRICE_ASC')))],
  ['a broken text', () => storage.set(StorageKey.RESTAURANT_CACHE, '{"jsVersion"')],
])('a cache of %s counts as none', async (_, leave) => {
  await Promise.resolve(leave());
  openRestaurantsTab();
  await waitFor(() => expect(listRequests().length).toBe(1));
  expect(screen.queryByText('Known Before')).toBeNull();
});

/** Time passes for the phone and the backend alike; timers go on as they are. */
function passTime(milliseconds: number): void {
  const now = Date.now() + milliseconds;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
}

test.each<[string, () => unknown]>([
  ['the address has changed', () => orderTo(parentsOfMaya)],
  [
    'the customer returns to the app',
    () => {
      backend.clock.advance(8 * HOUR);
      changeAppState('background');
      changeAppState('active');
    },
  ],
  [
    'a restaurant has opened meanwhile',
    () => {
      backend.clock.advance(8 * HOUR);
      passTime(30_000);
      dispatch(restaurantActions.onTick());
    },
  ],
])('the list is brought up to date when %s', async (_, change) => {
  await openLoadedTab();
  const before = shownNames();
  await change();
  await waitFor(() => expect([[], before]).not.toContainEqual(shownNames()));
  expect(listRequests().length).toBe(2);
});

/** The backend makes its next list now, for the present address, and sends it when the returned function is called. */
function holdNextList(replacement?: { status: number }): () => void {
  let respond = () => {};
  const until = new Promise<void>((resolve) => (respond = resolve));
  backend.faults.add('/restaurant', { afterwards: { ...replacement, until } }, 1);
  return respond;
}

test.each([
  ['the first load', false, undefined],
  ['a first load that fails', false, { status: 500 }],
  ['a later load', true, undefined],
])('an address that changes during %s gets its own restaurants', async (_, isLater, replacement) => {
  if (isLater) await openLoadedTab();
  const respond = holdNextList(replacement);
  if (isLater) dispatch(restaurantActions.getRestaurants());
  else openRestaurantsTab();
  await settle(1);
  await orderTo(parentsOfMaya);
  await settle(1);
  respond();
  await settle();
  const { available_restaurants } = await TolvikRestaurantWebService.list({
    hdr_id: null,
    dining_option: 'DELIVERY',
    restaurant_sort_strategy: 'RECOMMENDED',
  });
  expect(shownNames()).toEqual(available_restaurants?.map(({ name }) => name));
  expect(listState()).toMatchObject({ loading: false, hasFailed: false });
});

test.each<[string, () => unknown]>([
  ['of the address just left', () => orderTo(parentsOfMaya)],
  ['in the former order', () => dispatch(rlpActions.sortRestaurantList('PRICE_ASC'))],
])('restaurants %s are not shown while the list loads, nor when it fails', async (_, change) => {
  await openLoadedTab();
  const respond = backend.faults.hold('/restaurant', { status: 500 });
  await change();
  await waitFor(() => expect(shownNames()).toEqual([]));
  respond();
  fireEvent.press(await screen.findByText('Try again'));
  await waitFor(() => expect(shownNames().length).toBeGreaterThan(9));
});

test('an error is told only when the second try has failed too, and stays while the tick asks again', async () => {
  const isTold = () => screen.queryByText('Something went wrong') !== null;
  await openLoadedTab();
  backend.faults.add('/restaurant', 'refused');
  await orderTo(parentsOfMaya);
  await waitFor(() => expect(listRequests().length).toBe(2));
  await settle(1);
  expect([isTold(), screen.queryAllByTestId('loading symbol').length]).toEqual([false, 1]);
  await screen.findByText('Something went wrong');
  backend.faults.clear();
  const respond = backend.faults.hold('/restaurant');
  passTime(30_000);
  dispatch(restaurantActions.onTick());
  await waitFor(() => expect(backend.faults.isPlanned('/restaurant')).toBe(false));
  expect(isTold()).toBe(true);
  respond();
  await waitFor(() => expect(shownNames().length).toBeGreaterThan(9));
});

test('a failed reload leaves the list as it is', async () => {
  await openLoadedTab();
  const before = shownNames();
  backend.faults.add('/restaurant', { status: 500 }, 1);
  dispatch(restaurantActions.getRestaurants({ showLoading: true }));
  await screen.findByText(/try again later/);
  expect(shownNames()).toEqual(before);
});

test('a late response does not replace that of a later request', async () => {
  await openLoadedTab();
  const before = shownNames();
  const respond = backend.faults.holdResponse('/restaurant');
  dispatch(restaurantActions.getRestaurants());
  await waitFor(() => expect(backend.faults.isPlanned('/restaurant')).toBe(false));
  backend.clock.advance(8 * HOUR);
  dispatch(restaurantActions.getRestaurants());
  await waitFor(() => expect(shownNames()).not.toEqual(before));
  const newest = shownNames();
  respond();
  await settle();
  expect(shownNames()).toEqual(newest);
});

test('the tick leaves a fresh list alone', async () => {
  await openLoadedTab();
  passTime(20_000);
  dispatch(restaurantActions.onTick());
  await settle();
  expect(listRequests().length).toBe(1);
});

test('the sheet for an address that is no longer served shows once until the customer returns', async () => {
  await openLoadedTab();
  const before = shownNames();
  const notices = () => Navigation.routes.filter(({ name }) => name === 'Modal').length;
  backend.faults.add('/restaurant', { status: 400, body: { error_code: 'OUT_OF_SERVICE_AREA' } });
  dispatch(restaurantActions.getRestaurants());
  dispatch(restaurantActions.getRestaurants());
  await waitFor(() => expect(notices()).toBeGreaterThan(0));
  await settle();
  screen.getByText('Unfortunately, we no longer serve this address');
  expect(notices()).toBe(1);
  expect(shownNames()).toEqual(before);

  changeAppState('background');
  changeAppState('active');
  await waitFor(() => expect(notices()).toBe(2));
  await orderTo(parentsOfMaya);
  await settle();
  expect(notices()).toBe(2);
});

test('an address that Home has found no longer served meanwhile is told of too', async () => {
  await openLoadedTab();
  const respond = backend.faults.hold('/restaurant', {
    status: 400,
    body: { error_code: 'OUT_OF_SERVICE_AREA' },
  });
  dispatch(restaurantActions.getRestaurants());
  await waitFor(() => expect(backend.faults.isPlanned('/restaurant')).toBe(false));
  await SessionService.cleanSessionAddress();
  respond();
  await screen.findByText('Unfortunately, we no longer serve this address');
});

test('a lost connection is tried once more after a second', async () => {
  await openLoadedTab();
  backend.faults.add('/restaurant', 'refused', 1);
  dispatch(restaurantActions.getRestaurants({ showLoading: true }));
  await waitFor(() => expect(listRequests().length).toBe(3));
  await waitFor(() => expect(listState()).toMatchObject({ isReady: true, loading: false }));
});

test('a restaurant without images or names is a card without images, and a missing part of the list is an empty one', async () => {
  const response = await TolvikRestaurantWebService.list({
    hdr_id: null,
    dining_option: 'DELIVERY',
    restaurant_sort_strategy: 'RECOMMENDED',
  });
  const [first, ...others] = response.available_restaurants ?? [];
  const incomplete = { ...first, carousel_images: null, restaurant_name_view: undefined };
  const body = { hdr_info: response.hdr_info, available_restaurants: [incomplete, ...others] };
  backend.faults.add('/restaurant', { status: 200, body });
  await openLoadedTab();
  await screen.findByText(first?.name ?? '');
  expect(shownNames()).toHaveLength(others.length + 1);
  press(first?.name ?? '');
  expect(Navigation.currentRoute?.params).toMatchObject({ id: first?.id });
});

test('a first load that fails leaves a way to try again', async () => {
  backend.faults.add('/restaurant', { status: 500 }, 1);
  openRestaurantsTab();
  fireEvent.press(await screen.findByText('Try again'));
  await waitFor(() => expect(shownNames().length).toBeGreaterThan(9));
  expect(screen.queryByText('Try again')).toBeNull();
});
