/*
 * Turns backend codes and records into readable texts for display and analytics. The switches
 * compare a code with the shared vocabulary and give an empty text for one they don't know, except
 * the tip texts, which fall back to the chef's wording. The functions that take a whole record
 * accept a missing one and give a fixed result for it.
 */
import { PromptConfig } from '../PromptConfig';
import {
  BrandCategoryType,
  CartStatus,
  MobileDropOffTypeView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
  TolvikRestaurantStatusView,
} from '../vocabulary';
import type { Maybe } from './Maybe';
import { capitalizeFirst } from './text';

interface EventAddress {
  address_short_name?: Maybe<string>;
  city?: Maybe<string>;
  state?: Maybe<string>;
  zip_code?: Maybe<string>;
}

interface HotspotAddress {
  unit_number_or_company?: Maybe<string>;
  address_name?: Maybe<string>;
}

/**
 * Every level may be missing. The restaurants are typed as unknown because only their number is
 * read.
 */
interface CartInfo {
  cart_summary?: Maybe<{
    item_count?: Maybe<number>;
    cart_restaurants?: Maybe<readonly unknown[]>;
  }>;
}

/** Analytics takes texts only; what has no value is left out. */
export function toStringAttributes(record: Maybe<object>): Record<string, string> {
  // A dropped entry becomes an empty list, which flatMap removes, so { a: 1, b: null } gives { a:
  // '1' }.
  const texts = Object.entries(record ?? {}).flatMap(([name, value]: [string, unknown]) => {
    const text = attributeText(value);
    return text === undefined ? [] : [[name, text] as const];
  });
  return Object.fromEntries(texts);
}

/**
 * Lists and objects become JSON. A function has no JSON form and gives undefined, so its entry is
 * left out just as a null one is.
 */
function attributeText(value: unknown): string | undefined {
  switch (typeof value) {
    case 'string':
      return value;
    case 'number':
      return String(value);
    case 'boolean':
      return value ? 'True' : 'False';
    default:
      return value == null ? undefined : JSON.stringify(value);
  }
}

/** `pausedShownAsAvailable` is the record's `convert_paused_to_available`. */
export function getEventRestaurantStatusV2(
  status: Maybe<string>,
  pausedShownAsAvailable?: Maybe<boolean>,
): string {
  // This stands before the switch because the flag overrides the status: even a record sent as
  // open is reported as paused when it is set.
  if (pausedShownAsAvailable) return 'Paused For Orders';
  switch (status) {
    case TolvikRestaurantStatusView.OPEN:
      return 'Open';
    case TolvikRestaurantStatusView.CLOSED:
      return 'Closed';
    case TolvikRestaurantStatusView.PAUSED_FOR_ORDER:
      return 'Paused For Orders';
    case TolvikRestaurantStatusView.OPENING_SOON:
      return 'Opening Soon';
    default:
      return '';
  }
}

/** A part that is missing is written as the word null. */
export function getEventAddress(address: Maybe<EventAddress>): string {
  if (!address) return '';
  const { address_short_name, city, state, zip_code } = address;
  // Empty texts count as missing too. All four places are kept, so an address with only the city
  // Troy gives null,Troy,null,null.
  return [address_short_name, city, state, zip_code].map((part) => part || 'null').join(',');
}

/**
 * Unlike in `getEventAddress`, a missing part is left empty while the comma stays, so the result
 * for a present address always has two places.
 */
export function getEventHotspotAddress(address: Maybe<HotspotAddress>): string {
  return address ? `${address.unit_number_or_company ?? ''},${address.address_name ?? ''}` : '';
}

export function getCartStatus(cartInfo: Maybe<CartInfo>): CartStatus {
  const summary = cartInfo?.cart_summary;
  // A missing count and 0 both mean inactive, whatever the restaurants say. Past this point a
  // missing restaurant list counts as none and gives SINGLE, just as one restaurant does.
  if (!summary?.item_count) return CartStatus.INACTIVE;
  return (summary.cart_restaurants?.length ?? 0) > 1 ? CartStatus.MULTI : CartStatus.SINGLE;
}

/**
 * The empty text for an unknown option matters to `getDiningOptionsAvailableTxt`, which then falls
 * back to the code itself.
 */
export function getDiningOptionTxt(option: Maybe<string>): string {
  switch (option) {
    case TolvikDiningOptionView.DELIVERY:
      return 'Delivery';
    case TolvikDiningOptionView.PICKUP:
      return 'Pickup';
    default:
      return '';
  }
}

export function getSwitchToDiningOptionTxt(option: Maybe<string>): string {
  switch (option) {
    case TolvikDiningOptionView.DELIVERY:
      return 'pickup';
    case TolvikDiningOptionView.PICKUP:
      return 'delivery';
    default:
      return '';
  }
}

/**
 * Unknown codes are shown with only their first letter capital, and missing options are dropped:
 * the delivery code, CATERING and null give "Delivery, Catering".
 */
export function getDiningOptionsAvailableTxt(options: readonly Maybe<string>[]): string {
  return options
    .map((option) => getDiningOptionTxt(option) || capitalizeFirst(option))
    .filter(Boolean)
    .join(', ');
}

/** `modalTitle` and `description` explain the tip, and are empty where nothing needs explaining. */
export function getTipTexts(option: Maybe<string>): Record<'title' | 'modalTitle' | 'description', string> {
  switch (option) {
    case TolvikDiningOptionView.DELIVERY:
      return {
        title: 'ADD TIP',
        modalTitle: PromptConfig.SHOW_TIP_YOUR_COURIER_TITLE,
        description: PromptConfig.SHOW_TIP_YOUR_COURIER_DESC,
      };
    case TolvikDiningOptionView.PICKUP:
      return { title: 'RESTAURANT TIP', modalTitle: '', description: '' };
    default:
      return {
        title: 'CHEF TIP',
        modalTitle: PromptConfig.SHOW_TIP_YOUR_CHEF_TITLE,
        description: PromptConfig.SHOW_TIP_YOUR_CHEF_DESC,
      };
  }
}

export function getDropOffTxt(type: Maybe<string>): string {
  switch (type) {
    case MobileDropOffTypeView.LEAVE_AT_DOOR:
      return 'Leave at door';
    case MobileDropOffTypeView.MEET_AT_DOOR:
      return 'Meet at door';
    default:
      return '';
  }
}

/**
 * The mixed flag wins over any category. Codes and results don't always share a name: PELLAN gives
 * MARKETPLACE, and TOLVIK_MRC gives TOLVIK.
 */
export function getBrandCategoryTxt(category: Maybe<string>, mixed?: Maybe<boolean>): BrandCategoryType | '' {
  if (mixed) return BrandCategoryType.TOLVIK_MIXED;
  switch (category) {
    case TolvikRestaurantBrandCategoryView.TOLVIK_MARKET:
      return BrandCategoryType.TOLVIK_MARKET;
    case TolvikRestaurantBrandCategoryView.TOLVIK_MRC:
      return BrandCategoryType.TOLVIK;
    case TolvikRestaurantBrandCategoryView.PELLAN:
      return BrandCategoryType.MARKETPLACE;
    case TolvikRestaurantBrandCategoryView.TOLVIK_HDR:
      return BrandCategoryType.TOLVIK_HDR;
    case TolvikRestaurantBrandCategoryView.TOLVIK_LOCAL:
      return BrandCategoryType.TOLVIK_LOCAL;
    default:
      return '';
  }
}
