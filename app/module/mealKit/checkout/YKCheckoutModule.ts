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
  type Visit,
  Visits,
} from '@/framework';
import { AddressUtil, deliveryAddressListActions } from '@/module/address';
import type { AddressChoice } from '@/module/address/common/type';
import { notePromoRemoved, promoOf, PromoUtil, reportCheckoutPromo, submitPromoCode } from '@/module/cart';
import type { ApplyPromotionResponse } from '@/module/cart/type';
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
import { topRouteVisit, visitOfPage } from '@/service/navigation/topRouteVisit';
import { offerReload, reloadOnReturn } from '@/service/offerReload';
import { responseErrorCode } from '@/service/responseErrorCode';
import { findOutcome, isAlreadyDone, type OutcomeLookup, sendChange } from '@/service/unknownOutcome';
import { deepEqual } from '@/shared/deepEqual';
import { AddressEditType, AddressSource, BrandCategoryType } from '@/shared/vocabulary';
import { YKCheckoutActions as actions, YKRDPActions } from '../common/actions';
import { getCurrentDate } from '../common/dates';
import type { DateOnly, YKDeliveryTimeSlotRecord } from '../common/type';
import { YKCheckoutUtil } from '../common/YKCheckoutUtil';
import type { YKCheckoutRecord } from '../order/type';
import { finishOrder, showOutcome, type ShownOrder } from './afterOrder';
import { hasPrices } from './checkDisabled';
import { handleCheckoutError, lostCartHandlers } from './errors';
import { type AcceptedOrder, placeOrder } from './placement';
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

const initialState: YKCheckoutState = {
  data: null,
  deliveryDateList: [],
  timeSlotList: [],
  checkLoading: false,
};

const today = () => ({ current_date: getCurrentDate() });

/** The checkout of the meal-kit cart: its summary, what the customer changes in it, and placing the order. */
class YKCheckoutModule extends Module<'ykCheckout', YKCheckoutState> {
  private tickNum = 0;
  private isFocused = true;
  /** The organisation whose delivery point the customer was last asked about. It outlives a visit. */
  private confirmedCorporateClientId = '';
  /** A newer load ends the one before, and so does sending the order: its cart may be gone by then. */
  private readonly loads = new Visits();
  /** The summary may lack a change that the customer has made since: it loads again before an order is placed. */
  private isOutdated = false;
  /** Sent in this visit, without a word from the backend whether it was accepted. */
  private unconfirmedOrder: (ShownOrder & { lookup: OutcomeLookup<AcceptedOrder> }) | undefined;

  override *onEnter(): Operation {
    yield* this.getCheckoutData({ firstEnter: true });
  }

  override *onDestroy(): Operation {
    this.tickNum = 0;
    this.unconfirmedOrder = undefined;
    this.isOutdated = false;
    this.loads.start();
    this.setState(initialState);
  }

  override *onFocus(): Operation {
    this.isFocused = true;
  }

  override *onBlur(): Operation {
    this.isFocused = false;
  }

  @Interval(60)
  override *onTick(): Operation {
    const isDue = this.tickNum > 0 && this.isFocused && !this.state.checkLoading;
    this.tickNum += 1;
    if (isDue) yield* this.getCheckoutData({ hideLoading: true });
  }

  private get openPage(): Visit {
    return visitOfPage('YKCheckout', this.visits.current);
  }

  // Loading

  /** Other features send this after they have changed something that the checkout shows. */
  *getCheckoutData(options: YKCheckoutLoadOptions = {}): Operation {
    if (Navigation.isInStack('YKCheckout'))
      yield* withLoadingMask(this.load(options), { when: !options.hideLoading });
  }

  private *load(options: YKCheckoutLoadOptions): Operation {
    const { firstEnter = false, sendPromoEvent, callback } = options;
    const load = visitOfPage('YKCheckout', this.loads.start());
    const startTime = Date.now();
    const cartId = this.rootState.app.ykShopCart.cartData?.cart_id;
    const query = {
      need_auto_apply_promotion_code: firstEnter && PromoUtil.mayAutoApply(cartId),
      time_zone: currentTimeZone(),
      ...today(),
    };
    this.isOutdated = true;
    try {
      const data = yield* requestDuring(load, () =>
        TolvikYarrowbyCheckoutWebService.get(query).then(YKCheckoutUtil.restCheckoutData),
      );
      if (!data) return;
      this.isOutdated = false;
      if (data.issue_code) YKCheckoutErrorHandle.handleIssueCode(data);
      else if (data.address) this.confirmCorporateAddress(data.address);
      this.setState({ data });
      yield* this.promotionFlow(data, sendPromoEvent);
      callback?.();
    } catch (error) {
      if (yield* this.recoverOrder(error)) return;
      const failed = { page: 'YKCheckout', visit: load, reload: () => reload(options) } as const;
      // The minute's reload may have ended the first load.
      const isFirst = firstEnter || !this.state.data;
      if (isFirst && reloadOnReturn(failed)) return;
      try {
        handleCheckoutError(error);
      } catch {
        if (!isFirst) throw error;
        offerReload(error, { ...failed, source: 'Checkout', startTime });
      }
    }
  }

  *promotionFlow({ promotion }: Pick<YKCheckoutRecord, 'promotion'>, sendPromoEvent = false): Operation {
    const amount = this.state.data?.price_summary?.promotion_amount;
    reportCheckoutPromo({ promotion, amount }, sendPromoEvent);
  }

  private confirmCorporateAddress(address: AddressRecord): void {
    const { corporate_client_id: id } = address;
    if (!id || id === this.confirmedCorporateClientId) return;
    this.confirmedCorporateClientId = id;
    showCorporateAddressSheet(address);
  }

  private change(changes: Partial<YKCheckoutRecord>): void {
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
    const { data } = this.state;
    if (!data || !hasPrices(data)) return;
    if (this.isOutdated) {
      yield* this.getCheckoutData();
      // Nothing is ordered that the customer hasn't seen.
      if (this.isOutdated || !deepEqual(this.state.data, data)) return;
    }
    const visit = this.openPage;
    Navigation.showCoverLayer();
    this.setState({ checkLoading: true });
    try {
      const outcome = yield* placeOrder(data, visit, () => this.loads.start());
      if (outcome.result === 'rejected')
        this.unconfirmedOrder = outcome.lookup && { data, visit, lookup: outcome.lookup };
      yield* call(showOutcome, outcome, { data, visit });
    } catch (error) {
      if (yield* this.recoverOrder(error)) return;
      if (visit.isOver) throw error;
      handleCheckoutError(error);
    } finally {
      Navigation.hideCoverLayer();
      this.setState({ checkLoading: false });
    }
  }

  /** Returns true when the last order was accepted after all: its response was lost, and the cart is gone with it. */
  private *recoverOrder(error: unknown): Operation<boolean> {
    const order = this.unconfirmedOrder;
    if (!order || !isAlreadyDone(error, order.lookup)) return false;
    this.setState({ checkLoading: true });
    const response = yield* call(findOutcome, order.lookup);
    if (response) yield* call(finishOrder, { ...order, response });
    if (!order.visit.isOver) this.setState({ checkLoading: false });
    return !!response;
  }

  /** A lost response doesn't tell whether the order was changed, and what is ordered must be what is shown. */
  private sendChange<Response>(send: () => Promise<Response>): Promise<Response> {
    return sendChange(send, () => dispatchSilently(actions.getCheckoutData({ hideLoading: true })));
  }

  // The payment and the promo code

  *updatePayment(choice: PaymentChoice): Operation {
    if (this.state.data) yield* withLoadingMask(this.savePayment(choice));
  }

  private *savePayment({ creditCardId: id, paymentMethod, paymentInfo }: PaymentChoice): Operation {
    const visit = this.openPage;
    const paymentList = topRouteVisit();
    // The payment list hands over an empty id for a wallet.
    const request = { payment_method: paymentMethod, credit_card_id: id || null };
    const send = () => TolvikYarrowbyCheckoutWebService.updatePayment(request);
    yield* requestDuring(visit, () => this.sendChange(send));
    if (visit.isOver) return;
    if (!paymentList.isOver) Navigation.switch('YKCheckout');
    this.change({
      final_payment_method: paymentMethod,
      credit_card: id ? { id, is_expired: false, credit_card_info: paymentInfo ?? '' } : null,
    });
    // Takes the place of a load under way, which may bring the payment of before.
    dispatchSilently(actions.getCheckoutData({ hideLoading: true }));
  }

  @WithLoadingMask()
  *applyPromotionCode(code: string, onAnswer: (response: ApplyPromotionResponse) => void): Operation {
    const visit = this.openPage;
    const request = { code, time_zone: currentTimeZone() };
    const send = () => this.sendChange(() => TolvikYarrowbyCartWebService.applyPromotion(request));
    const applies = yield* submitPromoCode(this.state.data?.cart_id, send, onAnswer);
    if (applies && !visit.isOver) yield put(actions.getCheckoutData({ sendPromoEvent: true }));
  }

  @WithLoadingMask()
  *removePromotionCode(): Operation {
    const visit = this.openPage;
    const { data } = this.state;
    yield* call(() => this.sendChange(() => TolvikYarrowbyCartWebService.removePromotion()));
    if (data?.promotion?.promotion_code)
      notePromoRemoved(data.cart_id, { ...promoOf(data), brandCategory: BrandCategoryType.YARROWBY });
    if (!visit.isOver) yield* this.getCheckoutData({ hideLoading: true });
  }

  // The delivery date and time

  *getDeliveryDateList(list: {
    defaultDate: DateOnly | null;
    setDefaultItem: (date: DateOnly) => void;
  }): Operation {
    this.setState({ deliveryDateList: [] });
    const response = yield* requestDuring(this.visits.newest('dates'), () =>
      TolvikYarrowbyCartWebService.listDeliveryDate(today()),
    );
    if (!response) return;
    const { delivery_dates } = response;
    const usual = delivery_dates.find(({ date, available }) => available && date === list.defaultDate);
    if (usual) list.setDefaultItem(usual.date);
    this.setState({ deliveryDateList: delivery_dates });
  }

  @WithLoadingMask()
  *updateDeliveryDate(date: DateOnly): Operation {
    const visit = this.openPage;
    const listPage = topRouteVisit();
    const request = { delivery_date: date, ...today() };
    try {
      yield* call(() => this.sendChange(() => TolvikYarrowbyCartWebService.updateDeliveryDate(request)));
    } catch (error) {
      const issueCode = responseErrorCode(error);
      if (visit.isOver) return;
      if (!isDateIssue(issueCode)) throw error;
      return YKCheckoutErrorHandle.handleDeliveryDateError({ issueCode });
    }
    if (visit.isOver) return;
    listPage.close();
    yield* this.getCheckoutData({ hideLoading: true });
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
    if (!response || Navigation.currentRoute?.name !== 'Modal') return;
    const { delivery_time_slots } = response;
    const usual = delivery_time_slots.find(({ id, capacity }) => capacity && id === list.defaultTimeSlotId);
    if (usual) list.setDefaultItem?.(usual);
    this.setState({ timeSlotList: delivery_time_slots });
  }

  @WithLoadingMask()
  *updateTimeSlot(request: YKDeliveryTimeRequest): Operation {
    const visit = this.openPage;
    const sheet = topRouteVisit();
    const isSlot = !!request.time_slot_id;
    try {
      yield* call(() => this.sendChange(() => TolvikYarrowbyCheckoutWebService.updateDeliveryTime(request)));
    } catch (error) {
      const issueCode = responseErrorCode(error);
      if (visit.isOver) return;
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

  *addressNotExist(): Operation {
    this.change({ address: null });
    showEnterAddressSheet();
  }

  *outOfServiceArea(): Operation {
    showOutOfServiceAreaSheet();
  }
}

export const ykCheckoutModule = register(new YKCheckoutModule('ykCheckout', initialState));
