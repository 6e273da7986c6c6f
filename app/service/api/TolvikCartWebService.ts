import type {
  BundleItemRecord,
  CartBundleItemRequest,
  CartBundleItemUpdateRequest,
} from '@/module/bundle_detail/type';
import type { CartResponse } from '@/module/cart/shopCart/type';
import type { ApplyPromotionResponse, CartInfoRecord } from '@/module/cart/type';
import type { CartLineItemDetail } from '@/module/meal/type';
import type { MobileGetCartRequest$UserVariant } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';
import type { AddToCartResponse, CartMenuItemRequest, CartMenuItemUpdateRequest } from './records/cart';
import { readBundle } from './TolvikBundleItemWebService';
import { readDish } from './TolvikMenuItemWebService';

export interface CartRequest {
  user_variant: MobileGetCartRequest$UserVariant;
  /** The ids of the shown upsell dishes, joined by commas. */
  recommended_dish_ids: string | null;
  hdr_id: string | null;
  need_auto_apply_promotion_code: boolean;
}

export class TolvikCartWebService {
  /** Null without a cart. */
  static getBanner(): Promise<CartInfoRecord | null> {
    return NetworkService.ajax('GET', '/cart/banner', {}, null);
  }

  static updateDonation(request: { has_donation: boolean }): Promise<void> {
    return NetworkService.ajax('PUT', '/cart/donation', {}, request);
  }

  static deleteUnavailable(): Promise<void> {
    return NetworkService.ajax('PUT', '/cart/hdr/delete-unavailable-items', {}, null);
  }

  static addMenuItem(request: CartMenuItemRequest): Promise<AddToCartResponse> {
    return NetworkService.ajax('POST', '/cart/menu-item', {}, request);
  }

  static async getMenuItem(itemId: string): Promise<CartLineItemDetail> {
    return readDish<CartLineItemDetail>(
      await NetworkService.ajax('GET', '/cart/menu-item/:itemId', { itemId }, null),
    );
  }

  static applyPromotion(request: { code: string }): Promise<ApplyPromotionResponse> {
    return NetworkService.ajax('PUT', '/cart/promotion', {}, request);
  }

  static removePromotion(): Promise<void> {
    return NetworkService.ajax('DELETE', '/cart/promotion', {}, null);
  }

  static deleteV2(): Promise<void> {
    return NetworkService.ajax('DELETE', '/v2/cart', {}, null);
  }

  static updateUtensilsV2(request: { need_utensils: boolean }): Promise<void> {
    return NetworkService.ajax('PUT', '/v2/cart/utensils', {}, request);
  }

  static addBundleItemV3(request: CartBundleItemRequest): Promise<AddToCartResponse> {
    return NetworkService.ajax('POST', '/v3/cart/bundle-item', {}, request);
  }

  static async getBundleItemV3(itemId: string): Promise<BundleItemRecord> {
    return readBundle(await NetworkService.ajax('GET', '/v3/cart/bundle-item/:itemId', { itemId }, null));
  }

  static updateBundleItemV3(itemId: string, request: CartBundleItemUpdateRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/v3/cart/bundle-item/:itemId', { itemId }, request);
  }

  static updateMenuItemV3(itemId: string, request: CartMenuItemUpdateRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/v3/cart/menu-item/:itemId', { itemId }, request);
  }

  static removeInventoryIssueV5(itemId: string): Promise<void> {
    return NetworkService.ajax('POST', '/v5/cart/item/:itemId/remove-inventory-issue', { itemId }, null);
  }

  static getV7(request: CartRequest): Promise<CartResponse> {
    return NetworkService.ajax('GET', '/v7/cart', {}, request);
  }

  static deleteItemV7(itemId: string): Promise<void> {
    return NetworkService.ajax('DELETE', '/v7/cart/item/:itemId', { itemId }, null);
  }
}
