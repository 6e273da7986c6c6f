/*
 * Gathers the analytics reports of the item screens under one class: views, nutrition panels, meal
 * kits, cleared presets, sold-out ingredients and cart changes. Views go to `logCommerceEvent` as
 * a product with a transaction, while the simpler reports are named events built by `customEvent`.
 * The attribute builders do most of the work, and each report adds its own keys around them; where
 * two spreads share a key the later one wins, so their order matters. The add-to-cart functions
 * are only passed through, so that callers find them in the same place.
 */
import { cartTransactionAttributes } from '@/analytics/cartAttributes';
import {
  catalogueAttributes,
  customerAttributes,
  getItemSubType,
  getMenuItemType,
  itemTypeAttributes,
  ratingAttributes,
  restaurantAttributes,
} from '@/analytics/commerceAttributes';
import { customEvent } from '@/analytics/customEvent';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { ProductAction } from '@/platform/vendor/MParticle';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import {
  BrandCategoryType,
  MenuItemType,
  RDPListItemType,
  type TolvikDiningOptionView,
} from '@/shared/vocabulary';
import { getIDPSource, getMenuSource, IDPViewed$PageSource } from '../sources';
import type { ItemEventParams, MealKitRecord, MenuItemDetail } from '../type';
import { addDishItems, addToCart, addToCartEvent } from './addToCartEvents';
import {
  getIDPAttr,
  getIDPViewedEventAttribute,
  type ItemView,
  spotlightAttributes,
  statusAttribute,
  viewAttributes,
  viewedDishAttributes,
  viewedIngredientAttribute,
} from './attributes';
import { getAddToCartChanges } from './customizationChanges';

/**
 * The label under which both view reports are wrapped by `harmless`.
 */
const VIEW_ACTION = 'ITEM_DETAIL_PAGE_CATEGORY';

/**
 * Leaves `brandCategory` undefined unless the caller gives one. The nutrition reports give none;
 * the report on cleared presets gives the dish's own, or an empty string.
 */
const dishAttributes = (item: MenuItemDetail, brandCategory?: string) => ({
  ...restaurantAttributes({ id: item.restaurant_id, nameView: item.restaurant_name_view, brandCategory }),
  ...statusAttribute(item),
  Menu_Item_ID: item.id,
  Menu_Item_Name: item.name,
});

/**
 * The dish record with the dining option and kitchen laid on top, since the builder reads them all
 * from one flat object.
 */
interface NutritionView extends MenuItemDetail {
  dining_option: Maybe<TolvikDiningOptionView>;
  hdr_id: Maybe<string>;
  hdr_name: Maybe<string>;
}

/**
 * Makes one reporter for each event name. The two nutrition events differ in nothing but that
 * name.
 */
const nutritionEvent = (name: string) =>
  customEvent(name, (item: NutritionView) => ({
    ...dishAttributes(item),
    Brand_Item_ID: item.brand_item_id,
    Dining_Option: FormatUtil.capitalizeFirst(item.dining_option),
    HDR_ID: item.hdr_id,
    HDR_Name: item.hdr_name,
  }));

/**
 * Describes a kit that is sold inside a box. Id, name, images and tag come from the kit; status,
 * sub type, catalogue data and ingredients come from the box. The counts and rankings are fixed at
 * 0, and no rating is reported.
 */
function kitAttributes(kit: MealKitRecord, box: MenuItemDetail) {
  // The first large image stands for the kit. The list may be missing or empty, and the id is
  // worked out only when the image has an original file name; otherwise an empty string is sent.
  const image = kit.large_images?.[0];
  // `menu_item_type` follows the spread of the kit, so the type is `MEAL_KIT` whatever the kit's
  // record says. A kit with a tag is spotlighted under its own tag, together with the collection
  // name of the box.
  return {
    ...getIDPSource({ pageSource: IDPViewed$PageSource.MEAL_KIT_BOX }),
    Number_Menu_Items: 0,
    Menu_Ranking: 0,
    Category_Number_Menu_Items: 0,
    Category_Ranking: 0,
    Item_Category_Ranking: 0,
    Total_Category_Count: 0,
    Is_Customizable: false,
    Menu_Item_ID: kit.id,
    Menu_Item_Name: kit.name,
    Number_Images: kit.large_images?.length ?? 0,
    Image_ID: image?.original_file_name ? FormatUtil.getImageID(image.image_url) : '',
    ...itemTypeAttributes({ ...kit, menu_item_type: MenuItemType.MEAL_KIT }),
    ...(kit.meal_kit_tag ? spotlightAttributes(box, kit.meal_kit_tag) : { Item_Spotlight: false }),
    ...statusAttribute(box),
    Brand_Item_ID: kit.brand_item_id ?? '',
    Menu_Item_Type: FormatUtil.formatMenuItemType(box.sub_type),
    ...ratingAttributes(null),
    ...catalogueAttributes(box),
    ...viewedIngredientAttribute(box),
  };
}

interface KitView {
  /** The box. */
  mealData: MenuItemDetail;
  mealKitData: MealKitRecord;
  routeParams: Maybe<ItemEventParams>;
  /**
   * Tells a tap on the kit from a mere view; left out, it counts as a view.
   */
  isClick?: boolean;
}

interface ModifiedLine {
  item: MenuItemDetail;
  /**
   * Null when the line had no quantity before; it is reported as 0.
   */
  previousQuantity: Maybe<number>;
  quantity: number;
  diningOption: Maybe<TolvikDiningOptionView>;
}

export class IDPEvent {
  static readonly getMenuItemType = getMenuItemType;
  static readonly getItemSubType = getItemSubType;
  static readonly getMenuSource = getMenuSource;
  static readonly getIDPAttr = getIDPAttr;
  static readonly getIDPViewedEventAttribute = getIDPViewedEventAttribute;
  static readonly getAddToCartChanges = getAddToCartChanges;

  static readonly addToCartEvent = addToCartEvent;
  static readonly addToCart = addToCart;
  static readonly addDishItems = addDishItems;

  static readonly logIDPNutritionViewed = nutritionEvent('IDP_Nutrition_Viewed');
  static readonly logNutritionPanelViewed = nutritionEvent('Nutrition_Full_Panel_Viewed');

  /**
   * Reports one view of a dish, with the dish as the single product and its id as the transaction
   * id.
   */
  static readonly IDPViewedEvent = harmless(VIEW_ACTION, (view: ItemView) => {
    const { item, routeParams, rdpCategoryEventInfo: category } = view;
    // The opener's page and click sources are joined with what the menu category tells. Without a
    // category both section flags are false, because `undefined` equals neither section type.
    const source = getIDPSource({
      pageSource: routeParams?.pageSource,
      clickSource: routeParams?.clickSource,
      categoryFlag: category?.category_flag,
      categoryName: category?.name,
      isGotos: category?.sectionType === RDPListItemType.GO_TOS_SECTION,
      isPopular: category?.sectionType === RDPListItemType.POPULAR_SECTION,
    });
    // `source` is spread last, so its keys replace any of the same name from the dish.
    const attributes = { ...viewedDishAttributes(view), ...source };
    // The number is read back from the formatted price, so it follows the price text on the record
    // and not `base_price`.
    const price = FormatUtil.formatPriceToNumber(item.formatted_base_price);
    logCommerceEvent({
      action: ProductAction.ViewDetail,
      products: [{ name: attributes.Menu_Item_Name ?? '', id: item.id, price, quantity: 1, attributes }],
      transaction: { id: item.id },
      attributes: viewAttributes(view),
    });
  });

  /**
   * The kit is the product and the transaction, but the event's surroundings, such as restaurant
   * and kitchen, are those of the box.
   */
  static readonly mealKitHopupEvent = harmless(VIEW_ACTION, (view: KitView) => {
    const { mealData: box, mealKitData: kit, routeParams } = view;
    // The price is sent as 0 for a kit. A missing kitchen id becomes an empty string because the
    // builder requires one.
    logCommerceEvent({
      action: view.isClick ? ProductAction.Click : ProductAction.ViewDetail,
      products: [{ name: kit.name, id: kit.id, price: 0, quantity: 1, attributes: kitAttributes(kit, box) }],
      transaction: { id: kit.id },
      attributes: getIDPViewedEventAttribute({
        item: box,
        diningOption: routeParams?.diningOption,
        hdrId: routeParams?.hdrID ?? '',
      }),
    });
  });

  /**
   * Cart attributes are looked up by the dish's restaurant. The price is the raw `base_price`, not
   * the formatted one.
   */
  static readonly logPresetCustomizationsCleared = customEvent(
    'Preset_Customizations_Cleared',
    ({ item, dining_option }: { item: MenuItemDetail; dining_option: Maybe<TolvikDiningOptionView> }) => ({
      ...dishAttributes(item, item.formatted_brand_category ?? ''),
      ...cartTransactionAttributes(item.restaurant_id),
      ...itemTypeAttributes(item),
      Menu_Item_Price: item.base_price,
      Is_Customizable: item.customizable,
      Is_Bundle: false,
      Dining_Option: FormatUtil.capitalizeFirst(dining_option),
    }),
  );

  /**
   * The error's type, name and brand category are constants; the caller supplies only the kitchen
   * and the screen.
   */
  static readonly ingredientOOSErrorShow = customEvent(
    'Error_Message_Shown',
    (shown: { hdrId: Maybe<string>; hdrName: Maybe<string>; screenName: string }) => ({
      Error_Type: 'Service',
      Error_Name: 'Ingredient OOS',
      HDR_ID: shown.hdrId,
      HDR_Name: shown.hdrName,
      Screen_Name: shown.screenName,
      Brand_Category: BrandCategoryType.TOLVIK_HDR,
    }),
  );

  /**
   * With no earlier quantity and a new one of 2, this reports a change from 0 to 2. The brand
   * category falls back on an empty string as well as on null, because it uses `||`; the brand
   * item id does so just on null or undefined. No member status is given.
   */
  static readonly logCartItemModified = customEvent(
    'Cart_Item_Modified',
    ({ item, ...line }: ModifiedLine) => ({
      Previous_Quantity: line.previousQuantity ?? 0,
      New_Quantity: line.quantity,
      Menu_Item_ID: item.id,
      Menu_Item_Name: item.name,
      ...itemTypeAttributes(item),
      Brand_Category: item.formatted_brand_category || BrandCategoryType.TOLVIK_HDR,
      Menu_Item_Type: FormatUtil.formatMenuItemType(item.sub_type),
      Brand_Item_ID: item.brand_item_id ?? '',
      ...customerAttributes(line.diningOption, undefined),
    }),
  );
}
