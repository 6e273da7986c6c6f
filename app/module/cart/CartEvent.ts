/*
 * Turns cart and reorder data into analytics events. A reorder response is flattened from
 * restaurants to lines, each line becomes a product with attributes for a dish or a bundle, and
 * logReorderAdd sends them as one add-to-cart event with the summed revenue. The other events go
 * through customEvent, which takes an event name and a function that builds the attributes from
 * the caller's data. Missing ids and names are mostly sent as empty strings.
 */
import {
  anchorAttributes,
  bundleTypeAttributes,
  catalogueAttributes,
  inventoryAttributes,
  itemTypeAttributes,
} from '@/analytics/commerceAttributes';
import { customEvent } from '@/analytics/customEvent';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { MembershipUtil } from '@/module/membership';
import { ProductAction } from '@/platform/vendor/MParticle';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import {
  BrandCategoryType,
  type TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { CartUtil } from './CartUtil';
import { isMenuLine, itemIdOf, linesOf, nameOf } from './shopCart/lines';
import type { CartBundleItemRecord, CartMenuItemRecord } from './shopCart/type';
import type {
  ReorderConvertRecord,
  ReorderedRestaurantRecord,
  ReorderHdrInfo,
  ReorderPageSource,
  TolvikSpotBasicInfo,
} from './type';

interface SpotScheduleError {
  isFullyBooked?: boolean;
  tolvikSpotBasicInfo?: Maybe<TolvikSpotBasicInfo>;
  screenName?: string;
}

interface Reorder {
  pageSource: ReorderPageSource;
  response: ReorderConvertRecord;
  hdrInfo: Maybe<ReorderHdrInfo>;
}

interface ReorderAdd extends Reorder {
  membership: Maybe<MembershipSummaryRecord>;
  diningOption: TolvikDiningOptionView;
}

const ORDER_AGAIN = 'Order Again Order Level';

/**
 * Fixes the event name and the click source when the class is set up, so a caller passes just the
 * page source.
 */
const locationSheetEvent = (name: string, clickSource: string) =>
  customEvent(name, (pageSource: ReorderPageSource) => ({
    Page_Source: pageSource,
    Click_Source: clickSource,
  }));

/**
 * The brand category is sent even when hdrInfo is missing. The id and name are then empty strings.
 */
const hdrAttributes = (hdrInfo: Maybe<ReorderHdrInfo>) => ({
  HDR_ID: hdrInfo?.id ?? '',
  HDR_Name: hdrInfo?.name ?? '',
  Brand_Category: BrandCategoryType.TOLVIK_HDR,
});

/**
 * A missing available quantity counts as no limit: 2 units against null compares 2 >= Infinity and
 * gives false, while 3 units against 3 gives true.
 */
const menuLineAttributes = (line: CartMenuItemRecord) => ({
  ...itemTypeAttributes(line),
  ...catalogueAttributes(line),
  ...inventoryAttributes({
    isCustomizable: line.customizable,
    isCustomized: null,
    isMaxQuantityHit: line.quantity >= (line.inventory_available_quantity ?? Infinity),
    availableQuantity: line.inventory_available_quantity,
  }),
  Menu_Item_Type: FormatUtil.formatMenuItemType(line.sub_type),
  Item_Rating_Visible: '',
  Item_Rating: '',
});

/**
 * The last two keys must follow the inventoryAttributes spread, because later keys win. They put
 * an empty string and the line's own stock in place of anything the helper returns under those
 * names for its null inputs.
 */
const bundleLineAttributes = (line: CartBundleItemRecord) => ({
  ...bundleTypeAttributes,
  ...inventoryAttributes({
    isCustomizable: null,
    isCustomized: null,
    isMaxQuantityHit: false,
    availableQuantity: null,
  }),
  Is_Customizable: '',
  Inventory_Available_Quantity: line.inventory_available_quantity,
});

/**
 * Flattens one restaurant into products. A bundle line counts as a quantity of 1, and a missing
 * price becomes 0. The shared attributes come after the spread of the line's own, so they win
 * where both set the same key.
 */
const productsOf = (restaurant: ReorderedRestaurantRecord) =>
  linesOf(restaurant).map((line) => ({
    name: nameOf(line),
    id: itemIdOf(line),
    price: line.base_price ?? 0,
    quantity: isMenuLine(line) ? line.quantity : 1,
    attributes: {
      ...(isMenuLine(line) ? menuLineAttributes(line) : bundleLineAttributes(line)),
      Menu_Item_ID: itemIdOf(line),
      Menu_Item_Name: nameOf(line),
      Brand_Item_ID: line.brand_item_id ?? '',
      Restaurant_ID: restaurant.restaurant_id,
      Restaurant_Name: restaurant.restaurant_name_view?.name,
      Restaurant_Brand_ID: restaurant.restaurant_name_view?.brand_id,
      Restaurant_Brand_Name: restaurant.restaurant_name_view?.brand_name,
      Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(
        restaurant.status,
        restaurant.convert_paused_to_available,
      ),
      Scheduling_Status: MParticleEventUtil.getScheduleStatus(restaurant.support_schedule_order),
      Customized: '',
      Item_Spotlight: '',
    },
  }));

/**
 * A response without cart_restaurants still logs an event, with no products and a revenue of 0.
 */
function logReorderAdd({ membership, hdrInfo, response, pageSource, diningOption }: ReorderAdd): void {
  const restaurants = response.cart_restaurants ?? [];
  // Both CartUtil helpers below take restaurants as objects with an id, so restaurant_id is
  // renamed once for the two calls.
  const ids = restaurants.map(({ restaurant_id }) => ({ id: restaurant_id }));
  // Subtotals are parsed into numbers before they are added. The sum is then rounded to cents,
  // since floating-point addition can drift: 0.1 + 0.2 gives 0.30000000000000004, which toFixed(2)
  // and Number turn into 0.3.
  const subtotals = restaurants.flatMap(linesOf).map((line) => FormatUtil.formatPriceToNumber(line.subtotal));
  logCommerceEvent({
    action: ProductAction.AddToCart,
    products: restaurants.flatMap(productsOf),
    transaction: {
      id: response.cart_id ?? '',
      revenue: Number(subtotals.reduce((sum, subtotal) => sum + subtotal, 0).toFixed(2)),
    },
    attributes: {
      ...hdrAttributes(hdrInfo),
      ...anchorAttributes({}),
      ...CartUtil.getCartTransactionAttributesFromResponse(ids),
      ...CartUtil.getMROAttributesFromResponse(ids),
      Service_Time_Type: FormatUtil.capitalizeFirst(response.service_time_type) ?? '',
      Click_Source: ORDER_AGAIN,
      Page_Source: pageSource,
      Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
      ...RLPEvent.getTolvikSpotAttributes({
        dining_option: diningOption,
        brand_category: TolvikRestaurantBrandCategoryView.TOLVIK_HDR,
      }),
      Member_Status: membership && MembershipUtil.formatAccountMembershipStatus(membership),
    },
  });
}

export class CartEvent {
  /**
   * The source here is the reorder that led to the sheet. The two events below name the sheet
   * itself and its dismiss icon instead.
   */
  static readonly reorderLocationModalShow = locationSheetEvent('Location_Modal_Shown', ORDER_AGAIN);
  static readonly reorderLocationModalClick = locationSheetEvent('Location_Modal_Clicked', 'Location Modal');
  static readonly reorderLocationModalDismiss = locationSheetEvent(
    'Location_Modal_Dismissed',
    'Dismiss Icon',
  );

  static readonly addToCart = harmless('ADD_TO_CART', logReorderAdd);

  /**
   * Shares its event name with spotScheduleErrorMessageShown, so Error_Type is what tells the two
   * apart in reports. The error name is derived from the response flags when the event is sent.
   */
  static readonly reorderErrorMessageShown = customEvent(
    'Error_Message_Shown',
    ({ pageSource, response, hdrInfo }: Reorder) => ({
      Error_Type: 'Service',
      Error_Name: CartEvent.getReorderErrorName(response),
      Screen_Name: pageSource,
      ...hdrAttributes(hdrInfo),
    }),
  );

  /**
   * An isFullyBooked that is missing counts as false, so the error is then reported as a spot that
   * is not available.
   */
  static readonly spotScheduleErrorMessageShown = customEvent(
    'Error_Message_Shown',
    ({ isFullyBooked, tolvikSpotBasicInfo, screenName }: SpotScheduleError) => ({
      Error_Type: 'Tolvik Spot',
      Error_Name: isFullyBooked ? 'Capacity fully booked' : 'Spot not available',
      Spot_ID: tolvikSpotBasicInfo?.corporate_client_id ?? '',
      Spot_Name: tolvikSpotBasicInfo?.corporate_client_name ?? '',
      Screen_Name: screenName,
      Brand_Category: BrandCategoryType.TOLVIK_HDR,
    }),
  );

  /** Also sent by the checkout and the item pages, each with its own source. */
  static readonly inventoryWarning = customEvent(
    'Inventory_Warning_Displayed',
    ({ cart_id, source }: { cart_id: Maybe<string>; source: 'Cart Page' | 'Checkout' | 'Add to Cart' }) => ({
      Source: source,
      Cart_ID: cart_id,
    }),
  );

  /**
   * The order of the checks sets the priority: a response with both flags reports the missing
   * restaurant, not the closed one. With neither flag set, the cause is put down to an item, so
   * call this just for a reorder that has failed.
   */
  static getReorderErrorName(response: ReorderConvertRecord): string {
    if (response.any_restaurant_not_existed) return 'Restaurant Not Available';
    return response.any_restaurant_unavailable ? 'Restaurant Closed/Paused' : 'Item Not Available';
  }
}
