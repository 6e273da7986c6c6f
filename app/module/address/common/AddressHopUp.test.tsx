/*
 * Runs the address sheets against rendered pages with a fake clock: a case opens a sheet from a
 * cart check, looks for its title, presses a button and compares the route that follows. The cases
 * enter after a search, after a change at checkout and after the address form. The pages are
 * rendered anew before each test, so a route can't carry over from the case before.
 */
import { act, screen } from '@testing-library/react-native';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import { Navigation } from '@/service/Navigation';
import { AddressSource } from '@/shared/vocabulary';
import { press } from '@test/press';
import { renderPages } from '@test/renderPages';
import { AddressHopUp } from './AddressHopUp';

/**
 * The base check reports no problem, so a case names just the flags it is about. `change` is
 * spread last and wins over the defaults, also with null, as in `nameless`.
 */
const check = (change: Partial<RestaurantCheckRecord>): { cart_restaurant_check: RestaurantCheckRecord } => ({
  cart_restaurant_check: {
    any_restaurant_not_existed: false,
    any_restaurant_unavailable: false,
    any_restaurant_dining_option_unavailable: false,
    is_multi_restaurant: false,
    restaurant_name_view: {
      brand_id: 'lantern',
      brand_name: 'Paper Lantern',
      brand_nickname: 'the Lantern',
      name: 'Paper Lantern',
      nickname: 'the Lantern',
    },
    cart_brand_category: 'TOLVIK_HDR',
    cart_dining_option: 'DELIVERY',
    cart_restaurant_fulfillment_options: ['DELIVERY'],
    ...change,
  },
});

const missing = { any_restaurant_not_existed: true };
const closed = { any_restaurant_unavailable: true };
const otherOption = { any_restaurant_dining_option_unavailable: true };
const several = { is_multi_restaurant: true };
const local = { cart_brand_category: 'TOLVIK_LOCAL' } as const;
const nameless = { restaurant_name_view: null };

const { Checkout, Continue_To_Checkout, Default, HDR } = AddressSource;

/**
 * These helpers return a function instead of opening the sheet at once: the table of test.each is
 * evaluated before beforeEach has rendered the pages, so the call has to wait for act(show).
 */
const afterSearch = (source: AddressSource, change: Partial<RestaurantCheckRecord>) => () =>
  AddressHopUp.handleSearchAddressCheckError(check(change), source, true);
const afterChange = (change: Partial<RestaurantCheckRecord>) => () =>
  AddressHopUp.handleCheckoutAddressUpdateError(check(change));
/**
 * No `type` is given, so the form's handler takes the branch for a new address and not the one for
 * an edit.
 */
const afterForm = (source: AddressSource, change: Partial<RestaurantCheckRecord>) => () =>
  AddressHopUp.handleAddressUnavailable({ response: check(change), routeParams: { source } });

/** Reads the sheet, presses its second button and gives the page that follows. */
function goOnFrom(title: string, button: string): string | undefined {
  expect(screen.getByText(title)).toBeTruthy();
  press(button);
  // Fake timers stand still until they are moved, and act lets React apply the updates this sets
  // off before the route is read.
  act(() => jest.advanceTimersByTime(1000));
  return Navigation.currentRoute?.name;
}

beforeEach(() => {
  jest.useFakeTimers();
  renderPages('AddressList', 'HomePage', 'ShopCart', 'Checkout');
});
afterEach(() => jest.useRealTimers());

// The first row sets two flags and expects the title for the missing restaurant, as that problem
// is checked first. The spelling tells the title tables apart: 'the Lantern' comes from
// ShopCartUtil, 'The Lantern' from the titles used after a change at checkout.
test.each([
  [
    'the missing one first',
    afterSearch(Checkout, { ...missing, ...closed }),
    'Unfortunately, the Lantern is not available in this address',
    'Checkout',
  ],
  [
    'several',
    afterSearch(Default, { ...closed, ...several }),
    'Unfortunately, some restaurants are now closed or unable to take orders',
    'ShopCart',
  ],
  [
    'the way to get the food',
    afterSearch(Continue_To_Checkout, otherOption),
    'Unfortunately, there are items in your order that are only available for delivery at this location',
    'ShopCart',
  ],
  [
    'a missing one after the change',
    afterChange(missing),
    'Unfortunately, The Lantern is not available at this address',
    'Checkout',
  ],
  [
    'a local one after the change',
    afterChange({ ...missing, ...local }),
    'Unfortunately, The Lantern is now closed or unable to take orders',
    'Checkout',
  ],
  [
    'one without a name',
    afterChange({ ...closed, ...nameless }),
    'Unfortunately, this restaurant is now closed or unable to take orders',
    'Checkout',
  ],
  [
    'the other way to get the food, after the form',
    afterForm(HDR, otherOption),
    'Unfortunately, the Lantern is only available for pickup at this location',
    'ShopCart',
  ],
])('a sheet is shown for %s', (_, show, title, page) => {
  act(show);
  expect(goOnFrom(title, 'Continue with order')).toBe(page);
});

// Default is not one of the sources with a cart, so the sheet opens although the check reports no
// problem.
test('a form opened without a cart shows the service-area sheet', () => {
  act(afterForm(Default, {}));
  const title = "Looks like this address is outside of The Lantern's service area.";
  expect(goOnFrom(title, 'Explore more')).toBe('HomePage');
});

// The same check with Checkout as its source takes the cart's path, where no problem means no
// sheet, and the route stays on the first page.
test('without a problem no sheet opens', () => {
  act(afterForm(Checkout, {}));
  expect(Navigation.currentRoute?.name).toBe('AddressList');
});
