/*
 * Builds the menus of the Local restaurants. localMenuOf gives one diner a full menu with all-day
 * categories and three timed servings, and gives any other restaurant a single category with its
 * own dishes. Dishes that stand in more than one category are constants, because the serving hours
 * are found by looking for the same dish object in each menu.
 */
import type { LocalRestaurant } from '../../restaurant/restaurant';
import { dish } from '../dish';
import type { Category, Menu, Serving } from '../menu';
import { included, oneOf, type Option, option, value } from '../options';

/** The group is offered only under this value of another group. */
const under = (parent: string, group: Option): Option => ({ ...group, parent });

/**
 * Rounding keeps the cents whole where the product falls just short, as 0.29 * 100 does. The first
 * entry becomes the default size.
 */
const sizes = (...entries: [name: string, dollars: number][]) =>
  entries.map(([name, dollars]) => ({ name, cents: Math.round(dollars * 100) }));

/**
 * All the copies get the same Serving object, which is what makes them one menu. The lists of
 * dishes aren't copied, so a dish keeps its identity.
 */
const servedAs = (serving: Serving, categories: readonly Category[]): Menu =>
  categories.map((category) => ({ ...category, serving }));

/**
 * A parent is written as the option's id, a dot and the value's id, so renaming "Main" or "Steak"
 * means changing it too. The groups nest: Steak opens "On top", and its pepper sauce opens "Sauce
 * served". Each side costs 2.50 and two are free, so the most allowed, four, add 5 dollars.
 */
const bluePlate = dish(
  'Blue Plate Special',
  'A main and two sides, the way you like them',
  14.5,
  'plate steak potato broccoli',
  {
    variations: sizes(['Regular', 0], ['Hungry', 4]),
    options: [
      oneOf('Main', ['Meatloaf', 'Roast chicken', value('Steak', 5)]),
      under('main.steak', oneOf('Cooked', ['Rare', 'Medium', 'Well done'])),
      under(
        'main.steak',
        option('On top', [value('Pepper sauce', 1.5), value('Fried onions', 1)], { max: 2 }),
      ),
      under('on-top.pepper-sauce', oneOf('Sauce served', ['Poured over', value('In a jug', 0.5)])),
      option('Sides', [value('Mashed potatoes', 2.5), value('Coleslaw', 2.5), value('Green beans', 2.5)], {
        select: 'MULTI_SELECT',
        free: 2,
        max: 4,
      }),
    ],
  },
);

/**
 * It stands only on the breakfast menu, so rejectOutsideMenuHours refuses it at other times.
 */
const pancakes = dish(
  'Buttermilk Pancakes',
  'With butter and warm syrup',
  8.5,
  'plate pancakes butter maple',
  {
    variations: sizes(['Short stack', 0], ['Tall stack', 3]),
    options: [option('Toppings', [value('blueberry', 1.5), value('banana', 1), value('walnut', 1)])],
  },
);

/**
 * Even with one size its id must be sent, because readVariation throws for a dish with variations
 * when none is matched.
 */
const shake = dish('Malted Shake', 'The rest comes in the tin', 6, 'glass shake cherry', {
  variations: sizes(['Regular', 0]),
  options: [oneOf('Flavor', [included('Plain malt'), 'Cocoa', value('Black and white', 0.5)])],
});

/**
 * It is listed under the all-day drinks and again at breakfast. As one object it appears once in
 * dishesOf and has the periods of both menus.
 */
const coffee = dish('Diner Coffee', 'Hot, and plenty of it', 2.5, 'glass coffee', {
  variations: sizes(['Small', 0], ['Large', 1]),
});

const fries = dish('Disco Fries', 'Gravy and melted cheese', 8, 'plate fries mozzarella herbs');

/**
 * Categories without a serving come first and follow the restaurant's own hours. The two called
 * "Drinks" belong to different menus.
 */
const blueDoorDiner = (classics: Category['dishes']): Menu => [
  { name: 'Classics', about: 'On the menu since the door was green', dishes: classics },
  {
    name: 'Plates',
    dishes: [
      bluePlate,
      dish('Chicken and Waffles', 'With hot honey', 15, 'plate waffle friedChicken honey'),
      dish('Friday Fish', 'With fries and lemon, while it lasts', 16, 'plate fish fries lemon', { stock: 0 }),
    ],
  },
  {
    name: 'On the side',
    dishes: [fries, dish('Garden Salad', 'For the conscience', 6, 'bowl greens tomato cucumber')],
  },
  { name: 'Drinks', dishes: [shake, coffee, dish('Lemonade', 'Squeezed here', 4, 'glass lemonade lemon')] },
  ...servedAs({ name: 'Breakfast', hours: 'breakfast' }, [
    {
      name: 'From the griddle',
      dishes: [pancakes, dish('Waffle', 'With strawberries', 9, 'plate waffle strawberry cream')],
    },
    { name: 'Drinks', dishes: [coffee] },
  ]),
  ...servedAs({ name: 'Lunch', hours: 'lunch' }, [
    {
      name: 'Counter lunch',
      dishes: [
        dish('Club Sandwich', 'Three storeys high', 12, 'sandwich chicken bacon lettuce tomato'),
        dish('Tomato Soup', 'With a toasted cheese', 9, 'bowl tomatoSoup crouton basil'),
      ],
    },
  ]),
  ...servedAs({ name: 'Late night', hours: 'night' }, [
    {
      name: 'After hours',
      dishes: [dish('Midnight Melt', 'Beef, onions and cheddar', 11, 'sandwich patty onion cheddar'), fries],
    },
  ]),
];

/** One diner has every kind of menu and option; the other partners serve their few dishes whenever they are open. */
export const localMenuOf = (id: string, { dishes }: LocalRestaurant): Menu =>
  id === 'blue-door-diner' ? blueDoorDiner(dishes) : [{ name: 'Menu', dishes }];
