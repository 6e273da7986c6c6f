/*
 * Turns the saved favourites of a user into priced dishes and filled bundles, and those into the
 * summaries of a restaurant's page. Two constant tables hold the choices, keyed by user and then
 * by the id of the dish or bundle. The lookups start from the restaurant's menu and not from the
 * tables, so a saved id that the menu lacks is passed over without an error.
 */
import type { BundleItemSummary, MenuItemSummary } from '@/module/restaurantDetail/type';
import type { Backend } from '../../index';
import type { Ordering } from '../restaurant/ordering';
import type { Restaurant } from '../restaurant/restaurant';
import { bundlesOf, offersOf } from './bundle';
import type { FilledBundle } from './bundleLine';
import { goToBundleSummaryOf } from './bundleRecords';
import { dietsFor, optionsOf } from './dish';
import { describeChoices, type PricedDish, priceChoices, selectionOf, usualChoicesOf } from './dishLine';
import { dishSummaryOf } from './dishSummary';
import { dishesOf } from './menu';
import { ingredientsWith } from './nutrition';
import { isOffline, shortageOf } from './stock';

/** What a customer orders again and again: the ids of the chosen values by the dish's id. */
const goTos: Readonly<Record<string, Readonly<Record<string, readonly string[]>>>> = {
  'user-maya': {
    'lemon-and-laurel.charcoal-chicken-shawarma': ['leave-out.no-pickled-onions', 'add-more.extra-pickles'],
    'lemon-and-laurel.build-your-own-bowl': ['base.mixed-greens', 'protein.braised-lamb', 'toppings.feta'],
    // The shrimp is sold out, so this one has to be opened and changed.
    'lemon-and-laurel.the-laurel-bowl': ['base.saffron-rice', 'protein.shrimp', 'dressing.tahini'],
    'lemon-and-laurel.orange-and-almond-cake': [],
    'brickyard-burgers.the-brickyard-double': ['extras.bacon'],
    'brickyard-burgers.sea-salt-fries': [],
  },
};

/** The units of each offer, by the bundle's id. Its dishes come with their usual options. */
const goToBundles: Readonly<Record<string, Readonly<Record<string, Readonly<Record<string, number>>>>>> = {
  'user-maya': {
    'lemon-and-laurel.mezze-trio': {
      'small-plates.burnt-aubergine': 1,
      'small-plates.crisp-lemon-potatoes': 2,
    },
  },
};

export function goToDishesOf(restaurant: Restaurant, userId: string | undefined): PricedDish[] {
  return dishesOf(restaurant).flatMap((item) => {
    // Without a user id no entry is found. An empty list is still an entry: the orange and almond
    // cake is kept, with no choices.
    const valueIds = goTos[userId ?? '']?.[item.id];
    if (!valueIds) {
      return [];
    }
    // Walking the dish's own options gives the choices in the menu's order and drops a saved id
    // that no option has. Each value counts as one unit.
    const choices = optionsOf(item.dish).flatMap((option) =>
      option.values
        .filter(({ id }) => valueIds.includes(id))
        .map((value) => ({ option, value, quantity: 1 })),
    );
    return priceChoices(item, choices);
  });
}

/**
 * The hop-up flag is set only if the shortage for one unit names a value. A shortage that names
 * none leaves it false.
 */
export const goTosOf = (backend: Backend, restaurant: Restaurant, ordering: Ordering): MenuItemSummary[] =>
  goToDishesOf(restaurant, ordering.userId).map((priced) => ({
    ...dishSummaryOf(backend, priced, ordering.address),
    go_tos_menu_item_info: {
      option_value_description: describeChoices(priced.choices),
      should_hop_up: shortageOf(backend, priced, 1)?.value !== undefined,
      options: selectionOf(priced.choices),
      go_tos_diets: dietsFor(ingredientsWith(priced.dish, priced.choices)),
    },
  }));

export const savedBundlesOf = (
  backend: Backend,
  restaurant: Restaurant,
  userId: string | undefined,
): FilledBundle[] =>
  bundlesOf(restaurant).flatMap((item) => {
    const saved = goToBundles[userId ?? '']?.[item.id];
    // An offline bundle is left out as a whole.
    if (!saved || isOffline(backend, item.id)) return [];
    const picks = offersOf(backend, item).flatMap((offer) => {
      // An offer that isn't saved has no units and is dropped. For the Mezze Trio, 1 aubergine and
      // 2 potatoes make the 3 plates that its limits ask for.
      const units = saved[offer.id];
      return units ? { offer, units, priced: priceChoices(offer.item, usualChoicesOf(offer.item.dish)) } : [];
    });
    // The bundle is returned even when no saved offer was found, with an empty list of picks.
    return { ...item, picks };
  });

export const goToBundlesOf = (
  backend: Backend,
  restaurant: Restaurant,
  ordering: Ordering,
): BundleItemSummary[] =>
  savedBundlesOf(backend, restaurant, ordering.userId).map((saved) =>
    goToBundleSummaryOf(backend, saved, ordering.address),
  );
