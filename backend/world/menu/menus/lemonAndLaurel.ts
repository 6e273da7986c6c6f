/*
 * Puts together the menu of Lemon & Laurel from dishes of its own, drinks and options shared with
 * other menus, and its bundles. Dishes that are also pairings are constants, so that the pairing
 * and the category hold the same object. Names matter beyond display: the bundles refer to dishes
 * by name and the saved go-tos by ids that follow the names, so a renamed dish has to be changed
 * there too. Prices are in dollars here, while the bundles count in cents.
 */
import { dish } from '../dish';
import type { Menu } from '../menu';
import { adjustments, included, none, oneOf, option, value } from '../options';
import { lemonAndLaurelBundles } from './bundles';
import { alcohol, category, heat, icedTea, lager, size, soda, soft, water, wine } from './shared';

/**
 * One object serves as a pairing of two dishes and as an entry under Drinks. The Dinner for Two
 * offers it by this name.
 */
const lemonade = dish('Mint Lemonade', 'Pressed to order', 4.5, 'glass lemonade lemon mint', soft);

/**
 * It stands under Mezze and among the shawarma's pairings, and two bundles offer it by name.
 */
const hummus = dish(
  'Hummus and Warm Pita',
  'Whipped smooth, with chilli oil',
  8.5,
  'plate hummus chickpea pita chilliOil herbs',
  {
    options: [option('On top', [value('lamb', 4), value('mushroom', 2), value('egg', 1.5)])],
  },
);

/**
 * The Dinner for Two and the Mezze Trio offer it by this name, and a saved Mezze Trio holds two
 * units under an id that follows it.
 */
const potatoes = dish('Crisp Lemon Potatoes', 'Oregano and plenty of salt', 6.5, 'plate potato lemon herbs', {
  options: [oneOf('Sauce', ['garlicSauce', 'tahini', value('greenSauce', 0.5)])],
});

/**
 * The stock of 3 belongs to the dish itself. Under a new name the saved go-to for it would no
 * longer be found and would drop out silently.
 */
const cake = dish('Orange and Almond Cake', 'Soaked in syrup', 7.5, 'plate cake orange almond', { stock: 3 });

/**
 * The pairings hold dish objects and not names, so those four have to be declared above. The
 * rating of 9.6 is over the bound of 9.4 and earns the "Top rated" text.
 */
const shawarma = dish(
  'Charcoal Chicken Shawarma',
  'Garlic sauce, pickles and a warm pita',
  15.5,
  'plate chicken pita tomato pickle onion garlicSauce herbs',
  {
    drawer: {
      Ingredients: adjustments('pita', 'pickle', 'onion', 'garlicSauce'),
      Serving: [option('On the side', ['Sauce on the side', 'Pickles on the side'], { type: 'ON_THE_SIDE' })],
    },
    pairings: [hummus, potatoes, lemonade, cake],
    rating: 9.6,
    tag: 'chefsPick',
    isLargeCard: true,
  },
);

/**
 * Makes the same four groups for the bowl that is built from nothing and for the preset one, so
 * that a change to a price or limit reaches both. Each call makes new options and shares none
 * between the bowls.
 */
const bowlOptions = (isPreset: boolean) => {
  // Both helpers take the same arguments, which lets one list serve twice. For the preset, pilaf,
  // falafel, tomato, cucumber and tahini are marked as included, just the ingredients in the
  // recipe of The Laurel Bowl. For the other bowl they are plain values like the rest.
  const usual = isPreset ? included : value;
  // The protein needs at least one pick, so "No protein" is the answer for a customer who wants
  // none. Of the toppings up to six may be picked and three are free, which is what the
  // description of Build Your Own Bowl promises; five toppings leave two to pay for.
  return [
    oneOf('Base', [usual('pilaf'), 'rice', 'greens', value('hummus', 1)]),
    option(
      'Protein',
      [
        usual('falafel'),
        value('chicken', 2),
        value('lamb', 4, { stock: 3 }),
        value('shrimp', 4.5, { stock: 0 }),
        none('No protein'),
      ],
      { select: 'MULTI_SELECT', min: 1, max: 2 },
    ),
    option(
      'Toppings',
      [
        usual('tomato', 0.5),
        usual('cucumber', 0.5),
        value('onion', 0.5),
        value('olive', 0.75),
        value('feta', 1.25),
        value('avocado', 2),
        value('crouton', 0.5),
        none('No toppings'),
      ],
      { select: 'MULTI_SELECT', free: 3, max: 6 },
    ),
    option('Dressing', [usual('tahini'), 'garlicSauce', 'greenSauce', 'chilliOil'], { max: 2 }),
  ];
};

/**
 * The const assertion keeps 'pdf' a literal type; without it the property would widen to string
 * when it is spread into a dish. The two kits add cooking minutes and so become MEAL_KIT, while
 * the Weeknight Box adds the kits themselves and becomes MEAL_KIT_BOX.
 */
const cookAtHome = { servings: 2, nutrition: 'pdf' } as const;

// prettier-ignore
const kits = [
  dish('Shakshuka Kit', 'Eggs baked in a peppery sauce', 22, 'pan tomatoSoup friedEgg feta herbs', { ...cookAtHome, cookingMinutes: 25, tag: 'new' }),
  dish('Lemon Salmon Kit', 'One tray, very little washing up', 29, 'plate salmon potato broccoli lemon', { ...cookAtHome, cookingMinutes: 30 }),
];

/** The menu to try things on: it has every kind of section, card, badge, option and stock. */
// prettier-ignore
export const lemonAndLaurel: Menu = [
  category('From the Charcoal', [
    shawarma,
    dish('Crisp Falafel Plate', 'Green herbs inside, tahini and chopped salad', 13.9, 'plate falafel cucumber tomato cabbage tahini herbs', { rating: 9.2, collection: 'Bright and green' }),
    dish('Lamb and Apricot Rice', 'Slow-braised shoulder with toasted almonds', 18.5, 'bowl pilaf lamb apricot almond pomegranate mint', { options: [heat, option('Add', [value('yogurt', 1), value('pita', 1.5)])], spice: 'MILD', rating: 9.5 }),
    dish('The Long Table Platter with Chicken, Lamb, Falafel and Every Pickle in the House', 'Everything from the grill on one board, with enough warm bread, sauces and salad for three hungry people or four polite ones', 46, 'board chicken lamb falafel pita pickle olive tomato onion garlicSauce', { servings: 3, spice: 'HOT', rating: 9.7, tag: 'seasonal', collection: 'For a cold evening', disclaimer: 'OTHER' }),
    dish('Harissa Shrimp', 'Blistered, with burnt lemon', 19, 'pan shrimp lemon chilli herbs', { spice: 'MEDIUM', stock: 0 }),
  ], { about: 'Cooked over coals and carved to order', flag: 'RESTAURANT_FEATURED' }),
  category('Bowls', [
    dish('Build Your Own Bowl', 'A base, a protein and three toppings on us', 12.5, 'bowl pilaf chicken tomato avocado olive feta greenSauce', { kind: 'buildYourOwn', options: bowlOptions(false), drawer: { Seasoning: [option('Finish', ['herbs', 'sesame', value('almond', 0.5)])] }, isLargeCard: true }),
    dish('The Laurel Bowl', 'Falafel on saffron rice, the way we eat it', 13.5, 'bowl pilaf falafel tomato cucumber tahini', { kind: 'preset', options: bowlOptions(true), pairings: [lemonade], rating: 9.4, isLargeCard: true }),
    dish('Garden Fattoush', 'Tomatoes, sumac and broken pita', 10.9, 'salad greens tomato cucumber radish crouton pomegranate mint', { drawer: { Ingredients: adjustments('crouton', 'radish') }, isDrawerOpen: true, missing: ['radish'] }),
    dish('Seared Tuna Salad', 'Pink in the middle, with olives and egg', 17.9, 'salad kale tuna egg olive tomato', { disclaimer: 'RAW_FOODS', nutrition: 'pdf', tag: 'new', stock: 2 }),
  ]),
  category('Mezze', [
    hummus,
    potatoes,
    dish('Burnt Aubergine', 'On cold yogurt', 9, 'plate yogurt aubergine pomegranate mint', { nutrition: 'fixed', drawer: { Ingredients: adjustments('pomegranate') } }),
    dish('Marinated Olives and Feta', 'Orange peel and thyme', 6, 'bowl olive feta herbs'),
    dish('Falafel by the Piece', 'Five, straight from the fryer', 7, 'board falafel tahini', { servings: 5, isInPieces: true, stock: 0 }),
    dish('Red Lentil Soup', 'Cumin and lemon', 7.5, 'bowl dal lemon chilliOil herbs', { options: [size], hasVideo: true }),
  ], { about: 'Small plates for the middle of the table', isCarousel: true, flag: 'SPOTLIGHT' }),
  category('Set Meals', [], { about: 'A whole meal for one price', bundles: lemonAndLaurelBundles }),
  category('Cook at Home', [
    ...kits,
    dish('Weeknight Box', 'Two dinners for two', 46, 'board salmon egg tomato broccoli lemon feta', { ...cookAtHome, kits }),
    dish('Slow Lamb Shoulder', 'Cooked for twelve hours; you do the last ten minutes', 34, 'pan lamb potato carrot herbs', { servings: 2, disclaimer: 'SOUS_VIDE', instructions: ['Heat the oven to <em>450°F</em>.', 'Tip the lamb and its juices into a dish.', 'Roast for ten minutes, until the edges are crisp.'] }),
  ], { hasNoQuickAdd: true }),
  category('Sweets', [cake, dish('Yogurt with Honey', 'And walnuts', 6, 'bowl yogurt apricot walnut honey')]),
  category('Drinks', [lemonade, icedTea, soda, water, lager, wine, dish('Orange Spritz', 'Bitter and bright', 10, 'glass juice orange mint', alcohol)]),
];
