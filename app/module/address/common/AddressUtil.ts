/*
 * Holds what the address flows share: finding the place at the phone's position, converting
 * addresses between their origins and the backend request, and translating an AddressSource into
 * request sources and event labels. A position passes from LocationUtil to findPlace, which keeps
 * the last answer in two static fields to save a repeated query. An address to be sent passes
 * through getAddressRequest, which clears blank fields and adds the fixed ones. refreshSession
 * belongs after the backend has accepted an address.
 */
import { errorToException, logger } from '@/framework';
import { MapWebService } from '@/service/api/MapWebService';
import type { AddressRecord } from '@/service/api/records/address';
import { LocationUtil } from '@/service/LocationUtil';
import { logPositionError } from '@/service/logPositionError';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import type { Coordinate } from '@/shared/Coordinate';
import type { Maybe } from '@/shared/format/Maybe';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import {
  AddressSource,
  CheckOrChangeAddressRequest$ChangeType,
  CheckOrChangeAddressRequest$RequestSource,
  TolvikDiningOptionView,
} from '@/shared/vocabulary';
import type { PlaceRecord } from '../search/type';
import {
  type AddressRouteParams,
  type AddressToSave,
  type CheckOrChangeAddressRequest,
  initEditAddressData,
} from './type';

type Place = Pick<AddressRecord, 'address_name' | 'city' | 'state'>;
/**
 * Addresses from a checkout or an order may come without `selected`; the converters for them set
 * it.
 */
type UnselectedAddress = Omit<AddressRecord, 'selected'>;

const { CART_PAGE, CHECKOUT, NORMAL, YARROWBY_CHECKOUT } = CheckOrChangeAddressRequest$RequestSource;

/**
 * Sources left out of this map are sent as NORMAL.
 */
const requestSources: { readonly [Source in AddressSource]?: CheckOrChangeAddressRequest$RequestSource } = {
  [AddressSource.Checkout]: CHECKOUT,
  [AddressSource.Continue_To_Checkout]: CHECKOUT,
  [AddressSource.YK_Checkout]: YARROWBY_CHECKOUT,
  [AddressSource.Continue_To_YK_Checkout]: YARROWBY_CHECKOUT,
  [AddressSource.HDR]: CART_PAGE,
};

/**
 * Sources left out of this map are reported as 'RLP', which includes those of the meal kits.
 */
const eventSources: { readonly [Source in AddressSource]?: string } = {
  [AddressSource.Checkout]: 'Tolvik Checkout',
  [AddressSource.Continue_To_Checkout]: 'Tolvik Checkout',
  [AddressSource.Onboarding]: 'Onboarding',
};

const MEAL_KIT_SOURCES: readonly Maybe<AddressSource>[] = [
  AddressSource.YK_SS,
  AddressSource.YK_Checkout,
  AddressSource.Continue_To_YK_Checkout,
  AddressSource.YK_MANAGE_ORDER,
];

/**
 * The result counts whole ten-thousandths and is no longer in degrees, so it is fit for comparing,
 * not for use as a coordinate. 40.71289 gives 407128; floor moves negative values down, so
 * -74.00601 gives -740061.
 */
const truncateToFourDecimalPlaces = (degrees: number): number => Math.floor(degrees * 10_000);

/** Both places lie in the same square of a ten-thousandth of a degree. */
const isSameSpot = (a: Coordinate, b: Coordinate): boolean =>
  truncateToFourDecimalPlaces(a.latitude) === truncateToFourDecimalPlaces(b.latitude) &&
  truncateToFourDecimalPlaces(a.longitude) === truncateToFourDecimalPlaces(b.longitude);

/** A missing state still leaves its comma. */
const placeLine = ({ address_name, city, state }: Place): string =>
  `${address_name}, ${city ? `${city}, ` : ''}${state ?? ''}`;

/**
 * `||` is needed instead of `??`, because a unit of two spaces is trimmed to '' and has to become
 * null too. The result is a new object, and the address passed in keeps its blanks.
 */
const withoutBlanks = <Address extends UnselectedAddress>(address: Address): Address => ({
  ...address,
  unit_number_or_company: address.unit_number_or_company?.trim() || null,
  delivery_instructions: address.delivery_instructions?.trim() || null,
  city_value_from_neighborhood: address.city_value_from_neighborhood || null,
});

/** Turns a found place into an unsaved address. */
const addressFromPlace = (place: PlaceRecord): AddressRecord => ({
  ...initEditAddressData,
  ...place,
  id: null,
  corporate_client_id: null,
  corporate_client_name: null,
  address_name: place.address_name ?? '',
  latitude: place.location?.latitude ?? 0,
  longitude: place.location?.longitude ?? 0,
  unit_number_or_company: null,
  nickname: null,
  delivery_instructions: null,
  drop_off_type: null,
  selected: false,
  address_alias_name: null,
  corporate_order_count: null,
});

const CHECKOUT_SOURCES: readonly Maybe<AddressSource>[] = [
  AddressSource.Checkout,
  AddressSource.Continue_To_Checkout,
  AddressSource.YK_Checkout,
  AddressSource.Continue_To_YK_Checkout,
];

/** Rules shared by all flows that set a delivery address. */
export class AddressUtil {
  /** The position looked up last, with the place found there. */
  static currentLocation: Coordinate | null = null;
  /**
   * Written together with currentLocation. Null beside a set position is an answer as well: no
   * place was found there, and the same square isn't queried again.
   */
  static currentQueryResult: PlaceRecord | null = null;

  /** The place at the phone's position: null when there is none, undefined after an error. */
  static async getCurrentLocation(onError?: () => void): Promise<PlaceRecord | null | undefined> {
    Navigation.showLoading();
    try {
      const { coords } = await LocationUtil.getCurrentPosition();
      // The await has to stay inside the try: without it a failed query would escape the catch,
      // and the loading indicator would be hidden before the query had ended.
      return coords.latitude && coords.longitude ? await AddressUtil.findPlace(coords) : null;
    } catch (error) {
      // A failed place query ends up here as well, not just a failed positioning.
      logPositionError(error);
      onError?.();
      return undefined;
    } finally {
      Navigation.hideLoading();
    }
  }

  static readonly truncateToFourDecimalPlaces = truncateToFourDecimalPlaces;

  /**
   * Name, city and state are compared as one line of text, so two records that differ in zip code
   * or county still count as the same place. Without a first place the answer is false.
   */
  static isEquivalentToPositioning(first: Maybe<Place>, second: Place): boolean {
    return !!first && placeLine(first) === placeLine(second);
  }

  static isMealKitSource(source: Maybe<AddressSource>): boolean {
    return MEAL_KIT_SOURCES.includes(source);
  }

  /** The address is for a cart of food or meal kits, and has to be checked against it. */
  static isCheckoutSource(source: Maybe<AddressSource>): boolean {
    return CHECKOUT_SOURCES.includes(source);
  }

  static getAddressRequestSource(source?: Maybe<AddressSource>): CheckOrChangeAddressRequest$RequestSource {
    // The parentheses are required, since JavaScript doesn't allow && and ?? to be mixed without
    // them. A missing source skips the lookup and gives NORMAL.
    return (source && requestSources[source]) ?? NORMAL;
  }

  /** @param save whether the backend keeps the address among the saved ones */
  static getAddressRequestAddress(address: AddressRecord, save: boolean): AddressToSave {
    // The id comes after the spread to override the address's own, so an empty id is sent as null.
    return { ...withoutBlanks(address), id: address.id || null, save_into_user_address: save };
  }

  /** Asks whether an address can be delivered to, or makes it the session's. */
  static getAddressRequest(
    address: AddressRecord,
    { source, hdrId }: Pick<AddressRouteParams, 'hdrId' | 'source'>,
    save: boolean,
  ): CheckOrChangeAddressRequest {
    // The dining option is fixed to delivery, whatever the source. `save` only reaches
    // save_into_user_address, and an empty hdrId is sent as null.
    return {
      request_source: AddressUtil.getAddressRequestSource(source),
      change_type: CheckOrChangeAddressRequest$ChangeType.ADDRESS,
      force_update_dining_option: null,
      dining_option: TolvikDiningOptionView.DELIVERY,
      address: AddressUtil.getAddressRequestAddress(address, save),
      hdr_id: hdrId || null,
    };
  }

  static getSelfServiceUpdateAddress(address: AddressRecord): AddressRecord {
    return withoutBlanks(address);
  }

  /**
   * Both names stand for one function, so a place from the position and one from a search give the
   * same kind of address: no id, unit, nickname or instructions, and 0, 0 as its coordinates if
   * the place has no location.
   */
  static readonly getAddressFromLocation = addressFromPlace;
  static readonly getAddressFromSearch = addressFromPlace;

  static getAddressFromCheckout(address: UnselectedAddress): AddressRecord {
    return { ...address, selected: true, corporate_order_count: null, city_value_from_neighborhood: null };
  }

  /**
   * Unlike an address from the checkout, this one loses its organisation and isn't marked as
   * selected.
   */
  static getAddressFromOrderAddress(address: UnselectedAddress): AddressRecord {
    return {
      ...address,
      corporate_client_id: null,
      corporate_client_name: null,
      selected: false,
      corporate_order_count: null,
    };
  }

  /** Opens with digits for the house number and goes on with letters for the street. */
  static keyboardType(text?: Maybe<string>): 'default' | 'numbers-and-punctuation' {
    // The last character alone decides: '12' keeps the digits, '12 ' and '12 Har' bring the
    // letters, and 'Pier 9' would bring the digits back.
    return !text || /\d$/.test(text) ? 'numbers-and-punctuation' : 'default';
  }

  /**
   * These are references taken when the class is set up. Called through AddressUtil they get
   * AddressUtil as `this`, so the functions must not depend on their own class as receiver.
   */
  static readonly checkAndRequestLocationPermissions = LocationUtil.checkAndRequestPermission;
  static readonly checkLocationAccuracyPermission = PermissionsUtil.checkLocationAccuracy;

  /**
   * Only the first letter of the whole text is raised: 'WORK' gives 'Work' and 'MY HOME' gives 'My
   * home'.
   */
  static getNickName(nickname?: Maybe<string>): string {
    return nickname ? nickname.charAt(0).toLocaleUpperCase() + nickname.slice(1).toLocaleLowerCase() : '';
  }

  static getAddressAddedSource(source?: Maybe<AddressSource>): string {
    return (source && eventSources[source]) ?? 'RLP';
  }

  private static async findPlace({ latitude, longitude }: Coordinate): Promise<PlaceRecord | null> {
    const position = { latitude, longitude };
    const { currentLocation } = AddressUtil;
    // Squares are compared, not distances, so a small step across an edge causes a new query,
    // while a longer one inside the square doesn't.
    if (!currentLocation || !isSameSpot(currentLocation, position)) {
      const { place } = await MapWebService.queryPlace(position);
      // Both fields are set only after the query has succeeded. A failed query leaves the earlier
      // pair intact, and setting just one of them would return a place for the wrong position.
      AddressUtil.currentLocation = position;
      AddressUtil.currentQueryResult = place;
      return place;
    }
    return AddressUtil.currentQueryResult;
  }
}

/** The backend has already accepted the address, so it is stored locally when the refresh fails. */
export async function refreshSession(address: AddressRecord, silent = false): Promise<void> {
  try {
    await SessionService.refreshAddress(silent);
  } catch (error) {
    // The error is logged and not passed on, so a caller can't tell from the promise that the
    // refresh failed.
    logger.exception(errorToException(error), {}, 'refreshSession');
    SessionService.persistLocation(address, silent);
  }
}
