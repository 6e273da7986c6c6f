/*
 * Reads the options requested for a dish, checks them against its rules and works out the price
 * and stock usage of one portion. `priceDish` runs the whole path: find the dish, read the
 * choices, refuse withdrawn values, check the limits, then price. `readChoices` and `priceChoices`
 * can be used alone, but neither checks that required options are filled or limits kept. Choices
 * are kept in the order of the dish's options and values, which the comparison with the defaults
 * relies on. Problems are thrown as a `BackendError`.
 */
import type { CartOptionSelection } from '@/service/api/records/cart';
import type { ItemOptionSelection } from '@/service/api/records/dish';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import { type Dish, optionsOf } from './dish';
import { readVariation, type Variation } from './localMenu';
import { findDish, type MenuDish } from './menu';
import type { Option, OptionValue } from './options';
import { isOffline, portionUsageOf, type Usage } from './stock';

/**
 * Only the option id and its values are required, so a bare request and a full cart selection are
 * both accepted.
 */
export type RequestedOption = Pick<CartOptionSelection, 'option_id' | 'option_values'> &
  Partial<CartOptionSelection>;

/**
 * `option` and `value` are the dish's own objects, not copies. Choices are matched by identity
 * here and in the detail records, so a cloned option would no longer be found.
 */
export interface Choice {
  option: Option;
  value: OptionValue;
  quantity: number;
}

/** One portion of a dish as it was chosen. */
export interface PricedDish extends MenuDish {
  /** In the order of the dish's options and values. */
  choices: Choice[];
  variation?: Variation;
  /**
   * The dish, its variation and its paid options for a single portion, before any multiplying by
   * the number of portions.
   */
  unitCents: number;
  /** What one portion takes from the stock. */
  usage: Usage;
}

/**
 * Repeats a value once per unit, so that limits and free units count units and not distinct
 * values: a quantity of 2 gives two entries.
 */
const unitsOf = (choices: readonly Choice[]): OptionValue[] =>
  choices.flatMap(({ value, quantity }) => Array.from({ length: quantity }, () => value));

const choicesIn = (option: Option, choices: readonly Choice[]): Choice[] =>
  choices.filter((choice) => choice.option === option);

/**
 * An option is found by its id together with the value that it stands under, so a nested option is
 * not found unless its parent is named. A null parent is turned into undefined to match an option
 * at the top level.
 */
function readOption(dish: Dish, { option_id, option_values, ...place }: RequestedOption): Choice[] {
  const option = optionsOf(dish).find(
    ({ id, parent }) => id === option_id && parent === (place.parent_option_value_id ?? undefined),
  );
  if (!option) {
    throw new BackendError(ErrorCode.OPTION_NOT_EXISTS, `${dish.name} has no option ${option_id}`);
  }
  return option_values.map(({ option_value_id, quantity }) => {
    const value = option.values.find(({ id }) => id === option_value_id);
    if (!value) {
      throw new BackendError(ErrorCode.OPTION_VALUE_NOT_EXISTS, `${option.name} has no ${option_value_id}`);
    }
    if (!Number.isInteger(quantity) || quantity < 1) {
      throw new BackendError('VALIDATION_ERROR', `${value.name} needs a quantity of 1 or more`);
    }
    if (quantity > 1 && option.select !== 'MULTI_SELECT') {
      throw new BackendError(ErrorCode.MULTI_QUANTITY_IN_SINGLE_OPTION, `${value.name} comes only once`);
    }
    return { option, value, quantity };
  });
}

/** Reads a selection that may still be incomplete. */
export function readChoices(dish: Dish, requested: readonly RequestedOption[]): Choice[] {
  const order = optionsOf(dish).flatMap(({ values }) => values);
  const choices = requested.flatMap((option) => readOption(dish, option));
  // One option may be spread over several entries, so a repeated value can only be seen once all
  // are read. Left in, it would get past the check that a single-select value comes once.
  if (new Set(choices.map(({ value }) => value)).size < choices.length) {
    throw new BackendError('VALIDATION_ERROR', 'Each value is sent once, with its quantity');
  }
  // Sorting makes the result independent of the order in which the request lists its options.
  return choices.toSorted((a, b) => order.indexOf(a.value) - order.indexOf(b.value));
}

/** How often an option comes in one portion: once, or once for each unit of the value that it stands under. */
function timesOffered({ parent }: Option, choices: readonly Choice[]): number {
  if (!parent) return 1;
  // The recursion multiplies up the chain: under a value chosen twice, whose own option is at the
  // top level, an option is offered 2 × 1 = 2 times. When the value above is not chosen the result
  // is 0.
  const above = choices.find(({ value }) => value.id === parent);
  return above ? above.quantity * timesOffered(above.option, choices) : 0;
}

/**
 * Limits hold for one offering, not for the sum over all the times it is offered. An option whose
 * parent is not chosen must have no units, and its minimum is then ignored. A none-type value must
 * be the single unit and meets any minimum. Without a maximum there is no upper limit.
 */
function isWithinLimits(option: Option, choices: readonly Choice[]): boolean {
  const units = unitsOf(choicesIn(option, choices));
  if (timesOffered(option, choices) === 0) return units.length === 0;
  return units.some(({ isNone }) => isNone)
    ? units.length === 1
    : units.length >= option.min && units.length <= (option.max ?? Infinity);
}

const asksForMoreOf = ({ value }: Choice, choices: readonly Choice[]): boolean =>
  choices.some(
    (other) => other.option.type === 'EXTRA_REQUESTS' && other.value.ingredient === value.ingredient,
  );

/**
 * Limits are checked first, in the order of the dish's options, and the first one broken is named
 * in the error. Only then is a left-out ingredient compared with the extras.
 */
function checkChoices(dish: Dish, choices: readonly Choice[]): void {
  const invalid =
    optionsOf(dish).find((option) => !isWithinLimits(option, choices)) ??
    choices.find((one) => one.option.type === 'OPTIONAL_SUBTRACTION' && asksForMoreOf(one, choices))?.option;
  if (invalid) {
    throw new BackendError(
      ErrorCode.INVALID_PRODUCT_OPTION_CHOICE,
      `Please check your choice for "${invalid.name}"`,
    );
  }
}

/**
 * Sorted from cheap to dear so that the free units are the cheapest ones. With 1 free and units of
 * 150, 100 and 100 cents, one 100 drops out and 250 is charged. More free units than chosen ones
 * gives 0.
 */
const centsFor = (option: Option, choices: readonly Choice[]): number =>
  unitsOf(choicesIn(option, choices))
    .map(({ cents }) => cents)
    .toSorted((a, b) => a - b)
    .slice(option.free ?? 0)
    .reduce((sum, cents) => sum + cents, 0);

/**
 * Starts from the dish plus its variation and adds each option as often as it is offered: a nested
 * option costing 50 under a value chosen twice adds 100. The choices are taken as they come, so
 * `checkChoices` has to run first where a complete order is needed.
 */
export const priceChoices = (item: MenuDish, choices: Choice[], variation?: Variation): PricedDish => ({
  ...item,
  choices,
  variation,
  unitCents: optionsOf(item.dish).reduce(
    (sum, option) => sum + centsFor(option, choices) * timesOffered(option, choices),
    item.dish.cents + (variation?.cents ?? 0),
  ),
  usage: portionUsageOf(item.id, selectionOf(choices)),
});

/** Checks a requested dish and its options, and prices one portion. The stock is for `checkStock`. */
export function priceDish(
  backend: Backend,
  {
    menu_item_id,
    options,
    variation_id,
  }: { menu_item_id: string; options: readonly RequestedOption[] | null; variation_id?: string | null },
): PricedDish {
  const item = findDish(backend, menu_item_id);
  if (isOffline(backend, item.id)) {
    throw new BackendError(ErrorCode.OFFLINE_ITEM, `${item.dish.name} is no longer available.`);
  }
  const choices = readChoices(item.dish, options ?? []);
  // A value that is offline is still on the dish, so `readChoices` finds it. It is refused here
  // with the code of a value that does not exist.
  const withdrawn = choices.find(({ value }) => isOffline(backend, value.id));
  if (withdrawn) {
    throw new BackendError(ErrorCode.OPTION_VALUE_NOT_EXISTS, `${withdrawn.value.name} is no longer offered`);
  }
  // Missing options were read as an empty list, so a dish with a required option is refused at
  // this step and not priced without it.
  checkChoices(item.dish, choices);
  return priceChoices(item, choices, readVariation(item.dish, variation_id));
}

/**
 * Follows the order of the dish, like `readChoices`. Values with no default units, or 0, are left
 * out.
 */
export const defaultChoicesOf = (dish: Dish): Choice[] =>
  optionsOf(dish).flatMap((option) =>
    option.values.flatMap((value) =>
      value.defaultUnits ? { option, value, quantity: value.defaultUnits } : [],
    ),
  );

/** The defaults, and the first values of each option that still needs some: a selection for sample orders. */
export function usualChoicesOf(dish: Dish): Choice[] {
  const defaults = defaultChoicesOf(dish);
  // Nested options are skipped, even those with defaults. An option without defaults and a minimum
  // of 2 gives its first two values once each; with a minimum of 0 it gives nothing.
  return optionsOf(dish)
    .filter(({ parent }) => !parent)
    .flatMap((option) => {
      const chosen = choicesIn(option, defaults);
      return chosen.length > 0
        ? chosen
        : option.values.slice(0, option.min).map((value) => ({ option, value, quantity: 1 }));
    });
}

/** The choices as a request would send them. */
export const selectionOf = (choices: readonly Choice[]): ItemOptionSelection[] =>
  [...new Set(choices.map(({ option }) => option))].map((option) => ({
    option_id: option.id,
    option_value_ids: choicesIn(option, choices).map(({ value }) => value.id),
    option_values: choicesIn(option, choices).map(({ value, quantity }) => ({
      option_value_id: value.id,
      quantity,
    })),
  }));

/** Such as "Saffron rice, Falafel (2), No olives". */
export const describeChoices = (choices: readonly Choice[]): string =>
  choices
    .map(({ value, quantity }) => (quantity > 1 ? `${value.name} (${quantity})` : value.name))
    .join(', ');

/**
 * Compares the written descriptions, which works because both lists follow the order of the dish.
 * The same values in another order would count as customized.
 */
export const isCustomized = ({ dish, choices }: PricedDish): boolean =>
  describeChoices(choices) !== describeChoices(defaultChoicesOf(dish));
