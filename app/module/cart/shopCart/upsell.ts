/*
 * Adds a suggested dish to the cart with a single tap. The request, the error handling and the
 * analytics data are all built from the cart and dish passed in, and the returned action still has
 * to be dispatched by the caller.
 */
import { actionsOf, dispatch, getRootState } from '@/framework';
import type { CartMenuItemRequest } from '@/service/api/records/cart';
import { SessionService } from '@/service/SessionService';
import { ItemSourceType } from '../type';
import { upsellParamsOf } from './navigation';
import { ShopCartErrorHandle } from './ShopCartErrorHandle';
import { ShopCartEvent } from './ShopCartEvent';
import type { CartDataRecord, UpsellItemRecord } from './type';

/**
 * One unit with no options or pairings, which suits only dishes that need no choices; customizable
 * ones are opened instead.
 */
const upsellRequestOf = (cart: CartDataRecord, item: UpsellItemRecord): CartMenuItemRequest => ({
  menu_item_id: item.menu_item_id,
  menu_item_name: item.menu_item_name,
  restaurant_id: item.restaurant_id,
  hdr_id: cart.hdr_info?.id ?? null,
  dining_option: cart.dining_option,
  quantity: 1,
  added_from_upsell: true,
  options: [],
  paired_menu_items: [],
  category_id: null,
  category_name: null,
  special_instructions: null,
  variation_id: null,
});

/** The cart's action that adds a suggested dish as it is, and then reloads the page. */
export function addUpsellItem(cart: CartDataRecord, item: UpsellItemRecord, position: number) {
  const { restaurant_id: id, restaurant_name_view } = item;
  const restaurantInfo = { id, restaurant_name_view, cuisine_name: '' };
  return actionsOf('cart').addToCart({
    request: upsellRequestOf(cart, item),
    from: ItemSourceType.UPSELL,
    restaurantInfo,
    tolvikSpotBasicInfo: SessionService.address,
    brandCategory: cart.brand_category,
    handledErrorCodeArray: ShopCartErrorHandle.upsellHandledErrorCode,
    // Runs for every error, while the codes listed above are the ones the cart's own handling
    // skips.
    errorCallBack: (error) =>
      ShopCartErrorHandle.upsellAddToCart({ error, item, diningOption: cart.dining_option }),
    // The reload is dispatched first, but the event still describes the cart from before the add,
    // since it uses the captured argument. The total equals the unit price because the quantity is
    // fixed at 1.
    successCallBack: (response) => {
      dispatch(actionsOf('shopCart').getCartData());
      ShopCartEvent.addToCartEvent({
        response,
        quantity: 1,
        totalPrice: item.price,
        data: item,
        routeParams: { ...upsellParamsOf(cart, item, position), restaurantInfo },
        membership: getRootState().app.user.membership,
        supportScheduleOrder: cart.support_schedule_order,
        brandCategory: cart.brand_category,
      });
    },
  });
}
