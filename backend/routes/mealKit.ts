import type { YKCycleDataRecord, YKCycleRecord } from '@/module/mealKit/menu/type';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import { browsingOf } from '../world/restaurant/ordering';

const WEEKS = 4;

/** The date without a time, in local time. */
const dateText = (date: Date): string =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');

/** A week runs from Monday to Sunday; its first boxes leave on Wednesday. */
function weekAfter(now: Date, weeks: number): YKCycleRecord {
  const monday = now.getDate() - ((now.getDay() + 6) % 7) + 7 * weeks;
  const dayOfWeek = (day: number) => dateText(new Date(now.getFullYear(), now.getMonth(), monday + day));
  return {
    id: `week-${dayOfWeek(0)}`,
    start_date: dayOfWeek(0),
    end_date: dayOfWeek(6),
    earliest_delivery_date: dayOfWeek(2),
  };
}

function listWeeks(request: BackendRequest): YKCycleDataRecord {
  const { kitchen, isServed, now } = browsingOf(request, {});
  return {
    cycles: Array.from({ length: WEEKS }, (_, at) => weekAfter(now, at + 1)),
    has_active_yk_subscription: sessionOf(request).account?.info.has_active_yk_subscription ?? false,
    enable_yk_subscription: true,
    subscribe_and_save_discount: 15,
    has_yarrowby_order: false,
    hdr_info: isServed ? { hdr_id: kitchen.id, hdr_name: kitchen.name } : null,
    brand_asset: null,
  };
}

export const mealKitRoutes = {
  'GET /yarrowby/cycle/active': listWeeks,
} satisfies Routes;
