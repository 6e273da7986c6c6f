/*
 * Holds the membership state and runs the flows around it: showing the offer, joining, changing
 * the payment, listing bills and cancelling. Page data comes through `load`, which notes failures
 * per load and leaves the page where no membership is offered, while `loadPlans` fetches the same
 * checkout record for flows that handle errors themselves. Flows that wait for a response first
 * take hold of the current route visit and check `isOver` afterwards, so a late response doesn't
 * move a customer who has gone elsewhere. `purchase` is shared between the plan loads and the
 * payment choice, so each reload has to decide which payment survives.
 */
import {
  actionsOf,
  APIException,
  call,
  dispatchSilently,
  Loading,
  Module,
  Mutex,
  type Operation,
  put,
  register,
  requestDuring,
  spawn,
} from '@/framework';
import type { HelpArticle } from '@/platform/vendor/Zendesk';
import { AccountWebService, type MembershipBillingRequest } from '@/service/api/AccountWebService';
import type { CreditCardRecord } from '@/service/api/records/payment';
import { SessionWebService } from '@/service/api/SessionWebService';
import {
  type CancelMembershipReasonRequest,
  TolvikMembershipWebService,
} from '@/service/api/TolvikMembershipWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { caughtErrorRecord } from '@/service/errorRecord';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WithLoadingMask, withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import { type RouteVisit, topPageVisit, topRouteVisit } from '@/service/navigation/topRouteVisit';
import { responseErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { signedInCustomer } from '@/service/unchanged';
import { change } from '@/service/unknownOutcome';
import { fetchArticles } from '@/service/Zendesk';
import { PaymentMethodView } from '@/shared/vocabulary';
import { membershipAction } from './actions';
import { finishJoin } from './afterJoin';
import { ChoosePlanHopup } from './component/ChoosePlanHopup';
import { MembershipCancelReasonModal } from './component/MembershipCancelReasonModal';
import { MembershipEvent } from './MembershipEvent';
import { isMembershipPage } from './MembershipUtil';
import {
  fetchPaymentMethod,
  completeWallet,
  handlePaymentError,
  JOIN_PAYMENT_CODES,
  pairOf,
  PAYMENT_CHANGE_CODES,
  resetPaymentMethod,
} from './payment';
import { sendCancellation, sendJoin } from './requests';
import {
  GET_MEMBERSHIP_BILLING,
  type JoinParams,
  type MembershipAccountRecord,
  type MembershipBillingPageRecord,
  type MembershipCancelReasonRecord,
  type MembershipCheckoutRecord,
  type MembershipEventParams,
  type MembershipProductRecord,
  type MembershipRouteParams,
  type PageLoad,
  type PaymentChange,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    membership: MembershipModule;
  }
}

/**
 * The nullable records are null until their load succeeds. A failed load leaves the earlier record
 * in place and is noted in `failedLoads`.
 */
interface MembershipState {
  product: MembershipProductRecord | null;
  faqArticles: HelpArticle[];
  /** The help centre has responded, and none of the articles came. */
  areArticlesMissing: boolean;
  membership: MembershipAccountRecord | null;
  /**
   * All bill pages fetched so far in one list; `page_index` is that of the last page added.
   */
  billingData: MembershipBillingPageRecord | null;
  purchase: MembershipCheckoutRecord | null;
  /**
   * The id of the first plan in the latest `getMembershipPlan`, or empty without plans.
   * `refreshMembershipPlan` leaves it alone.
   */
  initActivePlan: string;
  cancelReasons: MembershipCancelReasonRecord[];
  /**
   * Null for a page opened without parameters, in which case `getMembershipAccount` logs no page
   * view.
   */
  routeParams: MembershipRouteParams | null;
  /** What the pages couldn't load; they offer another try. */
  failedLoads: { [load in PageLoad]?: boolean };
}

const initialState: MembershipState = {
  product: null,
  faqArticles: [],
  areArticlesMissing: false,
  membership: null,
  billingData: null,
  purchase: null,
  initActivePlan: '',
  cancelReasons: [],
  routeParams: null,
  failedLoads: {},
};

/**
 * `type` decides what opens after the change: the purchase page for 'Membership', the plan popup
 * for 'EntryPoint'. Only the popup uses `membershipEventParams`.
 */
interface ZipCodeChange {
  zipCode: string;
  type: 'Membership' | 'EntryPoint';
  membershipEventParams: MembershipEventParams | null;
}

/**
 * These codes are an answer, not a failure: `load` doesn't mark them for another try, and the plan
 * popup reloads the offers instead of throwing.
 */
const NOT_OFFERED_CODES: readonly string[] = [
  ErrorCode.HDR_ID_IS_NULL,
  ErrorCode.NO_ELIGIBLE_MEMBERSHIP_PRODUCT,
];

const codeOf = (error: unknown) => responseErrorCode(error) ?? '';
const isCurrent = (name: string) => Navigation.currentRoute?.name === name;
/**
 * Only builds the action; `load` puts it and `cancel` dispatches it silently.
 */
const loadSummary = () => actionsOf('user').getAccountMembership({ source: 'default' });

/** Home loads the offer too, so only a page that is open is left. */
const leavePageOf: Readonly<Record<PageLoad, () => void>> = {
  account: () => isCurrent('MembershipLanding') && Navigation.goBack(),
  // Bills have no page to leave.
  bills: () => undefined,
  product: () => isCurrent('NonMembership') && Navigation.goBack(),
  // The plans may also be showing in a modal, so that route counts as open too.
  plans: () => (isCurrent('MembershipPurchase') || isCurrent('Modal')) && Navigation.switchToHomepage(),
};

/** The navigator gives a page that was opened without parameters an empty record. */
const paramsOrNull = (params: MembershipRouteParams | undefined) =>
  params && Object.keys(params).length > 0 ? params : null;

/** Tolvik+: the offer, joining, the member's pages and cancelling. */
class MembershipModule extends Module<'membership', MembershipState> {
  override *onEnter(routeParams?: MembershipRouteParams): Operation {
    this.setState({ routeParams: paramsOrNull(routeParams) });
  }

  /** The two pages share `routeParams`, and one may have taken the other's place. */
  override *onDestroy(): Operation {
    // Clears the parameters only when no membership page is left among the routes; otherwise the
    // remaining page would lose its event parameters.
    if (!Navigation.routes.some(({ name }) => isMembershipPage(name))) this.setState({ routeParams: null });
  }

  override *onFocus(): Operation {
    // Runs at every focus, also for the module's other pages, so the bills have to be fetched
    // again from page 0.
    this.setState({ billingData: null });
    const route = Navigation.currentRoute;
    if (route?.name !== 'NonMembership' && route?.name !== 'MembershipLanding') return;
    const routeParams = paramsOrNull(route.params);
    this.setState({ routeParams });
    // `getMembershipAccount` logs the page view itself, because it needs the status from the
    // response. The offer page logs its view below.
    if (route.name === 'MembershipLanding') return yield* this.getMembershipAccount();
    yield* this.getMembershipProduct();
    // `product` is still null if the load returned nothing and none was held before; the name and
    // id are then empty strings. An error thrown by the load skips the event.
    const { product_name = '', product_id = '' } = this.state.product ?? {};
    MembershipEvent.logMembershipLandingPageViewed(product_name, product_id, routeParams?.eventParams);
  }

  /** At a logout: the next person on this phone sees no name, savings or card of the one before. */
  *reset(): Operation {
    this.setState({ membership: null, purchase: null, billingData: null });
  }

  *getMembershipAccount(openYourPlan = false): Operation {
    if (openYourPlan) return yield* this.openYourPlan();
    const membership = yield* this.load('account', () => AccountWebService.accountMembership(this.location));
    // Nothing came back, so the record already held stays.
    if (!membership) return;
    this.setState({ membership });
    const { routeParams } = this.state;
    if (!routeParams) return;
    const { product_name, product_id, membership_subscription_status: status } = membership;
    MembershipEvent.logMembershipLandingPageViewed(product_name, product_id, routeParams.eventParams, status);
  }

  *getMembershipProduct(): Operation {
    const product = yield* this.load('product', () => TolvikMembershipWebService.product(this.location));
    if (!product) return;
    const ids = product.faq_article_ids;
    // Spawned, so the offer can be shown without waiting for the help centre.
    if (ids) yield spawn(() => this.getArticleNames(ids));
    this.setState({ product });
  }

  *getArticleNames(ids: readonly string[]): Operation {
    const faqArticles = yield* call(fetchArticles, ids);
    // Both fields change together: an empty list with the flag still false means that no response
    // has come yet.
    this.setState({ faqArticles, areArticlesMissing: faqArticles.length === 0 });
  }

  @Loading(GET_MEMBERSHIP_BILLING)
  *getBillingHistory(request: MembershipBillingRequest): Operation {
    const page = yield* this.load('bills', () => AccountWebService.searchMembershipBilling(request));
    if (!page) return;
    // Read after the load, because a focus may have cleared the list in the meantime.
    const held = this.state.billingData;
    const rows = page.membership_billings ?? [];
    // Page 0 starts the list anew. A later page is added only directly after the last one held:
    // with page 1 held, page 2 is appended, while a repeated page 1 or a page 3 is dropped. With
    // nothing held, every page but 0 is dropped.
    if (page.page_index === 0) {
      this.setState({ billingData: { ...page, membership_billings: rows } });
    } else if (held?.page_index === page.page_index - 1) {
      this.setState({
        billingData: { ...page, membership_billings: [...held.membership_billings, ...rows] },
      });
    }
  }

  /** Keeps the payment only if the customer has chosen it while this load ran. */
  *getMembershipPlan(): Operation {
    // The comparison is by reference. If the payment was A before the load and B after it, the
    // customer chose B meanwhile and it stays; if it is still A, the payment from the response
    // replaces it.
    const paymentBefore = this.state.purchase?.payment;
    const plans = yield* this.load('plans', () => this.requestPlans());
    if (!plans) return;
    const paymentNow = this.state.purchase?.payment;
    const payment = paymentNow && paymentNow !== paymentBefore ? paymentNow : plans.payment;
    this.setState({
      purchase: { ...plans, payment },
      initActivePlan: plans.membership_prices[0]?.id ?? '',
    });
  }

  /** Keeps the payment that the customer has chosen. */
  *refreshMembershipPlan(): Operation {
    // Bypasses `load`, so an error reaches the caller, no failure is noted and no page is left.
    const plans = yield* this.loadPlans();
    if (plans)
      this.setState({ purchase: { ...plans, payment: this.state.purchase?.payment ?? plans.payment } });
  }

  *updateGiftCardBalance(): Operation {
    const plans = yield* this.loadPlans();
    // Takes only the balance from the fresh record, so the plans and the chosen payment stay.
    // `purchase` is checked at the moment of writing, since a logout may have cleared it during
    // the request.
    this.setState(({ purchase }) => {
      if (plans && purchase) purchase.gift_card_balance = plans.gift_card_balance;
    });
  }

  /**
   * Without a loaded `purchase` there is nowhere to keep the choice, and it is dropped.
   */
  *updateCheckoutPaymentMethod(change: PaymentChange): Operation {
    this.setState(({ purchase }) => {
      if (purchase) purchase.payment = pairOf(change);
    });
  }

  *updateCreditCardPayment({ id, credit_card_info, is_expired }: CreditCardRecord): Operation {
    // Fills the gaps of the card record: missing card info becomes an empty string and a missing
    // expiry flag becomes false.
    const creditCard = { id, credit_card_info: credit_card_info ?? '', is_expired: !!is_expired };
    yield* this.updateCheckoutPaymentMethod({ paymentMethod: PaymentMethodView.CREDIT_CARD, creditCard });
  }

  *updateZipCode({ zipCode, type, membershipEventParams }: ZipCodeChange): Operation {
    const sheet = topRouteVisit();
    yield* withLoadingMask(
      requestDuring(sheet, async () => {
        // The address is refreshed only after the zip code is saved. If either request fails, the
        // code below doesn't run and the sheet stays open.
        await SessionWebService.updateZipCode({ zip_code: zipCode });
        await SessionService.refreshAddress();
      }),
    );
    if (sheet.isOver) return;
    // Closed before the next step, so that the page or popup doesn't open on top of the sheet.
    sheet.close();
    if (type === 'Membership') Navigation.switch('MembershipPurchase');
    else yield put(membershipAction.showChooseAPlanHopup(membershipEventParams));
  }

  @WithLoadingMask()
  *showChooseAPlanHopup(eventParams: MembershipEventParams | null): Operation {
    const page = topRouteVisit();
    try {
      const data = yield* this.loadPlans();
      // Without data the customer has changed during the request; a popup would then show plans to
      // somebody else.
      if (!data || page.isOver) return;
      Navigation.modalV2(ChoosePlanHopup, { data, eventParams }, onlyOnce('ChoosePlanHopup'));
    } catch (error) {
      // The offers are reloaded even if the page has been left, as the banners are elsewhere.
      // Other errors are thrown only while the page is open.
      if (NOT_OFFERED_CODES.includes(codeOf(error))) yield* this.reloadOffers();
      else if (!page.isOver) throw error;
    }
  }

  /** The mask alone is no lock: the pay sheet sets off a reload of the profile, which hides it. */
  @Mutex()
  @WithLoadingMask({ immediately: true })
  *joinMembership(params: JoinParams): Operation {
    // Taken before the payment step, because a focus or a closed page can change the shared
    // parameters while the customer pays.
    const { routeParams } = this.state;
    const { checkoutData } = params;
    const page = topRouteVisit();
    const authorized = yield* call(fetchPaymentMethod, checkoutData.payment, checkoutData.payable);
    // Without an authorized payment no join request is sent.
    if (!authorized) return;
    const { payment, wallet } = authorized;
    try {
      // The authorized payment replaces the one in the checkout data, and the location is spread
      // last, so the `hdr_id` current at sending is the one that counts.
      const response = yield* call(sendJoin, { ...checkoutData, payment, ...this.location });
      finishJoin({ ...params, ...response, wallet, routeParams, page });
    } catch (error) {
      // After a failure the wallet is completed here, before the error is handled; after a success
      // `finishJoin` is given it.
      completeWallet(wallet, checkoutData.payable);
      yield* this.handleJoinError(error, params, page);
    }
  }

  @Mutex()
  *updatePeriodPaymentMethod(change: PaymentChange): Operation {
    // The id comes from the membership record, so without a loaded subscription the call does
    // nothing.
    const subscriptionId = this.state.membership?.membership_subscription?.id;
    if (subscriptionId)
      yield* withLoadingMask(this.changePayment(subscriptionId, change), { immediately: true });
  }

  /** Nothing shows while it runs, so the customer may ask for it again. */
  @Mutex()
  *cancel(subscription_id: string): Operation {
    const page = topRouteVisit();
    try {
      const response = yield* call(sendCancellation, subscription_id, this.location);
      dispatchSilently(loadSummary());
      const cancelReasons = response?.cancel_reasons;
      // A missing list and an empty one are treated alike: with no reasons to offer, the customer
      // goes to the home page, unless they have already left.
      if (!cancelReasons?.length) {
        if (!page.isOver) Navigation.switchToHomepage();
        return;
      }
      MembershipEvent.showMembershipCancelReason();
      // The modal is passed only the subscription id, so the reasons go into the state before it
      // opens.
      this.setState({ cancelReasons });
      Navigation.modalV2(MembershipCancelReasonModal, { subscription_id }, { fullScreen: true });
    } catch (error) {
      // Either status code replaces the page with the landing page, which loads the membership
      // again when it gets the focus.
      const returnToLanding = () => page.replace('MembershipLanding');
      handleErrorByCode(error, {
        [ErrorCode.INVALID_SUBSCRIPTION_STATUS]: returnToLanding,
        [ErrorCode.UPDATE_SUBSCRIPTION_STATUS_FAILED]: returnToLanding,
      });
    }
  }

  @WithLoadingMask({ immediately: true })
  *submitCancelReason(request: CancelMembershipReasonRequest): Operation {
    const page = topRouteVisit();
    // If saving fails, the error leaves the method here and the customer isn't moved.
    yield* call(() => TolvikMembershipWebService.saveCancelReason(request));
    if (!page.isOver) Navigation.switchToHomepage();
  }

  /**
   * Evaluated at each read, so a request uses the address held when it is built; `hdr_id` is null
   * without one.
   */
  private get location() {
    return { hdr_id: this.rootState.app.main.currentHdrItem?.id ?? null };
  }

  /**
   * Loads what a page shows. Returns undefined when a newer load of it has brought that already, and where no membership is
   * offered: the page is left, if it is open.
   */
  private *load<Response>(load: PageLoad, request: () => Promise<Response>): Operation<Response | undefined> {
    // Clears the mark of an earlier failure before trying again.
    this.noteLoad(load, false);
    const page = topPageVisit();
    try {
      // Home loads the offer too, without a page of this module.
      return yield* this.visits.load(load, request, signedInCustomer());
    } catch (error) {
      if (!NOT_OFFERED_CODES.includes(codeOf(error))) {
        // Noted even if the page is gone, but the error is thrown only while it is open. A caller
        // therefore also gets undefined when a load fails after its page was left.
        this.noteLoad(load, true);
        if (page.isOver) return undefined;
        throw error;
      }
      if (!page.isOver) leavePageOf[load]();
      // The account summary is loaded again, whether or not a page was left.
      yield put(loadSummary());
      return undefined;
    }
  }

  private noteLoad(load: PageLoad, hasFailed: boolean): void {
    this.setState(({ failedLoads }) => {
      failedLoads[load] = hasFailed;
    });
  }

  /**
   * Missing prices become an empty list, so callers can index and map it unchecked. The payment is
   * the one `resetPaymentMethod` makes of the response's.
   */
  private async requestPlans(): Promise<MembershipCheckoutRecord> {
    const record = await TolvikMembershipWebService.checkout(this.location);
    const payment = await resetPaymentMethod(record.payment);
    return { ...record, membership_prices: record.membership_prices ?? [], payment };
  }

  /** Returns undefined when somebody else is signed in by the time of the response. */
  private *loadPlans(): Operation<MembershipCheckoutRecord | undefined> {
    return yield* requestDuring(signedInCustomer(), () => this.requestPlans());
  }

  /** For a link: whoever has no plan, or can't be told of it now, stays where they are. */
  private *openYourPlan(): Operation {
    const page = topRouteVisit();
    try {
      const membership = yield* requestDuring(signedInCustomer(), () =>
        AccountWebService.accountMembership(this.location),
      );
      if (!membership) return;
      // The record is kept even if the page has been left; only opening the plan page needs a
      // subscription and an unchanged page.
      this.setState({ membership });
      if (membership.membership_subscription && !page.isOver) Navigation.switch('MembershipYourPlan');
    } catch (error) {
      // The first non-empty code wins: that of an `APIException`, then that of the response, then
      // the fixed text. `||` also skips empty strings, which `codeOf` returns when it finds no
      // code. The error is logged and goes no further.
      const errorCode = error instanceof APIException ? error.errorCode : null;
      const code = errorCode || codeOf(error) || 'GET_MEMBERSHIP_PLAN_FAILED';
      this.logger.warn(caughtErrorRecord('user/getMemberShipPlan', code, error));
    }
  }

  private *changePayment(subscription_id: string, chosen: PaymentChange): Operation {
    // Passes 0 where `joinMembership` passes the payable amount.
    const authorized = yield* call(fetchPaymentMethod, pairOf(chosen), 0);
    if (!authorized) return;
    const { payment, wallet } = authorized;
    // The wallet is completed before the update is sent, whereas a join waits for its response.
    completeWallet(wallet, 0);
    // The list of payment methods stays open under the wallet's sheet.
    if (wallet) Navigation.close(({ name }) => name === 'PaymentList');
    const send = () => TolvikMembershipWebService.updatePaymentMethod({ subscription_id, payment });
    const reload = () => dispatchSilently(membershipAction.getMembershipAccount());
    try {
      yield* change(signedInCustomer(), send, reload);
    } catch (error) {
      // Listed payment errors are shown to the customer and the method goes on to the reload
      // below. Other errors are thrown and skip it.
      if (!PAYMENT_CHANGE_CODES.includes(codeOf(error))) throw error;
      handlePaymentError(pairOf(chosen), codeOf(error), true);
    }
    reload();
  }

  private *handleJoinError(error: unknown, params: JoinParams, page: RouteVisit): Operation {
    const { payment } = params.checkoutData;
    const code = codeOf(error);
    if (JOIN_PAYMENT_CODES.includes(code)) {
      // Spawned, so the payment error shows without waiting for the new plans. The refresh keeps
      // the payment the customer has chosen.
      yield spawn(() => this.refreshMembershipPlan());
      handlePaymentError(payment, code);
    } else if (code === ErrorCode.USER_IS_ALREADY_MEMBER) {
      page.replace('MembershipLanding');
    } else if (code === ErrorCode.CANT_START_TRIAL) {
      // Waits for the new plans before deciding what to close, so a purchase page that stays open
      // shows the current terms.
      yield* this.refreshMembershipPlan();
      // The benefit text tells the two places apart: with it the customer joined from a sheet,
      // which is closed and the offers around it reloaded; without it the page stays.
      const isOnSheet = !!params.formatted_membership_benefit;
      if (!isOnSheet || page.isOver) return;
      page.close();
      yield* this.reloadOffers();
    } else {
      throw error;
    }
  }

  /** The banners of the cart and the checkout show an offer that no longer holds. */
  private *reloadOffers(): Operation {
    // The condition covers only the checkout, which is reloaded when it is in the stack; the cart
    // summary is reloaded in either case.
    if (Navigation.isInStack('Checkout'))
      yield put(actionsOf('checkout').getCheckoutData({ hideLoading: true }));
    yield put(actionsOf('cart').getCartSummary());
  }
}

/**
 * The class isn't exported, so other code reaches the module through this one registered instance.
 */
export const membershipModule = register(new MembershipModule('membership', initialState));
