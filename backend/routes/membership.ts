/*
 * Runs a paid membership from joining to cancelling, with its bills, and has a control route that
 * marks a membership as past due or paused. The membership is found through the session's account;
 * requireMembership then compares the id in the body, and requireRenewing also demands that it
 * still renews. Joining works out the price, splits it between gift card balance and payment
 * method, charges, and only then starts the membership. Amounts are compared and charged in cents,
 * and toCents converts those that arrive in the request.
 */
import type {
  MembershipBillingPageRecord,
  MembershipCancelReasonRecord,
  MembershipJoinRequest,
  MembershipPaymentRequest,
} from '@/module/membership/type';
import type { MembershipBillingRequest } from '@/service/api/AccountWebService';
import type {
  CancelMembershipReasonRequest,
  MembershipPaymentMethodRequest,
} from '@/service/api/TolvikMembershipWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { PaymentMethodView } from '@/shared/vocabulary/payment';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { findByName } from '../world/account/accounts';
import { balancesOf } from '../world/account/balances';
import { findCard } from '../world/account/cards';
import { charge } from '../world/account/charges';
import {
  endMembership,
  type Membership,
  membershipOf,
  PLANS,
  priceWithTax,
  startMembership,
  trialDaysOf,
} from '../world/account/membership';
import {
  accountRecordOf,
  checkoutRecordOf,
  PRODUCT,
  productRecordOf,
  summaryRecordOf,
} from '../world/account/membershipRecords';
import { priceText, toCents } from '../world/formatting';

/**
 * Adds the subscription id to whatever else a body holds, so that the two guards below accept
 * requests of different shapes.
 */
type SubscriptionRequest<Body = unknown> = BackendRequest<Body & { subscription_id: string }>;

/**
 * Sent back by cancel, so the question is asked after the cancellation has taken effect. The
 * answer comes in through the cancel-reason route.
 */
const CANCEL_REASONS: MembershipCancelReasonRecord[] = [
  { code: 'TOO_EXPENSIVE', description: 'It’s too expensive' },
  { code: 'DOESNT_ORDER_ENOUGH', description: 'I don’t order often enough' },
  { code: 'OUT_OF_AVAILABLE_AREA', description: 'I’m moving away' },
  { code: 'NOT_ENOUGH_RESTAURANTS', description: 'There aren’t enough restaurants' },
  { code: 'SWITCH_PLAN', description: 'I want another plan' },
  { code: 'FAST_PASS_UNUSEFUL', description: 'Fast Pass isn’t useful to me' },
  { code: 'OTHER', description: null },
];

/**
 * Takes the place of chargeMethod's result when the gift card balance covers the whole price.
 * Nothing is charged then, so there is no card and no client secret to pass on.
 */
const GIFT_CARD_PAYER = {
  method: PaymentMethodView.GIFT_CARD,
  paymentInfo: 'Gift Card',
  cardId: null,
  clientSecret: null,
};

function requireMembership(request: SubscriptionRequest): Membership {
  // The membership is looked up by the session's account and the sent id is only compared with it,
  // so the id of another account's membership ends in NOT_FOUND.
  const membership = membershipOf(request.backend, accountOf(request));
  if (membership?.id !== request.body.subscription_id) throw new BackendError(ErrorCode.NOT_FOUND);
  return membership;
}

function requireRenewing(request: SubscriptionRequest): Membership {
  const membership = requireMembership(request);
  // A membership that is ending or has ended is refused, so cancelling a paid period a second time
  // fails with this code.
  if (membership.state !== 'renewing') throw new BackendError(ErrorCode.INVALID_SUBSCRIPTION_STATUS);
  return membership;
}

/** Without an amount, this only checks that the method can pay. */
function chargeMethod(request: BackendRequest, payment: MembershipPaymentRequest, cents: number) {
  const account = accountOf(request);
  const hasToken = payment.apple_pay_token ?? payment.google_pay_token;
  // A wallet token has no stored card behind it, so the lookup is skipped for it. Without a token,
  // the card must be found for this very account.
  if (!hasToken && !findCard(request.backend, account, payment.credit_card_id)) {
    throw new BackendError(ErrorCode.INVALID_PAYMENT_METHOD);
  }
  return charge(request.backend, account, payment, { cents, purpose: 'membership' });
}

function join(request: BackendRequest<MembershipJoinRequest>) {
  const { backend, body } = request;
  const account = accountOf(request);
  // Whether this is a trial depends on the account, not on the request. body.is_trial can only
  // lead to a refusal, when a trial is asked for and the account has none left; an account with
  // trial days gets them even if the body does not ask.
  const isTrial = trialDaysOf(backend, account) > 0;
  if (account.info.is_member) throw new BackendError(ErrorCode.USER_IS_ALREADY_MEMBER);
  if (body.is_trial && !isTrial) throw new BackendError(ErrorCode.CANT_START_TRIAL);
  const plan = PLANS.find(({ id }) => id === body.price_id);
  if (!plan || body.product_id !== PRODUCT.product_id) throw new BackendError(ErrorCode.NOT_FOUND);

  const { giftCard } = balancesOf(backend, account);
  const price = isTrial ? 0 : priceWithTax(plan);
  // The smallest of three limits: the price, the balance and the amount offered. With a price of
  // 1000 cents, a balance of 300 and an offer of 500, the balance gives 300 and 700 stay due. A
  // trial has price 0, so both parts are 0.
  const fromBalance = Math.min(price, giftCard.cents, toCents(body.gift_card));
  const due = price - fromBalance;
  // Nobody is charged more than they have agreed to.
  if (due > toCents(body.payment.payable)) throw new BackendError(ErrorCode.PAYMENT_FAILED);
  // A trial has nothing due either but is left out here, so it must still name a usable card or
  // token, which chargeMethod checks with 0 cents.
  const isCovered = body.payment.payment_method === PaymentMethodView.GIFT_CARD && due === 0 && !isTrial;
  const payer = isCovered ? GIFT_CARD_PAYER : chargeMethod(request, body.payment, due);
  // Comes after the charge, so that a refused payment method neither costs any balance nor starts
  // a membership.
  giftCard.spend(fromBalance, 'Tolvik+');
  startMembership(backend, account, plan, payer);
  return { client_secret: payer.clientSecret };
}

function changePayment(request: BackendRequest<MembershipPaymentMethodRequest>): void {
  const membership = requireRenewing(request);
  try {
    // With 0 cents this only tries the new method. The payer is assigned once that has succeeded,
    // so a failure keeps the old one, and whatever error was thrown reaches the client as the one
    // code below.
    membership.payer = chargeMethod(request, request.body.payment, 0);
  } catch {
    throw new BackendError(ErrorCode.ATTACH_PAYMENT_METHOD_FAILED);
  }
  // Reached only with a method that passed the check, which clears the mark for a missed payment.
  membership.isPastDue = false;
}

/** A trial ends at once; a paid period runs out. */
function cancel(request: SubscriptionRequest) {
  const membership = requireRenewing(request);
  // Missing or zero trialDays count as a paid period.
  if (membership.trialDays) endMembership(accountOf(request), membership);
  else membership.state = 'ending';
  return { cancel_reasons: CANCEL_REASONS };
}

/**
 * Pages count from 0 here, unlike in pageOf for orders. With 23 bills and a page size of 10 there
 * are 3 pages, and page 2 takes positions 20 to 29, which hold the last 3 bills. No bills give 0
 * pages and an empty list. A negative amount is shown as a refund without its sign; zero counts as
 * paid.
 */
function billingPage(request: BackendRequest<MembershipBillingRequest>): MembershipBillingPageRecord {
  const { bills } = requireMembership(request);
  const { page_index, page_size } = request.body;
  return {
    page_index,
    total_page: Math.ceil(bills.length / page_size),
    membership_billings: bills.slice(page_index * page_size, (page_index + 1) * page_size).map((bill) => ({
      paid_time: bill.at,
      status: bill.cents < 0 ? 'REFUND' : 'PAID',
      formatted_price: priceText(Math.abs(bill.cents)),
      payment_info: bill.paymentInfo,
    })),
  };
}

interface MembershipTrouble {
  /** The first name, in lower case. */
  account: string;
  past_due?: boolean;
  paused?: boolean;
}

export const membershipControlRoutes = {
  'PUT /_control/membership': ({ backend, body }: BackendRequest<MembershipTrouble>): void => {
    const account = findByName(backend, body.account);
    // A name that matches nobody is passed on as null, the form membershipOf takes for a missing
    // account.
    const membership = membershipOf(backend, account ?? null);
    if (!membership) throw new BackendError(ErrorCode.NOT_FOUND);
    // Both marks are written on each call, so leaving one out clears it: a body with only past_due
    // set to true also ends a pause.
    membership.isPastDue = body.past_due;
    membership.isPaused = body.paused;
  },
} satisfies Routes;

export const membershipRoutes = {
  'GET /tolvik-membership/product': productRecordOf,
  'GET /tolvik-membership/checkout': checkoutRecordOf,
  'POST /tolvik-membership/join': join,
  'PUT /tolvik-membership/payment-method': changePayment,
  'PUT /tolvik-membership/cancel': cancel,
  'PUT /tolvik-membership/cancel-reason': (request: BackendRequest<CancelMembershipReasonRequest>): void => {
    // Uses requireMembership and not requireRenewing, because cancel has already taken the
    // membership out of the renewing state when the reason is sent.
    requireMembership(request).cancelReason = request.body.cancel_reason;
  },
  'GET /account/membership': accountRecordOf,
  'GET /account/membership-summary': summaryRecordOf,
  'PUT /account/membership-billing': billingPage,
} satisfies Routes;
