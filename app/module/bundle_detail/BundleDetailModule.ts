/*
 * Holds the state of the page on which a bundle is put together, from its first load to its write
 * into the cart. A visit begins by clearing what the last one left, and getData then picks one of
 * three loads, each of which ends in setBundleData. Picks that the customer changes go through
 * setValues, which renews the totals with them, and are then checked against the stock. Writes are
 * left to the cart helpers, and handleCartError deals with rejected ones, refreshing the bundle if
 * stock was the reason. Work that waits for an answer or a delay is tied to its visit, so that it
 * cannot change a later one.
 */
import {
  delay,
  dispatch,
  Loading,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  spawn,
} from '@/framework';
import {
  GET_BDP_NUTRITION,
  IDPSource,
  initRestaurantNameView,
  InventoryErrorType,
  InventoryUtil,
  MealHopUpSource,
  refreshMenuBelow,
  reportRestaurantStatus,
  showNoLongerOfferedSheet,
} from '@/module/meal';
import type { BundleUnitOption } from '@/module/meal/type';
import { restaurantDetailActions } from '@/module/restaurantDetail';
import { TolvikBundleItemWebService } from '@/service/api/TolvikBundleItemWebService';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { type RouteVisit, visitOfPage } from '@/service/navigation/topRouteVisit';
import { offerReload } from '@/service/offerReload';
import { hasErrorCode } from '@/service/responseErrorCode';
import { PromptConfig } from '@/shared/PromptConfig';
import { BundleItemInventoryStatusView, type TolvikDiningOptionView } from '@/shared/vocabulary';
import { BundleEvent } from './BundleEvent';
import { addLine, type RejectedWrite, showCartConflict, STOCK_CODES, updateLine } from './cart';
import { bundleDetailActions } from './index';
import * as messages from './messages';
import * as navigation from './navigation';
import { getInventoryRequest, toRefreshChoices, toSavedChoices } from './requests';
import * as picks from './rules/picks';
import * as stock from './rules/stock';
import { getTotals, withPickedAllergens } from './rules/totals';
import { initialState, isLoaded, withBundle, withDishStock, withRestaurant } from './state';
import type {
  BundleDetailRouteParams,
  BundleDetailState,
  BundleInventoryRequest,
  BundleItemRecord,
  BundleSelectionUnit,
  ChoicePicks,
  ChoiceValue,
  GoTosSelectedChoice,
} from './type';

/**
 * Adds the module's name to the framework's type map. The key has to match the name that the class
 * passes to Module and to its constructor.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    bundleDetail: BundleDetailModule;
  }
}

const { SOLD_OUT } = BundleItemInventoryStatusView;

/** In ms, between the sheets of two preset dishes. */
const NEXT_DISH_DELAY = 300;

/**
 * Its three callers differ in `fields` alone: the first-load flag, the saved choices, or the cart
 * line's id with the current picks.
 */
const loadBundle = (params: BundleDetailRouteParams, fields: Partial<BundleInventoryRequest>) =>
  TolvikBundleItemWebService.getBundleItemWithInventory(
    params.itemId ?? '',
    getInventoryRequest(params, fields),
  );

/** The bundle page: a meal that is put together dish by dish, on its way into the cart. */
export class BundleDetailModule extends Module<'bundleDetail', BundleDetailState> {
  /** The open section was opened by its "Edit" link, so a full choice doesn't lead to the next. */
  private isEdit = false;
  /** The cart has rejected the bundle for its stock; the refresh that follows must say so. */
  private hasInventoryError = false;
  /**
   * Lasts for one visit, as reset() empties it. The message helpers all get this same set, so what
   * one of them notes is known to the others.
   */
  private readonly showedIngredientsOOSIds = new Set<string>();
  /** Also those of earlier visits: the mask stays until the last one has ended. */
  private runningLoads = 0;

  /**
   * Stores the parameters before loading, because getData reads them from the state. That is also
   * what lets a reload run it again without entering the page anew.
   */
  override *onEnter(routeParams: BundleDetailRouteParams = {}): Operation {
    this.reset();
    this.setState({
      routeParams,
      isFromOther: Boolean(routeParams.isFromOther),
      isFromCart: Boolean(routeParams.isFromCart),
      bundleSection: routeParams.bundleSection ?? null,
      showClearOptionsBtn: Boolean(routeParams.showClearOptionsBtn),
    });
    yield* this.getData();
  }

  override *onDestroy(): Operation {
    this.reset();
    Navigation.quibMessageHide(undefined, 0);
  }

  /** Opens the page. One that lies in the stack is used again, and starts over with the new parameters. */
  *deeplink(params: BundleDetailRouteParams): Operation {
    // Comes first, so that loads of the earlier visit are already over when the state is cleared
    // and cannot write into the new one.
    this.visits.start();
    if (Navigation.isInStack('BundleDetail')) {
      yield* this.onDestroy();
      // Runs on its own, so that the page comes to the top at once and does not wait for the load.
      yield spawn(() => this.onEnter(params));
    } else {
      // A page that is still to be opened loads through its own onEnter, so clearing the state is
      // enough here.
      this.reset();
    }
    // The parameters replace the old ones instead of being merged, or the shopCartId of an earlier
    // line would survive and be loaded again.
    Navigation.switchV2({ name: 'BundleDetail', params, merge: false });
  }

  /** The first load: of a cart line, of the bundle with saved picks, or of the bundle as it comes. */
  *getData(): Operation {
    const { routeParams: params } = this.state;
    if (!params) return;
    const { shopCartId, isFromOther, itemId, goTosSelectedChoices } = params;
    const startTime = Date.now();
    try {
      // The cart line wins when an itemId comes with it, unless `isFromOther` is set. An empty
      // list of saved picks has length 0 and falls through to the plain load.
      if (shopCartId && !isFromOther) yield* this.loadCartLine(shopCartId, params);
      else if (itemId && goTosSelectedChoices?.length)
        yield* this.loadSavedPicks(goTosSelectedChoices, params);
      else if (itemId) yield* this.loadPlain(params);
    } catch (error) {
      // While `networkRefresh` is set the page offers a reload itself. Otherwise the error goes on
      // to the caller.
      if (!this.state.networkRefresh) throw error;
      offerReload(error, {
        page: 'BundleDetail',
        visit: this.visits.current,
        source: 'BDP',
        startTime,
        reload: () => dispatch(bundleDetailActions.getData()),
      });
    }
  }

  /** Returns undefined when the visit has ended meanwhile, or the bundle is gone and the customer has been told. */
  private *load(request: () => Promise<BundleItemRecord>): Operation<BundleItemRecord | undefined> {
    // Loads can overlap when the page starts over: the count goes 1, 2, 1, 0, and only the last
    // step hides the mask.
    this.runningLoads += 1;
    Navigation.showLoading();
    try {
      return yield* requestDuring(this.visits.current, request);
    } catch (error) {
      // This load may be the refresh after a rejected write. If it fails too, the customer still
      // has to learn why the bundle was not accepted.
      if (this.hasInventoryError) messages.showStockChangedMessage();
      if (!hasErrorCode(error, [ErrorCode.NOT_FOUND])) throw error;
      // A sheet about a missing bundle must not cover another page. With `networkRefresh` set the
      // error is passed on, otherwise the load ends quietly.
      if (!navigation.isPageOnTop()) {
        if (this.state.networkRefresh) throw error;
        return undefined;
      }
      // From an old order there is a sheet of its own. In all other cases the restaurant page's
      // module handles the loss.
      if (this.state.routeParams?.source === IDPSource.ORDER_RECEIPT_PAGE) showNoLongerOfferedSheet();
      else yield put(restaurantDetailActions.handleNotFoundError());
      return undefined;
    } finally {
      // Stands in `finally` so that the early returns and rethrown errors above also count down. A
      // missed step would leave the mask up for good.
      this.runningLoads -= 1;
      if (this.runningLoads === 0) Navigation.hideLoading();
    }
  }

  private *loadPlain(params: BundleDetailRouteParams): Operation {
    const bundle = yield* this.load(() => loadBundle(params, { is_first_time_loading: true }));
    if (!bundle) return;
    const { choices } = bundle;
    const routeParams = withRestaurant(params, bundle);
    BundleEvent.logViewBDPAction({ bundle, routeParams });
    yield* this.setBundleData(bundle, picks.getPresetPicks(choices), routeParams);
    // A single choice opens at once. Among several, the one with a preset dish that still has to
    // be customised is looked for.
    navigation.openFirstSection(
      choices.length === 1 ? choices[0] : navigation.findPresetToCustomize(choices),
    );
    BundleEvent.BDPViewedEvent({ bundle, routeParams });
    // The restaurant page is told as well when a bundle opened from there as a go-to has sold out.
    if (params.source === MealHopUpSource.GO_TOS && InventoryUtil.isSoldOut(bundle.max_available_quantity)) {
      yield put(restaurantDetailActions.menuItemOSSHandle(bundle.id, '', true));
    }
    messages.checkPresetIngredientsOOS(this.state, this.showedIngredientsOOSIds);
  }

  private *loadSavedPicks(saved: GoTosSelectedChoice[], params: BundleDetailRouteParams): Operation {
    const bundle = yield* this.load(() => loadBundle(params, { choices: toSavedChoices(saved) }));
    if (!bundle) return;
    const routeParams = withRestaurant(params, bundle);
    BundleEvent.logViewBDPAction({ bundle, routeParams });
    // The saved choices become a count of wanted dishes, from which the picks are rebuilt on the
    // fresh choices of the bundle.
    const restored = picks.getLoadedPicks(bundle.choices, picks.countWanted(picks.toWantedDishes(saved)));
    yield* this.setBundleData(bundle, restored, routeParams);
    yield* this.checkLoadedPicks();
    // With a shortage the check has already scrolled to the failed choice, and opening a section
    // would lead away from it. Sold-out dishes have left the list by now, so they don't hold this
    // back.
    if (this.state.inventoryErrorList.length === 0) {
      navigation.openFirstSection(navigation.findPresetToCustomize(bundle.choices));
    }
    messages.checkPresetIngredientsOOS(this.state, this.showedIngredientsOOSIds);
  }

  /**
   * Opens no section of its own, unlike the other two loads; the stock check may scroll to a
   * failed choice.
   */
  private *loadCartLine(lineId: string, routeParams: BundleDetailRouteParams): Operation {
    this.setState({ isFromCart: true });
    const line = yield* this.load(() => TolvikCartWebService.getBundleItemV3(lineId));
    if (!line) return;
    const restaurant_name_view = routeParams.restaurantInfo?.restaurant_name_view ?? initRestaurantNameView;
    // In a cart line each dish carries its own quantity, so nothing has to be counted from saved
    // picks.
    const inLine = picks.getLoadedPicks(line.choices, (_, value) => value.quantity);
    this.setState({ originValueUseInCartQty: stock.getOriginValueUseInCartQty(line.choices) });
    yield* this.setBundleData(
      { ...line, restaurant_name_view, is_preparing_to_open: null },
      inLine,
      routeParams,
    );
    yield* this.checkLoadedPicks();
    BundleEvent.logViewBDPAction({ bundle: line, routeParams });
    BundleEvent.BDPViewedEvent({ bundle: line, routeParams });
  }

  /** Also keeps the restaurant page in step with the bundle's stock and the restaurant's status. */
  private *setBundleData(
    bundle: BundleItemRecord,
    units: ChoicePicks[],
    routeParams: BundleDetailRouteParams,
  ): Operation {
    // Bundle, picks and parameters change in one step, so the page is never drawn with a new
    // bundle and old parameters. It must come before refreshRDPItem, which takes both ids from the
    // state.
    this.setState({ ...withBundle(bundle, units), routeParams });
    // A sold-out status counts as 0, even if the bundle still reports a larger available quantity.
    yield* this.refreshRDPItem(
      bundle.bundle_item_inventory_status === SOLD_OUT ? 0 : bundle.max_available_quantity,
    );
    reportRestaurantStatus(bundle.restaurant_id, bundle.restaurant_status_v2);
  }

  private *refreshRDPItem(quantity: number | null): Operation {
    const { routeParams, bundleData } = this.state;
    yield put(
      restaurantDetailActions.setItemQuantity(
        routeParams?.restaurantInfo?.id,
        bundleData?.id ?? '',
        quantity,
      ),
    );
  }

  /** Checks the picks against fresh stock. */
  *refreshData(): Operation {
    const { routeParams: params } = this.state;
    if (!params) return;
    // Remembered before the load, since by the end `visits.current` may be a later visit.
    const visit = this.visits.current;
    const request = {
      cart_item_id: params.shopCartId ?? null,
      choices: toRefreshChoices(this.state.finalSelectedItemOptions),
    };
    try {
      const bundle = yield* this.load(() => loadBundle(params, request));
      if (!bundle) return;
      // Read from the state again after the answer, so the picks that are kept are those of this
      // moment and not of the request.
      const wanted = picks.countWanted(this.state.finalSelectedItemOptions);
      const kept = picks.getLoadedPicks(bundle.choices, wanted, this.state.selectedItemOptions);
      yield* this.setBundleData(bundle, kept, withRestaurant(params, bundle));
      yield* this.checkLoadedPicks();
    } finally {
      // After the visit has ended the flag belongs to the next one, which may just have set it.
      if (!visit.isOver) this.hasInventoryError = false;
    }
  }

  private get openPage(): RouteVisit {
    return visitOfPage('BundleDetail', this.visits.current);
  }

  /**
   * Leaves `runningLoads` alone, because loads of the earlier visit still count it down when they
   * end. Set to 0 while one is running, it would reach 0 again under the next load and hide the
   * mask too early.
   */
  private reset(): void {
    this.isEdit = false;
    this.hasInventoryError = false;
    this.showedIngredientsOOSIds.clear();
    this.setState(initialState);
    messages.clearAllMessages();
  }

  // The picks

  *addChoiceItem(choiceId: string, maxChoices: number | null, value: ChoiceValue): Operation {
    const units = picks.unitsOf(this.state.selectedItemOptions, choiceId);
    // A dish without options is added directly. One with options opens its sheet first and is
    // added by setItemOptions; once it is among the picks, another press adds a further unit
    // without the sheet.
    if (!value.need_update_option) {
      this.setState({ showClearOptionsBtn: false });
    } else if (!picks.findDish(units, value.menu_item_id)) {
      return navigation.openDishSheet({ item: value, choiceId }, this.state);
    }
    // The limit goes along because a full choice makes room: a fourth dish on three aubergines
    // leaves two of them and the new one.
    yield* this.pick(choiceId, value, picks.addUnit(units, picks.toUnit(value), maxChoices));
  }

  *reduceChoiceItem(choiceId: string, value: ChoiceValue): Operation {
    const { selectedItemOptions } = this.state;
    const units = picks.unitsOf(selectedItemOptions, choiceId);
    this.setState({ showClearOptionsBtn: false });
    if (units.length === 0) return;
    this.setValues(
      picks.withUnits(selectedItemOptions, choiceId, picks.removeUnit(units, value.menu_item_id)),
    );
    // Checked again because one dish fewer can end a shortage.
    yield* this.checkOptionInventory();
  }

  *modifyChoiceItem(opening: Required<navigation.DishOpening>): Operation {
    navigation.openDishSheet(opening, this.state);
  }

  /** The item sheet's "Select". */
  *setItemOptions(
    options: BundleUnitOption[],
    menuItemId: string,
    choiceId: string,
    isPreset: boolean,
  ): Operation {
    this.setState({ showClearOptionsBtn: false });
    const choice = this.state.itemOptions.find(({ id }) => id === choiceId);
    const value = choice?.values.find(({ menu_item_id }) => menu_item_id === menuItemId);
    // The choice or the dish may have gone from the bundle while its sheet was open, and then the
    // selection is dropped.
    if (!choice || !value) return;
    const units = picks.unitsOf(this.state.selectedItemOptions, choiceId);
    yield* this.pick(choiceId, value, picks.setOptions(units, value, options, choice.max_choices));
    if (!isPreset) return;
    // The customer can leave the page during the delay, and the next sheet must not open on a
    // later visit.
    const visit = this.visits.current;
    yield delay(NEXT_DISH_DELAY);
    if (!visit.isOver) yield* this.presetOpenOneByOne(choiceId);
  }

  *clearSelections(): Operation {
    // Kept for the event at the end, which needs the selections as they were before clearing.
    const before = this.state;
    const visit = this.visits.current;
    this.setState({ showClearOptionsBtn: false });
    // Emptied before the refresh, which then asks for no dish of the customer's and brings back
    // the presets.
    this.setValues([]);
    messages.showClearedMessage();
    try {
      yield* this.refreshData();
    } catch (error) {
      // Without fresh data the presets come from the choices already loaded, so the page isn't
      // left empty. The error still goes on to be reported.
      this.setValues(picks.getPresetPicks(this.state.itemOptions));
      throw error;
    }
    if (isLoaded(before) && !visit.isOver) BundleEvent.logPresetCustomizationsCleared(before);
  }

  *setIsEdit(isEdit: boolean): Operation {
    this.isEdit = isEdit;
  }

  *setCheckFailureId(checkFailureId: string | null): Operation {
    this.setState({ checkFailureId });
  }

  /**
   * Apart from a load, this is how picks get into the state. Totals and picks come from the same
   * call, so the price cannot lag behind.
   */
  private setValues(units: ChoicePicks[]): void {
    this.setState(getTotals(units, this.state.itemOptions, this.state.bundleData?.base_price));
  }

  /** `units` are the choice's new ones, after the customer has picked `value`. */
  private *pick(choiceId: string, value: ChoiceValue, units: BundleSelectionUnit[]): Operation {
    // The new picks are handed to the rules directly, as the state holds the old ones until
    // setValues below.
    const changed = picks.withUnits(this.state.selectedItemOptions, choiceId, units);
    messages.pushChoiceValueMessage(this.state, value, this.showedIngredientsOOSIds);
    if (!this.isEdit) navigation.checkChoiceRules(choiceId, this.state.itemOptions, changed);
    this.setValues(changed);
    yield* this.checkOptionInventory();
  }

  private *presetOpenOneByOne(choiceId: string): Operation {
    const { itemOptions, selectedItemOptions } = this.state;
    // Looks within the one choice only. When no unit needs options any more, `next` is undefined,
    // no dish matches and the chain of sheets ends.
    const next = picks.unitsOf(selectedItemOptions, choiceId).find(picks.needsOptions);
    const item = itemOptions
      .find(({ id }) => id === choiceId)
      ?.values.find(({ id }) => id === next?.choiceValueId);
    if (item) yield* this.modifyChoiceItem({ item, choiceId, isCustomized: false, isPreset: true });
  }

  // Stock

  /** The item sheet has loaded a dish, and reports its fresh stock. */
  *updateQty(
    menuItemId: string,
    maxAvailableQty: number | null,
    usageInCart: number,
    optionStock: Record<string, number | null>,
    isPreset?: boolean,
  ): Operation {
    this.setState(withDishStock(this.state, { menuItemId, maxAvailableQty, usageInCart, optionStock }));
    // Silent, but a pending message about a rejected write still appears, as
    // showInventoryErrorMessage does not hold that one back.
    yield* this.checkOptionInventory({ showMessage: false });
    if (!isPreset) return;
    // The bundle cannot be had without its preset dishes, so a shortage of one makes the whole
    // bundle unavailable.
    const shortage = stock.getPresetShortage(this.state.itemOptions);
    if (shortage) this.setState({ bundleSoldOut: true, bundleInventoryStatus: shortage });
    // A shortage with another status leaves the quantity on the restaurant page as it is.
    if (this.state.bundleInventoryStatus === SOLD_OUT) yield* this.refreshRDPItem(0);
  }

  *showInventoryErrorMessage(showMessage = true): Operation {
    const [first] = this.state.inventoryErrorList;
    // Only the first error is shown, and it takes precedence over the general message because it
    // names the dish.
    if (first && showMessage) messages.showInventoryError(first, this.state.bundleSection?.name);
    else if (this.hasInventoryError) messages.showStockChangedMessage();
  }

  private *checkLoadedPicks(): Operation {
    // Must run before the sold dishes are removed, or nobody would be told of them. With three
    // aubergines that have sold out, the message comes first and then the price drops from $24.00
    // to $21.00.
    yield* this.checkOptionInventory({ scroll: true });
    this.setValues(stock.removeSoldItems(this.state.selectedItemOptions));
  }

  /** The customer is told of a sold-out dish once, so it doesn't stay among the errors. */
  private *checkOptionInventory({ showMessage = true, scroll = false } = {}): Operation {
    const errors = stock.getInventoryErrors(this.state.itemOptions, this.state.finalSelectedItemOptions);
    // The full list has to be in the state first, because both the message and the scrolling read
    // it from there.
    this.setState({ inventoryErrorList: errors });
    yield* this.showInventoryErrorMessage(showMessage);
    if (scroll) navigation.scrollToFailedChoice(this.state);
    this.setState({ inventoryErrorList: errors.filter(({ type }) => type !== InventoryErrorType.ITEM_SOLD) });
  }

  // The way into the cart

  *bundleAddToCart(diningOption?: TolvikDiningOptionView): Operation {
    // Hands over the state as it is at the press, along with the visit by which the write can tell
    // if the page is still open when it ends.
    addLine(this.state, this.openPage, diningOption);
  }

  *bundleUpdateToCart(): Operation {
    updateLine(this.state, this.openPage);
  }

  *handleCartError(error: unknown, write: RejectedWrite): Operation {
    if (hasErrorCode(error, STOCK_CODES)) {
      // Set before the refresh, because both load and the stock check look at it to decide whether
      // the general message is due.
      this.hasInventoryError = true;
      refreshMenuBelow();
      yield* this.refreshData();
    } else if (hasErrorCode(error, [ErrorCode.OFFLINE_ITEM])) {
      Navigation.message(PromptConfig.OFFLINE_MEAL, 'ERROR');
      yield put(restaurantDetailActions.refreshProduct());
    } else {
      // Such conflicts are for the customer to settle, and `write` goes along so that the rejected
      // request can be repeated.
      showCartConflict(error, write, this.state, this.openPage);
    }
  }

  // What else the page opens

  *another(): Operation {
    const { state } = this;
    // The event and the new page both need the loaded bundle, so a press before that does nothing.
    if (!isLoaded(state)) return;
    BundleEvent.clickAnotherButton(state);
    navigation.openAnotherMeal(state);
  }

  @Loading(GET_BDP_NUTRITION)
  @WithLoadingMask()
  *getBDPNutrition(): Operation {
    const itemId = this.state.routeParams?.itemId;
    if (itemId) {
      const nutrition = yield* requestDuring(this.visits.current, () =>
        TolvikBundleItemWebService.getNutrition(itemId),
      );
      // The visit has ended meanwhile, so the list must not open over another page.
      if (!nutrition) return;
      this.setState({
        bundleChoiceNutrition: withPickedAllergens(nutrition, this.state.selectedItemOptions),
      });
    }
    // Also reached without an itemId, in which case the list opens with what the state already
    // holds.
    navigation.openNutritionList();
  }

  *clearBundleNutrition(): Operation {
    this.setState({ bundleChoiceNutrition: [] });
  }
}

/**
 * This one instance serves every visit, which is why its fields have to be reset by hand.
 */
export const bundleDetailModule = register(new BundleDetailModule('bundleDetail', initialState));
