/*
 * Turns cart records into commerce analytics events for four moments: a line removed, a checkout,
 * a tap on an upsell item, and an upsell item added. The first three assemble products, a
 * transaction and order-level attributes and hand them to logCommerceEvent, while the add passes
 * its attributes to IDPEvent.addToCart. Removal, checkout and tap take the cart as an argument;
 * the add reads it from the root state, so the moment of that call matters. Attribute objects are
 * built by spreading helper results, and on a shared key the later spread wins.
 */
import { catalogueAttributes, itemTypeAttributes, ratingAttributes } from '@/analytics/commerceAttributes';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { getRootState } from '@/framework';
import { IDPEvent, InventoryUtil, MealUtil } from '@/module/meal';
import type { MealHopUpParams } from '@/module/meal/type';
import { MembershipUtil } from '@/module/membership';
import { ProductAction } from '@/platform/vendor/MParticle';
import type { AddToCartResponse } from '@/service/api/records/cart';
import { RLPEvent } from '@/service/RLPEvent';
import { UserService } from '@/service/UserService';
import { FormatUtil } from '@/shared/FormatUtil';
import type { TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import { CartUtil } from '../CartUtil';
import {
  benefitAttributes,
  hdrAttributes,
  lineAttributes,
  type Membership,
  mroAttribute,
  numberOf,
  orderAttributes,
  restaurantAttributes,
  restaurantIdsOf,
  serviceTimeAttribute,
  singleRestaurantAttributes,
  unitsIn,
} from './eventAttributes';
import { isMenuLine, itemIdOf, linesOf, nameOf } from './lines';
import { ShopCartUtil } from './ShopCartUtil';
import type { CartDataRecord, CartLineRecord, CartRestaurantRecord, UpsellItemRecord } from './type';

/**
 * Stands in for the products of a checkout whose cart yields no lines, so the product list sent is
 * never empty.
 */
const NO_PRODUCT = {
  name: '',
  id: '',
  price: 0,
  quantity: 0,
  attributes: { Menu_Item_ID: '', Item_Type: '', Menu_Item_Name: '' },
};

/**
 * Price is left out because the two users of this compute it differently: for a quantity of 3
 * whose subtotal reads as 12, the removal sends 4 and the checkout sends 12.
 */
const productOf = (line: CartLineRecord) => ({
  name: nameOf(line),
  id: itemIdOf(line),
  quantity: line.quantity,
});

/** Carries the unit price, while the checkout event carries the line's. */
export function logRemoval(cart: CartDataRecord, line: CartLineRecord): void {
  // The line arrives without its restaurant, so the helper gets the cart's whole restaurant list.
  // The null means that no featured collection name is reported here, unlike at checkout.
  const attributes = {
    ...lineAttributes(line),
    ...singleRestaurantAttributes(cart.cart_restaurants),
    ...MParticleEventUtil.getSpotLight(null, line.spotlight_tag?.name),
    Is_Customizable: line.customizable,
  };
  // A quantity of 0 with a subtotal of 0 would give NaN, which the fallback turns into a price of
  // 0.
  logCommerceEvent({
    action: ProductAction.RemoveFromCart,
    products: [{ ...productOf(line), price: numberOf(line.subtotal) / line.quantity || 0, attributes }],
    transaction: { id: cart.cart_id },
    attributes: {
      ...CartUtil.getCartTransactionAttributes(),
      ...orderAttributes(cart),
      ...serviceTimeAttribute(cart),
    },
  });
}

/**
 * Runs once per restaurant, so each line carries the attributes of the restaurant it is listed
 * under. A line that is not a menu line passes an empty object to catalogueAttributes and gets no
 * rating attributes, since spreading false adds nothing. An empty string of ingredient ids is sent
 * as undefined.
 */
const checkoutProductsOf = (restaurant: CartRestaurantRecord) =>
  linesOf(restaurant).map((line) => ({
    ...productOf(line),
    price: numberOf(line.subtotal),
    attributes: {
      ...lineAttributes(line),
      ...restaurantAttributes(restaurant),
      ...catalogueAttributes(isMenuLine(line) ? line : {}),
      ...(isMenuLine(line) && ratingAttributes(line.rating?.taste_rating)),
      ...MParticleEventUtil.getSpotLight(
        line.featured_collection_badge_info?.featured_collection_name,
        line.spotlight_tag?.name,
      ),
      Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(
        restaurant.restaurant_status,
        restaurant.convert_paused_to_available,
      ),
      Ingredient_OOS_IDs: ShopCartUtil.getCartItemIngredientOOSIds(line) || undefined,
    },
  }));

/**
 * A caller that omits hasDonation reports Opt_Out. The membership is used only for the benefit
 * attributes.
 */
export function logCheckout(cart: CartDataRecord, hasDonation = false, membership?: Membership): void {
  const prices = cart.price_summary;
  // Without a price summary no checkout event is sent, because revenue, tax, fee and totals are
  // all read from it.
  if (!prices) return;
  // A fee of 3.99 is sent as the text 'True' plus the amount 3.99. Zero, a negative value or NaN
  // fails the comparison and sends 0 under both keys.
  const deliveryFee = numberOf(prices.formatted_delivery_fee);
  const products = cart.cart_restaurants.flatMap(checkoutProductsOf);
  // When the list of restaurant ids joins to an empty string, the text 'null' is sent in its
  // place, while the count stays a plain number.
  logCommerceEvent({
    action: ProductAction.Checkout,
    products: products.length > 0 ? products : [NO_PRODUCT],
    transaction: { id: cart.cart_id, revenue: prices.total, tax: numberOf(prices.formatted_tax) },
    attributes: {
      ...orderAttributes(cart),
      ...serviceTimeAttribute(cart),
      ...hdrAttributes(cart),
      ...benefitAttributes(cart, membership),
      Transaction_Restaurant_IDs: restaurantIdsOf(cart).join() || 'null',
      Transaction_Restaurant_Count: cart.cart_restaurants.length,
      Delivery_Fee: deliveryFee > 0 ? 'True' : 0,
      Delivery_Fee_Amount: deliveryFee > 0 ? deliveryFee : 0,
      Total_Order_Quantity: unitsIn(cart),
      Logged_In: UserService.isLogin,
      Contains_Alcohol_Item: cart.has_alcohol_item,
      Donation_Selection: hasDonation ? 'Opt_In' : 'Opt_Out',
      Subtotal_Amount: prices.subtotal,
      Total_Full_Amount: prices.total_full,
      Scheduling_Status: MParticleEventUtil.getScheduleStatus(cart.support_schedule_order),
    },
  });
}

/**
 * The ranking and count keys are fixed zeros, and the rating attributes are built from null, so
 * they do not vary by item. Ingredient ids are undefined both when the whole item is sold out and
 * when there are none to list.
 */
const upsellAttributes = (item: UpsellItemRecord) => ({
  ...itemTypeAttributes(item),
  ...catalogueAttributes(item),
  ...ratingAttributes(null),
  Source: 'Cart_Upsell',
  Page_Source: 'Cart',
  Click_Source: 'Cart Upsell',
  Menu_Item_ID: item.menu_item_id,
  Menu_Item_Name: item.menu_item_name,
  Menu_Item_Type: '',
  Brand_Item_ID: item.brand_item_id ?? '',
  Out_Of_Stock: InventoryUtil.isSoldOut(item.max_available_qty),
  Is_Customizable: item.customizable,
  Item_Spotlight: false,
  Number_Menu_Items: 0,
  Menu_Ranking: 0,
  Category_Number_Menu_Items: 0,
  Category_Ranking: 0,
  Item_Category_Ranking: 0,
  Total_Category_Count: 0,
  Number_Images: 0,
  Image_ID: '',
  Ingredient_OOS_IDs: MealUtil.isItemSoldOut(item.max_available_qty)
    ? undefined
    : ShopCartUtil.getIngredientOOSIdsString(item.oos_ingredient_items) || undefined,
});

/**
 * The menu item id doubles as the transaction id here, where removal and checkout use the cart id.
 * The item record itself supplies the restaurant attributes, and a tap counts as one unit.
 */
export function logUpsellClick({
  cartData,
  item,
}: {
  cartData: CartDataRecord;
  item: UpsellItemRecord;
}): void {
  const { menu_item_id: id, menu_item_name: name } = item;
  logCommerceEvent({
    action: ProductAction.Click,
    products: [
      { name, id, price: numberOf(item.formatted_price), quantity: 1, attributes: upsellAttributes(item) },
    ],
    transaction: { id },
    attributes: {
      ...restaurantAttributes(item),
      ...CartUtil.getCartTransactionAttributes(item.restaurant_id),
      ...orderAttributes(cartData),
      ...serviceTimeAttribute(cartData),
      Scheduling_Status: MParticleEventUtil.getScheduleStatus(cartData.support_schedule_order),
    },
  });
}

/**
 * Holds what the add event needs apart from the earlier cart, which logUpsellAdd fetches from
 * state itself.
 */
interface UpsellAdd {
  response: AddToCartResponse;
  quantity: number;
  totalPrice: number;
  data: UpsellItemRecord;
  membership: Membership;
  routeParams: MealHopUpParams;
  supportScheduleOrder: boolean;
  brandCategory: TolvikRestaurantBrandCategoryView;
}

/** Describes the cart as it was before the add. */
export function logUpsellAdd(add: UpsellAdd): void {
  const { response, quantity, totalPrice, data, membership, routeParams, brandCategory } = add;
  const { diningOption, restaurantInfo } = routeParams;
  // Must be read before the response is stored as the new cartData, otherwise the attributes below
  // would describe the cart with the item already in it.
  const cart = getRootState().app.shopCart.cartData;
  // A missing cart and one with no restaurants both take the 'null' branch, since a length of 0 is
  // falsy. An unset dining option or membership is passed through as it is instead of being
  // formatted.
  const eventAttr = {
    ...restaurantAttributes(data),
    ...CartUtil.getCartTransactionAttributes(restaurantInfo?.id),
    ...(cart?.cart_restaurants.length ? mroAttribute(cart) : { Multi_Restaurant_Order: 'null' }),
    ...hdrAttributes(cart),
    ...RLPEvent.getTolvikSpotAttributes({ dining_option: diningOption, brand_category: brandCategory }),
    Brand_Category: FormatUtil.getBrandCategoryTxt(brandCategory),
    Scheduling_Status: MParticleEventUtil.getScheduleStatus(add.supportScheduleOrder),
    Dining_Option: diningOption && FormatUtil.getDiningOptionTxt(diningOption),
    Member_Status: membership && MembershipUtil.formatAccountMembershipStatus(membership),
  };
  // Taken from the response because the cart in state may still be missing at this point.
  const cartId = response.cart_summary.cart_id;
  IDPEvent.addToCart({ eventAttr, response, mealData: data, quantity, totalPrice, cartId, routeParams });
}
