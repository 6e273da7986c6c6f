import { ActionSheet } from '@/component/HopUp/ActionSheet';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { ReceiptSheet } from './component/ReceiptSheet';

export const showReceiptSheet = (): void => Navigation.modal(ReceiptSheet, {});

export function showCanceledSheet(): void {
  Navigation.modalV2(ActionSheet, {
    pageTestID: 'ORDER_CANCELED_HOPUP',
    title: 'Unfortunately, we had to cancel your order',
    description: 'There was an issue processing your order.',
    primaryText: 'Contact support',
    secondaryText: 'Start a new order',
    onPrimaryPress: () => Navigation.switch('ContactFAQPage', { type: 'contact' }),
    onSecondaryPress: () => Navigation.switchToHomepage({ routeName: TabsType.RLP }),
  });
}
