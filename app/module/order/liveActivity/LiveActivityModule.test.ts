/*
 * Tests the live activities against a simulated backend, through the actions that the app itself
 * dispatches. A case places an order and lets the tracking banner, the order status or both report
 * it. It then looks at the activities started on the phone, the stored entries or the push token
 * that the backend holds for the order.
 */
import { actionsOf, dispatch } from '@/framework';
import { startedActivities } from '@/platform/native/OrderLiveActivity';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikGeneralOrderWebService } from '@/service/api/TolvikGeneralOrderWebService';
import { run, settle, setUpApp, signInAs } from '@test/app';
import { placeOrder } from '@test/orders';
import { liveActivityActions, orderStatusActions } from '../index';

const backend = setUpApp();

/**
 * With {} as the default, a deleted entry and an empty record look the same.
 */
const stored = () => storage.getObject(StorageKey.ORDER_LIVE_ACTIVITIES, {});

async function loadStatus(orderId: string): Promise<void> {
  await run(orderStatusActions.getOrderInfo({ orderId }));
  await settle();
}

/** What the home page does for every order of its tracking banner. */
async function createForBanners(): Promise<void> {
  const request = { time_zone: 'UTC', page_source: 'HOMEPAGE' } as const;
  const { tracking_banner_orders } = await TolvikGeneralOrderWebService.getTrackingBanner(request);
  // The dispatched operations aren't awaited, so they can overlap with a status load that follows.
  tracking_banner_orders?.forEach((order) =>
    dispatch(liveActivityActions.generalOrderCreateLiveActivity(order)),
  );
}

beforeEach(() => signInAs('maya'));

test('an order gets one activity, whoever asks, which follows it and lingers once the food is ready', async () => {
  const order = placeOrder(backend, { isPickup: true });
  storage.setObject(StorageKey.ORDER_LIVE_ACTIVITIES_ADDRESS_INFO, {
    [order.id]: { addressName: '1 Pier, Port Alder' },
  });
  // Banner and status both report the order here; toMatchObject compares array lengths too, so a
  // second activity would fail the test.
  await createForBanners();
  await loadStatus(order.id);
  expect(startedActivities).toMatchObject([
    {
      status: 'PAID',
      restaurantAddress: '1 Pier',
      bannerUrl: `tolvikprod://order_status?order_id=${order.id}&source=LIVE_ACTIVITY_BANNER`,
    },
  ]);
  expect(stored()).toEqual({ [order.id]: { id: startedActivities[0]?.id, token: order.pushToken } });

  backend.clock.advance(130_000);
  await loadStatus(order.id);
  // Makes the order look unbound, so that a banner still naming it would ask for an activity
  // again.
  order.pushToken = null;
  await createForBanners();
  await loadStatus(order.id);
  // The update comes before the end, hence the new status together with a dismissal of 300
  // seconds.
  expect(startedActivities).toMatchObject([{ status: 'READY_FOR_PICKUP', dismissal: 300 }]);
  expect(stored()).toEqual({});
});

test('a scheduled order that still waits gets none', async () => {
  const start_time = new Date(Date.now() + 3_600_000);
  const { id } = placeOrder(backend, {}, { timeSlot: { start_time, end_time: start_time } });
  await createForBanners();
  await loadStatus(id);
  expect(startedActivities).toEqual([]);
});

test("a token that couldn't be bound is bound later, without a second activity", async () => {
  const order = placeOrder(backend);
  // Fails one request only, so the next attempt to bind gets through.
  backend.faults.add('/order/:orderId/bind-push-token', { status: 500, body: {} }, 1);
  await loadStatus(order.id);
  expect(order.pushToken).toBeNull();
  await createForBanners();
  await settle();
  expect(order.pushToken).not.toBeNull();
  expect(startedActivities).toHaveLength(1);
});

test('a logout takes the orders off the lock screen, and their addresses off the phone', async () => {
  const { id } = placeOrder(backend, { isPickup: true });
  storage.setObject(StorageKey.ORDER_LIVE_ACTIVITIES_ADDRESS_INFO, { [id]: { addressName: '1 Pier' } });
  await loadStatus(id);
  await run(actionsOf('login').logout());
  await settle();
  expect(startedActivities).toMatchObject([{ dismissal: 0 }]);
  // The addresses are read without a default, so null shows that the entry itself is gone.
  expect([stored(), storage.getObject(StorageKey.ORDER_LIVE_ACTIVITIES_ADDRESS_INFO)]).toEqual([{}, null]);
});
