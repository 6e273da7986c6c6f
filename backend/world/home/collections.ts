/*
 * Builds the featured collections from a fixed table, both as a list of summaries and as the full
 * page of a single collection. Both ways go through dishesIn, which matches the table's restaurant
 * ids with the listings passed in, so a restaurant that isn't listed or has a null status adds
 * nothing. The list flattens the groups and shows a sample of the dishes, while the page keeps the
 * groups as categories or day parts. Nothing is stored between calls; the hour and the address
 * come from the ordering.
 */
import type {
  CollectionColors,
  CollectionHdrRecord,
  FeaturedCollectionRecord,
  TolvikGetFeaturedCollectionResponse,
} from '@/module/collections/type';
import { TolvikGetFeaturedCollectionResponse$CollectionType } from '@/shared/vocabulary/search';
import type { Food } from '../../images/foods';
import { imageUrl, sizedUrl, titledUrl } from '../../images/imageUrl';
import type { Backend } from '../../index';
import { bundlesOf } from '../menu/bundle';
import type { Dish } from '../menu/dish';
import { carouselItemOf, collectionEntryOf } from '../restaurant/dishes';
import type { Listing } from '../restaurant/listings';
import type { Ordering } from '../restaurant/ordering';
import { kitchenRecordOf, serviceTimeAt } from '../restaurant/restaurantList';
import type { signatureRestaurants } from '../restaurant/signatureRestaurants';

/**
 * Tied to the keys of the signature restaurants, so a misspelt id in the table below fails the
 * type check instead of silently matching no listing.
 */
type RestaurantIds = readonly (keyof typeof signatureRestaurants)[];

interface Group {
  name?: string;
  about?: string;
  restaurants: RestaurantIds;
  /** It holds the restaurants' bundles instead of their dishes. */
  hasBundles?: true;
}

interface Collection {
  name: string;
  about: string;
  image: readonly [Food, Food?, Food?];
  colors?: CollectionColors;
  ribbon?: CollectionColors;
  /** Its groups are lunch and dinner instead of categories. */
  hasDayParts?: true;
  groups: readonly Group[];
  /**
   * Without it each dish passes. It runs before the cut to DISHES_OF_EACH, so a rejected dish
   * doesn't use up a place.
   */
  accepts?: (dish: Dish) => boolean;
}

/**
 * Counted for each listing within each group, not for the collection: a group of four restaurants,
 * each listed once, gives at most 12 dishes.
 */
const DISHES_OF_EACH = 3;
/**
 * On the 24-hour clock: 15:59 still selects lunch, 16:00 selects dinner.
 */
const DINNER_HOUR = 16;

/** Dishes that go together, by their collection's id. */
const collections: Readonly<Record<string, Collection>> = {
  'for-a-cold-evening': {
    name: 'For a cold evening',
    about: 'Broths, bakes and everything that steams',
    image: ['noodles', 'soup', 'dumpling'],
    colors: { background_color: '#0B3521', text_color: '#FBF1DE' },
    ribbon: { background_color: '#F59A1E', text_color: '#231F20' },
    groups: [
      {
        name: 'Bowls that steam',
        about: 'Simmered since the morning',
        restaurants: ['golden-ladle', 'steam-and-fold'],
      },
      {
        name: 'Slow and saucy',
        about: 'Keep some bread for the end',
        restaurants: ['saffron-door', 'nonna-brisa'],
      },
    ],
  },
  'under-fifteen-dollars': {
    name: 'Under fifteen dollars',
    about: 'Good food with change to spare',
    image: ['burger', 'taco', 'fries'],
    groups: [
      { restaurants: ['brickyard-burgers', 'casa-alondra', 'honeycomb-chicken', 'fire-escape-pizza'] },
    ],
    // Strictly less: a dish of 1499 cents is in, one of 1500 is out.
    accepts: ({ cents }) => cents < 1500,
  },
  'bright-and-green': {
    name: 'Bright and green',
    about: 'Bowls, salads and herbs by the handful',
    image: ['salad', 'avocado', 'strawberry'],
    ribbon: { background_color: '', text_color: '' },
    groups: [
      { name: 'From the garden', restaurants: ['green-almanac'] },
      { name: 'Lemon, lime and herbs', restaurants: ['lemon-and-laurel', 'lotus-lane'] },
      { name: 'A meal in one', restaurants: ['lemon-and-laurel'], hasBundles: true },
    ],
  },
  'most-ordered': {
    name: 'Most ordered',
    about: 'What your neighbors choose, at noon and at night',
    image: ['pizza', 'sushi', 'sandwich'],
    colors: { background_color: '#FCF7ED', text_color: '#00271A' },
    hasDayParts: true,
    groups: [
      { name: 'Lunch', restaurants: ['slow-loaf', 'green-almanac', 'casa-alondra', 'brickyard-burgers'] },
      { name: 'Dinner', restaurants: ['fire-escape-pizza', 'paper-crane', 'ember-and-oak', 'saffron-door'] },
    ],
  },
  'save-room': {
    name: 'Save room',
    about: 'Cakes, scoops and a sweet end to the day',
    image: ['cake', 'icecream', 'donut'],
    groups: [{ restaurants: ['sweet-recess', 'maple-and-rye'] }],
  },
};

/** The group's dishes that this customer can order. */
const dishesIn = (
  { accepts = () => true }: Collection,
  { restaurants, hasBundles }: Group,
  listings: readonly Listing[],
) =>
  restaurants
    .flatMap((id) => listings.filter(({ restaurant, status }) => restaurant.id === id && status !== null))
    .flatMap((listing) =>
      (hasBundles ? bundlesOf(listing.restaurant).map(({ bundle }) => bundle) : listing.restaurant.dishes)
        .filter(accepts)
        .slice(0, DISHES_OF_EACH)
        .map((dish) => ({ listing, dish })),
    );

/**
 * Passes on the null when the ordering has no kitchen record; a kitchen without a zone name gets
 * an empty string, so the name is text either way.
 */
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
    const { name, about, image, groups } = collection;
    // A restaurant may stand in two groups, as lemon-and-laurel does in 'bright-and-green': its
    // dishes come first and its bundles follow in the later group.
    const dishes = groups.flatMap((group) => dishesIn(collection, group, listings));
    // The items are the dishes at positions 0, 2, 4 and so on, so twelve dishes leave six. A
    // collection without any orderable dish is still returned, with an empty list.
    return {
      id,
      name,
      short_description: about,
      featured_image_url: imageUrl(ordering.address, ...image),
      thumbnail_image_url: sizedUrl(ordering.address, image[0], 270, 270),
      card_image_url: titledUrl(ordering.address, name, ...image),
      items: dishes
        .filter((_, index) => index % 2 === 0)
        .map(({ listing, dish }) => carouselItemOf(backend, listing, dish, ordering)),
    };
  });

export function collectionPageFor(
  backend: Backend,
  id: string,
  listings: readonly Listing[],
  ordering: Ordering,
): TolvikGetFeaturedCollectionResponse | undefined {
  // The id comes from the caller, and a plain lookup would also find inherited names such as
  // "constructor"; hasOwn accepts the table's own keys only.
  const collection = Object.hasOwn(collections, id) ? collections[id] : undefined;
  if (!collection) {
    return undefined;
  }
  const { CUSTOM, DATA_DRIVEN } = TolvikGetFeaturedCollectionResponse$CollectionType;
  // Groups in which nothing can be ordered are dropped, so no category is empty, though the list
  // of categories itself may be.
  const categories = collection.groups
    .map((group) => ({
      name: group.name ?? null,
      description: group.about ?? null,
      items: dishesIn(collection, group, listings).map(({ listing, dish }) =>
        collectionEntryOf(backend, listing, dish, ordering),
      ),
    }))
    .filter(({ items }) => items.length > 0);
  // The default part is found by comparing names, so the groups of a collection with day parts
  // must be called exactly 'Lunch' and 'Dinner'. These parts are worked out for the other
  // collections too, but not sent.
  const dayParts = categories.map(({ name, items }) => ({
    day_part_name: name ?? '',
    is_selected_default: name === (ordering.now.getHours() < DINNER_HOUR ? 'Lunch' : 'Dinner'),
    items,
  }));
  // With day parts the dishes travel in day_part_categories and categories is sent empty. The two
  // counts come from the local categories in both cases: two groups of four restaurants with three
  // dishes each count as 24 items in 2 categories.
  return {
    id,
    name: collection.name,
    long_description: collection.about,
    featured_image_url: imageUrl(ordering.address, ...collection.image),
    page_header_and_rlp_card_color: collection.colors,
    collection_ribbon_color: collection.ribbon,
    ...(collection.hasDayParts
      ? { collection_type: DATA_DRIVEN, categories: [], day_part_categories: dayParts }
      : { collection_type: CUSTOM, categories }),
    hdr_info: collectionKitchenOf(ordering),
    config_item_count: categories.flatMap(({ items }) => items).length,
    config_category_count: categories.length,
    service_time_type: serviceTimeAt(ordering.now),
    support_schedule_order: true,
  };
}
