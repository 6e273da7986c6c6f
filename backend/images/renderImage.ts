import type Sharp from 'sharp';
import { foods, type Food } from './foods';

export interface ImageSize {
  width: number;
  height: number;
}

interface Place {
  food: Food;
  /** The middle of the food, and its edge length. */
  x: number;
  y: number;
  edge: number;
}

/** The total width of one, two and three foods, in multiples of the first food's size. */
const spreads = [1.3, 1.75, 2.25];

/** The first food stands in front; the others stand behind it, to its right and left. */
function placesOf(dish: readonly Food[], { width, height }: ImageSize): Place[] {
  const edge = Math.min(height * 0.76, width / (spreads[dish.length - 1] ?? 1));
  const x = dish.length === 2 ? width / 2 - edge * 0.3 : width / 2;
  const [main, ...sides] = dish.map((food) => ({ food, x, y: height * 0.51, edge }));
  const behind = sides.map((side, at) => ({
    ...side,
    x: side.x + (at % 2 === 0 ? 0.72 : -0.72) * edge,
    y: side.y - edge * 0.06,
    edge: edge * 0.76,
  }));
  return main ? [...behind, main] : [];
}

const shadow = ({ x, y, edge }: Place) =>
  `<ellipse cx="${x}" cy="${y + edge * 0.44}" rx="${edge * 0.52}" ry="${edge * 0.12}" fill="url(#shadow)"/>`;

const table = (colour: string, { width, height }: ImageSize, places: readonly Place[]) => `
<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
  <radialGradient id="light" cx="0.5" cy="0.42" r="0.75">
    <stop offset="0" stop-color="#fff" stop-opacity="0.7"/>
    <stop offset="1" stop-color="#fff" stop-opacity="0"/>
  </radialGradient>
  <radialGradient id="shadow">
    <stop offset="0" stop-color="#6B3F1B" stop-opacity="0.42"/>
    <stop offset="0.55" stop-color="#6B3F1B" stop-opacity="0.2"/>
    <stop offset="1" stop-color="#6B3F1B" stop-opacity="0"/>
  </radialGradient>
  <rect width="100%" height="100%" fill="${colour}"/>
  <rect width="100%" height="100%" fill="url(#light)"/>
  ${places.map(shadow).join('')}
</svg>`;

/** A dish on a warm table. */
export async function renderImage(
  dish: readonly [Food, ...Food[]],
  size: ImageSize,
  format: 'png' | 'webp',
): Promise<Uint8Array> {
  // Loaded late: most tests need no image.
  const sharp: typeof Sharp = require('sharp');
  const places = placesOf(dish, size);
  const servings = places.map(async ({ food, x, y, edge }) => {
    const rounded = Math.max(1, Math.round(edge));
    const file = require.resolve(`@lobehub/fluent-emoji-3d/assets/${foods[food][0]}.webp`);
    return {
      input: await sharp(file).resize(rounded, rounded).toBuffer(),
      left: Math.round(x - edge / 2),
      top: Math.round(y - edge / 2),
    };
  });
  return sharp(Buffer.from(table(foods[dish[0]][1], size, places)))
    .composite(await Promise.all(servings))
    .toFormat(format, { quality: 90 })
    .toBuffer();
}
