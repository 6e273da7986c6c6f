/*
 * Renders up to two rows: one for the session's address and one for the phone's current location.
 * When both are the same place, the first is left out and the second takes over its mark. Tapping
 * the session's address only navigates, whereas tapping the current location dispatches a
 * selection. With both records null nothing is rendered.
 */
import { Image, StyleSheet } from 'react-native';
import { CurrentLocation, MapPin } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { Resources } from '@/resources';
import type { AddressRecord } from '@/service/api/records/address';
import { LocationUtil } from '@/service/LocationUtil';
import { Navigation } from '@/service/Navigation';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { AddressSource } from '@/shared/vocabulary';
import { AddressUtil } from '../../common/AddressUtil';
import { AddressRow } from '../../common/component/AddressRow';
import { goToWelcomeLoader } from '../../common/navigation';
import type { AddressRouteParams } from '../../common/type';

interface LocationItemProps {
  currentLocationData: AddressRecord | null;
  browserLocation: AddressRecord | null;
  params: AddressRouteParams;
}

/** The session's unsaved address and the current location; one row when they are the same place. */
export function LocationItem({ currentLocationData, browserLocation, params }: LocationItemProps) {
  // Without a current location this is false, so the session's address keeps a row of its own.
  const isSamePlace =
    !!currentLocationData && AddressUtil.isEquivalentToPositioning(browserLocation, currentLocationData);
  // For one and the same place, markChosen marks browser_location and leaves currentLocationData
  // unmarked. As the row of the former is hidden, its mark has to move to the latter. Example:
  // browserLocation selected, currentLocationData not, same place: the remaining row is chosen,
  // unless the page was opened to manage an order.
  const isBrowsedHere =
    isSamePlace && !!browserLocation?.selected && params.source !== AddressSource.YK_MANAGE_ORDER;
  // This is already the delivery address; only a new customer still has to be taken to the restaurants.
  const keepAddress = params.source === AddressSource.Onboarding ? goToWelcomeLoader : Navigation.goBack;
  const checkMark = <Image source={Resources.icons.select.primary} style={styles.checkMark} />;
  // The action gets the route's parameters only; the location shown in the row isn't passed along.
  const selectPlace = () => dispatch(actionsOf('deliveryAddressList').selectCurrentLocation(params));

  return (
    <>
      {browserLocation && !isSamePlace && (
        <AddressRow
          icon={<MapPin color="Icon.Default" />}
          title={browserLocation.address_alias_name ?? undefined}
          detail={LocationUtil.currentAddressNamePrase(browserLocation)}
          chosenMark={checkMark}
          isChosen={!!browserLocation.selected}
          rowTestID={browserLocation.address_name}
          onPress={guarded(keepAddress)}
        />
      )}
      {currentLocationData && (
        <AddressRow
          icon={<CurrentLocation color="Icon.Default" />}
          title="Current location"
          titleTestID="current_location_on_address_list_page"
          detail={LocationUtil.currentAddressNamePrase(currentLocationData)}
          chosenMark={checkMark}
          isChosen={!!currentLocationData.selected || isBrowsedHere}
          rowTestID="current location"
          onPress={guarded(selectPlace)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  checkMark: { width: scale(16), height: scale(16), resizeMode: 'contain' },
});
