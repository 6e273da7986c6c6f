/*
 * Answers questions about a menu from the cart: how many units of an item it holds, how much
 * sodium, and whether its options differ from a saved selection. Callers take one restaurant's
 * lines with restaurantLines and hand them to the functions that look up an item by its id. An
 * item may have several lines, so a function takes the first, adds them up, or looks for one that
 * meets a condition. No state is kept here, and the arguments are left unchanged.
 */
import type { CartInfoRecord } from '@/module/cart/type';
import type { SavedSelectionMap } from '@/module/meal/type';
import type { CartSummaryItem, CartSummaryOption } from '@/service/api/records/cart';
import type { Maybe } from '@/shared/format/Maybe';
import { DAILY_SODIUM } from './menuEntry';
import type {
  BundleSummaryChoice,
  MenuCategoryItem,
  MenuItemSummary,
  SavedOption,
  TolvikCategoryViewV2,
} from './type';

/** What the cart's lines say about the items of a menu. */

export type CartLines = readonly CartSummaryItem[];

type SavedOptions = readonly Pick<SavedOption, 'option_id' | 'option_value_ids'>[];
type LineChoice = NonNullable<CartSummaryItem['choices']>[number];

/**
 * Gives an empty list when there is no cart or no entry for the restaurant, so callers can loop
 * without a check.
 */
export const restaurantLines = (cart: Maybe<CartInfoRecord>, restaurantId: Maybe<string>): CartLines =>
  cart?.cart_summary.cart_restaurants.find(({ id }) => id === restaurantId)?.items ?? [];

export const linesOf = (lines: CartLines, itemId: Maybe<string>): CartLines =>
  lines.filter(({ item_id }) => item_id === itemId);

export const unitsIn = (lines: CartLines): number => lines.reduce((sum, { quantity }) => sum + quantity, 0);

/** The quantity of the item's first line. */
export const getCartItemCount = (lines: CartLines, itemId: string): number =>
  linesOf(lines, itemId)[0]?.quantity ?? 0;

/** The quantity over all of the item's lines. */
export const getCartItemQty = (lines: CartLines, itemId: string): number => unitsIn(linesOf(lines, itemId));

/** The sodium of the item as it is in the cart, or as it is on the menu when it isn't in the cart. */
export function getCartItemSodium(
  lines: CartLines,
  item: Maybe<Pick<MenuItemSummary, 'id' | 'nutrition_fact_value'>>,
): number {
  const ownLines = linesOf(lines, item?.id);
  // There is at least one source either way, so Math.max doesn't run on an empty list, which would
  // give -Infinity. Two lines of 900 and 1400 give 1400, not their sum, and a source without
  // nutrition facts counts as 0.
  const sources = ownLines.length > 0 ? ownLines : [item];
  return Math.max(...sources.map((source) => source?.nutrition_fact_value?.round_sodium ?? 0));
}

/**
 * True as soon as one item lies above DAILY_SODIUM; an item exactly at the limit doesn't count.
 */
export const checkCategorySodium = (categories: readonly TolvikCategoryViewV2[], lines: CartLines): boolean =>
  categories.some(({ items }) =>
    items.some(
      ({ menu_item, bundle_item }: MenuCategoryItem) =>
        getCartItemSodium(lines, menu_item ?? bundle_item) > DAILY_SODIUM,
    ),
  );

export const formatOptionData = (
  options: readonly Pick<SavedOption, 'option_id' | 'option_values'>[],
): SavedSelectionMap =>
  Object.fromEntries(options.map(({ option_id, option_values }) => [option_id, option_values ?? []]));

/**
 * Copies before sorting, because sort works in place and would reorder the caller's ids. ['b',
 * 'a'] and ['a', 'b'] both become 'a,b', and a missing list reads like an empty one.
 */
const sortedText = (ids: Maybe<readonly string[]>): string => [...(ids ?? [])].sort().join();

export function checkOptionValuesIsDifferent(
  options: Maybe<readonly CartSummaryOption[]>,
  saved: Maybe<SavedOptions>,
): boolean {
  // The counts must match first, since the loop below walks the cart's options and wouldn't notice
  // a surplus saved one. Two missing lists count as equal.
  if ((options?.length ?? 0) !== (saved?.length ?? 0)) return true;
  const savedValues = new Map(
    saved?.map((option) => [option.option_id, sortedText(option.option_value_ids)]),
  );
  // An option that wasn't saved yields undefined here, which differs even from the empty text of
  // an option without values.
  return !!options?.some(
    ({ option_id, option_values }) =>
      savedValues.get(option_id) !== sortedText(option_values.map((value) => value.option_value_id)),
  );
}

/** Whether the cart holds the dish with other options than the saved ones. */
export const checkIsCustomization = (lines: CartLines, itemId: string, saved: Maybe<SavedOptions>): boolean =>
  linesOf(lines, itemId).some(({ options }) => checkOptionValuesIsDifferent(options, saved));

function isChoiceDifferent(choice: LineChoice, savedChoices: readonly BundleSummaryChoice[]): boolean {
  const savedValues = savedChoices.find(({ choice_id }) => choice_id === choice.choice_id)?.choice_values;
  if (!savedValues) return true;
  return choice.choice_values.some(({ choice_value_id, quantity, menu_item: dish }) => {
    // A value that wasn't saved leaves this undefined. The quantity comparison then already
    // reports a difference, so the reads of saved after it are not reached.
    const saved = savedValues.find((value) => value.choice_value_id === choice_value_id);
    return (
      saved?.selected_quantity !== quantity ||
      saved.menu_item_id !== dish.menu_item_id ||
      checkOptionValuesIsDifferent(dish.options, saved.selected_choice_menu_item?.options)
    );
  });
}

/** Whether the cart holds the bundle with other choices than the saved ones. */
export const checkIsBundleCustomization = (
  lines: CartLines,
  bundleId: string,
  saved: readonly BundleSummaryChoice[],
): boolean =>
  linesOf(lines, bundleId).some(
    ({ choices }) =>
      (choices?.length ?? 0) !== saved.length || choices?.some((choice) => isChoiceDifferent(choice, saved)),
  );
