/*
 * Turns the reasons for which a checkout can't go on into sheets, pages and actions.
 * `checkPlaceOrderError` picks one reason from the server's check and passes a date or time issue
 * to `handleIssueCode`, which leads to the handler for dates or for time slots. Those two are
 * exported as well, and whether a default value is present tells them what their button should
 * open. No state is kept here.
 */
import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import { AddCreditCardModal } from '@/module/payment';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddPaymentSource } from '@/shared/vocabulary';
import { showZipCodeSheet } from '../cart/sheets';
import { YKCheckoutActions as actions, YKRDPActions } from '../common/actions';
import type { DateOnly } from '../common/type';
import type { YKCheckoutRecord, YKPlaceOrderCheckRecord } from '../order/type';
import { DeliveryTimeHopUp } from './component/DeliveryTimeHopUp';
import * as sheets from './sheets';
import { STANDARD_DELIVERY } from './type';

/**
 * A type guard: after it, a code that might be null counts as a string. Codes of neither group are
 * ignored by `handleIssueCode`.
 */
export const isDateIssue = (code: Maybe<string>): code is string =>
  code === 'SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE' || code === 'NO_MORE_DELIVERY_DATE_AVAILABLE';

export const isTimeIssue = (code: Maybe<string>): code is string =>
  code === 'SELECTED_DELIVERY_TIME_NO_LONGER_AVAILABLE' || code === 'NO_MORE_DELIVERY_TIME_AVAILABLE';

/**
 * Asks about the moment of the call. The handlers use it inside a button's press, not when they
 * put up their own sheet.
 */
const isSheetOpen = () => Navigation.currentRoute?.name === 'Modal';

/** With a `defaultDate`, null included, the button opens the list of dates; without one it only closes the sheet. */
function handleDeliveryDateError(issue: { issueCode: string; defaultDate?: DateOnly | null }): void {
  const { issueCode, defaultDate } = issue;
  if (issueCode === 'NO_MORE_DELIVERY_DATE_AVAILABLE') {
    Navigation.modal(ActionSheet, {
      title: 'Unfortunately, there are no more available delivery dates',
      description: 'Would you like to browse another week’s menu instead?',
      primaryText: 'Browse next available menu',
      onPrimaryPress: () =>
        Navigation.switchToHomepage({
          routeName: TabsType.Yarrowby,
          params: { pageSource: 'Message Hopup' },
        }),
    });
    // Sent as the sheet goes up, whether or not its button is pressed, so the latest cycle is
    // requested before the homepage opens.
    dispatch(YKRDPActions.getYKCycles({ fetchMenu: true, getTheLatestCycle: true }));
    return;
  }
  Navigation.modal(ActionSheet, {
    title: PromptConfig.DELIVERY_DATE_NO_LONGER_AVAILABLE_TITLE,
    description: PromptConfig.DELIVERY_DATE_NO_LONGER_AVAILABLE_DESC,
    primaryText: PromptConfig.DELIVERY_DATE_NO_LONGER_AVAILABLE_PRIMARY_TEXT,
    onPrimaryPress: () => {
      // Compared with undefined because null is a valid value here; a test for truth would keep
      // the list closed for an order without a date.
      if (defaultDate !== undefined) Navigation.switch('DeliveryDateList', { defaultDate });
    },
  });
}

interface TimeIssue {
  issueCode: string;
  /** Absent when the issue came up in the sheet of time slots, which is then still open. */
  defaultTimeSlotId?: string | null;
  /**
   * Asks for fresh time slots once the button is pressed, provided a sheet is on top at that
   * moment.
   */
  refreshTimeSlotListData?: boolean;
}

function handleDeliveryTimeSlotError({
  issueCode,
  defaultTimeSlotId,
  refreshTimeSlotListData,
}: TimeIssue): void {
  if (issueCode === 'NO_MORE_DELIVERY_TIME_AVAILABLE') {
    Navigation.modal(ActionSheet, {
      title: 'Unfortunately, there are no more 2-hour delivery times',
      description: 'You can still place your order with standard delivery.',
      primaryText: 'Select standard delivery',
      onPrimaryPress: () => {
        dispatch(actions.updateTimeSlot(STANDARD_DELIVERY));
        // Without a default the sheet of time slots is still below this one and has nothing left
        // to ask, so it closes too. The look at the route keeps `goBack` from leaving the checkout
        // itself.
        if (defaultTimeSlotId === undefined && isSheetOpen()) Navigation.goBack();
      },
    });
    return;
  }
  Navigation.modal(ActionSheet, {
    title: PromptConfig.TIME_SLOT_NO_LONGER_AVAILABLE_TITLE,
    description: PromptConfig.TIME_SLOT_NO_LONGER_AVAILABLE_DESC,
    primaryText: PromptConfig.TIME_SLOT_NO_LONGER_AVAILABLE_PRIMARY_TEXT,
    onPrimaryPress: () => {
      // Null counts as a default and opens the sheet of time slots. Undefined means that it is
      // open already, and a second one would cover it.
      if (defaultTimeSlotId !== undefined) Navigation.modalV2(DeliveryTimeHopUp, { defaultTimeSlotId });
      if (refreshTimeSlotListData && isSheetOpen())
        dispatch(actions.getTimeSlotList({ defaultTimeSlotId: null }));
    },
  });
}

/**
 * A missing date or slot becomes null, not undefined. With undefined the date sheet would merely
 * close, and the time handler would take the sheet of slots for open.
 */
function handleIssueCode({
  issue_code: issueCode,
  delivery_date,
  delivery_time_slot,
}: YKCheckoutRecord): void {
  if (isDateIssue(issueCode)) {
    handleDeliveryDateError({ issueCode, defaultDate: delivery_date ?? null });
  } else if (isTimeIssue(issueCode)) {
    handleDeliveryTimeSlotError({ issueCode, defaultTimeSlotId: delivery_time_slot?.id ?? null });
  }
}

/**
 * The message is handed on unread. The menu is requested when the sheet calls back, not before.
 */
const unavailableItems = ({ errorMessage, cycleId }: { errorMessage: string; cycleId?: string }): void =>
  sheets.showRejectedItemsSheet(errorMessage, () =>
    dispatch(YKRDPActions.getMenuDataFromShopCart({ cycleId })),
  );

/** Shows the first reason for which the check has rejected the order. */
function checkPlaceOrderError(check: YKPlaceOrderCheckRecord, data: YKCheckoutRecord): void {
  // The order of the branches is the order of precedence. A check that lacks both an address and a
  // payment method asks for the address; the payment comes up at a later press.
  if (!check.address_id) {
    sheets.showEnterAddressSheet();
  } else if (check.show_zip_code_input_hop_up) {
    showZipCodeSheet(check.address_id, check.address_name);
  } else if (!check.has_street_number_or_delivery_instructions) {
    if (data.address) sheets.unavailableAddress();
  } else if (!check.has_drop_off_type) {
    dispatch(actions.onEditAddress(true));
  } else if (check.unavailable_item_names?.length) {
    sheets.showSoldOutSheet(check.unavailable_item_names, data);
  } else if (data.price_summary && data.price_summary.subtotal !== check.subtotal) {
    // Compares what the customer sees with what the server has just counted: 95.92 on the page
    // against 90.92 in the check brings up this sheet. Without loaded prices there is nothing to
    // compare.
    sheets.showItemPriceChangedSheet();
  } else if (!check.is_subtotal_valid) {
    sheets.showOrderMinimumSheet();
  } else if (check.issue_code) {
    // The code comes from the check, while the date and the time slot are still those of the
    // checkout data.
    handleIssueCode({ ...data, issue_code: check.issue_code });
  } else if (!check.is_payment_available) {
    sheets.reload({ hideLoading: true });
    sheets.showAddPaymentSheet();
  } else if (check.need_provide_credit_card) {
    Navigation.modal(AddCreditCardModal, { source: AddPaymentSource.YK_CHECKOUT });
  }
}

export const YKCheckoutErrorHandle = {
  handleIssueCode,
  handleDeliveryDateError,
  handleDeliveryTimeSlotError,
  checkPlaceOrderError,
  unavailableAddress: sheets.unavailableAddress,
  unavailableItems,
};
