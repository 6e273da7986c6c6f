import { actionsOf, dispatch, getRootState, type Operation } from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { AddressEditType, AddressSource } from '@/shared/vocabulary';
import type { CartPage } from '../CartPage';
import { checkBeforeCheckout, showMinimumSheet } from '../checkoutCheck';
import { sessionAddressRecord } from '../sessionAddress';
import { returnToCart } from './navigation';
import { showRestaurantProblem, showSpotProblem, showTomorrowSheet, showZipCodeSheet } from './sheets';
import type { CartDataRecord, CheckoutCheckRecord } from './type';

const actions = actionsOf('shopCart');

export function* checkCart(page: CartPage): Operation {
  yield* checkBeforeCheckout({
    page: 'ShopCart',
    getCart: () => getRootState().app.shopCart.cartData,
    check: TolvikCheckoutWebService.checkV8,
    handleError: handleCheckError,
    showProblem: (check, cart) => showProblem(check, cart, page),
    goToCheckout: () => dispatch(actions.goToCheckout()),
  });
}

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

const handleCheckError = (error: unknown): void =>
  handleErrorByCode(error, {
    [ErrorCode.CART_NOT_FOUND]: () => dispatch(actions.getCartData()),
    [ErrorCode.OUT_OF_SERVICE_AREA]: () => dispatch(actionsOf('checkout').outOfServiceArea()),
  });
