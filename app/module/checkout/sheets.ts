import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { UpdateZipCode } from '@/module/address';
import { AddItemSource, cartActions, ShopCartAction } from '@/module/cart';
import type { PaymentPair } from '@/module/payment/type';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { goToCart, openPaymentChooser } from './navigation';
import type { CheckoutLoadOptions } from './type';

const actions = actionsOf('checkout');

export function reload(options: CheckoutLoadOptions = {}): void {
  dispatch(actions.getCheckoutData(options));
}

export const reloadAndOpenSummary = (): void =>
  reload({ callback: () => DeviceEvents.emit(EventKeysConfig.OPEN_CHECKOUT_SUMMARY) });

const reloadOnDismiss = { onDismiss: () => reload() };
const openAddressList = () => dispatch(actions.onAddressList());

export const showZipCodeSheet = (
  addressID: string,
  addressName: Maybe<string>,
  onDismiss?: () => void,
): void => Navigation.modalV2(UpdateZipCode, { addressID, addressName, type: 'Tolvik' }, { onDismiss });

export function unavailableRestaurant(errorMessage: string): void {
  const [, ...afterMarker] = errorMessage.split('restaurantName=');
  const name = FormatUtil.capitalize(afterMarker.at(-1) || 'restaurant');
  Navigation.modal(ActionSheet, {
    title: `Ops! ${name} is not available in the address.`,
    primaryText: 'CHANGE ADDRESS',
    onPrimaryPress: openAddressList,
  });
}

export const unavailableAddress = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_TITLE,
    description: PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_DESC,
    primaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_CTA_TITLE,
    onPrimaryPress: () => dispatch(actions.onEditAddress()),
    secondaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_SEC_CTA_TITLE,
    onSecondaryPress: openAddressList,
  });

export const showEnterAddressSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.ORDER_ADD_ADDRESS_TITLE,
    primaryText: PromptConfig.ORDER_ADD_ADDRESS_BUTTON_TITLE,
    onPrimaryPress: openAddressList,
    pageTestID: 'ENTER_ADDRESS_HOPUP',
  });

/** The meal-kit checkout shows it too, and leads to its own address list. */
export const showOutOfServiceAreaSheet = (chooseAddress: () => void = openAddressList): void =>
  Navigation.modalV2(
    ActionSheet,
    {
      title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
      description: PromptConfig.OUT_OF_SERVICE_AREA_DESCRIPTION,
      primaryText: PromptConfig.OUT_OF_SERVICE_AREA_PRIMARY_TEXT,
      onPrimaryPress: chooseAddress,
      pageTestID: 'UNSERVED_AREA_HOPUP',
    },
    { onDismiss: chooseAddress },
  );

export const showGenerousTipSheet = (tip: Maybe<string>): void =>
  Navigation.modal(ActionSheet, {
    title: "That's a generous tip.",
    description: ` Are you sure you want to tip ${tip ?? ''}?`,
    pageTestID: 'GENEROUS_TIP_HOPUP',
  });

export function handleUnSupportDiningOptionError(diningOption: Maybe<TolvikDiningOptionView>): void {
  if (!diningOption) return;
  const { DELIVERY, PICKUP } = TolvikDiningOptionView;
  const current = FormatUtil.getDiningOptionTxt(diningOption);
  const other = FormatUtil.getSwitchToDiningOptionTxt(diningOption);
  Navigation.modal(ActionSheet, {
    title: `Unfortunately, there are items in your order that are no longer available for ${current} at this location`,
    description: `Would you like to remove those items or switch to ${other}?`,
    primaryText: `Switch to ${other}`,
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

export const showItemPriceChangedSheet = (): void =>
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
  );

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

export const handleUnavailableItems = (count: number): void =>
  Navigation.modal(
    ActionSheet,
    {
      title: `So sorry, but ${count > 1 ? `${count} items in your cart are` : 'an item in your cart is'} no longer available.`,
      primaryText: 'CHOOSE SOMETHING ELSE',
      onPrimaryPress: () => dispatch(ShopCartAction.addItem(null, AddItemSource.CHECKOUT)),
      secondaryText: 'RETURN TO CART',
      onSecondaryPress: () => reload({ callback: goToCart }),
      pageTestID: 'UNAVAILABLE_RESTAURANT_HOPUP',
    },
    reloadOnDismiss,
  );

export const showRejectedItemsSheet = (title: string): void =>
  Navigation.modal(ActionSheet, {
    title,
    primaryText: 'CHOOSE SOMETHING ELSE',
    onPrimaryPress: () => dispatch(ShopCartAction.addItem(null, AddItemSource.SHOP_CART)),
    secondaryText: 'RETURN TO CART',
    onSecondaryPress: goToCart,
  });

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

export const showOrderMinimumSheet = (): void =>
  Navigation.modal(
    ActionSheet,
    {
      description: PromptConfig.SHOP_CART_SUBTOTAL_NO_VALID_TITLE,
      primaryText: 'GOT IT',
      onPrimaryPress: goToCart,
    },
    reloadOnDismiss,
  );

export const showAddPaymentSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.REORDER_PAYMENT_INVALID_TITLE,
    primaryText: PromptConfig.REORDER_PAYMENT_INVALID_PRIMARY_TEXT,
    onPrimaryPress: () => openPaymentChooser(),
  });

export const showCheckCardSheet = (payment: PaymentPair): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.PAY_FAILED_CARD_CHECKING_TITLE,
    description: PromptConfig.PAY_FAILED_CARD_CHECKING_DESC,
    primaryText: PromptConfig.PAY_FAILED_CARD_CHECKING_BTN_TITLE,
    onPrimaryPress: () => openPaymentChooser(payment),
  });

export const showPaymentFailedSheet = (payment: PaymentPair): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.PAY_FAILED_TITLE,
    description: PromptConfig.PAY_FAILED_DESCRIPTION,
    primaryText: PromptConfig.PAY_FAILED_PRIMARY_TEXT,
    onPrimaryPress: () => openPaymentChooser(payment),
  });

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
