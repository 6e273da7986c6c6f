/*
 * Runs a challenge that pays credit for enough large orders. Joining records the start; progress
 * is then worked out from the orders themselves whenever it is asked for.
 */
import type { Backend } from '../../index';
import { allOrdersOf } from '../order/orders';
import { isComplete } from '../order/progress';
import type { Account } from './accounts';
import { balancesOf } from './balances';

export const CHALLENGE = { id: 'three-in-a-month', orders: 3, leastSubtotal: 2000, reward: 800 };

export interface Participation {
  startedAt: Date;
  orderCount: number;
  isCompleted: boolean;
  wasCongratulated: boolean;
}

const createParticipations = () => new Map<Account, Participation>();

export function joinChallenge(backend: Backend, account: Account): void {
  const all = backend.data(createParticipations);
  // Joining again keeps the first start time and the count.
  if (all.has(account)) return;
  all.set(account, {
    startedAt: backend.clock.now(),
    orderCount: 0,
    isCompleted: false,
    wasCongratulated: false,
  });
}

/** Orders complete by the clock, so they are counted, and the reward is paid, when somebody asks. */
export function advanceChallenge(backend: Backend, account: Account): Participation | undefined {
  const participation = backend.data(createParticipations).get(account);
  if (!participation || participation.isCompleted) return participation;
  // Counted afresh each time, not added up, so asking twice can't count an order twice. An order
  // of exactly 2000 counts, a remake doesn't.
  participation.orderCount = allOrdersOf(backend).filter(
    (order) =>
      order.userId === account.info.user_id &&
      order.placedAt >= participation.startedAt &&
      order.amounts.subtotal >= CHALLENGE.leastSubtotal &&
      !order.isRemake &&
      isComplete(order, backend.clock.now()),
  ).length;
  if (participation.orderCount >= CHALLENGE.orders) {
    // Completion makes later calls return early, so the 800 is added once and the count stays as
    // it was.
    participation.isCompleted = true;
    balancesOf(backend, account).credit.add(CHALLENGE.reward, 'Challenge reward');
  }
  return participation;
}
