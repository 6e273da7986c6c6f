import { randomUUID } from 'node:crypto';
import type { ChosenPaymentRequest, CreditCardRecord } from '@/service/api/records/payment';
import { ErrorCode } from '@/service/ErrorCode';
import { PaymentMethodView } from '@/shared/vocabulary/payment';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { Account } from './accounts';

export interface Card {
  id: string;
  brand: string;
  lastFour: string;
  /** "09" */
  month: string;
  /** "2031" */
  year: string;
  zipCode: string | null;
  /** Such a card can't be deleted. */
  paysSubscription?: boolean;
}

export interface PaymentMethods {
  cards: Card[];
  /** A card's id, or a wallet's method. */
  preferred: string | null;
  /** What the customer has last chosen at the checkout. */
  chosen: ChosenPaymentRequest | null;
}

const sampleCard = (id: string, brand: string, lastFour: string, year: string): Card => ({
  id,
  brand,
  lastFour,
  month: '09',
  year,
  zipCode: '07030',
});

const createMethods = () =>
  new Map<string, PaymentMethods>([
    [
      'user-maya',
      {
        cards: [
          { ...sampleCard('card-maya', 'Visa', '4242', '2039'), paysSubscription: true },
          sampleCard('card-maya-declined', 'Visa', '0002', '2039'),
          sampleCard('card-maya-expired', 'Amex', '0005', '2023'),
        ],
        preferred: 'card-maya',
        chosen: null,
      },
    ],
  ]);

export function paymentMethodsOf(backend: Backend, { info }: Account): PaymentMethods {
  const byUser = backend.data(createMethods);
  const methods = byUser.get(info.user_id) ?? { cards: [], preferred: null, chosen: null };
  byUser.set(info.user_id, methods);
  return methods;
}

export const findCard = (
  backend: Backend,
  account: Account,
  id: string | null | undefined,
): Card | undefined => paymentMethodsOf(backend, account).cards.find((card) => card.id === id);

export function requireCard(backend: Backend, account: Account, id: string | null | undefined): Card {
  const card = findCard(backend, account, id);
  if (!card) throw new BackendError(ErrorCode.CREDIT_CARD_NOT_EXISTS);
  return card;
}

export const cardInfo = ({ brand, lastFour }: Card): string => `${brand} - ${lastFour}`;

export const isExpired = ({ clock }: Backend, { year, month }: Card): boolean =>
  new Date(Number(year), Number(month)) <= clock.now();

export const cardRecordOf = (backend: Backend, card: Card): CreditCardRecord => ({
  id: card.id,
  credit_card_info: cardInfo(card),
  is_expired: isExpired(backend, card),
});

export function checkZipCode(zipCode: string | null): void {
  if (zipCode === '00000') throw new BackendError('INVALID_ZIP_CODE');
}

/** Saves the card behind a token of the card SDK's stand-in. A card that ends in 0341 can't be saved. */
export function saveCard(backend: Backend, account: Account, token: string, isDefault: boolean): Card {
  const [, brand, lastFour, month, year, zipCode] = token.split('_');
  if (!brand || !lastFour || !month || !year || !zipCode) throw new BackendError('STRIPE_API_ERROR');
  if (lastFour === '0341') throw new BackendError('SAVING_CREDIT_CARD_FAILED');
  checkZipCode(zipCode);
  const methods = paymentMethodsOf(backend, account);
  const card = { id: randomUUID(), brand, lastFour, month, year, zipCode };
  if (methods.cards.some((saved) => cardInfo(saved) === cardInfo(card))) {
    throw new BackendError('DUPLICATED_CREDIT_CARD');
  }
  methods.cards.push(card);
  if (isDefault) methods.preferred = card.id;
  return card;
}

export interface HeldPayment {
  /** Null without a card and without a chosen wallet. */
  method: PaymentMethodView | null;
  /** Also held while the method is a wallet. */
  card: Card | undefined;
}

const wallets = [PaymentMethodView.APPLE_PAY, PaymentMethodView.GOOGLE_PAY];

/** What a new purchase starts with: the account's default, or else its first card. */
export function defaultPaymentOf(backend: Backend, account: Account): HeldPayment {
  const { cards, preferred } = paymentMethodsOf(backend, account);
  const card = findCard(backend, account, preferred) ?? cards[0];
  const wallet = wallets.find((method) => method === preferred);
  return { method: wallet ?? (card ? PaymentMethodView.CREDIT_CARD : null), card };
}

/** What the restaurant checkout pays with: the customer's choice while that is usable, or else the default. */
export function checkoutPaymentOf(backend: Backend, account: Account): HeldPayment {
  const { chosen } = paymentMethodsOf(backend, account);
  const card = findCard(backend, account, chosen?.credit_card_id);
  if (card) return { method: PaymentMethodView.CREDIT_CARD, card };
  const usual = defaultPaymentOf(backend, account);
  return { ...usual, method: wallets.find((method) => method === chosen?.payment_method) ?? usual.method };
}
