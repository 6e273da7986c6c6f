// What happens to a promo code in every cart and checkout, the restaurants' and the meal kits'.
import { QuibToastType } from '@/component/QuibToast/QuibToastType';
import { type QuibMessage, QuibToastInPageType } from '@/component/QuibToastInPage/messages';
import { call, delay, dispatchSilently, type Operation, type OperationAction, put } from '@/framework';
import type { PromotionRecord } from '@/service/api/records/price';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import type { OrderInDoubt } from '@/service/orderInDoubt';
import { change, sendChange } from '@/service/unknownOutcome';
import type { Maybe } from '@/shared/format/Maybe';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { ApplyPromotionResponse } from '../type';
import { PromoEvent } from './PromoEvent';
import { isApplicable, PromoUtil } from './PromoUtil';

/** The dialog shows that a promo code was accepted before it closes, in ms. */
export const PROMO_CLOSE_DELAY = 250;

const REMOVED =
  'Unfortunately the promo code you have used can’t be applied to this order and will be removed.';
const APPLIED = 'Your promo code has been applied';

/** A cart's promo code, with what its events say about the cart. */
export interface CartPromo {
  promotion: Maybe<PromotionRecord>;
  /** What the code takes off, in dollars. */
  amount: Maybe<number>;
  brandCategory?: Maybe<string>;
  diningOption?: Maybe<TolvikDiningOptionView>;
}

interface PromoMessage {
  text: string;
  isSuccess: boolean;
}

/** Loads the page of the cart again. Does nothing once it has closed. */
type Reload = (options?: { sendPromoEvent?: boolean }) => OperationAction;

/** Sends the code from the promo dialog, which it closes when the code applies. */
export function* submitPromoCode(
  order: OrderInDoubt,
  cartId: Maybe<string>,
  send: () => Promise<ApplyPromotionResponse>,
  onResponse: (response: ApplyPromotionResponse) => void,
  reload: Reload,
): Operation {
  const dialog = topRouteVisit();
  const sendCode = () => order.unlessOrdered(send);
  let response: ApplyPromotionResponse | undefined;
  try {
    response = yield* call(() => sendChange(sendCode, () => dispatchSilently(reload())));
  } catch (error) {
    if (dialog.isOver) return;
    throw error;
  }
  if (!response) return;
  if (cartId) PromoUtil.setHandledPromoCodeCartId(cartId);
  onResponse(response);
  if (!isApplicable(response)) return;
  yield delay(PROMO_CLOSE_DELAY);
  dialog.close();
  yield put(reload({ sendPromoEvent: true }));
}

/** The customer takes the code off, so this cart gets no automatic one again. The page then loads again. */
export function* removePromoCode(
  order: OrderInDoubt,
  cartId: Maybe<string>,
  promo: Maybe<CartPromo>,
  send: () => Promise<void>,
  reload: Reload,
): Operation {
  const remove = async () => {
    await send();
    if (!cartId || !promo?.promotion?.promotion_code) return;
    PromoUtil.setHandledPromoCodeCartId(cartId);
    logRemoval(promo);
  };
  yield* change(
    topRouteVisit(),
    () => order.unlessOrdered(remove),
    () => dispatchSilently(reload()),
  );
}

const logRemoval = ({ promotion, amount, brandCategory, diningOption }: CartPromo): void =>
  PromoEvent.removePromo({
    promotion_code: promotion?.promotion_code ?? '',
    promo_amount: amount ?? 0,
    autoApply: promotion?.is_auto_apply_promotion_code,
    formatBrandCategory: brandCategory,
    diningOption,
  });

/** Logs what a load says about the promo code, and returns the message that the customer should see. */
function report(promo: CartPromo, isJustApplied: boolean): PromoMessage | null {
  const { promotion, brandCategory, diningOption } = promo;
  if (!promotion?.promotion_code) return null;
  if (!isApplicable(promotion)) {
    logRemoval({ ...promo, amount: promotion.removed_promotion_amount });
    return { text: REMOVED, isSuccess: false };
  }
  const amount = promo.amount ?? 0;
  if (promotion.is_apply_promotion_code_automatically)
    PromoEvent.autoApplied(promotion.promotion_code, amount, brandCategory);
  if (!isJustApplied) return null;
  PromoEvent.addPromo(promotion.promotion_code, amount, brandCategory, diningOption);
  return { text: APPLIED, isSuccess: true };
}

/** Returns the message for the cart's own page. */
export function reportCartPromo(promo: CartPromo, isJustApplied: boolean): Omit<QuibMessage, 'id'> | null {
  const message = report(promo, isJustApplied);
  const look = message?.isSuccess && { type: QuibToastInPageType.Success };
  return message && { text: message.text, zIndex: 1, ...look };
}

/** A checkout shows the message as a toast at the top. */
export function reportCheckoutPromo(promo: CartPromo, isJustApplied: boolean): void {
  const message = report(promo, isJustApplied);
  if (!message) return;
  const type = message.isSuccess ? QuibToastType.SUCCESS : QuibToastType.FADEOUT;
  Navigation.quibMessage({ type, text: message.text });
}

export const promoOf = (cart: {
  promotion?: Maybe<PromotionRecord>;
  price_summary?: Maybe<{ promotion_amount?: Maybe<number> }>;
  formatted_brand_category?: Maybe<string>;
  dining_option?: Maybe<TolvikDiningOptionView>;
}): CartPromo => ({
  promotion: cart.promotion,
  amount: cart.price_summary?.promotion_amount,
  brandCategory: cart.formatted_brand_category,
  diningOption: cart.dining_option,
});
