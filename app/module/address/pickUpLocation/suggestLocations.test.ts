/*
 * Checks which locations are suggested, and in what order, using a compact text form for the
 * input.
 */
import type { HdrItemRecord } from '@/service/api/records/address';
import { suggestLocations } from './suggestLocations';

/** Each location by its name and how far away it is; "recent" marks where the last order was collected. */
const locationsOf = (text: string) =>
  text.split(' ').map((location) => {
    // `d:4:recent` gives id d at 4 miles with the recent mark; a bare `a` has null miles and so is
    // never nearby.
    const [id, miles, recent] = location.split(':');
    return {
      id,
      straight_distance_in_mile: miles ? Number(miles) : null,
      is_recent_pickup_order_hdr: recent === 'recent',
    } as HdrItemRecord;
  });

test.each([
  ['a:1 b:2 c:3 d:4', undefined, ['a', 'b', 'c']],
  ['a:1 b:2 c:3 d:4', 'd', ['d', 'a', 'b']],
  ['a:1 b:2 c:3 d:4:recent', 'c', ['d', 'c', 'a']],
  ['a:1 b:2:recent c:9', 'b', ['b', 'a']],
  ['a:9 b:8 c:7.9 d:1', undefined, ['a', 'c']],
  ['a b c', undefined, ['a']],
  ['a:1 b:2', 'elsewhere', ['a', 'b']],
])('of %s with %s as the current one, these are proposed: %j', (listed, currentId, proposed) => {
  expect(suggestLocations(locationsOf(listed), currentId).map(({ id }) => id)).toEqual(proposed);
});

test('nothing is proposed where no location takes orders', () => {
  expect(suggestLocations([])).toEqual([]);
});
