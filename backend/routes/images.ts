import { BackendError } from '../BackendError';
import { FileResponse } from '../FileResponse';
import { isFood } from '../images/foods';
import { renderImage, type ImageSize } from '../images/renderImage';
import type { BackendRequest, Routes } from '../routing';

const originalSize: ImageSize = { width: 1200, height: 800 };
const longestEdge = 2400;

/** "origin", or a size in pixels. A trailing "^" means "fill", which every image here does anyway. */
const fileName = /^(?:origin|(\d{1,4})x(\d{1,4})\^?)\.(png|webp)$/;

const notFound = ({ path }: BackendRequest) =>
  new BackendError('NOT_FOUND', `There is no image ${path}`, 404);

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

/** When only a width or a height is requested, the image keeps its aspect ratio. */
function fitTo(scaleBase: string | undefined, { width, height }: ImageSize): ImageSize {
  const ratio = originalSize.width / originalSize.height;
  if (scaleBase === 'width') {
    return { width, height: Math.round(width / ratio) };
  }
  return scaleBase === 'height' ? { width: Math.round(height * ratio), height } : { width, height };
}

const rendered = new Map<string, Promise<Uint8Array>>();

export const imageRoutes = {
  async 'GET /images/:dish/:file'(request: BackendRequest) {
    const dish = readDish(request);
    const { size, format } = readFile(request);
    const name = `${request.path}?${request.query.scale_base}`;
    const image = rendered.get(name) ?? renderImage(dish, fitTo(request.query.scale_base, size), format);
    rendered.set(name, image);
    return new FileResponse(`image/${format}`, await image);
  },
} satisfies Routes;
