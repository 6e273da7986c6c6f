/*
 * Opens a location's details as a modal and wires its two handlers to the location actions, with
 * analytics on opening and dismissal.
 */
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { Navigation } from '@/service/Navigation';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { HDRDetailModal } from './component/HDRDetailModal';
import { PickUpEvent } from './PickUpEvent';
import type { HdrItemRecord } from './type';
import type { LocationActions } from './usePickedLocation';

/** Tells more of a location, on a sheet from which it can be chosen or seen on the map. */
export function openDetails(
  detail: HdrItemRecord,
  isShowMap: boolean,
  { setHDRAction, setShowMap, onSwitchMap }: LocationActions,
): void {
  const choose = () => {
    // Set before the choice, so that whatever the choice sets off finds this source already in
    // place.
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.PICKUP_LOCATION_DETAIL_MODAL;
    setHDRAction(detail);
  };
  const viewOnMap = () => {
    // Closes the sheet before the map changes beneath it.
    Navigation.goBack();
    if (!isShowMap) {
      setShowMap(true);
    }
    // `true` makes this a pick even for a highlighted location, which would otherwise be chosen
    // outright.
    onSwitchMap(detail, true);
  };
  PickUpEvent.logDetailsShown(isShowMap);
  Navigation.modal(
    HDRDetailModal,
    {
      detail,
      onSelectLocation: () => PreventDoublePress.onPress(choose),
      handleViewOnMap: () => PreventDoublePress.onPress(viewOnMap),
    },
    { onDismiss: () => PickUpEvent.logDetailsDismissed(isShowMap) },
  );
}
