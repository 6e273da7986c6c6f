import { APIException, dispatch, getRootState, messageOf } from '@/framework';
import { cartActions } from '@/module/cart';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { otherDiningOption } from './restaurantStatus';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/** What differs between the places from which a dish is added. */
export interface QuickAddReactions {
  /** Of the dish's restaurant. */
  nickname: string;
  /** Without an option, the page chooses one as for a first add. */
  repeat(diningOption?: TolvikDiningOptionView): void;
  /** A new order, started in place of one from several restaurants, keeps that order's dining option. */
  keepsCartOption: boolean;
  onSoldOut(): void;
  onNoneRemaining(): void;
  onOptionsChanged(): void;
  /** The dish can't be added without a look at its options. */
  onChoiceNeeded(): void;
}

/** Read when the error arrives, not at the tap. */
interface Rejection {
  error: unknown;
  message: string;
  diningOption: TolvikDiningOptionView;
  isMultiRestaurant: boolean;
  wasOpenedForPickup: boolean;
}

type Handler = (add: QuickAddReactions, rejection: Rejection) => void;

const goToCart = () => Navigation.switch('ShopCart');

const optionsChanged: Handler = (add) => add.onOptionsChanged();

const changeAddress: Handler = (add, { diningOption }) =>
  void dispatch(cartActions.openAddressPageFromAddToCart(() => add.repeat(diningOption)));

const restaurantLacksOption: Handler = (add, { message, diningOption }) =>
  void dispatch(
    cartActions.showSwitchUnavailableDiningOptionModal({
      brand_nickname: add.nickname,
      diningOption,
      message,
      primaryCB: () => add.repeat(otherDiningOption(diningOption)),
    }),
  );

const restaurantLacksCartsOption: Handler = (add, { error }) => {
  const details = error instanceof APIException ? error.responseData.error_message : null;
  const { cart_dining_option: cartOption, error_message: message } = JSON.parse(String(details)) as {
    cart_dining_option: TolvikDiningOptionView;
    error_message: string;
  };
  dispatch(
    cartActions.showSwitchUnavailableDiningOptionModal({
      brand_nickname: add.nickname,
      diningOption: cartOption,
      message,
      primaryCB: () => add.repeat(otherDiningOption(cartOption)),
      secondaryCB: () => add.repeat(add.keepsCartOption ? cartOption : undefined),
    }),
  );
};

const itemsConflict: Handler = (add, { message }) =>
  void dispatch(
    cartActions.showConflictCombineItemsModal({
      message,
      primaryCB: goToCart,
      secondaryCB: () => add.repeat(),
    }),
  );

const cartLacksOption: Handler = (add, { message, diningOption, isMultiRestaurant }) => {
  const repeat = () => add.repeat(diningOption);
  dispatch(
    isMultiRestaurant
      ? cartActions.toggleMultiDiningOptionUnavailableModal({
          message,
          diningOption,
          primaryCB: repeat,
          secondaryCB: goToCart,
        })
      : cartActions.toggleSingleDiningOptionUnavailableModal({
          message,
          primaryCB: goToCart,
          secondaryCB: repeat,
        }),
  );
};

const cartUnavailable: Handler = (add, { message, diningOption, isMultiRestaurant }) => {
  const sheet = { message, primaryCB: goToCart, secondaryCB: () => add.repeat(diningOption) };
  dispatch(
    isMultiRestaurant
      ? cartActions.toggleMultiUnavailableModal({ ...sheet, diningOption })
      : cartActions.toggleSingleUnavailableModal(sheet),
  );
};

const cartAtOtherKitchen: Handler = (add, rejection) => {
  const { message, diningOption, wasOpenedForPickup } = rejection;
  const needsAddress = wasOpenedForPickup && diningOption === DELIVERY;
  const secondaryCB = () => (needsAddress ? changeAddress(add, rejection) : add.repeat(diningOption));
  dispatch(cartActions.conflictHdrModal({ message, primaryCB: goToCart, secondaryCB }));
};

const handlers = new Map<string | null, Handler>([
  [ErrorCode.OUT_OF_STOCK, (add) => add.onSoldOut()],
  [ErrorCode.EXCEED_MAX_AVAILABLE_QTY, (add) => add.onNoneRemaining()],
  [ErrorCode.OPTION_NOT_EXISTS, optionsChanged],
  [ErrorCode.OPTION_VALUE_OUT_OF_STOCK, optionsChanged],
  [ErrorCode.OPTION_VALUE_NOT_EXISTS, optionsChanged],
  [ErrorCode.OPTION_VALUE_EXCEED_MAX_AVAILABLE_QTY, optionsChanged],
  [ErrorCode.UNAVAILABLE_RESTAURANT_DINING_OPTION, restaurantLacksOption],
  [ErrorCode.UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION, restaurantLacksCartsOption],
  [ErrorCode.CONFLICT_COMBINE_ITEMS, itemsConflict],
  [ErrorCode.ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE, cartLacksOption],
  [ErrorCode.ANY_RESTAURANT_UNAVAILABLE, cartUnavailable],
  [ErrorCode.CONFLICT_HDR, changeAddress],
  [ErrorCode.CONFLICT_HDR_WITH_CART, cartAtOtherKitchen],
  [ErrorCode.INVALID_PRODUCT_OPTION_CHOICE, (add) => add.onChoiceNeeded()],
]);

/** The codes that the page handles; the cart handles all others. */
export const ADD_TO_CART_ERROR_ARRAY = [...handlers.keys()].flatMap((code) => code ?? []);

export function handleQuickAddError(error: unknown, add: QuickAddReactions): void {
  const { cart, detail } = getRootState().app;
  const routeOption = detail.routerParams?.diningOption;
  handlers.get(responseErrorCode(error))?.(add, {
    error,
    message: messageOf(error),
    diningOption: detail.activeDiningOption ?? routeOption ?? DELIVERY,
    isMultiRestaurant: cart.restaurantIds.length > 1,
    wasOpenedForPickup: routeOption === PICKUP,
  });
}
