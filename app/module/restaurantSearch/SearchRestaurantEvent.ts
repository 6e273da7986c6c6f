import { EventCollectService } from '../../analytics/EventCollectService';
import { harmless } from '../../analytics/harmless';
import { app } from '../../framework/app';
import { SessionService } from '../../service/SessionService';
import { FormatUtil } from '../../shared/FormatUtil';
import { GlobalUtil } from '../../shared/GlobalUtil';
import { SearchSourceType, TolvikDiningOptionView } from '../../shared/vocabulary';
import type { CuisineRestaurantRecord, SearchMethodType } from './type';

interface CuisineTerms {
  typed_query: string;
  actual_query: string;
  /** The cuisine's place in the strip, from 1. */
  cuisine_filter_position: number;
}

const isPickupListed = () => app.store.getState().app.rlp.diningOption === TolvikDiningOptionView.PICKUP;

function placeAttributes() {
  const { main, restaurant, cart } = app.store.getState().app;
  const kitchen = isPickupListed() ? main.currentHdrItem : restaurant.hdrInfo;
  return {
    HDR_Name: kitchen?.name ?? '',
    HDR_ID: kitchen?.id ?? '',
    Address_Full: isPickupListed()
      ? (main.currentHdrItem?.formatted_address ?? '')
      : SessionService.eventAddress,
    Address_Delivery_Zone: kitchen?.delivery_zone_name ?? '',
    Cart_Status: FormatUtil.getCartStatus(cart?.cartInfo),
  };
}

function resultAttributes(restaurants: readonly CuisineRestaurantRecord[]) {
  const dishCounts = restaurants.map(({ from_you_search_item_list: dishes }) => dishes?.length ?? 0);
  const countOf = (isWanted: typeof GlobalUtil.checkIsMP) =>
    restaurants.filter(({ brand_category }) => isWanted(brand_category)).length;
  return {
    Total_Result_Count: restaurants.length,
    Tolvik_Local_Result_Count: countOf(GlobalUtil.checkIsMP),
    Tolvik_HDR_Result_Count: countOf(GlobalUtil.checkIsTolvikHDR),
    Total_Item_Result_Count: dishCounts.reduce((total, count) => total + count, 0),
    Restaurant_Result_Count: restaurants.map(({ id }, at) => `${id}: ${dishCounts[at]}`).join(', '),
    Recommended_Dishes: restaurants.some(({ is_popular_dishes }) => is_popular_dishes),
  };
}

export class SearchRestaurantEvent {
  /** The restaurant list's cuisine strip counts as a search too. */
  static readonly searchPerformed = harmless(
    'Search_Performed',
    (method: typeof SearchMethodType.CUISINE_FILTER, terms: CuisineTerms) => {
      const { restaurant, pickUp, rlp } = app.store.getState().app;
      const { cuisineRestaurants } = isPickupListed() ? pickUp : restaurant;
      const place = placeAttributes();
      const firstZone = cuisineRestaurants[0]?.delivery_zone?.delivery_zone_name;
      EventCollectService.logCustomAction('Search_Performed', {
        ...place,
        ...resultAttributes(cuisineRestaurants),
        Address_Delivery_Zone: place.Address_Delivery_Zone || firstZone,
        Dining_Option: FormatUtil.getDiningOptionTxt(rlp.diningOption),
        Page_Source: SearchSourceType.CUISINE_FILTER_RESULT,
        Click_Source: method,
        Search_Method: method,
        Search_Term: terms.typed_query,
        Actual_Search_Term: terms.actual_query,
        Query_ID: '',
        Cuisine_Filter_Position: terms.cuisine_filter_position,
      });
    },
  );
}
