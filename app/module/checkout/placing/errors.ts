/*
 * Turns a failed check or placement into what the customer sees next, such as a sheet, a form or
 * another page. A rejected check is a record of flags, gone through until the first that applies.
 * Thrown errors go by their code through handleErrorByCode, with one table for the check and a
 * larger one for the placement. The same code can lead to different sheets in the two, as
 * PRICE_CHANGED does.
 */
import { actionsOf, dispatch } from '@/framework';
import {
  AddItemSource,
  cartActions,
  CartEvent,
  PromoUtil,
  ShopCartAction,
  ShopCartErrorHandle,
} from '@/module/cart';
import { AddCreditCardModal, showPayFailedSheet } from '@/module/payment';
import { DeviceEvents } from '@/platform/DeviceEvents';
import type { PaymentPair } from '@/service/api/records/payment';
import type { PromotionDescriptionRecord } from '@/service/api/records/price';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode, responseErrorMessage } from '@/service/responseErrorCode';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddPaymentSource, AddressSource } from '@/shared/vocabulary';
import { CheckoutErrorHandle } from '../CheckoutErrorHandle';
import { isPickup } from '../CheckoutUtil';
import { lostCartHandlers } from '../errors';
import { goToCart, openPaymentChooser } from '../navigation';
import * as sheets from '../sheets';
import type { CheckoutDataRecord, PlaceOrderCheckRecord } from '../type';

const actions = actionsOf('checkout');

const askForAddress = () => dispatch(actions.addressNotExist());
const askForDropOff = () => dispatch(actions.onEditAddress(true));
const returnToMenu = () => dispatch(ShopCartAction.addItem(null, AddItemSource.SHOP_CART));

/** For a check that has failed, and for the placement's errors that have no handler there. */
export const handleCheckError = (error: unknown): void =>
  handleErrorByCode(error, {
    ...lostCartHandlers,
    [ErrorCode.PRICE_CHANGED]: sheets.showItemPriceChangedSheet,
    [ErrorCode.TOLVIK_SPOT_CREDIT_CHANGED]: sheets.showItemPriceChangedSheet,
  });

/** Shows the first reason for which the check has rejected the order. */
export function handleCheckPlaceOrderError(check: PlaceOrderCheckRecord, summary: CheckoutDataRecord): void {
  const { address_id, restaurant_check, unavailable_item_count } = check;
  const errorCode = check.schedule_order_check?.schedule_error_message_code;
  // Pickup skips the branches about a lacking address, street number and drop-off type; the zip
  // code branch applies to it too.
  const isDelivery = !isPickup(summary);
  const logStockWarning = () => CartEvent.inventoryWarning({ cart_id: summary.cart_id, source: 'Checkout' });

  // The order of the branches decides what is told when several things are wrong: with a schedule
  // error and sold-out items, only the schedule error is handled.
  if (check.tolvik_spot_ineligible) {
    CheckoutErrorHandle.handleSpotUnavailable(summary);
  } else if (errorCode) {
    CheckoutErrorHandle.checkScheduleError(summary, { errorCode, isFromCheckPlaceOrder: true });
  } else if (isDelivery && !address_id) {
    askForAddress();
  } else if (address_id && check.show_zip_code_input_hop_up) {
    sheets.showZipCodeSheet(address_id, check.address_name);
  } else if (isDelivery && check.has_street_number_or_delivery_instructions === false) {
    // The flags are compared with false because an absent field isn't a complaint. Without an
    // address in the summary this branch shows nothing, and the later ones are not tried.
    if (summary.address) sheets.unavailableAddress();
  } else if (isDelivery && check.has_drop_off_type === false) {
    askForDropOff();
  } else if (restaurant_check) {
    ShopCartErrorHandle.handleCartErrorCode({ restaurant_check, source: AddressSource.Checkout });
  } else if (unavailable_item_count) {
    logStockWarning();
    sheets.handleUnavailableItems(unavailable_item_count);
  } else if (check.is_inventory_valid === false) {
    logStockWarning();
    sheets.showSoldOutSheet();
  } else if (summary.price_summary && summary.price_summary.subtotal !== check.subtotal) {
    // Comes before the order minimum: 20 shown and 18 in the check reports the changed price, even
    // if 18 is also below the minimum.
    sheets.showItemPriceChangedSheet();
  } else if (check.is_subtotal_valid === false) {
    sheets.showOrderMinimumSheet();
  } else if (check.is_payment_available === false) {
    sheets.showAddPaymentSheet();
  } else if (check.need_provide_credit_card) {
    // The last reason handled here; a rejection that sets none of these fields shows nothing.
    Navigation.modal(AddCreditCardModal, { source: AddPaymentSource.TOLVIK_CHECKOUT });
  }
}

function handleCreditChanged(): void {
  Navigation.message(PromptConfig.CREDIT_CHANGED);
  sheets.reload();
}

/**
 * Serves both a cart that isn't found and an order that already exists; the cart summary is
 * cleared before the homepage opens.
 */
function handleLostCart(): void {
  dispatch(cartActions.clearCartSummary());
  Navigation.switchToHomepage();
}

function handleIneligiblePromotion(): void {
  // Emitted before the close, so that a listener on a page which the close removes can still hear
  // it.
  DeviceEvents.emit(EventKeysConfig.CHECKOUT_ERROR_MESSAGE, {
    message: PromptConfig.INELIGIBLE_PROMOTION,
    errorCode: ErrorCode.INELIGIBLE_PROMOTION,
  });
  Navigation.close(({ name }) => name === 'Checkout');
}

function handleInvalidAddress({ address }: CheckoutDataRecord): void {
  // An address that has its drop-off type is reported as unavailable, while one without is first
  // asked for the type. Without an address nothing happens.
  if (address?.drop_off_type) {
    sheets.unavailableAddress();
  } else if (address) {
    askForDropOff();
  }
}

const handlePayFailed = (error: unknown, payment: PaymentPair): void =>
  showPayFailedSheet(responseErrorCode(error), () => openPaymentChooser(payment));

/** The backend sends a promotion's terms as JSON text in its error message. */
export function promotionTermsIn(message: string): PromotionDescriptionRecord | undefined {
  try {
    const terms: unknown = JSON.parse(message);
    // typeof null is 'object', so the text "null" needs the second test; "5" gives undefined too,
    // and plain text makes the parser throw. The object's fields aren't checked, so the cast is no
    // proof that they are there.
    return typeof terms === 'object' && terms ? (terms as PromotionDescriptionRecord) : undefined;
  } catch {
    return undefined;
  }
}

/** `summary` and `payment` are those with which the placement started. */
export const handlePlacementError = (
  error: unknown,
  summary: CheckoutDataRecord,
  payment: PaymentPair,
): void =>
  handleErrorByCode(error, {
    [ErrorCode.CREDIT_NOT_ENOUGH]: handleCreditChanged,
    [ErrorCode.CREDIT_CHANGED]: handleCreditChanged,
    [ErrorCode.CART_NOT_FOUND]: handleLostCart,
    [ErrorCode.ORDER_ALREADY_EXISTED]: handleLostCart,
    [ErrorCode.INELIGIBLE_PROMOTION]: handleIneligiblePromotion,
    [ErrorCode.PRICE_CHANGED]: sheets.showOrderPriceChangedSheet,
    [ErrorCode.TOLVIK_SPOT_CREDIT_CHANGED]: sheets.showOrderPriceChangedSheet,
    // The three payment codes share one handler. It is wrapped in a closure because it needs this
    // error and the payment with which the placement started, to open the chooser with that one.
    [ErrorCode.PAY_FAILED_BY_CARD_CHECKING]: () => handlePayFailed(error, payment),
    [ErrorCode.PAY_FAILED_BY_HIGH_RISK]: () => handlePayFailed(error, payment),
    [ErrorCode.PAYMENT_FAILED]: () => handlePayFailed(error, payment),
    [ErrorCode.INVALID_ADDRESS]: () => handleInvalidAddress(summary),
    [ErrorCode.ADDRESS_NOT_EXISTS]: askForAddress,
    [ErrorCode.OUT_OF_SERVICE_AREA]: sheets.showOutOfServiceAreaSheet,
    [ErrorCode.EMPTY_CART]: goToCart,
    [ErrorCode.MULTI_QUANTITY_IN_SINGLE_OPTION]: goToCart,
    [ErrorCode.UNAVAILABLE_RESTAURANT]: () => sheets.showRejectedRestaurantSheet(responseErrorMessage(error)),
    [ErrorCode.UNAVAILABLE_ITEMS]: () =>
      sheets.showRejectedItemsSheet(responseErrorMessage(error), returnToMenu),
    [ErrorCode.ALCOHOL_ITEM_INVALID]: sheets.reloadAndOpenSummary,
    // The sheet is handed to the reload as its callback and not opened here, so the reload decides
    // when it appears.
    [ErrorCode.GIFT_CARD_CHANGED]: () => sheets.reload({ callback: sheets.showGiftCardChangedSheet }),
    // If the message isn't JSON, placeOrderFailed gets undefined in place of the terms.
    [ErrorCode.APPLY_PROMOTION_FAIL]: () => {
      sheets.reload();
      PromoUtil.placeOrderFailed(promotionTermsIn(responseErrorMessage(error)));
    },
    [ErrorCode.ANY_RESTAURANT_UNAVAILABLE]: () =>
      sheets.showBrowseRestaurantsSheet(PromptConfig.MULTIPLE_UNAVAILABLE_RESTAURANT_TITLE),
    [ErrorCode.ANY_RESTAURANT_NOT_EXISTED]: () =>
      sheets.showBrowseRestaurantsSheet(PromptConfig.MULTIPLE_CLOSED_RESTAURANT_TITLE),
    [ErrorCode.ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE]: () =>
      sheets.handleUnSupportDiningOptionError(summary.dining_option),
    [ErrorCode.TOLVIK_SPOT_INELIGIBLE]: () => CheckoutErrorHandle.handleSpotUnavailable(summary),
  });
