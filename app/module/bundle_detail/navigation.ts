/*
 * Takes the customer from the bundle page to other pages and sheets, and from one choice to the
 * next. Pages and sheets are opened through `Navigation` or a dispatched action. Sections are
 * reached by device events, which `useBDPScroll` receives and turns into opening, closing and
 * scrolling. Nothing is stored here: the functions decide from the state, choices and picks they
 * are given, and from the current routes.
 */
import { dispatch } from '@/framework';
import { BundleUtil, goToCart, IDPSource, mealHopUpActions, MealHopUpSource } from '@/module/meal';
import { restaurantDetailActions, RestaurantDetailSourceType } from '@/module/restaurantDetail';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import type { RouteVisit } from '@/service/navigation/topRouteVisit';
import { findDish, unitsOf } from './rules/picks';
import { getValueUseInCartQty } from './rules/stock';
import { isChoiceFinished } from './rules/validation';
import type {
  BundleChoiceRecord,
  BundleDetailRouteParams,
  BundleDetailState,
  ChoicePicks,
  ChoiceValue,
  LoadedBundleState,
} from './type';

export const isPageOnTop = (): boolean => Navigation.currentRoute?.name === 'BundleDetail';

/**
 * The order of the tests matters: a page opened from a receipt is replaced by the cart even if
 * another page covers it, while the next two cases need the page on top. Whatever is left,
 * including missing params or a covered page, just closes the page.
 */
export function leaveAfterAdd(
  restaurantId: string,
  params: BundleDetailRouteParams | null,
  page: RouteVisit,
): void {
  if (params?.source === IDPSource.ORDER_RECEIPT_PAGE) {
    page.replace('ShopCart');
  } else if (params?.isFromOther && isPageOnTop()) {
    Navigation.switchWithoutWaiting('ShopCart');
  } else if (params?.source === IDPSource.Deeplink && isPageOnTop()) {
    dispatch(
      restaurantDetailActions.switchToRDP({ id: restaurantId, source: RestaurantDetailSourceType.DEEP_LINK }),
    );
  } else {
    page.close();
  }
}

/** Skips the bundle page on which "Add another meal" was pressed. */
export function leaveAnotherMeal(): void {
  // With the routes Home, BundleDetail, BundleDetail, the third from the end is Home. With fewer
  // than three routes there is none, and the cart opens instead.
  const below = Navigation.routes.at(-3);
  if (below) Navigation.switch(below.name);
  else goToCart();
}

/**
 * `isFromOther` makes `leaveAfterAdd` lead from the new page to the cart. The params are listed
 * one by one, so `shopCartId` and `source` are not carried over to the new page.
 */
export function openAnotherMeal({ routeParams, bundleSection }: LoadedBundleState): void {
  const { itemId, brandItemId, restaurantInfo, diningOption, hdrID } = routeParams;
  Navigation.push('BundleDetail', {
    itemId,
    brandItemId: brandItemId ?? '',
    restaurantInfo,
    isFromOther: true,
    bundleSection,
    diningOption,
    hdrID,
    itemPosition: null,
  });
}

export interface DishOpening {
  item: ChoiceValue;
  choiceId: string;
  /** The customer tapped the dish's options, not its row. */
  isCustomized?: boolean;
  /**
   * Its presence counts as well as its value: see `isReopened`.
   */
  isPreset?: boolean;
}

/** Opens a dish in the item sheet, with its present options when it has some. */
export function openDishSheet({ item, choiceId, ...opening }: DishOpening, state: BundleDetailState): void {
  const { routeParams: params, finalSelectedItemOptions: groups } = state;
  const pick = findDish(unitsOf(groups, choiceId), item.menu_item_id);
  // Such a dish is passed with undefined options rather than an empty list. A dish that has not
  // been picked is not untouched: it gets quantity 0 and the selection made from an empty list.
  const isUntouched = pick && !pick.isModified && pick.selectedOptions.length === 0;
  // Even `false` counts as reopened. When `isPreset` is left out, the spread below adds neither
  // quantity nor options to the sheet's request.
  const isReopened = opening.isPreset !== undefined;
  dispatch(
    mealHopUpActions.showIDPHopUp({
      itemId: item.menu_item_id,
      source: MealHopUpSource.BUNDLE_ITEM,
      itemPosition: null,
      restaurantInfo: params?.restaurantInfo ?? null,
      hdrID: params?.hdrID,
      diningOption: params?.diningOption,
      showFullDetail: item.has_preset_customizations || item.is_byo_menu_item,
      ...(isReopened && {
        quantity: pick?.quantity ?? 0,
        selectedOptions: isUntouched ? undefined : BundleUtil.getSelectedOptions(pick?.selectedOptions ?? []),
      }),
      bundleInfo: {
        ...opening,
        choiceId,
        bundleId: params?.itemId ?? '',
        choiceValueId: item.id,
        valueUseInCartQty: getValueUseInCartQty(groups, item.menu_item_id, choiceId),
        additionalPrice: item.additional_price ? item.formatted_additional_price : null,
        usageInCartQty: (item.usage_quantity_in_cart ?? 0) + item.useQtyInOtherChoice,
        originValueUseInCartQty: state.originValueUseInCartQty,
        shortDescription: item.thumbnail_description,
        is_in_default_menu: item.is_in_default_menu,
      },
    }),
  );
}

/** Opens the section, but leaves the page at its top. */
export function openFirstSection(choice: BundleChoiceRecord | undefined): void {
  if (choice) DeviceEvents.emit('SCROLL_TO_CHOICE_SECTION', { id: choice.id, disableAutoScroll: true });
}

export function findPresetToCustomize(
  choices: readonly BundleChoiceRecord[],
): BundleChoiceRecord | undefined {
  // Just the first preset choice is looked at, and it is returned if at least one of its dishes
  // needs its options updated.
  const preset = choices.find((choice) => choice.is_preset);
  return preset?.values.some((value) => value.need_update_option) ? preset : undefined;
}

/** A finished choice leads to the next one, unless that has enough already; the last one closes. */
export function checkChoiceRules(
  choiceId: string,
  choices: readonly BundleChoiceRecord[],
  picks: readonly ChoicePicks[],
): void {
  // An unknown id gives -1, hence no `choice` but the first one as `next`. The check of `choice`
  // must come before `next` is used.
  const index = choices.findIndex(({ id }) => id === choiceId);
  const [choice, next] = [choices[index], choices[index + 1]];
  if (!choice || !isChoiceFinished(choice, unitsOf(picks, choiceId))) return;
  // A minimum of 0 is raised to 1, so an optional choice is opened too while nothing is picked in
  // it. With a minimum of 2, one entry opens the next choice and two leave it alone.
  if (!next) {
    DeviceEvents.emit('CLOSE_CHOICE_SECTION', choiceId);
  } else if (unitsOf(picks, next.id).length < Math.max(next.min_choices, 1)) {
    DeviceEvents.emit('OPEN_CHOICE_SECTION', next.id);
  }
}

export function scrollToFailedChoice({
  inventoryErrorList: [error],
  isRestaurantUnavailable,
}: BundleDetailState): void {
  if (!error || isRestaurantUnavailable) return;
  const { choiceId: id, isPreset, itemId, type } = error;
  // For a preset, `itemId` finds the dish, and `needHopUp` also opens its sheet when an option has
  // run out. Otherwise the page just goes to the section.
  DeviceEvents.emit(
    'SCROLL_TO_CHOICE_SECTION',
    isPreset ? { id, isPreset, itemId, needHopUp: type === 'OPTION_SOLD' } : { id },
  );
}

export function openNutritionList(): void {
  Navigation.modal(
    sync(import('./component/BDPNutritionAllergensList')).BDPNutritionAllergensList,
    {},
    { fullScreen: true, ...onlyOnce('BDPNutritionAllergensList') },
  );
}
