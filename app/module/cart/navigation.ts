import { actionsOf, dispatch } from '@/framework';
import { MEAL_HOPUP } from '@/module/meal';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';
import { TabsType } from '@/service/navigation/TabsType';

export const isInStack = (name: RouteName): boolean => Navigation.routes.some((route) => route.name === name);

export const goToRestaurants = (): void => Navigation.switchToHomepage({ routeName: TabsType.RLP });

export function isItemSheetOpen(): boolean {
  const params = Navigation.currentRoute?.params;
  return params !== undefined && 'pageTestID' in params && params.pageTestID === MEAL_HOPUP;
}

export function closeItemSheet(): void {
  if (isItemSheetOpen()) Navigation.goBack();
}

/** Ends a failed add from the cart page's quick additions. */
export function returnFromUpsell(): void {
  closeItemSheet();
  dispatch(actionsOf('shopCart').getCartData());
}
