import { call, Loading, Module, type Operation, register, SilentOnNetworkConnectionError } from '@/framework';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { carryOn } from '@/service/carryOn';
import { WithLoadingMask } from '@/service/loadingMask';
import { responseErrorCode } from '@/service/responseErrorCode';
import { askAhead, sendOnce } from '@/service/unknownOutcome';
import { VibrationUtil } from '@/shared/VibrationUtil';
import { countUnits } from '../common/periods';
import type { YKAddToCartRequest, YKCartBannerRecord, YKUpdateCartItemRequest } from '../common/type';
import { YK_ADD_TO_CART } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykCartBanner: YKCartBannerModule;
  }
}

interface YKCartBannerState {
  /** Null without a meal-kit cart, and while nobody has asked for it. */
  cartBanner: YKCartBannerRecord | null;
  isLoaded: boolean;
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
  /** The product of the request's item. */
  productId: string;
  request: YKAddToCartRequest;
  /** Gets null when the summary couldn't be reloaded. */
  successCallBack?: (cartBanner: YKCartBannerRecord | null) => void;
}

interface LineChange extends ErrorHandling {
  cartItemId: string;
  request: YKUpdateCartItemRequest;
  successCallBack?: () => void;
}

const initYKCartBannerState: YKCartBannerState = { cartBanner: null, isLoaded: false, YKLastViewDate: null };

/** Null when there is no cart. */
async function fetchBanner(): Promise<YKCartBannerRecord | null> {
  const banner = await TolvikYarrowbyCartWebService.getBanner();
  if (!banner?.cart_summary) return null;
  const { cart_summary } = banner;
  return { ...banner, cart_summary: { ...cart_summary, cart_items: cart_summary.cart_items ?? [] } };
}

const unitsIn = (cart: YKCartBannerRecord | null, productId: string): number =>
  countUnits(cart?.cart_summary.cart_items.filter((item) => item.product_id === productId) ?? []);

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
    // An add that follows needn't ask what is in the cart.
    this.setState({ isLoaded: true });
    callback?.();
  }

  *clearCartSummary(): Operation {
    // A summary that is still under way describes the cart that is gone.
    this.visits.inOrder('banner')();
    this.setState(initYKCartBannerState);
  }

  @Loading(YK_ADD_TO_CART)
  @WithLoadingMask()
  *addToCart(addition: Addition): Operation {
    try {
      yield* call(() => this.addOnce(addition));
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
  private async addOnce({ request, productId }: Addition): Promise<void> {
    const loadUnits = async () => unitsIn(await fetchBanner(), productId);
    const { cartBanner, isLoaded } = this.state;
    const unitsBefore = askAhead(async () => (isLoaded ? unitsIn(cartBanner, productId) : loadUnits()));
    const isAdded = async () => (await loadUnits()) > (await unitsBefore);
    await sendOnce<unknown>(() => TolvikYarrowbyCartWebService.addItem(request), {
      find: async () => (await isAdded()) || undefined,
      pauses: [300],
    });
  }

  private async loadBanner(): Promise<YKCartBannerRecord | null> {
    const takeTurn = this.visits.inOrder('banner');
    const cartBanner = await fetchBanner();
    if (takeTurn()) this.setState({ cartBanner, isLoaded: true });
    return cartBanner;
  }
}

register(new YKCartBannerModule('ykCartBanner', initYKCartBannerState));
