import type { HdrSearchRecord } from '@/module/address/pickUpLocation/type';
import type { RestaurantAboutInfoRecord } from '@/module/restaurantDetail/type';
import type { Coordinate } from '@/shared/Coordinate';
import type { WithMaybe } from '@/shared/format/Maybe';
import { NetworkService } from '../NetworkService';

export interface HdrSearchRequest {
  time_zone: string;
  location: Coordinate | null;
  query: string | null;
}

export class TolvikHDRWebService {
  static restaurantInfo(
    hdrId: string,
    restaurantId: string,
    request: { time_zone: string },
  ): Promise<RestaurantAboutInfoRecord> {
    return NetworkService.ajax(
      'GET',
      '/tolvik-hdr/:hdrId/restaurant/:restaurantId/info',
      { hdrId, restaurantId },
      request,
    );
  }

  static async searchHDR(request: HdrSearchRequest): Promise<HdrSearchRecord> {
    const found: WithMaybe<HdrSearchRecord, keyof HdrSearchRecord> = await NetworkService.ajax(
      'PUT',
      '/tolvik-hdr/search',
      {},
      request,
    );
    return { active_hdrs: found.active_hdrs ?? [], coming_soon_hdrs: found.coming_soon_hdrs ?? [] };
  }
}
