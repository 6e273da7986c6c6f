/*
 * Turns an image's name into a picture in two steps. composeImage seeds the random choices, lets
 * contentOf find the kind of picture and wraps the result in an SVG whose view is centred on the
 * origin; renderImage then turns that SVG into pixels. Unknown names travel up as undefined
 * through each level.
 */
import type ResvgPackage from '@resvg/resvg-js';
import type Sharp from 'sharp';
import { place } from './bases';
import { foods, isFood } from './foods';
import { letteringFonts } from './lettering';
import { icons, isIcon, monogram, portrait } from './marks';
import { mealKitImage } from './mealKit';
import { pieces } from './pieces';
import { serve } from './serve';
import { at, box, fill, gradientsIn, oval, pick, polar, raised, random, seed, stroke, times } from './svg';

/**
 * In pixels, both above zero, since the scale divides by the smaller one.
 */
export interface ImageSize {
  width: number;
  height: number;
}

/** The units that the image's shorter edge shows: a dish and a little of the table. */
const VIEW = 680;

function table(): string {
  const colour = pick(['EBD9BE', 'E9C9A8', 'CBD6BC', 'E8C4B4', 'F0D9A0', 'BFD0C8', 'DDB892', 'E4DCCB']);
  const stripes = stroke(
    'M-230-200V200M-212-200V200M212-200V200M230-200V200',
    pick(['C4553A88', '3F736088', '44608A88']),
    6,
  );
  const napkin = at(
    [random(-400, -330), random(230, 300)],
    raised(box(280, 200, 8), ['FFFBF2', 'F3EBDB'], 3) + stripes,
    random(-35, 35),
  );
  // Steps of 51 degrees spread seven leaves around the table, at least 370 units out and so clear
  // of a plate of 300.
  const leaves = times(7, (index) =>
    pieces.mint ? place(pieces.mint, polar(index * 51 + random(0, 30), random(370, 520))) : '',
  );
  return (
    fill(oval(4000), colour) + fill(oval(900, 900, [-200, -250]), ['FFFFFF2A', 'FFFFFF00']) + napkin + leaves
  );
}

/**
 * Lies beyond the 340 units that a square image shows to the right, so it takes a wider image to
 * see it.
 */
const fork = (): string =>
  at(
    [395, 30],
    raised(
      'M-9 220Q0 236 9 220L6-70Q26-84 26-120V-210H19V-130H11V-210H4V-130H-4V-210H-11V-130H-19V-210H-26V-120Q-26-84-6-70Z',
      ['EBD29A', 'B8914A'],
      5,
    ),
    random(-7, 7),
  );

/** One dish in the middle of a table, or up to three side by side. */
function meal(name: string): string | undefined {
  // A hyphen parts the dishes, and each is either a known food or its words joined by dots.
  const recipes = name.split('-').map((one) => (isFood(one) ? foods[one].split(' ') : one.split('.')));
  const dishes = recipes.map((words) => serve(words.filter((word) => word !== 'closeUp')));
  const [main, right, left] = dishes;
  // One dish that cannot be served voids the whole image.
  if (!main || dishes.length > 3 || dishes.includes(undefined)) {
    return undefined;
  }
  // The main dish comes last to overlap its neighbours, and moves 90 units left when there is no
  // third.
  if (right) {
    return (
      table() +
      at([400, -130], right, 0, 0.72) +
      at([-410, 140], left ?? '', 0, 0.72) +
      at([left ? 0 : -90, 0], main, 0, 0.86)
    );
  }
  // Enlarges table and dish together; the fork is left out.
  return name.endsWith('.closeUp') ? at([90, 60], table() + main, 0, 1.6) : table() + fork() + main;
}

function titled(title: string, dishes: string): string | undefined {
  const scene = meal(dishes);
  const words = `<text y="282" text-anchor="middle" font-family="Fraunces" font-size="84" fill="#FBF1DE">${title}</text>`;
  return scene && at([0, -70], scene) + fill('M-2000 170H2000V2000H-2000Z', '0B3521F0') + words;
}

function contentOf(name: string): string | undefined {
  // The title cannot hold a dot, so "title.Spring_menu.bowl.rice" gives "Spring menu" and the
  // dishes "bowl.rice".
  const [, title, dishes = ''] = /^title\.(\w+)\.(.+)$/.exec(name) ?? [];
  if (title) {
    return titled(title.replaceAll('_', ' '), dishes);
  }
  // The word after the dot matters only through the seed.
  if (/^portrait\.\w+$/.test(name)) {
    return portrait();
  }
  const [, initials] = /^monogram\.([A-Z]{1,2})$/.exec(name) ?? [];
  const [, icon = ''] = /^icon\.(\w+)$/.exec(name) ?? [];
  if (initials) {
    return monogram(initials);
  }
  return isIcon(icon) ? icons[icon] : (mealKitImage(name) ?? meal(name));
}

/** The image with this name as an SVG document; undefined when there is none. */
export function composeImage(name: string, { width, height }: ImageSize): string | undefined {
  // Must run before any drawing. Dropping the suffix gives a close-up the same seed as the full
  // view.
  seed(name.replace('.closeUp', ''));
  const content = contentOf(name);
  // At 1200 by 800 a pixel is 0.85 units, and the view is 1020 by 680.
  const unit = VIEW / Math.min(width, height);
  const view = [-width / 2, -height / 2, width, height].map((pixels) => pixels * unit).join(' ');
  return (
    content &&
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${view}">${gradientsIn(content)}${content}</svg>`
  );
}

/** Turns words into paths. */
function withoutFonts(svg: string): string {
  const { Resvg }: typeof ResvgPackage = require('@resvg/resvg-js');
  return new Resvg(svg, { font: letteringFonts() }).toString();
}

export function renderImage(svg: string, format: 'png' | 'webp'): Promise<Uint8Array> {
  // Loaded late, like the other renderer: most tests need no image.
  const sharp: typeof Sharp = require('sharp');
  // Words become paths first, so sharp needs no fonts; images without words skip that step.
  const image = svg.includes('<text') ? withoutFonts(svg) : svg;
  return sharp(Buffer.from(image)).toFormat(format, { quality: 86, effort: 1 }).toBuffer();
}
