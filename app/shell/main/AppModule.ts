/*
 * Holds the state that the whole app shares and runs the work tied to the app's life: start-up,
 * return to the front, leaving it and teardown. The lifecycle hooks set flags and send actions to
 * other modules; the other generators change shared fields, refresh several modules at once or
 * follow a link. Delayed flag changes go through one helper that records its timers, so that
 * teardown can cancel those still pending. The two link actions leave the work to helper
 * generators and turn whatever these throw into a logged warning.
 */
import { AmplitudeService } from '@/analytics/AmplitudeService';
import { AmplitudeUtil } from '@/analytics/AmplitudeUtil';
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import type { PushPromptPageSource } from '@/analytics/PushPromptEvent';
import { actionsOf, call, Interval, messageOf, Module, type Operation, put, register } from '@/framework';
import { HomeEvent } from '@/module/home';
import type { YKBrandAssetRecord } from '@/module/mealKit/common/type';
import type { PersistentDiningOptionRecord } from '@/module/restaurantList/type';
import { WelcomeEvent } from '@/module/welcome';
import { appConfig } from '@/platform/appConfig';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { AppTrackingManager } from '@/platform/native/AppTrackingManager';
import { ImageCache } from '@/platform/native/ImageCache';
import { onLowMemory } from '@/platform/native/lowMemory';
import { storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { setMapAccessToken } from '@/platform/vendor/mapSdk';
import type { HdrItemRecord } from '@/service/api/records/address';
import { carryOn } from '@/service/carryOn';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { NotificationUtil } from '@/service/NotificationUtil';
import type { Coordinate } from '@/shared/Coordinate';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { iOSVersionIsAvailable } from '@/shared/iOSVersionIsAvailable';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { applyLinkedPromotion } from './applyLinkedPromotion';
import { initialMainState, type MainState } from './MainState';
import { openLinkedRestaurant, type RestaurantLink } from './openLinkedRestaurant';
import { reportPickupLocation } from './reportPickupLocation';

/**
 * Merges a main entry into the framework's map of module types. It exists for the compiler only,
 * and its key has to match the name given to the instance at the end.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    main: AppModule;
  }
}

/**
 * In milliseconds. It is both the wait between start-up and the first permission check and the
 * time that fromBackend5s stays true after a return.
 */
const SETTLING_TIME = 5_000;
/**
 * 24 * 60 * 60 * 1000 = 86,400,000 milliseconds.
 */
const DAY = 86_400_000;

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

interface Refresh {
  refreshFromHomePage?: boolean;
}

/** The root component's module: its `onEnter` is the first feature code to run after start-up. */
class AppModule extends Module<'main', MainState> {
  /**
   * Becomes true just before the permission prompt and is not reset in this class, which is what
   * limits the prompt to one per run.
   */
  private isRequestNotification = false;
  /**
   * Timers that have not fired yet. Each one leaves the set when it fires, so onDestroy clears
   * only pending ones.
   */
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();

  override *onEnter(): Operation {
    const remembered = storage.getObject<PersistentDiningOptionRecord>(StorageKey.PERSISTENT_DINING_OPTION);
    if (remembered) {
      // Sets the field directly instead of going through setCurrentHDRItem, so restoring a
      // remembered pickup location emits no scroll event and reports nothing to analytics.
      this.setState({ currentHdrItem: remembered.hdrItem });
      yield put(actionsOf('rlp').changeDiningOption({ diningOption: remembered.diningOption || DELIVERY }));
    }
    yield put(actionsOf('settings').getSettings());
    // The flag starts as false, so ticks during the first five seconds do nothing unless
    // onAppActive turns it on earlier.
    this.onceSettled(() => this.setState({ canCheckNotification: true }));
    // The promise is not awaited, so the steps below do not wait for the map token.
    void carryOn('MAP_ACCESS_TOKEN', () => setMapAccessToken(appConfig.mapboxKey));
    yield put(actionsOf('main').lowMemoryWarning());
    yield* this.clearNotifications();
    yield put(actionsOf('profile').getProfile());
  }

  @Interval(5)
  override *onTick(): Operation {
    const { canCheckNotification } = this.state;
    // The flag is tested first, so the permission is not even looked up while checks are off. Both
    // a refusal and an undecided permission (undefined) are falsy and lead to the action.
    if (canCheckNotification && !(yield* call(PermissionsUtil.checkNotificationsPermission))) {
      yield put(actionsOf('settings').checkByGlobal());
    }
  }

  override *onAppActive(): Operation {
    // The tracking check needs iOS 14 and is held back while the Welcome page is on top. With no
    // current route the name is undefined, which differs from 'Welcome', so the check runs.
    if (iOSVersionIsAvailable('14.0') && Navigation.currentRoute?.name !== 'Welcome') {
      void carryOn('APP_TRACKING', () => AppTrackingManager.checkTracking());
    }
    // Goes up at once and comes down five seconds later through the timer.
    this.setState({ fromBackend5s: true });
    this.onceSettled(() => this.setState({ fromBackend5s: false }));
    AmplitudeService.fetchUser();
    yield* this.clearNotifications();
    // Undoes what onAppInactive did. Unlike at start-up there is no settling time here.
    this.setState({ canCheckNotification: true });
  }

  override *onAppInactive(): Operation {
    // Switched off before the profile step, so a tick that comes meanwhile already finds the check
    // disabled.
    this.setState({ canCheckNotification: false });
    yield* this.updateUserInfo();
  }

  override *onFocus(): Operation {
    yield* this.updateUserInfo();
  }

  override *onDestroy(): Operation {
    // A timer left running would still call setState after the module has been torn down.
    this.timers.forEach((timer) => clearTimeout(timer));
    this.timers.clear();
  }

  /** Reloads the profile only within a day of the login, while the backend may still change it. */
  *updateUserInfo(): Operation {
    const loggedInAt = userStorage.getNumber(StorageKey.FETCH_USER_INFO_DATE);
    // A missing or zero date also reloads. With a date, an age of exactly 86,400,000 ms still
    // reloads and one millisecond more does not.
    if (!loggedInAt || Date.now() - loggedInAt <= DAY) {
      yield put(actionsOf('profile').getProfile());
    }
  }

  *clearNotifications(): Operation {
    NotificationUtil.removeAllDeliveredNotifications();
  }

  *lowMemoryWarning(): Operation {
    const subscription = onLowMemory(() => {
      ImageCache.clearMemory();
      this.logger.warn({
        action: 'LOW_MEMORY_WARNING',
        errorCode: 'LOW_MEMORY_WARNING',
        errorMessage: 'low memory warning',
        elapsedTime: 0,
      });
    });
    // Keeps the subscription under a fixed name with the module's others, rather than in a field
    // of its own.
    this.subscriptions.keep('lowMemory', subscription);
  }

  /** Reloads what all tabs show. */
  *listRefresh(refreshFromHomePage?: boolean): Operation {
    // Only some of the modules below take this argument; the banner, the ykRdp orders and the
    // challenge data are reloaded without it.
    const refresh: Refresh = { refreshFromHomePage };
    yield put(actionsOf('cart').getCartSummary(refresh));
    yield put(actionsOf('ykCartBanner').getCartBanner());
    yield put(actionsOf('general').getTrackOrders(refresh));
    yield put(actionsOf('ykRdp').getTrackOrders());
    yield put(actionsOf('general').getRateOrders(refresh));
    yield put(actionsOf('user').getUserReferralVariant(refresh));
    yield put(actionsOf('credit').getCreditBannerData(refresh));
    yield put(actionsOf('home').getChallengeData());
  }

  *setCurrentHDRItem(currentHdrItem: HdrItemRecord | null): Operation {
    this.setState({ currentHdrItem });
    // Emitted on every call, even when the same item is set again, unlike in setCurrentLocation.
    DeviceEvents.emit(EventKeysConfig.HOME_LIST_SCROLL_TO_TOP);
    reportPickupLocation(currentHdrItem);
  }

  *setCurrentLocation(currentLocation: string | null, tolvikSpotClientName: string | null): Operation {
    const { state } = this;
    // Both values are compared, since the same address text can come with another client name. If
    // neither differs, the list keeps its scroll position.
    if (currentLocation !== state.currentLocation || tolvikSpotClientName !== state.tolvikSpotClientName) {
      this.setState({ currentLocation, tolvikSpotClientName });
      DeviceEvents.emit(EventKeysConfig.HOME_LIST_SCROLL_TO_TOP);
    }
  }

  *onboardingClickOrder(diningOption: TolvikDiningOptionView): Operation {
    // Stays set until clearOnboardingClickOrder puts it back to null.
    this.setState({ onboardingClickOrder: diningOption });
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.ONBOARDING;
    WelcomeEvent.logOnboardingDiningOptionClicked(diningOption);
    const isPickup = diningOption === PICKUP;
    // Only pickup is passed on as a parameter. For any other option the spread of false adds no
    // key, so the page gets just its source.
    Navigation.switch('AddressList', {
      source: AddressSource.Onboarding,
      ...(isPickup && { diningOption }),
    });
  }

  *clearOnboardingClickOrder(): Operation {
    this.setState({ onboardingClickOrder: null });
  }

  *onSelectAddress(source: AddressSource): Operation {
    const summary = this.rootState.app.cart.cartInfo.cart_summary;
    // An alcohol flag that is null or undefined counts as no alcohol.
    Navigation.switch('AddressList', { source, orderIncludesAlcohol: summary.has_alcohol_item ?? false });
  }

  *addressChanged(): Operation {
    // On any other tab nothing is reloaded here.
    if (Navigation.getCurrentTab()?.name === TabsType.RLP) {
      yield put(actionsOf('restaurant').getRestaurants({ showLoading: true }));
    }
  }

  *clearGeneralData(): Operation {
    yield put(actionsOf('cart').clearCartSummary());
    yield put(actionsOf('general').clearGeneralData());
  }

  *setScheduleBannerAndHopUpDidShow(which: 'RLP' | 'RDP'): Operation {
    // Both flags only ever go from false to true in this class, so a banner or pop-up counts as
    // shown for the rest of the run.
    if (which === 'RLP') {
      this.setState({ didShowRLPScheduleBanner: true });
    } else if (which === 'RDP') {
      this.setState({ didShowRDPScheDuleHopUp: true });
    }
  }

  *getBrowseETATest(): Operation {
    this.setState({ exactETA: yield* call(AmplitudeUtil.getBrowseETATest) });
  }

  *setYKBrandAsset(ykBrandAsset: YKBrandAssetRecord | null | undefined): Operation {
    // Null and undefined are ignored, so the last known asset stays and cannot be cleared through
    // this action.
    if (ykBrandAsset) {
      this.setState({ ykBrandAsset });
    }
  }

  *setMuted(muted: boolean): Operation {
    this.setState({ muted });
  }

  *setUserCurrentLocation(userCurrentLocation: Coordinate): Operation {
    this.setState({ userCurrentLocation });
  }

  /** Asks for the permission once in a run, and only while the customer has not decided. */
  *checkNotification(pageSource: PushPromptPageSource): Operation {
    if (this.isRequestNotification) {
      return;
    }
    // The check gives undefined while the customer has not decided; true and false both count as
    // decided and skip the prompt.
    const isDecided = (yield* call(PermissionsUtil.checkNotificationsPermission)) !== undefined;
    // The flag is tested again because another call may have started the prompt while this one
    // waited for the permission check.
    if (!isDecided && !this.isRequestNotification) {
      // Has to be set before the request is awaited, or a second call could prompt while the first
      // prompt is still open.
      this.isRequestNotification = true;
      HomeEvent.logPushPrimerShown(pageSource);
      const isAllowed = yield* call(PermissionsUtil.requestNotificationsPermission, []);
      HomeEvent.logPushPrimerSelection(pageSource, isAllowed);
    }
    // Reached whether the customer allows, refuses or had decided before. Only a call that finds
    // the flag already set on entry skips it.
    NotificationUtil.setUpRemoteNotifications();
  }

  *restaurantDetailDeepLink(link: RestaurantLink): Operation {
    const { app } = this.rootState;
    // The dining option of the list counts only while its tab is the current one. On another tab a
    // stored PICKUP gives isPickup false.
    const isRestaurantTab = Navigation.getCurrentTab()?.name === TabsType.RLP;
    try {
      yield* openLinkedRestaurant(link, {
        hdrId: app.main.currentHdrItem?.id ?? null,
        isPickup: isRestaurantTab && app.rlp.diningOption === PICKUP,
      });
    } catch (error) {
      this.logger.warn({
        action: 'RDP_DEEP_LINK',
        errorCode: 'RDP_DEEP_LINK_FAILED',
        errorMessage: messageOf(error),
        elapsedTime: 0,
        info: { error: JSON.stringify(error) },
      });
    }
  }

  @WithLoadingMask()
  *deepLinkPromotion(code: string, pause?: number): Operation {
    // Only thrown errors end here, and the customer sees no sheet for them. A code that the
    // backend answers as not applicable is handled inside the helper.
    try {
      yield* applyLinkedPromotion(code, pause);
    } catch (error) {
      this.logger.warn({
        action: 'Deep_LINK_AUTO_APPLIED_PROMO_CODE',
        errorCode: 'Deep_LINK_AUTO_APPLIED_PROMO_CODE_FAILED',
        errorMessage: messageOf(error),
        elapsedTime: 0,
      });
    }
  }

  private onceSettled(run: () => void): void {
    const timer = setTimeout(() => {
      // Removed before the callback runs, so a callback that throws leaves no spent timer behind.
      this.timers.delete(timer);
      run();
    }, SETTLING_TIME);
    this.timers.add(timer);
  }
}

/**
 * Runs on import, so loading this file is enough to register the module.
 */
export const mainModule = register(new AppModule('main', initialMainState));
