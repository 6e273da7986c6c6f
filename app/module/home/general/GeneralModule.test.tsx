/*
 * Drives the general module against a simulated backend to check rating hop-ups, live activities
 * and the store review prompt. The tests place orders, move the backend's clock, and hold, slow or
 * replace responses to force loads to overlap. They then look at the open pages, the requests
 * sent, the module's state and the ids left in storage. Each test begins with a signed-in
 * customer.
 */
import { act, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { userActions } from '@/module/account';
import { startedActivities } from '@/platform/native/OrderLiveActivity';
import { storeReviewStandIn } from '@/platform/native/StoreReview';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  ratingCheckPasses,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { renderApp } from '@test/openPage';
import { placeOrder } from '@test/orders';
import { generalActions } from '../index';

const backend = setUpApp();

const TRACKING = '/order/general/tracking-banner';
const UNRATED = '/order/general/unrated-order-hop-up';
const MINUTE = 60_000;
const inApp = { source: 'In App' } as const;
const general = () => getRootState().app.general;
/**
 * A key that was never written reads as no ids, the same as one whose entries have all been
 * removed.
 */
const storedIds = (key: StorageKey) => Object.keys(storage.getObject(key) ?? {});
const { ORDER_LIVE_ACTIVITIES: ACTIVITIES, ORDER_LIVE_ACTIVITIES_ADDRESS_INFO: ADDRESSES } = StorageKey;

async function track(): Promise<void> {
  await run(generalActions.getTrackOrders());
  // Live activities are changed through dispatched actions that the load doesn't wait for, so they
  // need time to finish before a check.
  await settle();
}

function deliverOrders(count: number): void {
  for (let order = 0; order < count; order += 1) placeOrder(backend);
  // An hour on the backend's clock is enough for the placed orders to turn up as unrated.
  backend.clock.advance(60 * MINUTE);
}

beforeEach(() => signInAs('maya'));

describe('unrated orders', () => {
  test('get their hop-ups one after the other, and a congratulation is asked for only then', async () => {
    deliverOrders(2);
    renderApp();
    for (const waiting of [1, 0]) {
      await waitFor(() => expect(pages()).toEqual(['HomePage', 'Modal']));
      // An extra check while a hop-up is open. With one order waiting, it stops at the open modal
      // and leaves the list alone. With none waiting, it goes straight on to the challenge data,
      // which is why the next check on requests applies to the first round only.
      await run(generalActions.checkUnReviewList(inApp));
      expect([pages().length, general().unReviewList.length]).toEqual([2, waiting]);
      if (waiting) expect(requestsTo('/challenge/completed-congrats')).toEqual([]);
      act(() => Navigation.goBack());
    }
    await waitFor(() => expect(requestsTo('/challenge/completed-congrats')).not.toEqual([]));
    await settle();
  });

  test('are asked about once, also when the list was loaded twice', async () => {
    const respond = backend.faults.holdResponse(UNRATED);
    deliverOrders(1);
    renderApp();
    // Once the planned hold has been used up, the app's own load is under way, and the load below
    // gets an ordinary response.
    await waitFor(() => expect(backend.faults.isPlanned(UNRATED)).toBe(false));
    await run(generalActions.getUnReviewList(inApp));
    expect(pages()).toEqual(['HomePage', 'Modal']);
    // The older response now arrives last and still lists the order. If it were stored, closing
    // the hop-up would open a second one for the same order.
    respond();
    await settle();
    act(() => Navigation.goBack());
    await waitFor(() => expect(requestsTo('/challenge/completed-congrats')).not.toEqual([]));
    expect(pages()).toEqual(['HomePage']);
  });

  test('wait while the customer is getting help', async () => {
    deliverOrders(1);
    openPage('Support');
    await run(generalActions.getUnReviewList(inApp));
    // The list is stored but its order isn't taken off, so the hop-up can still open at a later
    // check.
    expect([pages(), general().unReviewList.length]).toEqual([['HomePage', 'Support'], 1]);
    await settle();
  });

  test('that arrive after a logout open nothing', async () => {
    renderApp();
    // The app's own check has to be over before an order is due, or it could open the hop-up
    // itself.
    await ratingCheckPasses();
    deliverOrders(1);
    // Slows all responses, so that the logout happens while the unrated orders are still being
    // fetched.
    backend.faults.add('*', { slow: 150 });
    dispatch(generalActions.getUnReviewList(inApp));
    await run(userActions.reset());
    await settle();
    expect(pages()).toEqual(['HomePage']);
  });
});

describe('live activities', () => {
  test('start with a tracked order; that of a ready pickup lingers and keeps its address', async () => {
    const { id } = placeOrder(backend, { isPickup: true });
    // The second address belongs to no order in the response, so the first load should drop it and
    // keep the other.
    storage.setObject(ADDRESSES, { [id]: { addressName: '1 Pier' }, gone: { addressName: '2 Pier' } });
    await track();
    expect(requestsTo(TRACKING)[0]?.query).toMatchObject({ page_source: 'HOMEPAGE' });
    expect(storedIds(ACTIVITIES)).toEqual([id]);

    const ready = { ...general().trackingBanner[0], status: 'READY_FOR_PICKUP' };
    backend.faults.add(TRACKING, { status: 200, body: { tracking_banner_orders: [ready] } });
    await track();
    // The array has to match in length too, so this also shows that the ready order didn't get a
    // second activity.
    expect(startedActivities).toMatchObject([{ dismissal: 300 }]);
    expect([storedIds(ACTIVITIES), storedIds(ADDRESSES)]).toEqual([[], [id]]);
  });

  test('end at once with their order, also in the older stored form', async () => {
    const { id } = placeOrder(backend);
    await track();
    // The older form stores the bare activity id where the newer one stores an object with an id
    // and a token.
    storage.setObject(ACTIVITIES, { [id]: startedActivities[0]?.id });
    backend.clock.advance(60 * MINUTE);
    await track();
    expect(startedActivities).toMatchObject([{ dismissal: 0 }]);
    expect(storedIds(ACTIVITIES)).toEqual([]);
  });

  test('of an order placed since the request survive its response', async () => {
    backend.faults.add(TRACKING, { slow: 100 });
    dispatch(generalActions.getTrackOrders());
    // Written after the load has noted the stored ids, so these entries aren't among those it may
    // remove, although the response doesn't list their order.
    storage.setObject(ACTIVITIES, { fresh: { id: 'a', token: 't' } });
    storage.setObject(ADDRESSES, { fresh: { addressName: '1 Pier' } });
    await settle();
    expect([storedIds(ACTIVITIES), storedIds(ADDRESSES)]).toEqual([['fresh'], ['fresh']]);
  });

  test('and the banner ignore a response that was overtaken', async () => {
    backend.faults.add(TRACKING, { status: 200, body: { tracking_banner_orders: [] }, slow: 300 }, 1);
    dispatch(generalActions.getTrackOrders());
    // Makes sure that the slow, empty response goes to the first request and not to the one made
    // by track.
    await waitFor(() => expect(requestsTo(TRACKING)).toHaveLength(1));
    placeOrder(backend);
    await track();
    // The late, empty response would have cleared both entries if it had been applied.
    expect(general().trackingBanner).toMatchObject([
      { brand_category: 'TOLVIK_HDR' },
      { brand_category: 'YARROWBY' },
    ]);
  });
});

test.each([
  [true, 1],
  [false, 0],
])('the store review is asked for when the backend says %s', async (show_prompt, prompts) => {
  backend.faults.add('/app-store-rating', { status: 200, body: { show_prompt } });
  await run(generalActions.checkAppStoreReview());
  expect(bodiesOf('/app-store-rating')).toEqual([{ page_source: null }]);
  expect(eventsNamed('App_Store_Rating_Prompt_Shown')).toHaveLength(prompts);
  expect(storeReviewStandIn.requests).toBe(prompts);
});
