/*
 * Turns the meal-kit cart into analytics events for viewing it, adding items, removing a line and
 * starting the checkout. Small builders each produce one group of attributes from the cart record,
 * the session or the root state, and the event methods spread these groups into one flat object.
 * Later spreads win, so the order of the groups decides the value when two of them share a key. No
 * state is written here. The week attributes depend on the cycles held by the `ykRdp` state and
 * stay empty while that has none.
 */
import { customEvent } from '@/analytics/customEvent';
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { getRootState } from '@/framework';
import { ProductAction } from '@/platform/vendor/MParticle';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import type { Maybe } from '@/shared/format/Maybe';
import { formatPriceToNumber } from '@/shared/format/price';
import { BrandCategoryType, ItemSubType } from '@/shared/vocabulary';
import { formatDeliveryDateAttributes, getProductTypeAndLine, YKMenuItemType } from '../common/attributes';
import { countUnits } from '../common/periods';
import { YKCartPageViewSource } from '../common/sources';
import type { DateOnly } from '../common/type';
import { YKCheckoutUtil } from '../common/YKCheckoutUtil';
import type { YKCartDataRecord, YKCartItemRecord } from '../order/type';

const { YARROWBY } = BrandCategoryType;

/**
 * The key type admits null and undefined, so a cart opened without a source can be looked up
 * directly and simply finds nothing.
 */
const PAGE_SOURCES = new Map<Maybe<string>, string>([
  [YKCartPageViewSource.Home_Page_Banner, 'Homepage'],
  [YKCartPageViewSource.RDP_Banner, 'YK RDP'],
]);

/**
 * An unlisted source gives '' for both values, because `page && 'Cart Banner'` returns the empty
 * page itself. For Home_Page_Banner the result is 'Homepage' and 'Cart Banner'.
 */
function getPageSourceAndClickSource(pageSource: Maybe<string>) {
  const page = PAGE_SOURCES.get(pageSource) ?? '';
  return { Page_Source: page, Click_Source: page && 'Cart Banner' };
}

const getRestaurantInfo = (brandId: string) => ({
  Restaurant_Name: YARROWBY,
  Restaurant_ID: brandId,
  Restaurant_Brand_Id: brandId,
  Restaurant_Brand_Name: YARROWBY,
  Transaction_Restaurant_Count: 1,
  Transaction_Restaurant_IDs: brandId,
});

/**
 * Positions count from 1: the third cycle has index 2 and is sent as 3. Without cycles the id,
 * date and position are all ''. If cycles exist but none matches, the id is still sent while date
 * and position stay empty.
 */
function getWeekInfo(cycleId: string) {
  const cycles = getRootState().app.ykRdp.ykCycleData?.cycles;
  // The fallback -1 covers missing cycles as well as no match. Index -1 reads undefined from an
  // array, so the date below falls back to ''.
  const index = cycles?.findIndex(({ id }) => id === cycleId) ?? -1;
  return {
    Cycle_ID: cycles ? cycleId : '',
    Cycle_Date: cycles?.[index]?.start_date ?? '',
    Cycle_Position: index < 0 ? '' : index + 1,
  };
}

/**
 * The delivery date is passed on when `getWeekInfo` kept a week id. Otherwise the formatter gets
 * null, so a date is not reported without its week.
 */
function getCycleInfo(cycleId: string, deliveryDate: DateOnly | null) {
  const week = getWeekInfo(cycleId);
  return { ...week, ...formatDeliveryDateAttributes(week.Cycle_ID ? deliveryDate : null) };
}

const getTolvikSpotAttributes = () => ({
  Order_Business_Type: YARROWBY,
  Tolvik_Spot_ID: SessionService.address?.corporate_client_id ?? '',
});

/** Part of every event. */
const cartAttributes = (cart: YKCartDataRecord) => ({
  Brand_Category: YARROWBY,
  Multi_Restaurant_Order: '',
  Dining_Option: YKCheckoutUtil.isSubscribeOrder(cart.cart_program) ? 'Subscription' : 'OTP',
  ...getWeekInfo(cart.cycle_id),
  ...getTolvikSpotAttributes(),
});

/**
 * Used whole by the two custom events. The commerce events spread `cartAttributes` directly and
 * carry the cart id in their transaction instead.
 */
const pageAttributes = (cart: YKCartDataRecord) => ({
  Transaction_ID: cart.cart_id,
  Contains_Alcohol_Item: '',
  Cart_Status: '',
  ...getRestaurantInfo(cart.brand_id),
  ...cartAttributes(cart),
});

/**
 * A missing price summary and a missing or empty gift card text give the same result, false and
 * ''. The text is parsed only when there is some.
 */
function giftCardAttributes({ price_summary }: YKCartDataRecord) {
  const amount = price_summary?.formatted_gift_card;
  return { Gift_Card_Applied: !!amount, Gift_Card_Amount: amount ? formatPriceToNumber(amount) : '' };
}

const kitchenAttributes = ({ hdr_info }: YKCartDataRecord) => ({
  Service_Time_Type: '',
  HDR_ID: hdr_info?.hdr_id ?? '',
  HDR_Name: hdr_info?.hdr_name ?? '',
});

/**
 * `price` is the original subtotal of the whole line, not of one unit. `line.item` may be absent,
 * hence the fallbacks, and `trim` removes the space left when there is no customization name.
 * `moreAttributes` comes last, so a caller can override what is set here.
 */
const productOf = (
  cart: YKCartDataRecord,
  line: YKCartItemRecord,
  moreAttributes: Record<string, string>,
) => ({
  name: `${line.product_name} ${line.item?.customization_display_name ?? ''}`.trim(),
  id: line.item?.item_id ?? '',
  price: formatPriceToNumber(line.formatted_original_subtotal),
  quantity: line.quantity,
  attributes: {
    Menu_Item_ID: line.menu_item_id,
    Menu_Item_Name: line.product_name,
    Menu_Item_Type: YKMenuItemType,
    Item_Type: 'Item',
    Item_Sub_Type: ItemSubType.STANDARD,
    Item_Spotlight: !!line.spotlight_tag,
    Spotlight_Tag: line.spotlight_tag?.name ?? '',
    YK_Item_ID: line.item?.item_id,
    SKU_ID: line.sku ?? '',
    Serving_Size: line.item?.selected_servings ?? '',
    Brand_Item_ID: line.product_id,
    ...getRestaurantInfo(cart.brand_id),
    ...getProductTypeAndLine(line.product_line, line.product_type),
    ...moreAttributes,
  },
});

const UNUSED_AT_CHECKOUT = {
  Restaurant_Status: '',
  Is_Global_Item: '',
  Item_Taxonomy_Level2: '',
  Item_Rating_Visible: '',
  Item_Rating: '',
  Ingredient_OOS_IDs: '',
};

/**
 * The loggers take the cart as an argument instead of reading it from the state, so the caller
 * decides which cart is reported. `deleteItem`, for instance, passes the one it held before the
 * deletion.
 */
export class YKShopCartEvent {
  static readonly getCycleInfo = getCycleInfo;
  static readonly getRestaurantInfo = getRestaurantInfo;
  static readonly getPageSourceAndClickSource = getPageSourceAndClickSource;
  static readonly getTolvikSpotAttributes = getTolvikSpotAttributes;

  static readonly logCartViewed = harmless(
    'Cart_Viewed',
    (cart: YKCartDataRecord, pageSource: Maybe<string>) => {
      const { total = 0, subtotal = 0, formatted_credit } = cart.price_summary ?? {};
      const { small_order_delivery_fee_configuration: smallOrder } = cart;
      // Total_Amount adds the parsed credit to the total. `toFixed(2)` removes floating-point
      // residue, as in 0.1 + 0.2 = 0.30000000000000004, which becomes 0.3, and `Number` turns its
      // text back into a number.
      return EventCollectService.logCustomAction('Cart_Viewed', {
        Primary_Cuisine: '',
        Item_Quantity: countUnits(cart.cart_items),
        Total_Amount: Number((total + formatPriceToNumber(formatted_credit)).toFixed(2)),
        Subtotal_Amount: subtotal,
        Small_Order_Threshold: smallOrder?.threshold_amount ?? 0,
        Small_Order_Delivery_Fee: smallOrder?.delivery_fee ?? 0,
        Cart_Upsell_Menu_Items_Shown: '',
        Cart_Upsell_Menu_Item_Name_List: '',
        Cart_Upsell_Menu_Item_ID_List: '',
        Request_ID: '',
        ...giftCardAttributes(cart),
        ...pageAttributes(cart),
        ...getPageSourceAndClickSource(pageSource),
      });
    },
  );

  static readonly logCartAddItemsClicked = customEvent('Cart_Add_Items_Clicked', (cart: YKCartDataRecord) =>
    pageAttributes(cart),
  );

  static readonly removeCartItem = harmless(
    'REMOVE_ITEM_FROM_CART',
    (cart: YKCartDataRecord, line: YKCartItemRecord) => {
      const product = productOf(cart, line, { Is_Customizable: '' });
      // The line subtotal becomes a unit price here: 39.96 for a quantity of 2 gives 19.98. A
      // quantity of 0 short-circuits to a price of 0 and avoids dividing by zero.
      logCommerceEvent({
        action: ProductAction.RemoveFromCart,
        products: [{ ...product, price: product.quantity && product.price / product.quantity }],
        transaction: { id: cart.cart_id },
        attributes: {
          Cart_Status: '',
          Transaction_Restaurant_Count: 1,
          Transaction_Restaurant_IDs: cart.brand_id,
          ...kitchenAttributes(cart),
          ...cartAttributes(cart),
        },
      });
    },
  );

  /**
   * A cart without a price summary sends no event, as revenue and tax come from it. Products keep
   * the line subtotal as their price, unlike in `removeCartItem`.
   */
  static readonly logECommerceCheckout = harmless('CHECK_OUT_CLICK', (cart: YKCartDataRecord) => {
    const prices = cart.price_summary;
    if (!prices) return;
    // Sent twice below, as a flag and as an amount: a fee of 5.99 gives 'True' and 5.99, while no
    // fee gives '0' and 0.
    const deliveryFee = formatPriceToNumber(prices.formatted_delivery_fee);
    logCommerceEvent({
      action: ProductAction.Checkout,
      products: cart.cart_items.map((line) => productOf(cart, line, UNUSED_AT_CHECKOUT)),
      transaction: {
        id: cart.cart_id,
        revenue: prices.total,
        tax: formatPriceToNumber(prices.formatted_tax),
      },
      attributes: {
        Delivery_Fee: deliveryFee > 0 ? 'True' : '0',
        Delivery_Fee_Amount: deliveryFee,
        Total_Order_Quantity: countUnits(cart.cart_items),
        Logged_In: UserService.isLogin,
        Contains_Alcohol_Item: '',
        Donation_Selection: '',
        Order_Business: YARROWBY,
        Subtotal_Amount: prices.subtotal,
        Total_Full_Amount: prices.total_full,
        Scheduling_Status: '',
        Dining_Options_Available: '',
        Cycle_Status: 'Active',
        Cycle_Editable: 'True',
        ...giftCardAttributes(cart),
        ...kitchenAttributes(cart),
        ...cartAttributes(cart),
        ...getCycleInfo(cart.cycle_id, cart.delivery_date),
      },
    });
  });
}
