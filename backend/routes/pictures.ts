/*
 * Draws pictures of dishes on request, with the foods, the size and the format all read from the
 * path. The two readers check the path first and throw a 404 for what they don't accept, so only
 * valid names reach the drawing. Finished and running drawings are shared through a map.
 */
import { FileAnswer } from '../FileAnswer';
import { drawPicture, type PictureSize } from '../pictures/drawPicture';
import { isFood } from '../pictures/foods';
import { Refusal } from '../Refusal';
import type { BackendRequest, Routes } from '../routing';

const originalSize: PictureSize = { width: 1200, height: 800 };
const longestEdge = 2400;

/** "origin", or the wanted pixels; a "^" after them asks to fill them, as every picture here does. */
const fileName = /^(?:origin|(\d{1,4})x(\d{1,4})\^?)\.(png|webp)$/;

/**
 * Returns the refusal without throwing it, so callers must write the throw themselves.
 */
const notFound = ({ path }: BackendRequest) => new Refusal('NOT_FOUND', `There is no picture ${path}`, 404);

function readDish(request: BackendRequest) {
  // Words that are no food drop out here, and the comparison with the original text then catches
  // the loss. If "bento-xyz" shrinks to "bento", the two differ and the request is refused. At
  // most three foods are allowed.
  const [main, ...sides] = (request.params.dish ?? '').split('-').filter(isFood);
  if (!main || [main, ...sides].join('-') !== request.params.dish || sides.length > 2) {
    throw notFound(request);
  }
  return [main, ...sides] as const;
}

function readFile(request: BackendRequest) {
  // A name that doesn't match leaves all of these undefined. "600x400^.webp" gives 600, 400 and
  // webp, while "origin.png" gives only the format.
  const [, width, height, format] = fileName.exec(request.params.file ?? '') ?? [];
  const size = width ? { width: Number(width), height: Number(height) } : originalSize;
  const edges = Object.values(size);
  // Four digits allow 0 and 9999, so the range is checked separately: each edge must lie between 1
  // and 2400.
  if (!format || Math.min(...edges) < 1 || Math.max(...edges) > longestEdge) {
    throw notFound(request);
  }
  return { size, format: format === 'png' ? 'png' : 'webp' } as const;
}

/** Asked for a width or a height alone, the picture keeps its own aspect ratio. */
function fitTo(scaleBase: string | undefined, { width, height }: PictureSize): PictureSize {
  // The ratio is 1.5, so a width of 600 gives a height of 400, and a height of 400 gives a width
  // of 600.
  const ratio = originalSize.width / originalSize.height;
  if (scaleBase === 'width') {
    return { width, height: Math.round(width / ratio) };
  }
  return scaleBase === 'height' ? { width: Math.round(height * ratio), height } : { width, height };
}

/**
 * Holds promises instead of finished bytes, so a second request that arrives during a drawing
 * waits for it and doesn't start another.
 */
const drawn = new Map<string, Promise<Uint8Array>>();

export const pictureRoutes = {
  async 'GET /pictures/:dish/:file'(request: BackendRequest) {
    const dish = readDish(request);
    const { size, format } = readFile(request);
    // The scale base is part of the key because the same path gives different sizes with and
    // without it.
    const name = `${request.path}?${request.query.scale_base}`;
    const picture = drawn.get(name) ?? drawPicture(dish, fitTo(request.query.scale_base, size), format);
    drawn.set(name, picture);
    return new FileAnswer(`image/${format}`, await picture);
  },
} satisfies Routes;
