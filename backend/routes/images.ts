import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { BackendError } from '../BackendError';
import { FileResponse } from '../FileResponse';
import { pdfWithTitle } from '../images/pdf';
import { composeImage, renderImage, type ImageSize } from '../images/renderImage';
import type { BackendRequest, Routes } from '../routing';

const originalSize: ImageSize = { width: 1200, height: 800 };
const longestEdge = 2400;

/** "origin", or a size in pixels. A trailing "^" means "fill", which every image here does anyway. */
const fileName = /^(?:origin|(\d{1,4})x(\d{1,4})\^?)\.(png|webp)$/;

const notFound = ({ path }: BackendRequest) =>
  new BackendError('NOT_FOUND', `There is no image ${path}`, 404);

function readFileName(request: BackendRequest) {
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

async function showImage(request: BackendRequest): Promise<FileResponse> {
  const { size, format } = readFileName(request);
  const key = `${request.path}?${request.query.scale_base}`;
  let image = rendered.get(key);
  if (!image) {
    const svg = composeImage(request.params.dish ?? '', fitTo(request.query.scale_base, size));
    if (!svg) {
      throw notFound(request);
    }
    image = renderImage(svg, format);
    rendered.set(key, image);
  }
  return new FileResponse(`image/${format}`, await image);
}

const videoFile = join(__dirname, '../../app/module/welcome/component/welcome_video.mp4');

export const imageRoutes = {
  'GET /images/:dish/:file': showImage,
  'GET /images/videos/mp4/soup.mp4': async () => new FileResponse('video/mp4', await readFile(videoFile)),
  'GET /images/documents/pdf/:file': ({ params: { file = '' } }: BackendRequest) =>
    new FileResponse('application/pdf', pdfWithTitle(file.replace(/\.pdf$/, ''))),
} satisfies Routes;
