// A meal-kit order as its own page, the orders list, Home and the support pages show it.
import type { RatingBannerOrderRecord, TrackingBannerOrderRecord } from '@/module/home/type';
import type {
  YKOrderDetailRecord,
  YKOrderPriceSummaryRecord,
  YKTrackingRecord,
} from '@/module/mealKit/order/type';
import type { YKOrderRowRecord } from '@/module/order/history/type';
import type { SelfServiceActiveOrderRecord, SelfServiceOrderRecord } from '@/module/support/type';
import type { BackendRequest } from '../../routing';
import { priceText } from '../formatting';
import { progressOf } from './boxes';
import { choiceOf, linePricesOf } from './checkout';
import { type MealKitOrder, mealKitOrder } from './orders';
import { codesOf, imageOf, smallLogoUrlOf } from './productRecords';
import { BRAND_ID, DISCOUNT } from './products';
import { type BoxAmounts, priceSummaryOf } from './weekPrices';

const NAME = 'Yarrowby';
const NAMES = { name: NAME, nickname: NAME, brand_name: NAME, brand_nickname: NAME, brand_id: BRAND_ID };
/**
 * Rounded up when parcels are counted: three lines make two parcels.
 */
const LINES_PER_PARCEL = 2;

export const scheduleTypeOf = ({ isSubscription }: MealKitOrder) =>
  isSubscription ? 'SUBSCRIPTION' : 'ONE_TIME_PURCHASE';

/**
 * The fields that the detail page, the list row, the banners and the support record have in
 * common. Each of them spreads this first, so a field of the same name further down wins. The
 * const assertion keeps values such as 'DELIVERY' as literal types instead of widening them to
 * string.
 */
const summaryOf = (order: MealKitOrder, { address }: BackendRequest) =>
  ({
    order_id: order.id,
    order_number: order.number,
    order_date: order.placedAt,
    brand_category: 'YARROWBY',
    brand_name: NAME,
    dining_option: 'DELIVERY',
    schedule_type: scheduleTypeOf(order),
    is_multiple_restaurants: false,
    small_logo_image_url: smallLogoUrlOf(address),
  }) as const;

/**
 * A meal-kit order has a single seller, so the list always holds one entry, the brand itself, with
 * its id in place of a restaurant's.
 */
const restaurantsOf = ({ address }: BackendRequest) => [
  {
    restaurant_id: BRAND_ID,
    restaurant_name: NAMES,
    restaurant_name_view: NAMES,
    small_logo_image_url: smallLogoUrlOf(address),
  },
];

/**
 * Reads the address kept in the box when the order was made, not the session's current one, so a
 * customer who moves on to another address doesn't alter old orders. The short name is preferred
 * for address_line, and drop_off repeats drop_off_type under the name these records use.
 */
const addressOf = ({ box: { address } }: MealKitOrder) => ({
  ...address,
  address_line: address.address_short_name ?? address.address_name,
  drop_off: address.drop_off_type,
});

/**
 * Takes the texts from the same summary as the cart, so an order and its checkout format equal
 * amounts alike. Only the field names differ; a new price line has to be added here as well to
 * reach the order page.
 */
function pricesOf(amounts: BoxAmounts): YKOrderPriceSummaryRecord {
  const prices = priceSummaryOf(amounts);
  return {
    subtotal: prices.formatted_subtotal,
    formatted_original_subtotal: prices.formatted_original_subtotal,
    small_order_delivery_fee: prices.formatted_small_order_delivery_fee,
    delivery_fee: prices.formatted_delivery_fee,
    tax: prices.formatted_tax,
    promotion_amount: prices.formatted_promotion_amount,
    credit: prices.formatted_credit,
    gift_card: prices.formatted_gift_card,
    total: prices.formatted_total,
  };
}

/**
 * Covers the order's total alone, as a negative price: a total of 4500 cents is shown as minus 45
 * dollars. The caller leaves it out when the total is zero, so a canceled order that was covered
 * in full lists no refund.
 */
const refundOf = ({ amounts, paymentInfo }: MealKitOrder) => ({
  change_type: 'Refund',
  amount: `-${priceText(amounts.total)}`,
  change_info: `Refunded to ${paymentInfo}`,
});

/**
 * Prices of lines are worked out again from the product and the variant, while the summary uses
 * the amounts stored with the order. The subscription saving is the original subtotal minus the
 * discounted one, and is null for a one-time order. A line without a rating gives null stars and
 * an incomplete rating.
 */
export function orderRecordOf(order: MealKitOrder, request: BackendRequest): YKOrderDetailRecord {
  const { box, amounts, isSubscription } = order;
  const now = request.backend.clock.now();
  // The status is split off because it goes out as current_status; the remaining progress fields
  // are spread unchanged. One reading of the clock serves both the progress and the rating test,
  // so the two can't disagree within a record.
  const { order_status, ...progress } = progressOf(box, now);
  return {
    ...summaryOf(order, request),
    ...progress,
    current_status: order_status,
    brand_id: BRAND_ID,
    formatted_brand_category: NAME,
    show_tracking_order: order_status === 'DELIVERING',
    show_delivery_rating: mealKitOrder.needsRating(order, now),
    items: box.lines.map((line) => ({
      id: line.id,
      product_id: line.product.id,
      cycle_id: box.cycle.id,
      product_name: line.product.name,
      thumbnail_image_url: imageOf(request.address, line.variant).image_url,
      quantity: line.quantity,
      servings: line.servings,
      ...choiceOf(line),
      ...linePricesOf(line, isSubscription),
      rating: line.rating?.stars ?? null,
      is_rating_completed: line.rating?.isComplete ?? false,
    })),
    shipping_address: addressOf(order),
    price_summary: pricesOf(amounts),
    payment: { payment_info: order.paymentInfo },
    change_histories: order_status === 'CANCELED' && amounts.total > 0 ? [refundOf(order)] : [],
    subscription_save_discount: isSubscription ? priceText(amounts.original - amounts.subtotal) : null,
    subscription_save_discount_percentage: isSubscription ? DISCOUNT : null,
  };
}

/** Empty until the box has left. */
export function trackingListOf(
  { box, number }: MealKitOrder,
  { backend, address }: BackendRequest,
): YKTrackingRecord[] {
  // A canceled box counts as not having left, so it has no tracking either.
  const hasLeft = ['DELIVERING', 'COMPLETE'].includes(progressOf(box, backend.clock.now()).order_status);
  const carriers = hasLeft ? ['swift-parcel', 'cold-courier'] : [];
  // Order 70001 with three lines gets two parcels, YB7000101 and YB7000102. The slice stops at the
  // two carriers, so five lines, which would round up to three parcels, still give two.
  return carriers.slice(0, Math.ceil(box.lines.length / LINES_PER_PARCEL)).map((carrier, index) => ({
    id: `YB${number}0${index + 1}`,
    tracking_url: `${address}/site/${carrier}`,
  }));
}

export function mealKitRowOf(order: MealKitOrder, request: BackendRequest): YKOrderRowRecord {
  const { order_status, ...progress } = progressOf(order.box, request.backend.clock.now());
  return {
    ...summaryOf(order, request),
    ...progress,
    id: order.id,
    current_status: order_status,
    restaurants: restaurantsOf(request),
  };
}

/**
 * Builds on the list row, so the banner and the orders list report the same progress; status
 * repeats the row's current_status under the banner's own name.
 */
export function mealKitTrackingBannerOf(
  order: MealKitOrder,
  request: BackendRequest,
): TrackingBannerOrderRecord {
  const row = mealKitRowOf(order, request);
  return {
    ...summaryOf(order, request),
    ...row,
    status: row.current_status,
    tolvik_eta_time: null,
    apns_push_token_created: true,
    is_remake: false,
  };
}

/**
 * One rated dish is enough for has_rated, even while others are still unrated. The item_id is the
 * id of the order line, not of the variant.
 */
export const mealKitRatingBannerOf = (
  order: MealKitOrder,
  request: BackendRequest,
): RatingBannerOrderRecord => ({
  ...summaryOf(order, request),
  restaurants: restaurantsOf(request),
  has_rated: order.box.lines.some(({ rating }) => rating),
  order_items: order.box.lines.map(({ id, variant }) => ({
    item_id: id,
    thumbnail_image_url: imageOf(request.address, variant).image_url,
  })),
});

export const mealKitToRateOf = (order: MealKitOrder, request: BackendRequest) => ({
  ...summaryOf(order, request),
  restaurants: restaurantsOf(request),
});

/**
 * The flags are fixed: a meal kit is never offered for cancellation or for a change of delivery
 * through support, whatever its status. Each dish carries two ids, the line's as order_item_id and
 * the variant's code as menu_item_id.
 */
export const mealKitSupportOrderOf = (
  order: MealKitOrder,
  request: BackendRequest,
): SelfServiceOrderRecord & SelfServiceActiveOrderRecord => ({
  ...summaryOf(order, request),
  restaurants: restaurantsOf(request),
  subtotal: priceText(order.amounts.subtotal),
  address: addressOf(order),
  hdr_info: null,
  self_serviced: false,
  order_cancelable: false,
  has_alcohol_item: false,
  is_marketplace_order: false,
  dining_option_changeable: false,
  delivery_information_changeable: false,
  order_items: order.box.lines.map(({ id, product, variant, quantity }) => ({
    order_item_id: id,
    menu_item_id: codesOf(variant).menu_item_id,
    menu_item_name: product.name,
    thumbnail_image_url: imageOf(request.address, variant).image_url,
    quantity,
    resolved: false,
    option_values: [],
  })),
});
