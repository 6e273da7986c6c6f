/*
 * Offers the way back and the address errors shared by the flows that change an order. The way
 * back depends on which pages are in the navigation stack. Both errors open the same kind of sheet
 * and leave the consequences to the caller's callbacks.
 */
import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';

const OTHER_LOCATION = 'Unfortunately, this address is associated with another Tolvik location';

interface OneButtonParams {
  onPrimaryPress: () => void;
}

interface TwoButtonParams extends OneButtonParams {
  onSecondaryPress: () => void;
}

/** Shared by the pages that change an active order. */
export const SelfServiceUtil = {
  /** Returns to the page from which the customer came. */
  activeOrderBackAction(this: void): void {
    // Support goes first: with both pages in the stack, the customer lands there and not on the
    // order status.
    if (Navigation.isInStack('Support')) {
      Navigation.switch('Support');
    } else if (Navigation.isInStack('OrderStatus')) {
      Navigation.switch('OrderStatus');
    } else {
      Navigation.switchToHomepage();
    }
  },

  showAddressNotInZoneError: ({ onPrimaryPress }: OneButtonParams): void =>
    Navigation.modalV2(ActionSheet, {
      title: OTHER_LOCATION,
      description: 'Text with our customer support team to get additional help on your order.',
      primaryText: 'Text with us',
      onPrimaryPress,
    }),

  // The primary button cancels here, whereas in the sheet above it opens the text conversation, so
  // the two callbacks can't be swapped.
  showAddressNotInZoneCanCancelError: ({ onPrimaryPress, onSecondaryPress }: TwoButtonParams): void =>
    Navigation.modalV2(ActionSheet, {
      title: OTHER_LOCATION,
      description:
        'You can cancel your order and place a new one or text with our customer support team to get additional help.',
      primaryText: 'Cancel order',
      onPrimaryPress,
      secondaryText: 'Text with us',
      onSecondaryPress,
    }),
};
