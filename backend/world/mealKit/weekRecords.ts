/*
 * Turns a subscription's weeks into the records that the client reads. periodListOf walks the
 * listed weeks and builds each one from the item, address and payment records; the item and
 * address builders also serve the preview of a single week. Availability, kitchen and card details
 * are looked up anew on each call, so they follow the current state and not the moment the week
 * was saved.
 */
import type {
  YKDeliveryAddressRecord,
  YKPaymentRecord,
  YKPeriodItemRecord,
  YKPeriodListRecord,
} from '@/module/mealKit/common/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { BackendRequest } from '../../routing';
import { accountOf } from '../../session';
import { cardRecordOf, findCard } from '../account/cards';
import { kitchenFor } from '../address/serviceArea';
import { toDollars } from '../formatting';
import { spotlightTagOf } from '../menu/tags';
import { type BoxPayment, progressOf } from './boxes';
import { cutoffOf, type Cycle } from './cycles';
import type { Line } from './lines';
import { badgeOf, codesOf, dietsOf, imageOf } from './productRecords';
import { discounted, isAvailable, ORDER_MINIMUM } from './products';
import { isPastCutoff, listedWeeksOf, orderIdOf, requireSubscription, statusOf } from './subscriptions';

/**
 * The cycle matters because availability is judged per week: the same product can be available in
 * one period and unavailable in another.
 */
export function periodItemOf(
  { backend, address }: BackendRequest,
  cycle: Cycle,
  line: Line,
): YKPeriodItemRecord {
  const { product, variant } = line;
  // The variant's extra is added before the discount, so subscribers save on the extra as well.
  // With 1000 for the product and 200 extra, the discount applies to 1200.
  const cents = product.cents + variant.extraCents;
  // Both prices are for one unit; the quantity is sent beside them and not multiplied in. A line
  // without a rating gives null stars and counts as not completed.
  return {
    id: line.id,
    item_id: variant.id,
    product_id: product.id,
    ...codesOf(variant),
    product_name: product.name,
    product_subtitle: product.subtitle,
    thumbnail_image_url: imageOf(address, variant).image_url,
    customization_display_name: variant.name || null,
    diet_codes: dietsOf(variant),
    quantity: line.quantity,
    serving_size: product.servings,
    selected_serving_size: line.servings,
    otp_price: toDollars(cents),
    subscribe_and_save_price: toDollars(discounted(cents)),
    status: isAvailable(backend, cycle, product) ? 'AVAILABLE' : 'UNAVAILABLE',
    rating: line.rating?.stars ?? null,
    rating_completed: line.rating?.isComplete ?? false,
    spotlight_tag: spotlightTagOf(product.tag, address),
    badge: badgeOf(product),
    product_line: product.line,
    product_type: product.type,
  };
}

/**
 * The kitchen is found from the address and the current time at each call. When none serves the
 * address, hdr_info is null and the address itself is still returned.
 */
export function addressRecordOf(
  { backend }: BackendRequest,
  address: AddressRecord,
): YKDeliveryAddressRecord {
  const kitchen = kitchenFor(address, backend.clock.now());
  return { ...address, hdr_info: kitchen ? { hdr_id: kitchen.id, hdr_name: kitchen.name } : null };
}

/**
 * A payment stores only the card's id. If the lookup finds no card, the method is still reported,
 * with a null card.
 */
export function paymentRecordOf(request: BackendRequest, { method, cardId }: BoxPayment): YKPaymentRecord {
  const card = findCard(request.backend, accountOf(request), cardId);
  return { payment_method: method, credit_card: card ? cardRecordOf(request.backend, card) : null };
}

export function periodListOf(request: BackendRequest): YKPeriodListRecord {
  const subscription = requireSubscription(request);
  // One moment is used for the whole list, so a week's status, its converted order and the default
  // week can't disagree when a cut-off passes in between.
  const now = request.backend.clock.now();
  const weeks = listedWeeksOf(subscription, now);
  // Takes the first week in list order that can still be edited. Only the cut-off counts, so a
  // skipped week can be the one displayed by default; if every week is past its cut-off, none is.
  const nextOpen = weeks.find((week) => !isPastCutoff(week, now));
  // Skipped and canceled weeks stay in the list, crossed out. An order is attached only to a week
  // whose status is CONVERTED at this moment.
  return {
    subscription_id: subscription.id,
    subscription_promotion_code: subscription.promotionCode,
    need_config_preference: subscription.needsPreferences,
    order_minimum_amount: toDollars(ORDER_MINIMUM),
    subscription_periods: weeks.map((week) => ({
      period_id: week.id,
      cycle_id: week.cycle.id,
      cycle_start_date: week.cycle.monday,
      status: statusOf(week, now),
      cutoff_time: cutoffOf(week.cycle),
      delivery_date: week.deliveryDate,
      delivery_date_changed_by_system: week.wasMoved ?? false,
      delivery_time_slot: week.timeSlot,
      address: addressRecordOf(request, week.address),
      payment: paymentRecordOf(request, week.payment),
      promotion_code: week.promotionCode,
      period_items: week.lines.map((line) => periodItemOf(request, week.cycle, line)),
      formatted_minimum_order_amount_difference: null,
      is_default_display_period: week === nextOpen,
      cross_out: week.choice === 'SKIPPED' || week.choice === 'CANCELED',
      converted_order:
        statusOf(week, now) === 'CONVERTED' ? { order_id: orderIdOf(week), ...progressOf(week, now) } : null,
    })),
  };
}
