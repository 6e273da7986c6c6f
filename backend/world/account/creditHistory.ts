/*
 * Builds an account's credit lists by joining the history kept with its balances to a made-up past
 * for one user. That past is computed from the clock on each call and never stored, so its dates
 * move with the clock. A credit's index in it decides the amount, the reason and whether it
 * expired or was spent, so the expired list and the spent entries never share a credit.
 */
import type { CreditHistoryRecord } from '@/module/credit/type';
import type { Backend } from '../../index';
import { priceText } from '../formatting';
import type { Account } from './accounts';
import { type BalanceChange, balancesOf } from './balances';

const DAY = 24 * 60 * 60 * 1000;
const LIFETIME = 30 * DAY;
const REASONS = ['Referral', 'Challenge reward', 'Refund'] as const;

const recordOf = ({ id, cents, reason, at }: BalanceChange): CreditHistoryRecord => ({
  customer_credit_track_id: id,
  type: reason,
  formatted_credit: `${cents < 0 ? '-' : '+'}${priceText(Math.abs(cents))}`,
  created_time: at,
});

/** Maya has been a customer for long: a credit every 15 days, none of which is left. */
function pastCreditsOf(backend: Backend, { info }: Account): BalanceChange[] {
  // Adding LIFETIME puts even the newest one past its expiry: index 0 lies 45 days back, index 24
  // lies 405.
  return Array.from({ length: info.user_id === 'user-maya' ? 25 : 0 }, (_, index) => ({
    id: `credit-${index}`,
    cents: [1000, 800, 450][index % 3] ?? 0,
    reason: REASONS[index % 3] ?? '',
    at: new Date(backend.clock.now().getTime() - LIFETIME - (index + 1) * 15 * DAY),
  }));
}

/**
 * Picks indexes 2, 10 and 18 of the 25. It needs the index in the unfiltered list, so this filter
 * has to run first.
 */
const hasExpired = (_: BalanceChange, index: number) => index % 8 === 2;

export const expiredCreditsOf = (backend: Backend, account: Account): CreditHistoryRecord[] =>
  pastCreditsOf(backend, account)
    .filter(hasExpired)
    .map((credit) => ({ ...recordOf(credit), expire_date: new Date(credit.at.getTime() + LIFETIME) }));

/** What was earned and spent, the newest first. */
export function creditHistoryOf(backend: Backend, account: Account): CreditHistoryRecord[] {
  const recent = balancesOf(backend, account).credit.history.map((change) => ({
    ...recordOf(change),
    expire_date: change.cents > 0 ? new Date(change.at.getTime() + LIFETIME) : null,
  }));
  // Each spending is dated 4 days after its credit and put before it. Credits lie 15 days apart,
  // so the order stays newest first.
  const spent = pastCreditsOf(backend, account)
    .filter((credit, index) => !hasExpired(credit, index))
    .flatMap((credit) => [
      {
        id: `${credit.id}-spent`,
        cents: -credit.cents,
        reason: 'Order',
        at: new Date(credit.at.getTime() + 4 * DAY),
      },
      credit,
    ]);
  return [...recent, ...spent.map(recordOf)];
}

export const referralCentsOf = (backend: Backend, account: Account): number =>
  [...balancesOf(backend, account).credit.history, ...pastCreditsOf(backend, account)]
    .filter(({ reason }) => reason === 'Referral')
    .reduce((sum, { cents }) => sum + cents, 0);
