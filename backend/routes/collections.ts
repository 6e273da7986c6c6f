/*
 * Serves the list of featured collections and the page of one. Both handlers derive the ordering
 * from the request's parameters, build the restaurant listings from it and pass both on, so the
 * list and the page reflect the same place and time rules.
 */
import type { FeaturedCollectionListResponse } from '@/module/collections/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { collectionKitchenOf, collectionPageFor, collectionsFor } from '../world/home/collections';
import { browsingOf, orderingParamsOf } from '../world/restaurant/ordering';
import { listingsFor } from '../world/restaurant/restaurantList';

function listCollections(request: BackendRequest): FeaturedCollectionListResponse {
  const ordering = browsingOf(request, orderingParamsOf(request));
  return {
    featured_collections: collectionsFor(request.backend, listingsFor(request.backend, ordering), ordering),
    hdr_info: collectionKitchenOf(ordering),
  };
}

function showCollection(request: BackendRequest) {
  const ordering = browsingOf(request, orderingParamsOf(request));
  const listings = listingsFor(request.backend, ordering);
  const page = collectionPageFor(request.backend, request.params.id ?? '', listings, ordering);
  // An unknown id gives no page and ends in an error; a missing id is looked up as an empty
  // string.
  if (!page) {
    throw new BackendError(
      ErrorCode.INVALID_FEATURED_COLLECTION,
      `There is no collection ${request.params.id}`,
    );
  }
  return page;
}

export const collectionRoutes = {
  'GET /featured-collections': listCollections,
  'GET /featured-collections/:id': showCollection,
} satisfies Routes;
