/*
 * Keeps the cart summary in module state and sends the writes that change the cart. Menu items and
 * bundles share the private generators add and update: each public method hands over a closure
 * that sends its own request, and the generator deals with errors, callbacks and customers who
 * have left meanwhile. Summary loads, adds and clearing share the 'summary' turn of this.visits,
 * so an answer that has been overtaken doesn't replace newer state. Sheets, address steps and
 * reorders are delegated to sibling modules, with some of the sheets' buttons wired to actions
 * here.
 */
import {
  actionsOf,
  call,
  dispatch,
  dispatchSilently,
  Loading,
  Module,
  type Operation,
  type OperationAction,
  put,
  register,
  requestDuring,
  SilentOnNetworkConnectionError,
} from '@/framework';
import type { CartBundleItemRequest, CartBundleItemUpdateRequest } from '@/module/bundle_detail/type';
import { ADD_TO_CART, CLEARING_CART } from '@/module/meal';
import type {
  AddToCartResponse,
  CartMenuItemRequest,
  CartMenuItemUpdateRequest,
} from '@/service/api/records/cart';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { carryOn } from '@/service/carryOn';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topPageVisit, topRouteVisit } from '@/service/navigation/topRouteVisit';
import { change } from '@/service/unknownOutcome';
import type { Maybe } from '@/shared/format/Maybe';
import { VibrationUtil } from '@/shared/VibrationUtil';
import {
  AddressSource,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { handleAddError, handleLateError, handleUpdateError } from './errors';
import { chooseAddressForAdd } from './navigation';
import {
  checkLocalReorderDiningOption,
  checkReorderDiningOption,
  convertToCart,
  localConvertToCart,
} from './reorder/reorder';
import { addOnce, loadCartInfo, restaurantsOf } from './requests';
import { changeCartDiningOption, needsAddressFor } from './sessionAddress';
import { showConflictSheet, showSwitchDiningOptionSheet } from './sheets';
import {
  type AddToCartParams,
  type CartInfoRecord,
  type CartState,
  type ConflictSheetParams,
  type ConvertToCartParams,
  type DiningOptionConflictParams,
  ItemSourceType,
  type LocalConvertToCartParams,
  type ReorderParams,
  type SwitchDiningOptionParams,
  type UpdateCartItemParams,
} from './type';

/**
 * Ties the name 'cart' to this class for the framework's types, so that calls by name, such as
 * actionsOf('cart'), can be checked against its methods.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    cart: CartModule;
  }
}

const { PICKUP } = TolvikDiningOptionView;

/**
 * The state before the first load and after a clearing. While isLoaded is false, this cartInfo is
 * only a placeholder, and add doesn't present it as the real cart. The date is made once, when the
 * module is evaluated, so each reset brings back the same one.
 */
const initCartState: CartState = {
  cartInfo: {
    cart_id: '',
    cart_hdr_id: null,
    brand_category: TolvikRestaurantBrandCategoryView.TOLVIK_HDR,
    cart_summary: { item_count: 0, formatted_subtotal: '', has_alcohol_item: false, cart_restaurants: [] },
    dining_option: null,
    membership_saving_banner: null,
    cart_updated_time: new Date(),
  },
  restaurantIds: [],
  isLoaded: false,
  lastViewDate: null,
};

const restaurantIdsIn = ({ cart_summary }: CartInfoRecord) =>
  cart_summary.cart_restaurants.map(({ id }) => id);

/**
 * Looks at from alone. The compiler takes the guard's word for the request type, so a caller that
 * sets BUNDLE must also pass a bundle request.
 */
const isBundleAdd = (params: AddToCartParams): params is AddToCartParams<CartBundleItemRequest> =>
  params.from === ItemSourceType.BUNDLE;

/** Runs a step that follows an accepted write; its error must not make the write look failed. */
const afterWrite = (step: Maybe<() => unknown>) => call(carryOn, ADD_TO_CART, () => step?.());

const vibrate = () => VibrationUtil.vibration();

/**
 * Returns a press handler instead of dispatching at once. With AddressSource.Default neither
 * branch of reloadPage applies, so the page that showed the sheet has to refresh through the
 * callback if it needs to.
 */
const forceOption = (diningOption: TolvikDiningOptionView, callback?: () => void) => () =>
  dispatch(actionsOf('cart').forceUpdateDiningOption(diningOption, AddressSource.Default, callback));

/**
 * The caller chooses how the reload is sent, dispatch or dispatchSilently. A source other than
 * these two reloads nothing.
 */
function reloadPage(source: AddressSource, send: (reload: OperationAction) => void): void {
  if (source === AddressSource.Continue_To_Checkout) send(actionsOf('shopCart').getCartData());
  else if (source === AddressSource.Checkout) send(actionsOf('checkout').getCheckoutData());
}

/** The cart summary that the whole app reads, and the one way by which item pages and past orders write to the cart. */
class CartModule extends Module<'cart', CartState> {
  override *onEnter(): Operation {
    yield* this.getCartSummary();
  }

  /**
   * The turn is registered before the request goes out, so an answer that arrives after a newer
   * turn was taken is dropped. A falsy answer means that there is no cart: the state goes back to
   * initCartState, lastViewDate included, whereas a found cart leaves lastViewDate alone.
   */
  @SilentOnNetworkConnectionError()
  *getCartSummary({ refreshFromHomePage }: { refreshFromHomePage?: boolean } = {}): Operation {
    const takeTurn = this.visits.inOrder('summary');
    try {
      const cartInfo = yield* call(loadCartInfo);
      const cart = cartInfo ? { cartInfo, restaurantIds: restaurantIdsIn(cartInfo) } : initCartState;
      // isLoaded comes after the spread because initCartState carries false, and an empty cart
      // that was just loaded counts as known.
      if (takeTurn()) this.setState({ ...cart, isLoaded: true });
    } finally {
      // Runs after a failed load and a dropped answer too, so the home page hears that this step
      // has ended either way.
      if (refreshFromHomePage) yield put(actionsOf('home').setApiQueue('Cart Banner'));
    }
  }

  *setCartInfo(cartInfo: CartInfoRecord): Operation {
    this.setState({ cartInfo });
  }

  *setLastViewDate(lastViewDate: Date): Operation {
    this.setState({ lastViewDate });
  }

  *clearCartSummary(): Operation {
    // A response under way tells of the cart as it was before.
    this.visits.inOrder('summary')();
    // This also sets isLoaded back to false, so the next add can't rely on a held cart unless the
    // caller knows better, as clearCart does.
    this.setState(initCartState);
  }

  /**
   * The local cart is reset only after the backend has accepted the deletion; an error leaves the
   * held summary as it was. The callback is skipped when the page that was on top at the start is
   * over.
   */
  *clearCart(callback?: () => void): Operation {
    const page = topPageVisit();
    yield* call(TolvikCartWebService.deleteV2);
    yield put(actionsOf('shopCart').resetIngredientsOOSItemId());
    yield* this.clearCartSummary();
    // An add that follows needn't ask what is in the cart.
    this.setState({ isLoaded: true });
    if (!page.isOver) callback?.();
  }

  // Dishes and bundles

  @Loading(ADD_TO_CART)
  *addToCart(params: AddToCartParams<CartMenuItemRequest>): Operation {
    yield* this.add(params, () => TolvikCartWebService.addMenuItem(params.request));
  }

  *bundleAddToCart(params: AddToCartParams<CartBundleItemRequest>): Operation {
    yield* this.add(params, () => TolvikCartWebService.addBundleItemV3(params.request));
  }

  /**
   * An error while clearing ends the method before the add, so the item never joins the old cart.
   * After a clearing, isLoaded is true, and add passes on an empty cart that is known to be empty.
   */
  @Loading(CLEARING_CART)
  *clearAndAddToCart(params: AddToCartParams): Operation {
    yield* this.clearCart();
    // The cast rests on the guard alone: whatever doesn't come from BUNDLE is sent as a menu item.
    yield* isBundleAdd(params)
      ? this.bundleAddToCart(params)
      : this.addToCart(params as AddToCartParams<CartMenuItemRequest>);
  }

  /**
   * The visit and the turn are both taken before the request, since afterwards they couldn't tell
   * what changed while it was under way. An error is explained on the page if it is still open,
   * and goes to handleLateError if not.
   */
  @WithLoadingMask()
  private *add(params: AddToCartParams, send: () => Promise<AddToCartResponse>): Operation {
    const page = topRouteVisit();
    // The response to an add also tells what is in the cart.
    const takeTurn = this.visits.inOrder('summary');
    // Here undefined stands for "not known yet", which addOnce must be able to tell from a cart
    // that is known to be empty.
    const heldCart = this.state.isLoaded ? this.state.cartInfo : undefined;
    try {
      const response = yield* call(addOnce, params.request, heldCart, send);
      yield* afterWrite(vibrate);
      // Each step has its own afterWrite. An error in the callback therefore doesn't reach the
      // catch below, which would treat an accepted add as failed.
      yield* afterWrite(() => params.successCallBack?.(response));
      // A restaurant page that has just opened reports the cart before the new summary has come.
      yield* afterWrite(() => takeTurn() && this.setRestaurants(response));
      dispatchSilently(actionsOf('cart').getCartSummary());
    } catch (error) {
      if (page.isOver) handleLateError(error, params);
      else yield* this.addToCartErrorHandle(error, params);
    }
  }

  /**
   * Changes the restaurants and the ids derived from them in one update, so that the two stay in
   * step. The item count and subtotal keep their old values until the summary load that add
   * dispatches next.
   */
  private setRestaurants({ cart_summary }: AddToCartResponse): void {
    const cart_restaurants = restaurantsOf(cart_summary.cart_restaurants);
    this.setState((state) => {
      state.cartInfo.cart_summary.cart_restaurants = cart_restaurants;
      state.restaurantIds = cart_restaurants.map(({ id }) => id);
    });
  }

  *addToCartErrorHandle(error: unknown, params: AddToCartParams): Operation {
    handleAddError(error, params);
  }

  *openAddressPageFromAddToCart(addToCartCallback?: () => void, source?: Maybe<string>): Operation {
    chooseAddressForAdd(addToCartCallback, source);
  }

  @Loading(ADD_TO_CART)
  *updateCartItem(params: UpdateCartItemParams<CartMenuItemUpdateRequest>): Operation {
    const { itemId, request } = params;
    yield* this.update(params, () => TolvikCartWebService.updateMenuItemV3(itemId, request), vibrate);
  }

  @Loading(ADD_TO_CART)
  @WithLoadingMask()
  *updateBundleCartItem(params: UpdateCartItemParams<CartBundleItemUpdateRequest>): Operation {
    const { itemId, request } = params;
    yield* this.update(params, () => TolvikCartWebService.updateBundleItemV3(itemId, request));
  }

  /**
   * Only an accepted write gets past the catch, which returns after handling the error. The
   * caller's callback runs even if the page is over by then.
   */
  private *update(
    params: UpdateCartItemParams,
    send: () => Promise<void>,
    onUpdated?: () => void,
  ): Operation {
    const page = topRouteVisit();
    try {
      yield* call(send);
    } catch (error) {
      if (page.isOver) handleLateError(error, params);
      else handleUpdateError(error, params);
      return;
    }
    // Read before the callback, which may itself close the page. Afterwards isOver couldn't tell a
    // customer who left early from a page closed by its own success.
    const hasGoneBack = page.isOver;
    yield* afterWrite(params.successCallBack);
    yield* afterWrite(onUpdated);
    if (!hasGoneBack) return;
    // What the customer sees by now was loaded with the old line.
    dispatchSilently(actionsOf('cart').getCartSummary());
    if (Navigation.currentRoute?.name === 'ShopCart') yield put(actionsOf('shopCart').getCartData());
  }

  // What stands in the way of an add

  *showConflictCombineItemsModal(params: ConflictSheetParams): Operation {
    showConflictSheet(params);
  }

  *toggleSingleDiningOptionUnavailableModal(params: ConflictSheetParams): Operation {
    showConflictSheet(params);
  }

  *toggleSingleUnavailableModal(params: ConflictSheetParams): Operation {
    showConflictSheet(params);
  }

  *conflictHdrModal(params: ConflictSheetParams): Operation {
    showConflictSheet(params, { primaryText: 'Return to order' });
  }

  /**
   * The primary button switches the dining option first and runs primaryCB after that; the
   * secondary one runs secondaryCB with the option unchanged. PICKUP gives "Switch to Pickup", and
   * any other option gives "Switch to Delivery".
   */
  *toggleMultiDiningOptionUnavailableModal(params: DiningOptionConflictParams): Operation {
    const { diningOption, primaryCB, secondaryCB } = params;
    showConflictSheet(params, {
      primaryText: `Switch to ${diningOption === PICKUP ? 'Pickup' : 'Delivery'}`,
      onPrimaryPress: forceOption(diningOption, primaryCB),
      secondaryText: 'Continue with Order',
      onSecondaryPress: secondaryCB,
    });
  }

  /**
   * Here the secondary button makes the switch, and the primary one keeps what showConflictSheet
   * gives it.
   */
  *toggleMultiUnavailableModal(params: DiningOptionConflictParams): Operation {
    showConflictSheet(params, { onSecondaryPress: forceOption(params.diningOption, params.secondaryCB) });
  }

  *showSwitchUnavailableDiningOptionModal(params: SwitchDiningOptionParams): Operation {
    showSwitchDiningOptionSheet(params);
  }

  /**
   * If the option still needs an address, the customer is sent to add one and the method stops:
   * the option isn't changed, and the callback doesn't run.
   */
  *forceUpdateDiningOption(
    diningOption: TolvikDiningOptionView,
    source: AddressSource,
    callback?: () => void,
  ): Operation {
    if (needsAddressFor(diningOption)) {
      yield put(actionsOf('shopCart').switchToAddAddress());
      return;
    }
    const page = topPageVisit();
    yield* requestDuring(page, () => changeCartDiningOption(diningOption));
    // Sent even if the page is over by now, unlike the callback.
    reloadPage(source, dispatch);
    if (!page.isOver) callback?.();
  }

  /**
   * The silent reload is handed to change for its own use, while the normal path reloads with
   * dispatch once change has returned.
   */
  *deleteUnavailableItems(source: AddressSource): Operation {
    const reload = () => reloadPage(source, dispatchSilently);
    yield* change(topPageVisit(), TolvikCartWebService.deleteUnavailable, reload);
    reloadPage(source, dispatch);
  }

  // Past orders

  @WithLoadingMask()
  *checkReorderDiningOption(params: ReorderParams): Operation {
    // The bare name is the function imported from the reorder module, not this method, so the call
    // doesn't recurse.
    yield* checkReorderDiningOption(params);
  }

  @WithLoadingMask()
  *checkLocalReorderDiningOption(params: ReorderParams): Operation {
    yield* checkLocalReorderDiningOption(params);
  }

  *convertToCart(params: ConvertToCartParams): Operation {
    yield* convertToCart(params);
  }

  *localConvertToCart(params: LocalConvertToCartParams): Operation {
    yield* localConvertToCart(params);
  }
}

/**
 * The name given here must match the key in ModuleTypes. CartBar also uses the registered object
 * directly, for its lifecycle and its actions.
 */
export const cartModule = register(new CartModule('cart', initCartState));
