/*
 * Opens restaurant pages from the Home tab with the restaurant's id, the current place and the
 * Home page as source. What differs is how the page source travels: in the route's params, or
 * through the shared PageSources object. None of the three open functions calls
 * markRestaurantVisit, so that is left to the caller.
 */
import { HomePageViewed$PageSource, PageSources, type RDPViewed$PageSource } from '@/analytics/PageSources';
import {
  RestaurantDetailSourceType,
  type RestaurantDetailViewed$ClickSource,
  RestaurantDetailViewed$PageSource,
} from '@/module/restaurantDetail';
import { Navigation } from '@/service/Navigation';
import type { HomePlace } from './type';

/**
 * The union of the values in the constant object, so a value added there is accepted here without
 * a change.
 */
type ClickSource =
  (typeof RestaurantDetailViewed$ClickSource)[keyof typeof RestaurantDetailViewed$ClickSource];

const source = RestaurantDetailSourceType.HOME_PAGE;

/** The next view of the Home tab then reports a return from a restaurant. */
export function markRestaurantVisit(pageSource?: RDPViewed$PageSource): void {
  PageSources.homePageViewedPageSource = HomePageViewed$PageSource.RDP;
  // Without an argument, the page source set by an earlier visit stays in place.
  if (pageSource) PageSources.RDPViewedPageSource = pageSource;
}

export function openRestaurant(id: string, place: HomePlace, clickSource: ClickSource): void {
  const pageSource = RestaurantDetailViewed$PageSource.HOME_PAGE;
  Navigation.switch('RestaurantDetail', { id, ...place, source, pageSource, clickSource });
}

export function openLocalRestaurant(id: string, place: HomePlace, pageSource: RDPViewed$PageSource): void {
  Navigation.switch('MPRestaurantDetail', { id, ...place, source, pageSource });
}

export function openChefRestaurant(id: string, place: HomePlace, pageSource: RDPViewed$PageSource): void {
  // Set before the switch, so that the value is in place when the page opens. This route gets no
  // pageSource among its params.
  PageSources.RDPViewedPageSource = pageSource;
  Navigation.switch('RestaurantDetail', { id, ...place, source });
}
