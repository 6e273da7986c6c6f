/*
 * Decides which sheet appears when a checkout's time, delivery point or ingredients are no longer
 * available, and ties its buttons to the next step. Schedule problems split by kind of order: a
 * Tolvik spot order goes to the cart's error handling, while any other order gets a sheet looked
 * up by its error code. The buttons navigate and dispatch actions, for example to reload the
 * summary or to start the placement again. Ingredient shortages are compared with those saved
 * earlier, so that lines the customer already knows about do not count as new.
 */
import { ActionSheet } from '@/component';
import { AddQuibToastRoutePage } from '@/component/QuibToastInPage/messages';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { showSpotIneligibleSheet } from '@/module/address';
import { cartErrorHandle, ShopCartAction } from '@/module/cart';
import { IDPEvent } from '@/module/meal';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, ScheduleErrorMessageCode } from '@/shared/vocabulary';
import { CheckoutUtil, isTolvikSpot } from './CheckoutUtil';
import { CheckoutEvent } from './event/CheckoutEvent';
import { announcedShortages, shortagesOf } from './ingredients';
import { goToCart } from './navigation';
import type { CheckoutDataRecord } from './type';

interface ScheduleError {
  errorCode: ScheduleErrorMessageCode;
  checkoutData?: Maybe<CheckoutDataRecord>;
  isFormTimeSlotsPage?: boolean;
  isFromCheckPlaceOrder?: boolean;
}

interface IngredientsError {
  response: CheckoutDataRecord;
  isPlaceOrder?: boolean;
  isCheckoutPage?: boolean;
}

const actions = actionsOf('checkout');

const RECHECK_DELAY = 100;
const REVIEW_ORDER = 'Review your order';

function showSlotGoneSheet(reload: () => void, isFormTimeSlotsPage: boolean): void {
  const sheet = {
    title: PromptConfig.TIME_SLOT_NO_LONGER_AVAILABLE_TITLE,
    description: PromptConfig.TIME_SLOT_NO_LONGER_AVAILABLE_DESC,
    primaryText: PromptConfig.TIME_SLOT_NO_LONGER_AVAILABLE_PRIMARY_TEXT,
    // Away from the slot page the button opens it first, so that another time can be chosen; on
    // that page the reload alone is enough.
    onPrimaryPress: () => {
      if (!isFormTimeSlotsPage) Navigation.switch('ScheduleTimeSlots');
      reload();
    },
  };
  Navigation.modal(ActionSheet, sheet, { onDismiss: reload });
}

function showSchedulingGoneSheet(reload: () => void, isFormTimeSlotsPage: boolean): void {
  // Serves both the button and the dismissal. It goes back only while the slot page is on top,
  // since otherwise it would pop some other page.
  const leave = () => {
    if (isFormTimeSlotsPage && Navigation.currentRoute?.name === 'ScheduleTimeSlots') Navigation.goBack();
    reload();
  };
  const sheet = {
    title: PromptConfig.SCHEDULING_NO_LONGER_AVAILABLE_TITLE,
    description: PromptConfig.SCHEDULING_NO_LONGER_AVAILABLE_DESC,
    primaryText: PromptConfig.SCHEDULING_NO_LONGER_AVAILABLE_PRIMARY_TEXT,
    onPrimaryPress: leave,
  };
  Navigation.modal(ActionSheet, sheet, { onDismiss: leave });
}

/**
 * The type promises a sheet for every string, but only these two codes have one. Any other code
 * gives undefined, so a lookup must be checked before its result is called.
 */
const scheduleSheets: Readonly<Record<string, typeof showSlotGoneSheet>> = {
  [ScheduleErrorMessageCode.TIME_SLOT_NO_LONGER_AVAILABLE]: showSlotGoneSheet,
  [ScheduleErrorMessageCode.SCHEDULING_NO_LONGER_AVAILABLE]: showSchedulingGoneSheet,
};

/**
 * Saves the shortages of the summary that is in the state at this moment, not those of the
 * response that raised the sheet.
 */
const acknowledgeShortages = () => dispatch(actions.setIngredientCartItems());

const buttonsBeforePlacing = (isCheckoutPage: boolean) => ({
  primaryText: 'Proceed with order',
  // The shortages are saved first and the check starts 100 ms later; otherwise
  // `checkIngredientsError` could still count them as new. `isCheckoutPage` is passed on so that a
  // placement from the review page is still held to the total agreed before.
  onPrimaryPress: () => {
    acknowledgeShortages();
    setTimeout(() => dispatch(actions.checkPlaceOrder(isCheckoutPage)), RECHECK_DELAY);
  },
  secondaryText: REVIEW_ORDER,
  onSecondaryPress: () => {
    acknowledgeShortages();
    goToCart();
  },
});

const buttonsOnEntry = {
  primaryText: REVIEW_ORDER,
  onPrimaryPress: () => {
    acknowledgeShortages();
    goToCart();
    DeviceEvents.emit(`${AddQuibToastRoutePage.CART}_CLEAR`, ['oos_ingredients_message']);
    dispatch(ShopCartAction.setIngredientsOOSItemId());
  },
};

/** The sheets for a time that is gone, a closed delivery point, and ingredients that have run out. */
export class CheckoutErrorHandle {
  /**
   * A reported code wins over the one in the summary, and with neither nothing happens. The slot
   * page flag cannot be reported here, so `handleScheduleError` takes it as false.
   */
  static checkScheduleError(
    checkoutData: CheckoutDataRecord,
    reported?: Pick<ScheduleError, 'errorCode' | 'isFromCheckPlaceOrder'>,
  ): void {
    const errorCode = reported?.errorCode ?? checkoutData.schedule_error_message_code;
    if (!errorCode) return;
    if (isTolvikSpot(checkoutData)) {
      CheckoutErrorHandle.handleSpotUnavailable(checkoutData, CheckoutUtil.isFullyBooked(errorCode));
    } else {
      CheckoutErrorHandle.handleScheduleError({ ...reported, errorCode, checkoutData });
    }
  }

  static handleScheduleError(error: ScheduleError): void {
    const { errorCode, isFormTimeSlotsPage = false, isFromCheckPlaceOrder = false } = error;
    // A code without a sheet ends here, before the event is sent. If no summary can be found
    // below, only the event is left out and the sheet still appears.
    const showSheet = scheduleSheets[errorCode];
    if (!showSheet) return;
    const checkoutData = error.checkoutData ?? getRootState().app.checkout.checkoutData;
    if (checkoutData) {
      const isTimeSlotError = errorCode === ScheduleErrorMessageCode.TIME_SLOT_NO_LONGER_AVAILABLE;
      CheckoutEvent.scheduledErrorMessageShown({ checkoutData, isFormTimeSlotsPage, isTimeSlotError });
    }
    // With either flag set, the reload is asked to dismiss the schedule error that this sheet has
    // just shown.
    const dismissScheduleError = isFormTimeSlotsPage || isFromCheckPlaceOrder;
    showSheet(() => dispatch(actions.getCheckoutData({ dismissScheduleError })), isFormTimeSlotsPage);
  }

  /** The order's own delivery point takes no more orders. */
  static handleSpotUnavailable({ address }: CheckoutDataRecord, isFullyBooked?: boolean): void {
    cartErrorHandle.handleTolvikSpotOrderUnavailable({
      source: AddressSource.Checkout,
      screenName: 'Checkout',
      tolvikSpotBasicInfo: address,
      isFullyBooked,
    });
  }

  static readonly tolvikSpotIneligible = showSpotIneligibleSheet;

  /** `isPlaceOrder` says that the check before placing has reported a shortage, which the summary may not show yet. */
  static checkIngredientsError(checkoutData: Maybe<CheckoutDataRecord>, isPlaceOrder = false): boolean {
    const shortLines = Object.keys(shortagesOf(checkoutData));
    const announced = announcedShortages.read();
    // With lines a and b short and only a announced, b makes this true; with both announced it is
    // false, even before placing. Only the ids are compared, so a different shortage under an
    // announced id does not count as new.
    return shortLines.length === 0 ? isPlaceOrder : shortLines.some((id) => !(id in announced));
  }

  static handleIngredientsError({ response, isPlaceOrder, isCheckoutPage = false }: IngredientsError): void {
    const { id = '', name = '' } = response.hdr_info ?? {};
    IDPEvent.ingredientOOSErrorShow({ screenName: 'Checkout', hdrId: id, hdrName: name });
    // The acknowledgement reads the summary in the state, so the summary is fetched again to
    // include the shortage that the check has just reported.
    if (isPlaceOrder) dispatch(actions.getCheckoutData({ hideLoading: true }));
    const buttons = isPlaceOrder ? buttonsBeforePlacing(isCheckoutPage) : buttonsOnEntry;
    // Closing the sheet without a button also acknowledges the shortages, so the same lines are
    // not new the next time.
    Navigation.modal(
      ActionSheet,
      { title: PromptConfig.CHECKOUT_INGREDIENTS_OOS_TITLE, ...buttons },
      { onDismiss: acknowledgeShortages },
    );
  }
}
