/*
 * Runs the address search: typed text becomes predictions and points, and a chosen one becomes an
 * address that is checked for delivery. Each way of choosing ends in selectAddress, which picks
 * the check by the source stored in onEnter. Responses can arrive late, so operations capture the
 * current visit before their first wait and test it before touching the page. Two timestamps order
 * the searches: one marks the newest begun, the other the one on show, and the second never passes
 * the first.
 */
import {
  actionsOf,
  call,
  delay,
  dispatch,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { AddressWebService } from '@/service/api/AddressWebService';
import { MapWebService } from '@/service/api/MapWebService';
import type { AddressRecord } from '@/service/api/records/address';
import { TolvikSelfServiceWebService } from '@/service/api/TolvikSelfServiceWebService';
import { TolvikWaitListUserWebService } from '@/service/api/TolvikWaitListUserWebService';
import { carryOn } from '@/service/carryOn';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { visitOfPage } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { AddressSource } from '@/shared/vocabulary';
import { NewAddressType } from '../common/AddressEvent';
import { AddressUtil } from '../common/AddressUtil';
import { showPreciseLocationSheet } from '../common/sheets';
import type { AddressRouteParams, CheckOrChangeAddressResponse } from '../common/type';
import { AddressSearchEvent } from './AddressSearchEvent';
import { searchWords, waitListAddressOf } from './AddressSearchUtil';
import { handleCheckAddressError, handleCheckOrderAddressError, handleWaitListError } from './errors';
import { goOnFromSearch } from './navigation';
import { isOrderChange, textSupport } from './orderChange';
import { focusSearch, showWaitListChangeSheet } from './sheets';
import type { PlaceRecord, PredictionRecord, SearchChoice } from './type';

/**
 * Adds this module to the framework's type map under the name its constructor gets below, so that
 * actionsOf('addressSearch') is typed.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    addressSearch: AddressSearchModule;
  }
}

interface AddressSearchState {
  keyword: string;
  list: readonly PredictionRecord[];
  /** The words that found `list`. */
  query: readonly string[];
  tolvikSpotList: readonly AddressRecord[];
  /** Sent with the details request for the chosen prediction. */
  session_token: string | null;
  /** The newest search failed. */
  hasFailed: boolean;
  /** The phone's current location. */
  currentLocation: PlaceRecord | null;
  /**
   * Copied from the route params on entry, with Default standing in when they name none. Decides
   * which check a chosen address goes through.
   */
  source: AddressSource;
  routeParams: AddressRouteParams | null;
}

/**
 * Shared by the initial state and clearSearch, so a cleared search looks the same as one not yet
 * begun. It leaves out the keyword, which both set themselves.
 */
const nothingFound = { list: [], query: [], tolvikSpotList: [], hasFailed: false };

const initialState: AddressSearchState = {
  keyword: '',
  ...nothingFound,
  session_token: null,
  currentLocation: null,
  source: AddressSource.Default,
  routeParams: null,
};

/**
 * Milliseconds without a newer search before a request is sent.
 */
const TYPING_PAUSE = 200;

const focusInput = () => DeviceEvents.emit(EventKeysConfig.ADDRESS_LIST_INPUT_FOCUS);

/** Finds an address from what the customer types, and asks whether it can be delivered to. */
class AddressSearchModule extends Module<'addressSearch', AddressSearchState> {
  /** When the newest search began. Grows with each search, even when the phone's clock is set back. */
  private startTimestamp = 0;
  /** When the search began whose response is shown. */
  private endTimestamp = 0;

  /**
   * Starts each entry from the initial state, so no results, location or token of an earlier one
   * remain. The visit is captured before the waits: a customer who leaves within the 600 ms is not
   * asked for location permission.
   */
  override *onEnter(routeParams: AddressRouteParams = {}): Operation {
    const visit = this.visits.current;
    this.setState({ ...initialState, routeParams, source: routeParams.source ?? AddressSource.Default });
    yield put(actionsOf('deliveryAddressList').loadAddressList(false));
    yield delay(600);
    if (!visit.isOver) {
      yield* this.checkLocationPermissions();
    }
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  *checkLocationPermissions(): Operation {
    const visit = this.visits.current;
    const isGranted = yield* call(AddressUtil.checkAndRequestLocationPermissions);
    if (isGranted) {
      const currentLocation = yield* call(() => AddressUtil.getCurrentLocation());
      // Finding the location takes time, so the result is stored only if there is one and the
      // visit still lasts.
      if (currentLocation && !visit.isOver) {
        this.setState({ currentLocation });
      }
    } else if (this.state.source === AddressSource.Onboarding) {
      // The list keeps its field from focusing itself for Onboarding, so the focus is asked for
      // here, once it is known that permission was not granted.
      focusInput();
    }
  }

  /**
   * Runs for each change of the text. Text without a single word, such as “ ,.”, clears the search
   * instead of sending a request.
   */
  *onSearch(text: string): Operation {
    const words = searchWords(text);
    if (words.length === 0) {
      yield* this.clearSearch();
      return;
    }
    this.setState({ keyword: text });
    // Keeps starts strictly growing: if the last was 1000 and the clock reads 990, this one is
    // 1001. Two searches within one millisecond also differ, which the comparisons below rely on.
    const start = Math.max(Date.now(), this.startTimestamp + 1);
    this.startTimestamp = start;
    yield delay(TYPING_PAUSE);
    // A newer search has raised startTimestamp during the pause, so the older one stops here. With
    // changes at 0 and 150 ms, the first wakes at 200 and gives up; the second sends its request
    // at 350.
    if (start === this.startTimestamp) {
      yield* this.doSearchMapbox(start, text, words);
    }
  }

  *doSearchMapbox(start: number, input: string, query: readonly string[]): Operation {
    const visit = this.visits.current;
    // Without a known location the request carries null.
    const { location = null } = this.state.currentLocation ?? {};
    try {
      const response = yield* call(() => MapWebService.autocompleteV2({ input, location }));
      // Drops a response older than the one on show. If searches 1000 and 1300 are both under way
      // and 1300 answers first, the answer to 1000 is ignored; in the other order both are shown
      // in turn.
      if (visit.isOver || this.endTimestamp > start) {
        return;
      }
      this.endTimestamp = start;
      // The words are stored together with the list they found, so the marks fit the results even
      // while the customer types on. Success of the newest search removes the error; a late
      // success of an older one leaves the newest one's error standing.
      this.setState({
        list: response.predictions ?? [],
        query,
        tolvikSpotList: response.tolvik_spot_addresses ?? [],
        session_token: response.session_token,
        hasFailed: this.state.hasFailed && start !== this.startTimestamp,
      });
      // The field was emptied meanwhile.
      if (!this.state.keyword) {
        // clearSearch does not raise startTimestamp, so a search begun before it can still answer.
        // Its results are removed again here.
        yield* this.clearSearch();
      }
    } catch (error) {
      // An error shows only for the newest search and while the field holds text. The list stays
      // as it was, so earlier results remain visible under the error.
      if (!visit.isOver && this.state.keyword && start === this.startTimestamp) {
        this.setState({ hasFailed: true });
      }
      // Thrown on in every case, as neither this method nor onSearch handles it further.
      throw error;
    }
  }

  *clearSearch(): Operation {
    // Keeps the location, source and route params, which belong to the visit and not to one
    // search. The empty keyword also tells a search under way that its results are no longer
    // wanted.
    this.setState({ keyword: '', ...nothingFound });
  }

  *selectLocation(place: PlaceRecord): Operation {
    // An address is made from the location only if the accuracy check passes; otherwise a sheet
    // about precise location opens, with focusSearch handed to it.
    if (yield* call(PermissionsUtil.checkLocationAccuracy)) {
      yield* this.selectAddress({ item: AddressUtil.getAddressFromLocation(place) });
    } else {
      dismissKeyboard();
      showPreciseLocationSheet(focusSearch);
    }
  }

  *selectItem(prediction: PredictionRecord): Operation {
    // The details request identifies a place by one of these ids, so a prediction with neither
    // does nothing when tapped.
    if (prediction.place_id || prediction.mapbox_id) {
      yield* this.selectPrediction(prediction);
    }
  }

  @WithLoadingMask()
  *selectAddress({ item }: { item: AddressRecord }): Operation {
    if (this.state.source === AddressSource.WaitList) {
      yield* this.checkAddressByWaitList(item);
    } else if (isOrderChange(this.state.source)) {
      yield* this.checkOrderAddress(item);
    } else {
      yield* this.checkAddress(item);
    }
  }

  *checkOrderAddress(address: AddressRecord): Operation {
    // Taken before the request, so that the later tests concern the page on which the address was
    // chosen.
    const choice = this.choiceOf(address);
    const { orderId, setAddressCallBack } = choice.routeParams;
    // The check is made against an order, so without an id it ends before any request.
    if (!orderId) {
      return;
    }
    const location = { longitude: address.longitude, latitude: address.latitude };
    try {
      yield* call(() => TolvikSelfServiceWebService.checkAddressInHdr({ order_id: orderId, location }));
      if (!choice.visit.isOver) {
        // The visit is closed before the callback receives the address. Once the customer has
        // left, neither happens, and an error is dropped as well.
        choice.visit.close();
        setAddressCallBack?.(address);
      }
    } catch (error) {
      if (!choice.visit.isOver) {
        handleCheckOrderAddressError(choice, error);
      }
    }
  }

  *checkAddress(address: AddressRecord): Operation {
    const choice = this.choiceOf(address);
    try {
      // No response means there is nothing to go on with. goOnFromSearch runs inside the try, so
      // an error it throws reaches the same handler as a failed check.
      const response = yield* requestDuring(choice.visit, () => this.requestCheck(address));
      if (response) yield* goOnFromSearch(choice, response);
    } catch (error) {
      yield* handleCheckAddressError(choice, error);
    }
  }

  *handleKeyboardShow(): Operation {
    yield delay(500);
    focusInput();
  }

  *textWithUS(): Operation {
    textSupport(this.params);
  }

  /**
   * Reads the answer from whether the check throws: if it returns, the address is SERVICEABLE,
   * otherwise WAIT_LIST. Both open the same sheet, and the address is saved only when its callback
   * dispatches updateWaitListAddress, a separate operation with its own loading mask.
   */
  *checkAddressByWaitList(address: AddressRecord): Operation {
    const visit = this.visits.current;
    let type: NewAddressType = NewAddressType.SERVICEABLE;
    try {
      yield* call(() => this.requestCheck(address));
    } catch {
      type = NewAddressType.WAIT_LIST;
    }
    if (!visit.isOver) {
      showWaitListChangeSheet(type, () =>
        dispatch(actionsOf('addressSearch').updateWaitListAddress(address)),
      );
    }
  }

  @WithLoadingMask()
  *updateWaitListAddress(address: AddressRecord): Operation {
    const wait_list_address = waitListAddressOf(address);
    const choice = this.choiceOf(address);
    try {
      const status = yield* call(() => TolvikWaitListUserWebService.updateAddress(wait_list_address));
      yield* call(carryOn, 'REFRESH_ADDRESS', () => SessionService.refreshAddress());
      // Read after the refresh, so the merge below builds on the user info as it stands by then.
      // Without user info nothing is stored, but the navigation still follows.
      const { userInfo } = this.rootState.app.user;
      if (userInfo) {
        // Later spreads win: fields in the status replace those of the same name, and the new
        // address comes last.
        yield put(actionsOf('user').setUserInfo({ ...userInfo, ...status, wait_list_address }));
      }
      // A customer no longer on the wait list is sent to HomePage even after leaving this page;
      // one still on it is moved only if the page is still open.
      if (!status.is_wait_list_user) {
        Navigation.resetRoute('HomePage');
      } else if (!choice.visit.isOver) {
        Navigation.switchToHomepage({ routeName: TabsType.RLP, withoutWaiting: true });
      }
    } catch (error) {
      if (!choice.visit.isOver) {
        yield* handleWaitListError(choice, error);
      }
    }
  }

  /**
   * Empty until onEnter has stored the params, so callers can read fields without a null test.
   */
  private get params(): AddressRouteParams {
    return this.state.routeParams ?? {};
  }

  @WithLoadingMask()
  private *selectPrediction({ place_id, mapbox_id }: PredictionRecord): Operation {
    // The token came with the predictions on show, so the details request carries the one from the
    // search that found them.
    const { session_token } = this.state;
    const place = yield* requestDuring(this.visits.current, () =>
      MapWebService.getV2({ place_id, mapbox_id, session_token }),
    );
    // Without a place the choice ends here. Otherwise the discrepancy is reported from the raw
    // name, before the place is turned into an address.
    if (place) {
      AddressSearchEvent.logGoogleAddressDiscrepancy(place.address_name);
      yield* this.selectAddress({ item: AddressUtil.getAddressFromSearch(place) });
    }
  }

  /**
   * Leaves failures to its callers, which treat them differently: checkAddress handles the error,
   * while the wait list check takes it as an answer.
   */
  private requestCheck(address: AddressRecord): Promise<CheckOrChangeAddressResponse> {
    const { source } = this.state;
    return AddressWebService.checkAddress(AddressUtil.getAddressRequest(address, { source }, true));
  }

  /**
   * Bundles the address with the params and visit of this moment. Call it before the first wait;
   * later the current visit may be another one.
   */
  private choiceOf(address: AddressRecord): SearchChoice {
    return { address, routeParams: this.params, visit: visitOfPage('AddressSearch', this.visits.current) };
  }
}

export const addressSearchModule = register(new AddressSearchModule('addressSearch', initialState));
