/*
 * Opens the action sheets with which checkout answers a problem, such as items that are gone, a
 * changed price or a restaurant that can't serve the address. The buttons lead on by dispatching
 * an action, reloading the checkout data or navigating. Some sheets come from commonSheets, which
 * gets its ways out as callbacks; the others are put together here. Callers only choose the sheet
 * and pass the few values that its text needs.
 */
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { ActionSheet } from '@/component';
import { UpdateZipCode } from '@/component/UpdateZipCode/UpdateZipCode';
import { actionsOf, dispatch } from '@/framework';
import { AddItemSource, cartActions, ShopCartAction } from '@/module/cart';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { commonSheets } from './commonSheets';
import { goToCart, openPaymentChooser } from './navigation';
import type { CheckoutLoadOptions } from './type';

const actions = actionsOf('checkout');

export function reload(options: CheckoutLoadOptions = {}): void {
  dispatch(actions.getCheckoutData(options));
}

/**
 * Shared by the sheets that must fetch the checkout data again once they are closed. The arrow
 * calls reload without arguments, so nothing that a caller hands to onDismiss can end up as load
 * options.
 */
const reloadOnDismiss = { onDismiss: () => reload() };
const openAddressList = () => dispatch(actions.onAddressList());
const editAddress = () => dispatch(actions.onEditAddress());

/**
 * This call runs while the module loads, so openAddressList and editAddress, being constants, have
 * to be defined above it. reload is a function declaration and is hoisted.
 */
export const {
  reloadAndOpenSummary,
  showAddPaymentSheet,
  showEnterAddressSheet,
  showItemPriceChangedSheet,
  showOrderMinimumSheet,
  showOutOfServiceAreaSheet,
  showRejectedItemsSheet,
  unavailableAddress,
} = commonSheets({ reload, goToCart, editAddress, openAddressList, openPaymentChooser });

export const showZipCodeSheet = (
  addressID: string,
  addressName: Maybe<string>,
  onDismiss?: () => void,
): void => Navigation.modalV2(UpdateZipCode, { addressID, addressName, type: 'Tolvik' }, { onDismiss });

export function unavailableRestaurant(errorMessage: string): void {
  // Takes the text after the last marker: "x restaurantName=joe's diner" gives "joe's diner",
  // which is then capitalised. With no marker the rest array is empty, and with nothing after it
  // the text is empty; both fall back to "restaurant". The marker has to come last in the message,
  // as whatever follows it is taken for the name.
  const [, ...afterMarker] = errorMessage.split('restaurantName=');
  const name = FormatUtil.capitalize(afterMarker.at(-1) || 'restaurant');
  Navigation.modal(ActionSheet, {
    title: `Ops! ${name} is not available in the address.`,
    primaryText: 'CHANGE ADDRESS',
    onPrimaryPress: openAddressList,
  });
}

export function handleUnSupportDiningOptionError(diningOption: Maybe<TolvikDiningOptionView>): void {
  // Without a dining option there is nothing to switch from, so no sheet opens.
  if (!diningOption) return;
  const { DELIVERY, PICKUP } = TolvikDiningOptionView;
  const current = FormatUtil.getDiningOptionTxt(diningOption);
  const other = FormatUtil.getSwitchToDiningOptionTxt(diningOption);
  Navigation.modal(ActionSheet, {
    title: `Unfortunately, there are items in your order that are no longer available for ${current} at this location`,
    description: `Would you like to remove those items or switch to ${other}?`,
    primaryText: `Switch to ${other}`,
    // Must agree with the option named on the button. PICKUP switches to DELIVERY, and every other
    // value switches to PICKUP.
    onPrimaryPress: () =>
      dispatch(
        cartActions.forceUpdateDiningOption(
          diningOption === PICKUP ? DELIVERY : PICKUP,
          AddressSource.Checkout,
        ),
      ),
    secondaryText: PromptConfig.DINING_OPTION_UN_FULFILLMENT_SEC_TITLE,
    onSecondaryPress: () => dispatch(cartActions.deleteUnavailableItems(AddressSource.Checkout)),
  });
}

export const showOrderPriceChangedSheet = (): void =>
  Navigation.modal(
    ActionSheet,
    {
      title: PromptConfig.PRICE_CHANGED_TITLE,
      description: PromptConfig.PRICE_CHANGED_DESC,
      primaryText: PromptConfig.PRICE_CHANGED_BUTTON_TITLE,
      onPrimaryPress: () => {
        reloadAndOpenSummary();
        dispatch(cartActions.getCartSummary());
      },
      pageTestID: 'PRICE_CHANGED_HOPUP',
    },
    { onDismiss: reloadAndOpenSummary },
  );

/**
 * A count of 3 reads "3 items in your cart are", while 1 reads "an item in your cart is". The
 * singular text also serves for anything below 1.
 */
export const handleUnavailableItems = (count: number): void =>
  Navigation.modal(
    ActionSheet,
    {
      title: `So sorry, but ${count > 1 ? `${count} items in your cart are` : 'an item in your cart is'} no longer available.`,
      primaryText: 'CHOOSE SOMETHING ELSE',
      onPrimaryPress: () => dispatch(ShopCartAction.addItem(null, AddItemSource.CHECKOUT)),
      secondaryText: 'RETURN TO CART',
      // goToCart travels with the reload as its callback instead of being called here, which
      // leaves its timing to the load.
      onSecondaryPress: () => reload({ callback: goToCart }),
      pageTestID: 'UNAVAILABLE_RESTAURANT_HOPUP',
    },
    reloadOnDismiss,
  );

export const showRejectedRestaurantSheet = (title: string): void =>
  Navigation.modal(ActionSheet, {
    title,
    primaryText: 'EXPLORE MORE',
    onPrimaryPress: () => Navigation.switchToHomepage(),
  });

export const showBrowseRestaurantsSheet = (title: string): void =>
  Navigation.modal(
    ActionSheet,
    {
      title,
      primaryText: PromptConfig.BROWSE_RESTAURANTS,
      onPrimaryPress: () => {
        // Set before the switch, so that the source is already in place when the restaurant list
        // opens.
        PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.ERROR_MESSAGE;
        Navigation.switchToHomepage({ routeName: TabsType.RLP });
      },
      pageTestID: 'UNAVAILABLE_RESTAURANT_HOPUP',
    },
    reloadOnDismiss,
  );

export const showSoldOutSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.CHECKOUT_INVENTORY_CHANGED_TITLE,
    description: PromptConfig.CHECKOUT_INVENTORY_CHANGED_DESC,
    primaryText: 'GO TO ORDER',
    onPrimaryPress: goToCart,
    pageTestID: 'CHECKOUT_INVENTORY_CHANGED_HOPUP',
  });

/**
 * The button and the dismissal both reload, so the customer doesn't go on with checkout data from
 * before the balance changed.
 */
export const showGiftCardChangedSheet = (): void =>
  Navigation.modal(
    ActionSheet,
    {
      title: PromptConfig.GC_BALANCE_CHANGED,
      description: PromptConfig.GC_BALANCE_CHANGED_DESC,
      primaryText: 'GOT IT',
      onPrimaryPress: () => reload(),
    },
    reloadOnDismiss,
  );
