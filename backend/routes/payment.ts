/*
 * Lists and edits the saved cards of the signed-in account, chooses its default way to pay, and
 * reports its gift card balance. The handlers share the account's payment methods, whose preferred
 * value is either a card's id or the name of a wallet, so one comparison with it decides what is
 * the default. A second route table under /_control works on the backend directly: it adds to
 * balances and reads charges, and names an account in the body instead of taking the session's.
 */
import type { GiftCardBalanceRecord } from '@/module/giftCard/redeem/type';
import type {
  CreateCardRequest,
  SavedCardDetailRecord,
  SavedCardRecord,
  UpdateCardRequest,
} from '@/module/payment/type';
import type { CreditCardRecord } from '@/service/api/records/payment';
import { ErrorCode } from '@/service/ErrorCode';
import type { PaymentMethodView } from '@/shared/vocabulary/payment';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { findByName } from '../world/account/accounts';
import { balancesOf } from '../world/account/balances';
import {
  cardInfo,
  cardRecordOf,
  checkZipCode,
  isExpired,
  paymentMethodsOf,
  requireCard,
  saveCard,
} from '../world/account/cards';
import { chargesOf } from '../world/account/charges';
import { priceText } from '../world/formatting';

/**
 * Takes the card list and the preferred method together. Handlers change the object it returns, so
 * they assign to its fields rather than build a new one.
 */
const methodsOf = (request: BackendRequest) => paymentMethodsOf(request.backend, accountOf(request));

/**
 * The id comes from the path and is looked up within the session's own account.
 */
const cardOf = (request: BackendRequest) =>
  requireCard(request.backend, accountOf(request), request.params.id);

function listCards(request: BackendRequest): { payments: SavedCardRecord[] } {
  const { cards, preferred } = methodsOf(request);
  // When a wallet is preferred, no card's id equals it and the whole list shows is_default as
  // false.
  return {
    payments: cards.map((card) => ({
      id: card.id,
      payment_info: cardInfo(card),
      is_expired: isExpired(request.backend, card),
      is_default: card.id === preferred,
    })),
  };
}

function cardDetail(request: BackendRequest): SavedCardDetailRecord {
  const card = cardOf(request);
  return {
    last_four_digits: card.lastFour,
    expiration_month: card.month,
    expiration_year: card.year,
    billing_zip_code: card.zipCode,
    is_default: card.id === methodsOf(request).preferred,
  };
}

function createCard(request: BackendRequest<CreateCardRequest>): CreditCardRecord {
  const { backend, body } = request;
  // The saved card is turned into the same record that the tip route uses to describe a card.
  return cardRecordOf(
    backend,
    saveCard(backend, accountOf(request), body.stripe_payment_method_id, body.is_default),
  );
}

function updateCard(request: BackendRequest<UpdateCardRequest>): void {
  const { expiration_month, expiration_year, billing_zip_code, is_default } = request.body;
  const card = cardOf(request);
  const methods = methodsOf(request);
  // The result is ignored, so a bad zip code can stop the update only by throwing. It has to run
  // before the assignment below, or a refused update would leave the card half accepted.
  checkZipCode(billing_zip_code);
  Object.assign(card, { month: expiration_month, year: expiration_year, zipCode: billing_zip_code });
  // Clearing the flag matters only for the card that is preferred now. Without the second
  // condition, editing another card with is_default off would also remove the customer's chosen
  // default.
  if (is_default) {
    methods.preferred = card.id;
  } else if (methods.preferred === card.id) {
    methods.preferred = null;
  }
}

function deleteCard(request: BackendRequest): void {
  const card = cardOf(request);
  // A card that pays a subscription is refused before the list is touched.
  if (card.paysSubscription) throw new BackendError(ErrorCode.CREDIT_CARD_IN_USE);
  const methods = methodsOf(request);
  // Compares object identity, so this needs cardOf to return the very object held in the list.
  methods.cards = methods.cards.filter((saved) => saved !== card);
}

function setDefaultWallet(
  request: BackendRequest<{ default_payment_method: PaymentMethodView | null }>,
): void {
  const methods = methodsOf(request);
  // Finds nothing when the preferred value is a wallet's name.
  const defaultCard = methods.cards.find(({ id }) => id === methods.preferred);
  // A wallet in the body wins. With null, a preferred card stays preferred, while a preferred
  // wallet gives way to no default at all.
  methods.preferred = request.body.default_payment_method ?? defaultCard?.id ?? null;
}

function giftCardBalance(request: BackendRequest): GiftCardBalanceRecord {
  const { giftCard } = balancesOf(request.backend, accountOf(request));
  // The redeemed flag follows the history and not the amount, so it stays true once the balance is
  // spent.
  return {
    formatted_gift_card_balance: priceText(giftCard.cents),
    has_redeemed_gift_card: giftCard.history.length > 0,
    terms_and_conditions_url: `${request.address}/site/gift-card-terms`,
  };
}

interface BalanceSetting {
  /** The first name, in lower case. */
  account: string;
  /** In cents, added to what the account has. */
  credit?: number;
  /**
   * In cents, like credit, and added to the gift card balance.
   */
  gift_card?: number;
}

function addToBalances({ backend, body }: BackendRequest<BalanceSetting>): void {
  const account = findByName(backend, body.account);
  if (!account) throw new BackendError(ErrorCode.USER_NOT_EXISTS);
  const { credit, giftCard } = balancesOf(backend, account);
  // An amount left out counts as 0, so a request may name just one of the two balances. The second
  // argument labels the entry.
  credit.add(body.credit ?? 0, 'Goodwill');
  giftCard.add(body.gift_card ?? 0, 'Redeemed');
}

export const paymentControlRoutes = {
  'POST /_control/balances': addToBalances,
  'GET /_control/charges': ({ backend }: BackendRequest) => chargesOf(backend),
} satisfies Routes;

export const paymentRoutes = {
  'GET /credit-card': listCards,
  'POST /v2/credit-card': createCard,
  'GET /credit-card/:id': cardDetail,
  'PUT /credit-card/:id': updateCard,
  'DELETE /credit-card/:id': deleteCard,
  'PUT /default-payment-method': setDefaultWallet,
  'PUT /default-payment-method/check': (request: BackendRequest<{ payment_method: PaymentMethodView }>) => ({
    is_default: methodsOf(request).preferred === request.body.payment_method,
  }),
  'GET /account/gift-card-balance': giftCardBalance,
} satisfies Routes;
