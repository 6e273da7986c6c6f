/*
 * Turns what the product page shows into analytics events: a view, an add to the cart and a
 * changed quantity. View and add share one path: getEventAttributes describes the week,
 * toProductLine describes the product, and both results go to logCommerceEvent with a few
 * attributes of the event's own. That path ends without an event when the active cycle isn't among
 * the cycles handed in. A changed quantity goes straight to logCustomAction and needs no cycle.
 * The caller supplies the page's data; only the cart banner is read from the root state, at the
 * moment of the call.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { getCategoryName } from '@/analytics/menuAttributes';
import { getRootState } from '@/framework';
import { ProductAction } from '@/platform/vendor/MParticle';
import type { Maybe } from '@/shared/format/Maybe';
import { BrandCategoryType, CartStatus, ItemSubType } from '@/shared/vocabulary';
import {
  formatDeliveryDateAttributes,
  getCycleEditable,
  getProductTypeAndLine,
  getSpotLightAttributes,
  getSSCycleStatus,
  YKMenuItemType,
} from '../common/attributes';
import { getTargetPeriodDetail, isEditable } from '../common/periods';
import type { YKIDPPageSource } from '../common/sources';
import type { YKCycleDataRecord, YKPeriodListRecord, YKProductDetailRecord } from '../common/type';
import { getPrices } from './choice';
import type { ItemChoice, YKIDPRouteParams } from './type';

/**
 * activeCycleId has to match one of the cycles in ykCycleData, or no event is logged. listPeriod
 * serves the lookup of a subscriber's week and may be missing.
 */
interface ItemInWeek extends ItemChoice {
  ykCycleData: YKCycleDataRecord;
  activeCycleId: string;
  listPeriod: Maybe<YKPeriodListRecord>;
}

/**
 * The quantity inherited from ItemChoice is the new one; the old one is in cartItem.
 */
interface LineChange extends ItemChoice {
  /** The line of the cart, or of the subscriber's week, before the change. */
  cartItem: { quantity: number; menu_item_id: string };
  ykCycleData: YKCycleDataRecord;
}

const { YARROWBY } = BrandCategoryType;

const SOURCES: Record<YKIDPPageSource, { Page_Source: string; Click_Source?: string }> = {
  RDP: { Page_Source: 'RDP', Click_Source: 'Category Item Card' },
  SS_RDP: { Page_Source: 'SS_RDP', Click_Source: 'Category Item Card' },
  POST_PURCHASE: { Page_Source: 'Order Receipt Page' },
  SHOP_CART: { Page_Source: 'Cart', Click_Source: 'Modify Item' },
};

/**
 * A source that the table lacks at run time gives an empty object, so spreading the result adds no
 * attribute.
 */
const getIDPSourceAttributes = (pageSource: YKIDPPageSource): object => SOURCES[pageSource] ?? {};

/**
 * Reads the banner on each call, so the answer depends on when the event is logged. With a cart
 * the count is 1 and the ID is the brand passed in, whatever the cart holds; without one the count
 * is 0, the IDs are empty and Multi_Restaurant_Order is the text 'null'.
 */
function getCartTransactionAttributes(brandId: string) {
  const hasCart = !!getRootState().app.ykCartBanner.cartBanner;
  return {
    Cart_Status: hasCart ? CartStatus.SINGLE : CartStatus.INACTIVE,
    Transaction_Restaurant_Count: hasCart ? 1 : 0,
    Transaction_Restaurant_IDs: hasCart ? brandId : '',
    Transaction_Includes_This_Restaurant: hasCart,
    Multi_Restaurant_Order: hasCart ? 'False' : 'null',
  };
}

/**
 * Either condition is enough: a customer without a subscribed week still counts as 'Subscription'
 * when the cart's program is SUBSCRIBE_AND_SAVE.
 */
const getDiningOption = (isSubscribed: boolean, { cartProgram }: YKIDPRouteParams): string =>
  isSubscribed || cartProgram === 'SUBSCRIBE_AND_SAVE' ? 'Subscription' : 'OTP';

/**
 * Callers take the mere presence of a week as the sign of a subscriber: it decides the dining
 * option, the prices and whether the cycle is editable. Outside a subscriber's page the result is
 * null, even if listPeriod is filled.
 */
const getSubscribedWeek = (item: ItemInWeek) => (item.routeParams.isSS ? getTargetPeriodDetail(item) : null);

/** Returns undefined for a week that isn't on offer, about which nothing is logged. */
function getEventAttributes(item: ItemInWeek) {
  const { response, routeParams, ykCycleData, activeCycleId } = item;
  const cycle = ykCycleData.cycles.find(({ id }) => id === activeCycleId);
  const week = getSubscribedWeek(item);
  // Cycle_Position counts from one, so the first cycle in the list gives 1. Without a subscribed
  // week the status is plainly 'Active', as there is no cutoff or order to derive it from.
  return (
    cycle && {
      Restaurant_ID: response.brand_id,
      Restaurant_Brand_ID: response.brand_id,
      Restaurant_Name: YARROWBY,
      Restaurant_Brand_Name: YARROWBY,
      Brand_Category: YARROWBY,
      Anchor_Restaurant: '',
      Anchor_Restaurant_ID: '',
      HDR_ID: ykCycleData.hdr_info?.hdr_id,
      HDR_Name: ykCycleData.hdr_info?.hdr_name,
      Dining_Option: getDiningOption(!!week, routeParams),
      Cycle_ID: cycle.id,
      Cycle_Date: cycle.start_date,
      ...formatDeliveryDateAttributes(week?.delivery_date),
      Cycle_Status: week ? getSSCycleStatus(week.status, week.cutoff_time, week.converted_order) : 'Active',
      Cycle_Position: ykCycleData.cycles.indexOf(cycle) + 1,
      Scheduling_Status: 'Available',
      ...getCartTransactionAttributes(response.brand_id),
    }
  );
}

const getNameAttributes = ({ product_basic }: YKProductDetailRecord) => ({
  Item_Type: 'Item',
  Item_Sub_Type: ItemSubType.STANDARD,
  Menu_Item_Name: product_basic.name,
  Menu_Item_Type: YKMenuItemType,
  Brand_Item_ID: product_basic.id,
});

/**
 * Builds the product entry shared by view and add. The attributes argument is spread last, so an
 * event's own value replaces a common one of the same name. The price is that of the product,
 * while the IDs and the SKU are those of the chosen variant.
 */
function toProductLine(
  { response, activeItem, routeParams }: ItemChoice,
  quantity: number,
  attributes: object,
) {
  const product = response.product_basic;
  const category = routeParams.rdpCategoryEventInfo;
  return {
    name: `${product.name} ${activeItem.customization_display_name ?? ''}`,
    id: activeItem.id,
    price: product.price,
    quantity,
    attributes: {
      ...getNameAttributes(response),
      Menu_Item_ID: activeItem.menu_item_id,
      YK_Item_ID: activeItem.id,
      SKU_ID: activeItem.sku,
      Item_Rating: '',
      Item_Rating_Visible: 'False',
      Is_Global_Item: 'False',
      RDP_Menu_Category_Name: category && getCategoryName(category.sectionType, category.name),
      ...getProductTypeAndLine(product.product_line, activeItem.product_type),
      ...getIDPSourceAttributes(routeParams.pageSource),
      ...getSpotLightAttributes(product.spotlight_tag, product.badge),
      ...attributes,
    },
  };
}

function getViewAttributes({ response, routeParams }: ItemChoice) {
  const { rdpCategoryEventInfo: category, rdpItemEventInfo: card } = routeParams;
  // Image_ID is the file name without folder and extension: '/a/pesto.jpg' is cut from index 3 up
  // to 8 and gives 'pesto'. With no image the text is empty, and so is the ID.
  const imageUrl = response.product_basic.featured_image?.image_url ?? '';
  // Indexes count from zero and rankings from one, so a category at index 0 is logged as 1. When
  // the route carries no category or card, the spread adds none of these keys.
  return {
    Is_Customizable: 'False',
    Out_Of_Stock: 'False',
    Restaurant_Status: 'Open',
    Number_Images: imageUrl ? 1 : 0,
    Image_ID: imageUrl.slice(imageUrl.lastIndexOf('/') + 1, imageUrl.lastIndexOf('.')),
    ...(category && {
      Number_Menu_Items: category.listTotal,
      Category_Number_Menu_Items: category.categoryItemsTotal,
      Category_Ranking: category.index + 1,
      Total_Category_Count: category.totalCategoryCount,
    }),
    ...(card && { Menu_Ranking: card.categoryMenuIndex + 1, Item_Category_Ranking: card.index + 1 }),
  };
}

const getAddAttributes = ({ servingsSize, routeParams: { rdpCategoryEventInfo: category } }: ItemChoice) => ({
  Is_Customizable: '',
  Customized: '',
  Inventory_Available_Quantity: '',
  Zone_Level_Max_Quantity: '',
  Truck_Session_Level_Quantity: '',
  Inventory_Mechanism: '',
  Max_Quantity_Hit: 'False',
  Currency: 'USD',
  Serving_Size: servingsSize,
  Item_Position: category && category.index + 1,
});

export class YKIDPEvent {
  static readonly getIDPSourceAttributes = getIDPSourceAttributes;
  static readonly getSpotLightAttributes = getSpotLightAttributes;
  static readonly getCartTransactionAttributes = getCartTransactionAttributes;

  /**
   * Logged with quantity 1, whatever quantity the page holds, and with the product's ID as the
   * transaction ID.
   */
  static readonly logViewDetail = harmless('logViewDetail', (item: ItemInWeek) => {
    const attributes = getEventAttributes(item);
    if (!attributes) return;
    const week = getSubscribedWeek(item);
    logCommerceEvent({
      action: ProductAction.ViewDetail,
      products: [toProductLine(item, 1, getViewAttributes(item))],
      transaction: { id: item.response.product_basic.id },
      attributes: {
        ...attributes,
        Pairings_Shown: 'False',
        Pairing_Items: '',
        Pairing_Item_IDs: '',
        Cycle_Editable: !week || getCycleEditable(week.cutoff_time, week.status),
      },
    });
  });

  /**
   * Revenue is the total for the chosen quantity and servings, priced as a subscriber's only when
   * a subscribed week was found. cartId may be empty, and the event is logged all the same.
   */
  static readonly logAddToCart = harmless('logAddToCart', (item: ItemInWeek & { cartId: string }) => {
    const attributes = getEventAttributes(item);
    if (!attributes) return;
    const week = getSubscribedWeek(item);
    logCommerceEvent({
      action: ProductAction.AddToCart,
      products: [toProductLine(item, item.quantity, getAddAttributes(item))],
      transaction: { id: item.cartId, revenue: getPrices(item, !!week).totalPrice },
      attributes: {
        ...attributes,
        RDP_Restaurant_Recommendation_ID: '',
        Restaurant_Status: 'Open',
        Order_Business_Type: YARROWBY,
        Tolvik_Spot_ID: 'null',
        Cycle_Editable: !week || isEditable(week),
      },
    });
  });

  /**
   * Here the dining option follows the customer's active subscription and not the week being
   * shown. Menu_Item_ID is taken from the line as it was before the change, so a switch of variant
   * is logged under the old ID.
   */
  static readonly logCartItemModified = harmless(
    'logCartItemModified',
    ({ cartItem, quantity, response, ykCycleData, routeParams }: LineChange) =>
      EventCollectService.logCustomAction('Cart_Item_Modified', {
        ...getNameAttributes(response),
        Previous_Quantity: cartItem.quantity,
        New_Quantity: quantity,
        Menu_Item_ID: cartItem.menu_item_id,
        Brand_Category: YARROWBY,
        Dining_Option: getDiningOption(ykCycleData.has_active_yk_subscription, routeParams),
      }),
  );
}
