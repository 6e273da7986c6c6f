/*
 * Builds the state of a bundle page. It supplies the starting values, the check that a load has
 * succeeded, and functions that turn a bundle record or fresh stock into new state. withBundle and
 * withDishStock both finish in getTotals with the picks, the choices and the base price, so
 * whatever depends on the picks is worked out in one place. Nothing here changes the state it is
 * given. Callers merge the returned fields themselves.
 */
import { BundleUtil, initRestaurantNameView, MealUtil } from '@/module/meal';
import { BundleItemInventoryStatusView } from '@/shared/vocabulary';
import { removeSoldItems, withFreshStock } from './rules/stock';
import { getTotals } from './rules/totals';
import type {
  BundleDetailRouteParams,
  BundleDetailState,
  BundleItemRecord,
  ChoicePicks,
  LoadedBundleState,
} from './type';

const { NONE_LEFT, SOLD_OUT, SUFFICIENT } = BundleItemInventoryStatusView;

/**
 * The status starts as SUFFICIENT and bundleSoldOut as false, so a page that is still loading
 * doesn't count as sold out. networkRefresh stays true until withBundle returns false for it.
 */
export const initialState: BundleDetailState = {
  routeParams: null,
  bundleSection: null,
  bundleData: null,
  itemOptions: [],
  selectedItemOptions: [],
  finalSelectedItemOptions: [],
  price: 0,
  bundleChoiceNutrition: [],
  bundleSoldOut: false,
  selectedAllergens: {},
  checkFailureId: null,
  inventoryErrorList: [],
  bundleInventoryStatus: SUFFICIENT,
  isFromOther: false,
  isFromCart: false,
  isRestaurantUnavailable: false,
  originValueUseInCartQty: {},
  networkRefresh: true,
  showClearOptionsBtn: false,
};

/**
 * All three must be present before the state narrows to LoadedBundleState. A section passed in by
 * the opener is not enough without bundleData.
 */
export const isLoaded = (state: BundleDetailState): state is LoadedBundleState =>
  Boolean(state.bundleData && state.bundleSection && state.routeParams);

/** The loaded bundle with these picks, and every field that follows from them. */
export function withBundle(bundle: BundleItemRecord, picks: ChoicePicks[]) {
  // The names listed here are the ones that BundleData omits, so the rest object matches that
  // type.
  const {
    name,
    long_description,
    feature_images,
    formatted_base_price,
    choices,
    bundle_item_inventory_status: status,
    ...bundleData
  } = bundle;
  // These four are read separately because they must also stay in bundleData. Adding them to the
  // destructuring above would remove them from it.
  const { feature_videos, spotlight_tag, featured_collection_badge_info, rating } = bundle;
  return {
    bundleSection: {
      name,
      long_description,
      feature_images,
      feature_videos,
      formatted_base_price,
      spotlight_tag,
      featured_collection_badge_info,
      rating,
    },
    bundleData,
    bundleInventoryStatus: status,
    bundleSoldOut:
      MealUtil.isItemSoldOut(bundle.max_available_quantity) || status === NONE_LEFT || status === SOLD_OUT,
    isRestaurantUnavailable: BundleUtil.isRestaurantUnavailable(bundle),
    networkRefresh: false,
    ...getTotals(picks, choices, bundle.base_price),
  } satisfies Partial<BundleDetailState>;
}

interface DishStock {
  menuItemId: string;
  maxAvailableQty: number | null;
  usageInCart: number;
  /** By option value id. */
  optionStock: Record<string, number | null>;
}

/** The state with the fresh stock of one dish. What has sold out is no longer picked. */
export function withDishStock(
  { itemOptions, selectedItemOptions, bundleData, isFromCart }: BundleDetailState,
  { menuItemId, maxAvailableQty, usageInCart, optionStock }: DishStock,
) {
  // When a cart line is being edited the key is left out altogether, so the spread below keeps the
  // usage that the value already had.
  const fresh = {
    max_available_qty: maxAvailableQty,
    // The reported figure includes the line that is being edited.
    ...(!isFromCart && { usage_quantity_in_cart: usageInCart }),
  };
  // The same dish can be offered in several choices, so every value with its id gets the fresh
  // figures.
  const choices = itemOptions.map((choice) => ({
    ...choice,
    values: choice.values.map((value) =>
      value.menu_item_id === menuItemId ? { ...value, ...fresh } : value,
    ),
  }));
  // The picks need their new limits before removeSoldItems can judge them, and the totals must
  // come last so that they count the remaining picks.
  const picks = withFreshStock(selectedItemOptions, menuItemId, maxAvailableQty, optionStock);
  return getTotals(removeSoldItems(picks), choices, bundleData?.base_price);
}

/** A link doesn't know the restaurant; the response does. */
export const withRestaurant = (
  params: BundleDetailRouteParams,
  bundle: BundleItemRecord,
): BundleDetailRouteParams => ({
  ...params,
  restaurantInfo: {
    id: bundle.restaurant_id,
    cuisine_name: params.restaurantInfo?.cuisine_name ?? null,
    restaurant_name_view:
      bundle.restaurant_name_view ?? params.restaurantInfo?.restaurant_name_view ?? initRestaurantNameView,
  },
});
