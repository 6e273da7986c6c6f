import type { Coordinate } from '@/shared/Coordinate';

/** The world's width in points at zoom 0; each further level doubles it. */
const WORLD = 512;

const CLOSEST_ZOOM = 16;

/** A degree of longitude is shorter than one of latitude by this factor. */
const shrinkingAt = (latitude: number): number => Math.cos((latitude * Math.PI) / 180);

const middleOf = (values: number[]): number => (Math.min(...values) + Math.max(...values)) / 2;

const spanOf = (values: number[]): number => Math.max(...values) - Math.min(...values);

/** The camera that fits all places into a box of this size. */
export function frameOf(places: readonly Coordinate[], box: { width: number; height: number }) {
  const latitudes = places.map(({ latitude }) => latitude);
  const longitudes = places.map(({ longitude }) => longitude);
  const center = { latitude: middleOf(latitudes), longitude: middleOf(longitudes) };
  const pointsPerDegree = Math.min(
    box.width / spanOf(longitudes),
    (box.height * shrinkingAt(center.latitude)) / spanOf(latitudes),
  );
  return { center, zoom: Math.min(CLOSEST_ZOOM, Math.log2((pointsPerDegree * 360) / WORLD)) };
}

/** In degrees, clockwise from east, where the vehicles' images point. */
export function headingOf(from: Coordinate, to: Coordinate): number {
  const east = (to.longitude - from.longitude) * shrinkingAt(from.latitude);
  return (Math.atan2(from.latitude - to.latitude, east) * 180) / Math.PI;
}

export const between = (from: Coordinate, to: Coordinate, share: number): Coordinate => ({
  latitude: from.latitude + (to.latitude - from.latitude) * share,
  longitude: from.longitude + (to.longitude - from.longitude) * share,
});
