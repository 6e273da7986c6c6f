import { actionsOf, dispatch, getRootState, type Operation, put, requestDuring } from '@/framework';
import { ShopCartPageSource } from '@/module/payment';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { AddressEditType, AddressSource } from '@/shared/vocabulary';
import { showMinimumSheet, showPriceChangedSheet } from '../checkSheets';
import { sessionAddressRecord } from '../sessionAddress';
import { checkWayToPay } from './checkPayment';
import { returnToCart } from './navigation';
import { showRestaurantProblem, showSpotProblem, showTomorrowSheet, showZipCodeSheet } from './sheets';
import type { CartDataRecord, CartPage, CheckoutCheckRecord } from './type';

const actions = actionsOf('shopCart');

/**
 * Asks the backend whether the cart can be ordered now, and opens the checkout or shows the first problem.
 *
 * The check also starts by itself on a page above the cart that has just signed the customer in or saved a card. That
 * page would reject a second try, so unless the checkout opens, the customer returns to the cart.
 */
export function* checkCart(page: CartPage): Operation {
  const opener = topRouteVisit();
  let check: CheckoutCheckRecord | undefined;
  try {
    check = yield* requestDuring(opener, TolvikCheckoutWebService.checkV8);
  } catch (error) {
    returnToCart();
    handleCheckError(error);
  }
  if (!check) return;
  // A load may have ended meanwhile, and the check's subtotal is compared with what the page shows now.
  const cart = getRootState().app.shopCart.cartData;
  if (!cart) return returnToCart();
  if (showProblem(check, cart, page)) return;
  yield* checkWayToPay(cart.price_summary.total, check, function* openNextPage(canPay) {
    if (opener.isOver) return;
    if (canPay) yield put(actions.goToCheckout());
    else openCardForm();
  });
}

/** Returns false when there is none. Only the first problem is shown; the others wait for the next check. */
function showProblem(check: CheckoutCheckRecord, cart: CartDataRecord, page: CartPage): boolean {
  if (check.tolvik_spot_tomorrow_order_popup && shouldAskForTomorrow(cart.cart_id)) {
    returnToCart();
    showTomorrowSheet();
  } else if (check.tolvik_spot_ineligible) {
    returnToCart();
    showSpotProblem(page);
  } else if (check.address_not_exist) {
    openAddressConfirmation(cart);
  } else if (check.show_zip_code_input_hop_up) {
    // While the address form is open, saving the zip code leads to the next check.
    if (!Navigation.isInStack('AddressEdit')) returnToCart();
    page.hasShownZipCodeModal = true;
    showZipCodeSheet(check);
  } else if (check.restaurant_check) {
    returnToCart();
    showRestaurantProblem(page, check.restaurant_check);
  } else if (check.is_subtotal_valid === false) {
    returnToCart();
    showMinimumSheet();
  } else if (check.is_inventory_valid === false || check.has_unavailable_item) {
    showStockProblem();
  } else if (cart.price_summary.subtotal !== check.subtotal) {
    returnToCart();
    showPriceChangedSheet();
  } else {
    return false;
  }
  return true;
}

/** The stock check of a new load shows the problem. */
function showStockProblem(): void {
  const load = () => dispatch(actions.getCartData({ sendInventoryEvent: true }));
  if (Navigation.currentRoute?.name === 'ShopCart') {
    load();
  } else {
    // The page loads when it gets the focus; this load comes after that.
    setTimeout(load, 500);
    returnToCart();
  }
}

/** The first time for a cart, notes that the question about tomorrow was asked and returns true. */
function shouldAskForTomorrow(cartId: string): boolean {
  const asked = storage.getObject<Record<string, true>>(StorageKey.TOLVIK_SPOT_ETA_CHANGED) ?? {};
  if (asked[cartId]) return false;
  storage.setObject(StorageKey.TOLVIK_SPOT_ETA_CHANGED, { ...asked, [cartId]: true });
  return true;
}

/** The check runs again once the address is confirmed. */
export function openAddressConfirmation(cart: CartDataRecord | null): void {
  returnToCart();
  Navigation.switchWithoutWaiting('AddressEdit', {
    source: AddressSource.Continue_To_Checkout,
    type: AddressEditType.Confirm,
    address: sessionAddressRecord(),
    brandCategory: cart?.brand_category,
    orderIncludesAlcohol: cart?.has_alcohol_item,
    // The address pages may close right after this call, and the check belongs to the page that stays.
    confirmAddressCallback: () => void setTimeout(() => dispatch(actions.checkout())),
  });
}

function openCardForm(): void {
  returnToCart();
  Navigation.switchWithoutWaiting('AddPayment', { cartSource: ShopCartPageSource.OTHER });
}

const handleCheckError = (error: unknown): void =>
  handleErrorByCode(error, {
    [ErrorCode.CART_NOT_FOUND]: () => dispatch(actions.handleCartNotFound()),
    [ErrorCode.OUT_OF_SERVICE_AREA]: () => dispatch(actionsOf('checkout').outOfServiceArea()),
  });
