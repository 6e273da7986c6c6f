/*
 * Sends and fetches order rating data through NetworkService.ajax. The order id fills the path,
 * while ratings travel as the request; the class keeps no state, so callers hold the answers until
 * they save them.
 */
import type {
  OrderRatingQuestionsRecord,
  SaveOrderItemRatingRequest,
  SaveOrderRatingRequest,
} from '@/module/order/rate/type';
import { NetworkService } from '../NetworkService';

export class TolvikOrderRatingWebService {
  static saveOrderRating(orderId: string, request: SaveOrderRatingRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/order-rating/:orderId', { orderId }, request);
  }

  static saveOrderItemRating(orderId: string, request: SaveOrderItemRatingRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/order-rating/:orderId/order-item-rating', { orderId }, request);
  }

  /**
   * Has no request object, so null takes that argument's place.
   */
  static listOrderRatingQuestionV5(orderId: string): Promise<OrderRatingQuestionsRecord> {
    return NetworkService.ajax('GET', '/v5/order-rating/:orderId/order-rating-question', { orderId }, null);
  }
}
