/*
 * Finds pickup locations near a customer and records who wants to hear about an opening. A search
 * sorts the kitchens by distance, filters them by the query, splits them into open and coming
 * soon, and turns each into a record. Sign-ups are kept in a set in the backend's data, and the
 * search reads that set to mark locations already enrolled in. Both sides build the entry with the
 * same function, so they agree on its form.
 */
import type { HdrSearchRecord } from '@/module/address/pickUpLocation/type';
import type { HdrItemRecord } from '@/service/api/records/address';
import type { HdrSearchRequest } from '@/service/api/TolvikHDRWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import { imageUrl } from '../images/imageUrl';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import { cities } from '../world/address/streets';
import { milesBetween, nearestFirst } from '../world/distance';
import { miles } from '../world/formatting';
import {
  isComingSoon,
  type Kitchen,
  type KitchenId,
  kitchensAt,
  openingDateOf,
} from '../world/restaurant/kitchens';
import { fits } from '../world/words';

/** The location of each account's last pickup order. */
const lastPickups: Readonly<Record<string, KitchenId>> = { 'user-maya': 'mill-pond' };

/**
 * Passed to backend.data by both the sign-up and the search. They must hand over this same
 * function to arrive at the same set.
 */
const createEnrolments = (): Set<string> => new Set();

/**
 * One string stands for a session and a kitchen together. A session with token "abc" that signs up
 * for kingsferry is stored as "abc kingsferry".
 */
const enrolmentOf = (request: BackendRequest, kitchenId: string): string =>
  `${sessionOf(request).token} ${kitchenId}`;

/**
 * Gives month and day without a year, such as "June 5".
 */
const openingDate = (kitchen: Kitchen): string =>
  openingDateOf(kitchen).toLocaleDateString('en-US', { month: 'long', day: 'numeric' });

function locationRecord(kitchen: Kitchen, request: BackendRequest<HdrSearchRequest>): HdrItemRecord {
  const { backend, body, address } = request;
  const { city, state, zip_code } = cities[kitchen.city];
  // Stays null when the request has no location, and the formatted distance is then null too.
  const distance = body.location && milesBetween(kitchen.location, body.location);
  // Decides whether the record shows an opening date. A kitchen that is already open gets null.
  const isWaitedFor = isComingSoon(kitchen, backend.clock.now());
  return {
    id: kitchen.id,
    name: kitchen.name,
    formatted_address: `${kitchen.street}, ${city}, ${state} ${zip_code}`,
    formatted_address_line1: kitchen.street,
    formatted_address_line2: `${city}, ${state} ${zip_code}`,
    location: kitchen.location,
    location_type: kitchen.type,
    location_detail: kitchen.detail ?? '',
    logo_image_url: null,
    detail_image_url: imageUrl(address, 'bento', 'salad', 'burger'),
    formatted_operation_hour: kitchen.isClosedToday ? 'Closed today' : 'Open 24 hours',
    straight_distance_in_mile: distance,
    formatted_straight_distance_in_mile: distance === null ? null : miles(distance),
    is_recent_pickup_order_hdr: lastPickups[sessionOf(request).account?.info.user_id ?? ''] === kitchen.id,
    delivery_zone_name: city,
    contact_number: kitchen.phone,
    open_date: isWaitedFor ? openingDate(kitchen) : null,
    already_enrolled: backend.data(createEnrolments).has(enrolmentOf(request, kitchen.id)),
  };
}

function searchLocations(request: BackendRequest<HdrSearchRequest>): HdrSearchRecord {
  const now = request.backend.clock.now();
  // Sorting comes before the filter and the split, neither of which changes the order, so both
  // lists come out nearest first. The query is matched against name, street and all the values of
  // the city's entry, which is how a zip code can find a kitchen.
  const found = nearestFirst(kitchensAt(now), ({ location }) => location, request.body.location).filter(
    ({ name, street, city }) =>
      fits(`${name} ${street} ${Object.values(cities[city]).join(' ')}`, request.body.query ?? ''),
  );
  // Both filters below test the same instant with opposite conditions, so a found kitchen lands in
  // exactly one of the lists.
  const recordsOf = (kitchens: Kitchen[]) => kitchens.map((kitchen) => locationRecord(kitchen, request));
  return {
    active_hdrs: recordsOf(found.filter((kitchen) => !isComingSoon(kitchen, now))),
    coming_soon_hdrs: recordsOf(found.filter((kitchen) => isComingSoon(kitchen, now))),
  };
}

function signUp(request: BackendRequest<{ email: string; hdr_id: string }>): void {
  const { email, hdr_id } = request.body;
  const kitchen = kitchensAt(request.backend.clock.now()).find(({ id }) => id === hdr_id);
  // The address is only checked for an "@" and is not stored. An unknown kitchen gets the same
  // error.
  if (!kitchen || !email.includes('@')) {
    throw new BackendError(ErrorCode.VALIDATION_ERROR, 'Signing up takes an e-mail address and a kitchen');
  }
  // Being a set, it takes a repeated sign-up without effect.
  request.backend.data(createEnrolments).add(enrolmentOf(request, kitchen.id));
}

export const pickupRoutes = {
  'PUT /tolvik-hdr/search': searchLocations,
  'POST /coming-soon-hdr/sign-up': signUp,
} satisfies Routes;
