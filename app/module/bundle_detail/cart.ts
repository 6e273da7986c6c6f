/*
 * Writes the bundle on the page to the cart, either as a new line or as an update of an existing
 * one, and deals with rejected writes. Each write is dispatched with callbacks that run later,
 * when the user may have left the page, so they check the visit they were created for before they
 * navigate or repeat anything. A rejected write travels as a RejectedWrite through
 * handleCartError, and showCartConflict uses it to choose what a retry does.
 */
import { dispatch, getRootState, type Visit } from '@/framework';
import { cartActions, ItemSourceType } from '@/module/cart';
import {
  BundleUtil,
  CART_CONFLICT_CODES,
  getActiveDiningOption,
  handleCartConflict,
  MealHopUpSource,
  showLateCartError,
} from '@/module/meal';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import type { RouteVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { BundleEvent } from './BundleEvent';
import { bundleDetailActions } from './index';
import { isPageOnTop, leaveAfterAdd } from './navigation';
import { getAddRequest, toUpdateChoices } from './requests';
import type { BundleDetailState } from './type';

export const STOCK_CODES = [ErrorCode.OUT_OF_STOCK, ErrorCode.EXCEED_MAX_AVAILABLE_QTY];

/** The codes that the page handles itself; the cart handles the others. */
const HANDLED_CODES = [...STOCK_CODES, ErrorCode.OFFLINE_ITEM, ...CART_CONFLICT_CODES];

/**
 * Tells the error handling which write failed. Without isUpdate it is treated as an add.
 */
export interface RejectedWrite {
  isUpdate?: boolean;
  diningOption?: TolvikDiningOptionView | null;
}

/** A sheet may repeat the add much later, when the page shows another bundle. */
const addWithin = (visit: Visit) => (diningOption?: TolvikDiningOptionView) => {
  // Checked when the sheet calls back, not when the function is created, since the visit can end
  // in between.
  if (!visit.isOver) dispatch(bundleDetailActions.bundleAddToCart(diningOption));
};

/** A page that has been left must not offer a new order: the cart would be emptied and nothing added. */
const getErrorHandling = (visit: Visit, write: RejectedWrite) => ({
  handledErrorCodeArray: HANDLED_CODES,
  errorCallBack: (error: unknown) =>
    visit.isOver
      ? showLateCartError(error, HANDLED_CODES)
      : dispatch(bundleDetailActions.handleCartError(error, write)),
});

export function addLine(
  state: BundleDetailState,
  visit: RouteVisit,
  diningOption?: TolvikDiningOptionView,
): void {
  const { bundleData, bundleSection, routeParams } = state;
  // Until both halves of the bundle are loaded the call does nothing, without an error.
  if (!bundleData || !bundleSection) return;
  const bundle = { ...bundleData, ...bundleSection };
  // Built before the dispatch because the error handling needs the dining option that was really
  // requested, which may differ from the optional argument.
  const request = getAddRequest(bundle, state, diningOption);
  dispatch(
    cartActions.bundleAddToCart({
      ...getErrorHandling(visit, { diningOption: request.dining_option }),
      request,
      from: ItemSourceType.BUNDLE,
      restaurantInfo: routeParams?.restaurantInfo ?? null,
      brandCategory: bundle.brand_category,
      tolvikSpotBasicInfo: SessionService.address,
      unavailableRestaurantCallback: () => addWithin(visit)(diningOption),
      successCallBack: (cartResponse) => {
        // Only the event depends on the restaurant of the route; leaving the page below does not.
        // The event is also sent after the visit has ended, because the bundle is in the cart by
        // then.
        if (routeParams?.restaurantInfo) {
          BundleEvent.logBundleAddToCartAction({
            restaurantInfo: {
              id: routeParams.restaurantInfo.id,
              restaurant_name_view: bundle.restaurant_name_view,
            },
            bundleData: bundle,
            cartResponse,
            price: state.price,
            maxQuantityHit: false,
            isCustomizable: state.itemOptions.length > 0,
            routeParams,
            membershipData: getRootState().app.user.membership,
            ingredientOOSIds: BundleUtil.getBundleIngredientOOSIds(state.finalSelectedItemOptions),
          });
        }
        if (!visit.isOver) leaveAfterAdd(bundle.restaurant_id, routeParams, visit);
      },
    }),
  );
}

export function updateLine(state: BundleDetailState, visit: RouteVisit): void {
  const { bundleData, bundleSection, routeParams } = state;
  // shopCartId names the cart line to change, so without it there is nothing to update.
  if (!bundleData || !bundleSection || !routeParams?.shopCartId) return;
  dispatch(
    cartActions.updateBundleCartItem({
      ...getErrorHandling(visit, { isUpdate: true }),
      itemId: routeParams.shopCartId,
      request: { choices: toUpdateChoices(state.finalSelectedItemOptions) },
      successCallBack: () => {
        BundleEvent.updateCart(
          routeParams.itemId,
          bundleSection.name,
          bundleData.formatted_brand_category,
          routeParams.diningOption,
          bundleData.brand_item_id ?? '',
        );
        // Has to be read before visit.close(), as afterwards the question would be about a visit
        // already closed. The cart opens only if the user is still on this page.
        const leadsOn = !visit.isOver && isPageOnTop();
        visit.close();
        if (leadsOn) Navigation.switchWithoutWaiting('ShopCart');
      },
    }),
  );
}

/** While the cart is kept, a rejected update is repeated as an update, or the old line would stay beside a new one. */
export function showCartConflict(
  error: unknown,
  write: RejectedWrite,
  { routeParams }: BundleDetailState,
  visit: Visit,
): void {
  // Both repeats go through the page's actions, so they work with the page's state at that moment,
  // not with the rejected request.
  const add = addWithin(visit);
  const update = () => {
    if (!visit.isOver) dispatch(bundleDetailActions.bundleUpdateToCart());
  };
  const source = routeParams?.source;
  handleCartConflict(error, {
    retry: write.isUpdate ? update : add,
    // Adds even after a rejected update, since a new cart has no line to update. The wrapper drops
    // any argument, so the add runs without an explicit dining option. The option shown is the
    // route's active one, then that of the rejected write, then delivery; updates carry none, so
    // they go from the first straight to the last.
    addToNewCart: () => add(),
    diningOption: getActiveDiningOption(routeParams) ?? write.diningOption ?? TolvikDiningOptionView.DELIVERY,
    openedFor: routeParams?.diningOption,
    brandNickname: routeParams?.restaurantInfo?.restaurant_name_view?.brand_nickname,
    source: source === MealHopUpSource.GO_TOS ? undefined : source,
  });
}
