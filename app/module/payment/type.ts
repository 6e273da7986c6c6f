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

export interface SavedCardRecord {
  id: string;
  payment_info: string;
  is_expired: boolean;
  is_default: boolean;
}

export interface SavedCardDetailRecord {
  last_four_digits: string;
  expiration_month: string;
  expiration_year: string;
  billing_zip_code: string | null;
  is_default: boolean;
}

export type UpdateCardRequest = Pick<
  SavedCardDetailRecord,
  'expiration_year' | 'expiration_month' | 'billing_zip_code' | 'is_default'
>;

/** A card that the card-payment SDK has turned into a payment method. */
export interface CreateCardRequest {
  stripe_payment_method_id: string;
  is_default: boolean;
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
