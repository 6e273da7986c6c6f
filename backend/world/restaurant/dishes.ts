import type { FeaturedCollectionCarouselItem, FeaturedCollectionMenuItem } from '@/module/collections/type';
import type { HomeItemRecord } from '@/module/home/type';
import { ItemTypeView } from '@/shared/vocabulary/item';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';
import type { Backend } from '../../index';
import { priceText, toDollars } from '../formatting';
import type { Dish } from '../menu/dish';
import { commonFieldsOf } from '../menu/dishSummary';
import { menuDishOf } from '../menu/menu';
import { dishIdOf, dishImage, logoOf, nameViewOf } from './cards';
import type { Listing } from './listings';
import type { Ordering } from './ordering';
import { isLocal } from './restaurant';

const statusOf = ({ status }: Listing): TolvikRestaurantStatusView =>
  status ?? TolvikRestaurantStatusView.CLOSED;

export const carouselItemOf = (
  backend: Backend,
  listing: Listing,
  dish: Dish,
  { address }: Ordering,
): FeaturedCollectionCarouselItem => ({
  ...commonFieldsOf(backend, menuDishOf(listing.restaurant, dish)),
  item_type: ItemTypeView.MENU_ITEM,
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

export const collectionItemOf = (
  backend: Backend,
  listing: Listing,
  dish: Dish,
  { address }: Ordering,
): FeaturedCollectionMenuItem => ({
  ...commonFieldsOf(backend, menuDishOf(listing.restaurant, dish)),
  id: dishIdOf(listing.restaurant, dish),
  item_name: dish.name,
  small_image_url: dishImage(address, dish),
  large_images: [{ image_url: dishImage(address, dish) }],
  formatted_price: priceText(dish.cents),
  published_restaurant_id: listing.restaurant.id,
  restaurant_name_view: nameViewOf(listing.restaurant),
  restaurant_status: statusOf(listing),
});

export const homeItemOf = (
  backend: Backend,
  listing: Listing,
  dish: Dish,
  { address, diningOption }: Ordering,
): HomeItemRecord => ({
  ...commonFieldsOf(backend, menuDishOf(listing.restaurant, dish)),
  item_id: dishIdOf(listing.restaurant, dish),
  item_name: dish.name,
  item_type: ItemTypeView.MENU_ITEM,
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
