import type { CartBundleItemRequest, CartBundleItemUpdateRequest } from '@/module/bundle_detail/type';
import type { AddressRecord } from '@/service/api/records/address';
import type {
  AddToCartResponse,
  CartMenuItemRequest,
  CartMenuItemUpdateRequest,
  CartSummaryChoiceValue,
  CartSummaryItem,
  CartSummaryOption,
  CartSummaryRestaurant,
} from '@/service/api/records/cart';
import type { PromotionDescriptionRecord, MembershipSavingBannerRecord } from '@/service/api/records/price';
import type { RestaurantNameView } from '@/service/api/records/restaurant';
import type { SessionAddressRecord } from '@/service/api/SessionWebService';
import type { Coordinate } from '@/shared/Coordinate';
import type { Maybe, WithMaybe } from '@/shared/format/Maybe';
import type {
  PromotionEligibilityView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { CartRestaurantRecord } from './shopCart/type';

/** Where an add started. */
export const ItemSourceType = {
  MEAL: 'MEAL',
  MEAL_HOP_UP: 'MEAL_HOP_UP',
  BUNDLE: 'BUNDLE',
  GOTOS: 'GOTOS',
  UPSELL: 'UPSELL',
  CROSS_SELL: 'CROSS_SELL',
  MPIDP: 'MPIDP',
} as const;
export type ItemSourceType = (typeof ItemSourceType)[keyof typeof ItemSourceType];

/** Where a reorder started, as analytics names it. */
export const ReorderPageSource = {
  ORDER_HISTORY: 'Order History Page',
  ORDER_RECEIPT: 'Order Receipt Page',
  HOMEPAGE: 'Homepage',
} as const;
export type ReorderPageSource = (typeof ReorderPageSource)[keyof typeof ReorderPageSource];

export type ListedCartOption = WithMaybe<CartSummaryOption, 'option_values'>;

interface ListedCartChoice {
  choice_id: string;
  choice_values?: Maybe<
    (Omit<CartSummaryChoiceValue, 'menu_item'> & {
      menu_item?: Maybe<{ menu_item_id: string; options?: Maybe<ListedCartOption[]> }>;
    })[]
  >;
}

export type ListedCartItem = Omit<CartSummaryItem, 'options' | 'choices'> & {
  options?: Maybe<ListedCartOption[]>;
  choices?: Maybe<ListedCartChoice[]>;
};

/** As the backend sends it: a list that has nothing in it may be missing. */
export type ListedCartRestaurant = Omit<CartSummaryRestaurant, 'items'> & {
  items?: Maybe<ListedCartItem[]>;
};

export interface CartSummaryRecord {
  item_count: number;
  formatted_subtotal: string;
  has_alcohol_item: boolean;
  cart_restaurants: CartSummaryRestaurant[];
}

export interface CartInfoRecord {
  /** Empty when there is no cart. */
  cart_id: string;
  cart_hdr_id: string | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  dining_option: TolvikDiningOptionView | null;
  cart_updated_time: Date;
  cart_summary: CartSummaryRecord;
  membership_saving_banner: MembershipSavingBannerRecord | null;
}

export interface CartState {
  cartInfo: CartInfoRecord;
  restaurantIds: string[];
  /** False while the cart looks empty only because its summary hasn't come yet. */
  isLoaded: boolean;
  /** When the cart page was last entered. */
  lastViewDate: Date | null;
}

export interface CartErrorHandling {
  /** Called first, for every error. */
  errorCallBack?: (error: unknown) => void;
  /** The error codes that the caller handles itself; the cart skips them. */
  handledErrorCodeArray?: readonly string[];
}

export interface AddToCartParams<
  Request = CartMenuItemRequest | CartBundleItemRequest,
> extends CartErrorHandling {
  request: Request;
  from: ItemSourceType;
  brandCategory?: TolvikRestaurantBrandCategoryView | null;
  successCallBack?: (response: AddToCartResponse) => void;
  /** Repeats the add once an address has been chosen. */
  unavailableRestaurantCallback?: () => void;
  restaurantInfo?: { id: string } | null;
  tolvikSpotBasicInfo?: SessionAddressRecord | null;
}

export interface UpdateCartItemParams<
  Request = CartMenuItemUpdateRequest | CartBundleItemUpdateRequest,
> extends CartErrorHandling {
  /** The id of the cart line. */
  itemId: string;
  request: Request;
  cartType?: TolvikRestaurantBrandCategoryView | null;
  successCallBack?: () => void;
}

export interface ConflictSheetParams {
  /** The sheet's title. */
  message: string;
  primaryCB?: () => void;
  secondaryCB?: () => void;
}

export interface DiningOptionConflictParams extends ConflictSheetParams {
  diningOption: TolvikDiningOptionView;
}

export interface SwitchDiningOptionParams {
  brand_nickname?: string | null;
  /** The option that isn't available. */
  diningOption: TolvikDiningOptionView;
  message?: string | null;
  /** Repeats the add with the option that the cart was switched to. */
  primaryCB?: (diningOption: TolvikDiningOptionView) => void;
  secondaryCB?: () => void;
}

export interface ApplyPromotionResponse {
  promotion_eligibility: PromotionEligibilityView;
  promotion_description: PromotionDescriptionRecord | null;
}

export interface ReorderHdrRecord extends Coordinate {
  id: string;
  name: string;
  logo_image_url: string | null;
  formatted_address: string;
  detail_image_key: string | null;
}

export interface ReorderCheckRecord {
  dining_option: TolvikDiningOptionView;
  same_address_or_hdr_location: boolean;
  current_address_or_hdr_location_not_existed: boolean;
  /** The organisation's delivery point no longer takes the order. */
  order_tolvik_spot_ineligible: boolean;
  order_address: AddressRecord | null;
  order_hdr_info: ReorderHdrRecord | null;
}

export interface LocalReorderCheckRecord {
  dining_option: TolvikDiningOptionView;
  same_address: boolean;
  order_address: (Coordinate & { address_name: string }) | null;
}

export interface ReorderedRestaurantRecord extends Pick<
  CartRestaurantRecord,
  'restaurant_id' | 'restaurant_name_view' | 'convert_paused_to_available'
> {
  cart_items?: Maybe<CartRestaurantRecord['cart_items']>;
  status: string;
  support_schedule_order: boolean;
}

export interface ReorderConvertRecord {
  /** At least part of the order is in the cart now. */
  can_reorder: boolean;
  order_tolvik_spot_ineligible?: boolean;
  any_restaurant_not_existed: boolean;
  any_restaurant_unavailable: boolean;
  any_item_changed: boolean;
  any_item_unavailable: boolean;
  restaurant_name_view: RestaurantNameView | null;
  cart_id?: string;
  service_time_type?: string;
  cart_restaurants?: ReorderedRestaurantRecord[];
}

/** The kitchen or pickup location of a reorder. */
export type ReorderHdrInfo = Pick<ReorderHdrRecord, 'id' | 'name'>;

export interface ReorderParams {
  orderId: string;
  pageSource: ReorderPageSource;
}

export interface ConvertToCartParams extends ReorderParams {
  hdrInfo: ReorderHdrInfo | null;
  /** False orders to the current address, or to the pickup location `hdrInfo`. */
  use_previous_address_or_hdr_location: boolean;
  diningOption: TolvikDiningOptionView;
  orderAddress: AddressRecord | null;
}

export interface LocalConvertToCartParams extends ReorderParams {
  hdr_id: string | null;
  hdr_name: string | null;
  use_previous_address_or_location: boolean;
  diningOption: TolvikDiningOptionView;
}

/** Any record that names an organisation's delivery point. */
export interface TolvikSpotBasicInfo {
  corporate_client_id?: string | null;
  corporate_client_name?: string | null;
}
