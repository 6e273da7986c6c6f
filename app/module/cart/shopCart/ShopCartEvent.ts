/*
 * Derives the attributes of the cart page's analytics events. Most members pair an event name with
 * a function that works them out from the cart, a placed line or a recommendation at the moment of
 * the call, with shared pieces from `eventAttributes`. Others hand over to the commerce, tooltip
 * or restaurant list events. The view source of the cart page is turned into a pair of page and
 * click source for the cart view. No state is kept here, though the donation event and the
 * collection source read the root state when they run.
 */
import { customEvent } from '@/analytics/customEvent';
import { harmless } from '@/analytics/harmless';
import { type DonationTooltipSource, TooltipEvent } from '@/analytics/TooltipEvent';
import { getRootState } from '@/framework';
import type { RLPRecommendationRecord } from '@/module/restaurantDetail/type';
import { DiningOptionPageSource, RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { CartUtil } from '../CartUtil';
import { ReorderPageSource } from '../type';
import { logCheckout, logRemoval, logUpsellAdd, logUpsellClick } from './commerceEvents';
import {
  benefitAttributes,
  contentAttributes,
  hdrAttributes,
  impactedUnitsOf,
  type Membership,
  mroAndSpotAttributes,
  mroAttribute,
  numberOf,
  onlyRestaurantOf,
  restaurantAttributes,
  restaurantIdsOf,
  shortageAttributes,
  shortLineAttributes,
  singleRestaurantAttributes,
  unitsIn,
} from './eventAttributes';
import {
  type CartDataRecord,
  CartPageViewSource,
  type CartRestaurantRecord,
  CondensedRlpClickSource,
  CondensedRlpPageSource,
  type PlacedLine,
} from './type';

const CART_BANNER = 'Cart Banner';
const ORDER_AGAIN = 'Order Again Order Level';

/**
 * Collection_Page is absent because its click source is the name of the loaded collection, which
 * `getPageSourceAndClickSource` reads from the state.
 */
const VIEW_SOURCES = new Map<Maybe<string>, readonly [pageSource: string, clickSource: string]>([
  [CartPageViewSource.Home_Page_Banner, ['Homepage', CART_BANNER]],
  [CartPageViewSource.RLP_Banner, ['RLP', CART_BANNER]],
  [CartPageViewSource.RDP_Banner, ['RDP', CART_BANNER]],
  [CartPageViewSource.Home_Page_ReOrder, [ReorderPageSource.HOMEPAGE, ORDER_AGAIN]],
  [CartPageViewSource.Order_History_CTA, [ReorderPageSource.ORDER_HISTORY, ORDER_AGAIN]],
  [CartPageViewSource.Order_Receipt_CTA, [ReorderPageSource.ORDER_RECEIPT, ORDER_AGAIN]],
]);

/**
 * Leads from a reorder to the view source that `VIEW_SOURCES` turns back into the same reorder
 * source: HOMEPAGE becomes Home_Page_ReOrder, which is reported as HOMEPAGE with the click source
 * 'Order Again Order Level'. Keep the two maps in step.
 */
const REORDER_VIEW_SOURCES = new Map<string, CartPageViewSource>([
  [ReorderPageSource.HOMEPAGE, CartPageViewSource.Home_Page_ReOrder],
  [ReorderPageSource.ORDER_HISTORY, CartPageViewSource.Order_History_CTA],
  [ReorderPageSource.ORDER_RECEIPT, CartPageViewSource.Order_Receipt_CTA],
]);

/**
 * The common part of the three shortage events: which cart, and which restaurant the line belongs
 * to.
 */
const placeAttributes = ({ cart, restaurant }: PlacedLine) => ({
  Transaction_ID: cart.cart_id,
  ...restaurantAttributes(restaurant),
});

export class ShopCartEvent {
  static readonly getMROAttribute = mroAttribute;
  static readonly logTooltipClick = TooltipEvent.priceTooltipClicked;

  static readonly removeCartItem = harmless('REMOVE_ITEM_FROM_CART', logRemoval);
  static readonly clickedCheckoutButton = harmless('CHECK_OUT_CLICK', logCheckout);
  static readonly upSellClick = harmless('UPSELL_CLICK', logUpsellClick);
  static readonly addToCartEvent = harmless('ADD_TO_CART', logUpsellAdd);

  static readonly cartModifyItemClicked = customEvent('Cart_Modify_Item_Clicked', mroAndSpotAttributes);
  static readonly cartDeleteItemClicked = customEvent('Cart_Delete_Item_Clicked', mroAndSpotAttributes);

  static readonly viewCart = customEvent(
    'Cart_Viewed',
    (cart: CartDataRecord, membership: Membership, pageSource: Maybe<CartPageViewSource>) => {
      // Total_Amount is the price total plus the credit, rounded to cents because adding floats
      // leaves noise: 0.1 + 0.2 gives 0.30000000000000004, which `toFixed` and `Number` make 0.3.
      // A missing total counts as 0.
      const { price_summary: prices } = cart;
      const { upsell_items: upsellItems } = cart;
      // When there is no single restaurant to name, Primary_Cuisine is the text 'null'; a
      // restaurant without a cuisine gives an empty string, so the two cases stay apart.
      const restaurant = onlyRestaurantOf(cart.cart_restaurants);
      return {
        ...contentAttributes(cart),
        ...benefitAttributes(cart, membership),
        ...ShopCartEvent.getPageSourceAndClickSource(pageSource),
        Primary_Cuisine: restaurant ? (restaurant.cuisine_type ?? '') : 'null',
        Item_Quantity: unitsIn(cart),
        Total_Amount: Number(((prices?.total ?? 0) + numberOf(prices?.formatted_credit)).toFixed(2)),
        Subtotal_Amount: numberOf(prices?.formatted_subtotal),
        Small_Order_Threshold: 0,
        Cart_Upsell_Menu_Items_Shown: upsellItems.length,
        Cart_Upsell_Menu_Item_Name_List: upsellItems.map(({ menu_item_name }) => menu_item_name).join(),
        Cart_Upsell_Menu_Item_ID_List: upsellItems.map(({ menu_item_id }) => menu_item_id).join(),
        Request_ID: cart.cart_upsell_request_id ?? '',
        Dining_Option: FormatUtil.getDiningOptionTxt(cart.dining_option),
      };
    },
  );

  /**
   * An empty cart has no content to describe, so the function gives null in place of attributes.
   */
  static readonly addItemsClick = customEvent('Cart_Add_Items_Clicked', (cart: CartDataRecord) =>
    cart.cart_restaurants.length > 0 ? contentAttributes(cart) : null,
  );

  static readonly condensedRLPViewed = customEvent(
    'Condensed_RLP_Viewed',
    (cart: CartDataRecord, { hdr_info: hdr, recommended_restaurants }: RLPRecommendationRecord) => {
      // A response without recommendations counts as an empty list: the count is 0, the joined ids
      // are empty, and `recommended[0]?.` doesn't fail. The first restaurant's delivery zone
      // stands in when the HDR has no zone name or an empty one, hence `||` and not `??`.
      const recommended = recommended_restaurants ?? [];
      return {
        ...mroAttribute(cart),
        Dining_Option: FormatUtil.getDiningOptionTxt(cart.dining_option),
        Click_Source: CondensedRlpClickSource.CART_ADD_ITEMS,
        Page_Source: CondensedRlpPageSource.CART,
        HDR_Name: hdr?.name ?? '',
        HDR_ID: hdr?.id ?? '',
        Address_Full: hdr?.full_address ?? '',
        Address_Delivery_Zone: hdr?.delivery_zone_name || recommended[0]?.delivery_zone?.delivery_zone_name,
        Brand_Category: cart.brand_category,
        Transaction_Restaurant_IDs: restaurantIdsOf(cart).join(', '),
        Transaction_Restaurant_Count: cart.cart_restaurants.length,
        CRLP_Recommended_Restaurant_Count: recommended.length,
        CRLP_Recommended_Restaurant_IDs: recommended.map(({ restaurant_id }) => restaurant_id).join(', '),
      };
    },
  );

  static readonly addUtensils = customEvent('Cart_Utensils_Selected', (cart: CartDataRecord) => ({
    Cart_ID: cart.cart_id,
    ...restaurantAttributes(onlyRestaurantOf(cart.cart_restaurants)),
    ...mroAttribute(cart),
  }));

  /**
   * The placed line's attributes are spread after the general cart ones, so its own Transaction_ID
   * decides if both carry the key.
   */
  static readonly inventoryShortage = customEvent(
    'Cart_Item_Inventory_Shortage',
    (placed: PlacedLine, ingredientIds: string) => ({
      ...CartUtil.getCartTransactionAttributes(),
      ...placeAttributes(placed),
      ...shortageAttributes(placed.line, ingredientIds),
    }),
  );

  static readonly cartItemShortageModify = customEvent(
    'Cart_Item_Customization_Shortage_Modified',
    (placed: PlacedLine) => ({ ...placeAttributes(placed), ...shortLineAttributes(placed.line) }),
  );

  /**
   * Unlike the modify event, a removal also says how many units it touches.
   */
  static readonly cartItemShortageRemoved = customEvent(
    'Cart_Item_Customization_Shortage_Removed',
    (placed: PlacedLine) => ({
      ...placeAttributes(placed),
      ...shortLineAttributes(placed.line),
      Quantity_Impacted: impactedUnitsOf(placed.line),
    }),
  );

  static readonly diningOptionSwitched = harmless('Dining_Option_Switched', (cart: CartDataRecord) => {
    const hdr = hdrAttributes(cart);
    // Both the id and the name are required; if either is missing, the switch isn't reported at
    // all.
    if (!hdr.HDR_ID || !hdr.HDR_Name) return;
    RLPEvent.diningOptionSwitched({
      diningOption: cart.dining_option,
      source: DiningOptionPageSource.Cart,
      ...hdr,
    });
  });

  static setReOrderCartPageViewSource(pageSource: ReorderPageSource): CartPageViewSource | null {
    return REORDER_VIEW_SOURCES.get(pageSource) ?? null;
  }

  static getPageSourceAndClickSource(pageSource: Maybe<CartPageViewSource>) {
    // An unknown or missing source destructures the empty array, so both values are undefined. The
    // collection name is also undefined while there is no collection data.
    const [Page_Source, Click_Source] =
      pageSource === CartPageViewSource.Collection_Page
        ? ['Collection Page', getRootState().app.collections.collectionsData?.name]
        : (VIEW_SOURCES.get(pageSource) ?? []);
    return { Page_Source, Click_Source };
  }
}

export class DonationEvent {
  static readonly logDonationTooltipClicked = TooltipEvent.donationTooltipClicked;

  static readonly logDonationCheckboxClicked = customEvent(
    'Donation_Checkbox_Clicked',
    (
      restaurants: readonly CartRestaurantRecord[],
      optIn: boolean,
      source: DonationTooltipSource,
      total: Maybe<number>,
      diningOption: Maybe<TolvikDiningOptionView>,
    ) => {
      // The brand category comes from the stored cart, while restaurants, total and dining option
      // come from the caller. Without a stored cart the `&&` passes on that empty value in place
      // of attributes.
      const cart = getRootState().app.shopCart.cartData;
      return (
        cart && {
          ...CartUtil.getCartTransactionAttributes(),
          ...singleRestaurantAttributes(restaurants),
          Brand_Category: cart.formatted_brand_category,
          Donation_Selection: optIn ? 'Opt_In' : 'Opt_Out',
          Total_Amount: total ?? 0,
          Source: source,
          Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
        }
      );
    },
  );
}
