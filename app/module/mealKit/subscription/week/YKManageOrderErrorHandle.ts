/*
 * Leads the customer on when a request about a week is refused, by matching the error's code to a
 * sheet or an action. The three functions exported at the end differ only in their table of
 * handlers. The tables build on each other: the one for addresses adds a code to the one for
 * dates, and the one for saving adds its own to both. The sheets change no state themselves but
 * dispatch actions of the week's editor or navigate.
 */
import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import { showSorryModal } from '@/module/address';
import { PromoUtil } from '@/module/cart';
import { showPayFailedSheet } from '@/module/payment';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { YKManageOrderActions, YKRDPActions } from '../../common/actions';
import { readUnavailableItems } from '../../common/unavailableItems';
import { showDayUnavailableSheet, showNoMoreDatesSheet } from '../sheets';

/**
 * Either button leaves the edit unsaved. After "Nevermind" the editor stops offering to save.
 */
const showCutoffSheet = () =>
  Navigation.modal(ActionSheet, {
    title: 'Unfortunately, the order cutoff time has passed',
    description: 'We are unable to make any changes to this order.',
    primaryText: 'Contact Customer Support',
    onPrimaryPress: () => Navigation.switch('Support'),
    secondaryText: 'Nevermind',
    onSecondaryPress: () => dispatch(YKManageOrderActions.nevermindExceedCutoffTime()),
  });

const handlePayFailed = () =>
  showPayFailedSheet(null, () => dispatch(YKManageOrderActions.handlePaymentMethodClick()));

const showTimeUnavailableSheet = () =>
  Navigation.modal(ActionSheet, {
    title: 'Unfortunately, this delivery time is no longer available',
    description: 'Please select another delivery time.',
    primaryText: 'Select another time',
    onPrimaryPress: () => dispatch(YKManageOrderActions.getDeliveryTimeSlotList()),
  });

/**
 * Marks the sold-out items in the editor before the sheet opens, so that they are already marked
 * behind it.
 */
function handleUnavailableItems(error: unknown, cycleId: string): void {
  const soldOut = readUnavailableItems(error);
  // An error whose items can't be read is passed on rather than swallowed.
  if (!soldOut) throw error;
  // A refusal may bring a title but no items; then only the sheet is shown.
  if (soldOut.items.length > 0) dispatch(YKManageOrderActions.changeUnavailableItemStatus(soldOut.items));
  Navigation.modal(ActionSheet, {
    title: soldOut.title,
    primaryText: 'CHOOSE SOMETHING ELSE',
    onPrimaryPress: () => dispatch(YKRDPActions.getMenuDataFromShopCart({ cycleId })),
  });
}

const dateHandlers = { [ErrorCode.NO_MORE_DELIVERY_DATE_AVAILABLE]: showNoMoreDatesSheet };
const addressHandlers = { ...dateHandlers, [ErrorCode.OUT_OF_SERVICE_AREA]: () => showSorryModal() };

const saveChangesErrorHandle = (error: unknown, { cycleId }: { cycleId: string }): void =>
  handleErrorByCode(error, {
    ...addressHandlers,
    [ErrorCode.EXCEED_CUTOFF_TIME]: showCutoffSheet,
    // The handler needs the error itself for its items and the cycle to load the right week's
    // menu, hence the closure.
    [ErrorCode.UNAVAILABLE_ITEMS]: () => handleUnavailableItems(error, cycleId),
    [ErrorCode.CREDIT_CARD_EXPIRED]: handlePayFailed,
    [ErrorCode.ATTACH_PAYMENT_METHOD_FAILED]: handlePayFailed,
    [ErrorCode.SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE]: () =>
      showDayUnavailableSheet(() => dispatch(YKManageOrderActions.getListPeriodPreViewDeliveryDate())),
    [ErrorCode.SELECTED_DELIVERY_TIME_NO_LONGER_AVAILABLE]: showTimeUnavailableSheet,
    // Opens no sheet: the new preview updates the editor, which stays open.
    [ErrorCode.LESS_THAN_YARROWBY_ORDER_MINIMUM]: () => dispatch(YKManageOrderActions.getPeriodPreview()),
    [ErrorCode.APPLY_PROMOTION_FAIL]: () => PromoUtil.placeOrderFailed(),
  });

export const YKManageOrderErrorHandle = {
  saveChangesErrorHandle,
  dateErrorHandle: (error: unknown): void => handleErrorByCode(error, dateHandlers),
  addressErrorHandle: (error: unknown): void => handleErrorByCode(error, addressHandlers),
};
