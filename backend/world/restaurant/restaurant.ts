import type { Dish } from '../menu/dish';
import type { Menu } from '../menu/menu';
import type { Cuisine } from './cuisines';
import type { KitchenId } from './kitchens';
import type { Schedule } from './openingHours';

interface RestaurantEntry extends Schedule {
  name: string;
  /** A shorter name, as people say it. */
  nickname?: string;
  cuisine: Cuisine;
  about: string;
  /** From 1, cheap, to 4. */
  price: number;
  /** A word on the ribbon over its image. */
  ribbon?: readonly [text: string, colour?: string];
  isFeatured?: true;
  /** Dishes, bundles and carts name its status by the older words. */
  hasOlderStatus?: true;
  isComingSoon?: boolean;
}

/** One of our own brands, cooked in our kitchens. */
export interface SignatureRestaurant extends RestaurantEntry {
  /** Out of ten. */
  rating: number;
  kitchens: readonly KitchenId[];
  chef?: readonly [name: string, about: string];
  /** Its page's carousel has a video among the images. */
  hasVideo?: true;
}

/** A partner of the local marketplace, with its own address. */
export interface LocalRestaurant extends RestaurantEntry {
  /** A place as the address search names it, such as "captains-row-portalder/31". */
  address: string;
  phone: string;
  pickupOnly?: true;
  dishes: readonly [Dish, ...Dish[]];
}

export type Restaurant = (SignatureRestaurant | LocalRestaurant) & {
  id: string;
  menu: Menu;
  /** Its most popular dishes, the best first: what cards and collections show of it. */
  dishes: readonly [Dish, ...Dish[]];
};

export const isLocal = (restaurant: Restaurant): restaurant is Restaurant & LocalRestaurant =>
  'address' in restaurant;
