/*
 * Holds the fixed menus as plain data: a record from a restaurant's id to its list of categories,
 * each filled by calls to `dish`. Options that several dishes share are built first as constants,
 * because the record is evaluated as the module loads and would fail on a constant declared
 * further down. Dishes such as `fries` and `sideSalad` come from the shared module and are listed
 * under several restaurants. The menus written out here close with `drinks(...)`, which may be
 * called with no dishes of its own. `satisfies` checks the shape while keeping the exact ids as
 * the record's keys, so a mistyped id fails to compile.
 */
import { dish } from '../dish';
import type { Menu } from '../menu';
import { adjustments, included, none, oneOf, option, value } from '../options';
import { lemonAndLaurel } from './lemonAndLaurel';
import {
  category,
  coffee,
  dips,
  doneness,
  drinks,
  fries,
  heat,
  lager,
  sideSalad,
  size,
  soda,
  soft,
  wine,
} from './shared';

/**
 * With no `min` among the rules, `option` makes this an OPTIONAL_ADDITION, and a `max` other than
 * 1 makes it a PARTIAL_SELECT. The limit of 3 is one below the number of values, so a burger can't
 * carry them all. The second argument of `value` is dollars, stored as cents: 1.5 becomes 150.
 * Each value's id joins the slugs of the option's name and the value's display name, so renaming
 * either one changes the id under which stock is kept. The Brickyard Double and the Mushroom Melt
 * both use this option, so running out of an extra affects both.
 */
const burgerExtras = option(
  'Extras',
  [value('bacon', 2), value('avocado', 1.5), value('friedEgg', 1.5), value('jalapeno', 0.5)],
  { max: 3 },
);

/**
 * The rules are spread after the defaults in `option`, so the explicit MULTI_SELECT replaces the
 * PARTIAL_SELECT that a `max` of 5 would otherwise give. `free` covers the cheapest units, not the
 * first ones picked: ham at 2.50 with olive and onion at 1 each leaves only the ham to pay, while
 * two toppings alone cost nothing. This is the promise in the description of Your Own Pie, so the
 * text and the number have to change together. The `none` entry has a price of zero and is flagged
 * `isNone`, which marks it as the alternative to every topping above it.
 */
const pizzaToppings = option(
  'Toppings',
  [
    value('pepperoni', 2.5),
    value('ham', 2.5),
    value('mushroom', 1.5),
    value('olive', 1),
    value('pepper', 1),
    value('pineapple', 1),
    value('onion', 1),
    none('Just cheese'),
  ],
  { select: 'MULTI_SELECT', free: 2, max: 5 },
);

/**
 * `oneOf` sets `min` and `max` to 1, which makes this a MANDATORY_CHOICE with SINGLE_SELECT.
 * `included` gives the smaller size one default unit, so the dish opens with a valid choice at no
 * extra cost; the larger one turns a pie of 17.50 into 22.50. Your Own Pie builds its own option
 * with the same name and the same two values, but without a default, so there the customer has to
 * pick. Ids come from names alone, so both options yield the same value ids and draw on the same
 * stock.
 */
const pieSize = oneOf('Pie', [included('12 inches'), value('16 inches', 5)]);

/**
 * The `max` of 5 is above the number of values, so it can only be reached by taking something more
 * than once, which is why the select is MULTI_SELECT. Nothing is free here: two eggs and one pork
 * add 2 + 2 + 3.50, taking a ramen of 16.50 to 24. Repeated units also count elsewhere:
 * `portionUsageOf` records 2 for the egg's id, and `ingredientsWith` adds two egg entries, so
 * calories and sodium rise with each one. The ramen dishes share this one option, and with it the
 * stock of its values.
 */
const ramenExtras = option(
  'In the bowl',
  [value('egg', 2), value('pork', 3.5), value('corn', 1), value('nori', 1)],
  { select: 'MULTI_SELECT', max: 5 },
);

/**
 * These are complete details for a dish, passed as they are to the chickpeas and the dal, so an
 * edit here changes both. `as const` keeps `spice` as the literal 'MEDIUM' instead of widening it
 * to string. In the second option the details override the name but not the ingredient: the
 * customer reads Naan and the id is built from that name, while allergens and nutrition are still
 * looked up under `pita`. That option has neither `min` nor `max`, so both sides may be taken or
 * neither; with both, the chickpeas go from 13.90 to 19.90.
 */
const curry = {
  options: [heat, option('With', [value('rice', 3), value('pita', 3, { name: 'Naan' })])],
  spice: 'MEDIUM',
} as const;

/** The menus of our own restaurants by their id. The first dishes of each are its most popular. */
// prettier-ignore
export const signatureMenus = {
  'lemon-and-laurel': lemonAndLaurel,
  'brickyard-burgers': [
    category('Burgers', [
      dish('The Brickyard Double', 'Two patties, two cheeses, grilled onions', 12.9, 'burger lettuce patty cheddar onion pickle', { options: [burgerExtras], drawer: { Ingredients: adjustments('burger', 'cheddar', 'onion', 'pickle') }, pairings: [fries, soda], rating: 9.5, isLargeCard: true }),
      dish('Mushroom Melt', 'Roasted mushrooms and smoked cheese', 11.9, 'burger patty mozzarella mushroom herbs', { options: [doneness, burgerExtras] }),
      dish('Bacon and Jalapeño Smash', 'It bites back a little', 13.9, 'burger lettuce patty cheddar bacon jalapeno', { spice: 'MEDIUM', tag: 'new' }),
      dish('The Garden Stack', 'A chickpea patty and all the salad', 11.5, 'burger lettuce falafel tomato avocado', { kind: 'preset', options: [oneOf('Patty', [included('falafel'), value('tofu', 0, { stock: 0 }), value('patty', 2)]), option('Salad', [included('lettuce'), included('tomato'), included('avocado'), 'onion'])] }),
      dish('Little Brick', 'One patty, for small hands', 7.5, 'burger patty cheddar ketchup', { nutrition: 'forChildren' }),
    ]),
    category('Sides', [fries, dish('Loaded Fries', 'Cheese, bacon and spring onion', 7.9, 'plate fries cheddar bacon scallion', { options: [dips] }), sideSalad]),
    drinks(dish('Vanilla Malt Shake', 'Too thick for the straw', 6.5, 'glass shake cream cherry', soft), lager),
  ],
  'nonna-brisa': [
    category('Pasta', [
      dish('Sunday Ragu Tagliatelle', 'Beef and pork, eight hours on the stove', 19.5, 'plate pasta ragu parmesan basil', { rating: 9.8, isLargeCard: true, pairings: [sideSalad, wine] }),
      dish('Cacio e Pepe', 'Sheep’s cheese and four kinds of pepper', 17.5, 'plate pasta parmesan peppercorn'),
      dish('Burnt Aubergine Rigatoni', 'Basil and salted ricotta', 16.9, 'plate rigatoni marinara aubergine feta basil'),
      dish('Green Pesto Ribbons', 'Pounded by hand', 17.9, 'plate pasta pesto tomato parmesan', { drawer: { Ingredients: adjustments('parmesan') } }),
    ], { about: 'Rolled and cut this morning' }),
    category('Antipasti', [dish('Mozzarella and Tomatoes', 'With the good oil', 12.5, 'plate tomato mozzarella basil pesto'), dish('Tomato Bruschetta', 'Rubbed with garlic', 8.5, 'toast tomato basil'), sideSalad]),
    category('Dolci', [dish('Lemon Olive Oil Cake', 'With whipped cream', 8.5, 'plate cake cream lemon')]),
    drinks(wine, coffee),
  ],
  'fire-escape-pizza': [
    category('Pies', [
      dish('Rooftop Margherita', 'Tomato, milk mozzarella, basil', 14.9, 'pizza marinara mozzarella basil', { rating: 9.3, isLargeCard: true }),
      dish('Hot Honey Pepperoni', 'Sweet, sharp and crisp', 17.5, 'pizza marinara mozzarella pepperoni chilli honey', { options: [pieSize], spice: 'MILD', servings: 2 }),
      dish('White Pie with Greens', 'Garlic cream, broccoli and lemon', 16.9, 'pizza garlicSauce mozzarella broccoli spinach', { options: [pieSize] }),
      dish('Mushroom and Olive', 'Earthy, with thyme', 16.5, 'pizza marinara mozzarella mushroom olive herbs', { options: [pieSize] }),
      dish('Your Own Pie', 'Two toppings on us', 15, 'pizza marinara mozzarella ham pepper onion', { kind: 'buildYourOwn', options: [oneOf('Pie', ['12 inches', value('16 inches', 5)]), oneOf('Spread', ['marinara', 'garlicSauce', value('pesto', 1)]), pizzaToppings] }),
    ]),
    category('On the Side', [dish('Knots with Butter', 'Six, with parsley', 6.5, 'pan biscuit parmesan herbs'), sideSalad]),
    drinks(lager),
  ],
  'paper-crane': [
    category('Sushi', [
      dish('Twelve-Piece Omakase Box', 'What the market had this morning', 29, 'board nigiri tunaNigiri maki soy', { disclaimer: 'RAW_FOODS', rating: 9.6, isLargeCard: true }),
      dish('Salmon and Avocado Bowl', 'Soy-cured salmon on warm rice', 18.5, 'bowl rice salmon avocado edamame cucumber radish sesame'),
      dish('Crisp Shrimp Hand Rolls', 'Three, with sesame', 15.9, 'board greenMaki shrimp sesame soy'),
      dish('Spicy Tuna Bowl', 'Chilli, mango and nori', 19.5, 'bowl rice tuna mango cabbage cucumber chilliOil scallion', { spice: 'MEDIUM' }),
    ]),
    category('Small Things', [dish('Miso Soup', 'Tofu and spring onion', 4.5, 'bowl miso tofu scallion'), dish('Salted Green Beans', 'Warm', 5.5, 'bowl edamame sesame')]),
    drinks(dish('Roasted Rice Tea', 'Hot, for two', 4.5, 'cup tea', soft)),
  ],
  'golden-ladle': [
    category('Ramen', [
      dish('Toasted Garlic Ramen', 'Creamy chicken broth and a soft egg', 16.5, 'bowl broth noodles pork egg nori corn scallion', { options: [ramenExtras], rating: 9.4, isLargeCard: true }),
      dish('Spicy Sesame Noodles', 'Thick noodles, chilli and peanuts', 15.5, 'bowl redBroth noodles beef spinach egg peanut chilli', { options: [heat, ramenExtras], spice: 'HOT' }),
      dish('Mushroom Miso Ramen', 'Deep, dark and meatless', 15.9, 'bowl miso noodles mushroom tofu broccoli sesame', { options: [ramenExtras] }),
    ]),
    category('Small Plates', [dish('Pan-Fried Dumplings', 'Eight, with black vinegar', 9.5, 'pan dumpling scallion sesame'), dish('Smashed Cucumbers', 'Garlic and chilli oil', 6, 'bowl cucumber chilliOil sesame')]),
    drinks(lager),
  ],
  'casa-alondra': [
    category('Tacos and Burritos', [
      dish('Pineapple Pork Tacos', 'Three, off the spit', 13.5, 'tacos pork pineapple onion herbs lime', { drawer: { Ingredients: adjustments('onion', 'herbs') }, rating: 9.3, isLargeCard: true }),
      dish('Slow Beef Burrito', 'Black beans, rice and pickled onions', 14.5, 'wrap rice beef beans onion avocado', { options: [heat] }),
      dish('Street Corn Tamales', 'Two, steamed in the husk', 10.5, 'plate tamale corn salsa feta herbs'),
      dish('Mushroom Tacos', 'Three, with green salsa', 12.5, 'tacos mushroom avocado radish greenSauce lime'),
    ]),
    category('Para Picar', [dish('Guacamole and Chips', 'Mashed to order', 8.9, 'plate guacamole chips tomato herbs'), dish('Mango with Chilli and Lime', 'Cold and sharp', 6.5, 'bowl mango lime chilli', { spice: 'MILD' })]),
    drinks(lager),
  ],
  'saffron-door': [
    category('From the Pot', [
      dish('Butter Chicken', 'Smoked tomatoes and fenugreek', 17.5, 'pan curry chicken garlicSauce herbs', { rating: 9.5, isLargeCard: true }),
      dish('Chickpeas of the House', 'Ginger, black tea and lime', 13.9, 'bowl curry chickpea onion lime herbs', curry),
      dish('Saffron Lamb Biryani', 'Sealed and baked', 19.5, 'pan pilaf lamb egg almond mint'),
      dish('Yellow Dal', 'With sizzled cumin', 12.5, 'bowl dal spinach chilli chilliOil', curry),
    ]),
    category('Breads', [dish('Garlic Naan', 'Blistered and buttered', 4.5, 'board pita butter herbs')]),
    drinks(dish('Mango Lassi', 'Thick and cold', 5.5, 'glass lassi mango mint', soft)),
  ],
  'honeycomb-chicken': [
    category('Chicken', [
      dish('Half a Fried Chicken', 'With hot honey', 17.9, 'plate friedChicken biscuit pickle honey', { servings: 2, isLargeCard: true }),
      dish('Crunch Sandwich', 'Pickles and slaw on a soft bun', 11.9, 'burger lettuce friedChicken cabbage pickle', { drawer: { Ingredients: adjustments('pickle', 'cabbage') }, pairings: [fries] }),
      dish('Tenders and Dip', 'Five, with a sauce of your choice', 10.9, 'board friedChicken fries mustard', { options: [dips] }),
    ]),
    category('Fixings', [dish('Honey Butter Biscuits', 'Still warm', 4.5, 'plate biscuit butter honey'), dish('Red Slaw', 'Sharp, not creamy', 3.9, 'bowl cabbage carrot herbs'), fries]),
    drinks(),
  ],
  'green-almanac': [
    category('Bowls and Salads', [
      dish('The Orchard Bowl', 'Roasted squash, kale and maple seeds', 14.9, 'bowl kale squash chickpea avocado cabbage walnut', { options: [option('Add a protein', [value('chicken', 4), value('salmon', 6), value('tofu', 3)], { max: 1 })], collection: 'Bright and green', isLargeCard: true }),
      dish('Charred Broccoli Caesar', 'Crisp bread and lemon', 13.5, 'salad greens broccoli crouton parmesan garlicSauce', { drawer: { Ingredients: adjustments('crouton', 'parmesan') } }),
      dish('Strawberry Spinach Salad', 'Goat’s cheese and walnuts', 13.9, 'salad kale strawberry feta walnut', { tag: 'seasonal' }),
      dish('Crisp Tofu and Rice', 'Carrots, beans and sesame', 14.5, 'bowl rice tofu carrot edamame broccoli sesame'),
    ]),
    drinks(dish('Cold-Pressed Greens', 'Apple, cucumber and mint', 6.9, 'glass greenJuice cucumber mint', soft)),
  ],
  'morning-ledger': [
    category('Breakfast', [
      dish('Buttermilk Stack', 'Brown butter and maple syrup', 12.5, 'plate pancakes maple blueberry butter', { isLargeCard: true, pairings: [coffee] }),
      dish('Farm Eggs on Toast', 'Soft eggs, chives and sharp cheese', 11.5, 'toast friedEgg parmesan scallion'),
      dish('Waffle of the Day', 'Ask for the berries', 11.9, 'plate waffle strawberry cream maple'),
      dish('The Full Ledger', 'Eggs, bacon, potatoes and tomatoes', 15.5, 'pan friedEgg bacon potato tomato herbs'),
      dish('Yogurt and Fruit', 'With toasted almonds', 8.5, 'bowl yogurt banana blueberry strawberry almond honey'),
    ]),
    drinks(coffee, dish('Fresh Orange Juice', 'Squeezed at six', 5.5, 'glass juice orange', { ...soft, options: [size] })),
  ],
  'ember-and-oak': [
    category('From the Coals', [
      dish('Oak-Grilled Rib Eye', 'Bone butter and salt', 42, 'board steak butter tomato herbs', { rating: 9.7, isLargeCard: true, pairings: [fries, wine] }),
      dish('Skirt Steak and Fries', 'With green sauce', 28, 'plate steak fries greenSauce', { options: [doneness] }),
      dish('Cedar Salmon', 'With burnt lemon', 27, 'plate salmon broccoli lemon herbs'),
    ]),
    category('Sides', [dish('Charred Greens', 'Lemon and anchovy crumbs', 9.5, 'plate broccoli lemon almond'), fries, sideSalad]),
    drinks(wine, lager),
  ],
  'blue-heron-seafood': [
    category('From the Boats', [
      dish('Warm Lobster Roll', 'Brown butter on a toasted bun', 27, 'roll lobster scallion lemon', { isLargeCard: true }),
      dish('Crab and Corn Chowder', 'With oyster crackers', 14.5, 'bowl chowder crab corn crouton scallion', { options: [size] }),
      dish('Garlic Shrimp', 'With bread for the sauce', 18.9, 'plate shrimp lemon crouton herbs'),
      dish('Mussels in Tomato Broth', 'A pound of them', 19.5, 'pan tomatoSoup mussel herbs', { disclaimer: 'OTHER' }),
      dish('Fish and Chips', 'In a beer batter', 18.5, 'board fish fries lemon garlicSauce'),
    ]),
    drinks(lager),
  ],
  'steam-and-fold': [
    category('Dumplings and Noodles', [
      dish('Soup Dumplings', 'Eight; mind the first bite', 12.9, 'steamer dumpling scallion', { isLargeCard: true }),
      dish('Cold Sesame Noodles', 'Cucumber and chilli oil', 11.5, 'bowl noodles cucumber carrot chilliOil sesame'),
      dish('Fried Rice with Crab', 'Egg and spring onion', 14.9, 'plate friedRice crab edamame scallion'),
      dish('Wontons in Chilli Broth', 'Slippery and numbing', 11.9, 'bowl redBroth dumpling scallion peanut', { spice: 'HOT' }),
    ]),
    drinks(dish('Jasmine Tea', 'A pot', 3.5, 'cup tea mint', soft)),
  ],
  'lotus-lane': [
    category('Curries and Noodles', [
      dish('Green Curry with Shrimp', 'Thai basil and small aubergines', 17.5, 'bowl greenCurry shrimp aubergine chilli basil', { spice: 'HOT', isLargeCard: true }),
      dish('Tamarind Noodles', 'Peanuts, egg and lime', 15.5, 'plate noodles tofu carrot lime peanut scallion', { options: [heat] }),
      dish('Basil Chicken', 'With a crisp egg', 15.9, 'bowl rice chicken friedEgg pepper chilli basil', { options: [heat], spice: 'MEDIUM' }),
    ]),
    category('Sweet', [dish('Mango Sticky Rice', 'Warm coconut cream', 8.5, 'plate rice mango sesame mint')]),
    drinks(),
  ],
  'slow-loaf': [
    category('Sandwiches', [
      dish('Roast Beef and Horseradish', 'Watercress and pickled onions', 14.5, 'sandwich lettuce beef onion garlicSauce', { isLargeCard: true }),
      dish('Three-Cheese Toast', 'With tomato soup', 12.5, 'sandwich cheddar mozzarella tomato'),
      dish('Avocado and Sprouts', 'Lemon and seeds', 11.9, 'toast avocado radish sesame herbs'),
      dish('Ham and Mustard', 'Thick slices of both', 12.9, 'sandwich lettuce ham cheddar pickle mustard'),
    ]),
    category('Soup and Salad', [dish('Roasted Tomato Soup', 'With the ends of the loaf', 7.5, 'bowl tomatoSoup crouton basil', { options: [size] }), sideSalad]),
    drinks(coffee),
  ],
  'sweet-recess': [
    category('From the Oven', [
      dish('Brown Butter Cookies', 'Four, still soft', 8.5, 'plate cookie', { servings: 4, isInPieces: true }),
      dish('Birthday Cupcakes', 'Two, any day of the year', 7.9, 'plate cupcake sprinkles'),
      dish('Salted Caramel Sundae', 'With pretzel crumbs', 8.9, 'bowl vanilla chocolate caramel peanut cherry'),
      dish('Fudge Brownies', 'Corner pieces only', 7.5, 'board brownie strawberry walnut'),
    ]),
    category('From the Freezer', [dish('Three Scoops', 'Choose, or don’t', 7.5, 'bowl vanilla sorbet chocolate mint', { kind: 'buildYourOwn', options: [option('Scoops', ['vanilla', 'chocolate', 'sorbet'], { select: 'MULTI_SELECT', min: 3, max: 3 })] })]),
    drinks(coffee),
  ],
  'tinhouse-tacos': [
    category('After Dark', [
      dish('Crisp Fish Tacos', 'Two, with cabbage and lime', 11.9, 'tacos fish cabbage garlicSauce herbs lime'),
      dish('Midnight Burrito', 'Eggs, beans and green salsa', 10.9, 'wrap pilaf egg beans pepper greenSauce'),
      dish('Tinhouse Nachos', 'For the table, in theory', 10.5, 'pan chips cheddar beans jalapeno salsa', { spice: 'MEDIUM' }),
    ]),
    drinks(lager),
  ],
  'sol-y-mar': [
    category('Paellas', [
      dish('Paella of the Coast', 'Mussels, shrimp and saffron', 26, 'pan pilaf mussel shrimp lemon herbs'),
      dish('Paella of the Garden', 'Artichokes and broad beans', 21, 'pan pilaf pepper edamame tomato lemon'),
    ]),
    drinks(wine),
  ],
  'maple-and-rye': [
    category('From the Bakery', [
      dish('Sour Cherry Pie', 'A whole one', 24, 'plate pie cherry'),
      dish('Rye Croissant', 'With cultured butter', 4.9, 'plate croissant butter'),
    ]),
    drinks(coffee),
  ],
} satisfies Record<string, Menu>;
