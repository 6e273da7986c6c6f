/*
 * Reports a quick add from the restaurant page as an add-to-cart commerce event. Three loggers,
 * for a category card, a Go-To and a recommended dish, work out the price, the revenue and the
 * attributes that set their case apart, then hand them to logQuickAdd. That function builds the
 * shared attributes from the cart response, the page's restaurant and the membership in the store,
 * and spreads the caller's extras last, so an extra replaces a shared attribute of the same name.
 */
import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import {
  anchorAttributes,
  catalogueAttributes,
  customerAttributes,
  inventoryAttributes,
  itemTypeAttributes,
  restaurantAttributes,
} from '@/analytics/commerceAttributes';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { getRootState } from '@/framework';
import { AddToCard$PageSource, IDPSource, MealUtil } from '@/module/meal';
import { MembershipUtil } from '@/module/membership';
import { ProductAction } from '@/platform/vendor/MParticle';
import type { AddToCartResponse } from '@/service/api/records/cart';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type {
  MenuItemSummary,
  RDPRecommendationRestaurant,
  RecommendedDishRecord,
  RestaurantDetailRecord,
  RestaurantDetailRouteParams,
} from '../type';
import { recommendedDishOOSIds } from './clicks';
import { pageKitchenAttributes, pageRestaurantAttributes, statusTextOf } from './pageViewed';

export interface QuickAdded {
  /**
   * The dish's identity and the cart's id are read from this response, so an add can be logged
   * only once it has been answered.
   */
  cartResponse: AddToCartResponse;
  /** The page's restaurant and parameters. */
  restaurantInfo: RestaurantDetailRecord;
  /**
   * Null is allowed: the anchor attributes then start from an empty object, and the search
   * attributes are undefined.
   */
  routerParams: RestaurantDetailRouteParams | null;
  diningOption: Maybe<TolvikDiningOptionView>;
  /** From 0. */
  itemPosition: Maybe<number>;
  /** The dish is also listed under "From Your Search". */
  isFromYourSearch: boolean;
}

/** What differs between the three kinds of quick add. */
interface AddDetails {
  /**
   * Kept apart from the revenue because a Go-To can have two amounts: its saved base price here
   * and the card's price as revenue.
   */
  price: number;
  revenue: number;
  /**
   * Spread last into the product's attributes. A Go-To replaces the default
   * Num_Selected_Customizations of 0 this way.
   */
  item: object;
  /**
   * Spread last into the event's attributes. A recommended dish uses it to put its own restaurant
   * in place of the page's.
   */
  event: object;
}

function logQuickAdd(added: QuickAdded, { price, revenue, item, event }: AddDetails): void {
  const { cartResponse, restaurantInfo: restaurant, diningOption, itemPosition } = added;
  const { added_item: dish, cart_summary: cart } = cartResponse;
  const { membership } = getRootState().app.user;
  // These defaults describe an add without choices. Positions come in from 0 and are reported from
  // 1, so 0 becomes 1; the test is against null because a plain truth test would lose the first
  // card. A rating of 0 is sent as an empty string, like a missing one.
  const attributes = {
    Menu_Item_ID: dish.menu_item_id,
    Menu_Item_Name: dish.menu_item_name,
    ...itemTypeAttributes(dish),
    Page_Source: AddToCard$PageSource.RDP,
    Item_Rating_Visible: false,
    Item_Rating: dish.rating?.taste_rating || '',
    Brand_Item_ID: dish.brand_item_id ?? '',
    Num_Selected_Customizations: 0,
    Customization_Added: 0,
    Customization_Removed: 0,
    Item_Position: itemPosition == null ? undefined : itemPosition + 1,
    ...item,
  };
  // The order of the spreads matters: a later group overwrites equal keys of an earlier one, and
  // the caller's event attributes have to stay at the end.
  logCommerceEvent({
    action: ProductAction.AddToCart,
    products: [{ name: dish.menu_item_name, id: dish.menu_item_id, price, quantity: 1, attributes }],
    transaction: { id: cart.cart_id, revenue },
    attributes: {
      ...pageRestaurantAttributes(restaurant),
      ...anchorAttributes(added.routerParams ?? {}),
      ...cartTransactionAttributes(restaurant.id),
      ...multiRestaurantAttributes(),
      ...pageKitchenAttributes(restaurant),
      Restaurant_Status: statusTextOf(restaurant),
      ...RLPEvent.getTolvikSpotAttributes({
        dining_option: diningOption,
        brand_category: restaurant.brand_category,
      }),
      ...customerAttributes(
        diningOption,
        membership && MembershipUtil.formatAccountMembershipStatus(membership),
      ),
      ...event,
    },
  });
}

/**
 * Whether the dish can be customized comes from the card, while whether it was customized and how
 * many are left come from the response.
 */
const stockAttributes = (
  { added_item }: AddToCartResponse,
  isCustomizable: Maybe<boolean>,
  isMaxQuantityHit: boolean,
) =>
  inventoryAttributes({
    isCustomizable,
    isMaxQuantityHit,
    isCustomized: added_item.is_item_customized,
    availableQuantity: added_item.inventory_available_quantity,
  });

function cardAttributes(item: MenuItemSummary, response: AddToCartResponse, tagName: Maybe<string>) {
  const limit = item.max_available_qty;
  // A limit that is not a number never counts as hit. With a limit of 5, an item_count of 4 leaves
  // 1 and gives true; a count of 3 leaves 2 and gives false.
  const isLimitHit = typeof limit === 'number' && limit - response.cart_summary.item_count <= 1;
  return {
    ...stockAttributes(response, item.customizable, isLimitHit),
    Menu_Item_Type: FormatUtil.formatMenuItemType(item.sub_type),
    ...catalogueAttributes(item),
    ...MParticleEventUtil.getSpotLight(
      item.featured_collection_badge_info?.featured_collection_name,
      tagName,
    ),
    Ingredient_OOS_IDs: MealUtil.getIngredientOOSIdsString(item.oos_ingredient_items ?? []) || undefined,
  };
}

/**
 * Gives false for a dish outside the search's matches, and spreading false adds nothing. Callers
 * spread the result after their own Source, so for a match the search replaces that Source while
 * Click_Source stays.
 */
const searchAttributes = ({ isFromYourSearch, routerParams: params }: QuickAdded) =>
  isFromYourSearch && {
    Source: IDPSource.FROM_YOUR_SEARCH,
    Query_ID: params?.queryId,
    Search_Term: params?.searchQuery,
  };

export const quickAdd = harmless(
  'ADD_TO_CART',
  (added: QuickAdded, item: MenuItemSummary, menuCategoryName: Maybe<string>) => {
    const price = FormatUtil.formatPriceToNumber(item.formatted_price);
    // Taken from the response and passed on explicitly. The resulting attributes replace those
    // that logQuickAdd gets from the same two helpers without this list.
    const restaurants = added.cartResponse.cart_summary.cart_restaurants;
    logQuickAdd(added, {
      price,
      revenue: price,
      item: {
        ...cardAttributes(item, added.cartResponse, item.spotlight_tag?.name),
        Source: 'RDP Quick Add',
        Click_Source: 'Category Item Card',
        RDP_Menu_Category_Name: menuCategoryName ?? '',
      },
      event: {
        ...cartTransactionAttributes(added.restaurantInfo.id, restaurants),
        ...multiRestaurantAttributes(restaurants),
      },
    });
  },
);

/**
 * A saved base price wins even when it is 0, since only null or undefined falls back to the card's
 * price. The number of customizations is the number of saved values over all options: two options
 * with 2 and 1 values give 3, and a dish without saved options gives 0.
 */
export const quickAddGoTos = harmless('ADD_TO_CART', (added: QuickAdded, item: MenuItemSummary) => {
  const saved = item.go_tos_menu_item_info;
  const cardPrice = FormatUtil.formatPriceToNumber(item.formatted_price);
  logQuickAdd(added, {
    price: saved?.base_price ?? cardPrice,
    revenue: cardPrice,
    item: {
      ...cardAttributes(item, added.cartResponse, "Go-To's"),
      Source: "Spotlight_Category_Go-To's",
      Click_Source: "Spotlight Category Go-To's",
      Num_Selected_Customizations: saved?.options?.flatMap((option) => option.option_values).length ?? 0,
      ...searchAttributes(added),
    },
    event: {},
  });
});

/**
 * The event attributes move the restaurant, the cart transaction and the status to the recommended
 * restaurant, while the brand category and the anchor still come from the page. A missing base
 * price counts as 0 in both amounts, and the quantity limit is reported as not hit.
 */
export const quickAddCrossSell = harmless(
  'ADD_TO_CART',
  (added: QuickAdded, item: RecommendedDishRecord, restaurant: RDPRecommendationRestaurant) =>
    logQuickAdd(added, {
      price: item.base_price ?? 0,
      revenue: item.base_price ?? 0,
      item: {
        ...stockAttributes(added.cartResponse, item.customizable, false),
        Source: 'RDP Recommendation',
        Click_Source: 'RDP Recommendation',
        Menu_Item_Type: '',
        ...catalogueAttributes(item),
        Ingredient_OOS_IDs: recommendedDishOOSIds(item),
        ...searchAttributes(added),
      },
      event: {
        ...restaurantAttributes({
          id: restaurant.restaurant_id,
          nameView: restaurant.restaurant_name_view,
          brandCategory: added.restaurantInfo.formatted_brand_category,
        }),
        ...cartTransactionAttributes(restaurant.restaurant_id),
        Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(restaurant.restaurant_status),
        Scheduling_Status: MParticleEventUtil.getScheduleStatus(restaurant.support_schedule_order),
      },
    }),
);
