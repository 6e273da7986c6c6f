/*
 * Turns a cart and its lines into the attribute objects that analytics events carry. Small
 * builders are spread into larger ones: the multi-restaurant flag ends up in the full content of
 * the cart, and the basic attributes of a line end up in those of a shortage. Where two spreads
 * set the same key the later one wins, and the shortage builders rely on that order. Many missing
 * values become empty strings, while some keys are left out or undefined.
 */
import {
  bundleTypeAttributes,
  itemTypeAttributes,
  noSingleRestaurantAttributes,
  restaurantNameAttributes,
} from '@/analytics/commerceAttributes';
import { MembershipUtil } from '@/module/membership';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import { RLPEvent } from '@/service/RLPEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { CartStatus, InventoryStatusView } from '@/shared/vocabulary';
import { allLinesOf, isMenuLine, itemIdOf, nameOf } from './lines';
import type { CartDataRecord, CartLineRecord, CartRestaurantRecord } from './type';

export type Membership = Maybe<MembershipSummaryRecord>;

/**
 * Just the fields that the name attributes need, so any object with these two will do.
 */
type Restaurant = Pick<CartRestaurantRecord, 'restaurant_id' | 'restaurant_name_view'>;

export const numberOf = (price: Maybe<string>): number => FormatUtil.formatPriceToNumber(price);

/**
 * Keeps a missing amount apart from a zero amount: null, undefined or an empty text stays an empty
 * string, and any other text is parsed to a number.
 */
const numberOrEmpty = (price: Maybe<string>) => (price ? numberOf(price) : '');

/**
 * Counts units, not lines: two lines with quantities 2 and 3 give 5, and an empty cart gives 0.
 */
export const unitsIn = (cart: CartDataRecord): number =>
  allLinesOf(cart).reduce((sum, { quantity }) => sum + quantity, 0);

export const restaurantIdsOf = ({ cart_restaurants }: CartDataRecord): string[] =>
  cart_restaurants.map(({ restaurant_id }) => restaurant_id);

/**
 * Undefined for an empty list as well as for two or more restaurants.
 */
export const onlyRestaurantOf = (restaurants: readonly CartRestaurantRecord[]) =>
  restaurants.length === 1 ? restaurants[0] : undefined;

export const restaurantAttributes = (restaurant: Maybe<Restaurant>) =>
  restaurantNameAttributes(restaurant?.restaurant_id, restaurant?.restaurant_name_view);

/** The cart's one restaurant; the word null unless there is exactly one. */
export function singleRestaurantAttributes(restaurants: readonly CartRestaurantRecord[]) {
  const restaurant = onlyRestaurantOf(restaurants);
  return restaurant ? restaurantAttributes(restaurant) : noSingleRestaurantAttributes;
}

/**
 * The values are the texts True and False, not booleans; it takes at least two restaurants to get
 * True.
 */
export const mroAttribute = ({ cart_restaurants }: CartDataRecord) => ({
  Multi_Restaurant_Order: cart_restaurants.length > 1 ? 'True' : 'False',
});

export const mroAndSpotAttributes = (cart: CartDataRecord) => ({
  ...mroAttribute(cart),
  ...RLPEvent.getTolvikSpotAttributes(cart),
});

/** What nearly every event of the cart page carries. */
export const orderAttributes = (cart: CartDataRecord) => ({
  ...mroAndSpotAttributes(cart),
  Brand_Category: cart.formatted_brand_category ?? '',
  Dining_Option: FormatUtil.getDiningOptionTxt(cart.dining_option),
});

/**
 * The restaurant ids are joined by commas without spaces, so ids a and b become a,b. The status
 * switches to MULTI at the second restaurant, the same limit as in mroAttribute.
 */
export const contentAttributes = (cart: CartDataRecord) => ({
  ...singleRestaurantAttributes(cart.cart_restaurants),
  ...orderAttributes(cart),
  Transaction_ID: cart.cart_id,
  Contains_Alcohol_Item: cart.has_alcohol_item,
  Transaction_Restaurant_IDs: restaurantIdsOf(cart).join(),
  Transaction_Restaurant_Count: cart.cart_restaurants.length,
  Cart_Status: cart.cart_restaurants.length > 1 ? CartStatus.MULTI : CartStatus.SINGLE,
});

export const serviceTimeAttribute = (cart: CartDataRecord) => ({
  Service_Time_Type: FormatUtil.capitalizeFirst(cart.service_time_type) ?? '',
});

/**
 * Accepts a missing cart, unlike the other cart builders here, and then gives two empty strings.
 */
export const hdrAttributes = (cart: Maybe<CartDataRecord>) => ({
  HDR_ID: cart?.hdr_info?.id ?? '',
  HDR_Name: cart?.hdr_info?.name ?? '',
});

/** The gift card, the dining options on offer, and what the membership did for the order. */
export const benefitAttributes = (cart: CartDataRecord, membership: Membership) => {
  const { price_summary: prices, fulfillment_options: options } = cart;
  // Without a membership its five keys are left out altogether, since spreading a falsy value adds
  // nothing. With one, a discount or waived fee that is missing is still sent, as an empty string.
  return {
    Gift_Card_Applied: Boolean(prices?.formatted_gift_card),
    Gift_Card_Amount: numberOrEmpty(prices?.formatted_gift_card),
    Dining_Options_Available: options && FormatUtil.getDiningOptionsAvailableTxt(options),
    ...(membership && {
      Member_Status: MembershipUtil.formatAccountMembershipStatus(membership),
      Membership_Benefits_Applied: cart.membership_benefit_applied,
      Membership_Discount_Applied: numberOrEmpty(prices?.formatted_membership_item_discount),
      Membership_Fees_Waived: numberOrEmpty(prices?.formatted_membership_waived_delivery_fee),
      Membership_Fast_Pass_Waived: numberOrEmpty(prices?.formatted_membership_waived_fast_pass_fee),
    }),
  };
};

/**
 * For a bundle the Menu_Item keys hold the id and name of the bundle itself; shortageAttributes
 * later replaces them with those of the dish that is short.
 */
export const lineAttributes = (line: CartLineRecord) => ({
  Menu_Item_ID: itemIdOf(line),
  Menu_Item_Name: nameOf(line),
  Brand_Item_ID: line.brand_item_id ?? '',
  ...(isMenuLine(line)
    ? {
        ...itemTypeAttributes(line),
        Menu_Item_Type: line.sub_type && FormatUtil.formatMenuItemType(line.sub_type),
      }
    : bundleTypeAttributes),
});

/** What is short on a line: an option of a dish, or a dish of a bundle. */
const shortPartOf = (line: CartLineRecord) =>
  isMenuLine(line)
    ? {
        id: line.inventory_insufficient_option_value_id,
        name: line.inventory_insufficient_option_value_name,
        units: line.inventory_insufficient_option_value_quantity,
      }
    : {
        id: line.inventory_insufficient_choice_value_id,
        name: line.inventory_insufficient_choice_value_name,
        units: line.inventory_insufficient_choice_value_quantity,
      };

/**
 * The number of units that the shortage takes away. A nonzero count on the short part wins;
 * otherwise it is the drop from the ordered to the new quantity. With 5 ordered and a new quantity
 * of 2 that gives 3, and without a new quantity all 5 count.
 */
export const impactedUnitsOf = (line: CartLineRecord): number =>
  shortPartOf(line).units || line.quantity - (line.new_quantity ?? 0) || 0;

/**
 * The item type is set again after the spread because lineAttributes skips the formatting when a
 * dish has no subtype. For a bundle the Option_Value keys hold the dish that is short, as
 * shortPartOf returns a dish there.
 */
export function shortLineAttributes(line: CartLineRecord) {
  const { id, name } = shortPartOf(line);
  return {
    ...lineAttributes(line),
    ...(isMenuLine(line) && { Menu_Item_Type: FormatUtil.formatMenuItemType(line.sub_type) }),
    Option_Value_ID: id ?? '',
    Option_Value_Name: name ?? '',
  };
}

/**
 * The second label is given only where a bundle is worded differently. A status that isn't listed
 * has no entry, which the type makes readers handle.
 */
const ISSUE_TYPES: Readonly<Record<string, readonly [menuLine: string, bundleLine?: string] | undefined>> = {
  [InventoryStatusView.ITEM_SOLD_OUT]: ['Out of Stock', 'Bundle Out of Stock'],
  [InventoryStatusView.ITEM_LIMIT_QUANTITY]: ['Limited Quantity', 'Bundle limited quantity'],
  [InventoryStatusView.CHOICE_NOT_AVAILABLE]: ['Out of Stock'],
  [InventoryStatusView.CHOICE_LIMIT_QUANTITY]: ['Limited Quantity'],
  [InventoryStatusView.OPTION_NOT_AVAILABLE]: ['Customization Out of Stock'],
  [InventoryStatusView.CHOICE_OPTION_NOT_AVAILABLE]: ['Customization Out of Stock'],
  [InventoryStatusView.OPTION_LIMIT_QUANTITY]: ['Customization Limited Quantity'],
  [InventoryStatusView.CHOICE_OPTION_LIMIT_QUANTITY]: ['Customization Limited Quantity'],
};

function getInventoryIssueType(status: InventoryStatusView, isBundle: boolean): string {
  // Defaults are filled from left to right, so a missing bundle label falls back to the one for a
  // menu line. A bundle with ITEM_SOLD_OUT gives Bundle Out of Stock, one with
  // CHOICE_NOT_AVAILABLE gives Out of Stock, and an unlisted status gives an empty string.
  const [menuLine = '', bundleLine = menuLine] = ISSUE_TYPES[status] ?? [];
  return isBundle ? bundleLine : menuLine;
}

/**
 * The spread of shortLineAttributes has to stay first. For a bundle the keys after it move the
 * bundle to Bundle_Item, put the short dish in Menu_Item and that dish's option in Option_Value.
 * With 5 ordered and 2 units short the available quantity is 3; without a short count it is the
 * new quantity. A nonempty ingredientIds adds a second label, as in Out of Stock, Ingredient OOS;
 * an empty one adds nothing and leaves the ids undefined.
 */
export function shortageAttributes(line: CartLineRecord, ingredientIds: string) {
  const { id, name, units } = shortPartOf(line);
  const issue = getInventoryIssueType(line.inventory_status, !isMenuLine(line));
  return {
    ...shortLineAttributes(line),
    ...(isMenuLine(line)
      ? { Bundle_Item_ID: '', Bundle_Item_Name: '' }
      : {
          Bundle_Item_ID: line.bundle_item_id,
          Bundle_Item_Name: line.bundle_item_name,
          Menu_Item_ID: id ?? '',
          Menu_Item_Name: name ?? '',
          Option_Value_ID: line.inventory_insufficient_choice_value_option_value_id ?? '',
          Option_Value_Name: line.inventory_insufficient_choice_value_option_value_name ?? '',
        }),
    Consumer_Added_Quantity: line.quantity,
    Inventory_Mechanism: '',
    Truck_Session_Level_Quantity: '',
    Quantity_Impacted: impactedUnitsOf(line),
    Inventory_Available_Quantity: units ? line.quantity - units : line.new_quantity,
    Inventory_Issue_Type: [issue, ingredientIds && 'Ingredient OOS'].filter(Boolean).join(', '),
    Ingredient_OOS_IDs: ingredientIds || undefined,
  };
}
