import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';

export const showItemNotOfferedSheet = (): void =>
  Navigation.modalV2(
    ActionSheet,
    {
      title: 'Unfortunately, this item is no longer offered',
      primaryText: 'Got it',
      pageTestID: 'ITEM_INACTIVE_HOPUP',
      onPrimaryPress: Navigation.goBack,
    },
    { onDismiss: Navigation.goBack },
  );

export const showOtherWeekSheet = (startNewOrder: () => void): void =>
  Navigation.modalV2(ActionSheet, {
    title: 'Unfortunately, we are unable to combine orders from different week’s menus',
    description: 'Would you like to start a new order?',
    primaryText: 'Start a new order',
    secondaryText: 'Continue with current order',
    onPrimaryPress: startNewOrder,
    onSecondaryPress: () => Navigation.switch('YKShopCart'),
  });

export const showItemNotAvailable = (): void =>
  Navigation.quibMessage({
    text: 'Unfortunately this item is no longer available and can’t be added to your order.',
    type: 'FADEOUT',
    delay: 3000,
  });
