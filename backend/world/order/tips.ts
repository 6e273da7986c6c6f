/*
 * Tells whether a tip can still be added or changed, suggests amounts and applies a new tip to the
 * order's totals. The permission needs a completed delivery that ended less than three days ago;
 * setTip doesn't check it.
 */
import type { SelfServiceTipOptionRecord } from '@/module/support/type';
import { TipOperateTypeView } from '@/shared/vocabulary/order';
import { toDollars } from '../formatting';
import type { Order } from './order';
import { endOf, isComplete } from './progress';

const TIPPING_TIME = 3 * 24 * 60 * 60 * 1000;

/** Null unless the order was delivered in the last days. */
export function tipOperationOf(order: Order, now: Date): TipOperateTypeView | null {
  const isRecent = isComplete(order, now) && now.getTime() - endOf(order).getTime() < TIPPING_TIME;
  if (!order.address || !isRecent) return null;
  return order.amounts.tip > 0 ? TipOperateTypeView.CHANGE : TipOperateTypeView.ADD;
}

/**
 * Percentages are taken of the subtotal in cents and rounded to a whole cent before the
 * conversion: 15% of 2350 is 352.5, which becomes 353.
 */
export const tipOptionsOf = ({ amounts }: Order): SelfServiceTipOptionRecord[] => [
  ...[15, 20, 25].map((percent) => ({
    tip_type: 'PERCENTAGE' as const,
    tip_type_value: percent,
    amount: toDollars(Math.round((amounts.subtotal * percent) / 100)),
    name: `${percent}%`,
  })),
  { tip_type: 'CUSTOM', tip_type_value: null, amount: 0, name: 'Custom' },
];

/**
 * Takes the whole new tip, not an increase. Going from 400 to 600 adds 200 to both totals; a lower
 * tip reduces them, but total stops at zero.
 */
export function setTip(order: Order, tip: number): void {
  const { amounts } = order;
  const added = tip - amounts.tip;
  order.amounts = {
    ...amounts,
    tip,
    total: Math.max(0, amounts.total + added),
    fullTotal: amounts.fullTotal + added,
  };
}
