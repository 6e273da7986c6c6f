/*
 * Builds the action sheets that a checkout opens when something stands in the way of the order,
 * such as a missing address, a changed price or no payment method. The caller passes in its own
 * navigation once and gets back functions that open the sheets. Each button then leads to one of
 * those callbacks, so no sheet needs to know which checkout it belongs to.
 */
import { ActionSheet } from '@/component';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';

/** Where the buttons of one checkout's sheets lead. */
interface CheckoutNavigation {
  /**
   * Called both with and without options, so an implementation must cope with a missing callback.
   */
  reload: (options?: { callback: () => void }) => void;
  goToCart: () => void;
  editAddress: () => void;
  openAddressList: () => void;
  openPaymentChooser: () => void;
}

/** The sheets that read the same in the restaurants' checkout and in the meal kits'. */
export function commonSheets({
  reload,
  goToCart,
  editAddress,
  openAddressList,
  openPaymentChooser,
}: CheckoutNavigation) {
  // The event is sent from the callback rather than right after the call, which leaves its timing
  // to `reload`. CheckOrderSummary listens for it and unfolds.
  const reloadAndOpenSummary = (): void =>
    reload({ callback: () => DeviceEvents.emit(EventKeysConfig.OPEN_CHECKOUT_SUMMARY) });

  return {
    reloadAndOpenSummary,

    // Two ways out: correct this address, or pick another from the list.
    unavailableAddress: (): void =>
      Navigation.modal(ActionSheet, {
        title: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_TITLE,
        description: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_DESC,
        primaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_CTA_TITLE,
        onPrimaryPress: editAddress,
        secondaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_SEC_CTA_TITLE,
        onSecondaryPress: openAddressList,
      }),

    showEnterAddressSheet: (): void =>
      Navigation.modal(ActionSheet, {
        title: PromptConfig.ORDER_ADD_ADDRESS_TITLE,
        primaryText: PromptConfig.ORDER_ADD_ADDRESS_BUTTON_TITLE,
        onPrimaryPress: openAddressList,
        pageTestID: 'ENTER_ADDRESS_HOPUP',
      }),

    // Dismissing leads to the address list just as the button does, so closing the sheet doesn't
    // leave the customer with an address that can't be served.
    showOutOfServiceAreaSheet: (): void =>
      Navigation.modalV2(
        ActionSheet,
        {
          title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
          description: PromptConfig.OUT_OF_SERVICE_AREA_DESCRIPTION,
          primaryText: PromptConfig.OUT_OF_SERVICE_AREA_PRIMARY_TEXT,
          onPrimaryPress: openAddressList,
          pageTestID: 'UNSERVED_AREA_HOPUP',
        },
        { onDismiss: openAddressList },
      ),

    // Button and dismissal share one handler: either way the summary is loaded again and unfolded
    // to show the new prices.
    showItemPriceChangedSheet: (): void =>
      Navigation.modalV2(
        ActionSheet,
        {
          title: PromptConfig.PRICE_CHANGE_TITLE,
          description: PromptConfig.PRICE_CHANGE_DESC,
          primaryText: PromptConfig.PRICE_CHANGE_BUTTON_TITLE,
          onPrimaryPress: reloadAndOpenSummary,
          pageTestID: 'PRICE_CHANGED_HOPUP',
        },
        { onDismiss: reloadAndOpenSummary },
      ),

    // The caller supplies the title and the first action, as these depend on what was rejected;
    // only the way back to the cart is fixed.
    showRejectedItemsSheet: (title: string, chooseSomethingElse: () => void): void =>
      Navigation.modal(ActionSheet, {
        title,
        primaryText: 'CHOOSE SOMETHING ELSE',
        onPrimaryPress: chooseSomethingElse,
        secondaryText: 'RETURN TO CART',
        onSecondaryPress: goToCart,
      }),

    // The button leaves for the cart, while dismissal reloads the summary. The arrow around
    // `reload` keeps any argument of onDismiss from being taken for its options.
    showOrderMinimumSheet: (): void =>
      Navigation.modal(
        ActionSheet,
        {
          description: PromptConfig.SHOP_CART_SUBTOTAL_NO_VALID_TITLE,
          primaryText: 'GOT IT',
          onPrimaryPress: goToCart,
        },
        { onDismiss: () => reload() },
      ),

    showAddPaymentSheet: (): void =>
      Navigation.modal(ActionSheet, {
        title: PromptConfig.REORDER_PAYMENT_INVALID_TITLE,
        primaryText: PromptConfig.REORDER_PAYMENT_INVALID_PRIMARY_TEXT,
        // The arrow drops whatever the press handler is given, so it can't reach
        // openPaymentChooser as an argument.
        onPrimaryPress: () => openPaymentChooser(),
      }),
  };
}
