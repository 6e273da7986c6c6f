/*
 * Decides which tips an order may have, which one applies and what it is in cents. The options
 * depend on the dining option, and an organisation's orders have none; checkTip rejects a tip
 * outside them, while tipOf quietly replaces it.
 */
import type { TipOptionRecord, UpdateTipRequest } from '@/module/checkout/type';
import { ErrorCode } from '@/service/ErrorCode';
import { TipTypeV2View } from '@/shared/vocabulary/checkout';
import { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../../BackendError';
import { toCents } from '../formatting';
import type { Ordering } from '../restaurant/ordering';

const { AMOUNT, CUSTOM, NONE, PERCENTAGE } = TipTypeV2View;

const percent = (value: number) => ({ tip_type: PERCENTAGE, tip_type_value: value, name: `${value}%` });
const amount = (value: number) => ({ tip_type: AMOUNT, tip_type_value: value, name: `$${value}` });
const custom = { tip_type: CUSTOM, tip_type_value: null, name: 'Custom' };

const courierTips = [percent(10), percent(15), percent(20), custom];
const counterTips = [
  amount(1),
  amount(2),
  amount(3),
  custom,
  { tip_type: NONE, tip_type_value: null, name: 'None' },
];

/**
 * The fallback when neither the chosen nor the usual tip is offered, as for a pickup or an
 * organisation.
 */
const noTip: UpdateTipRequest = { tip_type: null, tip_type_value: null, tip_amount: null };

export function tipOptionsOf({ diningOption, organisation }: Ordering): TipOptionRecord[] {
  if (organisation) return [];
  return diningOption === TolvikDiningOptionView.PICKUP ? counterTips : courierTips;
}

/**
 * A null type passes everywhere. Type and value must both match, so 12% is refused although 15% is
 * offered.
 */
const isOffered = (ordering: Ordering, tip: UpdateTipRequest): boolean =>
  tip.tip_type === null ||
  tipOptionsOf(ordering).some(
    (one) => one.tip_type === tip.tip_type && one.tip_type_value === tip.tip_type_value,
  );

export function checkTip(ordering: Ordering, tip: UpdateTipRequest): void {
  // A custom tip needs an amount of 0 or more, because the option itself carries no value.
  const isAmount = tip.tip_type !== CUSTOM || (tip.tip_amount !== null && tip.tip_amount >= 0);
  if (!isOffered(ordering, tip) || !isAmount) throw new BackendError(ErrorCode.VALIDATION_ERROR);
}

/** The chosen tip while it is offered, or else the usual one: 15% for a courier, and none at the counter. */
export function tipOf(ordering: Ordering, chosen: UpdateTipRequest | undefined): UpdateTipRequest {
  const usual = { ...percent(15), tip_amount: null };
  return [chosen, usual].find((tip) => tip && isOffered(ordering, tip)) ?? noTip;
}

export function tipCents(
  { tip_type, tip_type_value, tip_amount }: UpdateTipRequest,
  subtotal: number,
): number {
  // Rounded to a whole cent: 15% of 2350 is 352.5, which becomes 353.
  if (tip_type === PERCENTAGE) return Math.round((subtotal * (tip_type_value ?? 0)) / 100);
  // Other tips are in dollars; a missing value counts as 0.
  return toCents((tip_type === CUSTOM ? tip_amount : tip_type_value) ?? 0);
}
