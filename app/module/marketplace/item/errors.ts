/*
 * Decides what the item page does when a load or a cart request fails. The code lists have two
 * uses: cart.ts passes them along as the codes it handles, and the handlers here sort errors by
 * them. Outcomes range from a toast with a refresh to leaving the page, depending on whether an
 * item is loaded and whether the page is in front.
 */
import { dispatch, type Visit } from '@/framework';
import { IDPViewed$PageSource, showNoLongerOfferedSheet } from '@/module/meal';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { offerReload } from '@/service/offerReload';
import { hasErrorCode, responseErrorCode } from '@/service/responseErrorCode';
import { PromptConfig } from '@/shared/PromptConfig';
import { mpIDPActions, mpRestaurantDetailActions } from '../index';
import type { MPIDPState } from './type';

const SELECTIONS_UNAVAILABLE =
  'Some selections for this item are now unavailable. Please modify your selection.';

const ITEM_CODES = [ErrorCode.NOT_FOUND, ErrorCode.OFFLINE_ITEM, ErrorCode.ITEM_UNAVAILABLE];
const OPTION_CODES = [
  ErrorCode.INVALID_PRODUCT_OPTION_CHOICE,
  ErrorCode.OPTION_NOT_EXISTS,
  ErrorCode.OPTION_VALUE_NOT_EXISTS,
];

export const CONFLICT_CODES = [
  ErrorCode.UNAVAILABLE_RESTAURANT_DINING_OPTION,
  ErrorCode.CONFLICT_COMBINE_ITEMS,
  ErrorCode.ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE,
  ErrorCode.ANY_RESTAURANT_UNAVAILABLE,
  ErrorCode.CONFLICT_HDR,
  ErrorCode.CONFLICT_HDR_WITH_CART,
];

/** The codes that the page handles itself; the cart handles the others. */
export const UPDATE_CODES = [...ITEM_CODES, ...OPTION_CODES, ErrorCode.VARIATION_NOT_FOUND];
/**
 * Conflicts are added for new lines alone, since addLine has a handler for them and updateLine
 * doesn't.
 */
export const ADD_CODES = [...UPDATE_CODES, ...CONFLICT_CODES];

/**
 * Compares the route name, so it can't tell one item's page from another's.
 */
export const isPageOnTop = (): boolean => Navigation.currentRoute?.name === 'MPIDP';

const showToast = (text: string) => Navigation.quibMessage({ type: 'FADEOUT', text, delay: 3000 });

function handleMissingItem(): void {
  showToast(PromptConfig.ITEM_NO_LONGER_AVAILABLE);
  // A restaurant page in the stack may still list the item, so it is refreshed; without one there
  // is nothing to update.
  if (Navigation.isInStack('MPRestaurantDetail')) dispatch(mpRestaurantDetailActions.onRefresh());
}

/** Handles one of `UPDATE_CODES`; does nothing for any other error. */
export function handleItemError(error: unknown): void {
  if (hasErrorCode(error, ITEM_CODES)) {
    handleMissingItem();
  } else if (hasErrorCode(error, OPTION_CODES)) {
    showToast(SELECTIONS_UNAVAILABLE);
    dispatch(mpIDPActions.refreshData());
  } else if (responseErrorCode(error) === ErrorCode.VARIATION_NOT_FOUND) {
    // Clearing the variation also blocks the footer's submit until a variation is selected again.
    dispatch(mpIDPActions.setVariationSelection(null));
    dispatch(mpIDPActions.refreshData());
  }
}

/** A page without an item never stays on its skeleton. A reload's other errors are rethrown. */
export function handleLoadError(error: unknown, { response, routeParams }: MPIDPState, visit: Visit): void {
  const isGone = hasErrorCode(error, [ErrorCode.NOT_FOUND, ErrorCode.ITEM_UNAVAILABLE]);
  // With no item to show, a reload is offered for any failure, even for a missing item if the page
  // is covered. The one exception is a missing item on the front page, which is handled below.
  if (!response && !(isGone && isPageOnTop())) {
    const reload = () => dispatch(mpIDPActions.getData());
    return offerReload(error, { page: 'MPIDP', visit, source: 'MPIDP', startTime: Date.now(), reload });
  }
  // Reached only with an item already loaded, so the page still has something to show.
  if (!isGone) throw error;
  // Reloads also run under other pages, which must stay open.
  if (!isPageOnTop()) return;
  if (routeParams?.pageSource === IDPViewed$PageSource.ORDER_RECEIPT_PAGE) {
    showNoLongerOfferedSheet();
    return;
  }
  handleMissingItem();
  // If an item is loaded, the page stays open with the toast; otherwise it would be left on the
  // skeleton.
  if (!response) Navigation.goBack();
}
