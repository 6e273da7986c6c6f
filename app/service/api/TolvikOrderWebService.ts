/*
 * Gives the order screens their calls for reordering, history, status, tips, ratings, cancelling
 * and first-order questions. A method passes a verb, a path pattern, the path values and a request
 * to NetworkService.ajax and returns its promise untouched, so failures are left to the caller.
 * Nothing is cached between calls. The verb is no guide to whether a call reads or writes:
 * countActive, for one, is a PUT.
 */
import type { LocalReorderCheckRecord, ReorderCheckRecord, ReorderConvertRecord } from '@/module/cart/type';
import type { OrderReceiptRecord, UpdateOrderTipRequest } from '@/module/order/detail/type';
import type {
  ActiveOrderRecord,
  OrderPageRecord,
  OrderPageRequest,
  PastOrderRecord,
} from '@/module/order/history/type';
import type { ReviewDataRecord } from '@/module/order/rate/type';
import type {
  AttributionAnswerRequest,
  AttributionQuestionRecord,
  OrderRouteRecord,
  OrderStatusRecord,
} from '@/module/order/status/type';
import type { CancelOrderRequest, CancelReasonRecord } from '@/module/support/type';
import { NetworkService } from '../NetworkService';
import type { PaymentPair } from './records/payment';

/** True fulfils the order as it was fulfilled before. */
export interface ConvertToCartRequest {
  use_previous_address_or_hdr_location: boolean;
  /**
   * Null is a valid value, but the key itself has to be there: the type doesn't allow it to be
   * left out.
   */
  hdr_id: string | null;
}

/**
 * Local counterpart of ConvertToCartRequest. The flag has a different key here, so an object built
 * for one conversion doesn't type-check for the other.
 */
export interface LocalConvertToCartRequest {
  use_previous_address_or_location: boolean;
  hdr_id: string | null;
}

export class TolvikOrderWebService {
  /**
   * The token is wrapped as push_token instead of being passed as a bare string, and it is bound
   * to one order, so a second order needs its own call.
   */
  static bindOrderTrackingPushToken(orderId: string, request: { push_token: string }): Promise<void> {
    return NetworkService.ajax('PUT', '/order/:orderId/bind-push-token', { orderId }, request);
  }

  static updateRatingShowed(orderId: string): Promise<void> {
    return NetworkService.ajax('PUT', '/order/:orderId/rating-showed', { orderId }, null);
  }

  /**
   * Takes just the hdr id, nullable, and returns a check record; the cart itself comes from
   * convertToCart, which is a separate call.
   */
  static checkReorderDiningOption(
    orderId: string,
    request: { hdr_id: string | null },
  ): Promise<ReorderCheckRecord> {
    return NetworkService.ajax('PUT', '/order/:orderId/reorder/check-dining-option', { orderId }, request);
  }

  static convertToCart(orderId: string, request: ConvertToCartRequest): Promise<ReorderConvertRecord> {
    return NetworkService.ajax('PUT', '/order/:orderId/reorder/convert-to-cart', { orderId }, request);
  }

  /**
   * Local orders have their own check path and result type, so its result can't stand in for a
   * ReorderCheckRecord.
   */
  static checkReorderTolvikLocal(
    orderId: string,
    request: { hdr_id: string | null },
  ): Promise<LocalReorderCheckRecord> {
    return NetworkService.ajax('PUT', '/order/:orderId/tolvik-local/reorder/check', { orderId }, request);
  }

  /**
   * Differs from convertToCart in path and request type but resolves to the same
   * ReorderConvertRecord, so code that handles the converted cart can serve both.
   */
  static tolvikLocalConvertToCart(
    orderId: string,
    request: LocalConvertToCartRequest,
  ): Promise<ReorderConvertRecord> {
    return NetworkService.ajax(
      'PUT',
      '/order/:orderId/tolvik-local/reorder/convert-to-cart',
      { orderId },
      request,
    );
  }

  /**
   * Resolves to an object, not a bare number: with two active orders the caller reads 2 from
   * total.
   */
  static countActive(): Promise<{ total: number }> {
    return NetworkService.ajax('PUT', '/order/active-count', {}, null);
  }

  /**
   * The order id goes in the request here, not in the path. The list can be missing or null as
   * well as empty, so default it before iterating.
   */
  static listCancelOrderReasonSurveyResponse(request: {
    order_id: string;
  }): Promise<{ cancel_reason_surveys?: CancelReasonRecord[] | null }> {
    return NetworkService.ajax('GET', '/order/cancel-reason-survey', {}, request);
  }

  static listActive(): Promise<{ orders: ActiveOrderRecord[] }> {
    return NetworkService.ajax('GET', '/order/general/active', {}, null);
  }

  /**
   * Paged, unlike listActive and listRatingRequired, which take no request and resolve to a plain
   * orders array.
   */
  static searchOtherOrderV2(request: OrderPageRequest): Promise<OrderPageRecord<PastOrderRecord>> {
    return NetworkService.ajax('GET', '/order/general/other', {}, request);
  }

  static listRatingRequired(): Promise<{ orders: PastOrderRecord[] }> {
    return NetworkService.ajax('GET', '/order/general/rating-required', {}, null);
  }

  /**
   * Fetches the question that commitQuestionAfterFirstPlaceV2 answers;
   * markQuestionAfterFirstPlacePopup records the popup separately, without an answer.
   */
  static getFirstHeardQuestion(): Promise<AttributionQuestionRecord> {
    return NetworkService.ajax('GET', '/order/question-after-first-place', {}, null);
  }

  static markQuestionAfterFirstPlacePopup(): Promise<void> {
    return NetworkService.ajax('POST', '/order/question-after-first-place/popup', {}, null);
  }

  static orderRoute(orderId: string): Promise<OrderRouteRecord> {
    return NetworkService.ajax('GET', '/order/route/:orderId', { orderId }, null);
  }

  /**
   * Shares its path with markCompleteAccountHopUpShowed. The GET reads the flag and the PUT marks
   * it, so changing the path of one means changing the other.
   */
  static showCompleteAccountHopUp(): Promise<{ should_show_hop_up: boolean }> {
    return NetworkService.ajax('GET', '/order/user/show-complete-account-hop-up', {}, null);
  }

  static markCompleteAccountHopUpShowed(): Promise<void> {
    return NetworkService.ajax('PUT', '/order/user/show-complete-account-hop-up', {}, null);
  }

  /** Returns only the fields that have changed. */
  static refreshV2(orderId: string): Promise<Partial<OrderStatusRecord>> {
    // A missing key means unchanged, not empty, so merge the result over a full status such as the
    // one from statusV4. If just one field changed, replacing the held status would lose the
    // others.
    return NetworkService.ajax('GET', '/v2/order/:orderId/status/refresh', { orderId }, null);
  }

  static getOrderTipPaymentV2(orderId: string): Promise<PaymentPair> {
    return NetworkService.ajax('PUT', '/v2/order/:orderId/tip/payment', { orderId }, null);
  }

  static commitQuestionAfterFirstPlaceV2(request: AttributionAnswerRequest): Promise<void> {
    return NetworkService.ajax('POST', '/v2/order/question-after-first-place', {}, request);
  }

  /**
   * The reason travels in the request, while the order is named by the path alone.
   */
  static cancelV3(orderId: string, request: CancelOrderRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/v3/order/:orderId/cancel', { orderId }, request);
  }

  /**
   * Resolves to the same record type as getOrderReceiptV7 but from a different path, so the two
   * are interchangeable for the type checker though not as requests.
   */
  static getV4(orderId: string): Promise<OrderReceiptRecord> {
    return NetworkService.ajax('GET', '/v4/order/:orderId', { orderId }, null);
  }

  static statusV4(orderId: string): Promise<OrderStatusRecord> {
    return NetworkService.ajax('GET', '/v4/order/:orderId/status', { orderId }, null);
  }

  /**
   * A resolved promise may still lack client_secret, or hold null there, so test for both before
   * using it. getOrderTipPaymentV2 is the separate call that fetches the payment for the tip.
   */
  static updateOrderTipV4(
    orderId: string,
    request: UpdateOrderTipRequest,
  ): Promise<{ client_secret?: string | null }> {
    return NetworkService.ajax('POST', '/v4/order/:orderId/tip', { orderId }, request);
  }

  static getOrderRatingV6(orderId: string): Promise<ReviewDataRecord> {
    return NetworkService.ajax('GET', '/v6/order/:orderId/rating', { orderId }, null);
  }

  static getOrderReceiptV7(orderId: string): Promise<OrderReceiptRecord> {
    return NetworkService.ajax('GET', '/v7/order/:orderId/receipt', { orderId }, null);
  }
}
