/*
 * Tests the pickup routes through the app's own web services, connected to a backend created here.
 * Each test begins a new session without naming a customer. The searches measure from one fixed
 * home, which is what makes the expected order of locations stable. Searching, listing a
 * location's restaurants and signing up for an opening are covered in turn.
 */
import type { RestaurantListRecord } from '@/module/restaurantList/delivery/type';
import { TolvikComingSoonHDRWebService } from '@/service/api/TolvikComingSoonHDRWebService';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { beginSession, connectApp } from '@test/connectApp';
import { createBackend } from '../index';
import { homeOfMaya } from '../world/address/savedAddresses';

const backend = createBackend();

/**
 * Without an argument the query is null, which narrows nothing down.
 */
const search = async (query: string | null = null) => {
  const { latitude, longitude } = homeOfMaya;
  return TolvikHDRWebService.searchHDR({ time_zone: 'UTC', location: { latitude, longitude }, query });
};

/** The local backend leaves nothing out. */
const listAt = (hdr_id: string) =>
  TolvikRestaurantWebService.list({
    dining_option: 'PICKUP',
    hdr_id,
    restaurant_sort_strategy: 'RECOMMENDED',
  }) as Promise<RestaurantListRecord>;

beforeAll(() => connectApp(backend));

beforeEach(() => beginSession(backend));

afterAll(() => backend.close());

// The rows cover no query, the start of a word, a zip code and text that matches nothing.
// Comparing the whole array checks the order by distance as well as the ids. The zip code row
// shows that a match can be found solely among the locations still to open.
test.each([
  [null, ['harborside', 'lantern-square', 'mill-pond', 'old-brewery', 'northgate'], 2],
  ['westm', ['mill-pond'], 0],
  ['07936', [], 1],
  ['nowhere', [], 0],
])('a search for %s finds the nearest location first', async (query, active, comingSoon) => {
  const response = await search(query);
  expect(response.active_hdrs.map(({ id }) => id)).toEqual(active);
  expect(response.coming_soon_hdrs.length).toBe(comingSoon);
});

test('a location has its own list; one that is closed today has nothing open', async () => {
  expect((await listAt('mill-pond')).available_restaurants.length).toBeGreaterThan(5);
  const closed = await listAt('old-brewery');
  // Other kinds of restaurant are filtered out, so the count proves that the location's own
  // kitchens are listed as closed and not simply missing.
  const own = closed.closed_restaurants.filter(({ brand_category }) => brand_category === 'TOLVIK_HDR');
  expect(own.length).toBeGreaterThan(5);
  expect(closed.available_restaurants).toEqual([]);
  // This location has yet to open: a search can return it, but asking for its restaurants is an
  // error.
  await expect(listAt('kingsferry')).rejects.toMatchObject({ errorCode: 'INACTIVE_HDR' });
});

test('a customer who has signed up for an opening is remembered', async () => {
  await TolvikComingSoonHDRWebService.signUpComingSoonHDR({
    email: 'guest@tolvik.example',
    hdr_id: 'kingsferry',
  });
  // Searches in the same session that signed up, since the enrolment is kept under that session's
  // token.
  const { coming_soon_hdrs } = await search();
  // The second pair shows that signing up for one location leaves the other alone. The order of
  // the two is not checked.
  expect(coming_soon_hdrs.map(({ id, already_enrolled }) => [id, already_enrolled])).toEqual(
    expect.arrayContaining([
      ['kingsferry', true],
      ['orchard-hill', false],
    ]),
  );
});
