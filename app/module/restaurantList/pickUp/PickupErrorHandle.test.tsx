/*
 * Feeds cart checks to the pickup error handling and reads the resulting sheet and route from
 * rendered pages. The cases lay one or more flags over a check without problems, which shows which
 * flag wins and how the title follows the cart. Time is faked, so the tests move the clock on by
 * hand before they look for a sheet or a new page.
 */
import { act, screen } from '@testing-library/react-native';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import { Navigation } from '@/service/Navigation';
import type { AddressSource } from '@/shared/vocabulary';
import { press } from '@test/press';
import { renderPages } from '@test/renderPages';
import { PickupErrorHandle } from './PickupErrorHandle';

/**
 * A single restaurant in a delivery cart that could also be picked up, with the three problem
 * flags off.
 */
const fineCheck: RestaurantCheckRecord = {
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
  cart_restaurant_fulfillment_options: ['DELIVERY', 'PICKUP'],
};

/**
 * Fragments to spread over the base check; each changes one field, so they can be combined freely.
 */
const missing = { any_restaurant_not_existed: true };
const closed = { any_restaurant_unavailable: true };
const otherOption = { any_restaurant_dining_option_unavailable: true };
const several = { is_multi_restaurant: true };
const local = { cart_brand_category: 'TOLVIK_LOCAL' } as const;
const onlyOne = { cart_restaurant_fulfillment_options: ['DELIVERY' as const] };

/**
 * The problem is spread last and so overrides the base. Without a cart location, continuing has no
 * location to restore.
 */
const handleCheck = (problem: Partial<RestaurantCheckRecord>, source?: AddressSource) =>
  PickupErrorHandle.updateHDRErrorHandle({
    restaurant_check: { ...fineCheck, ...problem },
    source,
    cartHdrID: null,
  });

/**
 * The timers run inside act, so React has applied the updates before the route is read.
 */
function pressAndWait(button: string) {
  press(button);
  act(() => jest.advanceTimersByTime(1000));
  return Navigation.currentRoute;
}

// The clock is faked before the pages render, so timers started while rendering are under control
// too.
beforeEach(() => {
  jest.useFakeTimers();
  renderPages('HomePage', 'AddressList', 'ShopCart', 'Checkout');
});
afterEach(() => jest.useRealTimers());

// Rows with two problems pin down the ranking: closed together with the wrong dining option gives
// the closed title. With several restaurants the title stops naming one.
test.each<[Partial<RestaurantCheckRecord>, string]>([
  [missing, 'the Lantern is not available in this address'],
  [{ ...missing, ...local }, 'the Lantern is now closed or unable to take orders'],
  [{ ...missing, ...several }, 'some restaurants are not available in this address'],
  [{ ...closed, ...otherOption }, 'the Lantern is now closed or unable to take orders'],
  [{ ...closed, ...several }, 'some restaurants are now closed or unable to take orders'],
  [otherOption, 'the Lantern is only available for delivery at this location'],
  [{ ...otherOption, ...onlyOne }, 'the Lantern is only available for pickup at this location'],
  [
    { ...otherOption, ...several, ...onlyOne, cart_dining_option: 'PICKUP' },
    'there are items in your order that are only available for delivery at this location',
  ],
])('the most serious problem of %o is shown', (problem, title) => {
  handleCheck(problem);
  act(() => jest.advanceTimersByTime(1000));
  screen.getByText(`Unfortunately, ${title}`);
  // No source was passed, so the default one must reach the address list.
  expect(pressAndWait('Try another address')).toMatchObject({
    name: 'AddressList',
    params: { source: 'Default', diningOption: 'PICKUP' },
  });
});

// The last row passes Checkout as well, yet stays on HomePage: that source steers continuing only
// when a restaurant is missing or closed.
test.each<[string, Partial<RestaurantCheckRecord>, AddressSource | undefined, string]>([
  ['the cart', missing, undefined, 'ShopCart'],
  ['the checkout', closed, 'Checkout', 'Checkout'],
  ['where the customer was, without a location to return to', otherOption, 'Checkout', 'HomePage'],
])('the order goes on at %s', (_, problem, source, page) => {
  handleCheck(problem, source);
  act(() => jest.advanceTimersByTime(1000));
  expect(pressAndWait('Continue with order')?.name).toBe(page);
});

test('a check without a problem shows nothing', () => {
  handleCheck({});
  expect(Navigation.routes.map(({ name }) => name)).toEqual(['HomePage']);
});
