import { call, Loading, Module, type Operation, register, SilentOnNetworkConnectionError } from '@/framework';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { carryOn } from '@/service/carryOn';
import { WithLoadingMask } from '@/service/loadingMask';
import { responseErrorCode } from '@/service/responseErrorCode';
import { sendOnce } from '@/service/unknownOutcome';
import { VibrationUtil } from '@/shared/VibrationUtil';
import type { YKAddToCartRequest, YKCartBannerRecord, YKUpdateCartItemRequest } from '../common/type';
import { YK_ADD_TO_CART } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykCartBanner: YKCartBannerModule;
  }
}

interface YKCartBannerState {
  /** Null without a meal-kit cart. */
  cartBanner: YKCartBannerRecord | null;
  /** When the meal-kit cart page was last opened. */
  YKLastViewDate: Date | null;
}

interface ErrorHandling {
  /** Called for every error. */
  errorCallBack?: (error: unknown) => void;
  /** Errors with other codes go on to the app's error handler. */
  handledErrorCodeArray?: readonly string[];
}

interface Addition extends ErrorHandling {
  request: YKAddToCartRequest;
  /** Gets null when the summary couldn't be reloaded. */
  successCallBack?: (cartBanner: YKCartBannerRecord | null) => void;
}

interface LineChange extends ErrorHandling {
  cartItemId: string;
  request: YKUpdateCartItemRequest;
  successCallBack?: () => void;
}

const initYKCartBannerState: YKCartBannerState = { cartBanner: null, YKLastViewDate: null };

function handleWriteError(error: unknown, { errorCallBack, handledErrorCodeArray }: ErrorHandling): void {
  errorCallBack?.(error);
  if (!handledErrorCodeArray?.includes(responseErrorCode(error) ?? '')) throw error;
}

/** The summary of the meal-kit cart, and the item page's writes to that cart. */
export class YKCartBannerModule extends Module<'ykCartBanner', YKCartBannerState> {
  @SilentOnNetworkConnectionError()
  *getCartBanner(callback?: (cartBanner: YKCartBannerRecord) => void): Operation {
    const cartBanner = yield* call(() => this.loadBanner());
    if (cartBanner) callback?.(cartBanner);
  }

  *clearCart(callback?: () => void): Operation {
    yield* call(() => TolvikYarrowbyCartWebService.delete());
    yield* this.clearCartSummary();
    callback?.();
  }

  *clearCartSummary(): Operation {
    // A summary that is still under way describes the cart that is gone.
    this.visits.start();
    this.setState(initYKCartBannerState);
  }

  @Loading(YK_ADD_TO_CART)
  @WithLoadingMask()
  *addToCart(addition: Addition): Operation {
    try {
      yield* call(() => this.addOnce(addition.request));
    } catch (error) {
      return yield* this.addToCartErrorHandle(error, addition);
    }
    VibrationUtil.vibration({});
    // The item is in the cart by now, whatever becomes of the reload.
    let cartBanner: YKCartBannerRecord | null = null;
    yield* call(carryOn, 'RELOAD_YK_CART_BANNER', async () => {
      cartBanner = await this.loadBanner();
    });
    addition.successCallBack?.(cartBanner);
  }

  *addToCartErrorHandle(error: unknown, addition: Addition): Operation {
    handleWriteError(error, addition);
  }

  @Loading(YK_ADD_TO_CART)
  *updateCartItem(change: LineChange): Operation {
    try {
      yield* call(() => TolvikYarrowbyCartWebService.updateItem(change.cartItemId, change.request));
    } catch (error) {
      return yield* this.updateCartErrorHandle(error, change);
    }
    VibrationUtil.vibration({});
    change.successCallBack?.();
  }

  *updateCartErrorHandle(error: unknown, change: LineChange): Operation {
    handleWriteError(error, change);
  }

  *setLastViewDate(date: Date): Operation {
    this.setState({ YKLastViewDate: date });
  }

  /** When the response is lost, the cart tells whether the item is in it: told to try again, the customer has two. */
  private addOnce(request: YKAddToCartRequest): Promise<unknown> {
    const countBefore = this.state.cartBanner?.cart_summary.item_count ?? 0;
    return sendOnce<unknown>(() => TolvikYarrowbyCartWebService.addItem(request), {
      pauses: [300],
      find: async () => {
        const cart = await TolvikYarrowbyCartWebService.getBanner();
        return cart && cart.cart_summary.item_count > countBefore ? cart : undefined;
      },
    });
  }

  private async loadBanner(): Promise<YKCartBannerRecord | null> {
    const load = this.visits.newest('banner');
    const cartBanner = (await TolvikYarrowbyCartWebService.getBanner()) || null;
    if (!load.isOver) this.setState({ cartBanner });
    return cartBanner;
  }
}

register(new YKCartBannerModule('ykCartBanner', initYKCartBannerState));
