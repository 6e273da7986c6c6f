/*
 * Offers the address list and a link to a new address for changing where the active order is
 * delivered. The order and the list both come from the support state, and the page itself requests
 * the list. A listed address goes to a check action, while a new one goes straight to the address
 * form. Without an order only the surrounding screen is rendered.
 */
import { useEffect } from 'react';
import { Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { AddressUtil } from '@/module/address';
import { AddressSource, SelfServiceSubTypeView } from '@/shared/vocabulary';
import { PageBody } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import { supportActions } from '../../index';
import type { ActiveOrderDataRecord, SelfServiceAddressRecord } from '../../type';
import { openAddressForm } from '../navigation';
import { AddressItem, NewAddressLink } from './AddressItem';
import { ChangeScreen } from './ChangeScreen';

const type = SelfServiceSubTypeView.CHANGE_DELIVERY_INFO;
const source = AddressSource.Self_Service_Change_Delivery_Info;

function choose(order: ActiveOrderDataRecord, item: SelfServiceAddressRecord): void {
  const address = AddressUtil.getAddressFromOrderAddress(item);
  // Handed to the action instead of being called here, so the form doesn't open on the press
  // itself; it would start from the converted address.
  const callback = () => openAddressForm(order, source, address);
  dispatch(supportActions.checkOnceSelectedAddress({ orderId: order.order_id, type, address, callback }));
}

export function ChangeDeliveryAddress() {
  const { activeOrderData: order, addressList } = useModuleState('support', [
    'activeOrderData',
    'addressList',
  ]);
  // Depends on the order object, not its id, so the list is requested again whenever the state
  // holds a new object for the same order.
  useEffect(() => {
    if (order) dispatch(supportActions.getDeliveryList(order.order_id));
  }, [order]);

  return (
    <ChangeScreen name="CHANGE_DELIVERY_INFO" change={type}>
      {order && (
        <PageBody heading="Change delivery info">
          <Text style={[supportStyles.eyebrow, supportStyles.section]}>Select an address</Text>
          {addressList?.map((item) => (
            <AddressItem key={item.id} showArrow item={item} setAddress={() => choose(order, item)} />
          ))}
          <NewAddressLink onPress={() => openAddressForm(order, source, null)} />
        </PageBody>
      )}
    </ChangeScreen>
  );
}
