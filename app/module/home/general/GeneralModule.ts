/*
 * Loads the customer's tracked orders, orders to rate and unrated orders into state, and starts
 * what follows from them: rating hop-ups, live activities and the store review prompt. A load can
 * outlast its customer or be overtaken by a newer one, so the list loads note both the customer
 * and their place among the loads before the request and check them before they write. The unrated
 * orders form a queue from which checkUnReviewList takes one at a time. Two of the loads also
 * report their end to the home module when the Home tab started them.
 */
import { actionsOf, call, Module, type Operation, put, register } from '@/framework';
import { OrderRateEvent, orderRateActions, type OrderReviewSource } from '@/module/order';
import { SelfServicesPages } from '@/module/support';
import { StoreReview } from '@/platform/native/StoreReview';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikAppStoreRatingWebService } from '@/service/api/TolvikAppStoreRatingWebService';
import { TolvikGeneralOrderWebService } from '@/service/api/TolvikGeneralOrderWebService';
import { caughtErrorRecord, errorRecord } from '@/service/errorRecord';
import { Navigation } from '@/service/Navigation';
import { signedInCustomer } from '@/service/unchanged';
import { UserService } from '@/service/UserService';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { keepEqual } from '@/shared/keepEqual';
import {
  GetGeneralOrderTrackingBannerRequest$PageSource,
  type MobileAppStoreRatingRequest$PageSource,
} from '@/shared/vocabulary';
import type { RatingBannerOrderRecord, TrackingBannerOrderRecord, UnratedOrderRecord } from '../type';
import { reconcileLiveActivities, storedOrderIds } from './liveActivities';

declare module '@/framework/modules' {
  interface ModuleTypes {
    general: GeneralModule;
  }
}

interface GeneralState {
  rateOrders: RatingBannerOrderRecord[];
  /** The orders whose rating hop-up has yet to open. */
  unReviewList: UnratedOrderRecord[];
  trackingBanner: TrackingBannerOrderRecord[];
}

interface Refresh {
  /** The Home tab waits for this load to report its end. */
  refreshFromHomePage?: boolean;
}

const initialState: GeneralState = { rateOrders: [], unReviewList: [], trackingBanner: [] };

/**
 * Typed as unknown so that includes accepts whatever a route carries as its modalKey.
 */
const RATING_MODAL_KEYS: readonly unknown[] = ['order review', 'finished review modal'];

/**
 * Looks through all the routes and not just the current page, so a help page that lies under
 * another one still holds the hop-up back.
 */
const isRatingOrGettingHelp = (): boolean =>
  Navigation.routes.some(
    (route) =>
      SelfServicesPages.includes(route.name) ||
      route.name === 'OrderRate' ||
      (route.name === 'Modal' && RATING_MODAL_KEYS.includes(route.params?.modalKey)),
  );

const loadTrackedOrders = () =>
  TolvikGeneralOrderWebService.getTrackingBanner({
    time_zone: currentTimeZone(),
    page_source: GetGeneralOrderTrackingBannerRequest$PageSource.HOMEPAGE,
  });

/** What the whole app keeps about the customer's orders: those under way, and those to rate. */
class GeneralModule extends Module<'general', GeneralState> {
  *getRateOrders({ refreshFromHomePage }: Refresh = {}): Operation {
    // The customer and the turn have to be taken before the request, since they stand for the
    // moment of asking. Taken afterwards, they could not show that something changed in between.
    const customer = signedInCustomer();
    const takeTurn = this.visits.inOrder('orders to rate');
    try {
      // Without a login there is no request, and the missing response empties the list.
      const response = this.rootState.app.user.isLogin
        ? yield* call(() => TolvikGeneralOrderWebService.getRatingBanner())
        : undefined;
      const rateOrders = keepEqual(this.state.rateOrders, response?.rating_banner_orders ?? []);
      if (!customer.isOver && takeTurn()) this.setState({ rateOrders });
    } catch (error) {
      const record = errorRecord(error);
      this.logger.warn({ ...record, action: record.action || 'GET_RATING_REQUIRED' });
    }
    // Also reached after a failed request, because the catch block logs the error and doesn't
    // throw. Otherwise the Home tab would keep waiting for this report.
    if (refreshFromHomePage) yield put(actionsOf('home').setApiQueue('Rate Order'));
  }

  *getUnReviewList({ source }: { source: OrderReviewSource }): Operation {
    const { userInfo } = this.rootState.app.user;
    // For guests and customers on the wait list nothing is fetched, and the list stays as it was.
    if (!UserService.isLogin || !userInfo || userInfo.is_wait_list_user) return;
    const customer = signedInCustomer();
    // An overtaken list may still have an order whose hop-up has opened since.
    const newest = this.visits.newest('unrated orders');
    const { order_ratings } = yield* call(() => TolvikGeneralOrderWebService.listUnratedHopUp());
    if (customer.isOver || newest.isOver) return;
    // Has to come before the check, which reads the list from state and not from an argument.
    this.setState({ unReviewList: order_ratings ?? [] });
    yield* this.checkUnReviewList({ source });
  }

  /** Opens the next rating hop-up, which checks again when it closes. A congratulation waits for the last. */
  *checkUnReviewList({ source }: { source: OrderReviewSource }): Operation {
    // With orders A and B stored, the first call takes A and leaves B, the second takes B and
    // leaves none, and the third finds nothing and asks for the challenge data.
    const [order, ...unReviewList] = this.state.unReviewList;
    if (!order) {
      yield put(actionsOf('home').getCompletedChallengeData());
      return;
    }
    // Returns before the order is taken off the list, so it is still there for the next check.
    if (isRatingOrGettingHelp()) return;
    // The order leaves the list before its hop-up opens. The check that follows the closing would
    // otherwise find the same order again.
    this.setState({ unReviewList });
    yield put(
      GlobalUtil.checkIsYK(order.brand_category)
        ? actionsOf('ykOrderSurvey').getDeliverySurveyData(order.order_id, 'Delivery Rate Hopup')
        : orderRateActions.showTolvikReviewHopUp({ needCheckList: true, source, reviewData: order }),
    );
  }

  *checkAppStoreReview(pageSource?: MobileAppStoreRatingRequest$PageSource): Operation {
    if (!UserService.isLogin) return;
    const customer = signedInCustomer();
    try {
      const request = { page_source: pageSource ?? null };
      const { show_prompt } = yield* call(() => TolvikAppStoreRatingWebService.appStoreRating(request));
      // The answer may come after a logout, and the prompt must not then appear for someone else.
      if (!show_prompt || customer.isOver) return;
      OrderRateEvent.logAppStoreRatingPromptShown();
      yield* call(() => StoreReview.requestReview());
    } catch (error) {
      this.logger.error(caughtErrorRecord('APP_STORE_RATING_MEMBERSHIP', 'MPARTICLE_FAILED', error));
    }
  }

  /**
   * The finally block also runs after the early returns and after an error, so the Home tab gets
   * its report in each case. Unlike in getRateOrders, an error then goes on to the caller.
   */
  *getTrackOrders({ refreshFromHomePage }: Refresh = {}): Operation {
    try {
      if (!this.rootState.app.user.isLogin) return;
      const customer = signedInCustomer();
      const takeTurn = this.visits.inOrder('orders under way');
      // Read before the request: an order placed while it is under way would be stored but absent
      // from the response, and would look finished.
      const storedAtRequest = storedOrderIds();
      const response = yield* call(loadTrackedOrders);
      if (customer.isOver) return;
      const trackingBanner = response.tracking_banner_orders ?? [];
      // An overtaken response must not reach the live activities either, since it could end those
      // of orders that a newer response still lists.
      if (takeTurn()) {
        reconcileLiveActivities(trackingBanner, storedAtRequest);
        this.setState({ trackingBanner: keepEqual(this.state.trackingBanner, trackingBanner) });
      }
    } finally {
      if (refreshFromHomePage) yield put(actionsOf('home').setApiQueue('Track Order'));
    }
  }

  *clearGeneralData(): Operation {
    // This doesn't stop loads that are under way. Their own customer check is what keeps a late
    // response out of the emptied lists.
    this.setState(initialState);
    yield put(actionsOf('ykRdp').clearTrackOrders());
  }
}

register(new GeneralModule('general', initialState));
