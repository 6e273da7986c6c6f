/*
 * Builds the bodies of the two requests about a week: one to preview its prices, one to save it.
 * The preview passes the records of the week on as they are, while the update picks and renames
 * fields. Both read the edited week and add the current time zone.
 */
import { type WalletResult, walletTokens } from '@/module/payment';
import { currentTimeZone } from '@/platform/timeZone';
import type { YKPeriodListRecord, YKPeriodRecord } from '../../common/type';
import type { YKPeriodPreviewRequest, YKPeriodUpdateRequest } from '../type';

/**
 * Two codes travel side by side: that of the subscription comes from the list of weeks, that of
 * this delivery from the week itself.
 */
export const buildPreviewRequest = (
  week: YKPeriodRecord,
  listPeriod: YKPeriodListRecord,
): YKPeriodPreviewRequest => ({
  remove_promotion_manually: week.remove_promotion_manually ?? false,
  subscription_promotion_code: listPeriod.subscription_promotion_code,
  time_zone: currentTimeZone(),
  preview: {
    cycle_id: week.cycle_id,
    delivery_date: week.delivery_date,
    items: week.period_items,
    delivery_time_slot: week.delivery_time_slot,
    address: week.address,
    promotion_code: week.promotion_code,
    payment: week.payment,
  },
});

/**
 * `loadedWeek` is the week before the edits, and it alone decides on `un_skip`: saving a week that
 * was loaded as skipped takes the skip back. The three `update_all` flags fall back to false, so
 * an unanswered question changes this delivery only.
 */
export function buildUpdateRequest(
  week: YKPeriodRecord,
  loadedWeek: YKPeriodRecord,
  wallet: WalletResult | undefined,
): YKPeriodUpdateRequest {
  const { payment_method, credit_card } = week.payment;
  // The slot is copied field by field, which leaves out others such as its capacity. No slot is
  // sent as null.
  const slot = week.delivery_time_slot;
  return {
    un_skip: loadedWeek.status === 'SKIPPED',
    cycle_id: week.cycle_id,
    time_zone: currentTimeZone(),
    delivery_date_config: {
      delivery_date: week.delivery_date,
      update_all: week.delivery_date_update_all ?? false,
    },
    delivery_time_slot: slot ? { id: slot.id, start_time: slot.start_time, end_time: slot.end_time } : null,
    items: week.period_items.map(({ item_id, selected_serving_size, quantity, product_name }) => ({
      item_id,
      selected_servings: selected_serving_size,
      quantity,
      product_name,
    })),
    delivery_address_config: {
      delivery_address: week.address,
      update_all: week.delivery_address_update_all ?? false,
    },
    promotion_code: week.promotion_code,
    payment_method_config: {
      payment: { payment_method, credit_card_id: credit_card?.id ?? null, ...walletTokens(wallet) },
      update_all: week.payment_method_update_all ?? false,
    },
  };
}
