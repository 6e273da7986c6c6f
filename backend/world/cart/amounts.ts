/*
 * Computes what a purchase costs and formats the result as a price summary. `amountsOf` works in a
 * fixed order, because each step builds on the one before: fees, deductions, tax, the sum owed,
 * the balances, and last the donation. Amounts stay positive whole cents throughout; minus signs,
 * dollars and null for "not shown" come in when the summary is written. Nothing is stored, so
 * equal input gives equal amounts.
 */
import type { PriceSummaryRecord } from '@/service/api/records/price';
import { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import { priceText } from '../formatting';
import { isLocal } from '../restaurant/restaurant';
import { type CartLine, foodIn, subtotalOf } from './lines';

// Every amount in this file is in whole cents.
const DELIVERY_FEE = 399;
/**
 * Taken from the subtotal before any deduction, and charged on deliveries alone.
 */
const SERVICE_RATE = 0.08;
const TAX_RATE = 0.06625;
const MEMBER_RATE = 0.05;
/**
 * Compared with the subtotal before deductions. A smaller order isn't refused here; the shortfall
 * is reported as `missing`, 150 for a subtotal of 850.
 */
const SMALLEST_DELIVERY = 1000;

export interface Purchase {
  lines: readonly CartLine[];
  diningOption: TolvikDiningOptionView;
  isMember: boolean;
  /** Deliveries to an organisation have no delivery fee. */
  isToOrganisation?: boolean;
  /**
   * In cents and positive; it is subtracted in the calculation.
   */
  promotion?: number;
  /** Rounds the total up to the next dollar. */
  hasDonation?: boolean;
}

/** What the checkout adds. The three balances are what is available; as much as is needed is used. */
export interface Extras {
  tip?: number;
  /** Waived for members. */
  fastPassFee?: number;
  spotCreditBalance?: number;
  creditBalance?: number;
  giftCardBalance?: number;
}

/** All positive, also what is deducted. A fee is what is charged; what a member is spared is under `waived`. */
export interface Amounts {
  /**
   * The price of all lines before the member discount and the promotion.
   */
  subtotal: number;
  memberDiscount: number;
  promotion: number;
  deliveryFee: number;
  serviceFee: number;
  fastPassFee: number;
  waived: { deliveryFee: number; serviceFee: number; fastPassFee: number };
  tax: number;
  tip: number;
  donation: number;
  /** Before the three balances. */
  fullTotal: number;
  /**
   * This and the next two are the parts of the balances that were used, not what was available.
   */
  spotCredit: number;
  credit: number;
  giftCard: number;
  /** What is left to pay. */
  total: number;
  /** What the subtotal lacks to reach the smallest order. */
  missing: number;
}

const NO_FEES = { deliveryFee: 0, serviceFee: 0, fastPassFee: 0 };

export function amountsOf(purchase: Purchase, extras: Extras = {}): Amounts {
  const { lines, diningOption, isMember, isToOrganisation, promotion = 0, hasDonation } = purchase;
  const { tip = 0, fastPassFee = 0, spotCreditBalance = 0, creditBalance = 0, giftCardBalance = 0 } = extras;
  const subtotal = subtotalOf(lines);
  // An empty cart counts as no delivery, so it shows neither fees nor a missing amount.
  const isDelivery = diningOption === TolvikDiningOptionView.DELIVERY && lines.length > 0;
  const fees = {
    deliveryFee: isDelivery && !isToOrganisation ? DELIVERY_FEE : 0,
    serviceFee: isDelivery ? Math.round(subtotal * SERVICE_RATE) : 0,
    fastPassFee,
  };
  // The fees move as a whole to one side or the other. For members the charged ones are zero and
  // `waived` holds what they would have paid.
  const [charged, waived] = isMember ? [NO_FEES, fees] : [fees, NO_FEES];

  const food = subtotalOf(foodIn(lines));
  // The member discount is earned on food from restaurants that aren't local, though its cap below
  // looks at all food.
  const ownFood = subtotalOf(foodIn(lines).filter(({ restaurant }) => !isLocal(restaurant)));
  // Food of 2000 gives 100. With a promotion of 1950 on it the cap leaves 50, so that both
  // deductions together don't exceed the price of the food.
  const memberDiscount = isMember ? Math.min(food - promotion, Math.round(ownFood * MEMBER_RATE)) : 0;
  const items = subtotal - memberDiscount - promotion;
  // Tax applies to the items after deductions, not to fees or the tip: 1900 gives 125.875, rounded
  // to 126.
  const tax = Math.round(items * TAX_RATE);
  const owed = items + tax + charged.deliveryFee + charged.serviceFee + charged.fastPassFee + tip;

  // Credits can't pay for alcohol.
  const payableByCredit = Math.max(0, owed - (subtotal - food));
  // Suppose 3000 is owed and 800 of the subtotal isn't food, so credits may pay 2200. A spot
  // credit of 1500 is used up first, and a credit balance of 1000 then gives 700.
  const spotCredit = Math.min(spotCreditBalance, payableByCredit);
  const credit = Math.min(creditBalance, payableByCredit - spotCredit);
  // A gift card isn't bound by that limit and may pay for everything that is left, 800 in this
  // example.
  const giftCard = Math.min(giftCardBalance, owed - spotCredit - credit);
  const rest = owed - spotCredit - credit - giftCard;
  // Worked out after the balances, so they don't pay for it. A rest of 2026 gives 74, and a rest
  // of whole dollars, zero included, gives nothing.
  const donation = hasDonation ? Math.ceil(rest / 100) * 100 - rest : 0;
  // `fullTotal` equals `total` plus the three balances used, because the donation is added to
  // both.
  return {
    subtotal,
    memberDiscount,
    promotion,
    ...charged,
    waived,
    tax,
    tip,
    donation,
    fullTotal: owed + donation,
    spotCredit,
    credit,
    giftCard,
    total: rest + donation,
    missing: isDelivery && !isToOrganisation ? Math.max(0, SMALLEST_DELIVERY - subtotal) : 0,
  };
}

/**
 * Zero for everybody else, since the discount and the waived fees are set for members alone.
 */
export const memberSavingsOf = ({ memberDiscount, waived }: Amounts): number =>
  memberDiscount + waived.deliveryFee + waived.serviceFee + waived.fastPassFee;

const textIfAny = (cents: number): string | null => (cents > 0 ? priceText(cents) : null);
const deduction = (cents: number): string | null => (cents > 0 ? `-${priceText(cents)}` : null);
/**
 * A waived fee still appears, as a price of zero, so that the saving can be shown beside it. Null
 * means that the fee didn't apply at all.
 */
const fee = (charged: number, waived: number): string | null =>
  charged + waived > 0 ? priceText(charged) : null;

/** The `price_summary` of the cart and the checkout. */
export function priceSummaryOf(amounts: Amounts): PriceSummaryRecord {
  const { waived, tax, serviceFee } = amounts;
  // Text is made from cents, while the plain numbers are divided by 100 into dollars. For a member
  // with 126 tax and a waived service fee of 160, the combined text shows 126 and the original one
  // 286.
  return {
    formatted_subtotal: priceText(amounts.subtotal),
    formatted_membership_item_discount: deduction(amounts.memberDiscount),
    formatted_promotion_amount: deduction(amounts.promotion),
    formatted_delivery_fee: fee(amounts.deliveryFee, waived.deliveryFee),
    formatted_membership_waived_delivery_fee: textIfAny(waived.deliveryFee),
    formatted_fast_pass_fee: fee(amounts.fastPassFee, waived.fastPassFee),
    formatted_membership_waived_fast_pass_fee: textIfAny(waived.fastPassFee),
    formatted_tax: priceText(tax),
    formatted_service_fee: fee(serviceFee, waived.serviceFee),
    formatted_waived_service_fee: textIfAny(waived.serviceFee),
    formatted_tax_and_service_fee: serviceFee + waived.serviceFee > 0 ? priceText(tax + serviceFee) : null,
    formatted_original_tax_and_service_fee: waived.serviceFee > 0 ? priceText(tax + waived.serviceFee) : null,
    formatted_tolvik_spot_credit: deduction(amounts.spotCredit),
    formatted_tip: textIfAny(amounts.tip),
    formatted_credit: deduction(amounts.credit),
    formatted_donation: textIfAny(amounts.donation),
    formatted_gift_card: deduction(amounts.giftCard),
    formatted_total: priceText(amounts.total),
    formatted_membership_savings: textIfAny(memberSavingsOf(amounts)),
    formatted_minimum_difference: textIfAny(amounts.missing),
    total: amounts.total / 100,
    total_full: amounts.fullTotal / 100,
    subtotal: amounts.subtotal / 100,
    promotion_amount: amounts.promotion / 100,
    tax: tax / 100,
    delivery_fee: amounts.deliveryFee / 100,
    service_fee: serviceFee / 100,
    tip: amounts.tip / 100,
    credit: amounts.credit / 100,
    gift_card: amounts.giftCard / 100,
    donation: amounts.donation / 100,
    fast_pass_fee: amounts.fastPassFee / 100,
    tolvik_spot_credit: amounts.spotCredit / 100,
    waived_delivery_fee: 0,
    membership_waived_delivery_fee: waived.deliveryFee / 100,
    membership_waived_fast_pass_fee: waived.fastPassFee / 100,
    waived_service_fee: waived.serviceFee / 100,
  };
}
