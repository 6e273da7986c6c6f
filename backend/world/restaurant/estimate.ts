import type { EtaTimeRange } from '@/module/restaurantList/delivery/type';

const MINUTE = 60 * 1000;
const MINUTES_FOR_A_MILE = 6;
/** Finding a courier, and the way to the door. */
const MINUTES_FOR_A_COURIER = 10;
const MINUTES_SAVED_BY_MEMBERS = 6;

/** A pseudo-random number from 0 up to 1, always the same for the same text. */
export const chanceOf = (text: string): number =>
  (Buffer.from(text).reduce((sum, byte) => (sum * 31 + byte) % 9973, 7) % 100) / 100;

/** Kitchens are busiest around noon and in the early evening. */
const rushAt = (hour: number): number => ((hour >= 11 && hour < 14) || (hour >= 17 && hour < 20) ? 8 : 0);

/** Estimates from cooking time, distance, time of day, and a random part that changes every five minutes. A pickup has no miles. */
export function estimateAt(restaurantId: string, deliveryMiles: number | null, now: Date): EtaTimeRange {
  const luck = chanceOf(`${restaurantId} ${Math.floor(now.getTime() / (5 * MINUTE))}`) * 4;
  const cooking = 9 + chanceOf(restaurantId) * 12;
  const way = deliveryMiles === null ? 0 : MINUTES_FOR_A_COURIER + deliveryMiles * MINUTES_FOR_A_MILE;
  const minutes = Math.round(cooking + way + rushAt(now.getHours()) + luck);
  return rangeFrom(minutes, minutes + 10, now);
}

const rangeFrom = (min: number, max: number, now: Date): EtaTimeRange => ({
  min_time_in_minutes: min,
  max_time_in_minutes: max,
  eta_in_minutes: Math.round((min + max) / 2),
  min_time: new Date(now.getTime() + min * MINUTE),
  max_time: new Date(now.getTime() + max * MINUTE),
});

export const estimateForMembers = (
  { min_time_in_minutes, max_time_in_minutes }: EtaTimeRange,
  now: Date,
): EtaTimeRange =>
  rangeFrom(
    min_time_in_minutes - MINUTES_SAVED_BY_MEMBERS,
    max_time_in_minutes - MINUTES_SAVED_BY_MEMBERS,
    now,
  );
