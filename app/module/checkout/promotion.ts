import { QuibToastType } from '@/component/QuibToast/QuibToastType';
import { PromoEvent } from '@/module/cart';
import { Navigation } from '@/service/Navigation';
import { PromotionEligibilityView } from '@/shared/vocabulary';
import type { CheckoutDataRecord } from './type';

const REMOVED =
  'Unfortunately the promo code you have used can’t be applied to this order and will be removed.';
const APPLIED = 'Your promo code has been applied';

const promoOf = ({
  promotion,
  price_summary,
  formatted_brand_category,
  dining_option,
}: CheckoutDataRecord) => ({
  promotion_code: promotion?.promotion_code ?? '',
  promo_amount: price_summary?.promotion_amount ?? 0,
  autoApply: !!promotion?.is_auto_apply_promotion_code,
  formatBrandCategory: formatted_brand_category,
  diningOption: dining_option,
});

export const logPromoRemoved = (summary: CheckoutDataRecord): void =>
  PromoEvent.removePromo(promoOf(summary));

/** Tells what has become of the promo code in a summary that was just loaded. */
export function promotionFlow(summary: CheckoutDataRecord, sendPromoEvent = false): void {
  const { promotion } = summary;
  if (!promotion?.promotion_code) return;
  const promo = promoOf(summary);
  if (promotion.promotion_eligibility !== PromotionEligibilityView.APPLICABLE) {
    PromoEvent.removePromo({ ...promo, promo_amount: promotion.removed_promotion_amount ?? 0 });
    Navigation.quibMessage({ type: QuibToastType.FADEOUT, text: REMOVED });
    return;
  }
  const { promotion_code, promo_amount, formatBrandCategory, diningOption } = promo;
  if (promotion.is_apply_promotion_code_automatically)
    PromoEvent.autoApplied(promotion_code, promo_amount, formatBrandCategory);
  if (sendPromoEvent) {
    PromoEvent.addPromo(promotion_code, promo_amount, formatBrandCategory, diningOption);
    Navigation.quibMessage({ type: QuibToastType.SUCCESS, text: APPLIED });
  }
}
