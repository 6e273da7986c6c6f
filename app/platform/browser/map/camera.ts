import type { Coordinate } from '@/shared/Coordinate';
import type { WindowSize } from '../../window';
import { toCoordinate, toSpot, type Spot } from './projection';

/** The position and zoom of the map. */
export interface MapCamera {
  center: Coordinate;
  zoom: number;
  topInset: number;
}

/** A pan or pinch; both points are relative to the map's centre. */
interface Move {
  from: Spot;
  to: Spot;
  zoomBy?: number;
}

const ZOOM = { lowest: 8, highest: 18 };

/** Keeps the place that lay under `from` under the fingers. */
export function moveBy(camera: MapCamera, { from, to, zoomBy = 0 }: Move): MapCamera {
  const { x, y } = toSpot(camera.center);
  const zoom = Math.min(ZOOM.highest, Math.max(ZOOM.lowest, camera.zoom + zoomBy));
  const center = toCoordinate({
    x: x + from.x / 2 ** camera.zoom - to.x / 2 ** zoom,
    y: y + from.y / 2 ** camera.zoom - to.y / 2 ** zoom,
  });
  return { ...camera, zoom, center };
}

/** A camera on its way to another centre; `way` runs from 0 to 1. */
export function between(camera: MapCamera, center: Coordinate, way: number): MapCamera {
  if (way === 1) return { ...camera, center };
  const from = toSpot(camera.center);
  const to = toSpot(center);
  const spot = { x: from.x + (to.x - from.x) * way, y: from.y + (to.y - from.y) * way };
  return { ...camera, center: toCoordinate(spot) };
}

export const isSamePlace = (a: Coordinate, b: Coordinate): boolean =>
  a.latitude === b.latitude && a.longitude === b.longitude;

/** What a camera shows in a box. */
export interface MapPart {
  zoom: number;
  toScreen: (place: Coordinate) => Spot;
  toPlace: (spot: Spot) => Coordinate;
}

export function shownPart({ center, zoom, topInset }: MapCamera, { width, height }: WindowSize): MapPart {
  const scale = 2 ** zoom;
  const middle = { x: width / 2, y: (height + topInset) / 2 };
  const { x, y } = toSpot(center);
  return {
    zoom,
    toScreen(place) {
      const spot = toSpot(place);
      return { x: middle.x + (spot.x - x) * scale, y: middle.y + (spot.y - y) * scale };
    },
    toPlace: (spot) =>
      toCoordinate({ x: x + (spot.x - middle.x) / scale, y: y + (spot.y - middle.y) / scale }),
  };
}
