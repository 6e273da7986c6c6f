/*
 * Logs what happens to an order's promo code and picks the message for the customer.
 * reportPromotion returns a key of PROMO_MESSAGES, not the text, or null when there is nothing to
 * say.
 */
import { PromoEvent } from '@/module/cart';
import type { PromotionRecord } from '@/module/cart/type';
import type { Maybe } from '@/shared/format/Maybe';
import { BrandCategoryType, PromotionEligibilityView } from '@/shared/vocabulary';

/** The dialog shows that a promo code was accepted before it closes, in ms. */
export const PROMO_CLOSE_DELAY = 250;

export const PROMO_MESSAGES = {
  removed: 'Unfortunately the promo code you have used can’t be applied to this order and will be removed.',
  applied: 'Your promo code has been applied',
} as const;

export const isApplicable = ({
  promotion_eligibility,
}: Pick<PromotionRecord, 'promotion_eligibility'>): boolean =>
  promotion_eligibility === PromotionEligibilityView.APPLICABLE;

/**
 * Both kinds of removal share these fields; a missing amount is logged as 0.
 */
const removalOf = (promotion: PromotionRecord, amount: Maybe<number>) => ({
  promotion_code: promotion.promotion_code ?? '',
  promo_amount: amount ?? 0,
  autoApply: promotion.is_auto_apply_promotion_code,
});

export const logPromoRemovedByCustomer = (promotion: PromotionRecord, amount: Maybe<number>): void =>
  PromoEvent.removePromo({
    ...removalOf(promotion, amount),
    formatBrandCategory: BrandCategoryType.YARROWBY,
  });

/** Logs what a load says about the promo code, and returns the message that the customer should see. */
export function reportPromotion(
  promotion: Maybe<PromotionRecord>,
  amount: Maybe<number>,
  isJustApplied: boolean,
): keyof typeof PROMO_MESSAGES | null {
  if (!promotion?.promotion_code) return null;
  // This comes before the applied cases, so a code that was just entered but doesn't fit the order
  // is reported as removed. The amount logged is the one the record gives for the removal.
  if (!isApplicable(promotion)) {
    PromoEvent.removePromo(removalOf(promotion, promotion.removed_promotion_amount));
    return 'removed';
  }
  // There is no return here: an automatic code is logged without a message, and if it was also
  // just applied, both events are logged.
  if (promotion.is_apply_promotion_code_automatically)
    PromoEvent.autoApplied(promotion.promotion_code, amount ?? 0);
  if (!isJustApplied) return null;
  PromoEvent.addPromo(promotion.promotion_code, amount ?? 0);
  return 'applied';
}
