import { Navigation } from '@/service/Navigation';
import { ActionSheet } from './ActionSheet';

/** For a form that is left with unsaved changes. */
export const showSaveChangesSheet = (save: () => void): void =>
  Navigation.modalV2(ActionSheet, {
    title: 'Would you like to save your changes?',
    primaryText: 'SAVE CHANGES',
    onPrimaryPress: save,
    secondaryText: 'CANCEL',
    onSecondaryPress: Navigation.goBack,
  });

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
