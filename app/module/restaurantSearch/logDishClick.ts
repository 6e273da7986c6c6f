/*
 * Turns a tap on a matched dish into one commerce event with the click action. The dish becomes
 * the single product, with its own attributes built by dishAttributes, while the restaurant,
 * kitchen, cart and dining option describe the event as a whole. The caller supplies the page and
 * click sources, so the same code serves matched and recommended dishes.
 */
import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import {
  bundleTypeAttributes,
  itemTypeAttributes,
  kitchenAttributes,
  ratingAttributes,
  restaurantAttributes,
} from '@/analytics/commerceAttributes';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { InventoryUtil, missingIngredientAttributes } from '@/module/meal';
import { ProductAction } from '@/platform/vendor/MParticle';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { FoundRestaurantRecord, MatchedDishRecord } from './type';

interface DishClick {
  restaurant: FoundRestaurantRecord;
  matchedItem: MatchedDishRecord;
  serviceTimeType: Maybe<string>;
  pageSource: string;
  clickSource: string;
  /**
   * Read for the spot attributes, where a missing option counts as delivery.
   */
  diningOption?: TolvikDiningOptionView;
}

function dishAttributes({ matchedItem: dish, restaurant, pageSource, clickSource }: DishClick) {
  // Missing values are treated in two ways. Flags and counts fall back to false or 0 and are still
  // sent as such, while a false global flag or an empty taxonomy name becomes undefined. A bundle
  // takes a fixed set of type attributes; for other dishes they are worked out from the dish.
  return {
    Menu_Item_ID: dish.dish_id,
    Menu_Item_Name: dish.dish_name,
    Brand_Item_ID: dish.brand_item_id ?? '',
    Out_Of_Stock: InventoryUtil.isSoldOut(dish.max_available_qty),
    Is_Customizable: dish.is_customizable ?? false,
    Number_Images: dish.number_of_images ?? 0,
    Image_ID: FormatUtil.getImageID(dish.thumbnail_image_url ?? ''),
    ...ratingAttributes(dish.taste_rating),
    Page_Source: pageSource,
    Click_Source: clickSource,
    Is_Global_Item: dish.is_global_item || undefined,
    Item_Taxonomy_Level2: dish.classification_level_2_name || undefined,
    ...(dish.is_bundle_item ? bundleTypeAttributes : itemTypeAttributes(dish)),
    ...missingIngredientAttributes(dish, dish.is_bundle_item),
    Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(restaurant.status),
  };
}

/** Logs a tap on a dish that matched the search. */
export function logDishClick(click: DishClick): void {
  const { restaurant, matchedItem: dish, diningOption } = click;
  // One tap stands for a quantity of 1, and a dish without a base price is logged at 0. The dish
  // id serves as the transaction id too. Among the event attributes a later spread wins over an
  // earlier one with the same key.
  logCommerceEvent({
    action: ProductAction.Click,
    products: [
      {
        name: dish.dish_name ?? '',
        id: dish.dish_id,
        price: dish.base_price ?? 0,
        quantity: 1,
        attributes: dishAttributes(click),
      },
    ],
    transaction: { id: dish.dish_id },
    attributes: {
      ...restaurantAttributes({
        id: restaurant.id,
        nameView: restaurant.restaurant_name_view,
        brandCategory: restaurant.formatted_restaurant_brand_category,
      }),
      Dining_Option: 'Delivery',
      ...cartTransactionAttributes(restaurant.id),
      ...multiRestaurantAttributes(),
      ...kitchenAttributes({
        serviceTimeType: click.serviceTimeType,
        hdr: { id: restaurant.hdr_id, name: restaurant.hdr_name },
        takesScheduledOrders: restaurant.support_schedule_order,
      }),
      ...RLPEvent.getTolvikSpotAttributes({
        dining_option: diningOption ?? TolvikDiningOptionView.DELIVERY,
        brand_category: restaurant.brand_category,
      }),
    },
  });
}
