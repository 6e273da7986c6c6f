import { actionsOf, call, delay, Module, type Operation, put, register } from '@/framework';
import { RLPUtil } from '@/module/restaurantList';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { isAndroid } from '@/platform/os';
import { currentTimeZone } from '@/platform/timeZone';
import type { HdrItemRecord } from '@/service/api/records/address';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { WithLoadingMask } from '@/service/loadingMask';
import { LocationUtil } from '@/service/LocationUtil';
import { Navigation } from '@/service/Navigation';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import type { Coordinate } from '@/shared/Coordinate';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { PickUpEvent } from './PickUpEvent';
import type { HdrSearchRecord } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    pickUpLocation: PickUpLocationModule;
  }
}

interface PickUpLocationState {
  /** Whether the app may read the phone's position. */
  enableLocationPermission: boolean;
  /** The text in the search box. */
  query: string | null;
  /** The shown locations were searched for by name, so their distance matters less. */
  hideLocationBanner: boolean;
  /** Where the last search looked from. */
  currentCoordinate: Coordinate | null;
  allLocationData: HdrSearchRecord | null;
  /** The response to the query; null while all locations are listed. */
  searchResult: HdrSearchRecord | null;
  /** The last search failed. */
  hasFailed: boolean;
}

const initialState: PickUpLocationState = {
  enableLocationPermission: true,
  query: null,
  hideLocationBanner: false,
  currentCoordinate: null,
  allLocationData: null,
  searchResult: null,
  hasFailed: false,
};

/** A position whose latitude or longitude may be missing. */
type KnownPlace = { [Part in keyof Coordinate]?: number | null } | null | undefined;

function coordinateOf(place: KnownPlace): Coordinate | null {
  const { latitude, longitude } = place ?? {};
  return typeof latitude === 'number' && typeof longitude === 'number' ? { latitude, longitude } : null;
}

/** Finds the places at which orders can be collected. Which of them is chosen is kept by the main module. */
class PickUpLocationModule extends Module<'pickUpLocation', PickUpLocationState> {
  /** What the last search was for; null for all locations. */
  private searchedFor: string | null = null;

  override *onEnter(): Operation {
    yield delay(600);
    yield* this.checkLocationPermission();
  }

  override *onAppActive(): Operation {
    yield delay(100);
    yield* this.checkLocationPermission();
  }

  *loadPickupList(entering: boolean): Operation {
    // The page slides in first.
    if (entering && isAndroid) {
      yield delay(600);
    }
    yield* this.checkLocationPermission();
  }

  *checkLocationPermission(): Operation {
    const enableLocationPermission = yield* call(LocationUtil.checkAndRequestPermission);
    const position = enableLocationPermission ? yield* this.findPhone() : null;
    const currentCoordinate = coordinateOf(position ?? this.knownAddress);
    this.setState({ currentCoordinate, enableLocationPermission });
    yield* this.getHdrList({ scrollToTop: false });
  }

  @WithLoadingMask()
  *getHdrList({ scrollToTop }: { scrollToTop: boolean }): Operation {
    const { currentCoordinate: location } = this.state;
    const query = this.state.query || null;
    this.searchedFor = query;
    const takeTurn = this.visits.inOrder(query ? 'search' : 'all locations');
    const page = topPageVisit();
    try {
      const request = { time_zone: currentTimeZone(), location, query };
      const response = yield* call(() => TolvikHDRWebService.searchHDR(request));
      const count = response.active_hdrs.length + response.coming_soon_hdrs.length;
      if (query) {
        PickUpEvent.logHDRSearchPerformed(query, count);
      }
      if (!takeTurn()) return;
      // The map shows them all, also during a search.
      if (!query) this.setState({ allLocationData: response });
      if (query !== this.searchedFor) return;
      this.setState({
        searchResult: query ? response : null,
        hideLocationBanner: query !== null,
        hasFailed: false,
      });
      if (scrollToTop && count > 0) {
        DeviceEvents.emit(EventKeysConfig.HDR_LIST_SCROLL_TO_TOP);
      }
    } catch (error) {
      if (query === this.searchedFor) this.setState({ hasFailed: true });
      if (!page.isOver) throw error;
    }
  }

  *openSystemSetting(): Operation {
    PermissionsUtil.openSettings();
  }

  *deepLinkClick(hdrId: string): Operation {
    const page = topPageVisit();
    yield* this.checkLocationPermission();
    if (page.isOver) return;
    const hdrItem = this.findActive(hdrId);
    if (hdrItem) {
      yield put(actionsOf('pickUp').setHdrItem({ hdrItem, source: AddressSource.DeepLink }));
      return;
    }
    // Without a current location the list itself asks for one.
    const change = { diningOption: TolvikDiningOptionView.PICKUP, noNeedResetToggleType: true };
    RLPUtil.switchRouteAndSetDiningOption(change, true);
    if (this.rootState.app.main.currentHdrItem?.id) {
      PickUpEvent.logPickupListViewClicked();
      Navigation.switchWithoutWaiting('AddressList', { source: AddressSource.DeepLink });
    }
  }

  *notifyCompleted(hdrId: string): Operation {
    this.setState(({ allLocationData, searchResult }) => {
      for (const response of [allLocationData, searchResult]) {
        const location = response?.coming_soon_hdrs.find(({ id }) => id === hdrId);
        if (location) {
          location.already_enrolled = true;
        }
      }
    });
  }

  *setQuery(query: string): Operation {
    this.setState({ query });
  }

  *clearSearch(): Operation {
    this.setState({ query: '' });
    yield* this.getHdrList({ scrollToTop: true });
  }

  /** Called when the page closes; a search response that arrives later is dropped. */
  *destroy(): Operation {
    this.searchedFor = null;
    this.setState({ searchResult: null, query: null });
  }

  private *findPhone(): Operation<Coordinate | null> {
    try {
      const { coords } = yield* call(() => LocationUtil.getCurrentPositionWithLog());
      return coords;
    } catch {
      // The customer's address serves as well, and the error has been logged.
      return null;
    }
  }

  private get knownAddress(): KnownPlace {
    return SessionService.addressLine
      ? SessionService.address
      : this.rootState.app.user.userInfo?.wait_list_address;
  }

  private findActive(hdrId: string): HdrItemRecord | undefined {
    const { searchResult, allLocationData } = this.state;
    return [searchResult, allLocationData]
      .flatMap((response) => response?.active_hdrs ?? [])
      .find(({ id }) => id === hdrId);
  }
}

export const pickUpLocationModule = register(new PickUpLocationModule('pickUpLocation', initialState));
