import { dispatch } from '../../framework/modules';
import { Navigation } from '../../service/Navigation';
import {
  AddressEvent,
  AddressUtil,
  chooseTolvikSpot,
  TolvikSpotConfirmHopUp,
  TolvikSpotListPageSource,
} from '../addressList';
import type { AddressRecord, AddressRouteParams } from '../addressList/type';
import { addressSearchActions } from './index';

/** A meal kit goes to an organisation's point as to any other address, once its people have confirmed that they are. */
function choosePointForMealKit(point: AddressRecord): void {
  AddressEvent.tolvikSpotSelected(point);
  Navigation.modalV2(TolvikSpotConfirmHopUp, {
    address: point,
    onSave: (item) => dispatch(addressSearchActions.selectAddress({ item })),
  });
}

export function choosePoint(point: AddressRecord, params: AddressRouteParams): void {
  if (AddressUtil.isMealKitSource(params.source)) {
    choosePointForMealKit(point);
  } else {
    chooseTolvikSpot(point, { ...params, pageSource: TolvikSpotListPageSource.AddressAdded });
  }
}
