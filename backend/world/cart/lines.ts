import type { CartBundleChoice } from '@/module/bundle_detail/type';
import type { CartOptionSelection } from '@/service/api/records/cart';
import type { InventoryStatusView } from '@/shared/vocabulary/item';
import { portionUsageOf, type Usage, usageOf } from '../menu/stock';
import type { Restaurant } from '../restaurant/restaurant';

/** What a customer asks for, as the app sends it. A bundle has `choices`; a dish has the other details. */
export interface Selection {
  itemId: string;
  quantity: number;
  options: CartOptionSelection[];
  variationId?: string | null;
  instructions?: string | null;
  choices?: CartBundleChoice[];
}

/** What the menu says about a selection. */
export interface PricedItem {
  name: string;
  /** Its image is made from this. */
  recipe: string;
  /** In cents, with everything that was chosen. */
  unitPrice: number;
  isAlcohol: boolean;
  /** What was chosen, in words: one text for a dish, one for each dish of a bundle. `<b>` marks bold text. */
  descriptions: string[];
}

/** A dish, a bundle or an item of a Local restaurant. An order keeps its lines in the same form. */
export interface CartLine extends Selection, PricedItem {
  id: string;
  restaurant: Restaurant;
  /** How many of the units were added from the cart page's quick additions. */
  upsellQuantity: number;
}

/** How a line stands with today's menu and stock. */
export interface LineReview {
  line: CartLine;
  /** "CHANGED": the menu no longer allows what was chosen. */
  problem?: Exclude<InventoryStatusView, 'SUFFICIENT'> | 'OFF_THE_MENU' | 'CHANGED';
  /** The units that the stock allows. */
  portions?: number;
  /** The option value, or the dish of a bundle, that is short. */
  shortPart?: { id: string; name: string };
  /** The option value of that dish of a bundle, when the dish itself isn't short. */
  shortValue?: { id: string; name: string };
}

export const isBundle = ({ choices }: Pick<Selection, 'choices'>): boolean => choices !== undefined;

/** What the lines take from the stock; a bundle takes its dishes. */
export const usageIn = (lines: readonly CartLine[]): Usage =>
  usageOf(
    lines.flatMap(({ itemId, options, quantity, choices }) =>
      choices
        ? choices
            .flatMap(({ values }) => values)
            .map((dish) => ({
              usage: portionUsageOf(dish.menu_item_id, dish.options),
              quantity: dish.quantity,
            }))
        : { usage: portionUsageOf(itemId, options), quantity },
    ),
  );

export const sum = (amounts: readonly number[]): number => amounts.reduce((total, one) => total + one, 0);

export const linePriceOf = ({ unitPrice, quantity }: CartLine): number => unitPrice * quantity;

export const subtotalOf = (lines: readonly CartLine[]): number => sum(lines.map(linePriceOf));

export const unitsIn = (lines: readonly CartLine[]): number => sum(lines.map(({ quantity }) => quantity));

export const hasAlcohol = (lines: readonly CartLine[]): boolean => lines.some(({ isAlcohol }) => isAlcohol);

export const foodIn = (lines: readonly CartLine[]): CartLine[] => lines.filter(({ isAlcohol }) => !isAlcohol);

export const restaurantsIn = (lines: readonly CartLine[]): Restaurant[] => [
  ...new Map(lines.map(({ restaurant }) => [restaurant.id, restaurant])).values(),
];

export const linesFrom = (restaurant: Restaurant, lines: readonly CartLine[]): CartLine[] =>
  lines.filter((line) => line.restaurant.id === restaurant.id);
