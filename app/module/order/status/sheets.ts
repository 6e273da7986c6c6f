/*
 * Opens the two sheets of the tracking page. The receipt needs no props because `ReceiptSheet`
 * reads its order from the module's state.
 */
import { ActionSheet } from '@/component/HopUp/ActionSheet';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { PromptConfig } from '@/shared/PromptConfig';
import { ReceiptSheet } from './component/ReceiptSheet';

export const showReceiptSheet = (): void => Navigation.modal(ReceiptSheet, {});

/**
 * Repeats the cancellation text that the stage shows, and adds two ways onward: support, or the
 * `RLP` tab for a new order.
 */
export function showCanceledSheet(): void {
  Navigation.modalV2(ActionSheet, {
    pageTestID: 'ORDER_CANCELED_HOPUP',
    title: PromptConfig.ORDER_CANCELED_TITLE,
    description: PromptConfig.ORDER_CANCELED_DESC,
    primaryText: 'Contact support',
    secondaryText: 'Start a new order',
    onPrimaryPress: () => Navigation.switch('ContactFAQPage', { type: 'contact' }),
    onSecondaryPress: () => Navigation.switchToHomepage({ routeName: TabsType.RLP }),
  });
}
