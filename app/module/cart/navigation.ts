import { actionsOf, dispatch } from '@/framework';
import { MEAL_HOPUP } from '@/module/meal';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';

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

/** Opens a page in the place of the one above the cart, such as a login, so that going back leads to the cart. */
export function openAboveCart(cart: 'ShopCart' | 'YKShopCart', page: 'Checkout' | 'YKCheckout'): void {
  const { routes } = Navigation;
  const cartAt = routes.findIndex(({ name }) => name === cart);
  const above = cartAt < 0 ? undefined : routes[cartAt + 1];
  if (above) {
    Navigation.replace(page, {}, above.name);
  } else {
    Navigation.switch(page, {});
  }
}
