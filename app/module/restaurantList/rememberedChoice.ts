import type { HdrItemRecord } from '@/service/api/records/address';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { PersistentDiningOptionRecord } from './type';

interface Choice {
  diningOption: TolvikDiningOptionView;
  /** The pickup location of the moment. */
  hdrItem: HdrItemRecord | null;
  /** An order was placed with this option. */
  fromCheckout: boolean;
}

/**
 * What to remember after a choice; null to leave it as it is. Until an order is placed the list's own changes
 * count. From then on the last order's option does, and the list only adds a pickup location that is missing.
 */
export function nextRememberedChoice(
  remembered: PersistentDiningOptionRecord | null,
  { diningOption, hdrItem, fromCheckout }: Choice,
): PersistentDiningOptionRecord | null {
  if (fromCheckout || !remembered || remembered.changeFromRLP) {
    return { diningOption, hdrItem, changeFromRLP: !fromCheckout };
  }
  const completesLocation = !remembered.hdrItem && diningOption === TolvikDiningOptionView.PICKUP;
  return completesLocation ? { ...remembered, hdrItem } : null;
}
