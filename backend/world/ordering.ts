import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import { ErrorCode } from '@/service/ErrorCode';
import type { Coordinate } from '@/shared/Coordinate';
import { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../BackendError';
import type { BackendRequest } from '../routing';
import { sessionOf } from '../session';
import { findKitchen, firstKitchen, isComingSoon, type Kitchen } from './kitchens';
import { findOrganisation, type Organisation } from './organisations';
import { kitchenFor } from './serviceArea';

/** Who would order, when, and from which place. */
export interface Ordering {
  diningOption: TolvikDiningOptionView;
  kitchen: Kitchen;
  /** False while the customer only looks around: nobody could take the order. */
  isServed: boolean;
  /** Where the food is brought, or where it is collected. */
  place: Coordinate;
  /** The organisation to whose people the order would be brought. */
  organisation: Organisation | undefined;
  isMember: boolean;
  now: Date;
  /** The backend's address, for images. */
  address: string;
}

type Wanted = Partial<KitchenAndDiningOption>;

const isPickup = ({ dining_option }: Wanted): boolean => dining_option === TolvikDiningOptionView.PICKUP;

/** Requests without a body name in their query where and how the customer would order. */
export const wantedBy = ({ query }: BackendRequest): Wanted => ({
  dining_option: query.dining_option === TolvikDiningOptionView.PICKUP ? query.dining_option : null,
  hdr_id: query.hdr_id ?? null,
});

function findWantedKitchen(request: BackendRequest, wanted: Wanted): Kitchen | undefined {
  const now = request.backend.clock.now();
  if (isPickup(wanted)) {
    return findKitchen(wanted.hdr_id, now);
  }
  const place = deliveryPlace(request);
  const kitchen = place && kitchenFor(place, now);
  return kitchen && !isComingSoon(kitchen, now) ? kitchen : undefined;
}

function deliveryPlace(request: BackendRequest): Coordinate | undefined {
  const { latitude, longitude } = sessionOf(request).address ?? {};
  return latitude && longitude ? { latitude, longitude } : undefined;
}

type Choice = Pick<Ordering, 'diningOption' | 'kitchen' | 'place' | 'organisation'>;

/** An order as it would be from somewhere else, for a customer who is only asking. */
export const orderingFrom = (request: BackendRequest, choice: Choice): Ordering => ({
  ...choice,
  isServed: true,
  isMember: sessionOf(request).account?.info.is_member ?? false,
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

function findOrdering(request: BackendRequest, wanted: Wanted): Ordering | undefined {
  const kitchen = findWantedKitchen(request, wanted);
  return (
    kitchen && orderingFrom(request, isPickup(wanted) ? pickupAt(kitchen) : deliveryBy(kitchen, request))
  );
}

/** Refuses a customer whose address isn't served, or who names no open pickup location. */
export function orderingOf(request: BackendRequest, wanted: Wanted): Ordering {
  const ordering = findOrdering(request, wanted);
  if (!ordering) {
    const refusedPickup = wanted.hdr_id ? ErrorCode.INACTIVE_HDR : ErrorCode.HDR_ID_IS_NULL;
    throw new BackendError(isPickup(wanted) ? refusedPickup : ErrorCode.OUT_OF_SERVICE_AREA);
  }
  return ordering;
}

/** Customers without an address may look around: they see what our first kitchen offers. */
export const browsingOf = (request: BackendRequest, wanted: Wanted): Ordering =>
  findOrdering(request, wanted) ?? {
    ...orderingFrom(request, { ...pickupAt(firstKitchen), diningOption: TolvikDiningOptionView.DELIVERY }),
    isServed: false,
  };
