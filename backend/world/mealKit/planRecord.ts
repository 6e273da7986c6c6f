import type { YKActiveSubscriptionRecord, YKSubscriptionRecord } from '@/module/mealKit/subscription/type';
import type { BackendRequest } from '../../routing';
import { sessionOf } from '../../session';
import { priceText } from '../formatting';
import { logoUrlOf } from './productRecords';
import { DISCOUNT, discounted } from './products';
import { requireSubscription } from './subscriptions';
import { addressRecordOf, paymentRecordOf } from './weekRecords';

/** In cents. */
const KIT_SERVING = 1199;
const PREPARED_SERVING = 1099;

function planOf(request: BackendRequest): YKSubscriptionRecord {
  const { id, address, deliveryDay, payment } = requireSubscription(request);
  return {
    subscription_id: id,
    menu_preferences: {
      meal_kits_customizations: [{ servings_per_recipe: 'TWO_PEOPLE', recipe_per_week: 2 }],
      prepare_and_ready_customization: { tray_per_week: 2 },
      min_total_servings: 4,
      formatted_meal_kit_price_per_serving: priceText(KIT_SERVING),
      formatted_discount_meal_kit_price_per_serving: priceText(discounted(KIT_SERVING)),
      formatted_prepared_price_per_serving: priceText(PREPARED_SERVING),
      formatted_discount_prepared_price_per_serving: priceText(discounted(PREPARED_SERVING)),
    },
    protein_preferences: null,
    delivery_address: addressRecordOf(request, address),
    delivery_day_of_week: deliveryDay,
    payment_info: paymentRecordOf(request, payment),
    formatted_total_saving: null,
    payment_method_update_needed: false,
  };
}

export const activeSubscriptionOf = (request: BackendRequest): YKActiveSubscriptionRecord => ({
  active_subscription: sessionOf(request).account?.info.has_active_yk_subscription ? planOf(request) : null,
  subscription_discount: DISCOUNT,
  subscription_indicator_url: logoUrlOf(request.address),
  featured_logo_url: logoUrlOf(request.address),
  article_ids: [],
});
