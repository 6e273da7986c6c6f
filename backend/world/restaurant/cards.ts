/*
 * Describes restaurants and dishes for the app, from single names, ids and image addresses up to
 * the whole card in a list. A card combines the fixed facts of a restaurant with its listing,
 * which brings status and times, and with the ordering, which brings the kitchen and the backend's
 * address for images. The smaller helpers need less than that, so order records use them too.
 * Whether a restaurant is local decides its category, its taste rating and whether it can be
 * scheduled.
 */
import type { RestaurantCardRecord } from '@/module/restaurantList/delivery/type';
import type { RestaurantNameView } from '@/service/api/records/restaurant';
import { BrandCategoryType } from '@/shared/vocabulary/brandCategory';
import { TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary/restaurant';
import { monogramUrl, recipeUrl } from '../../images/imageUrl';
import { cities } from '../address/streets';
import type { Dish } from '../menu/dish';
import { slugOf } from '../words';
import { fulfilmentOptionsOf, type Listing } from './listings';
import type { Ordering } from './ordering';
import { isLocal, type Restaurant } from './restaurant';

const CAROUSEL_IMAGES = 3;

/**
 * The restaurant's id comes first, so dishes with the same name in two restaurants get different
 * ids. Renaming a dish can change its id.
 */
export const dishIdOf = (restaurant: Restaurant, { name }: Dish): string =>
  `${restaurant.id}.${slugOf(name)}`;

export const dishImage = (backendAddress: string, { recipe }: Dish): string =>
  recipeUrl(backendAddress, recipe);

export const logoOf = (backendAddress: string, { name }: Restaurant): string =>
  monogramUrl(backendAddress, name);

/**
 * A restaurant without a nickname uses its full name in both nickname fields.
 */
export const nameViewOf = ({ id, name, nickname = name }: Restaurant): RestaurantNameView => ({
  name,
  nickname,
  brand_name: name,
  brand_nickname: nickname,
  brand_id: `brand-${id}`,
});

export const brandCategoryOf = (restaurant: Restaurant) =>
  isLocal(restaurant)
    ? {
        brand_category: TolvikRestaurantBrandCategoryView.TOLVIK_LOCAL,
        formatted_brand_category: BrandCategoryType.TOLVIK_LOCAL,
      }
    : {
        brand_category: TolvikRestaurantBrandCategoryView.TOLVIK_HDR,
        formatted_brand_category: BrandCategoryType.TOLVIK_HDR,
      };

/**
 * Asks for nothing but the kitchen, so that a receipt can pass the kitchen of an order without
 * building an ordering.
 */
export const deliveryZoneOf = ({ kitchen }: Pick<Ordering, 'kitchen'>) => ({
  delivery_zone_name: cities[kitchen.city].city,
});

/** How a list shows a restaurant. */
export function cardOf(listing: Listing, ordering: Ordering): RestaurantCardRecord {
  // The estimate can be missing or lack one of its ends. The card passes it on as it is, but fills
  // o2e_time_range only when both ends are there.
  const { restaurant, status, opensAt, estimate } = listing;
  // The ribbon is a pair of text and colour. Without one, both become null instead of undefined.
  const [ribbon = null, ribbonColour = null] = restaurant.ribbon ?? [];
  return {
    id: restaurant.id,
    name: restaurant.name,
    restaurant_name_view: nameViewOf(restaurant),
    ...brandCategoryOf(restaurant),
    status,
    cuisine_name: restaurant.cuisine,
    price_rating: restaurant.price,
    taste_rating: isLocal(restaurant) ? null : restaurant.rating,
    short_description: restaurant.about,
    carousel_images: restaurant.dishes.slice(0, CAROUSEL_IMAGES).map((dish) => ({
      image_url: dishImage(ordering.address, dish),
      menu_item_id: dishIdOf(restaurant, dish),
      menu_item_name: dish.name,
    })),
    small_logo_image_url: logoOf(ordering.address, restaurant),
    RLP_flag: ribbon,
    RLP_flag_background_color: ribbonColour,
    eta_time_range: estimate,
    fast_pass_eta_time_range: listing.estimateForMembers,
    opening_time: opensAt,
    cardFeature: restaurant.isFeatured ?? false,
    support_schedule_order: !isLocal(restaurant),
    is_preparing_to_open: false,
    fulfillment_options: fulfilmentOptionsOf(restaurant),
    o2e_time_range:
      estimate?.min_time && estimate.max_time
        ? { time_lower: estimate.min_time, time_upper: estimate.max_time }
        : null,
    delivery_zone: deliveryZoneOf(ordering),
  };
}
