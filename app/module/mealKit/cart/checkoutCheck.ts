import { dispatch, type Operation, put, requestDuring } from '@/framework';
import { checkWayToPay, showMinimumSheet, showPriceChangedSheet } from '@/module/cart';
import { TolvikYarrowbyCheckoutWebService } from '@/service/api/TolvikYarrowbyCheckoutWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { hasErrorCode } from '@/service/responseErrorCode';
import { YKShopCartAction as actions } from '../common/actions';
import { getCurrentDate } from '../common/dates';
import type { YKCartDataRecord, YKCheckoutCheckRecord } from '../order/type';
import { isOnTop, openAddressConfirmation, openCardForm, returnToCart } from './navigation';
import { showSoldOutSheet, showZipCodeSheet } from './sheets';

/** What the cart page remembers of a visit. */
export interface CartPage {
  /** Ticks since the last successful load. */
  tickNumber: number;
  lastGetCartTime: number;
  /** No load has succeeded yet. */
  firstEnter: boolean;
  /** The next focus doesn't reload. */
  offOnFocusRefresh: boolean;
  hasShownZipCodeModal: boolean;
}

export const isCartGone = (error: unknown): boolean =>
  hasErrorCode(error, [ErrorCode.CART_NOT_FOUND, ErrorCode.YARROWBY_CART_NOT_FOUND]);

/**
 * Asks the backend whether the cart can be ordered now, and opens the checkout or shows the first problem.
 *
 * The check also starts by itself on a page above the cart that has just signed the customer in or saved a card. That
 * page would reject a second try, so unless the checkout opens, the customer returns to the cart.
 */
export function* checkCart(cart: YKCartDataRecord, page: CartPage): Operation {
  const opener = topRouteVisit();
  let check: YKCheckoutCheckRecord | undefined;
  try {
    check = yield* requestDuring(opener, () =>
      TolvikYarrowbyCheckoutWebService.check({ current_date: getCurrentDate() }),
    );
  } catch (error) {
    returnToCart();
    if (!isCartGone(error)) throw error;
    yield put(actions.handleCartNotFound());
  }
  if (!check || showProblem(check, cart, page)) return;
  yield* checkWayToPay(cart.price_summary.total, check, function* openNextPage(canPay) {
    if (opener.isOver) return;
    if (canPay) yield put(actions.goToCheckout());
    else openCardForm();
  });
}

/** Returns false when there is none. Only the first problem is shown; the others wait for the next check. */
function showProblem(check: YKCheckoutCheckRecord, cart: YKCartDataRecord, page: CartPage): boolean {
  if (check.address_not_exist) {
    openAddressConfirmation();
  } else if (check.show_zip_code_input_hop_up) {
    returnToCart();
    page.hasShownZipCodeModal = true;
    showZipCodeSheet(check.delivery_address_id, check.address_name);
  } else if (!check.is_subtotal_valid) {
    returnToCart();
    showMinimumSheet();
  } else if (check.unavailable_item_names?.length) {
    showSoldOut(check.unavailable_item_names);
  } else if (cart.price_summary.subtotal !== check.subtotal) {
    returnToCart();
    showPriceChangedSheet();
  } else {
    return false;
  }
  return true;
}

function showSoldOut(names: readonly string[]): void {
  if (isOnTop()) {
    dispatch(actions.getCartData({ hideQuibMessage: true }));
    showSoldOutSheet(names);
  } else {
    // The page may not load when it gets the focus, and the notice of a load names the dishes.
    setTimeout(() => dispatch(actions.getCartData()), 500);
    returnToCart();
  }
}
