import { AmplitudeUtil } from '@/analytics/AmplitudeUtil';
import { isGenerousTip, showGenerousTipSheet } from '@/component/HopUp/sheets';
import {
  actionsOf,
  call,
  dispatchSilently,
  Interval,
  Module,
  Mutex,
  NetworkConnectionException,
  type Operation,
  put,
  register,
  requestDuring,
  type Visit,
  Visits,
} from '@/framework';
import type { AddressChoice } from '@/module/address/common/type';
import { notePromoRemoved, promoOf, submitPromoCode } from '@/module/cart';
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
import { topRouteVisit, visitOfPage } from '@/service/navigation/topRouteVisit';
import { offerReload, reloadOnReturn } from '@/service/offerReload';
import { findOutcome, isAlreadyDone, type OutcomeLookup, sendChange } from '@/service/unknownOutcome';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { TipTypeV2View } from '@/shared/vocabulary';
import { isSameOrder, lacksAddress } from './CheckoutUtil';
import { errorCodeHandle, getCheckoutHandle, handleAddressChangeError } from './errors';
import { CheckoutEvent } from './event/CheckoutEvent';
import * as guest from './guest/signIn';
import { announcedShortages, shortagesOf } from './ingredients';
import { fetchChanges, fetchCheckout, followUp } from './loading';
import { leaveReviewPage, openAddressForm, openAddressList, openPickupList } from './navigation';
import { finishOrder, showOutcome } from './placing/afterOrder';
import { handleCheckError } from './placing/errors';
import { placeOrder, type ShownOrder } from './placing/placement';
import type { AcceptedOrder } from './placing/unconfirmedOrder';
import { reload, showEnterAddressSheet, showOutOfServiceAreaSheet } from './sheets';
import { type CheckoutState, initialState } from './state';
import * as slots from './time/slots';
import type {
  CheckoutDataRecord,
  CheckoutLoadOptions,
  ScheduleTimeSlotSelection,
  TimeEstimate,
  TipChange,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    checkout: CheckoutModule;
  }
}

const TICKS_PER_REFRESH = 12;
/** After so long in the background, prices may have changed too. */
const LONG_ABSENCE = 60_000;

const actions = actionsOf('checkout');

/** The checkout of the restaurant cart: its summary, what the customer changes in it, and placing the order. */
class CheckoutModule extends Module<'checkout', CheckoutState> {
  private tickNum = 0;
  private backgroundTime = 0;
  /** A newer load ends the one before, and so does sending the order: its cart may be gone by then. */
  private readonly loads = new Visits();
  /** The summary may lack a change that the customer has made since: it loads again before an order is placed. */
  private isOutdated = false;
  /** What the customer agreed to pay at the last press. */
  private totalOnButton = 0;
  /** Sent in this visit, without a word from the backend whether it was accepted. */
  private unconfirmedOrder: (ShownOrder & { lookup: OutcomeLookup<AcceptedOrder> }) | undefined;

  override *onEnter(): Operation {
    const visit = this.visits.current;
    this.unconfirmedOrder = undefined;
    this.isOutdated = false;
    this.setState(initialState);
    const purchases = DeviceEvents.addListener(EventKeysConfig.REFRESH_MEMBERSHIP_STATUS, () => reload());
    this.subscriptions.keep('membership', purchases);
    yield* this.checkSupportNativePay();
    if (!visit.isOver) yield* this.getCheckoutData({ firstEnter: true });
  }

  override *onDestroy(): Operation {
    this.tickNum = 0;
    this.backgroundTime = 0;
    this.loads.start();
    this.setState(initialState);
  }

  override *onFocus(): Operation {
    this.setState({ isRefreshCheckout: true });
  }

  override *onBlur(): Operation {
    this.setState({ isRefreshCheckout: false });
  }

  @Interval(5)
  override *onTick(): Operation {
    const { isRefreshCheckout, checkoutData } = this.state;
    const isDue = this.tickNum > 0 && this.tickNum % TICKS_PER_REFRESH === 0;
    this.tickNum += 1;
    if (isDue && isRefreshCheckout) {
      yield put(checkoutData ? actions.refreshCheckout() : actions.getCheckoutData({ firstEnter: true }));
    }
  }

  override *onAppInactive(): Operation {
    this.backgroundTime = Date.now();
  }

  override *onAppActive(): Operation {
    if (Navigation.currentRoute?.name !== 'Checkout') return;
    if (Date.now() - this.backgroundTime >= LONG_ABSENCE) {
      yield* this.getCheckoutData({ showLoadingImmediately: true });
    } else {
      yield* this.refreshCheckout();
    }
  }

  private get openPage(): Visit {
    return visitOfPage('Checkout', this.visits.current);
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
    if (this.state.isOrderSent || !Navigation.isInStack('Checkout')) return callback?.();
    try {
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
    const load = visitOfPage('Checkout', this.loads.start());
    const startTime = Date.now();
    const { isSupportNativePay, networkRefresh: isFirst, payment_method: methodBefore } = this.state;
    this.isOutdated = true;
    try {
      const loaded = yield* requestDuring(load, () => fetchCheckout(options, isSupportNativePay));
      if (!loaded) return;
      const { checkoutData: summary, payment_method } = loaded;
      this.isOutdated = false;
      const { credit_card, payment_method: methodNow } = this.state;
      const payment =
        methodNow === methodBefore
          ? { credit_card: credit_card ?? loaded.credit_card, payment_method }
          : { credit_card, payment_method: methodNow };
      this.setState({ ...loaded, ...payment, loading: false, networkRefresh: false });
      if (isFirst) CheckoutEvent.finalReviewViewed(summary, payment_method);
      followUp(summary, options);
    } catch (error) {
      const failed = { page: 'Checkout', visit: load, reload } as const;
      if (isFirst && reloadOnReturn(failed)) return;
      if (isFirst && error instanceof NetworkConnectionException)
        offerReload(error, { ...failed, source: 'Checkout', startTime });
      else yield* this.handleLoadError(error, load);
    }
  }

  *refreshCheckout(): Operation {
    if (!this.state.checkoutData || this.state.isOrderSent) return;
    const load = visitOfPage('Checkout', this.loads.newest('refresh'));
    try {
      const changes = yield* withLoadingMask(requestDuring(load, fetchChanges));
      if (changes) this.changeSummary(changes);
    } catch (error) {
      yield* this.handleLoadError(error, load);
    }
  }

  private *handleLoadError(error: unknown, load: Visit): Operation {
    if ((yield* this.recoverOrder(error)) || load.isOver) return;
    this.setState({ hasLoadFailed: true });
    getCheckoutHandle(error);
  }

  private changeSummary(changes: Partial<CheckoutDataRecord>): void {
    const { checkoutData } = this.state;
    if (checkoutData) this.setState({ checkoutData: { ...checkoutData, ...changes } });
  }

  // Placing the order

  /** `isCheckoutPage` is false when the review page has started the placement. */
  @Mutex()
  *checkPlaceOrder(isCheckoutPage: boolean): Operation {
    if (this.isOutdated && !(yield* this.isStillAsShown())) return leaveReviewPage();
    const { checkoutData: summary, isOrderSent, ...choices } = this.state;
    if (isOrderSent || !Navigation.isInStack('Checkout')) return;
    if (!summary || lacksAddress(summary)) return yield* this.onEditAddress();
    const prices = summary.price_summary;
    if (!prices) return;
    if (isCheckoutPage) this.totalOnButton = prices.total;
    const order = { ...choices, summary, prices, isCheckoutPage, visit: this.visits.current };

    Navigation.showCoverLayer();
    this.setState({ checkLoading: true });
    try {
      yield* this.getOrderReviewPageFlag();
      const outcome = yield* placeOrder(order, {
        needsReview: isCheckoutPage && this.state.isShowOrderReviewPage,
        hasNewTotal: () => this.state.checkoutData?.price_summary?.total !== this.totalOnButton,
        onSend: () => {
          this.loads.start();
          this.setState({ isOrderSent: true });
        },
      });
      this.setState({ isOrderSent: outcome.result === 'placed' });
      if (outcome.result === 'rejected')
        this.unconfirmedOrder = outcome.lookup && { ...order, lookup: outcome.lookup };
      showOutcome(outcome, order);
    } catch (error) {
      if (yield* this.recoverOrder(error)) return;
      leaveReviewPage();
      handleCheckError(error);
    } finally {
      Navigation.hideCoverLayer();
      this.setState({ checkLoading: false });
    }
  }

  /** Loads the summary again. Nothing is ordered that the customer hasn't seen. */
  private *isStillAsShown(): Operation<boolean> {
    const { checkoutData: shown, payment_method: shownMethod } = this.state;
    yield* this.getCheckoutData({ showLoadingImmediately: true });
    const { checkoutData: loaded, payment_method } = this.state;
    if (this.isOutdated || payment_method !== shownMethod) return false;
    return !!shown && !!loaded && isSameOrder(shown, loaded);
  }

  private *getOrderReviewPageFlag(): Operation {
    const visit = this.visits.current;
    const isShowOrderReviewPage = yield* call(AmplitudeUtil.getOrderReviewPage);
    if (!visit.isOver) this.setState({ isShowOrderReviewPage });
  }

  /** Returns true when the last order was accepted after all: its response was lost, and the cart is gone with it. */
  private *recoverOrder(error: unknown): Operation<boolean> {
    const order = this.unconfirmedOrder;
    if (!order || !isAlreadyDone(error, order.lookup)) return false;
    this.setState({ isOrderSent: true, checkLoading: true });
    const response = yield* call(findOutcome, order.lookup);
    if (!order.visit.isOver) this.setState({ isOrderSent: !!response, checkLoading: false });
    if (response) finishOrder({ ...order, response });
    return !!response;
  }

  *setIngredientCartItems(): Operation {
    if (this.state.checkoutData) announcedShortages.write(shortagesOf(this.state.checkoutData));
  }

  /** A lost response doesn't tell whether the order was changed, and what is ordered must be what is shown. */
  private sendChange<Response>(send: () => Promise<Response>): Promise<Response> {
    return sendChange(send, () => dispatchSilently(actions.getCheckoutData({ hideLoading: true })));
  }

  // The payment, the tip and the promo code

  /** A saved card was changed or deleted. What the backend knows takes the place of the copy that would pay. */
  *replaceCard(id: string): Operation {
    if (this.state.credit_card?.id !== id) return;
    this.setState({ credit_card: null });
    yield* this.getCheckoutData({ hideLoading: true });
  }

  *updatePayment({ creditCardId: id, paymentMethod, paymentInfo }: PaymentChoice): Operation {
    const credit_card = id ? { id, is_expired: false, credit_card_info: paymentInfo ?? '' } : null;
    this.setState({ payment_method: paymentMethod, credit_card });
  }

  @WithLoadingMask()
  *updateTip({ tipType, tipTypeValue, tipAmount, onBlur }: TipChange): Operation {
    const visit = this.openPage;
    const { tip_type, tip_type_value, checkoutData } = this.state;
    const choice = { tip_type: tipType, tip_type_value: tipTypeValue };
    const tip_amount = tipType === TipTypeV2View.CUSTOM ? (tipAmount ?? 0) : tipAmount;
    this.setState(choice);
    try {
      const send = () => TolvikCheckoutWebService.updateTipV3({ ...choice, tip_amount });
      yield* requestDuring(visit, () => this.sendChange(send));
    } catch (error) {
      this.setState({ tip_type, tip_type_value, tip: checkoutData?.tip ?? null });
      return errorCodeHandle(error);
    }
    if (visit.isOver) return;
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
  *applyPromotionCode(code: string, report: (response: ApplyPromotionResponse) => void): Operation {
    const visit = this.openPage;
    const send = () => this.sendChange(() => TolvikCartWebService.applyPromotion({ code }));
    const applies = yield* submitPromoCode(this.state.checkoutData?.cart_id, send, report);
    if (applies && !visit.isOver) yield put(actions.getCheckoutData({ sendPromoEvent: true }));
  }

  @WithLoadingMask()
  *removePromotionCode(): Operation {
    const visit = this.openPage;
    const { checkoutData } = this.state;
    const remove = async () => {
      await TolvikCartWebService.removePromotion();
      if (checkoutData?.promotion?.promotion_code)
        notePromoRemoved(checkoutData.cart_id, promoOf(checkoutData));
    };
    yield* requestDuring(visit, () => this.sendChange(remove));
    if (!visit.isOver) yield* this.getCheckoutData({ hideLoading: true });
  }

  // The time

  @WithLoadingMask()
  *updateFastPass(fast_pass: boolean): Operation {
    const visit = this.openPage;
    const send = () => TolvikCheckoutWebService.updateFastPass({ fast_pass });
    yield* requestDuring(visit, () => this.sendChange(send));
    if (!visit.isOver) yield* this.getCheckoutData({ hideLoading: true });
  }

  *sendCheckoutTimeEstimateViewedMParticle(estimate: TimeEstimate): Operation {
    if (this.state.checkoutData) CheckoutEvent.timeEstimateViewed(this.state.checkoutData, estimate);
  }

  *getTimeSlots(): Operation {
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
    const visit = this.openPage;
    const slotPage = topRouteVisit();
    try {
      const send = () => slots.save(timeSlot, this.state.checkoutData);
      yield* requestDuring(slotPage, () => this.sendChange(send));
    } catch (error) {
      if (!slots.isGone(error)) return slots.handleSaveError(error);
      yield* this.getTimeSlots();
      if (!slotPage.isOver) slots.showGoneSheet();
      return;
    }
    slotPage.close();
    if (!visit.isOver) yield* this.getCheckoutData({ hideLoading: true });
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
    this.changeSummary({ address: null });
    showEnterAddressSheet();
  }

  *outOfServiceArea(): Operation {
    showOutOfServiceAreaSheet();
  }

  // A guest's account

  @WithLoadingMask({ immediately: true })
  *sendSMSCodeToVerify(phoneData: PhoneData, isResend: boolean): Operation {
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
