import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { actionsOf, dispatch, type RootState, useSelector } from '@/framework';
import { checkIsBundleCustomization, checkIsCustomization, getCartItemCount } from '../../cartLines';
import { selectPageLines } from '../../hooks';
import type { EntryDescription } from '../../menuEntry';
import { openCard, openGoToSheet } from '../../navigation';
import { takesOrders } from '../../restaurantStatus';
import { showSoldOutToast } from '../../sheets';
import type { MenuCard } from '../../type';

const actions = actionsOf('detail');

/** What a Go-To card shows of the cart and the stock, and what its presses do. */
export function useGoTo(card: MenuCard, { id, name, soldOut, maxQuantity: limit }: EntryDescription) {
  const { menu_item: dish, bundle_item: bundle } = card.itemInfo.categoryItem;
  const facts = useSelector((state: RootState) => {
    const lines = selectPageLines(state);
    return {
      count: getCartItemCount(lines, id),
      /** The cart holds it with other choices than the saved ones. */
      isCustomize: dish
        ? checkIsCustomization(lines, id, dish.go_tos_menu_item_info?.options)
        : checkIsBundleCustomization(lines, id, bundle?.choices ?? []),
      /** An add was just turned down because the whole stock is in the cart. */
      isFlagged: !!state.app.detail.noneRemainingList[id],
      showAddIcon: takesOrders(state.app.detail.restaurantInfo),
    };
  }, shallowEqual);

  // Reaching the limit doesn't lock the button; the next press does, or finding the limit reached on arrival.
  const isAtLimit = !!dish && !soldOut && limit != null && facts.count >= limit;
  const [isLocked, setLocked] = useState(isAtLimit);
  const staysLocked = isAtLimit && (isLocked || facts.isFlagged);
  if (staysLocked !== isLocked) setLocked(staysLocked);
  const noneRemaining = !!dish && !soldOut && (staysLocked || facts.isFlagged);

  const open = () => {
    if (soldOut) showSoldOutToast(name);
    else if (dish) openGoToSheet(dish, card, 'tap');
    else openCard(card);
  };
  return {
    ...facts,
    noneRemaining,
    open,
    add: () => (dish && !facts.isCustomize ? void dispatch(actions.addItemGoTos(dish, card)) : open()),
    hideTip: () => void dispatch(actions.hideRemaining(id)),
  };
}
