/*
 * Describes the data of redeeming a gift card: the balance, the redeemed card, the paged history
 * and the parameters of the two pages. RedeemSuccessSourceType ties them together, as
 * navigation.ts derives it from the payment list's source and the success page picks its label by
 * it.
 */
import type { PaymentListPageSource } from '@/shared/vocabulary';

export interface GiftCardBalanceRecord {
  formatted_gift_card_balance: string;
  has_redeemed_gift_card: boolean;
  terms_and_conditions_url: string;
}

export interface GiftCardRedeemRecord {
  formatted_gift_card_balance: string;
  formatted_redeem_amount: string;
  product_image_url: string;
  recipient_name: string;
  sender_name: string;
  gift_message: string;
  faq_article_ids: string[];
  section_id: string;
}

export interface GiftCardHistoryRecord {
  action: string;
  formatted_amount: string;
  action_date?: Date | null;
}

export interface GiftCardHistoryPageRecord {
  page_index: number;
  total_page: number;
  gift_card_histories?: GiftCardHistoryRecord[] | null;
}

/** Where the success page's button returns to. */
export const RedeemSuccessSourceType = {
  Default: 'Default',
  Checkout: 'Checkout',
  YKCheckout: 'YKCheckout',
  YKSubscribe: 'YKSubscribe',
  YKManageOrder: 'YKManageOrder',
  Membership: 'Membership',
} as const;

/**
 * Shares its name with the constant, so one import brings both. Keys and values must stay
 * identical, because the type is built from the keys.
 */
export type RedeemSuccessSourceType = keyof typeof RedeemSuccessSourceType;

export interface RedeemParams {
  /**
   * Without a source, sourceTypeOf gives Default.
   */
  source?: PaymentListPageSource;
  /** A PIN to put into the field. */
  cardNum?: string;
  isFromDeepLink?: boolean;
}

export interface RedeemSuccessParams {
  redeemData: GiftCardRedeemRecord;
  sourceType?: RedeemSuccessSourceType;
}
