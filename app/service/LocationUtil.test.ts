/*
 * Checks address lines, map scale, distance and the time limit on finding the phone, by calling
 * `LocationUtil` directly.
 */
import { placePhone } from '@/platform/native/position.web';
import { LocationUtil } from './LocationUtil';

// Without `address_name` the line is empty, even when city and state are known.
test.each([
  [{ address_name: '9 Quay Road', city: 'Port Alder', state: 'NJ' }, '9 Quay Road, Port Alder, NJ'],
  [{ address_name: '9 Quay Road', state: 'NJ' }, '9 Quay Road, NJ'],
  [{ address_name: '', city: 'Port Alder', state: 'NJ' }, ''],
])('%o reads %s', (address, line) => {
  expect(LocationUtil.currentAddressNamePrase(address)).toBe(line);
});

test('a map shows half as much ground at 60 degrees as at the equator', () => {
  expect(LocationUtil.metersPerPixel(0, 0)).toBeCloseTo(78_271.5, 1);
  // The cosine of 60 degrees is 0.5, so 30 pixels there cover as much ground as 15 at the equator.
  expect(LocationUtil.getPerPixelToMeters(60, 30, 3)).toBeCloseTo(15 * LocationUtil.metersPerPixel(0, 3), 3);
  expect(LocationUtil.getMetersToPerPixel(60, LocationUtil.metersPerPixel(60, 9) * 7, 9)).toBeCloseTo(7, 6);
});

test('a map fits its bounds, but comes no closer than a street', () => {
  const world = { ne: [180, 0], sw: [-180, 0] } as const;
  // 360 degrees fill 512 pixels at zoom 0, so 1,024 pixels give zoom 1.
  expect(LocationUtil.getZoomLevel(world, 1024, 500)).toBeCloseTo(1, 6);
  // A single point has no extent that could limit the zoom, so the upper bound of 16 decides.
  expect(LocationUtil.getZoomLevel({ ne: [1, 1], sw: [1, 1] }, 300, 300)).toBe(16);
});

test('miles are counted along the ground', () => {
  const newYork = { latitude: 40.7128, longitude: -74.006 };
  expect(LocationUtil.getDistanceInMiles(newYork, { latitude: 34.0522, longitude: -118.2437 })).toMatch(
    /^244/,
  );
});

test('a phone that finds no place in three seconds is given up', async () => {
  jest.useFakeTimers();
  placePhone(new Promise(() => undefined));
  // The expectation is attached before the clock moves, so that the rejection finds a handler.
  const lookUp = expect(LocationUtil.getCurrentPosition()).rejects.toMatchObject({
    message: 'Get current position timeout',
  });
  await jest.advanceTimersByTimeAsync(3_000);
  await lookUp;
  jest.useRealTimers();
});
