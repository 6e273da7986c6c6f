/*
 * Replaces every figure reference in an SVG text with the figure itself, recoloured and embedded
 * as a PNG data URI.
 */
import { dirname, join } from 'node:path';
import { createRequire } from 'node:module';
import sharp from 'sharp';

const folder = join(
  dirname(createRequire(import.meta.url).resolve('@lobehub/fluent-emoji-3d/package.json')),
  'assets',
);

async function dataUriOf(reference: string) {
  const [, code, hue = '0', saturation = '1'] = reference.split(':');
  const recoloured = sharp(join(folder, `${code}.webp`)).modulate({
    hue: (Number(hue) + 360) % 360,
    saturation: Number(saturation),
  });
  return `data:image/png;base64,${(await recoloured.png().toBuffer()).toString('base64')}`;
}

/** Puts the 3D figures that a drawing names into it. */
export async function withFigures(svg: string): Promise<string> {
  // Each distinct reference is converted once. Without any, `match` gives null, the set stays
  // empty and the text returns unchanged.
  const references = [...new Set(svg.match(/figure:[^"]+/g))];
  const pictures = new Map(
    await Promise.all(references.map(async (name) => [name, await dataUriOf(name)] as const)),
  );
  return svg.replace(/figure:[^"]+/g, (name) => pictures.get(name) ?? name);
}
