import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { Navigation } from '@/service/Navigation';
import { addressesOwnedBy, homeOfMaya } from '@backend/world/address/savedAddresses';
import { bodiesOf, orderTo, setUpApp, settle, signInAs } from '@test/app';
import { openLoadedTab } from '@test/restaurantsTab';
import type { CuisineFilterRecord } from './delivery/type';
import { rlpActions } from './index';

const backend = setUpApp();
const SIGN_UP = '/coming-soon-hdr/sign-up';
const QUERY = '/search/cuisine-filter/query';

const state = () => app.store.getState().app;
const cuisineAt = (position: number) => state().restaurant.cuisineFilters[position]?.cuisine_name ?? '';
const foundCuisines = () => [
  ...new Set(state().restaurant.cuisineRestaurants.map(({ primary_cuisine }) => primary_cuisine)),
];
const signUps = () => bodiesOf(SIGN_UP);
const tapCuisine = (position: number) =>
  dispatch(rlpActions.setCuisineSelected({ cuisineSelected: cuisineAt(position), position }));

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  await openLoadedTab();
  mParticleStandIn.events.length = 0;
});

test('the newest cuisine counts, however late the response for another one comes', async () => {
  const [first, second] = [cuisineAt(0), cuisineAt(1)];
  backend.faults.add(QUERY, { slow: 300 }, 1);
  tapCuisine(0);
  tapCuisine(1);
  await waitFor(() => expect(state().rlp.showCuisineSkeleton).toBe(false));
  const found = foundCuisines();
  await settle();
  expect([first, second, foundCuisines()]).toEqual([first, state().rlp.cuisineSelected, found]);
  expect(mParticleStandIn.events.filter(({ name }) => name === 'Search_Performed')).toMatchObject([
    { attributes: { Search_Term: second, Cuisine_Filter_Position: '2' } },
  ]);
});

test('after a failed query nothing of the cuisine before is left, and it can be tried again', async () => {
  tapCuisine(0);
  await waitFor(() => expect(foundCuisines()).not.toEqual([]));
  backend.faults.add(QUERY, { status: 500 });
  tapCuisine(1);
  await waitFor(() => expect(state().rlp.showCuisineSkeleton).toBe(false));
  expect(foundCuisines()).toEqual([]);
  expect(state().rlp.cuisineSelected).toBe(cuisineAt(1));

  backend.faults.clear();
  fireEvent.press(await screen.findByText('Try again'));
  await waitFor(() => expect(foundCuisines()).not.toEqual([]));
});

test('what a cuisine has found at one address is not shown at the next', async () => {
  tapCuisine(0);
  await waitFor(() => expect(foundCuisines()).not.toEqual([]));
  backend.faults.add('/restaurant', { status: 500 }, 1);
  await orderTo(addressesOwnedBy('user-maya', backend)[2] ?? homeOfMaya);
  await screen.findByText('Something went wrong');
  expect(foundCuisines()).toEqual([]);
  fireEvent.press(screen.getByText('Try again'));
  await waitFor(() => expect(state().rlp.cuisineSelected).toBeNull());
});

test('what is found for the address just left is not kept', async () => {
  const respond = backend.faults.holdResponse(QUERY);
  tapCuisine(0);
  await waitFor(() => expect(backend.faults.isPlanned(QUERY)).toBe(false));
  backend.faults.add('/restaurant', { status: 500 }, 1);
  await orderTo(addressesOwnedBy('user-maya', backend)[2] ?? homeOfMaya);
  await screen.findByText('Something went wrong');
  respond();
  await settle();
  expect(foundCuisines()).toEqual([]);
});

test('a chosen cuisine stays at an address that the same kitchen serves', async () => {
  tapCuisine(0);
  await waitFor(() => expect(foundCuisines()).not.toEqual([]));
  const before = [state().restaurant.hdrInfo?.id, state().rlp.cuisineSelected, foundCuisines()];
  await orderTo(addressesOwnedBy('user-maya', backend)[1] ?? homeOfMaya);
  await settle();
  expect([state().restaurant.hdrInfo?.id, state().rlp.cuisineSelected, foundCuisines()]).toEqual(before);
});

test('a cuisine that the toggle hides stays chosen, with what it has found, when the order changes', async () => {
  const isLocal = ({ eligible_brand_categories: categories }: CuisineFilterRecord) =>
    !categories?.includes('TOLVIK_HDR');
  tapCuisine(state().restaurant.cuisineFilters.findIndex(isLocal));
  await waitFor(() => expect(foundCuisines()).not.toEqual([]));
  const found = [state().rlp.cuisineSelected, foundCuisines()];
  dispatch(rlpActions.setToggleType({ toggleType: 'SIGNATURE' }));
  dispatch(rlpActions.sortRestaurantList('PRICE_ASC'));
  await settle();
  dispatch(rlpActions.setToggleType({ toggleType: 'ALL' }));
  expect([state().rlp.cuisineSelected, foundCuisines()]).toEqual(found);
});

test('pickup without a location asks for one and changes nothing', () => {
  dispatch(rlpActions.setDiningOption({ diningOption: 'PICKUP', getListData: true }));
  expect(Navigation.currentRoute).toMatchObject({
    name: 'AddressList',
    params: { source: 'HomePage', diningOption: 'PICKUP' },
  });
  expect(state().rlp.diningOption).toBe('DELIVERY');
});

test('the toggle sorts the cards that are there, without a request', () => {
  const categories = () =>
    new Set(state().restaurant.availableRestaurants.map((card) => card.brand_category));
  backend.requests.length = 0;
  dispatch(rlpActions.setToggleType({ toggleType: 'LOCAL', noSendEvent: false }));
  expect([...categories()]).toEqual(['TOLVIK_LOCAL']);
  expect(state().restaurant.comingSoonRestaurants).toEqual([]);
  expect(mParticleStandIn.events).toMatchObject([
    {
      name: 'Restaurant_Listing_Viewed',
      attributes: { Brand_Category: 'Tolvik Local', Page_Source: 'Default', Click_Source: 'Order Tab' },
    },
  ]);
  dispatch(rlpActions.setToggleType({ toggleType: 'ALL' }));
  expect(categories().size).toBe(2);
  expect(backend.requests).toEqual([]);
});

test.each([
  ['accepted', undefined, true],
  ['refused', { status: 500 }, false],
])('a sign-up for an opening that is %s', async (_, fault, isEnrolled) => {
  if (fault) {
    backend.faults.add(SIGN_UP, fault);
  }
  const allLocationData = await TolvikHDRWebService.searchHDR({
    time_zone: 'UTC',
    location: null,
    query: null,
  });
  dispatch(setStateAction('pickUpLocation', { ...state().pickUpLocation, allLocationData }, 'test'));

  dispatch(rlpActions.comingSoonNotifyHopup({ hdr_id: 'kingsferry', hdr_name: 'Kingsferry Landing' }));
  fireEvent.press(await screen.findByText('Sign up'));
  await waitFor(() => expect(signUps().length).toBe(1));
  await settle();
  const kitchen = state().pickUpLocation.allLocationData?.coming_soon_hdrs.find(
    ({ id }) => id === 'kingsferry',
  );
  expect(kitchen?.already_enrolled).toBe(isEnrolled);
});

test('a customer without an e-mail address is asked for one', async () => {
  dispatch(setStateAction('user', { ...state().user, userInfo: null }, 'test'));
  dispatch(rlpActions.comingSoonNotifyHopup({ hdr_id: 'kingsferry' }));
  const field = await screen.findByLabelText('Email');
  const isDisabled = () => screen.getByText('Sign up').props['aria-disabled'];
  fireEvent.changeText(field, 'maya@tolvik');
  expect(isDisabled()).toBe(true);
  fireEvent.changeText(field, 'Maya@Tolvik.example');
  fireEvent.press(screen.getByText('Sign up'));
  await waitFor(() =>
    expect(signUps()).toMatchObject([{ email: 'maya@tolvik.example', hdr_id: 'kingsferry' }]),
  );
  expect(Navigation.currentRoute?.name).toBe('Restaurants');
});
