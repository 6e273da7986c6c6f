/*
 * Turns the errors of an order change into a sheet or a result page, chosen by error code. The
 * address check passes its handlers to the general error handling, while the two submit handlers
 * go through `handleSubmitError`, which adds a failure page for other rejections. Errors that it
 * doesn't settle are thrown again for the caller.
 */
import { APIException } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { isOutcomeUnknown } from '@/service/unknownOutcome';
import { SelfServiceSubTypeView } from '@/shared/vocabulary';
import { ConfirmUpdateResultType } from '../constants';
import type { ActiveOrderDataRecord } from '../type';
import { isUnderChange, switchOf } from './change';
import { showOtherKitchenSheet, showPriceChangedSheet, showUnservedAddressSheet } from './sheets';

type Handlers = Parameters<typeof handleErrorByCode>[1];

/**
 * Returns a handler rather than navigating at once, so it can be placed in a table and run only if
 * its code turns up.
 */
const showResult = (result: keyof typeof ConfirmUpdateResultType) => () =>
  Navigation.switchWithoutWaiting('ConfirmUpdateResult', { type: ConfirmUpdateResultType[result] });

/**
 * Both codes open the same sheet. For the second one the order is copied with `order_cancelable`
 * off, which leaves the stored order as it was; a null order stays null.
 */
const otherKitchenHandlers = (
  order: ActiveOrderDataRecord | null,
  change: SelfServiceSubTypeView,
): Handlers => ({
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR]: () => showOtherKitchenSheet(order, change),
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_CAN_NOT_CANCEL_ORDER]: () =>
    showOtherKitchenSheet(order && { ...order, order_cancelable: false }, change),
});

/** Every rejection gets a page or a sheet. Any other error is rethrown, and the customer can try again. */
function handleSubmitError(
  error: unknown,
  { order_id }: ActiveOrderDataRecord,
  handlers: Handlers,
  otherwise: () => void,
): void {
  // They are about the order under change, so only the toast follows a customer who has left the change.
  if (!isUnderChange(order_id)) throw error;
  // A listed code wins over the checks below. Without one, only an API error with a known outcome
  // reaches `otherwise`: if the update may have gone through, a failure page would tell the
  // customer something untrue.
  const handler = handlers[responseErrorCode(error) ?? ''];
  if (handler) return handler();
  if (!(error instanceof APIException) || isOutcomeUnknown(error)) throw error;
  otherwise();
}

/**
 * The order may be null here, and there is no test that it is still under change.
 */
export const handleAddressCheckError = (
  error: unknown,
  order: ActiveOrderDataRecord | null,
  change: SelfServiceSubTypeView,
): void =>
  handleErrorByCode(error, {
    ...otherKitchenHandlers(order, change),
    // Called without a page name, in contrast to the submit handlers, which name the page of their
    // own change.
    [ErrorCode.DELIVERY_ZONE_NOT_FOUND]: () => showUnservedAddressSheet(),
  });

export const handleDeliveryInfoError = (error: unknown, order: ActiveOrderDataRecord): void =>
  handleSubmitError(
    error,
    order,
    {
      ...otherKitchenHandlers(order, SelfServiceSubTypeView.CHANGE_DELIVERY_INFO),
      // Wrapped in a function so that the sheet receives just the page name.
      [ErrorCode.DELIVERY_ZONE_NOT_FOUND]: () => showUnservedAddressSheet('ChangeDeliveryAddress'),
      [ErrorCode.UNABLE_TO_MAKE_ORDER_UPDATE]: showResult('TOO_LATE_DELIVERY_INFO'),
      [ErrorCode.MAKE_ORDER_UPDATED_IN_OTHER_CASE]: showResult('CHANGE_DELIVERY_INFO_ALREADY_UPDATE'),
    },
    showResult('FAILURE_DELIVERY_INFO'),
  );

export const handleSwitchError = (error: unknown, order: ActiveOrderDataRecord): void =>
  handleSubmitError(
    error,
    order,
    {
      // The direction is derived from the order, since this handler serves both switches.
      [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR]: () =>
        showOtherKitchenSheet(order, switchOf(order)),
      [ErrorCode.DELIVERY_ZONE_NOT_FOUND]: () => showUnservedAddressSheet('ChangeOrderDiningOption'),
      [ErrorCode.PRICE_CHANGED]: showPriceChangedSheet,
      [ErrorCode.UNABLE_TO_MAKE_ORDER_UPDATE]: showResult('TOO_LATE_SWITCH'),
      [ErrorCode.MAKE_ORDER_UPDATED_IN_OTHER_CASE]: showResult('AFTER_ONE_ORDER_UPDATE'),
    },
    showResult('FAILURE'),
  );
