/*
 * Reads and edits the meal kit cart. The cart has no id in any path, so calls act on whichever
 * cart the server ties to the caller, while single lines are addressed by cartItemId. Edits to
 * items, program and delivery date resolve to nothing, so the caller has to call get again to see
 * the resulting cart.
 */
import type { ApplyPromotionResponse } from '@/module/cart/type';
import type {
  DateOnly,
  YKAddToCartRequest,
  YKCartBannerRecord,
  YKCartItemDetailRecord,
  YKDeliveryDateRecord,
  YKUpdateCartItemRequest,
} from '@/module/mealKit/common/type';
import type { YKCartDataRecord, YKOrderInProgressRequest } from '@/module/mealKit/order/type';
import type { TolvikYarrowbyCartProgramView } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export class TolvikYarrowbyCartWebService {
  static get(request: YKOrderInProgressRequest): Promise<YKCartDataRecord> {
    return NetworkService.ajax('GET', '/yarrowby/cart', {}, request);
  }

  /**
   * Clears the cart as a whole; deleteItem is the call for a single line.
   */
  static delete(): Promise<void> {
    return NetworkService.ajax('DELETE', '/yarrowby/cart', {}, null);
  }

  /** Null without a cart. */
  static getBanner(): Promise<YKCartBannerRecord | null> {
    return NetworkService.ajax('GET', '/yarrowby/cart/banner', {}, null);
  }

  /**
   * Both dates are DateOnly, and current_date is the caller's own idea of today, not the day being
   * chosen. Swapping them would still type-check.
   */
  static updateDeliveryDate(request: { delivery_date: DateOnly; current_date: DateOnly }): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/cart/delivery-date', {}, request);
  }

  /**
   * Takes the same current_date as updateDeliveryDate, so use one value for both or the listed
   * dates may not match the later update.
   */
  static listDeliveryDate(request: {
    current_date: DateOnly;
  }): Promise<{ delivery_dates: YKDeliveryDateRecord[] }> {
    return NetworkService.ajax('GET', '/yarrowby/cart/delivery-date/list', {}, request);
  }

  static addItem(request: YKAddToCartRequest): Promise<void> {
    return NetworkService.ajax('POST', '/yarrowby/cart/item', {}, request);
  }

  static getItem(cartItemId: string): Promise<YKCartItemDetailRecord> {
    return NetworkService.ajax('GET', '/yarrowby/cart/item/:cartItemId', { cartItemId }, null);
  }

  /**
   * The id of the line goes in the path and the new values in the request; getItem and deleteItem
   * share this path and differ by verb.
   */
  static updateItem(cartItemId: string, request: YKUpdateCartItemRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/cart/item/:cartItemId', { cartItemId }, request);
  }

  static deleteItem(cartItemId: string): Promise<void> {
    return NetworkService.ajax('DELETE', '/yarrowby/cart/item/:cartItemId', { cartItemId }, null);
  }

  static updateCartProgram(request: { cart_program: TolvikYarrowbyCartProgramView }): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/cart/program', {}, request);
  }

  /**
   * Unlike the other cart edits this resolves to a response, so read it before assuming the code
   * was applied.
   */
  static applyPromotion(request: { code: string; time_zone: string }): Promise<ApplyPromotionResponse> {
    return NetworkService.ajax('PUT', '/yarrowby/cart/promotion', {}, request);
  }

  static removePromotion(): Promise<void> {
    return NetworkService.ajax('DELETE', '/yarrowby/cart/promotion', {}, null);
  }
}
