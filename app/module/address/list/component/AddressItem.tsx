/*
 * Renders one saved address as a tappable row. A tap dispatches selectUserAddress with the whole
 * record and the route's parameters. The row counts as chosen when the record is marked selected,
 * except on a page opened to manage an order, where a selected address gets no mark.
 */
import { MapPin, TolvikSpot } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import { guarded } from '@/shared/PreventDoublePress';
import { AddressSource } from '@/shared/vocabulary';
import { addressTexts } from '../../common/addressTexts';
import { AddressRow } from '../../common/component/AddressRow';
import type { AddressRouteParams } from '../../common/type';

interface AddressItemProps {
  address: AddressRecord;
  params: AddressRouteParams;
}

export function AddressItem({ address, params }: AddressItemProps) {
  const select = () => dispatch(actionsOf('deliveryAddressList').selectUserAddress(address, params));

  return (
    <AddressRow
      {...addressTexts(address)}
      icon={address.corporate_client_id ? <TolvikSpot /> : <MapPin color="Icon.Default" />}
      isChosen={!!address.selected && params.source !== AddressSource.YK_MANAGE_ORDER}
      rowTestID={address.address_name}
      onPress={guarded(select)}
    />
  );
}
