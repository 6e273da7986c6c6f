import { CurrentLocation, MapPin } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { LocationUtil } from '@/service/LocationUtil';
import { Navigation } from '@/service/Navigation';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { AddressSource } from '@/shared/vocabulary';
import { addressTexts } from '../../common/addressTexts';
import { AddressUtil } from '../../common/AddressUtil';
import { AddressRow } from '../../common/component/AddressRow';
import { goToWelcomeLoader } from '../../common/navigation';
import type { AddressRecord, AddressRouteParams } from '../../common/type';

interface LocationItemProps {
  currentLocationData: AddressRecord | null;
  browserLocation: AddressRecord | null;
  params: AddressRouteParams;
}

/** The session's unsaved address and the current location; one row when they are the same place. */
export function LocationItem({ currentLocationData, browserLocation, params }: LocationItemProps) {
  const isSamePlace =
    !!currentLocationData && AddressUtil.isEquivalentToPositioning(browserLocation, currentLocationData);
  const isBrowsedHere =
    isSamePlace && !!browserLocation?.selected && params.source !== AddressSource.YK_MANAGE_ORDER;
  // This is already the delivery address; only a new customer still has to be taken to the restaurants.
  const keepAddress = params.source === AddressSource.Onboarding ? goToWelcomeLoader : Navigation.goBack;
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
