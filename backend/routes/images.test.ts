import sharp from 'sharp';
import { imageUrl } from '../images/imageUrl';
import { createBackend } from '../index';

const backend = createBackend();
let address: string;

beforeAll(async () => {
  address = await backend.listen();
});

afterAll(() => backend.close());

const asked = (segment: string) => imageUrl(address, 'burger', 'fries').replace('origin', segment);

test.each([
  ['origin', 1200, 800],
  ['100x60', 100, 60],
  ['100x60%5E', 100, 60],
  ['100x60', 90, 60, '?scale_base=height'],
])('a dish is rendered at the pixel size asked for: %s', async (segment, width, height, query = '') => {
  const response = await fetch(asked(segment) + query);
  expect(response.headers.get('content-type')).toBe('image/webp');
  expect(await sharp(await response.arrayBuffer()).metadata()).toMatchObject({
    format: 'webp',
    width,
    height,
  });
});

test.each([
  '/images/..%2f..%2fpackage/origin.png',
  '/images/constructor/origin.png',
  '/images/burger-/origin.png',
  '/images/burger/0x10.png',
  '/images/burger/9999x9999.png',
  '/images/burger/origin.svg',
])('there is no %s', async (path) => {
  expect((await fetch(address + path)).status).toBe(404);
});
