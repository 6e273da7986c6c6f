/*
 * Requests a restaurant list and fills its gaps, so that later code can rely on five arrays of
 * cards and on an array of cuisine filters. A failed request isn't caught here: the rejection goes
 * to the caller.
 */
import {
  type RestaurantListRequest,
  TolvikRestaurantWebService,
} from '@/service/api/TolvikRestaurantWebService';
import type { Maybe } from '@/shared/format/Maybe';
import type { ListedRestaurantRecord, RestaurantCardRecord, RestaurantListRecord } from './delivery/type';

const namesFrom = (name: string) => ({
  name,
  nickname: null,
  brand_name: name,
  brand_nickname: name,
  brand_id: '',
});

/**
 * The defaults stand after the spread, so they replace a null from the response as well as a
 * missing field.
 */
const cardsOf = (restaurants: Maybe<readonly ListedRestaurantRecord[]>): RestaurantCardRecord[] =>
  (restaurants ?? []).map((restaurant) => ({
    ...restaurant,
    carousel_images: restaurant.carousel_images ?? [],
    restaurant_name_view: restaurant.restaurant_name_view ?? namesFrom(restaurant.name),
  }));

/**
 * Makes up for what the response leaves out, so that one restaurant never costs the whole list. Returns undefined when
 * there is no list at all.
 */
export async function loadList(request: RestaurantListRequest): Promise<RestaurantListRecord | undefined> {
  const response = await TolvikRestaurantWebService.list(request);
  const {
    available_restaurants: open,
    paused_for_orders_restaurants: paused,
    opening_soon_and_closed_restaurants: openingSoon,
    closed_restaurants: closed,
    coming_soon_restaurants: comingSoon,
  } = response;
  // An empty array still counts as a list: `closed_restaurants: []` alone gives five empty
  // sections, while `{}` gives undefined.
  if (!open && !paused && !openingSoon && !closed && !comingSoon) return undefined;
  return {
    ...response,
    available_restaurants: cardsOf(open),
    paused_for_orders_restaurants: cardsOf(paused),
    opening_soon_and_closed_restaurants: cardsOf(openingSoon),
    closed_restaurants: cardsOf(closed),
    coming_soon_restaurants: cardsOf(comingSoon),
    cuisine_filters: response.cuisine_filters ?? [],
  };
}
