import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import type { TabName } from '@/service/navigation/TabsType';
import { PromptConfig } from '@/shared/PromptConfig';
import { ActionSheet } from './ActionSheet';

/** Asks whether to save, unless the customer goes back while the changes are being saved. */
export function leaveChangedForm(save: () => void): void {
  if (Navigation.mask?.isWaiting) return Navigation.goBack();
  const question = {
    title: 'Would you like to save your changes?',
    primaryText: 'SAVE CHANGES',
    onPrimaryPress: save,
    secondaryText: 'CANCEL',
    onSecondaryPress: Navigation.goBack,
  };
  // A second press of Android's back button may come before the sheet has taken the focus.
  Navigation.modalV2(ActionSheet, question, onlyOnce('save changes'));
}

/** For edits of a meal-kit order that aren't saved yet. */
export const showDiscardEditsSheet = (discard: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: 'Would you like to discard your changes?',
    description: 'Any changes made to this order will be lost.',
    primaryText: 'Continue editing',
    secondaryText: 'Discard changes',
    onSecondaryPress: discard,
  });

/** In dollars. The customer is asked whether such a tip is a slip. */
export const isGenerousTip = (tip: number, subtotal: number): boolean => tip > Math.max(subtotal / 2, 10);

export const showGenerousTipSheet = (formattedTip: string): void =>
  Navigation.modal(ActionSheet, {
    title: "That's a generous tip.",
    description: ` Are you sure you want to tip ${formattedTip}?`,
    pageTestID: 'GENEROUS_TIP_HOPUP',
  });

/** For an order that the restaurant or the kitchen has canceled. `tab` is where a new one begins. */
export const showOrderCanceledSheet = (tab: TabName): void =>
  Navigation.modalV2(ActionSheet, {
    pageTestID: 'ORDER_CANCELED_HOPUP',
    title: PromptConfig.ORDER_CANCELED_TITLE,
    description: PromptConfig.ORDER_CANCELED_DESC,
    primaryText: 'Contact support',
    onPrimaryPress: () => Navigation.switch('ContactFAQPage', { type: 'contact' }),
    secondaryText: PromptConfig.ORDER_CANCELED_SECONDARY_TEXT,
    onSecondaryPress: () => Navigation.switchToHomepage({ routeName: tab }),
  });
