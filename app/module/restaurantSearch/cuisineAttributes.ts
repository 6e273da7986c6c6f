/*
 * Builds the analytics attributes that describe a restaurant list filtered by cuisine. Everything
 * but the restaurants is read from the store at call time. The dining option decides which state
 * is used, so the list, the kitchen and the address come from the same side, pickup or delivery. A
 * caller fetches the list once with foundForCuisine, hands it to resultAttributes for the totals,
 * and adds placeAttributes for the kitchen and the cart.
 */
import { getRootState } from '@/framework';
import { SessionService } from '@/service/SessionService';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { CuisineRestaurantRecord } from './type';

const isPickupListed = () => getRootState().app.rlp.diningOption === TolvikDiningOptionView.PICKUP;

/** The restaurants of the list that were found for its cuisine. */
export function foundForCuisine(): readonly CuisineRestaurantRecord[] {
  const { restaurant, pickUp } = getRootState().app;
  return (isPickupListed() ? pickUp : restaurant).cuisineRestaurants;
}

export function placeAttributes() {
  const { main, restaurant, cart } = getRootState().app;
  // Either source may be empty; name, id and zone then become empty strings instead of undefined.
  const kitchen = isPickupListed() ? main.currentHdrItem : restaurant.hdrInfo;
  return {
    HDR_Name: kitchen?.name ?? '',
    HDR_ID: kitchen?.id ?? '',
    Address_Full: isPickupListed()
      ? (main.currentHdrItem?.formatted_address ?? '')
      : SessionService.eventAddress,
    Address_Delivery_Zone: kitchen?.delivery_zone_name ?? '',
    Cart_Status: FormatUtil.getCartStatus(cart?.cartInfo),
  };
}

export function resultAttributes(restaurants: readonly CuisineRestaurantRecord[]) {
  // Kept in the order of the restaurants, because the count string below pairs them by index.
  // Counts of 2, none and 3 give a total of 5 and the text "a: 2, b: 0, c: 3".
  const dishCounts = restaurants.map(({ from_you_search_item_list: dishes }) => dishes?.length ?? 0);
  const countOf = (isWanted: typeof GlobalUtil.checkIsMP) =>
    restaurants.filter(({ brand_category }) => isWanted(brand_category)).length;
  return {
    Total_Result_Count: restaurants.length,
    Tolvik_Local_Result_Count: countOf(GlobalUtil.checkIsMP),
    Tolvik_HDR_Result_Count: countOf(GlobalUtil.checkIsTolvikHDR),
    Total_Item_Result_Count: dishCounts.reduce((total, count) => total + count, 0),
    Restaurant_Result_Count: restaurants.map(({ id }, at) => `${id}: ${dishCounts[at]}`).join(', '),
    Recommended_Dishes: restaurants.some(({ is_popular_dishes }) => is_popular_dishes),
  };
}
