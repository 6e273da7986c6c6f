import type { Routes } from '../routing';
import { mealKitRowOf, orderRecordOf, trackingListOf } from '../world/mealKit/orderRecords';
import { listMealKits, mealKitOrder, requireOrder } from '../world/mealKit/orders';
import {
  deliverySurveyOf,
  dishesSurveyOf,
  dishSurveyOf,
  rateDelivery,
  rateDish,
} from '../world/mealKit/surveys';
import { pageOf } from './order';

export const mealKitOrderRoutes = {
  'GET /yarrowby/order/active': (request) => ({
    orders: listMealKits(request, mealKitOrder.isActive, mealKitRowOf),
  }),
  'GET /yarrowby/order/rating-required': (request) => ({
    orders: listMealKits(request, mealKitOrder.needsRating, mealKitRowOf),
  }),
  'GET /yarrowby/order/other': (request) =>
    pageOf(request, listMealKits(request, mealKitOrder.isPast, mealKitRowOf)),
  'GET /yarrowby/order/:orderId': (request) => orderRecordOf(requireOrder(request), request),
  'GET /yarrowby/order/:orderId/tracking-list': (request) => ({
    tracking_list: trackingListOf(requireOrder(request), request),
  }),

  'GET /yarrowby/order-rating/:orderId/rating-question': deliverySurveyOf,
  'PUT /yarrowby/order-rating/:orderId/rating-showed': (request): void => {
    requireOrder(request).wasAsked = true;
  },
  'PUT /yarrowby/order-rating/:orderId': rateDelivery,
  'GET /yarrowby/order-rating/:orderId/order-item-rating-question': dishSurveyOf,
  'GET /yarrowby/order-rating/:orderId/order-item-rating-question/list': dishesSurveyOf,
  'PUT /yarrowby/order-rating/:orderId/order-item-rating': rateDish,
} satisfies Routes;
