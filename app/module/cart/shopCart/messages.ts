import {
  AddQuibToastRoutePage,
  type QuibMessage,
  QuibToastInPageType,
} from '@/component/QuibToastInPage/messages';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { PromotionEligibilityView } from '@/shared/vocabulary';
import { PromoEvent } from '../promo/PromoEvent';
import type { CartDataRecord } from './type';

/** Not the stock message's id, or one would replace the other unseen. */
const PROMO_MESSAGE = { id: 'promo_message', zIndex: 1 };

export const showInPageMessage = (message: QuibMessage): void =>
  DeviceEvents.emit(AddQuibToastRoutePage.CART, message);

/** Reports what became of the promo code of a cart that was just loaded. */
export function reportPromotion(cart: CartDataRecord, isJustApplied: boolean): void {
  const { promotion, formatted_brand_category: brandCategory, dining_option: diningOption } = cart;
  if (!promotion?.promotion_code) return;
  const code = promotion.promotion_code;
  if (promotion.promotion_eligibility !== PromotionEligibilityView.APPLICABLE) {
    logPromoRemoved(cart, promotion.removed_promotion_amount ?? 0);
    showInPageMessage({
      ...PROMO_MESSAGE,
      text: 'Unfortunately the promo code you have used can’t be applied to this order and will be removed.',
    });
    return;
  }
  const amount = cart.price_summary?.promotion_amount ?? 0;
  if (promotion.is_apply_promotion_code_automatically) PromoEvent.autoApplied(code, amount, brandCategory);
  if (isJustApplied) {
    PromoEvent.addPromo(code, amount, brandCategory, diningOption);
    showInPageMessage({
      ...PROMO_MESSAGE,
      text: 'Your promo code has been applied',
      type: QuibToastInPageType.Success,
    });
  }
}

export const logPromoRemoved = (cart: CartDataRecord, amount: number): void =>
  PromoEvent.removePromo({
    promotion_code: cart.promotion?.promotion_code ?? '',
    promo_amount: amount,
    autoApply: cart.promotion?.is_auto_apply_promotion_code,
    formatBrandCategory: cart.formatted_brand_category,
    diningOption: cart.dining_option,
  });
