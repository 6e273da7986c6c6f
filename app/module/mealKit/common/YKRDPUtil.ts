/*
 * Gathers the date, period, cart and menu helpers of the meal-kit pages into one object, and adds
 * a few small rules of its own. Those rules word the tracking text of an order, pick a cycle's
 * earliest delivery date, check for a subscription and count a product's units in a cart. They
 * hold no state and work from the records passed in.
 */
import type { TrackingBannerOrderRecord } from '@/module/home/type';
import type { UserInfoRecord } from '@/service/api/records/customer';
import type { Maybe } from '@/shared/format/Maybe';
import {
  getCurrentDate,
  getCutoffText,
  getCycleDateRange,
  getCycleTimeText,
  getLocalDeliverDateMonthText,
} from './dates';
import { filterList } from './filter';
import { getCategoriesNavAndLists } from './menuRows';
import {
  buildCartData,
  countUnits,
  getActivePeriodDetail,
  getMinimumOrderAmountDifference,
  getTargetPeriodDetail,
  isPeriodOrderCanUpdate,
  modifyPeriodItems,
} from './periods';
import type { DateOnly, YKCartBannerRecord, YKCycleRecord, YKProductRow } from './type';
import { YKOrderConfirmUtil, YKOrderStatus } from './YKOrderConfirmUtil';

type Row = Pick<YKProductRow, 'productData'>;

function getOrderTrackingText(
  order: Pick<TrackingBannerOrderRecord, 'estimated_delivery_time_lower' | 'status'>,
): string {
  // The day comes from the lower delivery estimate for scheduled and delivered orders alike. When
  // it is empty, the && below returns the empty string instead of "Scheduled for " with nothing
  // after it.
  const day = YKOrderConfirmUtil.getOrderDate(order.estimated_delivery_time_lower);
  switch (YKOrderConfirmUtil.getOrderStatus(order.status)) {
    case YKOrderStatus.Confirmed:
      return day && `Scheduled for ${day}`;
    case YKOrderStatus.OutOfDelivery:
      return 'Out for delivery';
    case YKOrderStatus.Delivered:
      return day && `Delivered on ${day}`;
    default:
      return '';
  }
}

/**
 * Uses || so that an empty earliest date falls back to the cycle's start date just as a missing
 * one does.
 */
const getEarliestDeliveryDate = (cycle: YKCycleRecord): DateOnly =>
  cycle.earliest_delivery_date || cycle.start_date;

const checkUserHasSubscription = (user: Maybe<UserInfoRecord>): boolean => !!user?.has_active_yk_subscription;

/**
 * Several lines may carry the same product id, so all matching lines go to countUnits instead of
 * the first one found.
 */
const getSSProductItemQuantityInCart = (week: {
  items: readonly { product_id: string; quantity: number }[];
  product: Row;
}): number => countUnits(week.items.filter((line) => line.product_id === week.product.productData.id));

/**
 * The banner describes the cart of one cycle, so its lines count for that cycle alone; with
 * another active cycle, or no banner, the result is 0.
 */
const getProductItemQuantityInCart = ({
  cartBanner,
  activeCycleId,
  product,
}: {
  cartBanner: Maybe<YKCartBannerRecord>;
  activeCycleId: Maybe<string>;
  product: Row;
}): number =>
  cartBanner && cartBanner.cycle_id === activeCycleId
    ? getSSProductItemQuantityInCart({ items: cartBanner.cart_summary.cart_items, product })
    : 0;

export const YKRDPUtil = {
  getCurrentDate,
  getCycleTimeText,
  getLocalDeliverDateMonthText,
  getCycleDateRange,
  getCutoffText,
  getOrderTrackingText,
  getEarliestDeliveryDate,
  checkUserHasSubscription,
  isPeriodOrderCanUpdate,
  getTargetPeriodDetail,
  getActivePeriodDetail,
  modifyPeriodItems,
  buildCartData,
  getMinimumOrderAmountDifference,
  getSSProductItemQuantityInCart,
  getProductItemQuantityInCart,
  filterList,
  getCategoriesNavAndLists,
};
