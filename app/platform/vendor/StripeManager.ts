import { phoneModule } from '../phoneModule';
import { stripeStandIn } from './stripeStandIn';

export interface CardToken {
  paymentMethodId: string;
  brand: string;
}

export interface StripeManager {
  setDefaultPublishableKey(key: string): void;
  /**
   * Takes the number without blanks, the year as "2031" and the month as "09". Rejects with a `message` and one of
   * the `code`s "CARD_CHECK_FAILED_ERROR", "STRIPE_API_ERROR", "STRIPE_API_CONNECTION_ERROR" and "UNKNOWN_ERROR".
   * The rejection is logged, so it must hold nothing that was typed.
   */
  createCard(number: string, cvc: string, year: string, month: string, zipCode: string): Promise<CardToken>;
}

/** The shell app's wrapper around the card payments SDK. */
export const StripeManager = phoneModule<StripeManager>('StripeManager', stripeStandIn);
