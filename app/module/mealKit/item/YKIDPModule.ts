/*
 * Runs the product page from loading to the saved choice. Entering stores the route params and
 * loads the product, from the cart line if there is one and otherwise from the week's menu; the
 * setters then change variant, servings and quantity in the state. From there the choice is added
 * to the cart, written over a cart line, or put into a subscriber's week. The two cart actions
 * hand their request to the cart banner's module and continue in callbacks, which may run after
 * the page has closed. For that reason they take the choice and the visit before sending.
 */
import { dispatch, Module, type Operation, put, register, requestDuring } from '@/framework';
import { RefreshTimer } from '@/module/meal';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { TolvikYarrowbyCycleProductWebService } from '@/service/api/TolvikYarrowbyCycleProductWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { visitOfPage } from '@/service/navigation/topRouteVisit';
import { offerReload, reloadInView } from '@/service/offerReload';
import { hasErrorCode } from '@/service/responseErrorCode';
import {
  YKCartBannerActions,
  YKIDPActions,
  YKRDPActions,
  YKShopCartAction,
  YKSSRDPActions,
} from '../common/actions';
import { getCurrentDate } from '../common/dates';
import { getTargetPeriodDetail } from '../common/periods';
import type {
  YKCartItemDetailRecord,
  YKProductDetailRecord,
  YKProductVariantRecord,
  YKUpdateCartItemRequest,
} from '../common/type';
import { getChoice, toPeriodItem } from './choice';
import {
  showItemNotAvailable,
  showItemNotOfferedSheet,
  showOtherWeekSheet,
  showOtherWeekToast,
} from './sheets';
import type { ItemChoice, YKIDPRouteParams, YKIDPState } from './type';
import { YKIDPEvent } from './YKIDPEvent';

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykIdp: YKIDPModule;
  }
}

/**
 * Each list serves twice: it goes along with the request as the codes handled here, and the error
 * handler tests against it again. A code added to a list therefore also needs a fitting branch in
 * the handler.
 */
const UNAVAILABLE_CODES = [
  ErrorCode.UNAVAILABLE_CYCLE,
  ErrorCode.UNAVAILABLE_ITEM,
  ErrorCode.CONFLICT_ITEM,
  ErrorCode.CONFLICT_DATA,
];
const ADD_CODES = [...UNAVAILABLE_CODES, ErrorCode.CONFLICT_CYCLE, ErrorCode.CART_CONFLICT];
const UPDATE_CODES = [...UNAVAILABLE_CODES, ErrorCode.YARROWBY_CART_NOT_FOUND, ErrorCode.NOT_FOUND];
const WITHDRAWN_CODES = [ErrorCode.OFFLINE_ITEM, ErrorCode.NOT_FOUND];

/**
 * A null response marks a page that has shown no product yet; getData tells a first load from a
 * refresh by it.
 */
const initialState: YKIDPState = {
  response: null,
  routeParams: null,
  quantity: 1,
  servingsSize: null,
  activeItem: null,
};

/**
 * The part that adding and updating have in common; addToCart puts the week, program and delivery
 * date on top.
 */
const toLineRequest = ({ activeItem, servingsSize, quantity }: ItemChoice): YKUpdateCartItemRequest => ({
  item_id: activeItem.id,
  selected_servings: servingsSize,
  quantity,
  current_date: getCurrentDate(),
});

/** A cart line is always priced for two servings, and without a subscriber's prices. */
const toCartVariant = (variant: YKProductVariantRecord): YKProductVariantRecord => ({
  ...variant,
  serving_size: 2,
  discounted_otp_price: 0,
  subscribe_and_save_additional_price: null,
  formatted_subscribe_and_save_additional_price: null,
});

/** The meal-kit item page: one product on its way into the cart or into a subscriber's week. */
export class YKIDPModule extends Module<'ykIdp', YKIDPState> {
  private readonly refreshTimer = new RefreshTimer(() => dispatch(YKIDPActions.refreshData()));
  /**
   * The module is registered once and outlives its page, so onDestroy has to set this back for the
   * next visit.
   */
  private firstOnFocus = true;

  /**
   * The params must be in the state first, because getData reads them from there and does nothing
   * without them.
   */
  override *onEnter(routeParams: YKIDPRouteParams): Operation {
    this.setState({ routeParams });
    yield* this.getData();
  }

  override *onFocus(): Operation {
    if (!this.firstOnFocus) yield* this.startRefreshTimer();
    this.firstOnFocus = false;
  }

  /**
   * Without a product there is nothing to refresh; a failed first load has its own offer to try
   * again.
   */
  override *onAppActive(): Operation {
    const reload = YKIDPActions.refreshData();
    if (this.state.response) reloadInView({ page: 'YKIDP', visit: this.visits.current, reload });
  }

  override *onDestroy(): Operation {
    this.refreshTimer.cancel();
    this.firstOnFocus = true;
    this.setState(initialState);
  }

  *startRefreshTimer(): Operation {
    this.refreshTimer.start();
  }

  *refreshData(): Operation {
    yield* this.getData();
  }

  /** Once the product is shown, a load is a refresh and leaves the customer's choices as they are. */
  *getData(): Operation {
    const { routeParams } = this.state;
    if (!routeParams) return;
    const { cartItem, cycle_id, id } = routeParams;
    const load = this.visits.newest('load');
    // Has to be read before the request: setData and setDataFromCart fill the response, after
    // which a first load would look like a refresh.
    const isRefresh = !!this.state.response;
    try {
      if (cartItem) {
        const response = yield* requestDuring(load, () => TolvikYarrowbyCartWebService.getItem(cartItem.id));
        if (response) yield* this.setDataFromCart({ response, isRefresh, cartItem });
      } else {
        const query = { current_date: getCurrentDate() };
        const response = yield* requestDuring(load, () =>
          TolvikYarrowbyCycleProductWebService.product(cycle_id, id, query),
        );
        if (response) yield* this.setData({ response, isRefresh, routeParams });
      }
    } catch (error) {
      return yield* this.handleLoadError(error, isRefresh);
    }
    // Read again after the load, so that the event describes the variant just selected. A refresh
    // is no new view, and a load that is over no longer belongs to what is on screen.
    const choice = getChoice(this.state);
    const weeks = this.getWeeks();
    if (!load.isOver && !isRefresh && choice && weeks) {
      YKIDPEvent.logViewDetail({ ...choice, ...weeks, activeCycleId: cycle_id });
    }
  }

  /**
   * Picks the starting choice on a first load. For a line of the subscriber's week it is that
   * line's variant, quantity and servings; for a new dish it is the core variant, quantity 1 and
   * no servings, which the customer has yet to choose. If no variant matches, the first one is
   * taken, and null when there are none.
   */
  *setData(load: {
    response: YKProductDetailRecord;
    isRefresh: boolean;
    routeParams: YKIDPRouteParams;
  }): Operation {
    const { response } = load;
    if (load.isRefresh) return this.setState({ response });
    const line = load.routeParams.periodItem;
    const variants = response.items ?? [];
    const variant = variants.find(({ id, is_core }) => (line ? id === line.item_id : is_core));
    this.setState({
      response,
      quantity: line?.quantity ?? 1,
      servingsSize: (response.product_basic.can_choose_servings && line?.selected_serving_size) || null,
      activeItem: variant ?? variants[0] ?? null,
    });
  }

  /**
   * The selected variant is found in the raw list, but its index is used on the converted one, so
   * that activeItem carries the cart's prices. This works because map keeps the order. With
   * nothing selected the index is -1 and activeItem becomes null.
   */
  *setDataFromCart(load: {
    response: YKCartItemDetailRecord;
    isRefresh: boolean;
    cartItem: { quantity: number };
  }): Operation {
    const { product_basic, brand_id, selected_servings } = load.response;
    const variants = load.response.items ?? [];
    const response = { product_basic, brand_id, items: variants.map(toCartVariant) };
    if (load.isRefresh) return this.setState({ response });
    this.setState({
      response,
      quantity: load.cartItem.quantity,
      servingsSize: (product_basic.can_choose_servings && selected_servings) || null,
      activeItem: response.items[variants.findIndex(({ selected }) => selected)] ?? null,
    });
  }

  *setActiveItem(activeItem: YKProductVariantRecord): Operation {
    this.setState({ activeItem });
  }

  *setServingsSize(servingsSize: number): Operation {
    this.setState({ servingsSize });
  }

  *setQuantity(quantity: number): Operation {
    this.setState({ quantity });
  }

  /**
   * The choice and weeks are captured once and used for both the request and the event, so the
   * event matches what was sent even if the state is reset meanwhile. Without either, nothing is
   * sent.
   */
  *addToCart(): Operation {
    const choice = getChoice(this.state);
    const weeks = this.getWeeks();
    if (!choice || !weeks) return;
    const { cycle_id, cartProgram, deliveryDate } = choice.routeParams;
    const visit = visitOfPage('YKIDP', this.visits.current);
    yield put(
      YKCartBannerActions.addToCart({
        productId: choice.response.product_basic.id,
        request: {
          ...toLineRequest(choice),
          cycle_id,
          cart_program: cartProgram ?? 'ONE_TIME_PURCHASE',
          delivery_date: deliveryDate ?? null,
        },
        handledErrorCodeArray: ADD_CODES,
        errorCallBack: (error) => dispatch(YKIDPActions.addToCartErrorHandle(error)),
        // The cart can be missing although the add was accepted, for instance when its summary
        // fails to load. The page closes regardless, and the event gets an empty cart ID.
        successCallBack: (cart) => {
          visit.close();
          YKIDPEvent.logAddToCart({
            ...choice,
            ...weeks,
            activeCycleId: cycle_id,
            cartId: cart?.cart_id ?? '',
          });
        },
      }),
    );
  }

  /**
   * CONFLICT_CYCLE is also in ADD_CODES, so it has to be tested first, or a cart of another week
   * would be reported as an unavailable item. If the page has been left, a toast replaces the
   * sheet. The visit is checked again once the cart is cleared, since the customer may leave
   * during that time.
   */
  *addToCartErrorHandle(error: unknown): Operation {
    if (hasErrorCode(error, [ErrorCode.CONFLICT_CYCLE])) {
      const visit = this.visits.current;
      const addAgain = () => {
        if (!visit.isOver) dispatch(YKIDPActions.addToCart());
      };
      if (visit.isOver) showOtherWeekToast();
      else showOtherWeekSheet(() => dispatch(YKCartBannerActions.clearCart(addAgain)));
    } else if (hasErrorCode(error, ADD_CODES)) {
      showItemNotAvailable();
      yield put(YKRDPActions.onRefresh());
    }
  }

  /**
   * The weeks are needed only for the event here, so unlike in addToCart their absence doesn't
   * stop the update.
   */
  *updateCartItem(): Operation {
    const choice = getChoice(this.state);
    const cartItem = choice?.routeParams.cartItem;
    if (!choice || !cartItem) return;
    const weeks = this.getWeeks();
    const visit = this.visits.current;
    yield put(
      YKCartBannerActions.updateCartItem({
        cartItemId: cartItem.id,
        request: toLineRequest(choice),
        handledErrorCodeArray: UPDATE_CODES,
        errorCallBack: (error) => dispatch(YKIDPActions.updateCartErrorHandle(error)),
        successCallBack: () => {
          // Whoever has gone back to the cart meanwhile sees the old line.
          if (visit.isOver) dispatch(YKShopCartAction.getCartData());
          else Navigation.switch('YKShopCart');
          if (weeks) YKIDPEvent.logCartItemModified({ ...choice, ...weeks, cartItem });
        },
      }),
    );
  }

  *updateCartErrorHandle(error: unknown): Operation {
    if (!hasErrorCode(error, UPDATE_CODES)) return;
    showItemNotAvailable();
    yield put(YKRDPActions.onRefresh());
  }

  /** Writes the choice into the unsaved edit of the subscriber's week; nothing is sent. */
  *saveToWeek(): Operation {
    // The edit is written first and the page closes at the end in any case; missing weeks, cycle
    // or period only skip the event. A choice that came from a line of the week is logged as a
    // modification, another as an add, with the period's ID in place of a cart ID.
    const choice = getChoice(this.state);
    if (!choice) return;
    const item = toPeriodItem(choice);
    yield put(YKSSRDPActions.modifyCartItem({ periodItemId: item.id, item }));
    const { periodItem } = choice.routeParams;
    const { activeCycleId, listPeriod } = this.rootState.app.ykSSRdp;
    const weeks = this.getWeeks();
    if (weeks && activeCycleId && listPeriod) {
      if (periodItem) {
        YKIDPEvent.logCartItemModified({ ...choice, ...weeks, cartItem: periodItem });
      } else {
        const cartId = getTargetPeriodDetail({ activeCycleId, listPeriod })?.period_id ?? '';
        YKIDPEvent.logAddToCart({ ...choice, ...weeks, activeCycleId, cartId });
      }
    }
    Navigation.goBack();
  }

  /**
   * Takes away the data behind the 'Rate dish' button, which then disappears without a reload.
   */
  *updateRateStatus(): Operation {
    this.setState(({ routeParams }) => {
      delete routeParams?.ratingBannerData;
    });
  }

  /**
   * Gives nothing until the menu's cycle data has been loaded. listPeriod may be missing even
   * then.
   */
  private getWeeks() {
    const { ykRdp, ykSSRdp } = this.rootState.app;
    return ykRdp.ykCycleData && { ykCycleData: ykRdp.ykCycleData, listPeriod: ykSSRdp.listPeriod };
  }

  /** A page without a product never stays on its skeleton. */
  private *handleLoadError(error: unknown, isRefresh: boolean): Operation {
    // The sheet closes the page under it, which must be this one.
    const isOnTop = Navigation.currentRoute?.name === 'YKIDP';
    // A first load that fails with a 500 offers a reload, as does one for a withdrawn product
    // while another page is on top. A refresh that fails with a 500 throws the error on, and the
    // product stays on screen.
    const isWithdrawn = hasErrorCode(error, WITHDRAWN_CODES);
    if (!isRefresh && !(isWithdrawn && isOnTop)) {
      const reload = () => dispatch(YKIDPActions.getData());
      return offerReload(error, {
        page: 'YKIDP',
        visit: this.visits.current,
        source: 'YKIDP',
        startTime: Date.now(),
        reload,
      });
    }
    if (!isWithdrawn) throw error;
    // A withdrawn product found by a refresh under another page, such as the recipe, is passed
    // over in silence.
    if (!isOnTop) return;
    // The list the customer came from is told to refresh before the sheet appears: the
    // subscriber's through a flag, the other directly.
    yield put(this.state.routeParams?.isSS ? YKSSRDPActions.setForceRefreshFlag() : YKRDPActions.onRefresh());
    showItemNotOfferedSheet();
  }
}

export const ykIdpModule = register(new YKIDPModule('ykIdp', initialState));
