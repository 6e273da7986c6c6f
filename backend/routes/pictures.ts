import { FileAnswer } from '../FileAnswer';
import { drawPicture, type PictureSize } from '../pictures/drawPicture';
import { isFood } from '../pictures/foods';
import { Refusal } from '../Refusal';
import type { BackendRequest, Routes } from '../routing';

const originalSize: PictureSize = { width: 1200, height: 800 };
const longestEdge = 2400;

/** "origin", or the wanted pixels; a "^" after them asks to fill them, as every picture here does. */
const fileName = /^(?:origin|(\d{1,4})x(\d{1,4})\^?)\.(png|webp)$/;

const notFound = ({ path }: BackendRequest) => new Refusal('NOT_FOUND', `There is no picture ${path}`, 404);

function readDish(request: BackendRequest) {
  const [main, ...sides] = (request.params.dish ?? '').split('-').filter(isFood);
  if (!main || [main, ...sides].join('-') !== request.params.dish || sides.length > 2) {
    throw notFound(request);
  }
  return [main, ...sides] as const;
}

function readFile(request: BackendRequest) {
  const [, width, height, format] = fileName.exec(request.params.file ?? '') ?? [];
  const size = width ? { width: Number(width), height: Number(height) } : originalSize;
  const edges = Object.values(size);
  if (!format || Math.min(...edges) < 1 || Math.max(...edges) > longestEdge) {
    throw notFound(request);
  }
  return { size, format: format === 'png' ? 'png' : 'webp' } as const;
}

const drawn = new Map<string, Promise<Uint8Array>>();

export const pictureRoutes = {
  async 'GET /pictures/:dish/:file'(request: BackendRequest) {
    const dish = readDish(request);
    const { size, format } = readFile(request);
    const picture = drawn.get(request.path) ?? drawPicture(dish, size, format);
    drawn.set(request.path, picture);
    return new FileAnswer(`image/${format}`, await picture);
  },
} satisfies Routes;
