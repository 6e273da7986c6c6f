import type { RestaurantNameView } from '@/service/api/records/restaurant';

/** Loading identifiers that the cart and the item screens share. */
export const ADD_TO_CART = 'ADD_TO_CART';
export const CLEARING_CART = 'CLEARING_CART';
export const GET_BDP_NUTRITION = 'GET_BDP_NUTRITION';

/** The `pageTestID` by which an open item sheet is found among the routes. */
export const MEAL_HOPUP = 'MEAL_HOPUP';

export const GLUTEN_ALLERGEN = 'Gluten';

/** For openers that don't know the restaurant's names. */
export const initRestaurantNameView: RestaurantNameView = {
  name: '',
  nickname: null,
  brand_name: '',
  brand_nickname: '',
  brand_id: '',
};
