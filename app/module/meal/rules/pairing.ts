/*
 * Turns a dish's pairing, the list of dishes offered along with it, into what the customer sees
 * and what the cart receives. State is a pair: the pairing as loaded, and customer data keyed by
 * menu_item_id that holds the derived price, limit and value names next to the tick. The derived
 * part is rebuilt from the pairing through withPairing, while withTicks changes ticks alone.
 * Prices, cart requests and stock checks then read just the ticked dishes.
 */
import type { DishSelection, PairedMenuItemSelection } from '@/service/api/records/cart';
import type { Maybe } from '@/shared/format/Maybe';
import type {
  DishCustomerData,
  DishCustomerEntry,
  DishPairing,
  DishState,
  PairedDishPatch,
  PairedMenuItem,
  PairedOption,
  SelectedOptions,
} from '../type';
import { getPaidAmount, splitFreeUnits, sum } from './price';
import { toItemOptionSelection } from './requests';
import { getFilledEntries } from './SelectedOptionUtil';
import { getDishLimit, isInStock, isOutOfStock, lowestLimit } from './stock';

export const withUnitCount = (name: string, units: Maybe<number>): string =>
  (units ?? 1) > 1 ? `${units}x ${name}` : name;

const valuesOf = (options: Maybe<readonly PairedOption[]>) =>
  (options ?? []).flatMap(({ option_values }) => option_values);

/**
 * A null max_available_qty means the dish itself sets no limit, so the chosen values alone may
 * decide. With 5 available and 2 in the cart, 3 dishes are left; a chosen value whose limit is 1
 * brings the result down to 1.
 */
function getMaxQty({ max_available_qty, usage_quantity_in_cart, selected_options }: PairedDishPatch) {
  const dishesLeft = max_available_qty == null ? null : max_available_qty - (usage_quantity_in_cart ?? 0);
  if (!selected_options?.length) return dishesLeft;
  const limit = lowestLimit([dishesLeft, ...valuesOf(selected_options).map(getDishLimit)]);
  return limit === null ? null : Math.max(Math.floor(limit), 0);
}

export function getDishItemCustomerData(dish: PairedDishPatch): DishCustomerEntry {
  // Free units are granted per option, so each option is split by itself before the sums are
  // added. With a base price of 10 and one option with one free unit and values at 1 and 2, the
  // value at 1 is free and the total is 12.
  const optionPrices = (dish.selected_options ?? []).map(({ option_values, freemium }) =>
    getPaidAmount(splitFreeUnits(option_values, freemium)),
  );
  return {
    maxQty: getMaxQty(dish),
    totalPrice: dish.base_price + sum(optionPrices),
    valueNames: valuesOf(dish.selected_options)
      .filter(({ name }) => name)
      .map(({ name, selected_quantity }) => withUnitCount(name, selected_quantity))
      .join(', '),
    selected: false,
  };
}

/** Prices and limits are worked out anew; the customer's ticks stay. */
export function getDishCustomerData(
  pairing: Maybe<DishPairing>,
  previous: DishCustomerData,
): DishCustomerData {
  // Ticks are looked up by menu_item_id, so a dish that is new to the pairing starts unticked, and
  // the data of a dish that has left it is dropped.
  return Object.fromEntries(
    (pairing?.paired_menu_items ?? []).map((dish) => [
      dish.menu_item_id,
      { ...getDishItemCustomerData(dish), selected: previous[dish.menu_item_id]?.selected ?? false },
    ]),
  );
}

/**
 * Changes the pairing only. Price, limit and value names still describe the old dish until the
 * result goes through withPairing. An unknown dishId changes no dish, and a null pairing stays
 * null.
 */
export function updateDishItemData(
  dishId: string,
  patch: Partial<PairedMenuItem>,
  pairing: DishPairing | null,
): DishPairing | null {
  const update = (dish: PairedMenuItem) => (dish.menu_item_id === dishId ? { ...dish, ...patch } : dish);
  return pairing && { ...pairing, paired_menu_items: pairing.paired_menu_items?.map(update) };
}

/** The pairing takes the place of the one in the state. */
export const withPairing = (dishPairing: DishPairing | null, { dishCustomerData }: DishState): DishState => ({
  dishPairing,
  dishCustomerData: getDishCustomerData(dishPairing, dishCustomerData),
});

/**
 * Sets the given ids to one value and doesn't toggle them. Ids without an entry are ignored, since
 * the map runs over the existing entries and adds none.
 */
export const withTicks = (
  { dishPairing, dishCustomerData }: DishState,
  ids: readonly string[],
  selected: boolean,
): DishState => ({
  dishPairing,
  dishCustomerData: Object.fromEntries(
    Object.entries(dishCustomerData).map(([id, entry]) => [
      id,
      ids.includes(id) ? { ...entry, selected } : entry,
    ]),
  ),
});

/** A dish that sells out while it is shown stays in the list; a sold-out one doesn't join it. */
export function refreshPairing(shown: DishPairing | null, loaded: DishPairing | null): DishPairing | null {
  // With only one pairing at hand there is nothing to compare, so that one is returned unfiltered.
  if (!shown || !loaded) return shown ?? loaded;
  const shownIds = shown.paired_menu_items?.map((dish) => dish.menu_item_id);
  // Order and data come from the loaded pairing; the shown one only supplies ids. If A is shown
  // and the loaded list has A and B, both sold out, A stays and B is left out. A shown dish that
  // is no longer loaded disappears.
  const isListed = (dish: PairedMenuItem) => shownIds?.includes(dish.menu_item_id) || isInStock(dish);
  return { ...loaded, paired_menu_items: loaded.paired_menu_items?.filter(isListed) };
}

const tickedEntries = (entries: DishCustomerData) =>
  Object.values(entries).filter(({ selected }) => selected);

/**
 * Walks the pairing's list and not the entries, so the result keeps the order of the pairing, and
 * an entry without a dish is passed over.
 */
const tickedDishes = (dishes: Maybe<readonly PairedMenuItem[]>, entries: DishCustomerData) =>
  (dishes ?? []).filter((dish) => entries[dish.menu_item_id]?.selected);

export const getDishPrice = (entries: DishCustomerData): number =>
  sum(tickedEntries(entries).map(({ totalPrice }) => totalPrice));

export const getDishMinQty = (entries: DishCustomerData): number | null =>
  lowestLimit(tickedEntries(entries).map(({ maxQty }) => maxQty));

/**
 * Stock isn't looked at here: a ticked dish that has sold out is still returned, so
 * checkDishPairingsInventory has to be asked separately.
 */
export const getAddToCartDish = (
  entries: DishCustomerData,
  pairing: Maybe<DishPairing>,
): PairedMenuItemSelection[] =>
  tickedDishes(pairing?.paired_menu_items, entries).map((dish) => ({
    menu_item_id: dish.menu_item_id,
    menu_item_name: dish.menu_item_name,
    options: (dish.selected_options ?? []).map(({ option_id, option_values }) =>
      toItemOptionSelection(option_id, option_values),
    ),
  }));

/** The ticked dishes, for a request that counts their stock. */
export const transformDishData = (dishes: DishState, exceptId?: string): DishSelection[] =>
  getAddToCartDish(dishes.dishCustomerData, dishes.dishPairing)
    .filter(({ menu_item_id }) => menu_item_id !== exceptId)
    .map(({ menu_item_id, options }) => ({ menu_item_id, options }));

/** For a selection in the counted form. */
export const getPairedOptionValues = (selection: SelectedOptions): PairedOption[] =>
  getFilledEntries(selection).map(({ optionData, selectedValues }) => ({
    option_id: optionData.id,
    freemium: optionData.freemium,
    option_values: selectedValues.map((value) => ({
      id: value.id,
      name: value.name,
      price: value.price,
      max_available_qty: value.max_available_qty,
      usage_quantity_in_cart: value.usage_quantity_in_cart,
      selected_quantity: value.selected_quantity ?? 1,
    })),
  }));

/**
 * The quantity is compared with each value's limit per dish: a value that suffices for 2 dishes is
 * an issue at quantity 3. Without options there is no issue.
 */
export const isChoicesInventoryIssue = (options: Maybe<readonly PairedOption[]>, quantity: number): boolean =>
  valuesOf(options).some((value) => !isInStock(value) || getDishLimit(value) < quantity);

export interface PairingInventory {
  soldOutIds: string[];
  /** How many ticked dishes are sold out or short. */
  oosQty: number;
  /** The first of them. */
  menuName: string;
  /** The dishes that are in stock themselves, while a chosen value isn't. */
  choicesOosIds: string[];
}

/**
 * A ticked dish lands in one group at most: short dishes are left out of choicesOosIds even when
 * their values are short too. soldOutIds covers just the short dishes with no stock at all, so
 * oosQty can be larger than its length.
 */
export function checkDishPairingsInventory(
  dishes: readonly PairedMenuItem[],
  entries: DishCustomerData,
  quantity: number,
): PairingInventory {
  const ticked = tickedDishes(dishes, entries);
  const isShort = (dish: PairedMenuItem) =>
    !isInStock(dish) || isOutOfStock(dish.max_available_qty, dish.usage_quantity_in_cart, quantity);
  const short = ticked.filter(isShort);
  return {
    soldOutIds: short.filter((dish) => !isInStock(dish)).map((dish) => dish.menu_item_id),
    oosQty: short.length,
    menuName: short[0]?.menu_item_name ?? '',
    choicesOosIds: ticked
      .filter((dish) => !isShort(dish) && isChoicesInventoryIssue(dish.selected_options, quantity))
      .map((dish) => dish.menu_item_id),
  };
}
