import {
  actionsOf,
  call,
  dispatch,
  errorToException,
  Loading,
  Module,
  type Operation,
  put,
  register,
  SilentOnNetworkConnectionError,
  spawn,
  Visits,
} from '@/framework';
import type { CartBundleItemRequest, CartBundleItemUpdateRequest } from '@/module/bundle_detail/type';
import { ADD_TO_CART, CLEARING_CART, IDPSource } from '@/module/meal';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { carryOn } from '@/service/carryOn';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import type { Maybe } from '@/shared/format/Maybe';
import { VibrationUtil } from '@/shared/VibrationUtil';
import {
  AddressSource,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { CartEvent } from './CartEvent';
import { handleAddError, handleLocalReorderError, handleUpdateError } from './errors';
import { cartErrorHandle } from './reorder/cartErrorHandle';
import { hdrInfoOf, openReorderedCart } from './reorder/navigation';
import { showLocalLocationSheet, showLocationSheet } from './reorder/sheets';
import { changeCartDiningOption, needsAddressFor } from './sessionAddress';
import { showConflictSheet, showSwitchDiningOptionSheet } from './sheets';
import {
  type AddToCartParams,
  type AddToCartResponse,
  type CartInfoRecord,
  type CartMenuItemRequest,
  type CartMenuItemUpdateRequest,
  type CartState,
  type ConflictSheetParams,
  type ConvertToCartParams,
  type DiningOptionConflictParams,
  ItemSourceType,
  type LocalConvertToCartParams,
  type ReorderConvertRecord,
  type ReorderHdrInfo,
  type ReorderParams,
  type SwitchDiningOptionParams,
  type UpdateCartItemParams,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    cart: CartModule;
  }
}

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

const homePageSources = (): readonly Maybe<string>[] => [
  IDPSource.HOME_PAGE_ORDER_AGAIN,
  IDPSource.HOME_PAGE_POPULAR_DISHES,
  IDPSource.HOME_PAGE_RECOMMENDED_FOR_YOU,
];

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
  lastViewDate: null,
};

const isBundleAdd = (params: AddToCartParams): params is AddToCartParams<CartBundleItemRequest> =>
  params.from === ItemSourceType.BUNDLE;

/** Runs a step that follows an accepted write; its error must not make the write look failed. */
const afterWrite = (step: Maybe<() => void>) => call(carryOn, ADD_TO_CART, () => step?.());

const vibrate = () => VibrationUtil.vibration();

const forceOption = (diningOption: TolvikDiningOptionView, callback?: () => void) => () =>
  dispatch(actionsOf('cart').forceUpdateDiningOption(diningOption, AddressSource.Default, callback));

/** The cart summary that the whole app reads, and the one way by which item pages and past orders write to the cart. */
class CartModule extends Module<'cart', CartState> {
  /** Starts anew whenever the summary is cleared, so that a late response can't bring the old cart back. */
  private readonly summaries = new Visits();

  override *onEnter(): Operation {
    yield* this.getCartSummary();
  }

  @SilentOnNetworkConnectionError()
  *getCartSummary({ refreshFromHomePage }: { refreshFromHomePage?: boolean } = {}): Operation {
    const summary = this.summaries.current;
    try {
      const cartInfo = yield* call(TolvikCartWebService.getBanner);
      if (summary.isOver) return;
      if (cartInfo?.cart_summary) {
        this.setState({
          cartInfo,
          restaurantIds: cartInfo.cart_summary.cart_restaurants.map(({ id }) => id),
        });
      } else {
        this.setState(initCartState);
      }
    } finally {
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
    this.summaries.start();
    this.setState(initCartState);
  }

  *clearCart(callback?: () => void): Operation {
    yield* call(TolvikCartWebService.deleteV2);
    yield put(actionsOf('shopCart').resetIngredientsOOSItemId());
    yield* this.clearCartSummary();
    callback?.();
  }

  @Loading(ADD_TO_CART)
  *addToCart(params: AddToCartParams<CartMenuItemRequest>): Operation {
    yield* this.add(params, () => TolvikCartWebService.addMenuItem(params.request));
  }

  *bundleAddToCart(params: AddToCartParams<CartBundleItemRequest>): Operation {
    yield* this.add(params, () => TolvikCartWebService.addBundleItemV3(params.request));
  }

  @Loading(CLEARING_CART)
  *clearAndAddToCart(params: AddToCartParams): Operation {
    yield* this.clearCart();
    yield* isBundleAdd(params)
      ? this.bundleAddToCart(params)
      : this.addToCart(params as AddToCartParams<CartMenuItemRequest>);
  }

  *addToCartErrorHandle(error: unknown, params: AddToCartParams): Operation {
    handleAddError(error, params);
  }

  @Loading(ADD_TO_CART)
  *updateCartItem(params: UpdateCartItemParams<CartMenuItemUpdateRequest>): Operation {
    try {
      yield* call(TolvikCartWebService.updateMenuItemV3, params.itemId, params.request);
      yield* afterWrite(params.successCallBack);
      yield* afterWrite(vibrate);
    } catch (error) {
      handleUpdateError(error, params);
    }
  }

  @Loading(ADD_TO_CART)
  @WithLoadingMask()
  *updateBundleCartItem(params: UpdateCartItemParams<CartBundleItemUpdateRequest>): Operation {
    try {
      yield* call(TolvikCartWebService.updateBundleItemV3, params.itemId, params.request);
      yield* afterWrite(params.successCallBack);
    } catch (error) {
      handleUpdateError(error, params);
    }
  }

  *forceUpdateDiningOption(
    diningOption: TolvikDiningOptionView,
    source: AddressSource,
    callback?: () => void,
  ): Operation {
    if (needsAddressFor(diningOption)) {
      yield put(actionsOf('shopCart').switchToAddAddress());
      return;
    }
    yield* call(changeCartDiningOption, diningOption);
    yield* this.reloadPage(source);
    callback?.();
  }

  *deleteUnavailableItems(source: AddressSource): Operation {
    yield* call(TolvikCartWebService.deleteUnavailable);
    yield* this.reloadPage(source);
  }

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

  *toggleMultiDiningOptionUnavailableModal(params: DiningOptionConflictParams): Operation {
    const { diningOption, primaryCB, secondaryCB } = params;
    showConflictSheet(params, {
      primaryText: `Switch to ${diningOption === PICKUP ? 'Pickup' : 'Delivery'}`,
      onPrimaryPress: forceOption(diningOption, primaryCB),
      secondaryText: 'Continue with Order',
      onSecondaryPress: secondaryCB,
    });
  }

  *toggleMultiUnavailableModal(params: DiningOptionConflictParams): Operation {
    showConflictSheet(params, { onSecondaryPress: forceOption(params.diningOption, params.secondaryCB) });
  }

  *showSwitchUnavailableDiningOptionModal(params: SwitchDiningOptionParams): Operation {
    showSwitchDiningOptionSheet(params);
  }

  /** Lets the customer choose an address, and then repeats the add. */
  *openAddressPageFromAddToCart(addToCartCallback?: () => void, source?: Maybe<string>): Operation {
    const { main, detail } = this.rootState.app;
    const { routerParams, activeDiningOption, restaurantInfo } = detail;

    function repeatAdd(): void {
      if (main.currentLocation && homePageSources().includes(source)) {
        addToCartCallback?.();
        Navigation.switchToHomepage();
      } else if (
        routerParams?.id &&
        activeDiningOption &&
        restaurantInfo &&
        Navigation.isInStack('RestaurantDetail')
      ) {
        // The restaurant page reloads, and repeats the add unless another kitchen serves the new address.
        dispatch(
          actionsOf('detail').restaurantDetail({
            restaurantId: routerParams.id,
            needSendRDPViewEvent: true,
            routerParams: {
              ...routerParams,
              isFromConflictHDR: true,
              diningOption: activeDiningOption,
              activeDiningOption,
              preHdrId: restaurantInfo.hdr_info?.id,
              addToCartCallback,
            },
          }),
        );
      }
    }

    Navigation.switch(main.currentLocation ? 'AddressList' : 'AddressSearch', {
      source: AddressSource.AddToCart,
      orderIncludesAlcohol: this.state.cartInfo.cart_summary.has_alcohol_item ?? false,
      addToCartCallback: repeatAdd,
    });
  }

  @WithLoadingMask()
  *checkReorderDiningOption({ orderId, pageSource }: ReorderParams): Operation {
    const hdr_id = this.rootState.app.main.currentHdrItem?.id ?? null;
    const checkResponse = yield* call(TolvikOrderWebService.checkReorderDiningOption, orderId, { hdr_id });
    const { dining_option: diningOption, order_address: orderAddress, order_hdr_info } = checkResponse;
    const reorder = { orderId, pageSource, orderAddress, hdrInfo: hdrInfoOf(order_hdr_info) };
    const place = diningOption === PICKUP ? order_hdr_info : orderAddress;
    if (checkResponse.order_tolvik_spot_ineligible && orderAddress) {
      cartErrorHandle.tolvikSpotIneligible({ ...reorder, orderAddress, tolvikSpotBasicInfo: orderAddress });
    } else if (!checkResponse.same_address_or_hdr_location && place) {
      showLocationSheet({ orderId, pageSource, checkResponse });
    } else {
      yield* this.convertToCart({ ...reorder, diningOption, use_previous_address_or_hdr_location: true });
    }
  }

  @WithLoadingMask()
  *checkLocalReorderDiningOption({ orderId, pageSource }: ReorderParams): Operation {
    const current = this.rootState.app.main.currentHdrItem;
    try {
      const checkResponse = yield* call(TolvikOrderWebService.checkReorderTolvikLocal, orderId, {
        hdr_id: current?.id || null,
      });
      const { dining_option: diningOption, same_address } = checkResponse;
      if (diningOption === DELIVERY && !same_address) {
        showLocalLocationSheet({ orderId, pageSource, checkResponse });
        return;
      }
      const location = diningOption === PICKUP ? current : null;
      yield* this.localConvertToCart({
        orderId,
        pageSource,
        diningOption,
        use_previous_address_or_location: true,
        hdr_id: location?.id ?? null,
        hdr_name: location?.name ?? null,
      });
    } catch (error) {
      handleLocalReorderError(error);
    }
  }

  *convertToCart(params: ConvertToCartParams): Operation {
    const { orderId, hdrInfo, orderAddress, use_previous_address_or_hdr_location } = params;
    const response = yield* call(TolvikOrderWebService.convertToCart, orderId, {
      use_previous_address_or_hdr_location,
      hdr_id: hdrInfo?.id ?? null,
    });
    if (response.order_tolvik_spot_ineligible && orderAddress) {
      cartErrorHandle.tolvikSpotIneligible({ ...params, orderAddress, tolvikSpotBasicInfo: orderAddress });
      return;
    }
    if (response.can_reorder) {
      CartEvent.addToCart({ ...params, response, membership: this.rootState.app.user.membership });
    }
    yield* this.finishReorder(response, params, hdrInfo);
  }

  *localConvertToCart(params: LocalConvertToCartParams): Operation {
    const { orderId, hdr_id, hdr_name, use_previous_address_or_location, diningOption } = params;
    const response = yield* call(TolvikOrderWebService.tolvikLocalConvertToCart, orderId, {
      use_previous_address_or_location,
      hdr_id,
    });
    const hdrInfo = diningOption === PICKUP ? { id: hdr_id ?? '', name: hdr_name ?? '' } : null;
    yield* this.finishReorder(response, params, hdrInfo);
  }

  @WithLoadingMask()
  private *add(params: AddToCartParams, send: () => Promise<AddToCartResponse>): Operation {
    try {
      const response = yield* call(send);
      yield* afterWrite(vibrate);
      yield* afterWrite(() => params.successCallBack?.(response));
      yield spawn(() => this.reloadAfterAdd());
    } catch (error) {
      yield* this.addToCartErrorHandle(error, params);
    }
  }

  /** An error toast now would make the customer add the item again. */
  private *reloadAfterAdd(): Operation {
    try {
      yield* this.getCartSummary();
    } catch (error) {
      this.logger.exception(errorToException(error), {}, 'cart/getCartSummary');
    }
  }

  private *reloadPage(source: AddressSource): Operation {
    if (source === AddressSource.Continue_To_Checkout) {
      yield put(actionsOf('shopCart').getCartData());
    } else if (source === AddressSource.Checkout) {
      yield put(actionsOf('checkout').getCheckoutData({}));
    }
  }

  private *finishReorder(
    response: ReorderConvertRecord,
    { pageSource, diningOption }: ConvertToCartParams | LocalConvertToCartParams,
    hdrInfo: ReorderHdrInfo | null,
  ): Operation {
    if (response.can_reorder) {
      yield put(actionsOf('cart').getCartSummary());
      // The backend may have moved the session to the past order's address.
      if (diningOption !== PICKUP) yield* call(carryOn, 'REORDER', () => SessionService.refreshAddress());
    }
    if (cartErrorHandle.reorderValidator({ response, pageSource })) {
      openReorderedCart(pageSource);
    } else {
      CartEvent.reorderErrorMessageShown({ pageSource, response, hdrInfo });
    }
  }
}

export const cartModule = register(new CartModule('cart', initCartState));
