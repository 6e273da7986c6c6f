/*
 * Turns taps on dishes and bundles into commerce click events. The handlers for the restaurant's
 * menu, its recommendations and the home page each gather attributes from their own kind of record
 * and pass them to logItemClick, which adds the cart and dining option figures and sends a single
 * product. Menu entries are first unified by describeEntry, whereas recommended and home items are
 * read straight from their records. The page and home state are read at the time of the tap, so an
 * event describes what was loaded then.
 */
import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import {
  bundleTypeAttributes,
  catalogueAttributes,
  getItemSubType,
  itemTypeAttributes,
  kitchenAttributes,
  ratingAttributes,
  restaurantAttributes,
} from '@/analytics/commerceAttributes';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { getCategoryName } from '@/analytics/menuAttributes';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { getRootState } from '@/framework';
import type { HomeItemRecord } from '@/module/home/type';
import { BundleUtil, IDPViewed$PageSource, InventoryUtil, MealUtil } from '@/module/meal';
import { ProductAction } from '@/platform/vendor/MParticle';
import { MobileSearchWebService } from '@/service/api/MobileSearchWebService';
import type { RestaurantNameView } from '@/service/api/records/restaurant';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import {
  BrandCategoryType,
  ItemTypeView,
  RDPListItemType,
  type TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { describeEntry, getCategoryItemIngredientOOSIds } from '../menuEntry';
import type {
  MenuCategoryItem,
  RDPEntry,
  RDPRecommendationRestaurant,
  RDPSectionInfo,
  RecommendationAnchor,
  RecommendedDishRecord,
  RestaurantDetailRecord,
} from '../type';
import { pageKitchenAttributes, pageRestaurantAttributes } from './pageViewed';

/**
 * The attributes here describe the product and travel inside it; those of ClickedAt describe the
 * restaurant and go on the event itself.
 */
interface ClickedItem {
  id: string;
  name: string;
  price: number;
  attributes: object;
}

interface ClickedAt {
  restaurantId: Maybe<string>;
  brandCategory: Maybe<TolvikRestaurantBrandCategoryView>;
  diningOption: Maybe<TolvikDiningOptionView>;
  attributes: object;
}

/** The commerce event for a tap on a dish or a bundle. */
export function logItemClick({ attributes, ...item }: ClickedItem, place: ClickedAt): void {
  // The two fields are renamed to snake case so that they can be passed on by shorthand to
  // getTolvikSpotAttributes.
  const { restaurantId, brandCategory: brand_category, diningOption: dining_option } = place;
  // The identity is spread before the item's own attributes, so a caller that supplies one of
  // these two keys replaces it.
  const identity = { Menu_Item_ID: item.id, Menu_Item_Name: item.name };
  // Later spreads win on equal keys: the place can replace Dining_Option, and the spot and cart
  // attributes can replace what the place supplied. The item's ID also serves as the transaction's
  // ID.
  logCommerceEvent({
    action: ProductAction.Click,
    products: [{ ...item, quantity: 1, attributes: { ...identity, ...attributes } }],
    transaction: { id: item.id },
    attributes: {
      Dining_Option: FormatUtil.getDiningOptionTxt(dining_option),
      ...place.attributes,
      ...RLPEvent.getTolvikSpotAttributes({ dining_option, brand_category }),
      ...cartTransactionAttributes(restaurantId),
      ...multiRestaurantAttributes(),
    },
  });
}

interface SearchInfo {
  queryId?: Maybe<string>;
  searchTerm?: Maybe<string>;
}

export interface MenuItemClick extends RecommendationAnchor {
  restaurantInfo: RestaurantDetailRecord;
  sectionInfo: RDPSectionInfo;
  entry: RDPEntry;
  totalItemNumber: number;
  /**
   * Both totals are counted by the caller and sent unchanged as Number_Menu_Items and
   * Total_Category_Count.
   */
  totalCategoryNumber: number;
  /** Reported for a card of "From Your Search" only. */
  searchInfo?: SearchInfo;
  diningOption: Maybe<TolvikDiningOptionView>;
}

function kindAttributes(entry: MenuCategoryItem) {
  // An entry is treated as a dish whenever menu_item is present. Without one the bundle supplies
  // the shared fields, and bundleTypeAttributes replaces the type and rating attributes.
  const { menu_item: dish, bundle_item: bundle } = entry;
  const { largeImages } = describeEntry(entry);
  // The first large image represents the item. With no images it is undefined, which gives a count
  // of 0 and an empty Image_ID; an image without an original file name is counted but also leaves
  // Image_ID empty.
  const [image] = largeImages;
  return {
    Is_Customizable: (dish ?? bundle)?.customizable ?? false,
    Brand_Item_ID: (dish ?? bundle)?.brand_item_id ?? '',
    Number_Images: largeImages.length,
    Image_ID: image?.original_file_name ? FormatUtil.getImageID(image.image_url) : '',
    Ingredient_OOS_IDs: getCategoryItemIngredientOOSIds(entry) || undefined,
    ...catalogueAttributes(dish ?? {}),
    ...(dish
      ? {
          ...itemTypeAttributes(dish),
          Menu_Item_Type: FormatUtil.formatMenuItemType(dish.sub_type),
          ...ratingAttributes(dish.rating?.taste_rating),
        }
      : bundleTypeAttributes),
  };
}

function sectionAttributes({ sectionInfo, entry, totalItemNumber, totalCategoryNumber }: MenuItemClick) {
  const { category_flag: categoryFlag, name } = sectionInfo.categoryInfo;
  const { badge, spotlight } = describeEntry(entry.categoryItem);
  // For Go-To's a fixed name takes the place of the item's own spotlight name in getSpotLight
  // below.
  const isGotos = entry.sectionType === RDPListItemType.GO_TOS_SECTION;
  const isPopular = entry.sectionType === RDPListItemType.POPULAR_SECTION;
  // Stored positions start at 0 and reported rankings at 1. The third card (index 2) of the second
  // section (index 1) has Item_Category_Ranking 3 and Category_Ranking 2; its categoryMenuIndex,
  // say 7, becomes Menu_Ranking 8.
  return {
    ...MealUtil.getIDPSource({
      pageSource: IDPViewed$PageSource.RDP,
      categoryFlag,
      categoryName: name,
      isGotos,
      isPopular,
    }),
    Number_Menu_Items: totalItemNumber,
    Menu_Ranking: entry.categoryMenuIndex + 1,
    Category_Number_Menu_Items: sectionInfo.total,
    Category_Ranking: sectionInfo.index + 1,
    Item_Category_Ranking: entry.index + 1,
    Total_Category_Count: totalCategoryNumber,
    RDP_Menu_Category_Name: getCategoryName(entry.sectionType, name),
    ...MParticleEventUtil.getSpotLight(
      badge?.featured_collection_name,
      isGotos ? "Go-To's" : spotlight?.name,
    ),
  };
}

/** Lets the search learn which of its matches was wanted. Nothing depends on it, so its error is dropped. */
function storeClickedQuery({ restaurantInfo, entry, searchInfo }: MenuItemClick): void {
  // The request is not awaited, so the click event does not wait for it. clicked_position is the
  // index counted from 0, unlike Item_Category_Ranking in the event, which is one higher for the
  // same card.
  MobileSearchWebService.fromYourSearchStoreClickedQuery({
    restaurant_id: restaurantInfo.id,
    query_id: searchInfo?.queryId ?? '',
    restaurant_name: restaurantInfo.restaurant_name_view?.name ?? '',
    clicked_dish_id: describeEntry(entry.categoryItem).id,
    clicked_position: entry.index,
    created_by: 'mobile-api',
  }).catch(() => undefined);
}

export const menuItemClickEvent = harmless('RDP_ITEM_CLICK', (click: MenuItemClick) => {
  const { restaurantInfo: restaurant, entry, diningOption } = click;
  // describeEntry gives one shape for dishes and bundles, so the code from here on need not tell
  // them apart, except in kindAttributes.
  const { id, name, price, maxQuantity } = describeEntry(entry.categoryItem);
  // Falsy outside the search section or without search info. Both uses below hang on it: no query
  // is stored, and spreading the falsy value adds no keys. Info that lacks its ID or term still
  // counts, with empty strings in their place.
  const search = entry.sectionType === RDPListItemType.FROM_YOUR_SEARCH_SECTION && click.searchInfo;
  if (search) storeClickedQuery(click);
  const attributes = {
    ...sectionAttributes(click),
    ...kindAttributes(entry.categoryItem),
    Out_Of_Stock: InventoryUtil.isSoldOut(maxQuantity),
    ...(search && { Query_ID: search.queryId ?? '', Search_Term: search.searchTerm ?? '' }),
  };
  // The price is converted to a number here because ClickedItem requires one.
  logItemClick(
    { id, name, price: FormatUtil.formatPriceToNumber(price), attributes },
    {
      restaurantId: restaurant.id,
      brandCategory: restaurant.brand_category,
      diningOption,
      attributes: {
        ...pageRestaurantAttributes(restaurant),
        Anchor_Restaurant: click.anchorRestaurantBrandName,
        Anchor_Restaurant_ID: click.anchorRestaurantId,
        RDP_Restaurant_Recommendation_ID: click.rdpRestaurantRecommendationEventId,
        ...pageKitchenAttributes(restaurant),
      },
    },
  );
});

/**
 * The fields that decide about missing ingredients, so that recommended dishes and home items can
 * share one check. Choices matter for bundles alone.
 */
type StockedItem = Pick<RecommendedDishRecord, 'max_available_qty' | 'oos_ingredient_items'> & {
  choices?: Parameters<typeof BundleUtil.getBundleIngredientOOSIds>[0];
};

function missingIngredients(item: StockedItem, isDish: boolean): string | undefined {
  // An item that is sold out as a whole reports no single ingredients.
  if (MealUtil.isItemSoldOut(item.max_available_qty)) return undefined;
  const ids = isDish
    ? MealUtil.getIngredientOOSIdsString(item.oos_ingredient_items ?? [])
    : BundleUtil.getBundleIngredientOOSIds(item.choices ?? []);
  // An empty result becomes undefined, so "nothing missing" and "sold out" look the same to the
  // caller.
  return ids || undefined;
}

/**
 * is_menu_item selects the source: the dish's own oos_ingredient_items, or the choices of a
 * bundle.
 */
export const recommendedDishOOSIds = (dish: RecommendedDishRecord): string | undefined =>
  missingIngredients(dish, dish.is_menu_item);

/** Recommendations name restaurants of our own kitchens only. */
const atKitchenRestaurant = (
  restaurant: { restaurant_id: string; restaurant_name_view: Maybe<RestaurantNameView> },
  diningOption: Maybe<TolvikDiningOptionView>,
  kitchen: Parameters<typeof kitchenAttributes>[0],
): ClickedAt => ({
  restaurantId: restaurant.restaurant_id,
  brandCategory: TolvikRestaurantBrandCategoryView.TOLVIK_HDR,
  diningOption,
  attributes: {
    ...restaurantAttributes({
      id: restaurant.restaurant_id,
      nameView: restaurant.restaurant_name_view,
      brandCategory: BrandCategoryType.TOLVIK_HDR,
    }),
    ...kitchenAttributes(kitchen),
  },
});

/**
 * A missing or empty URL gives an empty ID without a call to getImageID.
 */
const imageIdOf = (url: Maybe<string>): string => (url ? FormatUtil.getImageID(url) : '');

interface RecommendedDishClick {
  item: RecommendedDishRecord;
  restaurant: RDPRecommendationRestaurant;
  diningOption: Maybe<TolvikDiningOptionView>;
  /**
   * The kitchen's ID comes from the caller, while its name is read from the page's restaurant in
   * the state.
   */
  hdrId: Maybe<string>;
}

export const rdpRecommendationItemClickEvent = harmless(
  'SEARCH_RESULTS_PAGE_ITEM',
  ({ item, restaurant, diningOption, hdrId }: RecommendedDishClick) => {
    // This is the restaurant whose page is open, not the recommended one. It supplies the service
    // time type and the kitchen's name; status and scheduled orders come from the recommended
    // restaurant. It may be absent, and those two values are then undefined.
    const page = getRootState().app.detail.restaurantInfo;
    const attributes = {
      ...MealUtil.getIDPSource({ pageSource: IDPViewed$PageSource.RDP_RECOMMENDATION }),
      Out_Of_Stock: false,
      Is_Customizable: item.customizable ?? false,
      ...(item.is_menu_item
        ? { Item_Type: 'Item', Item_Sub_Type: getItemSubType(item), Menu_Item_Type: '' }
        : bundleTypeAttributes),
      Number_Images: item.number_of_images ?? 0,
      Image_ID: imageIdOf(item.thumbnail_image_url),
      Item_Rating_Visible: false,
      Brand_Item_ID: item.brand_item_id ?? '',
      ...catalogueAttributes(item),
      Ingredient_OOS_IDs: recommendedDishOOSIds(item),
      Restaurant_Status: restaurant.status,
    };
    // A dish without a base price is reported with the price 0.
    logItemClick(
      { id: item.dish_id, name: item.dish_name, price: item.base_price ?? 0, attributes },
      atKitchenRestaurant(restaurant, diningOption, {
        serviceTimeType: page?.service_time_type,
        hdr: { id: hdrId, name: page?.hdr_info?.name },
        takesScheduledOrders: restaurant.support_schedule_order,
      }),
    );
  },
);

interface HomeItemClick {
  /** The row's items. */
  items: readonly HomeItemRecord[];
  /**
   * Has to be the item_id of one of the row's items, otherwise no event is sent.
   */
  itemId: string;
  diningOption: Maybe<TolvikDiningOptionView>;
  pageSource: IDPViewed$PageSource;
}

export const menuItemFromHomePageEvent = harmless(
  'ITEM_DETAIL_PAGE_CATEGORY',
  ({ items, itemId, diningOption, pageSource }: HomeItemClick) => {
    // If the ID is not in the row, findIndex gives -1 and items[-1] is undefined, so the check
    // below ends the handler. With duplicates the first one counts. Index 3 is reported as
    // Menu_Ranking 4, and the ranking is within this row.
    const position = items.findIndex(({ item_id }) => item_id === itemId);
    const item = items[position];
    if (!item) return;
    const home = getRootState().app.home.data;
    const isDish = item.item_type === ItemTypeView.MENU_ITEM;
    // The category figures are sent as empty strings instead of being left out, so the keys match
    // those of a click in the menu.
    const attributes = {
      ...MealUtil.getIDPSource({ pageSource }),
      Number_Menu_Items: items.length,
      Menu_Ranking: position + 1,
      Category_Number_Menu_Items: '',
      Category_Ranking: '',
      Item_Category_Ranking: '',
      Total_Category_Count: '',
      Out_Of_Stock: InventoryUtil.isSoldOut(item.max_available_qty),
      Is_Customizable: item.customizable ?? false,
      Item_Spotlight: !!item.spotlight_tag,
      Spotlight_Tag: item.spotlight_tag?.name ?? '',
      Number_Images: 1,
      Image_ID: imageIdOf(item.thumbnail_image_url),
      Brand_Item_ID: item.brand_item_id ?? '',
      Ingredient_OOS_IDs: missingIngredients(item, isDish),
      ...(isDish
        ? {
            ...itemTypeAttributes(item),
            Menu_Item_Type: '',
            ...ratingAttributes(null),
            ...catalogueAttributes(item),
          }
        : bundleTypeAttributes),
    };
    // The item is passed as its own restaurant, because a home record carries restaurant_id and
    // restaurant_name_view itself. The kitchen's details come from the home data, which may be
    // absent.
    logItemClick(
      { id: item.item_id, name: item.item_name, price: item.price, attributes },
      atKitchenRestaurant(item, diningOption, {
        serviceTimeType: home?.service_time_type,
        hdr: { id: home?.hdr_info?.hdr_id, name: home?.hdr_info?.hdr_name },
        takesScheduledOrders: item.support_schedule_order,
      }),
    );
  },
);
