import type { ReorderPageSource } from '@/module/cart/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import type {
  AddressEditType,
  AddressSource,
  CheckOrChangeAddressRequest$ChangeType,
  CheckOrChangeAddressRequest$RequestSource,
  Nickname,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';

/** What the address forms start from. They copy it. */
export const initEditAddressData: AddressRecord = {
  id: null,
  latitude: 0,
  longitude: 0,
  address_name: '',
  address_short_name: '',
  unit_number_or_company: null,
  city: null,
  state: null,
  county: null,
  zip_code: null,
  nickname: null,
  street_number: null,
  delivery_instructions: null,
  selected: null,
  drop_off_type: null,
  corporate_client_id: null,
  corporate_client_name: null,
  address_alias_name: null,
  corporate_order_count: null,
  city_value_from_neighborhood: null,
};

export const nickNameFormat = { HOME: 'Home', WORK: 'Work' } as const satisfies Record<Nickname, string>;

export interface AddressListRecord {
  addresses: AddressRecord[];
  /** The address that the session browses with when it isn't among the saved ones. */
  browser_location: AddressRecord | null;
  tolvik_spot_addresses: AddressRecord[];
}

export interface AddressToSave extends AddressRecord {
  save_into_user_address: boolean;
}

export interface CheckOrChangeAddressRequest {
  request_source: CheckOrChangeAddressRequest$RequestSource;
  change_type: CheckOrChangeAddressRequest$ChangeType;
  /** True makes the cart follow the new dining option. */
  force_update_dining_option: boolean | null;
  dining_option: TolvikDiningOptionView;
  address: AddressToSave | null;
  hdr_id: string | null;
}

export interface CheckOrChangeAddressResponse {
  /** Present when the change affects restaurants in the cart. */
  cart_restaurant_check?: RestaurantCheckRecord | null;
  address_id?: string | null;
  associated_hdr_info?: { id: string; name: string } | null;
  address_business_support?: { serviceable_by_hdr: boolean } | null;
}

/** Where the page of the organisations' delivery points was opened from, as its events say it. */
export const TolvikSpotListPageSource = {
  AddressAdded: 'Address Added',
  PickupList: 'Pickup List',
  Deeplink: 'Deeplink',
} as const;
export type TolvikSpotListPageSource =
  (typeof TolvikSpotListPageSource)[keyof typeof TolvikSpotListPageSource];

export const TolvikSpotListClickSource = {
  TolvikSpot: 'Tolvik Spot',
  FindYourOrgBanner: 'Find Your Org Banner',
} as const;

/** What a link to an organisation's delivery point carries. */
export interface TolvikSpotLink {
  corporate_client_name?: string;
  restaurant_brand_id?: string;
  menu_item_id?: string;
}

/**
 * Travels unchanged from the address list to the search and the form; each opener sets what it knows.
 * The opener's callbacks run once the address has been changed.
 */
export interface AddressRouteParams {
  source?: AddressSource;
  /** The tab on which the address list opens. */
  diningOption?: TolvikDiningOptionView;
  type?: AddressEditType;
  /** The address to edit or confirm. */
  address?: AddressRecord | null;
  /** The kitchen of the checkout. */
  hdrId?: string | null;
  brandCategory?: TolvikRestaurantBrandCategoryView | null;
  orderIncludesAlcohol?: boolean;
  /** The edited address also becomes the session's. */
  changeSelectedAddress?: boolean;
  showDropOffTip?: boolean;
  confirmAddressCallback?: () => void;
  addToCartCallback?: () => void;
  reorderCallback?: (address: AddressRecord) => void;
  /** The search hands its pick to the form that opened it, and the session's address stays. */
  setAddressCallBack?: (address: AddressRecord) => void;
  orderId?: string;
  orderNumber?: string;
  orderCancelAble?: boolean;
  reorderParams?: { pageSource?: ReorderPageSource };
  tolvikSpotDeeplinkParams?: TolvikSpotLink;
  pageSource?: TolvikSpotListPageSource;
  /** The address is where the phone is. */
  isLocation?: boolean;
}

/** An address chosen for the session, with the params of the page that chose it. */
export interface AddressChoice {
  address: AddressRecord;
  routeParams: AddressRouteParams;
  /** The address is where the phone is. */
  isCurrentLocation?: boolean;
}
