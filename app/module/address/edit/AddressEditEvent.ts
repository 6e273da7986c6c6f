/*
 * Logs the opening of the address form, and a second event with a source when the form confirms an
 * address or the home page opened it.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { AddressEditType, AddressSource } from '@/shared/vocabulary';
import type { AddressRouteParams } from '../common/type';

function confirmationSource({ source, type }: AddressRouteParams): string | null {
  // The type is tested first, so a Confirm form opened from the home page reports 'checkout', not
  // 'RLP'.
  if (type === AddressEditType.Confirm) return 'checkout';
  return source === AddressSource.HomePage ? 'RLP' : null;
}

export class AddressEditEvent {
  static readonly formViewed = harmless('Add_Address_Viewed', (params: AddressRouteParams) => {
    EventCollectService.logCustomAction('Add_Address_Viewed');
    const source = confirmationSource(params);
    if (source) {
      EventCollectService.logCustomAction('Confirm_New_Address_Details', { Source: source });
    }
  });
}
