/*
 * Makes a menu of any length by repeating the dishes of the signature menus and cutting them into
 * numbered categories.
 */
import type { Dish } from './dish';
import type { Menu } from './menu';
import { signatureMenus } from './menus/signatureMenus';
import { option, value } from './options';

const DISHES_IN_CATEGORY = 15;

const toppings = ['tomato', 'olive', 'feta', 'avocado', 'corn', 'mushroom', 'egg', 'onion'];

const upTo = (count: number): number[] => Array.from({ length: count }, (_, at) => at);

/**
 * The toppings repeat after eight, so the ninth is tomato again; its name, "Topping 9", keeps it
 * apart from the first.
 */
const withToppings = (dish: Dish, count: number): Dish => ({
  ...dish,
  name: 'Everything Plate',
  drawer: {},
  options: [
    option(
      'Everything',
      upTo(count).map((at) =>
        value(toppings[at % toppings.length] ?? '', 0.5, { name: `Topping ${at + 1}` }),
      ),
      { select: 'MULTI_SELECT', free: 3 },
    ),
  ],
});

/** A menu for a benchmark, of numbered copies of real dishes. With `optionValues` the first dish has so many. */
export function largeMenu(dishCount: number, optionValues = 0): Menu {
  const real = Object.values<Menu>(signatureMenus).flatMap((menu) => menu.flatMap(({ dishes }) => dishes));
  // With 30 real dishes, a count of 40 takes two rounds, 60 dishes, and cuts them to 40. Pairings
  // and kits are cleared because they would point at the original dishes, not at these copies.
  const dishes = upTo(Math.ceil(dishCount / real.length))
    .flatMap(() => real)
    .slice(0, dishCount)
    .map((dish, at): Dish => ({
      ...dish,
      name: `${dish.name} ${at + 1}`,
      pairings: undefined,
      kits: undefined,
    }))
    .map((dish, at) => (at === 0 && optionValues > 0 ? withToppings(dish, optionValues) : dish));
  // 40 dishes make three categories, of 15, 15 and 10.
  return upTo(Math.ceil(dishCount / DISHES_IN_CATEGORY)).map((at) => ({
    name: `Category ${at + 1}`,
    dishes: dishes.slice(at * DISHES_IN_CATEGORY, (at + 1) * DISHES_IN_CATEGORY),
  }));
}
