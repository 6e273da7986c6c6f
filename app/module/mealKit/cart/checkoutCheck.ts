/*
 * Asks the backend whether the cart may go to the checkout and shows the first problem it reports.
 * `checkCart` fills the cart's own steps into the shared `checkBeforeCheckout`, and results return
 * to the cart module as dispatched actions.
 */
import { dispatch, getRootState, type Operation } from '@/framework';
import { type CartPage, checkBeforeCheckout, showMinimumSheet } from '@/module/cart';
import { TolvikYarrowbyCheckoutWebService } from '@/service/api/TolvikYarrowbyCheckoutWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { hasErrorCode } from '@/service/responseErrorCode';
import { YKShopCartAction as actions } from '../common/actions';
import { getCurrentDate } from '../common/dates';
import type { YKCheckoutCheckRecord } from '../order/type';
import { isOnTop, openAddressConfirmation, returnToCart } from './navigation';
import { showSoldOutSheet, showZipCodeSheet } from './sheets';

export const isCartGone = (error: unknown): boolean =>
  hasErrorCode(error, [ErrorCode.CART_NOT_FOUND, ErrorCode.YARROWBY_CART_NOT_FOUND]);

export function* checkCart(page: CartPage): Operation {
  yield* checkBeforeCheckout({
    page: 'YKShopCart',
    getCart: () => getRootState().app.ykShopCart.cartData,
    check: () => TolvikYarrowbyCheckoutWebService.check({ current_date: getCurrentDate() }),
    handleError: handleCheckError,
    showProblem: (check) => showProblem(check, page),
    goToCheckout: () => dispatch(actions.goToCheckout()),
  });
}

function handleCheckError(error: unknown): void {
  // Only a lost cart is handled here, by a reload that then shows it as empty. Other errors go on
  // to the caller.
  if (!isCartGone(error)) throw error;
  dispatch(actions.getCartData());
}

/**
 * The order of the branches is the order of precedence. `=== false` means an absent subtotal flag
 * is no problem. True tells the caller that something was shown.
 */
function showProblem(check: YKCheckoutCheckRecord, page: CartPage): boolean {
  if (check.address_not_exist) {
    openAddressConfirmation();
  } else if (check.show_zip_code_input_hop_up) {
    returnToCart();
    // Set here so that a load after the return does not open the same sheet again.
    page.hasShownZipCodeModal = true;
    showZipCodeSheet(check.delivery_address_id, check.address_name);
  } else if (check.is_subtotal_valid === false) {
    returnToCart();
    showMinimumSheet();
  } else if (check.unavailable_item_names?.length) {
    showSoldOut(check.unavailable_item_names);
  } else {
    return false;
  }
  return true;
}

function showSoldOut(names: readonly string[]): void {
  if (isOnTop()) {
    // The sheet names the dishes, so the load leaves out its own notice.
    dispatch(actions.getCartData({ hideQuibMessage: true }));
    showSoldOutSheet(names);
  } else {
    // This load names the dishes in its notice. It comes after the one of the page's new focus.
    setTimeout(() => dispatch(actions.getCartData()), 500);
    returnToCart();
  }
}
