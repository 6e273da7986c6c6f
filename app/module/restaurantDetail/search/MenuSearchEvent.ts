/*
 * Builds and sends the analytics events of the menu search. Helpers each describe one part, namely
 * the page, the search, the size of its result, a dish's rank and the dish itself, and the events
 * at the end combine them. The search is handed in by the caller, while the restaurant, dining
 * option and cart are read from the store at the moment an event is sent. An event that goes out
 * late therefore describes the page as it is by then.
 */
import { anchorAttributes, bundleTypeAttributes, itemTypeAttributes } from '@/analytics/commerceAttributes';
import { customEvent } from '@/analytics/customEvent';
import { harmless } from '@/analytics/harmless';
import { getItemPositions } from '@/analytics/menuAttributes';
import { getRootState } from '@/framework';
import { IDPViewed$PageSource, InventoryUtil, MealUtil } from '@/module/meal';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { ItemTypeView, type TolvikDiningOptionView } from '@/shared/vocabulary';
import { logItemClick } from '../events/clicks';
import { pageKitchenAttributes, pageRestaurantAttributes, statusTextOf } from '../events/pageViewed';
import { categoriesOf, describeEntry, findEntry, getCategoryItemIngredientOOSIds } from '../menuEntry';
import type { MenuSearchDish, RestaurantDetailRecord } from '../type';
import { type MenuSearch, resultCategoriesOf, searchedPage } from './MenuSearchUtil';
import type { DishResult } from './type';

/**
 * With no restaurant loaded, the brand falls back to an empty text. The cart is reduced to a yes
 * or no, so a count of 0 gives false, and a dining option without a text is left undefined.
 */
const pageAttributes = (
  restaurant: RestaurantDetailRecord | null,
  diningOption: Maybe<TolvikDiningOptionView>,
) => ({
  ...pageRestaurantAttributes(restaurant),
  Brand_Category: restaurant?.formatted_brand_category ?? '',
  Restaurant_Status: statusTextOf(restaurant),
  Items_In_Cart: !!getRootState().app.cart.cartInfo.cart_summary.item_count,
  Dining_Option: FormatUtil.getDiningOptionTxt(diningOption) || undefined,
});

function searchAttributes({ routerParams, queryTerm, menuSearchResponse }: MenuSearch) {
  // The brand category in the search's own parameters decides which restaurant page is read. The
  // dining option comes from that page's route parameters, not from its active option.
  const page = searchedPage(routerParams);
  return {
    ...pageAttributes(page.restaurantInfo, page.routerParams.diningOption),
    Search_Term: queryTerm,
    Actual_Search_Term: queryTerm,
    Search_Method: 'Instant',
    Query_ID: menuSearchResponse.menu_search_query_history_id,
  };
}

function resultAttributes(search: MenuSearch) {
  const { categoriesLength, itemsLength } = getItemPositions(
    resultCategoriesOf(search.menuSearchResponse),
    0,
  );
  return {
    ...searchAttributes(search),
    Menu_Category_Result_Count: categoriesLength,
    Menu_Item_Result_Count: itemsLength,
  };
}

/**
 * categoryIndex refers to the categories of all menus in one list, and index to the dish within
 * its category. Both start at 0, while the rankings sent start at 1, hence each + 1. A dish at
 * index 2 of the first category gets an Item_Category_Ranking of 3 and a Category_Ranking of 1.
 */
function rankingAttributes({ menuSearchResponse }: MenuSearch, { categoryIndex, index }: DishResult) {
  const positions = getItemPositions(resultCategoriesOf(menuSearchResponse), categoryIndex);
  return {
    Query_ID: menuSearchResponse.menu_search_query_history_id,
    Number_Menu_Items: positions.itemsLength,
    Menu_Ranking: positions.menuRanking + index + 1,
    Category_Number_Menu_Items: positions.categoriesLength,
    Category_Ranking: categoryIndex + 1,
    Item_Category_Ranking: index + 1,
    Total_Category_Count: positions.categoriesLength,
  };
}

function dishAttributes(dish: MenuSearchDish, restaurant: RestaurantDetailRecord | null) {
  // Stock is looked up in the restaurant's loaded menu by the dish's id. If the dish isn't found
  // there, it is reported as not out of stock and without missing ingredients.
  const entry = findEntry(categoriesOf(restaurant), dish.dish_id);
  const images = dish.feature_image_keys ?? [];
  // Missing fields become false, 0 or an empty text here, except the spotlight tag and the
  // ingredient ids, which stay undefined. Whatever isn't a menu item gets the bundle attributes,
  // so a new item type would be reported as a bundle.
  return {
    Out_Of_Stock: !!entry && InventoryUtil.isSoldOut(describeEntry(entry).maxQuantity),
    Ingredient_OOS_IDs: (entry && getCategoryItemIngredientOOSIds(entry)) || undefined,
    Item_Spotlight: !!dish.spotlight_tag,
    Spotlight_Tag: dish.spotlight_tag?.name,
    Is_Customizable: dish.customizable ?? false,
    Number_Images: images.length,
    Image_ID: images[0] ? FormatUtil.getImageID(images[0]) : '',
    Brand_Item_ID: dish.brand_item_id ?? '',
    ...(dish.item_type_view === ItemTypeView.MENU_ITEM
      ? { ...itemTypeAttributes(dish), Menu_Item_Type: FormatUtil.formatMenuItemType(dish.sub_type) }
      : bundleTypeAttributes),
  };
}

/**
 * Each event pairs a name with a function that turns the caller's arguments into attributes. The
 * search events take the whole search and not single fields, so the term, the query id and the
 * results in one event belong together.
 */
export const MenuSearchEvent = {
  searchIconClickEvent: customEvent(
    'RDP_Search_Icon_Clicked',
    (brandCategory: string, diningOption: Maybe<TolvikDiningOptionView>) => ({
      ...pageAttributes(getRootState().app.detail.restaurantInfo, diningOption),
      // This event alone spells the name with a small c.
      Brand_Category: undefined,
      Brand_category: brandCategory || undefined,
    }),
  ),

  sendSearchPerformedEvent: customEvent('RDP_Search_Performed', resultAttributes),

  sendNoResultEvent: customEvent('RDP_Search_No_Results', (search: MenuSearch) => {
    const attributes = searchAttributes(search);
    // Only this event sends an empty text for a missing dining option; the others leave it
    // undefined.
    return { ...attributes, Dining_Option: attributes.Dining_Option ?? '' };
  }),

  searchResultClickEvent: customEvent(
    'RDP_Search_Result_Click',
    (search: MenuSearch, result: DishResult) => ({
      ...resultAttributes(search),
      Menu_Item_Name: result.dish.dish_name ?? '',
      Menu_Item_ID: result.dish.dish_id,
      Result_Type: 'Menu Item',
      Overall_Result_Position: rankingAttributes(search, result).Menu_Ranking,
      Brand_Item_ID: result.dish.brand_item_id ?? '',
    }),
  ),

  menuItemClick: harmless('RDP_SEARCH_ITEM_CLICK', (search: MenuSearch, result: DishResult) => {
    const { dish } = result;
    const { restaurantInfo: restaurant, routerParams } = searchedPage(search.routerParams);
    const { diningOption } = routerParams;
    // Describes the dish and its place in the results. What concerns the page goes into the second
    // argument below, so the two sets stay apart.
    const attributes = {
      ...MealUtil.getIDPSource({ pageSource: IDPViewed$PageSource.RDP_SEARCH }),
      ...rankingAttributes(search, result),
      ...dishAttributes(dish, restaurant),
    };
    // The price arrives as a formatted text such as $5.00 and is passed on as a number. The
    // restaurant's fields may be undefined if its page has no data.
    logItemClick(
      {
        id: dish.dish_id,
        name: dish.dish_name ?? '',
        price: FormatUtil.formatPriceToNumber(dish.price),
        attributes,
      },
      {
        restaurantId: restaurant?.id,
        brandCategory: restaurant?.brand_category,
        diningOption,
        attributes: {
          ...pageRestaurantAttributes(restaurant),
          Brand_Category: restaurant?.formatted_brand_category ?? '',
          ...anchorAttributes(routerParams),
          ...pageKitchenAttributes(restaurant),
          Dining_Option: FormatUtil.getDiningOptionTxt(diningOption) || undefined,
        },
      },
    );
  }),
};
