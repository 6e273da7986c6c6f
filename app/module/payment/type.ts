import type { PaymentPair } from '@/service/api/records/payment';
import type { AddPaymentSource, PaymentListPageSource, PaymentMethodView } from '@/shared/vocabulary';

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

/** What the chooser hands back. The card's id is empty for the wallet. */
export interface PaymentChoice {
  creditCardId: string;
  paymentMethod: PaymentMethodView;
  paymentInfo?: string | null;
}

/** A card as it was typed. It is masked in the log and never kept in a state. */
export interface CardFormRecord {
  /** With the blanks between its groups. */
  cardNumber: string;
  /** "MM/YY" */
  expirationDate: string;
  cvc: string;
  billingZipCode: string;
  isDefault: boolean;
}

export interface EditCardForm {
  expirationDate: string | null;
  billingZipCode: string | null;
  isDefault: boolean;
}

/** The cart for which a card is added: the meal-kit cart or the restaurants'. */
export const ShopCartPageSource = { YARROWBY: 'YARROWBY', OTHER: 'OTHER' } as const;
export type ShopCartPageSource = (typeof ShopCartPageSource)[keyof typeof ShopCartPageSource];

/** The flow that goes on once a card is saved. The chooser passes its own source on. */
export type CardSource = AddPaymentSource | PaymentListPageSource;

export interface PaymentListParams extends Partial<PaymentPair> {
  source?: PaymentListPageSource;
  callback?: (creditCardId: string, paymentMethod: PaymentMethodView, paymentInfo: string) => void;
}

export interface AddPaymentParams {
  source?: CardSource;
  cartSource?: ShopCartPageSource;
  /** The card pays a tip on a placed order. */
  isAddTip?: boolean;
}

export interface EditPaymentParams {
  edit: boolean;
  /** The values with which the form starts. */
  params: EditCardForm;
}
