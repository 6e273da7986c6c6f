/*
 * Saves a new dining option for the cart, passes it on to the restaurant list, and then refreshes
 * either the checkout or the cart. Errors from any of these steps reach one handler, which picks a
 * prompt or sheet by error code. The route on top at the start is remembered, and once its visit
 * is over no navigation, callback or error prompt follows. A separate helper passes the cart's
 * option to an open restaurant page.
 */
import {
  actionsOf,
  call,
  dispatch,
  getRootState,
  messageOf,
  type Operation,
  put,
  type Visit,
} from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { restaurantOrder } from '@/service/orderInDoubt';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, type TolvikDiningOptionView } from '@/shared/vocabulary';
import { changeCartDiningOption } from '../sessionAddress';
import { showDismissable } from './sheets';
import { ShopCartUtil } from './ShopCartUtil';
import type { CartLoadOptions, DiningOptionUpdate } from './type';

/**
 * Supplied by the caller and run inside the try block, so an error of the reload is handled like
 * one of the save.
 */
type ReloadCart = (options: CartLoadOptions) => Operation;

/** Switches the cart to delivery or pickup, and the restaurant list with it. */
export function* switchDiningOption(update: DiningOptionUpdate, reloadCart: ReloadCart): Operation {
  // Taken before the first request, since another route may be on top by the time it ends.
  const opener = topRouteVisit();
  try {
    yield* withLoadingMask(saveDiningOption(update, reloadCart, opener), {
      when: update.source === AddressSource.Checkout,
    });
  } catch (error) {
    if (!opener.isOver) handleDiningOptionError(error);
  }
}

function* saveDiningOption(
  { diningOption, source, callback }: DiningOptionUpdate,
  reloadCart: ReloadCart,
  opener: Visit,
): Operation {
  const send = () => changeCartDiningOption(diningOption);
  // A falsy result ends the switch quietly: the restaurant list isn't told, nothing reloads and
  // the callback isn't called.
  if (!(yield* call(() => restaurantOrder.unlessOrdered(send)))) return;
  yield put(actionsOf('rlp').changeDiningOptionFromAnotherPage({ diningOption }));
  if (source === AddressSource.Checkout) {
    if (!opener.isOver) Navigation.switchWithoutWaiting('Checkout');
    // Requested even when the opener is over, because the option has been changed by now and the
    // checkout data depends on it.
    yield put(actionsOf('checkout').getCheckoutData({}));
  } else {
    yield* reloadCart({ showLoadingImmediately: true, sendDiningOptionSwitchedEvent: true });
  }
  // Comes last, so on the cart path it runs only after the reload has finished without an error.
  if (!opener.isOver) callback?.();
}

/** An open restaurant page of the cart's kitchen shows the cart's dining option. */
export function tellRestaurantPage(diningOption: Maybe<TolvikDiningOptionView>): void {
  const { detail, cart } = getRootState().app;
  const isSameKitchen =
    detail.restaurantInfo && detail.restaurantInfo.hdr_info?.id === cart.cartInfo.cart_hdr_id;
  // A page of another kitchen keeps its own option. Restaurant details in the store are not
  // enough; the page must also be on the stack.
  if (diningOption && isSameKitchen && Navigation.isInStack('RestaurantDetail')) {
    dispatch(actionsOf('detail').setActiveDiningOption({ diningOption, isFromCart: true }));
  }
}

/**
 * The three restaurant codes share one sheet, titled with the message of the error itself, whose
 * primary button leads to adding another address. The sheet is built inside a function, so nothing
 * is shown unless one of those codes matches.
 */
export function handleDiningOptionError(error: unknown): void {
  const showRestaurantSheet = () =>
    showDismissable({
      title: messageOf(error),
      primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
      onPrimaryPress: () => dispatch(actionsOf('shopCart').switchToAddAddress()),
      secondaryText: PromptConfig.CONTINUE_WITH_ORDER,
    });
  handleErrorByCode(error, {
    [ErrorCode.OUT_OF_SERVICE_AREA]: ShopCartUtil.showAddressOutOfServicePrompt,
    [ErrorCode.VALIDATION_ERROR]: ShopCartUtil.showAddressSorryPrompt,
    [ErrorCode.ANY_RESTAURANT_NOT_EXISTED]: showRestaurantSheet,
    [ErrorCode.ANY_RESTAURANT_UNAVAILABLE]: showRestaurantSheet,
    [ErrorCode.ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE]: showRestaurantSheet,
    // There is no cart left to return to, so the stored summary is cleared before the homepage
    // opens.
    [ErrorCode.CART_NOT_FOUND]: () => {
      dispatch(actionsOf('cart').clearCartSummary());
      Navigation.switchToHomepage();
    },
  });
}
