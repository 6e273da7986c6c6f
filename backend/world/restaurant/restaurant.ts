import type { Food } from '../../images/foods';
import type { Cuisine } from './cuisines';
import type { KitchenId } from './kitchens';
import type { Schedule } from './openingHours';

export interface Dish {
  name: string;
  about: string;
  price: number;
  image: readonly [Food, Food?, Food?];
}

export const dish = (name: string, about: string, price: number, ...image: Dish['image']): Dish => ({
  name,
  about,
  price,
  image,
});

interface RestaurantEntry extends Schedule {
  name: string;
  /** A shorter name, as people say it. */
  nickname?: string;
  cuisine: Cuisine;
  about: string;
  /** From 1, cheap, to 4. */
  price: number;
  /** The most popular first; the first few supply the images of the restaurant's card. */
  dishes: readonly [Dish, ...Dish[]];
  /** A word on the ribbon over its image. */
  ribbon?: readonly [text: string, colour?: string];
  isFeatured?: true;
  isComingSoon?: true;
}

/** One of our own brands, cooked in our kitchens. */
export interface SignatureRestaurant extends RestaurantEntry {
  /** Out of ten. */
  rating: number;
  kitchens: readonly KitchenId[];
}

/** A partner of the local marketplace, with its own address. */
export interface LocalRestaurant extends RestaurantEntry {
  /** A place as the address search names it, such as "captains-row-portalder/31". */
  address: string;
  phone: string;
  pickupOnly?: true;
}

export type Restaurant = (SignatureRestaurant | LocalRestaurant) & { id: string };

export const isLocal = (restaurant: Restaurant): restaurant is LocalRestaurant & { id: string } =>
  'address' in restaurant;
