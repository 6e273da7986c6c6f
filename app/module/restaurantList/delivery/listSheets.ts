/*
 * Opens the action sheets that tell a customer that the address is out of service or that an order
 * was cancelled. Each takes its texts from PromptConfig and has a primary button that leads on, to
 * address selection or to the restaurant list.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource } from '@/shared/vocabulary';

export const tellOfLostService = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.OUT_OF_SERVICE_ADDRESS_TITLE,
    description: PromptConfig.OUT_OF_SERVICE_ADDRESS_DESC,
    primaryText: PromptConfig.OUT_OF_SERVICE_ADDRESS_SEC_TITLE,
    // Dispatched inside the callback, so address selection starts on the press and not when the
    // sheet opens.
    onPrimaryPress: () => dispatch(actionsOf('main').onSelectAddress(AddressSource.Default)),
  });

export const tellOfCancelledOrder = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.ORDER_HAS_CANCEL_DESCRIPTION,
    primaryText: PromptConfig.ORDER_HAS_CANCEL_PRIMARY_TEXT,
    onPrimaryPress: () => Navigation.switchToHomepage({ routeName: TabsType.RLP }),
    pageTestID: 'ORDER_CANCELED_HOPUP',
  });
