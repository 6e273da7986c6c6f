import type { PromotionDescriptionRecord, PromotionRecord } from '@/service/api/records/price';
import { PromotionEligibilityView } from '@/shared/vocabulary/payment';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { sessionOf } from '../../session';

const { APPLICABLE, CODE_EXPIRED, CODE_INCORRECT, CODE_USED, CUSTOMER_NOT_ELIGIBLE, ORDER_NOT_ELIGIBLE } =
  PromotionEligibilityView;

/** Amounts are in cents. */
interface Promotion {
  discount(subtotal: number): number;
  minimum?: number;
  terms?: readonly [summary: string, limitations: string];
  isForMembers?: true;
  isExpired?: true;
}

const promotions = new Map<string, Promotion>([
  [
    'WELCOME5',
    { discount: () => 500, terms: ['$5 off your order', 'One use for each customer. Not valid on alcohol.'] },
  ],
  ['WELCOME10', { discount: () => 1000, terms: ['$10 off your first order', 'One use for each customer.'] }],
  [
    'FEAST20',
    {
      discount: (subtotal) => Math.round(subtotal * 0.2),
      minimum: 4000,
      terms: ['20% off orders of $40 or more', 'One use for each customer. Alcohol does not count.'],
    },
  ],
  // The customers' referral codes.
  ['MAYA10', { discount: () => 1000 }],
  ['JONAS10', { discount: () => 1000 }],
  ['TOLVIK10', { discount: (subtotal) => Math.round(subtotal * 0.1) }],
  ['MEMBERS8', { discount: () => 800, isForMembers: true }],
  ['SUMMER15', { discount: () => 1500, isExpired: true }],
]);

const DAYS_VALID = 30;

/** The code on a cart, restaurant or meal-kit. */
export interface AppliedPromotion {
  code: string;
  isAutomatic: boolean;
  /** The discount that the customer saw last, in cents. */
  shownDiscount: number;
}

const normalised = (code: string): string => code.trim().toUpperCase();

const findPromotion = (code: string): Promotion | undefined => promotions.get(normalised(code));

/** With the id of what holds the code, where that can still be edited. */
const createUsedCodes = (): Map<string, string | null> => new Map();

const usageKey = (request: BackendRequest, code: string): string =>
  `${sessionOf(request).account?.info.user_id} ${normalised(code)}`;

/** Called when an order with this code is placed. */
export function markCodeUsed(request: BackendRequest, code: string, holderId: string | null = null): void {
  request.backend.data(createUsedCodes).set(usageKey(request, code), holderId);
}

/** `subtotal` is what the code can apply to, in cents. A used code stays good for its holder. */
export function eligibilityOf(
  request: BackendRequest,
  code: string,
  subtotal: number,
  holderId?: string,
): PromotionEligibilityView {
  const promotion = findPromotion(code);
  if (!promotion) return CODE_INCORRECT;
  if (promotion.isExpired) return CODE_EXPIRED;
  const usedBy = request.backend.data(createUsedCodes).get(usageKey(request, code));
  if (usedBy !== undefined && usedBy !== holderId) return CODE_USED;
  if (promotion.isForMembers && !sessionOf(request).account?.info.is_member) return CUSTOMER_NOT_ELIGIBLE;
  return subtotal >= (promotion.minimum ?? 1) ? APPLICABLE : ORDER_NOT_ELIGIBLE;
}

/** In cents; 0 when the code doesn't apply. */
export function discountOf(
  request: BackendRequest,
  code: string | undefined,
  subtotal: number,
  holderId?: string,
): number {
  const applies = code !== undefined && eligibilityOf(request, code, subtotal, holderId) === APPLICABLE;
  return applies ? Math.min(subtotal, findPromotion(code)?.discount(subtotal) ?? 0) : 0;
}

export function descriptionOf(code: string): PromotionDescriptionRecord | null {
  const terms = findPromotion(code)?.terms;
  return terms ? { summary_of_promotion: terms[0], usage_limitations: terms[1] } : null;
}

const expiryDate = ({ clock }: Backend): Date => new Date(clock.now().getTime() + DAYS_VALID * 86_400_000);

interface PromotionHolder {
  promotion: AppliedPromotion | null;
}

/** Puts the code on the cart when it applies, and returns the verdict. */
export function applyCode(
  request: BackendRequest,
  cart: PromotionHolder,
  { code, subtotal, isAutomatic = false }: { code: string; subtotal: number; isAutomatic?: boolean },
): PromotionEligibilityView {
  const eligibility = eligibilityOf(request, code, subtotal);
  if (eligibility === APPLICABLE) {
    const shownDiscount = discountOf(request, code, subtotal);
    cart.promotion = { code: normalised(code), isAutomatic, shownDiscount };
  }
  return eligibility;
}

/**
 * The `promotion` of a cart or checkout response; call it before the amounts are worked out. With `autoApply` it first
 * applies the code that came with the session. A code that no longer applies is reported once and removed.
 */
export function loadPromotion(
  request: BackendRequest,
  cart: PromotionHolder,
  { subtotal, autoApply }: { subtotal: number; autoApply: boolean },
): PromotionRecord | null {
  const sessionCode = autoApply && !cart.promotion ? sessionOf(request).promotionCode : null;
  if (sessionCode) applyCode(request, cart, { code: sessionCode, subtotal, isAutomatic: true });
  if (!cart.promotion) return null;

  const { code, isAutomatic, shownDiscount } = cart.promotion;
  const eligibility = eligibilityOf(request, code, subtotal);
  const applies = eligibility === APPLICABLE;
  cart.promotion = applies ? { code, isAutomatic, shownDiscount: discountOf(request, code, subtotal) } : null;
  return {
    promotion_code: code,
    promotion_eligibility: eligibility,
    removed_promotion_amount: applies ? null : shownDiscount / 100,
    is_auto_apply_promotion_code: isAutomatic,
    is_apply_promotion_code_automatically: Boolean(sessionCode),
    promotion_description: descriptionOf(code),
    promotion_code_expires_date: expiryDate(request.backend),
  };
}
