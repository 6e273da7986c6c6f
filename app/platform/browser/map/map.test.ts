/*
 * Checks the map's camera arithmetic and compares its street data with that of the local backend.
 */
import { streets as servedStreets } from '@backend/world/address/streets';
import { moveBy, shownPart } from './camera';
import { streets } from './geography';
import { placesOf } from './paths';

const size = { width: 300, height: 200 };
const camera = { center: { latitude: 40.745, longitude: -74.03 }, zoom: 12, topInset: 0 };

// From zoom 12, 20 more would be 32, which `moveBy` limits to 18; the place must stay under the
// fingers there too.
test.each([0, 1.5, -2, 20])('fingers that zoom by %d keep hold of their place', (zoomBy) => {
  const from = { x: 90, y: -40 };
  const to = { x: -20, y: 65 };
  // Moves count from the box's centre, screen spots from its corner: (90, -40) becomes (240, 60).
  const inBox = ({ x, y }: typeof from) => ({ x: x + size.width / 2, y: y + size.height / 2 });
  const held = shownPart(camera, size).toPlace(inBox(from));

  const spot = shownPart(moveBy(camera, { from, to, zoomBy }), size).toScreen(held);

  expect(spot.x).toBeCloseTo(inBox(to).x, 4);
  expect(spot.y).toBeCloseTo(inBox(to).y, 4);
});

test('an inset moves the centre into the middle of what is left', () => {
  const { toScreen } = shownPart({ ...camera, topInset: 28 }, size);
  // The height and inset give (200 + 28) / 2 = 114.
  expect(toScreen(camera.center)).toEqual({ x: 150, y: 114 });
});

test('the map renders each street of the local backend where it lies', () => {
  // A street passes only with exactly two points, and the order of the streets counts too.
  const rendered = streets.map(([name, line]) => [name, ...placesOf(line)]);
  expect(rendered).toEqual(servedStreets.map(({ name, from, to }) => [name, from, to]));
});
