import { dispatch } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { hasErrorCode } from '@/service/responseErrorCode';
import { CART_CONFLICT_CODES, STOCK_CODES } from '../common/errors';
import { isPageOnTop } from '../common/navigation';
import { restaurantDetailActions } from '../common/restaurantPage';
import { IDPSource } from '../sources';
import { showNoLongerOfferedSheet } from './sheets';

export const PAIRING_STOCK_CODES = [
  ErrorCode.PAIRED_ITEM_OUT_OF_STOCK,
  ErrorCode.PAIRED_ITEM_EXCEED_MAX_AVAILABLE_QTY,
] as const;

/** The codes that the page handles itself; the cart handles the others. */
export const ADD_CODES = [
  ...PAIRING_STOCK_CODES,
  ...STOCK_CODES,
  ...CART_CONFLICT_CODES,
  ErrorCode.INVALID_PRODUCT_OPTION_CHOICE,
];

export const UPDATE_CODES = [...STOCK_CODES, ErrorCode.INVALID_PRODUCT_OPTION_CHOICE];

/** Reloads also run under other pages, which must stay open: a later reload reports the missing dish then. */
export function handleLoadError(error: unknown, source: IDPSource | undefined): void {
  if (!hasErrorCode(error, [ErrorCode.NOT_FOUND])) throw error;
  if (!isPageOnTop()) return;
  if (source === IDPSource.ORDER_RECEIPT_PAGE) {
    showNoLongerOfferedSheet();
  } else {
    dispatch(restaurantDetailActions.handleNotFoundError());
  }
}
