import { actionsOf, dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { MenuItemDetail } from '../type';

export const restaurantDetailActions = actionsOf('detail');

/** The option chosen on the restaurant page, or else the one with which an item was opened. */
export const getActiveDiningOption = (
  params: Maybe<{ diningOption?: Maybe<TolvikDiningOptionView> }>,
): Maybe<TolvikDiningOptionView> => getRootState().app.detail.activeDiningOption ?? params?.diningOption;

/** The restaurant page reloads when the dish's response knows another status of its restaurant. */
export function reportRestaurantStatus(item: MenuItemDetail): void {
  if (
    Navigation.isInStack('RestaurantDetail') &&
    getRootState().app.detail.restaurantInfo?.id === item.restaurant_id
  ) {
    dispatch(restaurantDetailActions.refreshRestaurantDetail(item.restaurant_status));
  }
}

export function refreshMenuBelow(): void {
  if (Navigation.prevRoute?.name === 'RestaurantDetail') dispatch(restaurantDetailActions.refreshProduct());
}
