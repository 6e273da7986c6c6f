/*
 * Defines the analytics events that the address search reports. The first one is logged only under
 * a condition; the unserved address and wait list button events turn an AddressRecord into one
 * Onboarding_Address field through a shared helper; the remaining three are the same functions
 * AddressEvent holds, reachable here under the same names.
 */
import { customEvent } from '@/analytics/customEvent';
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { AddressRecord } from '@/service/api/records/address';
import type { Maybe } from '@/shared/format/Maybe';
import { AddressEvent } from '../common/AddressEvent';

const ofOnboarding = (address: AddressRecord) => ({
  Onboarding_Address: EventCollectService.getFullAddress(address),
});

export class AddressSearchEvent {
  /** Reports a place whose name holds more than its street. */
  static readonly logGoogleAddressDiscrepancy = harmless(
    'Google_Address_Discrepancy',
    (addressName: Maybe<string>) => {
      // “12 Main St, Springfield” gives the street “12 Main St” and one further part, so it is
      // reported. “12 Main St” alone leaves nothing after the street, and a null name splits into
      // nothing, so neither is.
      const [street, ...rest] = addressName?.split(',') ?? [];
      if (rest.length === 0) return;
      EventCollectService.logCustomAction('Google_Address_Discrepancy', {
        Google_Autocomplete_Address: street,
        Customer_Queried_Address: addressName,
      });
    },
  );

  static readonly sendOnboardingAddressAdded = AddressEvent.sendOnboardingAddressAdded;
  static readonly waitListChangeAddressConfirmationShown =
    AddressEvent.waitListChangeAddressConfirmationShown;
  static readonly waitListAddressChanged = AddressEvent.waitListAddressChanged;

  static readonly unservedAddressShown = customEvent(
    'Waitlist_Unserviceable_Address_Shown',
    (address: AddressRecord) => ofOnboarding(address),
  );

  static readonly joinWaitListClicked = customEvent('Waitlist_Join_CTA_Clicked', (address: AddressRecord) =>
    ofOnboarding(address),
  );
}
