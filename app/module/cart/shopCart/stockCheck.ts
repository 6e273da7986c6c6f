import type { QuibMessage } from '@/component/QuibToastInPage/messages';
import { actionsOf, dispatch, type Visit } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CartItemStatusView } from '@/shared/vocabulary';
import { type Issue, isShort, issuesOf, placedLinesOf, stockMessageFor } from './inventory';
import { isAnnounced } from './missingIngredients';
import { dismissModal, showIssueSheet, showShortLineSheet } from './sheets';
import { ShopCartEvent } from './ShopCartEvent';
import { ShopCartUtil } from './ShopCartUtil';
import type { CartDataRecord } from './type';

const actions = actionsOf('shopCart');

/** From the closing of the stock message to the correction of its lines, in ms. */
const CORRECTION_DELAY = 1000;

export function reportShortages(cart: CartDataRecord): void {
  for (const placed of placedLinesOf(cart)) {
    const { line } = placed;
    const ingredientIds = isAnnounced(line) ? '' : ShopCartUtil.getCartItemIngredientOOSIds(line);
    if (line.status !== CartItemStatusView.UNAVAILABLE && (isShort(line) || ingredientIds)) {
      ShopCartEvent.inventoryShortage(placed, ingredientIds);
    }
  }
}

/**
 * Turns the stock states of the lines into one message or sheet, and returns whether it is a sheet.
 * @param response over once a newer cart than this one is stored
 */
export function showStockIssues(cart: CartDataRecord, response: Visit): boolean {
  const issues = issuesOf(cart);
  const [first, ...others] = issues;
  const bundleIssues = issues.filter(({ kind }) => kind === 'bundleOption');
  const text = stockMessageFor(issues);
  if (bundleIssues.length > 0) {
    bundleIssues.forEach(showShortLineSheet);
    return true;
  }
  if (text) {
    dismissModal();
    dispatch(actions.pushMessage(stockMessage(text, issues, response)));
    return false;
  }
  Navigation.quibMessageHide();
  if (first) showIssueSheet([first, ...others]);
  else dismissModal();
  return first !== undefined;
}

function stockMessage(text: string, issues: readonly Issue[], response: Visit): QuibMessage {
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
