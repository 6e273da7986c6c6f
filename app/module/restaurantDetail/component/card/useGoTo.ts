import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { actionsOf, dispatch, type RootState, useSelector } from '@/framework';
import {
  checkIsBundleCustomization,
  checkIsCustomization,
  getCartItemCount,
  getCartItemQty,
} from '../../cartLines';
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
      units: getCartItemQty(lines, id),
      /** The cart holds it with other choices than the saved ones. */
      isCustomize: dish
        ? checkIsCustomization(lines, id, dish.go_tos_menu_item_info?.options)
        : checkIsBundleCustomization(lines, id, bundle?.choices ?? []),
      /** An add was just turned down because the whole stock is in the cart. */
      isFlagged: !!state.app.detail.noneRemainingList[id],
      showAddIcon: takesOrders(state.app.detail.restaurantInfo),
    };
  }, shallowEqual);

  // Reaching the limit doesn't lock the button; the next press does, or finding the limit reached on arrival. A press can be
  // turned down below the limit shown, when others have bought some: then it is locked until one of the figures changes.
  const isReached = (units: number) => limit != null && units >= limit;
  const figures = `${facts.units} of ${limit}`;
  const [lockedAt, setLockedAt] = useState(isReached(facts.count) ? figures : null);
  const isLocked = lockedAt === null ? facts.isFlagged : isReached(facts.units) || lockedAt === figures;
  if (isLocked && lockedAt !== figures) setLockedAt(figures);
  if (!isLocked && !facts.isFlagged && lockedAt) setLockedAt(null);
  const noneRemaining = !!dish && !soldOut && isLocked;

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
