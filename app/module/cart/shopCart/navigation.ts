/*
 * Takes the customer from the cart to the pages of its lines and restaurants and to the checkout.
 * A line is opened by dispatching an action of the page for its kind. A restaurant is opened
 * through Navigation, and when its page was open before, an action or event may follow to bring it
 * up to date. Whether it was open has to be read before the switch, since afterwards the page is
 * on the stack in either case.
 */
import { PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import { actionsOf, dispatch } from '@/framework';
import {
  IDPActions,
  IDPSource,
  IDPViewed$PageSource,
  initRestaurantNameView,
  MealHopUpSource,
} from '@/module/meal';
import type { MealHopUpParams, MealRouteParams } from '@/module/meal/type';
import { RestaurantDetailSourceType, SCROLL_TO_CATEGORY } from '@/module/restaurantDetail';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { openAboveCart, returnTo } from '../navigation';
import { allLinesOf, isMenuLine } from './lines';
import { ShopCartEvent } from './ShopCartEvent';
import { AddItemSource, type CartDataRecord, type PlacedLine, type UpsellItemRecord } from './type';

export const returnToCart = (): void => returnTo('ShopCart');

export const openCheckout = (): void => openAboveCart('ShopCart', 'Checkout');

/**
 * Tells the opened page where the customer came from; callers fill in only the parts that apply.
 */
type LineOrigin = Pick<MealRouteParams, 'source' | 'pageSource' | 'brandItemId'> & { isFromCart?: boolean };

/**
 * Opens the page on which a line is changed. It goes through that page's action, which restarts the page
 * when it is already open with another dish.
 */
function openLine({ line, restaurant, cart }: PlacedLine, origin: LineOrigin): void {
  const { dining_option: diningOption, hdr_info } = cart;
  const params = {
    ...origin,
    diningOption,
    hdrID: hdr_info?.id,
    itemPosition: null,
    restaurantInfo: {
      id: restaurant?.restaurant_id ?? '',
      cuisine_name: '',
      restaurant_name_view: restaurant?.restaurant_name_view ?? initRestaurantNameView,
    },
  };
  // Checked before the brand category, so a bundle opens the bundle page in every kind of cart.
  if (!isMenuLine(line)) {
    dispatch(
      actionsOf('bundleDetail').deeplink({ ...params, itemId: line.bundle_item_id, shopCartId: line.id }),
    );
  } else if (GlobalUtil.checkIsMP(cart.brand_category)) {
    // This page gets neither the origin nor the restaurant, only the dish, the kitchen, the dining
    // option and the line.
    const hdrId = hdr_info?.id ?? null;
    dispatch(actionsOf('mpIDP').deepLink({ id: line.menu_item_id, hdrId, diningOption, cartItem: line }));
  } else {
    dispatch(
      IDPActions.deeplink({ ...params, itemId: line.menu_item_id, shopCartItemId: line.id, cartItem: line }),
    );
  }
}

export function handleModifyItem(placed: PlacedLine): void {
  openLine(placed, { source: IDPSource.ShopCart, pageSource: IDPViewed$PageSource.CART });
  ShopCartEvent.cartModifyItemClicked(placed.cart);
}

/** For the sheets about a line's stock. */
export function openShortLine(placed: PlacedLine): void {
  const { line } = placed;
  // The isFromCart key is added for bundles only and is absent for a dish.
  openLine(placed, { brandItemId: line.brand_item_id ?? '', ...(!isMenuLine(line) && { isFromCart: true }) });
}

/**
 * The satisfies check keeps the exact type of the object, so openItemSheet can spread it and add
 * the restaurant and quantity.
 */
export const upsellParamsOf = (cart: CartDataRecord, item: UpsellItemRecord, itemPosition: number) =>
  ({
    itemId: item.menu_item_id,
    source: MealHopUpSource.UPSELL,
    hdrID: cart.hdr_info?.id,
    diningOption: cart.dining_option,
    itemPosition,
  }) satisfies MealHopUpParams;

const restaurantParamsOf = (cart: CartDataRecord, id: string) => ({
  id,
  source: RestaurantDetailSourceType.CART,
  hdrID: cart.hdr_info?.id,
  diningOption: cart.dining_option,
});

/** @param shownId the restaurant that an open restaurant page shows */
export function openRestaurant(
  cart: CartDataRecord,
  restaurantId: string,
  { source, shownId }: { source: AddItemSource; shownId: Maybe<string> },
): void {
  // The checkout is tested first, so coming from there beats the brand category.
  if (source === AddItemSource.CHECKOUT) returnToRestaurant(cart, restaurantId);
  else if (GlobalUtil.checkIsMP(cart.brand_category)) reopenLocalRestaurant(cart, restaurantId);
  else openRestaurantMenu(cart, restaurantId, shownId);
}

/** From the checkout back to a restaurant's page, which reloads when it is still open. */
function returnToRestaurant(cart: CartDataRecord, restaurantId: string): void {
  const routerParams = restaurantParamsOf(cart, restaurantId);
  if (GlobalUtil.checkIsMP(cart.brand_category)) {
    const localParams = { ...routerParams, pageSource: RDPViewed$PageSource.CART };
    const isOpen = Navigation.isInStack('MPRestaurantDetail');
    // The open page may show another restaurant, and what that was opened with says nothing about this one.
    Navigation.switchV2({ name: 'MPRestaurantDetail', params: localParams, merge: false });
    // A page that was already open is told to load the chosen restaurant; a newly opened one gets
    // its params from the switch alone.
    if (isOpen) dispatch(actionsOf('mpRestaurantDetail').resetRDPData(localParams));
  } else {
    // Read before the switch for the same reason as above: afterwards it would be true even for a
    // new page.
    const isOpen = Navigation.isInStack('RestaurantDetail');
    Navigation.switch('RestaurantDetail', routerParams);
    const reload = { restaurantId, clearDataAll: true, initRDPState: true, routerParams };
    if (isOpen) dispatch(actionsOf('detail').restaurantDetail(reload));
  }
}

function reopenLocalRestaurant(cart: CartDataRecord, restaurantId: string): void {
  // Goes to the open page and then back from it, so that the switch below starts a new page for
  // the chosen restaurant instead of returning to the old one.
  if (Navigation.isInStack('MPRestaurantDetail')) {
    Navigation.switchWithoutWaiting('MPRestaurantDetail');
    Navigation.goBack();
  }
  const params = restaurantParamsOf(cart, restaurantId);
  Navigation.switch('MPRestaurantDetail', { ...params, pageSource: RDPViewed$PageSource.CART });
}

/**
 * Without an open restaurant page it opens one. With an open page it returns to it, and reloads it
 * only when it shows another restaurant.
 */
function openRestaurantMenu(cart: CartDataRecord, restaurantId: string, shownId: Maybe<string>): void {
  const params = restaurantParamsOf(cart, restaurantId);
  // Set before any navigation, so the value is in place when the page opens.
  PageSources.RDPViewedPageSource = RDPViewed$PageSource.CART;
  if (!Navigation.isInStack('RestaurantDetail')) {
    // A cart that still has lines stays on the stack to go back to; an empty one is replaced by
    // the restaurant page.
    if (allLinesOf(cart).length > 0) Navigation.switch('RestaurantDetail', params);
    else Navigation.replace('RestaurantDetail', params);
    return;
  }
  Navigation.switch('RestaurantDetail', params);
  // An unknown shownId is treated like the same restaurant: the page isn't reloaded and only gets
  // the scroll event, marked as a return.
  if (shownId && shownId !== restaurantId) {
    const reload = { restaurantId, clearDataAll: true, initRDPState: false, needSendRDPViewEvent: false };
    dispatch(actionsOf('detail').restaurantDetail(reload));
    DeviceEvents.emit(SCROLL_TO_CATEGORY);
  } else {
    DeviceEvents.emit(SCROLL_TO_CATEGORY, { isGoBack: true });
  }
}

/** Leaves the condensed restaurant list, which is the top route, for the chosen restaurant. */
export function openChosenRestaurant(cart: CartDataRecord, restaurantId: string): void {
  // The source comes after the spread, since it has to override the CART source from
  // restaurantParamsOf.
  const routerParams = {
    ...restaurantParamsOf(cart, restaurantId),
    source: RestaurantDetailSourceType.CONDENSED_RLP_CART,
  };
  PageSources.RDPViewedPageSource = RDPViewed$PageSource.CONDENSED_RLP_CART;
  // An open restaurant page is always reloaded here, even for the same restaurant, because this
  // function isn't told which one it shows.
  if (Navigation.isInStack('RestaurantDetail')) {
    Navigation.switch('RestaurantDetail', routerParams);
    const reload = { clearDataAll: true, initRDPState: true, needSendRDPViewEvent: true };
    dispatch(actionsOf('detail').restaurantDetail({ ...reload, restaurantId, routerParams }));
  } else {
    // Puts the restaurant in the place of the list, so going back from it doesn't lead to the list
    // again.
    Navigation.replace('RestaurantDetail', routerParams);
  }
}
