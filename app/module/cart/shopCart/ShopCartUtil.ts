/*
 * Turns the outcome of cart checks into sentences and action sheets for the customer. The title
 * methods take a restaurant check and word it for one named restaurant or, for a multi-restaurant
 * cart, for several at once. The stock methods decide whether a dish is sold out and, only if it
 * isn't, which of its ingredients are. The prompts open a sheet whose button leads to the
 * restaurants or to an address search. Nothing is kept between calls.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { ItemStockUtil, MealUtil } from '@/module/meal';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import { nicknameOf } from '@/service/api/records/restaurant';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { CartItemStatusView, InventoryStatusView } from '@/shared/vocabulary';
import { goToRestaurants } from '../navigation';
import { ingredientListsOf } from './lines';
import type { CartLineRecord, UpsellItemRecord } from './type';

/**
 * Starts with the verb because both titles that use it put the restaurant's name directly before
 * it.
 */
const CANNOT_ORDER = 'is now closed or unable to take orders';

/**
 * An empty nickname falls back too, because of the ||, so a title can't end up with a gap where
 * the name belongs.
 */
const nameIn = (check: RestaurantCheckRecord): string =>
  nicknameOf(check.restaurant_name_view) || 'this restaurant';

/** When only one dining option is available, it is the one that the cart doesn't use. */
function availableOption(check: RestaurantCheckRecord): string {
  // Only a list of exactly one option gives the text for switching. A missing list, an empty one
  // or one with two options gives the cart's own option in lower case.
  const option = check.cart_dining_option;
  return check.cart_restaurant_fulfillment_options?.length === 1
    ? FormatUtil.getSwitchToDiningOptionTxt(option)
    : FormatUtil.stringToLowerCase(option);
}

const searchAddress = (): void => void dispatch(actionsOf('shopCart').switchToAddAddress());

export const ShopCartUtil = {
  getNotExistedTitle(check: RestaurantCheckRecord): string {
    // Comes first because the sentences below name a single restaurant, which would be wrong for a
    // cart with several.
    if (check.is_multi_restaurant) {
      return 'Unfortunately, some restaurants are not available in this address';
    }
    const reason = GlobalUtil.checkIsMP(check.cart_brand_category)
      ? CANNOT_ORDER
      : 'is not available in this address';
    return `Unfortunately, ${nameIn(check)} ${reason}`;
  },

  getNotAvailableTitle: (check: RestaurantCheckRecord): string =>
    check.is_multi_restaurant
      ? PromptConfig.MULTIPLE_CLOSED_RESTAURANT_TITLE
      : `Unfortunately, ${nameIn(check)} ${CANNOT_ORDER}`,

  getDiningOptionUnavailableTitle(check: RestaurantCheckRecord): string {
    const availability = `only available for ${availableOption(check)} at this location`;
    return check.is_multi_restaurant
      ? `Unfortunately, there are items in your order that are ${availability}`
      : `Unfortunately, ${nameIn(check)} is ${availability}`;
  },

  // Either status alone is enough. A missing line counts as not sold out.
  isCartItemSoldOut: (line: Maybe<Pick<CartLineRecord, 'status' | 'inventory_status'>>): boolean =>
    line?.status === CartItemStatusView.UNAVAILABLE ||
    line?.inventory_status === InventoryStatusView.ITEM_SOLD_OUT,

  getIngredientOOSIds: MealUtil.getIngredientOOSIds,
  getIngredientOOSIdsString: MealUtil.getIngredientOOSIdsString,

  // A sold-out dish gives an empty string, so its ingredients aren't reported on top of the dish
  // itself. Otherwise the line's ingredient lists are joined into one before the ids are
  // collected.
  getCartItemIngredientOOSIds: (line: CartLineRecord): string =>
    ShopCartUtil.isCartItemSoldOut(line)
      ? ''
      : ShopCartUtil.getIngredientOOSIdsString(ingredientListsOf(line).flat()),

  /** The stock note of a quick addition, such as "None left". */
  checkUpsellQty: (item: UpsellItemRecord): string | undefined =>
    ItemStockUtil.showItemStock(
      item.max_available_qty,
      item.usage_quantity_in_cart,
      item.upsell_usage_quantity_in_cart,
    ) || undefined,

  /** A pickup cart was dropped because the session's address is an organisation's delivery point. */
  handleCheckDiningOptionWithRLP: (): void =>
    Navigation.modalV2(ActionSheet, {
      title: 'Unfortunately, pickup is not available at this address.',
      primaryText: PromptConfig.CART_CLEAR_SECONDARY_TEXT,
      onPrimaryPress: goToRestaurants,
    }),

  /** @param tryAnother opens the address search, unless the customer is there already */
  showAddressOutOfServicePrompt: (tryAnother = searchAddress): void =>
    Navigation.modal(
      ActionSheet,
      {
        title: PromptConfig.TOGGLE_ON_DELIVERY_ERROR_TEXT,
        description: PromptConfig.TOGGLE_ON_DELIVERY_ERROR_DESC,
        primaryText: PromptConfig.TOGGLE_ON_DELIVERY_ERROR_PRIMARY_TEXT,
        secondaryText: PromptConfig.TOGGLE_ON_DELIVERY_ERROR_SECONDARY_TEXT,
        onSecondaryPress: tryAnother,
      },
      { dismissModal: true },
    ),

  // The address search is the primary button here, while the prompt above has it as the secondary
  // one. Leaving out the argument, or passing undefined, opens the search of the cart page.
  showAddressSorryPrompt: (tryAnother = searchAddress): void =>
    Navigation.modal(ActionSheet, {
      title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
      description: PromptConfig.OUT_OF_SERVICE_AREA_DESC,
      primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
      onPrimaryPress: tryAnother,
      pageTestID: 'UNSERVED_AREA_HOPUP',
    }),
};
