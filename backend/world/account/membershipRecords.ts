/*
 * Turns plans, memberships, balances and orders into the records that the app reads about
 * membership. Amounts stay in whole cents through every calculation and become dollars or price
 * texts only as a record is filled. The product, checkout and summary records start from the
 * session and allow for a missing account, while the account record needs a membership and throws
 * without one. Reading a membership also renews or ends it by the clock, so building a record can
 * change the account.
 */
import type {
  MembershipAccountRecord,
  MembershipBenefitRecord,
  MembershipCheckoutRecord,
  MembershipPriceRecord,
  MembershipProductRecord,
  MembershipSubscriptionRecord,
} from '@/module/membership/type';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import type { PaymentPair } from '@/service/api/records/payment';
import { ErrorCode } from '@/service/ErrorCode';
import type { TolvikMembershipSubscriptionStatusView } from '@/shared/vocabulary/membership';
import { PaymentMethodView } from '@/shared/vocabulary/payment';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { accountOf, sessionOf } from '../../session';
import { memberSavingsOf } from '../cart/amounts';
import { priceText, toDollars } from '../formatting';
import { ordersOf } from '../order/orders';
import { browsingOf, orderingParamsOf } from '../restaurant/ordering';
import { balancesOf } from './balances';
import { cardRecordOf, checkoutPaymentOf, findCard } from './cards';
import { type Membership, membershipOf, type Plan, PLANS, priceWithTax, trialDaysOf } from './membership';

export const PRODUCT = { product_id: 'tolvik-plus', product_name: 'Tolvik+' };

/**
 * The same text for everybody, unlike the total savings, which are summed from orders.
 */
const USUAL_SAVING = '$14';

const BENEFIT: MembershipBenefitRecord = {
  item_price_percentage_off: 5,
  formatted_item_price_discount: '5% off every dish from our own kitchens',
  formatted_waive_fees: '$0 delivery and service fees*',
  formatted_fast_pass: 'Fast Pass on every Signature order',
  formatted_membership_only_promotion: 'Offers for members only',
  asterisk_text: '*Taxes, tips and the small order fee still apply.',
};

const planNamesOf = ({ name, cents, interval }: Plan) => ({
  recurrence_interval: name,
  formatted_discounted_price: priceText(cents),
  interval,
});

/**
 * The payable amount is passed in because it includes tax and depends on the trial and the gift
 * card balance; the other prices are before tax. The annual plan at 7900 cents against 9588 shows
 * an 18% discount and averages 658 cents a month. The monthly plan has neither text, since its two
 * prices are equal and it covers one month.
 */
function priceRecordOf(plan: Plan, payable: number): MembershipPriceRecord {
  const { id, cents, listCents, months } = plan;
  return {
    id,
    ...planNamesOf(plan),
    discounted_price: toDollars(cents),
    original_price: toDollars(listCents),
    formatted_original_price: priceText(listCents),
    formatted_discount: cents < listCents ? `${Math.round(100 * (1 - cents / listCents))}%` : null,
    formatted_monthly_average_price: months > 1 ? priceText(Math.round(cents / months)) : null,
    payable: toDollars(payable),
  };
}

/**
 * A guest is offered the trial like anyone who has never had a membership; a former member gets 0
 * days.
 */
export const productRecordOf = (request: BackendRequest): MembershipProductRecord => ({
  ...PRODUCT,
  trial_in_days: trialDaysOf(request.backend, sessionOf(request).account),
  formatted_can_save_amount: USUAL_SAVING,
  faq_article_ids: ['membership-trial', 'membership-cancel', 'membership-fast-pass'],
  membership_price: planNamesOf(PLANS[0]),
  membership_benefit: BENEFIT,
});

export function checkoutRecordOf(request: BackendRequest): MembershipCheckoutRecord {
  const { backend, address } = request;
  const { account } = sessionOf(request);
  const trial_in_days = trialDaysOf(backend, account);
  const balance = account ? balancesOf(backend, account).giftCard.cents : 0;
  // The balance is taken off the price with tax and can't push it below zero. With 1000 cents on
  // gift cards and no trial, the monthly plan's 852 comes to 0 and the annual plan's 8423 to 7423.
  const payableFor = (plan: Plan) => (trial_in_days ? 0 : Math.max(0, priceWithTax(plan) - balance));
  // One payment method is shown for both plans, so the balance has to cover the dearer one too.
  // During a trial everything is payable at 0 without any gift card, hence the first condition.
  const isCovered = !trial_in_days && PLANS.every((plan) => payableFor(plan) === 0);
  const held = account && checkoutPaymentOf(backend, account);
  return {
    ...PRODUCT,
    membership_prices: PLANS.map((plan) => priceRecordOf(plan, payableFor(plan))),
    trial_in_days,
    payment: held && {
      payment_method: isCovered ? PaymentMethodView.GIFT_CARD : held.method,
      credit_card: held.card ? cardRecordOf(backend, held.card) : null,
    },
    gift_card_balance: toDollars(balance),
    formatted_membership_benefit: '5% off, Fast Pass and $0 delivery fees*',
    terms_and_conditions_url: `${address}/site/membership-terms`,
    asterisk_text: BENEFIT.asterisk_text,
  };
}

/**
 * The order of the checks matters: an ended membership is canceled even if it was past due. One
 * that is only ending still counts as trialing or active until its period runs out.
 */
function statusOf({ state, isPastDue, trialDays }: Membership): TolvikMembershipSubscriptionStatusView {
  if (state === 'ended') return 'CANCELED';
  if (isPastDue) return 'PAST_DUE';
  return trialDays ? 'TRIALING' : 'ACTIVE';
}

/**
 * Null rather than a price text of zero when no order has saved anything.
 */
function totalSavingsOf(request: BackendRequest): string | null {
  const cents = ordersOf(request).reduce((sum, { amounts }) => sum + memberSavingsOf(amounts), 0);
  return cents > 0 ? priceText(cents) : null;
}

/**
 * A trial is the first period, so both end at the same moment. The first renewal sets the trial
 * days to null, and the trial's end disappears with them.
 */
const subscriptionRecordOf = (membership: Membership): MembershipSubscriptionRecord => ({
  id: membership.id,
  is_past_due: !!membership.isPastDue,
  subscription_time: membership.startedAt,
  current_period_end_time: membership.periodEndsAt,
  renews_date: membership.state === 'renewing' ? membership.periodEndsAt : null,
  cancel_at_period_end: membership.state === 'ending',
  trial_in_days: membership.trialDays,
  trial_end_time: membership.trialDays ? membership.periodEndsAt : null,
  membership_price: planNamesOf(membership.plan),
});

/**
 * A card that has since been removed leaves both fields null. A wallet has no card either, but
 * keeps its payment method.
 */
function paymentRecordOf(request: BackendRequest, { payer }: Membership): PaymentPair {
  const card = findCard(request.backend, accountOf(request), payer.cardId);
  const isCardGone = payer.method === PaymentMethodView.CREDIT_CARD && !card;
  return {
    payment_method: isCardGone ? null : payer.method,
    credit_card: card ? cardRecordOf(request.backend, card) : null,
  };
}

export function accountRecordOf(request: BackendRequest): MembershipAccountRecord {
  const account = accountOf(request);
  const membership = membershipOf(request.backend, account);
  // An ended membership passes this check: its record has the status CANCELED and no subscription,
  // but still names its id.
  if (!membership) throw new BackendError(ErrorCode.NO_ELIGIBLE_MEMBERSHIP_PRODUCT);
  const { first_name = '', last_name = null } = account.info;
  return {
    ...PRODUCT,
    membership_subscription_status: statusOf(membership),
    membership_subscription: membership.state === 'ended' ? null : subscriptionRecordOf(membership),
    subscription_paused: !!membership.isPaused,
    customer: { first_name, last_name, last_active_subscription_id: membership.id },
    formatted_total_savings: totalSavingsOf(request),
    membership_benefit: BENEFIT,
    payment: paymentRecordOf(request, membership),
    last_paid_time: membership.bills.find(({ cents }) => cents > 0)?.at ?? null,
  };
}

/**
 * The membership must be read before the member flag, because reading it may end it and clear that
 * flag. In the other order, a membership that ran out since the last request would still be
 * reported as active membership here.
 */
export function summaryRecordOf(request: BackendRequest): MembershipSummaryRecord {
  const { account, address } = sessionOf(request);
  const { kitchen } = browsingOf(request, orderingParamsOf(request));
  const membership = membershipOf(request.backend, account);
  const isMember = !!account?.info.is_member;
  return {
    is_member: isMember,
    has_been_subscribed: !!membership,
    show_membership_banner: !isMember,
    membership_subscription_status: membership ? statusOf(membership) : null,
    subscription_time: isMember ? membership?.startedAt : null,
    formatted_can_save_amount: USUAL_SAVING,
    formatted_total_savings: membership ? totalSavingsOf(request) : null,
    asterisk_text: BENEFIT.asterisk_text,
    address_name: address?.address_name ?? null,
    hdr_id: kitchen.id,
    hdr_name: kitchen.name,
    delivery_zone_name: address?.city ?? null,
  };
}
