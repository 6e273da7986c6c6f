import type { AddressRecord } from '@/service/api/records/address';
import type { RouteVisit } from '@/service/navigation/topRouteVisit';
import type { Coordinate } from '@/shared/Coordinate';
import type { AddressRouteParams } from '../common/type';

/** A place as the backend looks it up; it fills whichever address fields it knows. */
export interface PlaceRecord extends Partial<
  Omit<AddressRecord, 'id' | 'latitude' | 'longitude' | 'selected'>
> {
  location: Coordinate;
}

export interface PredictionRecord {
  place_id?: string | null;
  mapbox_id?: string | null;
  main_text?: string | null;
  secondary_text?: string | null;
}

export interface AutocompleteResponse {
  predictions: PredictionRecord[];
  session_token: string | null;
  tolvik_spot_addresses: AddressRecord[];
}

export interface AutocompleteRequest {
  input: string;
  location: Coordinate | null;
}

export interface PlaceDetailsRequest extends Pick<PredictionRecord, 'place_id' | 'mapbox_id'> {
  session_token: string | null;
}

/** An address chosen in the search, and the visit in which it was chosen. */
export interface SearchChoice {
  address: AddressRecord;
  routeParams: AddressRouteParams;
  visit: RouteVisit;
}
