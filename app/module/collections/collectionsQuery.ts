import { getRootState } from '@/framework';
import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

/** A delivery names no kitchen: the backend takes the one that serves the session's address. */
export function collectionsQuery(diningOption: TolvikDiningOptionView | null): KitchenAndDiningOption {
  const isPickup = diningOption === TolvikDiningOptionView.PICKUP;
  const hdrId = isPickup ? getRootState().app.main.currentHdrItem?.id : null;
  return { dining_option: diningOption, hdr_id: hdrId ?? null };
}
