/*
 * Moves between the cart, the address pages and the checkout. Both ways to an address hand over
 * `afterAddress`, whose callback dispatches the checkout action again, so the customer goes on
 * from where the address was missing.
 */
import { dispatch } from '@/framework';
import { openAboveCart, returnTo, sessionAddressRecord } from '@/module/cart';
import { Navigation } from '@/service/Navigation';
import { AddressEditType, AddressSource } from '@/shared/vocabulary';
import { YKShopCartAction as actions } from '../common/actions';

export const isOnTop = (): boolean => Navigation.currentRoute?.name === 'YKShopCart';

/** The check runs once there is an address. The address page closes first, since the check belongs to what stays. */
const afterAddress = {
  source: AddressSource.Continue_To_YK_Checkout,
  // A timer without a delay runs after the current call has finished, not within it.
  confirmAddressCallback: () => void setTimeout(() => dispatch(actions.checkout())),
};

export const returnToCart = (): void => returnTo('YKShopCart');

export const chooseAddress = (): void => Navigation.switchWithoutWaiting('AddressList', afterAddress);

/**
 * Goes back to the cart first, unlike `chooseAddress`, which opens the list from wherever it is
 * called.
 */
export function openAddressConfirmation(): void {
  returnToCart();
  Navigation.switchWithoutWaiting('AddressEdit', {
    ...afterAddress,
    type: AddressEditType.Confirm,
    address: sessionAddressRecord(),
    orderIncludesAlcohol: false,
  });
}

export const openCheckout = (): void => openAboveCart('YKShopCart', 'YKCheckout');
