/*
 * Tests the support landing and the pages reached from it, with the app running against a
 * simulated backend. A test usually signs in, opens the page, presses what a customer would press,
 * and then checks the screen, the store, the requests, the events or the opened links. Planned
 * faults make a path fail, answer late or answer with a given body, which is how the tests bring
 * about races and gaps in the data. A fault has to be planned before the request that is meant to
 * meet it.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { copiedText } from '@/platform/native/clipboard.web';
import { openedLinks } from '@/platform/native/linkOpener.web';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { TolvikSelfServiceWebService } from '@/service/api/TolvikSelfServiceWebService';
import { Navigation } from '@/service/Navigation';
import { escalationsOf } from '@backend/world/support/cases';
import {
  beGuest,
  bodiesOf,
  eventsNamed,
  openPage,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
  tapAgain,
} from '@test/app';
import { placeOrder } from '@test/orders';
import { supportActions } from '../index';
import type { SupportParams } from '../type';
import { shownOrders, tilesOf } from './shownOrders';

const backend = setUpApp();

const ESCALATION = '/self-service/escalation';

const state = () => getRootState().app.support;

/**
 * Reads the message and the case id back from the link opened last. The intent parameter is base64
 * of a JSON object, whose cid ties the conversation to a registered case.
 */
function lastConversation() {
  const link = openedLinks.at(-1) ?? '';
  const [, body = '', intent = ''] = /body=(.*)&biz-intent-id=(.*)/.exec(link) ?? [];
  return { message: decodeURIComponent(body), cid: (JSON.parse(atob(intent)) as { cid: string }).cid };
}

/**
 * Waits for the page's event, not just for the page: the event lists the ids of orders, so the
 * tests go on from a landing whose loading has been dealt with.
 */
async function openLanding(params?: SupportParams): Promise<void> {
  await signInAs('maya');
  openPage('Support', params);
  await waitFor(() => expect(eventsNamed('Support_Page_Viewed')).toHaveLength(1));
}

test('the order that was asked about is shown first or alone, and an unknown one shows none', async () => {
  const [first, second] = [placeOrder(backend), placeOrder(backend)];
  await openLanding({ source: 'Post Purchase Page' });
  // Puts another order id into the loaded state, so that a single landing serves for all the
  // cases. The completed order, if there is one, comes after the active ones.
  const shownFor = (orderId?: string) => {
    const { active, completed } = shownOrders({ ...state(), routeParams: { orderId } });
    return [...active, ...(completed ? [completed] : [])].map(({ order_id }) => order_id);
  };
  // The id of the meal kit is matched in part, as only this piece of it is fixed.
  const mealKit = expect.stringContaining('order-plan-maya');
  expect(shownFor(first.id)).toEqual([first.id, second.id, mealKit]);
  expect(shownFor(second.id)).toEqual([second.id, first.id, mealKit]);
  expect(shownFor('order-maya-wallet')).toEqual(['order-maya-wallet']);
  expect(shownFor('gone')).toEqual([]);
  // The meal kit is shown as a third order, but the count of active orders is 2.
  expect(eventsNamed('Support_Page_Viewed')).toMatchObject([
    {
      Page_Source: 'Post Purchase Page',
      Active_Tolvik_Order: '2',
      Self_Service_Eligible_Order_IDs: expect.stringContaining(`${shownFor().join()},order-maya-recent,`),
    },
  ]);
});

// At most four tiles fit. Four images fill them, while five leave room for three and a "+2". A
// line without an image, be it null or empty, gets no tile and is counted in the "+" instead:
// three images and one null give 3 and +1.
test.each([
  [['a', 'b', 'c', 'd', 'e'], 3, 2],
  [['a', 'b', 'c', 'd'], 4, 0],
  [['a', 'b', 'c', null], 3, 1],
  [['', null, null], 0, 3],
])('the lines %j give %i images and +%i', (urls, count, more) => {
  const tiles = tilesOf(urls.map((thumbnail_image_url) => ({ thumbnail_image_url })));
  expect([tiles.images.length, tiles.more]).toEqual([count, more]);
});

// Takes the orders that have been loaded, strips the images and lets the backend answer the next
// request with them. With no image to show, the names of the dishes have to appear, joined by
// commas.
test.each([null, undefined])('dishes without an image (%s) are named', async (thumbnail_image_url) => {
  await openLanding({ orderId: 'order-maya-recent' });
  const self_service_orders = state().completedOrderList?.self_service_orders?.map((order) => ({
    ...order,
    order_items: order.order_items?.map((item) => ({ ...item, thumbnail_image_url })),
  }));
  backend.faults.add('/self-service/list', { status: 200, body: { self_service_orders } }, 1);
  await run(supportActions.getCompletedOrderIssueList(true));
  screen.getByText('Charcoal Chicken Shawarma, Crisp Falafel Plate');
});

// The response is held until the landing has been closed. The event still comes, and waiting for
// it shows that the late response has been handled before the state is compared with its initial
// values.
test('orders that arrive after the landing has closed are not kept', async () => {
  placeOrder(backend);
  await signInAs('maya');
  const respond = backend.faults.hold('/self-service/list-active');
  openPage('Support');
  await waitFor(() => expect(requestsTo('/self-service/list-active')).toHaveLength(1));
  act(() => Navigation.resetRoute('Terms'));
  respond();
  await waitFor(() => expect(eventsNamed('Support_Page_Viewed')).toHaveLength(1));
  expect(state()).toMatchObject({ activeOrderList: [], completedOrderList: null });
});

// The first visit's list is still under way when the second visit fails to load its active orders.
// When the old response arrives at last, it must not clear the failure that belongs to the second
// visit.
test('a list that an earlier visit asked for doesn’t take "Try again" from the next', async () => {
  const LIST = '/self-service/list';
  await signInAs('maya');
  const respond = backend.faults.hold(LIST);
  openPage('Support');
  // Once the hold is no longer planned, the first visit's request has taken it. Leaving earlier
  // could let the second visit's request run into it.
  await waitFor(() => expect(backend.faults.isPlanned(LIST)).toBe(false));
  act(() => Navigation.resetRoute('Terms'));
  backend.faults.add('/self-service/list-active', 'refused', 1);
  act(() => Navigation.switch('Support'));
  await screen.findByText('Try again');
  respond();
  await settle();
  screen.getByText('Try again');
});

// Two requests for the same list overtake each other. The first gets its response before the order
// is completed but receives it last; the newer list, which has the order, must win.
test('an order that has just been completed stays listed when an earlier list responds last', async () => {
  const LIST = '/self-service/list';
  const order = placeOrder(backend);
  await openLanding();
  const respond = backend.faults.holdResponse(LIST);
  dispatch(supportActions.getCompletedOrderIssueList());
  await waitFor(() => expect(backend.faults.isPlanned(LIST)).toBe(false));
  // An hour passes for the backend, enough for the order to move to the completed ones before the
  // second request.
  backend.clock.advance(3_600_000);
  await run(supportActions.getCompletedOrderIssueList());
  respond();
  await settle();
  const ids = state().completedOrderList?.self_service_orders?.map(({ order_id }) => order_id);
  expect(ids).toContain(order.id);
});

// Here the earlier request is the one that succeeds. The failure of the later one shows at first,
// but the list that arrives afterwards is still taken and clears the failure. Both lists are put
// through the same steps.
test.each([
  ['/self-service/list-active', () => state().activeOrderList.length > 0],
  ['/self-service/list', () => !!state().completedOrderList],
])('%s counts, although it was asked for again and that failed', async (path, isListed) => {
  await signInAs('maya');
  const respond = backend.faults.hold(path);
  // Not awaited yet, since it can't finish before respond() is called; awaiting it here would
  // block the test.
  const load = run(supportActions.getActiveOrder());
  await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
  backend.faults.add(path, 'refused', 1);
  await run(supportActions.getActiveOrder());
  expect([isListed(), state().haveOrdersFailed]).toEqual([false, true]);
  respond();
  await load;
  expect([isListed(), state().haveOrdersFailed]).toEqual([true, false]);
});

// The page with the list of orders closes while the report is already open above it. Its cleanup
// must not take away the order the report is about, so the dish has to be on the screen before and
// after.
test('a report keeps its order when the list of past orders closes only after it has opened', async () => {
  await openLanding({ orderId: 'order-maya-recent' });
  press(await screen.findByText('Help with past order'));
  await screen.findByText('Select an order');
  const [items] = screen.getAllByText('Missing or incorrect item(s)');
  if (items) press(items);
  await screen.findByText('Charcoal Chicken Shawarma');
  // So does a list that still slides out while the landing beneath is pressed.
  act(() => Navigation.close(({ name }) => name === 'HelpWithAnotherOrder'));
  // Hidden elements are included because the list lies beneath the report: without them the query
  // would find nothing even while the list is still mounted.
  await waitFor(() =>
    expect(screen.queryByTestId('SELECT_ORDER_PAGE', { includeHiddenElements: true })).toBeNull(),
  );
  screen.getByText('Charcoal Chicken Shawarma');
});

// The refusal is planned for one request, so the first load fails and the one after the press
// succeeds. The button has to go once the orders are there.
test('orders that don’t load can be asked for again', async () => {
  backend.faults.add('/self-service/list-active', 'refused', 1);
  await openLanding();
  press(await screen.findByTestId('try_again_button'));
  await screen.findByText('Edit order');
  expect(screen.queryByTestId('try_again_button')).toBeNull();
});

// The fault is planned only after the landing has loaded, so that the status page's request meets
// it.
test('a status that doesn’t load can be asked for again', async () => {
  const { id } = placeOrder(backend);
  await openLanding({ orderId: id });
  backend.faults.add('/v4/order/:orderId/status', 'refused', 1);
  const [topic] = await screen.findAllByText('Order status');
  if (topic) press(topic);
  press(await screen.findByTestId('try_again_button'));
  await screen.findByText('Track progress');
  expect(screen.queryByTestId('try_again_button')).toBeNull();
});

// The slow order is asked for first and answers last. Its response must not replace that of the
// quick order, which was the later request.
test('the status page shows the order that was asked for last', async () => {
  const [slow, quick] = [placeOrder(backend), placeOrder(backend)];
  await signInAs('maya');
  // The path has the id in it, so only the slow order's request is delayed.
  backend.faults.add(`/v4/order/${slow.id}/status`, { slow: 200 });
  await Promise.all([slow, quick].map(({ id }) => run(supportActions.getOrderStatus(id))));
  expect(state().orderStatus?.order_id).toBe(quick.id);
});

// The columns are the order, the topic to press, the expected entrance and type of the case, a
// part of the message, and the number of contact events for each press. Entrance and type are the
// same for the first topic but differ for the second.
test.each([
  [
    'order-maya-wallet',
    'Order not received',
    'ORDER_NOT_RECEIVED',
    'ORDER_NOT_RECEIVED',
    'multiple restaurant',
    1,
  ],
  [
    'order-maya-local',
    'Missing or incorrect item(s)',
    'MISSING_OR_INCORRECT_ITEMS',
    'MISSING_INCORRECT_ITEM',
    'Kumo',
    0,
  ],
])(
  '%s: each press after "%s" registers the case and opens a conversation about it',
  async (orderId, topic, entrance, type, name, contacts) => {
    await openLanding({ orderId });
    press(await screen.findByText(topic));
    press(await screen.findByText('Text with us'));
    // Two presses stand for two separate contacts: both have to send a request and open a link,
    // even though the customer goes back right after the second.
    tapAgain('Text with us');
    act(Navigation.goBack);
    await waitFor(() => expect(openedLinks).toHaveLength(2));
    await settle();
    const request = {
      order_id: orderId,
      order_number: expect.stringMatching(/^\d+$/),
      self_service_type: type,
      self_service_sub_type: null,
      self_service_items: null,
      self_service_failure_reason: null,
      escalation_channel: 'ABC',
      business_entrance: entrance,
    };
    expect(bodiesOf(ESCALATION)).toEqual([request, request]);
    const { message, cid } = lastConversation();
    expect(message).toContain(`I need more help with one of my previous ${name}`);
    // The conversation has to carry the id of a case that the backend really has, or support
    // couldn't match the two.
    expect(escalationsOf(backend).map(({ id }) => id)).toContain(cid);
    // With two presses, 1 contact per press means two events and 0 means none.
    expect(eventsNamed('Support_Contacted')).toHaveLength(2 * contacts);
  },
);

// Registering the case and counting active orders are both extras: if they fail, the customer sees
// a message but still gets the conversation, with an empty case id.
test('the conversation opens, and is reported, when neither the case nor the count gets through', async () => {
  await openLanding({ orderId: 'order-maya-wallet', orderNumber: '1' });
  act(() =>
    Navigation.switch('HelpWithAnOrderSendSMS', {
      type: 'HELP_WITH_PREVIOUS_ORDER',
      orderId: 'order-maya-remake',
    }),
  );
  backend.faults.add(ESCALATION, { status: 500 });
  backend.faults.add('/order/active-count', { status: 500 });
  press(await screen.findByText('Text with us'));
  await screen.findByText('Server is busy, please try again later');
  await settle();
  // The order number is null although the landing was opened with one: that number belongs to the
  // wallet order, and this page was opened for the remake.
  expect(lastConversation()).toEqual({ message: 'I need more help with one of my previous orders', cid: '' });
  expect(bodiesOf(ESCALATION)).toMatchObject([{ order_id: 'order-maya-remake', order_number: null }]);
  expect(eventsNamed('Support_Contacted')).toMatchObject([{ Click_Source: 'Help With Previous Orders' }]);
});

// With no order placed by the test, the topic pressed here is that of the meal kit. Its edit page
// leads to a conversation, and the case has to name the meal kit's order.
test('a meal kit is edited by the support team only', async () => {
  await openLanding();
  press(await screen.findByText('Edit order'));
  await screen.findByText(/Your order is in progress/);
  press('Text with us');
  await settle();
  expect(bodiesOf(ESCALATION)).toMatchObject([
    {
      order_id: expect.stringContaining('order-plan-maya'),
      business_entrance: 'EDIT_ORDER',
      self_service_sub_type: null,
    },
  ]);
  expect(lastConversation().message).toBe('I’d like to modify items in my Yarrowby order');
  expect(eventsNamed('Support_Contacted')).toMatchObject([
    { Click_Source: 'Edit Order', Page_Source: 'Self Service' },
  ]);
});

test('an order that comes without restaurants, dishes and date can be helped with all the same', async () => {
  const { id } = placeOrder(backend);
  const missing = { restaurants: null, order_items: undefined, order_date: null };
  await signInAs('maya');
  // Real responses are fetched first and then stripped of the three fields, so that everything
  // else in them stays as the backend sends it.
  const [{ orders }, past, status] = await Promise.all([
    TolvikSelfServiceWebService.listActive(),
    TolvikSelfServiceWebService.list(),
    TolvikOrderWebService.statusV4(id),
  ]);
  const respondWith = (path: string, body: object) => backend.faults.add(path, { status: 200, body });
  respondWith('/self-service/list-active', { orders: [{ ...orders![0], ...missing }] });
  respondWith('/v4/order/:orderId/status', { ...status, ...missing });
  openPage('Support');
  // Each topic has to open its page and leave the landing usable for the next one, so the loop
  // goes back after every visit.
  for (const [topic, shown] of [
    ['Order status', 'Track progress'],
    ['Edit order', 'Modify order items'],
    ['Cancel order', /You can cancel your order/],
  ] as const) {
    press(await screen.findByText(topic));
    await screen.findByText(shown);
    act(Navigation.goBack);
  }

  // The past orders lose the same fields before their list is opened; the report has to open even
  // for an order without dishes.
  const pastOrders = past.self_service_orders!.map((order) => ({ ...order, ...missing }));
  respondWith('/self-service/list', { ...past, self_service_orders: pastOrders });
  press(await screen.findByText('Help with past order'));
  const [items] = await screen.findAllByText('Missing or incorrect item(s)');
  if (items) press(items);
  await screen.findByText('Select the missing or incorrect items');
});

// One of the two article ids is unknown to the backend; it is left out and the other is still
// listed.
test('a guest gets the contacts and the articles that could be loaded', async () => {
  await beGuest();
  backend.faults.add('/support/articles', {
    status: 200,
    body: { article_ids: ['gone', 'support-credits'] },
  });
  openPage('Support');
  await screen.findByText('How do credits work?');
  press('Email');
  press('Phone');
  press(await screen.findByText('COPY NUMBER'));
  await settle();
  // "Email" opens a link, while "Phone" leads to a number that is copied, so there is one link and
  // one contact event.
  expect([openedLinks, copiedText()]).toEqual([['mailto:support@tolvik.example'], '(555) 010-0100']);
  expect(eventsNamed('Support_Contacted')).toMatchObject([
    { Support_Channel: 'Email', Page_Source: 'Account Page' },
  ]);
  // A guest has no orders to show, so the list isn't even requested.
  expect(requestsTo('/self-service/list-active')).toEqual([]);
});

// Both pages show the same hint. Closing support must not clear it for the contact page, which is
// still open beneath.
test('the contacts keep their hint when support was opened over them', async () => {
  await beGuest();
  openPage('ContactFAQPage', { type: 'contact' });
  await screen.findByText(/every day from 9am/);
  act(() => Navigation.switch('Support'));
  await screen.findByTestId('SUPPORT_PAGE');
  await settle();
  act(Navigation.goBack);
  await waitFor(() => expect(screen.queryByTestId('SUPPORT_PAGE')).toBeNull());
  await settle();
  expect(screen.getByText(/every day from 9am/)).toBeOnTheScreen();
});

// The hint is loaded once and the state is then reset, so what appears while the backend refuses
// must have outlasted the reset. The articles have no such fallback, and their heading disappears.
test('without a connection the last hint stays, and the list of articles is left out', async () => {
  await beGuest();
  await run(supportActions.getCustomerSupportHint());
  dispatch(supportActions.reset());
  backend.faults.add('/support/hint', 'refused');
  backend.faults.add('/support/articles', 'refused');
  openPage('Support');
  await screen.findByText(/We’re here every day/);
  await waitFor(() => expect(screen.queryByText('Find your answer')).not.toBeOnTheScreen());
  screen.getByText('See all FAQ’s');
});
