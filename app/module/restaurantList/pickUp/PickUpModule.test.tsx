/*
 * Runs the pickup list inside the whole app against a simulated backend: the tests dispatch
 * actions and then read the store, the navigation, the storage and the requests that went out.
 * Before each test a customer signs in, the pickup locations are put into the store and the
 * restaurants tab is opened. Faults planned on the backend make a request fail, wait or stay
 * unanswered, so a fault has to be planned before the action that it is meant for.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import type { HdrSearchRecord } from '@/module/address/pickUpLocation/type';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { HdrItemRecord } from '@/service/api/records/address';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { Navigation } from '@/service/Navigation';
import type { AddressSource } from '@/shared/vocabulary';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { hearActions, pages, press, requestsTo, settle, setUpApp, signInAs } from '@test/app';
import { openLoadedTab } from '@test/restaurantsTab';
import { pickUpActions, rlpActions } from '../index';
import { initialPickUpState } from './PickUpState';

const backend = setUpApp();

let locations: HdrSearchRecord;

const state = () => app.store.getState().app;
const shownNames = () => state().pickUp.availableRestaurants.map(({ name }) => name);
const changes = () => requestsTo('/address-change');

/**
 * Throws for an unknown id, so that a mistyped location fails by its name and not later as a
 * missing item.
 */
function locationOf(id: string): HdrItemRecord {
  const found = locations.active_hdrs.find((location) => location.id === id);
  if (!found) throw new Error(`There is no pickup location "${id}"`);
  return found;
}

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  locations = await TolvikHDRWebService.searchHDR({ time_zone: 'UTC', location: null, query: null });
  // The module looks up an accepted location by its id among these. Without them a choice from the
  // checkout would not become the current location.
  dispatch(
    setStateAction('pickUpLocation', { ...state().pickUpLocation, allLocationData: locations }, 'test'),
  );
  await openLoadedTab();
});

/** Chooses a location, and waits until the list is the one of `shown`. */
async function choose(id: string, source: AddressSource = 'Default', shown = id) {
  dispatch(pickUpActions.setHdrItem({ hdrItem: locationOf(id), source }));
  // `hdr_info` comes with the list's response, so this waits for the loaded list and not just for
  // the stored choice.
  await waitFor(() => expect(state().pickUp.pickUpLists.hdr_info?.id).toBe(shown));
}

test('a chosen location is the session’s and the list’s, and is remembered', async () => {
  await choose('mill-pond');
  expect(changes().at(-1)?.body).toMatchObject({
    request_source: 'NORMAL',
    change_type: 'HDR',
    dining_option: 'PICKUP',
    hdr_id: 'mill-pond',
  });
  expect(state().rlp.diningOption).toBe('PICKUP');
  expect(storage.getObject(StorageKey.PERSISTENT_DINING_OPTION)).toMatchObject({
    diningOption: 'PICKUP',
    hdrItem: { id: 'mill-pond' },
    changeFromRLP: true,
  });
  await screen.findByText(shownNames()[0] ?? 'no restaurant');
});

test('an order that is placed again at another location is a pickup there', async () => {
  const heard = hearActions('cart/convertToCart');
  const change = {
    hdrItem: locationOf('mill-pond'),
    source: 'ReOrder',
    orderId: 'order-maya-recent',
  } as const;
  dispatch(pickUpActions.setHdrItem(change));
  await waitFor(() =>
    expect(heard).toMatchObject([
      [
        'cart/convertToCart',
        { orderId: change.orderId, hdrInfo: { id: 'mill-pond' }, diningOption: 'PICKUP' },
      ],
    ]),
  );
  await settle();
});

test('after a failed change nobody orders at the location that was left', async () => {
  await choose('mill-pond');
  backend.faults.add('/address-change', { status: 500 });
  dispatch(pickUpActions.setHdrItem({ hdrItem: locationOf('northgate'), source: 'Default' }));
  // Read straight after the dispatch, before an answer can arrive: the choice itself clears the
  // former cards.
  expect(shownNames()).toEqual([]);
  // The mask covers the whole change, so once it is gone the failure has been dealt with and the
  // list is checked again.
  await waitFor(() => expect(Navigation.hasMask).toBe(false));
  expect(shownNames()).toEqual([]);
});

test('a load that fails for the location that was left is not told', async () => {
  await choose('mill-pond');
  await settle();
  // The hold is meant for the load at mill-pond. The later one for northgate has to get through,
  // or `choose` would wait in vain.
  const respond = backend.faults.hold('/restaurant', { status: 500 });
  dispatch(pickUpActions.getAllData());
  await settle(1);
  await choose('northgate');
  respond();
  await settle();
  expect(screen.queryByText(/try again later/)).toBeNull();
});

test('restaurants in the former order are not shown while the list loads, nor when it fails', async () => {
  await choose('mill-pond');
  await waitFor(() => expect(Navigation.hasMask).toBe(false));
  // Only one request fails, so that the retry by the button below gets its list.
  backend.faults.add('/restaurant', { status: 500 }, 1);
  dispatch(rlpActions.sortRestaurantList('PRICE_ASC'));
  expect(shownNames()).toEqual([]);
  press(await screen.findByTestId('try_again_button'));
  await waitFor(() => expect(shownNames()).not.toEqual([]));
});

test('a late response does not replace that of a later request', async () => {
  await choose('mill-pond');
  await settle();
  const before = shownNames();
  const respond = backend.faults.holdResponse('/restaurant');
  dispatch(pickUpActions.getAllData());
  // The planned fault is used up as soon as the first request has taken it. Waiting for that keeps
  // the second request from being the one that is held.
  await waitFor(() => expect(backend.faults.isPlanned('/restaurant')).toBe(false));
  // Eight hours (8 × 3,600,000 ms) later the backend lists other names, or the same in another
  // order, which tells the two responses apart.
  backend.clock.advance(8 * 3_600_000);
  dispatch(pickUpActions.getAllData());
  await waitFor(() => expect(shownNames()).not.toEqual(before));
  const newest = shownNames();
  respond();
  await settle();
  expect(shownNames()).toEqual(newest);
});

/**
 * `PickUpModule` itself tests only whether there is a check at all, and hands the fields on to
 * `PickupErrorHandle`.
 */
const check = {
  any_restaurant_not_existed: true,
  any_restaurant_unavailable: true,
  is_multi_restaurant: true,
  cart_restaurant_fulfillment_options: [],
};

// A choice from the checkout becomes the current location only after the backend's answer: a null
// check leads to the checkout with northgate, while a check with findings opens a modal and leaves
// mill-pond in place.
test.each([
  { outcome: 'accepts', restaurantCheck: null, page: 'Checkout', current: 'northgate' },
  { outcome: 'finds restaurants missing', restaurantCheck: check, page: 'Modal', current: 'mill-pond' },
])('a choice from the checkout that the backend $outcome', async ({ restaurantCheck, page, current }) => {
  await choose('mill-pond');
  // Forgets the change that `choose` sent, so that the last expectation sees the one for northgate
  // alone.
  backend.requests.length = 0;
  backend.faults.add('/address-change', { status: 200, body: { cart_restaurant_check: restaurantCheck } });
  dispatch(pickUpActions.setHdrItem({ hdrItem: locationOf('northgate'), source: 'Checkout' }));
  await waitFor(() => expect(Navigation.currentRoute?.name).toBe(page));
  await waitFor(() => expect(state().pickUp.pickUpLists.hdr_info?.id).toBe(current));
  expect(state().main.currentHdrItem?.id).toBe(current);
  expect(changes().map(({ body }) => body)).toMatchObject([
    { request_source: 'CHECKOUT', change_type: 'HDR' },
  ]);
});

test('who goes back during a change for the checkout isn’t led there', async () => {
  await choose('mill-pond');
  await waitFor(() => expect(Navigation.hasMask).toBe(false));
  // Puts a page on top that the customer can go back from while the change is under way.
  act(() => Navigation.switch('About'));
  const accepted = { status: 200, body: { cart_restaurant_check: null } };
  const respond = backend.faults.hold('/address-change', accepted);
  dispatch(pickUpActions.setHdrItem({ hdrItem: locationOf('northgate'), source: 'Checkout' }));
  // The change noted the visit of the page on top when it began. Going back ends that visit, yet
  // the response still moves the session, as the next expectation shows.
  act(() => Navigation.navigation?.goBack());
  respond();
  await waitFor(() => expect(state().main.currentHdrItem?.id).toBe('northgate'));
  await settle();
  expect(pages()).toEqual(['HomePage']);
});

test('on the first run a chosen location is only kept, and the loader takes over', async () => {
  dispatch(setStateAction('main', { ...state().main, onboardingClickOrder: 'PICKUP' }, 'test'));
  dispatch(pickUpActions.setHdrItem({ hdrItem: locationOf('northgate'), source: 'Onboarding' }));
  // The 1 is the value of `WelcomeLoaderSource.PICKUP`, which the module passes on.
  await waitFor(() =>
    expect(Navigation.currentRoute).toMatchObject({ name: 'WelcomeLoader', params: { source: 1 } }),
  );
  expect(state().main.currentHdrItem?.id).toBe('northgate');
  // The module returns before it would ask the backend for a change.
  expect(changes()).toEqual([]);
});

test('the next start begins with the list of the location, as long as it is the same', async () => {
  await choose('mill-pond');
  const names = shownNames();
  const startWith = (id: string) => {
    // No response comes, so the names can only be those of the cache.
    backend.faults.add('/restaurant', 'silent');
    // The cached list is used only while the state has no `hdr_info`, as at a cold start.
    dispatch(setStateAction('pickUp', initialPickUpState, 'test'));
    dispatch(setStateAction('main', { ...state().main, currentHdrItem: locationOf(id) }, 'test'));
    dispatch(pickUpActions.onPickupEnter());
    return shownNames();
  };
  // The cache holds the list of mill-pond. As this start gets no response, it doesn't overwrite
  // that cache, which the next line needs.
  expect(startWith('northgate')).toEqual([]);
  expect(startWith('mill-pond')).toEqual(names);
});

test('"Try again" after a failed change repeats the change', async () => {
  await choose('mill-pond');
  backend.faults.add('/address-change', { status: 500 }, 1);
  dispatch(pickUpActions.setHdrItem({ hdrItem: locationOf('northgate'), source: 'Default' }));
  await screen.findByTestId('try_again_button');
  await waitFor(() => expect(Navigation.hasMask).toBe(false));
  // From here on only what the retry sends is counted.
  backend.requests.length = 0;
  // Had the refresh merely loaded the list, no `/address-change` would be among the requests.
  dispatch(rlpActions.onRefresh());
  await waitFor(() => expect(state().pickUp.pickUpLists.hdr_info?.id).toBe('northgate'));
  expect(changes().map(({ body }) => body)).toMatchObject([{ hdr_id: 'northgate' }]);
});

test('a response without a list counts as a failed load', async () => {
  // `loadList` makes undefined of the empty body, so the failure comes about without a rejected
  // request.
  backend.faults.add('/restaurant', { status: 200, body: {} });
  dispatch(pickUpActions.setHdrItem({ hdrItem: locationOf('northgate'), source: 'Default' }));
  await screen.findByTestId('try_again_button');
});

test('a cuisine chosen for delivery is queried for the same kitchen’s pickup list', async () => {
  const { hdrInfo, cuisineFilters } = state().restaurant;
  // The pickup location is made the same kitchen as that of the delivery list, which is the case
  // in which the chosen cuisine carries over.
  dispatch(
    setStateAction('main', { ...state().main, currentHdrItem: locationOf(hdrInfo?.id ?? '') }, 'test'),
  );
  dispatch(rlpActions.setCuisineSelected({ cuisineSelected: cuisineFilters[0]?.cuisine_name ?? null }));
  // The delivery results have to be there before the switch, so that the pickup restaurants below
  // come from a query of their own.
  await waitFor(() => expect(state().restaurant.cuisineFilterData).not.toBeNull());
  dispatch(rlpActions.setDiningOption({ diningOption: 'PICKUP', getListData: true }));
  await waitFor(() => expect(state().pickUp.cuisineRestaurants).not.toEqual([]));
});
