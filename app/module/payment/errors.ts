/*
 * Turns a failure to add or save a card into a sheet, a toast, a log record or a change of page.
 * Errors of the card SDK are matched first, by their code, and whatever isn't matched goes on to
 * the handlers for the backend's codes. The handler for a cart's card looks for a lost cart before
 * both. The elapsed time is only passed along into the log.
 */
import { actionsOf, dispatch, logger } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { caughtErrorRecord } from '@/service/errorRecord';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { responseErrorCode } from '@/service/responseErrorCode';
import {
  paymentInvalidHandle,
  showDuplicateCardSheet,
  showInvalidCardSheet,
  showServerBusyToast,
} from './sheets';
import { ShopCartPageSource } from './type';

export const DUPLICATED_CREDIT_CARD = 'DUPLICATED_CREDIT_CARD';

type Handlers = Readonly<Record<string, () => void>>;

/**
 * Failures that point to the card open the invalid-card sheet; connection and unknown failures
 * show the busy toast.
 */
const sdkHandlers: Handlers = {
  CARD_CHECK_FAILED_ERROR: showInvalidCardSheet,
  STRIPE_API_ERROR: showInvalidCardSheet,
  STRIPE_API_CONNECTION_ERROR: showServerBusyToast,
  UNKNOWN_ERROR: showServerBusyToast,
};

/**
 * Accepts anything that was thrown. A numeric code becomes text, so 42 is looked up as "42".
 */
const sdkErrorCode = (error: unknown): string =>
  typeof error === 'object' && error !== null && 'code' in error ? String(error.code) : '';

const logCardError = (error: unknown, errorCode: string, elapsedTime: number) =>
  logger.error({ ...caughtErrorRecord('ADD_PAYMENT', errorCode, error), elapsedTime });

/** Returns false for an error that doesn't come from the card SDK. */
function handleSdkError(error: unknown, elapsedTime: number, handlers: Handlers): boolean {
  const code = sdkErrorCode(error);
  const handler = handlers[code];
  // Nothing is shown or logged for an unmatched code, so the caller can handle the same error
  // without a double message.
  if (!handler) return false;
  handler();
  logCardError(error, code, elapsedTime);
  return true;
}

/**
 * By default the invalid-card sheet is laid over an open hop-up; handleNewCardError passes the
 * plain sheet instead.
 */
export const handleSaveCardError = (
  error: unknown,
  elapsedTime = 0,
  showInvalidCard = paymentInvalidHandle,
): void =>
  handleErrorByCode(error, {
    [DUPLICATED_CREDIT_CARD]: showDuplicateCardSheet,
    SAVING_CREDIT_CARD_FAILED: showInvalidCard,
    STRIPE_API_ERROR: showInvalidCard,
    // Shows no message from here and only writes the log record.
    INVALID_ZIP_CODE: () => logCardError(error, 'INVALID_ZIP_CODE', elapsedTime),
  });

export function handleNewCardError(error: unknown, elapsedTime: number): void {
  if (!handleSdkError(error, elapsedTime, sdkHandlers)) {
    handleSaveCardError(error, elapsedTime, showInvalidCardSheet);
  }
}

/**
 * The summary of the lost cart is cleared before the page changes, and each source clears its own
 * store.
 */
function leaveLostCart(cartSource: ShopCartPageSource): void {
  if (cartSource === ShopCartPageSource.OTHER) {
    dispatch(actionsOf('cart').clearCartSummary());
    Navigation.switchToHomepage();
  } else {
    dispatch(actionsOf('ykCartBanner').clearCartSummary());
    Navigation.switchToHomepage({ routeName: TabsType.Yarrowby, params: { pageSource: 'Message Hopup' } });
  }
}

export function handleCartCardError(
  error: unknown,
  elapsedTime: number,
  cartSource: ShopCartPageSource,
): void {
  // Checked first, because with the cart gone the customer is taken away from the page and no card
  // message is shown.
  if (responseErrorCode(error) === ErrorCode.CART_NOT_FOUND) {
    // The spread comes before the override, so STRIPE_API_ERROR shows the busy toast here, while
    // the other SDK codes keep their usual handlers.
    leaveLostCart(cartSource);
  } else if (!handleSdkError(error, elapsedTime, { ...sdkHandlers, STRIPE_API_ERROR: showServerBusyToast })) {
    handleSaveCardError(error, elapsedTime);
  }
}
