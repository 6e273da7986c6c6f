/*
 * Opens the two sheets that tell the customer why a dish can't be ordered as it is: some
 * ingredients are out, or the restaurant takes no orders. The first can lead on to the option
 * editor, whose result comes back as an action of the screen that opened the sheet.
 */
import { ActionSheet } from '@/component';
import { type Action, dispatch } from '@/framework';
import type { RestaurantNameView } from '@/service/api/records/restaurant';
import { Navigation } from '@/service/Navigation';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import type { ItemState, MenuItemDetail, SelectedOptions } from '../type';

/** The actions with which the page and the sheet each take the option editor's result. */
interface EditorActions {
  setCustomizationValues: (selection: SelectedOptions) => Action;
  sendSaveCustomizationEvent: (result: { selectedCustomizationOptions?: SelectedOptions }) => Action;
}

export function showMakeSelectionsSheet(
  { mealData, quantity, selectedOptions, valueItemNumbers }: ItemState,
  actions: EditorActions,
  { onlyInforms, needValidate }: { onlyInforms: boolean; needValidate?: boolean },
): void {
  // The editor gets the selection and quantity as they were when the sheet was opened.
  const openEditor = (data: MenuItemDetail) =>
    Navigation.switch('CustomizationDetail', {
      data,
      quantity,
      selectedOptions,
      valueItemNumbers,
      needValidate,
      // The editor knows nothing of the store; these callbacks turn its result into the caller's
      // own actions.
      cancelCallBack: (result) => dispatch(actions.sendSaveCustomizationEvent(result)),
      completedCallBack: (selection) => dispatch(actions.setCustomizationValues(selection)),
    });
  // With `onlyInforms`, or before a dish is loaded, the button gets no handler and the editor
  // can't be reached.
  Navigation.modal(ActionSheet, {
    title: 'This dish is out of some ingredient(s) today. Please swap for another.',
    primaryText: 'Make selections',
    onPrimaryPress: mealData && !onlyInforms ? () => openEditor(mealData) : undefined,
  });
}

/** Such as "5pm", "5:30pm tomorrow" or "5pm 05/17/2026". */
function formatOpening(openingTime: Date): string {
  // Drops only full hours: "5:00pm" becomes "5pm", while "5:30pm" stays.
  const time = FormatUtil.formatDate(openingTime).replace(':00', '');
  const day = FormatUtil.formatDateTime(openingTime, 'mm/dd/yyyy', true);
  // Lower case suits the middle of a sentence and leaves a numeric date unchanged.
  return day === 'Today' ? time : `${time} ${day.toLowerCase()}`;
}

export function showRestaurantClosedSheet(
  names: RestaurantNameView | null,
  openingTime: Date | null | undefined,
): void {
  // A missing opening time changes the whole title, not just its end, since there is no time to
  // name.
  const name = names?.name ?? 'The restaurant';
  Navigation.modal(ActionSheet, {
    title: openingTime
      ? `${name} will start taking orders at ${formatOpening(openingTime)}.`
      : `${name} is temporarily unavailable.`,
    description: PromptConfig.SHOW_RESTAURANT_CLOSE_DESCRIPTION,
    primaryText: 'GOT IT',
  });
}
