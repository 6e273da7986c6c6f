import type { HomePageRequest } from '@/module/home/type';
import type { BackendRequest, Routes } from '../routing';
import { contentCardsOf } from '../world/home/contentCards';
import { chefsOf, homePageOf, isOpen } from '../world/home/homePage';
import { orderingOf, orderingParamsOf } from '../world/restaurant/ordering';
import { listingsFor } from '../world/restaurant/restaurantList';

function listChefs(request: BackendRequest) {
  const ordering = orderingOf(request, orderingParamsOf(request));
  return { chefs: chefsOf(listingsFor(request.backend, ordering), ordering) };
}

function checkOpenRestaurant(request: BackendRequest): { any_restaurants_open: boolean } {
  const listings = listingsFor(request.backend, orderingOf(request, orderingParamsOf(request)));
  return { any_restaurants_open: listings.some(isOpen) };
}

export const homeRoutes = {
  'PUT /V3/home-page': (request: BackendRequest<HomePageRequest>) =>
    homePageOf(request, orderingOf(request, request.body)),
  'GET /home-page/chef/list': listChefs,
  'GET /home-page/v2/open-restaurant-check': checkOpenRestaurant,
} satisfies Routes;

export const homeControlRoutes = {
  'GET /_control/content-cards': ({ address }: BackendRequest) => contentCardsOf(address),
} satisfies Routes;
