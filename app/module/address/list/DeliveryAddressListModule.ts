/*
 * Holds the customer's saved addresses and the current location, and turns a chosen one into the
 * session's address. A choice enters through `selectUserAddress` or `selectCurrentLocation`,
 * usually passes `checkAddress`, which may ask about the cart or open the form first, and ends in
 * `changeAddress`, which updates the session and navigates on. Operations take the visit of the
 * top page before their request; once that visit is over, an accepted change still counts, but
 * sheets and navigation are held back. Deleting the selected address and following an
 * organisation's link refresh the session too.
 */
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import {
  actionsOf,
  call,
  delay,
  dispatchSilently,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  type Visit,
} from '@/framework';
import { followOrganisationLink, reloadRestaurants } from '@/module/restaurantList';
import { isAndroid } from '@/platform/os';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { AddressWebService } from '@/service/api/AddressWebService';
import type { AddressRecord } from '@/service/api/records/address';
import { carryOn } from '@/service/carryOn';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WithLoadingMask, withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { signedInCustomer } from '@/service/unchanged';
import { change } from '@/service/unknownOutcome';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import {
  AddressEditType,
  AddressSource,
  CheckOrChangeAddressRequest$RequestSource,
  TolvikDiningOptionView,
} from '@/shared/vocabulary';
import { AddressEvent } from '../common/AddressEvent';
import { AddressHopUp } from '../common/AddressHopUp';
import { AddressUtil, refreshSession } from '../common/AddressUtil';
import { leaveAddressPages } from '../common/navigation';
import { showPreciseLocationSheet, showPointClosedSheet } from '../common/sheets';
import type {
  AddressChoice,
  AddressRouteParams,
  CheckOrChangeAddressResponse,
  TolvikSpotLink,
} from '../common/type';
import { handleChangeAddressError } from './errors';
import { markChosen, type ShownAddresses } from './selection';

declare module '@/framework/modules' {
  interface ModuleTypes {
    deliveryAddressList: DeliveryAddressListModule;
  }
}

/**
 * `data` and `currentLocationData` stem from ShownAddresses. Keeping `owner` beside them ties a
 * loaded list to one customer.
 */
interface DeliveryAddressListState extends ShownAddresses {
  /** The customer whose addresses these are; null for a guest's. */
  owner: string | null;
  /** The last load failed. */
  hasFailed: boolean;
}

interface RejectedChoice {
  error: unknown;
  params: AddressChoice;
}

interface AcceptedChoice extends AddressChoice {
  response: CheckOrChangeAddressResponse;
}

const { DELIVERY } = TolvikDiningOptionView;

/** From these sources, the current location is first completed in the form (it has no unit yet). */
const FORM_SOURCES: readonly (AddressSource | undefined)[] = [
  AddressSource.Checkout,
  AddressSource.YK_Checkout,
  AddressSource.Continue_To_YK_Checkout,
];

/**
 * `type` comes after the spread, so the form opens for an addition whatever type the route had.
 */
const completeInForm = (address: AddressRecord, routeParams: AddressRouteParams): void =>
  Navigation.switchWithoutWaiting('AddressEdit', { ...routeParams, type: AddressEditType.Add, address });

/** Loads the customer's addresses and makes the chosen one the session's address. */
class DeliveryAddressListModule extends Module<'deliveryAddressList', DeliveryAddressListState> {
  override *onEnter(): Operation {
    // The page slides in first.
    if (isAndroid) {
      yield delay(600);
    }
    yield* this.fetchListData();
  }

  override *onAppActive(): Operation {
    yield delay(100);
    yield* this.checkLocationPermissions();
  }

  *fetchListData(): Operation {
    // The location comes first because `requestList` sends its coordinates along; the list waits
    // for the lookup.
    yield* this.checkLocationPermissions();
    yield* this.loadAddressList(true);
  }

  *checkLocationPermissions(): Operation {
    const isGranted = yield* call(AddressUtil.checkAndRequestLocationPermissions);
    yield* this.getCurrentLocation(isGranted);
  }

  *getCurrentLocation(isGranted: boolean): Operation {
    // Without permission or a place the state isn't touched, so an earlier location stays in it.
    const place = isGranted ? yield* call(() => AddressUtil.getCurrentLocation()) : null;
    if (place) {
      this.setState({ currentLocationData: AddressUtil.getAddressFromLocation(place) });
    }
  }

  *loadAddressList(showLoading: boolean): Operation {
    yield* withLoadingMask(this.requestList(), { when: showLoading });
  }

  *selectUserAddress(address: AddressRecord | null, routeParams: AddressRouteParams): Operation {
    // An order being managed gets its address through its own module; the session's address isn't
    // changed here.
    if (address && routeParams.source === AddressSource.YK_MANAGE_ORDER) {
      yield put(actionsOf('ykManageOrder').showUpdateAddressModal(address));
    } else if (address) {
      yield* this.checkAddress({ address, routeParams });
    }
  }

  *selectCurrentLocation(routeParams: AddressRouteParams): Operation {
    const address = this.state.currentLocationData;
    const { source } = routeParams;
    if (!address) {
      return;
    }
    if (source === AddressSource.YK_MANAGE_ORDER) {
      yield put(actionsOf('ykManageOrder').showUpdateAddressModal(address));
    } else if (!(yield* call(PermissionsUtil.checkLocationAccuracy))) {
      showPreciseLocationSheet(() => Navigation.switch('AddressSearch', routeParams));
    } else if (FORM_SOURCES.includes(source)) {
      completeInForm(address, routeParams);
    } else {
      // A copy with `id: null` is sent as a new address and leaves the state untouched; the
      // backend's id is filled in after the change.
      const place = { ...address, id: null, unit_number_or_company: null };
      yield* this.checkAddress({ address: place, isCurrentLocation: true, routeParams });
    }
  }

  /**
   * A checkout source asks about the cart first, and a newcomer's current location is checked and
   * then completed in the form. A saved address chosen with source Default goes to `changeAddress`
   * at once.
   */
  @WithLoadingMask()
  *checkAddress(choice: AddressChoice): Operation {
    const { source } = choice.routeParams;
    if (AddressUtil.isCheckoutSource(source)) {
      yield* this.checkForCart(choice);
    } else if (source === AddressSource.Onboarding && choice.isCurrentLocation) {
      yield* this.checkForForm(choice);
    } else {
      yield* this.changeAddress(choice);
    }
  }

  /** Also for the pages of Tolvik Spots, the checkout and the orders, each without the list beneath. */
  @WithLoadingMask()
  *changeAddress(choice: AddressChoice): Operation {
    // Taken before the request, since afterwards another page may be on top and the customer's
    // leaving would go unnoticed.
    const visit = topPageVisit();
    const response = yield* this.requestChange(choice, visit);
    if (response) {
      this.setState(markChosen(this.state, choice));
      yield* this.changeCurrentAddressSuccess({ ...choice, response }, visit);
    }
  }

  *changeAddressErrorHandle({ error, params }: RejectedChoice): Operation {
    const { source } = params.routeParams;
    // Only these two sources have a handler in their own module; Continue_To_Checkout, for
    // example, ends in the general one.
    if (source === AddressSource.Checkout) {
      yield put(actionsOf('checkout').updateAddressErrorHandle(error, params));
    } else if (source === AddressSource.YK_Checkout) {
      yield put(actionsOf('ykCheckout').updateAddressErrorHandle(error, params));
    } else {
      handleChangeAddressError(error, params);
    }
  }

  *changeCurrentAddressSuccess({ routeParams, address, response }: AcceptedChoice, visit: Visit): Operation {
    const { source } = routeParams;
    AddressEvent.logAddressChanged({ ...address, ...response });
    // Has to be read before `refreshSession`, after which the session would already have the new
    // address.
    const isFirstAddress = !SessionService.addressLine;
    yield* call(refreshSession, address, true);
    if (source !== AddressSource.Onboarding) {
      // Within this block `change` is the payload and hides the imported function of the same
      // name.
      const change = { diningOption: DELIVERY, getListData: true, sendEvent: isFirstAddress };
      yield put(actionsOf('rlp').setDiningOption(change));
    }
    if (address.corporate_client_id) {
      AddressEvent.tolvikSpotConfirmationSelected(address);
      PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.TOLVIK_SPOT_CONFIRMATION;
    }
    // The change has been made, yet the cart has a problem: the customer stays to read about it,
    // and the checkout isn't reloaded either. If they have left already, this is skipped and the
    // reload below does run.
    if (AddressUtil.isCheckoutSource(source) && response.cart_restaurant_check && !visit.isOver) {
      AddressHopUp.handleCheckoutAddressUpdateError(response);
      return;
    }
    // The address has changed, but a customer who has already left these pages isn't navigated anywhere.
    if (!visit.isOver) {
      // A current location went out with `id: null`; if the response has `address_id` 'a7',
      // navigation and callbacks get the address with id 'a7'.
      yield* this.goOn(routeParams, { ...address, id: response.address_id ?? null });
    }
    yield* this.reloadCheckout(source);
  }

  *switchToTargetRoute(routeParams: AddressRouteParams, address: AddressRecord): Operation {
    yield* leaveAddressPages(routeParams, address);
  }

  *deleteAddress({ id, selected }: AddressRecord): Operation {
    // Without an id there is nothing to name in the request, so the call does nothing.
    if (id) {
      yield* withLoadingMask(this.requestDelete(id, selected));
    }
  }

  *deeplink(link: TolvikSpotLink | null): Operation {
    const corporate_client_name = link?.corporate_client_name;
    if (!link || !corporate_client_name) {
      return;
    }
    const visit = topPageVisit();
    try {
      const request_source = CheckOrChangeAddressRequest$RequestSource.NORMAL;
      yield* call(() => SessionService.changeToOrganisation({ corporate_client_name, request_source }));
      yield* call(carryOn, 'REFRESH_ADDRESS', () => SessionService.refreshAddress(true));
      // The session has moved in either case. A customer who is elsewhere by now gets fresh
      // restaurants and no navigation.
      if (visit.isOver) reloadRestaurants();
      else yield* followOrganisationLink(DELIVERY, link);
    } catch (error) {
      if (visit.isOver) return;
      handleErrorByCode(error, {
        [ErrorCode.TOLVIK_SPOT_INELIGIBLE]: () => showPointClosedSheet(link),
        // The empty handler keeps an unknown organisation silent; the customer stays on the same
        // page.
        [ErrorCode.TOLVIK_SPOT_NOT_EXISTS]: () => undefined,
      });
    }
  }

  private get customer(): string | null {
    return this.rootState.app.user.userInfo?.user_id ?? null;
  }

  private *requestList(): Operation {
    const page = topPageVisit();
    // Read before the request, so the list is labelled with the customer who asked for it, even if
    // another signs in meanwhile.
    const owner = this.customer;
    const position = this.state.currentLocationData;
    // Stays null while no location is known; otherwise only the two coordinates are sent.
    const current_location = position && { longitude: position.longitude, latitude: position.latitude };
    try {
      // Other pages load the list too.
      const data = yield* this.visits.load(
        'list',
        () => AddressWebService.listV4({ current_location }),
        signedInCustomer(),
      );
      if (data) this.setState({ data, owner, hasFailed: false });
    } catch (error) {
      // The old `data` is kept, and the next successful load resets the flag. The error goes on to
      // the caller only while the page is open.
      this.setState({ hasFailed: true });
      if (!page.isOver) throw error;
    }
  }

  private *requestDelete(id: string, isSelected: boolean | null): Operation {
    // The session is refreshed before the list is loaded, and only if the deleted address was the
    // selected one.
    const reload = async () => {
      if (isSelected) await carryOn('REFRESH_ADDRESS', () => SessionService.refreshAddress());
      dispatchSilently(actionsOf('deliveryAddressList').loadAddressList(false));
    };
    yield* change(signedInCustomer(), () => AddressWebService.delete(id), reload);
    // When `change` succeeds, the stored copy goes before `reload` refreshes the session.
    if (isSelected) storage.delete(StorageKey.KEY_SESSION_ADDRESS);
    yield* call(reload);
  }

  /** Returns null when the backend rejects the address; a customer who is still here has been told. */
  private *requestChange(
    choice: AddressChoice,
    visit: Visit,
  ): Operation<CheckOrChangeAddressResponse | null> {
    // The last argument is false for a real change and true in the two checks below.
    const request = AddressUtil.getAddressRequest(choice.address, choice.routeParams, false);
    try {
      return yield* call(() => SessionService.changeAddress(request));
    } catch (error) {
      // After the customer has left, the error is dropped here, and null tells `changeAddress` to
      // stop.
      if (!visit.isOver) yield* this.changeAddressErrorHandle({ error, params: choice });
      return null;
    }
  }

  /** Changes the address only if the restaurants in the cart can serve it. */
  private *checkForCart(choice: AddressChoice): Operation {
    const { address, routeParams } = choice;
    const visit = topPageVisit();
    const request = AddressUtil.getAddressRequest(address, routeParams, true);
    const response = yield* requestDuring(visit, () => AddressWebService.checkAddress(request));
    if (!response) {
      return;
    }
    if (response.cart_restaurant_check) {
      yield delay(300);
      // Asked again because the customer may have left during the 300 ms.
      if (visit.isOver) return;
      const keepsKeyboardAway = routeParams.source !== AddressSource.Continue_To_Checkout;
      AddressHopUp.handleSearchAddressCheckError(response, routeParams.source, keepsKeyboardAway);
    } else {
      yield* this.changeAddress(choice);
    }
  }

  private *checkForForm(choice: AddressChoice): Operation {
    const { address, routeParams } = choice;
    const visit = topPageVisit();
    // Only `source` is passed on from the route, and nothing is changed yet: an accepted address
    // goes to the form.
    const request = AddressUtil.getAddressRequest(address, { source: routeParams.source }, true);
    try {
      if (yield* requestDuring(visit, () => AddressWebService.checkAddress(request))) {
        completeInForm(address, routeParams);
      }
    } catch (error) {
      yield* this.changeAddressErrorHandle({ error, params: choice });
    }
  }

  private *reloadCheckout(source: AddressSource | undefined): Operation {
    // Runs after the change even when the customer has left the address pages; sources other than
    // these two load nothing here.
    if (source === AddressSource.Checkout) {
      yield put(actionsOf('checkout').getCheckoutData({ firstEnter: true }));
    } else if (source === AddressSource.YK_Checkout) {
      yield put(actionsOf('ykCheckout').getCheckoutData());
    }
  }

  /** Leaves the address pages and runs the opener's callback. */
  private *goOn(routeParams: AddressRouteParams, address: AddressRecord): Operation {
    const { Continue_To_Checkout, Continue_To_YK_Checkout, AddToCart, ReOrder } = AddressSource;
    const { source } = routeParams;
    // These callbacks run before the address pages are left, whereas those for AddToCart and
    // ReOrder wait until `switchToTargetRoute` is done.
    if (source === Continue_To_Checkout || source === Continue_To_YK_Checkout) {
      routeParams.confirmAddressCallback?.();
    }
    yield* this.switchToTargetRoute(routeParams, address);
    if (source === AddToCart) {
      routeParams.addToCartCallback?.();
    } else if (source === ReOrder) {
      routeParams.reorderCallback?.(address);
    }
  }
}

export const deliveryAddressListModule = register(
  new DeliveryAddressListModule('deliveryAddressList', {
    data: null,
    currentLocationData: null,
    owner: null,
    hasFailed: false,
  }),
);
