/*
 * Opens the cart page's sheets for stock shortages, changed dishes, address problems and orders
 * for tomorrow. The stock sheets go through showDismissable, whose option is what dismissModal
 * looks for when it clears the top of the route stack. Button presses lead back to the dish or
 * dispatch cart actions, so the sheets keep no state of their own.
 */
import { ActionSheet } from '@/component';
import type { ActionSheetProps } from '@/component/HopUp/ActionSheet';
import { UpdateZipCode } from '@/component/UpdateZipCode/UpdateZipCode';
import { actionsOf, dispatch } from '@/framework';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource } from '@/shared/vocabulary';
import type { CartPage } from '../CartPage';
import { cartErrorHandle } from '../reorder/cartErrorHandle';
import { type Issue, needsConfirming } from './inventory';
import { isMenuLine, nameOf } from './lines';
import { openShortLine } from './navigation';
import { ShopCartErrorHandle } from './ShopCartErrorHandle';
import { ShopCartEvent } from './ShopCartEvent';
import type { CartDataRecord, PlacedLine } from './type';

/** The next sheet or stock check closes it. */
export const showDismissable = (sheet: ActionSheetProps) =>
  Navigation.modal(ActionSheet, sheet, { dismissModal: true });

/** Closes the sheets on top that were opened as dismissable. */
export function dismissModal(): void {
  // Walks a reversed copy, because reverse() works in place and would otherwise reorder the
  // navigator's own array.
  for (const route of [...Navigation.routes].reverse()) {
    // Stops at the first route that isn't a dismissable modal, even if dismissable ones lie below
    // it. With a page, a plain modal and two dismissable sheets on top, goBack runs twice and the
    // plain modal stays.
    if (route.name !== 'Modal' || !route.params?.dismissModal) return;
    Navigation.goBack();
  }
}

export function showShortLineSheet(placed: PlacedLine): void {
  const { line, cart } = placed;
  const isLocalDish = isMenuLine(line) && GlobalUtil.checkIsMP(cart.brand_category);
  showDismissable({
    title: `Unfortunately, we’ve run out of some ingredients in the ${nameOf(line)}.`,
    primaryText: isMenuLine(line) ? 'MODIFY DISH' : 'MODIFY SELECTION',
    onPrimaryPress: () => {
      // The modify event is left out for menu dishes of a cart that checkIsMP accepts; bundles
      // always send it. The removal event below has no such condition.
      if (!isLocalDish) ShopCartEvent.cartItemShortageModify(placed);
      openShortLine(placed);
    },
    secondaryText: 'REMOVE FROM ORDER',
    onSecondaryPress: () => {
      ShopCartEvent.cartItemShortageRemoved(placed);
      dispatch(actionsOf('shopCart').removeInventory(line));
    },
    pageTestID: 'INGREDIENTS_RUN_OUT_HOPUP',
  });
}

/** For lines that need the customer's decision. Changed dishes come before short options. */
export function showIssueSheet(issues: readonly [Issue, ...Issue[]]): void {
  // Two names are enough to choose the sheet: none changed shows the first issue as a short line,
  // one changed names that dish, and two or more get a general message. For one short and one
  // changed line, only the changed one is considered.
  const [changed, alsoChanged] = issues.filter(({ kind }) => kind === 'changed');
  if (!changed) {
    showShortLineSheet(issues[0]);
  } else if (alsoChanged) {
    showDismissable({ title: PromptConfig.CART_OPTION_UNAVAILABLE_TITLE, primaryText: PromptConfig.GOT_IT });
  } else if (needsConfirming(changed.line)) {
    showDismissable({
      title: `We’ve made changes to the ${nameOf(changed.line)}. Please confirm your selection.`,
      primaryText: 'GO TO DISH',
      onPrimaryPress: () => openShortLine(changed),
      pageTestID: 'OPTION_UNAVAILABLE_HOPUP',
    });
  }
}

export const showZipCodeSheet = (
  address: Pick<CartDataRecord, 'delivery_address_id' | 'address_name'>,
): void =>
  Navigation.modalV2(UpdateZipCode, {
    addressID: address.delivery_address_id ?? '',
    addressName: address.address_name,
    type: 'Tolvik',
  });

export function showSpotProblem(page: CartPage): void {
  // Set before the handler is called, so the flag already holds for whatever the handler opens.
  page.offOnFocusRefresh = true;
  cartErrorHandle.handleTolvikSpotOrderUnavailable({
    source: AddressSource.Continue_To_Checkout,
    tolvikSpotBasicInfo: SessionService.address,
    screenName: 'Cart',
  });
}

export function showRestaurantProblem(page: CartPage, restaurant_check: RestaurantCheckRecord): void {
  page.offOnFocusRefresh = true;
  ShopCartErrorHandle.handleCartErrorCode({ restaurant_check, source: AddressSource.Continue_To_Checkout });
}

/**
 * Opened without the dismissModal option, so the customer's answer isn't cut off by a later
 * dismissModal call. Agreeing dispatches the checkout; declining empties the cart and leaves for
 * the homepage.
 */
export const showTomorrowSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: 'Unfortunately, orders to this Tolvik Spot are closed for today',
    description: 'Would you still like to place an order for tomorrow?',
    primaryText: 'Yes, place order for tomorrow',
    onPrimaryPress: () => dispatch(actionsOf('shopCart').checkout()),
    secondaryText: 'No, cancel',
    onSecondaryPress: () => {
      dispatch(actionsOf('cart').clearCart());
      Navigation.switchToHomepage();
    },
  });
