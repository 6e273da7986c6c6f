/*
 * Opens the list of organisations' delivery points and handles the choice of one. Both ways
 * through chooseTolvikSpot end in the same checkAddress action, with or without a confirmation
 * first.
 */
import { actionsOf, dispatch } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { AddressEvent } from '../common/AddressEvent';
import { type AddressRouteParams, TolvikSpotListPageSource } from '../common/type';
import { TolvikSpotConfirmHopUp } from './component/TolvikSpotConfirmHopUp';

/** Opens the page of the organisations' delivery points. */
export const openTolvikSpots = (
  params: AddressRouteParams,
  pageSource: TolvikSpotListPageSource = TolvikSpotListPageSource.AddressAdded,
): void => Navigation.switch('TolvikSpotList', { ...params, pageSource });

/** Delivers to an organisation's point. A customer's first order there needs a confirmation. */
export function chooseTolvikSpot(point: AddressRecord, routeParams: AddressRouteParams): void {
  // Keeps routeParams in its closure, so the sheet needs to hand back only the address.
  const check = (address: AddressRecord) =>
    dispatch(actionsOf('deliveryAddressList').checkAddress({ address, routeParams }));
  // Reported before the question, so a selection counts even if the customer then declines.
  AddressEvent.tolvikSpotSelected(point);
  // Null and 0 both lead to the question.
  if (point.corporate_order_count) {
    check(point);
  } else {
    Navigation.modalV2(TolvikSpotConfirmHopUp, { address: point, onSave: check });
  }
}
