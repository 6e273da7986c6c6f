import type { Coordinate } from '@/shared/Coordinate';

export interface Spot {
  x: number;
  y: number;
}

/** The whole world's width in points at zoom 0; each further level doubles it. */
const WORLD = 512;

const radians = (degrees: number): number => (degrees * Math.PI) / 180;

/** Where a place lies on the world's flat map at zoom 0. */
export const toSpot = ({ longitude, latitude }: Coordinate): Spot => ({
  x: (WORLD * (longitude + 180)) / 360,
  y: (WORLD * (1 - Math.asinh(Math.tan(radians(latitude))) / Math.PI)) / 2,
});

export const toCoordinate = ({ x, y }: Spot): Coordinate => ({
  longitude: (x / WORLD) * 360 - 180,
  latitude: (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / WORLD))) * 180) / Math.PI,
});
