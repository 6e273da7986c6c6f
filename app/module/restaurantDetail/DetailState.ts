import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type {
  RDPCategoryNavItem,
  RDPListData,
  RDPRecommendationRecord,
  RestaurantDetailRecord,
  RestaurantDetailRouteParams,
  TolvikCategoryViewV2,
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
