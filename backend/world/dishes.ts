/*
 * Turns a restaurant's offer and one of its dishes into the three record shapes used by the
 * carousel, the collection and the home page. Each function spreads the shared defaults first and
 * then fills in the fields its own shape needs, taking the image address from the ordering. They
 * are plain conversions without state.
 */
import type { FeaturedCollectionCarouselItem, FeaturedCollectionMenuItem } from '@/module/collections/type';
import type { HomeItemRecord } from '@/module/home/type';
import { ItemTypeView } from '@/shared/vocabulary/item';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';
import { dishIdOf, dishImage, logoOf, nameViewOf } from './cards';
import { dollars } from './formatting';
import type { Offer } from './offers';
import type { Ordering } from './ordering';
import { type Dish, isLocal } from './restaurant';

/** So far every dish is ordered as it is, and never runs out. */
const plain = {
  max_available_qty: null,
  customizable: false,
  is_byo_menu_item: false,
  has_preset_customizations: false,
  global_menu_item_id: null,
  classification_level_2_name: null,
  oos_ingredient_items: [],
} satisfies Partial<HomeItemRecord>;

/**
 * An offer without a status is shown as closed, so the records have a status in any case.
 */
const statusOf = ({ status }: Offer): TolvikRestaurantStatusView =>
  status ?? TolvikRestaurantStatusView.CLOSED;

/**
 * The price stays a number here, unlike in the collection record.
 */
export const carouselItemOf = (
  offer: Offer,
  dish: Dish,
  { address }: Ordering,
): FeaturedCollectionCarouselItem => ({
  ...plain,
  item_type: ItemTypeView.MENU_ITEM,
  item_id: dishIdOf(offer.restaurant, dish),
  item_name: dish.name,
  thumbnail_image_url: dishImage(address, dish),
  restaurant_brand_logo_url: logoOf(address, offer.restaurant),
  price: dish.price,
  brand_item_id: null,
  restaurant_id: offer.restaurant.id,
  restaurant_name_view: nameViewOf(offer.restaurant),
  restaurant_status: statusOf(offer),
  choices: null,
});

/**
 * The price is formatted text here, and the same image serves as the small and the large one.
 */
export const collectionItemOf = (
  offer: Offer,
  dish: Dish,
  { address }: Ordering,
): FeaturedCollectionMenuItem => ({
  ...plain,
  id: dishIdOf(offer.restaurant, dish),
  item_name: dish.name,
  small_image_url: dishImage(address, dish),
  large_images: [{ image_url: dishImage(address, dish) }],
  formatted_price: dollars(dish.price),
  brand_item_id: null,
  published_restaurant_id: offer.restaurant.id,
  restaurant_name_view: nameViewOf(offer.restaurant),
  restaurant_status: statusOf(offer),
});

/**
 * The dining option comes from the current ordering, so that adding the dish follows it.
 * Scheduling is off for Local restaurants, in line with slotsOf, which gives them no slots.
 */
export const homeItemOf = (
  offer: Offer,
  dish: Dish,
  { address, diningOption }: Ordering,
): HomeItemRecord => ({
  ...plain,
  item_id: dishIdOf(offer.restaurant, dish),
  item_name: dish.name,
  item_type: ItemTypeView.MENU_ITEM,
  restaurant_id: offer.restaurant.id,
  restaurant_name_view: nameViewOf(offer.restaurant),
  restaurant_name: nameViewOf(offer.restaurant),
  restaurant_status_v2: statusOf(offer),
  restaurant_brand_logo_url: logoOf(address, offer.restaurant),
  thumbnail_image_url: dishImage(address, dish),
  price: dish.price,
  add_to_cart_dining_option: diningOption,
  support_schedule_order: !isLocal(offer.restaurant),
  spotlight_tag: null,
  menu_item_type: null,
});
