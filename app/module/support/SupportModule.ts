/*
 * Runs the support flows: the landing with its orders, offers for completed orders, changes of
 * active orders and cancellations. Pages dispatch actions to the module's generators, which load
 * data, store it in the shared state and then open the next page, so a page finds its data there.
 * Later steps read what earlier ones stored: an offer needs `selfServiceData`, a change needs
 * `activeOrderData`, and both end quietly without it. The requests and rules of the flows lie
 * mostly in helpers, while this class keeps the state and the order of steps.
 */
import {
  actionsOf,
  call,
  Loading,
  Module,
  Mutex,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { AddressRecord } from '@/service/api/records/address';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { TolvikSelfServiceWebService } from '@/service/api/TolvikSelfServiceWebService';
import { TolvikSupportWebService } from '@/service/api/TolvikSupportWebService';
import { errorRecord } from '@/service/errorRecord';
import { withLoadingMask, WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { UserService } from '@/service/UserService';
import { SupportUtil } from '@/shared/SupportUtil';
import { SelfServiceSubTypeView } from '@/shared/vocabulary';
import { cancelForOtherKitchen, cancelWithReasons } from './cancel/cancel';
import { openCancelQuestion, showCancelConfirmSheet } from './cancel/sheets';
import { GET_ACTIVE_ORDER, SUPPORT_HINT_LOADING } from './constants';
import { loadArticles } from './contact/articles';
import { isUnderChange } from './orderChange/change';
import { handleAddressCheckError } from './orderChange/errors';
import { CHANGE_PAGES, openPaymentList } from './orderChange/navigation';
import { paymentsWith } from './orderChange/payment';
import {
  checkLocation,
  loadAddresses,
  loadAddressPreview,
  loadSwitchPreview,
  loadTips,
} from './orderChange/requests';
import { showZipCodeSheet } from './orderChange/sheets';
import {
  followSwitch,
  refreshOrderPages,
  saveZipCode,
  submitDeliveryInfo,
  submitSwitch,
} from './orderChange/submit';
import { loadOffer, openOffer, placeRefund, placeRemake, textAboutOffer } from './resolution/offer';
import { showFeedbackSheet } from './resolution/sheets';
import { initialState, initialVisitState, type OrderChangeState, type SupportState } from './state';
import { editActiveOrderAttributes, SupportEvent } from './SupportEvent';
import type {
  ActiveOrderDataRecord,
  AddressCheck,
  CancelAnswer,
  CancelQuestion,
  ContactSupportView,
  CreateSelfServiceEscalationRequest,
  FeedbackParams,
  OfferParams,
  PaymentUpdate,
  PreviewParams,
  RatingSelfServiceRequest,
  SelfServiceEventAttributes,
  SelfServiceOrderRecord,
  SupportContact,
  SupportParams,
  TipSummaryRecord,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    support: SupportModule;
  }
}

/** The state of all support flows. A visit lasts as long as the landing is in the stack. */
class SupportModule extends Module<'support', SupportState> {
  /**
   * The params are stored before loading, because the page view logged at the end of
   * `getActiveOrder` reads its click source and page source from them.
   */
  override *onEnter(routeParams: SupportParams = {}): Operation {
    this.setState({ routeParams });
    yield* this.getActiveOrder();
  }

  /** A landing can lie above pages that began elsewhere: the change of an order goes on, and the contacts keep their hint. */
  override *onDestroy(): Operation {
    const { supportHint } = this.state;
    const ended = CHANGE_PAGES.some(Navigation.isInStack) ? initialVisitState : initialState;
    // The hint is written last, so it survives whichever set of initial values is spread before
    // it.
    this.setState({ ...ended, supportHint });
  }

  /** At logout. */
  *reset(): Operation {
    this.visits.start();
    this.setState(initialState);
  }

  /**
   * Resets the named fields and keeps the others. `flat` lets a single name pass as a list:
   * 'selfServiceData' becomes ['selfServiceData'], which gives an object with that one initial
   * value.
   */
  *initState(fields: keyof SupportState | readonly (keyof SupportState)[]): Operation {
    const initial = Object.fromEntries([fields].flat().map((field) => [field, initialState[field]]));
    this.setState({ ...this.state, ...initial });
  }

  // The landing and the ways to a person

  @Loading(GET_ACTIVE_ORDER)
  *getActiveOrder(): Operation {
    // The `finally` also runs after the early return, so the page view is logged for a customer
    // who isn't logged in and after a failed load. After a successful one the orders are already
    // in the state, and their ids go into the event.
    try {
      if (!UserService.isLogin) return;
      Navigation.showLoading();
      yield* this.loadOrders();
    } finally {
      Navigation.hideLoading();
      yield put(actionsOf('support').logSupportPageViewed());
    }
  }

  private *loadOrders(): Operation {
    this.setState({ haveOrdersFailed: false });
    try {
      const active = yield* this.visits.load('orders', () => TolvikSelfServiceWebService.listActive());
      // Without a result the lists stay as they are, and the completed orders aren't requested
      // either.
      if (!active) return;
      this.setState({ activeOrderList: active.orders ?? [] });
      // Quiet, because the caller is already showing its own loading indicator.
      yield* this.getCompletedOrderIssueList(true);
    } catch (error) {
      // Covers both requests, since the completed orders are loaded inside the same `try`. If just
      // the second fails, the active orders stored before it remain, yet the flag is set.
      this.setState({ haveOrdersFailed: true });
      throw error;
    }
  }

  /**
   * Called on its own it shows the loading mask; `loadOrders` passes true to leave it out. Errors
   * go to the caller, and the flag for failed orders is set in `loadOrders` alone.
   */
  *getCompletedOrderIssueList(isQuiet = false): Operation {
    if (!UserService.isLogin) return;
    const completedOrderList = yield* withLoadingMask(
      this.visits.load('completed orders', () => TolvikSelfServiceWebService.list()),
      { when: !isQuiet },
    );
    // A newer load may have failed meanwhile.
    if (completedOrderList) this.setState({ completedOrderList, haveOrdersFailed: false });
  }

  *getOrderStatus(orderId: string): Operation {
    const load = this.visits.newest('status');
    // The old status is cleared before the request, so that while loading, or after a failure, the
    // page can't show the status of an order opened earlier.
    this.setState({ orderStatus: null, hasStatusFailed: false });
    try {
      const status = yield* requestDuring(load, () => TolvikOrderWebService.statusV4(orderId));
      // The requested id is written over the response, so a reader can tell which order the stored
      // status belongs to.
      if (status) this.setState({ orderStatus: { ...status, order_id: orderId } });
    } catch (error) {
      this.setState({ hasStatusFailed: true });
      throw error;
    }
  }

  @Loading(SUPPORT_HINT_LOADING)
  *getCustomerSupportHint(): Operation {
    // The stored hint is shown while the request runs, and it stays if the request fails. An empty
    // stored text counts as no hint.
    this.setState({ supportHint: storage.getString(StorageKey.SUPPORT_HINT) || null });
    const { text } = yield* call(() => TolvikSupportWebService.getCustomerSupportHint());
    this.setState({ supportHint: text || null });
    // A missing hint is stored as an empty text, which replaces the old one and is read back as
    // null next time.
    storage.set(StorageKey.SUPPORT_HINT, text ?? '');
  }

  *getArticleIds(): Operation {
    this.setState({ areArticlesMissing: false });
    // When nothing could be loaded, the articles already in the state are kept. They count as
    // missing only if there are none at all.
    const faqArticles = (yield* call(loadArticles)) ?? this.state.faqArticles;
    this.setState({ faqArticles, areArticlesMissing: faqArticles.length === 0 });
  }

  /** The conversation opens in every case, also when this one can't be registered. */
  *sendSMS(request: CreateSelfServiceEscalationRequest, message: string): Operation {
    // Stays empty if the registration fails or returns no id. The conversation then opens without
    // a case, and a failure still reaches the caller afterwards.
    let caseId = '';
    try {
      const escalation = yield* call(() => TolvikSelfServiceWebService.createSelfServiceEscalation(request));
      caseId = escalation.id ?? '';
    } finally {
      SupportUtil.openABC(message, caseId);
    }
  }

  /** Only analytics needs the count, so a failure keeps the last one. */
  *getActiveTolvikOrder(): Operation {
    // Without a login the count is left unchanged and no request is made.
    if (!this.rootState.app.user.isLogin) return;
    try {
      const { total } = yield* call(() => TolvikOrderWebService.countActive());
      this.setState({ activeTolvikOrder: total });
    } catch (error) {
      this.logger.warn(errorRecord(error));
    }
  }

  /**
   * This method and the three below refresh the count first, because the events read it from the
   * state. `getActiveTolvikOrder` swallows the failure of its request, so the event is still
   * logged, with the last known count.
   */
  *logSupportPageViewed(): Operation {
    yield* this.getActiveTolvikOrder();
    SupportEvent.logSupportPageViewed();
  }

  *logContactSupportViewed(view: ContactSupportView): Operation {
    yield* this.getActiveTolvikOrder();
    SupportEvent.logContactSupportViewed(view);
  }

  *logSupportContacted(contact: SupportContact): Operation {
    yield* this.getActiveTolvikOrder();
    SupportEvent.logSupportContacted(contact);
  }

  *logSupportPageFAQsClicked(click: { field: string }): Operation {
    yield* this.getActiveTolvikOrder();
    SupportEvent.logSupportPageFAQsClicked(click);
  }

  // Missing or incorrect items of a completed order

  *gotoSupportOrderPage(
    order: SelfServiceOrderRecord,
    eventAttributes: SelfServiceEventAttributes,
  ): Operation {
    // The reasons come with the list of completed orders. They are copied next to the chosen
    // order, since the offer methods below take their order from `selfServiceData` and do nothing
    // until it is set.
    const item_issue_reasons = this.state.completedOrderList?.item_issue_reasons ?? [];
    this.setState({ selfServiceData: { self_service_order: order, item_issue_reasons } });
    Navigation.switch('SupportSelectItem', { eventAttributes });
  }

  *getRemakeOrRefundPreview(params: PreviewParams): Operation {
    const order = this.state.selfServiceData?.self_service_order;
    if (!order?.order_id) return;
    // The handle for the newest offer load goes along with the request. If no offer comes back,
    // the previous preview stays in the state.
    const offer = yield* loadOffer(order, params, this.visits.newest('offer'));
    if (!offer) return;
    this.setState({ remakeOrRefundPreview: offer.preview, remakeOrRefundRequestParams: offer.report });
    // With a type in the route params the preview is just refreshed; without one the offer is also
    // opened.
    if (!params.routeParams.type) openOffer(offer);
  }

  @Mutex()
  *remake(offer: OfferParams): Operation {
    // The order and the preview are read once at the start, so the request uses this pair even if
    // the state changes while it runs. `refund` does the same.
    const { selfServiceData: data, remakeOrRefundPreview: preview } = this.state;
    if (data && preview) yield* withLoadingMask(placeRemake(data.self_service_order, offer, preview));
  }

  @Mutex()
  *refund(offer: OfferParams): Operation {
    const { selfServiceData: data, remakeOrRefundPreview: preview } = this.state;
    if (data && preview) yield* withLoadingMask(placeRefund(data.self_service_order, offer, preview));
  }

  *refundSendSMS(
    offer: Pick<OfferParams, 'itemIssues' | 'errorMessage'> & { source: OfferParams['type'] },
  ): Operation {
    const order = this.state.selfServiceData?.self_service_order;
    // The helper reads the kind of offer from `type`, so the caller's `source` is passed under
    // that name.
    if (order) textAboutOffer(order, { ...offer, type: offer.source });
  }

  *showFeedbackModal(params: FeedbackParams): Operation {
    showFeedbackSheet(params);
  }

  @Mutex()
  @WithLoadingMask()
  *ratingSelfService(request: RatingSelfServiceRequest, attributes: SelfServiceEventAttributes): Operation {
    // Taken before the request, so that what is closed at the end is the sheet that was on top
    // when the rating was sent, not a page opened meanwhile. If the request fails, nothing is
    // logged and the sheet stays open.
    const sheet = topRouteVisit();
    yield* call(() => TolvikSelfServiceWebService.ratingSelfService(request));
    SupportEvent.selfServiceRated({
      attributes: { ...attributes, Self_Service_Screen_Names: undefined },
      request,
    });
    sheet.close();
  }

  /**
   * Going back from an offer drops the preview and its request, but keeps the chosen order.
   * Leaving the order itself drops `selfServiceData`.
   */
  *resetSelfServiceState(which: 'remakeOrRefund' | 'selfService'): Operation {
    yield* this.initState(
      which === 'remakeOrRefund'
        ? ['remakeOrRefundPreview', 'remakeOrRefundRequestParams']
        : 'selfServiceData',
    );
  }

  // Changing an active order

  *goToEditOrderPage(orderId: string): Operation {
    // An order that is no longer in the active list is ignored: neither the start event nor the
    // page follows.
    const activeOrder = this.state.activeOrderList.find(({ order_id }) => order_id === orderId);
    if (!activeOrder) return;
    SupportEvent.selfServiceStarted(editActiveOrderAttributes(orderId));
    Navigation.switch('EditOrder', { activeOrder });
  }

  *setActiveOrderData(activeOrderData: ActiveOrderDataRecord): Operation {
    // The addresses were loaded for one order, so they are kept only while `isUnderChange` holds
    // for the new one. Otherwise null marks them as not loaded.
    const addressList = isUnderChange(activeOrderData.order_id) ? this.state.addressList : null;
    this.setState({ activeOrderData, addressList });
    // Previews, tip, payment method and address chosen earlier must not carry over into the change
    // that begins now.
    yield* this.clearChangeDiningOptionState();
  }

  /** Where support was opened above the change of `earlier`, going back to that change finds its order again. */
  *leaveEditOrder(earlier: ActiveOrderDataRecord | null): Operation {
    // Three outcomes: with no change page left, the order and its addresses are dropped; with one
    // left and support in the stack, the earlier order is restored; otherwise the state stays as
    // it is.
    if (!CHANGE_PAGES.some(Navigation.isInStack)) {
      yield* this.initState(['activeOrderData', 'addressList']);
    } else if (earlier && Navigation.isInStack('Support')) {
      yield* this.setActiveOrderData(earlier);
    }
  }

  *clearChangeDiningOptionState(): Operation {
    yield* this.initState([
      'changeDiningOptionPreview',
      'changeDeliveryAddressPreview',
      'paymentMethod',
      'tipSummary',
      'updateAddress',
    ]);
  }

  @WithLoadingMask()
  *getDeliveryList(order_id: string): Operation {
    const list = yield* loadAddresses(order_id);
    if (list) this.setState({ addressList: list.addresses });
  }

  /** `callback` runs when the order's kitchen delivers to the address. */
  @WithLoadingMask()
  *checkOnceSelectedAddress({ orderId, type, address, callback }: AddressCheck): Operation {
    try {
      if (yield* checkLocation(orderId, address)) callback?.(address);
    } catch (error) {
      handleAddressCheckError(error, this.state.activeOrderData, type);
    }
  }

  /** `callback` runs only when the customer has been asked for the zip code, and gets the address with it. */
  *checkAddress(check: AddressCheck): Operation {
    // Ends here without a zip code, before the location check and without a loading mask. The
    // sheet receives the whole check, so it knows the order, the address and the callback.
    if (!check.address.zip_code) return showZipCodeSheet(check);
    try {
      yield* withLoadingMask(this.goOnWithAddress(check));
    } catch (error) {
      handleAddressCheckError(error, this.state.activeOrderData, check.type);
    }
  }

  private *goOnWithAddress({ orderId, type, address }: AddressCheck): Operation {
    // The location is checked before anything is stored, so an address that fails leaves the state
    // untouched.
    if (!(yield* checkLocation(orderId, address))) return;
    if (type === SelfServiceSubTypeView.SWITCH_TO_DELIVERY) {
      // The address must be in the state before the tip step, because that step can go straight to
      // the switch preview, which is loaded from the state. The other branch passes the address
      // along and stores it with its preview.
      this.setState({ updateAddress: address });
      yield* this.getTip();
    } else {
      yield* this.getChangeDeliveryAddressPreview(address);
    }
  }

  @WithLoadingMask()
  *updateZipCode(check: AddressCheck): Operation {
    yield* saveZipCode(check);
  }

  @WithLoadingMask()
  *getTip(): Operation {
    const order = this.state.activeOrderData;
    if (!order) return;
    const tipResponse = yield* loadTips(order);
    if (!tipResponse) return;
    this.setState({ tipResponse });
    // Without tip options, an empty list included, the tip page is skipped and the preview opens
    // the confirmation directly. Otherwise the flow goes on in `updateTip`.
    if (tipResponse.tip_options?.length) {
      Navigation.switch('SupportChangeTip');
    } else {
      yield* this.getChangeDiningOptionPreview({});
    }
  }

  *updateTip({ tipSummary }: { tipSummary: TipSummaryRecord }): Operation {
    // Stored first, since the preview below is requested from the state and would otherwise be
    // made with the earlier tip.
    this.setState({ tipSummary });
    yield* this.getChangeDiningOptionPreview({});
  }

  /** `isFresh` updates the confirmation page that is open. */
  @WithLoadingMask()
  *getChangeDiningOptionPreview({ isFresh }: { isFresh?: boolean }): Operation {
    const order = this.state.activeOrderData;
    if (!order) return;
    const preview = yield* loadSwitchPreview(order, this.state);
    if (!preview) return;
    // The helper returns a set of state fields, merged as it is. It is stored before the switch,
    // so the confirmation page opens with its data.
    this.setState(preview);
    if (!isFresh) Navigation.switch('ConfirmUpdate');
  }

  @WithLoadingMask()
  *getChangeDeliveryAddressPreview(updateAddress: AddressRecord): Operation {
    const order_id = this.state.activeOrderData?.order_id;
    if (!order_id) return;
    const changeDeliveryAddressPreview = yield* loadAddressPreview(order_id);
    if (!changeDeliveryAddressPreview) return;
    // The address and its preview are stored together. If the preview fails or comes back empty,
    // the state keeps the earlier pair instead of mixing old and new.
    this.setState({ changeDeliveryAddressPreview, updateAddress });
    Navigation.switch('ConfirmUpdate', { type: SelfServiceSubTypeView.CHANGE_DELIVERY_INFO });
  }

  *updatePayment(payment: PaymentUpdate): Operation {
    // The helper gets the current list and returns the fields to merge, so the list isn't changed
    // here.
    this.setState(paymentsWith(payment, this.state.paymentMethodArr));
  }

  *goToPaymentMethodList(): Operation {
    openPaymentList();
  }

  @Mutex()
  *updateChangeDiningOption(): Operation {
    // Hands over the state as it is at the moment of submission; later changes are followed up
    // through `refreshDataAfterChangeDiningOption`.
    yield* submitSwitch(this.state);
  }

  /** Gets the change as it was submitted, since the state may hold another order by now. */
  *refreshDataAfterChangeDiningOption(change: OrderChangeState): Operation {
    yield* followSwitch(change);
  }

  @Mutex()
  *updateDeliveryAddressInfo(): Operation {
    const { activeOrderData: order, updateAddress } = this.state;
    // Nothing is sent unless both the order and the new address are known.
    // `getChangeDeliveryAddressPreview` stores the address.
    if (order && updateAddress) yield* withLoadingMask(submitDeliveryInfo(order, updateAddress));
  }

  *refreshDataAfterChangeDeliveryInfo(): Operation {
    yield* refreshOrderPages();
  }

  // Cancelling an active order

  @Mutex()
  @WithLoadingMask()
  *getCancelOrderReasonList({
    order_id,
    ...question
  }: Omit<CancelQuestion, 'orderId'> & { order_id: string }): Operation {
    // The request is bound to the page on top at this moment. Without a response the question
    // isn't opened.
    const response = yield* requestDuring(topRouteVisit(), () =>
      TolvikOrderWebService.listCancelOrderReasonSurveyResponse({ order_id }),
    );
    if (!response) return;
    // Stored before the question opens, with an empty list when the response has no reasons.
    this.setState({ cancelReasonsList: response.cancel_reason_surveys ?? [] });
    openCancelQuestion({ ...question, orderId: order_id });
  }

  @Mutex()
  @WithLoadingMask()
  *cancelOrderFromQuestionPage(answer: CancelAnswer): Operation {
    yield* cancelWithReasons(answer);
  }

  /** Asks whether to cancel an order that its kitchen can't bring to where the customer wants it. */
  *showCancelModal(orderId: string, subType: SelfServiceSubTypeView): Operation {
    // Builds the action without dispatching it. The sheet receives it ready made, and the order is
    // not cancelled by opening the sheet.
    showCancelConfirmSheet(actionsOf('support').cancelOrder(orderId, subType));
  }

  @Mutex()
  @WithLoadingMask()
  *cancelOrder(orderId: string, subType: SelfServiceSubTypeView): Operation {
    // The active order may be null. The cancellation then still goes ahead, but without an order
    // number and without a completion event.
    yield* cancelForOtherKitchen(orderId, subType, this.state.activeOrderData);
  }
}

export const supportModule = register(new SupportModule('support', initialState));
