import type { Coordinate } from '@/shared/Coordinate';

const MILES_PER_DEGREE = 69.1;

/** As the crow flies; the earth is flat enough within one metropolitan area. */
export function milesBetween(a: Coordinate, b: Coordinate): number {
  const shrinking = Math.cos((((a.latitude + b.latitude) / 2) * Math.PI) / 180);
  return Math.hypot(a.latitude - b.latitude, (a.longitude - b.longitude) * shrinking) * MILES_PER_DEGREE;
}

/** Sorts the items by their distance from a position; without a position their order is kept. */
export function nearestFirst<T>(
  things: readonly T[],
  locationOf: (thing: T) => Coordinate,
  from: Coordinate | null,
): T[] {
  return from
    ? things.toSorted((a, b) => milesBetween(locationOf(a), from) - milesBetween(locationOf(b), from))
    : [...things];
}
