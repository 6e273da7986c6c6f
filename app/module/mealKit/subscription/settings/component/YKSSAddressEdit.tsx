/*
 * Edits the delivery address of the subscription in a local form and sends it with
 * `updateSSAddress`. A place comes from the address search through a callback, while unit and
 * instructions are typed here. Saving passes two gates, a house number and then a zip code; each
 * opens a dialog for what is missing, and the customer has to press Save again afterwards.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomKeyboardView, type InputV2Handle } from '@/component';
import { UpdateZipCodeModal } from '@/component/UpdateZipCode/UpdateZipCodeModal';
import { useTimer } from '@/component/useLater';
import { dispatch } from '@/framework';
import {
  AddressInfo,
  AddressInstructions,
  AddressUnit,
  atPlace,
  initEditAddressData,
  lacksHouseNumber,
  showHouseNumberSheet,
} from '@/module/address';
import { isIos } from '@/platform/os';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { scale } from '@/shared/scale';
import { YKLandingPageActions } from '../../../common/actions';
import { toSentAddress } from '../../address';
import { PageButton, SubscriptionScreen } from '../../component/SubscriptionScreen';

const PAGE_ID = 'EDIT_ADDRESS_PAGE';

/** How long the search takes to close, and a sheet before a field can take the focus, in ms. */
const SEARCH_CLOSING = 500;
const SHEET_CLOSING = isIos ? 200 : 500;

/** The address to which the subscription is shipped. It is not kept in the address book. */
export function YKSSAddressEdit({ route: { params } }: StackScreenProps<RouteParams, 'YKSSAddressEdit'>) {
  // The form starts as the address passed in, or as the blank one. Edits stay here until they are
  // saved.
  const [address, setAddress] = useState<AddressRecord>(params.address ?? initEditAddressData);
  const instructions = useRef<InputV2Handle>(null);
  const later = useTimer();
  // Merges into the latest form instead of the one of this render, so a callback held by an open
  // dialog can't undo what was entered since.
  const change = (fields: Partial<AddressRecord>) => setAddress((form) => ({ ...form, ...fields }));

  // Offers two ways out: type into the instructions, or search again. The focus is delayed because
  // the sheet has to be gone before the field can take it.
  function showDeliveryInstructions(): void {
    showHouseNumberSheet(() => later(() => instructions.current?.focus(), SHEET_CLOSING), goSearchPlace);
  }
  function setAddressData(place: AddressRecord): void {
    // Trims the number and turns a blank one into null, so " 12 " becomes "12" and a text of
    // spaces counts as missing.
    const moved = { ...atPlace(address, place), street_number: place.street_number?.trim() || null };
    setAddress(moved);
    // Tests `moved` and not `address`, which still holds the former place until the next render.
    // The sheet waits for the search to close.
    if (lacksHouseNumber(moved)) later(showDeliveryInstructions, SEARCH_CLOSING);
  }
  function goSearchPlace(): void {
    // The search returns its result through the callback, not through this page's parameters, so
    // the form stays mounted with its other fields.
    Navigation.switch('AddressSearch', { ...params, setAddressCallBack: setAddressData });
  }
  // Only fills the form and closes the dialog; it doesn't save.
  function setZipCode(zipCode: string): void {
    change({ zip_code: zipCode || null });
    Navigation.goBack();
  }
  // The house number comes first because correcting it can mean a new search, which may replace
  // the zip code too. Only an address with both is converted and sent.
  function saveAddress(): void {
    if (lacksHouseNumber(address)) {
      showDeliveryInstructions();
    } else if (address.zip_code) {
      dispatch(YKLandingPageActions.updateSSAddress({ address: toSentAddress(address) }));
    } else {
      Navigation.modal(UpdateZipCodeModal, { addressName: address.address_name, onUpdate: setZipCode });
    }
  }

  return (
    <SubscriptionScreen title="Edit Address" pageTestID={PAGE_ID}>
      <CustomKeyboardView
        extraHeight={130}
        keyboardShouldPersistTaps="handled"
        footer={
          <PageButton disabled={!address.address_short_name} style={styles.save} onPress={saveAddress}>
            Save
          </PageButton>
        }
      >
        <View style={styles.form}>
          <AddressInfo address={address} style={styles.field} pageTestID={PAGE_ID} onPress={goSearchPlace} />
          <AddressUnit
            address={address}
            style={styles.field}
            onChangeText={(text) => change({ unit_number_or_company: text || null })}
          />
          <AddressInstructions
            ref={instructions}
            address={address}
            style={styles.field}
            onChangeText={(text) => change({ delivery_instructions: text || null })}
          />
        </View>
      </CustomKeyboardView>
    </SubscriptionScreen>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: scale(24) },
  field: { marginTop: scale(22) },
  save: { marginTop: scale(39) },
});
