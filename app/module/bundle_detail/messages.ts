/*
 * Words the bundle page's toasts and sends them as device events on one channel. Stock errors and
 * confirmations share a single id. Notes about missing ingredients are built from a dish's record
 * and pass through `showNote`, which decides whether the page may show them at all. The caller
 * owns the set of closed notes: it is passed in, and grows when the customer closes one.
 */
import {
  AddQuibToastRoutePage,
  type QuibMessage,
  QuibToastInPageType,
} from '@/component/QuibToastInPage/messages';
import { IDPEvent, InventoryErrorType, MealUtil } from '@/module/meal';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { PromptConfig } from '@/shared/PromptConfig';
import { presetValuesOf } from './rules/stock';
import type { BundleChoiceValueRecord, BundleDetailState, BundleInventoryError } from './type';

const CHANNEL = AddQuibToastRoutePage.BDP;

/** Warnings and confirmations take each other's place, and cover the notes about ingredients. */
const WARNING = { id: 'error_message', zIndex: 1 };

const pushMessage = (message: QuibMessage) => DeviceEvents.emit(CHANNEL, message);

/**
 * The clearing event's name is derived from the channel's, so whoever listens must build it in the
 * same way.
 */
export const clearAllMessages = (): void => DeviceEvents.emit(`${CHANNEL}_CLEAR`);

export const showStockChangedMessage = (): void =>
  pushMessage({ ...WARNING, text: PromptConfig.ADD_TO_CART_INVENTORY_CHANGED_ERROR });

export const showClearedMessage = (): void =>
  pushMessage({ ...WARNING, type: QuibToastInPageType.Success, text: ' Your selections have been cleared' });

export function describeInventoryError(
  { type, itemName, isPreset, ossMinQty: left }: BundleInventoryError,
  bundleName: string,
): Pick<QuibMessage, 'text' | 'innerTestID'> {
  // With 3 left the advice is added, as in "You can only select 3 of this item." With 0 or no
  // number the advice would make no sense, and the fixed sentence takes its place.
  const runningLow = (advice: string) =>
    `We are running low on the ${itemName}. ${left ? advice : PromptConfig.NO_MORE_DISHES_WITH_ITEM}`;
  // There is no default case, so a new error type needs its own case to get a text.
  switch (type) {
    case InventoryErrorType.ITEM_SOLD:
      // A preset dish cannot be swapped for another, so its loss is told as the loss of the whole
      // bundle.
      return isPreset
        ? { text: `The ${itemName} sold out. The ${bundleName} is unavailable.` }
        : {
            text: `The ${itemName} sold out. Please make another selection.`,
            innerTestID: 'bundle_item_sold_out_message',
          };
    case InventoryErrorType.ITEM_LIMITED:
      return {
        text: runningLow(`You can only select ${left} of this item.`),
        innerTestID: 'bundle_item_limited_message',
      };
    case InventoryErrorType.OPTION_SOLD:
      return {
        text: `We’ve run out of some choices for the ${itemName}. Please update your selection.`,
        innerTestID: 'bundle_option_sold_out_message',
      };
    case InventoryErrorType.OPTION_LIMITED:
      return {
        text: runningLow(`You can only add ${left} ${left === 1 ? 'dish' : 'dishes'} with this item.`),
        innerTestID: 'bundle_option_limited_message',
      };
  }
}

export const showInventoryError = (error: BundleInventoryError, bundleName = ''): void =>
  pushMessage({ ...WARNING, ...describeInventoryError(error, bundleName) });

/** Empty for a dish that is sold out, or lacks no ingredient or more than two. */
function getIngredientNote(dish: BundleChoiceValueRecord): string {
  const ingredients = MealUtil.getIngredientsOOS(dish.oos_ingredient_items);
  return ingredients && !MealUtil.isItemSoldOut(dish.max_available_qty)
    ? `Heads up, the ${dish.menu_item_name} is out of ${ingredients} today.`
    : '';
}

/** The note stays until the customer closes it. A cart line that is being edited gets none. */
function showNote(
  { routeParams, bundleData }: BundleDetailState,
  id: string,
  text: string,
  onClosed: () => void,
) {
  // An empty text ends here, so callers can pass on the result of `getIngredientNote` unchecked.
  if (!text || !bundleData || routeParams?.shopCartId) return;
  const kitchen = { hdrId: bundleData.hdr_id ?? '', hdrName: bundleData.hdr_name ?? '' };
  pushMessage({
    id,
    text,
    duration: 0,
    // The event is logged for the first showing only, not when the same note appears again.
    onShow: (hasBeenShown) => {
      if (!hasBeenShown) IDPEvent.ingredientOOSErrorShow({ ...kitchen, screenName: 'BDP' });
    },
    // A note that goes away by itself is not remembered as closed, and may therefore be pushed
    // again.
    onClose: (byItself) => {
      if (!byItself) onClosed();
    },
  });
}

/** `closedIds` holds the notes that the customer has closed, and gains this one's. */
export function pushChoiceValueMessage(
  state: BundleDetailState,
  dish: BundleChoiceValueRecord,
  closedIds: Set<string>,
): void {
  if (!closedIds.has(dish.id))
    showNote(state, dish.id, getIngredientNote(dish), () => closedIds.add(dish.id));
}

export function checkPresetIngredientsOOS(state: BundleDetailState, closedIds: Set<string>): void {
  // The note serves as the test: an empty string is falsy and drops the dish.
  const dishes = presetValuesOf(state.itemOptions).filter(getIngredientNote);
  const [first, second] = dishes;
  // Once the bundle itself is sold out, a missing ingredient no longer matters.
  if (!first || MealUtil.isItemSoldOut(state.bundleData?.max_available_quantity)) return;
  // One affected dish is named together with its ingredients; from two on, a general sentence
  // covers them all.
  const text = second
    ? 'Heads up, some dishes in this item have run out of certain ingredients today.'
    : getIngredientNote(first);
  showNote(state, 'ingredient_OOS_message_preset', text, () =>
    dishes.forEach(({ menu_item_id }) => closedIds.add(menu_item_id)),
  );
}
