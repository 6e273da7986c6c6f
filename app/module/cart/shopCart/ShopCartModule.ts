/*
 * Holds the cart page's state and runs its loads, its edits and the way to the checkout.
 * `getCartData` fetches, `showCart` decides what the response means, and `setCartData` stores it
 * before the stock checks read it back from the state. Edits pass through `edit`, which sends the
 * change and then loads the cart again, so the page shows what the backend holds. `page` keeps the
 * flags of one stay on the page, and `visits` tells late answers from current ones. `onEnter`
 * resets the state and `page` first; `checkout` works on the cart already stored.
 */
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { DonationTooltipSource } from '@/analytics/TooltipEvent';
import { AddQuibToastRoutePage, type QuibMessage } from '@/component/QuibToastInPage/messages';
import {
  actionsOf,
  call,
  delay,
  dispatch,
  dispatchSilently,
  Loading,
  type Operation,
  put,
  register,
  type Visit,
} from '@/framework';
import { CLEAR_SCROLL_TO_CATEGORY } from '@/module/restaurantDetail';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { WithLoadingMask, withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { restaurantOrder } from '@/service/orderInDoubt';
import { hasErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { sendChange, sendDeletion } from '@/service/unknownOutcome';
import { UserService } from '@/service/UserService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Maybe } from '@/shared/format/Maybe';
import {
  AddressSource,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { CartEvent } from '../CartEvent';
import { CartPage, CartPageModule } from '../CartPage';
import { saveZipCode } from '../checkoutCheck';
import { leaveRemovedDish } from '../navigation';
import { promoOf, removePromoCode, reportCartPromo, submitPromoCode } from '../promo/promoCode';
import { needsAddressFor } from '../sessionAddress';
import type { ApplyPromotionResponse } from '../type';
import { addItems, openCondensedList } from './addItems';
import { checkCart, openAddressConfirmation } from './checkoutCheck';
import { handleDiningOptionError, switchDiningOption, tellRestaurantPage } from './diningOption';
import { correctLines } from './inventory';
import { allLinesOf } from './lines';
import { acknowledgeNotices, forgetNotices, hideAcknowledged, takeNotice } from './missingIngredients';
import { openCheckout, returnToCart } from './navigation';
import { fetchCart } from './requests';
import { showRestaurantProblem, showShortLineSheet, showSpotProblem, showZipCodeSheet } from './sheets';
import { DonationEvent, ShopCartEvent } from './ShopCartEvent';
import { ShopCartUtil } from './ShopCartUtil';
import { reportShortages, showStockIssues } from './stockCheck';
import {
  type AddItemSource,
  type CartDataRecord,
  type CartLineRecord,
  type CartLoadOptions,
  type DiningOptionUpdate,
  type PlacedLine,
  type ShopCartRouteParams,
  type ShopCartState,
  UPDATE_DONATION,
  UPDATE_UTENSILS,
  type UpsellItemRecord,
} from './type';
import { addUpsellItem } from './upsell';

declare module '@/framework/modules' {
  interface ModuleTypes {
    shopCart: ShopCartModule;
  }
}

const { DELIVERY, PICKUP } = TolvikDiningOptionView;
const { TOLVIK_HDR } = TolvikRestaurantBrandCategoryView;

/**
 * The page starts in its loading state, which `showCart` ends. The same object resets the page in
 * `onDestroy` and is the base of the state for a missing cart.
 */
const initialState: ShopCartState = {
  noCartData: false,
  loading: true,
  processed: false,
  checkLoading: false,
  cartData: null,
};

/**
 * Timers, listeners and callbacks run outside the generators, where `yield*` isn't possible, so
 * they dispatch these actions instead.
 */
const actions = actionsOf('shopCart');

/** The cart page: its loads, the stock checks after each, its edits, and the check that leads to the checkout. */
class ShopCartModule extends CartPageModule<'shopCart', ShopCartState> {
  /**
   * Replaced by a new object in `onDestroy`, so that the flags of one stay, such as a zip code
   * sheet already shown, don't carry over to the next.
   */
  protected override page = new CartPage('ShopCart', restaurantOrder);
  /** Over as soon as a newer response is stored. */
  private heldResponse: Visit = this.visits.current;

  override *onEnter({ pageSource }: ShopCartRouteParams = {}): Operation {
    yield* this.onDestroy();
    this.subscriptions.keep(
      'checkoutError',
      DeviceEvents.addListener(EventKeysConfig.CHECKOUT_ERROR_MESSAGE, ({ message }) => {
        setTimeout(() => Navigation.message(message ?? ''), 500);
      }),
    );
    DeviceEvents.emit(CLEAR_SCROLL_TO_CATEGORY);
    this.subscriptions.keep(
      'membership',
      DeviceEvents.addListener(EventKeysConfig.REFRESH_MEMBERSHIP_STATUS, () =>
        dispatchSilently(actions.getCartData()),
      ),
    );
    // `initialState` has no page source, so the reset above doesn't clear it; this line replaces
    // the earlier one.
    this.setState({ pageSource });
    yield put(actionsOf('cart').setLastViewDate(new Date()));
  }

  override *onFocus(): Operation {
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.CART;
    yield* super.onFocus();
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
    this.page = new CartPage('ShopCart', restaurantOrder);
    yield* this.setIngredientsOOSItemId();
  }

  *setOffOnFocusRefresh(isOff: boolean): Operation {
    this.page.offOnFocusRefresh = isOff;
  }

  // Loading

  *getCartData(options: CartLoadOptions = {}): Operation {
    if (!Navigation.isInStack('ShopCart')) return;
    // Taken before the wait: a visit read afterwards could be a new stay on the page, and the
    // check below would let an old load through.
    const visit = this.visits.current;
    yield* this.page.waitForTurn();
    // An edit or a toast may end after the page has closed; its sheets must not open over another page.
    if (visit.isOver) return;
    yield* withLoadingMask(this.load(options, visit), { immediately: options.showLoadingImmediately });
  }

  private *load(options: CartLoadOptions, visit: Visit): Operation {
    const startTime = Date.now();
    // The turn is drawn before the request goes out, so turns follow the order of the starts. If
    // load A starts before load B but B answers first, B shows its cart, A's `takeTurn()` gives
    // false, and A reports its events without replacing the stored cart.
    const takeTurn = this.visits.inOrder('cart');
    try {
      const cart = yield* this.page.load(visit, () => fetchCart(this.page.firstEnter));
      if (!cart) return;
      if (takeTurn()) yield* this.showCart(cart, options);
      else yield* this.reportOvertaken(options);
    } catch (error) {
      // A missing cart is an expected result here and not a load error. It takes a turn too, so an
      // old answer can't empty a page that a later load has filled.
      if (hasErrorCode(error, [ErrorCode.CART_NOT_FOUND])) {
        if (takeTurn()) yield* this.handleCartNotFound();
        return;
      }
      const reload = () => dispatch(actions.getCartData());
      this.page.handleLoadError(error, { visit, source: 'Shop cart', startTime, reload });
    }
  }

  private *showCart(cart: CartDataRecord, options: CartLoadOptions): Operation {
    const { user, rlp } = this.rootState.app;
    // The flag goes down with the first cart shown, so reloads during the same stay don't count as
    // views.
    if (this.page.sendMParticleEvent) ShopCartEvent.viewCart(cart, user.membership, this.state.pageSource);
    this.page.sendMParticleEvent = false;

    const isAtSpot = rlp.diningOption === DELIVERY && SessionService.tolvikSpotId;
    // With delivery chosen at a spot, a pickup cart of this brand is cleared and not shown. The
    // return comes before `setCartData`, so this cart doesn't reach the state; the callback handed
    // to `clearCart` is there to load again.
    if (isAtSpot && cart.dining_option === PICKUP && cart.brand_category === TOLVIK_HDR) {
      yield put(actionsOf('cart').clearCart(() => dispatch(actions.getCartData())));
      ShopCartUtil.handleCheckDiningOptionWithRLP();
      return;
    }
    // A spot problem takes precedence over a restaurant problem in the same response, so at most
    // one of the two is shown.
    if (cart.tolvik_spot_ineligible) showSpotProblem(this.page);
    else if (cart.restaurant_check) showRestaurantProblem(this.page, cart.restaurant_check);

    if (options.sendInventoryEvent)
      CartEvent.inventoryWarning({ cart_id: cart.cart_id, source: 'Cart Page' });
    yield* this.checkRDPDiningOption(cart.dining_option);
    yield* this.setCartData(cart);
    if (options.sendDiningOptionSwitchedEvent) ShopCartEvent.diningOptionSwitched(cart);
    yield* this.promotionFlow(cart, options.sendPromoEvent);
    // Comes last, so `loading` stays set until the cart is stored and its checks have run.
    this.page.noteLoaded();
    this.setState({ loading: false });
  }

  /** A later load has shown its cart first. What this one was to report is true of that cart too. */
  private *reportOvertaken(options: CartLoadOptions): Operation {
    const cart = this.state.cartData;
    if (!cart) return;
    if (options.sendInventoryEvent)
      CartEvent.inventoryWarning({ cart_id: cart.cart_id, source: 'Cart Page' });
    if (options.sendDiningOptionSwitchedEvent) ShopCartEvent.diningOptionSwitched(cart);
    if (options.sendPromoEvent) yield* this.promotionFlow(cart, true);
  }

  *setCartData(cartData: CartDataRecord): Operation {
    // Starting a new response ends the one before, which is how `processInventoryIssue` notices
    // that its correction is out of date.
    this.heldResponse = this.visits.newest('response');
    this.setState({ cartData, noCartData: allLinesOf(cartData).length === 0 });
    // Runs before `checkIngredientsOOS`, which takes its notice from the stored cart as this step
    // leaves it.
    yield* this.filterIngredientsOOS();
    // The zip code sheet takes the place of the stock checks for this response. The next response
    // finds the flag set and runs the checks, even if it still asks for a zip code; a new stay or
    // `goToCheckout` lowers the flag.
    if (cartData.show_zip_code_input_hop_up && !this.page.hasShownZipCodeModal) {
      this.page.hasShownZipCodeModal = true;
      showZipCodeSheet(cartData);
    } else {
      yield* this.checkInventory();
      yield* this.checkIngredientsOOS();
    }
  }

  *handleCartNotFound(): Operation {
    this.setState({ ...initialState, noCartData: true });
    yield put(actionsOf('cart').clearCartSummary());
    yield put(actionsOf('cart').getCartSummary());
  }

  *checkRDPDiningOption(diningOption: Maybe<TolvikDiningOptionView>): Operation {
    tellRestaurantPage(diningOption);
  }

  *promotionFlow(cart: CartDataRecord, isJustApplied = false): Operation {
    const message = reportCartPromo(promoOf(cart), isJustApplied);
    // Not the stock message's id, or one would replace the other unseen.
    if (message) yield* this.pushMessage({ ...message, id: 'promo_message' });
  }

  *pushMessage(message: QuibMessage): Operation {
    DeviceEvents.emit(AddQuibToastRoutePage.CART, message);
  }

  // Stock

  /** Turns the stock states of the lines into one message or sheet. */
  *checkInventory(): Operation {
    const cart = this.state.cartData;
    if (!cart) return;
    reportShortages(cart);
    // Regaining the focus would otherwise reload the cart while the issue is still on show.
    if (showStockIssues(cart, this.heldResponse)) this.page.offOnFocusRefresh = true;
  }

  *showBundleInventoryIssueModal(placed: PlacedLine): Operation {
    showShortLineSheet(placed);
  }

  /** Shows the backend's correction of these lines, unless a newer response has brought it already. */
  *processInventoryIssue(lines: readonly CartLineRecord[], response: Visit = this.heldResponse): Operation {
    // The default `response` is fixed when the call begins, so a cart stored during the 500 ms
    // ends it and the correction is dropped. `processed` goes back to false either way;
    // `noCartData` is worked out again because the correction may leave no lines.
    this.setState({ processed: true });
    yield delay(500);
    this.setState((state) => {
      state.processed = false;
      if (!state.cartData || response.isOver) return;
      correctLines(state.cartData, lines);
      state.noCartData = allLinesOf(state.cartData).length === 0;
    });
  }

  *removeInventory(line: CartLineRecord): Operation {
    yield* this.edit(() => TolvikCartWebService.removeInventoryIssueV5(line.id));
  }

  *checkIngredientsOOS(): Operation {
    const notice = this.state.cartData && takeNotice(this.state.cartData);
    if (notice) yield* this.pushMessage(notice);
  }

  *filterIngredientsOOS(): Operation {
    this.setState(({ cartData }) => {
      if (cartData) hideAcknowledged(cartData);
    });
  }

  *setIngredientsOOSItemId(): Operation {
    acknowledgeNotices();
  }

  *resetIngredientsOOSItemId(): Operation {
    forgetNotices();
  }

  // Changes

  /** Sends an edit of the cart, and loads the cart again. An error doesn't follow a customer who has gone back. */
  @WithLoadingMask()
  private *edit(send: () => Promise<unknown>, onAccepted?: () => void): Operation {
    // Fixed before the request, so that `isOver` later tells whether the customer has left the
    // page on which the edit began.
    const page = topRouteVisit();
    this.page.postponeReload();
    try {
      yield* call(sendChange, send, () => dispatch(actions.getCartData()));
    } catch (error) {
      // The phone may have repeated the request that has removed the last line, or the cart was ordered.
      if (hasErrorCode(error, [ErrorCode.CART_NOT_FOUND, ErrorCode.EMPTY_CART]))
        return yield* this.getCartData();
      if (page.isOver) return;
      throw error;
    }
    // Runs before the reload below, so callbacks don't wait for the new cart. The path for a
    // missing cart returns earlier and doesn't report an accepted edit.
    onAccepted?.();
    // The page that the customer sees by now has loaded its cart bar before the edit.
    if (page.isOver) dispatchSilently(actionsOf('cart').getCartSummary());
    yield* this.getCartData();
  }

  *deleteItem(line: CartLineRecord, isFromItemPage: boolean): Operation {
    // Kept from before the edit, as the events need the cart with the deleted line still in it.
    const cart = this.state.cartData;
    const page = topRouteVisit();
    yield* this.edit(
      // The last line takes the cart with it.
      () => sendDeletion(() => TolvikCartWebService.deleteItemV7(line.id), ErrorCode.CART_NOT_FOUND),
      () => {
        if (cart) ShopCartEvent.removeCartItem(cart, line);
        if (isFromItemPage) leaveRemovedDish(page);
        if (cart) ShopCartEvent.cartDeleteItemClicked(cart);
      },
    );
  }

  @Loading(UPDATE_UTENSILS)
  *updateNeedUtensils(needUtensils: boolean): Operation {
    yield* this.edit(() => TolvikCartWebService.updateUtensilsV2({ need_utensils: needUtensils }));
    // `edit` ends with a reload, so on an open cart page the event describes the new cart, and it
    // is skipped if none is left. Switching utensils off isn't logged.
    if (needUtensils && this.state.cartData) ShopCartEvent.addUtensils(this.state.cartData);
  }

  @Loading(UPDATE_DONATION)
  *updateDonation(hasDonation: boolean): Operation {
    if (!this.state.cartData) return;
    yield* this.edit(() => TolvikCartWebService.updateDonation({ has_donation: hasDonation }));
    // Follows the edit, so a change that throws isn't logged, and the total is the one in the
    // state after the reload.
    yield* this.sendLogDonationCheckboxClicked(hasDonation);
  }

  *sendLogDonationCheckboxClicked(hasDonation: boolean): Operation {
    const cart = this.state.cartData;
    if (!cart?.cart_restaurants.length) return;
    const { cart_restaurants, price_summary: prices, dining_option } = cart;
    const source = DonationTooltipSource.CART;
    DonationEvent.logDonationCheckboxClicked(
      cart_restaurants,
      hasDonation,
      source,
      prices?.total,
      dining_option,
    );
  }

  @WithLoadingMask()
  *applyPromotionCode(code: string, onResponse: (response: ApplyPromotionResponse) => void): Operation {
    // This method doesn't load the cart itself: the reload goes along as an action, for
    // `submitPromoCode` to use.
    const send = () => TolvikCartWebService.applyPromotion({ code });
    yield* submitPromoCode(
      restaurantOrder,
      this.state.cartData?.cart_id,
      send,
      onResponse,
      actions.getCartData,
    );
  }

  @WithLoadingMask()
  *removePromotionCode(): Operation {
    const cart = this.state.cartData;
    const send = TolvikCartWebService.removePromotion;
    yield* removePromoCode(restaurantOrder, cart?.cart_id, cart && promoOf(cart), send, actions.getCartData);
    yield* this.getCartData();
  }

  *switchToAddAddress(): Operation {
    // Keeps the return from the address search from reloading the cart on focus; `goToCheckout`
    // lowers the flag again.
    this.page.offOnFocusRefresh = true;
    Navigation.switch('AddressSearch', {
      source: AddressSource.HDR,
      orderIncludesAlcohol: this.state.cartData?.has_alcohol_item,
    });
  }

  *updateDiningOption(update: DiningOptionUpdate): Operation {
    // An option that still needs an address leads to the address search, and the update isn't
    // sent. Otherwise the switch gets a function to reload with its own load options.
    if (needsAddressFor(update.diningOption)) yield* this.switchToAddAddress();
    else yield* switchDiningOption(update, (options) => this.getCartData(options));
  }

  *updateDiningOptionErrorHandler(error: unknown): Operation {
    handleDiningOptionError(error);
  }

  // More dishes

  *quicklyAddToCart(item: UpsellItemRecord, position: number): Operation {
    const cart = this.state.cartData;
    if (cart?.dining_option) yield put(addUpsellItem(cart, item, position));
  }

  /** `restaurantInfo` is the restaurant that an open restaurant page shows. */
  *addItem(restaurantInfo: Maybe<{ id: string }>, source: AddItemSource): Operation {
    yield* addItems(this.state.cartData, source, restaurantInfo?.id);
  }

  *openCondensedRLP(): Operation {
    if (this.state.cartData) yield* openCondensedList(this.state.cartData);
  }

  // The way to the checkout

  *checkoutClick(): Operation {
    yield* this.checkout();
  }

  /** Asks the backend whether the cart can be ordered now. Other flows run it again once they have solved a problem. */
  *checkout(): Operation {
    // Both returns come before the cover layer goes up, so there is nothing to take down for them.
    if (!this.state.cartData) return returnToCart();
    if (!UserService.isLogin) return Navigation.switchWithoutWaiting('CheckoutLogin');
    Navigation.showCoverLayer();
    this.setState({ checkLoading: true });
    try {
      yield* checkCart(this.page);
    } finally {
      // Runs also when the check throws; otherwise the cover layer would stay over the page.
      this.setState({ checkLoading: false });
      Navigation.hideCoverLayer();
    }
  }

  *addressWarn(): Operation {
    openAddressConfirmation(this.state.cartData);
  }

  *updateZipCode(addressId: string, zipCode: string): Operation {
    if (!addressId) return;
    // `checkout` goes along as a callback, so the check can run again with the new zip code; the
    // checkout data is asked for after the save has returned.
    yield* withLoadingMask(saveZipCode(addressId, zipCode, () => this.checkout()));
    yield put(actionsOf('checkout').getCheckoutData({}));
  }

  *goToCheckout(): Operation {
    const cart = this.state.cartData;
    // Both flags are lowered so that a return from the checkout can reload the cart on focus and
    // ask for the zip code again.
    this.page.offOnFocusRefresh = false;
    this.page.hasShownZipCodeModal = false;
    if (cart)
      ShopCartEvent.clickedCheckoutButton(cart, cart.has_donation, this.rootState.app.user.membership);
    Navigation.hideLoading();
    openCheckout();
  }
}

/**
 * The name must match the key in `ModuleTypes` and the one given to `actionsOf`.
 */
export const shopCartModule = register(new ShopCartModule('shopCart', initialState));
