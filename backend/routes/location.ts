import { randomUUID } from 'node:crypto';
import type {
  AutocompleteRequest,
  AutocompleteResponse,
  PlaceDetailsRequest,
  PlaceRecord,
} from '@/module/address/search/type';
import { ErrorCode } from '@/service/ErrorCode';
import type { Coordinate } from '@/shared/Coordinate';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import { addressOfOrganisation, organisations } from '../world/address/organisations';
import { findPlace, placeAt, predictPlaces } from '../world/address/places';
import { fits } from '../world/words';

function autocomplete(request: BackendRequest<AutocompleteRequest>): AutocompleteResponse {
  const { input, location } = request.body;
  const userId = sessionOf(request).account?.info.user_id;
  return {
    predictions: predictPlaces(input, location),
    session_token: randomUUID(),
    tolvik_spot_addresses: organisations
      .map((organisation) => addressOfOrganisation(organisation, userId))
      .filter((address) => fits(`${address.corporate_client_name} ${address.address_name}`, input)),
  };
}

function placeDetails({ body }: BackendRequest<PlaceDetailsRequest>): PlaceRecord {
  const place = findPlace(body);
  if (!place) {
    throw new BackendError(ErrorCode.PLACE_NOT_FOUND);
  }
  return place;
}

export const locationRoutes = {
  'PUT /map/place': ({ body }: BackendRequest<Coordinate>): { place: PlaceRecord | null } => ({
    place: placeAt(body),
  }),
  'PUT /v2/map/autocomplete': autocomplete,
  'PUT /v2/map/place': placeDetails,
} satisfies Routes;
