import {
  actionsOf,
  delay,
  dispatch,
  Module,
  Mutex,
  type Operation,
  put,
  register,
  requestDuring,
  type Visit,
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
import { topRouteVisit, visitOfPage } from '@/service/navigation/topRouteVisit';
import { offerReload } from '@/service/offerReload';
import { signedInCustomer } from '@/service/signedInCustomer';
import { Zendesk } from '@/service/Zendesk';
import { DEEP_LINK_KEYS } from '@/shared/DEEP_LINK_KEYS';
import { deepEqual } from '@/shared/deepEqual';
import {
  type DayOfWeekView,
  PaymentListPageSource,
  type YKSubscriptionPaymentMethodView,
} from '@/shared/vocabulary';
import { YKLandingPageActions } from '../../common/actions';
import { isSameAddress } from '../address';
import { DetailType, getKitchenAttributes } from '../attributes';
import { changePlan } from '../changes';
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

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykLandingPage: YKLandingPageModule;
  }
}

interface YKLandingPageState {
  activeSubscription: YKActiveSubscriptionRecord | null;
  /** Shown to those who don't subscribe. */
  faqArticles: HelpArticle[];
  availableDeliveryDays: DayOfWeekView[];
  cancelReasons: YKReasonGroup[];
  pageSource: string | null;
  clickSource: string | null;
}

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

  private get openPage(): Visit {
    return visitOfPage('YKLandingPage', this.visits.current);
  }

  private get plan(): YKSubscriptionRecord | null {
    return this.state.activeSubscription?.active_subscription ?? null;
  }

  override *onEnter({ pageSource, clickSource, deepLinkKey }: YKLandingPageParams = {}): Operation {
    this.setState({ pageSource: pageSource ?? null, clickSource: clickSource ?? null });
    yield* this.loadPage(deepLinkKey);
  }

  override *onDestroy(): Operation {
    this.sendMParticleEvent = true;
    this.setState(initialState);
  }

  *loadPage(deepLinkKey?: YKLandingPageParams['deepLinkKey']): Operation {
    const visit = this.openPage;
    const startTime = Date.now();
    try {
      yield* this.getActiveSubscription();
    } catch (error) {
      const reload = () => dispatch(YKLandingPageActions.loadPage(deepLinkKey));
      return offerReload(error, {
        page: 'YKLandingPage',
        visit,
        source: 'YK Landing Page',
        startTime,
        reload,
      });
    }
    if (!visit.isOver && deepLinkKey === DEEP_LINK_KEYS.yk_payment_page) yield* this.goToPaymentListPage();
  }

  *getActiveSubscription(): Operation {
    const response = yield* requestDuring(this.openPage, () => AccountWebService.getActiveSubscription());
    if (!response) return;
    const { active_subscription: activeSubscription, article_ids } = response;
    if (this.sendMParticleEvent) {
      this.sendMParticleEvent = false;
      const { pageSource, clickSource } = this.state;
      YKLandingPageEvent.logSubscriptionLandingPageViewed({ activeSubscription, pageSource, clickSource });
    }
    if (!activeSubscription && article_ids) yield put(YKLandingPageActions.getArticleNames(article_ids));
    this.setState({ activeSubscription: response });
  }

  *getArticleNames(ids: readonly string[]): Operation {
    const results = yield* requestDuring(this.openPage, () => Zendesk.getArticleNameByIds(ids));
    if (!results) return;
    this.setState({ faqArticles: results.flatMap((one) => (one.status === 'fulfilled' ? [one.value] : [])) });
  }

  *goToPaymentListPage(): Operation {
    if (!this.plan) return;
    Navigation.switch('PaymentList', {
      source: PaymentListPageSource.YK_SUBSCRIBE,
      payment_method: this.plan.payment_info?.payment_method,
      credit_card: this.plan.payment_info?.credit_card,
      callback: (cardId, method) =>
        dispatch(
          YKLandingPageActions.updateSubscriptionPayment({
            creditCardId: cardId || null,
            paymentMethod: toPlanMethod(method),
          }),
        ),
    });
  }

  @Mutex()
  @WithLoadingMask()
  *updateSubscriptionPayment(choice: {
    creditCardId: string | null;
    paymentMethod: YKSubscriptionPaymentMethodView;
  }): Operation {
    const { plan } = this;
    if (!plan?.subscription_id) return;
    const { creditCardId, paymentMethod: method } = choice;
    try {
      const sent = yield* withWallet({ method, visit: this.openPage }, (wallet) => {
        const payment_method = {
          credit_card_id: creditCardId,
          stripe_payment_method_id: wallet?.paymentMethodId ?? null,
          payment_method: method,
        };
        return this.change({
          send: () => SubscriptionService.updatePaymentMethod(plan.subscription_id, { payment_method }),
          isMade: ({ payment_info: { payment_method: held, credit_card: card } }) =>
            held === method && (card?.id ?? null) === creditCardId,
        });
      });
      if (!sent) return;
    } catch (error) {
      return YKLandingPageErrorHandle.updatePaymentError(error);
    }
    yield* this.loadPage();
  }

  @WithLoadingMask()
  *updateSSAddress({ address }: { address: AddressRecord }): Operation {
    const { plan } = this;
    if (!plan) return;
    const visit = this.openPage;
    try {
      yield* this.change({
        send: () =>
          SubscriptionService.updateDeliveryAddress(plan.subscription_id, { delivery_address: address }),
        isMade: ({ delivery_address: held }) => isSameAddress(held, address),
      });
      if (visit.isOver) return;
      this.setState(({ activeSubscription }) => {
        const shown = activeSubscription?.active_subscription;
        if (shown) shown.delivery_address = address;
      });
      yield* this.loadPage();
      if (visit.isOver) return;
      this.logDetailChange(plan, DetailType.ADDRESS);
      yield* this.checkDeliveryDay();
    } catch (error) {
      YKLandingPageErrorHandle.updateAddressError(error);
    }
  }

  *checkDeliveryDay(): Operation {
    if (!this.plan) return;
    const request = {
      delivery_day: this.plan.delivery_day_of_week,
      zip_code: this.plan.delivery_address.zip_code ?? '',
    };
    const check = yield* requestDuring(this.openPage, () => SubscriptionService.checkDeliveryDay(request));
    if (check) YKLandingPageErrorHandle.checkDeliveryDay(check, request.delivery_day);
  }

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
    const { plan } = this;
    const zip_code = plan?.delivery_address.zip_code;
    if (!plan?.subscription_id || !zip_code) return;
    const visit = this.openPage;
    try {
      const response = yield* this.change({
        send: () => SubscriptionService.updateDeliveryDay(plan.subscription_id, { zip_code, delivery_day }),
        isMade: ({ delivery_day_of_week }) => delivery_day_of_week === delivery_day,
      });
      if (visit.isOver) return;
      if (response?.exist_preserved_delivery_date) {
        yield delay(CLOSING_TIME);
        if (visit.isOver) return;
        showPreservedDateSheet();
      }
    } catch (error) {
      return handleErrorByCode(error, { [ErrorCode.SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE]: onError });
    }
    yield* this.loadPage();
    if (!visit.isOver) this.logDetailChange(plan, DetailType.DAY);
  }

  @WithLoadingMask()
  *updateProteinPreferences(request: { protein_preferences: YKProteinPreferencesRecord }): Operation {
    const { plan } = this;
    if (!plan?.subscription_id) return;
    const visit = this.openPage;
    yield* this.change({
      send: () => SubscriptionService.updateProteinPreferences(plan.subscription_id, request),
      isMade: ({ protein_preferences }) => deepEqual(protein_preferences, request.protein_preferences),
    });
    if (visit.isOver) return;
    YKLandingPageEvent.logProteinPreferencesSaved({
      active_subscription: plan,
      newProteinPreferences: request.protein_preferences,
    });
    yield* this.loadPage();
  }

  @WithLoadingMask()
  *updateMenuPreferences(menuPreferences: YKMenuPreferencesRecord): Operation {
    const { plan } = this;
    if (!plan?.subscription_id) return;
    const visit = this.openPage;
    const request = { ...toMenuRequest(menuPreferences), payment_method: null };
    yield* this.change({
      send: () => SubscriptionService.updatePreferences(plan.subscription_id, request),
      isMade: ({ menu_preferences }) =>
        deepEqual(toMenuRequest(menu_preferences), toMenuRequest(menuPreferences)),
    });
    if (visit.isOver) return;
    YKLandingPageEvent.logMenuPreferencesSaved({ active_subscription: plan, newMenuPreferences: request });
    yield* this.loadPage();
  }

  /** Also serves the wizard, which runs without this module's page. */
  @WithLoadingMask()
  *preferencesConfirm(preview: {
    subscriptionId: string;
    request: YKMenuPreferencesRequest;
    onSuccess: (prices: YKPreferencesConfirmRecord) => void;
  }): Operation {
    const prices = yield* requestDuring(this.visits.newest('prices'), () =>
      SubscriptionService.preferencesConfirm(preview.subscriptionId, preview.request),
    );
    if (prices) preview.onSuccess(prices);
  }

  *listCancelReason(): Operation {
    const response = yield* requestDuring(this.openPage, () =>
      SubscriptionService.listSkipOrCancelReasonV2({ type: 'CANCEL' }),
    );
    if (response) this.setState({ cancelReasons: formatCancelOrSKipReason(response.reason_codes ?? []) });
  }

  @Mutex()
  @WithLoadingMask()
  *cancelPlan(request: YKCancelSubscriptionRequest, reasons: YKReasonTexts): Operation {
    const { plan } = this;
    if (!plan) return;
    const visit = this.openPage;
    const customer = signedInCustomer();
    yield* requestDuring(customer, () =>
      changePlan(
        () => SubscriptionService.cancelSubscriptionV2(request),
        (held) => !held,
      ),
    );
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
    // Should the reload fail, the page mustn't go on showing the plan.
    this.setState(({ activeSubscription }) => {
      if (activeSubscription) activeSubscription.active_subscription = null;
    });
    yield* this.getActiveSubscription();
  }

  /** Sends a change of the plan, and closes the page on which it was made. */
  private *change<Response>({
    send,
    isMade,
  }: {
    send: () => Promise<Response>;
    isMade: (plan: YKSubscriptionRecord) => boolean;
  }): Operation<Response | null | undefined> {
    const visit = this.openPage;
    const editor = topRouteVisit();
    const response = yield* requestDuring(visit, () => changePlan(send, (plan) => !!plan && isMade(plan)));
    if (!visit.isOver && !editor.isOver) closeEditor();
    return response;
  }

  private logDetailChange(originalActiveSubscription: YKSubscriptionRecord, detailType: DetailType): void {
    const activeSubscription = this.plan;
    // Still the same when the reload has failed.
    if (!activeSubscription || activeSubscription === originalActiveSubscription) return;
    YKLandingPageEvent.logSubscriptionDetailChanged({
      activeSubscription,
      originalActiveSubscription,
      detailType,
    });
  }
}

export const ykLandingPageModule = register(new YKLandingPageModule('ykLandingPage', initialState));
