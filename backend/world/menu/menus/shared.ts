/*
 * Holds the drinks, sides, options and small helpers that menus have in common. A shared dish is
 * one object on every menu that lists it, and gets a separate id for each restaurant only when
 * menuDishOf joins them.
 */
import { type Dish, dish } from '../dish';
import type { Category } from '../menu';
import { included, none, oneOf, option, value } from '../options';

export const soft = { subType: 'NON_ALCOHOLIC_BEVERAGE' } as const;
/**
 * The unknown nutrition makes the search report that no nutrition data is available.
 */
export const alcohol = { subType: 'ALCOHOLIC_BEVERAGE', nutrition: 'unknown' } as const;

export const heat = oneOf('Heat', ['Mild', included('Medium'), 'Hot'], { type: 'DISH_PREFERENCE' });
export const size = oneOf('Size', [included('Regular'), value('Large', 1.5)]);
export const doneness = oneOf('Cooked', ['Rare', 'Medium rare', 'Medium', 'Well done'], {
  type: 'PREPARATION_REQUEST',
});
/**
 * One dip is free and four are the most.
 */
export const dips = option(
  'Dips',
  [
    value('ketchup', 0.5),
    value('garlicSauce', 0.75),
    value('honey', 1),
    value('mustard', 0.5),
    none('No dip'),
  ],
  { select: 'MULTI_SELECT', type: 'ON_THE_SIDE', free: 1, max: 4 },
);

export const water = dish('Sparkling Water', '', 2.5, 'glass water lime', soft);
export const soda = dish('Black Cherry Soda', 'Made in small batches', 3.5, 'glass cola cherry', soft);
/**
 * A large one comes to 5.40: 3.90 and the 1.50 of the shared size option.
 */
export const icedTea = dish('Peach Iced Tea', 'Brewed overnight', 3.9, 'glass icedTea lemon', {
  ...soft,
  options: [size],
});
export const coffee = dish('Flat White', 'A double shot', 4.5, 'cup coffee', soft);
export const lager = dish('Harbor Lager', 'Crisp and cold, 4.8%', 7, 'glass beer', alcohol);
export const wine = dish('House Red', 'A generous glass', 11, 'glass wine', alcohol);
export const fries = dish('Sea Salt Fries', 'Twice fried', 4.9, 'board fries ketchup');
export const sideSalad = dish('Little Green Salad', 'Lemon and oil', 5.5, 'salad greens cucumber radish');

/**
 * The details are spread last, so they win over the name and dishes given before them.
 */
export const category = (name: string, dishes: Dish[], details: Partial<Category> = {}): Category => ({
  name,
  dishes,
  ...details,
});

/**
 * A menu's own drinks come before the three shared ones.
 */
export const drinks = (...own: Dish[]): Category => category('Drinks', [...own, icedTea, soda, water]);
