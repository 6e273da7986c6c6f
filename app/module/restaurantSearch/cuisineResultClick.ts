/*
 * Assembles the attributes of one tap in a cuisine-filtered list. The caller passes what was
 * tapped; clickAttributes then reads the list and the kitchen from the store and merges them with
 * the place of the tapped restaurant and, if there is one, the tapped dish. The parts are spread
 * in a fixed order, because a later part replaces an equal key of an earlier one.
 */
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { BrandCategoryType, SearchSourceType } from '@/shared/vocabulary';
import { foundForCuisine, placeAttributes, resultAttributes } from './cuisineAttributes';
import { SearchMethodType, type MatchedDishRecord, type SearchResultType } from './type';

export interface CuisineResultClick {
  searchResultType: typeof SearchResultType.Cuisine_Filter_Result;
  restaurantId: string;
  eligibleFYS: boolean;
  fysMatchCount: number;
  /** The tapped dish, when it wasn't the restaurant, and its place, from 1. */
  fysMatchedItem?: MatchedDishRecord;
  fysMatchedItemPosition?: number;
  isRecommendedDishes: boolean;
  /**
   * May be empty; the event then carries TOLVIK_HDR.
   */
  brandCategory: string;
}

/** Which of the found restaurants was tapped, and where it stood among all and among its kind. */
function restaurantAttributes(restaurantId: string) {
  const restaurants = foundForCuisine();
  // Gives 0 when the id isn't in the list. In a list of HDR, local, HDR, a tap on the third yields
  // 3 overall, 2 among the HDR ones and 0 among the local ones.
  const placeIn = (list: typeof restaurants) => list.findIndex(({ id }) => id === restaurantId) + 1;
  const ofKind = (isWanted: typeof GlobalUtil.checkIsMP) =>
    restaurants.filter(({ brand_category }) => isWanted(brand_category));
  const restaurant = restaurants.find(({ id }) => id === restaurantId);
  const names = restaurant?.restaurant_name_view;
  return {
    Restaurant_ID: restaurantId,
    Overall_Result_Position: placeIn(restaurants),
    Restaurant_Name: names?.name ?? '',
    Restaurant_Brand_Name: names?.brand_name ?? '',
    Restaurant_Brand_ID: names?.brand_id ?? '',
    Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(restaurant?.status),
    Restaurant_Total_Item_Result_Count: restaurant?.from_you_search_item_list?.length ?? 0,
    Tolvik_HDR_Result_Position: placeIn(ofKind(GlobalUtil.checkIsTolvikHDR)),
    Tolvik_Local_Result_Position: placeIn(ofKind(GlobalUtil.checkIsMP)),
  };
}

/**
 * Without a dish this is undefined, and spreading undefined adds no keys, so a tap on the
 * restaurant carries no Menu_Item attributes.
 */
const dishAttributes = ({ fysMatchedItem: dish, fysMatchedItemPosition }: CuisineResultClick) =>
  dish && {
    Menu_Item_Name: dish.dish_name,
    Menu_Item_ID: dish.dish_id,
    Menu_Item_Position: fysMatchedItemPosition,
    Brand_Item_ID: dish.brand_item_id ?? '',
  };

/** The event attributes for a tap on a found restaurant or on one of its dishes. */
export function clickAttributes(click: CuisineResultClick) {
  const { fysMatchedItem: dish, fysMatchCount, isRecommendedDishes } = click;
  const place = placeAttributes();
  const restaurants = foundForCuisine();
  // The order matters. The zone follows the place so that an empty kitchen zone can fall back to
  // that of the first restaurant. Recommended_Dishes follows resultAttributes, which sets it when
  // some restaurant of the list has popular dishes; here it tells about the tapped one. The match
  // count goes to one of two keys: 4 recommended dishes give FYS_Match_Count 0 and
  // Recommended_Dishes_Count 4.
  return {
    ...place,
    Address_Delivery_Zone: place.Address_Delivery_Zone || restaurants[0]?.delivery_zone?.delivery_zone_name,
    Page_Source: SearchSourceType.CUISINE_FILTER_RESULT,
    Click_Source: dish ? 'Cuisine Filter Restaurant Item' : 'Cuisine Filter Restaurant',
    Search_Method: SearchMethodType.CUISINE_FILTER,
    Search_Term: '',
    Actual_Search_Term: '',
    Query_ID: '',
    ...resultAttributes(restaurants),
    ...restaurantAttributes(click.restaurantId),
    ...dishAttributes(click),
    Result_Type: dish ? 'Restaurant Item' : 'Restaurant',
    Eligible_FYS: click.eligibleFYS && !isRecommendedDishes,
    FYS_Match_Count: isRecommendedDishes ? 0 : fysMatchCount,
    Recommended_Dishes: isRecommendedDishes,
    Recommended_Dishes_Count: isRecommendedDishes ? fysMatchCount : 0,
    Brand_Category: click.brandCategory || BrandCategoryType.TOLVIK_HDR,
  };
}
