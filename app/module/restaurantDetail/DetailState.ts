import type { CartInfoRecord } from '@/module/cart/type';
import type { Maybe } from '@/shared/format/Maybe';
import { keepEqual } from '@/shared/keepEqual';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { completeLinkParams, getActiveDiningOption, isOpenAt } from './restaurantStatus';
import {
  type RDPCategoryNavItem,
  type RDPListData,
  type RDPRecommendationRecord,
  type RestaurantDetailRecord,
  type RestaurantDetailRouteParams,
  RestaurantDetailSourceType,
  type TolvikCategoryViewV2,
} from './type';

export interface DetailState {
  restaurantInfo: RestaurantDetailRecord | null;
  /** The last load fell within the operating hours; only then does the page refresh itself. */
  restaurantIsOpen: boolean;
  /** The ids of dishes whose whole stock is in the cart. */
  noneRemainingList: Readonly<Record<string, boolean>>;
  /** No load has succeeded yet, so a lost connection opens the network-error page. */
  networkRefresh: boolean;
  flatListData: RDPListData;
  dinnerNav: readonly RDPCategoryNavItem[];
  /** The parameters in force, which may have moved on from the route's own. */
  routerParams: RestaurantDetailRouteParams | null;
  fromYourSearchCategory: TolvikCategoryViewV2 | null;
  /** The dining option with which the page adds to the cart. */
  activeDiningOption: TolvikDiningOptionView | null;
  rdpRecommendationInfo: RDPRecommendationRecord | null;
  /** The first load hasn't ended. */
  loading: boolean;
}

export const initialState: DetailState = {
  restaurantInfo: null,
  restaurantIsOpen: false,
  noneRemainingList: {},
  networkRefresh: true,
  flatListData: { data: [], listTotal: 0, categoriesTotal: 0 },
  dinnerNav: [],
  routerParams: null,
  fromYourSearchCategory: null,
  activeDiningOption: null,
  rdpRecommendationInfo: null,
  loading: true,
};

/** What a load of the restaurant changes. The menu's rows follow once they are measured. */
export function withRestaurant(
  { restaurantInfo: previous, activeDiningOption: active, routerParams: params }: DetailState,
  restaurant: RestaurantDetailRecord,
  // `requested` is the dining option that the address flow asks to keep.
  { cart, requested }: { cart: CartInfoRecord; requested: Maybe<TolvikDiningOptionView> },
) {
  const isBareLink = params?.source === RestaurantDetailSourceType.DEEP_LINK && !params.diningOption;
  const routerParams = isBareLink ? completeLinkParams(params, restaurant) : params;
  const routeOption = routerParams?.diningOption;
  return {
    restaurantInfo: {
      ...restaurant,
      long_description: restaurant.long_description || previous?.long_description || '',
      menus: keepEqual(previous?.menus, restaurant.menus),
    },
    restaurantIsOpen: isOpenAt(restaurant.operating_hours ?? [], new Date()),
    networkRefresh: false,
    routerParams,
    activeDiningOption: getActiveDiningOption({ restaurant, previous, active, requested, routeOption, cart }),
  };
}
