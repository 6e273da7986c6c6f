/*
 * Turns a search response into titled list sections, active locations first, and flattens such
 * sections back into one array in the same order.
 */
import { PickUpUtil } from '@/module/restaurantList';
import type { HdrItemRecord } from '@/service/api/records/address';
import type { HdrSearchRecord } from './type';

export interface LocationSection {
  isComingSoon: boolean;
  title: string;
  data: HdrItemRecord[];
}

/**
 * 1 gives "1 LOCATION" and 2 gives "2 LOCATIONS"; a count of 0 never shows, as `sectionsOf` drops
 * empty sections.
 */
const activeTitle = (count: number): string => `${count} LOCATION${count > 1 ? 'S' : ''}`;

/** The parts of the list that have anything to show. */
export function sectionsOf(response: HdrSearchRecord | null): LocationSection[] {
  // A null response gives two empty arrays, hence no sections.
  const active = response?.active_hdrs.map(PickUpUtil.formatActiveHDR) ?? [];
  const comingSoon = response?.coming_soon_hdrs.map(PickUpUtil.formatComingSoonHDR) ?? [];
  const sections = [
    { isComingSoon: false, title: activeTitle(active.length), data: active },
    { isComingSoon: true, title: `${comingSoon.length} COMING SOON`, data: comingSoon },
  ];
  return sections.filter(({ data }) => data.length > 0);
}

export const locationsIn = (sections: readonly LocationSection[]): HdrItemRecord[] =>
  sections.flatMap(({ data }) => data);
