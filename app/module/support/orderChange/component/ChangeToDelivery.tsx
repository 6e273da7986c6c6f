/*
 * Shows the delivery side of a dining option switch. An order without an address gets a choice
 * from the address list, and submitting it leads to a sheet, the address form or the address
 * check, depending on what the address lacks. An order with an address gets a read-only row and a
 * disabled button. The list lives in the support state; only the customer's pick is kept locally.
 */
import { useEffect, useState } from 'react';
import { Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { AddressUtil } from '@/module/address';
import { AddressSource, MobileDropOffTypeView, SelfServiceSubTypeView } from '@/shared/vocabulary';
import { PageBody, PageButton } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import { supportActions } from '../../index';
import { SupportEvent } from '../../SupportEvent';
import type { ActiveOrderDataRecord, SelfServiceAddressRecord } from '../../type';
import { changeStep } from '../change';
import { openAddressForm } from '../navigation';
import { showMoreLocationSheet, showOtherKitchenSheet } from '../sheets';
import { AddressItem, NewAddressLink } from './AddressItem';

const type = SelfServiceSubTypeView.SWITCH_TO_DELIVERY;
const source = AddressSource.Self_Service_Change_DiningOption;

/** An address that lacks something goes through the form first. */
function submit(order: ActiveOrderDataRecord, address: SelfServiceAddressRecord): void {
  // Comes before the event, so an address outside the kitchen's reach isn't logged as progress.
  if (!address.in_hdr) return showOtherKitchenSheet(order, type);
  SupportEvent.activeOrderProgressed(changeStep(order, 'CHANGE_DINING_OPTION', type));
  const editAddress = () => openAddressForm(order, source, AddressUtil.getAddressFromOrderAddress(address));
  // With alcohol in the order only MEET_AT_DOOR will do; any other drop-off type, though enough
  // for other orders, leads to the form.
  const hasDropOff = order.has_alcohol_item
    ? address.drop_off_type === MobileDropOffTypeView.MEET_AT_DOOR
    : !!address.drop_off_type;
  // Delivery instructions make up for a missing street number, so the sheet appears only if both
  // are empty. It is tested before the drop-off type, hence an address that lacks all three gets
  // the sheet first.
  if (!address.street_number && !address.delivery_instructions) {
    showMoreLocationSheet(editAddress);
  } else if (!hasDropOff) {
    editAddress();
  } else {
    // The alias is cleared on a copy, which leaves the entry in the address list as it was.
    dispatch(
      supportActions.checkAddress({
        orderId: order.order_id,
        type,
        address: { ...address, address_alias_name: null },
      }),
    );
  }
}

function AddressChoice({ order }: { order: ActiveOrderDataRecord }) {
  const { addressList } = useModuleState('support', ['addressList']);
  const [chosenId, setChosenId] = useState<string | null>();
  // Derived on each render, so a pick that is no longer in the list falls back to the first
  // address with in_hdr. Given A without in_hdr and B with it, B starts out selected; pressing A
  // selects A, and Update then shows the other-kitchen sheet.
  const selected =
    addressList?.find(({ id }) => id === chosenId) ?? addressList?.find(({ in_hdr }) => in_hdr);
  // Keyed on the id, so a new object for the same order doesn't request the list again.
  useEffect(() => {
    dispatch(supportActions.getDeliveryList(order.order_id));
  }, [order.order_id]);

  return (
    <PageBody
      footer={
        <PageButton disabled={!selected} onPress={() => selected && submit(order, selected)}>
          Update
        </PageButton>
      }
    >
      {addressList?.map((item) => (
        <AddressItem
          key={item.id}
          item={item}
          isSelected={item === selected}
          setAddress={() => setChosenId(item.id)}
        />
      ))}
      <NewAddressLink onPress={() => openAddressForm(order, source, null)} />
    </PageBody>
  );
}

/** An order that is delivered already only shows where to. */
export function ChangeToDelivery({ activeOrderData: order }: { activeOrderData: ActiveOrderDataRecord }) {
  // The address decides which view is shown; dining_option isn't consulted.
  const { address } = order;
  if (!address) return <AddressChoice order={order} />;
  return (
    <PageBody footer={<PageButton disabled>Update</PageButton>}>
      <Text style={supportStyles.eyebrow}>PREVIOUS ADDRESSES</Text>
      <AddressItem item={{ ...address, address_name: address.address_line, current: true }} />
    </PageBody>
  );
}
