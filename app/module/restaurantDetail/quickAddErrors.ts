import { APIException, getRootState } from '@/framework';
import { CART_CONFLICT_CODES, handleCartConflict, readCartDiningOption } from '@/module/meal';
import { ErrorCode } from '@/service/ErrorCode';
import { hasErrorCode, responseErrorCode } from '@/service/responseErrorCode';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

/** What differs between the places from which a dish is added. */
export interface QuickAddReactions {
  /** Of the dish's restaurant. */
  nickname: string;
  /** Without an option, the page chooses one as for a first add. */
  repeat(diningOption?: TolvikDiningOptionView): void;
  /** A new order, started in place of one from several restaurants, keeps that order's dining option. */
  keepsCartOption: boolean;
  onSoldOut(): void;
  onNoneRemaining(): void;
  onOptionsChanged(): void;
  /** The dish can't be added without a look at its options. */
  onChoiceNeeded(): void;
}

const OPTION_CODES = [
  ErrorCode.OPTION_NOT_EXISTS,
  ErrorCode.OPTION_VALUE_OUT_OF_STOCK,
  ErrorCode.OPTION_VALUE_NOT_EXISTS,
  ErrorCode.OPTION_VALUE_EXCEED_MAX_AVAILABLE_QTY,
];

/** The codes that the page handles; the cart handles all others. */
export const ADD_TO_CART_ERROR_ARRAY = [
  ErrorCode.OUT_OF_STOCK,
  ErrorCode.EXCEED_MAX_AVAILABLE_QTY,
  ...OPTION_CODES,
  ...CART_CONFLICT_CODES,
  ErrorCode.INVALID_PRODUCT_OPTION_CHOICE,
];

/** The dining option of the repeated add, unless the customer switches it in the sheet. */
function optionToRepeat(error: APIException, add: QuickAddReactions, active: TolvikDiningOptionView) {
  switch (responseErrorCode(error)) {
    case ErrorCode.CONFLICT_COMBINE_ITEMS:
      return undefined;
    case ErrorCode.UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION:
      return add.keepsCartOption ? readCartDiningOption(error).cart_dining_option : undefined;
    default:
      return active;
  }
}

function showCartConflict(error: APIException, add: QuickAddReactions): void {
  const { routerParams, activeDiningOption } = getRootState().app.detail;
  const openedFor = routerParams?.diningOption;
  const diningOption = activeDiningOption ?? openedFor ?? TolvikDiningOptionView.DELIVERY;
  handleCartConflict(error, {
    retry: (switchedTo) => add.repeat(switchedTo ?? optionToRepeat(error, add, diningOption)),
    diningOption,
    openedFor,
    brandNickname: add.nickname,
  });
}

export function handleQuickAddError(error: unknown, add: QuickAddReactions): void {
  if (!(error instanceof APIException)) return;
  const code = responseErrorCode(error);
  if (code === ErrorCode.OUT_OF_STOCK) add.onSoldOut();
  else if (code === ErrorCode.EXCEED_MAX_AVAILABLE_QTY) add.onNoneRemaining();
  else if (code === ErrorCode.INVALID_PRODUCT_OPTION_CHOICE) add.onChoiceNeeded();
  else if (hasErrorCode(error, OPTION_CODES)) add.onOptionsChanged();
  else showCartConflict(error, add);
}
