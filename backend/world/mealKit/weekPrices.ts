/*
 * Works out in cents what a box costs and turns the result into the client's price summary.
 * weekAmountsOf finds the discount and the balances for a week and hands them to boxAmountsOf,
 * which adds the fees and tax from chargesFor and then takes off credit and gift card. settleWeek
 * charges by the same calculation, so a settled week matches what was shown for the same state.
 * Amounts stay in whole cents until priceSummaryOf converts them. The weekly time slots are built
 * here too.
 */
import type { YKDeliveryTimeSlotRecord } from '@/module/mealKit/common/type';
import type { YKPriceSummaryRecord } from '@/module/mealKit/order/type';
import type { BackendRequest } from '../../routing';
import { accountOf } from '../../session';
import { balancesOf } from '../account/balances';
import { discountOf, markCodeUsed } from '../cart/promotions';
import { priceText, toDollars } from '../formatting';
import { type Line, subtotalOf } from './lines';
import { ORDER_MINIMUM } from './products';
import { isPastCutoff, requireSubscription, type Week } from './subscriptions';

/** In cents. */
const SMALL_ORDER = { below: 5000, fee: 499 };
const DELIVERY_FEE = 599;
const TAX_RATE = 0.06625;

/**
 * Built from the same constant that chargesFor charges by, so the rule shown to the client and the
 * fee can't drift apart.
 */
export const smallOrderRule = {
  threshold_amount: toDollars(SMALL_ORDER.below),
  delivery_fee: toDollars(SMALL_ORDER.fee),
};

/** In cents. Subscribers pay no delivery fee. */
export function chargesFor(subtotal: number, promotion = 0) {
  // The threshold looks at the subtotal before the promotion: 6000 with 2000 off pays no fee
  // although 4000 remain. Exactly 5000 pays none either.
  const smallOrderFee = subtotal < SMALL_ORDER.below ? SMALL_ORDER.fee : 0;
  // Tax falls on the discounted goods, not on the fees. For a subtotal of 4000 and a promotion of
  // 500, 3500 * 0.06625 = 231.875 rounds to 232, and the total is 3500 + 499 + 232 = 4231.
  const tax = Math.round((subtotal - promotion) * TAX_RATE);
  return { smallOrderFee, tax, total: subtotal - promotion + smallOrderFee + tax };
}

/** In cents. */
export type BoxAmounts = Record<
  | 'subtotal'
  | 'original'
  | 'promotion'
  | 'smallOrderFee'
  | 'deliveryFee'
  | 'tax'
  | 'credit'
  | 'giftCard'
  | 'total',
  number
>;

/** The promotion's discount and the customer's balances are in cents. */
export function boxAmountsOf(
  lines: readonly Line[],
  isSubscription: boolean,
  { promotion = 0, credit: creditBalance = 0, giftCard: giftCardBalance = 0 },
): BoxAmounts {
  const subtotal = subtotalOf(lines, isSubscription);
  const charges = chargesFor(subtotal, promotion);
  const deliveryFee = isSubscription ? 0 : DELIVERY_FEE;
  const due = charges.total + deliveryFee;
  // Credit is used before the gift card, and each is capped by what is still due. With 5000 due,
  // 3000 credit and a 4000 gift card, the credit covers 3000, the card 2000, and the total is 0.
  const credit = Math.min(creditBalance, due);
  const giftCard = Math.min(giftCardBalance, due - credit);
  const original = subtotalOf(lines, false);
  // The charges must be spread first: their total is the one before delivery fee and balances, and
  // the last field replaces it.
  return {
    ...charges,
    subtotal,
    original,
    promotion,
    deliveryFee,
    credit,
    giftCard,
    total: due - credit - giftCard,
  };
}

/**
 * Zero and negative amounts give null. The differences to a threshold rely on this: they turn
 * negative once the subtotal has passed it.
 */
const textOrNull = (cents: number, sign = ''): string | null => (cents > 0 ? sign + priceText(cents) : null);

export function priceSummaryOf(amounts: BoxAmounts): YKPriceSummaryRecord {
  const { subtotal, original, promotion, deliveryFee, credit, giftCard, total } = amounts;
  return {
    total: toDollars(total),
    total_full: toDollars(total + credit + giftCard),
    subtotal: toDollars(subtotal),
    credit: toDollars(credit),
    gift_card: toDollars(giftCard),
    delivery_fee: toDollars(deliveryFee) || null,
    promotion_amount: toDollars(promotion),
    minimum_order_amount: toDollars(ORDER_MINIMUM),
    formatted_subtotal: priceText(subtotal),
    formatted_original_subtotal: priceText(original),
    formatted_promotion_amount: textOrNull(promotion, '-'),
    formatted_small_order_delivery_fee: priceText(amounts.smallOrderFee),
    formatted_delivery_fee: textOrNull(deliveryFee),
    formatted_tax: priceText(amounts.tax),
    formatted_credit: textOrNull(credit, '-'),
    formatted_gift_card: textOrNull(giftCard, '-'),
    formatted_total: priceText(total),
    formatted_subscribe_and_save_amount: priceText(original - subtotal),
    formatted_minimum_order_amount: priceText(ORDER_MINIMUM),
    formatted_minimum_order_amount_difference: textOrNull(ORDER_MINIMUM - subtotal),
    formatted_small_order_amount_difference: textOrNull(SMALL_ORDER.below - subtotal),
  };
}

/** The balances are those of today; they are spent at the week's cut-off. */
export function weekAmountsOf(request: BackendRequest, week: Week): BoxAmounts {
  const { id, lines, promotionCode, prepaid } = week;
  // The discount is based on the subscriber subtotal.
  const promotion = discountOf(request, promotionCode ?? undefined, subtotalOf(lines, true), id);
  // A week whose cut-off had already passed at the plan's `since` is priced without any balances.
  if (isPastCutoff(week, requireSubscription(request).since)) return boxAmountsOf(lines, true, { promotion });
  const { credit, giftCard } = balancesOf(request.backend, accountOf(request));
  // What the week has prepaid is no longer in the account's balances, so it is added back for this
  // week alone.
  return boxAmountsOf(lines, true, {
    promotion,
    credit: credit.cents + (prepaid?.credit ?? 0),
    giftCard: giftCard.cents + (prepaid?.giftCard ?? 0),
  });
}

/** At the cut-off: uses up the week's code and takes its share of the balances. */
export function settleWeek(request: BackendRequest, week: Week): BoxAmounts {
  // The amounts must be fixed before anything is spent, because weekAmountsOf reads the same
  // balances that the next lines reduce.
  const amounts = weekAmountsOf(request, week);
  const { credit, giftCard } = balancesOf(request.backend, accountOf(request));
  // Only the part beyond the prepaid share is taken: with 1500 of credit used and 1000 prepaid,
  // 500 is spent now.
  credit.spend(amounts.credit - (week.prepaid?.credit ?? 0), 'Order');
  giftCard.spend(amounts.giftCard - (week.prepaid?.giftCard ?? 0), 'Order');
  if (week.promotionCode) markCodeUsed(request, week.promotionCode);
  return amounts;
}

/** The same on every day; noon is always booked out. */
export const weekTimeSlots: YKDeliveryTimeSlotRecord[] = [
  '10:00',
  '12:30',
  '14:30',
  '16:00',
  '18:00',
  '20:00',
].map((start_time) => {
  // '12:30' gives the id slot-12, an end at 14:30 and no capacity. The id holds just the hour, so
  // two slots must not start in the same hour.
  const [hour = '', minutes] = start_time.split(':');
  return {
    id: `slot-${hour}`,
    start_time,
    end_time: `${Number(hour) + 2}:${minutes}`,
    capacity: hour === '12' ? 0 : 20,
  };
});
