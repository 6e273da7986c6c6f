/*
 * Converts between ground distances, pixels and zoom levels of a Mercator map, and measures the
 * distance between two coordinates.
 */
import type { Coordinate } from '@/shared/Coordinate';

export const MAX_ZOOM = 16;
export const MIN_ZOOM = 10;

/** Longitude, then latitude. */
type Corner = readonly [number, number];

const EQUATOR_IN_METERS = 40_075_017;
const EARTH_RADIUS_IN_MILES = 3_958.8;
const TILE_SIZE = 512;

const toRadians = (degrees: number): number => (degrees * Math.PI) / 180;

/**
 * At zoom 0 the equator fills one tile. Each further level halves the metres per pixel, and the
 * cosine shrinks them towards the poles: latitude 60 at zoom 10 gives 40,075,017 × 0.5 / 524,288,
 * about 38.2.
 */
export const metersPerPixel = (latitude: number, zoom: number): number =>
  (EQUATOR_IN_METERS * Math.cos(toRadians(latitude))) / (TILE_SIZE * 2 ** zoom);

export const getPerPixelToMeters = (latitude: number, pixels: number, zoom: number): number =>
  pixels * metersPerPixel(latitude, zoom);

export const getMetersToPerPixel = (latitude: number, distance: number, zoom: number): number =>
  distance / metersPerPixel(latitude, zoom);

/** Where a latitude lies on the map, from -0.5 at the bottom to 0.5 at the top. */
function heightOnMap(latitude: number): number {
  const sine = Math.sin(toRadians(latitude));
  return Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI);
}

/** The closest zoom at which a view of that many points holds the bounds. */
export function getZoomLevel({ ne, sw }: { ne: Corner; sw: Corner }, width: number, height: number): number {
  const mapWidth = Math.abs(ne[0] - sw[0]) / 360;
  const mapHeight = Math.abs(heightOnMap(ne[1]) - heightOnMap(sw[1]));
  // The tighter direction decides. Bounds 0.09 degrees wide in 512 points give a scale of 4000, so
  // zoom 11.97 if the height allows it. A single point divides by zero to Infinity, which ends at
  // `MAX_ZOOM`.
  const scale = Math.min(width / mapWidth, height / mapHeight) / TILE_SIZE;
  return Math.min(Math.log2(scale), MAX_ZOOM);
}

/**
 * Uses the haversine formula. The result is text with one decimal, so 0.04 miles becomes "0.0".
 */
export function getDistanceInMiles(from: Coordinate, to: Coordinate): string {
  const halfChord = (degrees: number) => Math.sin(toRadians(degrees) / 2) ** 2;
  const share =
    halfChord(to.latitude - from.latitude) +
    Math.cos(toRadians(from.latitude)) *
      Math.cos(toRadians(to.latitude)) *
      halfChord(to.longitude - from.longitude);
  return (2 * EARTH_RADIUS_IN_MILES * Math.asin(Math.sqrt(share))).toFixed(1);
}
