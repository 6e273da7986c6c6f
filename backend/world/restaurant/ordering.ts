import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import type { ItemAllergen } from '@/service/api/records/dish';
import { ErrorCode } from '@/service/ErrorCode';
import type { Coordinate } from '@/shared/Coordinate';
import { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { sessionOf } from '../../session';
import { avoidedAllergensOf } from '../account/allergens';
import { findOrganisation, type Organisation } from '../address/organisations';
import { kitchenFor } from '../address/serviceArea';
import { findKitchen, firstKitchen, isComingSoon, type Kitchen } from './kitchens';

/** The context of a possible order: who, when, where and from which kitchen. */
export interface Ordering {
  diningOption: TolvikDiningOptionView;
  kitchen: Kitchen;
  /** False while the customer is only browsing and no kitchen could take the order. */
  isServed: boolean;
  /** Where the food is brought, or where it is collected. */
  place: Coordinate;
  /** The organisation to which the order would be delivered. */
  organisation: Organisation | undefined;
  /** Absent for a guest. */
  userId: string | undefined;
  isMember: boolean;
  /** What the customer is allergic to. */
  allergens: ItemAllergen[];
  now: Date;
  /** The backend's address, for images. */
  address: string;
}

type OrderingParams = Partial<KitchenAndDiningOption>;

const isPickup = ({ dining_option }: OrderingParams): boolean =>
  dining_option === TolvikDiningOptionView.PICKUP;

/** Requests without a body carry the dining option and the kitchen in their query. */
export const orderingParamsOf = ({ query }: BackendRequest): OrderingParams => ({
  dining_option: query.dining_option === TolvikDiningOptionView.PICKUP ? query.dining_option : null,
  hdr_id: query.hdr_id ?? null,
});

function findRequestedKitchen(request: BackendRequest, params: OrderingParams): Kitchen | undefined {
  const now = request.backend.clock.now();
  if (isPickup(params)) {
    return findKitchen(params.hdr_id, now);
  }
  const place = deliveryPlace(request);
  const kitchen = place && kitchenFor(place, now);
  return kitchen && !isComingSoon(kitchen, now) ? kitchen : undefined;
}

export function deliveryPlace(request: BackendRequest): Coordinate | undefined {
  const { latitude, longitude } = sessionOf(request).address ?? {};
  return latitude && longitude ? { latitude, longitude } : undefined;
}

type Choice = Pick<Ordering, 'diningOption' | 'kitchen' | 'place' | 'organisation'>;

/** Builds the ordering for a given choice without changing the session. */
export const orderingFrom = (request: BackendRequest, choice: Choice): Ordering => ({
  ...choice,
  isServed: true,
  userId: sessionOf(request).account?.info.user_id,
  isMember: sessionOf(request).account?.info.is_member ?? false,
  allergens: avoidedAllergensOf(request),
  now: request.backend.clock.now(),
  address: request.address,
});

const pickupAt = (kitchen: Kitchen): Choice => ({
  diningOption: TolvikDiningOptionView.PICKUP,
  kitchen,
  place: kitchen.location,
  organisation: undefined,
});

const deliveryBy = (kitchen: Kitchen, request: BackendRequest): Choice => ({
  diningOption: TolvikDiningOptionView.DELIVERY,
  kitchen,
  place: deliveryPlace(request) ?? kitchen.location,
  organisation: findOrganisation(sessionOf(request).address?.corporate_client_id),
});

function findOrdering(request: BackendRequest, params: OrderingParams): Ordering | undefined {
  const kitchen = findRequestedKitchen(request, params);
  return (
    kitchen && orderingFrom(request, isPickup(params) ? pickupAt(kitchen) : deliveryBy(kitchen, request))
  );
}

/** Throws when the delivery address isn't served, or no open pickup location is named. */
export function orderingOf(request: BackendRequest, params: OrderingParams): Ordering {
  const ordering = findOrdering(request, params);
  if (!ordering) {
    const pickupErrorCode = params.hdr_id ? ErrorCode.INACTIVE_HDR : ErrorCode.HDR_ID_IS_NULL;
    throw new BackendError(isPickup(params) ? pickupErrorCode : ErrorCode.OUT_OF_SERVICE_AREA);
  }
  return ordering;
}

/** Like `orderingOf`, but falls back to our first kitchen so that customers without an address can browse. */
export const browsingOf = (request: BackendRequest, params: OrderingParams): Ordering =>
  findOrdering(request, params) ?? {
    ...orderingFrom(request, { ...pickupAt(firstKitchen), diningOption: TolvikDiningOptionView.DELIVERY }),
    isServed: false,
  };
