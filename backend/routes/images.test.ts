import sharp from 'sharp';
import { foods } from '../images/foods';
import { imageUrl, videoOf } from '../images/imageUrl';
import { composeImage } from '../images/renderImage';
import { createBackend } from '../index';
import { dishesOf } from '../world/menu/menu';
import { restaurantsOf } from '../world/restaurant/restaurants';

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
  '/images/bowl.gravel/origin.png',
  '/images/monogram.%3Cg%3E/origin.png',
  '/images/burger/0x10.png',
  '/images/burger/9999x9999.png',
  '/images/burger/origin.svg',
])('there is no %s', async (path) => {
  expect((await fetch(address + path)).status).toBe(404);
});

test('every recipe has an image of its own, and the same one each time', () => {
  const dishes = restaurantsOf(backend).flatMap(dishesOf);
  const recipes = [...new Set([...dishes.map(({ dish }) => dish.recipe), ...Object.values(foods)])];
  const compose = (recipe: string) => composeImage(recipe.replaceAll(' ', '.'), { width: 90, height: 90 });
  const images = recipes.map(compose);
  expect(recipes.filter((_, at) => !images[at] || images[at].includes('NaN'))).toEqual([]);
  expect(new Set(images).size).toBe(recipes.length);
  expect(compose(recipes[0]!)).toBe(images[0]);
});

test('a player can ask for a part of the video', async () => {
  const response = await fetch(videoOf(address).video_url, { headers: { range: 'bytes=4-7' } });
  expect([response.status, await response.text()]).toEqual([206, 'ftyp']);
});
