import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { getRootState } from '@/framework';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { type BrandCategoryType, SearchSourceType, type TolvikDiningOptionView } from '@/shared/vocabulary';
import { foundForCuisine, placeAttributes, resultAttributes } from './cuisineAttributes';
import { clickAttributes, type CuisineResultClick } from './cuisineResultClick';
import { logDishClick } from './logDishClick';
import type { SearchMethodType } from './type';

interface CuisineTerms {
  typed_query: string;
  actual_query: string;
  /** The cuisine's place in the strip, from 1. */
  cuisine_filter_position: number;
}

/** A list of restaurants and the cuisines that it offers. */
interface CuisineList {
  hdrId: string;
  hdrName: string;
  diningOption: Maybe<TolvikDiningOptionView>;
}

interface ScrolledCuisines extends CuisineList {
  brandCategory: BrandCategoryType;
  count: number;
  /** The furthest cuisine that was seen, from 1. */
  position: number;
}

const listAttributes = ({ hdrId, hdrName, diningOption }: CuisineList) => ({
  HDR_ID: hdrId,
  HDR_Name: hdrName,
  Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
});

export class SearchRestaurantEvent {
  /** The restaurant list's cuisine strip counts as a search too. */
  static readonly searchPerformed = harmless(
    'Search_Performed',
    (method: typeof SearchMethodType.CUISINE_FILTER, terms: CuisineTerms) => {
      const { rlp } = getRootState().app;
      const cuisineRestaurants = foundForCuisine();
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

  static readonly sendCuisineFilterViewAllEvent = harmless(
    'Cuisine_Filters_Viewed_All',
    ({ source, ...list }: CuisineList & { source: SearchSourceType }) => {
      const isOnList = source === SearchSourceType.CUISINE_FILTER_RESULT;
      EventCollectService.logCustomAction('Cuisine_Filters_Viewed_All', {
        ...listAttributes(list),
        Page_Source: isOnList ? 'RLP' : 'Search Landing Page',
        Click_Source: isOnList ? 'Cuisine Filter' : 'See All Popular Cuisines',
      });
    },
  );

  static readonly sendCuisineFilterScrollEvent = harmless(
    'Cuisine_Filters_Scrolled',
    ({ brandCategory, count, position, ...list }: ScrolledCuisines) =>
      EventCollectService.logCustomAction('Cuisine_Filters_Scrolled', {
        ...listAttributes(list),
        Number_Cuisine_Filters_Shown: count,
        Position_Achieved: position,
        Brand_Category: brandCategory,
      }),
  );

  static readonly searchResultClick = harmless('Search_Result_Clicked', (click: CuisineResultClick) =>
    EventCollectService.logCustomAction('Search_Result_Clicked', clickAttributes(click)),
  );

  static readonly matchedItemClickEvent = harmless('SEARCH_RESULTS_PAGE_ITEM', logDishClick);
}
