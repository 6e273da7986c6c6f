import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import { isLocal } from '../restaurant/restaurant';
import type { PricedDish, RequestedOption } from './dishLine';
import type { Ingredient } from './ingredients';
import type { MenuDish } from './menu';
import type { OptionValue } from './options';

/** Units by the id of a dish or of an option value. */
export type Usage = Readonly<Record<string, number>>;

/** How a dish or an option value differs from the menu's own data. */
export interface StockChange {
  /** Null for unlimited. */
  stock?: number | null;
  /** Taken off the menu, though pages that are open still show it. */
  offline?: boolean;
  missing?: readonly Ingredient[];
}

const createChanges = (): Map<string, StockChange> => new Map();

const changeOf = (backend: Backend, id: string): StockChange => backend.data(createChanges).get(id) ?? {};

export function changeStock(backend: Backend, id: string, change: StockChange): void {
  backend.data(createChanges).set(id, { ...changeOf(backend, id), ...change });
}

/** The units that the kitchen has, whatever lies in carts; null for unlimited. */
export function stockOf(backend: Backend, item: MenuDish | OptionValue): number | null {
  const { stock = ('dish' in item ? item.dish : item).stock ?? null } = changeOf(backend, item.id);
  return stock;
}

export const isOffline = (backend: Backend, id: string): boolean => changeOf(backend, id).offline ?? false;

export const missingIngredientsOf = (backend: Backend, { id, dish }: MenuDish): readonly Ingredient[] =>
  changeOf(backend, id).missing ?? dish.missing ?? [];

/** What one portion takes from the stock. */
export const portionUsageOf = (dishId: string, options: readonly RequestedOption[]): Usage =>
  Object.fromEntries([
    [dishId, 1],
    ...options.flatMap(({ option_values }) =>
      option_values.map((value) => [value.option_value_id, value.quantity]),
    ),
  ]);

/** What these lines take from the stock together. */
export function usageOf(lines: readonly { usage: Usage; quantity: number }[]): Usage {
  const total: Record<string, number> = {};
  for (const { usage, quantity } of lines) {
    for (const [id, units] of Object.entries(usage)) {
      total[id] = (total[id] ?? 0) + units * quantity;
    }
  }
  return total;
}

export interface Shortage {
  /** Absent when the dish itself is short. */
  value?: OptionValue;
  isSoldOut: boolean;
  /** The portions that the stock still allows. */
  portions: number;
}

/** What keeps the kitchen from making so many portions on top of `used`: the scarcest thing, the dish first. */
export function shortageOf(
  backend: Backend,
  priced: PricedDish,
  quantity: number,
  used: Usage = {},
): Shortage | undefined {
  return [undefined, ...priced.choices.map(({ value }) => value)]
    .map((value) => {
      const { id } = value ?? priced;
      const stock = stockOf(backend, value ?? priced) ?? Infinity;
      const left = Math.max(0, stock - (used[id] ?? 0));
      return { value, isSoldOut: stock <= 0, portions: Math.floor(left / (priced.usage[id] ?? 1)) };
    })
    .filter(({ portions }) => portions < quantity)
    .toSorted((a, b) => a.portions - b.portions)[0];
}

const errorCodes = {
  dish: [ErrorCode.OUT_OF_STOCK, ErrorCode.EXCEED_MAX_AVAILABLE_QTY],
  localDish: [ErrorCode.ITEM_UNAVAILABLE, ErrorCode.ITEM_UNAVAILABLE],
  value: [ErrorCode.OPTION_VALUE_OUT_OF_STOCK, ErrorCode.OPTION_VALUE_EXCEED_MAX_AVAILABLE_QTY],
  paired: [ErrorCode.PAIRED_ITEM_OUT_OF_STOCK, ErrorCode.PAIRED_ITEM_EXCEED_MAX_AVAILABLE_QTY],
} as const;

/** Rejects a dish, or one of the dishes paired with it, that the stock doesn't allow on top of `used`. */
export function checkStock(
  backend: Backend,
  dishAndPairings: readonly PricedDish[],
  quantity: number,
  used: Usage = {},
): void {
  dishAndPairings.forEach((priced, at) => {
    const earlier = dishAndPairings.slice(0, at).map(({ usage }) => ({ usage, quantity }));
    const shortage = shortageOf(
      backend,
      priced,
      quantity,
      usageOf([{ usage: used, quantity: 1 }, ...earlier]),
    );
    if (shortage) {
      const kind = shortage.value ? 'value' : isLocal(priced.restaurant) ? 'localDish' : 'dish';
      const [soldOut, short] = errorCodes[at > 0 ? 'paired' : kind];
      const { name } = shortage.value ?? priced.dish;
      throw shortage.isSoldOut
        ? new BackendError(soldOut, `${name} is sold out.`)
        : new BackendError(short, `We are running low on ${name}.`);
    }
  });
}
