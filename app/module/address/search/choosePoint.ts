/*
 * Decides what follows when a point is chosen, by the source in the params. For a meal kit the
 * selection is reported and a confirmation opens; only its onSave sends the address to
 * selectAddress, the path that other chosen addresses take. Other sources go straight to
 * chooseTolvikSpot.
 */
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { AddressEvent } from '../common/AddressEvent';
import { AddressUtil } from '../common/AddressUtil';
import { type AddressRecord, type AddressRouteParams, TolvikSpotListPageSource } from '../common/type';
import { addressSearchActions } from '../index';
import { chooseTolvikSpot } from '../tolvikSpot/chooseTolvikSpot';
import { TolvikSpotConfirmHopUp } from '../tolvikSpot/component/TolvikSpotConfirmHopUp';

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
    // pageSource stands after the spread, so it replaces one that the params may already hold.
    chooseTolvikSpot(point, { ...params, pageSource: TolvikSpotListPageSource.AddressAdded });
  }
}
