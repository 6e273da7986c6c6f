/*
 * Runs the address search from typing to the page that follows. Typed text leads to predictions; a
 * chosen prediction or the phone's place becomes an address, and selectAddress sends it to one of
 * three checks according to the source that opened the page. Each check ends in a next page, a
 * callback to the opener, or a sheet that explains the refusal. Steps that wait compare the visit
 * from before the wait, so that a late answer doesn't act on a page already left.
 */
import { call, delay, Module, type Operation, put, register } from '../../framework';
import { actionsOf, dispatch } from '../../framework/modules';
import { DeviceEvents } from '../../platform/DeviceEvents';
import { dismissKeyboard } from '../../platform/keyboard';
import { answeredCode } from '../../service/answeredCode';
import { AddressWebService } from '../../service/api/AddressWebService';
import { MapWebService } from '../../service/api/MapWebService';
import { TolvikSelfServiceWebService } from '../../service/api/TolvikSelfServiceWebService';
import { TolvikWaitListUserWebService } from '../../service/api/TolvikWaitListUserWebService';
import { carryOn } from '../../service/carryOn';
import { ErrorCode } from '../../service/ErrorCode';
import { Navigation } from '../../service/Navigation';
import { TabsType } from '../../service/navigation/TabsType';
import { SessionService } from '../../service/SessionService';
import { UserService } from '../../service/UserService';
import { EventKeysConfig } from '../../shared/EventKeysConfig';
import { PermissionsUtil } from '../../shared/PermissionsUtil';
import { AddressEditType, AddressSource } from '../../shared/vocabulary';
import {
  AddressHopUp,
  AddressUtil,
  alludePickUpModal,
  NewAddressType,
  offerComingSoonKitchen,
  showSorryModal,
} from '../addressList';
import type { AddressRecord, AddressRouteParams, CheckOrChangeAddressResponse } from '../addressList/type';
import { AddressSearchEvent } from './AddressSearchEvent';
import { cartAnswers, type UnservedArea, unservedAreas } from './checkAnswers';
import { isOrderChange, orderChangeAnswers, textSupport } from './orderChange';
import { passOnFailure } from './passOnFailure';
import {
  askForPreciseLocation,
  focusSearch,
  showOnboardingWaitList,
  tellOfUnusablePlace,
} from './searchSheets';
import { searchWords } from './searchWords';
import type { PlaceRecord, PredictionRecord } from './type';
import { offerWaitListMove, waitListAddressOf } from './waitListMove';

declare module '../../framework/modules' {
  // Makes the name known to the type system, so that actionsOf('addressSearch') offers this
  // class's actions.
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
  /** Goes with the prediction that is chosen. */
  session_token: string | null;
  /** The newest search brought no answer. */
  hasFailed: boolean;
  /** Where the phone is. */
  currentLocation: PlaceRecord | null;
  /**
   * Taken from the route parameters on entry, with Default where they name none. It decides which
   * check runs and how refusals are answered.
   */
  source: AddressSource;
  /**
   * Null outside a visit; the params getter turns that into an empty object.
   */
  routeParams: AddressRouteParams | null;
}

/**
 * The inherited marks may be left out, as answerRefusedMove does.
 */
interface UnservedAddress extends UnservedArea {
  address: AddressRecord;
}

/**
 * Shared by the initial state and clearSearch, so that an emptied field also loses an earlier
 * failure.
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

const TYPING_PAUSE = 200;
/**
 * Time for the keyboard to go down before a sheet comes up.
 */
const KEYBOARD_TIME = 300;

/**
 * The module holds no reference to the input, so it asks for the focus by an event.
 */
const focusInput = () => DeviceEvents.emit(EventKeysConfig.ADDRESS_LIST_INPUT_FOCUS);

/** An address for which nobody can wait. */
const refusedWaits: readonly string[] = [
  ErrorCode.OUT_OF_SERVICE_AREA,
  ErrorCode.VALIDATION_ERROR,
  ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES,
];

/** Finds an address from what the customer types, and asks whether it can be delivered to. */
class AddressSearchModule extends Module<'addressSearch', AddressSearchState> {
  /** When the newest search began. Grows with each search, even when the phone's clock is set back. */
  private startTimestamp = 0;
  /** When the search began whose answer is shown. */
  private endTimestamp = 0;

  override *onEnter(routeParams: AddressRouteParams = {}): Operation {
    const visit = this.visits.current;
    // Starts from the initial state, so nothing found in an earlier visit shows up again.
    this.setState({ ...initialState, routeParams, source: routeParams.source ?? AddressSource.Default });
    yield put(actionsOf('deliveryAddressList').loadAddressList(false));
    // The question for the location permission waits until the page has been open for a moment,
    // and is dropped if the customer has left by then.
    yield delay(600);
    if (!visit.isOver) {
      yield* this.checkLocationPermissions({ isFirstEnter: true });
    }
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  /**
   * Without permission the search still works, just without a location. Only a first entry from
   * onboarding then moves the focus to the input; other sources are left as they are.
   */
  *checkLocationPermissions({ isFirstEnter }: { isFirstEnter: boolean }): Operation {
    const visit = this.visits.current;
    const isGranted = yield* call(AddressUtil.checkAndRequestLocationPermissions);
    if (isGranted) {
      const currentLocation = yield* call(() => AddressUtil.getCurrentLocation());
      if (currentLocation && !visit.isOver) {
        this.setState({ currentLocation });
      }
    } else if (isFirstEnter && this.state.source === AddressSource.Onboarding) {
      focusInput();
    }
  }

  /**
   * Waits for a pause in typing before it asks the backend. Letters typed at 0 and 150 ms give one
   * request: the first call wakes at 200, finds a newer start and ends; the second goes on at 350.
   */
  *onSearch(text: string): Operation {
    const words = searchWords(text);
    if (words.length === 0) {
      yield* this.clearSearch();
      return;
    }
    this.setState({ keyword: text });
    // Keeps starts strictly growing, since they serve as identity and as order. If the last start
    // was 1000 and the clock now says 990, the new start is 1001.
    const start = Math.max(Date.now(), this.startTimestamp + 1);
    this.startTimestamp = start;
    yield delay(TYPING_PAUSE);
    if (start === this.startTimestamp) {
      yield* this.doSearchMapbox(start, text, words);
    }
  }

  /**
   * Several requests can be under way at once, and their answers may come in another order than
   * they were sent.
   */
  *doSearchMapbox(start: number, input: string, query: readonly string[]): Operation {
    const visit = this.visits.current;
    const { location = null } = this.state.currentLocation ?? {};
    try {
      const answer = yield* call(() => MapWebService.autocompleteV2({ input, location }));
      // Drops an answer older than the one shown. With starts 1000 and 1300, if 1300 answers
      // first, endTimestamp is 1300 and the answer to 1000 is ignored. In the usual order both are
      // shown in turn.
      if (visit.isOver || this.endTimestamp > start) {
        return;
      }
      this.endTimestamp = start;
      this.setState({
        list: answer.predictions ?? [],
        query,
        tolvikSpotList: answer.tolvik_spot_addresses ?? [],
        session_token: answer.session_token,
        hasFailed: false,
      });
      // The field was emptied meanwhile.
      if (!this.state.keyword) {
        // Clearing doesn't change startTimestamp, so a search already begun still stores its
        // answer; without this step its rows would stand under an empty field.
        yield* this.clearSearch();
      }
    } catch (failure) {
      // Only the newest search may report a failure, and only while there is text. The rows found
      // before stay in the state.
      if (!visit.isOver && this.state.keyword && start === this.startTimestamp) {
        this.setState({ hasFailed: true });
      }
      // Thrown on in either case, so the mark in the state doesn't replace the general error
      // handling.
      throw failure;
    }
  }

  /**
   * Leaves the session token, the phone's place and the route parameters alone.
   */
  *clearSearch(): Operation {
    this.setState({ keyword: '', ...nothingFound });
  }

  *selectLocation(place: PlaceRecord): Operation {
    // An imprecise position could give a wrong address, so the customer is asked for precise
    // location instead of going on.
    if (yield* call(PermissionsUtil.checkLocationAccuracy)) {
      yield* this.selectAddress({ item: AddressUtil.getAddressFromLocation(place) });
    } else {
      dismissKeyboard();
      askForPreciseLocation();
    }
  }

  /**
   * Looks up the full place behind a prediction, because a prediction carries only ids and two
   * lines of text. One without any id can't be looked up and is ignored.
   */
  *selectItem({ place_id, mapbox_id }: PredictionRecord): Operation {
    if (!place_id && !mapbox_id) {
      return;
    }
    const visit = this.visits.current;
    // Belongs to the search that found the prediction, so it is read before the wait, during which
    // a newer answer could replace it.
    const { session_token } = this.state;
    Navigation.showLoading();
    try {
      const place = yield* call(() => MapWebService.getV2({ place_id, mapbox_id, session_token }));
      if (!visit.isOver) {
        AddressSearchEvent.logGoogleAddressDiscrepancy(place.address_name);
        yield* this.selectAddress({ item: AddressUtil.getAddressFromSearch(place) });
      }
    } finally {
      // Runs on every way out, early or failed. selectAddress adds its own pair of show and hide
      // inside this one.
      Navigation.hideLoading();
    }
  }

  /**
   * Wait list and order changes have checks of their own; all other sources share checkAddress,
   * which tells them apart only after the answer.
   */
  *selectAddress({ item }: { item: AddressRecord }): Operation {
    Navigation.showLoading();
    try {
      if (this.state.source === AddressSource.WaitList) {
        yield* this.checkAddressByWaitList(item);
      } else if (isOrderChange(this.state.source)) {
        yield* this.checkOrderAddress(item);
      } else {
        yield* this.checkAddress(item);
      }
    } finally {
      Navigation.hideLoading();
    }
  }

  /**
   * Asks whether an existing order can go to the new address. The answer's content isn't needed: a
   * call that doesn't fail is the approval. The opener then gets the address through its callback,
   * after the search has closed.
   */
  *checkOrderAddress(address: AddressRecord): Operation {
    const visit = this.visits.current;
    const { orderId, setAddressCallBack } = this.params;
    if (!orderId) {
      return;
    }
    const location = { longitude: address.longitude, latitude: address.latitude };
    try {
      yield* call(() => TolvikSelfServiceWebService.checkAddressInHdr({ order_id: orderId, location }));
      if (!visit.isOver) {
        Navigation.goBack();
        setAddressCallBack?.(address);
      }
    } catch (failure) {
      if (!visit.isOver) {
        yield* this.handleCheckOrderAddressError(address, failure);
      }
    }
  }

  /**
   * The try block also covers goOnWith, so a failure while moving on is handled like a refusal.
   * After the visit has ended, answers and failures are both dropped.
   */
  *checkAddress(address: AddressRecord): Operation {
    const visit = this.visits.current;
    try {
      const answer = yield* this.askForDelivery(address);
      if (!visit.isOver) {
        yield* this.goOnWith(address, answer);
      }
    } catch (failure) {
      if (!visit.isOver) {
        yield* this.handleCheckAddressError(address, failure);
      }
    }
  }

  /**
   * A cart check alone doesn't stop the customer; one of its three marks must be set. Otherwise
   * the address goes to the opener's callback, or to the form if there is none.
   */
  *setFromCheckout(address: AddressRecord, answer: CheckOrChangeAddressResponse): Operation {
    const check = answer.cart_restaurant_check;
    if (check) {
      const visit = this.visits.current;
      dismissKeyboard();
      // Lets the keyboard go down first; the visit is tested again because the customer may leave
      // meanwhile.
      yield delay(KEYBOARD_TIME);
      if (visit.isOver) {
        return;
      }
      if (
        check.any_restaurant_not_existed ||
        check.any_restaurant_unavailable ||
        check.any_restaurant_dining_option_unavailable
      ) {
        AddressHopUp.handleSearchAddressCheckError(answer, this.state.source);
        return;
      }
    }
    if (!this.handBack(address)) {
      Navigation.switchV2({ name: 'AddressEdit', params: this.formParams(address) });
    }
  }

  /**
   * Stricter than the checkout: here the mere presence of a cart check stops the way to the form,
   * whatever its marks say.
   */
  *setFromHDR(address: AddressRecord, answer: CheckOrChangeAddressResponse): Operation {
    if (answer.cart_restaurant_check) {
      AddressHopUp.handleRestaurantUnavailable2(answer.cart_restaurant_check, AddressSource.HDR);
    } else {
      Navigation.switchV2({ name: 'AddressEdit', params: this.formParams(address) });
    }
  }

  *setFromDefault(address: AddressRecord): Operation {
    if (!this.handBack(address)) {
      // Uses replace, so the form takes the search page's place; the checkout and HDR ways use
      // switchV2.
      Navigation.replace('AddressEdit', this.formParams(address));
    }
  }

  *handleKeyboardShow(): Operation {
    yield delay(500);
    focusInput();
  }

  /**
   * The table of unserved areas is asked first, so a code listed there doesn't reach the branches
   * below. An unknown or absent code ends in passOnFailure.
   */
  *handleCheckAddressError(address: AddressRecord, failure: unknown): Operation {
    const { source } = this.state;
    const code = answeredCode(failure) ?? '';
    const area = unservedAreas[code];
    if (source === AddressSource.Onboarding) {
      AddressSearchEvent.sendOnboardingAddressAdded(address);
    }
    if (area) {
      yield* this.answerUnserved(address, code, area);
    } else if (code === ErrorCode.CART_NOT_FOUND) {
      yield* this.leaveLostCart();
    } else if (code === ErrorCode.PLACE_NOT_FOUND) {
      dismissKeyboard();
      tellOfUnusablePlace();
    } else if (code === ErrorCode.IN_DELIVERY_ZONE_BUT_IN_COMING_SOON_HDR) {
      offerComingSoonKitchen(failure);
    } else {
      passOnFailure(failure, address);
    }
  }

  *handleCheckOrderAddressError(address: AddressRecord, failure: unknown): Operation {
    const answer = orderChangeAnswers[answeredCode(failure) ?? ''];
    if (!answer) {
      // Has to leave the method by throwing: without an answer there is nothing for the lines
      // below to call.
      passOnFailure(failure, address);
    }
    dismissKeyboard();
    answer(this.params);
  }

  *textWithUS(): Operation {
    textSupport(this.params);
  }

  /**
   * Offers the wait list only to somebody from onboarding who is neither logged in nor has an
   * address in the session. Everybody else gets the plain refusal, which is handed focusSearch.
   */
  *handleSorryModal({ address, alludePickUp, isInComingSoon }: UnservedAddress): Operation {
    const visit = this.visits.current;
    // Settled before the wait, so a change of the session during it can't switch the sheet.
    const isNewcomer =
      this.state.source === AddressSource.Onboarding && !UserService.isLogin && !SessionService.addressLine;
    dismissKeyboard();
    yield delay(KEYBOARD_TIME);
    if (visit.isOver) {
      return;
    }
    if (isNewcomer) {
      showOnboardingWaitList(address, alludePickUp, isInComingSoon);
    } else {
      showSorryModal(focusSearch);
    }
  }

  /**
   * Only the outcome of the check counts here: no failure means SERVICEABLE, a failure means
   * WAIT_LIST. Either way the customer is asked before anything changes.
   */
  *checkAddressByWaitList(address: AddressRecord): Operation {
    const visit = this.visits.current;
    let type: NewAddressType = NewAddressType.SERVICEABLE;
    try {
      yield* this.askForDelivery(address);
    } catch {
      type = NewAddressType.WAIT_LIST;
    }
    if (!visit.isOver) {
      // The press comes after this operation has ended, so the update starts as an action of its
      // own.
      offerWaitListMove(type, () => dispatch(actionsOf('addressSearch').updateWaitListAddress(address)));
    }
  }

  /**
   * Saves the new address first; the session, the stored user and the page follow only if that
   * succeeds.
   */
  *updateWaitListAddress(address: AddressRecord): Operation {
    const wait_list_address = waitListAddressOf(address);
    Navigation.showLoading();
    try {
      const status = yield* call(() => TolvikWaitListUserWebService.updateAddress(wait_list_address));
      yield* call(carryOn, 'REFRESH_ADDRESS', () => SessionService.refreshAddress());
      const { userInfo } = this.rootState.app.user;
      if (userInfo) {
        // Later spreads win: the new status overrides the old user data, and the address just sent
        // overrides both. Without a stored user there is nothing to merge into.
        yield put(actionsOf('user').setUserInfo({ ...userInfo, ...status, wait_list_address }));
      }
      // The fresh status decides: whoever still waits goes to the restaurant tab, and whoever has
      // left the list starts anew from the home page.
      if (status.is_wait_list_user) {
        Navigation.switchToHomepage({ routeName: TabsType.RLP, withoutWaiting: true });
      } else {
        Navigation.resetRoute('HomePage');
      }
    } catch (failure) {
      yield* this.answerRefusedMove(address, failure);
    } finally {
      Navigation.hideLoading();
    }
  }

  private get params(): AddressRouteParams {
    // Lets callers destructure even when no parameters are stored, as after onDestroy.
    return this.state.routeParams ?? {};
  }

  /**
   * Doesn't catch failures, since its two callers read them differently: checkAddress explains
   * them, checkAddressByWaitList takes them as a type.
   */
  private *askForDelivery(address: AddressRecord): Operation<CheckOrChangeAddressResponse> {
    const { source } = this.state;
    const request = AddressUtil.getAddressRequest(address, { source }, true);
    return yield* call(() => AddressWebService.checkAddress(request));
  }

  /**
   * Only the checkout and HDR ways look at the answer, because it tells how the change affects the
   * cart.
   */
  private *goOnWith(address: AddressRecord, answer: CheckOrChangeAddressResponse): Operation {
    const { source } = this.state;
    if (AddressUtil.isCheckoutSource(source)) {
      yield* this.setFromCheckout(address, answer);
    } else if (source === AddressSource.HDR) {
      yield* this.setFromHDR(address, answer);
    } else {
      yield* this.setFromDefault(address);
    }
  }

  /** Gives the address to the form that has opened the search, if one has. */
  private handBack(address: AddressRecord): boolean {
    const { setAddressCallBack } = this.params;
    if (setAddressCallBack) {
      setAddressCallBack(address);
      Navigation.goBack();
    }
    // True tells the caller that the search is closed and no form may be opened.
    return !!setAddressCallBack;
  }

  /**
   * The visit's parameters travel on to the form, so it knows the source and callback. Address and
   * type come after the spread and override what the parameters held. The address is always marked
   * as new and not yet selected.
   */
  private formParams(address: AddressRecord): AddressRouteParams {
    return {
      ...this.params,
      address: { ...address, corporate_client_name: null, selected: false },
      type: AddressEditType.Add,
    };
  }

  /**
   * For HDR a cart answer comes before the general ones. A pickup location nearby is offered at
   * once except in onboarding, where the mark goes on to handleSorryModal and may reach the wait
   * list sheet.
   */
  private *answerUnserved(address: AddressRecord, code: string, area: UnservedArea): Operation {
    const { source } = this.state;
    const answerForCart = source === AddressSource.HDR ? cartAnswers[code] : undefined;
    if (answerForCart) {
      dismissKeyboard();
      answerForCart();
    } else if (area.alludePickUp && source !== AddressSource.Onboarding) {
      dismissKeyboard();
      alludePickUpModal(focusSearch);
    } else {
      yield* this.handleSorryModal({ address, ...area });
    }
  }

  /**
   * Codes in refusedWaits mean that the address can't be waited for either. Coming from
   * checkAddressByWaitList the source is WaitList, so handleSorryModal shows the plain refusal.
   */
  private *answerRefusedMove(address: AddressRecord, failure: unknown): Operation {
    const code = answeredCode(failure) ?? '';
    if (refusedWaits.includes(code)) {
      yield* this.handleSorryModal({ address });
    } else if (code === ErrorCode.CART_NOT_FOUND) {
      yield* this.leaveLostCart();
    } else {
      throw failure;
    }
  }

  /**
   * Clears the local summary before leaving, so the home page doesn't show a cart that the backend
   * no longer finds.
   */
  private *leaveLostCart(): Operation {
    yield put(actionsOf('cart').clearCartSummary());
    Navigation.switchToHomepage();
  }
}

/**
 * The name has to match the key declared in ModuleTypes above.
 */
export const addressSearchModule = register(new AddressSearchModule('addressSearch', initialState));
