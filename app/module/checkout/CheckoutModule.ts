/*
 * Holds the state of the restaurant checkout and runs what the customer does there, from loading
 * the summary to placing the order. A full load replaces the summary and works out the payment,
 * while a lighter refresh merges changed fields into it. Changes to the tip, fast pass and time
 * slot are sent to the backend and followed by a full load, which brings the new prices. Placement
 * first makes sure that the summary is still as shown and the total still the agreed one. Requests
 * can outlast the page, so several methods take the current visit before they wait and check it
 * before they go on.
 */
import { AmplitudeUtil } from '@/analytics/AmplitudeUtil';
import { isGenerousTip, showGenerousTipSheet } from '@/component/HopUp/sheets';
import {
  actionsOf,
  call,
  dispatchSilently,
  Interval,
  lastAbsence,
  Module,
  Mutex,
  NetworkConnectionException,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import type { AddressChoice } from '@/module/address/common/type';
import { promoOf, removePromoCode, submitPromoCode } from '@/module/cart';
import type { ApplyPromotionResponse } from '@/module/cart/type';
import { NativePaymentUtil } from '@/module/payment';
import type { PaymentChoice } from '@/module/payment/type';
import { DeviceEvents } from '@/platform/DeviceEvents';
import type { PhoneData } from '@/service/api/records/customer';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import type { ConfirmPhoneRequest, RegisterByVerifiedPhoneRequest } from '@/service/api/TolvikUserWebService';
import { withLoadingMask, WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { offerReload, reloadOnReturn } from '@/service/offerReload';
import { restaurantOrder } from '@/service/orderInDoubt';
import { change } from '@/service/unknownOutcome';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { TipTypeV2View } from '@/shared/vocabulary';
import { lacksAddress } from './CheckoutUtil';
import { errorCodeHandle, getCheckoutHandle, handleAddressChangeError } from './errors';
import { CheckoutEvent } from './event/CheckoutEvent';
import * as guest from './guest/signIn';
import { announcedShortages, shortagesOf } from './ingredients';
import { fetchChanges, fetchCheckout, followUp } from './loading';
import { leaveReviewPage, openAddressForm, openAddressList, openPickupList } from './navigation';
import { showOutcome } from './placing/afterOrder';
import { handleCheckError } from './placing/errors';
import { placeOrder } from './placing/placement';
import {
  reload,
  showEnterAddressSheet,
  showOrderPriceChangedSheet,
  showOutOfServiceAreaSheet,
} from './sheets';
import { type CheckoutState, initialState } from './state';
import { SummaryLoads } from './SummaryLoads';
import * as slots from './time/slots';
import type {
  CheckoutDataRecord,
  CheckoutLoadOptions,
  ScheduleTimeSlotSelection,
  TimeEstimate,
  TipChange,
} from './type';

/**
 * Makes the name known to the framework's types. It has to match the name given to `actionsOf` and
 * to the constructor at the end.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    checkout: CheckoutModule;
  }
}

const TICKS_PER_REFRESH = 12;
/** After so long in the background, prices may have changed too. */
const LONG_ABSENCE = 60_000;

const actions = actionsOf('checkout');
const reloadSilently = () => dispatchSilently(actions.getCheckoutData({ hideLoading: true }));

/** The checkout of the restaurant cart: its summary, what the customer changes in it, and placing the order. */
class CheckoutModule extends Module<'checkout', CheckoutState> {
  private tickNum = 0;
  private readonly summary = new SummaryLoads(this.visits, restaurantOrder);
  /** What the customer agreed to pay. The review page, which may follow, places no order for another total. */
  private totalOnButton = 0;

  /**
   * Support for native pay is settled before the load because `loadSummary` hands it to
   * `fetchCheckout`. The visit is taken up front, so if the customer leaves during that call, no
   * load starts.
   */
  override *onEnter(): Operation {
    const visit = this.visits.current;
    this.tickNum = 0;
    this.setState(initialState);
    const purchases = DeviceEvents.addListener(EventKeysConfig.REFRESH_MEMBERSHIP_STATUS, () => reload());
    this.subscriptions.keep('membership', purchases);
    yield* this.checkSupportNativePay();
    if (!visit.isOver) yield* this.getCheckoutData({ firstEnter: true });
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  /**
   * This flag and the one in `onBlur` only switch the timed refresh on and off; `onTick` goes on
   * counting either way.
   */
  override *onFocus(): Operation {
    this.setState({ isRefreshCheckout: true });
  }

  override *onBlur(): Operation {
    this.setState({ isRefreshCheckout: false });
  }

  /**
   * Refreshes the summary every twelve ticks while the checkout has focus, or tries a full load if
   * there is no summary yet. A tick that falls due without focus is dropped, not made up for on
   * return.
   */
  @Interval(5)
  override *onTick(): Operation {
    const { isRefreshCheckout, checkoutData } = this.state;
    // The count is read before it goes up: the first tick sees 0 and is ruled out, the thirteenth
    // sees 12 and is due, and the next due one sees 24.
    const isDue = this.tickNum > 0 && this.tickNum % TICKS_PER_REFRESH === 0;
    this.tickNum += 1;
    if (isDue && isRefreshCheckout) {
      yield put(checkoutData ? actions.refreshCheckout() : actions.getCheckoutData({ firstEnter: true }));
    }
  }

  override *onAppActive(): Operation {
    // While a placement check runs, coming back to the app must not change the summary it is
    // working with.
    if (Navigation.currentRoute?.name !== 'Checkout' || this.state.checkLoading) return;
    if (lastAbsence() >= LONG_ABSENCE) {
      yield* this.getCheckoutData({ showLoadingImmediately: true });
    } else {
      yield* this.refreshCheckout();
    }
  }

  // Loading

  *checkSupportNativePay(): Operation {
    const visit = this.visits.current;
    const isSupportNativePay = yield* call(NativePaymentUtil.isSupported);
    if (!visit.isOver) this.setState({ isSupportNativePay });
  }

  /** Other features send this after they have changed something that the checkout shows. */
  *getCheckoutData(options: CheckoutLoadOptions = {}): Operation {
    const { showLoadingImmediately: immediately = false, hideLoading, callback } = options;
    // Without an open checkout there is nothing to load, but the caller still gets its callback.
    // After a load the callback runs whether the load worked or failed, unless the checkout has
    // been closed meanwhile.
    if (!Navigation.isInStack('Checkout')) return callback?.();
    try {
      // `showLoadingImmediately` wins over `hideLoading`: with both set, the mask is still shown.
      yield* withLoadingMask(this.loadSummary(options), { immediately, when: immediately || !hideLoading });
    } finally {
      if (Navigation.isInStack('Checkout')) callback?.();
    }
  }

  /**
   * A card that was chosen in this visit survives reloads. The method is worked out anew each time, unless the customer has
   * chosen another meanwhile.
   */
  private *loadSummary(options: CheckoutLoadOptions): Operation {
    const startTime = Date.now();
    // `networkRefresh` turns false only when a load has reached the state, so after a failed first
    // load the next one still counts as the first. The payment method is noted here to detect a
    // change made during the request.
    const { isSupportNativePay, networkRefresh: isFirst, payment_method: methodBefore } = this.state;
    try {
      const loaded = yield* this.summary.load(
        () => fetchCheckout(options, isSupportNativePay),
        options.sendPromoEvent,
      );
      if (!loaded) return;
      const { checkoutData: summary, payment_method } = loaded;
      // Read again after the request, since the customer may have picked a payment while it ran.
      const { credit_card, payment_method: methodNow } = this.state;
      // If the method was A before and is still A, the loaded method is taken and the loaded card
      // only fills an empty place. If it has become B meanwhile, B and the card in the state both
      // stay and the loaded payment is ignored.
      const payment =
        methodNow === methodBefore
          ? { credit_card: credit_card ?? loaded.credit_card, payment_method }
          : { credit_card, payment_method: methodNow };
      // `payment` must come after `loaded` in the spread, or the loaded card and method would
      // overwrite the customer's choice.
      this.setState({ ...loaded, ...payment, loading: false, networkRefresh: false });
      if (isFirst) CheckoutEvent.finalReviewViewed(summary, payment_method);
      // The caller's `sendPromoEvent` went to `summary.load` above; here the answer of
      // `takeNewPromo` replaces it.
      followUp(summary, { ...options, sendPromoEvent: this.summary.takeNewPromo() });
    } catch (error) {
      const failed = { page: 'Checkout', visit: this.visits.current, reload } as const;
      // A failed first load has two other ways out, a reload on return or an offer to reload after
      // a connection error. Only when neither applies is `hasLoadFailed` set and the error handled
      // as usual.
      if (isFirst && reloadOnReturn(failed)) return;
      if (isFirst && error instanceof NetworkConnectionException)
        return offerReload(error, { ...failed, source: 'Checkout', startTime });
      this.setState({ hasLoadFailed: true });
      getCheckoutHandle(error);
    }
  }

  /**
   * Fetches only the changes and merges them. It does nothing without a summary or during a
   * placement check, and turns into a full load when the summary is outdated.
   */
  *refreshCheckout(): Operation {
    if (!this.state.checkoutData || this.state.checkLoading) return;
    if (this.summary.isOutdated) return yield* this.getCheckoutData();
    try {
      const changes = yield* withLoadingMask(this.summary.load(fetchChanges));
      if (changes) this.changeSummary(changes);
    } catch (error) {
      getCheckoutHandle(error);
    }
  }

  /**
   * The merge is shallow: a `price_summary` among the changes replaces the old one as a whole.
   * Without a summary the changes are dropped.
   */
  private changeSummary(changes: Partial<CheckoutDataRecord>): void {
    const { checkoutData } = this.state;
    if (checkoutData) this.setState({ checkoutData: { ...checkoutData, ...changes } });
  }

  // Placing the order

  /** `isCheckoutPage` is false when the review page has started the placement. */
  @Mutex()
  *checkPlaceOrder(isCheckoutPage: boolean): Operation {
    if (!Navigation.isInStack('Checkout')) return;
    const visit = this.visits.current;
    // A function and not a value, so that it gives the current state whenever it is called,
    // including after the reload passed beside it. Where names clash, the state's own field wins
    // over the summary's.
    const getShown = () => ({ ...this.state.checkoutData, ...this.state });
    Navigation.showCoverLayer();
    // Holds back `refreshCheckout` and `onAppActive` until the check ends. `getCheckoutData` does
    // not look at this flag, so the reload within the check still works.
    this.setState({ checkLoading: true });
    try {
      if (yield* this.summary.isAsShown(getShown, () => this.getCheckoutData({ hideLoading: true })))
        yield* this.placeShownOrder(isCheckoutPage);
      else leaveReviewPage();
    } catch (error) {
      leaveReviewPage();
      handleCheckError(error);
    } finally {
      Navigation.hideCoverLayer();
      // After an order the button stays as it is until the page has slid out.
      if (!visit.isOver) this.setState({ checkLoading: false });
    }
  }

  private *placeShownOrder(isCheckoutPage: boolean): Operation {
    const { checkoutData: summary, ...choices } = this.state;
    if (!summary || lacksAddress(summary)) return yield* this.onEditAddress();
    const prices = summary.price_summary;
    if (!prices) return;
    // A placement from the checkout page sets the agreed total and so passes the comparison below.
    // One from the review page is held to it: if 25 was agreed and the total is now 27, the review
    // page is left and the price sheet appears.
    if (isCheckoutPage) this.totalOnButton = prices.total;
    if (prices.total !== this.totalOnButton) {
      leaveReviewPage();
      return showOrderPriceChangedSheet();
    }
    // Put together before the wait below, so a choice changed while the flag is being fetched does
    // not slip into this order.
    const order = { ...choices, summary, prices, isCheckoutPage, visit: this.visits.current };
    yield* this.getOrderReviewPageFlag();
    // Only the checkout page can ask for a review. A placement from the review page goes straight
    // on, or it would ask for the same review again.
    const needsReview = isCheckoutPage && this.state.isShowOrderReviewPage;
    showOutcome(yield* placeOrder(order, needsReview), order);
  }

  private *getOrderReviewPageFlag(): Operation {
    const visit = this.visits.current;
    const isShowOrderReviewPage = yield* call(AmplitudeUtil.getOrderReviewPage);
    if (!visit.isOver) this.setState({ isShowOrderReviewPage });
  }

  /**
   * Records the shortages of the current summary as announced, which is what
   * `CheckoutErrorHandle.checkIngredientsError` compares with.
   */
  *setIngredientCartItems(): Operation {
    if (this.state.checkoutData) announcedShortages.write(shortagesOf(this.state.checkoutData));
  }

  // The payment, the tip and the promo code

  /** A saved card was changed or deleted. What the backend knows takes the place of the copy that would pay. */
  *replaceCard(id: string): Operation {
    if (this.state.credit_card?.id !== id) return;
    // The old copy has to go before the load, because `loadSummary` prefers a card in the state to
    // the one it has fetched.
    this.setState({ credit_card: null });
    yield* this.getCheckoutData({ hideLoading: true });
  }

  /**
   * Changes only the state and sends nothing. Without a card id any earlier card is cleared, so it
   * cannot stay behind under another payment method.
   */
  *updatePayment({ creditCardId: id, paymentMethod, paymentInfo }: PaymentChoice): Operation {
    const credit_card = id ? { id, is_expired: false, credit_card_info: paymentInfo ?? '' } : null;
    this.setState({ payment_method: paymentMethod, credit_card });
  }

  @WithLoadingMask()
  *updateTip({ tipType, tipTypeValue, tipAmount, onBlur }: TipChange): Operation {
    const visit = this.visits.current;
    // Kept for the way back: the new choice goes into the state before the request, and a failure
    // restores these values.
    const { tip_type, tip_type_value, checkoutData } = this.state;
    const choice = { tip_type: tipType, tip_type_value: tipTypeValue };
    // A custom tip without an amount is sent as 0; for other types a missing amount stays
    // undefined.
    const tip_amount = tipType === TipTypeV2View.CUSTOM ? (tipAmount ?? 0) : tipAmount;
    this.setState(choice);
    try {
      const send = () => TolvikCheckoutWebService.updateTipV3({ ...choice, tip_amount });
      yield* change(visit, send, reloadSilently);
    } catch (error) {
      this.setState({ tip_type, tip_type_value, tip: checkoutData?.tip ?? null });
      return errorCodeHandle(error);
    }
    if (visit.isOver) return;
    // The steps below read the reloaded summary, so both the event and the check for a generous
    // tip use the new prices.
    yield* this.getCheckoutData({ tipType, onBlur, hideLoading: true });
    if (this.state.checkoutData) CheckoutEvent.sendTipClickMParticleEvent(this.state.checkoutData);
    if (onBlur) yield* this.customOnBlur();
  }

  *customOnBlur(): Operation {
    const prices = this.state.checkoutData?.price_summary;
    if (prices && isGenerousTip(prices.tip, prices.subtotal)) showGenerousTipSheet(this.state.tip ?? '');
  }

  *clearCustomTip(): Operation {
    this.setState({ tip: '' });
  }

  @WithLoadingMask()
  *applyPromotionCode(code: string, onResponse: (response: ApplyPromotionResponse) => void): Operation {
    // No reload follows in this method; `submitPromoCode` is given the action for it.
    // `removePromotionCode` passes the same action but also loads the summary itself.
    const send = () => TolvikCartWebService.applyPromotion({ code });
    yield* submitPromoCode(
      restaurantOrder,
      this.state.checkoutData?.cart_id,
      send,
      onResponse,
      actions.getCheckoutData,
    );
  }

  @WithLoadingMask()
  *removePromotionCode(): Operation {
    const { checkoutData } = this.state;
    // Read before the removal, while the summary still contains the promo.
    const promo = checkoutData && promoOf(checkoutData);
    const send = TolvikCartWebService.removePromotion;
    yield* removePromoCode(restaurantOrder, checkoutData?.cart_id, promo, send, actions.getCheckoutData);
    yield* this.getCheckoutData({ hideLoading: true });
  }

  // The time

  @WithLoadingMask()
  *updateFastPass(fast_pass: boolean): Operation {
    // Nothing is put into the state beforehand, so the new choice shows up only with the reload.
    // An error thrown by `change` is not caught here and skips that reload.
    const send = () => TolvikCheckoutWebService.updateFastPass({ fast_pass });
    yield* change(this.visits.current, () => restaurantOrder.unlessOrdered(send), reloadSilently);
    yield* this.getCheckoutData({ hideLoading: true });
  }

  *sendCheckoutTimeEstimateViewedMParticle(estimate: TimeEstimate): Operation {
    if (this.state.checkoutData) CheckoutEvent.timeEstimateViewed(this.state.checkoutData, estimate);
  }

  *getTimeSlots(): Operation {
    // Each call asks for the newest load under this name, which `removeTimeSlotsData` shares. A
    // request that ends without a list leaves the state alone.
    const load = this.visits.newest('time slots');
    try {
      const timeSlotsData = yield* requestDuring(load, slots.load);
      if (!timeSlotsData) return;
      this.setState({ timeSlotsData });
      const { checkoutData } = this.state;
      if (checkoutData) CheckoutEvent.timeSlotsPageViewed({ checkoutData, timeSlotsData });
    } catch (error) {
      slots.handleListError(error, this.state.checkoutData);
    }
  }

  /** Also drops a list that is still on its way. */
  *removeTimeSlotsData(): Operation {
    this.visits.newest('time slots');
    this.setState({ timeSlotsData: null });
  }

  @WithLoadingMask()
  *updateTimeSlot(timeSlot: ScheduleTimeSlotSelection): Operation {
    // Taken at the start, so that later steps concern the page the slot was chosen on, even if
    // another page is on top by then.
    const slotPage = topRouteVisit();
    try {
      const send = () => slots.save(timeSlot, this.state.checkoutData);
      yield* change(slotPage, send, reloadSilently);
    } catch (error) {
      if (!slots.isGone(error)) return slots.handleSaveError(error);
      // The slot is gone, so the list is loaded anew before the sheet tells the customer, and the
      // sheet is left out if the page has closed meanwhile. Other errors do not reload the list.
      yield* this.getTimeSlots();
      if (!slotPage.isOver) slots.showGoneSheet();
      return;
    }
    // Reached only after a successful save; after a failure the page stays open for another
    // choice.
    slotPage.close();
    yield* this.getCheckoutData({ hideLoading: true });
  }

  // The address

  *switchPickAddress(): Operation {
    openPickupList();
  }

  *onAddressList(): Operation {
    openAddressList(this.state.checkoutData);
  }

  *onEditAddress(showDropOffTip?: boolean): Operation {
    openAddressForm(this.state.checkoutData, showDropOffTip);
  }

  *updateAddressErrorHandle(error: unknown, choice: AddressChoice): Operation {
    handleAddressChangeError(error, choice);
  }

  *addressNotExist(): Operation {
    // The address is taken out of the local summary first, so the page behind the sheet no longer
    // shows it. This lasts until a load or refresh brings an address again.
    this.changeSummary({ address: null });
    showEnterAddressSheet();
  }

  *outOfServiceArea(): Operation {
    showOutOfServiceAreaSheet();
  }

  // A guest's account

  @WithLoadingMask({ immediately: true })
  *sendSMSCodeToVerify(phoneData: PhoneData, isResend: boolean): Operation {
    // The guest steps keep nothing in the module's state and catch no errors here; both are left
    // to the functions they call.
    yield* call(guest.sendCode, phoneData, isResend);
  }

  @WithLoadingMask()
  *confirmCode(request: ConfirmPhoneRequest): Operation {
    yield* call(guest.confirmCode, request);
  }

  @WithLoadingMask()
  *register(request: RegisterByVerifiedPhoneRequest): Operation {
    yield* call(guest.register, request);
  }
}

export const checkoutModule = register(new CheckoutModule('checkout', initialState));
