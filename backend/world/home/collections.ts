import type {
  CollectionHdrRecord,
  FeaturedCollectionRecord,
  TolvikGetFeaturedCollectionResponse,
} from '@/module/collections/type';
import { TolvikGetFeaturedCollectionResponse$CollectionType } from '@/shared/vocabulary/search';
import type { Food } from '../../images/foods';
import { imageUrl } from '../../images/imageUrl';
import type { Backend } from '../../index';
import { carouselItemOf, collectionItemOf } from '../restaurant/dishes';
import type { Listing } from '../restaurant/listings';
import type { Ordering } from '../restaurant/ordering';
import { kitchenRecordOf, serviceTimeAt } from '../restaurant/restaurantList';
import type { signatureRestaurants } from '../restaurant/signatureRestaurants';

interface Collection {
  name: string;
  about: string;
  image: readonly [Food, Food?, Food?];
  restaurants: readonly (keyof typeof signatureRestaurants)[];
}

/** Dishes that go together, by their collection's id. */
const collections: Readonly<Record<string, Collection>> = {
  'for-a-cold-evening': {
    name: 'For a cold evening',
    about: 'Broths, bakes and everything that steams',
    image: ['noodles', 'soup', 'dumpling'],
    restaurants: ['golden-ladle', 'saffron-door', 'steam-and-fold', 'nonna-brisa'],
  },
  'under-fifteen-dollars': {
    name: 'Under fifteen dollars',
    about: 'Good food with change to spare',
    image: ['burger', 'taco', 'fries'],
    restaurants: ['brickyard-burgers', 'casa-alondra', 'honeycomb-chicken', 'fire-escape-pizza'],
  },
  'bright-and-green': {
    name: 'Bright and green',
    about: 'Bowls, salads and herbs by the handful',
    image: ['salad', 'avocado', 'strawberry'],
    restaurants: ['green-almanac', 'lemon-and-laurel', 'lotus-lane'],
  },
};

const listingsIn = ({ restaurants }: Collection, listings: readonly Listing[]): Listing[] =>
  restaurants.flatMap((id) => listings.filter(({ restaurant }) => restaurant.id === id));

export function collectionKitchenOf(ordering: Ordering): CollectionHdrRecord | null {
  const kitchen = kitchenRecordOf(ordering);
  return (
    kitchen && {
      hdr_id: kitchen.id,
      hdr_name: kitchen.name,
      delivery_zone_name: kitchen.delivery_zone_name ?? '',
    }
  );
}

export const collectionsFor = (
  backend: Backend,
  listings: readonly Listing[],
  ordering: Ordering,
): FeaturedCollectionRecord[] =>
  Object.entries(collections).map(([id, collection]) => {
    const image = imageUrl(ordering.address, ...collection.image);
    return {
      id,
      name: collection.name,
      short_description: collection.about,
      featured_image_url: image,
      thumbnail_image_url: image,
      card_image_url: image,
      items: listingsIn(collection, listings).map((listing) =>
        carouselItemOf(backend, listing, listing.restaurant.dishes[0], ordering),
      ),
    };
  });

export function collectionPageFor(
  backend: Backend,
  id: string,
  listings: readonly Listing[],
  ordering: Ordering,
): TolvikGetFeaturedCollectionResponse | undefined {
  const collection = Object.hasOwn(collections, id) ? collections[id] : undefined;
  if (!collection) {
    return undefined;
  }
  const categories = listingsIn(collection, listings).map((listing) => ({
    name: listing.restaurant.name,
    description: null,
    items: listing.restaurant.dishes.map((dish) => ({
      menu_item: collectionItemOf(backend, listing, dish, ordering),
    })),
  }));
  return {
    id,
    name: collection.name,
    long_description: collection.about,
    featured_image_url: imageUrl(ordering.address, ...collection.image),
    collection_type: TolvikGetFeaturedCollectionResponse$CollectionType.CUSTOM,
    categories,
    hdr_info: collectionKitchenOf(ordering),
    config_item_count: categories.flatMap(({ items }) => items).length,
    config_category_count: categories.length,
    service_time_type: serviceTimeAt(ordering.now),
    support_schedule_order: true,
  };
}
