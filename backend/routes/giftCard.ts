/*
 * Sells gift cards, redeems them and pages through the balance history. A purchase takes two
 * steps: opening a checkout stores an id for the user, and the order must bring that id back,
 * which is then used up. The order adds a card to the backend's shared list, where redeeming later
 * finds it by pin and credits the account's gift card balance. Request amounts are converted to
 * cents before they are compared or stored.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import type { GiftCardHistoryPageRecord, GiftCardRedeemRecord } from '@/module/giftCard/redeem/type';
import type {
  GiftCardAmountOption,
  GiftCardCheckoutRecord,
  GiftCardOrderRequest,
  GiftCardProductsRecord,
  GiftCardRequest,
} from '@/module/giftCard/type';
import { ErrorCode } from '@/service/ErrorCode';
import { GiftCardPaymentMethodView } from '@/shared/vocabulary/credit';
import { BackendError } from '../BackendError';
import { titledUrl } from '../images/imageUrl';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { balancesOf } from '../world/account/balances';
import { cardRecordOf, checkoutPaymentOf } from '../world/account/cards';
import { charge } from '../world/account/charges';
import { giftCardsOf } from '../world/account/giftCards';
import { priceText, toCents } from '../world/formatting';

/**
 * The first design is also the fallback picture in imageOf, so the list must not be empty and its
 * order matters.
 */
const DESIGNS = [
  { id: 'design-dinner', title: 'Dinner is on me', food: 'pasta' },
  { id: 'design-birthday', title: 'Happy birthday', food: 'cake' },
  { id: 'design-thanks', title: 'Thank you', food: 'sushi' },
  { id: 'design-get-well', title: 'Get well soon', food: 'soup' },
] as const;

/**
 * Amounts are in whole dollars. The 0 of the custom option is not a price; the customer enters the
 * amount.
 */
const AMOUNT_OPTIONS: GiftCardAmountOption[] = [
  ...[25, 50, 100].map((amount) => ({ amount, type: 'FIXED' as const, display_name: `$${amount}` })),
  { amount: 0, type: 'CUSTOM', display_name: 'Custom' },
];

const HELP = {
  faq_article_ids: ['gift-card-delivery', 'gift-card-use', 'gift-card-expiry'],
  section_id: 'gift-cards',
};
/**
 * In cents, and inclusive: 1000 is accepted and 999 is refused.
 */
const LOWEST_CENTS = 1000;
/**
 * Milliseconds in 365 days; leap days are not allowed for.
 */
const YEAR = 365 * 24 * 60 * 60 * 1000;

/** The open checkout of each user. An order uses it up, so a repeated request buys nothing. */
const createCheckouts = () => new Map<string, string>();

function imageOf(address: string, designId: string): string {
  const { title, food } = DESIGNS.find(({ id }) => id === designId) ?? DESIGNS[0];
  return titledUrl(address, title, food);
}

const listProducts = ({ address }: BackendRequest): GiftCardProductsRecord => ({
  ...HELP,
  gift_card_products: DESIGNS.map(({ id }) => ({
    id,
    image_url: imageOf(address, id),
    amount_options: AMOUNT_OPTIONS,
  })),
  service_area_article_id: 'gift-card-use',
});

/**
 * Reports the result as a flag instead of throwing. A date exactly one YEAR ahead is still valid;
 * one millisecond more is not.
 */
const check = ({ backend, body }: BackendRequest<GiftCardRequest>) => ({
  send_date_invalid: new Date(body.send_date).getTime() > backend.clock.now().getTime() + YEAR,
});

function openCheckout(request: BackendRequest<{ gift_card_amount: number }>): GiftCardCheckoutRecord {
  const { backend, body, address } = request;
  const account = accountOf(request);
  const { method, card } = checkoutPaymentOf(backend, account);
  const checkout_id = randomUUID();
  // One id per user: opening another checkout overwrites the first, whose id then no longer works
  // for an order.
  backend.data(createCheckouts).set(account.info.user_id, checkout_id);
  // The account's payment method is returned only if gift cards accept it, and null otherwise, so
  // the customer has to choose another.
  return {
    checkout_id,
    payable: body.gift_card_amount,
    payment_method: Object.values(GiftCardPaymentMethodView).find((allowed) => allowed === method) ?? null,
    credit_card: card ? cardRecordOf(backend, card) : null,
    terms_and_conditions_url: `${address}/site/gift-card-terms`,
  };
}

function placeOrder(request: BackendRequest<GiftCardOrderRequest>) {
  const { backend, body } = request;
  const { gift_card: card, payment } = body;
  const account = accountOf(request);
  const checkouts = backend.data(createCheckouts);
  // Fails for an id that was replaced or already used, and when the user never opened a checkout.
  if (checkouts.get(account.info.user_id) !== body.checkout_id)
    throw new BackendError(ErrorCode.INVALID_CHECKOUT_ID);
  const cents = toCents(card.amount);
  // Compares whole cents, which avoids rounding differences between fractional dollar amounts. The
  // card's amount and the payable must agree exactly.
  if (cents < LOWEST_CENTS || cents !== toCents(payment.payable)) {
    throw new BackendError(ErrorCode.PLACE_ORDER_PAYABLE_NOT_MATCH);
  }
  // Charging comes before the checkout is deleted and the card created. If it throws, no card
  // exists and the same checkout id can be tried again.
  const { clientSecret } = charge(backend, account, payment, { cents, purpose: 'gift card' });
  checkouts.delete(account.info.user_id);
  // Six random bytes in hex give a pin of 12 characters. It is stored in upper case, and redeem
  // compares it exactly.
  giftCardsOf(backend).push({
    pin: randomBytes(6).toString('hex').toUpperCase(),
    cents,
    designId: card.gift_card_product_id,
    recipient: card.recipient_name,
    sender: card.sender_name,
    message: card.gift_card_message,
    isRedeemed: false,
  });
  return { client_secret: clientSecret };
}

function redeem(request: BackendRequest<{ pin_code: string }>): GiftCardRedeemRecord {
  const { backend, body, address } = request;
  const balance = balancesOf(backend, accountOf(request)).giftCard;
  const card = giftCardsOf(backend).find(({ pin }) => pin === body.pin_code);
  if (!card) throw new BackendError(ErrorCode.REDEEM_GIFT_CARD_FAILED);
  if (card.isRedeemed) throw new BackendError(ErrorCode.GIFT_CARD_ALREADY_REDEEMED);
  // This is the object in the shared list, so the flag makes the next attempt with the same pin
  // fail.
  card.isRedeemed = true;
  balance.add(card.cents, 'Redeemed');
  // The balance text is read after the card is credited, so it includes the redeemed amount.
  return {
    ...HELP,
    formatted_gift_card_balance: priceText(balance.cents),
    formatted_redeem_amount: priceText(card.cents),
    product_image_url: imageOf(address, card.designId),
    recipient_name: card.recipient,
    sender_name: card.sender,
    gift_message: card.message ?? '',
  };
}

/**
 * Pages count from 0. With 25 entries and a size of 10 there are 3 pages, and index 2 returns the
 * last 5; an index past the end returns an empty list. The sign is put before the formatted
 * absolute amount, so -500 cents reads as a minus and the text for 500, and 0 gets a plus.
 */
function historyPage(
  request: BackendRequest<{ page_index: number; page_size: number }>,
): GiftCardHistoryPageRecord {
  const { history } = balancesOf(request.backend, accountOf(request)).giftCard;
  const { page_index, page_size } = request.body;
  return {
    page_index,
    total_page: Math.ceil(history.length / page_size),
    gift_card_histories: history
      .slice(page_index * page_size, (page_index + 1) * page_size)
      .map(({ reason, cents, at }) => ({
        action: reason,
        formatted_amount: `${cents < 0 ? '-' : '+'}${priceText(Math.abs(cents))}`,
        action_date: at,
      })),
  };
}

/**
 * Returns the stored cards with their pins, which the order response leaves out, so a test can go
 * on to redeem one.
 */
export const giftCardControlRoutes = {
  'GET /_control/gift-cards': ({ backend }: BackendRequest) => giftCardsOf(backend),
} satisfies Routes;

export const giftCardRoutes = {
  'GET /gift-card/product': listProducts,
  'PUT /gift-card/checkout/check': check,
  'PUT /gift-card/checkout': openCheckout,
  'POST /gift-card/order': placeOrder,
  'PUT /gift-card/redeem': redeem,
  'PUT /account/gift-card-history': historyPage,
} satisfies Routes;
