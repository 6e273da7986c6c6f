import { getRootState, useModuleState } from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { useHasToggle } from './component/toggle/useHasToggle';
import { ToggleType } from './type';

export const SCHEDULE_BANNER_HOPUP_TOTAL_COUNT = 3;

/** Whether a list shows the schedule banner that its response allows: only without a cart, and only a few times. */
export function showsScheduleBanner({ show_schedule_order_banner }: { show_schedule_order_banner: boolean }) {
  const { cart, main } = getRootState().app;
  const showings = storage.getNumber(StorageKey.SCHEDULE_BANNER_HOPUP_COUNT) ?? 0;
  return (
    show_schedule_order_banner &&
    !cart.cartInfo.cart_id &&
    showings < SCHEDULE_BANNER_HOPUP_TOTAL_COUNT &&
    !main.didShowRLPScheduleBanner
  );
}

/** Local restaurants take no scheduled orders, so the banner waits until the toggle has hidden them. */
export function useShowsScheduleBanner(): boolean {
  const { rlpScheduleBannerToggle, toggleType } = useModuleState('rlp', [
    'rlpScheduleBannerToggle',
    'toggleType',
  ]);
  const hasToggle = useHasToggle();
  return rlpScheduleBannerToggle && (!hasToggle || toggleType === ToggleType.SIGNATURE);
}
