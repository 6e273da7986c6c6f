/*
 * Presses the toggle in the whole running app and checks what follows: the restaurants in the
 * store, the view events, the explanations, the banner and the chosen cuisine. Before each test a
 * customer signs in and the loaded tab comes to rest, so that requests and events of the start
 * don't mix with those of the test.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { app } from '@/framework/app';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { eventsNamed, press, requestsTo, settle, setUpApp, signInAs } from '@test/app';
import { openLoadedTab } from '@test/restaurantsTab';

const backend = setUpApp();

const state = () => app.store.getState().app;
const views = () => mParticleStandIn.events.filter(({ name }) => name === 'Restaurant_Listing_Viewed');

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  await openLoadedTab();
  await settle();
  // Drops the events of opening the tab, so that each test sees only its own.
  mParticleStandIn.events.length = 0;
});

// The local toggle is pressed twice on purpose: choosing the kind that is already chosen still
// counts as a view.
test('the list follows the toggle, and each press counts as a view', async () => {
  for (const [id, categories] of [
    ['signature_toggle_on_rlp', ['TOLVIK_HDR']],
    ['local_toggle_on_rlp', ['TOLVIK_LOCAL']],
    ['local_toggle_on_rlp', ['TOLVIK_LOCAL']],
  ] as const) {
    // Views add up over the passes of the loop, so each press is measured against the count just
    // before it.
    const before = views().length;
    press(id);
    await waitFor(() => expect(views().length).toBe(before + 1));
    const shown = state().restaurant.availableRestaurants.map((card) => card.brand_category);
    expect([...new Set(shown)]).toEqual(categories);
    // The toggle's render puts its outline in place, which would stop the slide of the next press.
    await waitFor(() => expect(screen.getByTestId(id)).toBeSelected());
    await settle();
  }
});

test.each([
  ['signature_toggle_on_rlp', /^Combine multiple of our Signature/, 'SIGNATURE RESTAURANT', 'Signature'],
  ['local_toggle_on_rlp', /^Delivery from the best local restaurants/, 'LOCAL RESTAURANT', 'Local'],
])('%s explains its restaurants, and reloads nothing after that', async (id, text, title, program) => {
  press(id);
  await screen.findByText(text);
  // Cleared after the press on the toggle has taken effect, so that a restaurant request found at
  // the end must come from opening or closing the explanation.
  backend.requests.length = 0;
  fireEvent.press(screen.getByText('Learn more'));
  await screen.findByText(title);
  expect(eventsNamed('Product_Marketing_Viewed')).toContainEqual(
    expect.objectContaining({ Placement_Page: 'RLP', Placement_Program: program, Placement_Type: 'Hop Up' }),
  );
  fireEvent.press(screen.getByTestId('close_button'));
  await waitFor(() => expect(state().rlp.stopFocus).toBe(false));
  await settle();
  expect(Navigation.currentRoute?.name).toBe('Restaurants');
  expect(requestsTo('/restaurant')).toEqual([]);
});

test('a closed banner stays away, for both kinds', async () => {
  press('signature_toggle_on_rlp');
  press(await screen.findByTestId('close_button_on_rlp_local_banner'));
  press('local_toggle_on_rlp');
  // The wait is needed for the next check: before the kind has changed, a missing banner would say
  // nothing about the local one.
  await waitFor(() => expect(state().rlp.toggleType).toBe('LOCAL'));
  expect(screen.queryByText('Learn more')).toBeNull();
  expect(storage.getBoolean(StorageKey.RLP_HIDE_LOCAL_BANNER)).toBe(true);
});

// "Reset" shows that a cuisine is applied. It leaves with the local kind and returns with all
// restaurants, without a second press on "Chicken".
test('a cuisine that the chosen kind lacks is reset with a toast, and comes back with "ALL"', async () => {
  fireEvent.press(screen.getByText('Chicken'));
  await screen.findByText('Reset');
  press('local_toggle_on_rlp');
  await screen.findByText('No Local restaurants match this filter');
  expect(screen.queryByText('Reset')).toBeNull();
  press('all_toggle_on_rlp');
  await screen.findByText('Reset');
});
