/*
 * Holds the dish page's starting state and builds the partial updates applied to it. `withMeal`
 * turns a loaded dish into fields and passes them through `withOrder`, which adds the price and
 * whether the dish can be ordered. Both return only the fields to merge and leave the given state
 * as it is.
 */
import { initialItemState, type ItemLoad, withItem } from '../common/itemState';
import { getDishPrice, refreshPairing, withPairing } from '../rules/pairing';
import { getTotalPrice } from '../rules/price';
import { hasUsedUpValue } from '../rules/validation';
import type { DishState, MealState, MenuItemDetail } from '../type';

/**
 * `initialState` shares this `dishCustomerData` object, so an update has to build a new one;
 * writing into it would alter the starting state.
 */
export const initialDishState: DishState = { dishPairing: null, dishCustomerData: {} };

export const initialState: MealState = {
  ...initialItemState,
  ...initialDishState,
  routeParams: null,
  menuItemId: '',
  cartItem: undefined,
  menuItemInfoPreload: undefined,
  previousQuantity: null,
  canAddToOrder: false,
  showInstruction: false,
  gotosOpenSpecialRequestsDrawer: false,
  showClearOptionsBtn: false,
};

/** The fields with those that follow from the selection and the paired dishes together. */
export function withOrder(state: MealState, fields: Partial<MealState>): Partial<MealState> {
  // The derived fields are computed from the merged state, so a change to the selection alone
  // still counts the paired dishes already there. With 13 for the dish and 8 for its pairings, the
  // price is 21.
  const next = { ...state, ...fields };
  const price = getTotalPrice(next.mealData?.base_price, next.selectedOptions);
  return {
    ...fields,
    price: price + getDishPrice(next.dishCustomerData),
    canAddToOrder: !hasUsedUpValue(next),
  };
}

/** The loaded dish, and every field that follows from it. */
export function withMeal(state: MealState, item: MenuItemDetail, load: ItemLoad): Partial<MealState> {
  const { dishPairing, routeParams } = state;
  const { restaurant_id: id, restaurant_name_view } = item;
  const cuisine_name = routeParams?.restaurantInfo?.cuisine_name ?? null;
  const saved = routeParams?.selectedOptions;
  const { fields, gotosOpenSpecialRequestsDrawer } = withItem(state, item, saved, load);
  // A refresh combines the pairing on screen with the newly loaded one; a first load takes the
  // loaded one as it is.
  const pairing = load.isRefresh ? refreshPairing(dishPairing, item.dish_pairing) : item.dish_pairing;
  // The cuisine name is carried over from the route, or becomes null, while the restaurant's id
  // and name come from the loaded dish.
  return withOrder(state, {
    ...fields,
    ...withPairing(pairing, state),
    gotosOpenSpecialRequestsDrawer,
    routeParams: { ...routeParams, restaurantInfo: { id, restaurant_name_view, cuisine_name } },
  });
}
