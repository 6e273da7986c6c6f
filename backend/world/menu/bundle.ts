import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { Restaurant } from '../restaurant/restaurant';
import { restaurantsOf } from '../restaurant/restaurants';
import { slugOf } from '../words';
import type { Dish } from './dish';
import { dishesOf, type MenuDish } from './menu';
import { isOffline, stockOf, type Usage } from './stock';

/** A dish of the same menu, as a bundle offers it. */
export interface Offer {
  dishName: string;
  /** The surcharge for each unit. */
  cents?: number;
  /** The units that come with the bundle, in a preset choice. */
  units?: number;
}

export interface BundleChoice {
  name: string;
  offers: readonly Offer[];
  /** Absent for the preset choice, whose dishes are fixed. */
  limits?: { min: number; max: number | null };
  /** One dish may be picked several times. */
  allowsRepeats?: true;
}

export interface Bundle extends Pick<
  Dish,
  'name' | 'about' | 'cents' | 'recipe' | 'tag' | 'rating' | 'isLargeCard'
> {
  choices: readonly BundleChoice[];
}

export interface MenuBundle {
  id: string;
  restaurant: Restaurant;
  bundle: Bundle;
}

/** An offer with its dish from the menu. */
export interface OfferedDish extends Offer {
  id: string;
  choice: BundleChoice;
  item: MenuDish;
}

export const isBundle = (dish: Dish | Bundle): dish is Bundle => 'choices' in dish;

export const menuBundleOf = (restaurant: Restaurant, bundle: Bundle): MenuBundle => ({
  id: `${restaurant.id}.${slugOf(bundle.name)}`,
  restaurant,
  bundle,
});

export const bundlesOf = (restaurant: Restaurant): MenuBundle[] =>
  restaurant.menu.flatMap(({ bundles = [] }) => bundles.map((bundle) => menuBundleOf(restaurant, bundle)));

export const lookUpBundle = (backend: Backend, id: string): MenuBundle | undefined =>
  restaurantsOf(backend)
    .flatMap(bundlesOf)
    .find((one) => one.id === id);

export function findBundle(
  backend: Backend,
  id: string,
  offlineCode: string = ErrorCode.NOT_FOUND,
): MenuBundle {
  const found = lookUpBundle(backend, id);
  if (!found) throw new BackendError(ErrorCode.NOT_FOUND, `There is no bundle ${id}`);
  if (isOffline(backend, id))
    throw new BackendError(offlineCode, `${found.bundle.name} is no longer offered`);
  return found;
}

export const choiceIdOf = ({ name }: BundleChoice): string => slugOf(name);

/** The bundle's offers in order, without those whose dish is off the menu. */
export const offersOf = (backend: Backend, { restaurant, bundle }: MenuBundle): OfferedDish[] =>
  bundle.choices.flatMap((choice) =>
    choice.offers.flatMap((offer) => {
      const item = dishesOf(restaurant).find(({ dish }) => dish.name === offer.dishName);
      const id = `${choiceIdOf(choice)}.${slugOf(offer.dishName)}`;
      return item && !isOffline(backend, item.id) ? { ...offer, id, choice, item } : [];
    }),
  );

/** How many bundles the stock of their preset dishes allows on top of `used`; null for unlimited. */
export function bundleStockOf(backend: Backend, menuBundle: MenuBundle, used: Usage = {}): number | null {
  const limits = offersOf(backend, menuBundle).flatMap(({ item, units }) => {
    const stock = stockOf(backend, item);
    return units && stock !== null ? Math.max(0, Math.floor((stock - (used[item.id] ?? 0)) / units)) : [];
  });
  return limits.length > 0 ? Math.min(...limits) : null;
}
