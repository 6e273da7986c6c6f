/*
 * Turns the map's textual shapes into canvas paths. `placesOf` reads the coordinates and `spotsOf`
 * projects them relative to `pathStart` at `PATH_ZOOM`; the path builders work on these spots, so
 * whoever draws a path has to apply the same start and zoom.
 */
import type { Coordinate } from '@/shared/Coordinate';
import type { Quarter, Shape } from './geography';
import { toSpot, type Spot } from './projection';

/** Paths are measured in points of this zoom. */
export const PATH_ZOOM = 14;

/** Paths are relative to the land's centre, since large coordinates lose the precision that a line needs. */
export const pathStart: Coordinate = { longitude: -74.03, latitude: 40.745 };

/**
 * Belongs to `PATH_ZOOM`: one zoom level more would halve it.
 */
const METRES_PER_POINT = 3.62;

/** Parallel streets reach further than any quarter. */
const REACH = { streets: 60, metres: 9000 };

/**
 * Reads "longitude latitude" pairs between commas, as in "-74.03 40.745, -74.02 40.75".
 */
export const placesOf = (shape: Shape): Coordinate[] =>
  shape.split(',').map((point) => {
    const [longitude = 0, latitude = 0] = point.trim().split(' ').map(Number);
    return { longitude, latitude };
  });

function spotsOf(shape: Shape): Spot[] {
  const start = toSpot(pathStart);
  return placesOf(shape)
    .map(toSpot)
    .map(({ x, y }) => ({ x: (x - start.x) * 2 ** PATH_ZOOM, y: (y - start.y) * 2 ** PATH_ZOOM }));
}

const middle = (a: Spot, b: Spot): Spot => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

/** A closed line without corners. */
export function shorePath(shape: Shape): Path2D {
  const path = new Path2D();
  const spots = spotsOf(shape);
  // Each spot only bends the line, which runs through the middles of the sides. For the square
  // (0,0), (2,0), (2,2), (0,2) the first curve goes from (0,1) to (1,0). Both neighbours wrap
  // around the list.
  spots.forEach((spot, index) => {
    const begin = middle(spots.at(index - 1) ?? spot, spot);
    const end = middle(spot, spots[(index + 1) % spots.length] ?? spot);
    path.lineTo(begin.x, begin.y);
    path.quadraticCurveTo(spot.x, spot.y, end.x, end.y);
  });
  path.closePath();
  return path;
}

export function outlinePath(shape: Shape): Path2D {
  const path = new Path2D();
  spotsOf(shape).forEach(({ x, y }) => path.lineTo(x, y));
  path.closePath();
  return path;
}

export function roadPath(shape: Shape): Path2D {
  const path = new Path2D();
  const spots = spotsOf(shape);
  spots.forEach((spot, index) => {
    const next = spots[index + 1];
    // The ends of a road stay exact and the bends between are rounded: (0,0), (4,0), (4,4) curves
    // to (4,2), then runs straight to (4,4).
    const end = next && index > 0 ? middle(spot, next) : spot;
    path.quadraticCurveTo(spot.x, spot.y, end.x, end.y);
  });
  return path;
}

function addParallels(path: Path2D, { to, everyMetres }: Quarter['parallels'][number], step: number): void {
  const [from, end] = spotsOf(to);
  if (!from || !end) return;
  const length = Math.hypot(end.x - from.x, end.y - from.y);
  const along = { x: (end.x - from.x) / length, y: (end.y - from.y) / length };
  const reach = REACH.metres / METRES_PER_POINT;
  // Street 0 is the given line itself. With 80 metres between streets, street 3 lies 240 / 3.62,
  // or about 66 points, to its side.
  for (let street = -REACH.streets; street <= REACH.streets; street += step) {
    const distance = (street * everyMetres) / METRES_PER_POINT;
    const x = from.x - along.y * distance;
    const y = from.y + along.x * distance;
    path.moveTo(x - along.x * reach, y - along.y * reach);
    path.lineTo(x + along.x * reach, y + along.y * reach);
  }
}

/** Every street of a quarter, or with another `step` only some of them. */
export function streetGrid({ parallels }: Quarter, step = 1): Path2D {
  const path = new Path2D();
  parallels.forEach((parallel) => addParallels(path, parallel, step));
  return path;
}
