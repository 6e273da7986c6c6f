import { CurrentLocation, MapPin } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { LocationUtil } from '@/service/LocationUtil';
import { Navigation } from '@/service/Navigation';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { AddressSource } from '@/shared/vocabulary';
import { addressTexts } from '../../common/addressTexts';
import { AddressUtil } from '../../common/AddressUtil';
import { AddressRow } from '../../common/component/AddressRow';
import type { AddressRecord, AddressRouteParams } from '../../common/type';
import { showFirstRestaurants } from '../../common/waysOn';

interface LocationItemProps {
  currentLocationData: AddressRecord | null;
  browserLocation: AddressRecord | null;
  params: AddressRouteParams;
}

/** The session's address that nobody has saved, and where the phone is: one row when it is one place. */
export function LocationItem({ currentLocationData, browserLocation, params }: LocationItemProps) {
  const isSamePlace =
    !!currentLocationData && AddressUtil.isEquivalentToPositioning(browserLocation, currentLocationData);
  const isBrowsedHere =
    isSamePlace && !!browserLocation?.selected && params.source !== AddressSource.YK_MANAGE_ORDER;
  // Orders go there already; only who is new has yet to see the restaurants.
  const keepAddress = params.source === AddressSource.Onboarding ? showFirstRestaurants : Navigation.goBack;
  const selectPlace = () => dispatch(actionsOf('deliveryAddressList').selectCurrentLocation(params));

  return (
    <>
      {browserLocation && !isSamePlace && (
        <AddressRow
          icon={<MapPin color="Icon.Default" />}
          {...addressTexts(browserLocation)}
          isChosen={!!browserLocation.selected}
          rowTestID={browserLocation.address_name}
          onPress={() => PreventDoublePress.onPress(keepAddress)}
        />
      )}
      {currentLocationData && (
        <AddressRow
          icon={<CurrentLocation color="Icon.Default" />}
          title="Current location"
          titleTestID="current_location_on_address_list_page"
          detail={LocationUtil.currentAddressNamePrase(currentLocationData)}
          isChosen={!!currentLocationData.selected || isBrowsedHere}
          rowTestID="current location"
          onPress={() => PreventDoublePress.onPress(selectPlace)}
        />
      )}
    </>
  );
}
