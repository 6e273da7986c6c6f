/*
 * Handles presses on menu cards, with each press passing through PreventDoublePress once: pressAdd
 * either adds the dish directly or hands over to pressCard.
 */
import { actionsOf, dispatch } from '@/framework';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { openCard } from '../../navigation';
import type { MenuCard } from '../../type';

export const pressCard = (card: MenuCard): void => PreventDoublePress.onPress(() => openCard(card));

/** Bundles and dishes with required options open their page instead. */
export function pressAdd(card: MenuCard): void {
  const item = card.itemInfo.categoryItem.menu_item;
  // A bundle has no menu_item, so the first test catches it.
  if (!item || item.has_required_options) {
    pressCard(card);
  } else {
    PreventDoublePress.onPress(() => dispatch(actionsOf('detail').addItem({ item, categoryItem: card })));
  }
}
