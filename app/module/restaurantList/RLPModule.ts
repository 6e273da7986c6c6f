import { AmplitudeUtil } from '@/analytics/AmplitudeUtil';
import { AccountPageSource, PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { PushPromptPageSource } from '@/analytics/PushPromptEvent';
import { actionsOf, all, call, delay, Module, type Operation, put, register, Visits } from '@/framework';
import { SearchMethodType, SearchRestaurantEvent } from '@/module/restaurantSearch';
import type { CuisineFilterResultRecord } from '@/module/restaurantSearch/type';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { isAndroid } from '@/platform/os';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { MobileSearchWebService } from '@/service/api/MobileSearchWebService';
import type { HdrItemRecord } from '@/service/api/records/address';
import { TolvikComingSoonHDRWebService } from '@/service/api/TolvikComingSoonHDRWebService';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { RLPEvent, DiningOptionPageSource } from '@/service/RLPEvent';
import { SessionService } from '@/service/SessionService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Maybe } from '@/shared/format/Maybe';
import { RestaurantSortStrategy, TolvikDiningOptionView } from '@/shared/vocabulary';
import { currentListOf } from './currentList';
import { RestaurantListEvent } from './delivery/RestaurantListEvent';
import { TolvikSortTypeEvent } from './delivery/type';
import { PickUpUtil } from './pickUp/PickUpUtil';
import { nextRememberedChoice } from './rememberedChoice';
import { RLPUtil } from './RLPUtil';
import { type ComingSoonKitchen, showSignUpSheet } from './sheets';
import { type DiningOptionChange, type PersistentDiningOptionRecord, ToggleType } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    rlp: RLPModule;
  }
}

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

interface RLPState {
  /** Which of the two lists the tab shows. */
  diningOption: TolvikDiningOptionView;
  sortType: RestaurantSortStrategy;
  rlpScheduleBannerToggle: boolean;
  toggleType: ToggleType;
  /** The next focus of the tab reloads nothing. */
  stopFocus: boolean;
  /** The name of a cuisine filter. */
  cuisineSelected: string | null;
  /** Cards show one minute count in place of a range. */
  exactETA: boolean;
  hideLocalBanner: boolean;
  showCuisineSkeleton?: boolean;
  /** The last query for the selected cuisine failed. */
  hasCuisineFailed?: boolean;
  /** Whether the next list should be of the same dining option: decides if the cuisine stays selected. */
  checkResetCuisineType?: 'SAME' | 'DIFFERENT';
}

interface CuisineChoice {
  cuisineSelected: string | null;
  /** Where the cuisine was tapped in the strip. */
  position?: number;
}

interface OptionChange {
  diningOption: TolvikDiningOptionView;
  fromCheckout?: boolean;
  getListData?: boolean;
}

interface ToggleChange {
  toggleType?: ToggleType;
  noSendEvent?: boolean;
}

type Kitchen = Maybe<{ id: string }>;

interface KitchenChange {
  before: Kitchen;
  now: Kitchen;
  /** The kitchen of the list in the other dining option. */
  ofOtherList: Kitchen;
}

const readRemembered = () =>
  storage.getObject<PersistentDiningOptionRecord>(StorageKey.PERSISTENT_DINING_OPTION);

const pickupPlace = (location: HdrItemRecord) => ({
  HDR_Name: location.name,
  HDR_ID: location.id,
  Address_Full: PickUpUtil.formatHDRAddress(location),
  Address_Delivery_Zone: location.delivery_zone_name,
  Address_Lat: location.location.latitude,
  Address_Long: location.location.longitude,
});

/** Holds the choices that both lists share, and loads the shown list on the tab's lifecycle events. */
class RLPModule extends Module<'rlp', RLPState> {
  /** The first focus comes right after `onEnter`, which already loads the list. */
  private ignoreFocus = true;
  /** Not `this.visits`: a query must still finish, and hide its skeleton, if the tab mounts or unmounts meanwhile. */
  private readonly cuisineChoices = new Visits();

  override *onEnter(): Operation {
    this.ignoreFocus = true;
    yield put(actionsOf('rlp').checkNotifications());
    yield put(actionsOf('notificationMessage').getNotificationMessage());
    yield put(actionsOf('user').getUserReferralVariant());
    // The list doesn't wait for the experiment, which may take seconds after a cold start.
    yield* all([this.getBrowseETATest(), this.getDataByOnEnter()]);
    yield* this.loadBannerStatusFromStorage();
  }

  override *onFocus(): Operation {
    if (this.state.stopFocus) {
      this.setState({ stopFocus: false });
      return;
    }
    this.setAccountPageSource();
    if (!this.ignoreFocus) {
      yield* this.getDataFromFocus();
      yield put(actionsOf('user').getUserReferralVariant());
    }
  }

  override *onBlur(): Operation {
    this.ignoreFocus = false;
    DeviceEvents.emit(EventKeysConfig.HIDE_RLP_PICKUP_TOOLTIP);
    this.setState({ rlpScheduleBannerToggle: false });
  }

  override *onAppActive(): Operation {
    yield* this.loadBannerStatusFromStorage();
    if (this.state.diningOption === PICKUP) {
      yield put(actionsOf('pickUp').onPickupAppActive());
    } else if (this.rootState.app.main.currentLocation) {
      yield put(actionsOf('restaurant').onDeliveryAppActive());
    } else {
      yield put(actionsOf('waitList').onWaitListAppActive());
    }
    yield put(actionsOf('user').getUserReferralVariant());
    yield put(actionsOf('notificationMessage').getNotificationMessage());
  }

  override *onDestroy(): Operation {
    this.ignoreFocus = true;
  }

  *getBrowseETATest(): Operation {
    this.setState({ exactETA: yield* call(AmplitudeUtil.getBrowseETATest) });
  }

  *checkNotifications(): Operation {
    yield delay(isAndroid ? 500 : 0);
    yield put(actionsOf('main').checkNotification(PushPromptPageSource.RLP));
  }

  *getDataByOnEnter(isPreload?: boolean): Operation {
    if (this.state.diningOption !== DELIVERY) {
      yield put(actionsOf('pickUp').onPickupEnter(isPreload));
    } else if (!this.isWaitListUser) {
      yield put(actionsOf('restaurant').onDeliveryEnter(isPreload));
    }
  }

  *getDataFromFocus(): Operation {
    const { currentHdrItem, currentLocation } = this.rootState.app.main;
    if (this.state.diningOption === PICKUP) {
      if (currentHdrItem?.id) {
        yield put(actionsOf('pickUp').onPickupFocus());
      }
    } else if (currentLocation) {
      yield put(actionsOf('restaurant').onDeliveryFocus());
    } else {
      yield put(actionsOf('waitList').onWaitListFocus());
    }
  }

  *onRefresh(): Operation {
    const load = { showLoading: true, sendListViewedEvent: true, sendRestaurantCardViewedEvent: true };
    yield put(
      this.state.diningOption === PICKUP
        ? actionsOf('pickUp').onRefresh()
        : actionsOf('restaurant').getAllData(load),
    );
  }

  *setDiningOption(change: DiningOptionChange): Operation {
    const { diningOption, getListData } = change;
    if (!change.noNeedResetToggleType && this.state.toggleType !== ToggleType.ALL) {
      yield put(actionsOf('rlp').setToggleType({ toggleType: ToggleType.ALL }));
    }
    if (!this.isComplete(diningOption)) {
      RLPUtil.completeRLPAddress(diningOption);
      return;
    }
    if (change.setEventValue) {
      const { DELIVERY_RLP, PICKUP_RLP } = RestaurantListingViewed$PageSource;
      PageSources.rlpViewedPageSource = diningOption === DELIVERY ? PICKUP_RLP : DELIVERY_RLP;
    }
    yield* this.changeDiningOption({ diningOption, getListData });
    if (getListData) {
      yield* this.getDataByOnEnter();
    }
    if (change.sendEvent) {
      yield* this.sendRLPDiningOptionSwitchedEvent();
    }
    DeviceEvents.emit(EventKeysConfig.HOME_LIST_SCROLL_TO_TOP);
  }

  *changeDiningOptionFromAnotherPage({ diningOption, fromCheckout }: OptionChange): Operation {
    if (this.isComplete(diningOption)) {
      yield* this.changeDiningOption({ diningOption, fromCheckout });
    }
  }

  *changeDiningOption({ diningOption, fromCheckout = false, getListData }: OptionChange): Operation {
    const { cuisineSelected } = this.state;
    const isOther = diningOption !== this.state.diningOption;
    if (diningOption === PICKUP) {
      DeviceEvents.emit(EventKeysConfig.HIDE_RLP_PICKUP_TOOLTIP);
    }
    if (cuisineSelected && isOther) {
      // Otherwise the old results would show when the customer returns with another cuisine.
      yield put(actionsOf(this.shownList).setCuisineFilterData(null));
    }
    this.setState({ diningOption });
    this.setAccountPageSource();
    this.remember(diningOption, fromCheckout);
    if (cuisineSelected && getListData) {
      yield* this.setCheckResetCuisineType(isOther ? 'DIFFERENT' : 'SAME');
    } else if (cuisineSelected && isOther) {
      const { main, restaurant } = this.rootState.app;
      const isSameKitchen = main.currentHdrItem?.id === restaurant.hdrInfo?.id;
      const choice = { cuisineSelected: isSameKitchen ? cuisineSelected : null };
      yield put(actionsOf('rlp').setCuisineSelected(choice));
    }
  }

  /** @param isFollowUp the list was loaded for this event, and isn't loaded again */
  *sendRLPDiningOptionSwitchedEvent(isFollowUp = false): Operation {
    const { diningOption } = this.state;
    const { main, restaurant } = this.rootState.app;
    const isDelivery = diningOption === DELIVERY;
    const hasKitchen = isDelivery && !this.isWaitListUser && !!SessionService.address?.address_name;
    if (hasKitchen && !restaurant.hdrInfo && !isFollowUp) {
      const request = { sendDiningOptionSwitchedEvent: true, sendRestaurantCardViewedEvent: true };
      yield put(actionsOf('restaurant').getListData(request));
      return;
    }
    const { Waitlist, RLP } = DiningOptionPageSource;
    RLPEvent.diningOptionSwitched({
      diningOption,
      source: this.isWaitListUser && !isDelivery ? Waitlist : RLP,
      HDR_Name: (hasKitchen && restaurant.hdrInfo?.name) || '',
      HDR_ID: (hasKitchen && restaurant.hdrInfo?.id) || '',
      ...(!isDelivery && main.currentHdrItem && pickupPlace(main.currentHdrItem)),
    });
  }

  *sortRestaurantList(sortType: RestaurantSortStrategy): Operation {
    this.setState({ sortType });
    DeviceEvents.emit(EventKeysConfig.RLP_SCROLL_TO_LIST_CARD);
    RestaurantListEvent.applySort(TolvikSortTypeEvent[sortType], currentListOf(this.rootState).brandCategory);
    yield put(actionsOf('rlp').onRefresh());
  }

  *setToggleType({ toggleType = ToggleType.ALL, noSendEvent = true }: ToggleChange): Operation {
    this.setState({ toggleType });
    yield put(actionsOf(this.shownList).setFilterList({ toggleType, noSendEvent }));
  }

  *switchToSignatureOrLocalRestaurants(toggleType: ToggleType): Operation {
    yield* this.setToggleType({ toggleType });
    Navigation.switchToHomepage({ routeName: TabsType.RLP });
    DeviceEvents.emit(EventKeysConfig.RLP_SCROLL_TO_TOP);
  }

  /** Only the newest choice counts, and only while the list for which it was made is shown. */
  *setCuisineSelected({ cuisineSelected, position }: CuisineChoice): Operation {
    const choice = this.cuisineChoices.start();
    const { diningOption } = this.state;
    const isWanted = () => !choice.isOver && diningOption === this.state.diningOption;
    const isTapped = cuisineSelected !== null && position !== undefined;

    const hasResult = !!this.rootState.app[this.shownList].cuisineFilterData;
    const showCuisineSkeleton = isTapped || (cuisineSelected !== null && !hasResult);
    this.setState({ cuisineSelected, showCuisineSkeleton, hasCuisineFailed: false });
    let response: CuisineFilterResultRecord | null = null;
    try {
      response = cuisineSelected === null ? null : yield* this.queryCuisine(cuisineSelected);
    } finally {
      if (isWanted()) {
        yield put(actionsOf(this.shownList).setCuisineFilterData(response));
      }
      if (!choice.isOver) {
        this.setState({
          showCuisineSkeleton: false,
          hasCuisineFailed: cuisineSelected !== null && !response,
        });
      }
    }
    if (response && isWanted()) {
      yield put(actionsOf('restaurantSearch').getCollections());
    }
    if (isTapped && isWanted()) {
      const query = { typed_query: cuisineSelected, actual_query: cuisineSelected };
      const terms = { ...query, cuisine_filter_position: position + 1 };
      SearchRestaurantEvent.searchPerformed(SearchMethodType.CUISINE_FILTER, terms);
    }
  }

  /** A list has arrived: the chosen cuisine stays if its kitchen is the one for which it was chosen. */
  *settleCuisine({ before, now, ofOtherList }: KitchenChange): Operation {
    const { checkResetCuisineType, cuisineSelected } = this.state;
    if (checkResetCuisineType) {
      const expected = checkResetCuisineType === 'SAME' ? before : ofOtherList;
      const choice = { cuisineSelected: now?.id === expected?.id ? cuisineSelected : null };
      yield put(actionsOf('rlp').setCuisineSelected(choice));
      yield* this.setCheckResetCuisineType();
    }
  }

  *setCheckResetCuisineType(checkResetCuisineType?: RLPState['checkResetCuisineType']): Operation {
    this.setState({ checkResetCuisineType });
  }

  *comingSoonNotifyHopup(kitchen: ComingSoonKitchen): Operation {
    showSignUpSheet(kitchen, this.rootState.app.user.userInfo?.email);
  }

  *comingSoonNotify({ email, hdr_id }: { email: string; hdr_id: string }): Operation {
    RLPEvent.comingSoonEmailSubmitted(hdr_id);
    yield* call(() => TolvikComingSoonHDRWebService.signUpComingSoonHDR({ email, hdr_id }));
    yield put(actionsOf('pickUpLocation').notifyCompleted(hdr_id));
  }

  *setRlpScheduleBannerToggle(rlpScheduleBannerToggle: boolean): Operation {
    this.setState({ rlpScheduleBannerToggle });
  }

  *setStopFocus(stopFocus: boolean): Operation {
    this.setState({ stopFocus });
  }

  *dismissLocalBanner(): Operation {
    storage.set(StorageKey.RLP_HIDE_LOCAL_BANNER, true);
    this.setState({ hideLocalBanner: true });
  }

  *loadBannerStatusFromStorage(): Operation {
    this.setState({ hideLocalBanner: storage.getBoolean(StorageKey.RLP_HIDE_LOCAL_BANNER) ?? false });
  }

  private get isWaitListUser(): boolean {
    return this.rootState.app.user.userInfo?.is_wait_list_user ?? false;
  }

  private get shownList() {
    return this.state.diningOption === DELIVERY ? 'restaurant' : 'pickUp';
  }

  /** Whether this dining option has its address or pickup location. */
  private isComplete(diningOption: TolvikDiningOptionView): boolean {
    const { currentHdrItem, currentLocation } = this.rootState.app.main;
    return diningOption === PICKUP ? !!currentHdrItem?.id : !!currentLocation || this.isWaitListUser;
  }

  private queryCuisine(cuisine: string): Operation<CuisineFilterResultRecord> {
    const { diningOption: dining_option, hdrId } = currentListOf(this.rootState);
    const request = { dining_option, cuisine, hdr_id: hdrId ?? null };
    return call(() => MobileSearchWebService.cuisineFilterQuery(request));
  }

  private setAccountPageSource(): void {
    const { DELIVERY_RLP, PICKUP_RLP } = AccountPageSource;
    PageSources.accountPageSource = this.state.diningOption === DELIVERY ? DELIVERY_RLP : PICKUP_RLP;
  }

  private remember(diningOption: TolvikDiningOptionView, fromCheckout: boolean): void {
    const hdrItem = this.rootState.app.main.currentHdrItem;
    const next = nextRememberedChoice(readRemembered(), { diningOption, hdrItem, fromCheckout });
    if (next) {
      storage.setObject(StorageKey.PERSISTENT_DINING_OPTION, next);
    }
  }
}

export const rlpModule = register(
  new RLPModule('rlp', {
    diningOption: readRemembered()?.diningOption || DELIVERY,
    sortType: RestaurantSortStrategy.RECOMMENDED,
    rlpScheduleBannerToggle: false,
    toggleType: ToggleType.ALL,
    stopFocus: false,
    cuisineSelected: null,
    exactETA: false,
    hideLocalBanner: false,
  }),
);
