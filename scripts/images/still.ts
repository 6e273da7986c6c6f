/*
 * Renders one Lottie shape tree as static SVG. still walks the groups from the outside in: it
 * joins the outlines lying directly in a group, draws them once for each paint there, recurses
 * into inner groups, and wraps the result in the group's transform. Only transforms are read
 * through startOf and may be animated; outlines and paints read k directly and must hold fixed
 * values. Gradient ids come from a counter shared by all calls.
 */
import type { Point, Property, Shape, Transform } from '@/resources/animations/shapes';

/**
 * An animated property (a is 1) keeps keyframes in k, and s of the first is its start. A lone
 * number becomes a list, so callers can always destructure; an empty result lets their defaults
 * apply.
 */
const startOf = ({ a, k }: Property): readonly number[] => {
  if (a === 1) return k[0]?.s ?? [];
  return typeof k === 'number' ? [k] : k;
};

/**
 * Going back through Number drops trailing zeros, so 1.500 is written as 1.5.
 */
const round = (value: number) => Number(value.toFixed(3));

/**
 * Channels run from 0 to 1: [1, 0.5, 0] gives #ff8000. The slice drops whatever follows the third
 * channel, which painted relies on when it passes the rest of a gradient list.
 */
const colorOf = (parts: readonly number[]) =>
  `#${parts
    .slice(0, 3)
    .map((part) =>
      Math.round(part * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

/**
 * Two half arcs, left to right and back, because an SVG arc whose start and end coincide draws
 * nothing.
 */
const ovalPath = ([x, y]: Point, [width, height]: Point) => {
  const [rx, ry] = [width / 2, height / 2];
  return `M${x - rx} ${y}a${rx} ${ry} 0 1 1 ${width} 0a${rx} ${ry} 0 1 1 ${-width} 0Z`;
};

/**
 * The position is the middle of the box, not its corner. The radius is capped at half the shorter
 * side: 10 by 4 with radius 5 gives r 2, across 6 and down 0, instead of negative edges.
 */
const boxPath = ([x, y]: Point, [width, height]: Point, radius: number) => {
  const r = Math.min(radius, width / 2, height / 2);
  const [across, down] = [width - 2 * r, height - 2 * r];
  const corner = (toX: number, toY: number) => `a${r} ${r} 0 0 1 ${toX} ${toY}`;
  return `M${x - width / 2 + r} ${y - height / 2}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}Z`;
};

function curvePath(
  points: readonly Point[],
  arriving: readonly Point[],
  leaving: readonly Point[],
  isClosed: boolean,
) {
  // Handles are offsets from their point, so they are added to it. The modulo leads the last curve
  // of a closed path back to point 0; a missing handle counts as 0, 0.
  const at = (index: number, handles?: readonly Point[]) => {
    const wrapped = index % points.length;
    const [[x = 0, y = 0] = [], [dx = 0, dy = 0] = []] = [points[wrapped], handles?.[wrapped]];
    return `${round(x + dx)} ${round(y + dy)}`;
  };
  // Four points make four curves when closed and three when open.
  const curves = Array.from(
    { length: isClosed ? points.length : points.length - 1 },
    (_, index) => `C${at(index, leaving)} ${at(index + 1, arriving)} ${at(index + 1)}`,
  );
  return `M${at(0)}${curves.join('')}${isClosed ? 'Z' : ''}`;
}

/**
 * Paints, inner groups and transforms give an empty string and so vanish when still joins the
 * outlines.
 */
const outlineOf = (shape: Shape): string => {
  if (shape.ty === 'el') return ovalPath(shape.p.k, shape.s.k);
  if (shape.ty === 'rc') return boxPath(shape.p.k, shape.s.k, shape.r.k);
  if (shape.ty === 'sh') return curvePath(shape.ks.k.v, shape.ks.k.i, shape.ks.k.o, shape.ks.k.c);
  return '';
};

/**
 * Never reset, so gradients of different images keep different ids even when their markup ends up
 * in one document.
 */
let blends = 0;

/**
 * An empty result means that the shape is no paint; still depends on that to try it as a group
 * instead.
 */
function painted(outline: string, paint: Shape): string {
  if (paint.ty === 'fl') return `<path d="${outline}" fill="${colorOf(paint.c.k)}"/>`;
  if (paint.ty === 'st') {
    return `<path d="${outline}" stroke="${colorOf(paint.c.k)}" stroke-width="${paint.w.k}" stroke-linecap="round" stroke-linejoin="round"/>`;
  }
  if (paint.ty !== 'gf') return '';
  // The stops lie flat in one list, four numbers each: offset, red, green, blue. Stop 1 therefore
  // has its offset at index 4 and its colour at 5 to 7.
  const [id, [x1, y1], [x2, y2], parts] = [`blend-${(blends += 1)}`, paint.s.k, paint.e.k, paint.g.k.k];
  const stops = Array.from(
    { length: paint.g.p },
    (_, index) => `<stop offset="${parts[index * 4]}" stop-color="${colorOf(parts.slice(index * 4 + 1))}"/>`,
  );
  return `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stops.join('')}</linearGradient><path d="${outline}" fill="url(#${id})"/>`;
}

/**
 * SVG applies the rightmost step first: the anchor moves to the origin, then come scale, turn and
 * position. Another order would turn the content around the wrong point. Scale and opacity arrive
 * in percent, so 100 becomes 1.
 */
const placed = ({ p, a, r, s, o }: Transform, content: string) => {
  const [x = 0, y = 0] = startOf(p);
  const [ax = 0, ay = 0] = startOf(a);
  const [turn = 0] = startOf(r);
  const [across = 100, down = 100] = startOf(s);
  const [opacity = 100] = startOf(o);
  const transform = `translate(${x} ${y}) rotate(${turn}) scale(${across / 100} ${down / 100}) translate(${-ax} ${-ay})`;
  return `<g transform="${transform}" opacity="${opacity / 100}">${content}</g>`;
};

/** The SVG markup of a drawing made for the animations, as it stands in their first frame. */
export function still(shape: Shape): string {
  if (shape.ty !== 'gr') return '';
  const outline = shape.it.map(outlineOf).join('');
  // The first item of a Lottie group lies on top, while SVG paints later elements over earlier
  // ones, hence the reversal.
  const content = shape.it.map((part) => painted(outline, part) || still(part)).toReversed();
  const transform = shape.it.find((part) => part.ty === 'tr');
  return transform ? placed(transform, content.join('')) : content.join('');
}
