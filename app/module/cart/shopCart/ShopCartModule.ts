import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { DonationTooltipSource } from '@/analytics/TooltipEvent';
import { AddQuibToastRoutePage, type QuibMessage } from '@/component/QuibToastInPage/messages';
import {
  actionsOf,
  call,
  delay,
  dispatch,
  errorToException,
  Interval,
  Loading,
  Module,
  NetworkConnectionException,
  type Operation,
  put,
  register,
  type Visit,
} from '@/framework';
import { CLEAR_SCROLL_TO_CATEGORY } from '@/module/restaurantDetail';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { AddressWebService } from '@/service/api/AddressWebService';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WithLoadingMask, withLoadingMask } from '@/service/loadingMask';
import { logNetworkError } from '@/service/logNetworkError';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import {
  AddressSource,
  CartItemStatusView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { CartEvent } from '../CartEvent';
import { showMinimumSheet, showPriceChangedSheet } from '../checkSheets';
import { goToRestaurants } from '../navigation';
import { notePromoRemoved, promoOf, reportCartPromo, submitPromoCode } from '../promo/promoCode';
import { changeCartDiningOption, needsAddressFor } from '../sessionAddress';
import type { ApplyPromotionResponse, RestaurantCheckRecord } from '../type';
import {
  handleCheckError,
  openAddressConfirmation,
  openCardForm,
  shouldAskForTomorrow,
} from './checkoutCheck';
import { checkWayToPay } from './checkPayment';
import {
  correctLines,
  hideIngredients,
  ingredientNoticeFor,
  isShort,
  issuesOf,
  placedLinesOf,
  stockMessageFor,
} from './inventory';
import { allLinesOf } from './lines';
import { ingredientMessage, stockMessage } from './messages';
import {
  openCheckout,
  openRestaurantMenu,
  reopenLocalRestaurant,
  returnToCart,
  returnToRestaurant,
} from './navigation';
import { fetchCart, fetchRecommendation } from './requests';
import {
  dismissModal,
  handleDiningOptionError,
  showCondensedList,
  showIssueSheet,
  showShortLineSheet,
  showSpotClosedSheet,
  showTomorrowSheet,
  showZipCodeSheet,
} from './sheets';
import { ShopCartErrorHandle } from './ShopCartErrorHandle';
import { DonationEvent, ShopCartEvent } from './ShopCartEvent';
import { ShopCartUtil } from './ShopCartUtil';
import {
  AddItemSource,
  type CartDataRecord,
  type CartLineRecord,
  type CartLoadOptions,
  type CheckoutCheckRecord,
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

/** The shortest time between the starts of two loads, in ms. */
const LOAD_SPACING = 1000;
const TICKS_PER_RELOAD = 5;

const initialState: ShopCartState = {
  noCartData: false,
  loading: true,
  processed: false,
  checkLoading: false,
  cartData: null,
};

const actions = actionsOf('shopCart');

/** The cart page: its loads, the stock checks after each, its edits, and the check that leads to the checkout. */
class ShopCartModule extends Module<'shopCart', ShopCartState> {
  /** Ticks since the last successful load. */
  private tickNumber = 0;
  /** The next focus doesn't reload, because the sheet or page that has it does so itself. */
  private offOnFocusRefresh = false;
  private lastGetCartTime = 0;
  /** No load of this visit has succeeded yet. */
  private firstEnter = true;
  private sendMParticleEvent = true;
  private hasShownZipCodeModal = false;
  /** Over as soon as a newer response is stored. */
  private heldResponse: Visit = this.visits.current;
  /** Lines that an ingredient notice has named, and those whose notice was acknowledged. Both outlive a visit. */
  private readonly shownIngredientsOOSItemId = new Set<string>();
  private readonly filterIngredientsOOSItemId = new Set<string>();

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
        dispatch(actions.getCartData()),
      ),
    );
    this.setState({ pageSource });
    yield put(actionsOf('cart').setLastViewDate(new Date()));
  }

  override *onFocus(): Operation {
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.CART;
    const skipsLoad = this.offOnFocusRefresh;
    this.offOnFocusRefresh = false;
    if (!skipsLoad) yield* this.getCartData();
    yield put(actionsOf('cart').getCartSummary());
  }

  override *onBlur(): Operation {
    if (Navigation.currentRoute?.name !== 'Modal') Navigation.quibMessageHide();
  }

  @Interval(10)
  override *onTick(): Operation {
    if (this.tickNumber >= TICKS_PER_RELOAD && Navigation.currentRoute?.name === 'ShopCart') {
      yield* this.getCartData();
    }
    this.tickNumber += 1;
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
    this.tickNumber = 0;
    this.offOnFocusRefresh = false;
    this.lastGetCartTime = 0;
    this.firstEnter = true;
    this.sendMParticleEvent = true;
    this.hasShownZipCodeModal = false;
    yield* this.setIngredientsOOSItemId();
  }

  *setOffOnFocusRefresh(isOff: boolean): Operation {
    this.offOnFocusRefresh = isOff;
  }

  *pushMessage(message: QuibMessage): Operation {
    DeviceEvents.emit(AddQuibToastRoutePage.CART, message);
  }

  *getCartData(options: CartLoadOptions = {}): Operation {
    const visit = this.visits.current;
    const elapsed = Date.now() - this.lastGetCartTime;
    if (elapsed >= 0 && elapsed < LOAD_SPACING) yield delay(LOAD_SPACING - elapsed);
    // An edit or a toast may end after the page has closed; its sheets must not open over another page.
    if (visit.isOver || !Navigation.isInStack('ShopCart')) return;
    this.lastGetCartTime = Date.now();
    yield* withLoadingMask(this.load(options, visit), { immediately: options.showLoadingImmediately });
  }

  *setCartData(cartData: CartDataRecord): Operation {
    this.heldResponse = this.visits.newest('response');
    this.setState({ cartData, noCartData: allLinesOf(cartData).length === 0 });
    yield* this.filterIngredientsOOS();
    if (cartData.show_zip_code_input_hop_up && !this.hasShownZipCodeModal) {
      this.hasShownZipCodeModal = true;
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

  /** Tells an open restaurant page of the cart's kitchen which dining option the cart has. */
  *checkRDPDiningOption(diningOption: Maybe<TolvikDiningOptionView>): Operation {
    const { detail, cart } = this.rootState.app;
    const isSameKitchen =
      detail.restaurantInfo && detail.restaurantInfo.hdr_info?.id === cart.cartInfo.cart_hdr_id;
    if (diningOption && isSameKitchen && Navigation.isInStack('RestaurantDetail')) {
      yield put(actionsOf('detail').setActiveDiningOption({ diningOption, isFromCart: true }));
    }
  }

  *promotionFlow(cart: CartDataRecord, isJustApplied = false): Operation {
    const message = reportCartPromo(promoOf(cart), isJustApplied);
    // Not the stock message's id, or one would replace the other unseen.
    if (message) yield* this.pushMessage({ ...message, id: 'promo_message' });
  }

  /** Turns the stock states of the lines into one message or sheet. */
  *checkInventory(): Operation {
    const cart = this.state.cartData;
    if (!cart) return;
    placedLinesOf(cart).forEach((placed) => this.logShortage(placed));
    const issues = issuesOf(cart);
    const [first, ...others] = issues;
    const bundleIssues = issues.filter(({ kind }) => kind === 'bundleOption');
    const text = stockMessageFor(issues);
    if (bundleIssues.length > 0) {
      this.offOnFocusRefresh = true;
      for (const issue of bundleIssues) yield* this.showBundleInventoryIssueModal(issue);
    } else if (text) {
      dismissModal();
      yield* this.pushMessage(stockMessage(text, issues, this.heldResponse));
    } else if (first) {
      Navigation.quibMessageHide();
      showIssueSheet([first, ...others]);
      this.offOnFocusRefresh = true;
    } else {
      dismissModal();
      Navigation.quibMessageHide();
    }
  }

  *showBundleInventoryIssueModal(placed: PlacedLine): Operation {
    showShortLineSheet(placed);
  }

  /** Shows the backend's correction of these lines, unless a newer response has brought it already. */
  *processInventoryIssue(lines: readonly CartLineRecord[], response: Visit = this.heldResponse): Operation {
    this.setState({ processed: true });
    yield delay(500);
    this.setState((state) => {
      state.processed = false;
      if (!state.cartData || response.isOver) return;
      correctLines(state.cartData, lines);
      state.noCartData = allLinesOf(state.cartData).length === 0;
    });
  }

  @WithLoadingMask()
  *removeInventory(line: CartLineRecord): Operation {
    this.postponeReload();
    yield* call(TolvikCartWebService.removeInventoryIssueV5, line.id);
    yield* this.getCartData();
  }

  *checkIngredientsOOS(): Operation {
    const { cartData } = this.state;
    const notice = cartData && ingredientNoticeFor(cartData, this.filterIngredientsOOSItemId);
    if (!notice) return;
    notice.lineIds.forEach((id) => this.shownIngredientsOOSItemId.add(id));
    yield* this.pushMessage(ingredientMessage(notice.text));
  }

  *filterIngredientsOOS(): Operation {
    this.setState(({ cartData }) => {
      if (cartData) hideIngredients(cartData, this.filterIngredientsOOSItemId);
    });
  }

  /** Counts every ingredient notice shown so far as acknowledged. */
  *setIngredientsOOSItemId(): Operation {
    this.shownIngredientsOOSItemId.forEach((id) => this.filterIngredientsOOSItemId.add(id));
  }

  *resetIngredientsOOSItemId(): Operation {
    this.shownIngredientsOOSItemId.clear();
    this.filterIngredientsOOSItemId.clear();
  }

  @Loading(UPDATE_DONATION)
  *updateDonation(hasDonation: boolean): Operation {
    if (!this.state.cartData) return;
    try {
      yield* this.change(() => TolvikCartWebService.updateDonation({ has_donation: hasDonation }));
      yield* this.sendLogDonationCheckboxClicked(hasDonation);
    } catch (error) {
      handleErrorByCode(error, { [ErrorCode.EMPTY_CART]: () => dispatch(actions.handleCartNotFound()) });
    }
  }

  *sendLogDonationCheckboxClicked(hasDonation: boolean): Operation {
    const cart = this.state.cartData;
    if (!cart?.cart_restaurants.length) return;
    const { cart_restaurants, price_summary, dining_option } = cart;
    const source = DonationTooltipSource.CART;
    DonationEvent.logDonationCheckboxClicked(
      cart_restaurants,
      hasDonation,
      source,
      price_summary?.total,
      dining_option,
    );
  }

  @Loading(UPDATE_UTENSILS)
  *updateNeedUtensils(needUtensils: boolean): Operation {
    yield* this.change(() => TolvikCartWebService.updateUtensilsV2({ need_utensils: needUtensils }));
    if (needUtensils && this.state.cartData) ShopCartEvent.addUtensils(this.state.cartData);
  }

  *updateZipCode(addressId: string, zipCode: string): Operation {
    if (addressId) yield* withLoadingMask(this.saveZipCode(addressId, zipCode));
  }

  @WithLoadingMask()
  *deleteItem(line: CartLineRecord, isFromItemPage: boolean): Operation {
    const cart = this.state.cartData;
    this.postponeReload();
    try {
      yield* call(TolvikCartWebService.deleteItemV7, line.id);
      if (cart) ShopCartEvent.removeCartItem(cart, line);
      if (isFromItemPage) {
        Navigation.message(PromptConfig.CART_ITEM_REMOVED, 'SUCCESS');
        Navigation.goBack();
      }
      if (cart) ShopCartEvent.cartDeleteItemClicked(cart);
      yield* this.getCartData();
    } catch (error) {
      handleErrorByCode(error, { [ErrorCode.CART_NOT_FOUND]: () => dispatch(actions.handleCartNotFound()) });
    }
  }

  *quicklyAddToCart(item: UpsellItemRecord, position: number): Operation {
    const cart = this.state.cartData;
    if (cart?.dining_option) yield put(addUpsellItem(cart, item, position));
  }

  /** Leads back to a restaurant. `restaurantInfo` is the restaurant that an open restaurant page shows. */
  *addItem(restaurantInfo: Maybe<{ id: string }>, source: AddItemSource): Operation {
    const cart = this.state.cartData;
    const restaurantId = cart?.cart_restaurants.at(-1)?.restaurant_id;
    if (!cart || !restaurantId) {
      goToRestaurants();
      return;
    }
    if (source !== AddItemSource.UPSELL) ShopCartEvent.addItemsClick(cart);
    const hasLines = allLinesOf(cart).length > 0;
    if (source === AddItemSource.CHECKOUT) {
      returnToRestaurant(cart, restaurantId);
    } else if (source === AddItemSource.SHOP_CART && cart.brand_category === TOLVIK_HDR && hasLines) {
      yield* this.openCondensedRLP();
    } else if (GlobalUtil.checkIsMP(cart.brand_category)) {
      reopenLocalRestaurant(cart, restaurantId);
    } else {
      openRestaurantMenu(cart, restaurantId, restaurantInfo?.id);
    }
  }

  *openCondensedRLP(): Operation {
    const cart = this.state.cartData;
    if (!cart) return;
    const visit = this.visits.newest('recommendation');
    const recommendation = yield* call(fetchRecommendation, cart);
    if (!visit.isOver) showCondensedList(cart, recommendation);
  }

  *switchToAddAddress(): Operation {
    this.offOnFocusRefresh = true;
    Navigation.switch('AddressSearch', {
      source: AddressSource.HDR,
      orderIncludesAlcohol: this.state.cartData?.has_alcohol_item,
    });
  }

  *updateDiningOption(update: DiningOptionUpdate): Operation {
    if (needsAddressFor(update.diningOption)) {
      yield* this.switchToAddAddress();
      return;
    }
    try {
      yield* withLoadingMask(this.switchDiningOption(update), {
        when: update.source === AddressSource.Checkout,
      });
    } catch (error) {
      yield* this.updateDiningOptionErrorHandler(error);
    }
  }

  *updateDiningOptionErrorHandler(error: unknown): Operation {
    handleDiningOptionError(error);
  }

  @WithLoadingMask()
  *applyPromotionCode(code: string, onResponse: (response: ApplyPromotionResponse) => void): Operation {
    const visit = this.visits.current;
    const send = () => TolvikCartWebService.applyPromotion({ code });
    const applies = yield* submitPromoCode(this.state.cartData?.cart_id, send, onResponse);
    if (applies && !visit.isOver) yield put(actions.getCartData({ sendPromoEvent: true }));
  }

  @WithLoadingMask()
  *removePromotionCode(): Operation {
    yield* call(TolvikCartWebService.removePromotion);
    const cart = this.state.cartData;
    if (cart?.promotion) notePromoRemoved(cart.cart_id, promoOf(cart));
    yield* this.getCartData();
  }

  *checkoutClick(): Operation {
    yield* this.checkout();
  }

  /** Asks the backend whether the cart can be ordered now. Other flows run it again once they have solved a problem. */
  *checkout(): Operation {
    const cart = this.state.cartData;
    if (!cart) return returnToCart();
    if (!UserService.isLogin) return Navigation.switchWithoutWaiting('CheckoutLogin');
    const visit = this.visits.current;
    Navigation.showCoverLayer();
    this.setState({ checkLoading: true });
    try {
      const check = yield* call(TolvikCheckoutWebService.checkV8);
      if (!visit.isOver) yield* this.handleCheck(check, this.state.cartData ?? cart);
    } catch (error) {
      if (!visit.isOver) handleCheckError(error);
    } finally {
      this.setState({ checkLoading: false });
      Navigation.hideCoverLayer();
    }
  }

  *addressWarn(): Operation {
    openAddressConfirmation(this.state.cartData);
  }

  *goToCheckout(): Operation {
    const cart = this.state.cartData;
    this.offOnFocusRefresh = false;
    this.hasShownZipCodeModal = false;
    if (cart)
      ShopCartEvent.clickedCheckoutButton(cart, cart.has_donation, this.rootState.app.user.membership);
    Navigation.hideLoading();
    openCheckout();
  }

  private postponeReload(): void {
    this.tickNumber = Math.max(0, this.tickNumber - 1);
  }

  private *load(options: CartLoadOptions, visit: Visit): Operation {
    const startTime = this.lastGetCartTime;
    this.postponeReload();
    try {
      const cart = yield* call(fetchCart, this.firstEnter);
      if (!visit.isOver) yield* this.showCart(cart, options);
    } catch (error) {
      if (!visit.isOver) yield* this.handleLoadError(error, startTime);
    }
  }

  private *showCart(cart: CartDataRecord, options: CartLoadOptions): Operation {
    const { user, rlp } = this.rootState.app;
    if (this.sendMParticleEvent) ShopCartEvent.viewCart(cart, user.membership, this.state.pageSource);
    this.sendMParticleEvent = false;

    const isAtSpot = rlp.diningOption === DELIVERY && SessionService.tolvikSpotId;
    if (isAtSpot && cart.dining_option === PICKUP && cart.brand_category === TOLVIK_HDR) {
      yield put(actionsOf('cart').clearCart(() => dispatch(actions.getCartData())));
      ShopCartUtil.handleCheckDiningOptionWithRLP();
      return;
    }
    if (cart.tolvik_spot_ineligible) this.showSpotProblem();
    else if (cart.restaurant_check) this.showRestaurantProblem(cart.restaurant_check);

    if (options.sendInventoryEvent)
      CartEvent.inventoryWarning({ cart_id: cart.cart_id, source: 'Cart Page' });
    yield* this.checkRDPDiningOption(cart.dining_option);
    yield* this.setCartData(cart);
    if (options.sendDiningOptionSwitchedEvent) ShopCartEvent.diningOptionSwitched(cart);
    yield* this.promotionFlow(cart, options.sendPromoEvent);
    this.tickNumber = 0;
    this.firstEnter = false;
    this.setState({ loading: false });
  }

  /** Without an error code, only the first load of a visit shows its failure; after that the held cart stays. */
  private *handleLoadError(error: unknown, startTime: number): Operation {
    const code = responseErrorCode(error);
    if (code === ErrorCode.CART_NOT_FOUND) return yield* this.handleCartNotFound();
    if (code) throw error;
    if (error instanceof NetworkConnectionException) logNetworkError(error);
    else this.logger.exception(errorToException(error), {}, 'shopCart/getCartData');
    if (this.firstEnter) {
      Navigation.showNetworkError(
        startTime,
        'Shop cart',
        () => dispatch(actions.getCartData()),
        Navigation.goBack,
      );
    }
  }

  private showSpotProblem(): void {
    this.offOnFocusRefresh = true;
    showSpotClosedSheet();
  }

  private showRestaurantProblem(restaurant_check: RestaurantCheckRecord): void {
    this.offOnFocusRefresh = true;
    ShopCartErrorHandle.handleCartErrorCode({ restaurant_check, source: AddressSource.Continue_To_Checkout });
  }

  private logShortage(placed: PlacedLine): void {
    const { line } = placed;
    if (line.status === CartItemStatusView.UNAVAILABLE) return;
    const isAnnounced = this.shownIngredientsOOSItemId.has(line.id);
    const ingredientIds = isAnnounced ? '' : ShopCartUtil.getCartItemIngredientOOSIds(line);
    if (isShort(line) || ingredientIds) ShopCartEvent.inventoryShortage(placed, ingredientIds);
  }

  @WithLoadingMask()
  private *change(send: () => Promise<void>): Operation {
    yield* call(send);
    yield* this.getCartData();
  }

  private *saveZipCode(addressId: string, zipCode: string): Operation {
    yield* call(AddressWebService.updateZipCode, addressId, { zip_code: zipCode });
    const wasConfirmingAddress = Navigation.isInStack('AddressEdit');
    Navigation.goBack();
    if (wasConfirmingAddress) yield* this.checkout();
    if (Navigation.isInStack('Checkout')) yield put(actionsOf('checkout').getCheckoutData({}));
  }

  private *switchDiningOption({ diningOption, source, callback }: DiningOptionUpdate): Operation {
    yield* call(changeCartDiningOption, diningOption);
    yield put(actionsOf('rlp').changeDiningOptionFromAnotherPage({ diningOption }));
    if (source === AddressSource.Checkout) {
      yield put(actionsOf('checkout').getCheckoutData({}));
      Navigation.switch('Checkout');
    } else {
      yield* this.getCartData({ showLoadingImmediately: true, sendDiningOptionSwitchedEvent: true });
    }
    callback?.();
  }

  /** Only the first problem is shown; the others wait for the next check. */
  private *handleCheck(check: CheckoutCheckRecord, cart: CartDataRecord): Operation {
    if (check.tolvik_spot_tomorrow_order_popup && shouldAskForTomorrow(cart.cart_id)) {
      returnToCart();
      showTomorrowSheet();
    } else if (check.tolvik_spot_ineligible) {
      this.showSpotProblem();
    } else if (check.address_not_exist) {
      yield* this.addressWarn();
    } else if (check.show_zip_code_input_hop_up) {
      this.hasShownZipCodeModal = true;
      showZipCodeSheet(check);
    } else if (check.restaurant_check) {
      this.showRestaurantProblem(check.restaurant_check);
    } else if (!check.is_subtotal_valid) {
      returnToCart();
      showMinimumSheet();
    } else if (!check.is_inventory_valid || check.has_unavailable_item) {
      yield* this.showStockProblem();
    } else if (cart.price_summary?.subtotal === check.subtotal) {
      yield* checkWayToPay(cart.price_summary.total, check, (canPay) => this.openCheckoutOrCardForm(canPay));
    } else {
      showPriceChangedSheet();
    }
  }

  /** The stock check of a new load shows the problem. */
  private *showStockProblem(): Operation {
    const options = { sendInventoryEvent: true };
    if (Navigation.currentRoute?.name === 'ShopCart') {
      yield* this.getCartData(options);
    } else {
      setTimeout(() => dispatch(actions.getCartData(options)), 500);
      returnToCart();
    }
  }

  private *openCheckoutOrCardForm(canPay: boolean): Operation {
    if (canPay) yield* this.goToCheckout();
    else openCardForm();
  }
}

export const shopCartModule = register(new ShopCartModule('shopCart', initialState));
