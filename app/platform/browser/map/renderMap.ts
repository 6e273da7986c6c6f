/*
 * Paints land, water, parks and roads onto a canvas, then hands the canvas on for the names. The
 * shapes are built once, in the units of one fixed zoom, and kept in a module variable; a later
 * call only sets a new transform to place and scale them. The order of the calls is the order of
 * the layers, so what is painted later covers what came before.
 */
import type { MapPart } from './camera';
import { islands, mainRoads, parks, quarters, streets, water } from './geography';
import { outlinePath, PATH_ZOOM, pathStart, roadPath, shorePath, streetGrid } from './paths';
import { renderNames } from './renderNames';

const colors = {
  land: '#F4EEE1',
  water: '#C5DBDC',
  park: '#DCE6C6',
  street: '#FFFFFF',
  mainRoad: '#FFF1CC',
  roadEdge: '#E3D3AD',
};

const FIRST_STREETS_ZOOM = 10.5;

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

/**
 * Filled by the first render and then reused, since the shapes depend on neither the zoom nor the
 * part.
 */
let paths: ReturnType<typeof makePaths> | undefined;

function fill(context: CanvasRenderingContext2D, areas: readonly Path2D[], color: string): void {
  context.fillStyle = color;
  areas.forEach((area) => context.fill(area));
}

function renderGround(context: CanvasRenderingContext2D, zoom: number): void {
  paths ??= makePaths();
  /** Streets widen more slowly than the land between them. */
  const width = (atPathZoom: number) => atPathZoom * (1.75 / 2) ** (zoom - PATH_ZOOM);
  // The transform doubles a line's width with each zoom level and width() takes an eighth off
  // again, so a line of 4 at PATH_ZOOM shows as 4 * 0.875 * 2 = 7 one level up.
  const stroke = (lines: readonly Path2D[], color: string, atPathZoom: number) => {
    context.strokeStyle = color;
    context.lineWidth = width(atPathZoom);
    lines.forEach((line) => context.stroke(line));
  };

  context.lineCap = 'round';
  if (zoom >= FIRST_STREETS_ZOOM) {
    for (const quarter of paths.quarters) {
      // A clip can only shrink, so without save and restore each quarter would be cut to its
      // overlap with those before it.
      context.save();
      context.clip(quarter.outline);
      context.globalAlpha = Math.min(1, (zoom - FIRST_STREETS_ZOOM) / 3);
      stroke([quarter.streets], colors.street, 3);
      context.globalAlpha = 1;
      stroke([quarter.avenues], colors.street, 4);
      context.restore();
    }
  }
  fill(context, paths.parks, colors.park);
  fill(context, paths.water, colors.water);
  fill(context, paths.islands, colors.land);
  stroke(paths.streets, colors.street, 4.5);
  stroke(paths.mainRoads, colors.roadEdge, 8);
  stroke(paths.mainRoads, colors.mainRoad, 6);
}

/** Renders a part of the land on the whole canvas, from the ground up. */
export function renderMap(context: CanvasRenderingContext2D, part: MapPart, pixelRatio: number): void {
  context.setTransform(1, 0, 0, 1, 0, 0);
  context.fillStyle = colors.land;
  context.fillRect(0, 0, context.canvas.width, context.canvas.height);

  const start = part.toScreen(pathStart);
  const scale = 2 ** (part.zoom - PATH_ZOOM) * pixelRatio;
  context.setTransform(scale, 0, 0, scale, start.x * pixelRatio, start.y * pixelRatio);
  renderGround(context, part.zoom);

  context.setTransform(pixelRatio, 0, 0, pixelRatio, 0, 0);
  renderNames(context, part, pixelRatio);
}
