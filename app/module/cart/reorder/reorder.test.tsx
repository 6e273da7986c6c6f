/*
 * Drives reordering through the rendered app against a simulated backend. A test places a past
 * order, starts the reorder by an action, answers the sheet if one opens, and looks at the
 * requests, events and pages that follow. The order goes to the home address unless the test says
 * otherwise, so a test that needs the question about the location first moves the session away
 * with `goToWork`. Stock, closures and faults are set before the request that has to meet them.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { addressesOwnedBy, homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
import type { Order } from '@backend/world/order/order';
import { changeState, findRestaurantById } from '@backend/world/restaurant/restaurants';
import {
  bodiesOf,
  eventsNamed,
  orderTo,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { commerceEventsOf, pressWhenShown } from '@test/cart';
import { renderApp } from '@test/openPage';
import { placeOrder } from '@test/orders';
import { cartActions, ReorderPageSource } from '../index';

const backend = setUpApp();

const pageSource = ReorderPageSource.ORDER_HISTORY;
/**
 * Two, so that closing one or selling out a single dish still leaves something to reorder.
 */
const TWO_RESTAURANTS = { restaurantIds: ['lemon-and-laurel', 'sweet-recess'] };

const reorder = ({ id }: Order) => run(cartActions.checkReorderDiningOption({ orderId: id, pageSource }));
/**
 * The bodies of the conversions sent for this order, so an empty list means that it was never
 * converted. `road` goes between the id and the rest: with '/tolvik-local' the path is
 * `/order/<id>/tolvik-local/reorder/convert-to-cart`.
 */
const conversionsOf = ({ id }: Order, road = '') => bodiesOf(`/order/${id}${road}/reorder/convert-to-cart`);
const opensCart = () => screen.findByTestId('checkout button');
/**
 * Moves the session to Maya's second saved address, which is not the one her past orders went to.
 */
const goToWork = () => orderTo(addressesOwnedBy('user-maya', backend)[1]!);

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  renderApp();
  await settle();
});

test('an order to the same address goes straight to the cart, even when the address cannot be reloaded', async () => {
  const order = placeOrder(backend);
  // The session address is refreshed after the conversion and before the cart opens, so a refusal
  // that wasn't caught would keep the cart from opening.
  backend.faults.add('GET /session/address', 'refused');
  await reorder(order);
  await opensCart();
  expect(conversionsOf(order)).toEqual([
    { use_previous_address_or_hdr_location: true, hdr_id: 'harborside' },
  ]);
  expect(eventsNamed('Cart_Viewed')).toMatchObject([{ Page_Source: 'Order History Page' }]);
  expect(commerceEventsOf('AddToCart')[0]).toMatchObject({
    attributes: { Click_Source: 'Order Again Order Level', Cart_Status: 'Single' },
  });
  expect(commerceEventsOf('AddToCart')[0]?.products[0]?.attributes).toMatchObject({ Currency: 'USD' });
});

// The check and the conversion are the two requests of one reorder. Going back during the first
// must end it there; going back during the second may leave the order in the cart, but the cart
// must not open.
test.each(['check-dining-option', 'convert-to-cart'])(
  'whoever goes back while the backend handles %s stays where they are',
  async (road) => {
    const { id } = placeOrder(backend);
    act(() => Navigation.switch('Orders'));
    const path = `PUT /order/${id}/reorder/${road}`;
    const respond = backend.faults.hold(path);
    // Dispatched without waiting for its end, since the response is held until `respond` is
    // called.
    dispatch(cartActions.checkReorderDiningOption({ orderId: id, pageSource }));
    // The request must be under way before the customer goes back, or no response would come too
    // late.
    await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
    act(() => Navigation.goBack());
    respond();
    await settle();
    expect(pages()).toEqual(['HomePage']);
  },
);

// The rows give the button, the flag it must send, and the address the session must have
// afterwards: home, where the order went, or work, where the customer is now.
test.each([
  ['Continue to cart', true, /^12 Harbor/],
  ['Use current address', false, /^118 Ropewalk/],
])(
  'from another address, "%s" converts once however often it is tapped',
  async (label, isPrevious, address) => {
    const order = placeOrder(backend);
    await goToWork();
    await reorder(order);
    const button = await screen.findByText(label);
    // Both taps fall into one `act`, so the second comes before React has rendered the result of
    // the first.
    act(() => [button, button].forEach(press));
    await opensCart();
    // `toMatchObject` also compares the length of an array, so a second conversion would fail
    // here.
    expect(conversionsOf(order)).toMatchObject([{ use_previous_address_or_hdr_location: isPrevious }]);
    expect(SessionService.address?.address_name).toMatch(address);
    expect(eventsNamed('Location_Modal_Clicked')).toHaveLength(1);
    // Leaving the sheet by one of its buttons must not count as dismissing it.
    expect(eventsNamed('Location_Modal_Dismissed')).toEqual([]);
  },
);

test('a pickup order makes its location the current one', async () => {
  await reorder(placeOrder(backend, { isPickup: true, kitchenId: 'mill-pond' }));
  await screen.findByText('Select another location');
  press('Continue to cart');
  await screen.findByTestId('pickup_dining_option');
  expect(getRootState().app.main.currentHdrItem?.id).toBe('mill-pond');
});

test('a Local order takes its own road', async () => {
  const order = placeOrder(backend, { restaurantIds: ['blue-door-diner'] });
  await goToWork();
  await run(cartActions.checkLocalReorderDiningOption({ orderId: order.id, pageSource }));
  await pressWhenShown('Continue to cart');
  await opensCart();
  expect(conversionsOf(order, '/tolvik-local')).toEqual([
    { use_previous_address_or_location: true, hdr_id: null },
  ]);
  // `localConvertToCart` sends no such event, unlike `convertToCart`.
  expect(commerceEventsOf('AddToCart')).toEqual([]);
});

test.each([
  ['sweet-recess', '', cartActions.convertToCart],
  ['blue-door-diner', '/tolvik-local', cartActions.localConvertToCart],
])(
  'an order from %s is seen in the cart and at its address, although the response was lost',
  async (restaurantId, road, convert) => {
    await goToWork();
    const { id: orderId } = placeOrder(backend, { restaurantIds: [restaurantId] });
    const path = `PUT /order/${orderId}${road}/reorder/convert-to-cart`;
    // The backend does the conversion and only then answers with a 500, once. The app sees a
    // failure although the order is in the cart.
    backend.faults.add(path, { afterwards: { status: 500, body: {} } }, 1);
    // One object carries the fields of both actions: the plain one reads `hdrInfo` and
    // `use_previous_address_or_hdr_location`, the Local one `hdr_id`, `hdr_name` and
    // `use_previous_address_or_location`.
    await run(
      convert({
        orderId,
        pageSource,
        diningOption: 'DELIVERY',
        orderAddress: null,
        hdrInfo: null,
        hdr_id: null,
        hdr_name: null,
        use_previous_address_or_hdr_location: true,
        use_previous_address_or_location: true,
      }),
    );
    await settle();
    expect(getRootState().app.cart.restaurantIds).toEqual([restaurantId]);
    expect(SessionService.address?.address_name).toMatch(/^12 Harbor/);
  },
);

test('a closed restaurant is named, and closing the sheet shows the rest of the order', async () => {
  const order = placeOrder(backend, TWO_RESTAURANTS);
  changeState(findRestaurantById(backend, 'sweet-recess'), 'closed', backend.clock.now());
  await reorder(order);
  await screen.findByText('Unfortunately, Sweet Recess is now closed or unable to take orders');
  expect(eventsNamed('Error_Message_Shown')).toMatchObject([{ Error_Name: 'Restaurant Closed/Paused' }]);
  press('Close');
  await opensCart();
});

test.each([
  [1, 'Please confirm your selection', ['HomePage', 'ShopCart']],
  [Infinity, 'All items have sold out or are unavailable.', ['HomePage']],
])('with %d dishes sold out the sheet says "%s"', async (count, text, stack) => {
  const order = placeOrder(backend, TWO_RESTAURANTS);
  // `slice(0, Infinity)` takes the whole order. With one dish gone the cart still opens after the
  // sheet; with none left the customer stays on the home page.
  order.lines.slice(0, count).forEach(({ itemId }) => changeStock(backend, itemId, { stock: 0 }));
  await reorder(order);
  await screen.findByText(text);
  press('Got it');
  await waitFor(() => expect(pages()).toEqual(stack));
});

test("an order to an organisation's closed point is not converted", async () => {
  const order = placeOrder(backend, { organisationId: 'spot-westmere-college' });
  await reorder(order);
  await pressWhenShown('Update delivery address');
  await waitFor(() => expect(pages().at(-1)).toBe('AddressEdit'));
  // The check already reports the order's address as ineligible, so the flow ends before
  // `convertToCart` is reached.
  expect(conversionsOf(order)).toEqual([]);
  expect(eventsNamed('Error_Message_Shown')).toMatchObject([
    { Error_Type: 'Tolvik Spot', Spot_ID: 'spot-westmere-college', Screen_Name: 'Order History' },
  ]);
});
