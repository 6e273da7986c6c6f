/*
 * Shows a location's details in a modal whose two handlers end in either a choice or a pick on the
 * map. Opening and dismissal are logged with the view the sheet was opened from.
 */
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import type { HdrItemRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { guarded } from '@/shared/PreventDoublePress';
import { HDRDetailModal } from './component/HDRDetailModal';
import type { LocationActions } from './hooks';
import { PickUpEvent } from './PickUpEvent';

/** A location's details, from which it can be chosen or viewed on the map. */
export function showDetailsSheet(
  detail: HdrItemRecord,
  isShowMap: boolean,
  { setHDRAction, setShowMap, onSwitchMap }: LocationActions,
): void {
  const choose = () => {
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.PICKUP_LOCATION_DETAIL_MODAL;
    setHDRAction(detail);
  };
  const viewOnMap = () => {
    Navigation.goBack();
    // From the list, the map has to come up first; from the map, it is already there.
    if (!isShowMap) {
      setShowMap(true);
    }
    // The flag forces a pick where a tap on a highlighted card would choose.
    onSwitchMap(detail, true);
  };
  PickUpEvent.logDetailsShown(isShowMap);
  Navigation.modal(
    HDRDetailModal,
    {
      detail,
      onSelectLocation: guarded(choose),
      handleViewOnMap: guarded(viewOnMap),
    },
    { onDismiss: () => PickUpEvent.logDetailsDismissed(isShowMap) },
  );
}
