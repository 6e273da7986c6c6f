/*
 * Builds the analytics events of the bundle detail page. Small helpers at the top each turn one
 * part of the bundle, the route or the restaurant into a group of attributes, and the events
 * spread these groups into one object, so where two groups share a key the later spread wins.
 * Viewing a bundle and adding it go out as commerce events, with attributes on both the product
 * and the event; the other events pair a name with a function that builds their attributes from
 * the caller's arguments. The class fields are evaluated on load, so the helpers have to stay
 * above the class.
 */
import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import {
  anchorAttributes,
  bundleTypeAttributes,
  customerAttributes,
  inventoryAttributes,
  kitchenAttributes,
  restaurantAttributes,
} from '@/analytics/commerceAttributes';
import { customEvent } from '@/analytics/customEvent';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { getCategoryName } from '@/analytics/menuAttributes';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { getRootState } from '@/framework';
import {
  getActiveDiningOption,
  IDPEvent,
  isFromYourSearch,
  MealHopUpSource,
  MealUtil,
  rankingAttributes,
} from '@/module/meal';
import type { ItemRestaurantInfo } from '@/module/meal/type';
import { MembershipUtil } from '@/module/membership';
import { ProductAction } from '@/platform/vendor/MParticle';
import type { AddToCartResponse } from '@/service/api/records/cart';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { BrandCategoryType, RDPListItemType, type TolvikDiningOptionView } from '@/shared/vocabulary';
import type {
  BundleChoiceRecord,
  BundleData,
  BundleDetailRouteParams,
  BundleItemRecord,
  BundleSection,
  LoadedBundleState,
} from './type';

/**
 * The page state keeps these two halves apart. Callers merge them with the section spread last, so
 * the section's value wins for a field that both carry.
 */
type Bundle = BundleData & BundleSection;

interface BundleView {
  bundle: BundleItemRecord;
  routeParams: BundleDetailRouteParams;
}

/**
 * What cart.ts gathers once the add has succeeded. The price here becomes the transaction's
 * revenue, while the product line reports the bundle's base_price.
 */
interface BundleAdd {
  restaurantInfo: ItemRestaurantInfo;
  bundleData: Bundle;
  cartResponse: AddToCartResponse;
  price: number;
  maxQuantityHit: boolean;
  isCustomizable: boolean;
  routeParams: BundleDetailRouteParams;
  membershipData: Maybe<MembershipSummaryRecord>;
  ingredientOOSIds: string;
}

/**
 * Accepts a missing restaurant, in which case id and name view are passed on as undefined.
 */
const restaurantOf = (restaurant: Maybe<ItemRestaurantInfo>, brandCategory?: string) =>
  restaurantAttributes({ id: restaurant?.id, nameView: restaurant?.restaurant_name_view, brandCategory });

/**
 * Renames restaurant_id to id, because the bundle has an id of its own; handing the bundle over
 * directly would report the bundle's id as the restaurant's.
 */
const ownRestaurantOf = ({ restaurant_id: id, restaurant_name_view }: BundleData, brandCategory?: string) =>
  restaurantOf({ id, restaurant_name_view }, brandCategory);

const statusOf = (bundle: BundleData) => ({
  Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(
    bundle.restaurant_status_v2,
    bundle.convert_paused_to_available,
  ),
});

/**
 * The dining option comes from the route and the brand category from the bundle, so both are
 * needed.
 */
const spotOf = ({ brand_category }: BundleData, params: BundleDetailRouteParams) =>
  RLPEvent.getTolvikSpotAttributes({ dining_option: params.diningOption, brand_category });

const spotlightOf = (bundle: BundleData) =>
  MParticleEventUtil.getSpotLight(
    bundle.featured_collection_badge_info?.featured_collection_name,
    bundle.spotlight_tag?.name,
  );

/**
 * The caller decides what counts as a go-to: the commerce view looks at the section type of the
 * menu category, the BDP_Viewed event at the route's source. The latter leaves isPopular out.
 */
const sourceOf = (params: BundleDetailRouteParams, card: { isGotos: boolean; isPopular?: boolean }) =>
  MealUtil.getIDPSource({
    ...card,
    pageSource: params.pageSource,
    clickSource: params.clickSource,
    categoryFlag: params.rdpCategoryEventInfo?.category_flag,
    categoryName: params.rdpCategoryEventInfo?.name,
  });

/**
 * Asks for three fields only, so that an event which has loose values instead of a whole bundle
 * can use it too. A null brand item id is reported as an empty string.
 */
const identityOf = (bundle: Pick<Bundle, 'id' | 'name' | 'brand_item_id'>) => ({
  Bundle_ID: bundle.id,
  Bundle_Item_Name: bundle.name,
  Brand_Item_ID: bundle.brand_item_id ?? '',
});

/**
 * Describes the bundle under the menu item keys that the commerce events use, whereas identityOf
 * uses the bundle keys of the custom events.
 */
const productOf = (bundle: Bundle) => ({
  ...bundleTypeAttributes,
  ...spotlightOf(bundle),
  Menu_Item_ID: bundle.id,
  Menu_Item_Name: bundle.name,
  Brand_Item_ID: bundle.brand_item_id ?? '',
});

/**
 * Shared by the events for viewing and for editing a choice. The category reported is the choice's
 * name, and the restaurant is the one from the route, not the one in the bundle data.
 */
const choiceOf = (
  choice: BundleChoiceRecord,
  { bundleData, bundleSection, routeParams }: LoadedBundleState,
) => ({
  ...identityOf({ ...bundleData, ...bundleSection }),
  ...restaurantOf(routeParams.restaurantInfo),
  Bundle_Price: bundleSection.formatted_base_price ?? '',
  Category_Name: choice.name,
});

/**
 * The type parameter admits only fields that hold strings. Two items named Rice and Beans give
 * "Rice, Beans"; an empty list gives an empty string.
 */
const listOf = <Field extends string>(items: readonly Record<Field, string>[], field: Field) =>
  items.map((item) => item[field]).join(', ');

function logViewDetail({ bundle, routeParams }: BundleView): void {
  // Only the first image is identified, though Number_Images counts them all. Without images, or
  // without a file name on the first, Image_ID is an empty string.
  const image = bundle.feature_images?.[0];
  const section = routeParams.rdpCategoryEventInfo?.sectionType;
  const attributes = {
    ...IDPEvent.getMenuSource({ routeParams }),
    ...productOf(bundle),
    ...statusOf(bundle),
    ...rankingAttributes({ ...routeParams, routeParams }),
    Is_Customizable: false,
    Out_Of_Stock: MealUtil.isItemSoldOut(bundle.max_available_quantity),
    Number_Images: bundle.feature_images?.length ?? 0,
    Image_ID: image?.original_file_name ? FormatUtil.getImageID(image.image_url) : '',
  };
  // The view reads its price from the formatted text and needs a number for the product; the add
  // event takes the numeric base_price instead.
  const price = FormatUtil.formatPriceToNumber(bundle.formatted_base_price);
  logCommerceEvent({
    action: ProductAction.ViewDetail,
    products: [{ name: bundle.name, id: bundle.id, price, quantity: 1, attributes }],
    transaction: { id: bundle.id },
    attributes: {
      ...ownRestaurantOf(bundle, bundle.formatted_brand_category ?? ''),
      ...customerAttributes(routeParams.diningOption, undefined),
      ...anchorAttributes(routeParams),
      ...cartTransactionAttributes(bundle.restaurant_id),
      ...multiRestaurantAttributes(),
      ...kitchenAttributes({
        serviceTimeType: bundle.service_time_type,
        hdr: { id: bundle.hdr_id, name: bundle.hdr_name },
        takesScheduledOrders: bundle.support_schedule_order,
      }),
      ...sourceOf(routeParams, {
        isGotos: section === RDPListItemType.GO_TOS_SECTION,
        isPopular: section === RDPListItemType.POPULAR_SECTION,
      }),
      ...spotOf(bundle, routeParams),
    },
  });
}

/**
 * The names taken out here leave the remaining fields of BundleAdd in add, which is why some
 * values are read from it below.
 */
function getAddToCartProductAttributes({ bundleData, cartResponse, routeParams, ...add }: BundleAdd) {
  // Positions are reported from 1 while the route counts from 0, so itemPosition 0 becomes 1. The
  // check against null matters: a plain truthiness test would drop the first item. An empty
  // ingredientOOSIds becomes undefined, and the category name is worked out only if the route
  // carries a category.
  const { rdpCategoryEventInfo: category, itemPosition, searchInfo } = routeParams;
  return {
    ...productOf(bundleData),
    ...inventoryAttributes({
      isCustomizable: add.isCustomizable,
      isCustomized: cartResponse.is_item_customized,
      isMaxQuantityHit: add.maxQuantityHit,
      availableQuantity: cartResponse.added_item.inventory_available_quantity,
    }),
    ...IDPEvent.getMenuSource({ routeParams }),
    Query_ID: searchInfo?.queryId,
    Search_Term: searchInfo?.searchTerm,
    Source: isFromYourSearch(routeParams) ? 'From Your Search' : undefined,
    Item_Position: itemPosition == null ? undefined : itemPosition + 1,
    Ingredient_OOS_IDs: add.ingredientOOSIds || undefined,
    RDP_Menu_Category_Name: category && getCategoryName(category.sectionType, category.name),
  };
}

/** Reports the cart of the response, since the stored summary is still the old one. */
function logAdd(add: BundleAdd): void {
  const { bundleData: bundle, restaurantInfo, routeParams, membershipData } = add;
  const { cart_id, cart_restaurants } = add.cartResponse.cart_summary;
  // The restaurant page's own state is preferred for the kitchen's id and name. The route's hdrID
  // and hdrName step in only where that state has null or undefined.
  const page = getRootState().app.detail.restaurantInfo;
  const attributes = getAddToCartProductAttributes(add);
  // The transaction is the cart, not the bundle as in the view event. Revenue is rounded to cents
  // and turned back into a number, so 0.1 + 0.2 is sent as 0.3 rather than 0.30000000000000004.
  // The brand category falls back with ||, so an empty string also yields TOLVIK_HDR.
  logCommerceEvent({
    action: ProductAction.AddToCart,
    products: [{ name: bundle.name, id: bundle.id, price: bundle.base_price, quantity: 1, attributes }],
    transaction: { id: cart_id, revenue: Number(add.price.toFixed(2)) },
    attributes: {
      ...restaurantOf(restaurantInfo, bundle.formatted_brand_category || BrandCategoryType.TOLVIK_HDR),
      Anchor_Restaurant: routeParams.anchorRestaurantBrandName,
      Anchor_Restaurant_ID: routeParams.anchorRestaurantId,
      RDP_Restaurant_Recommendation_ID: routeParams.rdpRestaurantRecommendationEventId,
      ...cartTransactionAttributes(restaurantInfo.id, cart_restaurants),
      ...multiRestaurantAttributes(cart_restaurants),
      ...kitchenAttributes({
        serviceTimeType: page?.service_time_type,
        hdr: {
          id: page?.hdr_info?.id ?? routeParams.hdrID,
          name: page?.hdr_info?.name ?? routeParams.hdrName,
        },
        takesScheduledOrders: bundle.support_schedule_order,
      }),
      ...statusOf(bundle),
      ...spotOf(bundle, routeParams),
      ...customerAttributes(
        getActiveDiningOption(routeParams),
        membershipData && MembershipUtil.formatAccountMembershipStatus(membershipData),
      ),
    },
  });
}

/** What the media carousel adds to its own events. */
export const getCarouselAttributes = (
  params: BundleDetailRouteParams | null,
  bundle: BundleData | null,
  section: BundleSection | null,
) => ({
  ...restaurantOf(params?.restaurantInfo),
  ...bundleTypeAttributes,
  Restaurant_ID: bundle?.restaurant_id ?? '',
  Menu_Item_ID: params?.itemId ?? '',
  Menu_Item_Name: section?.name ?? '',
  Brand_Item_ID: params?.brandItemId || bundle?.brand_item_id || '',
});

/**
 * Callers use these fields as plain functions. Each custom event takes exactly the arguments of
 * its builder function, so changing a builder's parameters changes the call sites too.
 */
export class BundleEvent {
  /**
   * This is the commerce event for the view; the custom event named BDP_Viewed comes from
   * logViewBDPAction.
   */
  static readonly BDPViewedEvent = harmless('ITEM_DETAIL_PAGE_CATEGORY', logViewDetail);

  static readonly logBundleAddToCartAction = harmless('ADD_TO_CART', logAdd);

  /**
   * Takes the restaurant from the route. A bundle without out_of_stock_items counts as having none
   * sold out: the count is 0 and both lists are empty strings.
   */
  static readonly logViewBDPAction = customEvent('BDP_Viewed', ({ bundle, routeParams }: BundleView) => {
    const soldOut = bundle.out_of_stock_items ?? [];
    return {
      ...cartTransactionAttributes(routeParams.restaurantInfo?.id),
      ...sourceOf(routeParams, { isGotos: routeParams.source === MealHopUpSource.GO_TOS }),
      ...identityOf(bundle),
      ...restaurantOf(routeParams.restaurantInfo),
      Bundle_Base_Price: bundle.formatted_base_price,
      Count_Bundle_Options: bundle.bundle_options_count,
      Out_Of_Stock_Item_Count: soldOut.length,
      Out_Of_Stock_Item_Names: listOf(soldOut, 'menu_item_name'),
      Out_Of_Stock_Item_IDs: listOf(soldOut, 'menu_item_id'),
      ...statusOf(bundle),
      ...spotOf(bundle, routeParams),
      ...customerAttributes(routeParams.diningOption, undefined),
      ...spotlightOf(bundle),
    };
  });

  static readonly logClickChoice = customEvent(
    'BDP_Category_Viewed',
    (choice: BundleChoiceRecord, shown: LoadedBundleState) => {
      // Stock is judged per value of the choice. With five values of which two are sold out,
      // Count_Category_Options is 5 and the sold-out count is 2.
      const soldOut = choice.values.filter((value) => MealUtil.isItemSoldOut(value.max_available_qty));
      return {
        ...choiceOf(choice, shown),
        Count_Category_Options: choice.values.length,
        Category_Out_Of_Stock_Item_Count: soldOut.length,
        // The reports expect the names here.
        Category_Out_Of_Stock_Item_IDs: listOf(soldOut, 'menu_item_name'),
        Out_Of_Stock_Item_IDs: listOf(soldOut, 'menu_item_id'),
      };
    },
  );

  /**
   * The builder is passed as it is, so this event carries just the attributes that logClickChoice
   * starts with.
   */
  static readonly logClickEdit = customEvent('Bundle_Category_Edited', choiceOf);

  /**
   * Reads the restaurant from the bundle data, not from the route, and so does not depend on the
   * route's restaurantInfo.
   */
  static readonly logViewNutritionAndAllergens = customEvent(
    'BDP_Nutrition_Viewed',
    ({ bundleData, bundleSection, routeParams }: LoadedBundleState) => ({
      ...identityOf({ ...bundleData, ...bundleSection }),
      ...ownRestaurantOf(bundleData),
      ...statusOf(bundleData),
      Dining_Option: FormatUtil.capitalizeFirst(routeParams.diningOption),
      HDR_ID: bundleData.hdr_id ?? '',
      HDR_Name: bundleData.hdr_name ?? '',
    }),
  );

  /**
   * The nutrition page calls this with plain values when a dish is opened. The first two arguments
   * describe the bundle, the next two the dish; as all four are strings, the compiler does not
   * notice a swap.
   */
  static readonly logClickNutritionAndAllergensItem = customEvent(
    'Nutrition_Facts_Directory_Item_Clicked',
    (bundleId: string, bundleName: string, dishId: string, dishName: string, brandItemId: Maybe<string>) => ({
      ...identityOf({ id: bundleId, name: bundleName, brand_item_id: brandItemId ?? null }),
      // The reports know this spelling.
      Menu_Item_Id: dishId,
      Menu_Item_Name: dishName,
    }),
  );

  /**
   * Sent after a cart line was updated. Such an update replaces the choices and leaves the
   * quantity alone, hence 1 before and after.
   */
  static readonly updateCart = customEvent(
    'Cart_Item_Modified',
    (
      id: Maybe<string>,
      name: string,
      brandCategory: Maybe<string>,
      diningOption: Maybe<TolvikDiningOptionView>,
      brandItemId: string,
    ) => ({
      ...bundleTypeAttributes,
      Previous_Quantity: 1,
      New_Quantity: 1,
      Menu_Item_ID: id,
      Menu_Item_Name: name,
      Brand_Category: brandCategory || BrandCategoryType.TOLVIK_HDR,
      Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
      Brand_Item_ID: brandItemId,
    }),
  );

  /**
   * The item id comes from the route and the name from the loaded section.
   */
  static readonly clickAnotherButton = customEvent(
    'Bundle_Add_Another_Clicked',
    ({ bundleData, bundleSection, routeParams }: LoadedBundleState) => ({
      ...restaurantOf(routeParams.restaurantInfo),
      Bundle_Item_Name: bundleSection.name,
      Bundle_Item_ID: routeParams.itemId ?? '',
      Brand_Item_ID: bundleData.brand_item_id ?? '',
    }),
  );

  /**
   * Is_Customizable uses the same test as the add in cart.ts: at least one item option.
   */
  static readonly logPresetCustomizationsCleared = customEvent(
    'Preset_Customizations_Cleared',
    ({ bundleData, bundleSection, routeParams, itemOptions }: LoadedBundleState) => ({
      ...restaurantOf(routeParams.restaurantInfo, BrandCategoryType.TOLVIK_HDR),
      ...statusOf(bundleData),
      ...cartTransactionAttributes(bundleData.restaurant_id),
      ...bundleTypeAttributes,
      // The reports expect the bundle's own id here.
      Brand_Item_ID: bundleData.id,
      Bundle_Item_Name: bundleSection.name,
      Bundle_Base_Price: bundleSection.formatted_base_price,
      Is_Customizable: itemOptions.length > 0,
      Is_Bundle: true,
      Dining_Option: FormatUtil.capitalizeFirst(routeParams.diningOption),
    }),
  );
}
