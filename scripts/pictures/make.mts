/*
 * Draws the app's raster pictures and writes them below the resources folder. Each picture becomes
 * an SVG, is rasterised at a density and compressed, and then lands in its own file, or as base64
 * text in a TypeScript module for the courier animations. Files are written one after another,
 * replacing those already there.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';

import { car, motor } from './couriers';
import { svgOf, type Picture } from './drawing';
import { letteringFile } from './fonts';
import { pictures } from './pictures';

const resources = join(import.meta.dirname, '../../app/resources');
/**
 * With system fonts off, lettering comes out the same on every machine.
 */
const font = { fontFiles: [letteringFile()], loadSystemFonts: false };

function render(picture: Picture, density: number, asPhoto = false) {
  // Zoom multiplies the design size: a picture 24 wide comes out 72 pixels wide at density 3.
  const drawn = new Resvg(svgOf(picture), { fitTo: { mode: 'zoom', value: density }, font }).render().asPng();
  const image = sharp(drawn);
  return asPhoto
    ? image.jpeg({ quality: 84, mozjpeg: true }).toBuffer()
    : image.png({ palette: true, quality: 96, effort: 8, compressionLevel: 9 }).toBuffer();
}

/** Writes app/resources/icons/close.png, close@2x.png and close@3x.png for "icons/close.png". */
async function write(name: string, picture: Picture) {
  // The greedy first group splits at the last dot; a name without an ending is kept whole and
  // becomes a PNG.
  const [, path = name, type = 'png'] = /^(.*)\.(\w+)$/.exec(name) ?? [];
  for (const density of [1, 2, 3]) {
    const file = join(resources, `${path}${density === 1 ? '' : `@${density}x`}.${type}`);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, await render(picture, density, type === 'jpg'));
  }
}

/** The courier's animations hold their pictures in themselves, sharp enough for every phone. */
async function writeCourierPictures() {
  const constants = await Promise.all(
    Object.entries({ carPicture: car, motorPicture: motor }).map(async ([name, picture]) => {
      const png = await render(picture, 3);
      return `export const ${name} =\n  'data:image/png;base64,${png.toString('base64')}';\n`;
    }),
  );
  const file = join(resources, 'animations/courierPictures.ts');
  writeFileSync(file, `/** Written by scripts/pictures/make.mts. */\n${constants.join('\n')}`);
}

// Words behind the command draw only the files whose names hold one of them.
const wanted = process.argv.slice(2);
/**
 * `close` draws every file with "close" in its name; no words at all draw everything.
 */
const isWanted = (name: string) => wanted.length === 0 || wanted.some((part) => name.includes(part));

for (const [name, picture] of Object.entries(pictures)) {
  if (isWanted(name)) {
    await write(name, picture);
  }
}
if (isWanted('courierPictures')) {
  await writeCourierPictures();
}
