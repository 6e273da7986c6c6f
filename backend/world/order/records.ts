/*
 * Turns stored orders into the records that the app shows in its history, on the status page, in
 * the review form and in the banners. Small builders supply the fields that several records share,
 * and each exported function spreads them and adds its own. Nothing is stored: status and
 * estimates are worked out anew from the order and, where needed, the backend's clock. The callers
 * choose which orders belong in which record, as the builders don't check it.
 */
import type { RatingBannerOrderRecord, TrackingBannerOrderRecord } from '@/module/home/type';
import type { OrderPickupPlaceRecord, OrderRestaurantRecord } from '@/module/order/common/type';
import type { ActiveOrderRecord, OrderRowRecord, PastOrderRecord } from '@/module/order/history/type';
import type { ReviewDataRecord } from '@/module/order/rate/type';
import type { OrderStatusRecord } from '@/module/order/status/type';
import { recipeUrl } from '../../images/imageUrl';
import type { BackendRequest } from '../../routing';
import { findPlace } from '../address/places';
import { restaurantsIn } from '../cart/lines';
import { priceText } from '../formatting';
import { brandCategoryOf, logoOf, nameViewOf } from '../restaurant/cards';
import { locationOf } from '../restaurant/listings';
import { isLocal } from '../restaurant/restaurant';
import type { Order } from './order';
import { estimateOf, fulfillmentOf, statusOf } from './progress';
import { overallQuestion, overallRatingOf, TEMPLATE_ID } from './ratings';

export const scheduleTypeOf = ({ timeSlot }: Order) => (timeSlot ? 'SCHEDULED' : 'ON_DEMAND');

export const canReorder = ({ isRemake }: Order): boolean => !isRemake;

/**
 * The first line stands for the whole order, even when its lines come from several restaurants.
 * This relies on an order having at least one line.
 */
const categoryOf = ({ lines }: Order) => brandCategoryOf(lines[0].restaurant).brand_category;

const restaurantRecordsOf = ({ lines }: Order, { address }: BackendRequest): OrderRestaurantRecord[] =>
  restaurantsIn(lines).map((restaurant) => ({
    restaurant_id: restaurant.id,
    restaurant_name_view: nameViewOf(restaurant),
    small_logo_image_url: logoOf(address, restaurant),
  }));

/**
 * A local restaurant hands over the food at its own address, so the place carries its name. Other
 * restaurants share the kitchen, whose name, street and optional detail are shown instead. The
 * first line's restaurant decides which of the two applies.
 */
function pickupPlaceOf(order: Order): OrderPickupPlaceRecord {
  const { restaurant } = order.lines[0];
  const { name, street, detail = null } = order.kitchen;
  const location = locationOf(restaurant, order);
  if (!isLocal(restaurant)) return { ...location, name, address_name: street, pickup_instructions: detail };
  // A local restaurant's address is the id of a place. If no such place is found, the address name
  // is empty and the record is still built.
  const address_name = findPlace({ place_id: restaurant.address })?.address_name ?? '';
  return { ...location, name: restaurant.name, address_name, pickup_instructions: null };
}

/** What most records of an order start with. */
export const basicsOf = (order: Order, request: BackendRequest) => ({
  order_number: order.number,
  order_date: order.placedAt,
  brand_category: categoryOf(order),
  dining_option: order.diningOption,
  restaurants: restaurantRecordsOf(order, request),
});

/**
 * An order without an address gives a null shipping_address. Otherwise the street and the unit are
 * joined, leaving out an empty one: "12 Elm Street" and "4B" give "12 Elm Street, 4B", and without
 * a unit there is no trailing comma.
 */
export const placesOf = (order: Order) => ({
  pickup_place: pickupPlaceOf(order),
  shipping_address: order.address && {
    ...order.address,
    address_line: [order.address.address_name, order.address.unit_number_or_company]
      .filter(Boolean)
      .join(', '),
  },
});

export const statusRecordOf = (order: Order, request: BackendRequest): OrderStatusRecord => ({
  ...basicsOf(order, request),
  ...placesOf(order),
  ...fulfillmentOf(order, request.backend.clock.now()),
  schedule_time_slot: order.timeSlot ?? null,
  is_priority: order.hasFastPass ?? false,
  is_remake: order.isRemake ?? false,
});

const rowOf = (order: Order, request: BackendRequest) =>
  ({ id: order.id, ...basicsOf(order, request) }) satisfies OrderRowRecord;

/**
 * For a scheduled order these are the start and end of its slot. A delivery without a slot or a
 * hold is expected 240 seconds after it was placed, a pickup after 120 seconds, and the upper
 * bound is five minutes later.
 */
const timesOf = (order: Order) =>
  ({
    schedule_type: scheduleTypeOf(order),
    estimated_delivery_time_lower: estimateOf(order).lower,
    estimated_delivery_time_upper: estimateOf(order).upper,
  }) as const;

/**
 * The cast narrows the status to those of an active order without checking it, so callers have to
 * pass active orders.
 */
export const activeRowOf = (order: Order, request: BackendRequest): ActiveOrderRecord => ({
  ...rowOf(order, request),
  ...timesOf(order),
  current_status: statusOf(order, request.backend.clock.now()) as ActiveOrderRecord['current_status'],
});

/**
 * The status depends on stoppedAs alone, not on the clock. An order that is still cooking would be
 * shown as COMPLETED, so it must not be passed in.
 */
export const pastRowOf = (order: Order, request: BackendRequest): PastOrderRecord => ({
  ...rowOf(order, request),
  status: order.stoppedAs ? 'CANCELED' : 'COMPLETED',
  order_type: order.isMarketplace ? 'MARKETPLACE' : 'TOLVIK',
  restaurant_brand_category: categoryOf(order),
  can_reorder: canReorder(order),
  item_names: order.lines.map(({ name }) => name),
  formatted_total: priceText(order.amounts.total),
});

export const reviewDataOf = (order: Order, request: BackendRequest): ReviewDataRecord => ({
  order_id: order.id,
  ...basicsOf(order, request),
  question_template_id: TEMPLATE_ID,
  rating_question: overallQuestion,
});

/**
 * The name and the logo are those of the first line's restaurant; is_multiple_restaurants tells
 * the app that there are others. It counts restaurants, not lines.
 */
const bannerOf = (order: Order, request: BackendRequest) => ({
  order_id: order.id,
  ...basicsOf(order, request),
  brand_name: order.lines[0].restaurant.name,
  is_multiple_restaurants: restaurantsIn(order.lines).length > 1,
  small_logo_image_url: logoOf(request.address, order.lines[0].restaurant),
});

export const trackingBannerOf = (order: Order, request: BackendRequest): TrackingBannerOrderRecord => ({
  ...bannerOf(order, request),
  ...timesOf(order),
  status: statusOf(order, request.backend.clock.now()),
  tolvik_eta_time: estimateOf(order).lower,
  apns_push_token_created: order.pushToken !== null,
  is_remake: order.isRemake ?? false,
});

/**
 * An order counts as rated once the overall score is there, even if its dishes have no ratings
 * yet.
 */
export const ratingBannerOf = (order: Order, request: BackendRequest): RatingBannerOrderRecord => ({
  ...bannerOf(order, request),
  has_rated: overallRatingOf(order) !== null,
  order_items: order.lines.map(({ itemId, recipe }) => ({
    item_id: itemId,
    thumbnail_image_url: recipeUrl(request.address, recipe),
  })),
});
