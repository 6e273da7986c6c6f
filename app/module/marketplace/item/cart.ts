/*
 * Sends the item page's state to the cart, either as a new line or as a change to an existing one.
 * Both paths build the customer's choices with getLineUpdate, dispatch a cart action, and pass it
 * the error codes that their own callback deals with. The callbacks may run long after the
 * customer has left, so they look at the visit before they touch the page or navigate. An add that
 * meets a cart conflict can come back through the addToCart action with another dining option.
 */
import { dispatch, getRootState } from '@/framework';
import { cartActions, ItemSourceType } from '@/module/cart';
import { handleCartConflict, IDPViewed$PageSource, showLateCartError } from '@/module/meal';
import type { CartMenuItemRequest, CartMenuItemUpdateRequest } from '@/service/api/records/cart';
import { Navigation } from '@/service/Navigation';
import type { RouteVisit } from '@/service/navigation/topRouteVisit';
import { hasErrorCode } from '@/service/responseErrorCode';
import { TolvikDiningOptionView, TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import { mpIDPActions } from '../index';
import { ADD_CODES, CONFLICT_CODES, handleItemError, isPageOnTop, UPDATE_CODES } from './errors';
import { MPIDPEvent } from './MPIDPEvent';
import { MPIDPUtil } from './MPIDPUtil';
import type { MPIDPRouteParams, MPIDPState } from './type';

/**
 * Carries the full set of picks, not a difference from the earlier line. Instructions made only of
 * spaces trim to an empty string, which || turns into null.
 */
const getLineUpdate = (state: MPIDPState): CartMenuItemUpdateRequest => ({
  options: MPIDPUtil.getAddToCartOptions(state.optionSelection, null),
  quantity: state.quantity,
  variation_id: state.variationSelection?.id ?? null,
  special_instructions: state.specialInstructions?.trim() || null,
});

/**
 * An order receipt's item page is replaced by the cart, while pages from other sources close and
 * reveal what was under them.
 */
function leaveAfterAdd({ pageSource }: MPIDPRouteParams, page: RouteVisit): void {
  if (pageSource === IDPViewed$PageSource.ORDER_RECEIPT_PAGE) page.replace('ShopCart');
  else page.close();
}

export function addLine(state: MPIDPState, visit: RouteVisit, diningOption?: TolvikDiningOptionView): void {
  const { response: item, routeParams } = state;
  if (!item || !routeParams) return;
  // The active dining option wins over the one the page was opened with. An option passed to
  // addLine, as on a retry, goes before both, and DELIVERY is the last resort.
  const routeOption = routeParams.activeDiningOption ?? routeParams.diningOption;
  const category = routeParams.categoryInfo?.category;
  const request: CartMenuItemRequest = {
    hdr_id: routeParams.hdrId ?? null,
    dining_option: diningOption ?? routeOption ?? TolvikDiningOptionView.DELIVERY,
    menu_item_id: item.id,
    menu_item_name: item.name,
    category_id: category?.id ?? null,
    category_name: category?.name ?? null,
    paired_menu_items: null,
    added_from_upsell: false,
    restaurant_id: item.restaurant_id,
    ...getLineUpdate(state),
  };
  // A sheet may repeat the add much later, when the page shows another item.
  const retry = (option?: TolvikDiningOptionView) => {
    if (!visit.isOver) dispatch(mpIDPActions.addToCart(option));
  };
  const handleError = (error: unknown) => {
    // The order matters: once the visit is over, neither the conflict sheet nor the item handler
    // may run, since both act on a page that the customer has left. After that, a code outside
    // CONFLICT_CODES is taken as a problem with the item itself.
    if (visit.isOver) return showLateCartError(error, ADD_CODES);
    if (!hasErrorCode(error, CONFLICT_CODES)) return handleItemError(error);
    handleCartConflict(error, {
      retry,
      diningOption: routeOption ?? request.dining_option,
      openedFor: routeParams.diningOption,
      brandNickname: item.restaurant_name_view?.brand_nickname,
      isLocal: true,
    });
  };

  dispatch(
    cartActions.addToCart({
      request,
      from: ItemSourceType.MPIDP,
      brandCategory: item.brand_category,
      restaurantInfo: { id: item.restaurant_id },
      tolvikSpotBasicInfo: null,
      handledErrorCodeArray: ADD_CODES,
      errorCallBack: handleError,
      // Repeats with the same argument, so an undefined option is worked out again from the route.
      unavailableRestaurantCallback: () => retry(diningOption),
      successCallBack: (response) => {
        const { membership } = getRootState().app.user;
        // The event is recorded even if the visit is over, because the line was added all the
        // same. Its price and item are those of the moment of the add, while membership is read on
        // success.
        MPIDPEvent.addToCartEvent({
          item,
          routeParams,
          request,
          response,
          membership,
          totalPrice: state.price,
        });
        if (!visit.isOver) leaveAfterAdd(routeParams, visit);
      },
    }),
  );
}

export function updateLine(state: MPIDPState, visit: RouteVisit): void {
  const { response: item, routeParams, quantity, previousQuantity } = state;
  // Without a cart item there is no line to change, so the call does nothing.
  if (!item || !routeParams?.cartItem) return;
  dispatch(
    cartActions.updateCartItem({
      itemId: routeParams.cartItem.id,
      request: getLineUpdate(state),
      cartType: TolvikRestaurantBrandCategoryView.TOLVIK_LOCAL,
      handledErrorCodeArray: UPDATE_CODES,
      errorCallBack: (error) =>
        visit.isOver ? showLateCartError(error, UPDATE_CODES) : handleItemError(error),
      successCallBack: () => {
        MPIDPEvent.updateCartItem({
          item,
          quantity,
          previousQuantity,
          diningOption: routeParams.diningOption,
        });
        // Both checks are needed: isPageOnTop compares just the route name, which is the same for
        // another item's page, and a visit that isn't over may still lie under a different page.
        if (!visit.isOver && isPageOnTop()) Navigation.switchWithoutWaiting('ShopCart');
        else visit.close();
      },
    }),
  );
}
