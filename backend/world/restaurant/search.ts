import type { Backend } from '../../index';
import { bundlesOf } from '../menu/bundle';
import { dishesOf, type MenuDish, menuDishOf } from '../menu/menu';
import { isOffline } from '../menu/stock';
import { fits, wordsOf } from '../words';
import type { Listing } from './listings';

export interface Hit {
  listing: Listing;
  /** Empty when the restaurant itself is what matched. */
  dishes: MenuDish[];
}

/** "tacos" finds a taco too. */
const stemOf = (query: string): string => query.replace(/(?<=\p{L}{3})s\b/giu, '');

export const matches = (text: string, query: string): boolean =>
  wordsOf(query).length > 0 && fits(text, stemOf(query));

export const isNamed = ({ restaurant }: Listing, query: string): boolean =>
  matches(`${restaurant.name} ${restaurant.cuisine}`, query);

/** The menu's dishes, and after them its bundles. */
export const dishesOnOffer = (backend: Backend, { restaurant }: Listing): MenuDish[] =>
  [
    ...dishesOf(restaurant),
    ...bundlesOf(restaurant).map(({ bundle }) => menuDishOf(restaurant, bundle)),
  ].filter(({ id }) => !isOffline(backend, id));

/** Restaurants of that name or cuisine come first, then those with the most dishes that match. */
export function search(backend: Backend, listings: readonly Listing[], query: string): Hit[] {
  const rankOf = ({ listing, dishes }: Hit) => (isNamed(listing, query) ? 1_000 : 0) + dishes.length;
  return listings
    .map((listing) => {
      const all = dishesOnOffer(backend, listing);
      const byName = all.filter(({ dish }) => matches(dish.name, query));
      const byDescription = all.filter(({ dish }) => matches(`${dish.name} ${dish.about}`, query));
      return { listing, dishes: [...new Set([...byName, ...byDescription])] };
    })
    .filter((hit) => rankOf(hit) > 0)
    .toSorted((one, other) => rankOf(other) - rankOf(one));
}

/** The words of all cuisines, restaurants and dishes, the most frequent first. */
export function vocabularyOf(listings: readonly Listing[]): string[] {
  const counts = new Map<string, number>();
  for (const { restaurant } of listings) {
    const names = [restaurant.cuisine, restaurant.name, ...dishesOf(restaurant).map(({ dish }) => dish.name)];
    wordsOf(names.join(' ')).forEach((word) => counts.set(word, (counts.get(word) ?? 0) + 1));
  }
  return [...counts]
    .filter(([word]) => word.length > 3)
    .toSorted(([, one], [, other]) => other - one)
    .map(([word]) => word);
}

/** One letter is missing, extra or wrong, or two are swapped. */
function isTypo(typed: string, word: string): boolean {
  let same = 0;
  while (same < typed.length && typed[same] === word[same]) same += 1;
  const [one, other] = [typed.slice(same), word.slice(same)];
  return (
    one === other.slice(1) ||
    one.slice(1) === other ||
    one.slice(1) === other.slice(1) ||
    one === `${other[1]}${other[0]}${other.slice(2)}`
  );
}

export function correctSpelling(listings: readonly Listing[], query: string): string {
  const vocabulary = vocabularyOf(listings);
  const correct = (typed: string) =>
    vocabulary.includes(typed) ? typed : (vocabulary.find((word) => isTypo(typed, word)) ?? typed);
  return wordsOf(query).map(correct).join(' ');
}
