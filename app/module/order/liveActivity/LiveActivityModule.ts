/*
 * Mirrors orders under way as live activities on the phone. Two operations take reports:
 * followOrder gets a full status, while generalOrderCreateLiveActivity gets a banner record and
 * loads the status itself. Both starts meet in startLiveActivity, behind track, which notes the
 * order id in the state before any waiting. The state guards against double starts within a run;
 * the stored entries outlive it and hold what is needed to update, end or bind an activity later.
 * A start checks the state again after waiting, since a cancel or logout may have removed the
 * order.
 */
import { call, messageOf, Module, type Operation, register, SecretPayload } from '@/framework';
import type { TrackingBannerOrderRecord } from '@/module/home/type';
import { appConfig } from '@/platform/appConfig';
import {
  type LiveActivityAttributes,
  type LiveActivityContent,
  OrderLiveActivity,
} from '@/platform/native/OrderLiveActivity';
import { isIos } from '@/platform/os';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { CustomerRetryOnNetworkConnectionError } from '@/service/CustomerRetryOnNetworkConnectionError';
import { ImageCacheUtil } from '@/service/ImageCacheUtil';
import { ScheduleTypeView, TolvikDiningOptionView } from '@/shared/vocabulary';
import { restaurantNamesOf } from '../common/orderText';
import { OrderHistoryUtil } from '../history/OrderHistoryUtil';
import { OrderStatusUtil } from '../status/OrderStatusUtil';
import { type OrderStatusRecord, OrderStatusSource } from '../status/type';
import type { LiveActivityUpdate, StoredLiveActivities, StoredLiveActivityAddresses } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    liveActivity: LiveActivityModule;
  }
}

interface LiveActivityState {
  /** The orders whose activity was started in this run, or is being started. */
  orderIds: readonly string[];
}

/** For how many seconds the activity of a ready pickup order stays visible. */
const READY_DISMISSAL = 300;

const storedActivities = () => storage.getObject<StoredLiveActivities>(StorageKey.ORDER_LIVE_ACTIVITIES, {});

/**
 * Replaces the whole record, so callers pass the other orders' entries along.
 */
const storeActivities = (activities: StoredLiveActivities) =>
  storage.setObject(StorageKey.ORDER_LIVE_ACTIVITIES, activities);

const idOf = (entry: StoredLiveActivities[string]): string => (typeof entry === 'string' ? entry : entry.id);

/**
 * Rounds down: 1,999 ms gives 1.
 */
const epochSeconds = (date: Date): number => Math.floor(date.getTime() / 1000);

const isListed = async (id: string) => (await OrderLiveActivity.listActivities()).includes(id);

/** Null without an estimate. */
function contentOf(update: LiveActivityUpdate): LiveActivityContent | null {
  const { facingEstimatedTimeLower: lower, facingEstimatedTimeUpper: upper } = update;
  // Both bounds are needed; with one alone the callers neither start nor update an activity.
  if (!lower || !upper) return null;
  // The address is cut at its first comma: "1 Pier, Port Alder" becomes "1 Pier".
  return {
    status: update.orderStatus ?? '',
    estimatedTimeLower: epochSeconds(lower),
    estimatedTimeUpper: epochSeconds(upper),
    diningOption: update.diningOption ?? TolvikDiningOptionView.DELIVERY,
    restaurantAddress: update.addressName?.split(',')[0] ?? '',
  };
}

function updateOf(orderId: string, order: OrderStatusRecord): LiveActivityUpdate {
  const addresses = storage.getObject<StoredLiveActivityAddresses>(
    StorageKey.ORDER_LIVE_ACTIVITIES_ADDRESS_INFO,
  );
  // The address stored at checkout wins over the order's pickup place; with neither, contentOf
  // fills in an empty one.
  return {
    orderId,
    orderStatus: order.current_status,
    diningOption: order.dining_option,
    facingEstimatedTimeLower: order.customer_facing_estimated_delivery_time_lower,
    facingEstimatedTimeUpper: order.customer_facing_estimated_delivery_time_upper,
    addressName: addresses?.[orderId]?.addressName ?? order.pickup_place?.address_name,
  };
}

function attributesOf(orderId: string, { restaurants }: OrderStatusRecord): LiveActivityAttributes {
  const logo = restaurants?.[0]?.small_logo_image_url;
  // Ends in "source=", so that each of the two links below only adds where the tap came from. The
  // id is encoded because it stands in a query string.
  const link = `${appConfig.urlScheme}order_status?order_id=${encodeURIComponent(orderId)}&source=`;
  return {
    restaurantName: restaurantNamesOf(restaurants),
    logoPath: logo ? ImageCacheUtil.getImagePath(logo) : '',
    bannerUrl: link + OrderStatusSource.LIVE_ACTIVITY_BANNER,
    dynamicIslandUrl: link + OrderStatusSource.DYNAMIC_ISLAND,
  };
}

const needsActivity = (order: OrderStatusRecord): boolean =>
  OrderStatusUtil.isUnderWay(order) &&
  !OrderHistoryUtil.checkIsScheduledOrderForTrackingBanner(
    order.schedule_time_slot && ScheduleTypeView.SCHEDULED,
    order.current_status,
  );

/** Keeps one live activity on an iPhone's lock screen for each order under way. No failure reaches the customer. */
class LiveActivityModule extends Module<'liveActivity', LiveActivityState> {
  /** Starts, updates or ends the order's activity, as its status asks. */
  *followOrder(orderId: string, order: OrderStatusRecord): Operation {
    if (!isIos) return;
    // A stored entry is updated even when an earlier run started it. A new activity needs an order
    // that isn't waiting for its schedule and that nobody else is starting.
    if (storedActivities()[orderId]) {
      yield* this.updateLiveActivity(updateOf(orderId, order));
    } else if (needsActivity(order) && !this.isTracked(orderId)) {
      yield* this.track(orderId, this.startLiveActivity(orderId, order));
    }
    // Runs after the update, so a ready order's activity gets its last status before it is ended
    // with 300 seconds to linger. An order that has ended gets 0.
    if (!OrderStatusUtil.isUnderWay(order)) {
      yield* this.cancelActivity(
        orderId,
        OrderStatusUtil.hasEnded(order.current_status) ? 0 : READY_DISMISSAL,
      );
    }
  }

  *generalOrderCreateLiveActivity(order: TrackingBannerOrderRecord): Operation {
    const { order_id: orderId, schedule_type, status } = order;
    const isWaiting = OrderHistoryUtil.checkIsScheduledOrderForTrackingBanner(schedule_type, status);
    if (!isIos || order.apns_push_token_created || isWaiting || this.isTracked(orderId)) return;
    // An entry left by an earlier run or a failed binding has its token sent again, instead of a
    // second start. An entry that is a bare id has no token to send.
    const entry = storedActivities()[orderId];
    if (!entry) {
      yield* this.track(orderId, this.loadAndStart(orderId));
    } else if (typeof entry !== 'string') {
      yield* this.logged('BIND_LIVE_ACTIVITY_TOKEN_FAILED', this.pushToken(orderId, entry.token));
    }
  }

  *updateLiveActivity(update: LiveActivityUpdate): Operation {
    const entry = storedActivities()[update.orderId];
    const content = contentOf(update);
    if (!isIos || !entry || !content) return;
    const id = idOf(entry);
    // An activity that the phone no longer lists is left alone, and that counts as success.
    yield* this.logged(
      'UPDATE_LIVE_ACTIVITY_FAILED',
      call(async () => (await isListed(id)) && OrderLiveActivity.updateActivity(id, content)),
    );
  }

  *removeActivity(id: string, dismissal: number): Operation {
    if (!isIos) return;
    yield* this.logged(
      'REMOVE_LIVE_ACTIVITY_FAILED',
      call(async () => (await isListed(id)) && OrderLiveActivity.endActivity(id, dismissal)),
    );
  }

  *cancelActivity(orderId: string, dismissal = 0): Operation {
    const { [orderId]: entry, ...others } = storedActivities();
    // Runs even without an entry: an activity that is still being started then finds its order
    // untracked, and startLiveActivity removes it.
    this.forget(orderId);
    if (!isIos || !entry) return;
    // The entry goes before the wait, so a second cancel meanwhile finds nothing to end.
    storeActivities(others);
    yield* this.removeActivity(idOf(entry), dismissal);
  }

  /** At a logout: the lock screen would go on showing the former customer's orders. */
  *reset(): Operation {
    // Read before the deletion below, which would lose the ids.
    const activities = Object.values(storedActivities());
    this.setState({ orderIds: [] });
    storage.delete(StorageKey.ORDER_LIVE_ACTIVITIES);
    storage.delete(StorageKey.ORDER_LIVE_ACTIVITIES_ADDRESS_INFO);
    // A failed removal is logged, and the loop goes on to the next activity.
    for (const entry of activities) yield* this.removeActivity(idOf(entry), 0);
  }

  private *loadAndStart(orderId: string): Operation {
    const order = yield* call(() => TolvikOrderWebService.statusV4(orderId));
    // A cancel or logout during the request has untracked the order, and then nothing may start.
    if (this.isTracked(orderId)) yield* this.startLiveActivity(orderId, order);
  }

  private *startLiveActivity(orderId: string, order: OrderStatusRecord): Operation {
    const content = contentOf(updateOf(orderId, order));
    // Forgetting the order lets a later report try again, for instance once there is an estimate.
    if (!content || !needsActivity(order)) return this.forget(orderId);
    const activity = { ...attributesOf(orderId, order), ...content };
    const { id, token } = yield* call(() => OrderLiveActivity.startActivity(activity));
    // The order may have been cancelled while the phone started the activity.
    if (!this.isTracked(orderId)) return yield* this.removeActivity(id, 0);
    // Storage is read again after the wait, so entries added meanwhile stay. Storing comes before
    // the binding: if that fails, track forgets the order, and the kept entry lets the next banner
    // bind the same token.
    storeActivities({ ...storedActivities(), [orderId]: { id, token } });
    yield* this.pushToken(orderId, token);
  }

  @SecretPayload()
  @CustomerRetryOnNetworkConnectionError(2, 3)
  private *pushToken(orderId: string, push_token: string): Operation {
    yield* call(() => TolvikOrderWebService.bindOrderTrackingPushToken(orderId, { push_token }));
  }

  /** Keeps everybody else from starting a second activity for the order, unless this start fails. */
  private *track(orderId: string, start: Operation): Operation {
    // Set before the first wait; otherwise two reports close together would both pass isTracked.
    this.setState({ orderIds: [...this.state.orderIds, orderId] });
    const hasStarted = yield* this.logged('START_LIVE_ACTIVITY_FAILED', start);
    if (!hasStarted) this.forget(orderId);
  }

  /** Returns false when the operation has failed. */
  private *logged(errorCode: string, operation: Operation<unknown>): Operation<boolean> {
    // The operation runs inside this try through yield*, so a failure at any of its steps ends
    // here.
    try {
      yield* operation;
      return true;
    } catch (error) {
      this.logger.warn({ action: errorCode, errorCode, errorMessage: messageOf(error) });
      return false;
    }
  }

  private isTracked(orderId: string): boolean {
    return this.state.orderIds.includes(orderId);
  }

  private forget(orderId: string): void {
    this.setState({ orderIds: this.state.orderIds.filter((id) => id !== orderId) });
  }
}

register(new LiveActivityModule('liveActivity', { orderIds: [] }));
