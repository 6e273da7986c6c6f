import type { ApplyPromotionResponse } from '@/module/cart/type';
import { NetworkService } from '../NetworkService';

/** The session's current delivery address; without a short name it counts as none. */
export interface SessionAddressRecord {
  latitude: number | null;
  longitude: number | null;
  state: string | null;
  city: string | null;
  address_name: string | null;
  address_short_name: string | null;
  zip_code: string | null;
  county: string | null;
  street_number: string | null;
  delivery_instructions: string | null;
  unit_number_or_company: string | null;
  /** The organisation when the address is its delivery point. */
  corporate_client_name: string | null;
  corporate_client_id: string | null;
  address_alias_name: string | null;
}

export type SessionAddressResponse = Partial<SessionAddressRecord>;

export interface SessionRequest {
  session_token: string | null;
  version: string;
  device: {
    id: string | null;
    device_unique_id: string;
    manufacturer: string;
    model: string;
    os_version: string;
    messaging_token: null;
  };
  promotion_code: string | null;
}

export interface SessionResponse extends SessionAddressResponse {
  session_token: string;
  device_id: string;
  is_user?: boolean;
}

export class SessionWebService {
  static createV2(request: SessionRequest): Promise<SessionResponse> {
    return NetworkService.ajax('POST', '/v2/session', {}, request);
  }

  static getAddress(): Promise<SessionAddressResponse> {
    return NetworkService.ajax('GET', '/session/address', {}, null);
  }

  static cleanSessionAddress(): Promise<void> {
    return NetworkService.ajax('PUT', '/session/clean-unserviceable-address', {}, null);
  }

  static updatePromotion(request: { promotion_code: string }): Promise<ApplyPromotionResponse> {
    return NetworkService.ajax('PUT', '/session/promotion', {}, request);
  }

  static updateZipCode(request: { zip_code: string }): Promise<void> {
    return NetworkService.ajax('PUT', '/session/zip-code', {}, request);
  }
}
