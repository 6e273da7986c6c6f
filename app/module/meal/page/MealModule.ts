/*
 * Runs the page of a single dish, from its first load to the line in the cart. A loaded or
 * reloaded dish enters the state through setMealData, and a changed selection or pairing through
 * setOrder; both are followed by a stock check, which warns, unticks sold-out pairings and sets
 * the quantity limit. Requests are tied to a visit, so an answer that comes after the customer has
 * left is not applied. Adds and updates go to the cart as actions, and their errors come back here
 * as further actions, which may reload the dish.
 */
import {
  dispatch,
  eitherOf,
  Loading,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  spawn,
} from '@/framework';
import { TolvikItemWebService } from '@/service/api/TolvikItemWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { type RouteVisit, topPageVisit, visitOfPage } from '@/service/navigation/topRouteVisit';
import { offerReload, reloadInView } from '@/service/offerReload';
import { hasErrorCode } from '@/service/responseErrorCode';
import { unchanged } from '@/service/unchanged';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { logInventoryWarning } from '../common/cartLine';
import { STOCK_CODES } from '../common/errors';
import { hasOptionEditor, type ItemLoad, withCurrentValues, withSelection } from '../common/itemState';
import { closeOptionEditor, isPageOnTop, scrollToNextOption } from '../common/navigation';
import {
  getNutritionNotes,
  loadNutrition,
  needsNutritionLoad,
  openNutrition,
  showsOutdatedNutrition,
} from '../common/nutrition';
import { RefreshTimer } from '../common/RefreshTimer';
import { refreshMenuBelow, reportRestaurantStatus, restaurantDetailActions } from '../common/restaurantPage';
import { showMakeSelectionsSheet, showRestaurantClosedSheet } from '../common/sheets';
import { ADD_TO_CART } from '../constants';
import { CustomizationEvent } from '../event/CustomizationEvent';
import { IDPEvent } from '../event/IDPEvent';
import { IDPActions } from '../index';
import { MealUtil } from '../rules/MealUtil';
import { transformDishData, withPairing, withTicks } from '../rules/pairing';
import { getLowStock, type LowStock, lowestLimit } from '../rules/stock';
import type {
  DishState,
  MealKitRecord,
  MealRouteParams,
  MealState,
  MenuItemDetail,
  MenuItemOption,
  PairedDishPatch,
  PairedMenuItem,
  SelectedOptions,
  ValueTap,
} from '../type';
import { addLine, getEventContext, showCartConflict, updateLine } from './cart';
import { handleLoadError, PAIRING_STOCK_CODES, UPDATE_CODES } from './errors';
import {
  clearAllMessages,
  clearMessage,
  showClearedMessage,
  showIngredientNotice,
  showLowStockMessage,
  showStockChangedMessage,
} from './messages';
import { openLinkedItem, openPairedDish, type PairedDishOpening } from './navigation';
import { loadItem, reloadItem } from './requests';
import { showMealKitSheet, showPairingChoicesSheet, showPairingShortageSheet } from './sheets';
import { initialState, withMeal, withOrder } from './state';

/**
 * TypeScript merges this into the framework's own interface, which makes the key 'meal' and its
 * module known to the types. The key has to match the name passed to the constructor at the end.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    meal: MealModule;
  }
}

/**
 * Narrows what a stock check may tell the customer. With no flag set it is the full check that
 * follows a change of selection or quantity.
 */
interface StockCheck {
  /** The customer has changed nothing, so only a quantity above the limit is worth a warning. */
  isRefresh?: boolean;
  /** Only the pairings have changed: no warning about the dish's own values. */
  onlyCheckPaired?: boolean;
  /** Neither messages nor sheets. */
  onlyUpdateInventory?: boolean;
  /**
   * Allows a sheet about the pairings, but only when the same check has shown no low-stock
   * warning.
   */
  canShowPairedModal?: boolean;
}

const getPairingInventory = ({ dishPairing, dishCustomerData, quantity }: MealState) =>
  MealUtil.checkDishPairingsInventory(dishPairing?.paired_menu_items ?? [], dishCustomerData, quantity);

/** The item page: one dish with its selection, its pairings and its stock, on its way into the cart. */
export class MealModule extends Module<'meal', MealState> {
  /**
   * Dispatches an action instead of calling the method directly. Each refresh starts the timer
   * again when it ends, as long as the visit lasts.
   */
  private readonly refreshTimer = new RefreshTimer(() => dispatch(IDPActions.refreshMealData()));
  /** An error's message has just been shown; the next stock check leaves it in place. */
  private hasShowErrorMessage = false;
  /**
   * Turns false once the customer closes the notice about ingredients, so that later refreshes
   * don't bring it back. A reset makes it true again for the next dish.
   */
  private showIngredientOOS = true;

  /** Starts from nothing: the page that this one replaces may not have left yet. */
  override *onEnter(routeParams: MealRouteParams = {}): Operation {
    // Has to come before the parameters are written, because it puts the whole initial state back.
    this.reset();
    this.setState({
      routeParams,
      cartItem: routeParams.cartItem,
      menuItemId: routeParams.itemId ?? '',
      menuItemInfoPreload: routeParams.menuItemInfoPreload,
      showInstruction: Boolean(routeParams.showInstruction),
      showClearOptionsBtn: Boolean(routeParams.showClearOptionsBtn),
    });
    // Started before the first load, not after it: if that load fails, a later refresh finds no
    // dish and falls back to getMeal.
    this.refreshTimer.start();
    yield* this.getMeal();
  }

  override *onFocus(): Operation {
    this.refreshTimer.start();
  }

  override *onAppActive(): Operation {
    const reload = IDPActions.refreshMealData();
    if (this.state.mealData) reloadInView({ page: 'Meal', visit: this.visits.current, reload });
  }

  override *onDestroy(): Operation {
    this.reset();
    Navigation.quibMessageHide(undefined, 0);
  }

  /** Opens the page. One that lies in the stack is used again, and starts over with the new parameters. */
  *deeplink(params: MealRouteParams): Operation {
    this.visits.start();
    if (Navigation.isInStack('Meal')) {
      yield* this.onDestroy();
      // Spawned, so that the switch to the page below doesn't wait for the dish to load.
      yield spawn(() => this.onEnter(params));
    } else {
      this.reset();
    }
    Navigation.switchV2({ name: 'Meal', params, merge: false });
  }

  *getItemType(id: string): Operation {
    try {
      // The item's own page isn't open yet, so the request is tied to whichever page is on top
      // now. If no type comes back, nothing opens.
      const type = yield* requestDuring(topPageVisit(), () => TolvikItemWebService.getItemType(id));
      if (type) openLinkedItem(id, type);
    } catch (error) {
      // A link to an unknown item, or to one outside the service area, ends quietly and leaves the
      // customer on the current page. Other errors go on to the caller.
      if (!hasErrorCode(error, [ErrorCode.ITEM_NOT_FOUND, ErrorCode.OUT_OF_SERVICE_AREA])) throw error;
    }
  }

  *getMeal(): Operation {
    const startTime = Date.now();
    try {
      yield* this.load();
    } catch (error) {
      // With a dish in the state the page still has something to show, so the error goes on to the
      // caller. Only a page without a dish offers a reload.
      if (this.state.mealData) throw error;
      const reload = () => dispatch(IDPActions.getMeal());
      offerReload(error, { page: 'Meal', visit: this.visits.current, source: 'IDP', startTime, reload });
    } finally {
      Navigation.hideLoading();
    }
  }

  /**
   * Fetches the dish again and puts it through setMealData as a refresh. It serves the timer, the
   * return of the app to the foreground and the recovery from a rejected cart line. Without a dish
   * it runs the first load instead.
   */
  *refreshMealData(canShowPairedModal = false): Operation {
    const { mealData, routeParams } = this.state;
    if (!routeParams) return;
    const visit = this.visits.current;
    try {
      if (!mealData) return yield* this.getMeal();
      // The response knows only those options of the paired dishes that were sent.
      const getDishes = () => transformDishData(this.state);
      // Ends as soon as the dishes to be sent differ from those at the start. If the customer
      // ticks a paired dish while the request is under way, the answer no longer fits, and the
      // refresh runs again with the new list.
      const sameDishes = unchanged(getDishes);
      // Taken before the request and asked after it, so that of several overlapping refreshes an
      // older answer can't replace a newer one.
      const takeTurn = this.visits.inOrder('refresh');
      const item = yield* requestDuring(eitherOf(visit, sameDishes), () =>
        reloadItem(routeParams.itemId ?? mealData.id, routeParams, getDishes()),
      );
      // Checked before sameDishes: a reset also changes the dishes, and a page that has been left
      // would otherwise start another request.
      if (visit.isOver) return;
      if (sameDishes.isOver) return yield* this.refreshMealData(canShowPairedModal);
      if (item && takeTurn()) yield* this.setMealData(item, { isRefresh: true, canShowPairedModal });
    } catch (error) {
      handleLoadError(error, routeParams.source);
    } finally {
      // A page that has been left must not start the timer again, since its reset has cancelled
      // it.
      if (!visit.isOver) this.refreshTimer.start();
    }
  }

  private *load(): Operation {
    const { routeParams } = this.state;
    if (!routeParams) return;
    const visit = this.visits.newest('load');
    try {
      const loaded = yield* requestDuring(visit, () => loadItem(routeParams));
      // There is nothing to show when the parameters name no item, or when the visit ended during
      // the request.
      if (!loaded) return;
      const { item, quantity } = loaded;
      // Logged here and not in setMealData, so that refreshes of a dish already shown don't count
      // as further views.
      IDPEvent.IDPViewedEvent({ ...routeParams, item, dishPairing: item.dish_pairing, routeParams });
      // Written before setMealData, because the stock check in there reads the quantity from the
      // state. The second copy stays as it is, so that the event of a cart update can give the
      // quantity before and after.
      this.setState({ quantity, previousQuantity: quantity });
      yield* this.setMealData(item, { isModifyCart: Boolean(routeParams.shopCartItemId) });
    } catch (error) {
      // The page then loads again when it is returned to.
      if (!isPageOnTop()) throw error;
      handleLoadError(error, routeParams.source);
    }
  }

  /**
   * The common way in for a first load, a refresh and a cleared selection. The state is written
   * first, since the stock check and the nutrition test both read the new dish from it.
   */
  private *setMealData(item: MenuItemDetail, load: StockCheck & ItemLoad): Operation {
    this.setState(withMeal(this.state, item, load));
    yield* this.checkOptionsInventory(load);
    const { routeParams } = this.state;
    // Each refresh comes through here, so the flag is what stops a closed notice from returning. A
    // dish opened from a cart line gets no such notice.
    if (this.showIngredientOOS && !routeParams?.shopCartItemId) {
      showIngredientNotice(item, routeParams, () => dispatch(IDPActions.closeIngredientOOSMessage()));
    }
    // Passes the fresh maximum on to the restaurant page, whose menu lists the same dish.
    yield put(restaurantDetailActions.setItemQuantity(item.restaurant_id, item.id, item.max_available_qty));
    reportRestaurantStatus(item.restaurant_id, item.restaurant_status);
    if (showsOutdatedNutrition(this.state)) yield spawn(() => this.refreshNutritionData());
  }

  *closeIngredientOOSMessage(): Operation {
    this.showIngredientOOS = false;
  }

  /**
   * Worked out anew on each read. Work that ends later is therefore given the value itself, which
   * stays with the visit in which the work began.
   */
  private get openPage(): RouteVisit {
    return visitOfPage('Meal', this.visits.current);
  }

  /**
   * Clears the state and the messages together: the next dish uses the same module and the same
   * message channel, and would otherwise open under a warning about the last one.
   */
  private reset(): void {
    this.refreshTimer.cancel();
    this.hasShowErrorMessage = false;
    this.showIngredientOOS = true;
    this.setState(initialState);
    clearAllMessages();
  }

  // The selection

  *setValues(tap: ValueTap): Operation {
    const { selectedOptions, valueItemNumbers } = this.state;
    this.setState({ showClearOptionsBtn: false });
    yield* this.changeSelection(MealUtil.setValues({ ...tap, selectedOptions, valueItemNumbers }));
  }

  /** The option editor's "Done". */
  *setCustomizationValues(selection: SelectedOptions): Operation {
    // Sent before the change, because the event takes the old selection from the state and sets it
    // beside the new one.
    yield* this.sendSaveCustomizationEvent({ selectedCustomizationOptions: selection });
    yield* this.changeSelection(withCurrentValues(this.state, selection));
    closeOptionEditor();
  }

  /**
   * Called without a result, it reports the current selection as both the old and the new one.
   */
  *sendSaveCustomizationEvent(result: { selectedCustomizationOptions?: SelectedOptions } = {}): Operation {
    const { mealData, selectedOptions } = this.state;
    if (!mealData) return;
    CustomizationEvent.saveCustomizationDetail({
      ...getEventContext(this.state),
      mealData,
      selectedOptions,
      newSelectedOptions: result.selectedCustomizationOptions ?? selectedOptions,
    });
  }

  /** A preset dish returns to its defaults; any other dish is left with nothing chosen. */
  *clearSelections(): Operation {
    const { mealData: item, routeParams, dishPairing } = this.state;
    const isPreset = Boolean(item?.has_preset_customizations);
    // Emptied first, because setMealData builds the dish's new state on top of the current one.
    this.setState({ selectedOptions: {}, showClearOptionsBtn: false });
    if (item) {
      if (item.is_byo_menu_item) this.setState({ needCustomizeBYOItem: true });
      // Options that came with the route are dropped as well, so that they can't be taken up again
      // in place of the defaults.
      if (isPreset) this.setState({ routeParams: { ...routeParams, selectedOptions: undefined } });
      // The shown pairing holds the options that the customer has chosen for the paired dishes.
      yield* this.setMealData({ ...item, dish_pairing: dishPairing }, { isRefresh: !isPreset });
      IDPEvent.logPresetCustomizationsCleared({ item, dining_option: routeParams?.diningOption });
    }
    // Comes after setMealData, whose stock check may clear the message with this same id.
    showClearedMessage(isPreset);
  }

  *setNeedCustomizeBYOItem(needCustomizeBYOItem: boolean): Operation {
    this.setState({ needCustomizeBYOItem });
  }

  *closeScrollToInstruction(): Operation {
    this.setState({ showInstruction: false });
  }

  *setOffsetY(offsetY: number): Operation {
    this.setState({ offsetY });
  }

  *autoScrollCustomization(option: MenuItemOption): Operation {
    scrollToNextOption('AUTO_SCROLL_CUSTOMIZATION_IDP', this.state.mealData, option);
  }

  *setQuantity(quantity: number): Operation {
    this.setState({ quantity });
    yield* this.checkOptionsInventory();
  }

  /**
   * Taps on the page and the option editor's result both end here. The order is written before the
   * check and the nutrition test, which read it back from the state.
   */
  private *changeSelection(selection: SelectedOptions): Operation {
    const { mealData } = this.state;
    if (!mealData) return;
    this.setOrder(withSelection(this.state, mealData, selection));
    yield* this.checkOptionsInventory();
    if (showsOutdatedNutrition(this.state)) yield spawn(() => this.refreshNutritionData());
  }

  /**
   * Lets withOrder complete the changed fields from the current state, so that they and what
   * depends on them are written in one step.
   */
  private setOrder(fields: Partial<MealState>): void {
    this.setState(withOrder(this.state, fields));
  }

  // Stock

  *checkOptionsInventory(check: StockCheck = {}): Operation {
    // The order of the steps below matters: the report reads the error flag before it is cleared,
    // and the limit is worked out after sold-out dishes have been unticked.
    const { mealData, itemSoldOut, selectedOptions, quantity } = this.state;
    if (!mealData) return;
    const lowStock = getLowStock(selectedOptions, quantity);
    if (!itemSoldOut && !check.onlyUpdateInventory) yield* this.reportStock(lowStock, check);
    // Cleared even when the report was skipped, so that the flag protects a message through one
    // check and no longer.
    this.hasShowErrorMessage = false;
    this.untickSoldOutDishes(check);
    // Read from the state again, because the step before may have unticked dishes, and their
    // limits must no longer count.
    const pairingLimit = MealUtil.getDishMinQty(this.state.dishCustomerData);
    // A dish limit of 3 and a pairing limit of 2 go in as [3, 2]. A sold-out dish puts 0 in the
    // first place, whatever its chosen options would allow.
    this.setState({ ossMinQty: lowestLimit([itemSoldOut ? 0 : lowStock?.limit, pairingLimit]) });
  }

  private *reportStock(lowStock: LowStock | null, check: StockCheck): Operation {
    const mayWarn = !this.hasShowErrorMessage && !check.onlyCheckPaired;
    // With a quantity of 2, a refresh that finds a limit of 3 stays silent, and one that finds a
    // limit of 1 warns. After a change by the customer, the limit of 3 is worth a warning too.
    if (mayWarn && lowStock && (!check.isRefresh || lowStock.limit < this.state.quantity)) {
      showLowStockMessage(lowStock.warning);
      return;
    }
    // An error's message has the same id as a low-stock warning, so clearing here without the flag
    // would remove the message just shown.
    if (!this.hasShowErrorMessage && isPageOnTop()) clearMessage();
    // Also reached while an error's message stands, so a rejected add can show both that message
    // and a sheet about the pairings.
    if (check.canShowPairedModal) yield* this.showDishPairingsInventoryModal(check);
  }

  // Dishes that go with this one

  /** Ticks or unticks a paired dish as it is. */
  *saveDishPairingWithOutHopUp({ menu_item_id: id }: PairedMenuItem): Operation {
    // A dish without an entry gives undefined, which counts as unticked, so the first call ticks
    // it.
    const isTicked = this.state.dishCustomerData[id]?.selected;
    yield* this.setDishes(withTicks(this.state, [id], !isTicked));
  }

  /**
   * Takes several ids in one call, so that they are unticked in a single write followed by a
   * single stock check.
   */
  *removeDishPairingsSelected(...ids: string[]): Operation {
    yield* this.setDishes(withTicks(this.state, ids, false));
  }

  *showDishHopUp(opening: PairedDishOpening): Operation {
    openPairedDish(opening, this.state, this.openPage);
  }

  /** The dish stays unticked unless the customer adds it again in the sheet. */
  *modifyPairedItem(item: PairedMenuItem): Operation {
    // Unticked first, so that the state handed to the sheet below no longer has this dish among
    // the ticked ones.
    yield* this.removeDishPairingsSelected(item.menu_item_id);
    openPairedDish({ item, checkPairedInventory: true }, this.state, this.openPage);
  }

  /** The item sheet has loaded a paired dish (`onlyUpdates`), or the customer has added it there. */
  *updateDishItemByHopUp(id: string, patch: PairedDishPatch, onlyUpdates = false): Operation {
    const pairing = MealUtil.updateDishItemData(id, patch, this.state.dishPairing);
    const dishes = withPairing(pairing, this.state);
    // When the sheet has only loaded the dish, its new data is stored, the tick stays as it was
    // and no message appears. When the customer has added it, the dish is ticked and the check may
    // speak up.
    yield* this.setDishes(onlyUpdates ? dishes : withTicks(dishes, [id], true), onlyUpdates);
  }

  /**
   * Writes the pairings and checks the stock once. untickSoldOutDishes calls setOrder directly
   * instead, because it already runs inside such a check and would start another one from here.
   */
  private *setDishes(dishes: DishState, onlyUpdateInventory = false): Operation {
    this.setOrder(dishes);
    yield* this.checkOptionsInventory({ onlyUpdateInventory, onlyCheckPaired: true });
  }

  /** A sold-out dish has no tick box to clear: left ticked, it would stay in the price and block the add. */
  private untickSoldOutDishes({ onlyUpdateInventory }: StockCheck): void {
    const inventory = getPairingInventory(this.state);
    if (inventory.soldOutIds.length === 0) return;
    // Only the sheet depends on the page being on top. The dishes are unticked below in any case.
    if (!onlyUpdateInventory && isPageOnTop()) showPairingShortageSheet(inventory);
    this.setOrder(withTicks(this.state, inventory.soldOutIds, false));
  }

  private *showDishPairingsInventoryModal({ onlyCheckPaired }: StockCheck): Operation {
    const dishes = this.state.dishPairing?.paired_menu_items ?? [];
    const inventory = getPairingInventory(this.state);
    // Takes the first match in the order of the pairing list. With dishes A, B, C and
    // choicesOosIds [C, B] this is B: "modify" opens B alone, while "remove" unticks both.
    const dish = dishes.find(({ menu_item_id }) => inventory.choicesOosIds.includes(menu_item_id));
    if (inventory.oosQty > 0) {
      showPairingShortageSheet(inventory);
      // Starts another stock check, but one without canShowPairedModal, so it doesn't come back to
      // this method.
      yield* this.removeDishPairingsSelected(...inventory.soldOutIds);
    } else if (dish && onlyCheckPaired) {
      yield* this.modifyPairedItem(dish);
    } else if (dish) {
      showPairingChoicesSheet({
        onModify: () => dispatch(IDPActions.modifyPairedItem(dish)),
        onRemove: () => dispatch(IDPActions.removeDishPairingsSelected(...inventory.choicesOosIds)),
      });
    }
  }

  // The way into the cart

  @Loading(ADD_TO_CART)
  *addToCart(diningOption?: TolvikDiningOptionView): Operation {
    // Only hands the add over with the state and visit of this moment. A failure during the visit
    // comes back as addToCartErrorHandle.
    addLine(this.state, this.openPage, diningOption);
  }

  @Loading(ADD_TO_CART)
  *updateCartItem(): Operation {
    updateLine(this.state, this.openPage);
  }

  *addToCartErrorHandle(error: unknown): Operation {
    // These codes mean that the dish or a pairing is out of date, which a reload can settle. Any
    // other code is treated as a conflict with the cart.
    if (hasErrorCode(error, [...PAIRING_STOCK_CODES, ...UPDATE_CODES])) {
      yield* this.handleChangedDish(error, true);
      return;
    }
    showCartConflict(error, this.state, this.openPage);
  }

  *updateCartErrorHandle(error: unknown): Operation {
    // No sheet about pairings is allowed here, because the update of a cart line doesn't carry
    // any.
    if (hasErrorCode(error, UPDATE_CODES)) yield* this.handleChangedDish(error, false);
  }

  *requiredMakeSelections(onlyInforms: boolean): Operation {
    showMakeSelectionsSheet(this.state, IDPActions, { onlyInforms, needValidate: true });
  }

  /** The cart has rejected the line because stock or options have changed since the dish was loaded. */
  private *handleChangedDish(error: unknown, canShowPairedModal: boolean): Operation {
    // Kept from before the reload, during which the customer may leave. The steps after it must
    // not act on a later visit.
    const visit = this.visits.current;
    if (hasErrorCode(error, [ErrorCode.INVALID_PRODUCT_OPTION_CHOICE])) {
      // Reloaded first, so that the sheet rests on the options now on offer. For a dish without an
      // option editor the sheet only informs.
      yield* this.refreshMealData();
      if (!visit.isOver && isPageOnTop()) yield* this.requiredMakeSelections(!hasOptionEditor(this.state));
      return;
    }
    refreshMenuBelow();
    if (hasErrorCode(error, STOCK_CODES)) {
      // Has to be set before the reload: its stock check would otherwise clear the message shown
      // on the next line, or put a low-stock warning in its place.
      this.hasShowErrorMessage = true;
      showStockChangedMessage();
    }
    yield* this.refreshMealData(canShowPairedModal);
    if (!visit.isOver) logInventoryWarning();
  }

  // What else the page opens

  *showRestaurantCloseMessage(): Operation {
    const { mealData } = this.state;
    if (mealData) showRestaurantClosedSheet(mealData.restaurant_name_view, mealData.opening_time);
  }

  *showMKBHopUp({ item }: { item: MealKitRecord }): Operation {
    const { mealData, routeParams } = this.state;
    if (mealData) IDPEvent.mealKitHopupEvent({ routeParams, mealData, mealKitData: item, isClick: true });
    showMealKitSheet(item);
  }

  *toggleNutritionCollapse(): Operation {
    const isNutritionOpened = !this.state.isNutritionOpened;
    this.setState({ isNutritionOpened });
    if (isNutritionOpened) yield spawn(() => this.refreshNutritionData());
  }

  *getNutritionData(): Operation {
    if (!this.state.mealData) return this.setState({ nutritionAllergensUpdateError: true });
    // Loads only when needed. If the load is no longer wanted, it gives false and the nutrition
    // page stays closed.
    const isCurrent = !needsNutritionLoad(this.state) || (yield* this.refreshNutritionData());
    if (isCurrent) openNutrition(this.state, getNutritionNotes(this.state));
  }

  /** False when the figures are no longer wanted. */
  private *refreshNutritionData(): Operation<boolean> {
    // Counted apart from 'load', so that a request for nutrition and one for the dish don't end
    // each other.
    const visit = this.visits.newest('nutrition');
    const nutrition = yield* loadNutrition(visit, this.state);
    if (nutrition) this.setState(nutrition);
    return nutrition !== undefined;
  }
}

export const mealModule = register(new MealModule('meal', initialState));
