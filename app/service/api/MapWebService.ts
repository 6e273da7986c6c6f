import type {
  AutocompleteRequest,
  AutocompleteResponse,
  PlaceDetailsRequest,
  PlaceRecord,
} from '@/module/address/search/type';
import type { Coordinate } from '@/shared/Coordinate';
import { NetworkService } from '../NetworkService';

export class MapWebService {
  static queryPlace(request: Coordinate): Promise<{ place: PlaceRecord | null }> {
    return NetworkService.ajax('PUT', '/map/place', {}, request);
  }

  static autocompleteV2(request: AutocompleteRequest): Promise<AutocompleteResponse> {
    return NetworkService.ajax('PUT', '/v2/map/autocomplete', {}, request);
  }

  static getV2(request: PlaceDetailsRequest): Promise<PlaceRecord> {
    return NetworkService.ajax('PUT', '/v2/map/place', {}, request);
  }
}
