/*
 * Loads the cart page's data: the request is built from stored state and an analytics treatment,
 * and lists missing from the response become empty arrays, so callers can map over them without
 * null checks.
 */
import { AmplitudeUtil } from '@/analytics/AmplitudeUtil';
import { getRootState } from '@/framework';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { MobileGetCartRequest$UserVariant } from '@/shared/vocabulary';
import { PromoUtil } from '../promo/PromoUtil';
import type { CartDataRecord } from './type';

const { VARIANT_A, VARIANT_B } = MobileGetCartRequest$UserVariant;

/** Only a visit's first load may apply a promo code by itself. */
export async function fetchCart(isFirstLoad: boolean): Promise<CartDataRecord> {
  const { cart, shopCart, main } = getRootState().app;
  // With stored upsell dishes 7 and 9, the ids are sent as "7,9". With no stored cart they are
  // null, because optional chaining skips the whole chain.
  const response = await TolvikCartWebService.getV7({
    user_variant: (await AmplitudeUtil.getShowUpsellTreatment()) ? VARIANT_A : VARIANT_B,
    recommended_dish_ids:
      shopCart.cartData?.upsell_items.map(({ menu_item_id }) => menu_item_id).join() ?? null,
    hdr_id: main.currentHdrItem?.id ?? null,
    need_auto_apply_promotion_code: isFirstLoad && PromoUtil.mayAutoApply(cart.cartInfo.cart_id),
  });
  return {
    ...response,
    cart_restaurants: (response.cart_restaurants ?? []).map((restaurant) => ({
      ...restaurant,
      cart_items: restaurant.cart_items ?? [],
    })),
    upsell_items: response.upsell_items ?? [],
  };
}
