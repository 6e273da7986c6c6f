import { actionsOf, dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import type { TolvikDiningOptionView, TolvikRestaurantStatusView } from '@/shared/vocabulary';

export const restaurantDetailActions = actionsOf('detail');

/** The option chosen on the restaurant page, or else the one with which an item was opened. */
export const getActiveDiningOption = (
  params: Maybe<{ diningOption?: Maybe<TolvikDiningOptionView> }>,
): Maybe<TolvikDiningOptionView> => getRootState().app.detail.activeDiningOption ?? params?.diningOption;

/** The restaurant page reloads when the response for one of its dishes knows another status. */
export function reportRestaurantStatus(restaurantId: string, status: TolvikRestaurantStatusView): void {
  const { restaurantInfo } = getRootState().app.detail;
  if (Navigation.isInStack('RestaurantDetail') && restaurantInfo?.id === restaurantId) {
    dispatch(restaurantDetailActions.refreshRestaurantDetail(status));
  }
}

export function refreshMenuBelow(): void {
  if (Navigation.prevRoute?.name === 'RestaurantDetail') dispatch(restaurantDetailActions.refreshProduct());
}
