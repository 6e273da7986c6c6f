import { actionsOf, dispatch, getRootState } from '@/framework';
import { closeMealSheet, IDPSource } from '@/module/meal';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import type { RouteVisit } from '@/service/navigation/topRouteVisit';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { AddressSource } from '@/shared/vocabulary';

const homePageSources = (): readonly Maybe<string>[] => [
  IDPSource.HOME_PAGE_ORDER_AGAIN,
  IDPSource.HOME_PAGE_POPULAR_DISHES,
  IDPSource.HOME_PAGE_RECOMMENDED_FOR_YOU,
];

export type CartPageName = 'ShopCart' | 'YKShopCart';

export const goToRestaurants = (): void => Navigation.switchToHomepage({ routeName: TabsType.RLP });

/** Ends a failed add from the cart page's quick additions. */
export function returnFromUpsell(): void {
  closeMealSheet();
  dispatch(actionsOf('shopCart').getCartData());
}

/** The check before the checkout may start behind the loading mask, where waiting switches would run out of order. */
export const returnTo = (cart: CartPageName): void => Navigation.switchWithoutWaiting(cart);

/**
 * Opens a page in the place of those above the cart, such as a login, so that going back leads to the cart. Doesn't wait for
 * the loading mask to go: the customer could have gone back by then.
 */
export function openAboveCart(cart: CartPageName, page: 'Checkout' | 'YKCheckout'): void {
  if (Navigation.isInStack(cart)) returnTo(cart);
  Navigation.switchWithoutWaiting(page, {});
}

/** The toast lies over the header of the cart below. */
const overHeader = {
  marginTop: (CommonStyles.IS_BANGSSCREEN ? 0 : scale(14)) - CommonStyles.headerHeight,
};

/** Leaves the page of a dish that was taken out of the cart there, unless the customer has done so. */
export function leaveRemovedDish(page: RouteVisit): void {
  if (page.isOver) return;
  Navigation.messageWithStyle(PromptConfig.CART_ITEM_REMOVED, 'SUCCESS', undefined, overHeader, 2000);
  page.close();
}

/** Lets the customer choose an address, and then repeats the add that has none. */
export function chooseAddressForAdd(repeatAdd?: () => void, source?: Maybe<string>): void {
  const { main, detail, cart } = getRootState().app;
  const { routerParams, activeDiningOption, restaurantInfo } = detail;

  function goOn(): void {
    if (main.currentLocation && homePageSources().includes(source)) {
      repeatAdd?.();
      Navigation.switchToHomepage();
    } else if (
      routerParams?.id &&
      activeDiningOption &&
      restaurantInfo &&
      Navigation.isInStack('RestaurantDetail')
    ) {
      // The restaurant page reloads, and repeats the add unless another kitchen serves the new address.
      dispatch(
        actionsOf('detail').restaurantDetail({
          restaurantId: routerParams.id,
          needSendRDPViewEvent: true,
          routerParams: {
            ...routerParams,
            isFromConflictHDR: true,
            diningOption: activeDiningOption,
            activeDiningOption,
            preHdrId: restaurantInfo.hdr_info?.id,
            addToCartCallback: repeatAdd,
          },
        }),
      );
    }
  }

  Navigation.switch(main.currentLocation ? 'AddressList' : 'AddressSearch', {
    source: AddressSource.AddToCart,
    orderIncludesAlcohol: cart.cartInfo.cart_summary.has_alcohol_item,
    addToCartCallback: goOn,
  });
}
