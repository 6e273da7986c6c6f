/*
 * Loads the Home tab's data, keeps it in one state and decides which banners and dialogs go with
 * it. A mount, a return of the focus, the app becoming active or a pull on the page leads to
 * getAllData, which runs getData and then reports to the LoadBarrier; the other loads report there
 * through setApiQueue. The last of the seven reports marks the page as loaded and logs the view.
 * Answers can arrive late, so loads hold visits and turns that tell whether a result may still be
 * applied. isEntered must stay false until the first load has ended.
 */
import { AccountPageSource, PageSources } from '@/analytics/PageSources';
import { PushPromptPageSource } from '@/analytics/PushPromptEvent';
import {
  actionsOf,
  call,
  delay,
  dispatch,
  eitherOf,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  spawn,
  visitUntil,
} from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { isIos } from '@/platform/os';
import { storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikChallengeWebService } from '@/service/api/TolvikChallengeWebService';
import { TolvikHomePageWebService } from '@/service/api/TolvikHomePageWebService';
import { carryOn } from '@/service/carryOn';
import { ErrorCode } from '@/service/ErrorCode';
import { caughtErrorRecord, errorRecord } from '@/service/errorRecord';
import { APIException } from '@/service/exceptions';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { topPageVisit, topRouteVisit } from '@/service/navigation/topRouteVisit';
import { offerReload, reloadInView } from '@/service/offerReload';
import { responseErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { signedInCustomer, unchanged } from '@/service/unchanged';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { keepEqual } from '@/shared/keepEqual';
import { MobileAppStoreRatingRequest$PageSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import type { Congratulation } from './component/ChallengesCompleted';
import { HomeEvent } from './HomeEvent';
import { countChallengeShowing, currentPlace, homePageRequest, orderBanners } from './HomeUtil';
import { LoadBarrier, type LoadName } from './LoadBarrier';
import { type HomePageRequest, type HomeState, type ModuleEvent, UpsellType } from './type';
import { getShowProgramUpsellType } from './upsellRotation';

declare module '@/framework/modules' {
  interface ModuleTypes {
    home: HomeModule;
  }
}

/**
 * Serves both as the limit and as the value that ends the showings: once 3 is stored, the test for
 * a count below 3 fails.
 */
const ALLERGEN_BANNER_SHOWINGS = 3;

/**
 * onDestroy restores these values. allModuleLoaded goes back to false only there, so a later load
 * of a mounted tab doesn't bring the skeleton back.
 */
const initialState: HomeState = {
  data: null,
  diningOption: TolvikDiningOptionView.DELIVERY,
  programUpsellType: null,
  allModuleLoaded: false,
  hasOpenRestaurant: false,
  challengesData: null,
  hasShowChallengeModal: false,
  challengeBannerOptInVisible: false,
  showAllergensHomeBanner: false,
  chefData: [],
};

const allergenBannerCount = () => userStorage.getNumber(StorageKey.ALLERGENS_HOME_BANNER_COUNT) ?? 0;
const setAllergenBannerCount = (count: number) =>
  userStorage.set(StorageKey.ALLERGENS_HOME_BANNER_COUNT, count);

/** The Home tab. It stays mounted with the tabs, and loads anew whenever the customer returns to it. */
class HomeModule extends Module<'home', HomeState> {
  /** The first load has ended. */
  private isEntered = false;
  /**
   * Cleared on enter and on destroy. Reports left from a former mount would otherwise count for
   * the new one: an entry that already held six names would be complete at the next report of the
   * seventh.
   */
  private readonly apiQueue = new LoadBarrier();
  /** The challenges whose invitation has been counted in this run of the app. */
  private readonly challengeBannerViewed = new Set<string>();
  /** The sections that have reported since the tab got the focus. */
  private readonly sendedEventModules = new Set<string>();

  override *onEnter(): Operation {
    const visit = this.visits.current;
    this.isEntered = false;
    this.apiQueue.clear();
    yield put(actionsOf('home').checkNotifications());
    yield* this.getAllData();
    // The tab may have been destroyed during the load; its banner and the store review must not
    // follow then.
    if (visit.isOver) return;
    PageSources.homePageViewedPageSource = null;
    this.checkAllergensHomeBanner();
    yield put(actionsOf('general').checkAppStoreReview(MobileAppStoreRatingRequest$PageSource.HOME_PAGE));
  }

  override *onFocus(): Operation {
    PageSources.accountPageSource = AccountPageSource.HOME;
    // During the first load the flag is still false, so a focus sets only the page source. Later
    // ones load everything again.
    if (this.isEntered) yield* this.getAllData();
  }

  /** Elsewhere there is nothing to do: the tab loads anyway when the customer returns to it. */
  override *onAppActive(): Operation {
    const visit = visitUntil(() => Navigation.currentRoute?.name !== TabsType.Home);
    const reload = actionsOf('home').getAllData();
    // An app that becomes active during the first load needs no second one. The visit ends as soon
    // as another route is on top.
    if (this.isEntered) reloadInView({ page: TabsType.Home, visit, reload });
  }

  override *onBlur(): Operation {
    this.sendedEventModules.clear();
  }

  override *onDestroy(): Operation {
    this.apiQueue.clear();
    this.sendedEventModules.clear();
    this.isEntered = false;
    this.setState(initialState);
    PageSources.homePageViewedPageSource = null;
  }

  /** The tab stays mounted under the login page, and the next person must not see these. */
  *clearCustomerData(): Operation {
    // Without data, homePageRequest also stops naming the former dishes and chefs, so the next
    // request carries null for both lists.
    this.setState({ data: null, challengesData: null });
  }

  *checkNotifications(): Operation {
    yield delay(isIos ? 300 : 800);
    yield put(actionsOf('main').checkNotification(PushPromptPageSource.HomePage));
  }

  *getAllData({ isRefresh = false }: { isRefresh?: boolean } = {}): Operation {
    const visit = this.visits.current;
    yield put(actionsOf('braze').getContentCard());
    yield put(actionsOf('main').listRefresh(true));
    try {
      if (isRefresh) DeviceEvents.emit(EventKeysConfig.HOME_LIST_SCROLL_TO_TOP);
      yield* this.getData();
    } finally {
      // Reported also when getData throws or returns early. Without this report the barrier's
      // entry would stay at six of seven and allModuleLoaded would not be set.
      yield* this.setApiQueue('HomeData');
      // A load that outlives its mount must not undo the false that onDestroy or a new onEnter has
      // set.
      if (!visit.isOver) this.isEntered = true;
    }
  }

  *getChallengeData(): Operation {
    try {
      // A signed-out customer has no challenges to load, but the finally block still reports, as
      // the barrier waits for all seven names.
      if (!this.rootState.app.user.userInfo) return;
      const loadChallenge = () => TolvikChallengeWebService.getOpenChallenge();
      const challengesData = yield* this.visits.load('challenges', loadChallenge, signedInCustomer());
      if (challengesData !== undefined) {
        this.setState({ challengesData: keepEqual(this.state.challengesData, challengesData) });
      }
    } finally {
      yield* this.setApiQueue('Challenges');
    }
  }

  /** For the open page of all chefs. */
  *getChefList(): Operation {
    const startTime = Date.now();
    const visit = topRouteVisit();
    try {
      const response = yield* requestDuring(visit, () => TolvikHomePageWebService.listChef(currentPlace()));
      if (!response) return;
      this.setState({ chefData: response.chefs ?? [] });
      if (this.state.data) HomeEvent.logChefListViewed(this.state.data);
    } catch (error) {
      // Chefs from an earlier load stay on the page and the error goes on to the caller. Only an
      // empty page offers a reload, which runs this method again.
      if (this.state.chefData.length > 0) throw error;
      const reload = () => dispatch(actionsOf('home').getChefList());
      offerReload(error, { page: 'ChefList', visit, source: 'ChefList', startTime, reload });
    }
  }

  /** Each of the seven loads reports here as its last step, however it has ended. */
  *setApiQueue(name: LoadName): Operation {
    if (!this.apiQueue.report(name)) return;
    // Decided only now because the choice depends on the challenges and on the order banners,
    // whose loads have reported by this time.
    this.setState({ challengeBannerOptInVisible: this.decideChallengeBanner(), allModuleLoaded: true });
    if (this.state.data) HomeEvent.logHomePageViewed(this.state.data);
  }

  /** Sends every click, and a section's impression once for each time that the tab has the focus. */
  *sendModuleEvent(event: ModuleEvent): Operation {
    // The set is emptied on blur and on destroy, not by a refresh, so reloading the page in view
    // doesn't send the impressions again.
    if (!event.isClick && this.sendedEventModules.has(event.moduleName)) return;
    this.sendedEventModules.add(event.moduleName);
    if (this.state.data) HomeEvent.moduleEvent(this.state.data, event);
  }

  *getCompletedChallengeData(): Operation {
    if (!this.rootState.app.user.userInfo) return;
    const loadCongratulation = () => TolvikChallengeWebService.getCompletedCongrats();
    const response = yield* this.visits.load('congratulation', loadCongratulation, signedInCustomer());
    if (response === undefined) return;
    // Undefined has already left the method with the state untouched. A null response becomes an
    // empty object here and counts as no completed challenge.
    const { customer_challenge_id, formatted_earned_credit = '' } = response ?? {};
    if (!customer_challenge_id) {
      this.setState({ hasShowChallengeModal: false });
    } else if (!this.state.hasShowChallengeModal) {
      // Set before the modal opens, so that another load finds the flag and doesn't open a second
      // modal over the first. completedChallengeDataShowed takes it back.
      this.setState({ hasShowChallengeModal: true });
      const { ChallengesCompleted } = sync(import('./component/ChallengesCompleted'));
      Navigation.modalV2(ChallengesCompleted, { customer_challenge_id, formatted_earned_credit });
    }
  }

  *completedChallengeDataShowed({
    customer_challenge_id,
  }: Pick<Congratulation, 'customer_challenge_id'>): Operation {
    // Overtakes a response under way, which would open the same congratulation again.
    this.visits.inOrder('congratulation')();
    this.setState({ hasShowChallengeModal: false });
    try {
      yield* call(() => TolvikChallengeWebService.markCompletedCongratsShowed({ customer_challenge_id }));
    } catch (error) {
      this.logger.warn(
        caughtErrorRecord('home/completedChallengeDataShowed', 'SET_COMPLETED_CHALLENGE_SHOW_ERROR', error),
      );
    }
  }

  *viewedAllergensHomeBanner(): Operation {
    // Three calls take the count from 0 to 3, after which checkAllergensHomeBanner no longer turns
    // the banner on.
    setAllergenBannerCount(allergenBannerCount() + 1);
  }

  *manuallyClosedAllergensHomeBanner(): Operation {
    setAllergenBannerCount(ALLERGEN_BANNER_SHOWINGS);
    this.setState({ showAllergensHomeBanner: false });
  }

  private *getData(): Operation {
    // Over when the tab's visit ends or another customer signs in; either way the answer belongs
    // to nobody on this page.
    const visit = eitherOf(this.visits.current, signedInCustomer());
    const newest = this.visits.newest('page');
    // Taken before the request, so that turns follow the order in which loads began and not the
    // order in which answers arrive.
    const takeTurn = this.visits.inOrder('page');
    const page = topPageVisit();
    // The address is needed for delivery, where currentPlace gives a null hdr_id: two addresses
    // would both read as DELIVERY with null and look like the same place.
    const samePlace = unchanged(() => ({ ...currentPlace(), address: SessionService.address }));
    const request = homePageRequest();
    if (!request) {
      // The focus that comes with the mount is to find this load still under way, or everything would load twice.
      yield delay(0);
      return;
    }
    // Runs beside the page's request and catches its own errors, so a failed check neither delays
    // nor fails the page.
    yield spawn(() => this.checkOpenRestaurant(request));
    try {
      const data = yield* requestDuring(samePlace, () => TolvikHomePageWebService.getHomePageV3(request));
      if (visit.isOver) return;
      // An answer for the former place is dropped. If the customer changes address A to B during
      // the request and no newer load has begun, getData runs again for B, and HomeData is
      // reported only after that.
      if (samePlace.isOver) {
        // While the first load runs, a return to the tab loads nothing, also when another place was chosen.
        if (!newest.isOver) yield* this.getData();
        return;
      }
      if (!data || !takeTurn()) return;
      // The dining option comes from the request and not from the current choice, so that it
      // matches the data stored with it.
      this.setState({ data: keepEqual(this.state.data, data), diningOption: request.dining_option });
      // Must follow the setState above, because it reads upsell_show from the stored data.
      yield* this.getProgramUpsellType();
      DeviceEvents.emit(EventKeysConfig.HOME_LIST_FETCHED);
    } catch (error) {
      if (responseErrorCode(error) !== ErrorCode.OUT_OF_SERVICE_AREA) {
        // Who has gone to another tab isn't told.
        if (page.isOver) return;
        throw error;
      }
      this.logOutOfServiceArea(error);
      // Only a delivery address is given up, and only while the same customer's visit lasts; a
      // chosen pickup place is kept. The cleaning isn't awaited.
      if (currentPlace().dining_option === TolvikDiningOptionView.DELIVERY && !visit.isOver) {
        void carryOn('CLEAN_SESSION_ADDRESS', () => SessionService.cleanSessionAddress());
      }
    }
  }

  private logOutOfServiceArea(error: unknown): void {
    const record = errorRecord(error);
    this.logger.warn({
      ...record,
      elapsedTime: 0,
      errorCode: ErrorCode.OUT_OF_SERVICE_AREA,
      info: { ...record.info, requestURL: error instanceof APIException ? error.requestURL : '' },
    });
  }

  private *checkOpenRestaurant({ dining_option, hdr_id }: HomePageRequest): Operation {
    // Each getData starts such a check, so an older one may answer last; only the newest may
    // write. After a failure the former value stands.
    const visit = this.visits.newest('openRestaurant');
    try {
      const check = yield* call(() =>
        TolvikHomePageWebService.checkOpenRestaurantV2({ dining_option, hdr_id }),
      );
      if (!visit.isOver) this.setState({ hasOpenRestaurant: check.any_restaurants_open });
    } catch (error) {
      this.logger.warn(errorRecord(error));
    }
  }

  private *getProgramUpsellType(): Operation {
    const programUpsellType = getShowProgramUpsellType(this.state.data?.upsell_show);
    this.setState({ programUpsellType });
    // Product or referral details are requested only for the upsell that was chosen.
    if (programUpsellType === UpsellType.MEMBERSHIP)
      yield put(actionsOf('membership').getMembershipProduct());
    if (programUpsellType === UpsellType.REFERRAL) yield put(actionsOf('user').getUserReferralVariant());
  }

  /** An invitation shows in three runs of the app, not counting those in which an order banner has its place. */
  private decideChallengeBanner(): boolean {
    const { challengesData, challengeBannerOptInVisible } = this.state;
    const challenge = challengesData?.open_challenge;
    if (!challenge) return challengeBannerOptInVisible;
    if (challengesData.challenge_process) return true;
    // Loads that follow in the same run keep the earlier decision, so returning to the tab doesn't
    // use up another showing.
    if (this.challengeBannerViewed.has(challenge.challenge_id)) return challengeBannerOptInVisible;
    const { hasRateOrders, hasTrackedOrders } = orderBanners();
    // Comes before the challenge is marked as counted: a later load in this run, without order
    // banners, can then still count it.
    if (hasRateOrders || hasTrackedOrders) return true;
    this.challengeBannerViewed.add(challenge.challenge_id);
    // With a stored count of 2 this stores 3 and returns true; in the next run it finds 3 and
    // returns false.
    return countChallengeShowing(challenge.challenge_id);
  }

  private checkAllergensHomeBanner(): void {
    // Raising the count to the limit keeps the banner off later too, even if the stored allergens
    // are removed.
    if (userStorage.getObject(StorageKey.ACCOUNT_ALLERGENS)) {
      setAllergenBannerCount(ALLERGEN_BANNER_SHOWINGS);
    } else if (
      allergenBannerCount() < ALLERGEN_BANNER_SHOWINGS &&
      !storage.getBoolean(StorageKey.DIETARY_RESTRICTION_SHOWN)
    ) {
      this.setState({ showAllergensHomeBanner: true });
    }
  }
}

export const homeModule = register(new HomeModule('home', initialState));
