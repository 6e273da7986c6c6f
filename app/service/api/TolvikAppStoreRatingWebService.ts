import type { MobileAppStoreRatingRequest$PageSource } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export class TolvikAppStoreRatingWebService {
  static appStoreRating(request: {
    page_source: MobileAppStoreRatingRequest$PageSource | null;
  }): Promise<{ show_prompt: boolean }> {
    return NetworkService.ajax('PUT', '/app-store-rating', {}, request);
  }
}
