/*
 * Answers a cart check that failed for a pickup location with a single sheet. The check's flags
 * select a handler, the handler words the title and pairs it with what continuing means, and one
 * shared function opens the sheet. The first button leads to the address list with pickup preset.
 * The second goes to the cart or checkout when a restaurant is missing or closed, and puts back
 * the cart's own location when only the dining option is the trouble.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { ShopCartUtil } from '@/module/cart';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';

interface RestaurantCheckError {
  restaurant_check: RestaurantCheckRecord;
  /** The screen from which the location was chosen. */
  source?: AddressSource;
}

interface LocationCheckError extends RestaurantCheckError {
  /** The pickup location for which the cart was filled. */
  cartHdrID: Maybe<string>;
}

interface ErrorSheet {
  title: string;
  source?: AddressSource;
  onContinue: () => void;
  pageTestID?: string;
}

/**
 * The default replaces an undefined source only, so callers can pass on an optional one as it is.
 */
function showErrorSheet({ title, source = AddressSource.Default, onContinue, pageTestID }: ErrorSheet): void {
  const params = { source, diningOption: TolvikDiningOptionView.PICKUP };
  Navigation.modalV2(ActionSheet, {
    title,
    pageTestID,
    primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
    onPrimaryPress: () => Navigation.switch('AddressList', params),
    secondaryText: PromptConfig.DINING_OPTION_UN_FULFILLMENT_SEC_TITLE,
    onSecondaryPress: onContinue,
  });
}

const unavailableRestaurantSheet = (title: string, source?: AddressSource): ErrorSheet => ({
  title,
  source,
  // Other sources than Checkout, and a missing one, lead to the cart.
  onContinue: () => Navigation.switch(source === AddressSource.Checkout ? 'Checkout' : 'ShopCart'),
  pageTestID: 'UNAVAILABLE_RESTAURANT_HOPUP',
});

function returnToLocation(hdrID: Maybe<string>): void {
  // Without an id neither action is sent, and the customer stays where they are with the location
  // just chosen.
  if (hdrID) {
    dispatch(actionsOf('pickUp').setCurrentHdrItem(hdrID));
    dispatch(actionsOf('pickUp').updateHdrID({ hdrID }));
  }
}

/** Shows a sheet when restaurants in the cart can't serve the order at the pickup location that was chosen. */
export const PickupErrorHandle = {
  /** Shows only the most serious of the problems. */
  updateHDRErrorHandle(error: LocationCheckError): void {
    // The order of the tests is the ranking. A check with both any_restaurant_unavailable and
    // any_restaurant_dining_option_unavailable set opens the first one's sheet alone; with no flag
    // set nothing happens.
    const { restaurant_check: check } = error;
    if (check.any_restaurant_not_existed) {
      PickupErrorHandle.handleNotExistedError(error);
    } else if (check.any_restaurant_unavailable) {
      PickupErrorHandle.handleNotAvailableError(error);
    } else if (check.any_restaurant_dining_option_unavailable) {
      PickupErrorHandle.handleDiningOptionUnavailable(error);
    }
  },

  handleNotExistedError: ({ restaurant_check, source }: RestaurantCheckError): void =>
    showErrorSheet(unavailableRestaurantSheet(ShopCartUtil.getNotExistedTitle(restaurant_check), source)),

  handleNotAvailableError: ({ restaurant_check, source }: RestaurantCheckError): void =>
    showErrorSheet(unavailableRestaurantSheet(ShopCartUtil.getNotAvailableTitle(restaurant_check), source)),

  handleDiningOptionUnavailable: ({ restaurant_check, source, cartHdrID }: LocationCheckError): void =>
    showErrorSheet({
      title: ShopCartUtil.getDiningOptionUnavailableTitle(restaurant_check),
      source,
      // The location is put back when the button is pressed, not when the sheet opens.
      onContinue: () => returnToLocation(cartHdrID),
    }),
};
