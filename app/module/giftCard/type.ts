/*
 * Describes the data of buying a gift card, from the products and their amounts through the
 * checkout to the order, together with the parameters that the pages hand on. The request is
 * filled in first, then joined with a checkout, and receives its payment last.
 */
import type { CreditCardRecord } from '@/service/api/records/payment';
import type { GiftCardAmountType, GiftCardPaymentMethodView } from '@/shared/vocabulary';

export interface GiftCardAmountOption {
  amount: number;
  type: GiftCardAmountType;
  display_name: string;
}

export interface GiftCardProductRecord {
  id: string;
  image_url: string;
  /** The fixed amounts first, the custom one last. */
  amount_options?: GiftCardAmountOption[] | null;
}

export interface GiftCardProductsRecord {
  gift_card_products: GiftCardProductRecord[];
  faq_article_ids: string[];
  section_id: string;
  service_area_article_id: string;
}

export interface GiftCardRequest {
  amount: number;
  amount_option_type: GiftCardAmountType;
  recipient_name: string;
  recipient_email: string;
  gift_card_message: string | null;
  sender_name: string;
  send_date: Date;
  gift_card_product_id: string;
}

export interface GiftCardCheckoutRecord {
  checkout_id: string;
  payable: number;
  /** Null when no method can be used. */
  payment_method: GiftCardPaymentMethodView | null;
  /**
   * Can be null independently of the payment method, so check both before use.
   */
  credit_card: CreditCardRecord | null;
  terms_and_conditions_url: string;
}

export interface GiftCardPaymentRequest {
  payment_method: GiftCardPaymentMethodView;
  apple_pay_token: string | null;
  google_pay_token: string | null;
  credit_card_id: string | null;
  payable: number;
}

export interface GiftCardOrderRequest {
  gift_card: GiftCardRequest;
  checkout_id: string;
  /**
   * The literal type makes an order without consent a compile error.
   */
  agree_terms: true;
  payment: GiftCardPaymentRequest;
}

export const GCHomePageSource = { ACCOUNT: 'My Account', SEARCH: 'Search', DEEP_LINK: 'Deeplink' } as const;

/**
 * A union of the values, not of the keys: 'My Account' fits, 'ACCOUNT' doesn't.
 */
export type GCHomePageSource = (typeof GCHomePageSource)[keyof typeof GCHomePageSource];

export const GIFT_CARD_PLACE_ORDER = 'GIFT_CARD_PLACE_ORDER';

export interface GiftCardHomeParams {
  source?: GCHomePageSource;
}

export interface DesignChoice {
  activeIndex: number;
  /** The buy page was opened without a tap on a design. */
  isPreSelectCard: boolean;
}

/**
 * Partial, because the page can also be opened without a chosen design; the later steps require
 * both fields of DesignChoice.
 */
export interface BuyGiftCardParams extends Partial<DesignChoice> {
  /** The carousel's offset that shows the design at `activeIndex`. */
  offset?: number;
  source?: 'buyAnotherCard';
}

export interface GiftCardPurchaseParams extends DesignChoice {
  request: GiftCardRequest;
  cardData: GiftCardProductRecord;
}

export interface PlaceOrderParams extends DesignChoice {
  /**
   * The payment is left out by type, so whoever places the order has to add it before this becomes
   * a full GiftCardOrderRequest.
   */
  request: Omit<GiftCardOrderRequest, 'payment'>;
}

export type GiftCardPaymentChoice = Pick<GiftCardCheckoutRecord, 'payment_method' | 'credit_card'>;
