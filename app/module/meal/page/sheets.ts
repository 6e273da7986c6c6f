/*
 * Opens the action sheets of the dish page through `Navigation`: stock trouble with paired dishes,
 * a dish that is no longer offered, and the meal kit. Nothing is returned to the caller, so
 * whatever follows a press has to be wired up as a callback.
 */
import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import type { PairingInventory } from '../rules/pairing';
import type { MealKitRecord } from '../type';

const NOT_ADDED = 'These items will not be added to your cart';

/**
 * `oosQty` counts the short dishes, sold out or merely low, and `soldOutIds` holds the sold-out
 * ones among them, so one id with a count of 2 reaches the mixed text at the end. The equality
 * test comes first, so a count of 0 would read as sold out; call this only when there is a
 * shortage.
 */
function getShortageTexts({ soldOutIds, oosQty, menuName }: PairingInventory) {
  const dishes = oosQty === 1 ? `the ${menuName}` : 'several recommended pairings';
  if (soldOutIds.length === oosQty) {
    return { title: `Unfortunately, we have sold out of ${dishes}`, description: NOT_ADDED };
  }
  if (soldOutIds.length === 0) {
    return {
      title: `Unfortunately, we are running low on ${dishes}`,
      description: 'Please modify the quantity before you can add it to your order',
    };
  }
  return { title: `Unfortunately, ${dishes} have sold out or are running low`, description: NOT_ADDED };
}

export function showPairingShortageSheet(inventory: PairingInventory): void {
  Navigation.modalV2(ActionSheet, { ...getShortageTexts(inventory), primaryText: 'GOT IT' });
}

export function showPairingChoicesSheet({
  onModify,
  onRemove,
}: {
  onModify: () => void;
  onRemove: () => void;
}) {
  Navigation.modalV2(ActionSheet, {
    title: 'Unfortunately, some choices in the recommended pairings have sold out or are running low',
    description: 'Please modify your selection before you can add it to your order',
    primaryText: 'MODIFY DISH',
    onPrimaryPress: onModify,
    secondaryText: 'REMOVE DISH',
    onSecondaryPress: onRemove,
  });
}

export function showNoLongerOfferedSheet(): void {
  // The button and a dismissal both lead back, so neither way of closing the sheet is meant to
  // leave the customer on this dish.
  Navigation.modal(
    ActionSheet,
    {
      title: PromptConfig.ITEM_NO_LONGER_OFFERED,
      primaryText: 'Got it',
      onPrimaryPress: Navigation.goBack,
      pageTestID: 'ITEM_INACTIVE_HOPUP',
    },
    { onDismiss: Navigation.goBack },
  );
}

export function showMealKitSheet(data: MealKitRecord): void {
  // The import expression sits inside the function, so the component is looked up by its export
  // name when the sheet is opened.
  Navigation.modalV2(sync(import('../component/MealKitHopUp')).MealKitHopUp, { data });
}
