/*
 * Prices a weekly menu and describes the active plan for the client. Both start from the same
 * prices per serving in cents, which are discounted and become text or dollars only when the
 * record is put together. A quote takes its servings from the request body, while the plan's
 * record reads the stored subscription and the weeks already planned in it. `activeSubscriptionOf`
 * must look at the account's flag before it calls `planOf`, which throws when there is no active
 * subscription.
 */
import type {
  YKActiveSubscriptionRecord,
  YKMenuPreferencesRequest,
  YKPreferencesConfirmRecord,
  YKSubscriptionRecord,
} from '@/module/mealKit/subscription/type';
import type { BackendRequest } from '../../routing';
import { sessionOf } from '../../session';
import { priceText, toDollars } from '../formatting';
import { subtotalOf } from './lines';
import { MIN_SERVINGS, requirePlan, servingsOf } from './plan';
import { badgeUrlOf, logoUrlOf } from './productRecords';
import { DISCOUNT, discounted } from './products';
import { requireSubscription, statusOf } from './subscriptions';
import { chargesFor, smallOrderRule } from './weekPrices';
import { addressRecordOf, paymentRecordOf } from './weekRecords';

/** In cents. */
const KIT_SERVING = 1199;
const PREPARED_SERVING = 1099;

/**
 * Stands in until the subscriber has chosen a menu. It comes to 4 kit servings and 2 trays, which
 * is above `MIN_SERVINGS`.
 */
const usualMenu: YKMenuPreferencesRequest = {
  meal_kits_customizations: [
    { servings_per_recipe: 'TWO_PEOPLE', recipe_per_week: 2 },
    { servings_per_recipe: 'FOUR_PEOPLE', recipe_per_week: 0 },
  ],
  prepare_and_ready_customization: { tray_per_week: 2 },
};

export function menuPricesOf(request: BackendRequest<YKMenuPreferencesRequest>): YKPreferencesConfirmRecord {
  // Called only for its check that the path names the subscriber's own plan; the price depends on
  // the body alone.
  requirePlan(request);
  const { kits, trays } = servingsOf(request.body);
  const original = kits * KIT_SERVING + trays * PREPARED_SERVING;
  // The discount is rounded per serving and then multiplied, so the sum agrees with the prices
  // shown per serving. For 4 kit servings and 2 trays that is 4 × 1019 + 2 × 934 = 5944 cents,
  // against 6994 before; discounting 6994 in one go would give 5945.
  const subtotal = kits * discounted(KIT_SERVING) + trays * discounted(PREPARED_SERVING);
  const { smallOrderFee, tax, total } = chargesFor(subtotal);
  return {
    formatted_subtotal: priceText(original),
    formatted_discounted_subtotal: priceText(subtotal),
    formatted_delivery_fee: priceText(0),
    formatted_small_order_fee: priceText(smallOrderFee),
    formatted_taxes: priceText(tax),
    total: toDollars(total),
    formatted_total: priceText(total),
    formatted_saved: priceText(original - subtotal),
    small_order_delivery_fee_configuration: smallOrderFee > 0 ? smallOrderRule : null,
  };
}

function planOf(request: BackendRequest): YKSubscriptionRecord {
  const { id, address, deliveryDay, payment, menu, proteins, weeks } = requireSubscription(request);
  // Only weeks past their cut-off that were neither skipped nor canceled count, so savings and
  // payment trouble come from boxes that were really ordered.
  const ordered = [...weeks.values()].filter(
    (week) => statusOf(week, request.backend.clock.now()) === 'CONVERTED',
  );
  const lines = ordered.flatMap((week) => week.lines);
  const saved = subtotalOf(lines, false) - subtotalOf(lines, true);
  return {
    subscription_id: id,
    menu_preferences: {
      ...(menu ?? usualMenu),
      min_total_servings: MIN_SERVINGS,
      formatted_meal_kit_price_per_serving: priceText(KIT_SERVING),
      formatted_discount_meal_kit_price_per_serving: priceText(discounted(KIT_SERVING)),
      formatted_prepared_price_per_serving: priceText(PREPARED_SERVING),
      formatted_discount_prepared_price_per_serving: priceText(discounted(PREPARED_SERVING)),
    },
    protein_preferences: proteins ?? { type: 'EAT_EVERYTHING', avoid_proteins: [] },
    delivery_address: addressRecordOf(request, address),
    delivery_day_of_week: deliveryDay,
    payment_info: paymentRecordOf(request, payment),
    formatted_total_saving: saved > 0 ? priceText(saved) : null,
    payment_method_update_needed: ordered.some(({ trouble }) => trouble === 'captureFailed'),
  };
}

/**
 * Someone without an account or an active plan gets null for the subscription, and still receives
 * the discount, images and article ids.
 */
export const activeSubscriptionOf = (request: BackendRequest): YKActiveSubscriptionRecord => ({
  active_subscription: sessionOf(request).account?.info.has_active_yk_subscription ? planOf(request) : null,
  subscription_discount: DISCOUNT,
  subscription_indicator_url: badgeUrlOf(request.address),
  featured_logo_url: logoUrlOf(request.address),
  article_ids: ['meal-kit-skipping', 'meal-kit-cutoff', 'meal-kit-retired', 'meal-kit-freshness'],
});
