/*
 * Writes the names of towns and streets over a painted map, leaving out those that would collide.
 * Each call starts with an empty record of occupied spots and every name written adds its own, so
 * earlier names win: towns come before streets. Positions are in screen points, and the caller
 * must have scaled the canvas by the pixel ratio.
 */
import type { MapPart } from './camera';
import { streets, towns } from './geography';
import { placesOf } from './paths';
import type { Spot } from './projection';

const colors = { edge: '#F4EEE1', town: '#5A5148', street: '#8A8074' };

const STREET_NAME_DISTANCE = 220;

const FIRST_ZOOM = { streetNames: 13.5, townNames: 9 };

/** Names keep this far from each other. */
const CLEARANCE = 14;

/** More than any name is long, so that no name comes and goes at the map's edge. */
const MARGIN = 200;

interface Line {
  from: Spot;
  to: Spot;
}

type Write = (name: string, at: Spot, angle?: number) => void;

/**
 * Turns a name into a row of spots along its middle line, centred on the given one and at most
 * CLEARANCE apart. A name 70 long gets 70 / 14 + 1 = 6 spots, from 35 before the centre to 35
 * after it.
 */
function spotsAlong(length: number, { x, y }: Spot, angle: number): Spot[] {
  const count = Math.ceil(length / CLEARANCE) + 1;
  return Array.from({ length: count }, (_, index) => {
    const way = (index / (count - 1) - 0.5) * length;
    return { x: x + way * Math.cos(angle), y: y + way * Math.sin(angle) };
  });
}

/** Writes names in and around the map, each only where none stands yet. */
function writeApart(context: CanvasRenderingContext2D, pixelRatio: number): Write {
  const taken: Spot[] = [];
  const { width, height } = context.canvas;
  const isNear = ({ x, y }: Spot) =>
    Math.min(x, y) > -MARGIN && x < width / pixelRatio + MARGIN && y < height / pixelRatio + MARGIN;
  const isTaken = ({ x, y }: Spot) => taken.some((other) => Math.hypot(other.x - x, other.y - y) < CLEARANCE);

  return (name, at, angle = 0) => {
    if (!isNear(at)) return;
    // The width is measured in the current font, so the font has to be set before a name is
    // written.
    const spots = spotsAlong(context.measureText(name).width, at, angle);
    // Checked before the spots are added, so a name can't collide with itself and a skipped one
    // takes no room.
    if (spots.some(isTaken)) return;
    taken.push(...spots);
    context.save();
    context.translate(at.x, at.y);
    context.rotate(angle);
    context.strokeText(name, 0, 0);
    context.fillText(name, 0, 0);
    context.restore();
  };
}

/** Names a long street several times. */
function writeAlong(write: Write, name: string, { from, to }: Line): void {
  const way = { x: to.x - from.x, y: to.y - from.y };
  const names = Math.max(1, Math.floor(Math.hypot(way.x, way.y) / STREET_NAME_DISTANCE));
  for (let index = 0.5; index < names; index += 1) {
    const at = { x: from.x + (way.x * index) / names, y: from.y + (way.y * index) / names };
    // atan stays within a quarter turn either way, so a name isn't upside down when its street
    // runs from right to left.
    write(name, at, Math.atan(way.y / way.x));
  }
}

export function renderNames(
  context: CanvasRenderingContext2D,
  { zoom, toScreen }: MapPart,
  pixelRatio: number,
): void {
  const write = writeApart(context, pixelRatio);
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.lineJoin = 'round';
  context.lineWidth = 3;
  context.strokeStyle = colors.edge;

  if (zoom >= FIRST_ZOOM.townNames) {
    context.font = `${Math.min(16, zoom + 1)}px Volte-Medium`;
    context.fillStyle = colors.town;
    for (const [name, place] of towns) {
      placesOf(place).forEach((middle) => write(name, toScreen(middle)));
    }
  }
  if (zoom >= FIRST_ZOOM.streetNames) {
    context.font = '11px Volte';
    context.fillStyle = colors.street;
    for (const [name, line] of streets) {
      const [from, to] = placesOf(line).map(toScreen);
      if (from && to) writeAlong(write, name, { from, to });
    }
  }
}
