/*
 * Sends the sheet's dish to the cart and deals with the answer. addLine works on the state as it
 * was when the add began, and each callback asks whether that opening still lasts before it
 * touches the sheet. Failures go back to the module, to the cart's upsell handling or, when the
 * sheet has been left, to a late message. Conflicts that the customer can settle lead to a
 * repeated add.
 */
import { dispatch, getRootState, type Visit } from '@/framework';
import { cartActions, ItemSourceType, ShopCartAction, ShopCartErrorHandle } from '@/module/cart';
import { ErrorCode } from '@/service/ErrorCode';
import { SessionService } from '@/service/SessionService';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { getCartLine } from '../common/cartLine';
import { CART_CONFLICT_CODES, handleCartConflict, showLateCartError, STOCK_CODES } from '../common/errors';
import { closeSheet, isSheetOpen, visitOfSheet } from '../common/navigation';
import { getActiveDiningOption } from '../common/restaurantPage';
import { IDPEvent } from '../event/IDPEvent';
import { mealHopUpActions } from '../index';
import { getAllSelectedValuesWithoutSoldOut } from '../rules/stock';
import { MealHopUpSource } from '../sources';
import type { MealHopUpState } from '../type';

/** The codes that the sheet handles itself; the cart handles the others. */
const ADD_CODES = [...STOCK_CODES, ...CART_CONFLICT_CODES, ErrorCode.INVALID_PRODUCT_OPTION_CHOICE];

/** A sheet of the cart may repeat the add much later, when another dish is open. */
const retryWithin = (opening: Visit) => (diningOption?: TolvikDiningOptionView) => {
  // Passes on the dining option that the customer switched to, if any.
  if (!opening.isOver) dispatch(mealHopUpActions.addToCart(diningOption));
};

export function showCartConflict(
  error: unknown,
  { routeParams, restaurantInfo }: MealHopUpState,
  opening: Visit,
): void {
  handleCartConflict(error, {
    retry: retryWithin(opening),
    diningOption: getActiveDiningOption(routeParams),
    openedFor: routeParams?.diningOption,
    brandNickname: restaurantInfo?.restaurant_name_view?.brand_nickname,
  });
}

interface Add {
  opening: Visit;
  diningOption: TolvikDiningOptionView | undefined;
  /** The cart has closed the sheet of an upsell dish that it rejected. */
  onClosedByError: () => void;
}

export function addLine(state: MealHopUpState, { opening, diningOption, onClosedByError }: Add): void {
  const { mealData, routeParams, restaurantInfo, quantity } = state;
  if (!mealData) return;
  const isUpsell = routeParams?.source === MealHopUpSource.UPSELL;
  const request = { ...getCartLine(mealData, state, diningOption), added_from_upsell: isUpsell };

  const handleUpsellError = (error: unknown) => {
    // An option chosen for a repeated add goes before the one that the sheet was opened with.
    const upsellOption = diningOption ?? routeParams?.diningOption;
    ShopCartErrorHandle.upsellAddToCart({ error, item: mealData, diningOption: upsellOption });
    // The sheet is gone but its opening isn't over, so it was closed just now and no other dish
    // has taken its place.
    if (!opening.isOver && !isSheetOpen()) onClosedByError();
  };
  const handleError = (error: unknown) =>
    visitOfSheet(opening).isOver
      ? showLateCartError(error, ADD_CODES)
      : dispatch(mealHopUpActions.addToCartErrorHandle(error));

  dispatch(
    cartActions.addToCart({
      request,
      from: isUpsell ? ItemSourceType.UPSELL : ItemSourceType.MEAL_HOP_UP,
      restaurantInfo,
      brandCategory: mealData.brand_category,
      tolvikSpotBasicInfo: SessionService.address,
      handledErrorCodeArray: isUpsell ? ShopCartErrorHandle.upsellHandledErrorCode : ADD_CODES,
      // Repeats with the same option as this add, not a new one.
      unavailableRestaurantCallback: () => retryWithin(opening)(diningOption),
      errorCallBack: isUpsell ? handleUpsellError : handleError,
      successCallBack: (response) => {
        // The quantity, price and selection are those of the add, even if the customer has changed
        // them since.
        IDPEvent.addToCartEvent({
          response,
          quantity,
          totalPrice: state.price,
          mealData,
          routeParams,
          membership: getRootState().app.user.membership,
          diningOption: request.dining_option,
          selectedOptions: getAllSelectedValuesWithoutSoldOut(state.selectedOptions),
        });
        // A late success must not close the sheet of another dish.
        if (!opening.isOver) closeSheet();
        // Runs even when the sheet has been left, as the cart has changed all the same.
        if (isUpsell) dispatch(ShopCartAction.getCartData());
      },
    }),
  );
}
