/*
 * Tests the restaurant list and a restaurant's page through the app's web services against a
 * backend created here. Every test starts as the same customer with the same delivery address,
 * because the list depends on where the order goes. Time is moved by the backend's clock, so a
 * week or a month passes without waiting. One backend serves all the tests.
 */
import type { RestaurantListRecord } from '@/module/restaurantList/delivery/type';
import { AddressWebService } from '@/service/api/AddressWebService';
import type { AddressRecord } from '@/service/api/records/address';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { NetworkService } from '@/service/NetworkService';
import type { RestaurantSortStrategy } from '@/shared/vocabulary/restaurant';
import { beginSession, connectApp } from '@test/connectApp';
import { createBackend } from '../index';
import { homeOfMaya } from '../world/address/savedAddresses';

const backend = createBackend();

const HOUR = 60 * 60 * 1000;

/** The local backend leaves nothing out. */
const list = (sorting: RestaurantSortStrategy = 'RECOMMENDED') =>
  TolvikRestaurantWebService.list({
    dining_option: 'DELIVERY',
    hdr_id: null,
    restaurant_sort_strategy: sorting,
  }) as Promise<RestaurantListRecord>;

/**
 * Changes the address to order to while asking for it not to be saved among the customer's own.
 */
const orderTo = (address: AddressRecord) =>
  AddressWebService.changeAddress({
    request_source: 'NORMAL',
    change_type: 'ADDRESS',
    force_update_dining_option: null,
    dining_option: 'DELIVERY',
    hdr_id: null,
    address: { ...address, save_into_user_address: false },
  });

beforeAll(() => connectApp(backend));

// The session has to exist before the address is changed, as the change applies to it.
beforeEach(async () => {
  await beginSession(backend, 'maya@tolvik.example');
  await orderTo(homeOfMaya);
});

afterAll(() => backend.close());

/**
 * The order here is the order of the expected values in the first test, with the open restaurants
 * in front.
 */
const sectionsOf = (response: RestaurantListRecord) => [
  response.available_restaurants,
  response.paused_for_orders_restaurants,
  response.opening_soon_and_closed_restaurants,
  response.closed_restaurants,
  response.coming_soon_restaurants,
];

// Goes through 168 hours, one list for each. The clock advances after the checks, so the starting
// hour is tested too. At least ten restaurants must be open each time, and no section may be
// empty.
test('at every hour of the week some restaurants are open, and each other section holds one', async () => {
  for (let hour = 0; hour < 7 * 24; hour++) {
    const response = await list();
    expect(sectionsOf(response).map(({ length }) => length > 0)).toEqual([true, true, true, true, true]);
    expect(response.available_restaurants.length).toBeGreaterThan(9);
    backend.clock.advance(HOUR);
  }
});

test('the backend sorts by time and by price', async () => {
  // The times are read in the order the backend sent them, with no sorting by the test.
  const times = (await list('DELIVERY_TIME')).available_restaurants.map(
    ({ eta_time_range }) => eta_time_range!.eta_in_minutes,
  );
  const prices = (await list('PRICE_ASC')).available_restaurants.map(({ price_rating }) => price_rating!);
  // toSorted returns a copy. Sorting in place would compare the array with itself and pass
  // whatever the backend sent.
  expect(times).toEqual(times.toSorted((a, b) => a - b));
  expect(prices).toEqual(prices.toSorted((a, b) => a - b));
});

test('an area can lose its kitchen', async () => {
  // Only the coordinates move; the rest of the address is kept. At this point the area is served
  // by a single named kitchen.
  await orderTo({ ...homeOfMaya, latitude: 40.7906, longitude: -74.0315 });
  expect((await list()).hdr_info).toMatchObject({ id: 'northgate' });
  // After 26 days the same address is no longer served, and the list fails with an error instead
  // of coming back empty.
  backend.clock.advance(26 * 24 * HOUR);
  await expect(list()).rejects.toMatchObject({ errorCode: 'OUT_OF_SERVICE_AREA' });
});

test('a measurement can have five hundred restaurants', async () => {
  // The control route sets how many restaurants the backend has.
  await NetworkService.ajax('PUT', '/_control/restaurants', {}, { count: 500 });
  const cards = sectionsOf(await list()).flat();
  // The count is taken over all sections, whatever the hour. The bound is below 500, so some may
  // be absent, but no id may appear twice.
  expect(cards.length).toBeGreaterThan(400);
  expect(new Set(cards.map(({ id }) => id)).size).toBe(cards.length);
});

test("a restaurant's page gives the same times and distance under both dining options", async () => {
  // A fixed time makes the two pages comparable. Months count from zero, so 5 is June.
  backend.clock.set(new Date(2026, 5, 10, 18, 0));
  const pageFor = (dining_option: 'DELIVERY' | 'PICKUP') =>
    TolvikRestaurantWebService.get('lemon-and-laurel', {
      dining_option,
      hdr_id: 'harborside',
      location: null,
    });
  const pages = [await pageFor('DELIVERY'), await pageFor('PICKUP')];
  // Each page is reduced to both times and the distance, so that one comparison covers all three.
  const [delivery, pickup] = pages.map((page) => ({
    delivery: page.delivery_eta_time_range?.eta_in_minutes,
    pickup: page.pickup_eta_time_range?.eta_in_minutes,
    distance: page.formatted_straight_distance_in_mile,
  }));
  expect(pickup).toEqual(delivery);
  // The equality above would also hold if both pages lacked their times. This line fails in that
  // case, since a missing pickup time is not a number. It also expects collecting to be quicker
  // than delivery.
  expect(pickup?.pickup).toBeLessThan(pickup?.delivery ?? 0);
});
