import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';

import { svgOf, type Picture } from './drawing';
import { withFigures } from './figures';
import { fontFiles } from './fonts';
import { pictures } from './pictures';

const resources = join(import.meta.dirname, '../../app/resources');
const font = { fontFiles: fontFiles(), loadSystemFonts: false };

async function render(picture: Picture, density: number, asPhoto: boolean) {
  const svg = await withFigures(svgOf(picture));
  const drawn = new Resvg(svg, { fitTo: { mode: 'zoom', value: density }, font }).render().asPng();
  const image = sharp(drawn);
  return asPhoto
    ? image.jpeg({ quality: 84, mozjpeg: true }).toBuffer()
    : image.png({ palette: true, quality: 96, effort: 8, compressionLevel: 9 }).toBuffer();
}

/** Writes app/resources/icons/close.png, close@2x.png and close@3x.png for "icons/close.png". */
async function write(name: string, picture: Picture) {
  const [, path = name, type = 'png'] = /^(.*)\.(\w+)$/.exec(name) ?? [];
  for (const density of [1, 2, 3]) {
    const file = join(resources, `${path}${density === 1 ? '' : `@${density}x`}.${type}`);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, await render(picture, density, type === 'jpg'));
  }
}

const wanted = process.argv.slice(2);
for (const [name, picture] of Object.entries(pictures)) {
  if (wanted.length === 0 || wanted.some((part) => name.includes(part))) {
    await write(name, picture);
  }
}
