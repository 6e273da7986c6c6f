import { ActionSheet } from '@/component';
import type { ActionSheetProps } from '@/component/HopUp/ActionSheet';
import { actionsOf, dispatch, messageOf } from '@/framework';
import { UpdateZipCode } from '@/module/address';
import type { RLPRecommendationRecord } from '@/module/restaurantDetail/type';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource } from '@/shared/vocabulary';
import type { CartPage } from '../CartPage';
import { cartErrorHandle } from '../reorder/cartErrorHandle';
import type { RestaurantCheckRecord } from '../type';
import { CondensedRlpModal } from './component/CondensedRlpModal';
import { type Issue, needsConfirming } from './inventory';
import { isMenuLine, nameOf } from './lines';
import { openShortLine } from './navigation';
import { ShopCartErrorHandle } from './ShopCartErrorHandle';
import { ShopCartEvent } from './ShopCartEvent';
import { ShopCartUtil } from './ShopCartUtil';
import type { CartDataRecord, CartRestaurantRecord, CondensedRlpListItem, PlacedLine } from './type';

/** The next sheet or stock check closes it. */
const showDismissable = (sheet: ActionSheetProps) =>
  Navigation.modal(ActionSheet, sheet, { dismissModal: true });

/** Closes the sheets on top that were opened as dismissable. */
export function dismissModal(): void {
  for (const route of [...Navigation.routes].reverse()) {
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

export function handleDiningOptionError(error: unknown): void {
  const showRestaurantSheet = () =>
    showDismissable({
      title: messageOf(error),
      primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
      onPrimaryPress: () => dispatch(actionsOf('shopCart').switchToAddAddress()),
      secondaryText: PromptConfig.CONTINUE_WITH_ORDER,
    });
  handleErrorByCode(error, {
    [ErrorCode.OUT_OF_SERVICE_AREA]: ShopCartUtil.showAddressOutOfServicePrompt,
    [ErrorCode.VALIDATION_ERROR]: ShopCartUtil.showAddressSorryPrompt,
    [ErrorCode.ANY_RESTAURANT_NOT_EXISTED]: showRestaurantSheet,
    [ErrorCode.ANY_RESTAURANT_UNAVAILABLE]: showRestaurantSheet,
    [ErrorCode.ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE]: showRestaurantSheet,
    [ErrorCode.CART_NOT_FOUND]: () => {
      dispatch(actionsOf('cart').clearCartSummary());
      Navigation.switchToHomepage();
    },
  });
}

type ListedRestaurant = Pick<
  CartRestaurantRecord,
  'restaurant_id' | 'restaurant_name_view' | 'large_hero_image_URL' | 'cuisine_name' | 'price_rating'
>;

const rowsOf = (restaurants: readonly ListedRestaurant[], isInCart: boolean): CondensedRlpListItem[] =>
  restaurants.map((restaurant, index) => ({
    restaurantId: restaurant.restaurant_id,
    restaurantNameView: restaurant.restaurant_name_view,
    largeHeroImageUrl: restaurant.large_hero_image_URL,
    cuisineName: restaurant.cuisine_name,
    priceRating: restaurant.price_rating,
    isInCart,
    isShowLine: index < restaurants.length - 1,
  }));

export function showCondensedList(cartData: CartDataRecord, recommendation: RLPRecommendationRecord): void {
  const recommended = recommendation.recommended_restaurants ?? [];
  Navigation.modalV2(CondensedRlpModal, {
    cartData,
    condensedRLPFlatlistItems: [
      { pageTitle: 'Add more items from' },
      ...rowsOf(cartData.cart_restaurants, true),
      ...(recommended.length > 0 ? [{ sectionTitle: 'MORE RESTAURANTS' }] : []),
      ...rowsOf(recommended, false),
    ],
  });
  ShopCartEvent.condensedRLPViewed(cartData, recommendation);
}
