import type { QuibMessage } from '@/component/QuibToastInPage/messages';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { IDPEvent, MealUtil } from '@/module/meal';
import { allLinesOf, ingredientListsOf, isMenuLine, nameOf } from './lines';
import { ShopCartUtil } from './ShopCartUtil';
import type { CartDataRecord, CartLineRecord } from './type';

const actions = actionsOf('shopCart');

/** Lines whose missing ingredients the customer has been told of, and those where the notice was closed since. */
const announced = new Set<string>();
const acknowledged = new Set<string>();

export const isAnnounced = ({ id }: CartLineRecord): boolean => announced.has(id);

export const acknowledgeNotices = (): void => announced.forEach((id) => acknowledged.add(id));

export function forgetNotices(): void {
  announced.clear();
  acknowledged.clear();
}

/** Edits a draft of the cart: a line whose notice was acknowledged no longer lists its missing ingredients. */
export function hideAcknowledged(cart: CartDataRecord): void {
  for (const line of allLinesOf(cart).filter(({ id }) => acknowledged.has(id))) {
    for (const dish of isMenuLine(line) ? [line] : (line.choice_values ?? [])) {
      dish.oos_ingredient_items = [];
    }
  }
}

/** The notice about missing ingredients and the lines that it is about; undefined when there is nothing to tell. */
export function ingredientNoticeFor(
  cart: CartDataRecord,
  acknowledgedIds: ReadonlySet<string>,
): { text: string; lineIds: string[] } | undefined {
  const shortDishes = allLinesOf(cart)
    .filter((line) => !ShopCartUtil.isCartItemSoldOut(line) && !acknowledgedIds.has(line.id))
    .flatMap((line) =>
      ingredientListsOf(line).map((list) => ({ line, names: MealUtil.getIngredientsOOS(list) })),
    )
    .filter(({ names }) => names !== '');
  const [first, second] = shortDishes;
  return (
    first && {
      text: second
        ? 'Heads up, some dishes in your order have run out of certain ingredients.'
        : `Heads up, the ${nameOf(first.line)} is out of ${first.names} today.`,
      lineIds: shortDishes.map(({ line }) => line.id),
    }
  );
}

/** The message for the cart page, when there is something that the customer hasn't acknowledged. */
export function takeNotice(cart: CartDataRecord): QuibMessage | undefined {
  const notice = ingredientNoticeFor(cart, acknowledged);
  notice?.lineIds.forEach((id) => announced.add(id));
  return notice && ingredientMessage(notice.text);
}

/** Stays until the customer closes it, which acknowledges the missing ingredients. */
const ingredientMessage = (text: string): QuibMessage => ({
  id: 'oos_ingredients_message',
  innerTestID: 'oos_ingredients_message',
  text,
  duration: 0,
  onClose: () => {
    dispatch(actions.setIngredientsOOSItemId());
    dispatch(actions.filterIngredientsOOS());
  },
  onShow: (hasBeenShown) => {
    const cart = getRootState().app.shopCart.cartData;
    if (hasBeenShown || !cart) return;
    const [hdrId, hdrName] = [cart.hdr_info?.id ?? '', cart.hdr_info?.name ?? ''];
    IDPEvent.ingredientOOSErrorShow({ screenName: 'Cart', hdrId, hdrName });
  },
});
