import { multiRestaurantAttributes } from '@/analytics/cartAttributes';
import { customEvent } from '@/analytics/customEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { getRootState } from '@/framework';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { BrandCategoryTypeToBrandCategoryView, TolvikDiningOptionView } from '@/shared/vocabulary';
import { restaurantCardCommonAttributes, type CardTap, isOpen, tapAttributes } from './cardAttributes';
import { getFirstLocalRestaurantZoneName, listAttributes, type ShownList } from './listAttributes';
import { RestaurantUtil } from './RestaurantUtil';
import type {
  CuisineFilterRecord,
  RestaurantCardRecord,
  TolvikSortTypeEvent,
  TooltipDismissalType,
} from './type';
import { RestaurantListingViewed$ClickSource } from './viewedSources';

type SortText = (typeof TolvikSortTypeEvent)[keyof typeof TolvikSortTypeEvent];

interface ViewedList extends ShownList {
  serviceTimeType: Maybe<string>;
  cuisineFilters: readonly CuisineFilterRecord[];
}

export class RestaurantListEvent {
  static readonly logRestaurantListingViewed = customEvent(
    'Restaurant_Listing_Viewed',
    (list: ViewedList) => ({
      ...listAttributes(list),
      Service_Time_Type: FormatUtil.capitalizeFirst(list.serviceTimeType) ?? '',
      Number_Cuisine_Filters_Shown: list.cuisineFilters.length,
      Page_Source: RestaurantUtil.formatRLPViewedPageSource() ?? RestaurantListingViewed$PageSource.DEFAULT,
      Click_Source: RestaurantUtil.getRLPViewedClickSource() ?? RestaurantListingViewed$ClickSource.ORDER_TAB,
      ...RLPEvent.getTolvikSpotAttributes({
        dining_option: list.diningOption,
        brand_category: BrandCategoryTypeToBrandCategoryView[list.brandCategory],
      }),
    }),
  );

  static readonly rlpPickupTooltipShown = customEvent('RLP_Pickup_Tooltip_Shown', (list: ShownList) =>
    listAttributes(list),
  );

  static readonly rlpPickupTooltipDismissed = customEvent(
    'RLP_Pickup_Tooltip_Dismissed',
    ({ tooltipDismissalType, ...list }: ShownList & { tooltipDismissalType: TooltipDismissalType }) => ({
      ...listAttributes(list),
      Dismissal_Type: tooltipDismissalType,
    }),
  );

  static readonly clickSortIcon = customEvent(
    'Sort_Icon_Clicked',
    (sort: SortText, brandCategory: string) => ({
      Brand_Category: brandCategory,
      Sort_Applied: sort,
    }),
  );

  static readonly applySort = customEvent('Sort_Applied', (sort: SortText, brandCategory: string) => ({
    Brand_Category: brandCategory,
    Sort_Applied: sort,
  }));

  static readonly resetSort = customEvent('Sort_Reset', (previousSort: SortText, brandCategory: string) => ({
    Brand_Category: brandCategory,
    Previous_Sort_Applied: previousSort,
  }));

  static readonly restaurantCardViewed = customEvent(
    'Restaurant_Card_Viewed',
    (restaurant: RestaurantCardRecord, source: string, diningOption: TolvikDiningOptionView) => {
      const { main, restaurant: list } = getRootState().app;
      return {
        ...restaurantCardCommonAttributes(restaurant, source, diningOption),
        ...multiRestaurantAttributes(),
        ...RLPEvent.getTolvikSpotAttributes({
          dining_option: diningOption,
          brand_category: restaurant.brand_category,
        }),
        Restaurant_Rating_Visible: restaurant.taste_rating !== null,
        Restaurant_Status: RestaurantUtil.getRestaurantStatus(restaurant),
        Restaurant_Open: isOpen(restaurant),
        HDR_ID: list.hdrInfo?.id ?? '',
        HDR_Name:
          diningOption === TolvikDiningOptionView.PICKUP
            ? main.currentHdrItem?.name
            : (list.hdrInfo?.name ?? ''),
        Scheduling_Status: MParticleEventUtil.getScheduleStatus(restaurant.support_schedule_order),
      };
    },
  );

  static readonly restaurantCardTapped = customEvent('Restaurant_Card_Tapped', (tap: CardTap) => ({
    ...restaurantCardCommonAttributes(tap.restaurant, tap.source, tap.diningOption),
    ...tapAttributes(tap),
    Restaurant_Status: tap.status,
  }));

  /** @param page from 0 */
  static readonly imageCarouselViewed = customEvent(
    'RLP_Image_Carousel_Viewed',
    ({ id, restaurant_name_view: names, carousel_images: images }: RestaurantCardRecord, page: number) => ({
      Restaurant_ID: id,
      Restaurant_Name: names.name,
      Restaurant_Brand_Name: names.brand_name,
      Restaurant_Brand_ID: names.brand_id,
      Carousel_Index: page + 1,
      Menu_Item_ID: images[page]?.menu_item_id ?? '',
      Menu_Item_Name: images[page]?.menu_item_name ?? '',
    }),
  );

  static readonly getFirstLocalRestaurantZoneName = getFirstLocalRestaurantZoneName;
}
