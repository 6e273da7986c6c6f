/*
 * Keeps the state of the sheet from the tap on a dish until it is added, handed over or dismissed.
 * Each opening starts a new visit in `openings`; slow work holds on to its own visit and drops its
 * result once that is over, so a late answer can't land in another dish. First loads and refreshes
 * both go through setMealData, which merges the item and then checks the stock, and changes of
 * selection or quantity end in the same check. reset ends the visit and clears the state, so it
 * has to run before anything of a new opening is stored.
 */
import {
  call,
  delay,
  dispatch,
  eitherOf,
  Exception,
  Loading,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  spawn,
  type Visit,
  Visits,
} from '@/framework';
import { cartActions } from '@/module/cart';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { hasErrorCode } from '@/service/responseErrorCode';
import { PromptConfig } from '@/shared/PromptConfig';
import { VibrationUtil } from '@/shared/VibrationUtil';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { logInventoryWarning } from '../common/cartLine';
import { STOCK_CODES } from '../common/errors';
import {
  hasOptionEditor,
  initialItemState,
  withCurrentValues,
  withItem,
  withSelection,
} from '../common/itemState';
import {
  closeOptionEditor,
  closeSheet,
  isSheetOnTop,
  scrollToNextOption,
  visitOfSheet,
} from '../common/navigation';
import {
  loadNutrition,
  needsNutritionLoad,
  openNutrition,
  showsOutdatedNutrition,
} from '../common/nutrition';
import { RefreshTimer } from '../common/RefreshTimer';
import { refreshMenuBelow, reportRestaurantStatus, restaurantDetailActions } from '../common/restaurantPage';
import { showMakeSelectionsSheet, showRestaurantClosedSheet } from '../common/sheets';
import { ADD_TO_CART, CLEARING_CART, MEAL_HOPUP } from '../constants';
import { CustomizationEvent } from '../event/CustomizationEvent';
import { IDPEvent } from '../event/IDPEvent';
import { IDPActions, mealHopUpActions } from '../index';
import { MealUtil } from '../rules/MealUtil';
import { getLowStock, isInStock } from '../rules/stock';
import { IDPSource, MealHopUpSource } from '../sources';
import type {
  MealHopUpParams,
  MealHopUpState,
  MenuItemDetail,
  MenuItemOption,
  SelectedOptions,
  ValueTap,
} from '../type';
import { pickInBundle, updateBundleStock, withBundleUsage } from './bundle';
import { addLine, showCartConflict } from './cart';
import { getPairedDishPatch, getSavedSelection, getSavedValueIds, loadItem } from './requests';

declare module '@/framework/modules' {
  interface ModuleTypes {
    mealHopUp: MealHopUpModule;
  }
}

const { BUNDLE_ITEM, DISH_PAIRING, GO_TOS } = MealHopUpSource;

/**
 * reset puts these values back by merging them into the state. A field without a start value here
 * would survive into the next dish.
 */
const initialState: MealHopUpState = { ...initialItemState, routeParams: null, restaurantInfo: null };

/** The first warning waits until the sheet has reported where toasts go. */
const FIRST_WARNING_DELAY = 200;
/**
 * The pairings check may show a modal of its own, so it waits this long after the sheet is gone.
 */
const CLOSING_TIME = 300;

/** The item sheet: one dish on its way into the cart, into a bundle or to the item page's pairings. */
export class MealHopUpModule extends Module<'mealHopUp', MealHopUpState> {
  /** An opening begins before its sheet mounts, so the framework's visits can't stand for it. */
  private readonly openings = new Visits();
  /** The opening that the mounted sheet belongs to. */
  private shownOpening = this.openings.current;
  /**
   * Each refresh starts the timer again when it ends, so one start keeps them going until reset
   * cancels it.
   */
  private readonly refreshTimer = new RefreshTimer(() => dispatch(mealHopUpActions.refreshMealData()));
  /** An error's toast has just been shown; the next stock check leaves it in place. */
  private hasShowErrorMessage = false;
  /** The sheet closes because of an error, whose toast has to outlast it. */
  private keepsToast = false;

  override *onEnter(): Operation {
    // A sheet that is reused for another dish isn't mounted again; openSheet makes this assignment
    // in that case.
    this.shownOpening = this.openings.current;
  }

  /** A sheet that is still sliding out when the next one is opened leaves that one's state alone. */
  override *onDestroy(): Operation {
    if (this.shownOpening.isOver) return;
    // Read before reset, which clears the route params.
    const checksPairings = this.state.routeParams?.checkPairedInventory;
    if (!this.keepsToast) Navigation.quibMessageHide(undefined, 0);
    this.reset();
    if (!checksPairings) return;
    yield delay(CLOSING_TIME);
    yield put(
      IDPActions.checkOptionsInventory({ isRefresh: true, onlyCheckPaired: true, canShowPairedModal: true }),
    );
  }

  /**
   * A bundle's dish opens at once and shows a skeleton; every other dish is loaded first, and opens only while `page`,
   * on which it was tapped, is still there.
   */
  @WithLoadingMask()
  *showIDPHopUp(params: MealHopUpParams, page: Visit = topPageVisit()): Operation {
    // Ends the opening before, so that `current` on the next line is the new one.
    this.reset();
    const opening = this.openings.current;
    const visit = eitherOf(opening, page);
    this.setState({ routeParams: params, restaurantInfo: params.restaurantInfo ?? null });
    if (params.source === BUNDLE_ITEM) this.openSheet();
    const item = yield* this.getMeal(params, visit);
    if (!item) return;
    // By now the first load has filled the state and may have a warning waiting. Ending the
    // opening clears the state and silences that warning, whose own check finds the opening over.
    if (params.source === GO_TOS && !isInStock(item)) {
      this.abandonOpening();
      yield put(restaurantDetailActions.menuItemOSSHandle(item.id, item.name));
      return;
    }
    Navigation.quibMessageHide(undefined, 0);
    if (params.source === BUNDLE_ITEM) return;
    this.refreshTimer.start();
    this.openSheet();
  }

  /** Returns undefined when there is nothing to show: the dish isn't offered any more, or the customer has left. */
  private *getMeal(params: MealHopUpParams, visit: Visit): Operation<MenuItemDetail | undefined> {
    try {
      // Gives undefined when the visit ends first, which the caller treats like a dish that isn't
      // offered.
      const item = yield* requestDuring(visit, () => loadItem(params, getSavedValueIds(params)));
      if (item) yield* this.setFirstLoad(item, params);
      return item;
    } catch (error) {
      // Needed for every kind of failure: a bundle's sheet is already open and has to close, and
      // the stored params have to go.
      this.abandonOpening();
      if (!hasErrorCode(error, [ErrorCode.NOT_FOUND])) {
        // The app's error handler is silent about a response that can't be read.
        if (!(error instanceof Exception)) Navigation.message(PromptConfig.UNKNOWN_ERROR, 'ERROR');
        throw error;
      }
      // A missing dish gets its own text and isn't thrown on, so the app's error handler doesn't
      // report it as well.
      Navigation.message(PromptConfig.NOT_FOUND_ITEM, 'ERROR');
      yield put(restaurantDetailActions.refreshProduct());
      return undefined;
    }
  }

  private *setFirstLoad(item: MenuItemDetail, params: MealHopUpParams): Operation {
    const showFullDetail = hasOptionEditor({ mealData: item });
    // A quantity of 0 or none becomes 1. The params are stored before setMealData runs, because it
    // reads them back from the state.
    this.setState({ quantity: params.quantity || 1, routeParams: { ...params, showFullDetail } });
    const saved = getSavedSelection(item, params);
    if (params.source === BUNDLE_ITEM) {
      // `data` has the usage of the bundle's other dishes taken off and goes to the sheet;
      // `valuesMaxQtyObj` goes to the bundle. With a stock of 2 and one portion used elsewhere,
      // the sheet works with 1 and the bundle hears 2.
      const { data, valuesMaxQtyObj } = withBundleUsage(item, params, saved);
      yield put(updateBundleStock(item, valuesMaxQtyObj, params.bundleInfo));
      yield* this.setMealData(data, { isRefresh: false });
      return;
    }
    if (params.source === GO_TOS) {
      IDPEvent.IDPViewedEvent({ ...params, item, routeParams: { ...params, source: IDPSource.GOTOS } });
    } else if (params.source === DISH_PAIRING) {
      yield put(IDPActions.updateDishItemByHopUp(item.id, getPairedDishPatch(item, saved), true));
    }
    yield* this.setMealData(item, { isRefresh: false });
  }

  *refreshMealData(): Operation {
    const { mealData, routeParams, selectedOptions } = this.state;
    if (!mealData || !routeParams) return;
    // Taken before the request: afterwards the getter would answer for whichever dish is open by
    // then.
    const { visit } = this;
    // Keeps refreshes in the order they were sent. If the first answer is late and still says "in
    // stock" while the second has said "sold out", the first is dropped.
    const takeTurn = this.openings.inOrder('refresh');
    try {
      // Sends the values that are chosen now, not those that the sheet was opened with.
      const response = yield* requestDuring(visit, () =>
        loadItem({ ...routeParams, itemId: mealData.id }, MealUtil.getSelectedValueIds(selectedOptions)),
      );
      if (!response || !takeTurn()) return;
      // The response knows nothing of the bundle, so its usage is counted in again on each
      // refresh.
      const item =
        routeParams.source === BUNDLE_ITEM ? withBundleUsage(response, routeParams).data : response;
      yield* this.setMealData(item, { isRefresh: true });
    } catch (error) {
      if (!hasErrorCode(error, [ErrorCode.NOT_FOUND])) throw error;
      // Under another page the sheet waits for a later refresh, or that page would be closed in its place.
      if (isSheetOnTop()) yield put(restaurantDetailActions.handleNotFoundError());
    } finally {
      // Also reached after a failure or a dropped answer, so one bad response doesn't stop the
      // refreshes. A dish that has been left gets no new timer.
      if (!visit.isOver) this.refreshTimer.start();
    }
  }

  private *setMealData(item: MenuItemDetail, { isRefresh }: { isRefresh: boolean }): Operation {
    // `known` is the restaurant from before this item. The state gets the item's own restaurant
    // below, but setItemQuantity is still sent the former id, or null if there was none.
    const { restaurantInfo: known, routeParams } = this.state;
    const { restaurant_id: id, cuisine_name, restaurant_name_view } = item;
    const { fields } = withItem(this.state, item, routeParams?.selectedOptions, { isRefresh });
    this.setState({ ...fields, restaurantInfo: { id, cuisine_name, restaurant_name_view } });
    // A first load only records the limit, as its warning is shown later; a refresh may warn at
    // once.
    yield* this.checkOptionsInventory({ onlyUpdateInventory: !isRefresh });
    // Spawned because the sheet opens only after this method returns. Waiting for the delay here
    // would hold it back.
    if (!isRefresh) yield spawn(() => this.showFirstWarning());
    yield put(restaurantDetailActions.setItemQuantity(known?.id ?? null, item.id, item.max_available_qty));
    reportRestaurantStatus(item.restaurant_id, item.restaurant_status);
  }

  private *showFirstWarning(): Operation {
    const opening = this.openings.current;
    // Null means that stock sets no limit, so there is nothing to warn of. The later check reads
    // the state afresh, as the customer may have changed the selection meanwhile.
    if (this.state.ossMinQty === null) return;
    yield delay(FIRST_WARNING_DELAY);
    if (!opening.isOver) yield* this.checkOptionsInventory();
  }

  private get visit(): Visit {
    return visitOfSheet(this.openings.current);
  }

  /** Ends the opening, with whatever it still waits for. */
  private reset(): void {
    this.openings.start();
    this.refreshTimer.cancel();
    this.hasShowErrorMessage = false;
    this.keepsToast = false;
    this.setState(initialState);
  }

  private abandonOpening(): void {
    // Comes before closing, so the sheet's onDestroy finds its opening over and leaves at once,
    // without a pairings check.
    this.reset();
    closeSheet();
  }

  private openSheet(): void {
    // No new sheet is mounted on top of an open one. The open one is tied to the new opening, or
    // closing it would leave this dish in the state.
    if (isSheetOnTop()) {
      this.shownOpening = this.openings.current;
    } else {
      Navigation.modalV2(sync(import('../component/MealHopUp')).MealHopUp, {}, { pageTestID: MEAL_HOPUP });
    }
  }

  // The selection and its stock

  *setValues(tap: ValueTap): Operation {
    const { selectedOptions, valueItemNumbers } = this.state;
    yield* this.changeSelection(MealUtil.setValues({ ...tap, selectedOptions, valueItemNumbers }));
  }

  /** The option editor's "Done". */
  *setCustomizationValues(selection: SelectedOptions): Operation {
    // Sent while the state still holds the old selection, which the event compares with the new
    // one.
    yield* this.sendSaveCustomizationEvent({ selectedCustomizationOptions: selection });
    yield* this.changeSelection(withCurrentValues(this.state, selection));
    // Asked after the change, since it judges the new selection. The load is spawned so that the
    // editor closes without waiting for it.
    if (showsOutdatedNutrition(this.state)) yield spawn(() => this.refreshNutritionData());
    closeOptionEditor();
  }

  *sendSaveCustomizationEvent(result: { selectedCustomizationOptions?: SelectedOptions } = {}): Operation {
    const { mealData, quantity, routeParams, selectedOptions } = this.state;
    if (!mealData) return;
    // Without an argument the selection is compared with itself and the event reports no change,
    // as when the editor is cancelled.
    const newSelectedOptions = result.selectedCustomizationOptions ?? selectedOptions;
    CustomizationEvent.saveCustomizationDetail({
      quantity,
      mealData,
      routeParams,
      selectedOptions,
      newSelectedOptions,
    });
  }

  *setOffsetY(offsetY: number): Operation {
    this.setState({ offsetY });
  }

  *setNeedCustomizeBYOItem(needCustomizeBYOItem: boolean): Operation {
    this.setState({ needCustomizeBYOItem });
  }

  *autoScrollCustomization(option: MenuItemOption): Operation {
    scrollToNextOption('AUTO_SCROLL_CUSTOMIZATION_HOPUP', this.state.mealData, option);
  }

  *setQuantity(quantity: number): Operation {
    this.setState({ quantity });
    // More dishes take more of each chosen value, so the same selection can run short at a higher
    // quantity.
    yield* this.checkOptionsInventory();
  }

  private *changeSelection(selection: SelectedOptions): Operation {
    const { mealData } = this.state;
    if (!mealData) return;
    this.setState(withSelection(this.state, mealData, selection));
    yield* this.checkOptionsInventory();
  }

  *checkOptionsInventory({ onlyUpdateInventory = false } = {}): Operation {
    const { mealData, itemSoldOut, selectedOptions, quantity, offsetY } = this.state;
    if (!mealData) return;
    const lowStock = getLowStock(selectedOptions, quantity);
    // 0 stands for a dish that is sold out, a number for how many can still be added, and null for
    // no limit. With one egg left and one in each dish it is 1.
    this.setState({ ossMinQty: itemSoldOut ? 0 : (lowStock?.limit ?? null) });
    // A silent check neither shows nor hides a toast.
    const isSilent = this.hasShowErrorMessage || itemSoldOut || onlyUpdateInventory;
    // Cleared by every check, so the error's toast is spared once and the next check may replace
    // it.
    this.hasShowErrorMessage = false;
    if (isSilent) return;
    if (lowStock) {
      const text = lowStock.warning;
      Navigation.quibMessage({ type: 'FADEOUT', text, offsetY, innerTestID: 'limited_quantity_message' });
    } else {
      // Takes away the warning of an earlier selection or quantity that no longer applies.
      Navigation.quibMessageHide();
    }
  }

  // The ways out of the sheet: into the cart, the bundle or the item page's pairings

  *addToCart(diningOption?: TolvikDiningOptionView): Operation {
    // With the flag set, onDestroy leaves the toast of the rejected add on screen.
    const onClosedByError = () => (this.keepsToast = true);
    addLine(this.state, { opening: this.openings.current, diningOption, onClosedByError });
  }

  @Loading(CLEARING_CART)
  *clearCart(): Operation {
    const opening = this.openings.current;
    yield* call(() => TolvikCartWebService.deleteV2());
    // The cart is empty on the server by now, so the summary is cleared even if the customer has
    // gone on to another dish. Only the add depends on the opening.
    yield put(cartActions.clearCartSummary());
    if (!opening.isOver) yield* this.addToCart();
  }

  *addToCartErrorHandle(error: unknown): Operation {
    const opening = this.openings.current;
    if (hasErrorCode(error, STOCK_CODES)) {
      refreshMenuBelow();
      const text = PromptConfig.ADD_TO_CART_INVENTORY_CHANGED_ERROR;
      Navigation.quibMessage({ type: 'FADEOUT', text, offsetY: this.state.offsetY });
      // Set before the reload, whose stock check would otherwise hide or replace this toast.
      this.hasShowErrorMessage = true;
      yield* this.refreshMealData();
      if (!opening.isOver) logInventoryWarning();
    } else if (hasErrorCode(error, [ErrorCode.INVALID_PRODUCT_OPTION_CHOICE])) {
      // Loads the current options first, so the customer chooses from what is offered now. A dish
      // without an option editor gets a sheet that only informs.
      yield* this.refreshMealData();
      if (!opening.isOver && isSheetOnTop()) yield* this.requiredMakeSelections(!hasOptionEditor(this.state));
    } else {
      showCartConflict(error, this.state, opening);
    }
  }

  *addToBDP(): Operation {
    const { mealData, routeParams, selectedOptions } = this.state;
    if (!mealData) return;
    // Without a bundle there is nobody to hand the choice to, and the sheet just closes.
    if (routeParams?.bundleInfo) {
      yield put(pickInBundle(mealData, selectedOptions, routeParams.bundleInfo));
      VibrationUtil.vibration();
    }
    closeSheet();
  }

  @Loading(ADD_TO_CART)
  *addDishPairingToCart(): Operation {
    const { mealData, selectedOptions } = this.state;
    if (!mealData) return;
    // The item page gets the choice before the sheet closes, so the pairings check that may follow
    // in onDestroy already finds it there.
    yield put(IDPActions.updateDishItemByHopUp(mealData.id, getPairedDishPatch(mealData, selectedOptions)));
    closeSheet();
  }

  *requiredMakeSelections(onlyInforms: boolean): Operation {
    showMakeSelectionsSheet(this.state, mealHopUpActions, { onlyInforms });
  }

  // What else the sheet opens

  *showRestaurantCloseMessage(): Operation {
    const { restaurantInfo, mealData } = this.state;
    if (restaurantInfo) {
      showRestaurantClosedSheet(restaurantInfo.restaurant_name_view, mealData?.opening_time);
    }
  }

  *toggleNutritionCollapse(): Operation {
    const isNutritionOpened = !this.state.isNutritionOpened;
    this.setState({ isNutritionOpened });
    // Closing loads nothing. The load is spawned so that the section opens at once.
    if (isNutritionOpened) yield spawn(() => this.refreshNutritionData());
  }

  *getNutritionData(): Operation {
    if (!this.state.mealData) return this.setState({ nutritionAllergensUpdateError: true });
    // Figures that still fit are shown without a request. Otherwise they are loaded, and nothing
    // opens if they were no longer wanted when they came.
    const isCurrent = !needsNutritionLoad(this.state) || (yield* this.refreshNutritionData());
    if (isCurrent) openNutrition(this.state);
  }

  /** False when the figures are no longer wanted. */
  private *refreshNutritionData(): Operation<boolean> {
    const visit = visitOfSheet(this.openings.newest('nutrition'));
    const nutrition = yield* loadNutrition(visit, this.state);
    // An outdated load gives undefined and leaves the figures in the state as they are.
    if (nutrition) this.setState(nutrition);
    return nutrition !== undefined;
  }
}

export const mealHopUpModule = register(new MealHopUpModule('mealHopUp', initialState));
