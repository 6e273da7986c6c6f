import type {
  AddressListRecord,
  CheckOrChangeAddressRequest,
  CheckOrChangeAddressResponse,
} from '@/module/address/common/type';
import type { Coordinate } from '@/shared/Coordinate';
import type { CheckOrChangeAddressRequest$RequestSource } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export interface CorporateAddressRequest {
  corporate_client_name: string;
  request_source: CheckOrChangeAddressRequest$RequestSource;
}

export class AddressWebService {
  static changeAddress(request: CheckOrChangeAddressRequest): Promise<CheckOrChangeAddressResponse> {
    return NetworkService.ajax('PUT', '/address-change', {}, request);
  }

  static checkAddress(request: CheckOrChangeAddressRequest): Promise<CheckOrChangeAddressResponse> {
    return NetworkService.ajax('PUT', '/address-check', {}, request);
  }

  static delete(id: string): Promise<void> {
    return NetworkService.ajax('DELETE', '/address/:id', { id }, null);
  }

  static updateZipCode(id: string, request: { zip_code: string }): Promise<void> {
    return NetworkService.ajax('PUT', '/address/:id/zip-code', { id }, request);
  }

  static updateToCorporateAddress(request: CorporateAddressRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/session-address/change-to-corporate-address', {}, request);
  }

  static listV4(request: { current_location: Coordinate | null }): Promise<AddressListRecord> {
    return NetworkService.ajax('PUT', '/v4/address', {}, request);
  }
}
