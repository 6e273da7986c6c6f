/*
 * Fetches the survey questions for a meal kit order and saves the answers. Delivery questions and
 * item questions are separate: they have their own paths, record types and saving calls. The order
 * id is in the path, and for one item the item id goes in the request.
 */
import type {
  YKDeliverySurveyRecord,
  YKItemSurveyRecord,
  YKOneItemSurveyRecord,
  YKSaveItemRatingRequest,
  YKSaveOrderRatingRequest,
} from '@/module/mealKit/order/type';
import type { WithMaybe } from '@/shared/format/Maybe';
import { NetworkService } from '../NetworkService';

export class TolvikYarrowbyOrderRatingWebService {
  static saveOrderRating(orderId: string, request: YKSaveOrderRatingRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/order-rating/:orderId', { orderId }, request);
  }

  static saveOrderItemRating(orderId: string, request: YKSaveItemRatingRequest): Promise<void> {
    return NetworkService.ajax(
      'PUT',
      '/yarrowby/order-rating/:orderId/order-item-rating',
      { orderId },
      request,
    );
  }

  /**
   * Asks about a single item; listOrderItemRatingQuestion uses the same path with /list added and
   * returns a different record type.
   */
  static getOrderItemRatingQuestion(
    orderId: string,
    request: { item_id: string },
  ): Promise<YKOneItemSurveyRecord> {
    return NetworkService.ajax(
      'GET',
      '/yarrowby/order-rating/:orderId/order-item-rating-question',
      { orderId },
      request,
    );
  }

  /**
   * The wrapper names order_item_ratings alone, so look at WithMaybe before reading that field
   * directly.
   */
  static listOrderItemRatingQuestion(
    orderId: string,
  ): Promise<WithMaybe<YKItemSurveyRecord, 'order_item_ratings'>> {
    return NetworkService.ajax(
      'GET',
      '/yarrowby/order-rating/:orderId/order-item-rating-question/list',
      { orderId },
      null,
    );
  }

  static getOrderRatingQuestion(orderId: string): Promise<YKDeliverySurveyRecord> {
    return NetworkService.ajax('GET', '/yarrowby/order-rating/:orderId/rating-question', { orderId }, null);
  }

  /**
   * Marks the rating prompt as shown without saving a rating, so it is no substitute for
   * saveOrderRating.
   */
  static updateRatingShowed(orderId: string): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/order-rating/:orderId/rating-showed', { orderId }, null);
  }
}
