/*
 * Chooses where a customer goes to add dishes: the list of all restaurants, the page of one
 * restaurant, or a condensed list that combines the cart's restaurants with recommended ones. The
 * condensed list needs a request first, and its result is tied to the view that was open when the
 * request began. The rows from both origins pass through one mapper before the modal gets them.
 */
import { type Operation, requestDuring } from '@/framework';
import type { RecommendedRestaurantRecord, RLPRecommendationRecord } from '@/module/restaurantDetail/type';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { Navigation } from '@/service/Navigation';
import { unchanged } from '@/service/unchanged';
import type { Maybe } from '@/shared/format/Maybe';
import {
  TolvikGetRLPRecommendationRequest$Source,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { goToRestaurants } from '../navigation';
import { CondensedRlpModal } from './component/CondensedRlpModal';
import { allLinesOf } from './lines';
import { openRestaurant } from './navigation';
import { ShopCartEvent } from './ShopCartEvent';
import { AddItemSource, type CartDataRecord, type CondensedRlpListItem } from './type';

/**
 * Leads from the cart back to the restaurants, for more dishes.
 * @param shownId the restaurant that an open restaurant page shows
 */
export function* addItems(
  cart: CartDataRecord | null,
  source: AddItemSource,
  shownId: Maybe<string>,
): Operation {
  // The last restaurant in the cart is the one to return to. A null cart or an empty list gives
  // undefined, and the next line then leads to all restaurants.
  const restaurantId = cart?.cart_restaurants.at(-1)?.restaurant_id;
  if (!cart || !restaurantId) return goToRestaurants();
  if (source !== AddItemSource.UPSELL) ShopCartEvent.addItemsClick(cart);
  // A cart of this category without any lines doesn't qualify and goes to the single restaurant
  // instead.
  const takesOtherRestaurants =
    cart.brand_category === TolvikRestaurantBrandCategoryView.TOLVIK_HDR && allLinesOf(cart).length > 0;
  // The condensed list opens only from the cart page itself; other sources go to the restaurant
  // page even if the cart qualifies.
  if (source === AddItemSource.SHOP_CART && takesOtherRestaurants) yield* openCondensedList(cart);
  else openRestaurant(cart, restaurantId, { source, shownId });
}

/** Leads to the restaurants that the cart can take dishes from. */
export function* openCondensedList(cart: CartDataRecord): Operation {
  // No loading mask keeps the customer from opening another page or sheet meanwhile.
  const sameView = unchanged(() => Navigation.currentRoute?.key);
  // Without a recommendation no modal opens, and the customer stays where they are.
  const recommendation = yield* requestDuring(sameView, () => fetchRecommendation(cart));
  if (recommendation) showCondensedList(cart, recommendation);
}

/**
 * Sends one brand id per restaurant in cart order, and an explicit null when the cart has no
 * hdr_info.
 */
const fetchRecommendation = (cart: CartDataRecord) =>
  TolvikRestaurantWebService.getRLPRecommendationV2({
    source: TolvikGetRLPRecommendationRequest$Source.CART,
    dining_option: cart.dining_option,
    hdr_id: cart.hdr_info?.id ?? null,
    cart_restaurant_brand_ids: cart.cart_restaurants.map(({ brand_id }) => brand_id),
  });

/**
 * Limited to the fields that cart restaurants and recommended ones share, so rowsOf can take
 * either.
 */
type ListedRestaurant = Pick<
  RecommendedRestaurantRecord,
  'restaurant_id' | 'restaurant_name_view' | 'large_hero_image_URL' | 'cuisine_name' | 'price_rating'
>;

/**
 * The dividing line is left out after the last row of each call: three restaurants give true,
 * true, false. Cart rows and recommended rows are mapped separately, so both groups end without
 * one.
 */
const rowsOf = (restaurants: readonly ListedRestaurant[], isInCart: boolean): CondensedRlpListItem[] =>
  restaurants.map((restaurant, index) => ({
    restaurantId: restaurant.restaurant_id,
    restaurantNameView: restaurant.restaurant_name_view,
    largeHeroImageUrl: restaurant.large_hero_image_URL,
    cuisineName: restaurant.cuisine_name,
    priceRating: restaurant.price_rating,
    isInCart,
    isShowLine: index < restaurants.length - 1,
  }));

function showCondensedList(cartData: CartDataRecord, recommendation: RLPRecommendationRecord): void {
  // A missing list is treated as empty, which also drops the section title, so no heading stands
  // above nothing.
  const recommended = recommendation.recommended_restaurants ?? [];
  Navigation.modalV2(CondensedRlpModal, {
    cartData,
    condensedRLPFlatlistItems: [
      { pageTitle: 'Add more items from' },
      ...rowsOf(cartData.cart_restaurants, true),
      ...(recommended.length > 0 ? [{ sectionTitle: 'MORE RESTAURANTS' }] : []),
      ...rowsOf(recommended, false),
    ],
  });
  ShopCartEvent.condensedRLPViewed(cartData, recommendation);
}
