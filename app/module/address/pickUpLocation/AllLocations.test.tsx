/*
 * Tests the pickup side of the address page, on its map and in its list, against a simulated
 * backend. Helpers open the map or the list and type searches; the tests then check request
 * bodies, reported events, the page stack and store state. Faults hold, delay, refuse or replace
 * responses to show how late and failed ones are handled. Each test starts signed in, with the
 * position allowed and no events recorded.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { changeAppState } from '@/platform/native/appState.web';
import { locationPermission, setPermission } from '@/platform/native/permissions.web';
import { placePhone } from '@/platform/native/position.web';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { Navigation } from '@/service/Navigation';
import { AddressSource } from '@/shared/vocabulary';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  settle,
  setUpApp,
  signInAs,
  tapAgain,
} from '@test/app';
import { pickUpLocationActions } from '../index';

const backend = setUpApp();
/**
 * The phone and the home are different places, so a search's location tells which of the two it
 * started from.
 */
const phone = { latitude: 40.7394, longitude: -73.9894 };
const home = { latitude: homeOfMaya.latitude, longitude: homeOfMaya.longitude };

const appState = () => app.store.getState().app;
/**
 * The bodies are in the order of the requests, so the length also tells how many searches have
 * been sent.
 */
const searches = () => bodiesOf('/tolvik-hdr/search');

function searchFor(query: string): void {
  const box = screen.getByTestId('hdr_input_on_hdr_list_page');
  fireEvent.changeText(box, query);
  fireEvent(box, 'submitEditing');
}

/**
 * Waits for the page but not for its locations, so tests that hold or refuse the first response
 * can use it too.
 */
async function openMap(source?: AddressSource): Promise<void> {
  openPage('AddressList', { diningOption: 'PICKUP', source });
  await screen.findByTestId('HDR_LOCATION_PAGE');
}

/**
 * Waits for a location on the map first, so the opening search has been answered and later
 * searches count from the second.
 */
async function openList(): Promise<void> {
  await openMap();
  await screen.findByText('Lantern Square');
  press('all_locations_button');
  await screen.findByText('5 LOCATIONS');
}

beforeEach(async () => {
  placePhone(phone);
  setPermission(locationPermission, 'granted');
  await signInAs('maya', { at: homeOfMaya });
  // Cleared after signing in, so events from the sign-in don't enter the counts below.
  mParticleStandIn.events.length = 0;
});

// The last column is the number of banners: with the position blocked, the search starts from the
// home address and one banner asks for the permission.
test.each([
  ['granted', phone, 0],
  ['blocked', home, 1],
] as const)(
  'with the position %s, locations are looked for from %j',
  async (permission, location, banners) => {
    setPermission(locationPermission, permission);
    await openList();
    // On arrays toMatchObject compares the length too, so this also proves that a single search
    // was sent.
    expect(searches()).toMatchObject([{ location, query: null }]);
    expect(screen.queryAllByTestId('enable_location_banner').length).toBe(banners);
  },
);

test('who has allowed the position in the settings finds the nearest locations on the return', async () => {
  setPermission(locationPermission, 'blocked');
  await openList();
  setPermission(locationPermission, 'granted');
  // Going to the background and back plays the return from the settings; the second search must
  // then start from the phone.
  changeAppState('background');
  changeAppState('active');
  await waitFor(() => expect(screen.queryByTestId('enable_location_banner')).not.toBeOnTheScreen());
  await waitFor(() => expect(searches()).toMatchObject([{ location: home }, { location: phone }]));
});

// The second column is how many Pickup_HDR_Clicked events are expected, the third the
// request_source sent with the choice.
test.each([
  [undefined, 1, 'NORMAL'],
  [AddressSource.Checkout, 0, 'CHECKOUT'],
])(
  'opened for %s, a first tap shows a location and a second one chooses it',
  async (source, reports, request_source) => {
    await openMap(source);
    await screen.findByText('Port Alder Harborside');
    press('Port Alder Harborside_hdr_card');
    // The other locations leave the screen after the first tap while the pages stay the same,
    // which shows that nothing has been chosen yet.
    await waitFor(() => expect(screen.queryByText('Lantern Square')).not.toBeOnTheScreen());
    expect(pages()).toEqual(['HomePage', 'AddressList']);

    press('Port Alder Harborside_hdr_card');
    const choice = { hdr_id: 'harborside', request_source };
    await waitFor(() => expect(bodiesOf('/address-change')).toMatchObject([choice]));
    expect(eventsNamed('Pickup_HDR_Clicked').length).toBe(reports);
    // Compared whole, so the second tap may not add another view of the same location.
    expect(eventsNamed('Pickup_MapView_Viewed').map(({ HDR_ID }) => HDR_ID)).toEqual([
      'mill-pond',
      'harborside',
    ]);
  },
);

test('a double tap on "All locations" opens the list, and chooses none of them', async () => {
  await openMap();
  press(await screen.findByTestId('all_locations_on_pickup_location_page'));
  // The second tap of the pair falls on a card of the list that has just opened; no address change
  // may follow from it.
  tapAgain('Old Brewery_hdr_card');
  await settle();
  expect(bodiesOf('/address-change')).toEqual([]);
  await screen.findByText('5 LOCATIONS');
});

test('a search narrows the list down, and all locations are one tap away', async () => {
  await openList();
  // The leading spaces must be gone from the request, as the bodies below show.
  searchFor('  northgate');
  await screen.findByText('1 LOCATION');
  searchFor('nowhere');
  await screen.findByText('No locations found. Try another search');
  // A search without results leaves the full set of five in the store, apart from the search
  // result.
  expect(appState().pickUpLocation.allLocationData?.active_hdrs.length).toBe(5);

  press('see_all_locations');
  await screen.findByText('5 LOCATIONS');
  expect(searches()).toMatchObject([
    { query: null },
    { query: 'northgate' },
    { query: 'nowhere' },
    { query: null },
  ]);
  // Four searches were sent but two are reported: those with a null query, the first load and the
  // return to all locations, raise no event.
  expect(eventsNamed('HDR_Search_Performed')).toMatchObject([
    { Search_Term: 'northgate', Search_Location_Count: '1' },
    { Search_Term: 'nowhere', Search_Location_Count: '0' },
  ]);
});

test.each([
  ['northgate', '', '5 LOCATIONS'],
  ['', 'northgate', '1 LOCATION'],
])(
  'a late response to a search for "%s" leaves the list that "%s" has found',
  async (first, second, title) => {
    await openList();
    const respond = backend.faults.holdResponse('/tolvik-hdr/search');
    searchFor(first);
    // The first search must be on its way before the second is typed, so that the held response
    // belongs to the first. In the first case 'northgate' is held, the empty search shows 5
    // LOCATIONS, and releasing the held response must not change that to 1 LOCATION.
    await waitFor(() => expect(searches().length).toBe(2));
    searchFor(second);
    await waitFor(() => expect(searches().length).toBe(3));
    await settle(1);
    respond();
    await settle();
    screen.getByText(title);
  },
);

test('locations that arrive after those of a search show on the map, not in the list', async () => {
  // Here the opening load is held, not a search, so its five locations arrive after the result for
  // 'northgate'.
  const respond = backend.faults.holdResponse('/tolvik-hdr/search');
  await openMap();
  await waitFor(() => expect(searches().length).toBe(1));
  press('all_locations_button');
  searchFor('northgate');
  await screen.findByText('1 LOCATION');
  respond();
  await settle();
  screen.getByText('1 LOCATION');
  // The map is behind the list at this point, so its elements are found only with the hidden ones
  // included.
  screen.getByText('Lantern Square', { includeHiddenElements: true });
});

test('locations are listed also when none opens soon, and the response leaves those out', async () => {
  // A real response is fetched before the fault is set, then reduced to active_hdrs, so the field
  // for locations that open soon is absent and not just empty.
  const { active_hdrs } = await TolvikHDRWebService.searchHDR({ time_zone: '', location: null, query: null });
  backend.faults.add('/tolvik-hdr/search', { status: 200, body: { active_hdrs } });
  await openMap();
  press('all_locations_button');
  await screen.findByText('Lantern Square');
});

test('a response that comes after the page has closed leaves no search behind', async () => {
  await openList();
  backend.faults.add('/tolvik-hdr/search', { slow: 200 }, 1);
  searchFor('northgate');
  Navigation.goBack();
  // The event shows that the delayed response has been handled; checking the store sooner would
  // pass without testing anything.
  await waitFor(() => expect(eventsNamed('HDR_Search_Performed').length).toBe(1));
  expect(appState().pickUpLocation).toMatchObject({ searchResult: null, query: null });
});

test('a lost connection can be tried again, on the map as in the list', async () => {
  // Two refusals cover the opening load and the retry on the map, so the retry in the list is the
  // first to succeed.
  backend.faults.add('/tolvik-hdr/search', 'refused', 2);
  await openMap();
  await screen.findByText('Something went wrong');
  press('try_again_button');
  await waitFor(() => expect(searches().length).toBe(2));
  press('all_locations_button');
  press('try_again_button');
  await screen.findByText('5 LOCATIONS');
});

test('the details lead to the map, and only closing them is reported', async () => {
  await openList();
  press('Northgate Supercenter_hdr_details_button');
  await screen.findByText('LOCATION DETAILS');
  // The first details are closed by their button, the second left through the map. The single
  // dismissal expected at the end belongs to the first.
  press('close_button');
  press('Old Brewery_hdr_details_button');
  await screen.findByText('Closed today');
  expect(screen.queryByText('LOCATION DETAILS')).toBeNull();

  press('view_on_map');
  await screen.findByTestId('HDR_LOCATION_PAGE');
  screen.getByTestId('Old Brewery_hdr_select_button');
  expect(eventsNamed('Pickup_Location_Details_Dismissed')).toMatchObject([
    { Page_Source: 'Pickup List Page' },
  ]);
});

test('an order that is placed again elsewhere is returned to from the details as well', async () => {
  openPage('HomePage', {});
  Navigation.push('Orders');
  // The stack is now HomePage, Orders and AddressList; choosing from the details must remove the
  // last and show Orders again.
  Navigation.switch('AddressList', { diningOption: 'PICKUP', source: AddressSource.ReOrder, orderId: '7' });
  await screen.findByText('Lantern Square');
  press('Lantern Square_hdr_details_button');
  press('select_location_button');
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'Orders']));
});

test('who signs up for a location that opens soon sees it marked', async () => {
  await openList();
  press('Orchard Hill_hdr_notify_button');
  press(await screen.findByText('Sign up'));
  // Another location keeps its notify button, so the missing one below can't be explained by a
  // list that isn't rendered.
  await screen.findByTestId('Kingsferry Landing_hdr_notify_button');
  await waitFor(() => expect(screen.queryByTestId('Orchard Hill_hdr_notify_button')).not.toBeOnTheScreen());
});

// The columns are the linked location, the one chosen before, the expected pages and the expected
// choice. A link to an open location chooses it and stays on HomePage; one that opens soon leads
// to the list and leaves the former choice as it was.
test.each([
  ['lantern-square', null, ['HomePage'], 'lantern-square'],
  ['orchard-hill', null, ['HomePage', 'AddressList'], undefined],
  ['orchard-hill', 'harborside', ['HomePage', 'AddressList'], 'harborside'],
])('a link to %s, with %s chosen before, leads to %j', async (linkedId, formerId, stack, currentId) => {
  openPage('HomePage', {});
  dispatch(pickUpLocationActions.getHdrList({ scrollToTop: false }));
  // The former location is looked up among the loaded ones, so they have to be there first.
  await waitFor(() => expect(appState().pickUpLocation.allLocationData).not.toBeNull());
  const former = appState().pickUpLocation.allLocationData?.active_hdrs.find(({ id }) => id === formerId);
  dispatch(setStateAction('main', { ...appState().main, currentHdrItem: former ?? null }, 'test'));

  dispatch(pickUpLocationActions.deepLinkClick(linkedId));
  await waitFor(() => expect(appState().main.currentHdrItem?.id).toBe(currentId));
  // When the former choice stays, the check above already holds before the link has done anything,
  // so the pages are what proves the outcome.
  await waitFor(() => expect(pages()).toEqual(stack));
});
