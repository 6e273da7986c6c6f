import { randomUUID } from 'node:crypto';
import type { CancelMembershipReasonRequest } from '@/service/api/TolvikMembershipWebService';
import { PaymentMethodView } from '@/shared/vocabulary/payment';
import type { Backend } from '../../index';
import type { Account } from './accounts';
import type { Charge } from './charges';

// Every amount in this file is in whole cents.
export const PLANS = [
  { id: 'plan-monthly', name: 'MONTHLY', interval: 'MONTH', months: 1, cents: 799, listCents: 799 },
  { id: 'plan-annual', name: 'ANNUAL', interval: 'YEAR', months: 12, cents: 7900, listCents: 9588 },
] as const;
export type Plan = (typeof PLANS)[number];

const TRIAL_DAYS = 30;
const TAX_RATE = 0.06625;
const DAY = 24 * 60 * 60 * 1000;

export type Payer = Pick<Charge, 'method' | 'paymentInfo' | 'cardId'>;

export interface Bill {
  at: Date;
  /** Negative for a refund. */
  cents: number;
  paymentInfo: string;
}

export interface Membership {
  id: string;
  plan: Plan;
  payer: Payer;
  startedAt: Date;
  periodEndsAt: Date;
  /** The free days of the running period; null once it is paid for. */
  trialDays: number | null;
  state: 'renewing' | 'ending' | 'ended';
  isPastDue?: boolean;
  isPaused?: boolean;
  /** The app has pulled the message about the end. */
  isEndReported?: boolean;
  /** Newest first, with those of the account's earlier memberships. */
  bills: Bill[];
  cancelReason?: CancelMembershipReasonRequest['cancel_reason'];
}

export const priceWithTax = ({ cents }: Plan): number => Math.round(cents * (1 + TAX_RATE));

/** The same day of a later month, or that month's last day. */
function monthsAfter(date: Date, months: number): Date {
  const later = new Date(date);
  later.setMonth(date.getMonth() + months);
  if (later.getDate() !== date.getDate()) later.setDate(0);
  return later;
}

/** An account that starts as a member has been one for over two years, with one month refunded. */
function longMembership({ info }: Account, now: Date): Membership {
  const startedAt = new Date(now.getFullYear(), now.getMonth() - 26, 1, 9);
  const payer = { method: PaymentMethodView.CREDIT_CARD, paymentInfo: 'Visa - 4242', cardId: 'card-maya' };
  const [plan] = PLANS;
  const bill = { at: startedAt, cents: priceWithTax(plan), paymentInfo: payer.paymentInfo };
  const refund = { ...bill, at: new Date(startedAt.getTime() + 3 * DAY), cents: -bill.cents };
  return {
    id: `membership-${info.user_id}`,
    plan,
    payer,
    startedAt,
    periodEndsAt: monthsAfter(startedAt, 1),
    trialDays: null,
    state: 'renewing',
    bills: [refund, bill],
  };
}

export function endMembership(account: Account, membership: Membership): void {
  membership.state = 'ended';
  account.info.is_member = false;
}

function passTime(account: Account, membership: Membership, now: Date): void {
  if (membership.state === 'ending' && membership.periodEndsAt <= now) endMembership(account, membership);
  const { plan, payer } = membership;
  while (membership.state === 'renewing' && membership.periodEndsAt <= now) {
    membership.bills.unshift({
      at: membership.periodEndsAt,
      cents: priceWithTax(plan),
      paymentInfo: payer.paymentInfo,
    });
    membership.periodEndsAt = monthsAfter(membership.periodEndsAt, plan.months);
    membership.trialDays = null;
  }
}

const createMemberships = () => new Map<string, Membership>();

/** The account's latest membership, renewed or ended by the clock; undefined for who never had one. */
export function membershipOf(backend: Backend, account: Account | null): Membership | undefined {
  if (!account) return undefined;
  const byUser = backend.data(createMemberships);
  const { user_id, is_member } = account.info;
  const now = backend.clock.now();
  if (is_member && !byUser.has(user_id)) byUser.set(user_id, longMembership(account, now));
  const membership = byUser.get(user_id);
  if (membership) passTime(account, membership, now);
  return membership;
}

/** Only a first membership starts with a trial. */
export const trialDaysOf = (backend: Backend, account: Account | null): number =>
  membershipOf(backend, account) ? 0 : TRIAL_DAYS;

export function startMembership(backend: Backend, account: Account, plan: Plan, payer: Payer): Membership {
  const now = backend.clock.now();
  const trialDays = trialDaysOf(backend, account);
  const bills = trialDays ? [] : [{ at: now, cents: priceWithTax(plan), paymentInfo: payer.paymentInfo }];
  const membership: Membership = {
    id: randomUUID(),
    plan,
    payer,
    startedAt: now,
    periodEndsAt: trialDays ? new Date(now.getTime() + trialDays * DAY) : monthsAfter(now, plan.months),
    trialDays: trialDays || null,
    state: 'renewing',
    bills: [...bills, ...(membershipOf(backend, account)?.bills ?? [])],
  };
  backend.data(createMemberships).set(account.info.user_id, membership);
  account.info.is_member = true;
  return membership;
}
