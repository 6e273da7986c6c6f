/*
 * Fills a complete address from a known place, for data that is written by hand.
 */
import { initEditAddressData } from '@/module/address/common/type';
import type { AddressRecord } from '@/service/api/records/address';
import { MobileDropOffTypeView } from '@/shared/vocabulary/address';
import { findPlace } from './places';

/** Builds an address for the seed data; throws on a misspelt place id. */
export function houseOf(
  placeId: string,
  details: Partial<Omit<AddressRecord, 'latitude' | 'longitude'>> = {},
): AddressRecord {
  const place = findPlace({ place_id: placeId });
  if (!place) {
    throw new Error(`There is no place ${placeId}`);
  }
  // The coordinates are nested in a place but flat in an address. Later spreads win, so details
  // can replace any default, even the drop-off type.
  const { location, ...fields } = place;
  return {
    ...initEditAddressData,
    ...fields,
    ...location,
    drop_off_type: MobileDropOffTypeView.MEET_AT_DOOR,
    ...details,
  };
}
