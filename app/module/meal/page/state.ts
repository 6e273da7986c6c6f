import { initialItemState } from '../common/itemState';
import type { DishState, MealState } from '../type';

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
