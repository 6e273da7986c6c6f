/*
 * Sends the page's dish to the cart module, as a new line or as the update of an existing one, and
 * decides what follows. Both functions work on the state passed in, so what the customer changes
 * while the request runs affects neither the request nor its event. The callbacks ask whether the
 * visit is over before they touch the page: during the visit, errors go back to the meal module as
 * actions, and afterwards they are shown without it.
 */
import { dispatch, getRootState, type Visit } from '@/framework';
import { cartActions, ItemSourceType } from '@/module/cart';
import type { RouteVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { getLineUpdate } from '../common/cartLine';
import { handleCartConflict, showLateCartError } from '../common/errors';
import { goToCart, isPageOnTop } from '../common/navigation';
import { getActiveDiningOption } from '../common/restaurantPage';
import { isFromYourSearch } from '../event/attributes';
import { IDPEvent } from '../event/IDPEvent';
import { IDPActions } from '../index';
import { getAllSelectedValuesWithoutSoldOut } from '../rules/stock';
import type { MealState } from '../type';
import { ADD_CODES, UPDATE_CODES } from './errors';
import { leaveAfterAdd } from './navigation';
import { getAddRequest } from './requests';

/** What the events of an add and of a saved customisation say about the page. */
export const getEventContext = ({ quantity, routeParams }: MealState) => ({
  quantity,
  routeParams,
  ...routeParams?.searchInfo,
  isFromYourSearch: isFromYourSearch(routeParams),
});

/** A sheet may repeat the add much later, when the page shows another dish. */
const retryWithin = (visit: Visit) => (diningOption?: TolvikDiningOptionView) => {
  // Tested when the sheet calls back, not when the callback is made, because the visit may end
  // while the sheet is open.
  if (!visit.isOver) dispatch(IDPActions.addToCart(diningOption));
};

export function showCartConflict(error: unknown, { mealData, routeParams }: MealState, visit: Visit): void {
  handleCartConflict(error, {
    retry: retryWithin(visit),
    diningOption: getActiveDiningOption(routeParams),
    openedFor: routeParams?.diningOption,
    brandNickname: mealData?.restaurant_name_view?.brand_nickname,
    source: routeParams?.source,
  });
}

export function addLine(state: MealState, visit: RouteVisit, diningOption?: TolvikDiningOptionView): void {
  const { mealData, routeParams, dishPairing, dishCustomerData } = state;
  if (!mealData) return;
  // Built once and kept, so that the event below reports the very dining option that was sent.
  const request = getAddRequest(mealData, state, diningOption);
  dispatch(
    cartActions.addToCart({
      request,
      from: ItemSourceType.MEAL,
      restaurantInfo: routeParams?.restaurantInfo ?? null,
      brandCategory: mealData.brand_category,
      tolvikSpotBasicInfo: SessionService.address,
      handledErrorCodeArray: ADD_CODES,
      // Repeats the add with the dining option of this attempt, so an answer that the customer has
      // already given isn't lost.
      unavailableRestaurantCallback: () => retryWithin(visit)(diningOption),
      successCallBack: (response) => {
        IDPEvent.addToCartEvent({
          ...getEventContext(state),
          response,
          mealData,
          totalPrice: state.price,
          dishPairingParams: { dishPairing, dishCustomerData },
          membership: getRootState().app.user.membership,
          diningOption: request.dining_option,
          selectedOptions: getAllSelectedValuesWithoutSoldOut(state.selectedOptions),
        });
        // The event above is logged even when the customer has left, since the dish is in the cart
        // all the same. Only the navigation depends on the visit.
        if (!visit.isOver) leaveAfterAdd(mealData.restaurant_id, routeParams?.source, visit);
      },
      // Once the visit is over, the action would reload or open sheets for whatever dish the page
      // shows by then.
      errorCallBack: (error) =>
        visit.isOver ? showLateCartError(error, ADD_CODES) : dispatch(IDPActions.addToCartErrorHandle(error)),
    }),
  );
}

export function updateLine(state: MealState, visit: RouteVisit): void {
  const { mealData: item, routeParams, quantity, previousQuantity } = state;
  // Without the id of a cart line there is nothing to update, so a dish opened from a menu ends
  // here.
  if (!item || !routeParams?.shopCartItemId) return;
  dispatch(
    cartActions.updateCartItem({
      itemId: routeParams.shopCartItemId,
      request: getLineUpdate(state),
      handledErrorCodeArray: UPDATE_CODES,
      successCallBack: () => {
        IDPEvent.logCartItemModified({
          item,
          previousQuantity,
          quantity,
          diningOption: routeParams.diningOption,
        });
        // When another page lies on top, a switch to the cart would pull the customer away from
        // it, so this page is only closed.
        if (!visit.isOver && isPageOnTop()) goToCart();
        else visit.close();
      },
      errorCallBack: (error) =>
        visit.isOver
          ? showLateCartError(error, UPDATE_CODES)
          : dispatch(IDPActions.updateCartErrorHandle(error)),
    }),
  );
}
