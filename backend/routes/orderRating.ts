/*
 * Hands out the rating questions of an order and stores the answers, either for the order as a
 * whole or for one of its items. Questions and answers go through ratedOrder, which refuses orders
 * that cannot be rated at the current time, and saving also requires the known question template.
 * The answers are kept on the order itself.
 */
import type { SaveOrderItemRatingRequest, SaveOrderRatingRequest } from '@/module/order/rate/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import type { Order } from '../world/order/order';
import { requireOrder } from '../world/order/orders';
import {
  checkCanBeRated,
  openQuestionsOf,
  overallRatingOf,
  saveAnswer,
  TEMPLATE_ID,
} from '../world/order/ratings';
import { reviewDataOf } from '../world/order/records';

function ratedOrder(request: BackendRequest): Order {
  const order = requireOrder(request);
  // Works by throwing, so callers that get an order back may read or write its rating without a
  // further check.
  checkCanBeRated(order, request.backend.clock.now());
  return order;
}

function checkTemplate({ question_template_id }: { question_template_id: string }): void {
  // Answers only make sense for the questions they were given to, so any other template is refused
  // before something is saved.
  if (question_template_id !== TEMPLATE_ID) throw new BackendError('VALIDATION_ERROR', 'Unknown questions');
}

export const orderRatingRoutes = {
  'GET /v6/order/:orderId/rating': (request) => {
    // Tested before ratedOrder, so that an order with an overall rating is reported by its own
    // code, whatever the general check would say.
    if (overallRatingOf(requireOrder(request)) !== null)
      throw new BackendError(ErrorCode.ORDER_RATING_EXISTED);
    return reviewDataOf(ratedOrder(request), request);
  },
  'PUT /order/:orderId/rating-showed': (request): void => {
    // Takes requireOrder and not ratedOrder, so the prompt can be marked as shown even if the
    // order can no longer be rated.
    requireOrder(request).rating.isShown = true;
  },
  'GET /v5/order-rating/:orderId/order-rating-question': (request) =>
    openQuestionsOf(ratedOrder(request), request.address),
  'PUT /order-rating/:orderId': (request: BackendRequest<SaveOrderRatingRequest>): void => {
    const { question_key, value } = request.body;
    checkTemplate(request.body);
    saveAnswer(ratedOrder(request), { question_key, value });
  },
  'PUT /order-rating/:orderId/order-item-rating': (
    request: BackendRequest<SaveOrderItemRatingRequest>,
  ): void => {
    const { order_item_id, item_rating_result } = request.body;
    const { lines, rating } = ratedOrder(request);
    checkTemplate(request.body);
    // The map would accept any key, so the id must first be found among the lines of this order.
    if (!lines.some(({ id }) => id === order_item_id))
      throw new BackendError('NOT_FOUND', 'No such item', 404);
    // Rating the same item again replaces its earlier result.
    rating.items.set(order_item_id, item_rating_result);
  },
} satisfies Routes;
