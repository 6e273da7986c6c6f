/*
 * Checks a meal-kit cart against the customer's address, dishes, delivery day and payment, and
 * turns it into an order or into the first week of a subscription. Checking and placing both start
 * from cartToOrder and share the same findings, but only placing compares amounts, charges and
 * spends balances. The checks of the cart come before the payment, and the cart is deleted after
 * it. The ids of ordered lines are remembered, so that a repeated request is still recognised once
 * its cart is gone.
 */
import type {
  YKPlaceOrderCheckRecord,
  YKPlaceOrderCheckRequest,
  YKPlaceOrderRequest,
  YKPlaceOrderResponse,
} from '@/module/mealKit/order/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { accountOf } from '../../session';
import { balancesOf } from '../account/balances';
import { checkoutPaymentOf, findCard } from '../account/cards';
import { charge } from '../account/charges';
import { descriptionOf, markCodeUsed } from '../cart/promotions';
import { toCents } from '../formatting';
import type { Box } from './boxes';
import { deleteCart, isSubscription, type MealKitCart, requireCart } from './carts';
import {
  amountsOf,
  checkCart,
  checkServed,
  coveringBalanceOf,
  deliveryAddressOf,
  issueOf,
  soldOutLinesOf,
} from './checkout';
import { keepOrder } from './orders';
import { startSubscription } from './subscriptions';
import type { BoxAmounts } from './weekPrices';

type Findings = Omit<
  YKPlaceOrderCheckRecord,
  'can_place_order' | 'is_payment_available' | 'need_provide_credit_card'
>;

/** What is checked before an order and again when it is placed, apart from its payment. */
function findingsOf(request: BackendRequest, cart: MealKitCart): Findings {
  const address = deliveryAddressOf(request);
  // An address with a corporate_client_id counts as complete without a street number, instructions
  // or a drop-off type.
  const isSpot = !!address?.corporate_client_id;
  const { address_name, show_zip_code_input_hop_up, unavailable_item_names, subtotal, is_subtotal_valid } =
    checkCart(request);
  return {
    address_id: address?.id ?? address?.corporate_client_id ?? null,
    address_name,
    show_zip_code_input_hop_up,
    has_street_number_or_delivery_instructions:
      isSpot || !!address?.street_number || !!address?.delivery_instructions,
    has_drop_off_type: isSpot || !!address?.drop_off_type,
    unavailable_item_names,
    subtotal,
    is_subtotal_valid,
    issue_code: issueOf(request, cart),
  };
}

/**
 * Only the first reason that applies is reported, so the order of the list decides which error the
 * customer gets: a missing address comes before an incomplete one, and both before sold-out
 * dishes. A subtotal below the minimum gives EMPTY_CART even if the cart has lines. The last entry
 * passes on any other day or time issue as its own code.
 */
function rejectionOf(findings: Findings): BackendError | undefined {
  const issue = findings.issue_code;
  const isComplete = findings.has_street_number_or_delivery_instructions && findings.has_drop_off_type;
  const reasons: [applies: unknown, errorCode: string, message?: string][] = [
    [!findings.address_id, ErrorCode.ADDRESS_NOT_EXISTS],
    [findings.show_zip_code_input_hop_up || !isComplete, ErrorCode.INVALID_ADDRESS],
    [
      findings.unavailable_item_names?.length,
      ErrorCode.UNAVAILABLE_ITEMS,
      'Some of your dishes are no longer available.',
    ],
    [!findings.is_subtotal_valid, ErrorCode.EMPTY_CART],
    [
      issue === 'NO_MORE_DELIVERY_DATE_AVAILABLE',
      ErrorCode.UNAVAILABLE_CYCLE,
      'This week’s menu is no longer available.',
    ],
    [issue, issue ?? ''],
  ];
  const [, errorCode, message] = reasons.find(([applies]) => applies) ?? [];
  return errorCode ? new BackendError(errorCode, message) : undefined;
}

const createOrderedLines = () => new Set<string>();

/** An order takes its cart with it, so a request that comes a second time is known by its lines. */
function cartToOrder(request: BackendRequest<{ item_ids: string[] }>): MealKitCart {
  // Looked up before the cart is required, since a successful order has deleted it and a repeat
  // would otherwise fail for want of a cart. One id already ordered is enough to refuse the
  // request.
  const ordered = request.backend.data(createOrderedLines);
  if (request.body.item_ids.some((id) => ordered.has(id)))
    throw new BackendError(ErrorCode.ORDER_ALREADY_EXISTED);
  const cart = requireCart(request);
  checkServed(request);
  return cart;
}

export function checkOrder(request: BackendRequest<YKPlaceOrderCheckRequest>): YKPlaceOrderCheckRecord {
  const { payment_method, credit_card_id } = request.body;
  const cart = cartToOrder(request);
  const findings = findingsOf(request, cart);
  // No card is lacking when a balance covers a one-time order in full. Otherwise, with a total of
  // 1500 cents and no card found, CREDIT_CARD is unavailable, CREDIT and GIFT_CARD need a card for
  // the rest, and a wallet such as APPLE_PAY passes both tests.
  const lacksCard =
    !coveringBalanceOf(cart, amountsOf(request, cart)) &&
    !findCard(request.backend, accountOf(request), credit_card_id);
  const is_payment_available = !(lacksCard && payment_method === 'CREDIT_CARD');
  const need_provide_credit_card =
    lacksCard && (payment_method === 'CREDIT' || payment_method === 'GIFT_CARD');
  // The answer names the sold-out dishes, so the next load of the cart may drop them.
  cart.reportedLines = soldOutLinesOf(request, cart);
  return {
    ...findings,
    is_payment_available,
    need_provide_credit_card,
    can_place_order: !rejectionOf(findings) && is_payment_available && !need_provide_credit_card,
  };
}

/** Rejects an order whose lines or amounts aren't those that the customer has seen. */
function checkAmounts(
  { body }: BackendRequest<YKPlaceOrderRequest>,
  cart: MealKitCart,
  amounts: BoxAmounts,
): void {
  // Tested before the comparison of amounts, so that a code which no longer gives a discount is
  // reported as such and not as a changed price.
  if (cart.promotion && amounts.promotion === 0) {
    throw new BackendError(
      ErrorCode.APPLY_PROMOTION_FAIL,
      JSON.stringify(descriptionOf(cart.promotion.code)),
    );
  }
  // The request holds dollars and the amounts hold cents, so both are brought to cents before they
  // are compared. The line ids must match in order too: the same dishes in another order are
  // refused.
  const shown = [body.payable, body.credit, body.gift_card].map(toCents);
  const actual = [amounts.total, amounts.credit, amounts.giftCard];
  if (shown.join() !== actual.join() || body.item_ids.join() !== cart.lines.map(({ id }) => id).join()) {
    throw new BackendError(ErrorCode.PRICE_CHANGED, 'The price of your order has changed.');
  }
}

function pay(request: BackendRequest<YKPlaceOrderRequest>, cart: MealKitCart, amounts: BoxAmounts) {
  const { backend, body } = request;
  const account = accountOf(request);
  const balance = coveringBalanceOf(cart, amounts);
  const credit_card_id = body.credit_card_id ?? checkoutPaymentOf(backend, account).card?.id;
  // A covering balance skips the charge altogether and leaves no card or client secret. Otherwise
  // just the total is charged, after what the balances pay.
  const paid = balance
    ? {
        method: balance,
        paymentInfo: balance === 'GIFT_CARD' ? 'Gift Card' : 'Credit',
        cardId: null,
        clientSecret: null,
      }
    : charge(backend, account, { ...body, credit_card_id }, { cents: amounts.total, purpose: 'meal kits' });
  // Spent after the charge, so a charge that throws leaves both balances and the promotion code
  // untouched.
  const { credit, giftCard } = balancesOf(backend, account);
  credit.spend(amounts.credit, 'Order');
  giftCard.spend(amounts.giftCard, 'Order');
  if (cart.promotion) markCodeUsed(request, cart.promotion.code);
  return paid;
}

export function placeOrder(request: BackendRequest<YKPlaceOrderRequest>): YKPlaceOrderResponse {
  const cart = cartToOrder(request);
  const account = accountOf(request);
  const address = deliveryAddressOf(request);
  const rejection = rejectionOf(findingsOf(request, cart));
  if (!address) throw new BackendError(ErrorCode.ADDRESS_NOT_EXISTS);
  if (rejection) throw rejection;
  const amounts = amountsOf(request, cart);
  checkAmounts(request, cart, amounts);

  const { method, cardId, paymentInfo, clientSecret: client_secret } = pay(request, cart, amounts);
  const { cycle, lines, deliveryDate, timeSlot } = cart;
  // The box takes over the cart's lines themselves, with their ids. An order covered by a balance
  // is recorded as CREDIT_CARD with a null cardId, since the box's method is otherwise one of the
  // two wallets.
  const box: Box = {
    cycle,
    lines,
    deliveryDate,
    timeSlot,
    address,
    payment: { method: method === 'APPLE_PAY' || method === 'GOOGLE_PAY' ? method : 'CREDIT_CARD', cardId },
    promotionCode: cart.promotion?.code ?? null,
  };
  deleteCart(request);
  // Remembered only once payment has gone through, so a refused order can be sent again with the
  // same lines.
  lines.forEach(({ id }) => request.backend.data(createOrderedLines).add(id));
  // Only a customer without an active subscription starts one here, and gets a period_id instead
  // of an order_id. A subscription cart of someone who already has one becomes an ordinary order
  // below, still marked as a subscription.
  if (isSubscription(cart) && !account.info.has_active_yk_subscription) {
    const week = startSubscription(request.backend, account, box);
    // Records what pay has already taken from the balances for this week.
    week.prepaid = { credit: amounts.credit, giftCard: amounts.giftCard };
    if (week.promotionCode) markCodeUsed(request, week.promotionCode, week.id);
    return { period_id: week.id, client_secret };
  }
  const order = keepOrder(request, { box, amounts, paymentInfo, isSubscription: isSubscription(cart) });
  return { order_id: order.id, client_secret };
}
