import { actionsOf, dispatch, getRootState } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode, responseErrorMessage } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import { CartUtil } from './CartUtil';
import { returnFromUpsell } from './navigation';
import { cartErrorHandle } from './reorder/cartErrorHandle';
import { showRestaurantCloseModal } from './sheets';
import {
  type AddToCartParams,
  type CartErrorHandling,
  ItemSourceType,
  type UpdateCartItemParams,
} from './type';

const showOfflineToast = () => Navigation.message(PromptConfig.OFFLINE_MEAL, 'ERROR');

const handleNotFound = () => dispatch(actionsOf('detail').handleNotFoundError());

/** Gives the error to the caller, and returns whether the caller handles it alone. */
function passToCaller(error: unknown, { errorCallBack, handledErrorCodeArray }: CartErrorHandling): boolean {
  errorCallBack?.(error);
  return handledErrorCodeArray?.includes(responseErrorCode(error) ?? '') ?? false;
}

export function handleAddError(error: unknown, params: AddToCartParams): void {
  if (passToCaller(error, params)) return;
  const { from, brandCategory } = params;
  const isUpsell = from === ItemSourceType.UPSELL;
  handleErrorByCode(error, {
    [ErrorCode.CONFLICT_RESTAURANT]: () => CartUtil.clearCartModal(params, getRootState().app.cart.cartInfo),
    [ErrorCode.UNAVAILABLE_RESTAURANT]: () =>
      showRestaurantCloseModal({
        messageString: responseErrorMessage(error),
        brandCategory,
        isUpsell,
        params,
      }),
    [ErrorCode.OFFLINE_ITEM]: () => {
      showOfflineToast();
      if (isUpsell) returnFromUpsell();
      else dispatch(actionsOf('detail').refreshProduct());
    },
    [ErrorCode.NOT_FOUND]: handleNotFound,
    [ErrorCode.TOLVIK_SPOT_INELIGIBLE]: () =>
      cartErrorHandle.handleTolvikSpotOrderUnavailable({
        source: AddressSource.AddToCart,
        tolvikSpotBasicInfo: SessionService.address,
        screenName: CartUtil.getSpotScheduleErrorMessageScreenName(from),
      }),
  });
}

export function handleUpdateError(error: unknown, params: UpdateCartItemParams): void {
  if (passToCaller(error, params)) return;
  handleErrorByCode(error, {
    [ErrorCode.UNAVAILABLE_RESTAURANT]: () =>
      showRestaurantCloseModal({
        messageString: responseErrorMessage(error),
        brandCategory: params.cartType,
      }),
    [ErrorCode.OFFLINE_ITEM]: showOfflineToast,
    [ErrorCode.NOT_FOUND]: handleNotFound,
  });
}

/**
 * For a customer who has gone back meanwhile: a toast says that the cart is as it was. A sheet would open over another
 * page.
 */
export function handleLateError(error: unknown, handling: CartErrorHandling): void {
  if (!passToCaller(error, handling)) throw error;
}

export const handleLocalReorderError = (error: unknown): void =>
  handleErrorByCode(error, {
    [ErrorCode.UNAVAILABLE_RESTAURANT]: () =>
      showRestaurantCloseModal({
        messageString: responseErrorMessage(error),
        brandCategory: TolvikRestaurantBrandCategoryView.TOLVIK_LOCAL,
      }),
  });
