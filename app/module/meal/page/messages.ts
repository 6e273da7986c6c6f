/*
 * Shows and clears the short messages on the dish page by emitting device events on the page's own
 * channel. Stock warnings and confirmations share one id, while the notice about ingredients has
 * its own and can stand beneath them.
 */
import {
  AddQuibToastRoutePage,
  type QuibMessage,
  QuibToastInPageType,
} from '@/component/QuibToastInPage/messages';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { PromptConfig } from '@/shared/PromptConfig';
import { IDPEvent } from '../event/IDPEvent';
import { getIngredientsOOS, isInStock } from '../rules/stock';
import type { MealRouteParams, MenuItemDetail } from '../type';

const CHANNEL = AddQuibToastRoutePage.IDP;

/** Warnings and confirmations take each other's place, and cover the notice about ingredients. */
const WARNING = { id: 'error_message', zIndex: 1 };

const pushMessage = (message: QuibMessage) => DeviceEvents.emit(CHANNEL, message);

/**
 * Names one id, so the notice about ingredients stays where it is.
 */
export const clearMessage = (): void => DeviceEvents.emit(`${CHANNEL}_CLEAR`, [WARNING.id]);

/**
 * Sent without a list of ids, which clears the notice about ingredients as well.
 */
export const clearAllMessages = (): void => DeviceEvents.emit(`${CHANNEL}_CLEAR`);

export const showLowStockMessage = (text: string): void =>
  pushMessage({ ...WARNING, innerTestID: 'limited_quantity_message', text });

export const showStockChangedMessage = (): void =>
  pushMessage({ ...WARNING, text: PromptConfig.ADD_TO_CART_INVENTORY_CHANGED_ERROR });

export const showClearedMessage = (isPreset: boolean): void =>
  pushMessage({
    ...WARNING,
    type: QuibToastInPageType.Success,
    text: isPreset ? 'Selections have been reset to default.' : 'Your selections have been cleared',
  });

/** Stays until the customer closes it. Three or more missing ingredients give no notice. */
export function showIngredientNotice(
  item: MenuItemDetail,
  params: MealRouteParams | null,
  onClosed: () => void,
): void {
  const ingredients = getIngredientsOOS(item.oos_ingredient_items);
  // A dish that isn't in stock gets no notice: its missing ingredients no longer matter to the
  // customer.
  if (!ingredients || !isInStock(item)) return;
  const kitchen = {
    hdrId: item.hdr_basic_info?.id ?? params?.hdrID ?? '',
    hdrName: item.hdr_basic_info?.name ?? '',
  };
  pushMessage({
    id: 'ingredient_OOS_message',
    duration: 0,
    text: `Heads up, this dish is out of ${ingredients} today.`,
    // Reported on the first showing only, since refreshes can push the same notice again.
    onShow: (hasBeenShown) => {
      if (!hasBeenShown) IDPEvent.ingredientOOSErrorShow({ ...kitchen, screenName: 'IDP' });
    },
    onClose: (byItself) => {
      // Only a closing by the customer is passed on, which keeps the notice away for the rest of
      // the visit. One that closes by itself may return with the next refresh.
      if (!byItself) onClosed();
    },
  });
}
