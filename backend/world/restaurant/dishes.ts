/*
 * Turns a dish or bundle of a listed restaurant into the records that collections, carousels and
 * the home page show. Each builder starts from the fields of itemFieldsOf, then adds the ids,
 * names, images and price under the keys of its own record type. The listing supplies restaurant
 * and status, while the ordering supplies the address for images and, for home items, the dining
 * option. A saved bundle is a home item whose choices are filled in afterwards.
 */
import type {
  FeaturedCollectionCarouselItem,
  FeaturedCollectionCategoryItem,
} from '@/module/collections/type';
import type { HomeItemRecord } from '@/module/home/type';
import { ItemTypeView } from '@/shared/vocabulary/item';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';
import type { Backend } from '../../index';
import { priceText, toDollars } from '../formatting';
import { bundleStockOf, isBundle, menuBundleOf } from '../menu/bundle';
import { type FilledBundle, picksByChoice } from '../menu/bundleLine';
import type { Dish } from '../menu/dish';
import { selectionOf } from '../menu/dishLine';
import { commonFieldsOf } from '../menu/dishSummary';
import { menuDishOf } from '../menu/menu';
import { dishIdOf, dishImage, logoOf, nameViewOf } from './cards';
import type { Listing } from './listings';
import type { Ordering } from './ordering';
import { isLocal, type Restaurant } from './restaurant';

/**
 * A restaurant that is coming soon has a null status, which these records show as CLOSED.
 */
const statusOf = ({ status }: Listing): TolvikRestaurantStatusView =>
  status ?? TolvikRestaurantStatusView.CLOSED;

/** What lists that mix dishes and bundles say of either. */
export const itemFieldsOf = (backend: Backend, restaurant: Restaurant, dish: Dish) => ({
  ...commonFieldsOf(backend, menuDishOf(restaurant, dish)),
  item_type: isBundle(dish) ? ItemTypeView.BUNDLE_ITEM : ItemTypeView.MENU_ITEM,
  ...(isBundle(dish) && {
    customizable: true,
    max_available_qty: bundleStockOf(backend, menuBundleOf(restaurant, dish)),
  }),
});

/**
 * The shared fields are spread first, so a field named here wins over one of the same name from
 * itemFieldsOf. The price is a dollar amount, unlike the formatted text in collectionEntryOf.
 */
export const carouselItemOf = (
  backend: Backend,
  listing: Listing,
  dish: Dish,
  { address }: Ordering,
): FeaturedCollectionCarouselItem => ({
  ...itemFieldsOf(backend, listing.restaurant, dish),
  item_id: dishIdOf(listing.restaurant, dish),
  item_name: dish.name,
  thumbnail_image_url: dishImage(address, dish),
  restaurant_brand_logo_url: logoOf(address, listing.restaurant),
  price: toDollars(dish.cents),
  restaurant_id: listing.restaurant.id,
  restaurant_name_view: nameViewOf(listing.restaurant),
  restaurant_status: statusOf(listing),
  choices: null,
});

/**
 * Wraps the record in an object with a single key, bundle_item or menu_item, which tells the
 * reader which of the two shapes is inside.
 */
export function collectionEntryOf(
  backend: Backend,
  listing: Listing,
  dish: Dish,
  { address }: Ordering,
): FeaturedCollectionCategoryItem {
  // Only fields that both shapes name alike belong here; name, image and price have different keys
  // in each branch below.
  const entry = {
    ...itemFieldsOf(backend, listing.restaurant, dish),
    id: dishIdOf(listing.restaurant, dish),
    published_restaurant_id: listing.restaurant.id,
    restaurant_name_view: nameViewOf(listing.restaurant),
    restaurant_status: statusOf(listing),
  };
  const image = { image_url: dishImage(address, dish) };
  const price = priceText(dish.cents);
  // This is the same test that sets item_type in itemFieldsOf, so the wrapper's key and the type
  // inside it agree.
  return isBundle(dish)
    ? {
        bundle_item: {
          ...entry,
          name: dish.name,
          thumbnail_image: image,
          feature_images: [image],
          formatted_base_price: price,
          choices: [],
        },
      }
    : {
        menu_item: {
          ...entry,
          item_name: dish.name,
          small_image_url: image.image_url,
          large_images: [image],
          formatted_price: price,
        },
      };
}

/**
 * Scheduling is offered for our own brands only, not for partners. homeBundleOf spreads this
 * result and adds its choices, so a change here also reaches saved bundles.
 */
export const homeItemOf = (
  backend: Backend,
  listing: Listing,
  dish: Dish,
  { address, diningOption }: Ordering,
): HomeItemRecord => ({
  ...itemFieldsOf(backend, listing.restaurant, dish),
  item_id: dishIdOf(listing.restaurant, dish),
  item_name: dish.name,
  restaurant_id: listing.restaurant.id,
  restaurant_name_view: nameViewOf(listing.restaurant),
  restaurant_name: nameViewOf(listing.restaurant),
  restaurant_status_v2: statusOf(listing),
  restaurant_brand_logo_url: logoOf(address, listing.restaurant),
  thumbnail_image_url: dishImage(address, dish),
  price: toDollars(dish.cents),
  add_to_cart_dining_option: diningOption,
  support_schedule_order: !isLocal(listing.restaurant),
  spotlight_tag: null,
});

/** A bundle with what the customer picked the last time. */
export const homeBundleOf = (
  backend: Backend,
  listing: Listing,
  saved: FilledBundle,
  ordering: Ordering,
): HomeItemRecord => ({
  ...homeItemOf(backend, listing, saved.bundle, ordering),
  choices: picksByChoice(saved).map(({ choice_id, picks }) => ({
    choice_id,
    choice_values: picks.map(({ offer, priced, units }) => {
      // Stock and missing ingredients come from the priced dish, as does menu_item_id, whereas
      // choice_value_id is the id of the offer within the bundle. The other common fields are
      // dropped.
      const { max_available_qty, oos_ingredient_items } = commonFieldsOf(backend, priced);
      return {
        choice_value_id: offer.id,
        quantity: units,
        max_available_qty,
        oos_ingredient_items,
        choice_menu_item: { menu_item_id: priced.id, options: selectionOf(priced.choices) },
      };
    }),
  })),
});
