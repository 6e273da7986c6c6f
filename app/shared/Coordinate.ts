/**
 * A point on the map as latitude and longitude.
 */
export interface Coordinate {
  latitude: number;
  longitude: number;
}
