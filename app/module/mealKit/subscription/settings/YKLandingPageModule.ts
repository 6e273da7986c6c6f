/*
 * Holds the state of the subscription settings and runs the changes of the plan against the
 * backend. Loading fills `activeSubscription`; an edit reads the plan from there, sends its
 * request through the private `change`, merges the saved fields into the state and dispatches a
 * reload. Cancelling goes its own way, because the plan disappears instead of being updated. Work
 * is tied to a visit taken before the request, and `isOver` is checked again after a wait, so that
 * a late response neither navigates nor reports for a page that has been left.
 */
import {
  actionsOf,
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
import type { HelpArticle } from '@/platform/vendor/Zendesk';
import { AccountWebService } from '@/service/api/AccountWebService';
import type { AddressRecord } from '@/service/api/records/address';
import {
  TolvikYarrowbySubscriptionWebService as SubscriptionService,
  type YKCancelSubscriptionRequest,
} from '@/service/api/TolvikYarrowbySubscriptionWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { offerReload } from '@/service/offerReload';
import { signedInCustomer } from '@/service/unchanged';
import { change } from '@/service/unknownOutcome';
import { Zendesk } from '@/service/Zendesk';
import { DEEP_LINK_KEYS } from '@/shared/DEEP_LINK_KEYS';
import {
  type DayOfWeekView,
  PaymentListPageSource,
  type YKSubscriptionPaymentMethodView,
} from '@/shared/vocabulary';
import { YKLandingPageActions } from '../../common/actions';
import { DetailType, getKitchenAttributes } from '../attributes';
import { cancelOnce, withNewWeeks } from '../changes';
import { toMenuRequest } from '../preferences/servings';
import { formatCancelOrSKipReason } from '../reasons';
import { CLOSING_TIME, showPreservedDateSheet } from '../sheets';
import type {
  YKActiveSubscriptionRecord,
  YKLandingPageParams,
  YKMenuPreferencesRecord,
  YKMenuPreferencesRequest,
  YKPreferencesConfirmRecord,
  YKProteinPreferencesRecord,
  YKReasonGroup,
  YKReasonTexts,
  YKSubscriptionRecord,
} from '../type';
import { toPlanMethod, withWallet } from '../wallet';
import { YKLandingPageErrorHandle } from '../YKLandingPageErrorHandle';
import { YKLandingPageEvent } from '../YKLandingPageEvent';

/**
 * Declaration merging: adds this module's key to the framework's own list of modules, so the name
 * and the class are tied together for the type checker.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    ykLandingPage: YKLandingPageModule;
  }
}

interface YKLandingPageState {
  /**
   * Null until the first response. A loaded record can still hold a null `active_subscription`,
   * which means that the customer has no plan, so the two nulls must not be confused.
   */
  activeSubscription: YKActiveSubscriptionRecord | null;
  /** Shown to those who don't subscribe. */
  faqArticles: HelpArticle[];
  /**
   * Weekdays served at the plan's zip code. Empty until they have been asked for, so a day missing
   * here may also just not be loaded yet.
   */
  availableDeliveryDays: DayOfWeekView[];
  cancelReasons: YKReasonGroup[];
  /**
   * Both sources are kept from the entry because the view is reported only later, when the plan
   * has arrived.
   */
  pageSource: string | null;
  clickSource: string | null;
}

/**
 * Used twice, as the starting state and as what `onDestroy` puts back, so a field added here is
 * also reset on leaving.
 */
const initialState: YKLandingPageState = {
  activeSubscription: null,
  faqArticles: [],
  availableDeliveryDays: [],
  cancelReasons: [],
  pageSource: null,
  clickSource: null,
};

const closeEditor = () => Navigation.switchWithoutWaiting('YKLandingPage');

/** The subscription as a whole. After every change it is loaded again. */
export class YKLandingPageModule extends Module<'ykLandingPage', YKLandingPageState> {
  /** The visit's view hasn't been reported yet. */
  private sendMParticleEvent = true;

  /**
   * Folds "not loaded" and "no plan" into one null, for the operations that can do nothing in
   * either case.
   */
  private get plan(): YKSubscriptionRecord | null {
    return this.state.activeSubscription?.active_subscription ?? null;
  }

  /**
   * The sources go into the state before loading starts, since `getActiveSubscription` reads them
   * from there for the view event.
   */
  override *onEnter({ pageSource, clickSource, deepLinkKey }: YKLandingPageParams = {}): Operation {
    this.setState({ pageSource: pageSource ?? null, clickSource: clickSource ?? null });
    yield* this.loadPage(deepLinkKey);
  }

  /**
   * Arms the view event again along with the reset; without this a second entry would go
   * unreported, as the module object outlives the page.
   */
  override *onDestroy(): Operation {
    this.sendMParticleEvent = true;
    this.setState(initialState);
  }

  /**
   * Loads the plan and then follows the deep link, if there is one. The visit and the start time
   * are taken first, so that a failure is reported for the visit that began the load.
   */
  *loadPage(deepLinkKey?: YKLandingPageParams['deepLinkKey']): Operation {
    const visit = this.visits.current;
    const startTime = Date.now();
    try {
      yield* this.getActiveSubscription();
    } catch (error) {
      // Carries the deep link key into the retry, so a customer bound for the payment page still
      // gets there after a failed first load.
      const reload = () => dispatch(YKLandingPageActions.loadPage(deepLinkKey));
      return offerReload(error, {
        page: 'YKLandingPage',
        visit,
        source: 'YK Landing Page',
        startTime,
        reload,
      });
    }
    // Has to come after the load, because `goToPaymentListPage` returns at once without a plan.
    // The visit is checked so that nobody who has left is pulled to another page.
    if (!visit.isOver && deepLinkKey === DEEP_LINK_KEYS.yk_payment_page) yield* this.goToPaymentListPage();
  }

  /** Returns the plan that the response brings; undefined also when nobody waits for it any more. */
  *getActiveSubscription(): Operation<YKSubscriptionRecord | null | undefined> {
    const response = yield* requestDuring(this.visits.newest('plan'), () =>
      AccountWebService.getActiveSubscription(),
    );
    if (!response) return undefined;
    const { active_subscription: activeSubscription, article_ids } = response;
    // Cleared at the first response. Later calls, such as the reload after each saved change,
    // therefore don't count as further views: one visit with three edits loads the plan four times
    // and reports one view.
    if (this.sendMParticleEvent) {
      this.sendMParticleEvent = false;
      const { pageSource, clickSource } = this.state;
      YKLandingPageEvent.logSubscriptionLandingPageViewed({ activeSubscription, pageSource, clickSource });
    }
    // Help articles are shown only without a plan, so a subscriber's load doesn't ask for them.
    if (!activeSubscription && article_ids) yield put(YKLandingPageActions.getArticleNames(article_ids));
    this.setState({ activeSubscription: response });
    return activeSubscription;
  }

  *getArticleNames(ids: readonly string[]): Operation {
    const results = yield* requestDuring(this.visits.current, () => Zendesk.getArticleNameByIds(ids));
    if (!results) return;
    // One failed article doesn't cost the others: with three ids of which the second is rejected,
    // the first and third are shown, in that order.
    this.setState({ faqArticles: results.flatMap((one) => (one.status === 'fulfilled' ? [one.value] : [])) });
  }

  /**
   * Opens the payment list with the plan's current method preselected. The choice comes back later
   * through `callback`, which dispatches an action instead of calling the method, so the update
   * runs as an operation of its own.
   */
  *goToPaymentListPage(): Operation {
    if (!this.plan) return;
    Navigation.switch('PaymentList', {
      source: PaymentListPageSource.YK_SUBSCRIBE,
      payment_method: this.plan.payment_info?.payment_method,
      credit_card: this.plan.payment_info?.credit_card,
      // An empty card id becomes null, which `updateSubscriptionPayment` takes as "no card".
      callback: (cardId, method, cardInfo) =>
        dispatch(
          YKLandingPageActions.updateSubscriptionPayment({
            creditCardId: cardId || null,
            paymentMethod: toPlanMethod(method),
            cardInfo,
          }),
        ),
    });
  }

  /**
   * Saves another payment method. `withWallet` runs around `change` because the request needs the
   * payment method id that a wallet may supply; for a choice without one, null is sent. A failure
   * anywhere in this chain ends in `updatePaymentError`.
   */
  @Mutex()
  @WithLoadingMask()
  *updateSubscriptionPayment(choice: {
    /**
     * Null for a method that isn't a stored card.
     */
    creditCardId: string | null;
    paymentMethod: YKSubscriptionPaymentMethodView;
    /** The card in words. */
    cardInfo: string;
  }): Operation {
    const { plan } = this;
    if (!plan?.subscription_id) return;
    const { creditCardId, paymentMethod: method, cardInfo } = choice;
    // Built from the choice itself, so the page can show the new card before the reload brings the
    // backend's own record.
    const credit_card = creditCardId
      ? { id: creditCardId, credit_card_info: cardInfo, is_expired: false }
      : null;
    try {
      yield* withWallet({ method, visit: this.visits.current }, (wallet) => {
        const payment_method = {
          credit_card_id: creditCardId,
          stripe_payment_method_id: wallet?.paymentMethodId ?? null,
          payment_method: method,
        };
        // The first argument is what the page shows, the second what is sent. They differ in
        // shape: the state takes the card's text, the request only ids.
        return this.change({ payment_info: { payment_method: method, credit_card } }, () =>
          SubscriptionService.updatePaymentMethod(plan.subscription_id, { payment_method }),
        );
      });
    } catch (error) {
      YKLandingPageErrorHandle.updatePaymentError(error);
    }
  }

  /**
   * Saves the address and then asks whether the plan's weekday is still served there, since
   * another zip code can have other delivery days.
   */
  @WithLoadingMask()
  *updateSSAddress({ address }: { address: AddressRecord }): Operation {
    const { plan } = this;
    if (!plan) return;
    const visit = this.visits.current;
    try {
      yield* this.change(
        { delivery_address: address },
        () => SubscriptionService.updateDeliveryAddress(plan.subscription_id, { delivery_address: address }),
        DetailType.ADDRESS,
      );
      // Relies on `change` having merged the new address into the state already:
      // `checkDeliveryDay` takes the zip code from the plan, and would otherwise check the old
      // one.
      if (!visit.isOver) yield* this.checkDeliveryDay();
    } catch (error) {
      YKLandingPageErrorHandle.updateAddressError(error);
    }
  }

  *checkDeliveryDay(): Operation {
    if (!this.plan) return;
    // Fixed before the wait, so the day handed to the handler below is the one that was checked,
    // even if the plan is reloaded in the meantime.
    const request = {
      delivery_day: this.plan.delivery_day_of_week,
      zip_code: this.plan.delivery_address.zip_code ?? '',
    };
    const check = yield* requestDuring(this.visits.current, () =>
      SubscriptionService.checkDeliveryDay(request),
    );
    if (check) YKLandingPageErrorHandle.checkDeliveryDay(check, request.delivery_day);
  }

  /**
   * Without a zip code nothing is asked and the former list stays. A response without days, on the
   * other hand, empties the list, and then no day can be offered.
   */
  *listAvailableDeliveryDays(): Operation {
    const zip_code = this.plan?.delivery_address.zip_code;
    if (!zip_code) return;
    const response = yield* requestDuring(this.visits.newest('days'), () =>
      SubscriptionService.listAvailableDeliveryDays({ zip_code }),
    );
    if (response) this.setState({ availableDeliveryDays: response.day_of_weeks ?? [] });
  }

  /** `onError` is called when the day is no longer served. */
  @WithLoadingMask()
  *updateDeliveryDay({
    delivery_day,
    onError,
  }: {
    delivery_day: DayOfWeekView;
    onError?: () => void;
  }): Operation {
    // Both the plan and its zip code are needed, as the request names the zip code for which the
    // day is meant.
    const { plan } = this;
    const zip_code = plan?.delivery_address.zip_code;
    if (!plan?.subscription_id || !zip_code) return;
    const visit = this.visits.current;
    try {
      const response = yield* this.change(
        { delivery_day_of_week: delivery_day },
        () => SubscriptionService.updateDeliveryDay(plan.subscription_id, { zip_code, delivery_day }),
        DetailType.DAY,
      );
      // Also ends here when `change` returned undefined because the visit was over.
      if (!response?.exist_preserved_delivery_date) return;
      // `change` has just closed the editor. The sheet waits for that to finish, and the visit is
      // checked once more because the customer can leave during the delay.
      yield delay(CLOSING_TIME);
      if (!visit.isOver) showPreservedDateSheet();
    } catch (error) {
      // Only the code for a day no longer served leads to `onError`, with which the editor can
      // take back its choice.
      handleErrorByCode(error, { [ErrorCode.SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE]: onError });
    }
  }

  @WithLoadingMask()
  *updateProteinPreferences(request: { protein_preferences: YKProteinPreferencesRecord }): Operation {
    // Taken before the change, so the event below compares the former plan with the new
    // preferences.
    const { plan } = this;
    if (!plan?.subscription_id) return;
    const visit = this.visits.current;
    yield* this.change(request, () =>
      SubscriptionService.updateProteinPreferences(plan.subscription_id, request),
    );
    if (visit.isOver) return;
    YKLandingPageEvent.logProteinPreferencesSaved({
      active_subscription: plan,
      newProteinPreferences: request.protein_preferences,
    });
  }

  @WithLoadingMask()
  *updateMenuPreferences(menuPreferences: YKMenuPreferencesRecord): Operation {
    const { plan } = this;
    if (!plan?.subscription_id) return;
    const visit = this.visits.current;
    // The backend and the event get the converted form, whereas the state gets `menuPreferences`
    // as it came, because the plan record holds that shape.
    const request = { ...toMenuRequest(menuPreferences), payment_method: null };
    yield* this.change({ menu_preferences: menuPreferences }, () =>
      SubscriptionService.updatePreferences(plan.subscription_id, request),
    );
    if (visit.isOver) return;
    YKLandingPageEvent.logMenuPreferencesSaved({ active_subscription: plan, newMenuPreferences: request });
  }

  /** Also serves the wizard, which runs without this module's page. */
  @WithLoadingMask()
  *preferencesConfirm(preview: {
    subscriptionId: string;
    request: YKMenuPreferencesRequest;
    onSuccess: (prices: YKPreferencesConfirmRecord) => void;
  }): Operation {
    // Prices are a preview: nothing is written to the state, and they go straight to the caller.
    // When the request yields nothing, `onSuccess` isn't called and the caller keeps what it
    // shows.
    const prices = yield* requestDuring(this.visits.newest('prices'), () =>
      SubscriptionService.preferencesConfirm(preview.subscriptionId, preview.request),
    );
    if (prices) preview.onSuccess(prices);
  }

  *listCancelReason(): Operation {
    const response = yield* requestDuring(this.visits.current, () =>
      SubscriptionService.listSkipOrCancelReasonV2({ type: 'CANCEL' }),
    );
    if (response) this.setState({ cancelReasons: formatCancelOrSKipReason(response.reason_codes ?? []) });
  }

  /**
   * Cancels the plan in two parts. The request and the profile flag are bound to the signed-in
   * customer, so they carry on when the page closes; the event, the navigation and the state are
   * bound to the visit.
   */
  @Mutex()
  @WithLoadingMask()
  *cancelPlan(request: YKCancelSubscriptionRequest, reasons: YKReasonTexts): Operation {
    const { plan } = this;
    if (!plan) return;
    const visit = this.visits.current;
    const customer = signedInCustomer();
    yield* requestDuring(customer, () => cancelOnce(request));
    // The tab follows the user record, also when this page has closed in the meantime.
    if (!customer.isOver) yield put(actionsOf('profile').updateSubscribeFlag(false));
    if (visit.isOver) return;
    YKLandingPageEvent.logSubscriptionReasonReview({
      Review_Type: 'Cancel',
      ...reasons,
      ...getKitchenAttributes(plan.delivery_address?.hdr_info),
      Subscription_ID: plan.subscription_id ?? '',
    });
    closeEditor();
    // Only the inner plan is cleared. The outer record keeps the discount and logo, so the landing
    // page can switch to its view for non-subscribers at once, without passing through the empty
    // loading screen.
    this.setState(({ activeSubscription }) => {
      if (activeSubscription) activeSubscription.active_subscription = null;
    });
    // The help articles were not loaded while there was a plan; this reload brings their ids.
    dispatchSilently(YKLandingPageActions.getActiveSubscription());
  }

  /** For a change that the page shows already. Only the backend knows which kitchen serves the plan now. */
  *reloadAfterChange(originalActiveSubscription: YKSubscriptionRecord, detailType?: DetailType): Operation {
    const activeSubscription = yield* this.getActiveSubscription();
    // A change without a `detailType` is reloaded but not reported here. Of the callers of
    // `change`, the address and the weekday give one, while the two kinds of preferences report an
    // event themselves.
    if (!activeSubscription || !detailType) return;
    YKLandingPageEvent.logSubscriptionDetailChanged({
      activeSubscription,
      originalActiveSubscription,
      detailType,
    });
  }

  /** Sends a change of the plan, closes the page on which it was made, and shows what was saved. */
  private *change<Response>(
    saved: Partial<YKSubscriptionRecord>,
    send: () => Promise<Response>,
    detailType?: DetailType,
  ): Operation<Response | undefined> {
    // Visit, editor and plan are all taken before sending, because after the wait each of them may
    // be a different one.
    const visit = this.visits.current;
    const editor = topRouteVisit();
    const { plan } = this;
    // Handed to the imported `change`, which decides whether to call it. It does nothing once the
    // visit is over.
    const reload = () => !visit.isOver && dispatchSilently(YKLandingPageActions.getActiveSubscription());
    // This is the function imported from `unknownOutcome`, not a recursive call; the method is
    // `this.change`.
    const response = yield* change(visit, () => withNewWeeks(send), reload);
    if (visit.isOver || !plan) return undefined;
    // A customer who has already gone back from the editor isn't moved again.
    if (!editor.isOver) closeEditor();
    // Overwrites only the fields in `saved`: with `{ delivery_day_of_week }` the address and the
    // payment stay as they are. Skipped if the plan has vanished in the meantime.
    this.setState(({ activeSubscription }) => {
      if (activeSubscription?.active_subscription)
        Object.assign(activeSubscription.active_subscription, saved);
    });
    // Passes on the plan from before the change, as the original against which the reloaded one is
    // reported.
    dispatchSilently(YKLandingPageActions.reloadAfterChange(plan, detailType));
    return response;
  }
}

/**
 * Created and registered as soon as this is imported. The landing page attaches its lifecycle to
 * this same instance, so there is one state for all the settings pages.
 */
export const ykLandingPageModule = register(new YKLandingPageModule('ykLandingPage', initialState));
