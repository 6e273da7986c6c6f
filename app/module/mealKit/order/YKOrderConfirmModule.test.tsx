/*
 * Runs the meal-kit order page and its dish survey against a fake backend, from a delivered order
 * that is open before each test. Most tests plan a fault or a held response, start an action and
 * then check the screen, the store or the bodies sent. Several are about order in time: which of
 * two overlapping loads may change the page. The rest cover parcels, the first-order question, the
 * delivery rating and the survey.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { findOrder } from '@backend/world/mealKit/orders';
import { bodiesOf, eventsNamed, pages, press, requestsTo, run, settle, setUpApp } from '@test/app';
import { rejection } from '@test/checkout';
import { openMealKits, weekId } from '@test/mealKits';
import { YKOrderConfirmActions, YKOrderSurveyActions } from '../common/actions';

const backend = setUpApp();

/**
 * Set anew before each test, because the id contains a week id that comes from the backend of that
 * test.
 */
let orderId = '';

beforeEach(async () => {
  await openMealKits('maya');
  // Offset -1 picks the week whose order is already delivered, as the text awaited below confirms.
  orderId = `order-plan-maya-${weekId(backend, -1)}`;
  act(() => Navigation.switch('YKOrderConfirm', { orderId }));
  await screen.findByText('Your order has been delivered');
  // Lets the opening requests finish, so that faults planned in a test meet its own reloads and
  // not these.
  await settle();
});

test('an order that is shown stays when a reload is rejected', async () => {
  backend.faults.add(`/yarrowby/order/${orderId}`, rejection('NOT_FOUND'), 1);
  await run(YKOrderConfirmActions.onRefresh());
  expect(pages().at(-1)).toBe('YKOrderConfirm');
});

test('an order that came shows, also when it was asked for again and that failed', async () => {
  const path = `/yarrowby/order/${orderId}`;
  // The shown order with a new number, so the test can tell this response from what the store
  // already holds.
  const body = { ...getRootState().app.ykOrderConfirm.orderData, order_number: 'new' };
  const respond = backend.faults.hold(path, { status: 200, body });
  // Dispatched without waiting, since its response is held; awaiting it here would never end.
  act(() => void dispatch(YKOrderConfirmActions.onRefresh()));
  // Waits until the first reload has used up the held plan. Only then is the 500 added, so that it
  // falls to the second reload.
  await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
  backend.faults.add(path, { status: 500 }, 1);
  await run(YKOrderConfirmActions.onRefresh());
  // The good response is released after the later reload has failed; it must still be accepted.
  respond();
  await settle();
  expect(getRootState().app.ykOrderConfirm.orderData?.order_number).toBe('new');
});

test('an order without its dishes and amounts still shows where it is', async () => {
  // Both fields are null here, so the page has to render the status without relying on either.
  const body = { ...getRootState().app.ykOrderConfirm.orderData, items: null, price_summary: null };
  backend.faults.add(`/yarrowby/order/${orderId}`, { status: 200, body }, 1);
  await run(YKOrderConfirmActions.onRefresh());
  await screen.findByText('Your order has been delivered');
  expect(screen.queryByText('Pesto Rigatoni')).toBeNull();
});

test('a survey without questions says so and opens nothing', async () => {
  // The dish is listed but its questions are null, which must end in a message rather than an
  // empty survey.
  const order_item_ratings = [{ item_id: 'dal', order_item_rating_questions: null }];
  const path = `/yarrowby/order-rating/${orderId}/order-item-rating-question/list`;
  backend.faults.add(path, { status: 200, body: { order_item_ratings } }, 1);
  await run(YKOrderSurveyActions.getYKOrderSurveyItems({ orderId, pageSource: 'Home' }));
  await screen.findByText('Unknown error, please try again later');
  expect(pages().at(-1)).toBe('YKOrderConfirm');
});

test('a survey that was left for support begins anew for the dish whose star is tapped', async () => {
  act(Navigation.goBack);
  await run(YKOrderSurveyActions.getYKOrderSurveyItems({ orderId, pageSource: 'Home' }));
  // Moves past the first dish before leaving, so there is progress that a survey begun anew has to
  // forget.
  press(await screen.findByText('Next'));
  press('Support');
  await waitFor(() => expect(pages().at(-1)).toBe('Support'));
  act(() => Navigation.switch('YKOrderConfirm', { orderId }));
  // Several dishes carry the same label, so the last match is tapped.
  press((await screen.findAllByLabelText('2 stars')).at(-1)!);
  press(await screen.findByText('Submit'));
  await screen.findByText('It helps us improve your experience.');
  // The first result holds the two stars just tapped. The empty objects match any answer; they
  // merely fix the number of results at three.
  expect(bodiesOf(`/yarrowby/order-rating/${orderId}/order-item-rating`).at(-1)).toMatchObject({
    item_rating_results: [{ value: '2' }, {}, {}],
  });
});

test('the page moves on to another order, and a late reload of the first is dropped', async () => {
  const path = `/yarrowby/order/${orderId}`;
  const respond = backend.faults.hold(path);
  dispatch(YKOrderConfirmActions.onRefresh());
  // Two requests: the one that opened the page and the reload now held. Waiting for it makes sure
  // the reload belongs to the first order.
  await waitFor(() => expect(requestsTo(path)).toHaveLength(2));
  const other = findOrder(backend, `order-plan-maya-${weekId(backend, 0)}`);
  // Cancels the second order in the backend before the page asks for it.
  other.box.trouble = 'canceled';
  act(() =>
    Navigation.switchWithoutWaiting('YKOrderConfirm', { orderId: other.id, checkShowCanceledModal: true }),
  );
  await screen.findByText('Unfortunately, we had to cancel your order');
  respond();
  await settle();
  // Closes the cancellation notice. The page beneath must show the second order as canceled; the
  // late reload of the first would have shown a delivered one.
  act(Navigation.goBack);
  await screen.findByText('Your order has been canceled');
});

test('an order that was canceled stays so when an older response arrives last', async () => {
  const path = `/yarrowby/order/${orderId}`;
  // Holds the response, not the request, so it carries the order as it was before the
  // cancellation.
  const respond = backend.faults.holdResponse(path);
  dispatch(YKOrderConfirmActions.onRefresh());
  // The request must have reached the backend before the order is changed, or the held response
  // would already say canceled.
  await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
  findOrder(backend, orderId).box.trouble = 'canceled';
  // A newer reload brings the cancellation and completes first; the older answer released after it
  // must not undo that.
  await run(YKOrderConfirmActions.onRefresh());
  respond();
  await settle();
  await screen.findByText('Your order has been canceled');
});

test('tracking offers each parcel, and says so when there is none', async () => {
  // An empty list and a response without the field have to lead to the same message.
  for (const body of [{ tracking_list: [] }, {}]) {
    backend.faults.add(`/yarrowby/order/${orderId}/tracking-list`, { status: 200, body }, 1);
    await run(YKOrderConfirmActions.getListTracking());
    await screen.findByText('Please check back again later.');
    act(Navigation.goBack);
  }

  // The planned faults are used up by now, so this call gets the backend's own parcels.
  await run(YKOrderConfirmActions.getListTracking());
  // Chooses a parcel by the end of its tracking id and expects the page opened for it to get the
  // carrier's link as its url.
  press(await screen.findByText(/^Tracking ID: .*02$/));
  await waitFor(() =>
    expect(Navigation.currentRoute?.params).toEqual({ url: expect.stringContaining('cold-courier') }),
  );
});

test('the answer to how the customer heard of us is sent with the order', async () => {
  const body = { can_answer_first_place_order_question: true };
  backend.faults.add('/order/general/can-answer-first-order-question', { status: 200, body }, 1);
  await run(YKOrderConfirmActions.checkCanAnswerFirstPlaceOrderQuestion());
  // Typed with spaces at both ends; the body expected below has "Radio" without them.
  fireEvent.changeText(await screen.findByPlaceholderText('Tell us where'), ' Radio ');
  press(/^submit$/i);
  await waitFor(() => expect(pages().at(-1)).toBe('YKOrderConfirm'));
  // Compares the whole list of bodies, so a second submission would fail the test as well.
  expect(bodiesOf('/v2/order/question-after-first-place')).toEqual([
    { order_id: orderId, options: [{ choose: 'Other', submitText: 'Radio' }] },
  ]);
});

test('a thumb down offers support and takes the button away', async () => {
  press('Rate delivery');
  press(await screen.findByLabelText('Thumbs down'));
  await screen.findByText('Get support');
  // The thumb is sent as the string "false", not as a boolean.
  expect(bodiesOf(`/yarrowby/order-rating/${orderId}`)).toMatchObject([{ value: 'false' }]);
  // Hidden elements are included on purpose: a button that is just covered by the support sheet
  // would otherwise pass as gone.
  await waitFor(() =>
    expect(screen.queryByText('Rate delivery', { includeHiddenElements: true })).toBeNull(),
  );
});

test('a skipped dish is saved without answers or an event, and the last dish decides the thanks', async () => {
  await run(YKOrderSurveyActions.getYKOrderSurveyItems({ orderId, pageSource: 'Home' }));
  // Goes on without touching a star, so the first dish is sent with the five stars expected below.
  press(await screen.findByText('Next'));
  await settle();
  press(await screen.findByText('Skip'));
  await screen.findByText('Submit');
  await settle();
  // Picks the last match, because the label can occur more than once on the screen.
  press(screen.getAllByLabelText('3 stars').at(-1)!);
  press('Submit');
  await screen.findByText('It helps us improve your experience.');

  // Taken from the store, so that the bodies can be checked against the dishes in the order they
  // are shown.
  const dishes = getRootState().app.ykOrderConfirm.orderData?.items.map(({ id }) => id) ?? [];
  // One body for each dish, in order. A rated dish sends three results with the stars first and
  // null for the unanswered ones; a skipped dish sends null in place of the list.
  expect(bodiesOf(`/yarrowby/order-rating/${orderId}/order-item-rating`)).toMatchObject([
    { item_id: dishes[0], item_rating_results: [{ value: '5' }, { value: null }, { value: null }] },
    { item_id: dishes[1], item_rating_results: null },
    { item_id: dishes[2], item_rating_results: [{ value: '3' }, { value: null }, { value: null }] },
  ]);
  // Two events for three dishes, as the skipped one reports none. The stars go out here with one
  // decimal, "5.0", while the request has "5".
  expect(eventsNamed('User_Review_Item_Feedback_Submitted')).toMatchObject([
    { Rating: '5.0', Click_Source: 'Rating Banner' },
    { Rating: '3.0' },
  ]);
});
