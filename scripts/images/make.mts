/*
 * Renders the collected drawings to image files in app/resources, at one, two and three times
 * their size, and writes the courier's two images as a TypeScript module of data URIs. The work
 * runs at the top level, one image after another, and overwrites existing files. Command-line
 * arguments narrow it down.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { letteringFonts } from '@backend/images/lettering';
import { car, motor } from './couriers';
import { svgOf, type SvgImage } from './drawing';
import { images } from './images';

const resources = join(import.meta.dirname, '../../app/resources');
const font = letteringFonts();

function render(image: SvgImage, density: number, asPhoto = false) {
  // The zoom multiplies the image's own size, so 24 units at density 3 become 72 pixels. Drawing
  // from the vectors each time keeps every density sharp.
  const drawn = new Resvg(svgOf(image), { fitTo: { mode: 'zoom', value: density }, font }).render().asPng();
  const encoder = sharp(drawn);
  return asPhoto
    ? encoder.jpeg({ quality: 84, mozjpeg: true }).toBuffer()
    : encoder.png({ palette: true, quality: 96, effort: 8, compressionLevel: 9 }).toBuffer();
}

/** Writes app/resources/icons/close.png, close@2x.png and close@3x.png for "icons/close.png". */
async function write(name: string, image: SvgImage) {
  // Splits at the last dot. A name without an extension doesn't match and falls back to the whole
  // name and png.
  const [, path = name, type = 'png'] = /^(.*)\.(\w+)$/.exec(name) ?? [];
  for (const density of [1, 2, 3]) {
    const file = join(resources, `${path}${density === 1 ? '' : `@${density}x`}.${type}`);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, await render(image, density, type === 'jpg'));
  }
}

/** The courier's animations embed their images, at a density high enough for every phone. */
async function writeCourierImages() {
  // Promise.all keeps the order of the entries, so the constants are written in the same order on
  // every run.
  const constants = await Promise.all(
    Object.entries({ carImage: car, motorImage: motor }).map(async ([name, image]) => {
      const png = await render(image, 3);
      return `export const ${name} =\n  'data:image/png;base64,${png.toString('base64')}';\n`;
    }),
  );
  const file = join(resources, 'animations/courierImages.ts');
  writeFileSync(file, `/** Written by scripts/images/make.mts. */\n${constants.join('\n')}`);
}

// With command-line arguments, only the files whose names contain one of them are rendered.
const wanted = process.argv.slice(2);
/**
 * Compares parts of names, with case: "close" also selects icons/close_white.png.
 */
const isWanted = (name: string) => wanted.length === 0 || wanted.some((part) => name.includes(part));

for (const [name, image] of Object.entries(images)) {
  if (isWanted(name)) {
    await write(name, image);
  }
}
if (isWanted('courierImages')) {
  await writeCourierImages();
}
