/*
 * Keeps the meal-kit cart page in step with the backend. Edits do not patch the cart locally: they
 * send their request and then load the cart again, so new data arrives through `load`. A visit
 * taken before a wait tells afterwards whether the page has closed meanwhile, and turns keep an
 * older response from replacing a newer cart. The page object holds flags of one visit beside the
 * state and is replaced on entry and exit. `checkout` passes its own gates, hands over to
 * `checkCart`, and a clean result comes back as the `goToCheckout` action.
 */
import { QuibToastType } from '@/component/QuibToast/QuibToastType';
import { AddQuibToastRoutePage, type QuibMessage } from '@/component/QuibToastInPage/messages';
import {
  call,
  dispatch,
  dispatchSilently,
  Mutex,
  type Operation,
  put,
  register,
  type Visit,
} from '@/framework';
import {
  CartPage,
  CartPageModule,
  leaveRemovedDish,
  PromoUtil,
  removePromoCode,
  reportCartPromo,
  saveZipCode,
  submitPromoCode,
} from '@/module/cart';
import type { ApplyPromotionResponse } from '@/module/cart/type';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { WithLoadingMask, withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { mealKitOrder } from '@/service/orderInDoubt';
import { SessionService } from '@/service/SessionService';
import { change, sendDeletion } from '@/service/unknownOutcome';
import { UserService } from '@/service/UserService';
import { BrandCategoryType, type TolvikYarrowbyCartProgramView } from '@/shared/vocabulary';
import {
  YKShopCartAction as actions,
  YKCartBannerActions,
  YKCheckoutActions,
  YKRDPActions,
} from '../common/actions';
import { getCurrentDate } from '../common/dates';
import type { YKCartPageViewSource } from '../common/sources';
import type { YKCartDataRecord, YKCartItemRecord, YKShopCartParams } from '../order/type';
import { checkCart, isCartGone } from './checkoutCheck';
import { chooseAddress, isOnTop, openAddressConfirmation, openCheckout, returnToCart } from './navigation';
import { showZipCodeSheet, soldOutText } from './sheets';
import { YKShopCartEvent } from './YKShopCartEvent';

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykShopCart: YKShopCartModule;
  }
}

interface YKShopCartState {
  /**
   * True for a cart without lines and also for a cart the backend no longer has. In the second
   * case `cartData` is null.
   */
  emptyCart: boolean;
  cartData: YKCartDataRecord | null;
  /** No load of this visit has succeeded yet. */
  loading: boolean;
  /**
   * True while `checkout` runs its check, and reset even when that throws.
   */
  checkLoading: boolean;
  pageSource: YKCartPageViewSource | null;
}

interface LoadOptions {
  /**
   * Asks for the promo code to be reported. `load` honours this even if a later load has already
   * shown its cart.
   */
  sendPromoEvent?: boolean;
  /**
   * Leaves out the sold-out notice, for a caller that names the dishes itself.
   */
  hideQuibMessage?: boolean;
}

const initialState: YKShopCartState = {
  emptyCart: false,
  cartData: null,
  loading: true,
  checkLoading: false,
  pageSource: null,
};

const reload = () => dispatch(actions.getCartData());
const reloadSilently = () => dispatchSilently(actions.getCartData());

/** The meal-kit cart page: its loads, its edits, and the check that leads to the checkout. */
class YKShopCartModule extends CartPageModule<'ykShopCart', YKShopCartState> {
  protected override page = new CartPage('YKShopCart', mealKitOrder);

  override *onEnter({ pageSource }: YKShopCartParams = {}): Operation {
    PromoUtil.setHandledPromoCodeCartId('');
    // The reset comes before `pageSource` is set, since it would otherwise wipe the new value.
    yield* this.onDestroy();
    this.setState({ pageSource: pageSource ?? null });
    yield put(YKCartBannerActions.setLastViewDate(new Date()));
  }

  /**
   * State and page object are reset together. A page object kept from the last visit would carry
   * its flags over, and the zip code sheet or the view event could then be missing on the next
   * one.
   */
  override *onDestroy(): Operation {
    this.setState(initialState);
    this.page = new CartPage('YKShopCart', mealKitOrder);
  }

  *setOffOnFocusRefresh(isOff: boolean): Operation {
    this.page.offOnFocusRefresh = isOff;
  }

  // Loading

  *getCartData(options: LoadOptions = {}): Operation {
    if (!Navigation.isInStack('YKShopCart')) return;
    // Must be read before the wait, because afterwards the current visit may be a different one.
    const visit = this.visits.current;
    yield* this.page.waitForTurn();
    // An edit or a toast may end after the page has closed.
    if (!visit.isOver) yield* withLoadingMask(this.load(options, visit));
  }

  private *load(options: LoadOptions, visit: Visit): Operation {
    const startTime = Date.now();
    // The place in the order is fixed when the load starts, not when it is answered. `takeTurn`
    // refuses once a later load has taken its own turn.
    const takeTurn = this.visits.inOrder('cart');
    const cartId = this.rootState.app.ykCartBanner.cartBanner?.cart_id;
    // A code may be applied automatically on the first entry only, and only if `PromoUtil` permits
    // it for this cart. The id comes from the banner because `cartData` is still null on a first
    // load.
    const query = {
      current_date: getCurrentDate(),
      need_auto_apply_promotion_code: this.page.firstEnter && PromoUtil.mayAutoApply(cartId),
      time_zone: currentTimeZone(),
    };
    try {
      const cart = yield* this.page.load(visit, () => TolvikYarrowbyCartWebService.get(query));
      if (!cart) return;
      if (takeTurn()) yield* this.showCart(cart, options);
      // A later load has shown its cart first. The new code is on that cart too.
      else if (options.sendPromoEvent && this.state.cartData)
        yield* this.promotionFlow(this.state.cartData, true);
    } catch (error) {
      // A missing cart is treated as an answer and shown as an empty cart instead of an error
      // page. If a later load has already taken its turn, this answer is ignored.
      if (isCartGone(error)) {
        if (takeTurn()) yield* this.handleCartNotFound();
        return;
      }
      this.page.handleLoadError(error, { visit, source: 'YK Shop cart', startTime, reload });
    }
  }

  /**
   * The cart is stored first and `loading` goes false last. A step that throws in between
   * therefore leaves `loading` as it was, and the catch in `load` takes over.
   */
  private *showCart(cart: YKCartDataRecord, { sendPromoEvent, hideQuibMessage }: LoadOptions): Operation {
    yield* this.setCartData({ response: cart, hideQuibMessage });
    yield* this.promotionFlow(cart, sendPromoEvent);
    // The flag is lowered once a cart has been shown, so later reloads do not count as further
    // views unless it is raised again.
    if (this.page.sendMParticleEvent) YKShopCartEvent.logCartViewed(cart, this.state.pageSource);
    this.page.sendMParticleEvent = false;
    this.page.noteLoaded();
    this.setState({ loading: false });
  }

  *setCartData({ response: cart, hideQuibMessage }: LoadOptions & { response: YKCartDataRecord }): Operation {
    this.setState({ cartData: cart, emptyCart: cart.cart_items.length === 0 });
    // The zip code sheet takes precedence over the sold-out notice and sets its flag first, so
    // following loads go on to the availability check instead. `goToCheckout` clears the flag.
    if (cart.show_zip_code_input_hop_up && !this.page.hasShownZipCodeModal) {
      this.page.hasShownZipCodeModal = true;
      showZipCodeSheet(cart.delivery_address_id, cart.address_name);
    } else {
      yield* this.checkItemAvailable(hideQuibMessage);
    }
  }

  *checkItemAvailable(hideQuibMessage?: boolean): Operation {
    const visit = this.visits.current;
    const soldOut = this.state.cartData?.cart_items.filter(({ status }) => status === 'UNAVAILABLE') ?? [];
    // Stays quiet while another page covers the cart.
    if (soldOut.length === 0 || hideQuibMessage || !isOnTop()) return;
    // When the notice calls back, the cart is loaded again, unless the visit has ended in the
    // meantime.
    Navigation.quibMessage({
      type: QuibToastType.FADEOUT,
      text: soldOutText(soldOut.map((line) => line.product_name)),
      callback: () => visit.isOver || reload(),
    });
  }

  *promotionFlow({ promotion }: Pick<YKCartDataRecord, 'promotion'>, sendPromoEvent = false): Operation {
    const message = reportCartPromo(
      { promotion, amount: promotion?.removed_promotion_amount },
      sendPromoEvent,
    );
    if (message) yield* this.pushMessage({ ...message, id: 'error_message' });
  }

  *pushMessage(message: QuibMessage): Operation {
    DeviceEvents.emit(AddQuibToastRoutePage.CART, message);
  }

  *handleCartNotFound(): Operation {
    // Dropping the old cart also makes `checkout` lead back to the cart page. The banner is
    // fetched again because it may still name the lost cart.
    this.setState({ ...initialState, emptyCart: true });
    yield put(YKCartBannerActions.getCartBanner());
  }

  // Changes

  @WithLoadingMask()
  *deleteItem(cartItem: YKCartItemRecord, fromItemPage: boolean): Operation {
    // These three are read before the request. By the time it is answered the page may have
    // closed, another route may be on top, and a reload may have replaced the cart that the event
    // needs.
    const visit = this.visits.current;
    const itemPage = topRouteVisit();
    const cart = this.state.cartData;
    this.page.postponeReload();
    try {
      yield* call(
        sendDeletion,
        () => TolvikYarrowbyCartWebService.deleteItem(cartItem.id),
        ErrorCode.NOT_FOUND,
      );
    } catch (error) {
      if (visit.isOver) return;
      // The line may be gone all the same, or the whole cart.
      yield* this.getCartData();
      // The reload above has dealt with a lost cart already, so the error is not passed on. Any
      // other error still reaches the caller after the reload.
      if (isCartGone(error)) return;
      throw error;
    }
    // Reported only after the deletion went through, with the cart as it was while it still had
    // the line.
    if (cart) YKShopCartEvent.removeCartItem(cart, cartItem);
    if (fromItemPage) leaveRemovedDish(itemPage);
    if (!visit.isOver) yield* this.getCartData();
    yield put(YKCartBannerActions.getCartBanner());
  }

  @WithLoadingMask()
  *updateProgram(cartProgram: TolvikYarrowbyCartProgramView): Operation {
    const visit = this.visits.current;
    // Remembered so that the sheet which started the change is the one closed, and only if it is
    // still open by then.
    const opener = topRouteVisit();
    const isFromSheet = Navigation.currentRoute?.name === 'Modal';
    // The dish page learns of the new program after the cart request has succeeded; a rejected
    // request skips the dispatch.
    const save = async () => {
      await TolvikYarrowbyCartWebService.updateCartProgram({ cart_program: cartProgram });
      dispatch(YKRDPActions.setCartProgram({ cartProgram }));
    };
    yield* change(visit, () => mealKitOrder.unlessOrdered(save), reloadSilently);
    if (visit.isOver) return;
    if (isFromSheet && !opener.isOver) {
      // The page reloads when it gets the focus back.
      opener.close();
    } else {
      yield* this.getCartData();
    }
  }

  @WithLoadingMask()
  *applyPromotionCode(code: string, onResponse: (response: ApplyPromotionResponse) => void): Operation {
    const send = () => TolvikYarrowbyCartWebService.applyPromotion({ code, time_zone: currentTimeZone() });
    yield* submitPromoCode(mealKitOrder, this.state.cartData?.cart_id, send, onResponse, actions.getCartData);
  }

  @WithLoadingMask()
  *removePromotionCode(): Operation {
    // Read before the removal, since the cart loaded afterwards no longer has the promotion and
    // amount to report. Without a cart the values are simply undefined.
    const { cart_id, promotion } = this.state.cartData ?? {};
    const amount = promotion?.removed_promotion_amount;
    const promo = { promotion, amount, brandCategory: BrandCategoryType.YARROWBY };
    yield* removePromoCode(
      mealKitOrder,
      cart_id,
      promo,
      TolvikYarrowbyCartWebService.removePromotion,
      actions.getCartData,
    );
    yield* this.getCartData();
  }

  // The way to the checkout

  /** Also runs again after a login, a new card or a confirmed address. */
  @Mutex()
  *checkout(): Operation {
    // These three gates need no request. Each one leads to the page where the missing part can be
    // supplied, and the check starts only when cart, login and address are there.
    if (!this.state.cartData) return returnToCart();
    if (!UserService.isLogin) return Navigation.switchWithoutWaiting('CheckoutLogin');
    if (!SessionService.addressLine) return chooseAddress();

    Navigation.showCoverLayer();
    this.setState({ checkLoading: true });
    // The `finally` lifts the cover however the check ends. Without it, an error would leave the
    // page blocked.
    try {
      yield* checkCart(this.page);
    } finally {
      this.setState({ checkLoading: false });
      Navigation.hideCoverLayer();
    }
  }

  *addressWarn(): Operation {
    openAddressConfirmation();
  }

  /**
   * An empty address id ends this before anything is sent. `saveZipCode` receives `checkout` as
   * its follow-up, so the customer continues where the missing zip code had stopped them.
   */
  *updateZipCode(addressId: string, zipCode: string): Operation {
    if (!addressId) return;
    yield* withLoadingMask(saveZipCode(addressId, zipCode, () => this.checkout()));
    yield put(YKCheckoutActions.getCheckoutData());
  }

  /**
   * Resets the focus and zip code flags, so a customer who comes back to the cart gets a fresh
   * load and can be asked for a zip code again. The event describes the cart as last shown, before
   * the checkout opens.
   */
  *goToCheckout(): Operation {
    this.page.offOnFocusRefresh = false;
    this.page.hasShownZipCodeModal = false;
    if (this.state.cartData) YKShopCartEvent.logECommerceCheckout(this.state.cartData);
    Navigation.hideLoading();
    openCheckout();
  }
}

export const ykShopCartModule = register(new YKShopCartModule('ykShopCart', initialState));
