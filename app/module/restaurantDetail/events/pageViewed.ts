/*
 * Computes the attributes that describe a viewed restaurant page; sending them is left to the
 * caller. pageViewedAttributes merges the restaurant, its list rows and the route's parameters
 * into one flat object, in which a later spread replaces an earlier key, so the order of the parts
 * matters. getViewedItemInfoAttributes flattens the rows into menu entries and derives the stock
 * and spotlight figures from them. The small builders for restaurant and kitchen attributes are
 * shared with the click events, so that both describe a restaurant alike.
 */
import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import { kitchenAttributes, restaurantAttributes } from '@/analytics/commerceAttributes';
import { PageSources } from '@/analytics/PageSources';
import { MealUtil } from '@/module/meal';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import {
  RDPListItemType,
  SpotlightTagTypeView,
  TolvikCategoryViewV2$CategoryFlag,
  TolvikDiningOptionView,
  TolvikRestaurantStatusView,
} from '@/shared/vocabulary';
import { describeEntry } from '../menuEntry';
import { checkIsSectionType } from '../menuRows';
import {
  type MenuCategoryItem,
  type RDPListData,
  type RDPListRow,
  type RestaurantDetailRecord,
  type RestaurantDetailRouteParams,
  RestaurantDetailSourceType,
} from '../type';
import { formatRDPViewedClickSource, formatRDPViewedPageSource } from './sources';

export const pageRestaurantAttributes = (restaurant: Maybe<RestaurantDetailRecord>) =>
  restaurantAttributes({
    id: restaurant?.id,
    nameView: restaurant?.restaurant_name_view,
    brandCategory: restaurant?.formatted_brand_category,
  });

export const pageKitchenAttributes = (restaurant: Maybe<RestaurantDetailRecord>) =>
  kitchenAttributes({
    serviceTimeType: restaurant?.service_time_type,
    hdr: restaurant?.hdr_info,
    takesScheduledOrders: restaurant?.support_schedule_order,
  });

export const statusTextOf = (restaurant: Maybe<RestaurantDetailRecord>): string =>
  FormatUtil.getEventRestaurantStatusV2(restaurant?.status, restaurant?.convert_paused_to_available);

/**
 * A function and not a constant, because PageSources.RDPViewedPageSource is shared state that has
 * to be read at the time of the event. Both attributes derive from that one value.
 */
export const viewedSourceAttributes = () => ({
  Page_Source: formatRDPViewedPageSource(PageSources.RDPViewedPageSource),
  Click_Source: formatRDPViewedClickSource(PageSources.RDPViewedPageSource),
});

/**
 * Either sign is enough: a custom key, or the category's SPOTLIGHT flag.
 */
const isSpotlight = ({ sectionInfo }: RDPListRow): boolean =>
  !!sectionInfo.customKey ||
  sectionInfo.categoryInfo.category_flag === TolvikCategoryViewV2$CategoryFlag.SPOTLIGHT;

const spotlightName = ({ type, sectionInfo }: RDPListRow): string =>
  type === RDPListItemType.GO_TOS_SECTION
    ? "Go-To's"
    : (sectionInfo.customKey ?? sectionInfo.categoryInfo.name);

/**
 * A carousel row yields each of its entries, an ordinary row its single one, and a row without
 * item info none. flatMap accepts the single entry as well as the arrays.
 */
const entriesIn = (rows: readonly RDPListRow[]): MenuCategoryItem[] =>
  rows.flatMap(
    ({ itemInfo }) =>
      itemInfo?.carouselList?.map((entry) => entry.categoryItem) ?? itemInfo?.categoryItem ?? [],
  );

/**
 * Keeps the order of first appearance and drops empty texts: "a", "", "a", "b" becomes "a", "b".
 */
const distinct = (texts: readonly string[]): string[] => [...new Set(texts)].filter(Boolean);

/** "(dish id: ingredient numbers)" for each dish that is available but lacks ingredients. */
function missingIngredientsText(entries: readonly MenuCategoryItem[]): string {
  // A dish stands for itself. A bundle is replaced by the dishes among its choice values, without
  // those that are sold out, so the IDs listed are dish IDs and not the bundle's.
  const dishes = entries
    .filter((entry) => !describeEntry(entry).soldOut)
    .flatMap(({ menu_item, bundle_item }) =>
      menu_item
        ? { id: menu_item.id, missing: menu_item.oos_ingredient_items }
        : (bundle_item?.choices ?? [])
            .flatMap((choice) => choice.choice_values ?? [])
            .filter((value) => !MealUtil.isItemSoldOut(value.max_available_qty))
            .map((value) => ({ id: value.menu_item_id, missing: value.oos_ingredient_items })),
    )
    .filter(({ missing }) => missing?.length);
  // A dish can occur in several sections or bundles. The map keeps one entry for each ID, at its
  // first position and with the last text, so dishes 12, 15 and 12 again give two pairs of
  // brackets.
  const byDish = new Map(dishes.map(({ id, missing }) => [id, MealUtil.getIngredientOOSIdsString(missing)]));
  return [...byDish].map(([id, numbers]) => `(${id}: ${numbers})`).join(', ');
}

/** The stock and spotlight figures of a menu. */
export function getViewedItemInfoAttributes({ data: rows, listTotal }: RDPListData) {
  // Entries are not made distinct here. A sold-out dish that appears under a popular section and
  // again in its own category adds 2 to Out_Of_Stock_Item_Count, but its ID and name are listed
  // once.
  const entries = entriesIn(rows);
  const items = entries.map(describeEntry);
  const soldOut = items.filter((item) => item.soldOut);
  // These rows serve two purposes: their entries give the item names and IDs, while the category
  // names come from just those rows that pass checkIsSectionType, so that item rows do not repeat
  // them.
  const spotlightRows = rows.filter(isSpotlight);
  const spotlightItems = entriesIn(spotlightRows).map(describeEntry);
  // The first popular row supplies the run ID; without one the attribute is an empty string.
  const popular = rows.find(({ type }) => type === RDPListItemType.POPULAR_SECTION);
  return {
    Number_Menu_Item: listTotal,
    Out_Of_Stock_Item_Count: soldOut.length,
    Out_Of_Stock_Menu_Item_IDs: distinct(soldOut.map(({ id }) => id)).join(),
    Out_Of_Stock_Menu_Item_Names: distinct(soldOut.map(({ name }) => name)).join(),
    Item_Spotlight_Shown: items.some(({ spotlight }) => spotlight?.type === SpotlightTagTypeView.PILL),
    Spotlight_Category_Shown: spotlightRows
      .filter(({ type }) => checkIsSectionType(type))
      .map(spotlightName)
      .join(),
    Spotlight_Category_Menu_Item_Names: distinct(spotlightItems.map(({ name }) => name)).join(', '),
    Spotlight_Category_Menu_Item_Ids: distinct(spotlightItems.map(({ id }) => id)).join(', '),
    Spotlight_Category_Run_IDs: popular?.sectionInfo.categoryInfo.category_run_id ?? '',
    Ingredient_OOS_Menu_Item_IDs: missingIngredientsText(entries) || undefined,
  };
}

/**
 * Only these two statuses are passed on as they are; any other, including a paused restaurant,
 * counts as "All Nearby".
 */
export const getSourceOfTap = ({ status }: RestaurantDetailRecord): string =>
  status === TolvikRestaurantStatusView.OPENING_SOON || status === TolvikRestaurantStatusView.CLOSED
    ? status
    : 'All Nearby';

/** The dining options that have a time estimate. */
export const changeHDRTimeToDiningOptionsTxt = (restaurant: RestaurantDetailRecord): string =>
  [restaurant.delivery_eta_time_range && 'Delivery', restaurant.pickup_eta_time_range && 'Pickup']
    .filter(Boolean)
    .join(', ');

export function estimateAttributes(
  restaurant: RestaurantDetailRecord,
  diningOption: Maybe<TolvikDiningOptionView>,
) {
  const isPickup = diningOption === TolvikDiningOptionView.PICKUP;
  // Anything but pickup, a missing dining option included, falls to the delivery estimate.
  const range = isPickup ? restaurant.pickup_eta_time_range : restaurant.delivery_eta_time_range;
  // A missing range or date gives an empty string in both the local and the UTC attributes, so
  // these keys are present in every event.
  const localTime = (date: Maybe<Date>) => (date ? FormatUtil.formatDate(date, true, true) : '');
  const utcTime = (date: Maybe<Date>) => (date ? FormatUtil.formatDateTimeUTC(date) : '');
  return {
    Delivery_Time_Data_Source: 'HDR Portal',
    Delivery_Time_Lower: localTime(range?.min_time),
    Delivery_Time_Upper: localTime(range?.max_time),
    Delivery_Time_Lower_UTC: utcTime(range?.min_time),
    Delivery_Time_Upper_UTC: utcTime(range?.max_time),
    Dining_Options_Available: changeHDRTimeToDiningOptionsTxt(restaurant) || undefined,
  };
}

export interface ViewedPage {
  restaurantInfo: RestaurantDetailRecord;
  flatListData: RDPListData;
  routerParams: RestaurantDetailRouteParams | null;
}

export function pageViewedAttributes({ restaurantInfo: restaurant, flatListData, routerParams }: ViewedPage) {
  // Without route parameters each read below gives undefined, so the fallbacks apply and the
  // optional groups are left out.
  const params = routerParams ?? {};
  const { diningOption } = params;
  // A clickSource from the route has to follow viewedSourceAttributes, whose Click_Source it
  // replaces; an empty one leaves that value alone. An empty sourceOfTap likewise falls back to
  // getSourceOfTap. The anchor attributes are added just for a page opened from a recommendation.
  return {
    ...pageRestaurantAttributes(restaurant),
    Primary_Cuisine: restaurant.cuisine_name ?? '',
    Restaurant_Status: statusTextOf(restaurant),
    Restaurant_Rating_Visible: typeof restaurant.restaurant_rating?.taste_rating === 'number',
    ...getViewedItemInfoAttributes(flatListData),
    ...pageKitchenAttributes(restaurant),
    HDR_ID: restaurant.hdr_info?.id,
    HDR_Name: restaurant.hdr_info?.name,
    ...viewedSourceAttributes(),
    ...(params.clickSource && { Click_Source: params.clickSource }),
    Source_Of_Tap: params.sourceOfTap || getSourceOfTap(restaurant),
    Search_Term: params.searchQuery ?? '',
    Query_ID: params.queryId || undefined,
    ...(params.source === RestaurantDetailSourceType.RDP_RECOMMENDATION && {
      Anchor_Restaurant: params.anchorRestaurantBrandName,
      Anchor_Restaurant_ID: params.anchorRestaurantId,
      RDP_Restaurant_Recommendation_ID: params.rdpRestaurantRecommendationEventId,
    }),
    ...RLPEvent.getTolvikSpotAttributes({
      dining_option: diningOption,
      brand_category: restaurant.brand_category,
    }),
    ...cartTransactionAttributes(restaurant.id),
    ...multiRestaurantAttributes(),
    Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
    ...estimateAttributes(restaurant, diningOption),
  };
}
