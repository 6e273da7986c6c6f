import type { PaymentMethodView } from '@/shared/vocabulary';

/** The card that a paying flow charges. */
export interface CreditCardRecord {
  /** Empty when no card is chosen. */
  id: string;
  /** The brand and the last four digits. */
  credit_card_info: string;
  is_expired: boolean;
}

export interface PaymentPair {
  payment_method: PaymentMethodView | null;
  credit_card: CreditCardRecord | null;
}

export interface ChosenPaymentRequest {
  credit_card_id: string | null;
  payment_method: PaymentMethodView | null;
}

/** A payment on its way to the backend: one wallet's token, or a saved card's id. */
export interface PaymentTokenRequest extends ChosenPaymentRequest {
  apple_pay_token: string | null;
  google_pay_token: string | null;
}
