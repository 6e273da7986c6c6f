/*
 * Collects the attributes for the analytics events of a marketplace restaurant page, from the view
 * of the page to the click on an item. They come from the restaurant record and the page's state,
 * largely through helpers of the restaurantDetail module. Objects are merged by spreading, so when
 * a key occurs twice the later one wins and the order matters. Empty strings are removed only
 * where withoutEmpty is applied. Counts and positions rely on lists holding the rows of the one
 * menu on show, already ranked by getRowsOfMenu.
 */
import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import { catalogueAttributes } from '@/analytics/commerceAttributes';
import { customEvent } from '@/analytics/customEvent';
import { harmless } from '@/analytics/harmless';
import { IDPEvent, IDPViewed$PageSource, MealUtil } from '@/module/meal';
import {
  type AboutPageInformationType,
  estimateAttributes,
  getSourceOfTap,
  logItemClick,
  pageKitchenAttributes,
  pageRestaurantAttributes,
  RDPUtil,
  RestaurantDetailEvent,
  statusTextOf,
} from '@/module/restaurantDetail';
import type { MenuItemSummary, RestaurantDetailRecord } from '@/module/restaurantDetail/type';
import { RLPEvent } from '@/service/RLPEvent';
import { FormatUtil } from '@/shared/FormatUtil';
import { SpotlightTagTypeView, type TolvikDiningOptionView } from '@/shared/vocabulary';
import { MPDUtils } from './MPDUtils';
import { type MPDListItem, MPDListItemType, type MPRestaurantDetailState } from './type';

/**
 * Drops nothing but empty strings. 0, false, null and undefined pass, so a count of 0 is kept.
 */
const withoutEmpty = (attributes: object): object =>
  Object.fromEntries(Object.entries(attributes).filter(([, value]) => value !== ''));

const isSoldOut = (item: MenuItemSummary) => MealUtil.isItemSoldOut(item.max_available_qty);

const missingIngredientsOf = (item: MenuItemSummary) =>
  MealUtil.getIngredientOOSIdsString(item.oos_ingredient_items ?? []);

function menuAttributes(lists: readonly MPDListItem[]) {
  // Headers and other rows without a menu_item fall out here, while Number_Menu_Item counts every
  // Item row, so the two totals can differ.
  const items = lists.flatMap(({ item }) => item?.menu_item ?? []);
  const soldOutIds = items.filter(isSoldOut).map(({ id }) => id);
  // An empty ingredient text is falsy, so the filter leaves just the items that lack something.
  const lacking = items
    .filter(missingIngredientsOf)
    .map((item) => `(${item.id}: ${missingIngredientsOf(item)})`);
  return {
    Number_Menu_Item: MPDUtils.countRows(lists, MPDListItemType.Item),
    Out_Of_Stock_Item_Count: soldOutIds.length,
    Out_Of_Stock_Menu_Item_IDs: soldOutIds.join(', '),
    Item_Spotlight_Shown: items.some((item) => item.spotlight_tag?.type === SpotlightTagTypeView.PILL),
    Ingredient_OOS_Menu_Item_IDs: lacking.join(', ') || undefined,
  };
}

function pageViewedAttributes(restaurant: RestaurantDetailRecord, page: MPRestaurantDetailState) {
  // Expects the state as it is after a change of menu: currentMenuHours gives the name and the id,
  // lists the counts. Menus_Available names the menus serving at this moment, which need not
  // include the one on show.
  const { currentMenuHours, menuHoursList, routerParams: params, activeDiningOption: dining_option } = page;
  return {
    Menus_Available: MPDUtils.getMenusAvailableIDs(menuHoursList),
    Menu_Name: currentMenuHours,
    Menu_ID: menuHoursList.find(({ name }) => name === currentMenuHours)?.id,
    ...withoutEmpty({ ...pageRestaurantAttributes(restaurant), Primary_Cuisine: restaurant.cuisine_name }),
    ...menuAttributes(page.lists),
    Restaurant_Status: statusTextOf(restaurant),
    Restaurant_Rating_Visible: typeof restaurant.restaurant_rating?.taste_rating === 'number',
    Search_Term: params?.searchQuery,
    Query_ID: params?.queryId || undefined,
    ...pageKitchenAttributes(restaurant),
    HDR_ID: restaurant.hdr_info?.id,
    HDR_Name: restaurant.hdr_info?.name,
    Page_Source: RDPUtil.formatRDPViewedPageSource(params?.pageSource),
    Click_Source: RDPUtil.formatRDPViewedClickSource(params?.pageSource),
    Source_Of_Tap: getSourceOfTap(restaurant),
    ...RLPEvent.getTolvikSpotAttributes({ dining_option, brand_category: restaurant.brand_category }),
    ...cartTransactionAttributes(restaurant.id),
    ...multiRestaurantAttributes(),
    ...estimateAttributes(restaurant, dining_option),
  };
}

/**
 * Ranks start at 0 and reported positions at 1, so rank 0 becomes 1. The check is for null because
 * 0 is a valid rank, that of the first row.
 */
const positionOf = (rank: number | null | undefined) => (rank == null ? undefined : rank + 1);

const clickedItemAttributes = (item: MenuItemSummary, row: MPDListItem, lists: readonly MPDListItem[]) => {
  // These two are taken out of details so that withoutEmpty below can't drop them; they are sent
  // even when empty.
  const { Item_Type, Menu_Item_Type, ...details } = IDPEvent.getIDPAttr(item);
  return {
    ...MealUtil.getIDPSource({ pageSource: IDPViewed$PageSource.RDP }),
    Number_Menu_Items: MPDUtils.countRows(lists, MPDListItemType.Item),
    Total_Category_Count: MPDUtils.countRows(lists, MPDListItemType.Category),
    Menu_Ranking: positionOf(row.itemRank),
    Category_Ranking: positionOf(row.categoryRank),
    Item_Category_Ranking: positionOf(row.itemIndexInCategory),
    Category_Number_Menu_Items: row.categoryNumberMenuItems || undefined,
    Out_Of_Stock: isSoldOut(item),
    Item_Spotlight: !!item.spotlight_tag,
    Is_Customizable: item.customizable ?? false,
    Item_Type,
    Menu_Item_Type,
    ...catalogueAttributes(item),
    ...withoutEmpty({
      ...details,
      RDP_Menu_Category_Name: row.category.name,
      Brand_Item_ID: item.brand_item_id,
      Ingredient_OOS_IDs: isSoldOut(item) ? '' : missingIngredientsOf(item),
    }),
  };
};

interface ItemClick {
  restaurantInfo: RestaurantDetailRecord;
  listItem: MPDListItem;
  /**
   * The rows of the menu on show, used for the totals; the ranks of listItem refer to these same
   * rows.
   */
  lists: readonly MPDListItem[];
  diningOption: TolvikDiningOptionView;
}

export const MPRestaurantDetailEvent = {
  logMPRestaurantDetailPageViewed: customEvent('Restaurant_Detail_Page_Viewed', pageViewedAttributes),

  logRestaurantAboutPageViewed: customEvent(
    'Restaurant_About_Page_Viewed',
    (restaurant: RestaurantDetailRecord, hasItemsInCart: boolean, type: AboutPageInformationType) => ({
      Items_In_Cart: hasItemsInCart,
      ...pageRestaurantAttributes(restaurant),
      Primary_Cuisine: restaurant.cuisine_name ?? '',
      Brand_Category: FormatUtil.getBrandCategoryTxt(restaurant.brand_category),
      Information_Type: type,
    }),
  ),

  logRDPBottomViewed(restaurant: RestaurantDetailRecord | null): void {
    // Before the restaurant has loaded there is nothing to report, so null is accepted and
    // ignored.
    if (restaurant) RestaurantDetailEvent.logRDPBottomViewed(restaurant);
  },

  logMPItemClick: harmless(
    'RDP_ITEM_CLICK',
    ({ restaurantInfo, listItem, lists, diningOption }: ItemClick) => {
      // A category header has no item and a bundle may come without a menu_item; neither logs a
      // click.
      const item = listItem.item?.menu_item;
      if (!item) return;
      // Service_Time_Type is split off to go through withoutEmpty, while the other kitchen
      // attributes keep their empty strings.
      const { Service_Time_Type, ...kitchen } = pageKitchenAttributes(restaurantInfo);
      logItemClick(
        {
          id: item.id,
          name: item.item_name ?? '',
          price: FormatUtil.formatPriceToNumber(item.formatted_price),
          attributes: clickedItemAttributes(item, listItem, lists),
        },
        {
          restaurantId: restaurantInfo.id,
          brandCategory: restaurantInfo.brand_category,
          diningOption,
          attributes: {
            ...withoutEmpty({ ...pageRestaurantAttributes(restaurantInfo), Service_Time_Type }),
            ...kitchen,
          },
        },
      );
    },
  ),
};
