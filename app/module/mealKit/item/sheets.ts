/*
 * Messages for an item that can't be ordered, or that comes from another week's menu than the
 * cart. The two sheets offer buttons that go back, start a new order or open the cart, while the
 * other messages only inform.
 */
import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';

/**
 * The button and a dismissal both go back.
 */
export const showItemNotOfferedSheet = (): void =>
  Navigation.modalV2(
    ActionSheet,
    {
      title: PromptConfig.ITEM_NO_LONGER_OFFERED,
      primaryText: 'Got it',
      pageTestID: 'ITEM_INACTIVE_HOPUP',
      onPrimaryPress: Navigation.goBack,
    },
    { onDismiss: Navigation.goBack },
  );

const OTHER_WEEK = 'Unfortunately, we are unable to combine orders from different week’s menus';

/** For a customer who has left the item's page meanwhile. */
export const showOtherWeekToast = (): void => Navigation.message(OTHER_WEEK, 'ERROR');

/**
 * The text named secondary labels the primary button, which starts the new order, and the text
 * named primary labels the way to the cart.
 */
export const showOtherWeekSheet = (startNewOrder: () => void): void =>
  Navigation.modalV2(ActionSheet, {
    title: OTHER_WEEK,
    description: 'Would you like to start a new order?',
    primaryText: PromptConfig.CART_CLEAR_SECONDARY_TEXT,
    secondaryText: PromptConfig.CART_CLEAR_PRIMARY_TEXT,
    onPrimaryPress: startNewOrder,
    onSecondaryPress: () => Navigation.switch('YKShopCart'),
  });

export const showItemNotAvailable = (): void =>
  Navigation.quibMessage({
    text: PromptConfig.ITEM_NO_LONGER_AVAILABLE,
    type: 'FADEOUT',
    delay: 3000,
  });
