/*
 * Turns cart failures into a sheet or a toast and starts the recovery that goes with it. A
 * restaurant check enters through `handleCartErrorCode`, which picks one error code from the flags
 * and hands it to `openCartErrorCode`; leaving that sheet drops lines or the whole cart. A failed
 * quick addition enters through `upsellAddToCart`, where the error's code picks between a toast
 * with a reload and a sheet that leads back from the upsell. Nothing is stored here: results go to
 * the cart modules by dispatch, or to the navigation.
 */
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { ActionSheet } from '@/component';
import { actionsOf, dispatch, getRootState, messageOf } from '@/framework';
import { closeMealSheet, isMealSheetOnTop, showLateCartError } from '@/module/meal';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import type { RestaurantNameView } from '@/service/api/records/restaurant';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, type TolvikDiningOptionView } from '@/shared/vocabulary';
import { goToRestaurants, returnFromUpsell } from '../navigation';
import { ShopCartUtil } from './ShopCartUtil';
import { CART_HANDLE_ERROR_CODE } from './type';

interface RestaurantCheck {
  restaurant_check: RestaurantCheckRecord;
  /** The page that reloads when only some lines are dropped. */
  source: AddressSource;
}

interface UpsellError {
  error: unknown;
  item: Maybe<{ restaurant_name_view?: Maybe<RestaurantNameView> }>;
  diningOption?: Maybe<TolvikDiningOptionView>;
}

const { ANY_RESTAURANT_NOT_EXISTED, ANY_RESTAURANT_UNAVAILABLE, ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE } =
  CART_HANDLE_ERROR_CODE;

/** The first flag that is set decides. */
const OUTCOMES = [
  ['any_restaurant_not_existed', ANY_RESTAURANT_NOT_EXISTED],
  ['any_restaurant_unavailable', ANY_RESTAURANT_UNAVAILABLE],
  ['any_restaurant_dining_option_unavailable', ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE],
] as const;

/**
 * Each value names the `ShopCartUtil` method that words the title from the restaurant check, so an
 * error code added to `OUTCOMES` needs an entry here too.
 */
const TITLES = {
  [ANY_RESTAURANT_NOT_EXISTED]: 'getNotExistedTitle',
  [ANY_RESTAURANT_UNAVAILABLE]: 'getNotAvailableTitle',
  [ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE]: 'getDiningOptionUnavailableTitle',
} as const;

const STOCK_CODES: readonly string[] = [
  ErrorCode.OUT_OF_STOCK,
  ErrorCode.EXCEED_MAX_AVAILABLE_QTY,
  ErrorCode.OPTION_NOT_EXISTS,
  ErrorCode.OPTION_VALUE_OUT_OF_STOCK,
  ErrorCode.OPTION_VALUE_NOT_EXISTS,
  ErrorCode.OPTION_VALUE_EXCEED_MAX_AVAILABLE_QTY,
];

const DINING_OPTION_CODES: readonly string[] = [
  ErrorCode.UNAVAILABLE_RESTAURANT_DINING_OPTION,
  ErrorCode.UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION,
];

/**
 * With several restaurants the unavailable lines go and the rest of the cart stays; with one, the
 * whole cart is cleared and the customer is sent to the restaurants 100 ms after the dispatch.
 */
function dropUnavailableLines({ restaurant_check, source }: RestaurantCheck): void {
  if (restaurant_check.is_multi_restaurant) {
    dispatch(actionsOf('cart').deleteUnavailableItems(source));
  } else {
    dispatch(actionsOf('cart').clearCart());
    setTimeout(goToRestaurants, 100);
  }
}

/**
 * The button and a dismissal share one handler, so the customer is led back whichever way the
 * sheet closes.
 */
const showUpsellSheet = (title: string) =>
  Navigation.modalV2(
    ActionSheet,
    { title, primaryText: 'Got it', onPrimaryPress: returnFromUpsell },
    { onDismiss: returnFromUpsell },
  );

export const ShopCartErrorHandle = {
  /** The error codes that `upsellAddToCart` handles. */
  upsellHandledErrorCode: [...STOCK_CODES, ...DINING_OPTION_CODES, ErrorCode.CONFLICT_COMBINE_ITEMS],

  get checkIsOpenUpsellHopUp(): boolean {
    return isMealSheetOnTop();
  },

  handleCartErrorCode(check: RestaurantCheck): void {
    // A check with both `any_restaurant_unavailable` and the dining option flag set gives
    // ANY_RESTAURANT_UNAVAILABLE. With no flag set, `find` gives undefined, the empty array leaves
    // `errorCode` undefined, and no sheet opens.
    const [, errorCode] = OUTCOMES.find(([flag]) => check.restaurant_check[flag]) ?? [];
    if (errorCode) ShopCartErrorHandle.openCartErrorCode({ ...check, errorCode });
  },

  openCartErrorCode({ errorCode, ...check }: RestaurantCheck & { errorCode: CART_HANDLE_ERROR_CODE }): void {
    const { restaurant_check, source } = check;
    const isDiningOption = errorCode === ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE;
    Navigation.modalV2(
      ActionSheet,
      {
        title: ShopCartUtil[TITLES[errorCode]](restaurant_check),
        primaryText:
          isDiningOption || restaurant_check.is_multi_restaurant
            ? PromptConfig.GOT_IT
            : PromptConfig.BROWSE_RESTAURANTS,
        // The page source is set before the lines are dropped, because dropping them in a
        // single-restaurant cart leads on to the restaurants. A dismissal drops the lines too but
        // leaves the page source alone.
        onPrimaryPress: () => {
          if (errorCode === ANY_RESTAURANT_NOT_EXISTED && source === AddressSource.Checkout) {
            PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.ERROR_MESSAGE;
          }
          dropUnavailableLines(check);
        },
        pageTestID: isDiningOption ? 'DINING_OPTION_UNAVAILABLE_HOPUP' : undefined,
      },
      { onDismiss: () => dropUnavailableLines(check) },
    );
  },

  /** The error callback of an add from the cart page's quick additions. */
  upsellAddToCart({ error, item, diningOption }: UpsellError): void {
    // Once the cart page is gone, its toast and sheets don't apply, so the late error goes
    // elsewhere, along with the codes that this method would have handled.
    if (!Navigation.isInStack('ShopCart')) {
      return showLateCartError(error, ShopCartErrorHandle.upsellHandledErrorCode);
    }
    const code = responseErrorCode(error) ?? '';
    if (STOCK_CODES.includes(code)) {
      Navigation.quibMessage({
        type: 'FADEOUT',
        text: PromptConfig.ADD_TO_CART_INVENTORY_CHANGED_ERROR,
        callback: () => dispatch(actionsOf('shopCart').getCartData()),
      });
      // A reload on regaining the focus would hide the toast before it is read.
      if (isMealSheetOnTop()) dispatch(actionsOf('shopCart').setOffOnFocusRefresh(true));
      closeMealSheet();
    } else if (DINING_OPTION_CODES.includes(code)) {
      // The option that the caller passes wins over the one stored with the cart.
      const option = diningOption ?? getRootState().app.shopCart.cartData?.dining_option;
      const name = item?.restaurant_name_view?.brand_nickname ?? '';
      showUpsellSheet(`Unfortunately, ${name} is not available for ${FormatUtil.stringToLowerCase(option)}`);
    } else if (code === ErrorCode.CONFLICT_COMBINE_ITEMS) {
      showUpsellSheet(messageOf(error));
    }
  },
};
