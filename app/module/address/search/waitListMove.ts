/*
 * Asks a customer on the wait list to confirm an address change, and shapes the address for that
 * change. In the address search, checkAddressByWaitList picks the type and calls
 * offerWaitListMove; on acceptance updateWaitListAddress sends what waitListAddressOf has built.
 */
import { ActionSheet } from '@/component';
import type { WaitListAddressRecord } from '@/module/waitList/type';
import { Navigation } from '@/service/Navigation';
import { NewAddressType } from '../common/AddressEvent';
import type { AddressRecord } from '../common/type';
import { AddressSearchEvent } from './AddressSearchEvent';

/**
 * The satisfies clause makes the compiler demand a text for each NewAddressType, so the lookup by
 * type can't come up empty.
 */
const questions = {
  [NewAddressType.SERVICEABLE]: {
    title: 'Great news! Tolvik is available at this address',
    description: 'By updating this address you will be removed from the waitlist. Do you want to continue?',
    primaryText: 'CONTINUE',
  },
  [NewAddressType.WAIT_LIST]: {
    title: 'Are you sure you want to change your address?',
    description: 'This will update your address on the waitlist.',
    primaryText: 'UPDATE WAITLIST ADDRESS',
  },
} as const satisfies Record<NewAddressType, object>;

/** Asks somebody on the wait list whether the chosen address takes the place of the one for which they wait. */
export function offerWaitListMove(type: NewAddressType, onAccept: () => void): void {
  AddressSearchEvent.waitListChangeAddressConfirmationShown(type);
  Navigation.modal(ActionSheet, {
    ...questions[type],
    // The change is reported before onAccept runs, so the report doesn't depend on how the update
    // ends. CANCEL has no handler here and leaves the address as it was.
    onPrimaryPress: () => {
      AddressSearchEvent.waitListAddressChanged(type);
      onAccept();
    },
    secondaryText: 'CANCEL',
  });
}

/**
 * The || operator replaces empty strings as well as null: a city of '' goes out as null. Only the
 * name falls back to '' and the coordinates to 0.
 */
export const waitListAddressOf = (address: AddressRecord): WaitListAddressRecord => ({
  latitude: address.latitude || 0,
  longitude: address.longitude || 0,
  address_name: address.address_name || '',
  address_short_name: address.address_short_name || null,
  state: address.state || null,
  city: address.city || null,
  city_value_from_neighborhood: address.city_value_from_neighborhood || null,
  county: address.county || null,
  zip_code: address.zip_code || null,
  street_number: address.street_number || null,
  address_alias_name: address.address_alias_name || null,
});
