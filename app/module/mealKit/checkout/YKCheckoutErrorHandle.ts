import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import { AddCreditCardModal } from '@/module/payment';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddPaymentSource } from '@/shared/vocabulary';
import { SEVERAL_SOLD_OUT, showZipCodeSheet } from '../cart/sheets';
import { YKCheckoutActions as actions, YKCartBannerActions, YKRDPActions } from '../common/actions';
import type { DateOnly } from '../common/type';
import type { YKCheckoutRecord, YKPlaceOrderCheckRecord } from '../order/type';
import { DeliveryTimeHopUp } from './component/DeliveryTimeHopUp';
import { goToCart, openAddressList, openPaymentChooser } from './navigation';
import { STANDARD_DELIVERY } from './type';

export const isDateIssue = (code: Maybe<string>): code is string =>
  code === 'SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE' || code === 'NO_MORE_DELIVERY_DATE_AVAILABLE';

export const isTimeIssue = (code: Maybe<string>): code is string =>
  code === 'SELECTED_DELIVERY_TIME_NO_LONGER_AVAILABLE' || code === 'NO_MORE_DELIVERY_TIME_AVAILABLE';

const reload = () => dispatch(actions.getCheckoutData());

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
    dispatch(YKRDPActions.getYKCycles({ fetchMenu: true, getTheLatestCycle: true }));
    return;
  }
  Navigation.modal(ActionSheet, {
    title: 'Unfortunately, this day is no longer available',
    description: 'Please select another delivery date.',
    primaryText: 'Select another date',
    onPrimaryPress: () => {
      if (defaultDate !== undefined) Navigation.switch('DeliveryDateList', { defaultDate });
    },
  });
}

interface TimeIssue {
  issueCode: string;
  /** Absent when the issue came up in the sheet of time slots, which is then still open. */
  defaultTimeSlotId?: string | null;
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
        if (defaultTimeSlotId === undefined && isSheetOpen()) Navigation.goBack();
      },
    });
    return;
  }
  Navigation.modal(ActionSheet, {
    title: 'Unfortunately, this time is no longer available',
    description: 'Please select another time slot.',
    primaryText: 'Select another time',
    onPrimaryPress: () => {
      if (defaultTimeSlotId !== undefined) Navigation.modalV2(DeliveryTimeHopUp, { defaultTimeSlotId });
      if (refreshTimeSlotListData && isSheetOpen())
        dispatch(actions.getTimeSlotList({ defaultTimeSlotId: null }));
    },
  });
}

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

const unavailableAddress = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_TITLE,
    description: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_DESC,
    primaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_CTA_TITLE,
    onPrimaryPress: () => dispatch(actions.onEditAddress()),
    secondaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_SEC_CTA_TITLE,
    onSecondaryPress: openAddressList,
  });

const unavailableItems = ({ errorMessage, cycleId }: { errorMessage: string; cycleId?: string }): void =>
  Navigation.modal(ActionSheet, {
    title: errorMessage,
    primaryText: 'CHOOSE SOMETHING ELSE',
    onPrimaryPress: () => dispatch(YKRDPActions.getMenuDataFromShopCart({ cycleId })),
    secondaryText: 'RETURN TO CART',
    onSecondaryPress: goToCart,
  });

export const showEnterAddressSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.ORDER_ADD_ADDRESS_TITLE,
    primaryText: PromptConfig.ORDER_ADD_ADDRESS_BUTTON_TITLE,
    onPrimaryPress: openAddressList,
    pageTestID: 'ENTER_ADDRESS_HOPUP',
  });

function showSoldOutSheet(names: readonly string[], data: YKCheckoutRecord): void {
  const returnToMenu = () => {
    dispatch(YKCartBannerActions.clearCartSummary());
    dispatch(
      YKRDPActions.getMenuDataFromShopCart({ cycleId: data.cycle_id, cartProgram: data.cart_program }),
    );
  };
  Navigation.modal(ActionSheet, {
    title:
      names.length > 1 ? SEVERAL_SOLD_OUT : `The ${names[0]} is sold out and will be removed from your order`,
    primaryText: 'Got it',
    onPrimaryPress: names.length >= data.cart_items.length ? returnToMenu : reload,
  });
}

function showPriceChangedSheet(): void {
  const showNewPrices = () =>
    dispatch(
      actions.getCheckoutData({ callback: () => DeviceEvents.emit(EventKeysConfig.OPEN_CHECKOUT_SUMMARY) }),
    );
  Navigation.modalV2(
    ActionSheet,
    {
      title: PromptConfig.PRICE_CHANGE_TITLE,
      description: PromptConfig.PRICE_CHANGE_DESC,
      primaryText: PromptConfig.PRICE_CHANGE_BUTTON_TITLE,
      onPrimaryPress: showNewPrices,
      pageTestID: 'PRICE_CHANGED_HOPUP',
    },
    { onDismiss: showNewPrices },
  );
}

const showMinimumSheet = (): void =>
  Navigation.modal(
    ActionSheet,
    {
      description: PromptConfig.SHOP_CART_SUBTOTAL_NO_VALID_TITLE,
      primaryText: 'GOT IT',
      onPrimaryPress: goToCart,
    },
    { onDismiss: reload },
  );

const showAddPaymentSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.REORDER_PAYMENT_INVALID_TITLE,
    primaryText: PromptConfig.REORDER_PAYMENT_INVALID_PRIMARY_TEXT,
    onPrimaryPress: () => openPaymentChooser(),
  });

/** Shows the first reason for which the check has refused the order. */
function checkPlaceOrderError(check: YKPlaceOrderCheckRecord, data: YKCheckoutRecord): void {
  if (!check.address_id) {
    showEnterAddressSheet();
  } else if (check.show_zip_code_input_hop_up) {
    showZipCodeSheet(check.address_id, check.address_name);
  } else if (!check.has_street_number_or_delivery_instructions) {
    if (data.address) unavailableAddress();
  } else if (!check.has_drop_off_type) {
    dispatch(actions.onEditAddress(true));
  } else if (check.unavailable_item_names?.length) {
    showSoldOutSheet(check.unavailable_item_names, data);
  } else if (data.price_summary && data.price_summary.subtotal !== check.subtotal) {
    showPriceChangedSheet();
  } else if (!check.is_subtotal_valid) {
    showMinimumSheet();
  } else if (check.issue_code) {
    handleIssueCode({ ...data, issue_code: check.issue_code });
  } else if (!check.is_payment_available) {
    dispatch(actions.getCheckoutData({ hideLoading: true }));
    showAddPaymentSheet();
  } else if (check.need_provide_credit_card) {
    Navigation.modal(AddCreditCardModal, { source: AddPaymentSource.YK_CHECKOUT });
  }
}

export const YKCheckoutErrorHandle = {
  handleIssueCode,
  handleDeliveryDateError,
  handleDeliveryTimeSlotError,
  checkPlaceOrderError,
  unavailableAddress,
  unavailableItems,
};
