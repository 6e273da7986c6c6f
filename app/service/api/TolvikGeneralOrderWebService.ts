import type {
  RatingBannerOrderRecord,
  TrackingBannerOrderRecord,
  UnratedOrderRecord,
} from '@/module/home/type';
import type { GetGeneralOrderTrackingBannerRequest$PageSource } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export interface TrackingBannerRequest {
  time_zone: string;
  page_source: GetGeneralOrderTrackingBannerRequest$PageSource;
}

/** The business lines from which the customer has ordered. */
export interface OrderExistenceResponse {
  has_tolvik_order: boolean;
  has_yarrowby_order: boolean;
}

export class TolvikGeneralOrderWebService {
  static getCanAnswerFirstOrderQuestion(): Promise<{ can_answer_first_place_order_question: boolean }> {
    return NetworkService.ajax('GET', '/order/general/can-answer-first-order-question', {}, null);
  }

  static getOrderExistence(): Promise<OrderExistenceResponse> {
    return NetworkService.ajax('GET', '/order/general/order-existence', {}, null);
  }

  static getRatingBanner(): Promise<{ rating_banner_orders?: RatingBannerOrderRecord[] | null }> {
    return NetworkService.ajax('GET', '/order/general/rating-banner', {}, null);
  }

  static getTrackingBanner(
    request: TrackingBannerRequest,
  ): Promise<{ tracking_banner_orders?: TrackingBannerOrderRecord[] | null }> {
    return NetworkService.ajax('GET', '/order/general/tracking-banner', {}, request);
  }

  static listUnratedHopUp(): Promise<{ order_ratings?: UnratedOrderRecord[] | null }> {
    return NetworkService.ajax('GET', '/order/general/unrated-order-hop-up', {}, null);
  }
}
