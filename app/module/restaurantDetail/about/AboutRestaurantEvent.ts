/*
 * Builds the analytics events of the about page, for an open restaurant, a preview and one that is
 * coming soon. The builders start from the same restaurant names, most add the cuisine, and the
 * scroll events also take values from a message of the web document. Those values are untyped and
 * go out as the document sent them, except for the index, which becomes a rank.
 */
import { restaurantAttributes } from '@/analytics/commerceAttributes';
import { customEvent } from '@/analytics/customEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { getRootState } from '@/framework';
import { WaitListEvent } from '@/module/waitList';
import { RLPEvent } from '@/service/RLPEvent';
import { FormatUtil } from '@/shared/FormatUtil';
import { BrandCategoryType } from '@/shared/vocabulary';
import { viewedSourceAttributes } from '../events/pageViewed';
import { AboutPageInformationType } from '../type';
import type { PageMessage } from './aboutDocument';
import type { AboutRestaurant, AboutRestaurantRouteParams } from './type';

/**
 * The brand category is passed as null here; the events that report one set Brand_Category
 * themselves after spreading these names.
 */
const names = ({ id, restaurant_name_view: nameView }: AboutRestaurant) =>
  restaurantAttributes({ id, nameView, brandCategory: null });

const namesAndCuisine = (restaurant: AboutRestaurant) => ({
  ...names(restaurant),
  Primary_Cuisine: restaurant.cuisine_name ?? '',
});

/**
 * The document counts from 0 and the events from 1, so "0" becomes 1 and "2" becomes 3. An index
 * that is no number gives NaN.
 */
const rankOf = (index: unknown): number => parseInt(String(index), 10) + 1;

/**
 * Order matters where an event spreads shared attributes, as a later key replaces an earlier one
 * of the same name. For a coming-soon restaurant an empty formatted category also falls back to
 * TOLVIK_HDR, because || skips empty texts as well as null.
 */
export const AboutRestaurantEvent = {
  pageViewed: customEvent('Restaurant_About_Page_Viewed', (restaurant: AboutRestaurant) => ({
    Items_In_Cart: getRootState().app.cart.cartInfo.cart_summary.item_count > 0,
    ...namesAndCuisine(restaurant),
    Brand_Category: FormatUtil.getBrandCategoryTxt(restaurant.brand_category),
    Information_Type: AboutPageInformationType.Restaurant_Page,
  })),

  previewViewed: customEvent('Preview_Restaurant_About_Page_Viewed', (restaurant: AboutRestaurant) => ({
    Source: WaitListEvent.getSource(),
    ...namesAndCuisine(restaurant),
  })),

  /** A restaurant that is coming soon has no other page. */
  comingSoonViewed: customEvent(
    'Restaurant_Detail_Page_Viewed',
    ({ restaurant, diningOption }: AboutRestaurantRouteParams) => ({
      ...names(restaurant),
      Brand_Category: restaurant.formatted_brand_category || BrandCategoryType.TOLVIK_HDR,
      Restaurant_Status: 'Previewed',
      ...viewedSourceAttributes(),
      Scheduling_Status: MParticleEventUtil.getScheduleStatus(restaurant.support_schedule_order),
      ...RLPEvent.getTolvikSpotAttributes({
        dining_option: diningOption,
        brand_category: restaurant.brand_category,
      }),
    }),
  ),

  notifyMeClicked: customEvent('Previewed_Notify_Me_Clicked', names),

  spotlightScrolled: customEvent(
    'Restaurant_About_Page_Dish_Spotlight_Scrolled',
    (restaurant: AboutRestaurant, message: PageMessage) => ({
      ...namesAndCuisine(restaurant),
      Dish_Spotlight_Name: message.spotLightName,
      Dish_Spotlight_Count: message.spotLightTotal,
      Dish_Spotlight_Rank_Order: rankOf(message.spotLightIndex),
    }),
  ),

  quoteScrolled: customEvent(
    'Restaurant_About_Page_Quote_Scrolled',
    (restaurant: AboutRestaurant, message: PageMessage) => ({
      ...namesAndCuisine(restaurant),
      Quote_Card_Count: message.quoteTotal,
      Quote_Card_Rank_Order: rankOf(message.quoteIndex),
    }),
  ),
};
