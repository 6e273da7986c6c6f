/*
 * Draws the whole map on a canvas: first the ground, under a transform that moves and scales
 * ready-made paths, then the names in screen points. The paths are made on the first call and
 * reused for every zoom and part. Nothing is cleared between the layers, so the order of the calls
 * decides what covers what, and town names lie over street names.
 */
import type { MapPart } from './camera';
import { islands, mainRoads, parks, quarters, streets, towns, water } from './geography';
import { outlinePath, PATH_ZOOM, pathStart, placesOf, roadPath, shorePath, streetGrid } from './paths';
import type { Spot } from './projection';

const colors = {
  land: '#F4EEE1',
  water: '#C5DBDC',
  park: '#DCE6C6',
  street: '#FFFFFF',
  mainRoad: '#FFF1CC',
  roadEdge: '#E3D3AD',
  townName: '#5A5148',
  streetName: '#8A8074',
};

interface Line {
  from: Spot;
  to: Spot;
}

const STREET_NAME_DISTANCE = 220;

const FIRST_ZOOM = { streets: 10.5, streetNames: 13.5, townNames: 9 };

const makePaths = () => ({
  water: water.map(shorePath),
  islands: islands.map(shorePath),
  parks: parks.map(shorePath),
  quarters: quarters.map((quarter) => ({
    outline: outlinePath(quarter.outline),
    streets: streetGrid(quarter),
    avenues: streetGrid(quarter, 4),
  })),
  mainRoads: mainRoads.map(roadPath),
  streets: streets.map(([, line]) => roadPath(line)),
});

let paths: ReturnType<typeof makePaths> | undefined;

function fill(context: CanvasRenderingContext2D, areas: readonly Path2D[], color: string): void {
  context.fillStyle = color;
  areas.forEach((area) => context.fill(area));
}

function drawGround(context: CanvasRenderingContext2D, zoom: number): void {
  paths ??= makePaths();
  /** Streets widen more slowly than the land between them. */
  const width = (atPathZoom: number) => atPathZoom * (1.75 / 2) ** (zoom - PATH_ZOOM);
  const stroke = (lines: readonly Path2D[], color: string, atPathZoom: number) => {
    context.strokeStyle = color;
    context.lineWidth = width(atPathZoom);
    lines.forEach((line) => context.stroke(line));
  };

  context.lineCap = 'round';
  if (zoom >= FIRST_ZOOM.streets) {
    for (const quarter of paths.quarters) {
      context.save();
      context.clip(quarter.outline);
      // Fades the streets in: invisible at zoom 10.5, half at 12, full from 13.5 on. The avenues
      // that follow are opaque from the start.
      context.globalAlpha = Math.min(1, (zoom - FIRST_ZOOM.streets) / 3);
      stroke([quarter.streets], colors.street, 3);
      context.globalAlpha = 1;
      stroke([quarter.avenues], colors.street, 4);
      context.restore();
    }
  }
  // Parks cover the street grids, water covers the parks, and islands are land laid back over the
  // water.
  fill(context, paths.parks, colors.park);
  fill(context, paths.water, colors.water);
  fill(context, paths.islands, colors.land);
  stroke(paths.streets, colors.street, 4.5);
  // All edges come before all fills, so that no edge runs through a junction where main roads
  // cross. The fill is 2 narrower, which leaves an edge of 1 on each side at PATH_ZOOM.
  stroke(paths.mainRoads, colors.roadEdge, 8);
  stroke(paths.mainRoads, colors.mainRoad, 6);
}

function write(context: CanvasRenderingContext2D, name: string, at: Spot, angle = 0): void {
  context.save();
  context.translate(at.x, at.y);
  context.rotate(angle);
  // The outline goes first, or it would eat into the letters.
  context.strokeText(name, 0, 0);
  context.fillText(name, 0, 0);
  context.restore();
}

/** Names a long street several times. */
function writeAlong(context: CanvasRenderingContext2D, name: string, { from, to }: Line): void {
  const way = { x: to.x - from.x, y: to.y - from.y };
  const names = Math.max(1, Math.floor(Math.hypot(way.x, way.y) / STREET_NAME_DISTANCE));
  // Starting at a half puts each name in the middle of an equal stretch: a street 700 long gets 3
  // names, at 1/6, 3/6 and 5/6 of the way. One shorter than 220 still gets a single name, at its
  // middle.
  for (let index = 0.5; index < names; index += 1) {
    const at = { x: from.x + (way.x * index) / names, y: from.y + (way.y * index) / names };
    write(context, name, at, Math.atan(way.y / way.x));
  }
}

function drawNames(context: CanvasRenderingContext2D, { zoom, toScreen }: MapPart): void {
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.lineJoin = 'round';
  context.lineWidth = 3;
  context.strokeStyle = colors.land;

  if (zoom >= FIRST_ZOOM.streetNames) {
    context.font = '11px Volte';
    context.fillStyle = colors.streetName;
    for (const [name, line] of streets) {
      const [from, to] = placesOf(line).map(toScreen);
      if (from && to) writeAlong(context, name, { from, to });
    }
  }
  if (zoom >= FIRST_ZOOM.townNames) {
    // Grows with the map, from 10px at zoom 9 to 16px from zoom 15 on.
    context.font = `${Math.min(16, zoom + 1)}px Volte-Medium`;
    context.fillStyle = colors.townName;
    for (const [name, place] of towns) {
      placesOf(place).forEach((middle) => write(context, name, toScreen(middle)));
    }
  }
}

/** Draws a part of the land on the whole canvas, from the ground up. */
export function drawMap(context: CanvasRenderingContext2D, part: MapPart, pixelRatio: number): void {
  context.setTransform(1, 0, 0, 1, 0, 0);
  context.fillStyle = colors.land;
  context.fillRect(0, 0, context.canvas.width, context.canvas.height);

  const start = part.toScreen(pathStart);
  const scale = 2 ** (part.zoom - PATH_ZOOM) * pixelRatio;
  // Puts the paths' origin where pathStart lies on the screen. One level below PATH_ZOOM, with a
  // pixel ratio of 2, the scale is 0.5 * 2 = 1.
  context.setTransform(scale, 0, 0, scale, start.x * pixelRatio, start.y * pixelRatio);
  drawGround(context, part.zoom);

  // Back to screen points, so that font sizes and the results of toScreen aren't scaled with the
  // map.
  context.setTransform(pixelRatio, 0, 0, pixelRatio, 0, 0);
  drawNames(context, part);
}
