/*
 * Opens the sheets for a cart that can't go on as it is: a conflict with the current order, a
 * dining option that is no longer offered, or a closed restaurant. The functions return at once;
 * what follows is up to the sheet's buttons, which dispatch cart actions, navigate or run the
 * caller's callbacks. For a closed restaurant, the text and the way out are chosen from a message
 * of key=value pairs, the dining option of the rejected add and the session's address.
 */
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { ActionSheet } from '@/component';
import type { ActionSheetProps } from '@/component/HopUp/ActionSheet';
import { actionsOf, dispatch } from '@/framework';
import { RLPUtil } from '@/module/restaurantList';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { TolvikDiningOptionView, type TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import { goToRestaurants, returnFromUpsell } from './navigation';
import type { AddToCartParams, ConflictSheetParams, SwitchDiningOptionParams } from './type';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/** Offers to keep the current order, or to empty the cart and then run `secondaryCB`. */
export const showConflictSheet = (
  { message, primaryCB, secondaryCB }: ConflictSheetParams,
  buttons: ActionSheetProps = {},
): void =>
  Navigation.modalV2(ActionSheet, {
    title: message,
    primaryText: 'Continue with order',
    onPrimaryPress: primaryCB,
    secondaryText: PromptConfig.CART_CLEAR_SECONDARY_TEXT,
    // The callback travels with the action instead of being called here, where the cart would
    // still hold its old lines. `buttons` is spread afterwards and can replace any of these texts
    // and handlers.
    onSecondaryPress: () => dispatch(actionsOf('cart').clearCart(secondaryCB)),
    ...buttons,
  });

export function showSwitchDiningOptionSheet(params: SwitchDiningOptionParams): void {
  const { brand_nickname, diningOption, message, primaryCB, secondaryCB } = params;
  // The title names the option that was lost and the button the one to switch to: for a delivery
  // cart the text says "delivery" and the button offers pickup.
  const [otherOption, optionText] = diningOption === DELIVERY ? [PICKUP, 'delivery'] : [DELIVERY, 'pickup'];
  Navigation.modalV2(ActionSheet, {
    title: message || `Unfortunately, ${brand_nickname ?? ''} is no longer available for ${optionText}`,
    primaryText: `SWITCH TO ${otherOption}`,
    onPrimaryPress: () =>
      dispatch(
        actionsOf('shopCart').updateDiningOption({
          diningOption: otherOption,
          // Receives the option switched to, not the one passed in.
          callback: () => primaryCB?.(otherOption),
          source: 'ShopCart',
        }),
      ),
    secondaryText: PromptConfig.RESTAURANT_UNAVAILABLE_IN_CART_PRIMARY_TEXT,
    onSecondaryPress: () => {
      dispatch(actionsOf('cart').clearCart(secondaryCB));
      // A given callback decides where the customer goes next; without one, the home page takes
      // the place of the emptied cart.
      if (!secondaryCB) Navigation.switchToHomepage();
    },
  });
}

interface ClosedRestaurant {
  /** Such as "anyAvailableRestaurant=true,restaurantName=Ember,openTime=2025-03-01T17:00:00Z". */
  messageString: Maybe<string>;
  brandCategory: Maybe<TolvikRestaurantBrandCategoryView>;
  isUpsell?: boolean;
  /** The add that was rejected; absent when a line was changed. */
  params?: AddToCartParams;
}

const NAME_MARKER = 'restaurantName=';

/**
 * Finds the name by position. In "anyAvailableRestaurant=true,restaurantName=Ember,openTime=…" the
 * piece at index 1 after splitting at commas is "restaurantName=Ember", which leaves "Ember". With
 * no second pair, an empty text is cut instead of undefined.
 */
const nameInSecondPair = (message: string): string =>
  FormatUtil.cutString(
    FormatUtil.cutString(message, 'anyAvailableRestaurant=').split(',')[1] ?? '',
    NAME_MARKER,
  );

/** Such as "5pm" or "9:30am tomorrow"; undefined when the message names no valid time. */
function openingTimeIn(message: string): string | undefined {
  // Without an `openTime` the pattern finds nothing, and `new Date('')` is an invalid date, whose
  // time is NaN.
  const date = new Date(/openTime=([^,]*)/.exec(message)?.[1] ?? '');
  if (Number.isNaN(date.getTime())) return undefined;
  // Full hours lose their minutes, so "5:00pm" becomes "5pm" while "9:30am" stays.
  const time = FormatUtil.formatDate(date).replace(':00', '');
  const day = FormatUtil.formatDateTime(date, 'mm/dd/yyyy', true);
  return day === 'Today' ? time : `${time} ${day.toLowerCase()}`;
}

const openDeliveryList = () => RLPUtil.switchRouteAndSetDiningOption({ diningOption: DELIVERY });

function openRestaurantList(): void {
  // Set before the navigation, so that the list is already marked as reached from an error when it
  // opens.
  PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.ERROR_MESSAGE;
  goToRestaurants();
}

export function showRestaurantCloseModal(closed: ClosedRestaurant): void {
  const { isUpsell, params, brandCategory } = closed;
  const message = closed.messageString ?? '';
  const isDeliveryAdd = params?.request.dining_option === DELIVERY;
  // Not the same as having an `openingTime`: a message with "openTime=" and no date after it has
  // the key but no valid time. Its name is then read from the second pair, yet the sheet says
  // "temporarily unavailable".
  const hasOpenTime = message.includes('openTime');
  const openingTime = openingTimeIn(message);
  const name = hasOpenTime ? nameInSecondPair(message) : FormatUtil.cutString(message, NAME_MARKER);

  const showComeBackLater = (title: string, leave: () => void) => {
    // Serves both the button and the dismissal, so either way out leads to the same place. After a
    // pickup add or a changed line that isn't an upsell, the sheet just closes and the customer
    // stays.
    const close = () => {
      if (isUpsell) returnFromUpsell();
      else if (isDeliveryAdd) leave();
    };
    const description = PromptConfig.SHOW_RESTAURANT_CLOSE_DESCRIPTION;
    const sheet = { title, description, primaryText: PromptConfig.GOT_IT, onPrimaryPress: close };
    Navigation.modal(ActionSheet, sheet, { onDismiss: close });
  };

  // Comes before the sheets: a delivery add without an address leads to the address page, and the
  // callback is handed on to that action.
  if (isDeliveryAdd && !SessionService.addressLine && params.unavailableRestaurantCallback) {
    dispatch(actionsOf('cart').openAddressPageFromAddToCart(params.unavailableRestaurantCallback));
  } else if (GlobalUtil.checkIsMP(brandCategory)) {
    // This sheet doesn't mention an opening time even if the message has one. A message without a
    // name gives "this restaurant".
    Navigation.modal(ActionSheet, {
      title: `Unfortunately, ${nameInSecondPair(message) || 'this restaurant'} is now closed or unable to take orders`,
      primaryText: PromptConfig.BROWSE_RESTAURANTS,
      onPrimaryPress: goToRestaurants,
    });
  } else if (openingTime) {
    showComeBackLater(`${name} will start taking orders at ${openingTime}.`, openRestaurantList);
  } else if (!hasOpenTime && isDeliveryAdd && SessionService.tolvikSpotId) {
    // With no opening time in the message and a spot in the session, the title gives the address
    // as the reason instead of the hour.
    const sheet = {
      title: `Unfortunately, ${name} is not available in this address`,
      primaryText: PromptConfig.BROWSE_RESTAURANTS,
      onPrimaryPress: openDeliveryList,
    };
    Navigation.modal(ActionSheet, sheet, { onDismiss: openDeliveryList });
  } else {
    showComeBackLater(`${name} is temporarily unavailable.`, openDeliveryList);
  }
}
