/*
 * Supplies cart attributes and screen names for reporting, and shows the sheet that asks whether
 * to start a new order. The attribute helpers come in pairs: one passes no restaurant list, the
 * other passes the list from a response. Confirming the sheet dispatches clearAndAddToCart with
 * the same params, so the chosen item is added once the old cart is gone.
 */
import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import { ActionSheet } from '@/component';
import { actionsOf, async, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { CartStatus } from '@/shared/vocabulary';
import { returnFromUpsell } from './navigation';
import { type AddToCartParams, type CartInfoRecord, ItemSourceType } from './type';

type Restaurants = Maybe<readonly { id: string }[]>;

const TolvikLocalClearCartDescription = async(
  () => sync(import('./component/TolvikLocalClearCartDescription')).TolvikLocalClearCartDescription,
);

/**
 * Being a Record over ItemSourceType, this doesn't compile until a new source has its screen name.
 */
const SCREEN_NAMES: Record<ItemSourceType, string> = {
  BUNDLE: 'BDP',
  CROSS_SELL: 'RDP',
  GOTOS: 'RDP',
  MEAL: 'IDP',
  MPIDP: 'IDP',
  MEAL_HOP_UP: 'IDP',
  UPSELL: 'Cart',
};

export const CartUtil = {
  // Counts restaurants, not items: five dishes from one restaurant still give SINGLE.
  getCartStatusTxt(restaurantCount: number): CartStatus {
    if (restaurantCount === 0) return CartStatus.INACTIVE;
    return restaurantCount === 1 ? CartStatus.SINGLE : CartStatus.MULTI;
  },

  getCartTransactionAttributes: (restaurantId?: Maybe<string>) => cartTransactionAttributes(restaurantId),

  /** For the moment after an add, when the cart summary isn't reloaded yet. */
  getCartTransactionAttributesFromResponse: (restaurants: Restaurants, restaurantId?: Maybe<string>) =>
    cartTransactionAttributes(restaurantId, restaurants ?? []),

  getMROAttributes: () => multiRestaurantAttributes(),

  // A null list becomes an empty one, which keeps this call distinct from getMROAttributes, where
  // no list is passed.
  getMROAttributesFromResponse: (restaurants: Restaurants) => multiRestaurantAttributes(restaurants ?? []),

  getSpotScheduleErrorMessageScreenName: (from: ItemSourceType): string | undefined => SCREEN_NAMES[from],

  /** Asks whether to start a new order for an item that can't join the cart. */
  clearCartModal(params: AddToCartParams, cartInfo: CartInfoRecord): void {
    // One category that fails checkIsMP, the cart's or the item's, is enough for the other title.
    const areBothLocal = [cartInfo.brand_category, params.brandCategory].every(GlobalUtil.checkIsMP);
    Navigation.modalV2(ActionSheet, {
      title: areBothLocal
        ? PromptConfig.CART_CLEAR_MULTIPLE_MP_TITLE
        : PromptConfig.CART_CLEAR_DIFF_BRAND_CATEGORY_TITLE,
      description: <TolvikLocalClearCartDescription />,
      primaryText: PromptConfig.CART_CLEAR_SECONDARY_TEXT,
      // Handlers belong to the buttons, not to the names of the text constants: the primary button
      // carries CART_CLEAR_SECONDARY_TEXT and clears the cart.
      onPrimaryPress: () => dispatch(actionsOf('cart').clearAndAddToCart(params)),
      secondaryText: PromptConfig.CART_CLEAR_PRIMARY_TEXT,
      onSecondaryPress:
        params.from === ItemSourceType.UPSELL ? returnFromUpsell : () => Navigation.switch('ShopCart'),
      pageTestID: 'START_NEW_ORDER_HOPUP',
    });
  },
};
