import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import { bundleTypeAttributes, catalogueAttributes, getItemSubType } from '@/analytics/commerceAttributes';
import { customEvent } from '@/analytics/customEvent';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { getRootState } from '@/framework';
import { homeViewAttributes } from '@/module/home';
import { IDPViewed$PageSource, InventoryUtil, MealUtil, missingIngredientAttributes } from '@/module/meal';
import { ProductAction } from '@/platform/vendor/MParticle';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import {
  BrandCategoryType,
  ItemTypeView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type {
  CollectionHdrRecord,
  CollectionsLibraryRouteParams,
  CollectionsPageSource,
  FeaturedCollectionBundleItem,
  FeaturedCollectionCarouselItem,
  FeaturedCollectionCategory,
  FeaturedCollectionMenuItem,
  FeaturedCollectionRecord,
  TolvikGetFeaturedCollectionResponse,
} from './type';

const CLICK = 'COLLECTION_ITEM_CLICK';

interface Place {
  diningOption: TolvikDiningOptionView | null;
  hdrInfo: Maybe<CollectionHdrRecord>;
}

/** What the views of a collection and of the library share. */
function viewAttributes({ diningOption, hdrInfo }: Place) {
  const kitchen =
    diningOption === TolvikDiningOptionView.PICKUP ? getRootState().app.main.currentHdrItem : hdrInfo;
  return {
    ...homeViewAttributes(diningOption, hdrInfo),
    Address_Delivery_Zone: kitchen?.delivery_zone_name ?? '',
  };
}

/** Day parts aren't counted, and an item without a quantity counts as sold out. */
function getCommonAttribute(categories: readonly FeaturedCollectionCategory[]) {
  const entries = categories.flatMap(({ items }) => items ?? []);
  const items = entries.flatMap(({ menu_item, bundle_item }) => menu_item ?? bundle_item ?? []);
  const soldOut = items.filter(({ max_available_qty }) => InventoryUtil.isSoldOut(max_available_qty));
  const soldOutIds = [...new Set(soldOut.map(({ brand_item_id }) => brand_item_id))];
  return {
    Restaurant_Total_Count: new Set(items.map(({ published_restaurant_id }) => published_restaurant_id)).size,
    Collection_Item_Count: entries.length,
    Collection_Item_OOS_Count: soldOutIds.length,
    Collection_Item_OOS_Item_IDs: soldOutIds.join(),
    Collection_Category_Count: categories.length,
  };
}

type Entry = FeaturedCollectionMenuItem | FeaturedCollectionBundleItem | FeaturedCollectionCarouselItem;

interface Product {
  id: string;
  name: string;
  price: number;
  imageUrl: Maybe<string>;
  restaurantId: string;
  attributes: object;
}

function logClick(
  entry: Entry,
  product: Product,
  { diningOption, hdrInfo }: Place,
  eventAttributes: object,
): void {
  const { id, name, price, restaurantId } = product;
  const names = entry.restaurant_name_view;
  const attributes = {
    Menu_Item_ID: id,
    Menu_Item_Name: name,
    Out_Of_Stock: MealUtil.isItemSoldOut(entry.max_available_qty),
    Is_Customizable: entry.customizable,
    Item_Rating_Visible: false,
    Image_ID: FormatUtil.getImageID(product.imageUrl ?? ''),
    Brand_Item_ID: entry.brand_item_id ?? '',
    Restaurant_Status: entry.restaurant_status ?? '',
    ...product.attributes,
  };
  logCommerceEvent({
    action: ProductAction.Click,
    products: [{ name, id, price, quantity: 1, attributes }],
    transaction: { id },
    attributes: {
      Restaurant_ID: restaurantId,
      Restaurant_Name: names?.name,
      Restaurant_Brand_Name: names?.brand_name ?? '',
      Restaurant_Brand_ID: names?.brand_id ?? '',
      Brand_Category: BrandCategoryType.TOLVIK_HDR,
      Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
      ...cartTransactionAttributes(restaurantId),
      ...multiRestaurantAttributes(),
      HDR_ID: hdrInfo?.hdr_id,
      HDR_Name: hdrInfo?.hdr_name,
      ...RLPEvent.getTolvikSpotAttributes({
        dining_option: diningOption,
        brand_category: TolvikRestaurantBrandCategoryView.TOLVIK_HDR,
      }),
      ...eventAttributes,
    },
  });
}

function logClickOnPage(entry: Entry, product: Product, place: Place): void {
  const collection = getRootState().app.collections.collectionsData;
  if (!collection) return;
  const source = MealUtil.getIDPSource({
    pageSource: IDPViewed$PageSource.COLLECTIONS,
    clickSource: collection.name,
  });
  logClick(entry, { ...product, attributes: { ...source, ...product.attributes } }, place, {
    Service_Time_Type: FormatUtil.capitalizeFirst(collection.service_time_type) ?? '',
    Scheduling_Status: MParticleEventUtil.getScheduleStatus(collection.support_schedule_order),
  });
}

const dishTypeAttributes = (dish: FeaturedCollectionMenuItem | FeaturedCollectionCarouselItem) => ({
  Item_Type: 'Item',
  Item_Sub_Type: getItemSubType(dish),
});

interface PageView extends Place {
  collectionsData: TolvikGetFeaturedCollectionResponse;
  pageSource: Maybe<CollectionsPageSource>;
}

interface CarouselClick extends Place {
  item: FeaturedCollectionCarouselItem;
  featuredCollection: FeaturedCollectionRecord;
}

export class CollectionsEvent {
  static readonly logCollectionPageViewed = customEvent(
    'Collection_Page_Viewed',
    ({ collectionsData: collection, pageSource, ...place }: PageView) => ({
      Collection_Name: collection.name,
      Collection_ID: collection.id,
      ...getCommonAttribute(collection.categories ?? []),
      Collection_Configured_Count: collection.config_item_count,
      Collection_Configured_Category_Count: collection.config_category_count,
      Page_Source: pageSource || undefined,
      Click_Source: collection.name,
      ...viewAttributes(place),
    }),
  );

  static readonly logMenuItemClick = harmless(
    CLICK,
    ({ menuItem: dish, ...place }: Place & { menuItem: FeaturedCollectionMenuItem }) => {
      const product = {
        id: dish.id,
        name: dish.item_name,
        price: FormatUtil.formatPriceToNumber(dish.formatted_price),
        imageUrl: dish.small_image_url,
        restaurantId: dish.published_restaurant_id,
        attributes: {
          Number_Images: dish.large_images?.length,
          ...dishTypeAttributes(dish),
          ...catalogueAttributes(dish),
          ...missingIngredientAttributes(dish, false),
        },
      };
      logClickOnPage(dish, product, place);
    },
  );

  static readonly logBundleItemClick = harmless(
    CLICK,
    ({ bundleItem: bundle, ...place }: Place & { bundleItem: FeaturedCollectionBundleItem }) => {
      const product = {
        id: bundle.id,
        name: bundle.name,
        price: FormatUtil.formatPriceToNumber(bundle.formatted_base_price),
        imageUrl: bundle.thumbnail_image?.image_url,
        restaurantId: bundle.published_restaurant_id,
        attributes: {
          Number_Images: bundle.feature_images?.length,
          ...bundleTypeAttributes,
          ...missingIngredientAttributes(bundle, true),
        },
      };
      logClickOnPage(bundle, product, place);
    },
  );

  static readonly logCarouselItemClick = harmless(
    CLICK,
    ({ item, featuredCollection, ...place }: CarouselClick) => {
      const product = {
        id: item.item_id,
        name: item.item_name,
        price: item.price ?? 0,
        imageUrl: item.thumbnail_image_url,
        restaurantId: item.restaurant_id,
        attributes: {
          ...MealUtil.getIDPSource({
            pageSource: IDPViewed$PageSource.COLLECTIONS_HOME_PAGE,
            clickSource: featuredCollection.name,
          }),
          Is_Customizable: item.customizable ?? false,
          ...(item.item_type === ItemTypeView.MENU_ITEM ? dishTypeAttributes(item) : bundleTypeAttributes),
          ...catalogueAttributes(item),
          ...missingIngredientAttributes(item, item.item_type === ItemTypeView.BUNDLE_ITEM),
        },
      };
      // Analytics expects the item's brand id under this name.
      logClick(item, product, place, { Restaurant_Brand_ID: item.brand_item_id ?? '' });
    },
  );
}

interface LibraryView {
  routeParams: CollectionsLibraryRouteParams;
  featuredCollections: readonly FeaturedCollectionRecord[];
  diningOption: TolvikDiningOptionView | null;
  hdr_info: Maybe<CollectionHdrRecord>;
}

export class CollectionsLibraryEvent {
  static readonly logCollectionLibraryViewed = customEvent(
    'Collection_Library_Viewed',
    ({ routeParams, featuredCollections, diningOption, hdr_info }: LibraryView) => ({
      Collection_Count: featuredCollections.length,
      Collection_IDs: featuredCollections.map(({ id }) => id).join(),
      Collection_Names: featuredCollections.map(({ name }) => name).join(),
      Page_Source: routeParams.pageSource,
      Click_Source: routeParams.clickSource,
      ...viewAttributes({ diningOption, hdrInfo: hdr_info }),
    }),
  );
}
