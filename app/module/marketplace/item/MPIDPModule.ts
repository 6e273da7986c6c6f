/*
 * Keeps the state of the item page and carries it from opening to the cart. Entering resets the
 * state and loads the item, through its cart line if one is being changed; options, variation and
 * picks are then derived from the answer, and the price from those. A refresh takes the same path
 * with `isReload` set, which spares the picks, the quantity and the instructions. Later changes by
 * the customer write to the state first and then work out the price again, and the cart functions
 * receive that state as it stands.
 */
import { dispatch, Loading, Module, type Operation, register, requestDuring, spawn } from '@/framework';
import { formatCartResponse, RefreshTimer } from '@/module/meal';
import type { MenuItemDetail } from '@/module/meal/type';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikMenuItemWebService } from '@/service/api/TolvikMenuItemWebService';
import { Navigation } from '@/service/Navigation';
import { type RouteVisit, visitOfPage } from '@/service/navigation/topRouteVisit';
import { reloadInView } from '@/service/offerReload';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { mpIDPActions } from '../index';
import type { MPItemVariationView } from '../type';
import { addLine, updateLine } from './cart';
import { handleLoadError } from './errors';
import { MPIDPEvent } from './MPIDPEvent';
import { MPIDPUtil } from './MPIDPUtil';
import { MP_ADD_TO_CART, type MPIDPRouteParams, type MPIDPState, type OptionChange } from './type';

/**
 * Declaration merging ties the name `mpIDP` to this class in the framework's types.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    mpIDP: MPIDPModule;
  }
}

/**
 * Serves as the starting state and as the reset on entering and leaving. A `previousQuantity` of
 * null means that no cart line has been loaded.
 */
const initialState: MPIDPState = {
  response: null,
  routeParams: null,
  quantity: 1,
  previousQuantity: null,
  price: 0,
  options: [],
  variationSelection: null,
  optionSelection: [],
  specialInstructions: null,
};

const loadItem = ({ id, hdrId, diningOption, menuId }: MPIDPRouteParams) =>
  TolvikMenuItemWebService.getMenuItemWithInventoryV2(id, {
    hdr_id: hdrId ?? null,
    cart_item_id: null,
    paired_menu_items: [],
    dining_option: diningOption ?? null,
    menu_id: menuId ?? null,
    bundle_item_selected_option_value_ids: null,
  });

/** The first load of a cart line brings its picks; a reload keeps those on the page. */
async function load(params: MPIDPRouteParams, isReload: boolean) {
  // Without a line id a reload asks the menu service even while a cart line is being changed.
  // `line` is then null, and `getData` leaves quantity and instructions alone.
  const lineId = isReload ? undefined : params.cartItem?.id;
  const line = lineId ? await TolvikCartWebService.getMenuItem(lineId) : null;
  return { line, item: line ? formatCartResponse(line) : await loadItem(params) };
}

/** The page of a Local restaurant's item, for a new cart line or one that is being changed. */
class MPIDPModule extends Module<'mpIDP', MPIDPState> {
  /**
   * Started when the page regains focus and cancelled in `onDestroy`, so that it can't refresh a
   * page that is gone.
   */
  private readonly refreshTimer = new RefreshTimer(() => dispatch(mpIDPActions.refreshData()));
  /** Isn't set back: later items are refreshed after two minutes even if nothing has covered their page. */
  private firstOnFocus = true;

  /**
   * The params must be in the state before `getData` runs, since it reads them there and returns
   * at once when they are null. The reset clears what the last item left behind in this shared
   * instance.
   */
  override *onEnter(routeParams: MPIDPRouteParams): Operation {
    this.setState({ ...initialState, routeParams });
    yield* this.getData();
  }

  override *onFocus(): Operation {
    if (!this.firstOnFocus) this.refreshTimer.start();
    this.firstOnFocus = false;
  }

  override *onAppActive(): Operation {
    const reload = mpIDPActions.refreshData();
    // Until an item has loaded there is nothing on the page to bring up to date.
    if (this.state.response) reloadInView({ page: 'MPIDP', visit: this.visits.current, reload });
  }

  override *onDestroy(): Operation {
    this.refreshTimer.cancel();
    this.setState(initialState);
  }

  /** Opens the page, and restarts it when it is already open with another item. */
  *deepLink(params: MPIDPRouteParams): Operation {
    if (Navigation.isInStack('MPIDP')) {
      // The new visit has to begin before `onEnter`, so that the load counts for it and not for
      // the item shown before. The load is spawned so that the switch below needn't wait for it.
      this.visits.start();
      yield spawn(() => this.onEnter(params));
    }
    Navigation.switchV2({ name: 'MPIDP', params, merge: false });
  }

  /** Keeps the customer's picks. Without an item there are none to keep, and the first load runs again. */
  *refreshData(): Operation {
    yield* this.getData(this.state.response !== null);
  }

  *getData(isReload = false): Operation {
    const { routeParams } = this.state;
    if (!routeParams) return;
    try {
      const visit = this.visits.newest('item');
      const loaded = yield* requestDuring(visit, () => load(routeParams, isReload));
      // With no result the state stays as it was, and no view is logged.
      if (!loaded) return;
      const { line, item } = loaded;
      if (line) {
        const { quantity, special_instructions } = line;
        // Both quantities start from the cart line. If it holds 3 and the customer chooses 5,
        // `setQuantity` changes only `quantity`, and `previousQuantity` still tells the 3.
        this.setState({
          quantity,
          previousQuantity: quantity,
          specialInstructions: special_instructions ?? '',
        });
      }
      // The last argument is true when picks exist already, from a cart line or from
      // `presetOptions`, as opposed to the item's own defaults.
      yield* this.setIDPData(item, isReload, !!line || !!routeParams.presetOptions);
      // Refreshes of an item already shown aren't reported as further views.
      if (!isReload) MPIDPEvent.mpidpViewed({ item, routeParams });
    } catch (error) {
      handleLoadError(error, this.state, this.visits.current);
    }
  }

  /**
   * Reads the present picks before overwriting them, because a reload matches them against the new
   * data: a variation chosen at a price of 9 is replaced by the same one at its current price.
   */
  *setIDPData(response: MenuItemDetail, isReload: boolean, isModify: boolean): Operation {
    const { variationSelection: variation, optionSelection, routeParams } = this.state;
    const { presetOptions, presetVariationId } = routeParams ?? {};
    const options = MPIDPUtil.getItemOptions(response.item_options);
    const preset = { options, optionSelection, isDefault: !isReload, isModify, presetOptions };
    this.setState({
      response,
      options,
      variationSelection: MPIDPUtil.getVariationSelection(
        response.variations,
        variation,
        !isReload,
        presetVariationId,
      ),
      optionSelection: MPIDPUtil.setDefaultOptionSelection(preset),
    });
    // Has to come after `setState`, as the price is worked out from the stored picks.
    yield* this.setPrice();
  }

  *setVariationSelection(variationSelection: MPItemVariationView | null): Operation {
    this.setState({ variationSelection });
    yield* this.setPrice();
  }

  *setOptionValues(change: OptionChange): Operation {
    const { optionSelection } = this.state;
    this.setState({ optionSelection: MPIDPUtil.setOptionValues({ ...change, optionSelection }) });
    yield* this.setPrice();
  }

  /**
   * The price is for one unit, so `setQuantity` has no need to call this. While no item is loaded
   * the base price counts as 0.
   */
  *setPrice(): Operation {
    const { response, variationSelection, optionSelection } = this.state;
    this.setState({
      price: MPIDPUtil.getPrice(response?.base_price ?? 0, variationSelection, optionSelection),
    });
  }

  *setQuantity(quantity: number): Operation {
    this.setState({ quantity });
  }

  *setSpecialInstructions(specialInstructions: string): Operation {
    this.setState({ specialInstructions });
  }

  /**
   * Shares its loading key with `updateCartItem`, so one indicator covers both.
   */
  @Loading(MP_ADD_TO_CART)
  *addToCart(diningOption?: TolvikDiningOptionView): Operation {
    addLine(this.state, this.openPage, diningOption);
  }

  @Loading(MP_ADD_TO_CART)
  *updateCartItem(): Operation {
    updateLine(this.state, this.openPage);
  }

  /**
   * Evaluated at each use, so it belongs to the visit that is current when the cart action runs.
   */
  private get openPage(): RouteVisit {
    return visitOfPage('MPIDP', this.visits.current);
  }
}

export const mpIDPModule = register(new MPIDPModule('mpIDP', initialState));
