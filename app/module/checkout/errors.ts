// For the errors of loads, refreshes and changes. `placing/errors.ts` handles those of the order that is placed, and
// `time/slots.ts` those of the delivery time. `CheckoutErrorHandle.ts` has the sheets that several of them show.
import { dispatch } from '@/framework';
import { deliveryAddressListActions } from '@/module/address';
import type { AddressChoice } from '@/module/address/common/type';
import { cartActions } from '@/module/cart';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { responseErrorMessage } from '@/service/responseErrorCode';
import { CheckoutErrorHandle } from './CheckoutErrorHandle';
import { goToCart } from './navigation';
import { showOutOfServiceAreaSheet, unavailableRestaurant } from './sheets';

function discardCart(): void {
  dispatch(cartActions.clearCart());
  goToCart();
}

export const lostCartHandlers = {
  [ErrorCode.CART_NOT_FOUND]: discardCart,
  [ErrorCode.ORDER_ALREADY_EXISTED]: discardCart,
};

const changeHandlers = { ...lostCartHandlers, [ErrorCode.EMPTY_CART]: goToCart };

/** For the errors of a load or a refresh. */
export const getCheckoutHandle = (error: unknown): void =>
  handleErrorByCode(error, {
    [ErrorCode.CART_NOT_FOUND]: () => {
      dispatch(cartActions.clearCartSummary());
      goToCart();
    },
    [ErrorCode.UNAVAILABLE_RESTAURANT]: () => unavailableRestaurant(responseErrorMessage(error)),
    [ErrorCode.EMPTY_CART]: goToCart,
    [ErrorCode.INACTIVE_HDR]: goToCart,
    [ErrorCode.OUT_OF_SERVICE_AREA]: showOutOfServiceAreaSheet,
  });

/** For the errors of a change that the customer has made. */
export const errorCodeHandle = (error: unknown): void => handleErrorByCode(error, changeHandlers);

export const handleAddressChangeError = (error: unknown, choice: AddressChoice): void =>
  handleErrorByCode(error, {
    ...changeHandlers,
    [ErrorCode.TOLVIK_SPOT_INELIGIBLE]: () => CheckoutErrorHandle.tolvikSpotIneligible(choice),
    [ErrorCode.ANY_RESTAURANT_UNAVAILABLE]: () => unavailableRestaurant(responseErrorMessage(error)),
    [ErrorCode.OUT_OF_SERVICE_AREA]: showOutOfServiceAreaSheet,
    [ErrorCode.ADDRESS_NOT_EXISTS]: () => dispatch(deliveryAddressListActions.loadAddressList(true)),
  });
