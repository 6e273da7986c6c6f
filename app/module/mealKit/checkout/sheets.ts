/*
 * Opens the checkout's modal sheets and sets what their buttons lead to. The shared ones come from
 * `commonSheets`, which is given this checkout's own reload and navigation functions, and the
 * others are built here on `ActionSheet`. Depending on the sheet, the customer ends up with a
 * reloaded checkout, the address editor or the menu.
 */
import { ActionSheet } from '@/component';
import { dispatch, getRootState } from '@/framework';
import { commonSheets } from '@/module/checkout';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { YKCartBannerActions, YKCheckoutActions, YKRDPActions } from '../common/actions';
import type { YKCheckoutRecord } from '../order/type';
import { editAddress, goToCart, openAddressList, openPaymentChooser } from './navigation';
import type { YKCheckoutLoadOptions } from './type';

/**
 * Returns without waiting for the load. Use the `callback` option for work that has to follow it.
 */
export const reload = (options?: YKCheckoutLoadOptions): void =>
  void dispatch(YKCheckoutActions.getCheckoutData(options));

export const {
  showAddPaymentSheet,
  showEnterAddressSheet,
  showItemPriceChangedSheet,
  showOrderMinimumSheet,
  showOutOfServiceAreaSheet,
  showRejectedItemsSheet,
  unavailableAddress,
} = commonSheets({ reload, goToCart, editAddress, openAddressList, openPaymentChooser });

/**
 * Empty parts are dropped in both joins, so the second line reads `City, ST 12345`, or `ST 12345`
 * without a city. Only the second button has an action of its own here.
 */
export const showCorporateAddressSheet = ({ address_name, city, state, zip_code }: AddressRecord): void => {
  const region = [state, zip_code].filter(Boolean).join(' ');
  Navigation.modal(ActionSheet, {
    title: 'Is this the right address for your Yarrowby deliveries?',
    textTransform: 'none',
    description: `${address_name}\n${[city, region].filter(Boolean).join(', ')}`,
    primaryText: 'Confirm address',
    secondaryText: 'No, edit address',
    onSecondaryPress: editAddress,
  });
};

/**
 * Expects at least one name, as the title for a single dish reads the first. If the sold-out
 * dishes make up the whole cart, the button leads back to the menu: 3 names for 3 items return
 * there, while 2 names for 3 items reload the checkout.
 */
export function showSoldOutSheet(names: readonly string[], data: YKCheckoutRecord): void {
  const returnToMenu = () => {
    dispatch(YKCartBannerActions.clearCartSummary());
    dispatch(
      YKRDPActions.getMenuDataFromShopCart({ cycleId: data.cycle_id, cartProgram: data.cart_program }),
    );
  };
  Navigation.modal(ActionSheet, {
    title:
      names.length > 1
        ? PromptConfig.DISHES_SOLD_OUT
        : `The ${names[0]} is sold out and will be removed from your order`,
    primaryText: 'Got it',
    onPrimaryPress: names.length >= data.cart_items.length ? returnToMenu : () => reload(),
  });
}

export const showClosedWeekSheet = (title: string): void =>
  Navigation.modal(
    ActionSheet,
    {
      title,
      primaryText: 'CHOOSE SOMETHING ELSE',
      onPrimaryPress: () => dispatch(YKRDPActions.getMenuDataFromShopCart()),
    },
    {
      // The cart program is read from the state when the sheet is dismissed, since the caller
      // passes only a title. It is undefined if no checkout is loaded by then.
      onDismiss: () =>
        dispatch(
          YKRDPActions.getMenuDataFromShopCart({
            cartProgram: getRootState().app.ykCheckout.data?.cart_program,
          }),
        ),
    },
  );
