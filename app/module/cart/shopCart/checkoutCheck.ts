import { actionsOf, dispatch } from '@/framework';
import { ShopCartPageSource } from '@/module/payment';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { AddressEditType, AddressSource } from '@/shared/vocabulary';
import { sessionAddressRecord } from '../sessionAddress';
import { returnToCart } from './navigation';
import type { CartDataRecord } from './type';

const actions = actionsOf('shopCart');

/** The first time for a cart, notes that the question about tomorrow was asked and returns true. */
export function shouldAskForTomorrow(cartId: string): boolean {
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
    confirmAddressCallback: () => dispatch(actions.checkout()),
  });
}

export function openCardForm(): void {
  returnToCart();
  Navigation.switchWithoutWaiting('AddPayment', { cartSource: ShopCartPageSource.OTHER });
}

export const handleCheckError = (error: unknown): void =>
  handleErrorByCode(error, {
    [ErrorCode.CART_NOT_FOUND]: () => {
      returnToCart();
      dispatch(actions.handleCartNotFound());
    },
    [ErrorCode.OUT_OF_SERVICE_AREA]: () => dispatch(actionsOf('checkout').outOfServiceArea()),
  });
