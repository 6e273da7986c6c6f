import { getRootState } from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';

export const SCHEDULE_BANNER_HOPUP_TOTAL_COUNT = 3;

/** Whether a list shows the schedule banner that its response allows: only without a cart, and only a few times. */
export function showsScheduleBanner({ show_schedule_order_banner }: { show_schedule_order_banner: boolean }) {
  const { cart, main } = getRootState().app;
  const showings = storage.getNumber(StorageKey.SCHEDULE_BANNER_HOPUP_COUNT) ?? 0;
  return (
    show_schedule_order_banner &&
    !cart?.cartInfo.cart_id &&
    showings < SCHEDULE_BANNER_HOPUP_TOTAL_COUNT &&
    !main.didShowRLPScheduleBanner
  );
}
