import { uuid } from '../uuid';
import type { StripeManager } from './StripeManager';

const brands: readonly [prefix: RegExp, brand: string][] = [
  [/^4/, 'Visa'],
  [/^[25]/, 'Mastercard'],
  [/^3[47]/, 'Amex'],
  [/^36/, 'Diners Club'],
  [/^6/, 'Discover'],
];

/** Card numbers for which the SDK's own service fails. */
const serviceErrors: Readonly<Record<string, string>> = {
  '4000000000000069': 'STRIPE_API_ERROR',
  '4000000000000119': 'STRIPE_API_CONNECTION_ERROR',
};

function hasValidCheckDigit(number: string): boolean {
  const sum = Array.from(number, Number)
    .reverse()
    .map((digit, at) => (at % 2 === 0 ? digit : digit * 2))
    .reduce((total, value) => total + (value > 9 ? value - 9 : value), 0);
  return /^\d{14,16}$/.test(number) && sum % 10 === 0;
}

/** A card is valid through its last month. */
const isValidExpiry = (year: string, month: string) =>
  /^(0[1-9]|1[0-2])$/.test(month) && new Date(Number(year), Number(month)) > new Date();

const sdkError = (code: string) => Object.assign(new Error('The card could not be saved'), { code });

export const stripeStandIn: StripeManager = {
  setDefaultPublishableKey() {},

  // No service stands between this and the local backend, so the id itself carries what a receipt may show.
  async createCard(number, cvc, year, month, zipCode) {
    const brand = brands.find(([prefix]) => prefix.test(number))?.[1];
    if (!brand || !hasValidCheckDigit(number) || !/^\d{3,4}$/.test(cvc) || !isValidExpiry(year, month)) {
      throw sdkError('CARD_CHECK_FAILED_ERROR');
    }
    const serviceError = serviceErrors[number];
    if (serviceError) throw sdkError(serviceError);
    return {
      paymentMethodId: ['pm', brand, number.slice(-4), month, year, zipCode, uuid()].join('_'),
      brand,
    };
  },
};
