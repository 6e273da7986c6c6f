/*
 * Keeps each account's credit and gift card money as a history of changes in cents. No total is
 * stored: it is summed from the history, so adding a change is all it takes to alter a balance. An
 * account's balances are created and given their first entries when somebody first asks for them.
 */
import { randomUUID } from 'node:crypto';
import type { Clock } from '../../clock';
import type { Backend } from '../../index';
import type { Account } from './accounts';

export interface BalanceChange {
  id: string;
  /** Negative for what was spent. */
  cents: number;
  /** As the history shows it: "Referral", "Order". */
  reason: string;
  at: Date;
}

export class Balance {
  /** Newest first. */
  readonly history: BalanceChange[] = [];

  constructor(private readonly clock: Clock) {}

  get cents(): number {
    return this.history.reduce((sum, change) => sum + change.cents, 0);
  }

  add(cents: number, reason: string, at = this.clock.now()): void {
    // Zero changes leave no entry, so an account without first credits starts with an empty
    // history.
    if (cents !== 0) this.history.unshift({ id: randomUUID(), cents, reason, at });
  }

  spend(cents: number, reason: string): void {
    this.add(-cents, reason);
  }
}

export interface Balances {
  credit: Balance;
  giftCard: Balance;
}

const firstCredits: Readonly<Record<string, number>> = { 'user-maya': 1250 };

const DAY = 24 * 60 * 60 * 1000;

/** Maya's family has sent her a card every month, and she has spent each on two dinners. */
function addPastGiftCards(balance: Balance, now: Date): void {
  // Counts down from the oldest month because add puts each change in front, whatever its date.
  for (let months = 15; months > 0; months -= 1) {
    const after = (days: number) => new Date(now.getTime() - (months * 30 - days) * DAY);
    // Each card is used up exactly: for months = 15 the dinners cost 3115 and 1885, together 5000,
    // so the balance ends at 0.
    const firstDinner = 2140 + months * 65;
    balance.add(5000, 'Redeemed', after(0));
    balance.add(-firstDinner, 'Order', after(3));
    balance.add(firstDinner - 5000, 'Order', after(11));
  }
}

const createBalances = () => new Map<string, Balances>();

export function balancesOf(backend: Backend, { info }: Account): Balances {
  const byUser = backend.data(createBalances);
  const known = byUser.get(info.user_id);
  if (known) return known;
  const balances = { credit: new Balance(backend.clock), giftCard: new Balance(backend.clock) };
  balances.credit.add(firstCredits[info.user_id] ?? 0, 'Referral');
  if (info.user_id === 'user-maya') addPastGiftCards(balances.giftCard, backend.clock.now());
  byUser.set(info.user_id, balances);
  return balances;
}
