/*
 * Serves everything about placed orders: status, courier route, receipts, history lists, and the
 * banners and prompts for tracking and rating. Routes for one order resolve it with requireOrder;
 * lists pass through list, which keeps the orders that meet a test at the current time and turns
 * them into records. Banners and rating prompts put meal kits, chosen by similar tests, after the
 * restaurant orders. The tracking banner includes restaurant orders only when the request comes
 * from the home page.
 */
import type { OrderPageRecord } from '@/module/order/history/type';
import type { OrderRouteRecord } from '@/module/order/status/type';
import type { OrderExistenceResponse } from '@/service/api/TolvikGeneralOrderWebService';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import {
  mealKitRatingBannerOf,
  mealKitToRateOf,
  mealKitTrackingBannerOf,
} from '../world/mealKit/orderRecords';
import { listMealKits, mealKitOrder, mealKitOrdersOf } from '../world/mealKit/orders';
import { marketplaceReceiptOf } from '../world/order/marketplaceReceipt';
import type { Order } from '../world/order/order';
import { ordersOf, requireOrder } from '../world/order/orders';
import { courierOf, fulfillmentOf, isActive } from '../world/order/progress';
import { canBeRated, isFullyRated, needsRating } from '../world/order/ratings';
import { receiptOf } from '../world/order/receipt';
import {
  activeRowOf,
  pastRowOf,
  ratingBannerOf,
  reviewDataOf,
  statusRecordOf,
  trackingBannerOf,
} from '../world/order/records';

/** The records of the sender's orders that pass a test. A guest has none. */
function list<Row>(
  request: BackendRequest,
  test: (order: Order, now: Date) => boolean,
  recordOf: (order: Order, request: BackendRequest) => Row,
): Row[] {
  // ordersOf is not called without an account, so the list routes give a guest an empty list
  // instead of an error.
  const orders = sessionOf(request).account ? ordersOf(request) : [];
  // Filtering comes before mapping, so records are built only for orders that pass, in the order
  // ordersOf gives them.
  return orders
    .filter((order) => test(order, request.backend.clock.now()))
    .map((order) => recordOf(order, request));
}

/**
 * Pages count from 1. With 23 rows and a size of 10 there are 3 pages, and page 3 takes positions
 * 20 to 29, which hold the last 3 rows. A page past the end is empty, and no rows give 0 pages.
 */
export function pageOf<Row>({ query }: BackendRequest, rows: Row[]): OrderPageRecord<Row> {
  // Query values arrive as text, and page_index goes back to the client as a number.
  const [page_index, size] = [Number(query.page_index), Number(query.page_size)];
  return {
    page_index,
    total_page: Math.ceil(rows.length / size),
    orders: rows.slice((page_index - 1) * size, page_index * size),
  };
}

/**
 * The remainder of the other two lists: an order that still waits for its rating is shown under
 * rating-required and moves here once needsRating no longer holds.
 */
const isPast = (order: Order, now: Date) => !isActive(order, now) && !needsRating(order, now);
/**
 * A partly answered order keeps its banner until all is answered or it can no longer be rated.
 */
const hasOpenQuestions = (order: Order, now: Date) => canBeRated(order, now) && !isFullyRated(order);
/**
 * isShown is set by the rating-showed route, so the prompt is offered until the client reports
 * that it has appeared.
 */
const wasNotAsked = (order: Order, now: Date) => needsRating(order, now) && !order.rating.isShown;

/**
 * Shared by two routes, which therefore answer with the same record.
 */
const receipt = (request: BackendRequest) => receiptOf(requireOrder(request), request);

export const orderRoutes = {
  'GET /v4/order/:orderId/status': (request) => statusRecordOf(requireOrder(request), request),
  'GET /v2/order/:orderId/status/refresh': (request) =>
    fulfillmentOf(requireOrder(request), request.backend.clock.now()),
  'GET /order/route/:orderId': (request): OrderRouteRecord => {
    // The vehicle below follows from the order number, so repeated requests agree: number 1042
    // gives a bike, 1043 a car. The location is worked out anew from the clock each time.
    const order = requireOrder(request);
    return {
      vehicle_type: Number(order.number) % 2 === 0 ? 'BIKE' : 'CAR',
      location: courierOf(order, request.backend.clock.now()),
    };
  },
  'PUT /order/:orderId/bind-push-token': (request: BackendRequest<{ push_token: string }>): void => {
    // Kept on the order and not on the account, and a later token replaces the earlier one.
    requireOrder(request).pushToken = request.body.push_token;
  },
  'GET /v4/order/:orderId': receipt,
  'GET /v7/order/:orderId/receipt': receipt,
  'GET /marketplace-order/:orderId/receipt': (request) =>
    marketplaceReceiptOf(requireOrder(request), request.backend.clock.now()),

  'GET /order/general/order-existence': (request): OrderExistenceResponse => ({
    has_tolvik_order: ordersOf(request).length > 0,
    has_yarrowby_order: mealKitOrdersOf(request).length > 0,
  }),
  'GET /order/general/active': (request) => ({ orders: list(request, isActive, activeRowOf) }),
  'GET /order/general/rating-required': (request) => ({ orders: list(request, needsRating, pastRowOf) }),
  'GET /order/general/other': (request) => pageOf(request, list(request, isPast, pastRowOf)),
  'PUT /order/active-count': (request) => ({ total: list(request, isActive, activeRowOf).length }),

  'GET /order/general/tracking-banner': (request) => ({
    tracking_banner_orders: [
      ...(request.query.page_source === 'HOMEPAGE' ? list(request, isActive, trackingBannerOf) : []),
      ...listMealKits(request, mealKitOrder.isActive, mealKitTrackingBannerOf),
    ],
  }),
  'GET /order/general/rating-banner': (request) => ({
    rating_banner_orders: [
      ...list(request, hasOpenQuestions, ratingBannerOf),
      ...listMealKits(request, mealKitOrder.hasUnratedDishes, mealKitRatingBannerOf),
    ],
  }),
  'GET /order/general/unrated-order-hop-up': (request) => ({
    order_ratings: [
      ...list(request, wasNotAsked, reviewDataOf),
      ...listMealKits(request, mealKitOrder.wasNotAsked, mealKitToRateOf),
    ],
  }),

  'PUT /app-store-rating': () => ({ show_prompt: false }),
} satisfies Routes;
