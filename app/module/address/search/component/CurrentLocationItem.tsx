/*
 * Offers the phone's current location as a row that needs no typing. A tap dispatches
 * selectLocation, which checks the location accuracy first and only then turns the place into an
 * address and has it checked like any other.
 */
import { CurrentLocation } from '@/component';
import { dispatch } from '@/framework';
import { LocationUtil } from '@/service/LocationUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { AddressRow } from '../../common/component/AddressRow';
import { addressSearchActions } from '../../index';
import type { PlaceRecord } from '../type';

export const CurrentLocationItem = ({ place }: { place: PlaceRecord }) => (
  <AddressRow
    icon={<CurrentLocation color="Icon.Default" />}
    title="Current location"
    titleTestID="current_location_on_address_search_list"
    detail={LocationUtil.currentAddressNamePrase(place)}
    rowTestID="current location"
    onPress={guarded(() => dispatch(addressSearchActions.selectLocation(place)))}
  />
);
