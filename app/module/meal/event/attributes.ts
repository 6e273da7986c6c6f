/*
 * Builds the attribute objects that the item events are put together from. There are two families:
 * one describes a dish being viewed, the other a dish being ordered, and each has one builder for
 * the surroundings and one for the dish itself. The small helpers at the top are shared by both.
 * The results are plain objects meant for spreading, so a key set later replaces an earlier one,
 * and a part that doesn't apply is spread as `false` or undefined and adds nothing.
 */
import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import {
  anchorAttributes,
  catalogueAttributes,
  customerAttributes,
  inventoryAttributes,
  itemTypeAttributes,
  kitchenAttributes,
  ratingAttributes,
  restaurantAttributes,
} from '@/analytics/commerceAttributes';
import { getCategoryName, getItemPositions } from '@/analytics/menuAttributes';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import type { AddedItemRecord } from '@/service/api/records/cart';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { RDPListItemType, type TolvikDiningOptionView } from '@/shared/vocabulary';
import { getIngredientOOSIdsString, isInStock } from '../rules/stock';
import type { DishPairing, ItemEventParams, ItemSearchInfo, MenuItemDetail } from '../type';

const FROM_YOUR_SEARCH = 'From Your Search';

/** The item screens report whole records; the cart's upsell row reports a card, which lacks many fields. */
export type ReportedDish = { [Field in keyof MenuItemDetail]?: Maybe<MenuItemDetail[Field]> } & {
  /**
   * Stands in for `base_price` on cards that don't have one.
   */
  price?: number;
};

export const statusAttribute = (item: MenuItemDetail) => ({
  Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(
    item.restaurant_status,
    item.convert_paused_to_available,
  ),
});

/**
 * The id is passed apart from the dish because views use the dish's own restaurant, while orders
 * use the one the opener named.
 */
const itemRestaurantAttributes = (item: MenuItemDetail, id: Maybe<string>) =>
  restaurantAttributes({
    id,
    nameView: item.restaurant_name_view,
    brandCategory: item.formatted_brand_category ?? '',
  });

const spotAttributes = (item: MenuItemDetail, diningOption: Maybe<TolvikDiningOptionView>) =>
  RLPEvent.getTolvikSpotAttributes({ dining_option: diningOption, brand_category: item.brand_category });

/**
 * The default applies just when `tag` is left out or undefined; a null given by the caller stays
 * null. Meal kits pass their own tag here.
 */
export const spotlightAttributes = (item: ReportedDish, tag: Maybe<string> = item.spotlight_tag?.name) =>
  MParticleEventUtil.getSpotLight(item.featured_collection_badge_info?.featured_collection_name, tag);

/**
 * An empty list text becomes undefined, so the attribute has no value when no ingredient is out.
 */
const ingredientAttribute = (item: ReportedDish) => ({
  Ingredient_OOS_IDs: getIngredientOOSIdsString(item.oos_ingredient_items) || undefined,
});

/** A view leaves the ingredients out when the whole dish is sold out. */
export const viewedIngredientAttribute = (item: MenuItemDetail) =>
  isInStock(item) && ingredientAttribute(item);

/**
 * The opener's params with the dish laid over them. `hdrId` is required, so callers send an empty
 * string when they know none.
 */
interface ViewContext extends ItemEventParams {
  item: MenuItemDetail;
  dishPairing?: Maybe<DishPairing>;
  hdrId: string;
}

/**
 * Whatever isn't named in the parameters is collected in `anchor` and handed to
 * `anchorAttributes`, so a new field of the opener's params gets there without a change here.
 */
export function getIDPViewedEventAttribute({
  item,
  dishPairing,
  diningOption,
  hdrId,
  ...anchor
}: ViewContext) {
  // No pairing and an empty pairing look the same from here on: nothing shown, and two empty
  // strings.
  const pairedDishes = dishPairing?.paired_menu_items ?? [];
  // Names and ids are joined in the same order, so the second name belongs to the second id. Two
  // dishes A and B give "A, B".
  return {
    ...itemRestaurantAttributes(item, item.restaurant_id),
    Pairings_Shown: pairedDishes.length > 0,
    Pairing_Items: pairedDishes.map((dish) => dish.menu_item_name).join(', '),
    Pairing_Item_IDs: pairedDishes.map((dish) => dish.menu_item_id).join(', '),
    ...anchorAttributes(anchor),
    ...cartTransactionAttributes(item.restaurant_id),
    ...multiRestaurantAttributes(),
    ...kitchenAttributes({
      serviceTimeType: item.service_time_type,
      hdr: { id: hdrId, name: item.hdr_basic_info?.name },
      takesScheduledOrders: item.support_schedule_order,
    }),
    ...spotAttributes(item, diningOption),
    ...customerAttributes(diningOption, undefined),
  };
}

/**
 * Works for whole records, cards and records that carry `item_name`, which wins over `name`.
 * Missing images count as 0, and the image id is then worked out from an empty address.
 */
export const getIDPAttr = (item: ReportedDish & { item_name?: string }) => ({
  Number_Images: item.large_images?.length ?? 0,
  Image_ID: FormatUtil.getImageID(item.large_images?.[0]?.image_url ?? ''),
  Menu_Item_Name: item.item_name ?? item.name,
  ...itemTypeAttributes(item),
  Menu_Item_Type: FormatUtil.formatMenuItemType(item.sub_type),
  ...ratingAttributes(item.rating?.taste_rating),
});

export interface ItemView extends Pick<ItemEventParams, 'rdpCategoryEventInfo' | 'rdpItemEventInfo'> {
  item: MenuItemDetail;
  dishPairing?: Maybe<DishPairing>;
  routeParams: Maybe<ItemEventParams>;
}

/**
 * Takes the opener's params as well as a view, since it reads nothing but the category. Null
 * params give false.
 */
export const isFromYourSearch = (params: Maybe<Pick<ItemEventParams, 'rdpCategoryEventInfo'>>): boolean =>
  params?.rdpCategoryEventInfo?.sectionType === RDPListItemType.FROM_YOUR_SEARCH_SECTION;

/**
 * Turns positions that start at 0 into ranks that start at 1. With `categoryIndex` 1 the category
 * ranks 2; with a `menuRanking` of 12 and an `itemIndex` of 2 the dish ranks 15 in the menu. A
 * missing `categoryIndex` means the first category.
 */
export function searchRankings({ menuCategories, categoryIndex = 0, itemIndex, item }: ItemSearchInfo) {
  const { itemsLength, categoriesLength, menuRanking } = getItemPositions(menuCategories, categoryIndex);
  // An index outside the list gives no dishes, and the rank inside the category is then 0, because
  // `findIndex` returns -1. The same 0 means that the dish isn't in its category.
  const dishes = menuCategories[categoryIndex]?.dishes ?? [];
  return {
    Number_Menu_Items: itemsLength,
    // The reports expect the number of categories here.
    Category_Number_Menu_Items: categoriesLength,
    Category_Ranking: categoryIndex + 1,
    Total_Category_Count: categoriesLength,
    Menu_Ranking: menuRanking + itemIndex + 1,
    Item_Category_Ranking: dishes.findIndex(({ dish_id }) => dish_id === item.dish_id) + 1,
  };
}

/** The dish's place in a menu search replaces its place in the menu. */
export function rankingAttributes(view: Omit<ItemView, 'item'>) {
  const { rdpCategoryEventInfo: category, rdpItemEventInfo: card, routeParams } = view;
  // Order matters: the search ranks come last and replace the menu's counts and ranks, while the
  // category name set above stays. Category and card are independent, so either may be missing and
  // takes its keys with it. Indexes start at 0, so a card with index 0 is reported as rank 1. The
  // search can be named by the view's category or the opener's; one is enough.
  return {
    ...(category && {
      Number_Menu_Items: category.listTotal,
      Category_Number_Menu_Items: category.categoryItemsTotal,
      Category_Ranking: category.index + 1,
      Total_Category_Count: category.totalCategoryCount,
      RDP_Menu_Category_Name: getCategoryName(category.sectionType, category.name),
    }),
    ...(card && { Menu_Ranking: card.categoryMenuIndex + 1, Item_Category_Ranking: card.index + 1 }),
    Query_ID: routeParams?.searchInfo?.queryId,
    Search_Term: routeParams?.searchInfo?.searchTerm,
    ...((isFromYourSearch(view) || isFromYourSearch(routeParams)) && { Source: FROM_YOUR_SEARCH }),
    ...(routeParams?.itemSearchInfo && searchRankings(routeParams.itemSearchInfo)),
  };
}

/** Where a dish was viewed: on its page, in its sheet or in the option editor. */
export const viewAttributes = ({ item, dishPairing, routeParams }: ItemView) =>
  getIDPViewedEventAttribute({ ...routeParams, item, dishPairing, hdrId: routeParams?.hdrID ?? '' });

/**
 * Describes the dish itself, whereas `viewAttributes` describes the place it was seen in.
 */
export function viewedDishAttributes(view: ItemView) {
  const { item } = view;
  // For a sold-out dish the last spread is `false`, which adds no ingredient key at all.
  return {
    Is_Customizable: item.customizable,
    Menu_Item_ID: item.id,
    Out_Of_Stock: !isInStock(item),
    // The reports know this spelling, besides `Item_Sub_Type`.
    Iem_Sub_Type: '',
    ...statusAttribute(item),
    Brand_Item_ID: item.brand_item_id ?? '',
    ...catalogueAttributes(item),
    ...rankingAttributes(view),
    ...spotlightAttributes(item),
    ...getIDPAttr(item),
    ...viewedIngredientAttribute(item),
  };
}

/**
 * What an order needs to know beyond the dish. The caller settles the dining option and member
 * status, because they come from different places when saving and when adding.
 */
interface OrderContext {
  mealData: MenuItemDetail;
  routeParams: Maybe<ItemEventParams>;
  /**
   * The stored cart's restaurants when a choice is saved, but those of the response once a dish
   * has been added.
   */
  cartRestaurants: readonly { id: string }[];
  diningOption: Maybe<TolvikDiningOptionView>;
  memberStatus: Maybe<string>;
}

/** Where and how a dish is being ordered. */
export function orderAttributes({ mealData, routeParams, cartRestaurants, ...customer }: OrderContext) {
  // Taken from the opener and not from the dish; it can be undefined, and the same value then goes
  // to both the restaurant and the cart attributes.
  const restaurantId = routeParams?.restaurantInfo?.id;
  const hdr = mealData.hdr_basic_info;
  // Kitchen id and name fall back separately to the opener's values when the dish has none.
  // `spotAttributes` gets the opener's dining option, `customerAttributes` the one the caller
  // settled.
  return {
    ...itemRestaurantAttributes(mealData, restaurantId),
    ...anchorAttributes(routeParams ?? {}),
    ...cartTransactionAttributes(restaurantId, cartRestaurants),
    ...multiRestaurantAttributes(cartRestaurants),
    ...kitchenAttributes({
      serviceTimeType: mealData.service_time_type,
      hdr: { id: hdr?.id ?? routeParams?.hdrID, name: hdr?.name ?? routeParams?.hdrName },
      takesScheduledOrders: mealData.support_schedule_order,
    }),
    ...statusAttribute(mealData),
    ...spotAttributes(mealData, routeParams?.diningOption),
    ...customerAttributes(customer.diningOption, customer.memberStatus),
  };
}

/**
 * The units already in the cart lower the limit. With 10 available and 7 in the cart, a quantity
 * of 3 reaches it and 2 doesn't. A missing maximum means no limit and gives false, but a maximum
 * of 0 is a real limit, hence the comparison with null.
 */
export const isMaxQuantityHit = (
  dish: Maybe<Pick<ReportedDish, 'max_available_qty' | 'usage_quantity_in_cart'>>,
  quantity: number,
): boolean =>
  dish?.max_available_qty != null && quantity >= dish.max_available_qty - (dish.usage_quantity_in_cart ?? 0);

export interface OrderedDish {
  mealData: ReportedDish;
  quantity: number;
  routeParams: Maybe<ItemEventParams>;
  queryId?: Maybe<string>;
  searchTerm?: Maybe<string>;
  /**
   * Must be true for `queryId` and `searchTerm` to be reported; without it both are dropped.
   */
  isFromYourSearch?: boolean;
}

/** `added` is the cart's own record of the dish, once there is one. */
export function orderedDishAttributes(dish: OrderedDish, added?: AddedItemRecord) {
  // Id, name, type and stock come from the cart's record when there is one, else from the dish.
  // Before the cart knows the dish, it is reported as not customized and without an available
  // quantity.
  const { mealData, quantity, routeParams } = dish;
  const { rdpCategoryEventInfo: category, itemPosition } = routeParams ?? {};
  // Tests for the key, not the value: a whole record with a null tag still counts as whole. A card
  // without the key gets no spotlight and an empty item type.
  const isWholeRecord = 'spotlight_tag' in mealData;
  // `itemPosition` starts at 0 and is reported from 1. The check is against null, because a test
  // for truth would lose the first position.
  return {
    Menu_Item_ID: added ? added.menu_item_id : mealData.id,
    Menu_Item_Name: added ? added.menu_item_name : mealData.name,
    ...itemTypeAttributes(added ?? mealData),
    ...inventoryAttributes({
      isCustomizable: mealData.customizable,
      isCustomized: added ? added.is_item_customized : false,
      isMaxQuantityHit: isMaxQuantityHit(mealData, quantity),
      availableQuantity: added?.inventory_available_quantity,
    }),
    ...(isWholeRecord ? spotlightAttributes(mealData) : { Item_Spotlight: false }),
    Menu_Item_Type: isWholeRecord ? FormatUtil.formatMenuItemType(mealData.sub_type) : '',
    ...ratingAttributes(mealData.rating?.taste_rating),
    Brand_Item_ID: (added ?? mealData).brand_item_id ?? '',
    ...catalogueAttributes(mealData),
    RDP_Menu_Category_Name: category && getCategoryName(category.sectionType, category.name),
    ...(dish.isFromYourSearch && {
      Query_ID: dish.queryId,
      Search_Term: dish.searchTerm,
      Source: FROM_YOUR_SEARCH,
    }),
    Item_Position: itemPosition == null ? undefined : itemPosition + 1,
    ...ingredientAttribute(mealData),
  };
}
