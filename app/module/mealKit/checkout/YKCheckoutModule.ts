/*
 * Keeps the meal-kit checkout page in step with the backend: generators load the summary, send the
 * customer's changes and place the order, and the components read the resulting state. Saved
 * changes of payment, date or time end in a fresh load, so the prices shown come from the backend
 * and not from local arithmetic. A load writes the summary into the state first and reports the
 * promotion afterwards. Methods that wait take the current visit beforehand and compare it
 * afterwards, so that a late answer does not navigate for a customer who has left.
 */
import {
  call,
  dispatchSilently,
  Interval,
  Module,
  Mutex,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import { AddressUtil, deliveryAddressListActions } from '@/module/address';
import type { AddressChoice } from '@/module/address/common/type';
import { promoOf, PromoUtil, removePromoCode, reportCheckoutPromo, submitPromoCode } from '@/module/cart';
import type { ApplyPromotionResponse } from '@/module/cart/type';
import { SummaryLoads } from '@/module/checkout';
import type { PaymentChoice } from '@/module/payment/type';
import { currentTimeZone } from '@/platform/timeZone';
import type { AddressRecord } from '@/service/api/records/address';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import {
  TolvikYarrowbyCheckoutWebService,
  type YKDeliveryTimeRequest,
} from '@/service/api/TolvikYarrowbyCheckoutWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { withLoadingMask, WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { offerReload, reloadOnReturn } from '@/service/offerReload';
import { mealKitOrder } from '@/service/orderInDoubt';
import { responseErrorCode } from '@/service/responseErrorCode';
import { change } from '@/service/unknownOutcome';
import { AddressEditType, AddressSource, BrandCategoryType } from '@/shared/vocabulary';
import { YKCheckoutActions as actions, YKRDPActions } from '../common/actions';
import { getCurrentDate } from '../common/dates';
import type { DateOnly, YKDeliveryTimeSlotRecord } from '../common/type';
import { YKCheckoutUtil } from '../common/YKCheckoutUtil';
import type { YKCheckoutRecord } from '../order/type';
import { showOutcome } from './afterOrder';
import { hasPrices } from './checkDisabled';
import { handleCheckoutError, lostCartHandlers } from './errors';
import { placeOrder } from './placement';
import {
  reload,
  showCorporateAddressSheet,
  showEnterAddressSheet,
  showOutOfServiceAreaSheet,
} from './sheets';
import type { YKCheckoutLoadOptions, YKCheckoutState } from './type';
import { isDateIssue, isTimeIssue, YKCheckoutErrorHandle } from './YKCheckoutErrorHandle';

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykCheckout: YKCheckoutModule;
  }
}

/**
 * A null data means that no summary has arrived in this visit; the load, the tick and the change
 * methods test for it.
 */
const initialState: YKCheckoutState = {
  data: null,
  deliveryDateList: [],
  timeSlotList: [],
  checkLoading: false,
};

/**
 * A plain function that dispatches, because change takes a callback and not a generator to
 * delegate to.
 */
const reloadSilently = () => dispatchSilently(actions.getCheckoutData({ hideLoading: true }));
const today = () => ({ current_date: getCurrentDate() });

/** The checkout of the meal-kit cart: its summary, what the customer changes in it, and placing the order. */
class YKCheckoutModule extends Module<'ykCheckout', YKCheckoutState> {
  /** The organisation whose delivery point the customer was last asked about. It outlives a visit. */
  private confirmedCorporateClientId = '';
  /**
   * One instance serves the loads, the new-promo flag and the comparison before an order, so all
   * three must go through this field.
   */
  private readonly summary = new SummaryLoads(this.visits, mealKitOrder);

  /**
   * Only this call sets firstEnter itself, which lets the backend look for a promo code to apply;
   * a refresh leaves it false.
   */
  override *onEnter(): Operation {
    yield* this.getCheckoutData({ firstEnter: true });
  }

  /**
   * Putting data back to null makes the first load of the next visit count as a first one again,
   * which decides how its failure is shown.
   */
  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  @Interval(60)
  override *onTick(): Operation {
    // A refresh while checkLoading is set could replace the summary that checkPlaceOrder is
    // comparing. The tick also waits for a first summary and for the page to be the current route.
    const { data, checkLoading } = this.state;
    const isOnTop = Navigation.currentRoute?.name === 'YKCheckout';
    if (data && isOnTop && !checkLoading) yield* this.getCheckoutData({ hideLoading: true });
  }

  // Loading

  /** Other features send this after they have changed something that the checkout shows. */
  *getCheckoutData(options: YKCheckoutLoadOptions = {}): Operation {
    // The page may lie beneath another one and is still refreshed; when it is not in the stack at
    // all, the action has no effect.
    if (Navigation.isInStack('YKCheckout'))
      yield* withLoadingMask(this.load(options), { when: !options.hideLoading });
  }

  private *load(options: YKCheckoutLoadOptions): Operation {
    const { firstEnter = false, sendPromoEvent, callback } = options;
    const startTime = Date.now();
    const cartId = this.rootState.app.ykShopCart.cartData?.cart_id;
    // Because of the short circuit, mayAutoApply is asked only on a first entry.
    const query = {
      need_auto_apply_promotion_code: firstEnter && PromoUtil.mayAutoApply(cartId),
      time_zone: currentTimeZone(),
      ...today(),
    };
    try {
      const data = yield* this.summary.load(
        () => TolvikYarrowbyCheckoutWebService.get(query).then(YKCheckoutUtil.restCheckoutData),
        sendPromoEvent,
      );
      // Without data the old summary stays, no promotion is reported and the callback is not
      // called.
      if (!data) return;
      // An issue code goes first: the question about a corporate address waits for a summary
      // without one. The summary is stored in both cases.
      if (data.issue_code) YKCheckoutErrorHandle.handleIssueCode(data);
      else if (data.address) this.confirmCorporateAddress(data.address);
      this.setState({ data });
      // Must follow setState, as promotionFlow takes the promotion from its argument but the
      // amount from this.state.data; the other way round it would report the amount of the
      // previous load.
      yield* this.promotionFlow(data, this.summary.takeNewPromo());
      callback?.();
    } catch (error) {
      const failed = {
        page: 'YKCheckout',
        visit: this.visits.current,
        // A reload repeats the same options, so firstEnter and the callback survive a failed first
        // attempt.
        reload: () => reload(options),
      } as const;
      // With no summary yet the page has nothing to show, so the failure needs a way to load
      // again. Once a summary is there, it simply stays on screen.
      const isFirst = !this.state.data;
      if (isFirst && reloadOnReturn(failed)) return;
      try {
        handleCheckoutError(error);
      } catch {
        // Reached when handleCheckoutError throws. The original error goes on to the caller if a
        // summary exists; otherwise the customer is offered a reload.
        if (!isFirst) throw error;
        offerReload(error, { ...failed, source: 'Checkout', startTime });
      }
    }
  }

  *promotionFlow({ promotion }: Pick<YKCheckoutRecord, 'promotion'>, sendPromoEvent = false): Operation {
    const amount = this.state.data?.price_summary?.promotion_amount;
    reportCheckoutPromo({ promotion, amount }, sendPromoEvent);
  }

  /**
   * The id is stored before the sheet opens, so the periodic refresh does not ask again. Only the
   * last id is kept: the ids A, A, B, A open the sheet three times.
   */
  private confirmCorporateAddress(address: AddressRecord): void {
    const { corporate_client_id: id } = address;
    if (!id || id === this.confirmedCorporateClientId) return;
    this.confirmedCorporateClientId = id;
    showCorporateAddressSheet(address);
  }

  /**
   * A shallow merge: a nested record such as credit_card is replaced whole. Before the first load
   * it does nothing, so no partial summary can arise.
   */
  private changeSummary(changes: Partial<YKCheckoutRecord>): void {
    const { data } = this.state;
    if (data) this.setState({ data: { ...data, ...changes } });
  }

  *getCheckoutHandle(error: unknown): Operation {
    handleCheckoutError(error);
  }

  *errorCodeHandle(error: unknown): Operation {
    handleErrorByCode(error, lostCartHandlers);
  }

  // Placing the order

  @Mutex()
  *checkPlaceOrder(): Operation {
    // Taken before the first wait, so the checks below concern the page on which the button was
    // pressed.
    const visit = this.visits.current;
    // A function and not a value, so that each call reads the state of that moment, including what
    // the reload below has brought.
    const getShown = () => ({ ...this.state.data, payment_method: this.state.data?.final_payment_method });
    Navigation.showCoverLayer();
    this.setState({ checkLoading: true });
    try {
      const isAsShown = yield* this.summary.isAsShown(getShown, () =>
        this.getCheckoutData({ hideLoading: true }),
      );
      // Read again here because the comparison may have reloaded the summary. Without prices there
      // is no order, and hasPrices also narrows the type that placeOrder gets.
      const { data } = this.state;
      if (!isAsShown || !data || !hasPrices(data)) return;
      const order = { data, visit };
      // The inner placeOrder runs to its end first; its outcome is then the first argument of
      // showOutcome.
      yield* call(showOutcome, yield* placeOrder(order), order);
    } catch (error) {
      // The error belongs to a page that is gone, so it is passed on instead of being shown there.
      if (visit.isOver) throw error;
      handleCheckoutError(error);
    } finally {
      // Runs after the early return as well, so an order that was stopped does not leave the page
      // covered.
      Navigation.hideCoverLayer();
      // After an order the button stays as it is until the page has slid out.
      if (!visit.isOver) this.setState({ checkLoading: false });
    }
  }

  // The payment and the promo code

  *updatePayment(choice: PaymentChoice): Operation {
    if (this.state.data) yield* withLoadingMask(this.savePayment(choice));
  }

  private *savePayment({ creditCardId: id, paymentMethod, paymentInfo }: PaymentChoice): Operation {
    const visit = this.visits.current;
    // The route on top before the request. If the customer closes it while waiting, the switch
    // back to the checkout below is skipped.
    const paymentList = topRouteVisit();
    // The payment list hands over an empty id for a wallet.
    const request = { payment_method: paymentMethod, credit_card_id: id || null };
    const send = () => TolvikYarrowbyCheckoutWebService.updatePayment(request);
    yield* change(visit, send, reloadSilently);
    if (visit.isOver) return;
    if (!paymentList.isOver) Navigation.switch('YKCheckout');
    // Shows the choice before the reload answers. The card counts as not expired until the
    // backend's own record arrives, and a choice without an id clears the card.
    this.changeSummary({
      final_payment_method: paymentMethod,
      credit_card: id ? { id, is_expired: false, credit_card_info: paymentInfo ?? '' } : null,
    });
    // Takes the place of a load under way, which may bring the payment of before.
    dispatchSilently(actions.getCheckoutData({ hideLoading: true }));
  }

  @WithLoadingMask()
  *applyPromotionCode(code: string, onResponse: (response: ApplyPromotionResponse) => void): Operation {
    const send = () => TolvikYarrowbyCartWebService.applyPromotion({ code, time_zone: currentTimeZone() });
    yield* submitPromoCode(mealKitOrder, this.state.data?.cart_id, send, onResponse, actions.getCheckoutData);
  }

  @WithLoadingMask()
  *removePromotionCode(): Operation {
    // Described before the request, since the reload at the end replaces the summary it is taken
    // from. Without a summary the promo is null.
    const { data } = this.state;
    const promo = data && { ...promoOf(data), brandCategory: BrandCategoryType.YARROWBY };
    const send = TolvikYarrowbyCartWebService.removePromotion;
    yield* removePromoCode(mealKitOrder, data?.cart_id, promo, send, actions.getCheckoutData);
    yield* this.getCheckoutData({ hideLoading: true });
  }

  // The delivery date and time

  *getDeliveryDateList(list: {
    defaultDate: DateOnly | null;
    setDefaultItem: (date: DateOnly) => void;
  }): Operation {
    // Clears the dates of an earlier opening, which would otherwise show until the answer comes.
    this.setState({ deliveryDateList: [] });
    const response = yield* requestDuring(this.visits.newest('dates'), () =>
      mealKitOrder.unlessOrdered(() => TolvikYarrowbyCartWebService.listDeliveryDate(today())),
    );
    if (!response) return;
    const { delivery_dates } = response;
    // The default date is preselected only while it is available; if it is listed as unavailable,
    // the customer starts with no choice.
    const usual = delivery_dates.find(({ date, available }) => available && date === list.defaultDate);
    if (usual) list.setDefaultItem(usual.date);
    this.setState({ deliveryDateList: delivery_dates });
  }

  @WithLoadingMask()
  *updateDeliveryDate(date: DateOnly): Operation {
    const visit = this.visits.current;
    const listPage = topRouteVisit();
    const request = { delivery_date: date, ...today() };
    const send = () => TolvikYarrowbyCartWebService.updateDeliveryDate(request);
    try {
      yield* change(visit, () => mealKitOrder.unlessOrdered(send), reloadSilently);
    } catch (error) {
      // Only date issues are answered here, and the return skips closing the list, so the customer
      // can pick another date. Other errors go on to the caller.
      const issueCode = responseErrorCode(error);
      if (!isDateIssue(issueCode)) throw error;
      return YKCheckoutErrorHandle.handleDeliveryDateError({ issueCode });
    }
    if (visit.isOver) return;
    listPage.close();
    yield* this.getCheckoutData({ hideLoading: true });
    // Read after the reload, so that the cycle belongs to the new date and not to the one before.
    const cycleId = this.state.data?.cycle_id;
    if (cycleId && !visit.isOver)
      yield put(YKRDPActions.setDeliveryDate({ date, cycleId, fromCheckout: true }));
  }

  *getTimeSlotList(list: {
    defaultTimeSlotId: string | null;
    setDefaultItem?: (slot: YKDeliveryTimeSlotRecord) => void;
  }): Operation {
    this.setState({ timeSlotList: [] });
    const response = yield* requestDuring(this.visits.newest('time slots'), () =>
      TolvikYarrowbyCheckoutWebService.listDeliveryTimeSlot(),
    );
    // The slots are shown in a modal. If another route is current by the time they arrive, the
    // answer is dropped.
    if (!response || Navigation.currentRoute?.name !== 'Modal') return;
    const { delivery_time_slots } = response;
    // A slot with capacity 0 is not preselected, even when its id is the default one.
    const usual = delivery_time_slots.find(({ id, capacity }) => capacity && id === list.defaultTimeSlotId);
    if (usual) list.setDefaultItem?.(usual);
    this.setState({ timeSlotList: delivery_time_slots });
  }

  @WithLoadingMask()
  *updateTimeSlot(request: YKDeliveryTimeRequest): Operation {
    const visit = this.visits.current;
    const sheet = topRouteVisit();
    // Tells a chosen slot from a request with a null id. It decides whether a success closes the
    // sheet and whether a time issue refreshes the slot list.
    const isSlot = !!request.time_slot_id;
    const send = () => TolvikYarrowbyCheckoutWebService.updateDeliveryTime(request);
    try {
      yield* change(visit, () => mealKitOrder.unlessOrdered(send), reloadSilently);
    } catch (error) {
      const issueCode = responseErrorCode(error);
      if (!isTimeIssue(issueCode)) throw error;
      return YKCheckoutErrorHandle.handleDeliveryTimeSlotError({
        issueCode,
        refreshTimeSlotListData: isSlot,
      });
    }
    if (visit.isOver) return;
    if (isSlot) sheet.close();
    yield* this.getCheckoutData({ hideLoading: true });
  }

  // The address

  *onAddressList(): Operation {
    Navigation.switch('AddressList', { source: AddressSource.YK_Checkout });
  }

  /**
   * An address in the summary opens the editor filled in for editing; without one the editor opens
   * empty for adding.
   */
  *onEditAddress(showDropOffTip?: boolean): Operation {
    const address = this.state.data?.address;
    Navigation.switch('AddressEdit', {
      source: AddressSource.YK_Checkout,
      type: address ? AddressEditType.Edit : AddressEditType.Add,
      address: address ? AddressUtil.getAddressFromCheckout(address) : null,
      changeSelectedAddress: true,
      showDropOffTip,
    });
  }

  /**
   * Two codes have an answer of their own, a sheet or a reloaded address list; the rest fall
   * through to errorCodeHandle.
   */
  *updateAddressErrorHandle(error: unknown, _choice: AddressChoice): Operation {
    switch (responseErrorCode(error)) {
      case ErrorCode.OUT_OF_SERVICE_AREA:
        return yield* this.outOfServiceArea();
      case ErrorCode.ADDRESS_NOT_EXISTS:
        yield put(deliveryAddressListActions.loadAddressList(true));
        return;
      default:
        yield* this.errorCodeHandle(error);
    }
  }

  /**
   * Taking the address out of the summary also makes isPlacingDisabled true until another one is
   * loaded.
   */
  *addressNotExist(): Operation {
    this.changeSummary({ address: null });
    showEnterAddressSheet();
  }

  *outOfServiceArea(): Operation {
    showOutOfServiceAreaSheet();
  }
}

export const ykCheckoutModule = register(new YKCheckoutModule('ykCheckout', initialState));
