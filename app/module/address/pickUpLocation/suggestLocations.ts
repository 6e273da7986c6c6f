import type { HdrItemRecord } from '@/service/api/records/address';

const MOST = 3;
const NEARBY_MILES = 8;

const isNearby = ({ straight_distance_in_mile: miles }: HdrItemRecord): boolean =>
  typeof miles === 'number' && miles < NEARBY_MILES;

/**
 * What the customer most likely wants: where the last order was collected, then the current location or else the
 * first one, then those nearby among the first listed.
 */
export function suggestLocations(active: readonly HdrItemRecord[], currentId?: string): HdrItemRecord[] {
  const primary = active.find(({ id }) => id === currentId) ?? active[0];
  const recent = active.find((location) => location.is_recent_pickup_order_hdr);
  const nearby = active.slice(0, MOST).filter(isNearby);
  const wanted = [recent, primary, ...nearby].filter((location) => location !== undefined);
  return [...new Set(wanted)].slice(0, MOST);
}
