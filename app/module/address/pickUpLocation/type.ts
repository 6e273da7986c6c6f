/*
 * Holds a search response's locations in two lists, active and coming soon.
 */
import type { HdrItemRecord } from '@/service/api/records/address';

export interface HdrSearchRecord {
  active_hdrs: HdrItemRecord[];
  coming_soon_hdrs: HdrItemRecord[];
}
