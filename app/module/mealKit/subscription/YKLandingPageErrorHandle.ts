/*
 * Turns failures of a subscription change, and one check result, into something the customer can
 * act on. Address and payment errors go to handleErrorByCode with a table from error code to the
 * sheet for it. The delivery day check is an ordinary response rather than an error, and leads to
 * a sheet with two ways on: take the earliest day or pick another. The functions keep no state and
 * can be called in any order.
 */
import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import type { YKDeliveryDayCheckResponse } from '@/service/api/TolvikYarrowbySubscriptionWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import type { DayOfWeekView } from '@/shared/vocabulary';
import { YKLandingPageActions } from '../common/actions';
import { showEarliestDaySheet, showNoMoreDatesSheet } from './sheets';

const { ATTACH_PAYMENT_METHOD_FAILED, NO_MORE_DELIVERY_DATE_AVAILABLE, OUT_OF_SERVICE_AREA } = ErrorCode;

const outOfAreaTexts = {
  title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
  description: PromptConfig.OUT_OF_SERVICE_AREA_DESC,
};

const payFailedTexts = {
  title: PromptConfig.PAY_FAILED_TITLE,
  description: PromptConfig.PAY_FAILED_DESCRIPTION,
  primaryText: PromptConfig.PAY_FAILED_PRIMARY_TEXT,
};

const updateAddressError = (error: unknown): void =>
  handleErrorByCode(error, {
    [NO_MORE_DELIVERY_DATE_AVAILABLE]: showNoMoreDatesSheet,
    [OUT_OF_SERVICE_AREA]: () =>
      Navigation.modalV2(ActionSheet, outOfAreaTexts, onlyOnce(OUT_OF_SERVICE_AREA)),
  });

const updatePaymentError = (error: unknown): void =>
  handleErrorByCode(error, {
    [ATTACH_PAYMENT_METHOD_FAILED]: () =>
      Navigation.modalV2(ActionSheet, payFailedTexts, onlyOnce(ATTACH_PAYMENT_METHOD_FAILED)),
  });

/** Offers the earliest day when the plan's day isn't served at its address. */
function checkDeliveryDay(check: YKDeliveryDayCheckResponse, delivery_day_of_week: DayOfWeekView): void {
  if (check.delivery_day_available) return;
  const delivery_day = check.earliest_available_delivery_day;
  // The earliest day may be missing; the sheet then gets an empty text in its place.
  showEarliestDaySheet(FormatUtil.capitalizeFirst(delivery_day) ?? '', {
    // Without an earliest day there is nothing to change to, so accepting dispatches nothing.
    accept: () => delivery_day && dispatch(YKLandingPageActions.updateDeliveryDay({ delivery_day })),
    // Passes the plan's present day, not the proposed one, to the day page.
    change: () => Navigation.switch('YKDeliveryDate', { delivery_day_of_week, autoOpenOptionModal: true }),
  });
}

export const YKLandingPageErrorHandle = { updateAddressError, checkDeliveryDay, updatePaymentError };
