import { act, screen, waitFor } from '@testing-library/react-native';
import { PageSources } from '@/analytics/PageSources';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import {
  eventsNamed,
  hearActions,
  openPage,
  pages,
  press,
  ratingCheckPasses,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { returnAfter } from '@test/clock';
import { placeOrder } from '@test/orders';
import { orderStatusActions, OrderStatusSource } from '../index';

const backend = setUpApp();

const STATUS = '/v4/order/:orderId/status';
const POLL = '/v2/order/:orderId/status/refresh';

const tick = () => run(orderStatusActions.onTick());

const title = () => screen.queryByTestId('title_on_order_status_page');

async function track(orderId: string): Promise<void> {
  openPage('OrderStatus', { orderId, source: OrderStatusSource.PLACE_ORDER });
  await screen.findByText('Order received');
}

beforeEach(() => signInAs('maya'));

test('a delivery is followed to its end, with the courier on the map, and then polling stops', async () => {
  const { id } = placeOrder(backend);
  await track(id);
  expect(screen.getByTestId('estimate_on_order_status_page')).toHaveTextContent('Delivery by 12:04-12:09pm');
  expect(requestsTo(`/v2/order/${id}/status/refresh`)).toHaveLength(0);
  await ratingCheckPasses();

  backend.clock.advance(150_000);
  await tick();
  await screen.findByTestId('courier_on_order_status_page');
  expect(title()).toHaveTextContent('On the way');
  screen.getByRole('progressbar', { name: 'On the way', value: { min: 0, now: 3, max: 4 } });

  backend.clock.advance(100_000);
  await tick();
  await screen.findByText('Order delivered');
  const polls = requestsTo(`/v2/order/${id}/status/refresh`).length;
  await tick();
  expect(requestsTo(`/v2/order/${id}/status/refresh`)).toHaveLength(polls);
  expect(eventsNamed('Order_Status_Viewed')).toMatchObject([
    { Transaction_ID: id, Page_Source: 'Order Placed' },
  ]);
});

test('an order to an organisation names the organisation, and no way to drop it off', async () => {
  const { id } = placeOrder(backend, { organisationId: 'spot-halden' });
  await track(id);
  screen.getByText('Halden Robotics');
  expect(screen.queryByText(/at door/)).toBeNull();
});

test('a failed first load offers a retry, and a failed poll keeps the page without a toast', async () => {
  const { id } = placeOrder(backend, { isPickup: true });
  backend.faults.add(STATUS, 'refused', 1);
  openPage('OrderStatus', { orderId: id, source: OrderStatusSource.PLACE_ORDER });
  press(await screen.findByTestId('try_again_button'));
  await screen.findByText('Pickup at Port Alder Harborside');

  backend.faults.add(POLL, 'refused', 1);
  await tick();
  expect(title()).toHaveTextContent('Order received');
  expect(screen.queryByTestId('error_message')).toBeNull();
  expect(eventsNamed('Order_Status_Viewed')).toHaveLength(1);
});

test("a late poll of the former order doesn't reach the page of the next", async () => {
  const [first, second] = [placeOrder(backend), placeOrder(backend, { restaurantIds: ['paper-crane'] })];
  await track(first.id);
  backend.faults.add(POLL, { slow: 300 }, 1);
  dispatch(orderStatusActions.onTick());
  act(() => Navigation.switch('OrderStatus', { orderId: second.id }));
  await screen.findByText('Paper Crane');
  await settle();
  expect(getRootState().app.orderStatus.orderId).toBe(second.id);
});

test('a poll that responds after a logout brings nothing of the order back', async () => {
  const { id } = placeOrder(backend);
  await track(id);
  const respond = backend.faults.holdResponse(POLL);
  dispatch(orderStatusActions.getFulfillment(id));
  await waitFor(() => expect(backend.faults.isPlanned(POLL)).toBe(false));
  await run(actionsOf('user').reset());
  respond();
  await settle();
  expect(getRootState().app.orderStatus.orderStatusData).toBeNull();
});

test('a covered page gets its own order back after another was loaded', async () => {
  const [own, other] = [placeOrder(backend), placeOrder(backend, { restaurantIds: ['paper-crane'] })];
  // The Home tab beneath would name both restaurants.
  backend.faults.add('/order/general/tracking-banner', { status: 200, body: { tracking_banner_orders: [] } });
  await track(own.id);
  act(() => Navigation.switch('Terms'));
  await waitFor(() => expect(pages().at(-1)).toBe('Terms'));
  await run(orderStatusActions.getOrderInfo({ orderId: other.id }));
  expect(screen.queryByText('Paper Crane', { includeHiddenElements: true })).toBeNull();
  act(() => Navigation.goBack());
  await screen.findByText('Lemon & Laurel');
});

test('an order stays where the polls have seen it when an older load responds late', async () => {
  const { id: orderId } = placeOrder(backend);
  await track(orderId);
  const respond = backend.faults.holdResponse(STATUS);
  dispatch(orderStatusActions.getOrderInfo({ orderId }));
  await waitFor(() => expect(backend.faults.isPlanned(STATUS)).toBe(false));
  await settle(1);
  backend.clock.advance(150_000);
  await tick();
  backend.faults.add(STATUS, { status: 500 }, 1);
  await run(orderStatusActions.getOrderInfo({ orderId }));
  respond();
  await settle();
  expect(title()).toHaveTextContent('On the way');
});

test("another order's late status doesn't empty the page that the customer has returned to", async () => {
  const [own, other] = [placeOrder(backend), placeOrder(backend, { restaurantIds: ['paper-crane'] })];
  await track(own.id);
  act(() => Navigation.switch('Terms'));
  await waitFor(() => expect(pages().at(-1)).toBe('Terms'));
  backend.faults.add(STATUS, { slow: 200 }, 1);
  dispatch(orderStatusActions.getOrderInfo({ orderId: other.id }));
  act(() => Navigation.goBack());
  await settle();
  expect(title()).toHaveTextContent('Order received');
});

test('each status that comes counts, although it was asked for again meanwhile and that failed', async () => {
  const order = placeOrder(backend);
  const loadTwice = async () => {
    const respond = backend.faults.hold(STATUS);
    const load = run(orderStatusActions.getOrderInfo({ orderId: order.id }));
    await waitFor(() => expect(backend.faults.isPlanned(STATUS)).toBe(false));
    backend.faults.add(STATUS, 'refused', 1);
    await run(orderStatusActions.getOrderInfo({ orderId: order.id }));
    respond();
    await load;
    return getRootState().app.orderStatus.orderStatusData?.shipping_address;
  };
  expect(await loadTwice()).toMatchObject({ delivery_instructions: 'The bell says Lindqvist' });
  order.address = { ...homeOfMaya, delivery_instructions: 'Use the side door' };
  expect(await loadTwice()).toMatchObject({ delivery_instructions: 'Use the side door' });
});

test('the courier shows on a slow line, where each place comes after the next was asked for', async () => {
  const ROUTE = '/order/route/:orderId';
  const { id } = placeOrder(backend);
  await track(id);
  const respond = backend.faults.hold(ROUTE);
  backend.clock.advance(150_000);
  await tick();
  await waitFor(() => expect(backend.faults.isPlanned(ROUTE)).toBe(false));
  const respondLater = backend.faults.hold(ROUTE);
  await tick();
  respond();
  await settle(1);
  screen.getByTestId('courier_on_order_status_page');
  respondLater();
});

test('support asks for the view event and then opens the page: one event is sent', async () => {
  const { id: orderId } = placeOrder(backend);
  const source = OrderStatusSource.SELF_SERVICE;
  await run(orderStatusActions.getOrderInfo({ orderId, source, sendEvent: true }));
  openPage('OrderStatus', { orderId, source });
  await settle();
  expect(eventsNamed('Order_Status_Viewed')).toMatchObject([{ Page_Source: 'Self Service' }]);
});

test('closing the page clears the record and ends the polling', async () => {
  const { id } = placeOrder(backend);
  await track(id);
  press('back_button_on_order_status_page');
  await waitFor(() => expect(getRootState().app.orderStatus.orderStatusData).toBeNull());
  await tick();
  await tick();
  expect(requestsTo(`/v2/order/${id}/status/refresh`)).toEqual([]);
});

test('a cancellation by the kitchen is told once', async () => {
  const order = placeOrder(backend);
  await track(order.id);
  order.stoppedAs = 'CANCELED';
  await tick();
  await screen.findByText('Unfortunately, we had to cancel your order');
  press('close_button');
  await run(orderStatusActions.onRefresh());
  expect(pages()).toEqual(['HomePage', 'OrderStatus']);
  expect(title()).toHaveTextContent('Order canceled');
});

test('who returns to the app sees what a person has changed about the order', async () => {
  const order = placeOrder(backend);
  await track(order.id);
  Object.assign(order, { diningOption: 'PICKUP', address: null });
  returnAfter(10);
  await screen.findByText('Pickup at Port Alder Harborside');
});

test('an order that the polls have seen leave the kitchen doesn’t return to it', async () => {
  const { id } = placeOrder(backend);
  await track(id);
  const respond = backend.faults.holdResponse(STATUS);
  dispatch(orderStatusActions.getOrderInfo({ orderId: id }));
  await waitFor(() => expect(backend.faults.isPlanned(STATUS)).toBe(false));
  backend.clock.advance(150_000);
  await tick();
  await tick();
  expect(title()).toHaveTextContent('On the way');
  respond();
  await settle();
  expect(title()).toHaveTextContent('On the way');
});

test('the status DELIVERED leads home', async () => {
  await track(placeOrder(backend).id);
  backend.faults.add(POLL, { status: 200, body: { current_status: 'DELIVERED' } });
  await tick();
  await waitFor(() => expect(pages()).toEqual(['HomePage']));
  expect(PageSources.homePageViewedPageSource).toBe('Post Purchase Tracking');
});

test('the receipt sheet leads to the edit sheet, which hands the order to support', async () => {
  const { id, number } = placeOrder(backend);
  const heard = hearActions('support/setActiveOrderData');
  await track(id);
  press('view_order_on_order_status_page');
  press(await screen.findByText('Edit order'));
  press(await screen.findByText('Switch to pickup'));
  await waitFor(() => expect(pages().at(-1)).toBe('ChangeOrderDiningOption'));
  expect(heard).toMatchObject([
    [expect.anything(), { order_id: id, order_number: number, hdr_info: { id: 'harborside' } }],
  ]);
  expect(eventsNamed('Self_Service_Started')).toMatchObject([{ Self_Service_Type: 'Edit Order' }]);
  expect(eventsNamed('Self_Service_Progressed')).toMatchObject([
    { Self_Service_Screen_Names: 'Post Purchase Page', Self_Service_Sub_Issues: 'Switch To Pickup' },
  ]);
});

test.each([
  [false, 'Support', { source: 'Post Purchase Page', clickSource: 'Support Icon' }],
  [true, 'HelpWithAnOrderSendSMS', { type: 'HELP_WITH_ACTIVE_ORDER' }],
])('help for an order (remade: %s) opens %s', async (isRemake, name, params) => {
  const { id, number } = placeOrder(backend, { isRemake });
  await track(id);
  press('help_button_on_order_status_page');
  await waitFor(() =>
    expect(Navigation.currentRoute).toMatchObject({
      name,
      params: { ...params, orderId: id, orderNumber: number },
    }),
  );
});
