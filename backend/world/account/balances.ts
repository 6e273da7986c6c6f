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

  add(cents: number, reason: string): void {
    if (cents !== 0) this.history.unshift({ id: randomUUID(), cents, reason, at: this.clock.now() });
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

const createBalances = () => new Map<string, Balances>();

export function balancesOf(backend: Backend, { info }: Account): Balances {
  const byUser = backend.data(createBalances);
  const known = byUser.get(info.user_id);
  if (known) return known;
  const balances = { credit: new Balance(backend.clock), giftCard: new Balance(backend.clock) };
  balances.credit.add(firstCredits[info.user_id] ?? 0, 'Referral');
  byUser.set(info.user_id, balances);
  return balances;
}
