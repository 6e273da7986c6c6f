import { getRootState } from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';

const today = () => new Date().toDateString();

/** The tip that pickup is quicker comes up once a day. */
export const wasTipShownToday = (): boolean =>
  storage.getString(StorageKey.FAST_PICKUP_TOOLTIP_LAST_SHOWN) === today();

export const markTipShown = (): void => storage.set(StorageKey.FAST_PICKUP_TOOLTIP_LAST_SHOWN, today());

/** The tip is useless to a customer who has a cart or an active order. */
export async function isTipUseful(): Promise<boolean> {
  const { cart, user } = getRootState().app;
  if (cart.cartInfo.cart_summary.item_count) {
    return false;
  }
  if (wasTipShownToday() || !user.userInfo?.user_id) {
    return true;
  }
  const { orders } = await TolvikOrderWebService.listActive();
  return orders.length === 0;
}
