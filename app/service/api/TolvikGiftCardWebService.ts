import type { GiftCardRedeemRecord } from '@/module/giftCard/redeem/type';
import type {
  GiftCardCheckoutRecord,
  GiftCardOrderRequest,
  GiftCardProductsRecord,
  GiftCardRequest,
} from '@/module/giftCard/type';
import type { WithMaybe } from '@/shared/format/Maybe';
import { NetworkService } from '../NetworkService';

export class TolvikGiftCardWebService {
  static getGiftCardCheckout(request: { gift_card_amount: number }): Promise<GiftCardCheckoutRecord> {
    return NetworkService.ajax('PUT', '/gift-card/checkout', {}, request);
  }

  static check(request: GiftCardRequest): Promise<{ send_date_invalid: boolean }> {
    return NetworkService.ajax('PUT', '/gift-card/checkout/check', {}, request);
  }

  static placeGiftCardOrder(request: GiftCardOrderRequest): Promise<{ client_secret: string | null }> {
    return NetworkService.ajax('POST', '/gift-card/order', {}, request);
  }

  static listGiftCardProduct(): Promise<
    WithMaybe<GiftCardProductsRecord, 'gift_card_products' | 'faq_article_ids'>
  > {
    return NetworkService.ajax('GET', '/gift-card/product', {}, null);
  }

  static redeemGiftCard(request: { pin_code: string }): Promise<GiftCardRedeemRecord> {
    return NetworkService.ajax('PUT', '/gift-card/redeem', {}, request);
  }
}
