// The sheets that a change of the plan and a change of one week have in common.
import { ActionSheet } from '@/component';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import { PromptConfig } from '@/shared/PromptConfig';

/**
 * Takes no argument, so it can stand as a handler in a table of error codes.
 */
export const showNoMoreDatesSheet = (): void =>
  Navigation.modalV2(
    ActionSheet,
    {
      title: 'Unfortunately, there are no more available delivery dates for this address',
      description: 'Please try another address or your order will be canceled.',
      primaryText: 'Try another address',
    },
    onlyOnce(ErrorCode.NO_MORE_DELIVERY_DATE_AVAILABLE),
  );

/**
 * The caller decides how another day is picked; the editor of a week passes a dispatch that
 * fetches its list of dates again.
 */
export const showDayUnavailableSheet = (selectAnother: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.DELIVERY_DATE_NO_LONGER_AVAILABLE_TITLE,
    description: PromptConfig.DELIVERY_DATE_NO_LONGER_AVAILABLE_DESC,
    primaryText: PromptConfig.DELIVERY_DATE_NO_LONGER_AVAILABLE_PRIMARY_TEXT,
    onPrimaryPress: selectAnother,
  });

/**
 * `day` must arrive ready to read, such as "Sunday, …", since it goes into the title unchanged.
 * The switched-off text transform keeps its capitals as given.
 */
export const showEarliestDaySheet = (day: string, choices: { accept(): void; change(): void }): void =>
  Navigation.modalV2(ActionSheet, {
    title: `The earliest delivery date for this address is ${day}`,
    textTransform: 'none',
    primaryText: 'Yes, this date works',
    // The arrow calls `accept` on its object and passes on nothing of the press itself.
    onPrimaryPress: () => choices.accept(),
    secondaryText: 'No, I want to change the date',
    onSecondaryPress: () => choices.change(),
  });

/** The page that saved has this long to close before the next sheet opens, in ms. */
export const CLOSING_TIME = 250;

/**
 * For a new weekday that was saved while one order, already past its cutoff, keeps its old date.
 */
export const showPreservedDateSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: 'Your delivery day has been updated',
    description:
      'Unfortunately, due to the cutoff date this will not apply to one of your orders. ' +
      'To make changes to this order go to the manage order for this week.',
    primaryText: 'Got it',
  });
