/*
 * Holds the organisations that get shared deliveries, and derives from them an address and the
 * next order window. An id leads to an organisation, whose closing state then matters twice: it
 * can forbid choosing the point, and it moves the window. Times of day are stored without a date
 * and become real dates only in relation to a given moment, in the local time zone.
 */
import { initEditAddressData } from '@/module/address/common/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { TimeWindow, TolvikSpotInfoRecord } from '@/service/api/records/restaurant';
import { ErrorCode } from '@/service/ErrorCode';
import type { Coordinate } from '@/shared/Coordinate';
import { MobileDropOffTypeView } from '@/shared/vocabulary/address';
import { BackendError } from '../../BackendError';
import { cities, type City, shortName } from './streets';

type TimeOfDay = readonly [hour: number, minute: number];

/** An organisation whose members' orders are delivered together, in one window a day. */
export interface Organisation {
  id: string;
  name: string;
  number: string;
  street: string;
  unit: string;
  city: City;
  location: Coordinate;
  /** Orders for a day are taken until then. */
  cutoff: TimeOfDay;
  /**
   * Has to begin after the cutoff, because only the cutoff moves the window to the next day.
   */
  delivery: readonly [from: TimeOfDay, until: TimeOfDay];
  /** "forOrders": the point can be chosen and browsed. "forTheDay": it can't even be chosen. */
  isClosed?: 'forOrders' | 'forTheDay';
  /** How often an account has ordered to this point. */
  orders?: Readonly<Record<string, number>>;
}

export const organisations: readonly Organisation[] = [
  {
    id: 'spot-halden',
    name: 'Halden Robotics',
    number: '300',
    street: 'Foundry Avenue',
    unit: 'Front desk',
    city: 'portAlder',
    location: { latitude: 40.7488, longitude: -74.0367 },
    cutoff: [10, 30],
    delivery: [
      [12, 0],
      [12, 30],
    ],
  },
  {
    id: 'spot-saint-brigid',
    name: 'Saint Brigid Hospital',
    number: '60',
    street: 'Captains Row',
    unit: 'Staff entrance B',
    city: 'portAlder',
    location: { latitude: 40.7505, longitude: -74.0326 },
    cutoff: [16, 45],
    delivery: [
      [18, 0],
      [18, 30],
    ],
    orders: { 'user-maya': 4 },
  },
  {
    id: 'spot-westmere-college',
    name: 'Westmere College',
    number: '90',
    street: 'Heron Street',
    unit: 'Student hall',
    city: 'westmere',
    location: { latitude: 40.7513, longitude: -74.0755 },
    cutoff: [11, 0],
    delivery: [
      [12, 30],
      [13, 0],
    ],
    isClosed: 'forOrders',
  },
  {
    id: 'spot-marsh-partners',
    name: 'Marsh and Partners',
    number: '24',
    street: 'Ferry Street',
    unit: 'Floor 9',
    city: 'eastferry',
    location: { latitude: 40.7325, longitude: -74.0003 },
    cutoff: [10, 0],
    delivery: [
      [11, 45],
      [12, 15],
    ],
    isClosed: 'forTheDay',
  },
];

export const findOrganisation = (id: string | null | undefined): Organisation | undefined =>
  organisations.find((organisation) => organisation.id === id);

/**
 * Lets through a missing organisation as well as one closed "forOrders", which can still be
 * browsed.
 */
export function checkOrganisationOpen(organisation: Organisation | undefined): void {
  if (organisation?.isClosed === 'forTheDay') {
    throw new BackendError(ErrorCode.TOLVIK_SPOT_INELIGIBLE);
  }
}

/**
 * The organisation's name serves as both client name and alias, while its unit fills the company
 * field. A user without an entry in the orders counts as having ordered 0 times.
 */
export const addressOfOrganisation = (
  { id, name, number, street, unit, city, location, orders }: Organisation,
  userId: string | undefined,
): AddressRecord => ({
  ...initEditAddressData,
  ...cities[city],
  ...location,
  address_name: `${number} ${street}`,
  address_short_name: shortName(`${number} ${street}`),
  street_number: number,
  unit_number_or_company: unit,
  drop_off_type: MobileDropOffTypeView.MEET_AT_DOOR,
  corporate_client_id: id,
  corporate_client_name: name,
  address_alias_name: name,
  corporate_order_count: orders?.[userId ?? ''] ?? 0,
});

/**
 * Counts calendar days, not spans of 24 hours, so the hour stays right when the clocks change.
 * Days past the end of a month roll over: 31 January plus 1 is 1 February.
 */
function onDay(day: Date, daysLater: number, [hour, minute]: TimeOfDay): Date {
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + daysLater, hour, minute);
}

/** The next window for which an organisation's people can order; a closed point opens again in two days. */
export function orderWindowOf(
  { cutoff, delivery: [from, until], isClosed }: Organisation,
  now: Date,
): TolvikSpotInfoRecord & { corporate_order_time_slot: TimeWindow } {
  const isPast = onDay(now, 0, cutoff) < now;
  // At 10:31 a cutoff of 10:30 is past, so the cutoff and the delivery both move to tomorrow; at
  // 10:30 sharp, today still counts. A closed point gets 2 days whatever the hour.
  const daysLater = isClosed ? 2 : Number(isPast);
  const start = onDay(now, daysLater, from);
  // Both kinds of closing are reported as closed for orders, and the window is still given so that
  // the app can tell when deliveries resume.
  return {
    cutoff_time: onDay(now, daysLater, cutoff),
    closed_for_orders: isClosed !== undefined,
    corporate_order_time_slot: { start_time: start, end_time: onDay(now, daysLater, until) },
    formatted_delivery_day_of_week: start.toLocaleDateString('en-US', { weekday: 'long' }),
  };
}
