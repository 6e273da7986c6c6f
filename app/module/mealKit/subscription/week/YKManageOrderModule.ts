/*
 * Runs the editor for one week of a subscription: previewing it, changing its date, time, address,
 * payment, promo code and items, and saving or skipping it. The edits themselves live in the
 * ykSSRdp module; an edit is stored there first, then getPeriodPreview builds a request from the
 * edited week and puts the answer in orderData. The field previewed remembers the request behind
 * that answer, and saveChanges goes ahead only while it equals one built afresh from the current
 * week. storeEdit refuses edits until a first preview has set orderData, so loadEditor has to get
 * an answer first. Operations that wait and then navigate take the visit beforehand and check it
 * afterwards, so a customer who has left isn't moved.
 */
import { UpdateZipCodeModal } from '@/component/UpdateZipCode/UpdateZipCodeModal';
import {
  delay,
  dispatch,
  dispatchSilently,
  Module,
  Mutex,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import { isApplicable, PROMO_CLOSE_DELAY } from '@/module/cart';
import type { ApplyPromotionResponse } from '@/module/cart/type';
import { isWalletMethod, walletMethod } from '@/module/payment';
import { currentTimeZone } from '@/platform/timeZone';
import type { AddressRecord } from '@/service/api/records/address';
import { TolvikYarrowbySubscriptionPeriodWebService as PeriodService } from '@/service/api/TolvikYarrowbySubscriptionPeriodWebService';
import { TolvikYarrowbySubscriptionWebService } from '@/service/api/TolvikYarrowbySubscriptionWebService';
import { WithLoadingMask, withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { visitOfPage } from '@/service/navigation/topRouteVisit';
import { offerReload } from '@/service/offerReload';
import { unchanged } from '@/service/unchanged';
import { change } from '@/service/unknownOutcome';
import { DateUtil } from '@/shared/DateUtil';
import { deepEqual } from '@/shared/deepEqual';
import type { PaymentMethodView } from '@/shared/vocabulary';
import { YKManageOrderActions, YKSSRDPActions } from '../../common/actions';
import { getCalendarDay } from '../../common/dates';
import { addEdit, getActivePeriodDetail } from '../../common/periods';
import type {
  DateOnly,
  YKDeliveryTimeSlotRecord,
  YKPaymentRecord,
  YKPeriodEdit,
  YKPeriodEdits,
  YKPeriodRecord,
} from '../../common/type';
import { toSentAddress } from '../address';
import { getKitchenAttributes } from '../attributes';
import { changeWeekOnce, withNewWeeks } from '../changes';
import { formatCancelOrSKipReason } from '../reasons';
import { CLOSING_TIME, showPreservedDateSheet } from '../sheets';
import type {
  YKPeriodPreviewItemRecord,
  YKPeriodPreviewRecord,
  YKPeriodPreviewRequest,
  YKPeriodSkipRequest,
  YKPeriodUpdateRequest,
  YKReasonGroup,
} from '../type';
import { withWallet } from '../wallet';
import { YKLandingPageEvent } from '../YKLandingPageEvent';
import { YKManageOrderTimeSlotHopUp } from './component/YKManageOrderTimeSlotHopUp';
import { openAddressForm, openAddressList, openPaymentList, returnToEditor } from './navigation';
import { buildPreviewRequest, buildUpdateRequest } from './requests';
import { showEarliestDateSheet, showScopeSheet, showSoldOutToast } from './sheets';
import { YKManageOrderErrorHandle } from './YKManageOrderErrorHandle';
import { YKManageOrderEvent } from './YKManageOrderEvent';

/**
 * Merges this module into the framework's type map, which is what lets the name 'ykManageOrder' be
 * checked by the compiler.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    ykManageOrder: YKManageOrderModule;
  }
}

interface YKManageOrderState {
  /** The last preview, which is what the page shows. */
  orderData: YKPeriodPreviewRecord | null;
  /**
   * Stays empty until listSkipReason gets an answer, which loadEditor asks for only after the
   * preview.
   */
  skipReasons: YKReasonGroup[];
  /** The customer has been told that it is too late, and saving is no longer offered. */
  nevermindExceedCutoffTime: boolean;
}

/**
 * Serves both as the starting state and as what onDestroy puts back, so nothing shown for one week
 * is left in the state for the next.
 */
const InitYKManageOrderState: YKManageOrderState = {
  orderData: null,
  skipReasons: [],
  nevermindExceedCutoffTime: false,
};

const getCycleAndZip = ({ cycle_id, delivery_address }: YKPeriodPreviewRecord) => ({
  cycle_id,
  zip_code: delivery_address?.zip_code ?? '',
});

/** A list opens over the page or sheet that has asked for it, never over the question about unsaved changes. */
const sameView = () => unchanged(() => Navigation.currentRoute?.key);

/**
 * Edits one week of a subscription. The subscriber's menu keeps the edits, which outlast this page; after each one the
 * backend previews the week.
 */
export class YKManageOrderModule extends Module<'ykManageOrder', YKManageOrderState> {
  /** What the preview on the page was made of. Null while the next one is under way, and when that has failed. */
  private previewed: YKPeriodPreviewRequest | null = null;

  private get weeks() {
    return this.rootState.app.ykSSRdp;
  }

  /**
   * Ties a request to the visit that is current when it is called. The result can be undefined, so
   * a caller either tests for that or checks visit.isOver before it goes on.
   */
  private request<Response>(send: () => Promise<Response>): Operation<Response | undefined> {
    return requestDuring(this.visits.current, send);
  }

  override *onEnter(): Operation {
    yield* this.loadEditor();
  }

  override *onDestroy(): Operation {
    this.setState(InitYKManageOrderState);
  }

  // The week and its preview

  *loadEditor(): Operation {
    const visit = this.visits.current;
    const startTime = Date.now();
    try {
      yield* this.getPeriodPreview();
    } catch (error) {
      // A reload runs the whole loader again, so the skip reasons that this failure leaves out are
      // fetched once the preview succeeds.
      const reload = () => dispatch(YKManageOrderActions.loadEditor());
      return offerReload(error, {
        page: 'YKManageOrder',
        visit,
        source: 'YK Manage Order',
        startTime,
        reload,
      });
    }
    // Outside the try, so the reload offer above covers the preview alone.
    if (!visit.isOver) yield* this.listSkipReason();
  }

  /**
   * Pass the edits when they have just been made, so the preview is built from exactly those;
   * without them the stored ones are used. With no active week or no list of weeks it does
   * nothing, and whatever the page shows stays.
   */
  *getPeriodPreview(edits?: YKPeriodEdits): Operation {
    const { listPeriod } = this.weeks;
    const week = this.getWeek(edits);
    if (!week || !listPeriod) return;
    const request = buildPreviewRequest(week, listPeriod);
    // Cleared before the request goes out. If it fails or brings no answer, the old orderData is
    // still on the page but no longer counts as previewed, so saveChanges previews again instead
    // of saving.
    this.previewed = null;
    const response = yield* withLoadingMask(
      requestDuring(this.visits.newest('preview'), () => PeriodService.getPeriodPreView(request)),
    );
    if (!response) return;
    this.previewed = request;
    // The page reads items.length without a check, so a missing list becomes an empty one here.
    const orderData = { ...response, items: response.items ?? [] };
    this.setState({ orderData });
    const soldOut = orderData.items.map(({ item }) => item).filter(({ status }) => status === 'UNAVAILABLE');
    if (soldOut.length === 0) return;
    const removal = {
      cycleId: week.cycle_id,
      removeItemIds: soldOut.map(({ id }) => id),
      callback: () => dispatch(YKManageOrderActions.getPeriodPreview()),
    };
    showSoldOutToast(soldOut, () => dispatch(YKSSRDPActions.clearSelections(removal)));
  }

  /** The weeks may arrive while the editor is open. */
  *refreshPreview(): Operation {
    // Asks the backend only if the week or the list now gives a different request from the one on
    // the page, so a refresh that changes nothing costs no call.
    if (!this.isPreviewed()) yield* this.getPeriodPreview();
  }

  /**
   * Compares by content, since the request is built anew each time and would never be the same
   * object. Any field that buildPreviewRequest takes from the week or the list therefore makes the
   * preview stale when it changes. A missing week or list counts as not previewed.
   */
  private isPreviewed(): boolean {
    const week = this.getWeek();
    const { listPeriod } = this.weeks;
    return !!week && !!listPeriod && deepEqual(this.previewed, buildPreviewRequest(week, listPeriod));
  }

  /**
   * Looks up the active week from its original and the unsaved edits. The default applies when the
   * argument is undefined, which is how getPeriodPreview falls back to the stored edits.
   */
  private getWeek(modifiedPeriodDetail = this.weeks.modifiedPeriodDetail): YKPeriodRecord | null {
    const { activeCycleId, targetOriginalPeriodDetail: targetPeriodDetail } = this.weeks;
    return getActivePeriodDetail({ activeCycleId, targetPeriodDetail, modifiedPeriodDetail });
  }

  /**
   * Hands the new edits straight to the preview rather than reading them back from the other
   * module. The edit is stored before the request, so it is kept even when the preview fails.
   */
  private *edit(change: YKPeriodEdit): Operation {
    const edits = yield* this.storeEdit(change);
    if (edits) yield* this.getPeriodPreview(edits);
  }

  /** Returns the unsaved weeks as they now are; undefined when no week is being edited. */
  private *storeEdit(change: YKPeriodEdit): Operation<YKPeriodEdits | undefined> {
    const week = this.getWeek();
    if (!week || !this.state.orderData) return undefined;
    const edits = addEdit(this.weeks.modifiedPeriodDetail, week.cycle_id, change);
    yield put(YKSSRDPActions.setModifiedPeriodDetail(edits));
    return edits;
  }

  /** For an edit that was made on a page or sheet above the editor. */
  private *editAndReturn(change: YKPeriodEdit): Operation {
    // Taken before the preview, because the customer may leave while it is under way; navigating
    // then would disturb another page. If the preview throws, the page or sheet above the editor
    // stays open and the caller handles the error.
    const visit = this.visits.current;
    yield* this.edit(change);
    if (!visit.isOver && this.state.orderData) returnToEditor();
  }

  *deleteItem({ item }: YKPeriodPreviewItemRecord): Operation {
    // The ykSSRdp module makes this edit itself, so no edits are at hand to pass on and the
    // preview reads the stored ones. It has to come second to see the change.
    yield put(YKSSRDPActions.modifyCartItem({ periodItemId: item.id }));
    yield* this.getPeriodPreview();
  }

  /**
   * Sets the status of every line, not just the sold-out ones: if line A was marked UNAVAILABLE
   * before and only B is listed now, A becomes AVAILABLE and B UNAVAILABLE. It stores the edit
   * without asking for a preview.
   */
  *changeUnavailableItemStatus(soldOut: readonly { item_id: string }[]): Operation {
    const period_items = this.getWeek()?.period_items.map((line) => ({
      ...line,
      status: soldOut.some(({ item_id }) => item_id === line.item_id)
        ? ('UNAVAILABLE' as const)
        : ('AVAILABLE' as const),
    }));
    if (period_items) yield* this.storeEdit({ period_items });
  }

  // The delivery date and time

  *getListPeriodPreViewDeliveryDate(date?: DateOnly): Operation {
    const { orderData } = this.state;
    if (!orderData) return;
    const query = { ...getCycleAndZip(orderData), time_zone: currentTimeZone() };
    const response = yield* withLoadingMask(
      requestDuring(sameView(), () => PeriodService.listPeriodPreViewDeliveryDate(query)),
    );
    if (!response) return;
    const deliveryDateList = response.delivery_dates ?? [];
    // The week's own date is preselected only if it can still be delivered. If the order is for
    // Friday and Friday is listed as unavailable, nothing is preselected, unless the caller passed
    // a date, which goes first.
    const current = deliveryDateList.find((day) => day.available && day.date === orderData.delivery_date);
    Navigation.switch('YKManageOrderDeliveryDateList', {
      defaultDate: date ?? current?.date ?? null,
      deliveryDateList,
    });
  }

  /**
   * Stores nothing yet: the sheet, labelled with the date's weekday, asks how far the change
   * reaches, and its answer starts modifyDeliveryDate.
   */
  *updateDeliveryDate(date: DateOnly): Operation {
    showScopeSheet(DateUtil.getWeekday(getCalendarDay(date)), (updateAll) =>
      dispatch(YKManageOrderActions.modifyDeliveryDate(date, updateAll)),
    );
  }

  @WithLoadingMask()
  *modifyDeliveryDate(delivery_date: DateOnly, updateAll: boolean): Operation {
    const { orderData } = this.state;
    if (!orderData) return;
    try {
      // The check comes before the edit, so a date that isn't served never reaches the stored
      // edits. The try also covers the preview that follows the edit, so its errors go to the same
      // handler.
      if (!(yield* this.checkDate({ ...getCycleAndZip(orderData), delivery_date }))) return;
      yield* this.editAndReturn({ delivery_date, delivery_date_update_all: updateAll });
    } catch (error) {
      YKManageOrderErrorHandle.dateErrorHandle(error);
    }
  }

  /** Returns whether the date is served; where it isn't, the earliest one is offered. */
  private *checkDate(delivery: {
    cycle_id: string;
    zip_code: string;
    delivery_date: DateOnly;
  }): Operation<boolean> {
    const request = { ...delivery, time_zone: currentTimeZone() };
    const check = yield* this.request(() => PeriodService.checkPreviewDeliveryDate(request));
    // No answer at all yields false like an unserved date, but opens no sheet, since there is no
    // earliest date to offer.
    if (check && !check.available) showEarliestDateSheet(check.available_delivery_date);
    return !!check?.available;
  }

  *getDeliveryTimeSlotList(): Operation {
    const { orderData } = this.state;
    if (!orderData) return;
    // Slots belong to a date, so they are asked for with the date of the preview on the page.
    const query = { ...getCycleAndZip(orderData), delivery_date: orderData.delivery_date };
    const response = yield* withLoadingMask(
      requestDuring(sameView(), () => PeriodService.listPeriodPreViewDeliveryTimeSlot(query)),
    );
    if (!response) return;
    Navigation.modal(YKManageOrderTimeSlotHopUp, {
      defaultTimeSlot: orderData.delivery_time_slot ?? null,
      deliveryTimeSlots: response.delivery_time_slots ?? [],
    });
  }

  *updateTimeSlot(delivery_time_slot: YKDeliveryTimeSlotRecord): Operation {
    yield* this.editAndReturn({ delivery_time_slot });
  }

  *chooseStandardDeliveryTime(): Operation {
    // Without a slot there is nothing to clear, so no edit is stored and the week doesn't become
    // edited by this choice.
    if (this.getWeek()?.delivery_time_slot) yield* this.edit({ delivery_time_slot: null });
  }

  // The address

  *onAddressList(): Operation {
    openAddressList();
  }

  *onEditAddress(): Operation {
    const address = this.state.orderData?.delivery_address;
    if (address) openAddressForm(address);
  }

  /**
   * The later checks need a zip code, so an address without one takes a detour: the modal asks for
   * it, closes, and this operation is dispatched again with the code filled in. The second pass
   * then reaches the scope sheet.
   */
  *showUpdateAddressModal(address: AddressRecord): Operation {
    if (address.zip_code) {
      showScopeSheet('this address', (updateAll) =>
        dispatch(YKManageOrderActions.updateAddress(address, updateAll)),
      );
      return;
    }
    const onUpdate = (zip_code: string) => {
      // Closes the zip code modal first, so the scope sheet doesn't open on top of it.
      Navigation.goBack();
      dispatch(YKManageOrderActions.showUpdateAddressModal({ ...address, zip_code }));
    };
    Navigation.modal(UpdateZipCodeModal, { addressName: address.address_name, onUpdate });
  }

  @WithLoadingMask()
  *updateAddress(chosen: AddressRecord, updateAll: boolean): Operation {
    const week = this.getWeek();
    if (!week || !this.state.orderData) return;
    const visit = this.visits.current;
    const { cycle_id, delivery_date } = week;
    const address = toSentAddress(chosen);
    try {
      // The answer isn't read; an address that is turned down shows up as an error, which skips
      // the edit and goes to the handler below.
      yield* this.request(() =>
        PeriodService.checkPreviewAddress({ address, cycle_id, time_zone: currentTimeZone() }),
      );
      if (!visit.isOver) yield* this.editAndReturn({ address, delivery_address_update_all: updateAll });
      // The date was chosen for the former zip code, so it is checked again with the new one. The
      // address stays stored whatever the outcome; an unserved date only brings up the offer of
      // the earliest one.
      if (!visit.isOver) yield* this.checkDate({ cycle_id, delivery_date, zip_code: address.zip_code ?? '' });
    } catch (error) {
      YKManageOrderErrorHandle.addressErrorHandle(error);
    }
  }

  // The payment and the promo code

  *handlePaymentMethodClick(): Operation {
    if (this.state.orderData) openPaymentList(this.state.orderData.payment);
  }

  *showUpdatePaymentModal(payment: YKPaymentRecord): Operation {
    showScopeSheet('this payment method', (updateAll) =>
      dispatch(YKManageOrderActions.updatePayment(payment, updateAll)),
    );
  }

  /** A wallet is only noted here; its sheet opens when the week is saved. */
  *updatePayment(payment: YKPaymentRecord, updateAll: boolean): Operation {
    yield* this.editAndReturn({ payment, payment_method_update_all: updateAll });
  }

  @WithLoadingMask()
  *applyPromotionCode(
    promotion_code: string,
    onResponse: (response: ApplyPromotionResponse) => void,
  ): Operation {
    const { orderData } = this.state;
    const week = this.getWeek();
    if (!orderData || !week) return;
    const visit = this.visits.current;
    // The address is the one in the preview, while the items come from the week with its unsaved
    // edits.
    const request = { promotion_code, address: orderData.delivery_address, items: week.period_items };
    const response = yield* this.request(() => PeriodService.checkPreviewPromotion(request));
    if (!response) return;
    // The form hears the result first, whether or not the code applies. Only an applicable code is
    // stored, and the delay before that leaves the result on view for a moment before
    // returnToEditor.
    onResponse(response);
    if (!isApplicable(response)) return;
    yield delay(PROMO_CLOSE_DELAY);
    if (!visit.isOver) yield* this.editAndReturn({ promotion_code });
  }

  *removePromotionCode(): Operation {
    // Uses edit rather than editAndReturn because the page's own promo section starts it, with no
    // sheet to leave.
    yield* this.edit({ promotion_code: null, remove_promotion_manually: true });
  }

  // Saving and skipping the week

  /** Also brings a skipped week back. */
  @Mutex()
  *saveChanges(): Operation {
    const week = this.getWeek();
    if (!week) return;
    // Nothing is saved that the customer hasn't seen.
    if (!this.isPreviewed()) return yield* this.getPeriodPreview();
    const method = week.payment?.payment_method;
    // Leads to the payment list when no method is set or when it is a wallet other than
    // walletMethod. Any method that isn't a wallet goes straight on to save.
    if (!method || (isWalletMethod(method) && method !== walletMethod))
      return yield* this.handlePaymentMethodClick();
    yield* this.save(week, method);
  }

  private *save(week: YKPeriodRecord, method: PaymentMethodView): Operation {
    // Read before the update, because saving renews the weeks and the event log should describe
    // the order as it was when saving began.
    const { orderData } = this.state;
    const { listPeriod, targetOriginalPeriodDetail } = this.weeks;
    if (!targetOriginalPeriodDetail) return;
    const visit = visitOfPage('YKManageOrder', this.visits.current);
    let saved;
    try {
      saved = yield* withWallet({ method, visit }, (wallet) =>
        this.send(week, buildUpdateRequest(week, targetOriginalPeriodDetail, wallet)),
      );
    } catch (error) {
      // Leaves the page open with its edits still stored, so the customer can change something and
      // try again.
      return YKManageOrderErrorHandle.saveChangesErrorHandle(error, { cycleId: week.cycle_id });
    }
    // Without a result, or once the page has been left, nothing is logged, closed or shown.
    if (!saved || visit.isOver) return;
    if (orderData && listPeriod) {
      const details = { orderData, listPeriod, targetOriginalPeriodDetail, periodDetail: week };
      if (YKManageOrderEvent.getDetailType(week)) YKManageOrderEvent.logSubscriptionDetailChanged(details);
      YKManageOrderEvent.logPurchase(details);
    }
    visit.close();
    if (!saved.response?.exist_preserved_delivery_date) return;
    // Lets the page finish closing before the sheet opens.
    yield delay(CLOSING_TIME);
    showPreservedDateSheet();
  }

  private *send(week: YKPeriodRecord, request: YKPeriodUpdateRequest) {
    // Android's back button would ask whether to discard what is being saved.
    Navigation.showCoverLayer();
    const update = async () => {
      const response = await PeriodService.updatePeriod(request);
      // Also for a customer who has left by now: the menu would ask whether to discard what is saved.
      dispatch(YKSSRDPActions.showSavedWeek(week));
      return response;
    };
    const reload = () => dispatchSilently(YKSSRDPActions.getListPeriod());
    try {
      return yield* withLoadingMask(change(this.visits.current, () => withNewWeeks(update), reload));
    } finally {
      // In a finally, so a failed save gives the screen back too; otherwise the cover would go on
      // blocking it. The error itself passes on to save.
      Navigation.hideCoverLayer();
    }
  }

  *nevermindExceedCutoffTime(): Operation {
    // Hides the page's save footer. Further edits don't bring it back; the reset in onDestroy
    // does.
    if (this.state.orderData) this.setState({ nevermindExceedCutoffTime: true });
  }

  *listSkipReason(): Operation {
    const response = yield* this.request(() =>
      TolvikYarrowbySubscriptionWebService.listSkipOrCancelReasonV2({ type: 'SKIP' }),
    );
    if (response) this.setState({ skipReasons: formatCancelOrSKipReason(response.reason_codes ?? []) });
  }

  @Mutex()
  *skipPeriod(skip: { request: YKPeriodSkipRequest; reasonCopy: string; onDismiss?: () => void }): Operation {
    const visit = this.visits.current;
    // Read before the week is skipped, so the event below carries the week and list that the
    // customer acted on.
    const { listPeriod, activeCycleId } = this.weeks;
    const { cycle_id } = skip.request;
    const send = () => PeriodService.skipPeriodV2(skip.request);
    // The last argument tells changeWeekOnce what a finished skip looks like: a week whose status
    // is SKIPPED.
    yield* withLoadingMask(
      this.request(() => changeWeekOnce(cycle_id, send, ({ status }) => status === 'SKIPPED')),
    );
    if (visit.isOver) return;
    YKLandingPageEvent.logSubscriptionReasonReview({
      Review_Type: 'Skip',
      Reason_Chosen_L1: skip.reasonCopy,
      Reason_Chosen_L2: '',
      ...getKitchenAttributes(this.state.orderData?.delivery_address?.hdr_info),
      Subscription_ID: listPeriod?.subscription_id ?? '',
      listPeriod,
      activeCycleId,
    });
    // The caller's sheet is dismissed before the menu is told about the skipped week.
    skip.onDismiss?.();
    yield put(YKSSRDPActions.skipSubscriptionPeriod({ cycleId: cycle_id }));
  }
}

export const ykManageOrderModule = register(new YKManageOrderModule('ykManageOrder', InitYKManageOrderState));
