/*
 * Brings live activities and their stored addresses in line with a list of tracked orders. Both
 * are kept in storage as maps keyed by order id. The caller takes storedOrderIds before its
 * request and hands that snapshot to reconcileLiveActivities with the response. From there, listed
 * orders are updated, finished activities ended, unneeded addresses dropped, and activities
 * requested for the listed orders.
 */
import { dispatch } from '@/framework';
import {
  liveActivityActions,
  type StoredLiveActivities,
  type StoredLiveActivityAddresses,
} from '@/module/order';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { MobileOrderStatusView, TolvikDiningOptionView } from '@/shared/vocabulary';
import type { TrackingBannerOrderRecord } from '../type';

const READY_DISMISSAL = 300;

type Orders = readonly TrackingBannerOrderRecord[];

/** The ids of the orders that have a stored activity, and of those that have a stored address. */
interface StoredOrderIds {
  activities: readonly string[];
  addresses: readonly string[];
}

const storedActivities = () =>
  storage.getObject<StoredLiveActivities>(StorageKey.ORDER_LIVE_ACTIVITIES) ?? {};

const storedAddresses = () =>
  storage.getObject<StoredLiveActivityAddresses>(StorageKey.ORDER_LIVE_ACTIVITIES_ADDRESS_INFO) ?? {};

export const storedOrderIds = (): StoredOrderIds => ({
  activities: Object.keys(storedActivities()),
  addresses: Object.keys(storedAddresses()),
});

export const isReadyForPickup = ({ dining_option, status }: TrackingBannerOrderRecord): boolean =>
  dining_option === TolvikDiningOptionView.PICKUP && status === MobileOrderStatusView.READY_FOR_PICKUP;

/**
 * An order without a dining option is treated as a delivery, and one without a stored address gets
 * an empty address name.
 */
function update(order: TrackingBannerOrderRecord): void {
  dispatch(
    liveActivityActions.updateLiveActivity({
      orderId: order.order_id,
      diningOption: order.dining_option ?? TolvikDiningOptionView.DELIVERY,
      facingEstimatedTimeLower: order.estimated_delivery_time_lower,
      facingEstimatedTimeUpper: order.estimated_delivery_time_upper,
      orderStatus: order.status,
      addressName: storedAddresses()[order.order_id]?.addressName ?? '',
    }),
  );
}

/**
 * Ends the activity of an order that is no longer listed or is ready for pickup. With A and B in
 * the snapshot and only B listed, as ready, both end: A with a dismissal of 0, B with 300.
 */
function endActivities(orderIds: readonly string[], orders: Orders): void {
  // Read afresh and not taken from the snapshot, so that writing the map back keeps activities
  // stored since the request.
  const activities = storedActivities();
  for (const orderId of orderIds) {
    const entry = activities[orderId];
    const order = orders.find(({ order_id }) => order_id === orderId);
    if (entry && (!order || isReadyForPickup(order))) {
      // Entries in the older stored form are the bare activity id.
      const id = typeof entry === 'string' ? entry : entry.id;
      dispatch(liveActivityActions.removeActivity(id, order ? READY_DISMISSAL : 0));
      delete activities[orderId];
    }
  }
  storage.setObject(StorageKey.ORDER_LIVE_ACTIVITIES, activities);
}

function forgetAddresses(orderIds: readonly string[], orders: Orders): void {
  const addresses = storedAddresses();
  for (const orderId of orderIds) {
    // Unlike an activity, an address stays while its order is listed, even when that order is
    // ready for pickup.
    if (!orders.some(({ order_id }) => order_id === orderId)) delete addresses[orderId];
  }
  storage.setObject(StorageKey.ORDER_LIVE_ACTIVITIES_ADDRESS_INFO, addresses);
}

/**
 * Brings the lock screen in step with the active orders. Only what was stored before they were requested is
 * removed: the response knows nothing of an order that has been placed since.
 */
export function reconcileLiveActivities(orders: Orders, storedAtRequest: StoredOrderIds): void {
  // Only updating and creating leave out the orders that checkIsYK matches. The removal steps get
  // the full list, or such an order would count as gone while it is still listed.
  const restaurantOrders = orders.filter(({ brand_category }) => !GlobalUtil.checkIsYK(brand_category));
  restaurantOrders.forEach(update);
  endActivities(storedAtRequest.activities, orders);
  forgetAddresses(storedAtRequest.addresses, orders);
  restaurantOrders.forEach((order) => dispatch(liveActivityActions.generalOrderCreateLiveActivity(order)));
}
