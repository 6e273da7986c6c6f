import type { QuibMessage } from '@/component/QuibToastInPage/messages';
import { actionsOf, dispatch, getRootState, type Visit } from '@/framework';
import { IDPEvent } from '@/module/meal';
import type { Issue } from './inventory';

const actions = actionsOf('shopCart');

/** From the closing of the stock message to the correction of its lines, in ms. */
const CORRECTION_DELAY = 1000;

/** `response` is over once a newer cart than the one with these issues is stored. */
export function stockMessage(text: string, issues: readonly Issue[], response: Visit): QuibMessage {
  const lines = issues.map(({ line }) => line);
  const correct = () => dispatch(actions.processInventoryIssue(lines, response));
  return {
    id: 'error_message',
    innerTestID: 'out_of_stock_message',
    text,
    zIndex: 1,
    onClose: () => void setTimeout(correct, CORRECTION_DELAY),
  };
}

/** Stays until the customer closes it, which acknowledges the missing ingredients. */
export const ingredientMessage = (text: string): QuibMessage => ({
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
