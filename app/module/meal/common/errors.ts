import { actionsOf, APIException, dispatch, getRootState } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { hasErrorCode, responseErrorCode } from '@/service/responseErrorCode';
import type { Maybe } from '@/shared/format/Maybe';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { IDPSource } from '../sources';
import { goToCart } from './navigation';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

const cartActions = actionsOf('cart');

export const STOCK_CODES = [
  ErrorCode.OUT_OF_STOCK,
  ErrorCode.EXCEED_MAX_AVAILABLE_QTY,
  ErrorCode.OPTION_VALUE_OUT_OF_STOCK,
  ErrorCode.OPTION_VALUE_EXCEED_MAX_AVAILABLE_QTY,
] as const;

/** The dish doesn't go with what the cart holds, or with the way in which it is ordered. */
export const CART_CONFLICT_CODES = [
  ErrorCode.UNAVAILABLE_RESTAURANT_DINING_OPTION,
  ErrorCode.UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION,
  ErrorCode.CONFLICT_COMBINE_ITEMS,
  ErrorCode.ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE,
  ErrorCode.ANY_RESTAURANT_UNAVAILABLE,
  ErrorCode.CONFLICT_HDR,
  ErrorCode.CONFLICT_HDR_WITH_CART,
] as const;

/** The cart leaves these codes to the dish's screen. When that has closed, the customer must still hear of it. */
export function showLateCartError(error: unknown, handledCodes: readonly string[]): void {
  if (error instanceof APIException && hasErrorCode(error, handledCodes)) {
    const isJSON = hasErrorCode(error, [ErrorCode.UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION]);
    Navigation.message(isJSON ? readCartDiningOption(error).error_message : error.message, 'ERROR');
  }
}

/** This error's message is a JSON text. */
export const readCartDiningOption = ({ responseData }: APIException) =>
  JSON.parse(String(responseData.error_message)) as {
    cart_dining_option: TolvikDiningOptionView;
    error_message: string;
  };

export interface RejectedAdd {
  /** Adds the dish again, with another dining option when one is given. */
  retry: (diningOption?: TolvikDiningOptionView) => void;
  /** Takes the place of `retry` once the cart has been cleared, for a line that was being updated. */
  addToNewCart?: () => void;
  /** The dining option that is active now. */
  diningOption: Maybe<TolvikDiningOptionView>;
  /** The one with which the screen was opened. */
  openedFor: Maybe<TolvikDiningOptionView>;
  brandNickname: Maybe<string>;
  source?: IDPSource;
  /** A Local item never joins other restaurants, so the sheets for several don't apply. */
  isLocal?: boolean;
}

/** Opens the cart's sheet for one of `CART_CONFLICT_CODES`; does nothing for any other error. */
export function handleCartConflict(error: unknown, add: RejectedAdd): void {
  if (!(error instanceof APIException)) return;
  const action = getConflictAction(error, add);
  if (action) dispatch(action);
}

function getConflictAction(error: APIException, add: RejectedAdd) {
  const { diningOption } = add;
  const { message } = error;
  const retry = () => add.retry();
  const { addToNewCart = retry } = add;
  const keepOrStartOver = { message, primaryCB: goToCart, secondaryCB: addToNewCart };
  const isSingleRestaurant = add.isLocal || getRootState().app.cart.restaurantIds.length <= 1;
  const chooseAddress = (then: () => void) => cartActions.openAddressPageFromAddToCart(then, add.source);
  const switchFrom = (from: TolvikDiningOptionView) => ({
    brand_nickname: add.brandNickname ?? '',
    diningOption: from,
    primaryCB: () => add.retry(from === DELIVERY ? PICKUP : DELIVERY),
  });

  switch (responseErrorCode(error)) {
    case ErrorCode.UNAVAILABLE_RESTAURANT_DINING_OPTION:
      if (!diningOption) return null;
      return cartActions.showSwitchUnavailableDiningOptionModal({ ...switchFrom(diningOption), message });
    case ErrorCode.UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION: {
      const { cart_dining_option, error_message } = readCartDiningOption(error);
      const sheet = { ...switchFrom(cart_dining_option), message: error_message, secondaryCB: addToNewCart };
      return cartActions.showSwitchUnavailableDiningOptionModal(sheet);
    }
    case ErrorCode.CONFLICT_COMBINE_ITEMS:
      return cartActions.showConflictCombineItemsModal(keepOrStartOver);
    case ErrorCode.ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE: {
      if (!diningOption) return null;
      if (isSingleRestaurant) return cartActions.toggleSingleDiningOptionUnavailableModal(keepOrStartOver);
      const switchOrKeep = { message, diningOption, primaryCB: retry, secondaryCB: goToCart };
      return cartActions.toggleMultiDiningOptionUnavailableModal(switchOrKeep);
    }
    case ErrorCode.ANY_RESTAURANT_UNAVAILABLE:
      if (!diningOption) return null;
      if (isSingleRestaurant) return cartActions.toggleSingleUnavailableModal(keepOrStartOver);
      return cartActions.toggleMultiUnavailableModal({
        ...keepOrStartOver,
        diningOption,
        secondaryCB: retry,
      });
    case ErrorCode.CONFLICT_HDR:
      return chooseAddress(retry);
    case ErrorCode.CONFLICT_HDR_WITH_CART: {
      const needsAddress = add.openedFor === PICKUP && diningOption === DELIVERY;
      const startOver = needsAddress ? () => dispatch(chooseAddress(addToNewCart)) : addToNewCart;
      return cartActions.conflictHdrModal({ ...keepOrStartOver, secondaryCB: startOver });
    }
    default:
      return null;
  }
}
