import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { AddressEvent } from '../common/AddressEvent';
import type { AddressRecord, AddressRouteParams } from '../common/type';
import { TolvikSpotConfirmHopUp } from './component/TolvikSpotConfirmHopUp';

/** Delivers to an organisation's point. Who has never ordered there is first asked whether they belong to it. */
export function chooseTolvikSpot(point: AddressRecord, routeParams: AddressRouteParams): void {
  const check = (address: AddressRecord) =>
    dispatch(actionsOf('deliveryAddressList').checkAddress({ address, routeParams }));
  AddressEvent.tolvikSpotSelected(point);
  if (point.corporate_order_count) {
    check(point);
  } else {
    Navigation.modalV2(TolvikSpotConfirmHopUp, { address: point, onSave: check });
  }
}
