/*
 * Names the analytics events of the restaurant page and shapes the attributes that go with them.
 * Callers hand over the records they have on screen, and small builder functions turn these into
 * flat attribute maps, filling in the rest from the app's state. The click, quick-add and
 * page-view events are built in the events folder and only gathered here, so that the page has one
 * object to call. The builders read the state when an event is logged, so the attributes tell what
 * holds at that moment.
 */
import { cartTransactionAttributes } from '@/analytics/cartAttributes';
import { restaurantAttributes } from '@/analytics/commerceAttributes';
import { customEvent, plainEvent } from '@/analytics/customEvent';
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { getRootState } from '@/framework';
import { RLPEvent } from '@/service/RLPEvent';
import { SessionService } from '@/service/SessionService';
import type { Maybe } from '@/shared/format/Maybe';
import { type BrandCategoryType, TolvikDiningOptionView } from '@/shared/vocabulary';
import {
  menuItemClickEvent,
  menuItemFromHomePageEvent,
  rdpRecommendationItemClickEvent,
} from './events/clicks';
import { pageViewedAttributes, statusTextOf } from './events/pageViewed';
import { quickAdd, quickAddCrossSell, quickAddGoTos } from './events/quickAdds';
import type {
  RDPRecommendationListItem,
  RDPRecommendationRecord,
  RDPRecommendationRestaurant,
  RecommendationAnchor,
  RecommendedDishRecord,
  RestaurantDetailRecord,
  RestaurantDetailRouteParams,
} from './type';

/**
 * The place in the list becomes part of each key, counted from 1: index 0 gives
 * Recommendation_ID_1, Recommendation_ID_1_Item_Count and so on. The numbered keys keep
 * restaurants apart when their entries are merged into one event. The caller passes at most two
 * restaurants, so the numbers end at 2.
 */
function recommendationAttributes(restaurant: RDPRecommendationRestaurant, index: number) {
  const prefix = `Recommendation_ID_${index + 1}`;
  // Without dishes the count is 0 and the joined texts are empty, so the same keys are sent either
  // way.
  const dishes = restaurant.recommended_dishes ?? [];
  // The three joined lists follow the same dish order. A dish without a brand item ID still takes
  // its place, as join writes an empty text for it: IDs 7, none, 9 give "7, , 9".
  return {
    [prefix]: restaurant.restaurant_id,
    [`${prefix}_Item_Count`]: dishes.length,
    [`${prefix}_Item_Names`]: dishes.map((dish) => dish.dish_name).join(', '),
    [`${prefix}_Item_IDs`]: dishes.map((dish) => dish.dish_id).join(', '),
    [`${prefix}_Brand_Item_IDs`]: dishes.map((dish) => dish.brand_item_id).join(', '),
  };
}

interface CondensedList {
  /** The open restaurants that the list suggests. */
  rlpOpenList: readonly RDPRecommendationListItem[];
  /**
   * While this is null the kitchen's name and ID are sent as empty texts.
   */
  restaurantInfo: RestaurantDetailRecord | null;
  routerParams: RestaurantDetailRouteParams;
  brandCategory: BrandCategoryType | null;
}

/**
 * For pickup the address is the kitchen's own, otherwise the one that the session keeps for
 * events.
 */
function addressAttributes(diningOption: Maybe<TolvikDiningOptionView>, page: RestaurantDetailRecord | null) {
  const { home, main, restaurant } = getRootState().app;
  const isPickup = diningOption === TolvikDiningOptionView.PICKUP;
  // The fallback between home and list belongs to the delivery branch alone. It uses || so that an
  // empty zone name also moves on to the next source; pickup without a zone goes straight to the
  // page's record below.
  const zone = isPickup
    ? main.currentHdrItem?.delivery_zone_name
    : home.data?.hdr_info?.delivery_zone_name || restaurant.hdrInfo?.delivery_zone_name;
  return {
    Address_Full: isPickup ? (main.currentHdrItem?.formatted_address ?? '') : SessionService.eventAddress,
    Address_Delivery_Zone: zone || page?.delivery_zone?.delivery_zone_name,
  };
}

/**
 * Combines three sources: the page's params and record, the cart, and the list of suggested
 * restaurants.
 */
function condensedListAttributes({
  rlpOpenList,
  restaurantInfo,
  routerParams,
  brandCategory,
}: CondensedList) {
  // These come from the cart, not from the suggestions.
  const { Transaction_Restaurant_Count: count, Transaction_Restaurant_IDs: ids } =
    cartTransactionAttributes();
  // With two restaurants in the cart Multi_Restaurant_Order is true; with one it is false but the
  // ID is still sent; with none the IDs are an empty text. The suggested IDs are joined by bare
  // commas, and a row without a restaurant leaves a gap, as in "1,,3", so the places still match
  // the count.
  return {
    Dining_Option: routerParams.diningOption ?? '',
    Click_Source: 'RDP Nav',
    Page_Source: 'RDP',
    HDR_Name: restaurantInfo?.hdr_info?.name ?? '',
    HDR_ID: restaurantInfo?.hdr_info?.id ?? '',
    ...addressAttributes(routerParams.diningOption, restaurantInfo),
    Brand_Category: brandCategory,
    Multi_Restaurant_Order: count > 1,
    Transaction_Restaurant_IDs: count > 0 ? ids : '',
    Transaction_Restaurant_Count: count,
    CRLP_Recommended_Restaurant_Count: rlpOpenList.length,
    CRLP_Recommended_Restaurant_IDs: rlpOpenList.map((row) => row.restaurant?.restaurant_id).join(),
  };
}

/**
 * Shared by the start and the progress of a carousel scroll, so both describe the restaurant in
 * the same way.
 */
function carouselAttributes(categoryName: Maybe<string>) {
  const { restaurantInfo } = getRootState().app.detail;
  return {
    Page_Source: 'RDP',
    Category_Name: categoryName ?? '',
    Restaurant_Brand_Name: restaurantInfo?.restaurant_name_view?.brand_name ?? '',
    Restaurant_ID: restaurantInfo?.id,
  };
}

/**
 * Scroll progress is built differently from its neighbours because its event name depends on an
 * argument: the last position is logged as Carousel_Scroll_End, others as
 * Carousel_Scroll_Progress. A recommendation click may come without a dish; spreading undefined
 * then adds no dish attributes.
 */
export const RestaurantDetailEvent = {
  quickAdd,
  quickAddGoTos,
  quickAddCrossSell,
  menuItemClickEvent,
  rdpRecommendationItemClickEvent,
  menuItemFromHomePageEvent,

  logRestaurantDetailPageViewed: customEvent('Restaurant_Detail_Page_Viewed', pageViewedAttributes),

  logRDPBottomViewed: customEvent('RDP_Bottom_Viewed', (restaurant: RestaurantDetailRecord) => ({
    Restaurant_ID: restaurant.id,
    Restaurant_Name: restaurant.restaurant_name_view?.name,
    Restaurant_Brand_ID: restaurant.restaurant_name_view?.brand_id,
    Restaurant_Brand_Name: restaurant.restaurant_name_view?.brand_name,
    Restaurant_Status: statusTextOf(restaurant),
    Brand_Category: restaurant.formatted_brand_category,
    HDR_Name: restaurant.hdr_info?.name,
    HDR_ID: restaurant.hdr_info?.id,
  })),

  restaurantCrossSellModuleViewed: customEvent(
    'RDP_Recommendation_Viewed',
    (restaurant: RestaurantDetailRecord, { event_id, restaurants }: RDPRecommendationRecord) => ({
      ...restaurantAttributes({
        id: restaurant.id,
        nameView: restaurant.restaurant_name_view,
        brandCategory: null,
      }),
      RDP_Restaurant_Recommendation_ID: event_id,
      ...Object.fromEntries(
        (restaurants ?? []).slice(0, 2).map(recommendationAttributes).flatMap(Object.entries),
      ),
    }),
  ),

  restaurantRecommendationClicked: customEvent(
    'RDP_Recommendation_Clicked',
    (
      anchor: RecommendationAnchor,
      restaurant: RDPRecommendationRestaurant,
      dish?: RecommendedDishRecord,
    ) => ({
      ...restaurantAttributes({
        id: restaurant.restaurant_id,
        nameView: restaurant.restaurant_name,
        brandCategory: null,
      }),
      Anchor_Restaurant_ID: anchor.anchorRestaurantId,
      Anchor_Restaurant: anchor.anchorRestaurantBrandName ?? '',
      RDP_Restaurant_Recommendation_ID: anchor.rdpRestaurantRecommendationEventId ?? '',
      ...(dish && {
        Menu_Item_ID: dish.dish_id,
        Menu_Item_Name: dish.dish_name,
        Brand_Item_ID: dish.brand_item_id ?? '',
      }),
    }),
  ),

  logCondensedRLPViewed: customEvent('Condensed_RLP_Viewed', condensedListAttributes),

  logCarouselScrollInitiated: customEvent('Carousel_Scroll_Initiated', carouselAttributes),

  logCarouselScrollProgress: harmless(
    'Carousel_Scroll_Progress',
    (categoryName: Maybe<string>, position: number, isLast: boolean) =>
      EventCollectService.logCustomAction(isLast ? 'Carousel_Scroll_End' : 'Carousel_Scroll_Progress', {
        ...carouselAttributes(categoryName),
        Position_Achieved: position,
      }),
  ),

  scheduleHopUpCTAClicked: customEvent('Product_Marketing_Clicked', () => ({
    ...RLPEvent.getScheduleEventCommonAttributes({ pageSource: 'RDP' }),
    Click_Type: 'No Action',
  })),

  dietaryTagsViewed: plainEvent('Dietary_Tag_Dictionary_Viewed'),
};
