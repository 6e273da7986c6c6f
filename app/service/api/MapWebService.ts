import type {
  AutocompleteRequest,
  AutocompleteResponse,
  PlaceDetailsRequest,
  PlaceRecord,
} from '@/module/address/search/type';
import type { Coordinate } from '@/shared/Coordinate';
import type { WithMaybe } from '@/shared/format/Maybe';
import { NetworkService } from '../NetworkService';

export class MapWebService {
  static queryPlace(request: Coordinate): Promise<{ place: PlaceRecord | null }> {
    return NetworkService.ajax('PUT', '/map/place', {}, request);
  }

  static autocompleteV2(
    request: AutocompleteRequest,
  ): Promise<WithMaybe<AutocompleteResponse, 'predictions' | 'tolvik_spot_addresses'>> {
    return NetworkService.ajax('PUT', '/v2/map/autocomplete', {}, request);
  }

  static getV2(request: PlaceDetailsRequest): Promise<PlaceRecord> {
    return NetworkService.ajax('PUT', '/v2/map/place', {}, request);
  }
}
