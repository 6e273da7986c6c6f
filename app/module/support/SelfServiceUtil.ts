import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';

const OTHER_LOCATION = 'Unfortunately, this address is associated with another Tolvik location';

const isOpen = (page: RouteName): boolean => Navigation.routes.some(({ name }) => name === page);

interface OneWayOn {
  onPrimaryPress: () => void;
}

interface TwoWaysOn extends OneWayOn {
  onSecondaryPress: () => void;
}

/** What the pages share on which an order that is under way can be changed. */
export const SelfServiceUtil = {
  /** Leaves them for the page from which the customer came. */
  activeOrderBackAction(this: void): void {
    if (isOpen('Support')) {
      Navigation.switch('Support');
    } else if (isOpen('OrderStatus')) {
      Navigation.switch('OrderStatus');
    } else {
      Navigation.switchToHomepage();
    }
  },

  showAddressNotInZoneError: ({ onPrimaryPress }: OneWayOn): void =>
    Navigation.modalV2(ActionSheet, {
      title: OTHER_LOCATION,
      description: 'Text with our customer support team to get additional help on your order.',
      primaryText: 'Text with us',
      onPrimaryPress,
    }),

  showAddressNotInZoneCanCancelError: ({ onPrimaryPress, onSecondaryPress }: TwoWaysOn): void =>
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
