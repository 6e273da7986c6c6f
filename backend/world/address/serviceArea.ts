/*
 * Decides which kitchen delivers to a place and which error describes a place without one. The
 * choice is made in `kitchenFor`; the exported checks build on it and differ in how they treat a
 * kitchen that is still to open. When no kitchen delivers, the error depends on two questions:
 * whether the place lies in a planned area, and whether an open kitchen is near enough for pickup.
 * Opening depends on `now`, so the same place can get another answer later.
 */
import { ErrorCode } from '@/service/ErrorCode';
import type { Coordinate } from '@/shared/Coordinate';
import { BackendError } from '../../BackendError';
import { milesBetween, nearestFirst } from '../distance';
import { isComingSoon, type Kitchen, kitchensAt } from '../restaurant/kitchens';

/** Planned delivery areas that have no kitchen assigned yet. */
const plannedAreas: readonly { middle: Coordinate; radius: number }[] = [
  { middle: { latitude: 40.656, longitude: -74.0905 }, radius: 1.2 },
  { middle: { latitude: 40.95, longitude: -74.35 }, radius: 1.5 },
];

/**
 * Applies to open kitchens whatever their delivery radius.
 */
const MILES_TO_PICKUP = 10;

const locationOf = ({ location }: Kitchen): Coordinate => location;

/** The kitchen that delivers to a place, or will do so once it has opened. */
export function kitchenFor(place: Coordinate, now: Date): Kitchen | undefined {
  // Each kitchen is measured against its own radius, and a place exactly on the edge is still
  // inside. The filter keeps the order, nearest first.
  const near = nearestFirst(kitchensAt(now), locationOf, place).filter(
    ({ location, deliveryRadius }) => milesBetween(location, place) <= deliveryRadius,
  );
  // An open kitchen wins over a nearer one that is coming soon. With one coming soon at 1 mile and
  // an open one at 2 miles, both in reach, the second is returned; the first is used when no open
  // one delivers.
  return near.find((kitchen) => !isComingSoon(kitchen, now)) ?? near[0];
}

const isPlanned = (place: Coordinate): boolean =>
  plannedAreas.some(({ middle, radius }) => milesBetween(middle, place) <= radius);

const isPickupNear = (place: Coordinate, now: Date): boolean =>
  kitchensAt(now).some(
    (kitchen) => !isComingSoon(kitchen, now) && milesBetween(kitchen.location, place) <= MILES_TO_PICKUP,
  );

/**
 * Expects that the caller has found no kitchen for the place; it doesn't check this itself.
 */
function serviceAreaError(place: Coordinate, now: Date): BackendError {
  if (isPlanned(place)) {
    return new BackendError(
      isPickupNear(place, now)
        ? ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES
        : ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR,
    );
  }
  return new BackendError(
    isPickupNear(place, now)
      ? ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES
      : ErrorCode.OUT_OF_SERVICE_AREA,
  );
}

/** Returns the open kitchen that delivers to a place; throws when there is none. */
export function servingKitchen(place: Coordinate, now: Date): Kitchen {
  const kitchen = kitchenFor(place, now);
  if (!kitchen) {
    throw serviceAreaError(place, now);
  }
  // `kitchenFor` prefers open kitchens, so getting here means that none of them delivers to the
  // place. The message carries the future kitchen's id and name as JSON.
  if (isComingSoon(kitchen, now)) {
    throw new BackendError(
      ErrorCode.IN_DELIVERY_ZONE_BUT_IN_COMING_SOON_HDR,
      JSON.stringify({ hdr_id: kitchen.id, hdr_name: kitchen.name }),
    );
  }
  return kitchen;
}

/**
 * Follows the same rule as `servingKitchen` but answers false where that throws.
 */
export function isServed(place: Coordinate, now: Date): boolean {
  const kitchen = kitchenFor(place, now);
  return kitchen !== undefined && !isComingSoon(kitchen, now);
}

/** Rejects a place that is outside all current and planned delivery areas. */
export function checkOnOurMap(place: Coordinate, now: Date): void {
  // A place whose kitchen is coming soon passes, and so does a planned area. The error thrown here
  // is therefore one of the two out-of-service codes.
  if (!kitchenFor(place, now) && !isPlanned(place)) {
    throw serviceAreaError(place, now);
  }
}
